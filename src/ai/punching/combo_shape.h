#pragma once
// What his style and the moment make of a combination before its first punch: its length, its
// levels and its rhythm.

#include "ai/mind.h"

void PugilistPrepareCombo(Mind& ai, Combo steps);  // they become `pug.combo`
