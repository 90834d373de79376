#pragma once
// Starting a combination and throwing its punches.

#include "ai/mind.h"

void PugilistStartCombo(Mind& ai, const Combo& steps);  // the only way one begins; he may refuse
void PugilistThrowStep(Mind& ai);
void PugilistThrow(Mind& ai, AttackType type, bool toBody, bool haymaker = false);
constexpr int framesToFindLowMan = 24;  // he steps in for so long to reach a man who is low
bool comboHasMore(const Mind& ai);      // one is under way, and steps of it are left
// A slick or balanced boxer breaks a combination off for a punch that he sees coming. Keeps books.
bool dropsComboToGuard(Mind& ai);
bool PugilistFeintBlockStep(Mind& ai);
