#include "ai/punching/openings.h"

void PugilistReturnFireTrack(Mind&) {}
bool PugilistRFGo(Mind&) { return false; }
bool PugilistReturnFire(Mind&) { return false; }
bool PugilistOpenSpotCombo(Mind&) { return false; }
bool PugilistOpenSpotStep(Mind&) { return false; }
bool PugilistPunishOpen(Mind&) { return false; }
bool PugilistOpeningStep(Mind&) { return false; }
void PugilistFootFeintStart(Mind&) {}
bool PugilistFootPayoff(Mind&) { return false; }
bool PugilistBlitzStart(Mind&) { return false; }
bool PugilistProbeStart(Mind&) { return false; }
void PugilistProbeEnd(Mind&) {}
void PugilistQuietTick(Mind&) {}
bool PugilistClinch(Mind&) { return false; }
void PugilistBlock(Mind&, bool, bool) {}
