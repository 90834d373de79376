#pragma once
// The player's choices, turned into the numbers of data/tuning.h.

// How the computer's boxers fight at the chosen difficulty.
void ApplyDifficultyTuning();
// How easily boxers go down: 0 brick fists, 1 balanced, 2 pillow fists.
void ApplyKnockdownPreset(int preset);

// The bout is in the street, where no referee calls anything.
bool IsStreetFight();
