#pragma once
// The order in which a free boxer considers things. It is entered through ai/hooks.h.

#include "ai/mind.h"

void PugilistGuardHold(Mind& ai);       // keeps his guard from flickering
void PugilistTransientReset(Mind& ai);  // forgets what he was in the middle of
bool PugilistFeintCancelDue(Mind& ai);  // his punch is about to become real

// Gives him back to the standard opponent. `forAMoment`: he lets you walk through, and afterwards
// goes on where he was going.
enum class Handover { whole, forAMoment };
void PugilistRelease(pBoxer& boxer, Handover handover);
