// A boxer's frame: what happens to him whatever he is doing. What he does is in fight/states.h.

#include <algorithm>
#include <cmath>

#include "ai/hooks.h"
#include "data/career/body.h"
#include "data/pictures/boxer.h"
#include "data/pictures/fight.h"
#include "data/pictures/poses.h"
#include "data/sounds/fight.h"
#include "data/tuning.h"
#include "engine/clock.h"
#include "engine/num.h"
#include "engine/random.h"
#include "engine/world.h"
#include "fight/art/animation.h"
#include "fight/art/painters.h"
#include "fight/boxer.h"
#include "fight/control.h"
#include "fight/difficulty.h"
#include "fight/hit_volume.h"
#include "fight/human_input.h"
#include "fight/injuries.h"
#include "fight/punch_count.h"
#include "fight/ring/ring_props.h"
#include "fight/states.h"
#include "match/tapes/tape_draw_gate.h"
#include "shell/flash.h"
#include "shell/presentation.h"
#include "shell/session.h"
#include "shell/settings.h"
#include "text/dialog.h"

// Either side of a hold counts here, the holder as well as the man held.
static bool inClinch(const pBoxer& boxer) {
    return boxer.state == BoxerState::clinchHolder || boxer.state == BoxerState::clinchHeld;
}

// Covers a fixed share of the distance that is left, so steps shrink and the target is approached
// but not overshot. The pulse, eased from 1 to 0.5 with a share of 0.25, goes to 0.875, then to
// 0.781.
static void ease(double& value, double target, double share) {
    if (!num::eq(value, target)) value = num::lerp(value, target, share);
}

// ---- Update ----

// His opponent stands there by now, so what depends on both can be set.
static void firstFrame(pBoxer& boxer) {
    // Must be set here, because the reach below is added onto the tables: a second run would
    // lengthen his punches again.
    boxer.fighterInitialised = true;
    boxer.height = boxer.fighter->height;
    for (const AttackType punch : {jab, straight}) {
        const double reach = PugilistReachAdd(boxer.height);
        boxer.attack.length[punch] += reach;
        boxer.attackBody.length[punch] += reach;
    }
    boxer.fightIQ = boxer.fighter->boxingIQ + 5;
    const bool againstComputer =
        boxer.opponent && boxer.opponent->controller == Controller::computer;
    // The test lets a passive boxer through as well as both players. When two players meet, the
    // parry window and the punch cost keep their defaults.
    if (boxer.controller != Controller::computer && againstComputer) {
        boxer.parryTimerInit = boxer.parryTimer = PlayerParryWindow();
        boxer.punchStaminaMult = PlayerPunchStaminaMult();
    }
    // With a fightIQ of 20 this gives 50 to 90 frames until his choice to duck may change.
    // countDown() rolls the same way for later turns.
    boxer.duckCounterInit = boxer.duckCounter = chance.real(40, 80) + boxer.fightIQ * 0.5;
}

// Nobody lands more than he threw; a jab counts a half.
static void boundTally(pBoxer& boxer) {
    boxer.jabsLanded = num::clamp(boxer.jabsLanded, 0, boxer.jabsThrown * 0.5);
    boxer.straightsLanded = num::clamp(boxer.straightsLanded, 0, boxer.straightsThrown);
    boxer.hooksLanded = num::clamp(boxer.hooksLanded, 0, boxer.hooksThrown);
    boxer.uppercutsLanded = num::clamp(boxer.uppercutsLanded, 0, boxer.uppercutsThrown);
    boxer.bodyBloodAlpha = num::clamp(boxer.bodyBloodAlpha, 0, 1);
}

