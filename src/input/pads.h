#pragma once
// What counts as a player reaching for a pad.

// Player 0: any button, or a stick pushed from its rest. A worn stick that never rests doesn't
// take the game from him.
bool GamepadGenuineInput(int slot);
void forgetSticks(int slot);  // another pad has this slot now
// Player 1: any button but select, or the left stick held away from the centre.
bool gamepad_any_input(int slot);
