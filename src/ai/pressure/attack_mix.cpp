#include "ai/pressure/attack_mix.h"

bool PugilistPFMix(Mind&, bool) { return false; }
Combo PugilistPFFlurry(Mind&) { return {{jab}}; }
Combo PugilistPFMidCombo(Mind&) { return {{jab}}; }
bool PugilistPFTimeHay(Mind&) { return false; }
bool PugilistPFRangeCombo(Mind&) { return false; }
void PugilistPFModeTrack(Mind&, PFOffence) {}
