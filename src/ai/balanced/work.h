#pragma once
// The balanced boxer's own offence, and how he adapts to what beats him.

#include "ai/mind.h"

// Counters off his guard.
double PugilistDrovikCounterChance(Mind& ai);
Combo PugilistDrovikCounter(Mind& ai);
void PugilistDrovikCounterSent(Mind& ai);  // he will judge it
void PugilistDrovikCounterEval(Mind& ai);  // in every frame

// While he presses.
bool PugilistDrovikSitDown(Mind& ai);      // on three to five punches
bool PugilistDrovikReset(Mind& ai);        // he backs out of your reach, and counters if you follow
bool PugilistDrovikStealStep(Mind& ai);    // jab and guard, for a round's last seconds
bool PugilistDrovikOffBeatWait(Mind& ai);  // his jab waits for your rhythm; keeps books

// For a punch of yours that has landed, while `lastHitClock` is still that of the one before.
void PugilistDrovikBeatTrack(Mind& ai);
void PugilistDrovikAdaptRound(Mind& ai);
