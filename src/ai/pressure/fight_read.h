#pragma once
// How a pressure fighter reads the fight, and the pace he sets.

#include "ai/mind.h"

// Only in frames in which he is free to think: what fades by the read stands still meanwhile.
void PugilistPFRead(Mind& ai);
void PugilistPFBackFoot(Mind& ai);  // counts how long you have walked him back
inline bool isWalkedBack(const Mind& ai) { return ai.pug.pfBackFrames >= ai.pug.pfBackNeed; }
bool losesAtRange(const Mind& ai);
bool losesInside(const Mind& ai);

void PugilistPFPaceUpdate(Mind& ai);
double PugilistPFPaceNow(Mind& ai);  // 0 to 1

double PugilistPFWear(Mind& ai);  // 0 to 1: how far he has worn your legs down, and kept his
bool PugilistPFWornYou(Mind& ai);
bool PugilistPFHuntBreath(Mind& ai);  // he breaks a hunt off to breathe; keeps books
bool PugilistPFGasStep(Mind& ai);     // short combinations at a man with an empty tank
