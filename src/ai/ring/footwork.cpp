/*
 * Picks one fighter's walking speeds for the frame from a chain of behaviours tried in order of
 * priority: the half step back, leaving the pocket, the timed holds, the distance to you, and last
 * the line across the ring. A behaviour that returns true owns the frame and the rest are skipped,
 * so the order of the calls is the priority. Their timers live in `ai.pug` and count down when
 * their own turn comes, so a hold stands still while an earlier one is at work.
 */
#include "ai/ring/footwork.h"

#include <algorithm>

#include "ai/decisions/walked_down.h"
#include "ai/defence/expect.h"
#include "ai/family.h"
#include "ai/knowledge/habits.h"
#include "ai/knowledge/review.h"
#include "ai/punching/openings.h"
#include "ai/ring/distance.h"
#include "ai/ring/line.h"
#include "ai/ring/moves.h"
#include "ai/ring/ring_sense.h"
#include "ai/ring/ropes.h"
#include "ai/ring/walk.h"
#include "ai/slick/reads.h"
#include "ai/words.h"

// ---- Giving ground ----

void startHalfStepBack(Mind& ai) {
    // This just arms the step. `edgePullArm` says that a counter is still owed for it.
    ai.pug.edgePull = ai.plan.edgePullFrames;
    ai.pug.edgePullArm = true;
}

static double straightBack(const Mind& ai) { return -ai.me.facing * ai.plan.walkSpeed; }

// His own side of your line, or else the other. 0: the lane allows neither.
static int openSide(const Mind& ai) {
    const int side = hisSideOfYou(ai);
    if (PugilistLaneOK(ai, side, 3)) return side;
    return PugilistLaneOK(ai, -side, 3) ? -side : 0;
}

static bool takesHalfStepBack(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (pug.edgePull <= 0) return false;
    // The counter is booked on the frame the count runs out, and that last frame still walks back.
    if (--pug.edgePull == 0 && pug.edgePullArm) {
        pug.edgePullArm = false;
        pug.counterTimer = PugilistVary(ai.plan.pullCounterFrames);
    }
    // The ropes end the step early and take the owed counter with it. Returning false lets the
    // other footwork have this same frame.
    if (isCloseToRopes(ai) || ropesWithin(ai, ai.plan.ropeSense)) {
        pug.edgePull = 0;
        pug.edgePullArm = false;
        return false;
    }
    const int side = openSide(ai);
    ai.me.hspd = straightBack(ai);
    // He drifts sideways while near your line, else goes straight back. With side 1 and dy -13 the
    // difference is 14 and he drifts; with dy -14 it is 15 and he doesn't.
    ai.me.vspd = num::le(std::abs(side - ai.dy), 14) ? side : 0;
    return true;
}

// A slick man has no business inside.
static bool slidesOutOfThePocket(Mind& ai) {
    if (!PugilistSlickStyle(ai) || !closerThan(ai, ai.plan.closeRange + 2) || ai.answers.finish ||
        ai.pug.combo)
        return false;
    // With the ropes within half the usual sense he stops backing and leaves sideways alone.
    ai.me.hspd = ropesWithin(ai, ai.plan.ropeSense * 0.5) ? 0 : straightBack(ai);
    ai.me.vspd = openSide(ai);
    guardDown(ai);
    ai.pug.preyTimer = ai.pug.handsTimer = 0;
    return true;
}

// ---- Holds ----

void dropHolds(Mind& ai) {
    PugilistState& pug = ai.pug;
    pug.preyTimer = pug.handsTimer = pug.footTimer = pug.lazyTimer = pug.centerTimer = 0;
}

// Neither speed is touched here, so he keeps what the caller gave him.
static bool idlesAfterJab(Mind& ai) {
    if (ai.pug.lazyTimer <= 0) return false;
    --ai.pug.lazyTimer;
    return true;
}

static bool youWontBite(const Mind& ai) { return ai.pug.probeQuiet >= ai.plan.probeJabAfter; }

static void giveUpLyingInWait(Mind& ai) {
    ai.pug.preyTimer = 0;
    ai.me.leanSet = 0;
    ai.pug.preyCool = chance.between(ai.plan.preyGapMin, ai.plan.preyGapMax);
}

