#pragma once
// Getting away: the run along the ropes, and the switch of sides.

#include "ai/mind.h"

bool PugilistSelfHurt(Mind& ai);
bool PugilistLowOnRing(Mind& ai);
bool PugilistEvadeStart(Mind& ai);
bool PugilistEvadeStep(Mind& ai);
int PugilistEscapeDir(Mind& ai, int side);
void keepThisSide(Mind& ai);  // of your line: he works from it from now on
void PugilistCutWatchStart(Mind& ai);
bool PugilistSwitch(Mind& ai, bool withStep = true);
bool PugilistSwitchGo(Mind& ai, bool withStep = true);
bool PugilistLateralStep(Mind& ai);
bool PugilistCrossFollow(Mind& ai, int pass);
bool PugilistCrossPathClear(Mind& ai);
bool PugilistEscapeFeint(Mind& ai, EscapeFeint kind);
void PugilistDashCancel(Mind& ai);
bool PugilistPushOut(Mind& ai);
