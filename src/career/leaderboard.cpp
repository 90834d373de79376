/*
 * Draws the parts of the leaderboard: the tab heading, the striped rows, the scroll bar and the
 * page of the player's past fights. The records page lays out its panel, then draws each visible
 * row's background and the fight's cells over it. Cursor and scroll position come in as arguments,
 * so nothing is remembered here between frames. The fights are read from record.fightLog, last
 * entry first.
 */
#include "career/leaderboard.h"

#include <algorithm>
#include <cmath>
#include <string>

#include "data/career/record.h"
#include "data/sprites.h"
#include "engine/screen.h"
#include "input/players.h"
#include "shell/menu_nav.h"
#include "text/draw_text.h"
#include "text/panels.h"

void DrawLeaderTabs(double y, int page) {
    constexpr double height = 36, edge = 8, icon = 32, gap = 16;
    constexpr int l1 = 9, r1 = 10;
    LocSetFont(Font::caps);
    const std::string parts[] = {Loc("UI_Career_TabRankings"), " / ", Loc("UI_Career_TabRecords")};
    // The texts are measured before anything is drawn, because the box is sized to them and then
    // centred. Texts 200 wide in all give 2 * (8 + 32 + 16) + 200 = 312. The font must be set
    // before this.
    double textWidth = 0;
    for (const std::string& part : parts) textWidth += textSize(part).width;
    const double width = 2 * (edge + icon + gap) + textWidth;
    double x = std::floor((canvasWidth - width) / 2);
    draw::stretched(sBoxNew1, 0, x, y, width, height);
    draw::stretched(sBoxNewTitleBlueLight, 0, x + 3, y + 3, width - 6, height - 6);
    const double middle = y + height / 2;
    IconDraw(l1, x + edge, middle - icon / 2);
    IconDraw(r1, x + width - edge - icon, middle - icon / 2);
    x += edge + icon + gap;
    for (int i = 0; i < 3; ++i) {
        // Page 0 lights part 0 and page 1 lights part 2; the slash between them is part 1 and
        // stays white.
        TextShadow(x, middle, Align::left, Align::middle, i == 2 * page ? highlight : white, black,
                   parts[i]);
        x += textSize(parts[i]).width;
    }
}

void DrawLeaderRow(double x, double y, double width, double height, int row, bool chosen) {
    const KeepPen kept;
    // The stripe follows the row's number in the whole list, not its place on the screen, so a
    // fight keeps its shade while the list scrolls.
    pen.colour = row % 2 ? rgb(34, 59, 89) : rgb(25, 44, 66);
    pen.alpha = 0.85;
    draw::fill(rectangle(x, y, width, height));
    if (!chosen) return;
    // The highlight is laid thinly over the stripe, which still shows through.
    pen.colour = rgb(249, 213, 0);
    pen.alpha = 0.35;
    draw::fill(rectangle(x, y, width, height));
}

void DrawLeaderScrollbar(double x, double top, double bottom, double inset, int firstShown,
                         int shown, int all) {
    // x is the right edge of the list; the bar goes 8 to the left of it, shortened by the inset at
    // both ends.
    DrawScrollBar(x - 8, top + inset, bottom - inset, firstShown, shown, all);
}

// ---- The record ----

static void drawFight(double x, double y, const FightLogEntry& fight, bool chosen) {
    constexpr const char* months[] = {"UI_Month_Jan", "UI_Month_Feb", "UI_Month_Mar",
                                      "UI_Month_Apr", "UI_Month_May", "UI_Month_Jun",
                                      "UI_Month_Jul", "UI_Month_Aug", "UI_Month_Sep",
                                      "UI_Month_Oct", "UI_Month_Nov", "UI_Month_Dec"};
    // The tables from here on are indexed by the number of the enum value, so their order must
    // match the enums, and a new value needs a new entry.
    constexpr const char* leagues[] = {"UI_Career_RecordTagAmateur", "UI_Career_RecordTagPro",
                                       "UI_Career_RecordTagBareknuckle",
                                       "UI_Career_RecordTagStreet"};
    constexpr const char* results[] = {"UI_Career_RecordWin", "UI_Career_RecordLoss",
                                       "UI_Career_RecordDraw"};
    constexpr int resultColours[] = {rgb(34, 164, 51), rgb(255, 0, 0), rgb(255, 255, 0)};
    constexpr const char* endings[] = {"", "UI_Career_RecordMethodKO", "UI_Career_RecordMethodTKO",
                                       "UI_Career_RecordMethodDQ",
                                       "UI_Career_RecordMethodDecision"};
    constexpr int silver = rgb(192, 192, 192);
    const auto cell = [&](double left, int colour, std::string_view text,
                          Align align = Align::left) {
        Text(x + left, y + 11, align, Align::top, colour, text);
    };
    // Months count from 0. A negative one leaves the month out of the date, and one above 11 is
    // shown as December instead of reading past the table.
    const std::string month = fight.month >= 0 ? Loc(months[std::min(fight.month, 11)]) : "";
    cell(12, silver, LocF("UI_Career_RecordDate", month, fight.year));
    cell(90, silver, Loc(leagues[int(fight.league)]), Align::centre);
    cell(120, white, NameTickerText(fight.name, 180, chosen));
    cell(312, white,
         std::to_string(fight.wins) + " - " + std::to_string(fight.losses) + " - " +
             std::to_string(fight.draws));
    cell(378, white, LocF("UI_Career_Overall", fight.overall));
    cell(476, resultColours[int(fight.result)], Loc(results[int(fight.result)]));
    // An ending of the kind other leaves its column blank, while the round is still printed.
    if (fight.ending != FightEnding::other) cell(500, white, Loc(endings[int(fight.ending)]));
    cell(544, white, LocF("UI_Career_RecordRound", fight.endRound));
}

void DrawLeaderRecords(double y, int chosen, int firstShown) {
    constexpr double width = 580, rowHeight = 32, edge = 6;
    constexpr double height = leaderRecordRows * rowHeight + 2 * edge;
    constexpr double left = (canvasWidth - width) / 2;
    draw::stretched(sBoxNew1, 0, left, y, width, height);
    draw::stretched(sBoxNewTitleBlueLight, 0, left + 3, y + 3, width - 6, height - 6);
    LocSetFont(Font::body);
    const std::vector<FightLogEntry>& log = record.fightLog;
    const int fights = int(log.size());
    if (log.empty())
        Text(canvasWidth / 2, y + height / 2, Align::centre, Align::middle, white,
             Loc("UI_Career_RecordsEmpty"));
    // A log shorter than the page stops the loop early and leaves the rest of the panel bare; an
    // empty one draws no rows at all. firstShown must not be negative, or the index below would
    // pass the end of the log.
    for (int row = firstShown; row < std::min(fights, firstShown + leaderRecordRows); ++row) {
        // With firstShown 3, row 5 is the third on the page and starts at y + 6 + 2 * 32 = y + 70.
        const double top = y + edge + rowHeight * (row - firstShown);
        DrawLeaderRow(left + 3, top, width - 6, rowHeight, row, row == chosen);
        // Counts back from the end: of 10 fights, row 0 shows entry 9 and row 9 shows entry 0.
        drawFight(left, top, log[std::size_t(fights - 1 - row)], row == chosen);
    }
    DrawLeaderScrollbar(left + width, y, y + height, edge, firstShown, leaderRecordRows, fights);
    // The rows needed the body font; whatever is drawn after this call finds the caps font set.
    LocSetFont(Font::caps);
}
