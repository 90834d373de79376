#include "career/home/champions.h"

#include <algorithm>

#include "career/hub/hub.h"
#include "career/hub/kit.h"
#include "career/leaderboard.h"
#include "career/results_gate.h"
#include "data/career/people.h"
#include "data/career/record.h"
#include "data/sounds.h"
#include "data/sprites.h"
#include "engine/fields.h"
#include "shell/sfx.h"
#include "text/hint_bars.h"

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
    const int step = hub.keyShoulderRightPress - hub.keyShoulderLeftPress;
    const int tab = std::clamp<int>(hub.leaderTab + step, rankingsTab, recordsTab);
    if (tab == hub.leaderTab) return;
    hub.leaderTab = tab;
    hub.leaderHoldTimer = 0;
    playUi(scroll2);
}

// A direction that is held repeats every fourth frame, after a pause.
static int cursorStep(oCareer& hub) {
    hub.leaderHoldTimer = hub.keyUpBoth || hub.keyDownBoth ? hub.leaderHoldTimer + 1 : 0;
    const bool repeats = hub.leaderHoldTimer > 18 && hub.leaderHoldTimer % 4 == 0;
    return repeats ? hub.keyDownBoth - hub.keyUpBoth : hub.keyDownPress - hub.keyUpPress;
}

static void moveInList(int& cursor, int& top, int step, int rows) {
    const int before = cursor;
    cursor = std::clamp(cursor + step, 0, std::max(rows - 1, 0));
    if (step != 0 && cursor != before) playUi(scroll2);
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
    const double scale = belts.size() < 3 ? 0.25 : 0.2, pitch = sBelts->width * scale + gap;
    double x = centreOf(cell) - pitch * double(belts.size() - 1) / 2;
    for (const int belt : belts) {
        draw::sprite(sBelts, belt, x, middleOf(cell), {.xscale = scale, .yscale = scale});
        x += pitch;
    }
}

static void drawRankings(double y, int chosen, int firstShown) {
    constexpr double width = 300, standingWidth = 116;
    const Rect box = DrawLeaderBox(y, width);
    for (int place = firstShown; place < std::min(firstShown + leaderRows, proFighterNum);
         ++place) {
        const Rect row = leaderRowPlace(box, place - firstShown);
        const bool isPlayer = place == people.fighterPlayer->ranking;
        DrawLeaderRow(row, place, place == chosen);
        drawStanding(area(row.left, row.top, standingWidth, heightOf(row)), place);
        DrawLeaderName({row.left + standingWidth, row.top, row.right - 12, row.bottom},
                       people.proFighter[place]->nameID, isPlayer ? ink::heading : ink::plain,
                       place == chosen);
    }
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
