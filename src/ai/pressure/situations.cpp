/*
 * Decides how a pressure fighter handles particular spots: waiting to counter, chasing a late big
 * shot, escaping when tired, cutting you off and pushing when your health drops. The step
 * functions return true once a punch, hold or walk has taken the frame, and false to leave it to
 * others. PugilistPFDesperate and PugilistPFHealthPush answer a question instead and remember
 * their last answer. State lives in ai.pug, largely as clock times that are tested with before and
 * since, so the functions depend on being called as the fight goes on.
 */
#include "ai/pressure/situations.h"

#include <utility>

#include "ai/defence/notice.h"
#include "ai/family.h"
#include "ai/knowledge/cards.h"
#include "ai/knowledge/habits.h"
#include "ai/plans/identity.h"
#include "ai/pressure/craft.h"
#include "ai/pressure/early_ko.h"
#include "ai/pressure/intensity.h"
#include "ai/pressure/intents.h"
#include "ai/pressure/power_shots.h"
#include "ai/punching/openings.h"
#include "ai/ring/ring_sense.h"
#include "ai/ring/walk.h"
#include "ai/rules/injuries.h"
#include "ai/words.h"

using namespace pressure;

// ---- The counter trap ----

// A trap has no time limit of its own; its far-off end only tells it from the one before.
void setCounterTrap(Mind& ai) {
    ai.pug.pfTrapUntil = fromNow(ai, 1'000'000);
    // Remembers the last landing at the start, so that the step can tell when a newer one comes.
    ai.pug.pfTrapLand = ai.pug.pfLastLand;
}

static void endTrap(Mind& ai) {
    PugilistState& pug = ai.pug;
    // With -1 the step's before test fails and the trap is off. The intent goes back to pressure
    // only if it is still trap, so an intent chosen meanwhile survives.
    pug.pfTrapUntil = -1;
    pug.pfBackFrames = 0;
    pug.pfBackNeed = PugilistVary(ai.plan.backFootFrames);
    if (pug.pfIntent == PFIntent::trap) PugilistPFIntentSet(ai, PFIntent::pressure);
}

// You have stopped coming, or never came near enough. Keeps books.
static bool trapGoesCold(Mind& ai) {
    PugilistState& pug = ai.pug;
    // The end time doubles as the trap's identity: when it differs from trRef this is a new trap,
    // and its counters start over.
    if (pug.trRef != pug.pfTrapUntil) {
        pug.trRef = pug.pfTrapUntil;
        pug.trStart = pug.clock;
        pug.trCap = chance.between(60, 120);
        pug.trQuiet = 0;
        pug.trQuietNeed = chance.between(30, 60);
    }
    const bool youComeOn = num::gt(yourStepIn(ai), 0.2) || isPunching(ai.you);
    // One frame of coming on wipes out the quiet count. The cap of 60 to 120 frames runs
    // regardless, so even a busy opponent can't keep the trap open.
    pug.trQuiet = youComeOn ? 0 : pug.trQuiet + 1;
    return pug.trQuiet >= pug.trQuietNeed || since(ai, pug.trStart) >= pug.trCap;
}

static bool springsTrap(Mind& ai) {
    if (before(ai, ai.pug.pfTrapCool) || !youWalkIn(ai) || !hasShot(ai)) return false;
    // The wait is set before the roll, so a failed roll uses up the chance too and he doesn't roll
    // again on the next frame.
    ai.pug.pfTrapCool = fromNow(ai, PugilistVary(ai.plan.counterTrapGap));
    return roll(ai.plan.counterTrapHay) && comboTaken(ai, haymakerAndHook(ai));
}

bool PugilistPFCounterTrapStep(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (!before(ai, pug.pfTrapUntil) || pug.combo) return false;
    // Something has landed since the trap was set, so he goes over to the attack for about
    // turnFrames.
    if (pug.pfLastLand > pug.pfTrapLand) {
        endTrap(ai);
        pug.pfTurnUntil = fromNow(ai, PugilistVary(ai.plan.turnFrames));
        return false;
    }
    if (trapGoesCold(ai)) {
        endTrap(ai);
        // Puts trRef back to its starting value, so the next trap is sure to set up its own
        // counters.
        pug.trRef = PugSituations{}.trRef;
        return false;
    }
    if (springsTrap(ai)) return true;
    standGuarding(ai, false);
    if (closerThan(ai, ai.plan.closeRange) && !ropesAtHisBack(ai)) walkOut(ai);
    followLine(ai, 2);
    ai.me.planting = false;
    return walkTaken(ai);
}

