#pragma once
// Nobody beats him with the same straight punch over and over.

#include "ai/mind.h"

void PugilistFlinchStep(Mind& ai);
bool PugilistFlinchGuard(Mind& ai);  // true: it holds, and he stands behind it
bool holdsFlinchGuard(Mind& ai);     // the same as a step
double PugilistBodyShare(Mind& ai);  // of your recent punches; -1: too few
