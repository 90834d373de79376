// What the two boxers carry into the ring, and who plays them.

#include <algorithm>
#include <cmath>
#include <optional>
#include <vector>

#include "data/bout.h"
#include "data/career/people.h"
#include "data/drug.h"
#include "data/palette.h"
#include "data/pictures/career.h"
#include "data/pictures/computer.h"
#include "data/pictures/interface.h"
#include "data/sounds/interface.h"
#include "data/tables.h"
#include "engine/binding.h"
#include "engine/clock.h"
#include "engine/num.h"
#include "engine/screen.h"
#include "frontend/quick/fight.h"
#include "input/verbs.h"
#include "shell/flash.h"
#include "shell/sfx.h"
#include "text/draw_text.h"
#include "text/kit.h"
#include "text/labels.h"

// The second player looks after the right corner, if he is there.
KeyState& oQuickGame::driver(int side) { return keys[side == 1 && binding::padOf(1) >= 0]; }

// While the first player has no pad, the second one leads back in his place, too.
bool oQuickGame::backAsked(int side) {
    // Without this, a second player alone at the machine couldn't go back while the left corner is
    // choosing.
    return driver(side).keyBack || (binding::padOf(0) < 0 && keys[1].keyBack);
}

// Gives access to the fighter's own marks, not to a copy. Even a man who meets himself has two
// sets, since the right one is a double.
static std::array<bool, 4>& carriedBy(int side) {
    return (side == 0 ? people.fighterPlayer : people.fighterOpponent)->contraband;
}

// The marks belong to the corner, not to the man: whoever stands there now carries them.
void oQuickGame::enterControllers() {
    state = "controllers";
    // Written for both sides, so marks that a newly picked man had from before are replaced as
    // well.
    for (int side : {0, 1}) carriedBy(side) = contrabandValue[side];
}

void oQuickGame::updateControllers() {
    // Both players are read each time, whoever is choosing: the driver changes with the side, and
    // the last stage listens to both.
    get_input_ring(keys[0], 0);
    get_input_ring(keys[1], 1);
    switch (controllerStateIndex) {
        case contraband: return updateContraband();
        case drugs: return updateDrugs();
        case pads: return updatePads();
    }
}

void oQuickGame::updateContraband() {
    // From 10 the count reaches 0 in the tenth update, and that is the first to take a press. The
    // one that led here is over by then.
    if (timerNew > 0) --timerNew;
    if (timerNew > 0) return;
    const int side = contrabandState;
    KeyState& player = driver(side);
    const int right = player.keyRightBothP - player.keyLeftBothP;
    const int down = player.keyDownBothP - player.keyUpBothP;
    int& cursor = contrabandIndex[side];
    // Taps count for the first player, so they are ignored while the second one is choosing. A tap
    // moves the cursor and marks the item in one go, as if Select had been pressed there.
    if (const int tapped = taps.tapped(); tapped >= 0 && &player == &keys[0]) {
        cursor = tapped;
        player.keySelect = 1;
    }
    if (player.keyRightBothP || player.keyLeftBothP || player.keyDownBothP || player.keyUpBothP)
        playUi(scroll2);
    // Column and row are clamped one by one, so the cursor stops at the edge and doesn't jump to
    // the next row. From 1, at the top right, a press to the right stays at 1 and one downwards
    // leads to 1 + 2 = 3.
    cursor = std::clamp(cursor % 2 + right, 0, 1) + 2 * std::clamp(cursor / 2 + down, 0, 1);
    if (player.keySelect) {
        bool& mark = contrabandValue[side][cursor];
        mark = !mark;
        // The choice is kept twice, for the corner and on the fighter, and both have to change
        // together.
        carriedBy(side)[cursor] = mark;
        playUi(scroll);
    }
    // Select is taken for marking, so Start leads on: from the left side to the right one, then to
    // the drugs. The side stays at 1, and whoever comes back from the drugs finds himself at the
    // right corner again.
    if (player.keyStart) {
        playUi(snd_select);
        if (side == 0) {
            contrabandState = 1;
        } else {
            controllerStateIndex = drugs;
            // Set again on leaving, so that the press that leads back from the drugs isn't taken
            // for one here.
            timerNew = timerNewInit;
        }
    } else if (backAsked(side)) {
        playUi(back);
        // The way back mirrors the way here: the right side returns to the left one, and only from
        // there does it go to the pick of the second boxer.
        if (side == 1) {
            contrabandState = 0;
            return;
        }
        state = "charSelect2";
        p1ready = p2ready = false;
        contrabandResetP1();
        contrabandResetP2();
    }
}