static void offerHisHead(Mind& ai) {
    // Picked 4 to 3 to 3 and multiplied by his facing, so a plus sign leans towards you on either
    // side of the ring. The 0.7 is the one that passes the 0.5 test in PugilistLeanBaiting.
    constexpr double uprightAwayOrIn[] = {0, -0.8, 0.7};
    PugilistState& pug = ai.pug;
    if (--pug.preyPhase <= 0) {
        pug.preyPhase = chance.between(ai.plan.preyPhaseMin, ai.plan.preyPhaseMax);
        pug.preyLean = ai.me.facing * uprightAwayOrIn[PugilistPick({4, 3, 3})];
    }
    ai.me.planting = true;
    ai.me.leanSet = pug.preyLean;
    moveToward(ai.me.lean, pug.preyLean, 0.25);
}

static bool liesInWait(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (pug.preyTimer <= 0) return false;
    // The wait can end by running out, by your not biting or by a change of range or pressure. In
    // each case the timer is 0 by the last check, and the frame falls through to the next
    // behaviour.
    if (--pug.preyTimer == 0) {
        giveUpLyingInWait(ai);
        if (roll(ai.plan.preyEndHit)) PugilistStepInHit(ai);
    }
    PugilistQuietTick(ai);

    const double reach = PugilistOppReach(ai);
    const bool onLadder = PugilistSlickStyle(ai) && pug.skLad != IdleRung::watching;
    // This way out sets no `preyCool`, unlike giveUpLyingInWait, and turns the wait into a jab.
    if (youWontBite(ai) && !onLadder && !isQuietSlick(ai)) {
        pug.preyTimer = 0;
        ai.me.leanSet = 0;
        orderIntent(ai, Intent::jab, 45);
    } else if (youPressOver(ai, 0.3) || !inBand(ai, reach - 6, reach + 16) || ai.answers.finish) {
        // With a reach of 40 the wait holds between 34 and 56 px; nearer or farther he gives it
        // up.
        giveUpLyingInWait(ai);
    }
    if (pug.preyTimer <= 0) return false;
    offerHisHead(ai);
    return true;
}

// They stay down for as long as you stand still, until he tires of it and jabs.
static bool showsHisHandsDown(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (pug.handsTimer <= 0) return false;
    PugilistQuietTick(ai);
    if (youWontBite(ai) && !isQuietSlick(ai)) {
        pug.handsTimer = 0;
        orderIntent(ai, Intent::jab, 45);
    } else if (pug.handsTimer > 1 || pug.probeQuiet < 20) {
        // The count stops at 1 while you have been quiet for 20 or more, so the hold outlasts its
        // timer until the jab above ends it.
        --pug.handsTimer;
    }
    // More than 4 px from the right distance he walks on instead, but the timer is kept, so the
    // hold resumes once he gets there.
    if (pug.handsTimer <= 0 || num::gt(std::abs(ai.d - (ai.plan.punchRange + 3)), 4)) return false;
    ai.me.planting = true;
    moveToward(ai.me.lean, 0, 0.35);
    ai.me.leanSet = 0;
    return true;
}

static bool walksBackToCentre(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (pug.centerTimer <= 0) return false;
    --pug.centerTimer;
    const double way = ringCentreX() - ai.me.x;
    if (num::le(std::abs(way), 16)) {
        pug.centerTimer = 0;
        return false;
    }
    ai.me.hspd = num::sign(way) * ai.plan.walkSpeed;
    // At the lane's edge on his own side he stops going across and walks along it.
    ai.me.vspd = laneEdge(ai, 0) == pug.side ? 0 : pug.side * ai.plan.walkSpeed * 0.5;
    return true;
}

// ---- In and out ----

// The distance to which this step of a foot feint takes him.
static double footFeintGoal(Mind& ai) {
    const double reach = PugilistOppReach(ai);
    double in = reach - ai.plan.footInMargin;
    // Normally the step in ends inside your reach. With a reach of 40, a man who punches at it
    // meets him at 41, and a slick man stops at 42 or farther out.
    if (PugilistSureTop(ai.pug.footBite) == FootBite::punched) {
        PugilistUnlock(ai, "footBite",
                       "you punch at its foot feints - it steps in just short and makes you miss");
        in = reach + 1;
    }
    if (PugilistSlickStyle(ai)) in = std::max(in, reach + 2);
    const double out =
        reach + ai.plan.footOutMargin + (PugilistStudyRound(ai) ? ai.plan.studyFootBack : 0);
    return ai.pug.footIn ? in : out;
}

static void watchFootBite(Mind& ai) {
    PugilistState& pug = ai.pug;
    // -1 means no answer from you yet, so one feint step is tallied once. A punch counts before a
    // step away.
    if (pug.footSeen != -1 || (!isPunching(ai.you) && num::ge(yourStepIn(ai), -0.3))) return;
    pug.footSeen = isPunching(ai.you) ? FootBite::punched : FootBite::backedOff;
    PugilistTallyAdd(ai, pug.footBite, pug.footSeen);
}

