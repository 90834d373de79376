#pragma once
// A workout without its drill. It costs the same, and earns three quarters of what the player's
// best run at that piece of equipment would. A row is a GymRow, sparring excepted.

#include <vector>

#include "data/fighter.h"

inline constexpr double autoTrainShare = 0.75;

bool AutoTrainUnlocked();  // a new player has to have fought once
double GymAutoTrainScore(int row);
void GymAutoTrain(int row);  // and shows what has come of it

// What gains from a row's work, sparring's too. On nandrolone heart and grit always do.
std::vector<SkillIndex> GymTrainedSkills(int row);
