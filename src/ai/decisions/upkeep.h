#pragma once
// What he keeps up in each frame in which he decides: timers run down, and what is over is dropped.

#include "ai/mind.h"

void PugilistTick(Mind& ai);
