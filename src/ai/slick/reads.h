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
double PugilistFastGate(Mind& ai);         // 0, 0.5 or 1
double PugilistSlickFastChance(Mind& ai);  // keeps books
bool PugilistLeanClears(Mind& ai);
bool PugilistSlickBreath(Mind& ai, bool hunt = false);  // keeps books

// He may let his hands go. `answers`: none where the rule leaves them out.
bool PugilistSlickMayGo(Mind& ai, const Answers* answers = nullptr, bool standGo = true);
// A slick man who may not. The first counts the idle ladder's leave, the second doesn't.
bool slickHoldsBack(Mind& ai);
bool isQuietSlick(Mind& ai);
bool PugilistSlickFeelOutOpen(Mind& ai);
bool PugilistSlickJabber(Mind& ai);
bool PugilistSlickStepper(Mind& ai);
