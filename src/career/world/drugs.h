#pragma once
// What the player takes, for seven days, and what it takes from him.

#include <span>

#include "data/drug.h"

void PedCycleCheck();  // on the seventh day it is over
void PedCycleEnd();

// At the end of each day: a drug wears the body out, and without one it heals.
void IncreaseDrugAttributesPerDay();

// A positive amount makes the resting heart beat faster. The result is what it could give way.
double RestingHeartChange(double amount);

std::span<const int> PedGymBoosts(Drug drug);  // the skills that it helps to train
void NandroloneXP(double experience);          // heart and grit profit from all other training
