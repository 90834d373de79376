#pragma once
// The pressure fighter's own chain of steps, and how hard he is going.

#include "ai/mind.h"

bool PugilistPFStep(Mind& ai);  // always takes the frame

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
