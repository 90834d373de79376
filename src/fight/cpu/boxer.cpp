/*
 * Picks a computer boxer's move, one call of chooseCpuMove at a time. Reflexes come first, such as
 * wiping blood, a shove or a headbutt, and one that fires ends the call. Otherwise chooseMode goes
 * down from the most pressing condition to the boxer's style, and the mode sets speeds, guard and
 * planting. Back in chooseCpuMove, guard and planting overrule the speeds before he walks on.
 * Countdowns and earlier choices are kept in the boxer, so the choice depends on how often this
 * has run.
 */
#include "fight/cpu/boxer.h"

#include <algorithm>
#include <cmath>

#include "ai/hooks.h"
#include "data/roster.h"
#include "engine/num.h"
#include "engine/random.h"
#include "engine/world.h"
#include "fight/boxer.h"
#include "fight/control.h"
#include "fight/hit_volume.h"
#include "fight/ring/ring_props.h"
#include "fight/states.h"

// ---- Walking ----

Step stepTo(const pBoxer& boxer, double x, double y, double length) {
    const double right = x - boxer.x, down = y - boxer.y, distance = std::hypot(right, down);
    // Without this a boxer who stands on the target would divide by 0.
    if (distance == 0) return {length, 0};
    // A target 30 right and 40 down with length 1 gives 0.6 and 0.8. The step is not shortened
    // near the target, so it can overshoot. A negative length leads away from it.
    return {length * right / distance, length * down / distance};
}

static Step stepToOpponent(const pBoxer& boxer, double length) {
    return stepTo(boxer, boxer.opponent->x, boxer.opponent->y, length);
}

void findRhythm(pBoxer& boxer, double walk) {
    // The first half of the animation sets the pace, the second lets it fade by a tenth a call: 1,
    // 0.9, 0.81.
    if (num::le(boxer.frame, boxer.sprite->frames / 2.0))
        boxer.walkMult = walk * boxer.maxStamina * 0.01;
    else
        boxer.walkMult *= 0.9;
}

// Now and then he wants to be somewhere else in the ring.
static void roam(pBoxer& boxer) {
    if (num::gt(--boxer.aiVertMoveTimer, 0)) return;
    boxer.aiVertMoveTimer = boxer.aiVertMoveTimerInit;
    const Ref<oMatt> mat = first<oMatt>();
    if (!mat) return;
    const double left = mat->box().left;
    boxer.tx = chance.real(left, left + chance.real(16, 250));
    boxer.ty = chance.real(PugilistLaneTop(), PugilistLaneBottom());
}

static void letThrough(pBoxer& boxer) {
    // Stops him first, so that he stands still if there is no mat or he is within 12 px of the
    // spot.
    boxer.hspd = boxer.vspd = 0;
    const Ref<oMatt> mat = first<oMatt>();
    if (!mat) return;
    const Rect floor = mat->box();
    const double x = (floor.left + floor.right) / 2, y = floor.top + 4;
    if (num::le(std::hypot(x - boxer.x, y - boxer.y), 12)) return;
    const Step step = stepTo(boxer, x, y, 0.6);
    boxer.hspd = step.right;
    boxer.vspd = step.down;
}

// ---- Reflexes ----

static bool wipesBlood(pBoxer& boxer) {
    const FacialDamage& face = boxer.facialDamage;
    if (num::lt(std::max({face.leftEye, face.rightEye, face.nose, face.lips}), boxer.damageThresh))
        return false;
    // The countdown runs only while a part of the face is bad enough. Once it is at 0,
    // PugilistWipeReady alone holds him back.
    if (--boxer.wipeDetectTimer > 0 || !PugilistWipeReady(boxer)) return false;
    boxer.state = BoxerState::wipeBlood;
    boxer.frame = 0;
    return true;
}

