#pragma once
// Return fire, the spot your guard leaves open, and punishing a miss.

#include "ai/mind.h"

void PugilistReturnFireTrack(Mind& ai);
bool PugilistRFGo(Mind& ai);
bool PugilistReturnFire(Mind& ai);
bool PugilistOpenSpotCombo(Mind& ai);  // its window is open
bool PugilistOpenSpotStep(Mind& ai);
bool PugilistPunishOpen(Mind& ai);

bool PugilistOpeningStep(Mind& ai);  // from the bell to the centre
void PugilistFootFeintStart(Mind& ai);
bool PugilistFootPayoff(Mind& ai);
bool PugilistBlitzStart(Mind& ai);
bool PugilistProbeStart(Mind& ai);
void PugilistProbeEnd(Mind& ai);
void PugilistQuietTick(Mind& ai);

bool PugilistClinch(Mind& ai);  // true: he reaches for you
void PugilistBlock(Mind& ai, bool parry, bool low);
