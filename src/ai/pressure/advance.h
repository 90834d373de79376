#pragma once
// Walking in, breaking a stand-off, shoving, and getting off the ropes.

#include "ai/mind.h"

void PugilistPFAdvance(Mind& ai);  // and walks
bool PugilistStandoffStep(Mind& ai);
bool PugilistPFShoveBack(Mind& ai);  // out of his own half

// On the ropes a bully keeps a score of how badly it goes, and leaves when he has had enough.
bool PugilistBullyOnRopes(Mind& ai);
double PugilistBullySpot(Mind& ai, double add);  // the score, with this added; it fades
void PugilistBullySpotRoll(Mind& ai);            // how much is enough
bool PugilistBullyEscStep(Mind& ai);
bool PugilistPFOffRopes(Mind& ai);  // pinned, he holds or shoves
