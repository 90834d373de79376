#pragma once
// How a bully weaves in, and what he throws when he comes up.

#include "ai/mind.h"

bool PugilistPFWeaveStart(Mind& ai);
void PugilistWeaveStep(Mind& ai);
