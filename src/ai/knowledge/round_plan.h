#pragma once
// What he means to do with a round, and with his stamina in it.

#include "ai/mind.h"

void PugilistRoundPlanPick(Mind& ai);
void PugilistWorkPlan(Mind& ai);
bool PugilistFeelOutOver(Mind& ai);  // keeps books
double PugilistStudy(Mind& ai);      // 0 to 1

bool PugilistLineRespected(Mind& ai);  // under his punch line he eases off; keeps books
bool PugilistBehindPlan(Mind& ai);
double PugilistWorkEnd(Mind& ai);  // in stamina points
void PugilistWorkStep(Mind& ai);

const PugilistSeedEntry& PugilistSeed(Mind& ai);
const PugilistSignatureEntry* PugilistPickSignature(Mind& ai);  // or none
Combo PugilistBreakPattern(Mind& ai, const Combo& combo);
void PugilistFeintInto(Mind& ai, AttackType type, Level level, const Combo& steps);  // starts it
