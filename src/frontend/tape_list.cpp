/*
 * Runs the menu's page of recorded fights: a list on the left, and details of the chosen tape on a
 * television at the right. openTapes enters the page and starts the sound of the reels;
 * updateTapes then moves the choice, plays or deletes a tape, or goes back to the menu. The list
 * is read from TapeLibrary each time, so only the index, the scroll position and a timer are kept,
 * in TapeScreen. drawTapes relies on that index being valid whenever the library is not empty.
 */
#include "frontend/tape_list.h"

#include <algorithm>
#include <cmath>

#include "data/palette.h"
#include "data/pictures/menus.h"
#include "data/sounds/career.h"
#include "data/sounds/commentary.h"
#include "data/sounds/interface.h"
#include "data/sounds/television.h"
#include "engine/clock.h"
#include "engine/fields.h"
#include "engine/screen.h"
#include "frontend/menu.h"
#include "input/verbs.h"
#include "match/tapes/tape_library.h"
#include "match/tapes/tape_player.h"
#include "shell/menu_nav.h"
#include "shell/settings.h"
#include "shell/sfx.h"
#include "text/dates.h"
#include "text/draw_text.h"
#include "text/hint_bars.h"
#include "text/kit.h"
#include "text/toast.h"

constexpr int shownTapes = 9;

// Made anew for each call, so that the size is that of the library at this moment; after a
// deletion an older window would still count the tape that is gone.
static ListWindow windowOf(TapeScreen& screen) {
    return {screen.tapesIndex, screen.tapesTop, screen.tapesHoldTimer, int(TapeLibrary().size()),
            shownTapes};
}

// ---- The machine ----

// The old man in the archive says good evening; who comes back from a tape knows his way.
static void TapesMenuSoundStart(TapeScreen& screen, bool voice) {
    // Entering again while the loop still runs must not start a second one, as only one voice is
    // remembered to be stopped.
    if (!sound::isPlaying(screen.tapesReelLoop))
        screen.tapesReelLoop =
            sound::play(Reel_to_reel, {.priority = 5, .loop = true, .gain = settings.SFXGain});
    // Lasts over visits to the page, so each spoken greeting is the next in comTapes, beginning
    // again after the last. Entering without a voice does not use one up.
    static int next = 0;
    if (voice)
        sound::play(comTapes[std::size_t(next++) % std::size(comTapes)],
                    {.gain = 0.8 * settings.SFXGain});
}

static void TapesMenuSoundStop(TapeScreen& screen) {
    sound::stop(screen.tapesReelLoop);
    screen.tapesReelLoop = {};
}

// ---- What the player does ----

void oMenu::openTapes(int index, bool voice) {
    state = "tapes";
    tapesIndex = index;
    // The list starts at its top, and holdInWindow then has to bring the index into view: index 12
    // is not among the first nine rows.
    tapesTop = 0;
    holdInWindow(windowOf(*this));
    TapesMenuSoundStart(*this, voice);
}

void oMenu::updateTapes() {
    const bool some = !TapeLibrary().empty();
    // The question comes first and returns, so the press that answers it does not also play a tape
    // or leave the page.
    if (confirmDisplay) {
        ConfirmMenuNavigate(*this, *this);
        if (keySelect && confirmIndex == 0) {
            TapeLibraryDelete(tapesIndex);
            sound::play(Discard_Trash, {.gain = 0.35 * settings.UIGain});
            // Deleting the last of five tapes leaves the index at 4 with only 0 to 3 remaining, so
            // it has to be settled again before drawTapes uses it.
            holdInWindow(windowOf(*this));
        }
        if (keySelect || keyBack) ConfirmMenuEnable(*this, false);
        return;
    }
    ListInput input(*this);
    input.touch(taps);
    const int before = tapesIndex;
    moveWindow(windowOf(*this), *this, input);
    if (tapesIndex != before) playUi(scroll2);

    if (input.back) {
        playUi(back);
        TapesMenuSoundStop(*this);
        state = "menu";
    } else if (input.select && some) {
        playUi(snd_select);
        // The reels fall silent only when the viewer has really opened. After a failure the player
        // is still on this page, so they run on.
        if (TapeViewerOpen(tapesIndex))
            TapesMenuSoundStop(*this);
        else
            NewMessage(Loc("UI_Tapes_LoadFailed"));
    } else if (pressed(Verb::action) && some) {
        ConfirmMenuEnable(*this, true);
    }
}

