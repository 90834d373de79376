/*
 * Settles how he answers pressure and your usual defence, and tells whether punches belong to one
 * chain. Under pressure PugilistTurnDue picks one answer and keeps it in pug.pushAnswer;
 * PugilistKeepOff acts only if that answer is keepOff. PugilistBeatDefence turns the tally of your
 * defences into a combo, and the chain checks compare clocks kept in ai.pug.
 */
#include "ai/decisions/walked_down.h"

#include "ai/hooks.h"
#include "ai/knowledge/review.h"
#include "ai/knowledge/round_plan.h"
#include "ai/punching/openings.h"
#include "ai/ring/escape.h"
#include "ai/ring/moves.h"
#include "ai/ring/ring_sense.h"
#include "ai/ring/ropes.h"
#include "ai/ring/walk.h"
#include "ai/words.h"

// ---- Being walked down ----

bool isWalkedDown(const Mind& ai) {
    return num::ge(ai.pug.oppPush, ai.plan.pushedShare) && within(ai, ai.plan.dashInMax);
}

static bool isCircling(const Mind& ai) { return ai.pug.lateralTimer > 0 || ai.pug.circleTimer > 0; }

static double turnWeight(Mind& ai) {
    if (!PugilistCanCross(ai) || !shortOfRoom(ai, 25)) return 0;
    return ai.plan.wPushTurn * (ai.pug.adjMove ? 1.5 : 1) * ai.answers.circle;
}

static double shellWeight(const Mind& ai, bool canTurn) {
    // No shell behind a worn guard, nor when room is short and he can turn instead. Ropes close by
    // cut it to a quarter.
    if (!guardOver(ai.me, ai.plan.ownGuardShare) || (canTurn && shortOfRoom(ai))) return 0;
    return ai.plan.wPushShell * ai.answers.shell * (ropesWithin(ai, ai.plan.ropeSense) ? 0.25 : 1);
}

static double keepOffWeight(Mind& ai) {
    const double weight = ai.plan.wPushKeepOff * ai.pug.styleM.jab;
    const int lands = PugilistSureTop(ai.pug.keepOffWork);
    if (lands == Habit::yes) return weight * ai.plan.keepOffWorks;
    if (lands != Habit::no) return weight;
    PugilistUnlock(ai, "keepOffNo",
                   "you slip and counter its keep-off jab - it switches and probes instead");
    return weight * ai.plan.keepOffFails;
}

bool PugilistTurnDue(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (isPinned(ai)) return false;
    if (!isWalkedDown(ai)) {
        pug.pushAnswer = PushAnswer::none;
        return false;
    }
    if (ai.answers.finish || pug.opening || isCircling(ai)) return false;

    // Running short of room overrides a shell or keep-off already chosen, as long as he can cross.
    if (shortOfRoom(ai) && pug.pushAnswer != PushAnswer::turn && PugilistCanCross(ai))
        pug.pushAnswer = PushAnswer::turn;
    if (pug.pushAnswer == PushAnswer::none) {
        const double turn = turnWeight(ai);
        // The drawn position is cast straight to PushAnswer, so the weights must stand in the
        // order of that enum. The answer then holds until the pressure ends or room runs short.
        pug.pushAnswer =
            PushAnswer(PugilistPick({turn, shellWeight(ai, turn > 0), keepOffWeight(ai)}));
        pug.pushShellTimer = PugilistVary(ai.plan.pushShellFrames);
    }
    return pug.pushAnswer == PushAnswer::turn;
}

static Combo keepOffPunches() {
    // The limits add up: 20 percent double jab, 15 percent jab and straight, 10 percent feint and
    // jab, and a single jab for the other 55.
    const double luck = chance.real(0, 1);
    if (luck < 0.2) return {{jab}, {jab}};
    if (luck < 0.35) return {{jab}, {straight, Level::open}};
    if (luck < 0.45) return {feintOf(jab), {jab}};
    return {{jab}};
}

void PugilistKeepOff(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (pug.pushAnswer != PushAnswer::keepOff || pug.keepOffCool > 0) return;
    if (pug.combo || pug.intent != Intent::none || PugilistLivePunch(ai)) return;
    if (!within(ai, ai.plan.punchRange + 12) || !hasBreathToPunch(ai)) return;
    const Combo punches = keepOffPunches();
    orderCombo(ai, punches, 30, chance.oneOf({ComboExit::leave, ComboExit::angleOut}));
    pug.keepOffJudge = true;
    pug.keepOffCool = chance.between(ai.plan.keepOffGapMin, ai.plan.keepOffGapMax);
}

