#include "ai/defence/step_in.h"

void PugilistPFEntryTrack(Mind&) {}
bool PugilistPFStepInGuard(Mind&) { return false; }
