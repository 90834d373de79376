#pragma once
// How the mode changes a fight: the price of punches, body work, lucky blows, the breaks. The fight
// asks through ai/hooks.h; this is what other rules of the opponent ask.

#include "ai/mind.h"

void PugilistPunchTick(pBoxer& boxer);  // counts the punch he is throwing, once
double PugilistPunchWeight(AttackType type, bool haymaker);
double PugilistBalancedLateLegs(const pBoxer& boxer);  // factors on getting his breath back
double PugilistSlickLateLegs(const pBoxer& boxer);
