#include "ai/punching/ropes_work.h"

bool PugilistRopesWork(Mind&) { return false; }
bool PugilistRopesOffence(Mind&) { return false; }
Combo PugilistRopesCombo(Mind&, int, int, bool) { return {{jab}}; }
bool PugilistBully(Mind&) { return false; }
StoppageNear PugilistStopClose(Mind&) { return {}; }
bool PugilistAllOut(Mind&) { return false; }
bool PugilistLongTermShort(Mind&) { return false; }
