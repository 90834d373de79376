#pragma once
// Carrying an intent out, and watching whether you bite.

#include "ai/mind.h"

bool PugilistDoIntent(Mind& ai);
void PugilistBaitStart(Mind& ai);
bool PugilistBaitStep(Mind& ai);
bool PugilistProbeStep(Mind& ai);  // true: it goes on, and the caller walks
