#pragma once
// Going after a rocked man, a bully's last stand, and the clinch that breaks your run.

#include "ai/mind.h"

bool PugilistRockBreath(Mind& ai);  // keeps books
bool PugilistRockChase(Mind& ai);
bool PugilistBullyLastStep(Mind& ai, bool lit);
bool PugilistTacticalClinch(Mind& ai);
