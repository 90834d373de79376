#pragma once
// The bully who wants it over in the first three rounds: he comes straight at you.

#include "ai/mind.h"

bool PugilistMarnuStart(Mind& ai);    // he is one, and these are the rounds
bool PugilistEarlyKOStays(Mind& ai);  // and he is not hurt
bool PugilistEarlyKOHunt(Mind& ai);   // he has you near the ropes: ai/pressure/hunts.h takes over

// In every frame of a round.
void PugilistEarlyKOClear(Mind& ai);     // he forgets any thought of leaving
void PugilistEarlyKOBreather(Mind& ai);  // a short pause after a long combination or two

bool PugilistEarlyKOAdvance(Mind& ai);
bool PugilistEarlyKOWeave(Mind& ai);
Combo PugilistEarlyKOInside();        // hooks and uppercuts
int PugilistEarlyKOTrackV(Mind& ai);  // the side to your line as he last saw it; keeps books
void PugilistEarlyKONoRetreat(Mind& ai);
bool PugilistEarlyKOBackStep(Mind& ai);  // only for a spent guard
