#include "ai/pressure/weave.h"

bool PugilistPFWeaveStart(Mind&) { return false; }
void PugilistWeaveStep(Mind&) {}
