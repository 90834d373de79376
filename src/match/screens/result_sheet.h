#pragma once
// The result: who won and how, and what both have thrown and landed.

class oControl;

// The heading stands 48 above `height`. With `round` it is the sheet of a spar's last round.
void DrawWinner(oControl& control, double height, int winType, bool round = false);
