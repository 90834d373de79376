#pragma once
// Hunting a man who bleeds, or who just stands there.

#include "ai/mind.h"

// A cut that opens starts a hunt of a few combinations; so does blood that is back after a wipe.
void PugilistBullyHuntTrack(Mind& ai);
bool PugilistPFBloodHunting(Mind& ai);  // or he hunts the early knockout; keeps books
bool PugilistPFBloodStep(Mind& ai);

// A player who touches nothing for three seconds gets the big six until he moves or falls.
void PugilistPFStillTrack(Mind& ai);
bool PugilistPFStillStep(Mind& ai);
