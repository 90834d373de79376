/*
 * Turns a human player's keys into movement, guard and punches. readKeys comes first, as the rest
 * reads the key state it fills. PlayerFreeState settles planting, speed and stance, and may begin
 * a step, slip, dash, punch, shove or clinch; PlayerAttackState takes over during a punch and lets
 * him chain, redirect or break it off. Both choose punches through readPunch, which follows the
 * player's control scheme and, where the stick matters, remembers it in hookMod and upperMod.
 */
#include "fight/human_input.h"

#include <cmath>

#include "activities/tutorial_gate.h"
#include "data/pictures/poses.h"
#include "data/roster.h"
#include "engine/num.h"
#include "engine/random.h"
#include "engine/world.h"
#include "fight/boxer.h"
#include "fight/control.h"
#include "fight/hit_volume.h"
#include "fight/punch_start.h"
#include "fight/ring/ring_effects.h"
#include "fight/states.h"
#include "input/players.h"
#include "input/schemes.h"
#include "shell/settings.h"
#include "text/dialog.h"

static int playerOf(const pBoxer& boxer) {
    return boxer.controller == Controller::playerOne ? 0 : 1;
}

void readKeys(pBoxer& boxer) {
    get_input_ring(boxer, boxer.playerIndex);
    if (!exists<pDialogBox>()) return;
    // An open dialog takes the action keys, while walking, ducking and a held guard go on. A new
    // action key has to be added here to be silenced as well.
    constexpr int KeyState::*actions[] = {
        &KeyState::keyJab,          &KeyState::keyStraight,     &KeyState::keyHookL,
        &KeyState::keyHookR,        &KeyState::keyUppercutL,    &KeyState::keyUppercutR,
        &KeyState::keyOverhand,     &KeyState::keyHeadbutt,     &KeyState::keyPush,
        &KeyState::keyClinch,       &KeyState::keyBlockPressed, &KeyState::keySideStepUp,
        &KeyState::keySideStepDown, &KeyState::keyChordPunch};
    for (const auto key : actions) boxer.*key = 0;
}

void RumblePulseBoxer(const pBoxer& boxer, double strength, int repeats, int frames) {
    if (boxer.isHuman()) RumblePulse(boxer.playerIndex, strength, repeats, frames);
}

bool SideStepStyleAllowed(const pBoxer& boxer) {
    return boxer.fighter->boxingStyle != BoxingStyle::bully;
}

// ---- Which punch ----

// One button for each punch.
static std::optional<AttackType> AttackDirect(const KeyState& keys) {
    // With several buttons down in one frame the first in this order wins, uppercuts before hooks
    // before jab and straight.
    if (keys.keyUppercutL) return leftUppercut;
    if (keys.keyUppercutR) return rightUppercut;
    if (keys.keyHookL) return leftHook;
    if (keys.keyHookR) return rightHook;
    if (keys.keyJab) return jab;
    if (keys.keyStraight) return straight;
    return std::nullopt;
}

// The stick has to be held for three frames to count, and one after its release it's forgotten.
static constexpr double stickCounts = 0.1;
static void remember(double& modifier, int direction) {
    // Held from rest it gives 0.055, 0.085, 0.102, so the third frame passes stickCounts. It
    // levels off near 0.122, and one released frame brings that down to 0.067.
    modifier = num::clamp((modifier + direction * 0.1) * (1 - 0.45), -1, 1);
}

static bool stickAsksForUppercut(const pBoxer& boxer) {
    return num::ge(std::abs(boxer.upperMod), stickCounts);
}

// Four buttons; the stick turns a hook into an uppercut.
static std::optional<AttackType> AttackModUppercut(pBoxer& boxer) {
    // Comes before the buttons are looked at, so that frames without a punch build up the memory
    // too.
    remember(boxer.upperMod, boxer.keyDown - boxer.keyUp);
    const bool upper = stickAsksForUppercut(boxer);
    if (boxer.keyJab) return jab;
    if (boxer.keyStraight) return straight;
    if (boxer.keyHookL) return upper ? leftUppercut : leftHook;
    if (boxer.keyHookR) return upper ? rightUppercut : rightHook;
    return std::nullopt;
}

