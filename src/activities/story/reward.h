#pragma once
// What a scene has taught the player, Heart or Grit: its bar fills, level after level, and Start
// goes on.

#include <optional>

#include "data/fighter.h"

struct KeyState;

struct Reward {
    static constexpr int endTimerInit = 60;
    int endTimer = endTimerInit;  // 2 a frame once the bar is full, then Start is heard

    void grant(SkillIndex taught, double experience);
    bool granted() const { return skill.has_value(); }

    bool countUp(const KeyState& keys);  // one frame. True: the player has gone on
    void drawReward() const;             // on the canvas

private:
    std::optional<SkillIndex> skill;
    double levelBefore = 0;
};
