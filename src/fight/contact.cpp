/*
 * Settles what happens in each frame in which a punch touches a boxer. meetBoxer destroys the
 * volume when isSpent returns true; on false the volume lives on and is tried again. isSpent is a
 * ladder of early returns: the cost of contact, the lane, the guard, the state of the struck man,
 * and at the bottom landHit. The order matters, because several steps change the boxers before the
 * outcome is known. The helpers work on both men through the references in Hit, so a block can
 * stun the puncher as well as wear down the guard.
 */
#include "fight/contact.h"

#include <algorithm>
#include <cmath>

#include "activities/tutorial_gate.h"
#include "ai/hooks.h"
#include "data/sounds/fight.h"
#include "data/tuning.h"
#include "devtools/devtools_gate.h"
#include "engine/clock.h"
#include "engine/num.h"
#include "engine/random.h"
#include "fight/art/impact.h"
#include "fight/difficulty.h"
#include "fight/fight_sound.h"
#include "fight/landed_hit.h"
#include "fight/spam_guard.h"
#include "input/players.h"
#include "match/hall/camera_gate.h"

// ---- What any contact costs ----

static void payForContact(const Hit& hit) {
    pBoxer& owner = hit.owner;
    // Skill 10 gives an effort of 0.5, skill 5 gives 1, so the skill has to be above 0. A volume
    // that is not spent pays again in the next frame.
    const double effort = 0.5 / (0.1 * owner.effectiveSkill(staminaSkill));
    owner.enduranceShort -= effort * tuning.enduranceRemovalFactor *
                            PugilistJabEndurance(hit.volume.attType, hit.volume.haymaker);
    owner.stamina -= effort * owner.punchStaminaMult;
}

// Gloves on gloves: the hand that strikes swells, and may break; the arm that holds aches.
static void wearGuard(const Hit& hit) {
    Injuries &puncher = hit.owner.injuryStatus, &guard = hit.struck.injuryStatus;
    const bool left = isLeft(hit.volume.attType);
    double& hand = left ? puncher.leftHand : puncher.rightHand;
    double& arm = left ? guard.leftArm : guard.rightArm;

    const int draw = chance.upTo(3999);
    const double perk = PugilistPFPerk(hit.owner, PFPerk::injury);
    // perk is the chance that the hand suffers at all. From 1 on it is certain, and no second
    // number is drawn.
    if (num::ge(perk, 1) || chance.real(0, 1) < perk) {
        if (draw == 1)
            hand = 100;
        else if (num::lt(hand, 100))
            hand = 30;
    }
    // For a puncher with maxStamina 100 the left arm gains (2 to 4 - 0.1) * 0.6, which is 1.14 to
    // 2.34, and the right 2.34 to 2.94.
    arm += (chance.real(left ? 2 : 4, left ? 4 : 5) - 0.001 * hit.owner.maxStamina) * 0.6;
    PugilistPFArmGuard(hit.struck);
}

// ---- The guard ----

static bool guardHolds(const Hit& hit) {
    // With blockInit 10 a guard at 3 holds and one at 2.5 does not. A standing guard does not stop
    // a ducking man's punch, nor the other way round.
    return num::gt(hit.struck.blockAmount, hit.struck.blockInit * 0.25) &&
           hit.struck.ducking == hit.owner.ducking;
}

// The share of the full stun that a parried punch costs its owner: the smaller the punch, the less.
static double ParryStunMult(AttackType attackType, bool haymaker) {
    // Indexed by AttackType, so the entries must keep the order of that enum.
    constexpr double byType[] = {0.4, 0.55, 0.7, 0.7, 0.85, 0.85};
    return haymaker ? 1 : byType[attackType];
}

static int parriedStun(const Hit& hit) {
    const AttackType type = hit.volume.attType;
    const int full = hit.owner.stunnedTimerInit;
    const bool haymaker = hit.volume.haymaker;
    if (hit.owner.controller == Controller::computer && PugilistModeOn())
        return PugilistParriedStun(type, haymaker);
    const bool twoHumans = hit.control.p2->controller == Controller::playerTwo;
    if (!parryStunVaries() && !twoHumans && !PugilistParryRolled(hit.struck)) return full;
    const int rolled = chance.between(std::ceil(full * 0.5), full);
    // A roll of 20 at 0.55 gives 11 frames. Taking off the tolerance keeps a rounding error just
    // above 11 from becoming 12.
    return int(std::ceil(rolled * ParryStunMult(type, haymaker) - num::tolerance));
}

static bool parries(const Hit& hit, bool forced) {
    pBoxer& struck = hit.struck;
    if (!struck.canParry) return false;
    // A human who can parry always does. For the computer `forced` is tested last, so the random
    // number is drawn even when the parry is already settled.
    return struck.controller != Controller::computer ||
           chance.real(0, 1) < PugilistParryChance(struck) || forced;
}