// In a career player one has the heart that also trains and sleeps.
static void beatHeart(pBoxer& boxer) {
    // Written anew in every frame, so a lasting change belongs in heartRecoverySpeedInit. With the
    // default of 0.0005, a clinch calms the heart 19 times as fast.
    boxer.heartRecoverySpeed = inClinch(boxer) ? 0.0095 : boxer.heartRecoverySpeedInit;
    body.heartRecoverySpeed = boxer.heartRecoverySpeed;

    if (session.careerMode && boxer.controller == Controller::playerOne) {
        boxer.pulse = body.pulse;
        boxer.heartrate = body.heartrate;
    } else {
        // The timer is loaded with the rate as it stands on the beat, so a change of rate is felt
        // from the next beat on.
        if (num::le(--boxer.heartrateTimer, 0)) {
            boxer.pulse = 1;
            boxer.heartrateTimer = boxer.heartrate;
        }
        ease(boxer.pulse, 0.5, 0.25);
        // A reference, so the clamp stays in the boxer. With an ideal of 60 frames the heart
        // settles somewhere between 24 and 60 frames a beat.
        double& factor = boxer.thisMatchRestingHeartFactor;
        factor = num::clamp(factor, 0.4, 1);
        // act() gets here before it looks at the pause. The icon goes on beating then, but he must
        // not recover.
        if (!session.paused)
            ease(boxer.heartrate, boxer.idealRestingHeart * factor, boxer.heartRecoverySpeed);
    }
    boxer.heartrate = num::clamp(boxer.heartrate, 10, 60);
}

static void warnOfLowHealth(const pBoxer& boxer) {
    const Ref<pControl> control = first<pControl>();
    // Assigned both ways, so the warning goes out again once he is above 25. In other bouts the
    // flag is left as it is.
    if (boxer.controller == Controller::playerOne && control && control->p2 &&
        control->p2->controller == Controller::computer)
        flash.vignette = num::le(boxer.hitpoints, 25);
}

// What belongs to one state ends with it, whoever ended the state.
static void leaveStates(pBoxer& boxer) {
    // The timer is kept full outside the state, so the next overhand starts with all its frames.
    if (boxer.state != BoxerState::overhand) boxer.overhandTimer = boxer.overhandTimerInit;
    if (boxer.state != BoxerState::headbutt) boxer.landedHeadbutt = boxer.scoredWarning = false;
    if (boxer.state != BoxerState::inactive) boxer.cutsceneWipeTimer = 0;
    if (boxer.state != BoxerState::punch) boxer.duckLocked = false;
    // Clearing the phase in the same step makes the cooldown start once. Otherwise it would be
    // renewed in every frame and never run out.
    if (boxer.state != BoxerState::free && boxer.ropeEscapePhase != 0) {
        boxer.ropeEscapePhase = 0;
        boxer.ropeEscapeCooldown = 4 * second;
    }
    if (boxer.ropeEscapeCooldown > 0) --boxer.ropeEscapeCooldown;
}

// Each punch counts once, in its first frame. A punch other than a jab from near by also breaks
// the opponent's flurry.
static void countPunch(pBoxer& boxer) {
    // The latch stays shut through the whole punch; act() opens it again in a frame in which he
    // isn't punching.
    if (boxer.doThrownCheck) return;
    boxer.doThrownCheck = true;
    CompuPunchStarted(boxer);
    ++boxer.punchesThrown;
    if (!boxer.opponent || boxer.haymaker || boxer.attackType == jab || boxer.isVulnerable) return;
    const bool near = num::le(boxer.distanceToOpponent(), 48) &&
                      num::le(std::abs(boxer.opponent->y - boxer.y), 5);
    // Takes two off without going below zero: 5 becomes 3, and 1 becomes 0.
    if (near) boxer.opponent->flurryCount = std::max(0, boxer.opponent->flurryCount - 2);
}

