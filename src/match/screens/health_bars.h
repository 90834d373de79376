#pragma once
// The two fighters along the top of the screen: face, name and breath, the heart, and a little man
// who shows where it hurts. Player one stands at the left, player two at the right.

class oControl;

void DrawHealthBars(oControl& control, bool one = true, bool two = true);
