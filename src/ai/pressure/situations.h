#pragma once
// The counter trap, desperation, and cutting the ring off.

#include "ai/mind.h"

bool PugilistPFCounterTrapStep(Mind& ai);
bool PugilistPFDesperate(Mind& ai);  // keeps books
bool PugilistPFDesperateStep(Mind& ai);
void PugilistPFSettleStart(Mind& ai);
bool PugilistPFSettleStep(Mind& ai, double reach, bool aligned, bool canThrow);
bool PugilistPFCaughtOut(Mind& ai);
bool PugilistPFCutOff(Mind& ai);
int PugilistPFHealthBand(double health);  // 0 to 3
bool PugilistPFHealthPush(Mind& ai);      // keeps books