static void block(const Hit& hit, bool forced) {
    auto& [volume, owner, struck, control] = hit;
    struck.blockAmount =
        PugilistGuardFloor(struck, volume.attType, volume.haymaker, struck.blockAmount - 1.35);
    screenShake(0.125, 1.75);
    struck.pushForce = -1.5 * struck.facing;
    fightSoundOnce(hit8);
    showCovered(struck, owner);

    // A fist may still be on its way at the bell. Stunned, its owner would never go to his corner.
    const bool parried = owner.state != BoxerState::inactive && parries(hit, forced);
    if (parried) {
        fightSound(parryClack);
        showParried(struck, owner);
        owner.state = BoxerState::stunned;
        owner.stunnedTimer = parriedStun(hit);
    } else {
        puffAtGuard(hit);
    }
    owner.comboCounter = 0;
    // A flurry outlives one blocked punch; the second, or a parry, clears it.
    if (++owner.flurryBlocked > 1 || parried)
        owner.flurryCount = owner.flurryJabRun = owner.flurryBlocked = 0;
    volume.deductionPercent = 0.75;
}

// ---- The decision ----

// Until he is hit himself. Two punches that arrive in the same frame both land, unless the first
// has put the other man down.
static bool punches(const pBoxer& boxer) {
    if (boxer.isDown()) return false;
    return boxer.state == BoxerState::punch || boxer.state == BoxerState::overhand ||
           boxer.state == BoxerState::headbutt || boxer.lastHitFrame == gameClock.frame;
}

static HitCategory categoryOf(const Hit& hit) {
    const pBoxer& struck = hit.struck;
    // The state goes before the haymaker: on a stunned man a haymaker is critical, not heavy. With
    // 8 frames in the sprite, a puncher hit at frame 4 is in a trade, at frame 5 he is countered.
    switch (struck.state) {
        case BoxerState::punch:
            return num::gt(struck.frame, struck.sprite->frames / 2.0) ? HitCategory::counter
                                                                      : HitCategory::trade;
        case BoxerState::stunned:
        case BoxerState::dashIn: return HitCategory::critical;
        default: return hit.volume.haymaker ? HitCategory::heavy : HitCategory::plain;
    }
}

// Whether the volume is spent. If not, it tries again in the next frame.
static bool isSpent(const Hit& hit) {
    auto& [volume, owner, struck, control] = hit;
    // Paid before any test, so a touch on another lane costs as well.
    payForContact(hit);
    if (&struck == &owner) return false;
    owner.pointsShort += 0.2;
    if (num::gt(std::abs(owner.y - struck.y), 5)) return false;  // on another lane

    if (struck.blocking) wearGuard(hit);
    if (hit.side() == 0) inputs.vibrate[0] = 2;
    if (hit.side() == 1 && struck.controller == Controller::playerTwo) inputs.vibrate[1] = 2;
    if (hit.side() == 0 && godModeIsOn()) return true;
    // A slip avoids only punches to the head; one to the body goes on down the ladder.
    if (struck.state == BoxerState::slip && hit.toHead()) return true;

    volume.pugTouched = true;
    if (struck.last_hit_id == volume._id) return true;
    if (struck.isVulnerable) struck.rotation += 9 * struck.facing;
    if (struck.justCut && struck.cutOpen) openFreshCut(hit);

    const bool planned = PugilistForceParry(struck, owner.attackID);
    // Asked before the guard is looked at, since the answer serves both ways out: it can force a
    // parry in block, or be passed to landHit.
    const SpamAnswer answer = SpamGuardHit(struck, owner, volume.attType, volume.haymaker);
    if (struck.blocking) {
        if (hit.side() == 0) lessonCountsBlock(hit.struck.ducking);
        // If the guard does not hold, the punch falls through and may land like any other.
        if (guardHolds(hit)) {
            block(hit, planned || answer == SpamAnswer::parries);
            return true;
        }
    }
    if (struck.state == BoxerState::backDash && num::le(struck.frame, 2)) return true;
    if (!punches(owner)) return true;
    switch (struck.state) {
        case BoxerState::down:
        case BoxerState::stumble: return true;
        case BoxerState::falling:
            // In the last five seconds the falling man is not hit, and the volume stays.
            if (num::le(hit.control.secondsLeft(), 5)) return false;
            hitFallingBoxer(hit);
            return true;
        case BoxerState::hurt:
            if (num::le(struck.frame, 1)) return true;
            break;
        default: break;
    }
    return landHit(hit, categoryOf(hit), answer == SpamAnswer::shrugsOff);
}

void meetBoxer(const Hit& hit) {
    if (isSpent(hit)) hit.volume.destroy();
}