// The long wind-up of an overhand invites a shove, if it can reach that far across the ring.
static bool shovesOverhand(pBoxer& boxer) {
    const pBoxer& opponent = *boxer.opponent;
    if (opponent.state != BoxerState::overhand || num::ge(std::abs(opponent.x - boxer.x), 34) ||
        num::gt(std::abs(opponent.y - boxer.y), 5))
        return false;
    boxer.hspd = stepToOpponent(boxer, 2).right;
    boxer.state = BoxerState::push;
    boxer.frame = 0;
    return true;
}

// A hot-headed boxer may headbutt at close range, though it costs him points.
static bool AIHeadbuttTry(pBoxer& boxer, const pControl& control) {
    if (!boxer.headbuttProne) return false;
    // The cooldown falls by one a call and only for a prone boxer; the 360 set below therefore
    // last 360 calls.
    if (boxer.headbuttCooldown > 0) {
        --boxer.headbuttCooldown;
        return false;
    }
    const double distance = boxer.distanceToOpponent();
    const bool aligned = num::lt(std::abs(boxer.opponent->y - boxer.y), boxer.yThresh);
    if (boxer.isVulnerable || num::ge(distance, 40) || !aligned || boxer.opponent->isDown())
        return false;
    const int fouls = control.headbuttTotal[control.sideOf(boxer)];
    // Below a score of 9 he stops after two headbutts. From 9 on he also risks the third, and then
    // the draw below decides.
    if (num::lt(boxer.hotHeadedScore, 9)) {
        if (fouls >= 2) return false;
    } else if (fouls >= 3) {
        // The next headbutt would disqualify him. Only 3 boxers in 100 risk that.
        if (!boxer.headbuttLostHead) boxer.headbuttLostHead = chance.real(0, 1) < 0.03;
        if (!*boxer.headbuttLostHead) return false;
    }
    // Score 10 gives 0.2 a second, and 0.3 when he is below half his hitpoints. Closeness
    // multiplies that by 1 at 40 px, 3 at 35 and 5 from 30 inwards, so the most here is 1.5 a
    // second, or 0.025 a call.
    double perSecond = 0.1 + 0.02 * (boxer.hotHeadedScore - 5);
    if (num::lt(boxer.hitpoints, boxer.maxHitpoints * 0.5)) perSecond *= 1.5;
    perSecond *= 1 + 4 * num::clamp((40 - distance) / 10, 0, 1);
    if (chance.real(0, 1) >= perSecond / 60) return false;
    boxer.headbuttCooldown = 360;
    boxer.headbuttHitbox = false;
    RandomizeBaseId(boxer);
    ++boxer.attackID;
    boxer.state = BoxerState::headbutt;
    boxer.frame = 0;
    boxer.hspd = 2 * boxer.agilityAdd * boxer.facing;
    return true;
}

// ---- Which way to fight ----

static void windUp(pBoxer& boxer, int die) { boxer.haymaker = chance.upTo(die) == 1; }

// A bully with enough stamina looks for a haymaker, above all against a hurt opponent.
static void considerHaymaker(pBoxer& boxer) {
    const pBoxer& opponent = *boxer.opponent;
    boxer.haymaker = false;
    if (boxer.fighter->boxingStyle != BoxingStyle::bully && !isNamedAs(*boxer.fighter, tarnby))
        return;
    // The larger the die, the rarer the haymaker, as only a draw of 1 counts. It is drawn anew in
    // each call, so the wish can vanish as fast as it came.
    if (num::le(boxer.maxStamina, 60)) return windUp(boxer, 130);
    const bool going =
        num::le(opponent.stamina, 80) || opponent.isVulnerable || num::le(opponent.hitpoints, 40);
    windUp(boxer, going ? 30 : 80);
}

// Moves the boxer up or down, towards the place that he roams to.
static void drift(pBoxer& boxer, double length) {
    // Only the vertical part is kept, and tx still matters: with the spot 30 px across and 40
    // down, length 1 gives 0.8, and less the further across it lies.
    boxer.vspd = stepTo(boxer, boxer.tx, boxer.ty, length).down;
}

