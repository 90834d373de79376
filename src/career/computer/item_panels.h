#pragma once
// What goods look like and what they do, in the shops and in the player's bag.

// The table of what a drink or a snack does, growing upwards; nothing for other items.
void DrawProductStats(double x, double bottom, double width, int item, bool dark = false);
double productStatsHeight(int item);  // with the space under it

// A dish, or the word for none. `x`, `y` is the top left corner of a square of 64 x `scale`.
void Draw_Meal_Slot_Icon(int meal, double x, double y, double scale = 1);
