/*
 * Runs the main menu's screens as one object. The string `state` is looked up in a table that
 * gives the methods to update and draw that screen, and an update method changes screens by
 * writing another name into it. Drawing also records in `taps` where the rows lie, and the next
 * update reads touches against those areas, so what is drawn decides what can be touched.
 * Questions and the credits lie over a list and take the input before it does.
 */
#include "frontend/menu.h"

#include <algorithm>

#include "activities/story_gate.h"
#include "career/hub_gate.h"
#include "data/bout.h"
#include "data/career/people.h"
#include "data/new_career.h"
#include "data/palette.h"
#include "data/pictures/interface.h"
#include "data/room_names.h"
#include "data/sounds/crowd.h"
#include "data/sounds/interface.h"
#include "engine/devices.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "engine/random.h"
#include "engine/rooms.h"
#include "engine/screen.h"
#include "engine/world.h"
#include "frontend/roster/editor.h"
#include "frontend/studio_logo.h"
#include "input/players.h"
#include "input/touch_pad.h"
#include "shell/session.h"
#include "shell/settings.h"
#include "shell/settings_file.h"
#include "shell/sfx.h"
#include "shell/transition.h"
#include "text/draw_text.h"
#include "text/hint_bars.h"
#include "text/kit.h"
#include "text/labels.h"

static const Placeable<oMenu> placeable;

// Ties a value of `state` to its methods. A null draw means that the menu draws nothing of its own
// for that screen. "quick" has no row at all, so neither loop finds anything to call while the
// room changes.
struct oMenu::Screen {
    const char* state;
    void (oMenu::*update)();
    void (oMenu::*draw)();
};

namespace {
// These numbers are both the cases in select and the places of the labels in `main`, so the two
// must keep the same order.
enum MainRow { myCareer, quickFight, optionsRow, hallOfFame, fightTapes, quitGame };
// Starts at 4 because the four rows before it are used only as indices into the page names in
// updateOptions.
enum OptionsRow { editRoster = 4, credits, resetTutorial };
}  // namespace

// clang-format off
const oMenu::Screen oMenu::screens[] = {
    {"menu",     &oMenu::updateMain,                       &oMenu::drawMain},
    {"load",     &oMenu::updateSlots,                      &oMenu::drawSlots},
    {"name",     &oMenu::updateName,                       nullptr},
    {"options",  &oMenu::updateOptions,                    &oMenu::drawOptions},
    {"display",  &oMenu::updatePage<OptionPage::display>,  &oMenu::drawPage<OptionPage::display>},
    {"graphics", &oMenu::updatePage<OptionPage::graphics>, &oMenu::drawPage<OptionPage::graphics>},
    {"audio",    &oMenu::updatePage<OptionPage::audio>,    &oMenu::drawPage<OptionPage::audio>},
    {"game",     &oMenu::updatePage<OptionPage::game>,     &oMenu::drawPage<OptionPage::game>},
    {"roster",   &oMenu::updateRoster,                     nullptr},
    {"halloffame", &oMenu::updateHall,                     &oMenu::drawHall},
    {"tapes",    &oMenu::updateTapes,                      &oMenu::drawTapes},
};
// clang-format on

void oMenu::onCreate() {
    // The settings come first, since the saved language is applied from them and the labels are
    // then made in that language.
    loadSettings();
    LocApplySavedLanguage();
    LocRefreshAfterLanguageChange(this);
    languageIndex = LocGetLanguageIndex();
    ConfirmMenuInit(*this);
    multiplayer_end();
    bout.roundTime = bout.roundTimeInit;
    // Leaving here also keeps the session's notes about credits and tapes: they are cleared only
    // at the end, by the menu that really opens.
    if (!inRoom(rm_menu)) return;  // the title sequence only shows what is about to open
    session.careerMode = false;
    for (std::size_t i = 0; i < settings.hallOfFameFighters.size(); ++i)
        plateAlphas.push_back(fancy.real(0.15, 0.45));
    // Only one of these can open. The credits go before a waiting fighter, and he before the
    // tapes.
    if (session.creditsAfterRetire) {
        state = "options";
        optionsIndex = credits;
        creditsReturnToMain = true;
        CreditsOpen();
    } else if (!settings.hallOfFamePending.empty()) {
        HallOfFameFullOpen();
    } else if (session.tapeViewerReturn >= 0) {
        mainIndex = fightTapes;
        openTapes(session.tapeViewerReturn, false);
    }
    // Both notes are dropped even if something else took precedence, so neither can send the
    // player to an old place on a later visit.
    session.creditsAfterRetire = false;
    session.tapeViewerReturn = -1;
}

