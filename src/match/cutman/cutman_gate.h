#pragma once
// The cut-man's twenty seconds, before the corner has its own.

class oControl;

// False: he has no work, and the corner talks at once. Otherwise he sets control.cornerGame, and
// control.cornerGameIntroduced when the player has read what to do.
bool CornerGameStart(oControl& control);
void CornerGameEnd(oControl& control);  // his time is up
