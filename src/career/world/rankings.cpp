/*
 * The swap changes nothing, and each place gets an empty list.
 */
#include "career/world/rankings.h"

void RankAIFighterSwap(int, int) {}

std::vector<int> ProFighterBelts(int) { return {}; }
