#pragma once
// Choosing what to do next in the open ring.

#include "ai/mind.h"

// The end of the open ring: an intent's life, forced work, thinking, and PugilistDoIntent.
bool followIntent(Mind& ai);
void PugilistThink(Mind& ai);