static void sway(pBoxer& boxer) {
    // The shortest way back to upright, between -180 and 180 degrees. At a rotation of 350 this is
    // 10, so he turns on a little instead of unwinding nearly a whole turn.
    const double upright = std::remainder(-boxer.rotation, 360);
    if (!boxer.isVulnerable) {
        // Refilled in every frame while the other man is rocked; breathe() cuts it back to
        // maxStamina later in the same update.
        if (boxer.opponent && boxer.opponent->isVulnerable) boxer.stamina = 100;
        boxer.rotation += upright * 0.5;
        ease(boxer.hurtFactor, 1, 0.25);
        return;
    }
    // Being rocked wipes out the impression of the moment and eats into the round. Over the
    // default 360 frames the second line alone costs 0.54; keepPoints() holds the floor of 0.1.
    boxer.pointsShort = 0;
    boxer.pointsLong -= 0.0015;
    // Just 3.5 percent of the tilt goes in a frame, against half of it when he is steady, so a
    // rocked man stays crooked for long.
    boxer.rotation += upright * 0.035;
    // Asked in each frame, but started only when silent, so the loop doesn't pile up on itself.
    if (!sound::isPlaying(aVulnerableLoop)) TapeSound(aVulnerableLoop, 10, true, settings.SFXGain);
    // The glow swells and fades about every 0.63 seconds of the game clock.
    flash.bloom = std::abs(std::sin(gameClock.microseconds() * 0.000005));
    ease(boxer.hurtFactor, 0.45, 0.1);
    if (--boxer.vulnerableTimer > 0) return;
    // The steady branch above doesn't stop the loop, so it has to be silenced here, in the frame
    // in which he recovers.
    sound::stop(aVulnerableLoop);
    boxer.isVulnerable = false;
    boxer.vulnerableHits = 0;
    boxer.vulnerableTimer = boxer.vulnerableTimerInit;
}

// Goes by the picture he shows, so it has to run after animation_control(). A new crouching or
// leaning picture must join these lists, or he is hit as if he stood upright.
static Sprite maskOf(const pBoxer& boxer) {
    constexpr Sprite low[] = {sKneelingIdle,
                              sKneelingBlockIdle,
                              sBoxerJabBody,
                              sBoxerStraightBody,
                              sBoxerPlantDuck,
                              sBoxerPlantDuckMeasure,
                              sBoxerPlantDuckMeasureEntry};
    constexpr Sprite leaning[] = {sBoxerPlantLean, sBoxerPlantLeanMeasure,
                                  sBoxerPlantLeanMeasureEntry};
    const auto shows = [&](const auto& sprites) {
        return std::find(std::begin(sprites), std::end(sprites), boxer.sprite) != std::end(sprites);
    };
    // Comes first: a dash in has the low mask whatever picture is showing.
    if (boxer.state == BoxerState::dashIn) return maskDuck;
    if (shows(low)) return sBoxerMaskKneeling;
    if (shows(leaning)) return boxer.facing > 0 ? sBoxerPlantLeanMask : sBoxerPlantLeanMaskLeft;
    return sBoxerMask;
}

static void countDown(pBoxer& boxer) {
    if (!boxer.canSideStep && --boxer.sideStepTimer <= 0) {
        boxer.canSideStep = true;
        boxer.sideStepTimer = boxer.sideStepTimerInit;
    }
    // Flips his leave to duck, then rolls how long the new choice holds.
    if (num::le(--boxer.duckCounter, 0)) {
        boxer.canChangeDuck = !boxer.canChangeDuck;
        boxer.duckCounter = chance.real(40, 80) + boxer.fightIQ * 0.5;
    }
    // Reloaded in the frame in which it runs out. With the default of 4, the states see 4, 3, 2, 1
    // and then 4 again, not 0.
    if (--boxer.ai_decision_timer <= 0) boxer.ai_decision_timer = boxer.ai_decision_timer_init;
    if (boxer.aiStanceTimer > 0) --boxer.aiStanceTimer;
    const bool opponentRests = boxer.opponent && boxer.opponent->state != BoxerState::punch;
    // The order of the tests matters: the countdown moves only when his attacks are used up and
    // the other man isn't punching. A punch from the opponent halts it without resetting it.
    if (opponentRests && boxer.attack_counter >= boxer.attack_counter_max &&
        --boxer.blocking_counter <= 0) {
        boxer.attack_counter = 0;
        boxer.blocking_counter = 4;
    }
}

