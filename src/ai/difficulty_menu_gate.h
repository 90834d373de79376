#pragma once
// The difficulty as menus show it: easy, medium, hard, and a fourth one, for which the advanced
// opponent steps into the ring.

#include <string>

constexpr int PugilistMenuCount() { return 4; }
int PugilistMenuIndex();
void PugilistMenuStep(int step);  // stops at both ends; ApplyDifficultyTuning() then makes it felt

std::string PugilistDifficultyName();  // "Hard"
std::string PugilistDifficultyText();  // "< Hard >"
