#pragma once
// How a bully reviews his rounds, and his work in the centre.

#include <string_view>

#include "ai/mind.h"

std::string_view PugilistBullyRound(Mind& ai);  // the reason, for the log
void PugilistBullyTrack(Mind& ai);
bool PugilistPFStorm(Mind& ai);
Combo PugilistPFCenterSteps(Mind& ai);
Combo PugilistOffBeat(Mind& ai, Combo combo);
bool PugilistPFAtCentre(Mind& ai);
void PugilistPFHoldCentre(Mind& ai);
bool PugilistPFTiredClinch(Mind& ai, bool canClinch);
