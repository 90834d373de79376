#pragma once
// Spots that the fight puts a pressure fighter in, and what he does there.

#include "ai/mind.h"

// Walked back, he waits behind his guard for one big counter.
void setCounterTrap(Mind& ai);
bool PugilistPFCounterTrapStep(Mind& ai);

// Out of water and legs, and losing, he sits on one big shot.
bool PugilistPFDesperate(Mind& ai);  // keeps books
bool PugilistPFDesperateStep(Mind& ai);

bool PugilistPFCaughtOut(Mind& ai);  // tired and hit, he holds or slides off
bool PugilistPFCutOff(Mind& ai);     // he doesn't let you walk round him

// Whenever your health falls into a new band he pushes, for as long as that gets him somewhere.
int PugilistPFHealthBand(double health);  // 0 sound to 3 nearly gone
bool PugilistPFHealthPush(Mind& ai);      // keeps books, once a frame
