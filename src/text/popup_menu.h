#pragma once
// A small menu that lies over a screen.

#include <span>
#include <string>
#include <string_view>

class TapAreas;  // input/tap_areas.h

// A titled list as large as its texts; -1 centres it. A finger can choose its rows when `taps` gets
// them.
void DrawPopupMenu(std::string_view title, std::span<const std::string> rows, int selected,
                   double x = -1, double y = -1, TapAreas* taps = nullptr);
