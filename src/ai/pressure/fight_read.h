#pragma once
// How a pressure fighter reads the fight, and the pace he sets.

#include "ai/mind.h"

void PugilistPFRead(Mind& ai);
bool PugilistPFBackFoot(Mind& ai);
void PugilistPFPaceUpdate(Mind& ai);
double PugilistPFPaceNow(Mind& ai);
double PugilistPFWear(Mind& ai);
bool PugilistPFWornYou(Mind& ai);
bool PugilistPFHuntBreath(Mind& ai);  // keeps books
bool PugilistPFGasStep(Mind& ai);
