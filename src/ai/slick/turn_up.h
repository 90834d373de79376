#pragma once
// When a slick boxer opens up, and how; a balanced one does the same when you bleed.

#include "ai/mind.h"

constexpr int firstDropStage = 3, lastBloodStage = 4;  // of `bloodStage`

TurnUp PugilistSlickTurnUpWhy(Mind& ai);  // both keep `skTUWhy` and `bloodStage`
TurnUp PugilistDrovikBloodWhy(Mind& ai);
int PugilistBloodStageOf(Mind& ai, double fill);  // 0 to 4, by your `screenFill`
// The drop: you bleed so badly that he goes for the knockdown, combination after combination.
// A drop wait is his breather between two of them.
bool PugilistSlickDropOn(Mind& ai);
void PugilistDropWaitStart(Mind& ai, int leastFrames);
bool PugilistDropWaitDone(Mind& ai);
bool PugilistDropWaitOn(Mind& ai);
bool PugilistSlickTurnUp(Mind& ai);
