/*
 * Starts his action: the walk from the bell, the foot feint and its payoff, the punishing of a
 * miss, the measuring hand, the clinch and the block. Some of these act at once through a
 * combination or a dash; others leave an intent, a timer or a flag in `ai.pug` to be acted on
 * later. The foot feint and the probe come in two halves, where the first stores what the second
 * judges. Punch IDs and clock stamps keep one event from being answered or learnt from twice.
 */
#include "ai/punching/openings.h"

#include <cmath>

#include "ai/decisions/intents.h"
#include "ai/decisions/walked_down.h"
#include "ai/defence/notice.h"
#include "ai/family.h"
#include "ai/knowledge/review.h"
#include "ai/knowledge/round_plan.h"
#include "ai/punching/combo_pick.h"
#include "ai/punching/combo_run.h"
#include "ai/punching/punch_words.h"
#include "ai/punching/your_state.h"
#include "ai/ring/dashes.h"
#include "ai/ring/moves.h"
#include "ai/ring/ring_sense.h"
#include "ai/ring/ropes.h"
#include "ai/ring/walk.h"
#include "ai/slick/reads.h"
#include "ai/words.h"

constexpr int framesToActOnIt = 45;  // the life of an intent that is set here

// ---- From the bell ----

static bool takesHisPlace(Mind& ai) {
    // Each call takes a frame off the timer, so a second call in the same frame would cut the
    // opening short.
    const bool outOfTime = --ai.pug.openTimer <= 0;
    // Multiplied by his facing, this is positive while the centre lies ahead of him and negative
    // once he has passed it, so overshooting also ends the walk.
    const double toCentre = (ringCentreX() - ai.me.x) * ai.me.facing;
    return within(ai, ai.plan.openRange) || num::le(toCentre, 8) || outOfTime;
}

static void chooseFirstMove(Mind& ai) {
    PugilistState& pug = ai.pug;
    const PlanRecord& plan = ai.plan;
    // The order must match the list of weights below; the third weight, for feints, falls to the
    // default case.
    enum { withJab, withFootFeint };
    switch (PugilistPick({plan.openJab, plan.openFootFeint, plan.openFeints})) {
        case withJab: pug.intent = Intent::jab; break;
        case withFootFeint: PugilistFootFeintStart(ai); break;
        default: pug.intent = Intent::feint; pug.feintChain = 1;
    }
    pug.intentTimer = framesToActOnIt;
    pug.thinkTimer = chance.real(plan.thinkMin, plan.thinkMax);
}

void openAsPressureFighter(Mind& ai) {
    // The place test stands last because it runs the timer down, which must happen only during the
    // opening and only for a PugilistPF boxer.
    if (ai.pug.opening && PugilistPF(ai) && takesHisPlace(ai)) ai.pug.opening = false;
}

bool PugilistOpeningStep(Mind& ai) {
    if (takesHisPlace(ai)) {
        ai.pug.opening = false;
        chooseFirstMove(ai);
        return false;
    }
    ai.me.hspd = ai.me.facing * ai.plan.walkSpeed;
    easeToLine(ai, keptInLane(ai.you.y), 0.2);
    return walkTaken(ai);
}

// ---- The foot feint ----

void PugilistFootFeintStart(Mind& ai) {
    PugilistState& pug = ai.pug;
    const PlanRecord& plan = ai.plan;
    pug.footTimer = 150;
    pug.footSteps = chance.between(plan.footStepsMin, plan.footStepsMax);
    // He steps in except in a study round, where half of these feints don't.
    pug.footIn = !(PugilistStudyRound(ai) && roll(0.5));
    pug.footHold = 0;
    pug.footSeen = -1;
    const int gap = chance.between(plan.footGapMin, plan.footGapMax);
    // The more he is studying, the further the wait moves towards its full stretch: with
    // `studyFootGap` at 2 and PugilistStudy at 0.5, a gap of 100 becomes 150.
    pug.footCooldown = int(std::ceil(gap * num::lerp(1, plan.studyFootGap, PugilistStudy(ai))));
    pug.intent = Intent::none;
    PugilistBaitStart(ai);
    // Added after PugilistBaitStart, so it lengthens the timer as that call leaves it.
    pug.baitTimer += 60;
}

static double blitzChance(Mind& ai) {
    double odds = ai.plan.blitzShare;
    if (PugilistSureTop(ai.pug.footBite) == FootBite::backedOff) {
        odds *= 2;
        PugilistUnlock(ai, "footBack", "you back off from its foot feints - it dashes in on you");
    }
    // Early in the fight the odds are quartered, after any doubling: a share of 0.3 becomes 0.6
    // when you back off, then 0.15.
    return !studyRoundsOver(ai) && !PugilistFeelOutOver(ai) ? odds * 0.25 : odds;
}

bool PugilistFootPayoff(Mind& ai) {
    PugilistState& pug = ai.pug;
    // Pays only while the feint's timer runs and its steps and hold are done. Clearing the timer
    // below makes it pay once.
    if (pug.footTimer <= 0 || pug.footSteps > 0 || pug.footHold > 0) return false;
    pug.footTimer = 0;
    // Still -1 from the start means that no reaction was noted, and that goes into the tally as
    // well.
    if (pug.footSeen == -1) PugilistTallyAdd(ai, pug.footBite, FootBite::nothing);
    if (!roll(ai.plan.footThrow)) return false;

    const double blitz = blitzChance(ai);
    // A dash that is refused falls through to the jab or the combination.
    if (ai.aligned && roll(blitz) && PugilistBlitzStart(ai)) return true;
    orderIntent(ai, roll(0.65) ? Intent::jab : Intent::combo, framesToActOnIt);
    // Asks which intent stands after `orderIntent`, not which one was drawn, before it fixes the
    // punches.
    if (pug.intent == Intent::combo) pug.forced = Combo{{jab}, {straight}};
    return false;
}