// Two buttons, one for each hand; the stick makes hooks and uppercuts.
static AttackType punchWithStick(const pBoxer& boxer, int hand) {
    const double hook = std::abs(boxer.hookMod), upper = std::abs(boxer.upperMod);
    // On a diagonal the stronger direction wins, and a tie goes to the hook.
    if (num::ge(hook, stickCounts) && num::ge(hook, upper)) return withHand(leftHook, hand);
    return withHand(stickAsksForUppercut(boxer) ? leftUppercut : jab, hand);
}

static std::optional<AttackType> ThuddersPunchSelect(pBoxer& boxer) {
    remember(boxer.hookMod, boxer.keyRight - boxer.keyLeft);
    remember(boxer.upperMod, boxer.keyDown - boxer.keyUp);
    if (!boxer.keyJab && !boxer.keyStraight) return std::nullopt;
    return punchWithStick(boxer, boxer.keyJab ? 0 : 1);
}

// Call it once a frame at most: with the stick schemes each call moves the remembered stick a
// step, and a second one would make it count too early.
std::optional<AttackType> readPunch(pBoxer& boxer) {
    const int player = playerOf(boxer);
    return ControlSchemeIsCustom(player)     ? AttackDirect(boxer)
           : ControlSchemeIsThudders(player) ? ThuddersPunchSelect(boxer)
                                             : AttackModUppercut(boxer);
}

// Asks whether the stick, as remembered, still calls for this punch. Unlike readPunch it changes
// nothing, so asking again in the same frame does no harm.
bool stickIsSetFor(const pBoxer& boxer, AttackType punch) {
    const int player = playerOf(boxer);
    if (ControlSchemeIsCustom(player)) return true;
    if (ControlSchemeIsThudders(player))
        return punchWithStick(boxer, isLeft(punch) ? 0 : 1) == punch;
    // Relies on the order of AttackType: what comes before leftHook needs no stick, from
    // leftUppercut on the stick must be set, and for the hooks between it must not be.
    return punch < leftHook || (punch >= leftUppercut) == stickAsksForUppercut(boxer);
}

void PlayerPunchInput(pBoxer& boxer, bool windsUp) {
    if (const auto punch = readPunch(boxer)) BoxerPunchStart(boxer, *punch, {.windsUp = windsUp});
}

// ---- Free ----

// The plant key: a bully winds up for a haymaker, others set their feet; Tarnby does both.
static void plantOrWindUp(pBoxer& boxer) {
    // While he holds his opponent the key doesn't wind up a bully. For Tarnby a hold stops the
    // wind-up too, unless a punch is already under way.
    const bool held = boxer.opponent && boxer.opponent->state == BoxerState::clinchHeld;
    if (boxer.fighter->boxingStyle == BoxingStyle::bully) {
        boxer.haymaker = boxer.keyPlant && !held;
    } else {
        boxer.planting = boxer.keyPlant;
        const bool punching = boxer.state == BoxerState::punch;
        boxer.haymaker = boxer.keyPlant && (punching || !held) && isNamedAs(*boxer.fighter, tarnby);
    }
}

static void walkByKeys(pBoxer& boxer) {
    const bool stands = boxer.blocking || boxer.ducking || boxer.planting;
    const double agility = boxer.effectiveSkill(agilitySkill);
    double right = 0, down = 0, fastest = 1, fastestDown = 0.75;
    if (settings.moveType == 0) {  // a step for each press
        right = (boxer.keyRightPress - boxer.keyLeftPress) * (boxer.walkSpd + agility * 0.1);
        down = (boxer.keyDownPress - boxer.keyUpPress) * (boxer.walkSpd + agility * 0.05);
        fastest = 3;
        fastestDown = 2;
    } else if (settings.moveType == 1) {
        // Held, the speed climbs towards nine times walkSpd, as each frame adds it and keeps nine
        // tenths, or stops at the cap of 1.
        right = (boxer.keyRight - boxer.keyLeft) * boxer.walkSpd;
        down = (boxer.keyDown - boxer.keyUp) * boxer.walkSpd * 0.1;
    } else {
        return;
    }
    boxer.hspd = stands ? 0 : num::clamp((boxer.hspd + right) * 0.9, -fastest, fastest);
    boxer.vspd = stands ? 0 : num::clamp((boxer.vspd + down) * 0.9, -fastestDown, fastestDown);
}

