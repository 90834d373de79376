#include "ai/defence/respond.h"

bool PugilistRespond(Mind&, bool) { return false; }
bool PugilistCatchStep(Mind&) { return false; }
bool PugilistGuardStep(Mind&) { return false; }
bool PugilistHurtStep(Mind&) { return false; }