// ---- Desperation ----

static bool isLosing(const Mind& ai, int lead) {
    // On a level score he counts as losing only while you walk him down and have outlanded him
    // enough. With desperateBehind at 5 and 10 landed, that takes 15 taken.
    const bool overrun =
        youWalkIn(ai) && ai.pug.roundTaken >= ai.pug.roundLanded + ai.plan.desperateBehind;
    return lead < 0 || (lead == 0 && overrun);
}

static bool hasNothingLeft(Mind& ai) {
    const double legs = ai.me.maxStamina;
    if (ai.pug.bLast || PugilistWaterLeft(ai) || num::gt(legs, ai.plan.desperateMax + 5))
        return false;
    const int lead = PugilistLead(ai);
    // Once desperate he stays so more easily than he got there. With desperateMax at 30 he starts
    // at 30 or less and carries on up to 35, and a level score is enough until he leads or has you
    // rocked.
    if (ai.pug.pfDesperateWas) return lead <= 0 && !isRocked(ai.you);
    return num::le(legs, ai.plan.desperateMax) && isLosing(ai, lead) && !PugilistPFRocked(ai);
}

bool PugilistPFDesperate(Mind& ai) {
    // The answer is stored as well as returned, because hasNothingLeft reads it on the next call.
    return PugilistPFStyle(ai) && (ai.pug.pfDesperateWas = hasNothingLeft(ai));
}

bool PugilistPFDesperateStep(Mind& ai) {
    if (ai.pug.combo || !PugilistPFDesperate(ai)) return false;
    if (!before(ai, ai.pug.pfDespCool) && hasShot(ai)) {
        // The gap starts before either punch is tried, so it is spent even if both are declined.
        ai.pug.pfDespCool = fromNow(ai, PugilistVary(ai.plan.desperateGap));
        return PugilistOverhand(ai) || comboTaken(ai, {haymakerOf(powerHand(ai))});
    }
    const double reach = PugilistOppReach(ai);
    goAlong(ai, wayIntoBand(ai, reach + 2, reach + 10, ropesAtHisBack(ai)));
    followLine(ai, 3);
    ai.me.blocking = within(ai, reach + 6);
    ai.me.ducking = ai.me.planting = false;
    return walkTaken(ai);
}

// ---- Caught out ----

static bool isCaughtTired(const Mind& ai) {
    const PugilistState& pug = ai.pug;
    const bool tired = staminaUnder(ai.me, 0.5) || num::lt(ai.me.maxStamina, 45);
    // pfCOHit holds the hit he has already answered, so one hit can't set him off twice.
    const bool justHit = since(ai, pug.lastHitClock) <= 30 && pug.lastHitClock != pug.pfCOHit;
    return tired && justHit && within(ai, ai.plan.clinchStart + 12) && youPunchedWithin(ai, 20) &&
           !pug.combo;
}

bool PugilistPFCaughtOut(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (PugilistEarlyKOStays(ai)) return false;
    // While an escape is running this block is passed over, and he keeps sliding to the side
    // chosen at its start.
    if (!before(ai, pug.pfCOUntil)) {
        if (!isCaughtTired(ai)) return false;
        pug.pfCOHit = pug.lastHitClock;
        // The hold is tried first, on a 0.65 roll and near your line. If it doesn't come off he
        // slides away for about 16 frames.
        if (roll(0.65) && nearLine(ai, ai.me.yThresh) && PugilistClinch(ai)) return true;
        pug.pfCOUntil = fromNow(ai, PugilistVary(16));
        pug.pfCOSide = PugilistRoomySide(ai);
    }
    ai.me.hspd = PugilistRopesBehind(ai) ? 0 : -ai.me.facing * ai.plan.walkSpeed;
    ai.me.vspd = ifLaneAllows(ai, pug.pfCOSide);
    return walksUnguarded(ai);
}

// ---- Cutting the ring off ----

static double gapAlong(const Mind& ai) { return std::abs(ai.you.x - ai.me.x); }

