#pragma once
// What being hit does to him: he covers up or fires back, grows cautious, and keeps count.

#include "ai/mind.h"

void feelHits(Mind& ai);  // in each frame, hit or not
