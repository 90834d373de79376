#pragma once
// Walking in, breaking a stand-off, and shoving.

#include "ai/mind.h"

void PugilistPFAdvance(Mind& ai);  // and walks
bool PugilistStandoffStep(Mind& ai);
bool PugilistPFShoveBack(Mind& ai);
bool PugilistBullyOnRopes(Mind& ai);
double PugilistBullySpot(Mind& ai, double add);
void PugilistBullySpotRoll(Mind& ai);
bool PugilistBullyEscStep(Mind& ai);
bool PugilistPFOffRopes(Mind& ai);
