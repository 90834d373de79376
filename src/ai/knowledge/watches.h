#pragma once
// How your habits get into his tallies. A watch begins with something that happens and ends with
// what you do about it; a window looks at a stretch of frames. ai/knowledge/observe.cpp runs them
// all in each frame.

#include "ai/mind.h"

bool bothAreFighting(const Mind& ai);    // both are in play, and you are on your feet
bool isAtCloseQuarters(const Mind& ai);  // near enough for a punch to be answered

bool countYourPunch(Mind& ai);  // true in the one frame in which it counts

void startAfterLandingWatch(Mind& ai);
void watchAfterExchange(Mind& ai);
void watchAfterLanding(Mind& ai);
void watchYourDefence(Mind& ai);
void watchSetUp(Mind& ai);
void watchYouOnRopes(Mind& ai, bool youPunched);
void watchForCounter(Mind& ai, bool youPunched);
void watchYourGuardGoUp(Mind& ai);

void watchYouHurtOrTired(Mind& ai);
void watchYourPressure(Mind& ai);
void watchStandOff(Mind& ai);
