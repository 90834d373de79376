#pragma once
// The three branches at the end of the chain, for a man who boxes.

#include "ai/mind.h"

bool PugilistUnderway(Mind& ai);    // goes on with what an earlier frame began
bool PugilistEscapeMode(Mind& ai);  // on the ropes, walked down, or short of ring
bool PugilistOpenRing(Mind& ai);    // always takes the frame
