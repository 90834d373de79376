// Who fights: the left boxer, then the right one.

#include <algorithm>

#include "data/career/people.h"
#include "data/cast.h"
#include "data/palette.h"
#include "data/room_names.h"
#include "data/sounds/interface.h"
#include "engine/num.h"
#include "engine/screen.h"
#include "frontend/quick/fight.h"
#include "input/glyphs.h"
#include "input/players.h"
#include "input/tap_areas.h"
#include "shell/sfx.h"
#include "shell/transition.h"
#include "text/draw_text.h"
#include "text/kit.h"
#include "text/letters.h"
#include "text/popup_menu.h"

// Left and right held together cancel out to 0, which stepPick takes for a release.
static int heldWay(const KeyState& player) { return player.keyRightBoth - player.keyLeftBoth; }

// ---- Picking ----

void oQuickGame::stepPick(int side, int direction) {
    // Counted in updates. The pick moves on the first one and again on the 21st, when held is 21
    // and the next wait becomes 10 - 2 = 8. The wait shrinks by one for every ten updates held,
    // down to 3 from the 70th on.
    constexpr int initialDelay = 20, maxInterval = 10, minInterval = 3;
    int &held = holdTime[side], &wait = repeatTimer[side];
    if (direction == 0) {
        // Letting go clears both counters, so the next press moves at once. Switching straight
        // from one direction to the other does not, and keeps the speed reached.
        held = wait = 0;
        return;
    }
    if (++held == 1)
        wait = initialDelay;
    else if (--wait > 0)
        return;
    else
        wait = std::max(maxInterval - held / 10, minInterval);
    // Both ends belong to the bracket. With a bracket from 10 to 14, a step right from 14 gives
    // wrap(5, 4), which is 0, and so lands on 10.
    const int first = bracketBottom[currentBracket[side]], last = bracketTop[currentBracket[side]];
    quickPick(side) = first + num::wrap(quickPick(side) + direction - first, last - first);
    playUi(scroll2);
}

void oQuickGame::stepBracket(int side, const KeyState& player) {
    const int step = player.keyShoulderRightPress - player.keyShoulderLeftPress;
    if (step == 0) return;
    currentBracket[side] = num::wrap(currentBracket[side] + step, int(bracket.size()) - 1);
    // The old pick lies in the bracket just left, so the first fighter of the new one takes its
    // place. This keeps the pick inside the range that stepPick wraps in.
    quickPick(side) = bracketBottom[currentBracket[side]];
    playUi(scroll);
}

void oQuickGame::updateFirst() {
    KeyState& player = keys[0];
    get_input_ring(player, 0);
    // The keys are read before this, as the menu uses them too. Returning here keeps the pick
    // still while a menu is open, which matters because the menu acts on the fighter picked.
    if (!customMenu.empty()) return updateCustomMenu();
    if (player.keyStart && currentBracket[0] == customBracket) {
        customMenu = "options";
        customMenuIndex = 0;
        return playUi(snd_select);
    }
    stepPick(0, heldWay(player));
    stepBracket(0, player);
    // Comes after both steps so that it works from this update's pick, and before Select is looked
    // at.
    InitQuickGameContender();
    if (player.keySelect) {
        state = "charSelect2";
        multiplayer_select_begin();
        playUi(snd_select);
    } else if (player.keyBack) {
        Transition(rm_menu);
        multiplayer_end();
        playUi(back);
        destroy();
    }
}

void oQuickGame::updateSecond() {
    get_input_ring(keys[0], 0);
    get_input_ring(keys[1], 1);
    // The first player's direction wins; the second player's counts when the first holds none or
    // both. They share one pair of counters, as both steer the same side.
    stepPick(1, heldWay(keys[0]) ? heldWay(keys[0]) : heldWay(keys[1]));
    // Each pad makes its own step, so two shoulder presses in the same update move two brackets.
    for (const KeyState& player : keys) stepBracket(1, player);
    InitQuickGameOpponent();
    // Confirming is up to the driver of the right corner, which is the first player when there is
    // no second pad. Either player can go back.
    if (driver(1).keySelect) {
        enterControllers();
        playUi(snd_select);
    } else if (keys[0].keyBack || keys[1].keyBack) {
        state = "charSelect1";
        multiplayer_end();
        playUi(back);
    }
}

