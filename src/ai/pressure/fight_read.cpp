#include "ai/pressure/fight_read.h"

void PugilistPFRead(Mind&) {}
bool PugilistPFBackFoot(Mind&) { return false; }
void PugilistPFPaceUpdate(Mind&) {}
double PugilistPFPaceNow(Mind&) { return {}; }
double PugilistPFWear(Mind&) { return {}; }
bool PugilistPFWornYou(Mind&) { return false; }
bool PugilistPFHuntBreath(Mind&) { return false; }
bool PugilistPFGasStep(Mind&) { return false; }
