#include "ai/pressure/intents.h"

void PugilistPFMind(Mind&) {}
PFScores PugilistPFScores(Mind&) { return {}; }
void PugilistPFIntentSet(Mind&, PFIntent) {}
bool PugilistPFIntentStep(Mind&) { return false; }
int PugilistPFComboCap(Mind&) { return 99; }
bool PugilistPFCautious(Mind&) { return false; }
bool PugilistPFOpening(Mind&) { return false; }
bool PugilistPFPatient(Mind&) { return false; }
bool PugilistPFStepUp(Mind&) { return false; }
bool PugilistPFRoundOne(Mind&) { return false; }