// ---- What to do with a fighter of the player's own ----

void oQuickGame::updateCustomMenu() {
    KeyState& player = keys[0];
    const int tapped = taps.tapped();
    // A tap counts as Select as well, so it picks a row and confirms it in one go.
    if (tapped >= 0) player.keySelect = 1;
    const int down = player.keyDownBothP - player.keyUpBothP;
    const auto open = [&](const char* menu, int row, Sound sound) {
        customMenu = menu;
        customMenuIndex = row;
        playUi(sound);
    };
    if (customMenu == "slot") {
        constexpr int rows = 10, last = proFighterNum - 2;
        const int step = down + 10 * (player.keyRightBothP - player.keyLeftBothP);
        // A tap counts rows from the top of the visible part, while keys move from the current
        // slot, by one or by ten.
        const int slot =
            tapped >= 0 ? customSlotTop + tapped : std::clamp(customSlot + step, 0, last);
        if (slot != customSlot) playUi(scroll2);
        customSlot = slot;
        // Scrolls just far enough to show the slot. With slot 15 and top 3 the range is 6 to 15,
        // so the top becomes 6; with slot 2 and top 6 it becomes 2.
        customSlotTop = std::clamp(customSlotTop, customSlot - rows + 1, customSlot);
        // Opens on row 1, the No answer, so a second press of Select does not overwrite anything.
        // The question about removing opens the same way.
        if (player.keySelect) return open("overwrite", 1, snd_select);
        if (player.keyBack) return open("options", 0, back);
        return;
    }
    customMenuIndex = tapped >= 0 ? tapped : std::clamp(customMenuIndex + down, 0, 1);
    // Row 0 is the first answer in all three menus below. Once yes has been dealt with, a Select
    // that is left over means row 1.
    const bool yes = player.keySelect && customMenuIndex == 0;
    if (customMenu == "options") {
        if (yes) return open("slot", 0, snd_select);
        if (player.keySelect) return open("remove", 1, snd_select);
        if (player.keyBack) return open("", 0, back);
    } else if (customMenu == "overwrite") {
        if (yes) {
            copyToCareerRoster(*this, customSlot);
            // Updates for which drawSelect shows the note; onUpdate counts them down. The slot is
            // kept apart so that the note stays right when customSlot moves on.
            customCopiedTimer = 150;
            customCopiedSlot = customSlot;
            return open("", 0, snd_select);
        }
        if (player.keySelect || player.keyBack) return open("slot", 0, back);
    } else {
        if (yes) {
            removeCustomFighter(*this);
            return open("", 0, snd_select);
        }
        // Goes back to the row that led here, Remove, not to the first one.
        if (player.keySelect || player.keyBack) return open("options", 1, back);
    }
}

void oQuickGame::drawCustomMenu() {
    if (customMenu.empty()) return;
    const std::string name = cast.existingFighter[quickPick(0)]->nameID;
    const auto answers = [&](const std::string& title, const char* first, const char* second) {
        // Passing taps lets the menu register its rows, whose numbers updateCustomMenu reads as
        // answers.
        DrawPopupMenu(title, std::array{Loc(first), Loc(second)}, customMenuIndex, -1, -1, &taps);
    };
    if (customMenu == "options")
        return answers(name, "UI_Quick_CustomOptCopy", "UI_Quick_CustomOptRemove");
    if (customMenu == "overwrite")
        return answers(LocF("UI_Quick_CustomOverwriteConfirm", customSlot,
                            cast.rosterFighter[customSlot]->nameID, name),
                       "UI_Common_Yes", "UI_Common_No");
    if (customMenu == "remove")
        return answers(LocF("UI_Quick_RemoveCustomConfirm", name), "UI_Common_Yes", "UI_Common_No");
    std::vector<std::string> rows;
    // These ten rows must agree with the rows constant in updateCustomMenu, which scrolls so that
    // the chosen slot is among them.
    for (int slot = customSlotTop; slot < customSlotTop + 10; ++slot)
        rows.push_back(std::to_string(slot) + "   " + cast.rosterFighter[slot]->nameID);
    DrawPopupMenu(LocF("UI_Quick_CustomSlotTitle", name), rows, customSlot - customSlotTop, -1, -1,
                  &taps);
}

