#pragma once
// What a career bout asks of the career, and what it tells it.

#include <array>
#include <vector>

#include "data/bout.h"

class pBoxer;
struct WeightOffMod;
enum class Terms;

// ---- At the weigh-in ----

std::array<double, 6> WeightEdgeSkillMods();  // the player's
std::array<double, 6> OpponentWeightEdgeSkillMods();
int OpponentWeightEdgeZone();  // -1 light, 1 heavy
WeightOffMod WeightOffMods(double weight);
bool MobActive();                             // its story runs
std::vector<int> ProFighterBelts(int place);  // 0 to 2; at the player's place his own

// ---- At the end. They settle the bet by how it ended, and move the ladder and its belts. ----

void WinStatusPro(Terms terms);
void LoseStatusPro(Terms terms);
void WinStatusBareknuckle(Terms terms);
void LoseStatusBareknuckle(Terms terms);
void DrawStatus(Terms terms);

// How hard the bout was on a boxer.
FightWar FightWarRead(pBoxer& boxer, int knockdowns, bool stopped, int framesFought,
                      int framesBled);
