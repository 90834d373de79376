#pragma once
// How he boxes with his own injuries.

#include "ai/mind.h"

double PugilistArmHealth(Mind& ai, bool left);  // 0 to 100
int PugilistOwnHurt(Mind& ai, Level level);     // 0 sound, 1 hurt, 2 badly
AttackType PugilistSpareHand(Mind& ai, AttackType type);
bool PugilistWaterLeft(Mind& ai);
