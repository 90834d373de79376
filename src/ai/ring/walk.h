#pragma once
// The one place where he walks. A step sets his speeds and guard, then calls PugilistWalk.

#include "ai/mind.h"

void PugilistWalk(Mind& ai);
bool walkTaken(Mind& ai);          // for `return walkTaken(ai);`
bool walksUnguarded(Mind& ai);     // the same, with his guard down first
bool walksStraightBack(Mind& ai);  // the same, away from you

// These only set his speeds and guard.
void walkIn(Mind& ai);                   // `hspd`: towards you at the plan's pace
void walkOut(Mind& ai);                  // and away
void followLine(Mind& ai, double px);    // `vspd`: to your line from so far off it, else 0
void followLineInLane(Mind& ai);         // the same from over 3 px, while the lane allows it
void keepDistance(Mind& ai, double px);  // both: so far from you on your line, give or take 2 px
void standStill(Mind& ai);
void guardDown(Mind& ai);                // neither blocking nor planted: free to walk
void standGuarding(Mind& ai, bool low);  // still, blocking, at this level
