#pragma once
// The seven drills of the gym and the two timed jobs: where each is done, what it trains and what
// it costs. The picker, the drills' frame and the result all read this one table.

#include <span>
#include <vector>

#include "activities/gym_gate.h"
#include "data/career/training.h"
#include "data/fighter.h"
#include "engine/rooms.h"

// clang-format off
enum class DrillId {
    rhythm, mash, accuracy, combinations, freestyle, rope, treadmill, woodcutting, bottling,
};
// clang-format on

struct DrillSpec {
    RoomId room;
    GymRow row;  // none: a job
    std::vector<SkillIndex> skills;
    double xp;      // makes the scores of different drills worth about the same
    int energy;     // what it takes
    double pounds;  // what it burns
    double BestScores::*best;
    bool TowelBoyPopups::*tipShown;
    const char *tip, *name, *desc;  // keys; a job has its name and description on the jobs board

    bool isJob() const { return row == noGymRow; }
    double& bestScore() const { return training.bestScores.*best; }
    double poundsLost() const;  // one more on growth hormone
};
const DrillSpec& drillSpec(DrillId drill);
std::span<const DrillSpec> GymDrills(int row);  // sparring has none

// Whether the player's drug helps to train a skill. Most drills score double then.
bool drugBoosts(SkillIndex skill);

double experienceOf(double points);                            // with today's nutrition
inline constexpr double gymBonus = 1.75;                       // a drill teaches more than a job
double drillExperience(const DrillSpec& drill, double score);  // for each of its skills

void payForDrill(const DrillSpec& drill);  // energy, nutrition and weight

// A workout is good for the parts of the body that it uses.
void GymDrillVitalsBoost(int row);
