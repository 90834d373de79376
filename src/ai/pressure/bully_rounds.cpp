#include "ai/pressure/bully_rounds.h"

std::string_view PugilistBullyRound(Mind&) { return {}; }
void PugilistBullyTrack(Mind&) {}
bool PugilistPFStorm(Mind&) { return false; }
Combo PugilistPFCenterSteps(Mind&) { return {{jab}}; }
Combo PugilistOffBeat(Mind&, Combo combo) { return combo; }
bool PugilistPFAtCentre(Mind&) { return false; }
void PugilistPFHoldCentre(Mind&) {}
bool PugilistPFTiredClinch(Mind&, bool) { return false; }
