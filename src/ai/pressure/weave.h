#pragma once
// How a bully weaves in, and what he throws when he comes up.

#include "ai/mind.h"

bool isPlacedToWeave(Mind& ai);  // rested from the last one, and between your reach and the inside
// A punch is coming, or he expects one, or he just feels like it with these odds. Keeps books.
bool hasReasonToWeave(Mind& ai, double whim);
bool PugilistPFWeaveStart(Mind& ai);
void PugilistWeaveStep(Mind& ai);  // each frame of a slip