// Depends on crossSide, so nobody walks in before faceOpponent() has given him a side. Drifting at
// 0.3 px a frame or less doesn't count.
static bool walksIn(const pBoxer& boxer) {
    return num::gt(std::abs(boxer.hspd), 0.3) && num::sign(boxer.hspd) == boxer.crossSide;
}

// Both turn to each other. Within 8 px each keeps the side he had.
static void faceOpponent(pBoxer& boxer) {
    pBoxer& opponent = *boxer.opponent;
    const double ahead = opponent.x - boxer.x;
    // The dead zone keeps them from flickering round while they pass. An opponent who was on the
    // right and is now 5 px to the left still counts as right, until he is more than 8 px away.
    if (num::gt(std::abs(ahead), 8))
        boxer.crossSide = num::sign(ahead);
    else if (boxer.crossSide == 0)
        boxer.crossSide = num::ge(ahead, 0) ? 1 : -1;
    // A man on the canvas keeps the way he fell, though his crossSide is still updated.
    if (boxer.state != BoxerState::down) boxer.facing = boxer.crossSide;
    if (opponent.state != BoxerState::down) opponent.facing = -boxer.crossSide;
}

// A computer boxer lets an opponent through who walks into him.
static void yieldToWalker(pBoxer& boxer) {
    const pBoxer& opponent = *boxer.opponent;
    const bool close =
        num::le(std::abs(opponent.x - boxer.x), 16) && num::le(std::abs(opponent.y - boxer.y), 8);
    // Set to 20 again while the other walks in, and held while they stay close. It runs down only
    // once they are apart, so he yields for 20 frames more.
    if (close && boxer.controller == Controller::computer && opponent.state == BoxerState::free &&
        walksIn(opponent))
        boxer.crossYieldTimer = 20;
    else if (!close && boxer.crossYieldTimer > 0)
        --boxer.crossYieldTimer;
}

static void endCombos(pBoxer& boxer) {
    // The timer stands still while there is nothing to end, so a new combo doesn't find it half
    // spent.
    if (boxer.comboCounter == 0 && boxer.flurryCount == 0) return;
    if (--boxer.comboTimer > 0) return;
    boxer.comboCounter = boxer.flurryCount = boxer.flurryJabRun = boxer.flurryBlocked = 0;
    boxer.comboTimer = boxer.comboTimerInit;
}

static void breathe(pBoxer& boxer) {
    const double regain =
        tuning.staminaRegenRate * boxer.staminaRegenRate * PugilistRegenMult(boxer);
    if (num::lt(boxer.stamina, boxer.maxStamina)) {
        // In a clinch, skill decides how fast he recovers. At 8 the factor is 1.12, better than
        // standing free; at 5 it is 0.7. States not named here, such as hurt or down, give nothing
        // back.
        if (inClinch(boxer))
            ease(boxer.stamina, boxer.maxStamina,
                 regain * boxer.effectiveSkill(staminaSkill) * 0.14);
        else if (boxer.state == BoxerState::free ||
                 (boxer.state == BoxerState::punch && !tuning.staminaLockAttacks))
            ease(boxer.stamina, boxer.maxStamina, regain);
    }
    // The ceiling is bounded first, because the next line uses it as a limit. Stamina doesn't fall
    // below 1.
    boxer.maxStamina = num::clamp(boxer.maxStamina, 1, 100);
    boxer.stamina = num::clamp(boxer.stamina, 1, boxer.maxStamina);
}

