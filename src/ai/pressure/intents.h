#pragma once
// What a pressure fighter is after, and his patience.

#include "ai/mind.h"

void PugilistPFMind(Mind& ai);
PFScores PugilistPFScores(Mind& ai);
void PugilistPFIntentSet(Mind& ai, PFIntent intent);
bool PugilistPFIntentStep(Mind& ai);
int PugilistPFComboCap(Mind& ai);  // 99: none; keeps books
bool PugilistPFCautious(Mind& ai);
bool PugilistPFOpening(Mind& ai);
bool PugilistPFPatient(Mind& ai);  // keeps books
bool PugilistPFStepUp(Mind& ai);
bool PugilistPFRoundOne(Mind& ai);
