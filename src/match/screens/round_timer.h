#pragma once
// The clock at the top of the screen.

class oControl;

void DrawRoundTimer(const oControl& control);  // with the round's card that slides out under it
void DrawSparTimer(int secondsLeft);           // of the control tutorial