static void feintWithHisFeet(Mind& ai) {
    PugilistState& pug = ai.pug;
    --pug.footTimer;
    const double toGo = ai.d - footFeintGoal(ai);
    watchFootBite(ai);
    if (pug.footHold > 0) {
        --pug.footHold;
    } else if (num::le(std::abs(toGo), 1)) {
        pug.footHold = chance.between(0, ai.plan.footHoldMax);
        // A step is counted off when the outer end is reached, so one count covers both in and
        // out.
        if (!pug.footIn) --pug.footSteps;
        pug.footIn = !pug.footIn;
    } else {
        ai.me.hspd = ai.me.facing * num::sign(toGo) * ai.plan.walkSpeed;
    }
}

// While he studies you he doesn't follow you out of the centre, unless you stay away for long.
static bool letsYouGo(const Mind& ai, const Spot& spot) {
    // Multiplied by facing, this is positive once he has passed the centre on your side: at centre
    // 160, standing at 150 and facing left gives 10.
    const bool pastCentre = num::gt((ai.me.x - ringCentreX()) * ai.me.facing, 0);
    return spot.feelsOut && num::ge(spot.distance, spot.hold) && pastCentre &&
           ai.pug.studyFar < ai.plan.studyFollowFrames;
}

static void chooseRetreatAngle(Mind& ai) {
    PugilistState& pug = ai.pug;
    // Rolled while no retreat is under way. A roll on every frame of one retreat would make the
    // angle nearly certain.
    if (!pug.retreating) {
        const bool youArePresser = PugilistSureTop(pug.pressure) == Habit::yes;
        pug.retreatAngle = pug.angleNext || roll(ai.plan.retreatAngleChance *
                                                 (youArePresser ? 2 : 1) * ai.answers.angle);
        pug.angleNext = false;
    }
    // Pressure or a hit in the last 40 frames can still turn a straight retreat into an angled
    // one, and it then stays angled.
    if (youPressOver(ai, 0.2) || since(ai, pug.lastHitClock) < 40) pug.retreatAngle = true;
}

// True: he backs off at an angle, which is all his footwork for this frame.
static bool backOff(Mind& ai) {
    const bool hasRoom = !ropesWithin(ai, ai.plan.ropeSense);
    chooseRetreatAngle(ai);
    if (ai.pug.retreatAngle && hasRoom) {
        PugilistRetreat(ai);
        return true;
    }
    ai.pug.retreating = true;
    // With the ropes close he gets no backward speed here, but false lets him still move across.
    if (hasRoom) ai.me.hspd = straightBack(ai) * ai.plan.retreatBack;
    return false;
}

// The same answer.
static bool walkToSpot(Mind& ai, const Spot& spot) {
    if (ai.pug.footTimer > 0)
        feintWithHisFeet(ai);
    else if (!within(ai, spot.farthest))
        ai.me.hspd = letsYouGo(ai, spot) ? 0 : ai.me.facing * ai.plan.walkSpeed;
    else if (closerThan(ai, spot.nearest))
        return backOff(ai);
    else
        ai.pug.retreating = false;
    return false;
}

double trustInMeetingJab(const Mind& ai) {
    const bool youCounter = PugilistSureTop(ai.pug.counterHabit) == Habit::yes;
    // `skRetLearn` moves between -1 and 1, so this runs from 0.5 to 1.5, or from 0.3 to 0.9 if you
    // counter.
    return (1 + 0.5 * ai.pug.skRetLearn) * (youCounter ? 0.6 : 1);
}

// ---- All of it, from top to bottom ----

void PugilistMove(Mind& ai) {
    // Cleared first, so a block lasts past this frame if something asks for it again.
    ai.me.blocking = false;
    if (takesHalfStepBack(ai) || slidesOutOfThePocket(ai)) return;

    const double usual = usualDistance(ai);
    if (!ai.me.measure) ai.me.planting = false;
    if (idlesAfterJab(ai) || liesInWait(ai) || showsHisHandsDown(ai) || walksBackToCentre(ai))
        return;

    const Spot spot = chooseSpot(ai, usual);
    if (walkToSpot(ai, spot)) return;
    const std::optional<double> line = chooseLine(ai, spot.onYourLine);
    // No line means that a half step back was just armed; takesHalfStepBack walks it from the next
    // frame on.
    if (!line) return;
    stepAcrossTo(ai, *line, spot.onYourLine);

    keepGuardReady(ai, spot.onYourLine);
    if (ai.pug.skLad == IdleRung::breather && ai.pug.dwMode != DropWait::off)
        PugilistDropWaitGuard(ai);
}
