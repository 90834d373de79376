#pragma once
// What his name makes of him: the same man fights the same way in every bout.

#include "ai/mind.h"

void PugilistPickIdentity(Mind& ai);  // his set-up and his signatures
const PugilistTemperament& PugilistPFTemperament(Mind& ai);
