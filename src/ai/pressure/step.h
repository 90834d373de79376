#pragma once
// The pressure fighter's own chain of steps.

#include "ai/mind.h"

bool PugilistPFStep(Mind& ai);  // always takes the frame
