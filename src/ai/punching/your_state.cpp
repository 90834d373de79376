#include "ai/punching/your_state.h"

double PugilistPressure(Mind&) { return {}; }
bool PugilistOppIdle(Mind&) { return false; }
bool PugilistOppOpen(Mind&) { return false; }
bool PugilistOppWhiffed(Mind&) { return false; }
double PugilistSecondsLeft(Mind&) { return {}; }
CutAt PugilistCut(Mind&) { return CutAt::none; }
double PugilistOppBlood(Mind&) { return {}; }
bool PugilistOppBlind(Mind&) { return false; }
bool PugilistVsCPU(Mind&) { return false; }
void PugilistOppBleedWatch(Mind&) {}
int PugilistFresh(Mind&, int, int) { return -1; }
bool PugilistWorkRound(Mind&) { return false; }
