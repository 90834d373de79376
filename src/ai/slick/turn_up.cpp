#include "ai/slick/turn_up.h"

bool PugilistSlickCocky(Mind&) { return false; }
void PugilistSlickPaceStep(Mind&) {}
void PugilistSlickTilt(Mind&, IntentWeights&) {}
double PugilistDesperate(Mind&) { return {}; }
double PugilistSlickDesperate(Mind&) { return {}; }
bool PugilistSlickBanks(Mind&, int) { return false; }
bool PugilistSlickLate(Mind&, int) { return false; }
bool PugilistSlickRoundWon(Mind&) { return false; }
bool PugilistSlickCoast(Mind&) { return false; }
TurnUp PugilistSlickTurnUpWhy(Mind&) { return {}; }
TurnUp PugilistDrovikBloodWhy(Mind&) { return {}; }
int PugilistBloodStageOf(Mind&, double) { return {}; }
bool PugilistSlickDropOn(Mind&) { return false; }
void PugilistDropWaitStart(Mind&, int) {}
bool PugilistDropWaitDone(Mind&) { return false; }
bool PugilistDropWaitOn(Mind&) { return false; }
bool PugilistSlickTurnUp(Mind&) { return false; }
bool needsMoreThanThisRound(Mind&) { return false; }
bool trailsThisRound(Mind&) { return false; }
