#pragma once
// The places on the two ladders, and what they are worth.

#include "data/career_people.h"

// 15,000 at the top, 6,000 at the bottom; everybody haggles a little.
void fighterSetLadderPurse(Fighter& fighter);
