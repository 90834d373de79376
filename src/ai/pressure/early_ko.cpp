#include "ai/pressure/early_ko.h"

bool PugilistMarnuStart(Mind&) { return false; }
bool PugilistEarlyKOStays(Mind&) { return false; }
void PugilistEarlyKOClear(Mind&) {}
void PugilistEarlyKOBreather(Mind&) {}
bool PugilistEarlyKOHunt(Mind&) { return false; }
bool PugilistEarlyKOAdvance(Mind&) { return false; }
bool PugilistEarlyKOWeave(Mind&) { return false; }
Combo PugilistEarlyKOInside(Mind&) { return {{jab}}; }
int PugilistEarlyKOTrackV(Mind&) { return {}; }
void PugilistEarlyKONoRetreat(Mind&) {}
bool PugilistEarlyKOBackStep(Mind&) { return false; }
