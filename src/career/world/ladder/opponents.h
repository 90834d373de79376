#pragma once
// The opponent of the next bout, when he isn't picked from a ladder. The functions that make
// one are in career/world_gate.h.

// Strength of the next random amateur opponent, 0 to 3, by the player's level.
int AmateurOpponentLevel();
