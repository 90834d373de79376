#include "ai/slick/reads.h"

void PugilistJabBeatAdd(Mind&, AttackType) {}
double PugilistJabShare(Mind&) { return {}; }
bool PugilistJabBeatSteady(Mind&) { return false; }
bool PugilistJabBeatGuard(Mind&) { return false; }
bool PugilistStepInJab(Mind&) { return false; }
void PugilistOpenStep(Mind&) {}
void PugilistOpenHit(Mind&) {}
double PugilistFastGate(Mind&) { return {}; }
double PugilistSlickFastChance(Mind&) { return {}; }
bool PugilistLeanClears(Mind&) { return false; }
bool PugilistSlickBreath(Mind&, bool) { return false; }
bool PugilistSlickMayGo(Mind&, const Answers*, bool) { return false; }
bool PugilistSlickFeelOutOpen(Mind&) { return false; }
bool PugilistSlickJabber(Mind&) { return false; }
bool PugilistSlickStepper(Mind&) { return false; }
