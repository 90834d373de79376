#pragma once
// What he sees in each frame, whatever he is doing.

#include "ai/mind.h"

void PugilistObserve(pBoxer& boxer);  // also in ai/hooks.h
