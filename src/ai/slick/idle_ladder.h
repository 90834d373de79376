#pragma once
// What he does about a man who just stands there.

#include "ai/mind.h"

void PugilistSlickIdleLadder(Mind& ai);
bool PugilistSkLadHold(Mind& ai);  // on this rung he holds his punches
