/*
 * Brings a boxer's knowledge up to date once per call, before or apart from any decision.
 * PugilistObserve builds a short-lived Mind around him; what must last from frame to frame stands
 * in ai.pug. First come his own books: the clock, breath, guard, feet, bell and the end of the
 * bout. Then he watches the opponent and feeds the tallies of habits. Many steps compare the
 * present with a value kept from the last frame and then overwrite it, so a step that is skipped,
 * repeated or moved can miss a change or count it twice.
 */
#include "ai/knowledge/observe.h"

#include <algorithm>

#include "ai/balanced/work.h"
#include "ai/defence/lapse.h"
#include "ai/defence/notice.h"
#include "ai/defence/step_in.h"
#include "ai/defence/straight_runs.h"
#include "ai/family.h"
#include "ai/hooks.h"
#include "ai/knowledge/cards.h"
#include "ai/knowledge/his_corner.h"
#include "ai/knowledge/hits_taken.h"
#include "ai/knowledge/memory.h"
#include "ai/knowledge/mode.h"
#include "ai/knowledge/round_plan.h"
#include "ai/knowledge/watches.h"
#include "ai/pressure/early_ko.h"
#include "ai/pressure/hunts.h"
#include "ai/punching/return_fire.h"
#include "ai/punching/your_state.h"
#include "ai/ring/ring_sense.h"
#include "ai/rules/fight_rules.h"
#include "ai/rules/perks.h"
#include "ai/slick/character.h"
#include "ai/slick/idle_ladder.h"
#include "ai/slick/reads.h"
#include "ai/words.h"
#include "engine/world.h"
#include "match/control.h"
#include "match/flow/corner_kits.h"

// ---- Himself ----

// A computer boxer with a mind of his own counts his own punches.
static void countPunchesThrown(Mind& ai) {
    PugilistPunchTick(ai.me);
    // An opponent with a mind counts his own when his turn comes; counting them here too would
    // double them.
    if (ai.you.controller != Controller::computer || !ai.you.pug) PugilistPunchTick(ai.you);
}

static void trackTheFight(Mind& ai) {
    CornerCPUKitPugilist(*first<oControl>(), mySide(ai));
    PugilistWorkStep(ai);
    PugilistOpeningTrack(ai);
    PugilistOpenStep(ai);
    PugilistEarlyKOClear(ai);
    PugilistEarlyKOBreather(ai);
    PugilistReturnFireTrack(ai);
    // It is only ever set here, so one bad moment marks the round even after he has recovered.
    if (isRocked(ai.me) || ai.me.isDown()) ai.pug.roundRocked = true;
    PugilistFlinchStep(ai);
    countPunchesThrown(ai);
}

// A bully does this in his own chain.
static void trackAsABoxer(Mind& ai) {
    if (!ai.hasPlan || PugilistPFStyle(ai)) return;
    PugilistPFEntryTrack(ai);
    PugilistPFStillTrack(ai);
    if (PugilistSlickStyle(ai)) PugilistSlickPaceStep(ai);
    if (PugilistSkDef(ai)) PugilistSlickIdleLadder(ai);
}

static void shakeOffKnockdown(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (ai.me.isDown()) {
        pug.wasDown = true;
        pug.shaky = 0;
    } else if (pug.wasDown && isFree(ai.me)) {
        pug.wasDown = false;
        pug.shaky = 600;
    } else {
        countDown(pug.shaky);
    }
}

static void forgetEndedClinch(Mind& ai) {
    // A punch thrown out of a clinch keeps the clinch's times while it lasts. Otherwise -1 means
    // that there is no such clinch.
    if (isPunching(ai.me) && ai.me.wasClinching) return;
    if (ai.me.state != BoxerState::clinchHeld) ai.pug.clinchHeldAt = -1;
    if (ai.me.state != BoxerState::clinchHolder) ai.pug.clinchHoldStart = -1;
}

// The share of a small loss of breath that he really pays.
static double drainOfHisPlan(Mind& ai) {
    const PlanRecord& plan = ai.plan;
    if (PugilistPFKO(ai)) return plan.perkDrain.value_or(1);
    if (plan.perkDrain && PugilistPFFade(ai) > 0) return fadedPerk(ai, *plan.perkDrain);
    const int round = ai.match.currentRound, rounds = PugilistRounds();
    // At most the last third counts as late. With 12 rounds and lateRounds of 5, the smaller
    // number is 4, so it begins with round 9.
    const bool late = round > 1 && round > rounds - std::min(plan.lateRounds, rounds / 3);
    return PugilistDrovik(ai) && late ? plan.lateDrain : 1;
}

static void soften(double& meter, double& before, double drain, double bigLoss) {
    const double loss = before - meter;
    // Part of a small loss is given back: from 80 to 70 with a drain of 0.6, he gets 4 back and
    // stands at 74. Gains and losses of bigLoss or more pass untouched.
    if (num::gt(loss, 0) && num::lt(loss, bigLoss)) meter += loss * (1 - drain);
    // The softened value is kept, so what was given back is not taken for a change in the next
    // frame.
    before = meter;
}

