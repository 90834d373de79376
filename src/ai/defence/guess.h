#pragma once
// Which punch he thinks is coming, by what you have thrown so far.

#include "ai/mind.h"

// `noPunch` when he has no idea, or only one of the level. It sets his record's `guess...`.
AttackType PugilistGuessPunch(Mind& ai);

bool isInATightSpot(const Mind& ai);  // pinned, or boxed in at the lane's edge: he is wide awake
