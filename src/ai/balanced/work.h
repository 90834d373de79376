#pragma once
// The balanced boxer's counters, and how he adapts to what beats him.

#include "ai/mind.h"

double PugilistDrovikCounterChance(Mind& ai);
Combo PugilistDrovikCounter(Mind& ai);
void PugilistDrovikCounterSent(Mind& ai);
void PugilistDrovikCounterEval(Mind& ai);
bool PugilistDrovikStealStep(Mind& ai);
bool PugilistDrovikReset(Mind& ai);
bool PugilistDrovikSitDown(Mind& ai);
bool PugilistDrovikOffBeatWait(Mind& ai);  // keeps books
void PugilistDrovikBeatTrack(Mind& ai);
void PugilistDrovikAdaptRound(Mind& ai);
