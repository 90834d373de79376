/*
 * Runs an escape from the ropes over many frames, with its state in the skEsc fields of ai.pug.
 * PugilistSlickEscape waits for the moment, picks a side, then steps off your line until he is
 * wide enough to walk past you. Each time you cut him off is counted; too many cuts lead to a
 * corner exit or to fighting his way out. Otherwise a side step, a guard, a jab or plain walking
 * takes the frame, in that order.
 */
#include "ai/slick/rope_escape.h"

#include <algorithm>
#include <utility>

#include "ai/defence/guard_level.h"
#include "ai/family.h"
#include "ai/knowledge/cards.h"
#include "ai/knowledge/habits.h"
#include "ai/knowledge/review.h"
#include "ai/pressure/craft.h"
#include "ai/punching/punch_words.h"
#include "ai/ring/footwork.h"
#include "ai/ring/moves.h"
#include "ai/ring/ring_sense.h"
#include "ai/ring/ropes.h"
#include "ai/ring/walk.h"
#include "ai/slick/fight_off.h"
#include "ai/slick/finish_recover.h"
#include "ai/words.h"

// Needs both a lane edge and ropes within 20 px; either alone is no corner.
static bool isNearCorner(const Mind& ai) {
    return num::le(PugilistRopeGap(ai), 20) && laneEdge(ai, ai.plan.cornerEdge + 2) != 0;
}

// The line on which he would pass you on this side.
static double passingLine(const Mind& ai, int side) { return ai.you.y + 10 * side; }

static bool hasLegsForSideStep(Mind& ai) {
    return since(ai, ai.pug.lastStepClock) >= 45 && !PugilistLivePunch(ai) &&
           PugilistAfford(ai, MoveKind::side);
}

double PugilistSlickEscNear(Mind& ai) {
    // Falls in a straight line from 1 at 10 px to 0 at 35 px; 22.5 px gives 0.5.
    return PugilistCornered(ai) ? 1 : share01((35 - PugilistRopeGap(ai)) / 25);
}

// ---- When he goes, and which way ----

// The px from the ropes at which he makes his move.
static double lastMomentToGo(Mind& ai) {
    PugilistState& pug = ai.pug;
    // Drawn once and kept until startEscape clears it. A fresh draw in each frame would let the
    // lowest gap he could have drawn lose its meaning.
    if (pug.skEscBase == 0)
        pug.skEscBase = PugilistDrovik(ai) ? chance.between(3, 8) : chance.between(12, 22);
    // A base of 15 near a corner, with you pressing hard, becomes 23, so he leaves sooner. A lead
    // against a man who hardly presses lets him linger.
    int gap = pug.skEscBase;
    if (isNearCorner(ai)) gap += 5;
    if (youPressOver(ai, 0.6)) gap += 3;
    if (youPressUnder(ai, 0.4) && PugilistAhead(ai)) gap -= 3;
    if (num::lt(ai.me.maxStamina, 60)) gap += 3;
    return std::max(3, gap);
}

static bool isTimeToGo(Mind& ai) {
    const PugilistState& pug = ai.pug;
    if (num::gt(PugilistRopeGap(ai), lastMomentToGo(ai)) || pug.opening) return false;
    // Coming out of a clinch he needs neither your pressure nor the end of the cooldown.
    const bool outOfClinch = pug.clinchThenEscape || before(ai, pug.skClinchOut);
    const bool youCome = youPressOver(ai, 0.3) || isPinned(ai);
    const bool busy = pug.combo || pug.leanTimer > 0 || isRocked(ai.me) || isRocked(ai.you);
    return (outOfClinch || (youCome && !before(ai, pug.skEscCool))) &&
           within(ai, PugilistOppReach(ai) + 20) && !busy;
}

// Already more than 8 px off your line, he keeps the side he has. Otherwise he goes against your
// step, or toward the wider part of the lane.
static int mostOpenSide(const Mind& ai) {
    if (!nearLine(ai, 8)) return hisSideOfYou(ai);
    if (yourStepAcross(ai) != 0 && !isNearCorner(ai)) return -yourStepAcross(ai);
    return num::gt(ai.you.y, laneMiddle()) ? -1 : 1;
}

