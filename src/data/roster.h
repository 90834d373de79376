#pragma once
// The boxers of the quick fight: 119 characters, the same at each start but for their boxing IQ.
// Their places are fixed: brackets, tapes and some rules go by them.

#include <vector>

#include "data/fighter.h"

std::vector<FighterRef> quickFightRoster();

// Two whom the ring knows by name.
inline constexpr int oskel = 79;   // Bram Oskel, heavy and tall, and light on his feet
inline constexpr int tarnby = 88;  // Jomo Tarnby, who looks down on everybody
// Whether a fighter goes by the name of the one at that place, as the player may have edited it.
bool isNamedAs(const Fighter& fighter, int place);
