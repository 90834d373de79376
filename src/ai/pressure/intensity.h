#pragma once
// How hard a pressure fighter is going, and whether he has the breath for it.

#include "ai/mind.h"

bool PugilistPFOppHurt(Mind& ai);
bool PugilistPFRocked(Mind& ai);
bool PugilistPFHuntOff(Mind& ai);
bool PugilistPFStopOK(Mind& ai);
bool PugilistPFNearlyHurt(Mind& ai);
bool PugilistPFLit(Mind& ai);  // at full intensity
bool PugilistPFAllOut(Mind& ai);
bool PugilistPFHayLegs(Mind& ai);
bool PugilistPFGoing(Mind& ai);
bool PugilistPFCanThrow(Mind& ai);  // keeps books