bool PugilistBlitzStart(Mind& ai) {
    if (!staminaOver(ai.me, ai.plan.extraStamina) || !PugilistDashIn(ai)) return false;
    // These are set only once the dash has begun, so a refusal leaves them as they were.
    ai.pug.dashPick = false;
    ai.pug.blitz = true;
    return true;
}

// ---- Making you pay ----

static Combo punishment(Mind& ai) {
    if (isRocked(ai.you)) return PugilistLevelCombo(ai, PugilistSlickStyle(ai));
    return PugilistOppHurt(ai) ? PugilistPickFinish(ai) : PugilistPickCombo(ai, 0, 1);
}

static bool punishesFromHere(Mind& ai) {
    // The flag is up only while the answer is weighed and started, and has to come down again
    // before the return. While he keeps studying he doesn't pick a full punishment; he throws
    // PugilistStudyPunches, and only from outside close quarters.
    ai.pug.punishGo = true;
    const bool opensUp = PugilistSlickFeelOutOpen(ai);
    const bool keepsStudying = PugilistStudyRound(ai) && !PugilistOppHurt(ai) && !opensUp;
    if (!keepsStudying) PugilistStartCombo(ai, punishment(ai));
    ai.pug.punishGo = false;
    return !keepsStudying || (!atCloseQuarters(ai) && comboTaken(ai, PugilistStudyPunches(ai)));
}

static bool dashesAfterMiss(Mind& ai) {
    if (canReachYou(ai) || !ai.aligned || !isADashAway(ai)) return false;
    if (!studyRoundsOver(ai) || !PugilistDashIn(ai)) return false;
    // The miss is marked as used only after the dash starts, so a refused dash can be tried again.
    ai.pug.whiffPunishedID = ai.you.attackID;
    return true;
}

bool PugilistPunishOpen(Mind& ai) {
    const bool missed = PugilistOppWhiffed(ai);
    // Reeling counts once his perception delay has passed since `oppFreeClock`; for a miss,
    // PugilistOppWhiffed makes its own check of what he has seen.
    const bool seenReeling =
        isReeling(ai.you) && since(ai, ai.pug.oppFreeClock) >= PugilistPerceiveFrames(ai);
    if (!missed && !seenReeling) return false;
    // Out of reach or off the line, only a miss is worth a dash; a reeling man is left to other
    // rules.
    if (!canReachYou(ai) || !onPunchingLine(ai)) return missed && dashesAfterMiss(ai);
    if (missed) ai.pug.whiffPunishedID = ai.you.attackID;
    return punishesFromHere(ai);
}

// ---- The measuring hand ----

bool PugilistProbeStart(Mind& ai) {
    pBoxer& me = ai.me;
    // Checked before anything changes, so a refusal costs no stamina and leaves his stance alone.
    if (!staminaOver(me, ai.plan.probeStaminaMin) || !PugilistAfford(ai, MoveKind::probe))
        return false;
    me.stamina -= 10;
    me.measure = me.planting = true;
    me.blocking = me.ducking = false;
    me.measureDistance = 23;
    me.measureTimer = me.measureTimerInit;
    me.measurePhase = 0;
    me.frame = 0;
    ai.pug.probeTimer = chance.between(ai.plan.probeMin, ai.plan.probeMax);
    // The stamp against which PugilistProbeEnd compares later hits and punches.
    ai.pug.skProbeAt = ai.pug.clock;
    return true;
}

// A probe is worth it when it draws a punch, and not when that punch lands.
void PugilistProbeEnd(Mind& ai) {
    PugilistState& pug = ai.pug;
    ai.me.measure = ai.me.planting = false;
    pug.probeTimer = 0;
    // Zero means that there is no probe to judge, so a second call doesn't learn twice.
    if (pug.skProbeAt <= 0) return;
    const bool wasHit = pug.lastHitClock >= pug.skProbeAt;
    const bool drewPunch = pug.lastOppPunchClock >= pug.skProbeAt;
    // Being hit is tested first: a probe that drew a punch which landed pulls towards -1, not 0.6.
    // One that drew nothing pulls back to 0.
    moveToward(pug.skProbeLearn, wasHit ? -1 : drewPunch ? 0.6 : 0, 0.35);
    pug.skProbeLearn = num::clamp(pug.skProbeLearn, -0.8, 1.5);
    pug.skProbeAt = 0;
}

void PugilistQuietTick(Mind& ai) {
    ai.pug.probeQuiet = isFree(ai.you) && stoodStill(ai.you, 0.3) ? ai.pug.probeQuiet + 1 : 0;
}

// ---- Holding and catching ----

bool PugilistClinch(Mind& ai) {
    if (ai.match.clinchAmount[mySide(ai)] >= PugilistClinchCap(ai) || PugilistLivePunch(ai))
        return false;
    leaveStance(ai);
    ai.me.state = BoxerState::clinchAttempt;
    ai.me.frame = 0;
    ai.me.hspd = ai.me.facing;
    // The share of the distance that lies across the ring: 6 out of 30 gives 0.2. At distance zero
    // it avoids the division.
    ai.me.vspd = ai.d > 0 ? ai.dy / ai.d : 0;
    return true;
}

void PugilistBlock(Mind& ai, bool parry, bool low) {
    // Must come first, because it clears `blocking`, which the next line sets.
    leaveStance(ai);
    ai.me.blocking = true;
    ai.me.ducking = ai.pug.catchLow = low;
    ai.me.parryTimer = parry ? ai.me.parryTimerInit : 0;
    ai.pug.catchID = ai.you.attackID;
}