void oQuickGame::updateDrugs() {
    const int side = pedState;
    const KeyState& player = driver(side);
    // Nothing is -1 and stands above the first drug; the cursor stops at both ends.
    int drug = std::clamp(pedIndex[side] + player.keyDownBothP - player.keyUpBothP, -1, 3);
    // Tap areas are numbered from 0 for nothing, one more than the drug they stand for. Unlike
    // with the contraband, a tap only moves the cursor here.
    if (const int tapped = taps.tapped(); tapped >= 0 && &player == &keys[0]) drug = tapped - 1;
    if (drug != pedIndex[side]) playUi(scroll2);
    pedIndex[side] = drug;
    // The corner's drug follows the cursor on every update, so what is highlighted counts even
    // before Select leads on.
    drugOf(side) = Drug(drug);
    if (player.keySelect) {
        playUi(snd_select);
        if (side == 0)
            pedState = 1;
        else
            controllerStateIndex = pads;
    } else if (backAsked(side)) {
        playUi(back);
        if (side == 0)
            controllerStateIndex = contraband;
        else
            pedState = 0;
    }
}

void oQuickGame::updatePads() {
    // The flag serves as the side: 0 until the left corner is ready, 1 from then on.
    const KeyState& player = driver(p1ready);
    const int right = player.keyRightBothP - player.keyLeftBothP;
    for (const KeyState& one : keys) {
        if (one.keyLeftBothP || one.keyRightBothP) {
            playUi(scroll2);
            // One sound is enough, even if both players press at once.
            break;
        }
    }
    const auto confirm = [&] {
        playUi(snd_select);
        flash.bloom = 0.8;
    };
    // One update takes just one of these three branches, so the press that makes the right corner
    // ready can't also open the rules in the same update.
    if (p1ready && p2ready) {
        if (keys[0].keySelect || keys[1].keySelect) {
            confirm();
            flash.chromatic = 0.3;
            state = "selectArena";
        } else if (keys[0].keyBack || keys[1].keyBack) {
            playUi(back);
            // Only the right corner is asked again; the left one stays ready until the next step
            // back.
            p2ready = false;
        }
    } else if (!p1ready) {
        int& who = ::bout.quickController1;
        // The left controller moves between its corner at -1 and the middle at 0. From 0 a press
        // to the left gives -1 and the boxer to the player; another one changes nothing.
        who = std::clamp(who + right, -1, 0);
        if (player.keySelect) {
            confirm();
            p1ready = true;
        } else if (backAsked(p1ready)) {
            playUi(back);
            controllerStateIndex = drugs;
            p1ready = p2ready = false;
        }
    } else {
        int& who = ::bout.quickController2;
        // The mirror image of the left side: 1 is the corner, 0 the middle.
        who = std::clamp(who + right, 0, 1);
        if (player.keySelect) {
            confirm();
            p2ready = true;
        } else if (backAsked(p1ready)) {
            playUi(back);
            p1ready = false;
        }
    }
}

// ---- Drawing ----

constexpr double boxLeft = 244, boxTop = 150, boxWidth = 312, boxHeight = 190;

void oQuickGame::drawControllers() {
    // The names come last and so lie over the large boxers.
    drawFighters();
    switch (controllerStateIndex) {
        case contraband: drawContraband(); break;
        case drugs: drawDrugs(); break;
        case pads: drawPads(); break;
    }
    drawNames();
}

// Under a boxer's name, side by side: what his player can press. A finger presses it too.
namespace {
// Without a verb it is a mere label in a plain box, which no finger can press.
struct Prompt {
    std::string text;
    std::optional<Verb> verb = {};
    int colour = white;
    bool framed = false;
};
}  // namespace

