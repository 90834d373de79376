#pragma once
// A guard that you hold leaves the other level bare. He goes there, and if the guard follows him he
// changes level once more.

#include "ai/mind.h"

bool PugilistOpenSpotStep(Mind& ai);
bool PugilistOpenSpotCombo(Mind& ai);  // one has just begun; it may be longer than usual
