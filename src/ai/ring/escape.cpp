#include "ai/ring/escape.h"

bool PugilistSelfHurt(Mind&) { return false; }
bool PugilistLowOnRing(Mind&) { return false; }
bool PugilistEvadeStart(Mind&) { return false; }
bool PugilistEvadeStep(Mind&) { return false; }
int PugilistEscapeDir(Mind&, int side) { return side; }
void PugilistCutWatchStart(Mind&) {}
bool PugilistSwitch(Mind&, bool) { return false; }
bool PugilistSwitchGo(Mind&, bool) { return false; }
bool PugilistLateralStep(Mind&) { return false; }
bool PugilistCrossFollow(Mind&, int) { return false; }
bool PugilistCrossPathClear(Mind&) { return false; }
bool PugilistEscapeFeint(Mind&, EscapeFeint) { return false; }
void PugilistDashCancel(Mind&) {}
bool PugilistPushOut(Mind&) { return false; }