void oMenu::onUpdate() {
    if (storyScenePlays()) return;
    get_input(*this);
    // The keys have been read by now, but the menu doesn't act on them in the title sequence,
    // behind the hub or during a transition.
    if (!inRoom(rm_menu) || hubExists() || exists<oTransition>()) return;
    for (const Screen& screen : screens) {
        // Returning at the first match matters: the method may have changed `state`, and a later
        // row would otherwise act on the same key press in the same frame.
        if (state == screen.state) return (this->*screen.update)();
    }
}

// ---- The main list ----

void oMenu::updateMain() {
    if (confirmDisplay) {
        ConfirmMenuNavigate(*this, *this);
        if (keySelect && confirmIndex == 0) {
            playUi(key1);
            // Answer 0 is yes. The |= leaves a request to quit standing if one was already made.
            devices::quitAsked |= mainIndex == quitGame;
        }
        // Either key closes the question, whatever the answer was, and the return below keeps the
        // same press from reaching the list.
        if (keySelect || keyBack) ConfirmMenuEnable(*this, false);
        return;
    }
    ListInput input(*this);
    input.touch(taps);
    moveCursor(mainIndex, int(main.size()), input);
    if (input.select) return select(mainIndex);
    // There is no screen behind this one, so going back makes only a sound.
    if (input.back) playUi(back);
}

void oMenu::select(int row) {
    // Quitting is asked about first, and leaves before the sound of a choice is played.
    if (row == quitGame) return ConfirmMenuEnable(*this, true);
    playUi(snd_select);
    switch (row) {
        case myCareer:
            session.careerMode = true;
            state = "load";
            // The slots are read again at each entry, so the load screen doesn't show what they
            // held on an earlier visit.
            for (int slot = 0; slot < 3; ++slot) gamefile_metadata[slot] = loadGameMeta(slot);
            break;
        case quickFight:
            session.careerMode = false;
            state = "quick";
            InitLoad();
            Transition(rm_quick);
            break;
        case optionsRow: state = "options"; break;
        case hallOfFame: state = "halloffame"; break;
        case fightTapes: openTapes(0, true); break;
    }
}

// ---- The options ----

void oMenu::updateOptions() {
    if (displayCredits) return updateCredits();
    if (confirmDisplay) {
        ConfirmMenuNavigate(*this, *this);
        if (keySelect && confirmIndex == 0) {
            playUi(key1);
            ProgressTracking& lessons = settings.progressTracking;
            // Forgetting that the three lessons were played is the whole reset. It is saved at
            // once, not when the player leaves the options.
            lessons.playedBalanced = lessons.playedBully = lessons.playedSlick = false;
            saveSettings();
        }
        if (keySelect || keyBack) ConfirmMenuEnable(*this, false);
        return;
    }
    ListInput input(*this);
    input.touch(taps);
    moveCursor(optionsIndex, int(options.size()), input);
    if (input.select) {
        playUi(snd_select);
        constexpr const char* pages[] = {"display", "graphics", "audio", "game", "roster"};
        // Rows 0 to 4 open the page of the same index: row 2 gives "audio". The roster's row also
        // needs its editor opened, while credits and the tutorial question stay in "options" and
        // lie over it.
        if (optionsIndex <= editRoster) state = pages[optionsIndex];
        if (optionsIndex == editRoster) openRosterEditor(depth);
        if (optionsIndex == credits) CreditsOpen();
        if (optionsIndex == resetTutorial) ConfirmMenuEnable(*this, true);
    } else if (input.back) {
        playUi(back);
        state = "menu";
    }
}

// The press that closes the editor must not do anything here.
void oMenu::updateRoster() {
    // Counts from 60 to 0 in the first sixty calls, and no exit is possible before that. If the
    // editor still shows, it stops at -1, and from then on the first call that finds the editor
    // gone returns to the options.
    if (rosterExitTimer >= 0) --rosterExitTimer;
    if (rosterExitTimer > 0 || rosterEditorShows()) return;
    state = "options";
    rosterExitTimer = 60;
}

template <OptionPage page>
void oMenu::updatePage() {
    const bool leaves = updateOptionPage(*this, page, *this);
    // Compared before the way out, so a language changed in the page's last frame still reaches
    // the labels.
    if (const int language = LocGetLanguageIndex(); language != languageIndex) {
        languageIndex = language;
        LocRefreshAfterLanguageChange(this);
    }
    if (!leaves) return;
    // The crowd's sound must not go on once either of these pages is closed.
    if (page == OptionPage::audio || page == OptionPage::game) sound::stop(audience);
    playUi(back);
    state = "options";
}

