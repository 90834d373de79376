// Standing, walking, punching and evading.

#include <cmath>

#include "activities/tutorial_gate.h"
#include "ai/hooks.h"
#include "data/roster.h"
#include "data/tuning.h"
#include "engine/clock.h"
#include "engine/num.h"
#include "engine/random.h"
#include "engine/world.h"
#include "fight/art/impact.h"
#include "fight/boxer.h"
#include "fight/control.h"
#include "fight/cpu/boxer.h"
#include "fight/difficulty.h"
#include "fight/fight_sound.h"
#include "fight/hit_volume.h"
#include "fight/human_input.h"
#include "fight/punch_count.h"
#include "fight/punch_start.h"
#include "fight/ring/ring_props.h"
#include "fight/states.h"
#include "match/broadcast/cue_gate.h"
#include "match/officials/fouls_gate.h"

// Runs one frame of a boxer: settles which of the two stands in front, then hands him to the
// function of his state. The free state is the hub, where the player's keys or the computer choose
// a move; slips and side-steps come back to it through endEvasion. Dashes and evasions may turn
// into a punch half-way, and a computer's punch may chain into another. The states share the
// speeds, frame and flags on the boxer, so what one leaves behind the next one finds. Punching,
// dashing back and evading need an opponent to be set.
void action_control(pBoxer& boxer) {
    if (PugilistActive(boxer)) PugilistObserve(boxer);
    if (boxer.opponent) {
        pBoxer& other = *boxer.opponent;
        belongsInFront(boxer, other) ? stepInFront(boxer, other) : stepInFront(other, boxer);
    }
    switch (boxer.state) {
        case BoxerState::free: return freeState(boxer);
        case BoxerState::punch: return punchState(boxer);
        case BoxerState::backDash: return backDashState(boxer);
        case BoxerState::hurt: return hurtState(boxer);
        case BoxerState::falling: return fallingState(boxer);
        case BoxerState::down: return downState(boxer);
        case BoxerState::stunned: return stunnedState(boxer);
        case BoxerState::inactive: return inactiveState(boxer);
        case BoxerState::gassed: return gassedState(boxer);
        case BoxerState::clinchHolder: return clinchHolderState(boxer);
        case BoxerState::clinchHeld: return clinchHeldState(boxer);
        case BoxerState::push: return pushState(boxer);
        case BoxerState::stumble: return stumbleState(boxer);
        case BoxerState::clinchAttempt: return clinchAttemptState(boxer);
        case BoxerState::dashIn: return dashInState(boxer);
        case BoxerState::overhand: return overhandState(boxer);
        case BoxerState::slip: return slipState(boxer);
        case BoxerState::sideStep: return sideStepState(boxer);
        case BoxerState::headbutt: return headbuttState(boxer);
        // Nothing to do per frame in these. The switch has no default, so a compiler that checks
        // enum switches can report a state that was added and forgotten here.
        case BoxerState::hold:
        case BoxerState::stomp:
        case BoxerState::wipeBlood: return;
    }
}

// ---- Free ----

// Leaning back from the opponent, a boxer fights from a distance however near he stands.
static bool standsClose(const pBoxer& boxer) {
    const double distance = boxer.distanceToOpponent();
    // A bully counts as close below 33 even while he leans back; for the others a lean away
    // overrides the distance.
    if (boxer.fighter->boxingStyle == BoxingStyle::bully) return num::lt(distance, 33);
    // Facing 1 with a lean of -0.5 is leaning away, but only while he is planted.
    const bool leansAway = boxer.planting && num::sign(boxer.lean) == -boxer.facing;
    return num::lt(distance, 32) && !leansAway;
}

void freeState(pBoxer& boxer) {
    // While this is set, followUp starts no further punch.
    boxer.inFighting = standsClose(boxer);
    boxer.wasClinching = boxer.clinchMaster = false;
    const double agility = boxer.effectiveSkill(agilitySkill);
    // Whole values from 0 to 29 set the bonus; at any other value the last one stays. Agility 10
    // gives 0.5 + 0.5 - 11/70, about 0.84.
    if (agility == std::floor(agility) && agility >= 0 && agility <= 29)
        boxer.agilityAdd = 0.5 + agility / 20 - (agility + 1) / 70;
    // A passive boxer takes neither branch and so starts nothing of his own here.
    if (boxer.isHuman()) PlayerFreeState(boxer);
    if (boxer.controller == Controller::computer) chooseCpuMove(boxer);
}

// ---- Walking ----

