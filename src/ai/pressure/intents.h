#pragma once
// What a pressure fighter is after, and his patience.

#include "ai/mind.h"

// He thinks again when something has happened, and every second or so.
void PugilistPFMind(Mind& ai);
PFScores PugilistPFScores(Mind& ai);  // he has read the fight; keeps books
void PugilistPFIntentSet(Mind& ai, PFIntent intent);

int PugilistPFComboCap(Mind& ai);   // punches; 99: none; keeps books
bool PugilistPFCautious(Mind& ai);  // you keep catching him, and he minds
bool PugilistPFOpening(Mind& ai);   // you are open; keeps books
bool PugilistPFPatient(Mind& ai);   // he saves his breath, or his legs; keeps books
bool PugilistPFStepUp(Mind& ai);    // a round in which he turns the screw
bool PugilistPFRoundOne(Mind& ai);  // he is still having a look at you
