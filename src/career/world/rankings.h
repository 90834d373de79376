#pragma once
// Moves on the ladders that the hub makes or shows.

#include <vector>

void RankAIFighterSwap(int place, int otherPlace);  // two professionals
std::vector<int> ProFighterBelts(int place);        // 0 to 2; at the player's place his own
