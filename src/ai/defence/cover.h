#pragma once
// Out of breath, or under fire: he covers up.

#include "ai/mind.h"

bool PugilistSpentStep(Mind& ai);  // always takes the frame
bool PugilistCoverStep(Mind& ai);