double walkFactor(const pBoxer& boxer) {
    // Standing still has sign 0, which matches neither facing, and so counts as going backwards.
    const bool forwards = num::sign(boxer.hspd) == boxer.facing;
    const Ref<pControl> control = first<pControl>();
    // Rounds one and two add 0.02, so the light step is 1.145 forwards and 1.195 backwards, and
    // later 1.125 and 1.175.
    const double fresh = control && control->currentRound < 3 ? 0.02 : 0;
    const double light = (forwards ? 1.125 : 1.175) + fresh;
    // Height is asked first: for a tall boxer the style no longer matters, and weight merely
    // lowers 0.75 to 0.65. The one named exception keeps the light step even when fat.
    if (boxer.isTall())
        return isNamedAs(*boxer.fighter, oskel) ? light : boxer.amIFat ? 0.65 : 0.75;
    if (boxer.amIFat) return 0.7;
    switch (boxer.fighter->boxingStyle) {
        case BoxingStyle::balanced: return 1.05;
        case BoxingStyle::bully: return forwards ? 1.1 : 0.75;
        case BoxingStyle::slick: return light;
    }
    return 1;
}

void walkOn(pBoxer& boxer) {
    // A push is not scaled by walkMult, but hurtFactor slows both. With hspd 1, walkMult 1.05, a
    // push of 0.5 and hurtFactor 1 he moves 1.55. Pushes act along x alone.
    boxer.x += (boxer.hspd * boxer.walkMult + boxer.pushForce) * boxer.hurtFactor;
    boxer.y += boxer.vspd * boxer.walkMult * boxer.hurtFactor;
}

void bob(pBoxer& boxer) {
    const bool walks = num::gt(std::abs(boxer.hspd), 0.2) || num::gt(std::abs(boxer.vspd), 0.2);
    // The sine swings about 0.56 either way and repeats roughly every 0.31 seconds of game time;
    // standing still puts him back at 0.
    boxer.z = walks ? std::sin(gameClock.microseconds() * 0.00002) / 1.8 : 0;
}

// ---- Punching ----

// While one punch ends, the computer may throw the next.
static void followUp(pBoxer& boxer) {
    const bool strong = num::gt(boxer.stamina, boxer.maxStamina * 0.65);
    // The chain opens in the last frames of the punch: with 8 frames and a chainWindow of 3, from
    // frame 5 on.
    const int window = boxer.sprite->frames - chainWindow(boxer.attackType);
    if (!(strong || boxer.opponent->isVulnerable) || num::lt(boxer.frame, window) ||
        boxer.inFighting || num::ge(boxer.distanceToOpponent(), 44))
        return;

    // These rolls are drawn before the verdict, so a refusal uses them up too, and haymaker is
    // overwritten either way. Moving a roll changes the random sequence that follows.
    const int hand = chance.upTo(1);
    const bool attacks = chance.upTo(19) >= 18;
    const bool hook = chance.upTo(1), uppercut = chance.upTo(1);
    boxer.haymaker = boxer.fighter->boxingStyle == BoxingStyle::bully && chance.upTo(6) >= 3;
    const int opening = chance.upTo(cpuFollowUpDie());
    if (!attacks || opening != 1) return;
    boxer.ducking = chance.upTo(1);
    // The hook wins if both rolls come up, and the jab is left if neither does.
    const AttackType leftPunch = hook ? leftHook : uppercut ? leftUppercut : jab;
    BoxerPunchStart(boxer, withHand(leftPunch, hand), {.lunge = PunchStart::longRange});
}

// Nobody punches through the other man: who stands too close moves off.
static void keepPunchingDistance(pBoxer& boxer) {
    pBoxer& opponent = *boxer.opponent;
    const double gap = opponent.y - boxer.y;
    // Drifts into line with the opponent by 0.25 a frame until they are within 4 of each other in
    // depth.
    if (num::gt(std::abs(gap), 4)) boxer.y += 0.25 * num::sign(gap);
    const double distance = boxer.distanceToOpponent();
    if (num::ge(distance, 16)) return;
    // The share of the distance that lies along x: 10 apart with the opponent 8 to the right gives
    // 0.8, and he backs off to the left by that much times hurtFactor. Standing on the same spot
    // takes 1, which avoids dividing by zero.
    const double along = distance > 0 ? (opponent.x - boxer.x) / distance : 1;
    boxer.x -= along * boxer.hurtFactor;
    // Without this his own speed or a push could carry him straight back in.
    boxer.hspd = boxer.pushForce = 0;
    if (within<oSolid>(opponent.x, opponent.y, 32)) opponent.pushForce = 0;
}

void punchState(pBoxer& boxer) {
    boxer.blocking = boxer.planting = false;
    if (boxer.isHuman()) {
        readKeys(boxer);
        PlayerAttackState(boxer);
    } else if (boxer.controller == Controller::passive || !PugilistAttackStep(boxer)) {
        // In a lesson outside its sparring step the frame ends here, without a chained punch and
        // without the distance being kept.
        if (controlTutorial() && first<pControl>()->state != LessonStep::spar) return;
        followUp(boxer);
    }
    keepPunchingDistance(boxer);
}

