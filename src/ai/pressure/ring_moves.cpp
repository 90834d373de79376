#include "ai/pressure/ring_moves.h"

bool PugilistPFMoveStep(Mind&) { return false; }
void PugilistPFBandWalk(Mind&, double, double, bool, bool) {}
void PugilistPFAlive(Mind&) {}
