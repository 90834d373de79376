#pragma once
// What he sees in each frame, whatever he is doing. It decides nothing and moves nobody.

#include "ai/mind.h"

void PugilistObserve(pBoxer& boxer);  // also in ai/hooks.h
