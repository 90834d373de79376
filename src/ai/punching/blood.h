#pragma once
// Your blood and his own.

#include "ai/mind.h"

int PugilistBloodTier(Mind& ai);  // 0 to 3; keeps books, and so do the next two
bool PugilistBloodHunt(Mind& ai);
bool PugilistBloodAllOut(Mind& ai);
bool PugilistBloodSaving(Mind& ai);
bool PugilistWipeCut(Mind& ai);  // his own face bleeds
bool PugilistWipeStepOut(Mind& ai);
bool PugilistPunishWipe(Mind& ai);
bool PugilistPushedBack(Mind& ai);  // you are walking him onto the ropes
