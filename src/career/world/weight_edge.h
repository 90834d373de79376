#pragma once
// Five pounds over the limit a boxer fights heavy, five under it light. What that does in the
// ring is asked through career/results_gate.h.

#include <array>
#include <string>

#include "career/results_gate.h"
#include "data/fighter.h"

inline constexpr int lightZone = -1, onWeight = 0, heavyZone = 1;

bool makesWeight();    // the player is at the limit or under
int WeightEdgeZone();  // the player's, by his weight now

// What the edge in force would add to these skills of the player's, or take from them.
std::array<double, 6> WeightEdgeSkillMods(const Skills& skills);

std::string OpponentWeightText();  // "???" until the day of the fight

// In each frame of the hub:
void OpponentWeightUpdate();  // he follows his own plan
void WeightEdgeTowelBoy();    // tips on the edge; not while the day changes
