#pragma once
// How he reads the scorecards, and sees a won round out.

#include "ai/mind.h"

double PugilistLivePoints(Mind& ai, const pBoxer& boxer);  // of this round
double leadInThisRound(Mind& ai);                          // his less yours
int PugilistLead(Mind& ai);                                // on the judges' cards
// Punches he must land to take the round; -1: there was a knockdown.
int PugilistStealNeed(Mind& ai);
double PugilistStealSeconds(Mind& ai);
bool PugilistAhead(Mind& ai);
bool PugilistStealing(Mind& ai);
bool PugilistCagey(Mind& ai);  // he coasts to the bell; keeps books
bool PugilistCageyStep(Mind& ai);
bool PugilistKOChance(Mind& ai);  // he can finish you

double PugilistLandedCount(Mind& ai);
double PugilistYouLandedCount(Mind& ai);

// He has landed since you had this health and he that count.
bool PugilistLandedSince(Mind& ai, double yourHealth, double countThen);
bool PugilistMyPunchLanded(Mind& ai);
void PugilistMyPunchJudge(Mind& ai);
