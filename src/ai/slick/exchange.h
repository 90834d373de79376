#pragma once
// Trading, drawing you on, and taking the centre back.

#include "ai/mind.h"

bool PugilistSlickExchange(Mind& ai);
void PugilistSlickDraw(Mind& ai);
void PugilistSlickShuffle(Mind& ai);
void PugilistSlickCentreReset(Mind& ai);