// ---- Drawing ----

// On the canvas, where letters stay sharp whatever the player has chosen for the room's picture.
void oMenu::onDrawScreen() {
    if (hubExists()) return;
    const KeepPen kept;
    // Emptied before the rows are added again. Otherwise the areas of earlier frames, and of
    // screens already left, would still answer to touch.
    taps.clear();
    for (const Screen& screen : screens) {
        if (state == screen.state && screen.draw) (this->*screen.draw)();
    }
    drawControls(*this);
}

void oMenu::drawMain() {
    constexpr double top = 160, rowHeight = 28;
    // The font is set before measuring, because the panel is made as wide as the widest label plus
    // 24, and never narrower than 128.
    LocSetFont(Font::caps);
    double width = 128;
    for (const std::string& label : main) width = std::max(width, textSize(label).width + 24);
    const double left = std::floor((canvasWidth - width) / 2);
    draw::sprite(sThuddersTitleTest, 0, canvasWidth / 2, titleY);
    drawPanel(area(left, top, width, 16 + rowHeight * int(main.size())));
    draw::stretched(sBoxRowChosen, 0, left, top, width, 4);
    for (int row = 0; row < int(main.size()); ++row) {
        const double y = top + 8 + rowHeight * row;
        const bool chosen = row == mainIndex;
        if (chosen) drawChosenRow(area(left + 4, y + 2, width - 8, rowHeight - 4));
        TextShadow(canvasWidth / 2, y + rowHeight / 2, Align::centre, Align::middle,
                   rowColour(chosen), black, main[row]);
        // The touch area takes the row's full 28 pixels, though the highlight is only 24 high, so
        // no gap lies between two rows.
        addRow(taps, row, {left, y, left + width, y + rowHeight});
    }
    // With touch controls on the canvas the signature moves 40 pixels further left.
    PeltoDrawSignature(canvasWidth - (exists<oTouchControls>() ? 58 : 18), 14, 11);
    ConfirmMenuDraw(*this, {.title = Loc("UI_Confirm_QuitGame")});
    Draw_Menu_No_Modify_No_Back();
    LocSetFont(Font::body);
    TextShadow(canvasWidth - 8, canvasHeight - 5, Align::right, Align::bottom, white, black,
               Loc("UI_Menu_Version"), 1);
}

void oMenu::drawOptions() {
    if (displayCredits) return drawCredits();
    constexpr double width = 300, rowHeight = 32, top = 66, left = (canvasWidth - width) / 2;
    // The extra 36 are 28 for the heading and 8 below the last row. Seven rows make a panel of 36
    // + 7 * 32 = 260.
    drawPanel(area(left, top, width, 36 + rowHeight * int(options.size())),
              Loc("UI_Pause_HeaderOptions"));
    LocSetFont(Font::caps);
    for (int row = 0; row < int(options.size()); ++row) {
        const double y = top + 28 + rowHeight * row, middle = y + rowHeight / 2;
        const bool chosen = row == optionsIndex;
        if (chosen) drawChosenRow(area(left + 8, y + 3, width - 16, rowHeight - 6));
        TextShadow(canvasWidth / 2, middle, Align::centre, Align::middle, rowColour(chosen), black,
                   options[row]);
        addRow(taps, row, {left, y, left + width, y + rowHeight});
    }
    ConfirmMenuDraw(*this, {.title = Loc("UI_Confirm_ResetInRingTutorial")});
    Draw_Menu_No_Modify(false, false, false);
}

template <OptionPage page>
void oMenu::drawPage() {
    // Picks the page's labels. Graphics has no list here and passes an empty one.
    constexpr auto labels = [](oMenu& menu) -> std::span<const std::string> {
        if (page == OptionPage::display) return menu.display;
        if (page == OptionPage::audio) return menu.audioLev;
        if (page == OptionPage::game) return menu.game;
        return {};
    };
    drawOptionPage(*this, page, labels(*this));
    LocSetFont(Font::caps);
    Draw_Edit_Char_Icons();
}

void oMenu::fields(Fields& f) {
    f("state", state);
    f("mainIndex", mainIndex);
    f("saveIndex", saveIndex);
    f("loadFailed", loadFailed);
    f("gamefile_metadata", gamefile_metadata);
    f("languageIndex", languageIndex);
    f("rosterExitTimer", rosterExitTimer);
    // The bases are named because a plain fields(f) would call this method again, without end.
    KeyState::fields(f);
    MenuLabels::fields(f);
    OptionPages::fields(f);
    HallScreen::fields(f);
    TapeScreen::fields(f);
    CreditsRoll::fields(f);
}
