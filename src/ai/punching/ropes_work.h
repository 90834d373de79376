#pragma once
// Working a man who is on the ropes.

#include "ai/mind.h"

enum class StoppageNear { none, doctor, referee };

bool PugilistRopesWork(Mind& ai);     // a step
bool PugilistRopesOffence(Mind& ai);  // you are there to be worked
Combo PugilistRopesCombo(Mind& ai, int shortest, int longest, bool headOnly = false);
bool PugilistBully(Mind& ai);  // your guard is spent, or you are badly hurt
StoppageNear PugilistStopClose(Mind& ai);
bool PugilistAllOut(Mind& ai);
bool PugilistLongTermShort(Mind& ai);  // his legs won't last to the final bell
