#pragma once
// How a slick or balanced boxer slips off the ropes.

#include "ai/mind.h"

bool PugilistSlickEscape(Mind& ai);
double PugilistSlickEscNear(Mind& ai);  // 0 to 1: how near the ropes still are
