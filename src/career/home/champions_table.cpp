/*
 * Draws the pieces of a paged list: the tab bar, a centred box with a fixed number of rows, the
 * ground, name and scrollbar of a row list, and a full table of logged fights. The box comes
 * first, because its returned place is what rows and scrollbar are measured from. Nothing is
 * remembered between calls: the caller passes the cursor and the first row that shows, and keeps
 * them within the list.
 */
#include "career/home/champions_table.h"

#include <algorithm>
#include <cmath>
#include <string>

#include "career/world/standing.h"
#include "data/career/record.h"
#include "data/pictures/interface.h"
#include "engine/screen.h"
#include "input/glyphs.h"
#include "input/players.h"
#include "shell/menu_nav.h"
#include "text/draw_text.h"
#include "text/kit.h"

// Measures the three pieces of text first, so that the bar can be sized around them and centred,
// then walks x from left to right through icon, words and icon.
void DrawLeaderTabs(double y, int page) {
    constexpr double height = 36, edge = 8, icon = 32, gap = 16;
    // The font is set before anything is measured, since textSize and TextShadow are given none
    // here.
    LocSetFont(Font::caps);
    const std::string parts[] = {Loc("UI_Career_TabRankings"), " / ", Loc("UI_Career_TabRecords")};
    double textWidth = 0;
    for (const std::string& part : parts) textWidth += textSize(part).width;
    // Each side takes 8 + 32 + 16 = 56 for edge, icon and gap, so the bar is 112 wider than its
    // text. The floor below keeps its left side on a whole pixel.
    const double width = 2 * (edge + icon + gap) + textWidth;
    double x = std::floor((canvasWidth - width) / 2);
    draw::stretched(sBoxNew1, 0, x, y, width, height);
    draw::stretched(sBoxNewTitleBlueLight, 0, x + 3, y + 3, width - 6, height - 6);
    const double middle = y + height / 2;
    IconDraw(PadIcon::leftShoulder, x + edge, middle - icon / 2);
    IconDraw(PadIcon::rightShoulder, x + width - edge - icon, middle - icon / 2);
    x += edge + icon + gap;
    for (int i = 0; i < 3; ++i) {
        // Page 0 lights part 0 and page 1 lights part 2; the slash between them is part 1 and
        // stays white.
        TextShadow(x, middle, Align::left, Align::middle, i == 2 * page ? ink::heading : white,
                   black, parts[i]);
        x += textSize(parts[i]).width;
    }
}

// ---- A list ----

static constexpr double rowHeight = 23, boxEdge = 5;

// Ten rows of 23 and an edge of 5 above and below make the box 240 high.
Rect drawLeaderBox(double y, double width) {
    const Rect box =
        area((canvasWidth - width) / 2, y, width, leaderRows * rowHeight + 2 * boxEdge);
    drawBox(sBoxNew1, box);
    drawBox(sBoxNewTitleBlueLight, inset(box, 3));
    return box;
}

// Takes a row counted from the first that shows, not from the head of the list. Row 0 starts 5
// below the box's top, and row 9 ends 5 above its bottom.
Rect leaderRowPlace(const Rect& box, int shownRow) {
    return area(box.left + 3, box.top + boxEdge + rowHeight * shownRow, widthOf(box) - 6,
                rowHeight);
}

// The shade follows the row's number in the whole list, so a stripe travels with its entry when
// the list scrolls instead of flickering in place.
void DrawLeaderRow(const Rect& place, int row, bool chosen) {
    fillPlace(place, row % 2 ? rgb(34, 59, 89) : rgb(25, 44, 66), 0.85);
    if (chosen) drawBox(sBoxRowChosen, place);
}

void drawLeaderName(const Rect& place, std::string_view name, int colour, bool chosen) {
    const KeepPen kept;
    // NameTickerText is given no font, so the one that drawWords uses below is set beforehand.
    LocSetFont(Font::body);
    drawWords(place.left, middleOf(place), Align::left, Font::body, colour,
              NameTickerText(name, widthOf(place), chosen));
}

