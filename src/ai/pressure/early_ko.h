#pragma once
// The bully who wants it over in the first rounds.

#include "ai/mind.h"

bool PugilistMarnuStart(Mind& ai);    // he is one, and these are the rounds
bool PugilistEarlyKOStays(Mind& ai);  // and he is not hurt
void PugilistEarlyKOClear(Mind& ai);
void PugilistEarlyKOBreather(Mind& ai);
bool PugilistEarlyKOHunt(Mind& ai);
bool PugilistEarlyKOAdvance(Mind& ai);
bool PugilistEarlyKOWeave(Mind& ai);
Combo PugilistEarlyKOInside(Mind& ai);
int PugilistEarlyKOTrackV(Mind& ai);
void PugilistEarlyKONoRetreat(Mind& ai);
bool PugilistEarlyKOBackStep(Mind& ai);