static void saveBreath(Mind& ai) {
    double drain = drainOfHisPlan(ai);
    const double huntDrain = PugilistBloodShare(ai.me);
    // The lower of the two applies and they are not multiplied: 0.8 and 0.7 give 0.7.
    if (num::lt(huntDrain, 1)) drain = std::min(drain, huntDrain);
    soften(ai.me.stamina, ai.pug.stamLast, drain, 40);
    soften(ai.me.enduranceShort, ai.pug.enduLast, drain, 0.3);
}

static void feelOwnHands(Mind& ai) {
    PugilistState& pug = ai.pug;
    const pBoxer& me = ai.me;
    if (me.blocking != pug.blockWas)
        (me.blocking ? pug.blockStartClock : pug.blockEndClock) = pug.clock;
    pug.blockWas = me.blocking;
    // This is written only while the guard is up, so afterwards it still tells how low the last
    // one was.
    if (me.blocking) pug.blockLowWas = me.ducking;
}

static void feelOwnFeet(Mind& ai) {
    const bool walks = ai.me.sprite == ai.me.spriteMove;
    if (walks != ai.pug.sprMoveWas) ai.pug.sprChangeClock = ai.pug.clock;
    ai.pug.sprMoveWas = walks;
}

static void noteWhatHeIsDoing(Mind& ai) {
    PugilistState& pug = ai.pug;
    pug.preState = pug.curState;
    pug.curState = ai.me.state;
    const bool onTheMove = std::max({pug.footTimer, pug.preyTimer, pug.handsTimer, pug.evadeTimer,
                                     pug.leanTimer, pug.lateralTimer}) > 0;
    // Being busy in any of these ways moves the mark along, so the clock less lastActClock is how
    // long he has stood idle.
    if (!isFree(ai.me) || ai.me.measure || pug.combo || onTheMove) pug.lastActClock = pug.clock;
    if (!isPunching(ai.me)) pug.feint = false;
    if (ai.me.state == BoxerState::hurt) pug.feintBlock = 0;
}

// ---- The bout ----

// The round's number rises at the bell that ends one.
static void hearTheBell(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (ai.match.currentRound == pug.round) return;
    pug.cnOhRound = 0;
    // The review runs while pug.round still holds the old number; the new one is taken over after
    // it.
    PugilistRoundReview(ai);
    pug.round = ai.match.currentRound;
    pug.sbLastGo = pug.clock;
    pug.roundPlanDue = true;
}

static void rememberTheBout(Mind& ai) {
    // The bout stays over for many frames, and storing it again would raise the count of meetings
    // and blend it in twice.
    if (!MatchState::isOver(ai.match.state) || ai.pug.fightStored) return;
    ai.pug.fightStored = true;
    PugilistMemoryStore(ai);
}

// ---- The two of them ----

static void countYourTrouble(Mind& ai) {
    PugilistState& pug = ai.pug;
    // Only the change is counted, so a man who lies there for 300 frames is one knockdown. The
    // hurts below work the same way.
    if (ai.you.isDown() && !pug.bOppDown) ++pug.bDowns;
    pug.bOppDown = ai.you.isDown();
    if (isRocked(ai.you) && !pug.bOppHurt) ++pug.bHurts;
    pug.bOppHurt = isRocked(ai.you);
}

static void comparePace(Mind& ai) {
    PugilistState& pug = ai.pug;
    // Both paces fade a little in each frame and lose half in about 210, so they tell of recent
    // work. A new attackID adds 1 once, however long the punch lasts.
    pug.oppPace *= 0.9967;
    pug.myPace *= 0.9967;
    if (isPunching(ai.you) && ai.you.attackID != pug.paceOppID) {
        pug.paceOppID = ai.you.attackID;
        ++pug.oppPace;
    }
    if (isPunching(ai.me) && ai.me.attackID != pug.paceMyID) {
        pug.paceMyID = ai.me.attackID;
        ++pug.myPace;
        pug.myPunchStart = pug.clock;
    }
}

static void weighLandings(Mind& ai) {
    PugilistState& pug = ai.pug;
    const double yourCount = PugilistYouLandedCount(ai);
    pug.cnNet *= 0.996;
    if (PugilistLandedSince(ai, pug.cnOppHP, pug.cnOppL)) ++pug.cnNet;
    // Lost hitpoints or a higher count each show that he was hit, but together they still cost 1.
    // If both men land in the same frame, the two steps cancel out.
    if (num::lt(ai.me.hitpoints, pug.cnOwnHP) || num::gt(yourCount, pug.cnOwnL)) --pug.cnNet;
    pug.cnOppHP = ai.you.hitpoints;
    pug.cnOwnHP = ai.me.hitpoints;
    pug.cnOppL = PugilistLandedCount(ai);
    pug.cnOwnL = yourCount;
}

