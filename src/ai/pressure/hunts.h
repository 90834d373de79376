#pragma once
// Hunting a man who bleeds, or who just stands there.

#include "ai/mind.h"

void PugilistBullyHuntTrack(Mind& ai);
bool PugilistPFBloodHunting(Mind& ai);
bool PugilistPFBloodStep(Mind& ai);
void PugilistPFStillTrack(Mind& ai);
bool PugilistPFStillStep(Mind& ai);
