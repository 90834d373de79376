/*
 * Runs the pause menu in two roles: over a bout, owned by the player who pressed, and over the
 * career's hub, where it is only the list of options. Creating it reloads the settings, and
 * cleaning it up saves them and stops its voices. In each frame onUpdate reads the owner's keys,
 * lets pause close the menu from anywhere, and otherwise hands over to the screen named by state.
 * The option pages work directly on this object, which carries their cursors and flags. Drawing
 * lays out the tap areas that the following update reads.
 */
#include "frontend/pause_menu.h"

#include <algorithm>
#include <cmath>

#include "data/palette.h"
#include "data/pictures/interface.h"
#include "data/sounds/commentary.h"
#include "data/sounds/interface.h"
#include "data/tuning.h"
#include "engine/binding.h"
#include "engine/devices.h"
#include "engine/fields.h"
#include "engine/random.h"
#include "engine/screen.h"
#include "engine/world.h"
#include "fight/boxer.h"
#include "frontend/pause_gate.h"
#include "input/players.h"
#include "input/tap_areas.h"
#include "input/verbs.h"
#include "match/broadcast/commentary.h"
#include "match/control.h"
#include "match/flow/flow.h"
#include "shell/session.h"
#include "shell/settings.h"
#include "shell/settings_file.h"
#include "shell/sfx.h"
#include "text/draw_text.h"
#include "text/kit.h"
#include "text/letters.h"
#include "text/menu_pages.h"

void openPauseMenu(int player) { create<oPauseMenu>(0, 0, "GUI").playerIndex = player; }

void closePauseMenu() {
    for (oPauseMenu& menu : all<oPauseMenu>()) menu.destroy();
}

int pauseMenuOf() {
    const auto menu = first<oPauseMenu>();
    // The hub's menu counts as none here, so a bout can't take it for its own.
    return menu && !menu->careerHub ? menu->playerIndex : -1;
}

void openHubOptions(double depth) { create<oPauseMenu>(0, 0, depth).showOverHub(); }

bool hubOptionsOpen() {
    const auto menu = first<oPauseMenu>();
    return menu && menu->careerHub;
}

// A running career has a way to walk and a guided tour of its own, which the settings' file may not
// know yet.
static void reloadSettings() {
    const int moveType = settings.moveType;
    const bool newPlayer = settings.newPlayer;
    loadSettings();
    settings.moveType = moveType;
    settings.newPlayer = newPlayer;
}

void oPauseMenu::onCreate() {
    overGame = inBout = true;
    PauseMenuLocRefresh(this);
    ConfirmMenuInit(*this);
    reloadSettings();
    const auto control = first<oControl>();
    if (!control) return;
    // The menu is new at each pause, while oControl stays for the bout. It therefore keeps the
    // record of remarks already made, and true here means that the idle one is used up.
    pauseFunnyGag = control->pausedIdleGag;
    // The remark about frequent pauses needs pausedAmount to have reached the warning amount, and
    // the flag set below lets it be heard only once.
    if (control->pausedABunchGag || control->pausedAmount < control->pausedWarningAmount) return;
    hushCommentary();
    pausedABunchSound = sound::play(Paused_a_bunch, {.gain = settings.commentaryVol});
    control->pausedABunchGag = true;
}

void oPauseMenu::showOverHub() {
    // Undoes part of what onCreate set up for a bout. skipInputFrame drops the first frame's keys,
    // so the press that opened the options doesn't also choose a row, and pauseFunnyGag keeps the
    // idle remarks away.
    careerHub = skipInputFrame = pauseFunnyGag = true;
    inBout = false;
    state = optionsList;
    // The labels are filled in again because careerHub and inBout have changed since onCreate did
    // it.
    PauseMenuLocRefresh(this);
}

void oPauseMenu::onCleanUp() {
    saveSettings();
    for (Voice voice : {pausedABunchSound, pauseSound, sample}) sound::stop(voice);
}

void oPauseMenu::resume() {
    // Lifting the pause is done here and not in closePauseMenu(), which only removes the menu.
    session.paused = false;
    destroy();
}

// ---- Each frame ----

void oPauseMenu::missPlayer() {
    // The timer counts down only while the remark is still to come, because the first condition
    // ends the test early.
    if (pauseFunnyGag || --pauseFunnyTimer > 0) return;
    hushCommentary();
    pauseSound = sound::play(fancy.oneOf({Pause_1, Pause_2, Pause_3, Pause_4}),
                             {.gain = settings.commentaryVol});
    pauseFunnyGag = true;
    // Remembered in oControl too, so the next pause of this bout doesn't repeat it.
    if (const auto control = first<oControl>()) control->pausedIdleGag = true;
}

