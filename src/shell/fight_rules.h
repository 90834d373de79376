#pragma once
// Rules of a fight that menus ask for too. What the difficulty changes is in fight/difficulty.h.

// How easily boxers go down: 0 brick fists, 1 balanced, 2 pillow fists.
void ApplyKnockdownPreset(int preset);

// The bout is in the street, where no referee calls anything.
bool IsStreetFight();
