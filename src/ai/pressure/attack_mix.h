#pragma once
// What a pressure fighter throws.

#include "ai/mind.h"

bool PugilistPFMix(Mind& ai, bool lit);
Combo PugilistPFFlurry(Mind& ai);
Combo PugilistPFMidCombo(Mind& ai);
bool PugilistPFTimeHay(Mind& ai);
bool PugilistPFRangeCombo(Mind& ai);
void PugilistPFModeTrack(Mind& ai, PFOffence offence);
