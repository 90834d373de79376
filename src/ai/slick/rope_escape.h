#pragma once
// How a slick or balanced boxer slips off the ropes, or fights off them.

#include "ai/mind.h"

bool PugilistSlickEscape(Mind& ai);
bool PugilistSkFightOff(Mind& ai);
double PugilistSlickEscNear(Mind& ai);  // 0 to 1: how near the ropes still are
