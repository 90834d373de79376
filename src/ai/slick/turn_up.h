#pragma once
// A slick boxer's pace, and when he opens up.

#include "ai/mind.h"

bool PugilistSlickCocky(Mind& ai);  // else a point fighter
void PugilistSlickPaceStep(Mind& ai);
void PugilistSlickTilt(Mind& ai, IntentWeights& weights);
double PugilistDesperate(Mind& ai);
double PugilistSlickDesperate(Mind& ai);
bool PugilistSlickBanks(Mind& ai, int lead);
bool PugilistSlickLate(Mind& ai, int lead);
bool PugilistSlickRoundWon(Mind& ai);  // keeps books
bool PugilistSlickCoast(Mind& ai);
// Behind on the cards, he cannot sit on this round: it is not won, or it would not do. Keeps books.
bool needsMoreThanThisRound(Mind& ai);
bool trailsThisRound(Mind& ai);

TurnUp PugilistSlickTurnUpWhy(Mind& ai);  // both keep `skTUWhy` and `bloodStage`
TurnUp PugilistDrovikBloodWhy(Mind& ai);
int PugilistBloodStageOf(Mind& ai, double fill);
bool PugilistSlickDropOn(Mind& ai);
void PugilistDropWaitStart(Mind& ai, int leastFrames);
bool PugilistDropWaitDone(Mind& ai);
bool PugilistDropWaitOn(Mind& ai);
bool PugilistSlickTurnUp(Mind& ai);
