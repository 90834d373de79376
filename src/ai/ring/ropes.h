#pragma once
// With his back to the ropes.

#include "ai/mind.h"

bool PugilistInsideOnRopes(Mind& ai);
bool PugilistTrapStep(Mind& ai);
bool PugilistCornerShellStep(Mind& ai);
bool PugilistShellStep(Mind& ai);
bool PugilistRopeExit(Mind& ai);
bool PugilistRopeExitGo(Mind& ai);
bool PugilistGuardResetStep(Mind& ai);
bool PugilistPFRopeTie(Mind& ai);

bool PugilistPush(Mind& ai);     // true: the shove began
void PugilistRetreat(Mind& ai);  // sets his speeds; the caller walks

bool seesPunchComing(Mind& ai);  // seen, and still live
bool PugilistOppGap(Mind& ai);
bool PugilistPFGap(Mind& ai);
bool PugilistThreat(Mind& ai);  // you press or punch
int PugilistClinchCap(Mind& ai);
bool isWarnedForHolding(const Mind& ai);
bool hasClinchesToSpare(Mind& ai);  // unwarned, and under his cap
bool mayClinch(Mind& ai);           // and his wait after the last one is over
bool tiesUp(Mind& ai);              // true: he reaches for you, and that wait begins
bool triesHisFeetFirst(Mind& ai);   // before he holds or shoves: you haven't cut him off enough
