#pragma once
// Reading your jab, and the gaps in your combinations.

#include "ai/mind.h"

void PugilistJabBeatAdd(Mind& ai, AttackType type);
double PugilistJabShare(Mind& ai);  // of your last punches
bool PugilistJabBeatSteady(Mind& ai);
bool PugilistJabBeatGuard(Mind& ai);
bool PugilistStepInJab(Mind& ai);
void PugilistOpenStep(Mind& ai);
void PugilistOpenHit(Mind& ai);
double PugilistFastGate(Mind& ai);         // a factor on quick answers: 0, 0.5 or 1
double PugilistSlickFastChance(Mind& ai);  // keeps books
bool PugilistLeanClears(Mind& ai);         // leaning back would take him out of your reach
bool PugilistSlickBreath(Mind& ai, bool hunt = false);  // keeps books

// He may let his hands go. `answers`: none where the rule leaves them out.
bool PugilistSlickMayGo(Mind& ai, const Answers* answers = nullptr, bool standGo = true);
// A slick man who may not. The first counts the idle ladder's leave, the second doesn't.
bool slickHoldsBack(Mind& ai);
bool isQuietSlick(Mind& ai);
// Losing a round of study, a slick man takes a chance with a whole combination.
bool PugilistSlickFeelOutOpen(Mind& ai);
bool PugilistSlickJabber(Mind& ai);   // half of your punches are jabs
bool PugilistSlickStepper(Mind& ai);  // when you step in, you mostly punch
