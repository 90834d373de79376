#pragma once
// What menus are built of, besides their texts.

#include <string_view>

#include "data/sprites.h"

// A panel, and in its first 22 units a bar with its title, in capitals.
void DrawPanel(double x, double y, double width, double height, std::string_view title = "",
               Sprite bar = sBoxNewTitleBlue);
// The ground of the one row that is chosen. The glove points at it from the left.
void DrawChosenRow(double x, double y, double width, double height, bool glove = true);
