#pragma once
// The beats and ring moves by which he walks you down.

#include "ai/mind.h"

bool PugilistPFMoveStep(Mind& ai);
void PugilistPFBandWalk(Mind& ai, double nearEdge, double farEdge, bool guardRoll,
                        bool offLine = false);
void PugilistPFAlive(Mind& ai);
