/*
 * Shows the hall of fame as a list with a portrait and a record, and lets the player take somebody
 * down or decide who makes room for a newcomer. updateHall moves through the list and asks
 * questions; while one is open, answerHall has the input and changes the two lists in settings.
 * During an induction hofIndex -1 stands for the first of those who wait, so that list must not be
 * empty as long as hofInduct is set. drawHall registers the rows for touch in taps, which
 * updateHall reads.
 */
#include "frontend/hall_of_fame.h"

#include <algorithm>
#include <cstdio>

#include "data/palette.h"
#include "data/pictures/menus.h"
#include "data/records.h"
#include "data/sounds/interface.h"
#include "engine/fields.h"
#include "engine/screen.h"
#include "fight/art/figures.h"
#include "frontend/menu.h"
#include "shell/menu_nav.h"
#include "shell/settings.h"
#include "shell/settings_file.h"
#include "shell/sfx.h"
#include "text/draw_text.h"
#include "text/hint_bars.h"
#include "text/kit.h"
#include "text/letters.h"

namespace {
// These values index the questions in drawHall, so both must keep the same order.
enum Question { takeDown, isFull, makeRoom, turnAway };
}

static ListWindow windowOf(HallScreen& screen) {
    // During an induction the newcomer has a fixed row on top: nine rows are left for the list,
    // and the cursor may go up to -1.
    const int rows = screen.hofInduct ? 9 : 10, first = screen.hofInduct ? -1 : 0;
    return {screen.hofIndex,
            screen.hofTop,
            screen.hofHoldTimer,
            int(settings.hallOfFameFighters.size()),
            rows,
            first};
}

// ---- What the player does ----

void oMenu::HallOfFameFullOpen() {
    // Call this only when somebody waits. It opens with the notice that the hall is full, before
    // the player can choose.
    state = "halloffame";
    hofInduct = true;
    hofIndex = -1;
    hofTop = 0;
    hofConfirm = isFull;
    ConfirmMenuEnable(*this, true);
}

void oMenu::updateHall() {
    // An open question takes the input, so the list cannot move beneath it and hofIndex still
    // means the one who was asked about.
    if (confirmDisplay) return answerHall();
    const auto ask = [&](Question question) {
        hofConfirm = question;
        ConfirmMenuEnable(*this, true);
    };
    ListInput input(*this);
    input.touch(taps);
    moveWindow(windowOf(*this), *this, input);
    // Select does nothing in an empty hall, where there is nobody to take down.
    if (input.select && (hofInduct || !settings.hallOfFameFighters.empty())) {
        // Choosing the newcomer himself means sending him away; choosing a member means giving the
        // newcomer his place.
        ask(!hofInduct ? takeDown : hofIndex < 0 ? turnAway : makeRoom);
    } else if (input.back && hofInduct) {
        // Back does not leave an induction. It offers to turn the newcomer away, so each one gets
        // a decision.
        ask(turnAway);
    } else if (input.back) {
        playUi(back);
        state = "menu";
    }
}

// The hall and those who wait change at once, and are saved.
void oMenu::answerHall() {
    const bool isNotice = hofConfirm == isFull;
    ConfirmMenuNavigate(*this, *this, isNotice ? 1 : 2);
    // Worked out before the box is closed, so closing it cannot disturb the answer. A notice can
    // never mean yes, so past this point the question is one of the other three.
    const bool yes = keySelect && confirmIndex == 0 && !isNotice;
    if (keySelect || keyBack) ConfirmMenuEnable(*this, false);
    if (!yes) return;

    std::vector<RecordFighterHOF>& hall = settings.hallOfFameFighters;
    std::vector<RecordFighterHOF>& waiting = settings.hallOfFamePending;
    // hofIndex is a real entry here, since -1 leads to turnAway alone. With ten in the hall and 3
    // chosen for makeRoom, entry 3 goes, the newcomer becomes the last, the queue loses its first,
    // and the cursor ends on 9.
    if (hofConfirm != turnAway) hall.erase(hall.begin() + hofIndex);
    if (hofConfirm == makeRoom) hall.push_back(waiting.front());
    if (hofConfirm != takeDown) waiting.erase(waiting.begin());
    if (hofConfirm != turnAway) settings.totalHOF = int(hall.size());
    saveSettings();
    if (hofConfirm == makeRoom) hofIndex = int(hall.size()) - 1;
    // The newcomer's row may be about to vanish, so the cursor must not stay on -1.
    if (hofConfirm == turnAway) hofIndex = 0;
    // The next one who waits starts over with his own notice.
    if (hofInduct && !waiting.empty()) return HallOfFameFullOpen();
    // Cleared before windowOf is asked, as its rows and first entry depend on it. Taking down the
    // last member leaves hofIndex one past the end, so the window has to be checked against the
    // new count.
    hofInduct = false;
    holdInWindow(windowOf(*this));
}