static void lineUp(pBoxer& boxer, double length) {
    boxer.vspd = stepToOpponent(boxer, length).down;
}

// Walks the boxer to 16 px in front of his opponent, where his punches reach.
static void close(pBoxer& boxer) {
    const pBoxer& opponent = *boxer.opponent;
    const Step step = stepTo(boxer, opponent.x + opponent.facing * 16, opponent.y, 1);
    boxer.hspd = step.right;
    boxer.vspd = step.down;
}

static void goBack(pBoxer& boxer) {
    boxer.planting = false;
    drift(boxer, 2);
    AIBackOff(boxer);
}

static void finishHim(pBoxer& boxer) {
    close(boxer);
    AIMoveOffensive(boxer);
}

static void whenWinded(pBoxer& boxer) {
    if (boxer.opponent->isVulnerable) return finishHim(boxer);
    if (!boxer.AISwitcher) return AIMoveSuperDefensive(boxer);
    // The negative length moves him off his opponent's lane.
    boxer.vspd = stepToOpponent(boxer, -1).down;
    AIJustAvoid(boxer);
}

static void whenHeartRaces(pBoxer& boxer) {
    if (boxer.opponent->isVulnerable) {
        finishHim(boxer);
        boxer.haymaker = false;
        if (boxer.fighter->boxingStyle == BoxingStyle::bully)
            windUp(boxer, num::gt(boxer.maxStamina, 60) ? 10 : 230);
        return;
    }
    boxer.haymaker = false;
    boxer.AISwitcher ? AIMoveSuperDefensive(boxer) : goBack(boxer);
}

static void whenHurt(pBoxer& boxer) {
    // Covering up and moving take turns, each for hurtSwitchTimerInit calls.
    if (--boxer.hurtSwitchTimer <= 0) {
        boxer.hurtMode = !boxer.hurtMode;
        boxer.hurtSwitchTimer = boxer.hurtSwitchTimerInit;
    }
    if (!boxer.hurtMode) {
        drift(boxer, 1);
        return AIAlwaysBlocking(boxer);
    }
    boxer.ty = chance.real(PugilistLaneTop(), PugilistLaneBottom());
    lineUp(boxer, 1);
    AIMoveSuperDefensive(boxer);
}

// Whether the boxer attacks. He takes up `wish` only when his last choice has lasted 10 to 20
// frames.
static bool AIStanceOffensive(pBoxer& boxer, bool wish) {
    // A wish that comes while the timer is above 0 is dropped, not saved. Without this the random
    // draw in attacks could flip him between attack and defence in each frame.
    if (boxer.aiStanceTimer <= 0) {
        boxer.aiStanceOffensive = wish;
        boxer.aiStanceTimer = chance.between(10, 20);
    }
    return boxer.aiStanceOffensive;
}

// How much a style likes to attack: when a draw up to `die` falls below `below`, and enough stamina
// is left.
struct Appetite {
    int below, die;
    double breath;  // share of his stamina
};
// Indexed by BoxingStyle, so the order must match that enum. The first entry wants a draw below 30
// out of 50 and more than 0.8 of his stamina: with a maximum of 100, over 80.
static constexpr Appetite usual[] = {{30, 50, 0.8}, {50, 50, 0.8}, {70, 100, 0.8}},
                          againstHurt[] = {{60, 100, 0.8}, {20, 50, 0.8}, {70, 100, 0.5}};

static bool attacks(pBoxer& boxer, const Appetite& appetite) {
    const bool hungry = chance.upTo(appetite.die) < appetite.below;
    return AIStanceOffensive(boxer,
                             hungry && num::gt(boxer.stamina, boxer.maxStamina * appetite.breath));
}

