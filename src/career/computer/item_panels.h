#pragma once
// What goods look like and what they do, in the shops and in the player's bag.

// The table of what a drink or a snack does, growing upwards; nothing for other items.
void DrawProductStats(double x, double bottom, double width, int item, bool dark = false);