// Pressed against the near or far ropes he gets past you, or at least back into the lane.
bool PugilistLaneSqueeze(Mind& ai) {
    if (!within(ai, ai.plan.punchRange + 8) || isCircling(ai) || PugilistLivePunch(ai) ||
        !PugilistEdgeBoxed(ai))
        return false;
    const bool urgent = shortOfRoom(ai) || (PugilistThreat(ai) && within(ai, ai.plan.punchRange));
    if (urgent && PugilistSwitch(ai)) return true;
    // No movement along the ring: he only slides across the lane, away from the edge he is pressed
    // against.
    ai.me.hspd = 0;
    ai.me.vspd = -laneEdge(ai, ai.plan.squeezeEdge) * ai.plan.walkSpeed;
    guardDown(ai);
    return walkTaken(ai);
}

// ---- Beating your defence ----

static Combo comeInDeeper(Mind& ai, std::string_view key, std::string_view whatYouDo) {
    PugilistUnlock(ai, key, {"you ", whatYouDo, " its punches - it comes in deeper"});
    // Once the blitz has started, the empty Combo still reaches the caller as a set optional. That
    // differs from the unset one PugilistBeatDefence returns when it has no answer.
    if (ai.aligned && PugilistBlitzStart(ai)) return {};
    return {{jab}, {jab}, {straight}};
}

std::optional<Combo> PugilistBeatDefence(Mind& ai) {
    int habit = PugilistSureTop(ai.pug.defence);
    double odds = ai.plan.defAnswer;
    if (habit <= Defended::notAtAll) {
        // A mere suspicion will do if no habit is sure, but at half the odds: a defAnswer of 0.6
        // becomes 0.3.
        habit = PugilistSuspectTop(ai.pug.defence);
        odds /= 2;
    }
    if (habit <= Defended::notAtAll || !roll(odds)) return {};

    switch (habit) {
        case Defended::guardHigh:
            PugilistUnlock(
                ai, "defHigh",
                "you guard high against its punches - it shows you one high and goes to the body");
            return Combo{feintOf(jab), {jab, Level::body}, {straight}};
        case Defended::guardLow:
            PugilistUnlock(
                ai, "defLow",
                "you guard low against its punches - it shows you one low and goes upstairs");
            return Combo{feintOf(jab, Level::body), {jab}, {straight}};
        case Defended::slipped:
            PugilistUnlock(ai, "defSlip",
                           "you slip its punches - it draws the slip and catches you as it ends");
            return roll(0.5) ? Combo{feintOf(jab)} : Combo{{jab}, {leftHook, Level::open, 16}};
        case Defended::leanedBack: return comeInDeeper(ai, "defLean", "lean back from");
        case Defended::steppedBack: return comeInDeeper(ai, "defBack", "step back from");
        case Defended::sideStepped:
            PugilistUnlock(ai, "defSide",
                           "you side step its punches - it draws the side step and catches you "
                           "where you land");
            return Combo{feintOf(jab)};
    }
    return {};
}

bool PugilistStudyRound(Mind& ai) {
    // Hits can end the study early, since feelRush starts rushTimer; once that runs out, studying
    // may resume within the same rounds.
    return ai.hasPlan && ai.match.currentRound <= ai.plan.studyRounds && ai.pug.rushTimer <= 0 &&
           !PugilistFeelOutOver(ai);
}

// ---- Punches that follow each other closely ----

// Notes this punch. True when the one before landed only just now.
static bool continuesChain(const PugilistState& pug, int& lastClock) {
    const int gap = pug.clock - lastClock;
    // The clock moves on even when the answer is no, so this must be asked once per punch. With a
    // jabChainFrames of 20, punches at 100 and 118 chain, and one at 139 starts afresh.
    lastClock = pug.clock;
    return pug.planOwn && gap <= pug.planOwn->jabChainFrames;
}

bool PugilistJabChain(pBoxer& struck) {
    return struck.pug && PugilistActive(struck) &&
           continuesChain(*struck.pug, struck.pug->jabChainClock);
}

bool PugilistChainBreak(pBoxer& struck, pBoxer& puncher) {
    if (PugilistActive(struck) || !drivenMind(puncher)) return false;
    // A late punch wipes the struck man's count of jabs. The result says only that this case was
    // handled here, not whether the chain broke.
    if (!continuesChain(*puncher.pug, puncher.pug->breakChainClock)) struck.hurtJabCount = 0;
    return true;
}