static void judgeCutOffJab(Mind& ai) {
    PugilistState& pug = ai.pug;
    // -1 means that nothing waits to be judged. The mark is cleared first, so each try is judged
    // once.
    if (pug.skCutEval == -1 || before(ai, pug.skCutEval)) return;
    pug.skCutEval = -1;
    const bool wasHit = pug.roundTaken > pug.skCutTk0;
    // Having been hit outweighs having landed. The lesson moves a quarter of the way to the
    // outcome: from 0, a success gives 0.25, and a hit after that brings it to about -0.06.
    const double outcome = wasHit                                               ? -1
                           : PugilistLandedSince(ai, pug.skCutHP0, pug.skCutL0) ? 1
                                                                                : -0.3;
    pug.skRetLearn = num::clamp(num::lerp(pug.skRetLearn, outcome, 0.25), -1, 1);
}

// When he is free, the chain notices your punches.
static void noticeWhileBusy(Mind& ai) {
    if (isFree(ai.me) || !bothAreFighting(ai)) return;
    PugilistNotice(ai);
    countDown(ai.pug.reactTimer);
}

// A punch is judged when it ends, or when the next one begins.
static void followOwnPunch(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (isPunching(ai.me) && ai.me.attackID == pug.myAttackID) return;
    // The last punch is judged before the values below are overwritten, because they describe the
    // moment when it began.
    PugilistMyPunchJudge(ai);
    if (!isPunching(ai.me)) return;
    pug.myAttackID = ai.me.attackID;
    ++pug.pfThrown;
    pug.myPunchOpen = true;
    pug.myPunchHP = ai.you.hitpoints;
    pug.myPunchL0 = PugilistLandedCount(ai);
    pug.myPunchBlock = ai.you.blockAmount;
    pug.defSeen = -1;
    pug.defWatch = isAtCloseQuarters(ai);
}

static void countRopeFrames(Mind& ai) {
    if (isAtCloseQuarters(ai) && ropesWithin(ai, 32)) ++ai.pug.roundRopeFrames;
}

static void noteYourState(Mind& ai) {
    if (isFree(ai.you) && ai.pug.oppPrevState != BoxerState::free)
        ai.pug.oppFreeClock = ai.pug.clock;
    // Kept last, or the change to free could not be seen above.
    ai.pug.oppPrevState = ai.you.state;
}

// ---- A frame ----

static void keepHisOwnBooks(Mind& ai) {
    const bool fightIsOn = ai.match.state == MatchState::fighting;
    if (fightIsOn) trackTheFight(ai);
    ++ai.pug.clock;
    // Outside the fighting the mark moves with the clock, so a break does not count as time that
    // he let pass.
    if (!fightIsOn) ai.pug.sbLastGo = ai.pug.clock;
    PugilistArmTrack(ai);
    trackAsABoxer(ai);
    PugilistOppBleedWatch(ai);
    countYourTrouble(ai);
    shakeOffKnockdown(ai);
    forgetEndedClinch(ai);
    saveBreath(ai);
    hearTheBell(ai);
    rememberTheBout(ai);

    comparePace(ai);
    feelOwnHands(ai);
    feelOwnFeet(ai);
    if (PugilistDrovik(ai)) {
        PugilistDrovikCounterEval(ai);
        weighLandings(ai);
    }
    judgeCutOffJab(ai);
    // This comes at the end, so the steps above it still find the last frame's state in curState.
    noteWhatHeIsDoing(ai);
}

// He guesses a punch before he counts it, so a guess rests on your earlier ones alone.
static void watchYou(Mind& ai) {
    noticeWhileBusy(ai);
    // The answer is kept for the whole frame, because several watchers below need to know whether
    // a new punch has begun.
    const bool youPunched = countYourPunch(ai);
    if (!youPunched) watchAfterExchange(ai);
    if (PugilistPFStyle(ai) || PugilistDrovik(ai)) PugilistBullyHuntTrack(ai);
    feelHits(ai);

    followOwnPunch(ai);
    watchYourDefence(ai);
    countRopeFrames(ai);
    watchSetUp(ai);
    noteYourState(ai);
    if (!youPunched) watchAfterLanding(ai);
    watchYouOnRopes(ai, youPunched);
    watchYouHurtOrTired(ai);
    watchYourPressure(ai);
    watchYourGuardGoUp(ai);
    watchForCounter(ai, youPunched);
    watchStandOff(ai);
}

void PugilistObserve(pBoxer& boxer) {
    if (!boxer.opponent) return;
    // The lasting state must exist before a Mind is built on it. Without an opponent there is
    // nothing to observe, and neither is made.
    PugilistInit(boxer);
    Mind ai(boxer);
    keepHisOwnBooks(ai);
    watchYou(ai);
}
