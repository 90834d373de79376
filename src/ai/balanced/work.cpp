#include "ai/balanced/work.h"

#include "ai/hooks.h"

double PugilistDrovikCounterChance(Mind&) { return {}; }
Combo PugilistDrovikCounter(Mind&) { return {{jab}}; }
void PugilistDrovikCounterSent(Mind&) {}
void PugilistDrovikCounterEval(Mind&) {}
bool PugilistDrovikStealStep(Mind&) { return false; }
bool PugilistDrovikReset(Mind&) { return false; }
bool PugilistDrovikSitDown(Mind&) { return false; }
bool PugilistDrovikOffBeatWait(Mind&) { return false; }
void PugilistDrovikBeatTrack(Mind&) {}
void PugilistDrovikAdaptRound(Mind&) {}
double PugilistDrovikCombo(pBoxer&) { return 1; }
