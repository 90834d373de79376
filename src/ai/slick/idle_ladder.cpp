#include "ai/slick/idle_ladder.h"

void PugilistSlickIdleLadder(Mind&) {}
bool PugilistSkLadHold(Mind&) { return false; }
