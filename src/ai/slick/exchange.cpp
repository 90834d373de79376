#include "ai/slick/exchange.h"

bool PugilistSlickExchange(Mind&) { return false; }
void PugilistSlickDraw(Mind&) {}
void PugilistSlickShuffle(Mind&) {}
void PugilistSlickCentreReset(Mind&) {}
