#include "ai/decisions/chain.h"

#include "ai/hooks.h"

void PugilistGuardHold(Mind&) {}
void PugilistTransientReset(Mind&) {}
bool PugilistFeintCancelDue(Mind&) { return false; }
bool PugilistFreeStep(pBoxer&, double) { return false; }
