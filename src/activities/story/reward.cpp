#include "activities/story/reward.h"

#include <algorithm>
#include <cmath>

#include "activities/story/scene.h"
#include "career/world/skills.h"
#include "data/career/progress.h"
#include "data/sprites.h"
#include "engine/clock.h"
#include "engine/num.h"
#include "input/verbs.h"
#include "text/kit.h"
#include "text/terms.h"

void Reward::grant(SkillIndex taught, double experience) {
    skill = taught;
    progress.xpSkill[taught] += experience;
}

bool Reward::countUp(const KeyState& keys) {
    if (!skill) return true;
    if (!countUpSkillBar(*skill)) return false;
    endTimer = std::max(endTimer - 2, 0);
    return endTimer == 0 && keys.keyStart;
}

void Reward::drawReward() const {
    if (!skill) return;
    const KeepPen kept;
    const double level = progress.pointShow[*skill];
    const double share =
        num::clamp(progress.xpSkillShow[*skill] / std::max(level * 100, 1.0), 0, 1);
    const bool isHeart = skill == heartSkill;
    const std::string label =
        level < SkillPointCap(*skill, false)
            ? LocF(isHeart ? "UI_Reward_Heart" : "UI_Reward_Grit", level + 1)
            : LocF("UI_Reward_Limit", Loc(isHeart ? "UI_Skill_Heart" : "UI_Skill_Grit"));

    LocSetFont(Font::caps);
    const double width = std::max<double>(markupSize(label).width, sSpinBarBG->width);
    const double left = std::round(400 - width / 2), top = 122, barTop = top + 24;
    pen.colour = black;
    draw::fill(rounded(left - 16, top - 12, width + 32, 74, 8));
    drawWords(left, top + 9, Align::left, Font::caps, ink::plain, label);
    draw::sprite(sSpinBarBG, gameClock.frame * sSpinBarBG->rate / 60, left, barTop);
    draw::stretched(sSpinBarInside, 0, left, barTop, std::round(share * sSpinBarBG->width),
                    sSpinBarInside->height);
    draw::sprite(sSpinBarOutline, 0, left, barTop);
    if (endTimer == 0) drawSceneHint("UI_Reward_PressStart", Verb::start);
}
