#pragma once
// What a career bout asks of the career, and what it tells it.

#include <array>

#include "data/bout.h"

class pBoxer;
struct WeightOffMod;

// ---- At the weigh-in ----

std::array<double, 6> WeightEdgeSkillMods();  // the player's
std::array<double, 6> OpponentWeightEdgeSkillMods();
int OpponentWeightEdgeZone();  // -1 light, 1 heavy
WeightOffMod WeightOffMods(double weight);
bool MobActive();  // its story runs

// ---- At the end. They settle the bet, and move the ladder and its belts. ----

void WinStatusPro();
void LoseStatusPro();
void WinStatusBareknuckle();
void LoseStatusBareknuckle();
void DrawStatus();

// How hard the bout was on a boxer.
FightWar FightWarRead(pBoxer& boxer, int knockdowns, bool stopped, int framesFought,
                      int framesBled);