// ---- Drawing ----

// Twenty-four strokes, the fuller the better; the better of the two is bright.
static void drawPips(double x, double y, int way, int skill, int colour) {
    constexpr int most = 24, step = 3, height = 9;
    for (int i = 0; i < most; ++i) {
        pen.colour = i < skill ? colour : pal::dusk;
        // Strokes are 2 wide, one every 3 pixels. Going left, 2 more are taken off so that the
        // first stroke ends at x, mirroring the one that starts there on the right. A skill above
        // 24 just fills them all.
        draw::fill(rectangle(way > 0 ? x + step * i : x - step * i - 2, y, 2, height));
    }
}

void oQuickGame::drawSkills() {
    constexpr double rowHeight = 17;
    drawPanel(area(middleColumn, underRing, columnWidth, 8 + 6 * rowHeight));
    LocSetFont(Font::caps);
    for (int i = 0; i < 6; ++i) {
        const double y = underRing + 4 + rowHeight * i, middle = y + rowHeight / 2;
        const int mine = fighterOf(0).skill[i], his = fighterOf(1).skill[i];
        // Both tests include equality, so a tie makes both sides bright.
        drawPips(canvasWidth / 2 - 22, middle - 5, -1, mine, mine >= his ? pal::coral : pal::red);
        drawPips(canvasWidth / 2 + 22, middle - 5, 1, his, his >= mine ? pal::sky : pal::blue);
        TextShadow(canvasWidth / 2, middle, Align::centre, Align::middle, pal::chalk, pal::ink,
                   LocSkillShort(i), 1);
    }
}

void oQuickGame::drawBracket(int side) {
    const double width = 336, top = 34 + bracketsY / 2;
    // slide() eases bracketsY towards -128, which would put top at -30. Past -28 the strip is
    // skipped, as the easing only creeps towards its goal.
    if (num::lt(top, -28)) return;
    const double left = side == 0 ? 16 : canvasWidth - 16 - width, middle = left + width / 2;
    const bool picking = isPicking(side);
    const int now = currentBracket[side];
    LocSetFont(Font::caps);
    TextShadowMarkup(middle, top + 9, Align::centre, Align::middle, picking ? white : pal::mist,
                     black,
                     Icon(Verb::buttonL1, side) + "  " + asTyped(bracket[now]) + "  " +
                         Icon(Verb::buttonR1, side));
    LocSetFont(Font::small);
    // Counts from one within the bracket: pick 12 in a bracket from 10 to 14 reads 3/5.
    TextShadow(middle, top + 26, Align::centre, Align::middle, picking ? pal::gold : pal::mist,
               black,
               std::to_string(quickPick(side) - bracketBottom[now] + 1) + "/" +
                   std::to_string(bracketTop[now] - bracketBottom[now] + 1),
               1);
    // Without this, taps on the strip could change the bracket of a side not being picked, or do
    // so behind an open menu.
    if (!picking || !customMenu.empty()) return;
    tapButton(Verb::buttonL1, {left, top, middle, top + 30});
    tapButton(Verb::buttonR1, {middle, top, left + width, top + 30});
}

void oQuickGame::drawSelect() {
    drawHeader(LocF("UI_Quick_HeaderCharacterSelect", isPicking(0) ? 1 : 2));
    drawFighters();
    drawSkills();
    drawNames();
    if (!isPicking(0) || customCopiedTimer == 0) return;
    LocSetFont(Font::caps);
    const std::string note = LocF("UI_Quick_CustomCopiedNote", customCopiedSlot);
    // Measured after the font is set, so that the panel fits the note.
    const double width = textSize(note).width + 32;
    drawPanel(area((canvasWidth - width) / 2, 240, width, 30));
    TextShadow(canvasWidth / 2, 255, Align::centre, Align::middle, pal::gold, black, note, 1);
}
