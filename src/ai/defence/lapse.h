#pragma once
// Nobody's guard is perfect: after a combination, or as he steps in, it may stay down for a moment.

#include "ai/mind.h"

void PugilistOpeningTrack(Mind& ai);  // in each frame of a round
