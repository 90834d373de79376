#pragma once
// How the mode changes a fight: the price of punches, body work, lucky blows, the breaks. The fight
// asks through ai/hooks.h; this is what other rules of the opponent ask.

#include "ai/mind.h"

void PugilistPunchTick(pBoxer& boxer);  // counts the punch he is throwing, once
double PugilistPunchWeight(AttackType type, bool haymaker);
bool PugilistBullyPeak(int round);               // one of those in which a bully does his best work
double PugilistBodyStage2(const pBoxer& boxer);  // 0 to 1: what body punches have done to him
double PugilistBalancedLateLegs();               // factors on getting his breath back
double PugilistSlickLateLegs();