// A slick boxer moves and stands planted by turns.
static void fightSlick(pBoxer& boxer, bool opponentHurt) {
    if (--boxer.leanTimer <= 0) {
        boxer.AIPlant = !boxer.AIPlant;
        boxer.leanTimer = boxer.leanTimerInit;
    }
    if (!boxer.AIPlant) {
        boxer.planting = false;
        const bool offensive =
            attacks(boxer, (opponentHurt ? againstHurt : usual)[int(BoxingStyle::slick)]);
        lineUp(boxer, 1);
        return offensive ? AIMoveOffensive(boxer) : AIMoveNewDefensive(boxer);
    }
    // Planted, he holds his ground against a hurt opponent or one more than 33 px away; a sound
    // one who is nearer makes him back off.
    if (opponentHurt || num::gt(boxer.distanceToOpponent(), 33)) return AIPlanting(boxer);
    boxer.planting = false;
    lineUp(boxer, 1.5);
    AIBackOff(boxer);
}

static void fightByStyle(pBoxer& boxer) {
    const bool opponentHurt = num::le(boxer.opponent->hitpoints, 45);
    const BoxingStyle style = boxer.fighter->boxingStyle;
    if (style == BoxingStyle::slick) return fightSlick(boxer, opponentHurt);

    const bool bully = style == BoxingStyle::bully;
    boxer.planting = false;
    if (bully) lineUp(boxer, 1.5);
    if (attacks(boxer, (opponentHurt ? againstHurt : usual)[int(style)])) {
        bully || opponentHurt ? lineUp(boxer, 1) : close(boxer);
        return AIMoveOffensive(boxer);
    }
    // Beyond 100 px he drops his guard and walks in. The guard has to go, or chooseCpuMove would
    // set the speeds from close back to 0.
    if (num::le(boxer.distanceToOpponent(), 100)) return AIMoveNewDefensive(boxer);
    boxer.blocking = boxer.ducking = false;
    close(boxer);
}

static void chooseMode(pBoxer& boxer, const pControl& control) {
    const pBoxer& opponent = *boxer.opponent;
    // The order is the priority: his own trouble is dealt with before any chance to finish the
    // other man, and style comes last.
    if (boxer.isVulnerable) {
        boxer.haymaker = false;
        if (!boxer.AISwitcher) return goBack(boxer);
        drift(boxer, 1);
        return AIAlwaysBlocking(boxer);
    }
    if (num::lt(boxer.enduranceShort, 0.2)) return whenWinded(boxer);
    if (num::le(boxer.heartrate, 30)) return whenHeartRaces(boxer);
    considerHaymaker(boxer);
    if (num::gt(boxer.AIHurt, 0.5)) return whenHurt(boxer);
    if (!boxer.AISwitcher) return goBack(boxer);

    if (control.secondsLeft() < 10 || num::le(opponent.stamina, opponent.maxStamina / 3) ||
        opponent.isVulnerable) {
        boxer.planting = false;
        return finishHim(boxer);
    }
    fightByStyle(boxer);
}

void chooseCpuMove(pBoxer& boxer) {
    const Ref<pControl> control = first<pControl>();
    // The helpers below dereference the opponent without a test of their own, so this must stay
    // first.
    if (!boxer.opponent || !control) return;
    const double walk = walkFactor(boxer);
    if (wipesBlood(boxer)) return;
    roam(boxer);
    if (shovesOverhand(boxer) || AIHeadbuttTry(boxer, *control)) return;
    if (PugilistFreeStep(boxer, walk)) return PugilistOpeningApply(boxer);
    if (AIRopeEscape(boxer, walk)) return;
    chooseMode(boxer, *control);

    // Comes after chooseMode to replace its speeds, but before the guard test, so a blocking or
    // planted man still doesn't move.
    if (boxer.crossYieldTimer > 0) letThrough(boxer);
    if (boxer.blocking || boxer.planting) {
        boxer.walkMult = 1;
        boxer.hspd = boxer.vspd = 0;
    } else {
        findRhythm(boxer, walk);
    }
    walkOn(boxer);
}
