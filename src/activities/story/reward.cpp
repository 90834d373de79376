/*
 * Pays out experience and shows it arriving. grant() adds it to the real total at once, while the
 * bar and the level on the panel are drawn from separate displayed values. countUp() moves those
 * on, one call a frame, and holds the scene until Start.
 */
#include "activities/story/reward.h"

#include <algorithm>
#include <cmath>

#include "activities/story/scene.h"
#include "career/world/skills.h"
#include "data/career/progress.h"
#include "data/pictures/career.h"
#include "engine/clock.h"
#include "engine/num.h"
#include "input/verbs.h"
#include "text/kit.h"
#include "text/letters.h"
#include "text/terms.h"

void Reward::grant(SkillIndex taught, double experience) {
    skill = taught;
    // The displayed level is kept so that drawReward() can tell later whether it has risen.
    levelBefore = progress.pointShow[taught];
    progress.xpSkill[taught] += experience;
}

bool Reward::countUp(const KeyState& keys) {
    // Without a reward there is nothing to wait for. Otherwise the timer starts once the bar is
    // done: 60 falls to 0 in 30 calls, and the thirtieth already accepts Start.
    if (!skill) return true;
    if (!countUpSkillBar(*skill)) return false;
    endTimer = std::max(endTimer - 2, 0);
    return endTimer == 0 && keys.keyStart;
}

void Reward::drawReward() const {
    if (!skill) return;
    const KeepPen kept;
    const double level = progress.pointShow[*skill];
    // With 30 points towards a price of 120 the bar is a quarter full. The lower bound of 1
    // prevents a division by zero.
    const double share =
        num::clamp(progress.xpSkillShow[*skill] / std::max(skillPrice(level), 1.0), 0, 1);
    const bool isHeart = skill == heartSkill, risen = level > levelBefore;
    const std::string name = Loc(isHeart ? "UI_Skill_Heart" : "UI_Skill_Grit");
    // Below the cap the label names the next level, so at level 4 it says 5.
    const std::string label = level < SkillPointCap(*skill, false)
                                  ? LocF(isHeart ? "UI_Reward_Heart" : "UI_Reward_Grit", level + 1)
                                  : LocF("UI_Reward_Limit", name);

    std::string levels = LocThousands(levelBefore);
    if (risen) levels += " > " + LocThousands(level);

    LocSetFont(Font::caps);
    const double width = std::max(markupSize(label).width, 140.0);
    const double middle = 400, left = middle - sSpinBarBG->width / 2, top = 76, barTop = top + 88;
    // A label 200 wide gives a panel from 284 to 516, centred on 400.
    drawPanel(area(std::round(middle - width / 2) - 16, top, std::round(width) + 32, 122), name);
    drawWords(middle, top + 44, Align::centre, Font::large, risen ? pal::gold : ink::plain, levels);
    drawWords(middle, top + 74, Align::centre, Font::caps, ink::plain, label);
    draw::sprite(sSpinBarBG, gameClock.frame * sSpinBarBG->rate / 60, left, barTop);
    draw::stretched(sSpinBarInside, 0, left, barTop, std::round(share * sSpinBarBG->width),
                    sSpinBarInside->height);
    draw::sprite(sSpinBarOutline, 0, left, barTop);
    if (endTimer == 0) drawSceneHint("UI_Reward_PressStart", Verb::start);
}
