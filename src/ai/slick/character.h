#pragma once
// A slick boxer's type, what the cards tell him, and the pace he makes of both.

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
bool trailsAtTheEnd(Mind& ai);  // on the cards, in the last two rounds