// Only the owner's pad matters. Once lost it stays marked, and a later call for another pad
// doesn't clear it.
void oPauseMenu::onPadLost(int pad) { padLost |= binding::padOf(playerIndex) == pad; }

void oPauseMenu::onUpdate() {
    missPlayer();
    // Without pad and screen the second one can't go on. The first one always has either.
    if (playerIndex == 1 && !PlayerLiveGamepad(1) && !binding::usesTouch(1)) playerIndex = 0;
    const int other = 1 - playerIndex;
    // With the owner's pad gone nobody could close the menu, so the other player's pause or cancel
    // does it.
    if (padLost && (pressed(Verb::pause, other) || pressed(Verb::cancel, other))) return resume();
    if (!binding::usesTouch(playerIndex)) taps.clear();  // the other one's fingers
    get_input_ring(*this, playerIndex);
    // Tested after the keys have been read, so the opening press is taken in and thrown away.
    if (skipInputFrame) {
        skipInputFrame = false;
        return;
    }
    if (keyPause) return resume();
    // Any of these keys shows that someone is there, and the wait for the idle remark starts over.
    if (keyUpBoth || keyDownBoth || keyLeftBoth || keyRightBoth || keySelect || keyBack ||
        keyShoulderLeftPress || keyShoulderRightPress)
        pauseFunnyTimer = pauseFunnyTimerInit;

    const auto page = [&](OptionPage page) {
        if (updateOptionPage(*this, page, *this)) state = optionsList;
    };
    switch (state) {
        case mainScreen: return updateMain();
        case optionsList: return updateOptions();
        case displayPage: return page(OptionPage::display);
        case graphicsPage: return page(OptionPage::graphics);
        case audioPage: return page(OptionPage::audio);
        case gamePage: return page(OptionPage::game);
    }
}

namespace {
// The order of the labels in main, since mainIndex is compared with these.
enum MainRow { optionsRow, throwInTowel, quitGame };
}

void oPauseMenu::updateMain() {
    if (confirmDisplay) {
        ConfirmMenuNavigate(*this, *this, 2, binding::usesTouch(playerIndex));
        // Worked out before the prompt is closed, so closing can't disturb the index it depends
        // on. Answer 0 is yes; back closes the prompt without one.
        const bool yes = keySelect && confirmIndex == 0;
        if (keySelect || keyBack) ConfirmMenuEnable(*this, false);
        if (!yes) return;
        playUi(key1);
        // Quitting only raises a flag and leaves the menu standing. The cast to void gives both
        // branches the same type.
        mainIndex == quitGame ? void(devices::quitAsked = true) : throwTowel();
        return;
    }
    ListInput input(*this, true);
    input.touch(taps);
    mainIndex = std::clamp(mainIndex + input.down - input.up, 0, int(main.size()) - 1);
    // A tap names its row, and that goes before select, so one tap both chooses the row and sets
    // it off.
    if (input.row >= 0) mainIndex = input.row;
    if (input.select) {
        // Everything but the options asks for confirmation first. mainIndex stays put meanwhile
        // and later tells what was confirmed.
        mainIndex == optionsRow ? void(state = optionsList) : ConfirmMenuEnable(*this, true);
    } else if (input.back) {
        resume();
    }
}

// Against the computer it is always the player's own corner that gives up.
void oPauseMenu::throwTowel() {
    if (const auto control = first<oControl>())
        quitBout(*control, playerIndex == 1 && control->p2->isHuman() ? 1 : 0);
    resume();
}

void oPauseMenu::updateOptions() {
    ListInput input(*this, true);
    input.touch(taps);
    moveCursor(optionsIndex, int(options.size()), input);
    // In the order of the first four labels. A row beyond them has no page, and the size test
    // keeps select from reading past the end.
    constexpr int pages[] = {displayPage, graphicsPage, audioPage, gamePage};
    if (input.select && optionsIndex < int(std::size(pages))) {
        playUi(snd_select);
        state = pages[optionsIndex];
    } else if (input.back && careerHub) {
        // Over the hub this list is the outermost screen, so back closes the menu; over a bout it
        // leads to the main screen.
        playUi(back);
        resume();
    } else if (input.back) {
        state = mainScreen;
    }
}

