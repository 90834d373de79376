#pragma once
// How cursors move through lists and grids, and what else menus share.

#include <string>
#include <string_view>

// The new place of a cursor in a grid of `count` items, `columns` to a row. Sideways it runs
// through all items in order; a short last row catches it on its last item.
int grid_nav_wrap(int index, int count, int columns, int dx, int dy);

// A direction that is held moves the cursor at once, then again and again, faster and faster.
// A screen keeps one of these for each axis.
struct NavRepeatState {
    int dir = 0;
    double timer = 0;  // frames until the next step
    int held = 0;      // frames since the first
};
// -1, 0 or 1: the step to take in this frame.
int nav_repeat(int positiveHeld, int negativeHeld, NavRepeatState& state);

// Where a screen draws its panels.
struct AnchorBox {
    double x = 0, y = 0, w = 0, h = 0;
};
struct Anchor {
    AnchorBox main, header, info;
};

// The part of a name to show in a field that may be too narrow for it. A ticking one moves through
// the field, and all of them move alike; another shows only what fits of its beginning.
// What the caller will write before and after it takes room too, but isn't part of the result.
std::string NameTickerText(std::string_view text, double width, bool ticking = true,
                           bool markup = false, std::string_view prefix = {},
                           std::string_view suffix = {});
// In the current font. With markup, tags take no width.
double NameTickerWidth(std::string_view text, bool markup);
// Centred on x if it fits the width.
void TextShadowNameTicker(double x, double y, double width, int colour, int shadowColour,
                          std::string_view text, bool ticking, double shadowOffset = 2);
