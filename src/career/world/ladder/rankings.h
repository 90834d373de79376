#pragma once
// Fighters change places on a ladder; the purses follow.

#include "career/results_gate.h"
#include "data/career/people.h"

void RankPlayerSwap(Ladder& ladder, int place);  // the player, and the man who stands there
// From below; the player and all between them go down one.
void RankChallengerTakesPlace(Ladder& ladder, int challengersPlace);
void RankAIFighterSwap(int place, int otherPlace);  // two professionals
