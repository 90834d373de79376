#pragma once
// Where he walks when he has nothing else to do.

#include "ai/mind.h"

void PugilistMove(Mind& ai);  // sets his speeds; the caller walks

void dropHolds(Mind& ai);  // no more lying in wait, idling, feinting or walking to the centre
void startHalfStepBack(Mind& ai);  // with a counter after it; PugilistMove walks it
// A factor on jabbing as you close in, by what that has brought him.
double trustInMeetingJab(const Mind& ai);