static void startEscape(Mind& ai) {
    PugilistState& pug = ai.pug;
    const int side = mostOpenSide(ai);
    pug.skEsc = true;
    pug.skEscSide = laneHolds(passingLine(ai, side)) ? side : -side;
    // Remembers on which side of you he began. The sign later tells both which way to walk and
    // whether he has got past.
    pug.skEscFrom = num::sign(ai.me.x - ai.you.x);
    pug.skEscMirrorNeed = chance.between(14, 24);
    pug.skEscUntil = fromNow(ai, PugilistVary(240));
    pug.skEscPassing = pug.skEscStep = pug.skEscFlipped = pug.skCornerUsed = pug.skExitFeint =
        false;
    pug.skEscMirror = pug.skEscCuts = pug.skEscBase = 0;
    pug.skCornerKind = CornerExit::none;

    // Drops what other moves left pending, so that a wait for a clinch or an evasion doesn't
    // outlive the start of the escape.
    pug.skFired = pug.clinchThenEscape = pug.pfStepOn = false;
    pug.skClinchOut = pug.evadeTimer = 0;
    pug.pfPreGuard = -1;
}

// ---- Out of a corner ----

static CornerExit pickCornerExit(Mind& ai) {
    const PugilistState& pug = ai.pug;
    // What he learned scales the weight: a record of 1 gives 1.6, and one of -1 gives 0.4, so a
    // failed exit stays possible.
    const auto learned = [&](CornerExit exit) { return 1 + 0.6 * pug.skCornerLearn[exit]; };
    const bool canStep = ai.me.canSideStep && pug.skCornerSteps < 2 && hasLegsForSideStep(ai);
    const bool canSlip =
        (seesPunchComing(ai) || youPunchedWithin(ai, 15)) && PugilistAfford(ai, MoveKind::slip);
    const bool canJab = !atCloseQuarters(ai) && !PugilistLivePunch(ai) && hasBreathToPunch(ai);
    // The pick is cast straight to CornerExit, so the weights must keep the order of its values.
    return CornerExit(PugilistPick({
        canStep ? learned(CornerExit::sideStep) : 0,
        canSlip ? 1.2 * learned(CornerExit::slip) : 0,
        canJab ? 0.8 * learned(CornerExit::jab) : 0,
    }));
}

static bool punchesOnHisWay(Mind& ai, const Combo& combo) {
    // The flag is up while comboWent runs and then keeps its answer. escapeEnds needs it to tell
    // this combination from one that breaks the escape off.
    ai.pug.skExitFeint = true;
    ai.pug.skExitFeint = comboWent(ai, combo);
    return ai.pug.skExitFeint;
}

static bool takesCornerExit(Mind& ai, CornerExit exit) {
    if (exit == CornerExit::slip) return PugilistSlip(ai);
    if (exit == CornerExit::jab) return punchesOnHisWay(ai, {feintOf(jab)});
    if (!PugilistSideStep(ai, ai.pug.skEscSide, true)) return false;
    ++ai.pug.skCornerSteps;
    return true;
}

static bool PugilistSlickCornerExit(Mind& ai) {
    PugilistState& pug = ai.pug;
    const CornerExit exit = pickCornerExit(ai);
    if (exit == CornerExit::none) return false;
    // Spent before the exit is tried, so a failed try also uses up the one corner exit of this
    // escape.
    pug.skCornerUsed = pug.skEscFlipped = true;
    pug.skEscCuts = 0;
    pug.skEscPassing = false;
    // Whatever side he had, out of a corner he turns toward the middle of the lane.
    pug.skEscSide = num::lt(ai.me.y, laneMiddle()) ? 1 : -1;
    pug.skEscUntil = std::max(pug.skEscUntil, fromNow(ai, PugilistVary(120)));
    if (!takesCornerExit(ai, exit)) return false;
    // Set after success, so PugilistSlickCornerLearn judges an exit he really took.
    pug.skCornerKind = exit;
    return true;
}

static void PugilistSlickCornerLearn(Mind& ai, bool gotOut) {
    // Taking the kind out as it is read keeps one exit from being judged twice.
    const CornerExit exit = std::exchange(ai.pug.skCornerKind, CornerExit::none);
    if (exit != CornerExit::none) moveToward(ai.pug.skCornerLearn[exit], gotOut ? 1 : -1, 0.3);
}

