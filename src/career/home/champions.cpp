/*
 * Runs a page with two tabs: the ladder of professionals by place, and the log of the player's own
 * bouts. On each update the shoulder keys settle the tab first, then the up and down keys become a
 * single step, which moves the cursor and scroll position of the tab now open. Each list has its
 * own pair of these, so changing tabs loses neither place. Drawing reads that state, builds the
 * ladder's rows here and leaves the frame, tabs and fight table to the shared table helpers.
 */
#include "career/home/champions.h"

#include <algorithm>

#include "career/home/champions_table.h"
#include "career/hub/hub.h"
#include "career/hub/portrait.h"
#include "career/results_gate.h"
#include "career/world/standing.h"
#include "data/career/people.h"
#include "data/career/record.h"
#include "data/pictures/career.h"
#include "data/pictures/menus.h"
#include "data/sounds/interface.h"
#include "engine/fields.h"
#include "shell/sfx.h"
#include "text/hint_bars.h"
#include "text/kit.h"
#include "text/terms.h"

// The values serve as numbers too: changeTab adds a step to them, and DrawLeaderTabs takes them as
// the page to light up.
enum Tab { rankingsTab, recordsTab };

void ChampionsScreen::fields(Fields& f) {
    f("leaderTab", leaderTab);
    f("leaderIndex", leaderIndex);
    f("leaderTop", leaderTop);
    f("recordsIndex", recordsIndex);
    f("recordsTop", recordsTop);
    f("leaderHoldTimer", leaderHoldTimer);
}

// ---- Buttons ----

static void changeTab(oCareer& hub) {
    // Both shoulders pressed at once cancel out. The clamp stops at the ends, so the tabs don't
    // wrap round.
    const int step = hub.keyShoulderRightPress - hub.keyShoulderLeftPress;
    const int tab = std::clamp<int>(hub.leaderTab + step, rankingsTab, recordsTab);
    if (tab == hub.leaderTab) return;
    hub.leaderTab = tab;
    // A direction still held has to sit out the pause again before it runs through the other list.
    hub.leaderHoldTimer = 0;
    playUi(scroll2);
}

// A direction that is held repeats every fourth frame, after a pause.
static int cursorStep(oCareer& hub) {
    hub.leaderHoldTimer = hub.keyUpBoth || hub.keyDownBoth ? hub.leaderHoldTimer + 1 : 0;
    // The first repeat comes at a count of 20, the first multiple of 4 above 18, then at 24, 28
    // and so on. On the frames between, a fresh press still counts.
    const bool repeats = hub.leaderHoldTimer > 18 && hub.leaderHoldTimer % 4 == 0;
    return repeats ? hub.keyDownBoth - hub.keyUpBoth : hub.keyDownPress - hub.keyUpPress;
}

// Moves the cursor, then drags the window after it by no more than is needed to show it. An empty
// list leaves both at 0, and a step against either end makes no sound.
static void moveInList(int& cursor, int& top, int step, int rows) {
    const int before = cursor;
    cursor = std::clamp(cursor + step, 0, std::max(rows - 1, 0));
    if (step != 0 && cursor != before) playUi(scroll2);
    // With ten rows showing, a cursor that goes from 9 to 10 while top is 0 gives a lower bound of
    // 1, so the list scrolls by one.
    top = std::clamp(top, cursor - leaderRows + 1, cursor);
    top = std::clamp(top, 0, std::max(rows - leaderRows, 0));
}

void updateChampions(oCareer& hub) {
    changeTab(hub);
    const int step = cursorStep(hub);
    if (hub.leaderTab == rankingsTab)
        moveInList(hub.leaderIndex, hub.leaderTop, step, proFighterNum);
    else
        moveInList(hub.recordsIndex, hub.recordsTop, step, int(record.fightLog.size()));
    if (hub.keyBack) hub.backToMenu();
}

// ---- Drawing ----

// A man's belts, side by side; without any, the number of his place.
static void drawStanding(const Rect& cell, int place) {
    const std::vector<int> belts = ProFighterBelts(place);
    if (belts.empty()) {
        return drawWords(centreOf(cell), middleOf(cell), Align::centre, Font::body, ink::plain,
                         std::to_string(place));
    }
    constexpr double gap = 2;
    // Three belts or more are drawn smaller to fit the column. The row is centred by its middle:
    // three belts stand one pitch left of the centre, on it, and one pitch right.
    const double scale = belts.size() < 3 ? 0.25 : 0.2, pitch = sBelts->width * scale + gap;
    double x = centreOf(cell) - pitch * double(belts.size() - 1) / 2;
    for (const int belt : belts) {
        draw::sprite(sBelts, belt, x, middleOf(cell), {.xscale = scale, .yscale = scale});
        x += pitch;
    }
}

// The player's place is found by his ranking, and there his own Fighter stands in for the ladder's
// entry, so portrait and rating are his.
static bool isPlayerAt(int place) { return place == people.fighterPlayer->ranking; }
static const Fighter& fighterAt(int place) {
    return isPlayerAt(place) ? *people.fighterPlayer : *people.proFighter[place];
}

static void drawRanked(const Rect& row, int place, bool chosen) {
    const auto column = [&](double from, double to) {
        return Rect{row.left + from, row.top, row.left + to, row.bottom};
    };
    const bool isPlayer = isPlayerAt(place);
    const Fighter& fighter = fighterAt(place);
    // The player's bouts are counted for his professional status alone; the others' come from
    // their Fighter.
    const FightRecord bouts =
        isPlayer ? playersRecord(ProfessionalStatus::professional) : recordOf(fighter);
    DrawLeaderRow(row, place, chosen);
    drawStanding(column(0, 108), place);
    drawLeaderName(column(108, 244), people.proFighter[place]->nameID,
                   isPlayer ? ink::heading : ink::plain, chosen);
    drawFitted(column(244, 318), Align::centre, Font::body, ink::plain, bouts.text());
    drawFitted(column(322, 390), Align::right, Font::body, pal::gold,
               LocF("UI_Career_Overall", fighterGetOverallRating(fighter)));
}

static void drawRankings(double y, int chosen, int firstShown) {
    drawPortrait(fighterAt(std::clamp(chosen, 0, proFighterNum - 1)), PortraitSide::left);
    const Rect box = drawLeaderBox(y, widthOf(room::centre));
    // `place` counts through the whole ladder, while the row's position counts from the first that
    // shows. The upper bound keeps a short last page inside the table.
    for (int place = firstShown; place < std::min(firstShown + leaderRows, proFighterNum); ++place)
        drawRanked(leaderRowPlace(box, place - firstShown), place, place == chosen);
    DrawLeaderScrollbar(box, firstShown, proFighterNum);
}

void drawChampions(oCareer& hub) {
    constexpr double tabsTop = 42, listTop = 78;
    drawDriftingBackdrop(Arena_export);
    DrawLeaderTabs(tabsTop, hub.leaderTab);
    if (hub.leaderTab == rankingsTab)
        drawRankings(listTop, hub.leaderIndex, hub.leaderTop);
    else
        DrawLeaderRecords(listTop, hub.recordsIndex, hub.recordsTop);
    Draw_Menu_Navigate_Back();
}
