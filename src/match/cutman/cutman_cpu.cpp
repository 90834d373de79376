// The computer's cut-man: what bleeds comes first, then what is worst. He has a steady hand, but
// now and then he leans on it.

#include <cmath>
#include <optional>

#include "ai/hooks.h"
#include "engine/num.h"
#include "engine/random.h"
#include "engine/world.h"
#include "fight/boxer.h"
#include "match/cutman/cutman_game.h"

// The push that brings a tool to a place and lets it rest there.
static CutmanInput steerTool(const oCornerArm& arm, double x, double y, double nearEnough = 1,
                             double smallest = 0.05) {
    // The wished speed is 0.3 of the distance, at most maxSpd, and the push is what the present
    // speed lacks of it. At rest and 10 away that is 3, if maxSpd allows it. Within nearEnough the
    // wished speed is 0, so the push brakes, and nothing is divided by a distance of 0.
    const double dx = x - arm.x, dy = y - arm.y, distance = std::hypot(dx, dy);
    const double wanted =
        num::gt(distance, nearEnough) ? std::fmin(arm.maxSpd, 0.3 * distance) / distance : 0;
    const double xinput = dx * wanted - arm.hspd, yinput = dy * wanted - arm.vspd;
    if (num::le(std::hypot(xinput, yinput), smallest)) return {};
    return {.xinput = xinput, .yinput = yinput};
}

// The part of the face that needs the cut-man most; -1 when there is nothing to treat.
static int worstPart(const pBoxer& boxer) {
    // Bleeding is worth 100 points: a bleeding part with 20 damage scores 120 and goes before a
    // dry one with 90, but not before a dry one with 130. A part without damage is passed over
    // even if it bleeds, and on a tie the earlier one stays.
    int worst = -1;
    double most = 0;
    for (int i = 0; i < int(faceParts.size()); ++i) {
        const double damage = boxer.facialDamage.*faceParts[i].damage;
        const double score = damage + 100 * (boxer.facialBleeding.*faceParts[i].bleeding);
        if (num::le(damage, 0) || !num::gt(score, most)) continue;
        worst = i;
        most = score;
    }
    return worst;
}

static int partNamed(const std::string& name) {
    for (int i = 0; i < int(faceParts.size()); ++i)
        if (faceParts[i].name == name) return i;
    return -1;
}

static void aimAnew(oCornerMiniGame& game, int side) {
    // At skill 1 the aim is exact and the pressure lies between 54.4 and 67.2; at skill 0 the aim
    // is up to 10 off each way and the pressure lies between 46 and 78.
    const double unsteady = 1 - game.aiSkill[side];
    game.aiRetargetTimer[side] = chance.between(45, 90);
    game.aiAimOffX[side] = chance.real(-10, 10) * unsteady;
    game.aiAimOffY[side] = chance.real(-10, 10) * unsteady;
    game.aiPressureTarget[side] = 60 + chance.real(-14, 18) * (1 - 0.6 * game.aiSkill[side]);
}

static void chooseTarget(oCornerMiniGame& game, int side) {
    pBoxer& boxer = game.boxerOf(side);
    std::string& target = game.aiTargetKey[side];
    // Counted down here, before the early returns, so that it runs in each call.
    const bool due = --game.aiRetargetTimer[side] <= 0;
    // A choice from the hook goes before his own. Without one he stays with a part until it is
    // healed or the timer is due, so he does not jump between two that are nearly equal.
    if (const std::optional<std::string> chosen = PugilistCornerTarget(boxer, target)) {
        if (*chosen == target && !due) return;
        target = *chosen;
    } else {
        const int treated = partNamed(target);
        if (!due && treated >= 0 && num::gt(boxer.facialDamage.*faceParts[treated].damage, 0))
            return;
        const int worst = worstPart(boxer);
        target = worst < 0 ? "" : faceParts[worst].name;
    }
    aimAnew(game, side);
}

static bool presses(oCornerMiniGame& game, int side) {
    const double unsteady = 1 - game.aiSkill[side];
    double& phase = game.aiPressPhase[side];
    int &hold = game.aiPressHold[side], &next = game.aiLeanTimer[side];
    phase += 0.03 + chance.real(0, 0.02);
    // The wish swings slowly round the target, by up to 14 either way at skill 0 and not at all at
    // skill 1.
    double wanted = game.aiPressureTarget[side] + std::sin(phase) * unsteady * 14;
    if (--next <= 0) {
        // At skill 1 the chance is 0, so he never leans; at skill 0 it is 0.6 at each try.
        if (chance.real(0, 1) < 0.6 * unsteady) hold = chance.between(12, 34);
        next = chance.between(60, 200);
    }
    if (hold > 0) {
        --hold;
        wanted = 96;
    }
    // The button is only on or off, so he holds a pressure by letting go above the wish and
    // pressing again below it.
    return num::lt(game.cornerArm[side]->pressure, wanted);
}

CutmanInput cm_ai_input(oCornerMiniGame& game, int side) {
    const oCornerArm& arm = *game.cornerArm[side];
    // A used-up tool is thrown away before anything else, and his timers stand still for that
    // frame.
    if (arm.usedUp()) return {.disposeinput = true};
    chooseTarget(game, side);

    const oCornerPlayer& face = *game.player[side];
    const int target = partNamed(game.aiTargetKey[side]);
    // With nothing to treat, the tool waits above the middle of the face.
    if (target < 0) return steerTool(arm, face.x, face.y - 56, 2, 0);

    const oDamageArea& area = *face.damageAreas[target];
    CutmanInput input =
        steerTool(arm, area.x + game.aiAimOffX[side], area.y + game.aiAimOffY[side]);
    const bool bleeds = game.boxerOf(side).facialBleeding.*faceParts[target].bleeding;
    const int wanted = bleeds ? CutmanTool::cut : CutmanTool::swell;
    --game.aiSwapCooldown[side];
    // The pause of 15 to 30 frames keeps him from changing tools in each frame.
    if (arm.mode != wanted && game.aiSwapCooldown[side] <= 0) {
        input.swapmode = 1;
        game.aiSwapCooldown[side] = chance.between(15, 30);
    }
    // He presses only with the right tool over the right part; otherwise a lean under way is
    // dropped.
    if (partUnder(arm) == target && arm.mode == wanted)
        input.applyinput = presses(game, side);
    else
        game.aiPressHold[side] = 0;
    return input;
}

void cm_skip_heal(oCornerMiniGame& game, int side, int frames) {
    pBoxer& boxer = game.boxerOf(side);
    // 1000 frames at a pressure of 60 give 16.2 points of healing.
    double budget = frames * game.aiPressureTarget[side] * 0.00045 * 0.6;
    // Each turn uses up either the budget or the damage of one part, which worstPart then passes
    // over, so the loop ends.
    for (int worst; num::gt(budget, 0) && (worst = worstPart(boxer)) >= 0;) {
        double& damage = boxer.facialDamage.*faceParts[worst].damage;
        const double healed = std::fmin(budget, damage);
        damage -= healed;
        budget -= healed;
    }
    // Done after the healing, so a part keeps its points for bleeding while the budget is shared
    // out. With a threshold of 60 the bleeding stops at 50 or less.
    for (const FacePart& part : faceParts)
        if (num::le(boxer.facialDamage.*part.damage, boxer.damageThresh * 5 / 6))
            boxer.facialBleeding.*part.bleeding = false;
}
