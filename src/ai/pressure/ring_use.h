#pragma once
// The ring moves: a pressure fighter's ways of using the ring while you are well apart.

#include "ai/mind.h"

bool PugilistPFRingStep(Mind& ai);  // declines while he walks you down, and once you are near
void PugilistPFSettleStart(Mind& ai);
