#pragma once
// The places on the two ladders, and what they are worth.

#include <span>

#include "data/career/people.h"

// 15,000 at the top, 6,000 at the bottom; everybody haggles a little.
void fighterSetLadderPurse(Fighter& fighter);

// Each goes to the best fighter who has none, never to the one at the skipped place.
void LadderHandOffBelts(Ladder& ladder, std::span<const int> belts, int skippedPlace);
