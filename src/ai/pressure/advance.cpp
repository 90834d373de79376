#include "ai/pressure/advance.h"

void PugilistPFAdvance(Mind&) {}
bool PugilistStandoffStep(Mind&) { return false; }
bool PugilistPFShoveBack(Mind&) { return false; }
bool PugilistBullyOnRopes(Mind&) { return false; }
double PugilistBullySpot(Mind&, double) { return {}; }
void PugilistBullySpotRoll(Mind&) {}
bool PugilistBullyEscStep(Mind&) { return false; }
bool PugilistPFOffRopes(Mind&) { return false; }
