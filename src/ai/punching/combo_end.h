#pragma once
// Seeing a combination through, and leaving after it.

#include "ai/mind.h"

bool PugilistCommitted(Mind& ai);  // a step
bool PugilistComboExit(Mind& ai);  // true: it moved him
bool PugilistChase(Mind& ai);      // true: he dashed in
