#pragma once
// Whether a punch gets there.

#include "ai/mind.h"

// The punch and level that he throws in the place of these.
ComboStep PugilistEarlyKOReachFit(Mind& ai, AttackType type, bool toBody);
double PugilistPunchReach(Mind& ai, AttackType type, bool toBody);  // px
bool PugilistPunchReachesY(Mind& ai, AttackType type, bool toBody);
double PugilistReachGap(Mind& ai);   // px
Level PugilistGuardHabit(Mind& ai);  // where you like to guard
