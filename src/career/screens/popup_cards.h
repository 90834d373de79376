#pragma once
// What stands in a pop-up's window, and how much room it takes.

#include "career/screens/popup_window.h"

inline constexpr double narrowPopupWidth = 420;  // of all cards whose height is told here

double ConsumablePopupHeight(int rows, bool showWeight = true);
double InjuryPopupHeight(int rows);
double BeltPopupHeight(int rows);
double ItemInfoPopupHeight(std::span<const ItemInfoLine> lines);
double CheckPopupHeight(std::span<const ItemInfoLine> lines);

void drawPopupCard(const oPopupInfo& popup, const Rect& window);

// Where the second bar of a row stands when the pop-up's `barAnim` has come so far.
double animatedBarValue(const PopupStatRow& row, int index, int rows, double barAnim);
