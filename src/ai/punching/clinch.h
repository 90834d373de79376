#pragma once
// Holding and being held. The fight asks through ai/hooks.h.

#include "ai/mind.h"

void PugilistClinchPushOff(Mind& ai);