static bool youGoRound(const Mind& ai, double reach) {
    // A positive product means you are stepping farther from his line: with dy at 8 and a step of
    // 1 it is 8, with a step of -1 it is -8.
    const bool wider = yourStepAcross(ai) * ai.dy > 0 && num::gt(yourStepIn(ai), -0.2);
    const bool forward = !onLine(ai, 5) && num::gt(yourStepIn(ai), 0.3);
    return num::lt(gapAlong(ai), reach + 14) && (wider || forward);
}

static bool youGetPast(const Mind& ai, double reach) {
    return !onLine(ai, 13) && num::lt(gapAlong(ai), reach);
}

// Keeps books.
static bool mustCutOff(Mind& ai, double reach) {
    PugilistState& pug = ai.pug;
    const int delay = PugilistPerceiveFrames(ai);
    // The count rises while you go round and falls when you don't. With a delay of 10 he starts at
    // 10, and since it can fill to 20 he may go on for up to 20 frames after you stop.
    pug.pfAroundF = std::clamp(pug.pfAroundF + (youGoRound(ai, reach) ? 1 : -1), 0, 2 * delay);
    if (isPunching(ai.you) || youPunchedWithin(ai, 12) || pug.combo ||
        num::gt(gapAlong(ai), reach + 24))
        return false;
    if (pug.pfAroundOn) return pug.pfAroundF > 0;
    // Getting past him overrides the wait between cut-offs, but not the delay.
    return pug.pfAroundF >= delay && (!before(ai, pug.pfCutCool) || youGetPast(ai, reach));
}

static void startCutOff(Mind& ai) {
    PugilistState& pug = ai.pug;
    pug.pfCutStart = pug.clock;
    pug.pfCutLimit = chance.between(60, 120);
    pug.pfCutDir = yourStepAcross(ai) != 0 ? yourStepAcross(ai) : num::sign(ai.dy);
    pug.pfCutRev = 0;
    pug.pfStepOn = false;
    pug.pfPreGuard = -1;
}

static bool cutOffHasRunItsCourse(const Mind& ai, double reach) {
    // Time alone doesn't end it: both men must have been quiet for 60 frames and you must not be
    // getting past.
    const bool quiet = !youPunchedWithin(ai, 60) && since(ai, ai.pug.myPunchEndClock) > 60;
    return since(ai, ai.pug.pfCutStart) >= ai.pug.pfCutLimit && quiet && !youGetPast(ai, reach);
}

static bool goesBackToWork(Mind& ai) {
    ai.pug.pfAroundOn = false;
    // Emptied so that the next cut-off has to build up from nothing, on top of the wait.
    ai.pug.pfAroundF = 0;
    ai.pug.pfCutCool = fromNow(ai, chance.between(120, 180));
    return hasShot(ai, 5) && comboTaken(ai, roll(0.5) ? oneTwo : loneJab);
}

static bool throwsCheckHook(Mind& ai) {
    if (before(ai, ai.pug.pfCutHookCool) || !hasShot(ai)) return false;
    ai.pug.pfCutHookCool = fromNow(ai, PugilistVary(60));
    return roll(0.35 + 0.2 * PugilistPFTemperament(ai).aggr) &&
           comboTaken(ai, {{leftHook, bodyWith(0.25)}});
}

// When you turn back it takes him a moment to see it. Keeps books.
static int sideToCutOff(Mind& ai) {
    PugilistState& pug = ai.pug;
    // He starts across when more than about 3 off your line and goes on until within about 1. The
    // gap between the two limits keeps him from jittering.
    pug.pfCutYMove = pug.pfCutYMove ? !onLine(ai, 1) : !nearLine(ai, 3);
    const int wanted = pug.pfCutYMove ? num::sign(ai.dy) : 0;
    const bool youTurned = wanted != 0 && wanted == -pug.pfCutDir;
    // With 10 perceive frames he keeps the old side for nine frames of your turning and changes on
    // the tenth.
    if (youTurned && ++pug.pfCutRev < PugilistPerceiveFrames(ai)) return pug.pfCutDir;
    pug.pfCutRev = 0;
    if (wanted != 0) pug.pfCutDir = wanted;
    return wanted;
}

