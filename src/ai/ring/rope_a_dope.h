#pragma once
// Sitting on the ropes while you punch yourself out, and leaning away from a punch.

#include "ai/mind.h"

bool PugilistDopeStep(Mind& ai);
bool PugilistDopeRespond(Mind& ai);
void PugilistDopeEnd(Mind& ai);  // and any lean
bool PugilistLeanStep(Mind& ai);
