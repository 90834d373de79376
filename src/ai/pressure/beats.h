#pragma once
// The beats: a pressure fighter's ways of working at the edge of range.

#include "ai/mind.h"

bool PugilistPFBeatStep(Mind& ai);  // declines in the pocket
