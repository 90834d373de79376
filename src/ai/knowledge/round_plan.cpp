#include "ai/knowledge/round_plan.h"

#include "ai/hooks.h"

void PugilistRoundPlanPick(Mind&) {}
void PugilistWorkPlan(Mind&) {}
bool PugilistFeelOutOver(Mind&) { return false; }
double PugilistStudy(Mind&) { return {}; }
bool PugilistLineRespected(Mind&) { return false; }
bool PugilistBehindPlan(Mind&) { return false; }
double PugilistWorkEnd(Mind&) { return {}; }
void PugilistWorkStep(Mind&) {}
void PugilistOpeningTrack(Mind&) {}
const PugilistSeedEntry& PugilistSeed(Mind& ai) { return seedTable[ai.pug.seed]; }
const PugilistSignatureEntry* PugilistPickSignature(Mind&) { return {}; }
Combo PugilistBreakPattern(Mind&, const Combo& combo) { return combo; }
void PugilistFeintInto(Mind&, AttackType, Level, const Combo&) {}
void PugilistOpeningApply(pBoxer&) {}
