#pragma once
// What a player wants of a list of rows: by his keys, or with a finger on a row.
//
//     ListInput input(*this);
//     input.touch(taps);
//     moveCursor(index, rows, input);
//     if (input.select) ...
//
// and while drawing, for each row:  addRow(taps, row, {left, top, right, bottom});

#include "input/key_state.h"
#include "input/tap_areas.h"

struct ListInput {
    int up = 0, down = 0, left = 0, right = 0;  // pressed
    int upHeld = 0, downHeld = 0, leftHeld = 0, rightHeld = 0;
    int select = 0, back = 0;
    int row = -1;  // a finger has come down on it

    // Screens over a bout read the keys of the ring.
    explicit ListInput(const KeyState& keys, bool ring = false);
    void touch(const TapAreas& taps);
};

// Round the list, or to the row under the finger, with its sound.
void moveCursor(int& index, int rows, const ListInput& input);

// A list that is longer than its window: no way round, but a held direction runs on, and the
// shoulders turn the page. A finger chooses a row, and only then presses it.
struct ListWindow {
    int& index;
    int& top;   // the first row that shows
    int& hold;  // frames
    int count, rows;
    int first = 0;  // -1: there is a row above the list; fingers count from it
};
void moveWindow(const ListWindow& list, const KeyState& keys, ListInput& input);
void holdInWindow(const ListWindow& list);  // after rows have been taken out

void addRow(TapAreas& taps, int row, const Rect& place);
// Left of x = `split` for a lower value, right of it for a higher.
void addValue(TapAreas& taps, int row, const Rect& place, double split);