// ---- Round you, unless you cut him off ----

static void endEscape(Mind& ai, bool gotOut, WholeRange rest) {
    PugilistSlickCornerLearn(ai, gotOut);
    ai.pug.skEsc = false;
    ai.pug.skEscCool = fromNow(ai, drawFrom(rest));
}

static bool escapeEnds(Mind& ai) {
    PugilistState& pug = ai.pug;
    // Having begun on your right, skEscFrom is 1, and he is past once he stands 8 px to your left.
    const bool past = num::le((ai.me.x - ai.you.x) * pug.skEscFrom, -8);
    const bool gotOut = past || (num::ge(PugilistRopeGap(ai), 60) && !onLine(ai, 4));
    if (!pug.combo) pug.skExitFeint = false;
    const bool brokenOff = (pug.combo && !pug.skExitFeint) || isRocked(ai.me);
    // Running out of time ends the escape as well, and without gotOut it counts against the corner
    // exit.
    if (!gotOut && !brokenOff && before(ai, pug.skEscUntil)) return false;
    if (past && ai.dy != 0) pug.side = hisSideOfYou(ai);
    endEscape(ai, gotOut, {60, 120});
    return true;
}

static bool hasTimeToDoubleBack(Mind& ai) { return !within(ai, PugilistOppReach(ai) + 6); }

static void watchYouShadowHim(Mind& ai) {
    PugilistState& pug = ai.pug;
    const bool shadowed =
        !pug.skEscPassing && !pug.skEscFlipped && yourStepAcross(ai) == pug.skEscSide;
    // Your steps must match his without a break; one call without a match starts the count again.
    pug.skEscMirror = shadowed ? pug.skEscMirror + 1 : 0;
    if (pug.skEscMirror < pug.skEscMirrorNeed) return;
    pug.skEscMirror = 0;
    // Set even if he has no room to turn, so shadowing is counted as a cut at most once before the
    // flag is cleared.
    pug.skEscFlipped = true;
    if (hasTimeToDoubleBack(ai) && laneHolds(passingLine(ai, -pug.skEscSide)))
        pug.skEscSide = -pug.skEscSide;
    ++pug.skEscCuts;
}

static void watchLaneRunOut(Mind& ai) {
    PugilistState& pug = ai.pug;
    const double line = passingLine(ai, pug.skEscSide);
    const bool atTheEdge = !PugilistLaneOK(ai, pug.skEscSide, 1) && onLine(ai, 8);
    // The lane has room for his line if keeping it inside moves it by no more than 2 px.
    if (!atTheEdge && num::le(std::abs(line - keptInLane(line)), 2)) return;
    if (!pug.skEscFlipped && hasTimeToDoubleBack(ai)) {
        pug.skEscFlipped = true;
        pug.skEscSide = -pug.skEscSide;
    } else {
        // He has already turned, or you are too close for it, so the count is put at 3 at once.
        pug.skEscCuts = 2;
    }
    ++pug.skEscCuts;
}

static void countCutOffs(Mind& ai) {
    PugilistState& pug = ai.pug;
    watchYouShadowHim(ai);
    if (!pug.skEscPassing) {
        watchLaneRunOut(ai);
    } else if (onLine(ai, 8)) {
        // You are back on his line, so walking on would take him into you. He must win his width
        // again, and within 6 px it also counts as a cut.
        pug.skEscPassing = false;
        if (onLine(ai, 6)) ++pug.skEscCuts;
    }
}

static bool answersBeingCutOff(Mind& ai) {
    const bool inCorner =
        PugilistCornered(ai) || (num::lt(PugilistRopeGap(ai), 10) && isNearCorner(ai));
    if (inCorner && !ai.pug.skCornerUsed && PugilistSlickStyle(ai) && PugilistSlickCornerExit(ai))
        return true;
    // The escape is closed before the fight starts, so its cooldown holds while he fights his way
    // off.
    endEscape(ai, false, {42, 78});
    PugilistSkFightStart(ai);
    return atArmsLength(ai) && onLine(ai, 4) && !PugilistLivePunch(ai) && hasBreathToPunch(ai) &&
           roll(0.35) && comboTaken(ai, {{leftHook}});
}

