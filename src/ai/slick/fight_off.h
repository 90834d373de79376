#pragma once
// When he cannot slip off the ropes, a slick or balanced boxer fights his way off.

#include "ai/mind.h"

bool PugilistSkFighting(Mind& ai);
void PugilistSkFightStart(Mind& ai);
bool PugilistSkPushComboGo(Mind& ai);
double PugilistPinSlipCounter(Mind& ai);  // a chance
bool PugilistSkFightOff(Mind& ai);