// The ropes push him back to the middle of the canvas.
static void stayInRing(pBoxer& boxer) {
    const Ref<oMatt> mat = first<oMatt>();
    const Rect floor = mat ? mat->box() : Rect{};
    if (at<oSolid>(boxer.x, boxer.y)) {
        // Without a mat there is no middle to aim at, so he is moved the way he faces.
        const int inwards =
            mat ? num::sign((floor.left + floor.right) / 2 - boxer.x) : boxer.facing;
        boxer.hspd = boxer.vspd = 0;
        boxer.pushForce = mat ? 2 * inwards : 1.8 * inwards - 0.1;
        boxer.x += 2 * inwards;
        return;
    }
    const auto rope = [&](double y) { return bool(at<oSolidTops>(boxer.x, y)); };
    const bool touchesNow = rope(boxer.y - 2) || rope(boxer.y + 2);
    // He has only just reached the rope: taking back the step is enough. If he touched it in the
    // last frame too, that would leave him stuck, so the loop below moves him off.
    if (touchesNow && !rope(boxer.yprevious - 2) && !rope(boxer.yprevious + 2)) {
        boxer.y = boxer.yprevious;
        return;
    }
    for (const int side : {-2, 2}) {
        if (!rope(boxer.y + side)) continue;
        // Without a mat the opponent's lane is the goal. Without an opponent either, the direction
        // is 0 and he stays where he is.
        const double middle = mat ? floor.top + 4 : boxer.opponent ? boxer.opponent->y : boxer.y;
        const int inwards = num::sign(middle - boxer.y);
        boxer.hspd = 0;
        boxer.vspd = 2 * inwards;
        boxer.pushForce = 0.1 * inwards;
        boxer.y += boxer.vspd;
    }
}

void pBoxer::onUpdate() {
    // Measured around act(), since that returns early in several places. In a pause the last
    // finished values stay.
    const double fromX = x, fromY = y;
    act();
    if (session.paused) return;
    movedX = x - fromX;
    movedY = y - fromY;
}

void pBoxer::act() {
    still = session.paused;
    if (!fighter) return;
    if (!fighterInitialised) firstFrame(*this);
    boundTally(*this);
    beatHeart(*this);
    if (session.paused) return;

    // The guard mends slowly: from 0 to the default 10 takes 1000 frames without a blow.
    blockAmount = num::clamp(blockAmount + 0.01, 0, blockInit);
    // Before action_control(), so that the state acts on the keys of this very frame.
    if (isHuman()) readKeys(*this);
    warnOfLowHealth(*this);
    if (exists<pDialogBox>()) {
        // While a dialog is open no punch may land, so all hit volumes go, the opponent's too. A
        // clinch freezes on its first picture; other states carry on.
        for (oHitbox& volume : all<oHitbox>()) volume.destroy();
        if (inClinch(*this)) {
            frame = 0;
            return;
        }
    }
    leaveStates(*this);

    action_control(*this);
    HitManager(*this);
    animation_control(*this);

    if (state == BoxerState::punch) {
        // A boxer who punches in a clinch does nothing else meanwhile. Such a punch stays out of
        // the statistics, even when it frees his opponent.
        if (opponent && inClinch(*opponent)) {
            statPunchPending = statPunchOpen = false;
            // Shuts the latch of countPunch(). If the opponent comes free before this punch is
            // over, it still isn't counted.
            doThrownCheck = true;
            return;
        }
        countPunch(*this);
    } else {
        doThrownCheck = false;
    }
    sway(*this);
    ease(yscale, 1, 0.065);
    mask = maskOf(*this);
    countDown(*this);
    // Loses a tenth in a frame: 2, 1.8, 1.62. It stands before stayInRing(), so a new push from
    // the ropes keeps its full strength for now.
    ease(pushForce, 0, 0.1);
    if (opponent) {
        faceOpponent(*this);
        yieldToWalker(*this);
    }
    const FacialDamage& face = facialDamage;
    cutOpen = num::ge(std::max({face.leftEye, face.rightEye, face.nose, face.lips}), damageThresh);
    // cutOpen follows the worst part of the face and can go back to false; this one stays true
    // once set.
    bledThisFight |= cutOpen;
    endCombos(*this);
    breathe(*this);
    // The get-up meter leaks in every frame, 0.2 by default, so 50 points are gone after 250
    // frames without effort.
    recoverCurrent = num::clamp(recoverCurrent - recoverResistance, 0, recoverTarget);
    hitpoints = num::clamp(hitpoints, 0, 100);
    // An inactive boxer is exempt, so the ropes don't hold him back.
    if (state != BoxerState::inactive) stayInRing(*this);
    // Last, so that it sees the place where the ropes have left him.
    PugilistWalkInPlace(*this);
}

