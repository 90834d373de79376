#pragma once
// Two pages that several menus share: the pause menu's first, and one of options.

#include <span>
#include <string>
#include <string_view>

#include "engine/draw.h"

class TapAreas;  // input/tap_areas.h

// Over a dimmed screen. A finger can choose its rows through `taps`.
void dimForPause();
void drawPausePanel(std::span<const std::string> rows, int chosen, TapAreas& taps);

// ---- Options: each row is a label, and a bar that tells how far its value is along ----

struct OptionRow {
    std::string label, value;  // "Blood", "< On"
    double filled = 0;         // 0 to 1
    bool locked = false;       // grey
    // The drawn pad covers its bar but for the left end: the value is there.
    bool besideThumb = false;
};
void drawOptionRows(std::string_view title, std::span<const OptionRow> rows, int chosen);

// Where a row of such a page stands, for fingers and for what is drawn beside it.
struct OptionPlace {
    Rect label, bar;
};
OptionPlace optionRowPlace(int row, int rows);
