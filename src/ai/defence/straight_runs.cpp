#include "ai/defence/straight_runs.h"

#include "ai/hooks.h"

void PugilistFlinchStep(Mind&) {}
bool PugilistFlinchGuard(Mind&) { return false; }
double PugilistBodyShare(Mind&) { return -1; }
bool PugilistForceParry(pBoxer&, int) { return false; }
bool PugilistFlinch(pBoxer&, int) { return false; }
bool PugilistBullyJabFlinch(pBoxer&, AttackType, bool /*haymaker*/) { return false; }
