/*
 * Reduces keys and fingers to one set of wishes for a list, then moves the cursor by them. Drawing
 * registers areas with addRow and addValue, touch decodes them into row, select, left and right,
 * and moveCursor or moveWindow comes after it, since both read the row.
 */
#include "input/list_input.h"

#include <algorithm>

#include "data/sounds/interface.h"
#include "engine/num.h"
#include "shell/sfx.h"

ListInput::ListInput(const KeyState& keys, bool ring)
    : up(ring ? keys.keyUpBothP : keys.keyUpPress),
      down(ring ? keys.keyDownBothP : keys.keyDownPress),
      left(ring ? keys.keyLeftBothP : keys.keyLeftPress),
      right(ring ? keys.keyRightBothP : keys.keyRightPress),
      upHeld(keys.keyUpBoth),
      downHeld(keys.keyDownBoth),
      leftHeld(keys.keyLeftBoth),
      rightHeld(keys.keyRightBoth),
      select(keys.keySelect),
      back(keys.keyBack) {}

namespace {
// Row and area share one number: the lower side of row 2 is 2 * 3 + 1 = 7, and touch gets back 7 /
// 3 = 2 and 7 % 3 = 1.
enum Area { onRow, onLower, onHigher, areas };
}

void addRow(TapAreas& taps, int row, const Rect& place) { taps.add(row * areas + onRow, place); }

void addValue(TapAreas& taps, int row, const Rect& place, double split) {
    taps.add(row * areas + onLower, {place.left, place.top, split, place.bottom});
    taps.add(row * areas + onHigher, {split, place.top, place.right, place.bottom});
}

void ListInput::touch(const TapAreas& taps) {
    if (const int held = taps.held(); held >= 0) {
        leftHeld |= held % areas == onLower;
        rightHeld |= held % areas == onHigher;
    }
    const int tapped = taps.tapped();
    if (tapped < 0) return;
    row = tapped / areas;
    select |= tapped % areas == onRow;
    left |= tapped % areas == onLower;
    right |= tapped % areas == onHigher;
}

void moveCursor(int& index, int rows, const ListInput& input) {
    const int before = index;
    index = input.row >= 0 ? input.row : num::wrap(index + input.down - input.up, rows - 1);
    if (index != before) playUi(scroll2);
}

// ---- Long lists ----

void holdInWindow(const ListWindow& list) {
    list.index = std::clamp(list.index, list.first, std::max(list.count - 1, list.first));
    const int shown = std::max(list.index, 0);
    // Moves the window just far enough to show the row: with 4 rows, index 7 and top 2, top
    // becomes 4.
    list.top = std::clamp(list.top, shown - list.rows + 1, shown);
    list.top = std::clamp(list.top, 0, std::max(list.count - list.rows, 0));
}

void moveWindow(const ListWindow& list, const KeyState& keys, ListInput& input) {
    int step = keys.keyDownPress - keys.keyUpPress;
    const int held = keys.keyDownBoth - keys.keyUpBoth;
    list.hold = held ? list.hold + 1 : 0;
    // hold is 1 in the first frame, so repeats come at 20, 24, 28.
    if (list.hold > 18 && list.hold % 4 == 0) step += held;
    step += list.rows * (keys.keyShoulderRightPress - keys.keyShoulderLeftPress);
    // Another row is only chosen; select survives if the finger meets the chosen one.
    if (const int row = input.row + list.first; input.row >= 0 && row != list.index) {
        list.index = row;
        input.select = 0;
    }
    list.index += step;
    holdInWindow(list);
}
