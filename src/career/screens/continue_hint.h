#pragma once
// How a card or a page tells the player what Select does there. All are centred on x, y, and a
// finger on them presses it.

#include <string>

void drawSelectHint(double x, double y, const std::string& text);  // with the button's picture
void drawContinueHint(double x, double y);
void drawContinueButton(double x, double y);  // the same on a plate, bobbing
