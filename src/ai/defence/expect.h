#pragma once
// The punch that he feels coming, and the guard he keeps ready for it.

#include "ai/mind.h"

bool PugilistExpectsPunch(Mind& ai, bool lining = true);  // keeps books
bool PugilistExpectSlip(Mind& ai);
void PugilistDropWaitGuard(Mind& ai);
void keepGuardReady(Mind& ai, bool onYourLine);  // up and down by turns, while he stands
