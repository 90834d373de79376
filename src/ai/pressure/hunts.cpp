#include "ai/pressure/hunts.h"

void PugilistBullyHuntTrack(Mind&) {}
bool PugilistPFBloodHunting(Mind&) { return false; }
bool PugilistPFBloodStep(Mind&) { return false; }
void PugilistPFStillTrack(Mind&) {}
bool PugilistPFStillStep(Mind&) { return false; }
