#include "ai/decisions/intents.h"

bool PugilistDoIntent(Mind&) { return false; }
void PugilistBaitStart(Mind&) {}
bool PugilistBaitStep(Mind&) { return false; }
bool PugilistProbeStep(Mind&) { return false; }