// ---- The wall ----

constexpr int engraved = pal::soot;
constexpr double listLeft = 166, listTop = 28, plateWidth = 172;  // beside the left thumb

static void drawPlate(double y, const std::string& name, bool chosen, double shade) {
    constexpr double left = listLeft, width = plateWidth, height = 28;
    draw::stretched(sHallPlate, 0, left, y, width, height);
    const KeepPen kept;
    pen.colour = black;
    // Darkens the plate itself; name and frame come later and keep their full strength.
    pen.alpha = shade;
    draw::fill(rectangle(left + 1, y + 1, width - 2, height - 2));
    pen.alpha = 1;
    if (chosen) drawChosenRow(area(left + 4, y + 4, width - 8, height - 8));
    TextShadow(left + width / 2, y + height / 2, Align::centre, Align::middle,
               chosen ? ink::heading : pal::cream, black, NameTickerText(name, 140, chosen));
}

static std::string threeNumbers(int wins, int losses, int draws) {
    return std::to_string(wins) + "-" + std::to_string(losses) + "-" + std::to_string(draws);
}

static void drawRecord(const RecordFighterHOF& one) {
    constexpr double left = 356, top = 138, width = 200, lineHeight = 18;
    draw::sprite(sHallLaurels, 0, left + width / 2, top - 42);
    for (const auto& [x, y] : {std::pair{0, -66}, {-34, -54}, {34, -54}})
        draw::sprite(sHallStar, 0, left + width / 2 + x, top + y);
    draw::stretched(sHallRecordPlate, 0, left, top, width, 190);
    double y = top + 10;
    LocSetFont(Font::caps);
    Text(left + width / 2, y, Align::centre, Align::top, engraved,
         NameTickerText(one.namesake, 176));
    LocSetFont(Font::body);
    y += 24;
    // Without a count of defences the line stays blank, but y moves on all the same, so the table
    // below keeps its place.
    if (one.titleDefenses)
        Text(left + width / 2, y, Align::centre, Align::top, engraved,
             LocF("UI_HOF_TitleDefenses", *one.titleDefenses));
    y += 24;
    // Professional fights alone count: 30 wins, 8 losses and 2 draws make 75 percent. Without a
    // fight the divisor is 1 and the rate 0.
    const double winRate = 100.0 * one.wins / std::max(one.wins + one.losses + one.draws, 1);
    const std::pair<const char*, std::string> lines[] = {
        {"UI_HOF_Professional", threeNumbers(one.wins, one.losses, one.draws)},
        {"UI_HOF_Amateur", threeNumbers(one.winsAmateur, one.lossesAmateur, one.drawsAmateur)},
        {"UI_HOF_Bareknuckle", threeNumbers(one.winsBK, one.lossesBK, one.drawsBK)},
        {"UI_HOF_Knockouts", std::to_string(one.knockouts)},
        {"UI_HOF_Age", std::to_string(one.age)},
        {"UI_HOF_Career", std::to_string(one.startYear) + " - " + std::to_string(one.displayYear)},
        {"UI_HOF_WinRate", tenthsText(winRate) + "%"},
    };
    for (const auto& [label, value] : lines) {
        Text(left + 12, y, Align::left, Align::top, engraved, Loc(label));
        Text(left + width - 12, y, Align::right, Align::top, engraved, value);
        y += lineHeight;
    }
}

static void drawEmptyWall() {
    constexpr double left = 152, top = 120;  // across the board of names
    LocSetFont(Font::body);
    const Size text = textSize(Loc("UI_HOF_Empty"));
    // The board grows with the translated text, 16 to either side, and the nail stays above its
    // middle.
    const double width = text.width + 32, nail = left + width / 2;
    pen.colour = pal::canvas;
    for (const double corner : {left + 10, left + width - 10})
        draw::line(nail, top - 24, corner, top, 2);
    pen.colour = pal::fog;
    draw::fill(rectangle(nail - 2, top - 26, 4, 4));
    draw::stretched(sHallRecordPlate, 0, left, top, width, text.height + 24);
    Text(left + 16, top + 12, Align::left, Align::top, engraved, Loc("UI_HOF_Empty"));
}

