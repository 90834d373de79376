#include "ai/decisions/think.h"

bool PugilistIntentLayer(Mind&) { return false; }
void PugilistThink(Mind&) {}
