#pragma once
// What a pressure fighter throws once he has decided to.

#include "ai/mind.h"

// Up close: a flurry, a haymaker or a long combination. Always takes the frame.
bool PugilistPFMix(Mind& ai, bool lit);
Combo PugilistPFFlurry(Mind& ai, double distance);  // keeps books
inline Combo PugilistPFFlurry(Mind& ai) { return PugilistPFFlurry(ai, ai.d); }
Combo PugilistPFMidCombo(Mind& ai);  // keeps books

bool PugilistPFTimeHay(Mind& ai);     // as you step in, or as your next punch is due
bool PugilistPFRangeCombo(Mind& ai);  // from the end of his jab
// He judges the offence he has been trying, and goes on with this one.
void PugilistPFModeTrack(Mind& ai, PFOffence offence);
