#pragma once
// A workout without its drill. It costs the same, and earns three quarters of what the player's
// best run at that piece of equipment would. A row is a GymRow, sparring excepted.

#include <vector>

#include "data/fighter.h"
#include "engine/sprite.h"

inline constexpr double autoTrainShare = 0.75;

bool AutoTrainUnlocked();  // a new player has to have fought once
double GymAutoTrainScore(int row);
void GymAutoTrain(int row);  // and shows what has come of it

// What gains from a row's work, sparring's too. On nandrolone heart and grit always do.
std::vector<SkillIndex> GymTrainedSkills(int row);

// How the player stands at the moment in which this is made.
struct WorkoutStart {
    WorkoutStart();
    double weight, energy;
    std::array<double, 6> experience;
};
// Turns the row's new experience into levels, and shows in a pop-up what has changed since.
void showWorkout(const WorkoutStart& before, int row, Sprite picture, int frame,
                 const std::string& title);
