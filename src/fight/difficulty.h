#pragma once
// All that the difficulty changes in a bout. Menus run ApplyDifficultyTuning() after a change.

enum class Difficulty;
Difficulty difficultyInForce();  // a spar is hard, whatever the player has chosen

void ApplyDifficultyTuning();  // how often and how hard the computer's boxers punch

// ---- The computer's boxers ----

double CPUParryChance();        // of a guard that is ready to parry
double CPUEvadeChance();        // of a slip or a step back
double CPUClinchPunchChance();  // in each frame of a clinch
int cpuFollowUpDie();           // the higher, the rarer a second punch follows the first
int SpamGuardThreshold();       // jabs of one kind in a row that they put up with
bool parryStunVaries();         // a parried punch costs its owner a random while, not the full one

// ---- A human against them ----

int PlayerParryWindow();          // frames in which his fresh guard parries
double PlayerPunchStaminaMult();  // of what his punches cost him
