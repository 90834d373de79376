#pragma once
// A slick boxer's type, what the cards tell him, and the pace he makes of both.

#include "ai/mind.h"

bool PugilistSlickCocky(Mind& ai);  // else a point fighter
void PugilistSlickPaceStep(Mind& ai);
void PugilistSlickTilt(Mind& ai, IntentWeights& weights);
double PugilistDesperate(Mind& ai);  // 0 to 1: points behind for each round left; 0 for a bully
double PugilistSlickDesperate(Mind& ai);      // the same, and 0 for a balanced boxer too
bool PugilistSlickBanks(Mind& ai, int lead);  // this lead on the cards is worth protecting
bool PugilistSlickLate(Mind& ai, int lead);   // two points down or more, from halfway on
bool PugilistSlickRoundWon(Mind& ai);         // keeps books
bool PugilistSlickCoast(Mind& ai);            // so far ahead at the end that he only has to stay up
// Behind on the cards, he cannot sit on this round: it is not won, or it would not do. Keeps books.
bool needsMoreThanThisRound(Mind& ai);
bool trailsThisRound(Mind& ai);  // by his own count of its points
bool trailsAtTheEnd(Mind& ai);   // on the cards, in the last two rounds