void overhandState(pBoxer& boxer) {
    boxer.blocking = false;
    // Frame 2 can last several calls, at 2.0 and 2.5 for instance. The flag makes sure that one
    // overhand gives one hitbox, one count and one 0.2 for the judges.
    if (boxer.overhandHitbox || num::lt(boxer.frame, 2) || num::ge(boxer.frame, 3)) return;
    boxer.pointsShort += 0.2;
    CompuPunchStarted(boxer);
    CreateHitbox(boxer, {.damage = 6,
                         .x_offset = 22.0 * boxer.facing,
                         .y_offset = 40,
                         .scale_x = 6,
                         .scale_y = 2,
                         .knockback = 2,
                         .haymaker = true,
                         .attType = straight});
    boxer.overhandHitbox = true;
}

void headbuttState(pBoxer& boxer) {
    boxer.blocking = false;
    // The hitbox belongs to frames 4 and 5, once per headbutt; the landing is looked at on every
    // frame, since contact may come later than the hitbox is made.
    if (!boxer.headbuttHitbox && num::ge(boxer.frame, 4) && num::lt(boxer.frame, 6)) {
        CreateHitbox(boxer, {.damage = 8,
                             .x_offset = 16.0 * boxer.facing,
                             .y_offset = 40,
                             .scale_x = 4,
                             .scale_y = 4,
                             .knockback = 4,
                             .haymaker = true,
                             .attType = straight,
                             .headbutt = true});
        boxer.headbuttHitbox = true;
    }
    if (boxer.landedHeadbutt) checkHeadbutt(boxer);
}

// ---- Dashing ----

// Evading while the opponent punches earns a little with the judges.
static void pleaseJudges(pBoxer& boxer) {
    // Paid on each frame that passes, not once per evasion: ten frames against a punch are worth
    // 0.5.
    if (boxer.opponent->state == BoxerState::punch) boxer.pointsShort += 0.05;
}

void backDashState(pBoxer& boxer) {
    boxer.blocking = false;
    boxer.hspd *= 0.9;
    // Here hspd is a speed away from the opponent, whichever way he faces. Losing a tenth per
    // frame, a start of 2 carries him less than 18 in total at a hurtFactor of 1.
    boxer.x -= boxer.hspd * boxer.hurtFactor * boxer.facing;
    pleaseJudges(boxer);
}

void dashInState(pBoxer& boxer) {
    boxer.blocking = false;
    if (boxer.isHuman()) {
        // Block calls the dash off once it has left frame 0. The speed must go too, or it would
        // carry over into the free state.
        if (boxer.keyBlockPressed && num::gt(boxer.frame, 0)) {
            boxer.state = BoxerState::free;
            boxer.frame = 0;
            boxer.frameSpeed = 1;
            boxer.hspd = 0;
            boxer.dodgeStamina = false;
            return;
        }
        if (num::gt(boxer.frame, 1)) {
            if (boxer.keyOverhand && boxer.fighter->boxingStyle != BoxingStyle::slick) {
                ++boxer.attackID;
                boxer.state = BoxerState::overhand;
                boxer.frame = 0;
                // The dash measured hspd along his facing; from here on it carries the direction
                // itself.
                boxer.hspd = boxer.agilityAdd * boxer.facing;
                return;
            }
            // No return follows, so even if a punch starts here the slowing and the step at the
            // end still happen on this frame.
            PlayerPunchInput(boxer);
        }
    } else if (boxer.controller == Controller::computer && !PugilistDashPunch(boxer) &&
               num::ge(boxer.frame, 2)) {
        // The computer rolls no die whether to punch: unless PugilistDashPunch has dealt with it,
        // the punch comes as soon as frame 2 is reached.
        BoxerPunchStart(boxer, anyPunch(),
                        {.windsUp = false, .newBaseId = false, .lunge = PunchStart::beyond48});
        playGrunt();
        playFootstep();
    }
    boxer.hspd *= 0.9;
    boxer.x += boxer.hspd * boxer.facing;
}

// ---- Slips and side-steps ----

static void payForMoving(pBoxer& boxer, double stamina, double share = 1) {
    // The share scales both costs alike, so 0.5 halves the stamina and the endurance.
    boxer.stamina -= stamina * share;
    boxer.enduranceShort -= movementEndurance(boxer) * share;
}

// The computer may punch out of an evasion.
static void punchOut(pBoxer& boxer) {
    // Rolled before anything is asked, so each frame of a computer's evasion draws this number
    // whether or not a punch can come of it.
    const int roll = chance.upTo(7);
    if (PugilistMoveCounter(boxer) || roll != 1 || num::lt(boxer.frame, 4) ||
        num::ge(boxer.distanceToOpponent(), 45))
        return;
    BoxerPunchStart(boxer, anyPunch(), {.windsUp = false, .lunge = PunchStart::always});
    if (fancy.upTo(5) == 1) playGrunt();
    playFootstep();
}

