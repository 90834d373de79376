/*
 * Picks each bout setting from a row of three by the difficulty in force. The four computer
 * tunings are stored and change when ApplyDifficultyTuning runs; the rest are looked up at each
 * call, save the clinch chance, which builds on a stored one.
 */
#include "fight/difficulty.h"

#include "activities/sparring_gate.h"
#include "ai/hooks.h"
#include "data/tuning.h"
#include "shell/settings.h"

Difficulty difficultyInForce() { return SparActive() ? Difficulty::hard : settings.difficulty; }

// One value for each difficulty: easy, normal, hard.
template <class T>
static T byDifficulty(const T (&values)[3]) {
    // The enum's value is the index, so Difficulty must run easy, normal, hard from 0.
    return values[int(difficultyInForce())];
}

void ApplyDifficultyTuning() {
    tuning.cpuPunchOutput = byDifficulty({0.4, 0.75, 2.0});
    tuning.cpuStaminaDrain = byDifficulty({1.0, 1.23, 1.52});
    tuning.cpuPunchDamage = byDifficulty({0.7, 1.0, 1.2});
    tuning.cpuPunchResistance = byDifficulty({0.8, 1.0, 1.5});
    PugilistTuning();
}

double CPUParryChance() { return byDifficulty({0.1, 0.5, 0.6}); }
double CPUEvadeChance() { return byDifficulty({0.4, 0.85, 1.0}); }
// A stored output of 0.75 gives 1.5 * 0.75 / 60, about 0.019.
double CPUClinchPunchChance() { return 1.5 * tuning.cpuPunchOutput / 60; }
int cpuFollowUpDie() { return byDifficulty({60, 20, 6}); }
int SpamGuardThreshold() { return byDifficulty({6, 5, 4}); }
bool parryStunVaries() { return byDifficulty({false, false, true}); }

int PlayerParryWindow() { return byDifficulty({46, 19, 9}); }
double PlayerPunchStaminaMult() { return byDifficulty({0.5, 0.8, 1.0}); }
