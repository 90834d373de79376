#pragma once
// When he cannot slip off the ropes, a slick or balanced boxer fights his way off.

#include "ai/mind.h"

bool PugilistSkFighting(Mind& ai);
void PugilistSkFightStart(Mind& ai);
bool PugilistSkPushComboGo(Mind& ai);     // the punches after a shove are starting
double PugilistPinSlipCounter(Mind& ai);  // his chance to counter off a slip on the ropes
bool PugilistSkFightOff(Mind& ai);
