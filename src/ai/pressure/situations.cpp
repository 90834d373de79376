#include "ai/pressure/situations.h"

bool PugilistPFCounterTrapStep(Mind&) { return false; }
bool PugilistPFDesperate(Mind&) { return false; }
bool PugilistPFDesperateStep(Mind&) { return false; }
void PugilistPFSettleStart(Mind&) {}
bool PugilistPFSettleStep(Mind&, double, bool, bool) { return false; }
bool PugilistPFCaughtOut(Mind&) { return false; }
bool PugilistPFCutOff(Mind&) { return false; }
int PugilistPFHealthBand(double) { return {}; }
bool PugilistPFHealthPush(Mind&) { return false; }