static void drawUnderName(int side, const std::vector<Prompt>& prompts) {
    constexpr double top = 122, height = 26, margin = 10, gap = 4;
    LocSetFont(Font::caps);
    // Begins one gap short, because each prompt adds a gap and the last one needs none. Texts of
    // 80 and 60 make -4 + 104 + 84 = 184.
    double all = -gap;
    for (const Prompt& prompt : prompts) all += markupSize(prompt.text).width + 2 * margin + gap;
    const double middle = side == 0 ? 156 : canvasWidth - 156;
    // Centred under the name, but at least 8 pixels from either edge. If the row is too wide for
    // that, the left edge wins. A row of 320 on the left would start at -4 and is moved to 8.
    double left = std::floor(std::max(8.0, std::min(middle - all / 2, canvasWidth - 8 - all)));
    for (const auto& [text, verb, colour, framed] : prompts) {
        const double width = markupSize(text).width + 2 * margin;
        draw::stretched(verb ? sBoxButton : sBoxNew1, 0, left, top, width, height);
        if (framed) draw::stretched(sBoxHi, 0, left - 2, top - 2, width + 4, height + 4);
        TextShadowMarkup(left + margin, top + height / 2, Align::left, Align::middle, colour, black,
                         text, 1);
        if (verb) tapButton(*verb, {left, top, left + width, top + height});
        left += width + gap;
    }
}

static void drawReady(int side) { drawUnderName(side, {{Loc("UI_Quick_Ready"), {}, pal::lime}}); }

void oQuickGame::drawPrompts(int chooser, const char* key, Verb ready) {
    if (chooser == 1) drawReady(0);
    const std::string text = Loc(key, chooser);
    // The translated line may hold two prompts with three spaces between them. In "Take   Ready"
    // they are found at 4, and the second text starts at 7. A line without them becomes a single
    // button that means ready.
    constexpr std::string_view between = "   ";  // "Take" and "Ready"
    const std::size_t at = text.find(between);
    if (at == text.npos) return drawUnderName(chooser, {{text, ready}});
    drawUnderName(chooser,
                  {{text.substr(0, at), Verb::accept}, {text.substr(at + between.size()), ready}});
}

// What the cursor is on: its name, unless it stands above already, and what it is good for.
static void drawDescription(const std::string& name, const std::string& text) {
    constexpr double top = boxTop + 132, bottom = boxTop + boxHeight;
    LocSetFont(Font::caps);
    if (!name.empty())
        TextShadow(canvasWidth / 2, top + 8, Align::centre, Align::middle, ink::heading, black,
                   name, 1);
    LocSetFont(Font::body);
    // Without a name, the text has the whole lower part of the box and is centred in it.
    TextShadowExt(canvasWidth / 2, name.empty() ? (top + bottom) / 2 : top + 18, Align::centre,
                  name.empty() ? Align::middle : Align::top, pal::chalk, pal::ink, text, 15,
                  boxWidth - 20, 1);
}

void oQuickGame::drawContraband() {
    constexpr double cell = 64, gap = 28;
    drawHeader(Loc("UI_Quick_HeaderChooseContraband"));
    drawPanel(area(boxLeft, boxTop, boxWidth, boxHeight));
    for (int side : {0, 1}) {
        // Each grid is 128 wide: the left one starts 142 left of the centre, the right one 14
        // right of it.
        const double left = canvasWidth / 2 + (side == 0 ? -gap / 2 - 2 * cell : gap / 2);
        const bool choosing = side == contrabandState;
        for (int i = 0; i < 4; ++i) {
            const double x = left + cell * (i % 2), y = boxTop + 4 + cell * (i / 2);
            const bool marked = contrabandValue[side][i];
            draw::stretched(sBoxBlack, 0, x + 1, y + 1, cell - 2, cell - 2);
            draw::sprite(
                sBlackStore, i, x + cell / 2, y + cell / 2,
                {.tint = marked ? white : rgb(165, 165, 185), .alpha = choosing ? 1 : 0.5});
            if (marked)
                draw::sprite(sTick, 0, x + cell - 13, y + cell - 13, {.alpha = choosing ? 1 : 0.5});
            // The left cursor stays visible, but dimmed, when the right side chooses; the right
            // one appears only when its turn comes.
            if (i == contrabandIndex[side] && (side == 0 || choosing))
                draw::stretched(sBoxHi, 0, x, y, cell, cell, {.alpha = choosing ? 1 : 0.5});
            // The number is the item's own index, which the update takes for the cursor as it is.
            // The side that isn't choosing can't be tapped.
            if (choosing) taps.add(i, {x, y, x + cell, y + cell});
        }
    }
    const int item = contrabandIndex[contrabandState];
    // The descriptions are in a longer list, in which the contraband starts at this offset.
    drawDescription(contrabandName[item], labels.blackDescription[itemPlasterOfParis + item]);
    drawPrompts(contrabandState, "UI_Quick_PressWhenReadyContraband", Verb::start);
}