bool PugilistPFCutOff(Mind& ai) {
    PugilistState& pug = ai.pug;
    const double reach = PugilistOppReach(ai);
    // mustCutOff runs before the exchange stores anything, so it still reads the last frame's
    // pfAroundOn.
    const bool wasOn = std::exchange(pug.pfAroundOn, mustCutOff(ai, reach));
    if (!pug.pfAroundOn) return false;
    if (!wasOn) startCutOff(ai);
    if (cutOffHasRunItsCourse(ai, reach)) return goesBackToWork(ai);
    if (throwsCheckHook(ai)) return true;

    goAlong(ai, num::gt(gapAlong(ai), ai.plan.closeRange + 4) ? 1 : 0, 0.6);
    ai.me.vspd = ifLaneAllows(ai, sideToCutOff(ai));
    pug.vCapMul = 0.8;
    ai.me.ducking = false;
    return walksUnguarded(ai);
}

// ---- The health push ----

int PugilistPFHealthBand(double health) {
    // Each limit belongs to the worse band: 8 gives 3, 12 gives 2 and 25 gives 1.
    return num::le(health, 8) ? 3 : num::le(health, 15) ? 2 : num::le(health, 25) ? 1 : 0;
}

static void checkPushLater(Mind& ai) {
    ai.pug.pfPushCheckAt = fromNow(ai, PugilistVary(150));
    ai.pug.pfPushCheckHP = ai.you.hitpoints;
    ai.pug.pfPushCheckLand = ai.pug.pfLandTot;
}

static void considerPush(Mind& ai, int band) {
    PugilistState& pug = ai.pug;
    // A fresh band must be worse than the last one seen and worse than the one where a push last
    // failed. A retry skips both tests, but he has to be fit for either.
    const bool fresh = band > pug.pfPushSeenBand && band > pug.pfPushIgnore;
    const bool retry = band > 0 && pug.pfPushRetryAt != 0 && !before(ai, pug.pfPushRetryAt);
    const bool fit = num::lt(pug.pfLowRead, 0.5) && since(ai, pug.pfCaughtAt) >= 120;
    if (!(fresh || retry) || !fit) return;
    pug.pfPushOn = true;
    pug.pfPushBand = band;
    checkPushLater(ai);
    pug.pfPushCaught0 = pug.pfCaughtTot;
    pug.pfPushRetryAt = 0;
}

static bool pushHurtsYou(const Mind& ai) {
    return num::le(ai.you.hitpoints, ai.pug.pfPushCheckHP - 3);
}

// Keeps books.
static bool pushFails(Mind& ai, int band) {
    PugilistState& pug = ai.pug;
    // A worse band counts as progress, so the measuring starts again from your present health.
    if (band > pug.pfPushBand) {
        pug.pfPushBand = band;
        checkPushLater(ai);
    } else if (!before(ai, pug.pfPushCheckAt)) {
        // At 3 or less there is hardly enough health left to show a drop, so two landings since
        // the last check count instead.
        const bool landsOnEmpty =
            num::le(ai.you.hitpoints, 3) && pug.pfLandTot - pug.pfPushCheckLand >= 2;
        if (!pushHurtsYou(ai) && !landsOnEmpty) return true;
        checkPushLater(ai);
    }
    if (pug.pfCaughtTot - pug.pfPushCaught0 >= 3 && !pushHurtsYou(ai)) return true;
    return num::ge(pug.pfLowRead, 0.9) && band < 3;
}

bool PugilistPFHealthPush(Mind& ai) {
    PugilistState& pug = ai.pug;
    // Several callers in one frame get the same answer, and the books move on only at the first
    // call.
    if (std::exchange(pug.pfPushClock, pug.clock) == pug.clock) return pug.pfPushOn;
    const int band = PugilistPFHealthBand(ai.you.hitpoints);
    // Recovery reopens a band that was given up. With pfPushIgnore at 2, a rise to band 1 lowers
    // it to 1, and falling back into 2 is fresh again.
    if (band < pug.pfPushSeenBand) pug.pfPushIgnore = std::min(pug.pfPushIgnore, band);
    if (!pug.pfPushOn) {
        considerPush(ai, band);
    } else if (pushFails(ai, band)) {
        pug.pfPushOn = false;
        pug.pfPushIgnore = band;
        // After a failed push he waits about 1800 frames at this band, though a worse one can
        // start him sooner.
        pug.pfPushRetryAt = fromNow(ai, PugilistVary(1800));
    }
    pug.pfPushSeenBand = band;
    return pug.pfPushOn;
}
