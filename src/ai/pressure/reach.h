#pragma once
// Whether a punch gets there. He reckons with his long-range punches, wherever he stands.

#include "ai/mind.h"

double PugilistPunchReach(Mind& ai, AttackType type, bool toBody);   // px ahead of him
double PugilistReachGap(Mind& ai);                                   // px to your near side
bool punchGetsThere(Mind& ai, AttackType type, bool toBody);         // with 2 px to spare
bool PugilistPunchReachesY(Mind& ai, AttackType type, bool toBody);  // neither over nor under you
// The punch and level that he throws in the place of these.
ComboStep PugilistEarlyKOReachFit(Mind& ai, AttackType type, bool toBody);
Level PugilistGuardHabit(Mind& ai);  // where you like to guard
