#include "ai/ring/ropes.h"

bool PugilistInsideOnRopes(Mind&) { return false; }
bool PugilistTrapStep(Mind&) { return false; }
bool PugilistCornerShellStep(Mind&) { return false; }
bool PugilistShellStep(Mind&) { return false; }
bool PugilistDopeStep(Mind&) { return false; }
bool PugilistLeanStep(Mind&) { return false; }
bool PugilistRopeExit(Mind&) { return false; }
bool PugilistRopeExitGo(Mind&) { return false; }
bool PugilistGuardResetStep(Mind&) { return false; }
bool PugilistPFRopeTie(Mind&) { return false; }
bool PugilistDopeRespond(Mind&, bool) { return false; }
void PugilistDopeEnd(Mind&) {}
bool PugilistPush(Mind&) { return false; }
void PugilistRetreat(Mind&) {}
bool PugilistOppGap(Mind&) { return false; }
bool PugilistPFGap(Mind&) { return false; }
bool PugilistThreat(Mind&) { return false; }
int PugilistClinchCap(Mind&) { return {}; }
bool PugilistSkFighting(Mind&) { return false; }
void PugilistSkFightStart(Mind&) {}
bool PugilistSkPushComboGo(Mind&) { return false; }
double PugilistPinSlipCounter(Mind&) { return {}; }
bool hasClinchesToSpare(Mind&) { return false; }