void DrawLeaderScrollbar(const Rect& box, int firstShown, int all) {
    drawScrollBar(box.right - 8, box.top + boxEdge, box.bottom - boxEdge, firstShown, leaderRows,
                  all);
}

// ---- The record ----

static void drawFight(const Rect& row, const FightLogEntry& fight, bool chosen) {
    // These tables are indexed by the number of the enum value, so their order has to follow the
    // enums, and a new value there needs an entry here.
    constexpr const char* months[] = {"UI_Month_Jan", "UI_Month_Feb", "UI_Month_Mar",
                                      "UI_Month_Apr", "UI_Month_May", "UI_Month_Jun",
                                      "UI_Month_Jul", "UI_Month_Aug", "UI_Month_Sep",
                                      "UI_Month_Oct", "UI_Month_Nov", "UI_Month_Dec"};
    constexpr const char* leagues[] = {"UI_Career_RecordTagAmateur", "UI_Career_RecordTagPro",
                                       "UI_Career_RecordTagBareknuckle",
                                       "UI_Career_RecordTagStreet"};
    constexpr const char* results[] = {"UI_Career_RecordWin", "UI_Career_RecordLoss",
                                       "UI_Career_RecordDraw"};
    constexpr int resultColours[] = {rgb(110, 235, 120), ink::bad, ink::warning};
    constexpr const char* endings[] = {"", "UI_Career_RecordMethodKO", "UI_Career_RecordMethodTKO",
                                       "UI_Career_RecordMethodDQ",
                                       "UI_Career_RecordMethodDecision"};
    double left = row.left + 4;
    // Each call claims the next stretch of the row and moves `left` on, so the order of the calls
    // below is the order of the columns. A column's place is 2 narrower than its stretch, which
    // keeps neighbours apart. The widths add up to 392.
    const auto column = [&](double width) {
        left += width;
        return area(left - width, row.top, width - 2, heightOf(row));
    };
    const auto cell = [&](double width, int colour, std::string_view text, Font font = Font::body) {
        drawFitted(column(width), Align::left, font, colour, text);
    };
    // A negative month leaves the name out and shows the year alone; one above 11 is held at the
    // last entry.
    const std::string month = fight.month >= 0 ? Loc(months[std::min(fight.month, 11)]) : "";
    const int result = int(fight.result);
    const int faint = chosen ? ink::plain : ink::label;
    cell(58, faint, LocF("UI_Career_RecordDate", month, fight.year));
    cell(30, faint, Loc(leagues[int(fight.league)]));
    drawLeaderName(column(112), fight.name, ink::plain, chosen);
    cell(62, ink::plain, FightRecord{fight.wins, fight.losses, fight.draws}.text());
    cell(60, ink::plain, LocF("UI_Career_Overall", fight.overall));
    cell(16, resultColours[result], Loc(results[result]), Font::bodyBold);
    // An ending of `other` gets a blank cell without a lookup, but the column is still claimed, so
    // the round stays in line.
    cell(28, ink::plain, fight.ending == FightEnding::other ? "" : Loc(endings[int(fight.ending)]));
    cell(26, ink::plain, LocF("UI_Career_RecordRound", fight.endRound));
}

void DrawLeaderRecords(double y, int chosen, int firstShown) {
    const Rect box = drawLeaderBox(y, widthOf(room::centre));
    const std::vector<FightLogEntry>& log = record.fightLog;
    const int fights = int(log.size());
    if (log.empty())
        drawFitted(inset(box, 12), Align::centre, Font::body, ink::plain,
                   Loc("UI_Career_RecordsEmpty"));
    for (int row = firstShown; row < std::min(fights, firstShown + leaderRows); ++row) {
        const Rect place = leaderRowPlace(box, row - firstShown);
        DrawLeaderRow(place, row, row == chosen);
        // The log is read from its end: with 12 fights, row 0 shows entry 11 and row 11 shows
        // entry 0. The highlight goes by row, not by entry.
        drawFight(place, log[std::size_t(fights - 1 - row)], row == chosen);
    }
    DrawLeaderScrollbar(box, firstShown, fights);
}