static bool sideStepsAsYouCommit(Mind& ai) {
    PugilistState& pug = ai.pug;
    const bool youCommit =
        (youPunchedWithin(ai, 15) || pug.pfYouIn) && onLine(ai, 8) && !hasTimeToDoubleBack(ai);
    const bool hasOneLeft =
        !pug.skEscStep && !before(ai, pug.skEscStepNext) && pug.skEscStepsRound < 3;
    if (!youCommit || !hasOneLeft || num::ge(PugilistRopeGap(ai), 12) || !hasLegsForSideStep(ai))
        return false;
    // Marked before the try, so a failed side step still uses up this escape's turn; the round's
    // count rises on success alone.
    pug.skEscStep = true;
    if (!PugilistSideStep(ai, pug.skEscSide, PugilistSlickStyle(ai))) return false;
    pug.skEscStepNext = fromNow(ai, chance.between(240, 360));
    ++pug.skEscStepsRound;
    return true;
}

static bool guardsOnHisWay(Mind& ai) {
    if (!seesPunchComing(ai) || !onLine(ai, 6)) return false;
    standGuarding(ai, ai.you.ducking);
    ai.me.planting = false;
    return walkTaken(ai);
}

static bool jabsAsYouCutHimOff(Mind& ai) {
    PugilistState& pug = ai.pug;
    const bool youCome = onLine(ai, 5) && atArmsLength(ai) && (PugilistPressing(ai) || pug.pfYouIn);
    if (!youCome || before(ai, pug.skEscJabNext) || !handsAreFree(ai) || !hasBreathToPunch(ai))
        return false;
    // The wait begins before the roll, so a lost roll isn't repeated in the next frame.
    pug.skEscJabNext = fromNow(ai, chance.between(30, 60));
    if (!roll(0.5 * trustInMeetingJab(ai)) || !punchesOnHisWay(ai, jabOrOneTwo())) return false;
    pug.skCutEval = fromNow(ai, 45);
    // Takes stock of both men as the jab goes out, for comparison at skCutEval.
    pug.skCutHP0 = ai.you.hitpoints;
    pug.skCutL0 = PugilistLandedCount(ai);
    pug.skCutTk0 = pug.roundTaken;
    return true;
}

static bool wheelsOut(Mind& ai) {
    PugilistState& pug = ai.pug;
    pBoxer& me = ai.me;
    // Ten pixels off your line to his side, which is where passingLine lies, is wide enough to
    // walk by.
    if (num::ge(-ai.dy * pug.skEscSide, 10)) pug.skEscPassing = true;
    guardDown(ai);
    me.ducking = false;
    pug.preyTimer = pug.handsTimer = 0;
    if (pug.skEscPassing) {
        me.hspd = -pug.skEscFrom * ai.plan.walkSpeed;
        me.vspd = 0;
    } else {
        const bool givesGround = closerThan(ai, PugilistOppReach(ai)) &&
                                 num::ge(PugilistRopeGap(ai), 20) && !ropesAtHisHeels(ai);
        me.hspd = givesGround ? -toward(ai) * ai.plan.walkSpeed / 2 : 0;
        me.vspd = PugilistLaneOK(ai, pug.skEscSide, 1) ? pug.skEscSide : 0;
    }
    // The hands went down above for walking; if he hardly moves, they come up again.
    if (num::le(std::abs(me.hspd), 0.3) && num::le(std::abs(me.vspd), 0.3)) raiseGuard(ai);
    return walkTaken(ai);
}

bool PugilistSlickEscape(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (!pug.skEsc) {
        if (!isTimeToGo(ai)) {
            // Far from the ropes and not escaping, he forgets old cut-offs.
            if (num::gt(PugilistRopeGap(ai), 80)) pug.skEscCuts = 0;
            return false;
        }
        startEscape(ai);
    }
    if (escapeEnds(ai)) return false;
    countCutOffs(ai);
    if (pug.skEscCuts >= PugilistSkCuts(ai)) return answersBeingCutOff(ai);
    // The first to answer true has the frame, so wheelsOut, which moves him in any case, must stay
    // last.
    return sideStepsAsYouCommit(ai) || guardsOnHisWay(ai) || jabsAsYouCutHimOff(ai) ||
           wheelsOut(ai);
}
