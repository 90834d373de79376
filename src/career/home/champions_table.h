#pragma once
// What the hub's page of champions is made of: its tabs, a box of ten rows that ends above the
// player's thumbs, and the table of his own fights.

#include <string_view>

#include "engine/sprite.h"

// Two pages: 0 the rankings, 1 the record.
void DrawLeaderTabs(double y, int page);

inline constexpr int leaderRows = 10;        // that show at a time
Rect drawLeaderBox(double y, double width);  // centred; the result is its place
Rect leaderRowPlace(const Rect& box, int shownRow);
void DrawLeaderRow(const Rect& place, int row, bool chosen);  // its ground; `row` of the whole list
// One that is too long is cut, or runs through its place under the cursor.
void drawLeaderName(const Rect& place, std::string_view name, int colour, bool chosen);
void DrawLeaderScrollbar(const Rect& box, int firstShown, int all);

// The newest fight comes first.
void DrawLeaderRecords(double y, int chosen, int firstShown);
