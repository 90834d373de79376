#pragma once
// Behind his guard: through one punch that he catches, through a run of them, and while he is hurt.

#include "ai/mind.h"

bool PugilistCatchStep(Mind& ai);  // with nothing to catch it lowers his guard
bool PugilistGuardStep(Mind& ai);
bool PugilistHurtStep(Mind& ai);  // always takes the frame
