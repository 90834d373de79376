/*
 * Runs the small per-frame bookkeeping that his later choices read from ai.pug: cooldowns,
 * estimates that fade or recover, and short watches on what you do. PugilistTick calls the steps
 * in a fixed order, and PugilistNotice comes before the steps that drop, count or judge.
 */
#include "ai/decisions/upkeep.h"

#include "ai/defence/notice.h"
#include "ai/pressure/early_ko.h"
#include "ai/pressure/intents.h"
#include "ai/pressure/power_shots.h"
#include "ai/punching/ropes_work.h"
#include "ai/ring/moves.h"
#include "ai/ring/ring_sense.h"
#include "ai/words.h"

static void judgeEscapeRun(Mind& ai) {
    PugilistState& pug = ai.pug;
    // A run is judged once, in the first tick after its timer ends. It counts as a failed try only
    // if he is still pinned and evadeOut is not set.
    if (!pug.evadeRunning || pug.evadeTimer > 0) return;
    pug.evadeRunning = false;
    if (isPinned(ai) && !pug.evadeOut) ++pug.escapeTries;
}

static void feelOwnGuard(Mind& ai) {
    PugilistState& pug = ai.pug;
    // Two limits keep this from flickering: it starts when his guard falls below ownGuardShare and
    // ends only when the guard is back at guardResetUntil of its full value.
    if (pug.guardReset) {
        pug.guardReset = num::lt(ai.me.blockAmount, ai.me.blockInit * ai.plan.guardResetUntil);
    } else if (!guardOver(ai.me, ai.plan.ownGuardShare)) {
        pug.guardReset = true;
        pug.guardResetRoll = 0;
    }
}

static void waitForNextFlurry(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (num::le(pug.flurryCool, 0)) return;
    const double hurry = pug.bLast || isRocked(ai.you) ? 1.5 : 1;
    pug.flurryCool -= hurry * (PugilistFastStart(ai) ? 1.35 : 1);
    // Gives part of the step back. With a cautiousMult of 2 a plain step of 1 shrinks to 0.5, so
    // the wait lasts twice as long.
    if (PugilistPFCautious(ai)) pug.flurryCool += 1 - 1 / ai.plan.cautiousMult;
}

static void dropWhatIsOver(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (num::lt(pug.oppPush, ai.plan.pushedShare) && pug.evadeTimer <= 0)
        pug.pushAnswer = PushAnswer::none;
    if (pug.guarding && youHavePunched(ai) && !youPunchedWithin(ai, 2 * ai.plan.guardHoldFrames))
        pug.guarding = pug.guardSawPunch = false;
    if (pug.ropesWork && !pug.combo && !PugilistRopesOffence(ai)) pug.ropesWork = false;
}

// A man who is being hit can neither study nor rest.
static void feelRush(Mind& ai) {
    PugilistState& pug = ai.pug;
    countDown(pug.rushTimer);
    const bool easyRound =
        ai.match.currentRound <= ai.plan.studyRounds || pug.roundPlan == RoundPlan::rest;
    if (easyRound && num::ge(pug.hitsRecent, ai.plan.studyRushHits))
        pug.rushTimer = ai.plan.studyRushFrames;
}

static void watchCutOff(Mind& ai) {
    PugilistState& pug = ai.pug;
    // Passes only in the tick in which the watch reaches 0, so each watch adds one entry. A move
    // of less than 4 either way counts as staying.
    if (pug.cutWatch <= 0 || --pug.cutWatch > 0) return;
    const double moved = ai.you.y - pug.cutStartY;
    const int way = moved < 0 ? CutOff::up : CutOff::down;
    PugilistTallyAdd(ai, pug.cutOff, num::lt(std::abs(moved), 4) ? CutOff::stayed : way);
}

// When you get on a roll he slows the fight down and goes back to the centre.
static void breakYourMomentum(Mind& ai) {
    PugilistState& pug = ai.pug;
    pug.oppMomentum *= ai.plan.momentumDecay;
    if (pug.slowTimer > 0) {
        --pug.slowTimer;
    } else if (num::ge(pug.oppMomentum, ai.plan.momentumBreak) && !PugilistMarnuStart(ai)) {
        pug.slowTimer = PugilistVary(ai.plan.momentumFrames);
        // Cleared so that the same run of yours cannot set off a second slowdown when this one
        // ends.
        pug.oppMomentum = 0;
        pug.centerTimer = PugilistVary(ai.plan.resetFrames);
    }
}

// A guard counts once it has stood at one level for as long as he needs to see it.
static void watchYourGuard(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (!ai.you.blocking) {
        pug.oppGuardFrames = 0;
        return;
    }
    if (ai.you.ducking != pug.oppGuardLow) pug.oppGuardFrames = 0;
    pug.oppGuardLow = ai.you.ducking;
    // Equality, not "at least", so a guard held on is counted once; dropping it or changing level
    // starts anew. Both tallies fade first: 2 high and 1 low become 2.7 and 0.85 after a high
    // guard.
    if (++pug.oppGuardFrames != PugilistPerceiveFrames(ai)) return;
    pug.ghHigh *= 0.85;
    pug.ghLow *= 0.85;
    ++(pug.oppGuardLow ? pug.ghLow : pug.ghHigh);
}

static void countAllDown(std::initializer_list<int*> timers) {
    for (int* const timer : timers) countDown(*timer);
}

void PugilistTick(Mind& ai) {
    PugilistState& pug = ai.pug;
    pug.chainWaiting = false;
    judgeEscapeRun(ai);
    feelOwnGuard(ai);
    PugilistNotice(ai);
    PugilistPinUpdate(ai);
    if (!isCloseToRopes(ai)) pug.rsTries = 0;
    // His estimate of your guard creeps back by 0.01 a tick and stops at your full guard, so 0.5
    // takes 50 ticks.
    pug.guardEst = std::min(pug.guardEst + 0.01, ai.you.blockInit);

    countAllDown({&pug.evadeCool, &pug.trapCooldown, &pug.clinchCooldown, &pug.weaveCool});
    waitForNextFlurry(ai);
    countAllDown({&pug.pfPushCool, &pug.pfMid, &pug.pfJabCool, &pug.pfTimeCool, &pug.expectTimer});
    dropWhatIsOver(ai);

    pug.studyFar = within(ai, ai.plan.dashInMax) ? 0 : pug.studyFar + 1;
    feelRush(ai);
    pug.oppStill = isFree(ai.you) && stoodStill(ai.you, 0.3) ? pug.oppStill + 1 : 0;
    countAllDown({&pug.idleAttackCool, &pug.circleTimer, &pug.footCooldown, &pug.huntCooldown,
                  &pug.ropeRetry, &pug.keepOffCool, &pug.preyCool});

    watchCutOff(ai);
    breakYourMomentum(ai);
    watchYourGuard(ai);
    endPivotsUnlessHunted(ai);
}