// ---- End of the frame ----

// True in one frame of 31.
static bool isDue(bool& canChange, int& timer, int timerInit) {
    // The due frame itself doesn't count down. With an initial 30 that makes one due frame and 30
    // of waiting, hence 31. The flags start out true, so the first live frame is due.
    const bool due = canChange;
    canChange = false;
    if (!due && --timer <= 0) {
        canChange = true;
        timer = timerInit;
    }
    return due;
}

// Short-term endurance recovers by itself. While it is low the long-term one wears down; while it
// is high that one builds up.
static void keepEndurance(BoxerMeters& meters) {
    double &quick = meters.enduranceShort, &lasting = meters.enduranceLong;
    ease(quick, meters.enduranceMax,
         meters.enduranceRecoverRate * tuning.enduranceShortRecoveryRate);
    quick = num::clamp(quick, 0, 1);
    // Between the two thresholds the long-term value stands still. At 0.1, if that counts as low,
    // a due frame takes 0.0135 times the depletion factor.
    if (isDue(meters.canChangeEnduranceLongValue, meters.enduranceLongTimer,
              meters.enduranceLongTimerInit)) {
        if (num::le(quick, tuning.enduranceThresholdLow))
            lasting -= (0.2 - quick) * 0.135 * tuning.enduranceDepletionFactor;
        else if (num::ge(quick, tuning.enduranceThresholdHigh))
            lasting += (quick - 0.5) * 0.5 * tuning.enduranceRegenFactor;
    }
    lasting = num::clamp(lasting, 0, 1);
}

// The judges' impression of the moment fades. While it is low their opinion of the round sinks;
// while it is high that opinion rises.
static void keepPoints(BoxerMeters& meters) {
    double &now = meters.pointsShort, &lasting = meters.pointsLong;
    // Slow enough that a full impression takes about 130 frames to sink to 0.7, where it stops
    // raising the round.
    ease(now, 0, 0.00275);
    now = num::clamp(now, 0, 1);
    if (isDue(meters.canChangePointsLongValue, meters.pointsLongTimer,
              meters.pointsLongTimerInit)) {
        if (num::le(now, 0.3)) lasting -= (0.2 - now) * 0.1 * tuning.pointsDepletionFactor;
        if (num::ge(now, 0.7)) lasting += 0.0025;
    }
    lasting = num::clamp(lasting, 0.1, 1);
}

// The counts belong to the live bout, so endurance and points go on moving while a man is down.
// Without a match controller nothing is live.
static bool boutIsLive() {
    const Ref<pControl> control = first<pControl>();
    return control &&
           (control->state == MatchState::fighting || control->state == MatchState::countOne ||
            control->state == MatchState::countTwo);
}

void pBoxer::onEndUpdate() {
    if (session.paused) return;
    // Half of the hurt is forgotten after about 277 frames.
    ease(AIHurt, 0, 0.0025);
    AIHurt = num::clamp(AIHurt, 0, 1);
    if (boutIsLive()) {
        keepEndurance(*this);
        keepPoints(*this);
    }
    // The flag stays up for hbTimerInit frames, then drops and the timer is loaded for the next
    // time.
    if (createdHitbox && --hbTimer <= 0) {
        createdHitbox = false;
        hbTimer = hbTimerInit;
    }
    // The computer shoves again when it has stood free for long enough, a player by the clock.
    if (!canPush && (isHuman() || state == BoxerState::free) && --pushCooldown <= 0) {
        canPush = true;
        pushCooldown = pushCooldownInit;
    }
    if (state == BoxerState::free) {
        // Fades by 2.5 percent a frame, and only while he stands free. Going straight back into a
        // clinch therefore finds most of the old hold time still there.
        ease(clinchHoldTimer, 0, 0.025);
        clinchHoldTimer = num::clamp(clinchHoldTimer, 0, 100);
    }
    // A man who is held may shove at once, even in the middle of his cooldown.
    if (state == BoxerState::clinchHeld) canPush = true;
    // Easing alone would never quite reach zero, so a remainder of 0.05 or less is cut off.
    if (num::gt(hitshake, 0.05)) {
        ++shaketime;
        ease(hitshake, 0, 0.065);
    } else {
        hitshake = 0;
    }
    for (double* part : facialDamage.parts()) *part = num::clamp(*part, 0, 150);
    // What follows writes to his record, so it needs one; everything above works without.
    if (!fighter) return;
    InjuryUpdate(*fighter, injuryStatus, &injuryLowest);
    // Empty outside sparring. The peaks keep the worst value even if the injury itself eases
    // later.
    if (sparWearPeak) {
        sparWearPeak->head = std::max(sparWearPeak->head, injuryStatus.head);
        sparWearPeak->jaw = std::max(sparWearPeak->jaw, injuryStatus.jaw);
        sparWearPeak->body = std::max(sparWearPeak->body, injuryStatus.body);
    }
}