// Every colour there is, one after the other.
static int rainbow() {
    // The hue runs from 0 to 6 once in 360 frames, with red at 0, green at 2 and blue at 4.
    const double hue = std::fmod(gameClock.frame / 60.0, 6);
    const auto part = [hue](double middle) {
        // The distance on a circle of 6, at most 3; the 9 also keeps the remainder from turning
        // negative. At hue 1, red and green are both 1 away and full, while blue is 3 away and
        // held at 0.45, which makes a light yellow of 255, 255, 114.
        const double apart = std::abs(std::fmod(hue - middle + 9, 6) - 3);
        return int(255 * num::clamp(2 - apart, 0.45, 1));
    };
    return rgb(part(0), part(2), part(4));
}

void oQuickGame::drawDrugs() {
    constexpr double column = 140, rowHeight = 17, cell = 68;
    drawHeader(Loc("UI_Quick_HeaderChoosePeds"));
    drawPanel(area(boxLeft, boxTop, boxWidth, boxHeight));
    for (int side : {0, 1}) {
        const double left = side == 0 ? boxLeft + 6 : boxLeft + boxWidth - 6 - column;
        const int drug = pedIndex[side];
        const double alpha = side == pedState ? 1 : 0.5;
        const auto nameOf = [&](int row) { return row < 0 ? Loc("UI_Common_None") : pedName[row]; };
        const KeepPen kept;
        // This dims the texts of the side that isn't choosing; the pictures below are given the
        // same value themselves.
        pen.alpha = alpha;
        LocSetFont(Font::caps);
        TextShadow(left + column / 2, boxTop + 14, Align::centre, Align::middle, rainbow(), black,
                   nameOf(drug), 1);
        if (drug >= 0) {  // over the head of the one who takes it
            const double middle = side == 0 ? 188 : canvasWidth - 188, top = boxTop + 6;
            draw::stretched(sBoxBlack, 0, middle - cell / 2, top, cell, cell);
            draw::sprite(sPedStore, drug, middle, top + cell / 2, {.alpha = alpha});
        }
        LocSetFont(Font::bodyBold);
        for (int row = -1; row < 4; ++row) {
            const double y = boxTop + 26 + rowHeight * (row + 1);
            if (row == drug && side == pedState) drawChosenRow(area(left, y, column, rowHeight));
            TextShadow(left + 10, y + rowHeight / 2, Align::left, Align::middle,
                       row == drug ? ink::heading : pal::chalk, pal::ink, nameOf(row), 1);
            // One more than the row, so that nothing, at -1, gets a valid number; the update takes
            // it off again.
            if (side == pedState) taps.add(row + 1, {left, y, left + column, y + rowHeight});
        }
        draw::stretched(sDrugSliderBar, 0, left, boxTop + 116, column, 12, {.alpha = alpha});
        // The knob moves 25.6 pixels per row: 6 from the left end for nothing, 108.4 for the last
        // drug.
        draw::sprite(sDrugSliderKnob, 0, left + 6 + (column - 12) * (drug + 1) / 5, boxTop + 122,
                     {.alpha = alpha});
    }
    const int drug = pedIndex[pedState];
    if (drug >= 0) {
        drawDescription("", pedDescription[drug]);
    } else {  // what he leaves on the shelf
        for (int i = 0; i < 4; ++i) {
            // The four stand evenly about the centre, from -105 to 105. Their areas are 70 wide
            // like the distance between them, so they touch but don't overlap.
            const double x = canvasWidth / 2 + 70 * (i - 1.5), y = boxTop + 158;
            draw::sprite(sPedStore, i, x, y, {.tint = rgb(136, 136, 160)});
            taps.add(i + 1, {x - 35, y - 32, x + 35, y + 32});
        }
    }
    // Here Select itself means ready, as the cursor alone has already chosen the drug.
    drawPrompts(pedState, "UI_Quick_PressWhenReadyPeds", Verb::accept);
}