// ---- The archive ----

constexpr int dark = rgb(0x1E, 0x1A, 0x18);  // on the bright screen of the television
constexpr Rect television{524, 56, 736, 220};

static void drawAbout(const TapeLibraryEntry& tape) {
    constexpr double middle = (television.left + television.right) / 2, width = 188;
    // The lines start at 78, 100 and 122; with the extra 10 the date comes at 154, well above the
    // screen's lower edge at 220.
    double y = television.top + 22;
    const auto line = [&](const std::string& text) {
        Text(middle, y, Align::centre, Align::top, dark, NameTickerText(text, width));
        y += 22;
    };
    LocSetFont(Font::body);
    line(TapeNamesString(tape.names));
    line(TapeVenueName(tape.room));
    line(tapeCaption(tape.round, tape.downed));
    LocSetFont(Font::ringside);
    y += 10;
    line(dateText(tape.date) + "  " + timeText(tape.date));
}

static void drawNone() {
    const KeepPen kept;
    constexpr double width = television.right - television.left - 24;
    LocSetFont(Font::body);
    pen.colour = dark;
    pen.halign = pen.valign = Align::centre;
    draw::markup((television.left + television.right) / 2, (television.top + television.bottom) / 2,
                 wrapText(Loc("UI_Tapes_Empty"), width), {.width = width});
}

void oMenu::drawTapes() {
    constexpr double left = 196, width = 284, top = 38, rowHeight = 32, listTop = top + 22;
    const std::vector<TapeLibraryEntry>& tapes = TapeLibrary();
    draw::sprite(sTapeLibrary, 0, 0, 0);
    // The frame follows from the game clock, so the reels need no counter of their own. At a rate
    // of 15, clock frame 120 gives picture 30.
    draw::sprite(sTapeReels, gameClock.frame * sTapeReels->rate / 60, 564, 276);

    drawPanel(area(left, top, width, 22), Loc("UI_Menu_FightTapes"));
    LocSetFont(Font::caps);
    TextShadow(left + width - 44, top + 11, Align::right, Align::middle, white, black,
               std::to_string(tapes.size()) + " / " + std::to_string(tapeLibrarySize), 1);
    drawPanel(area(left, listTop, width, shownTapes * rowHeight + 8));
    // One past the last visible row: with 12 tapes and the top at 3 it is 12, with only 5 tapes it
    // is 5.
    const int last = std::min(int(tapes.size()), tapesTop + shownTapes);
    for (int row = tapesTop; row < last; ++row) {
        const double y = listTop + 4 + rowHeight * (row - tapesTop);
        const bool chosen = row == tapesIndex;
        if (chosen) drawChosenRow(area(left + 6, y + 2, width - 18, rowHeight - 4));
        LocSetFont(Font::body);
        TextShadow(left + 20, y + rowHeight / 2, Align::left, Align::middle, rowColour(chosen),
                   black,
                   NameTickerText(TapeNamesString(tapes[std::size_t(row)].names), 236, chosen));
        // Registers the index in the library and not the place on the screen, so a tap stays right
        // when the list is scrolled.
        addRow(taps, row, {left, y, left + width, y + rowHeight});
    }
    drawScrollBar(left + width - 8, listTop + 8, listTop + shownTapes * rowHeight, tapesTop,
                  shownTapes, int(tapes.size()));
    tapes.empty() ? drawNone() : drawAbout(tapes[std::size_t(tapesIndex)]);

    drawTapeHints(!tapes.empty());
    ConfirmMenuDraw(*this, {.title = Loc("UI_Confirm_DeleteTape")});
}

void TapeScreen::fields(Fields& f) {
    f("tapesIndex", tapesIndex);
    f("tapesTop", tapesTop);
    f("tapesHoldTimer", tapesHoldTimer);
}