// ---- Contact ----

static void meet(pBoxer& boxer, pBoxer& other) {
    // They meet only within 8 px of lane. A clinch or a man on the canvas isn't pushed against,
    // and an inactive boxer isn't pushed.
    if (num::gt(std::abs(other.y - boxer.y), 8) || inClinch(other) ||
        other.state == BoxerState::down || boxer.state == BoxerState::inactive)
        return;
    // Both states change together, so there is no holder without a held man. The push below still
    // follows in this frame.
    if (boxer.state == BoxerState::dashIn && ShoveReaches(boxer)) {
        boxer.state = BoxerState::clinchHolder;
        other.state = BoxerState::clinchHeld;
    }
    // Boxers who touch push each other apart, less when one of them means to pass.
    const double distance = std::hypot(other.x - boxer.x, other.y - boxer.y);
    // On the very same spot there is no direction, so 1 stands in for a division by zero.
    const double along = distance > 0 ? (other.x - boxer.x) / distance : 1;
    if (boxer.crossSide != 0) {
        const bool passing = walksIn(boxer) || walksIn(other);
        const bool close = num::le(std::abs(other.x - boxer.x), 8);
        // Standing, they push with full strength; when one walks in, with 0.3 of it, and within 8
        // px not at all, so that he gets through. Using crossSide for the direction keeps the push
        // from turning over halfway.
        const double scale = !passing ? 1 : close ? 0 : 0.3;
        ease(boxer.pushForce, -boxer.crossSide * std::abs(along) * scale, 0.2);
    } else {
        ease(boxer.pushForce, -along, 0.2);
    }
    // Contact must not press him into a solid, so the push is dropped before it moves him.
    if (touching<oSolid>(boxer, boxer.x + boxer.pushForce, boxer.y)) boxer.pushForce = 0;
    boxer.x += boxer.pushForce;
}

void pBoxer::onCollision() {
    for (pBoxer& other : touching<pBoxer>(*this)) meet(*this, other);
    // Driven back against something solid, he stops there instead of sliding on into it.
    if ((state == BoxerState::backDash || state == BoxerState::hurt) && touching<oSolid>(*this))
        hspd = 0;
}

// ---- Picture ----

void pBoxer::onDraw() {
    // Without a record there are no layers to paint, so a plain figure in one colour stands in.
    // This comes before the pause test, so it is drawn in a pause too.
    if (!fighter) {
        draw::sprite(sBoxerMaster, frame, x, y - z,
                     {double(facing), yscale + height, rotation, rgb(202, 0, 167)});
        return;
    }
    if (session.paused) return;
    // The reflection goes first and the shadow next, so that the boxer himself is painted over
    // both.
    if (GfxReflectBegin(y + z + 1)) {
        BoxerDrawLayers(*this);
        GfxReflectEnd();
    }
    TapeSprite(sBoxerShadow, frame, x, y - z, facing, yscale + fighter->height, rotation, black,
               0.3);
    BoxerDrawLayers(*this);
}
