#pragma once
// How a card or a page tells the player that Select goes on. Both are centred on x, y.

void drawContinueHint(double x, double y);
void drawContinueButton(double x, double y);  // the same on a plate, bobbing
