#include "ai/balanced/dial.h"

void PugilistBalTrack(Mind&) {}
void PugilistBalRound(Mind&) {}
void PugilistBalSet(Mind&, BalMode) {}
