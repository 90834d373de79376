#pragma once
// What the opponents of a career remember of the player.

#include "ai/mind.h"

void PugilistMemoryApply(Mind& ai);  // when his record is made
void PugilistMemoryStore(Mind& ai);  // once, when the bout is over
