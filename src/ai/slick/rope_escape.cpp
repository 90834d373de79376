#include "ai/slick/rope_escape.h"

bool PugilistSlickEscape(Mind&) { return false; }
bool PugilistSkFightOff(Mind&) { return false; }
double PugilistSlickEscNear(Mind&) { return {}; }
