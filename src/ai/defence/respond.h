#pragma once
// His answer to a punch, his guard against a run of them, and surviving when hurt.

#include "ai/mind.h"

bool PugilistRespond(Mind& ai, bool resetting = false);
bool PugilistCatchStep(Mind& ai);
bool PugilistGuardStep(Mind& ai);
bool PugilistHurtStep(Mind& ai);  // always takes the frame
