#pragma once
// What a pressure fighter throws, and how he weaves in.

#include "ai/mind.h"

bool PugilistPFMix(Mind& ai, bool lit);
Combo PugilistPFFlurry(Mind& ai);
Combo PugilistPFMidCombo(Mind& ai);
bool PugilistPFTimeHay(Mind& ai);
bool PugilistPFRangeCombo(Mind& ai);
void PugilistPFModeTrack(Mind& ai, PFOffence offence);
bool PugilistPFWeaveStart(Mind& ai);
void PugilistWeaveStep(Mind& ai);