// ---- Drawing ----

void oPauseMenu::onDrawScreen() {
    const KeepPen kept;
    dimForPause();
    // Emptied before any screen is drawn, so areas of the previous screen can't be hit once state
    // has changed.
    taps.clear();
    switch (state) {
        case mainScreen: drawMain(); break;
        case optionsList: drawOptions(); break;
        case displayPage: drawOptionPage(*this, OptionPage::display, display); break;
        case graphicsPage: drawOptionPage(*this, OptionPage::graphics); break;
        case audioPage: drawOptionPage(*this, OptionPage::audio, audioLev); break;
        case gamePage: drawOptionPage(*this, OptionPage::game, game); break;
    }
    // Comes last, both to lie on top and because an open diagram clears the tap areas of the page
    // below.
    drawControls(*this);
}

static void drawWayBack(int player) {
    constexpr double y = 302;
    const std::string text = LocIconTag("cancel", player) + " " + Loc("UI_Menu_Continue");
    LocSetFont(Font::caps);
    // Half the plate: for a text 101 wide, 50.5 rounds to 51, and with a margin of 12 the plate is
    // 2 * 63 = 126 wide.
    const double half = std::round(markupSize(text).width / 2) + 12;
    const Rect plate{canvasWidth / 2 - half, y - 15, canvasWidth / 2 + half, y + 15};
    draw::stretched(sBoxNew1, 0, plate.left, plate.top, 2 * half, 30);
    tapButton(Verb::cancel, plate);
    TextShadowMarkup(canvasWidth / 2, y, Align::centre, Align::middle, white, black, text);
}

void oPauseMenu::drawMain() {
    drawPausePanel(main, mainIndex, taps);
    // Left out while the prompt is open, so its tap area can't compete with the answers.
    if (!confirmDisplay) drawWayBack(playerIndex);
    ConfirmMenuDraw(*this, {.title = Loc(mainIndex == quitGame ? "UI_Confirm_QuitGame"
                                                               : "UI_Confirm_ThrowInTowel")});
}

void oPauseMenu::drawOptions() {
    constexpr double rowHeight = 24;
    const int rows = int(options.size());
    // The 40 are 30 for the heading and 10 below the last row. Five rows give 40 + 5 * 24 = 160.
    const double height = 40 + rows * rowHeight, width = 320, left = (canvasWidth - width) / 2,
                 top = std::floor((canvasHeight - height) / 2);
    drawPanel(area(left, top, width, height), Loc("UI_Pause_HeaderOptions"));
    for (int row = 0; row < rows; ++row) {
        const double y = top + 30 + rowHeight * row, middle = y + rowHeight / 2;
        // Row 4 has no page. It shows the knockdown preset in force for information, in duller
        // colours.
        const bool chosen = row == optionsIndex, settled = row == 4;
        if (chosen) drawChosenRow(area(left + 8, y, width - 16, rowHeight));
        LocSetFont(Font::caps);
        addRow(taps, row, {left, y, left + width, y + rowHeight});
        if (!settled) {
            TextShadow(canvasWidth / 2, middle, Align::centre, Align::middle, rowColour(chosen),
                       black, options[row]);
            continue;
        }
        constexpr const char* presets[] = {"UI_Options_PresetBrickFists",
                                           "UI_Options_PresetBalanced",
                                           "UI_Options_PresetPillowFists"};
        const std::string preset = Loc(presets[tuning.currentPreset]);
        const double labelWidth = textSize(options[row]).width;
        // Label and preset are centred as one piece: with widths 100 and 60 the text starts 80
        // left of the middle, and the preset follows 100 further on.
        const double start =
            std::floor(canvasWidth / 2 - (labelWidth + textSize(preset).width) / 2);
        constexpr int grey = pal::mist, halfLit = rgb(190, 150, 117);
        TextShadow(start, middle, Align::left, Align::middle, chosen ? halfLit : grey, black,
                   options[row]);
        TextShadow(start + labelWidth, middle, Align::left, Align::middle, grey, black, preset);
    }
}

void oPauseMenu::fields(Fields& f) {
    f("state", state);
    f("mainIndex", mainIndex);
    f("skipInputFrame", skipInputFrame);
    f("pauseFunnyTimer", pauseFunnyTimer);
    f("pauseFunnyGag", pauseFunnyGag);
    KeyState::fields(f);
    ConfirmState::fields(f);
    PauseMenuLabels::fields(f);
    OptionPages::fields(f);
}
