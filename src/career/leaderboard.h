#pragma once
// The hub's page of champions: the ladder's rows, and the player's own record of fights.

// Two pages: 0 the rankings, 1 the record.
void DrawLeaderTabs(double y, int page);

// The ground of one row, counted over the whole list, and the bar beside the list.
void DrawLeaderRow(double x, double y, double width, double height, int row, bool chosen);
void DrawLeaderScrollbar(double x, double top, double bottom, double inset, int firstShown,
                         int shown, int all);

// The newest fight comes first; ten rows show.
constexpr int leaderRecordRows = 10;
void DrawLeaderRecords(double y, int chosen, int firstShown);
