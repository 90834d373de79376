#pragma once
// Whether the balanced boxer boxes or presses.

#include "ai/mind.h"

void PugilistBalTrack(Mind& ai);
void PugilistBalRound(Mind& ai);
void PugilistBalSet(Mind& ai, BalMode mode);
