#pragma once
// What menus are built of, besides their texts.

#include <span>
#include <string>
#include <string_view>

#include "engine/draw.h"

class TapAreas;  // input/tap_areas.h

constexpr int highlight = rgb(255, 160, 64);  // the text of the one row that is chosen

// The colour of a row's text. What can't be used is grey, chosen or not.
int rowColour(bool chosen, bool locked = false);
// The font of capitals, or a smaller one when a text is too long for its place.
void setFontToFit(std::string_view text, double width);

// A panel, and in its first 22 units a bar with its title, in capitals. The bar is blue, unless
// another one is given.
void DrawPanel(double x, double y, double width, double height, std::string_view title = "",
               Sprite bar = nullptr);
// The ground of the row that is chosen. The glove points at it from the left.
void drawChosenRow(double x, double y, double width, double height, bool glove = true);

// Beside a list of which only some rows show: where they are in it. Nothing when all do.
void drawScrollBar(double x, double top, double bottom, int firstShown, int shown, int all);

// The pause menu's first page, over a dimmed screen. A finger can choose its rows through `taps`.
void dimForPause();
void drawPausePanel(std::span<const std::string> rows, int chosen, TapAreas& taps);

// ---- A page of options: each row is a label, and a bar that tells how far its value is along ----

struct OptionRow {
    std::string label, value;  // "Blood", "< On"
    double filled = 0;         // 0 to 1
    bool locked = false;       // grey
    bool besideThumb =
        false;  // the drawn pad covers its bar but for the left end: the value is there
};
void drawOptionRows(std::string_view title, std::span<const OptionRow> rows, int chosen);

// Where a row of such a page stands, for fingers and for what is drawn beside it.
struct OptionPlace {
    Rect label, bar;
};
OptionPlace optionRowPlace(int row, int rows);
