#pragma once
// What he does about a man who just stands there.

#include "ai/mind.h"

void PugilistSlickIdleLadder(Mind& ai);
bool PugilistSkLadHold(Mind& ai);  // on this rung he holds his punches
// You came up close and stopped, and the ropes leave him no room to step back: he punches from
// where he stands.
bool hasNoRoomToStepBack(const Mind& ai);