// Without anybody the frame waits for him, with an old pair of gloves on the wall behind it.
static void drawPortrait(const RecordFighterHOF* one) {
    constexpr double left = 568, top = 14, width = 220, height = 300, rim = 30;
    constexpr double middle = left + width / 2;
    // Inside the rim this runs from 598 to 758 across and from 44 to 284 down; the figure is
    // placed on its lower edge.
    constexpr Rect opening{left + rim, top + rim, left + width - rim, top + height - rim};
    if (one) draw::sprite(sHallOilGround, 0, opening.left, opening.top);
    if (one && one->fighter && one->waistbandCol) {
        draw_char_pose_gilded(1.5, *one->fighter, 1, middle, opening.bottom, pal::gold, 0.8,
                              opening);
    } else if (one && one->fighter) {  // nobody remembers what he wore
        const KeepPen kept;
        pen.clip = opening;
        draw_char_pose(1.5, *one->fighter, 1, middle, opening.bottom, true);
    }
    // Drawn last, so that the frame lies over the edges of the picture.
    draw::stretched(sHallFrame, 0, left, top, width, height);
}

static void drawTitle() {
    constexpr double middle = 78, y = listTop, width = 140;
    draw::stretched(sHallTitlePlate, 0, middle - width / 2, y, width, 48);
    setFontToFit(Loc("UI_HOF_Title"), width - 12);
    Text(middle, y + 24, Align::centre, Align::middle, engraved, Loc("UI_HOF_Title"));
}

void oMenu::drawHall() {
    const std::vector<RecordFighterHOF>& hall = settings.hallOfFameFighters;
    const ListWindow window = windowOf(*this);
    // A negative index occurs during an induction, when somebody waits; an empty hall gives null,
    // which the portrait and the record both allow for.
    const RecordFighterHOF* shown = hofIndex < 0   ? &settings.hallOfFamePending.front()
                                    : hall.empty() ? nullptr
                                                   : &hall[std::size_t(hofIndex)];
    draw::sprite(sHallWall, 0, 0, 0);
    drawPortrait(shown);
    LocSetFont(Font::caps);
    TextShadow(listLeft, 8, Align::left, Align::top, white, black, Loc("UI_HOF_Fighters"));
    double y = listTop;
    const auto next = [&] { y += 32; };
    LocSetFont(Font::bodyBold);
    if (hofInduct) {
        drawPlate(y, settings.hallOfFamePending.front().namesake, hofIndex < 0, 0.15);
        addRow(taps, 0, {listLeft, y, listLeft + plateWidth, y + 28});
        next();
    }
    for (int i = hofTop; i < std::min(window.count, hofTop + window.rows); ++i, next()) {
        const std::size_t entry = std::size_t(i);
        // Plates beyond the end of plateAlphas get a shade of 0.3.
        drawPlate(y, hall[entry].namesake, i == hofIndex,
                  entry < plateAlphas.size() ? plateAlphas[entry] : 0.3);
        // Rows are numbered from the first one that can be chosen: entry 0 is row 0 as a rule, but
        // row 1 while the newcomer holds row 0.
        addRow(taps, i - window.first, {listLeft, y, listLeft + plateWidth, y + 28});
    }
    // The track is ten rows long in both cases, as nine and the newcomer's row fill the same
    // height.
    drawScrollBar(listLeft + plateWidth + 4, listTop, listTop + 32 * 10 - 4, hofTop, window.rows,
                  window.count);
    drawTitle();
    shown ? drawRecord(*shown) : drawEmptyWall();
    LocSetFont(Font::caps);
    Draw_Menu_Full_Navigate_No_Tab(24);

    // The queue may be empty outside an induction, and then it has no front to read.
    const std::string waits = hofInduct ? settings.hallOfFamePending.front().namesake : "";
    // All four texts are built whichever is asked, so the third must cope with nobody being shown.
    const std::string questions[] = {Loc("UI_Confirm_DeleteFighter"),
                                     LocF("UI_HOF_FullNotice", waits),
                                     LocF("UI_Confirm_HOFReplace", shown ? shown->namesake : ""),
                                     LocF("UI_Confirm_HOFDiscard", waits)};
    LocSetFont(Font::caps);
    ConfirmMenuDraw(*this, {.title = questions[hofConfirm], .infoOnly = hofConfirm == isFull});
}

void HallScreen::fields(Fields& f) {
    f("hofIndex", hofIndex);
    f("hofTop", hofTop);
    f("hofHoldTimer", hofHoldTimer);
    f("hofInduct", hofInduct);
    f("hofConfirm", hofConfirm);
}
