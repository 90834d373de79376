#pragma once
// Going after a rocked man, a bully's last stand, and the clinch that breaks your run.

#include "ai/mind.h"

// These two keep books.
bool PugilistRockBreath(Mind& ai);  // you are rocked, but he must get his breath back first
bool smellsTheFinish(Mind& ai);     // you are rocked, and he has the breath to go after you

bool PugilistRockChase(Mind& ai);
bool PugilistBullyLastStep(Mind& ai, bool lit);
bool PugilistTacticalClinch(Mind& ai);