// The computer has a boxer until his player takes him. The frame is round what Select does now.
void oQuickGame::drawPadPrompt(int side) {
    // Moving the controller outwards, into the boxer's corner, is what gives him to the player.
    const Verb outwards = side == 0 ? Verb::leftdpad : Verb::rightdpad;
    const Prompt ready{Loc("UI_Quick_PressWhenReadyPeds", side), Verb::accept, pal::gold, true};
    if (isPlayed(side)) return drawUnderName(side, {ready});
    const Prompt take{Loc(side == 0 ? "UI_Quick_TakeLeft" : "UI_Quick_TakeRight", side), outwards};
    // Accepting without taking him leaves the boxer to the computer.
    const Prompt watch{Loc("UI_Quick_Watch", side), Verb::accept, pal::gold, true};
    drawUnderName(side, {take, watch});
}

void oQuickGame::drawPads() {
    const bool ready = p1ready && p2ready;
    drawHeader(ready ? Loc("UI_Quick_ReadyPrompt")
                     : LocF("UI_Quick_HeaderAssignController", p1ready ? 2 : 1));
    if (p1ready) drawReady(0);
    ready ? drawReady(1) : drawPadPrompt(p1ready);
    constexpr double middle = canvasWidth / 2, way = 66;
    drawPanel(area(middleColumn, underRing, columnWidth, 108));
    const double bob = std::sin(gameClock.frame * 0.1) * 2;
    if (ready) {
        const std::string prompt = Loc("UI_Quick_ReadyPrompt");
        LocSetFont(Font::caps);
        // The caps give way to the smaller text if the line is wider than the 192 pixels inside
        // the panel.
        if (markupSize(prompt).width > columnWidth - 16) LocSetFont(Font::body);
        TextShadowMarkup(middle, underRing + 54 + bob, Align::centre, Align::middle, pal::gold,
                         black, prompt);
        tapButton(Verb::accept,
                  {middleColumn, underRing, middleColumn + columnWidth, underRing + 108});
    }
    for (int side : {0, 1}) {
        const bool moving = !ready && side == int(p1ready);
        const int out = side == 0 ? -1 : 1;
        // The place from -1 to 1 times 66 gives the distance from the centre, so the picture shows
        // just what the update has set.
        const int place = side == 0 ? ::bout.quickController1 : ::bout.quickController2;
        const double y = underRing + (ready ? 24 + 60 * side : 29 + 50 * side);
        if (!ready)  // his way from corner to corner
            draw::stretched(sBoxBlack, 0, middleColumn + 8, y - 21, columnWidth - 16, 42);
        if (moving) {
            pen.colour = pal::gold;
            // Seven dots divide the way from the middle to the corner into eight equal parts.
            for (int i = 1; i < 8; ++i)
                draw::fill(rectangle(middle + out * way * i / 8 - 2, y - 1, 4, 2));
            const double tip = middle + out * (way + 28 + bob / 2), inner = tip - 8 * out;
            if (place == 0) draw::fill(triangle(tip, y, inner, y - 8, inner, y + 8));
            // The steel one marks the other end of the way: the corner while he is in the middle,
            // and the middle once he has reached the corner.
            const double other = place == 0 ? way * out : 0;  // where he could still go
            draw::sprite(sControl, side, middle + other, y, {.tint = pal::steel});
        }
        draw::sprite(sControl, side, middle + way * place, y + (moving ? bob : 0),
                     {.tint = moving || ready ? white : rgb(110, 110, 130)});
    }
    // Only the outer half of the panel can be tapped, on the side of the corner that is being
    // asked, and it counts as a press outwards.
    const double left = p1ready ? middle : middleColumn, half = columnWidth / 2;
    if (!ready)
        tapButton(p1ready ? Verb::rightdpad : Verb::leftdpad,
                  {left, underRing, left + half, underRing + 108});
}
