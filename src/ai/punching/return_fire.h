#pragma once
// A slick or balanced boxer lets no run of punches go unanswered: one look after your last one he
// comes back with two to four of his own.

#include "ai/mind.h"

void PugilistReturnFireTrack(Mind& ai);
bool PugilistReturnFire(Mind& ai);  // a step
bool PugilistRFGo(Mind& ai);        // its combination is just starting
