#pragma once
// What shape you are in, and how hard he presses for it.

#include "ai/mind.h"

enum class CutAt { none = -1, leftEye, rightEye, nose, lips };

double PugilistPressure(Mind& ai);  // 0 to 1
bool PugilistOppIdle(Mind& ai);
bool PugilistOppOpen(Mind& ai);
bool PugilistOppWhiffed(Mind& ai);
double PugilistSecondsLeft(Mind& ai);
CutAt PugilistCut(Mind& ai);  // yours
bool hasOpenCut(pBoxer& boxer);
constexpr double fullScreenOfBlood = 5.0 / 3;
double PugilistOppBlood(Mind& ai);  // over your eyes
double screenFill(Mind& ai);        // the same as a share of a full screen
bool PugilistOppBlind(Mind& ai);
bool PugilistVsCPU(Mind& ai);
void PugilistOppBleedWatch(Mind& ai);
int PugilistFresh(Mind& ai, int event, int clockSeen);  // -1 when it is stale
bool PugilistWorkRound(Mind& ai);                       // keeps books
