#pragma once
// Whether the balanced boxer boxes or presses. A dial follows how far he has you solved and what
// the cards ask of him; he changes his mode when it has stood clearly on the other side for a
// while.

#include "ai/mind.h"

void PugilistBalTrack(Mind& ai);  // in every frame in which he thinks
void PugilistBalRound(Mind& ai);  // at the bell, once he has his plan for the round
void PugilistBalSet(Mind& ai, BalMode mode);
bool hasBreathBack(const Mind& ai);  // enough to end a breather
