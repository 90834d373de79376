#pragma once
// High guard or low, and when a pressure fighter has his hands up.

#include "ai/mind.h"

void PugilistSeqLearn(Mind& ai, AttackType type, bool toBody);
bool PugilistPFGuardLevel(Mind& ai);  // true: low; keeps books
void raiseGuard(Mind& ai);            // at that level
void raiseGuardNoParry(Mind& ai);
void PugilistPFHandsUpStanding(Mind& ai);
void PugilistPFHandsUpRoll(Mind& ai);  // the next stretch of walking in
bool PugilistBullyShell(Mind& ai);
