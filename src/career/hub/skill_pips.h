#pragma once
// A skill as a row of pips.

#include "engine/sprite.h"

inline constexpr int mostPips = 24;

struct SkillPips {
    int value = 0;
    int pips = mostPips;  // fewer when a cap is known; the row ends earlier
    double edge = 0;      // what the weight adds in green, or takes away in red
    int pending = 0;      // points that aren't spent yet: grey, after the value
    double pendingAlpha = 1;
};
// Pips are whole units wide: a place of 24 times 4, 5, 6... is filled exactly.
void drawSkillPips(const Rect& place, const SkillPips& row);
// With the skill's short name before them; the pips take the last `pipsWidth` of the place.
void drawSkillRow(const Rect& place, int skill, double pipsWidth, const SkillPips& row);

SkillPips playersPips(int skill);  // with his cap and the edge in force

int WeightEdgePipColour(int value, double edge, int pip);  // -1: the edge leaves it alone
