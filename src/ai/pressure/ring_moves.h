#pragma once
// Between the big moments a bully goes from one short move to the next: a beat at the edge of range
// (ai/pressure/beats.h) or a ring move farther out (ai/pressure/ring_use.h). Each suits a pace, and
// he draws the next one around his own.

#include "ai/mind.h"

struct PFMoveWeights {
    PerKind<PFBeat, 7> beats;
    PerKind<PFRingMove, 8> ringMoves;
};
PFMoveWeights moveWeights(Mind& ai);  // how much he fancies each right now

bool PugilistPFMoveStep(Mind& ai);
