#pragma once
// What he does about your habits, and how he blends his styles.

#include "ai/mind.h"

Answers PugilistAnswers(Mind& ai);
bool PugilistAnswerHabits(Mind& ai);  // a step
void PugilistStyleBlend(Mind& ai);
void PugilistStyleCredit(Mind& ai, bool landed);
double yourReachWith(const Mind& ai, AttackType punch);  // px
double PugilistOppReach(Mind& ai);                       // of your jab, px
bool PugilistOwnCut(Mind& ai);