// He moves in the first half of a step and glides in the second.
static void walk(pBoxer& boxer) {
    boxer.measure = false;
    boxer.lean *= 0.75;
    if (boxer.blocking || boxer.ducking) {
        boxer.walkMult = 1;
        boxer.hspd = boxer.vspd = 0;
    } else {
        // For a sprite of 8 pictures the step lasts up to frame 5. The factor closes in fast on
        // walkFactor, then slowly on 0.25.
        const bool stepping = num::le(boxer.frame, boxer.sprite->frames / 2.0 + 1);
        boxer.walkMult = stepping ? num::lerp(boxer.walkMult, walkFactor(boxer), 0.75)
                                  : num::lerp(boxer.walkMult, 0.25, 0.2);
        walkOn(boxer);
    }
    bob(boxer);
}

// The glove of a planted slick boxer keeps the opponent off.
static void measure(pBoxer& boxer) {
    // boxer.measure still holds last frame's answer here, which marks the first frame of the
    // press: the cost and the full reach come once. That is why it's updated at the end.
    if (boxer.keyDuck && !boxer.measure) {
        boxer.stamina -= 10;
        boxer.measureDistance = 23;
        boxer.frame = 0;
    }
    if (!boxer.keyDuck || !boxer.measure) {
        boxer.measureTimer = boxer.measureTimerInit;
        boxer.measurePhase = 0;
    }
    boxer.measure = boxer.keyDuck;
}

static void pushWithGlove(pBoxer& boxer) {
    // The arm gives way bit by bit from 23 px. Sweat flies while 21 or more is left, which is the
    // first 13 frames.
    if (num::gt(boxer.measureDistance, 5)) boxer.measureDistance -= 0.15;
    const double distance = boxer.distanceToOpponent();
    if (distance == 0) return;
    pBoxer& opponent = *boxer.opponent;
    const double right = (opponent.x - boxer.x) / distance,
                 down = (opponent.y - boxer.y) / distance;
    const double gloveX = boxer.x + right * boxer.measureDistance;
    const double gloveY = boxer.y - 1 + down * boxer.measureDistance;  // the last row of their feet
    bool meets = false;
    for (pBoxer& one : at<pBoxer>(gloveX, gloveY)) meets |= &one == &opponent;
    if (!meets) return;
    if (num::ge(boxer.measureDistance, 21))
        create_sweat_single(opponent.x + fancy.real(-10, 10), opponent.y - 32, opponent.depth - 1);
    RumblePulse(boxer.playerIndex, 1, 1, 4);
    // `right` is the x part of a unit vector, so he is moved by at most one pixel a frame, and not
    // up or down.
    opponent.x += right;
}

void leanByKeys(pBoxer& boxer) {
    const int keys = boxer.keyRight - boxer.keyLeft;
    // Pressed from upright, the lean goes 0.25, 0.44, 0.58 and passes the 0.5 of leansIn in the
    // third frame. Let go, it hardly fades, so he keeps his lean.
    boxer.lean = num::clamp(num::lerp(boxer.lean, keys, keys == 0 ? 0.002 : 0.25), -1, 1);
}

bool leansIn(const pBoxer& boxer) {
    return num::sign(boxer.lean) == boxer.facing && num::gt(std::abs(boxer.lean), 0.5);
}

static void stand(pBoxer& boxer) {
    if (boxer.fighter->boxingStyle == BoxingStyle::slick) measure(boxer);
    if (boxer.measure) pushWithGlove(boxer);
    boxer.measureDistance = num::clamp(boxer.measureDistance, 6, 23);
    // Overrides the guard and duck read from the keys: when planted, the duck key works a slick
    // boxer's glove, and ducking comes from the lean.
    boxer.blocking = false;
    leanByKeys(boxer);
    boxer.ducking = leansIn(boxer);
}

