#pragma once
// Starting a combination and throwing its punches.

#include "ai/mind.h"

void PugilistStartCombo(Mind& ai, const Combo& steps);  // the only way one begins; he may refuse
void PugilistThrowStep(Mind& ai);
void PugilistThrow(Mind& ai, AttackType type, bool toBody, bool haymaker = false);
bool PugilistFeintBlockStep(Mind& ai);
