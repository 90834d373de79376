// What the two boxers carry into the ring, and who plays them.

#include <algorithm>

#include "data/bout.h"
#include "data/career_body.h"
#include "data/career_people.h"
#include "data/sounds.h"
#include "engine/binding.h"
#include "engine/num.h"
#include "frontend/quick_fight.h"
#include "shell/flash.h"
#include "shell/sfx.h"
#include "text/draw_text.h"

// The second player looks after the right corner, if he is there.
KeyState& oQuickGame::driver(int side) { return keys[side == 1 && binding::padOf(1) >= 0]; }

static Fighter& fighterOf(int side) {
    return side == 0 ? *people.fighterPlayer : *people.fighterOpponent;
}

// The marks belong to the corner, not to the man: whoever stands there now carries them.
void oQuickGame::enterControllers() {
    state = "controllers";
    // Replaces the whole set of marks. It also runs when the second boxer is picked again, so a
    // new man gets his corner's marks.
    for (int side : {0, 1}) fighterOf(side).contraband = contrabandValue[side];
}

// Three steps share this state: contraband, then drugs, then pads, with Back leading the other
// way. Both pads are read first, as driver() may hand either one to the step.
void oQuickGame::updateControllers() {
    get_input_ring(keys[0], 0);
    get_input_ring(keys[1], 1);
    switch (controllerStateIndex) {
        case contraband: return updateContraband();
        case drugs: return updateDrugs();
        case pads: return updatePads();
    }
}

void oQuickGame::updateContraband() {
    // Holds off input for a while after this step was left for the drugs, in case the player comes
    // back. It counts down here and not in the other steps, so the wait is still due on return.
    if (timerNew > 0) --timerNew;
    if (timerNew > 0) return;
    const int side = contrabandState;
    const KeyState& player = driver(side);
    const int right = player.keyRightBothP - player.keyLeftBothP;
    const int down = player.keyDownBothP - player.keyUpBothP;
    int& cursor = contrabandIndex[side];
    // Sounds on each press, even when the cursor is at the edge and stays put.
    if (player.keyRightBothP || player.keyLeftBothP || player.keyDownBothP || player.keyUpBothP)
        playUi(scroll2);
    // The four marks form a square, with the column in cursor % 2 and the row in cursor / 2. Down
    // from 1 gives column 1 and row 1, so 1 + 2 = 3; a step past an edge is held back by the
    // clamp.
    cursor = std::clamp(cursor % 2 + right, 0, 1) + 2 * std::clamp(cursor / 2 + down, 0, 1);
    if (player.keySelect) {
        bool& mark = contrabandValue[side][cursor];
        mark = !mark;
        // The mark is kept twice, for the corner and for the man in it. Change both together, or
        // enterControllers will later bring back the corner's old value.
        fighterOf(side).contraband[cursor] = mark;
        playUi(scroll);
    }
    // Select is taken by the marks, so Start is what moves on, first to the right corner and then
    // to the drugs.
    if (player.keyStart) {
        playUi(snd_select);
        if (side == 0) {
            contrabandState = 1;
        } else {
            controllerStateIndex = drugs;
            timerNew = timerNewInit;
        }
    } else if (player.keyBack) {
        playUi(back);
        if (side == 1) {
            contrabandState = 0;
            return;
        }
        // Leaving from the left corner clears the marks of both, while going back from right to
        // left keeps them.
        state = "charSelect2";
        p1ready = p2ready = false;
        contrabandResetP1();
        contrabandResetP2();
    }
}

void oQuickGame::updateDrugs() {
    const int side = pedState;
    const KeyState& player = driver(side);
    // Runs from -1, none, to 3 and stops at both ends.
    const int drug = std::clamp(pedIndex[side] + player.keyDownBothP - player.keyUpBothP, -1, 3);
    if (drug != pedIndex[side]) playUi(scroll2);
    pedIndex[side] = drug;
    (side == 0 ? body.currentDrug : ::bout.currentDrugP2) = drug;
    // pedState stays at 1 when moving on, so Back from the pads returns to the right corner's
    // choice, not to the left one's.
    if (player.keySelect) {
        playUi(snd_select);
        if (side == 0)
            pedState = 1;
        else
            controllerStateIndex = pads;
    } else if (player.keyBack) {
        playUi(back);
        if (side == 0)
            controllerStateIndex = contraband;
        else
            pedState = 0;
    }
}

void oQuickGame::updatePads() {
    // The flag serves as a side: false gives the left corner's driver, and true gives the right
    // one's once the first player is done.
    const KeyState& player = driver(p1ready);
    const int right = player.keyRightBothP - player.keyLeftBothP;
    // Stops at the first pad with a press, so two at once make a single sound.
    for (const KeyState& one : keys) {
        if (one.keyLeftBothP || one.keyRightBothP) {
            playUi(scroll2);
            break;
        }
    }
    const auto confirm = [&] {
        playUi(snd_select);
        flash.bloom = 0.8;
    };
    // Once both are ready either player can go on or go back. Back frees the second choice and
    // keeps the first.
    if (p1ready && p2ready) {
        if (keys[0].keySelect || keys[1].keySelect) {
            confirm();
            flash.chromatic = 0.3;
            state = "selectArena";
        } else if (keys[0].keyBack || keys[1].keyBack) {
            playUi(back);
            p2ready = false;
        }
    } else if (!p1ready) {
        // Ranges over -1 and 0, while the second player's runs over 0 and 1. Both may stand in the
        // middle, but they cannot end up on the same side.
        int& who = ::bout.quickController1;
        who = std::clamp(who + right, -1, 0);
        if (player.keySelect) {
            confirm();
            p1ready = true;
        } else if (player.keyBack) {
            playUi(back);
            controllerStateIndex = drugs;
            p1ready = p2ready = false;
        }
    } else {
        int& who = ::bout.quickController2;
        who = std::clamp(who + right, 0, 1);
        if (player.keySelect) {
            confirm();
            p2ready = true;
        } else if (player.keyBack) {
            playUi(back);
            p1ready = false;
        }
    }
}

void oQuickGame::drawControllers() {
    LocSetFont(20);
    const auto line = [&](double x, double y, const std::string& text, bool lit) {
        TextShadow(x, y, Align::centre, Align::middle, lit ? white : rgb(120, 120, 120), black,
                   text);
    };
    for (int side : {0, 1}) {
        const double x = side == 0 ? 250 : 550;
        if (controllerStateIndex == contraband) {
            // Two columns, 60 pixels either side of x: mark 3 lands at x + 60 and height 180.
            // Brightness shows that a mark is set, and the arrow shows the cursor.
            for (int i = 0; i < 4; ++i)
                line(x + (i % 2 ? 60 : -60), 120 + i / 2 * 60,
                     (contrabandIndex[side] == i ? "> " : "") + contrabandName[i],
                     contrabandValue[side][i]);
        } else if (controllerStateIndex == drugs) {
            // Starts at -1 to give none a line of its own, at 120, above the first drug at 140.
            for (int i = -1; i < 4; ++i)
                line(x, 140 + i * 20, i < 0 ? Loc("UI_Common_None") : pedName[i],
                     i == pedIndex[side]);
        }
    }
    if (controllerStateIndex == pads) {
        // The place turns into a position: -1 is at 240, 0 at 400 and 1 at 560. The bright label
        // is the one whose turn it is, and neither is bright once both are ready.
        line(400 + 160 * ::bout.quickController1, 360, "P1", !p1ready);
        line(400 + 160 * ::bout.quickController2, 380, "P2", p1ready && !p2ready);
    }
}
