#pragma once
// Trading, drawing you on, and taking the centre back.

#include "ai/mind.h"

bool PugilistSlickExchange(Mind& ai);
void PugilistSlickDraw(Mind& ai);
void PugilistSlickShuffle(Mind& ai);
double shuffleSpot(Mind& ai);  // px from you
void PugilistSlickCentreReset(Mind& ai);
