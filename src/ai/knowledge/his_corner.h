#pragma once
// His corner goes through the round with him: what you do, what has worked, what to change.

#include "ai/mind.h"

void PugilistRoundReview(Mind& ai);  // at the bell, while `pug.round` is still the round it ends
