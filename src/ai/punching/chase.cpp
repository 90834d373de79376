#include "ai/punching/chase.h"

bool PugilistRockBreath(Mind&) { return false; }
bool PugilistRockChase(Mind&) { return false; }
bool PugilistBullyLastStep(Mind&, bool) { return false; }
bool PugilistTacticalClinch(Mind&) { return false; }