double movementEndurance(const pBoxer& boxer) {
    // Loss falls as the skill rises: at 20 it is half of what it is at 10. The skill must not be
    // zero.
    return tuning.enduranceRemovalBase / (0.1 * boxer.effectiveSkill(staminaSkill)) *
           tuning.enduranceRemovalFactor * tuning.enduranceMovementFactor;
}

void countMovement(const pBoxer& boxer) {
    if (const Ref<pControl> control = first<pControl>())
        ++control->movementDrain[control->sideOf(boxer)];
}

static void endEvasion(pBoxer& boxer) {
    // Counted once per finished evasion; one that turns into a punch does not get here.
    countMovement(boxer);
    boxer.hspd = boxer.vspd = 0;
    boxer.state = BoxerState::free;
}

static void beginEvasion(pBoxer& boxer) {
    // Called on every frame of an evasion, not just the first, so guard and stance stay down
    // throughout.
    boxer.blocking = boxer.planting = boxer.wasClinching = boxer.clinchMaster = false;
    boxer.frameSpeed = 1.5;
    if (boxer.controller == Controller::computer) punchOut(boxer);
    if (!boxer.isHuman()) return;
    readKeys(boxer);
    if (num::ge(boxer.frame, 1)) PlayerPunchInput(boxer);
}

void slipState(pBoxer& boxer) {
    beginEvasion(boxer);
    if (boxer.isHuman()) continuePlayerSlip(boxer);

    const Ref<pControl> control = first<pControl>();
    const bool freshBully =
        boxer.fighter->boxingStyle == BoxingStyle::bully && control && control->currentRound < 3;
    // Cost per frame: with a stamina skill of 10, a bully in rounds one and two pays 1.575 - 1 =
    // 0.575, and anyone else 2.7 - 1 = 1.7, before the share.
    payForMoving(boxer, 0.9 * (freshBully ? 1.75 : 3) - 0.1 * boxer.effectiveSkill(staminaSkill),
                 PugilistSlipShare(boxer));
    // slipDir 0 is the way out and 1 the way back. He moves out until 8 from the opponent, and
    // turns half-way: with 8 frames, at frame 3.
    if (boxer.slipDir == 0) {
        if (num::gt(boxer.distanceToOpponent(), 8)) {
            boxer.x += boxer.hspd;
            boxer.y += boxer.vspd;
        }
        if (num::ge(boxer.frame, boxer.sprite->frames / 2.0 - 1)) {
            if (fancy.upTo(30) == 1) cueIfIdle(Cue::agility);
            boxer.slipDir = 1;
        }
    } else {
        // Just the depth is given back, a fiftieth of what remains per frame; what he gained along
        // x he keeps.
        boxer.y = num::lerp(boxer.y, boxer.startY, 0.02);
        if (num::ge(boxer.frame, boxer.sprite->frames - 1)) {
            endEvasion(boxer);
            // Back to 0, or the next slip would begin with its return.
            boxer.slipDir = 0;
            boxer.canSlip = false;
            return;
        }
    }
    pleaseJudges(boxer);
}

void sideStepState(pBoxer& boxer) {
    beginEvasion(boxer);
    payForMoving(boxer, 2.7 - 0.1 * boxer.effectiveSkill(staminaSkill));
    boxer.vspd *= 0.8875;
    boxer.y += boxer.vspd;
    // A boxer who moves up along the ropes is taken off them.
    const bool alongRopes =
        boxer.vspd < 0 && touching<oSolid>(boxer, boxer.x - 8 * boxer.facing, boxer.y - 32);
    // alongRopes counts as 1 here and moves him one step more per frame the way he faces.
    boxer.x += boxer.hspd + (boxer.pushForce + alongRopes) * boxer.facing;
    // Holds the last picture while he still slides. It must come after beginEvasion, which sets
    // the speed to 1.5 on each call.
    if (num::ge(boxer.frame, boxer.sprite->frames - 1)) boxer.frameSpeed = 0;
    // The speed ends the side-step, not the animation: a start of 2 takes 26 frames to fall to
    // 0.1.
    if (num::gt(std::abs(boxer.vspd), 0.1)) return;
    endEvasion(boxer);
    boxer.frame = 0;
    boxer.canSideStep = false;
}

// ---- Presentation, breaks, corners ----

void inactiveState(pBoxer& boxer) {
    boxer.frameSpeed = boxer.walksBackwards ? -1 : 1;
    boxer.blocking = boxer.ducking = boxer.planting = false;
    // A flag left over from a blow that was cut short would keep the next one from making its
    // hitbox.
    boxer.headbuttHitbox = boxer.overhandHitbox = false;
    boxer.x += boxer.hspd;
}
