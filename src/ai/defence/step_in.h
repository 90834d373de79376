#pragma once
// What he does when you step in.

#include "ai/mind.h"

void PugilistPFEntryTrack(Mind& ai);
bool PugilistPFStepInGuard(Mind& ai);  // true: the caller walks and takes the frame
