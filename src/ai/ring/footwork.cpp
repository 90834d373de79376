#include "ai/ring/footwork.h"

void PugilistMove(Mind&) {}
bool PugilistExpectsPunch(Mind&, bool) { return false; }
bool PugilistExpectSlip(Mind&) { return false; }
void PugilistDropWaitGuard(Mind&) {}
