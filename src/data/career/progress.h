#pragma once
// How far the player has come: experience, level, and what he made of his skills. Lists go by
// SkillIndex.

#include <array>

class Fields;

struct Progress {
    int level = 0;
    double xp = 0;
    double points = 0;   // earned in the last bout
    double xp_show = 0;  // what the level-up screen counts up from
    int level_show = 0;
    int skillPoints = 20;    // unspent
    int skillPointsNew = 0;  // gained since the skills screen was last seen
    bool destiny = false;    // some skills end below their cap, unknown to the player
    std::array<int, 6> skillCap = {24, 24, 24, 24, 24, 24};
    std::array<bool, 6> skillCapRevealed = {};
    std::array<int, 6> addOn = {};  // a bonus on a skill for one bout
    std::array<double, 6> pointShow = {2, 2, 2, 2, 2, 2};
    std::array<double, 6> xpSkill = {};
    std::array<double, 6> xpSkillShow = {};
    int ageThresh = 29;  // from this age the skills decline; not saved

    void fields(Fields& f);
};

extern Progress progress;
