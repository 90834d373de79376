#pragma once
// The professional ladder from the top, and the player's own bouts from the last.

class Fields;
class oCareer;

struct ChampionsScreen {
    int leaderTab = 0;                     // 0 rankings, 1 record
    int leaderIndex = 0, leaderTop = 0;    // the cursor, and the first row that shows
    int recordsIndex = 0, recordsTop = 0;  // likewise
    int leaderHoldTimer = 0;               // frames

    void fields(Fields& f);
};

void updateChampions(oCareer& hub);
void drawChampions(oCareer& hub);