static void start(pBoxer& boxer, BoxerState state, double hspd) {
    boxer.state = state;
    boxer.frame = 0;
    boxer.hspd = hspd;
}

// Gives 1 for down, -1 for up and 0 for neither or both. In the last case the slip keys serve for
// the step while planting, which is why slipOrDash is left out then.
int sideStepAsked(const pBoxer& boxer) {
    const int player = playerOf(boxer);
    if (ControlSchemeIsCustom(player))
        return SideStepStyleAllowed(boxer) ? boxer.keySideStepDown - boxer.keySideStepUp : 0;
    if (controlScheme(player) == Scheme::classic)
        return SideStepStyleAllowed(boxer) && !boxer.planting ? boxer.keyDownUI - boxer.keyUpUI : 0;
    return boxer.planting ? boxer.keySlipDown - boxer.keySlipUp : 0;
}

static void sideStep(pBoxer& boxer) {
    const int direction = sideStepAsked(boxer);
    if (direction == 0 || !boxer.canSideStep) return;
    start(boxer, BoxerState::sideStep, 0);
    boxer.vspd = direction * (boxer.planting ? 2 : 1.5);
    boxer.sprite = boxer.spriteDuckDash;
    boxer.startY = boxer.y;
    boxer.canSideStep = false;
}

static void slip(pBoxer& boxer, int direction) {
    start(boxer, BoxerState::slip, boxer.facing);
    boxer.vspd = direction * 0.25;
    boxer.sprite = direction < 0 ? sBoxerSlipLeft : sBoxerSlipRight;
    boxer.startY = boxer.y;
    boxer.slipDir = 0;
}

// A dash towards the opponent, if he is more than 32 px away, or away from him at any distance.
static void dash(pBoxer& boxer, int direction) {
    if (boxer.isHeavy()) return;
    const double speed = 3 + boxer.effectiveSkill(agilitySkill) / 15;
    if (direction != boxer.facing)
        start(boxer, BoxerState::backDash, speed);
    else if (num::gt(boxer.distanceToOpponent(), 32))
        start(boxer, BoxerState::dashIn, speed);
}

// Each slip needs the keys to be let go of first.
static void slipOrDash(pBoxer& boxer) {
    if (boxer.keySlipDown == boxer.keySlipUp && boxer.keySlipRight == boxer.keySlipLeft) {
        boxer.canSlip = true;
    } else if (boxer.canSlip) {
        if (boxer.keySlipUp)
            slip(boxer, -1);
        else if (boxer.keySlipDown)
            slip(boxer, 1);
        else
            dash(boxer, boxer.keySlipRight ? 1 : -1);
    }
}

void continuePlayerSlip(pBoxer& boxer) {
    // Lets a bully weave on from the second half of a slip, if his stamina is above a quarter of
    // its ceiling: with 8 pictures, from frame 5.
    if (boxer.fighter->boxingStyle != BoxingStyle::bully ||
        num::le(boxer.stamina, boxer.maxStamina / 4) ||
        num::lt(boxer.frame, boxer.sprite->frames / 2.0 + 1))
        return;
    const bool sideways = boxer.keySlipLeft || boxer.keySlipRight;
    if (!boxer.keySlipUp && !boxer.keySlipDown && !sideways) {
        boxer.canSlip = true;
    } else if (boxer.canSlip) {
        // Either key sends him to the other side from the last slip, whichever of the two it is.
        if (boxer.keySlipUp || boxer.keySlipDown)
            slip(boxer, boxer.sprite == sBoxerSlipRight ? -1 : 1);
        else
            dash(boxer, boxer.keySlipRight ? 1 : -1);
    }
}

// A fresh guard parries.
static void parryWindow(pBoxer& boxer) {
    // Letting go refills the timer. A start of 3 counts 2, 1, 0 and so parries for two frames;
    // held longer, it stays shut below zero.
    boxer.parryTimer = boxer.keyBlock ? boxer.parryTimer - 1 : boxer.parryTimerInit;
    boxer.canParry = boxer.keyBlock && boxer.parryTimer > 0;
}

