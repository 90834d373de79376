#pragma once
// What the player takes, for seven days, and what it takes from him. `body.currentDrug` is 0
// stanozolol, 1 ephedrine, 2 growth hormone, 3 nandrolone, 4 EPO, or -1.

#include <span>

void PedCycleCheck();  // on the seventh day it is over
void PedCycleEnd();

// At the end of each day: a drug wears the body out, and without one it heals.
void IncreaseDrugAttributesPerDay();

// A positive amount makes the resting heart beat faster. The result is what it could give way.
double RestingHeartChange(double amount);

std::span<const int> PedGymBoosts(int drug);  // the skills that it helps to train
void NandroloneXP(double experience);         // heart and grit profit from all other training
