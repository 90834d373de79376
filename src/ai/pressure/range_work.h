#pragma once
// When pressure has failed, a bully probes from just outside your reach, or resets farther out.

#include "ai/mind.h"

bool PugilistPFIntentStep(Mind& ai);  // also sits on the trap, when that is his intent