// What the control tutorial lets player one do in its present step.
struct Allowed {
    bool punches = true, headbutt = true, holding = true;
};
static Allowed allowedNow(const pBoxer& boxer) {
    if (!controlTutorial() || boxer.controller != Controller::playerOne) return {};
    // Needs this frame's ducking, so it is asked after walk or stand has set it.
    return {.punches = lessonLetsPunch(boxer.ducking) && !TutorialAttacksLocked(),
            .headbutt = false,
            .holding = lessonLetsHold()};
}

// The order matters: planting is settled before the speed and stance that depend on it. `start`
// overwrites the state, so when both a shove and a clinch are asked for in one frame, the clinch,
// which comes later, prevails.
void PlayerFreeState(pBoxer& boxer) {
    boxer.blocking = boxer.keyBlock;
    boxer.ducking = boxer.keyDuck;
    plantOrWindUp(boxer);
    walkByKeys(boxer);
    boxer.planting ? stand(boxer) : walk(boxer);
    sideStep(boxer);
    if (!boxer.planting) slipOrDash(boxer);
    parryWindow(boxer);

    const Allowed allowed = allowedNow(boxer);
    const double lunge = 2 * boxer.agilityAdd * boxer.facing;
    if (allowed.punches) {
        PlayerPunchInput(boxer);
        if (boxer.keyOverhand && !boxer.overhandHitbox &&
            boxer.fighter->boxingStyle != BoxingStyle::slick) {
            RandomizeBaseId(boxer);
            ++boxer.attackID;
            return start(boxer, BoxerState::overhand, lunge);
        }
        if (allowed.headbutt && boxer.keyHeadbutt && !boxer.headbuttHitbox) {
            RandomizeBaseId(boxer);
            ++boxer.attackID;
            return start(boxer, BoxerState::headbutt, lunge);
        }
    }
    if (!allowed.holding) return;
    if (boxer.keyPush && boxer.canPush && num::gt(boxer.stamina, boxer.maxStamina / 4))
        start(boxer, BoxerState::push, boxer.facing);
    const bool plantsInstead = controlScheme(playerOf(boxer)) == Scheme::classic && boxer.keyPlant;
    if (boxer.keyClinch && !plantsInstead) start(boxer, BoxerState::clinchAttempt, boxer.facing);
}

// ---- Punching ----

static bool attacksLocked(const pBoxer& boxer) {
    return TutorialAttacksLocked() && boxer.controller == Controller::playerOne;
}

void PlayerAttackState(pBoxer& boxer) {
    // The second button of a chord comes a moment after the first, which began another punch.
    if (ControlSchemeIsCustom(playerOf(boxer)) && boxer.keyChordPunch &&
        num::le(boxer.frame, boxer.attack.frame[boxer.attackType]))
        return PlayerPunchInput(boxer);

    plantOrWindUp(boxer);
    if (boxer.keyBlockPressed && num::gt(boxer.frame, 0)) {
        RandomizeBaseId(boxer);
        boxer.state = BoxerState::free;
        boxer.frame = 0;
        // Destroying the volume runs its onDestroy, so a punch broken off after it formed still
        // costs stamina.
        for (oHitbox& volume : all<oHitbox>()) {
            if (volume.owner == boxer) volume.destroy();
        }
        return;
    }
    // With 10 pictures and a window of 3 the next punch may begin from frame 7.
    if (num::ge(boxer.frame, boxer.sprite->frames - chainWindow(boxer.attackType)) &&
        !boxer.inFighting && !attacksLocked(boxer)) {
        // A changed attackID is the sign that a new punch really began; then the choice between
        // head and body is open again.
        const int before = boxer.attackID;
        PlayerPunchInput(boxer);
        if (boxer.attackID != before) boxer.duckLocked = false;
        return;
    }
    // For two frames he may still choose where to punch; a wind-up settles it.
    if (num::lt(boxer.frame, 2) && !boxer.duckLocked) {
        if (boxer.planting) boxer.blocking = false;
        boxer.ducking = boxer.planting ? leansIn(boxer) : boxer.keyDuck;
    }
    if (boxer.haymaker && !boxer.throwHaymaker) boxer.duckLocked = true;
}
