/*
 * Chooses how far up or down the ring he stands relative to you and turns that into sideways
 * speed. chooseLine weighs the ropes, an expected punch and the distance to get a y; stepAcrossTo
 * then goes there in separate steps, so that small shifts of the target don't make him jitter.
 * They share `pug.dodgeSide`, which chooseLine sets and the stepping reads, so it has to run
 * first. `pug.side`, his side of you, persists between frames and is flipped by several of the
 * choices. A slick man also learns from how his returns to your line turn out.
 */
#include "ai/ring/line.h"

#include <algorithm>

#include "ai/defence/expect.h"
#include "ai/defence/notice.h"
#include "ai/family.h"
#include "ai/hooks.h"
#include "ai/knowledge/cards.h"
#include "ai/knowledge/habits.h"
#include "ai/knowledge/review.h"
#include "ai/ring/footwork.h"
#include "ai/ring/moves.h"
#include "ai/ring/ring_sense.h"
#include "ai/ring/ropes.h"
#include "ai/words.h"

// ---- A slick man drifts off your line, and comes back to it behind a jab ----

static void chooseDrift(Mind& ai) {
    enum { crossOver, sitWider, comeBack };
    PugilistState& pug = ai.pug;
    pug.skDriftAt = fromNow(ai, PugilistVary(150));
    // The weights are relative. With `skRetLearn` at 1 the last is 0.45 of 1.2, or 37.5%; at -1 it
    // is 0.15 of 0.9, about 17%.
    switch (PugilistPick({0.4, 0.35, 0.3 * (1 + 0.5 * pug.skRetLearn)})) {
        case crossOver:
            pug.side = -pug.side;
            pug.skWide = chance.between(0, 2);
            break;
        case sitWider: pug.skWide = chance.between(2, 4); break;
        case comeBack:
            pug.skOnLineUntil = fromNow(ai, PugilistVary(35));
            // Opens one chance to punch for this return; punchOnReturn closes it.
            pug.skRetDone = false;
            break;
    }
}

static bool youWalkOntoHisReturn(Mind& ai) {
    return onLine(ai, 4) && inBand(ai, ai.plan.closeRange + 2, PugilistOppReach(ai) + 14) &&
           (num::gt(ai.pug.skFollow, 0.15) || youPressOver(ai, 0.25)) &&
           ai.pug.intent == Intent::none && hasBreathToPunch(ai) && handsAreFree(ai);
}

static void punchOnReturn(Mind& ai) {
    static constexpr Combo returns[] = {
        {{jab}}, {{jab}, {jab}}, {{jab}, {straight}}, {feintOf(jab)}};
    PugilistState& pug = ai.pug;
    // Marked before the roll, so a failed roll also uses up this return's chance instead of being
    // tried again next frame.
    pug.skRetDone = true;
    // A trust of 1 gives 65%. The best, 1.5, would give 97.5% and is held at 90%; the worst, 0.3,
    // gives 19.5% and is raised to 20%.
    if (!roll(num::clamp(0.65 * trustInMeetingJab(ai), 0.2, 0.9))) return;

    const bool missed = pug.skRetFeint;
    // After a return that hit nothing, the weights are 0.55, 0.3, 0.15 and 0.45, which lifts the
    // feint from 15% to about 31%.
    const Combo& combo =
        returns[PugilistPick({0.55, 0.15 * (missed ? 2 : 1), 0.15, 0.15 * (missed ? 3 : 1)})];
    if (within(ai, ai.plan.punchRange)) {
        orderCombo(ai, combo, 45, ComboExit::stay);
    } else {
        // Out of range he orders just the kind of the first punch, not the whole combination.
        orderIntent(ai, combo.front().isFeint() ? Intent::feint : Intent::jab, 45);
        pug.forced.reset();
    }
    // A snapshot of the score, which judgeReturn compares 45 frames later, as long as the order
    // itself lasts.
    pug.skRetEval = fromNow(ai, 45);
    pug.skRetHP0 = ai.you.hitpoints;
    pug.skRetL0 = PugilistLandedCount(ai);
    pug.skRetTk0 = pug.roundTaken;
    pug.skRetFeint = false;
}

static void judgeReturn(Mind& ai) {
    PugilistState& pug = ai.pug;
    pug.skRetEval = -1;
    // Being hit is tested first, so a trade in which both landed counts as a loss: he changes
    // sides and leaves the line at once.
    if (pug.roundTaken > pug.skRetTk0) {
        moveToward(pug.skRetLearn, -1, 0.3);
        pug.side = -pug.side;
        pug.skOnLineUntil = -1;
        pug.skDriftAt = fromNow(ai, PugilistVary(150));
    } else if (PugilistLandedSince(ai, pug.skRetHP0, pug.skRetL0)) {
        moveToward(pug.skRetLearn, 1, 0.3);
        // A success brings the next choice of drift in 30 to 60 frames instead of about 150.
        pug.skDriftAt = fromNow(ai, chance.between(30, 60));
    } else {
        // No hit either way is a mild discouragement. It pulls towards -0.3, so it can even raise
        // a value that had sunk lower.
        moveToward(pug.skRetLearn, -0.3, 0.2);
        pug.skRetFeint = true;
    }
    if (youPressOver(ai, 0.4)) pug.leaveTimer = PugilistVary(ai.plan.leaveFrames);
}

// The px off your line that it makes of his usual ones.
static double drift(Mind& ai, double off) {
    PugilistState& pug = ai.pug;
    // A slow average of whether you follow. From 0 it takes four frames of following in a row to
    // pass the 0.15 that youWalkOntoHisReturn asks for.
    moveToward(pug.skFollow, youFollowHisLine(ai) ? 1 : 0, 0.05);
    if (!before(ai, pug.skDriftAt)) chooseDrift(ai);
    const bool returns = before(ai, pug.skOnLineUntil);
    if (returns && !pug.skRetDone && youWalkOntoHisReturn(ai)) punchOnReturn(ai);
    // Tested outside the return, since the 45 frames usually end after the window on the line has
    // closed.
    if (pug.skRetEval != -1 && !before(ai, pug.skRetEval)) judgeReturn(ai);
    return returns ? 0 : off + pug.skWide;
}

// ---- Which line ----

static double cutOffYourWayOut(Mind& ai) {
    PugilistUnlock(ai, "ropesCut",
                   "you always get off the ropes the same way - it cuts that side off");
    return ai.you.y + ai.answers.ropesSide * ai.plan.offLine;
}

static bool prefersHalfStepBack(Mind& ai) {
    const double reach = PugilistOppReach(ai);
    return inBand(ai, reach - 6, reach + 3) && !ropesWithin(ai, ai.plan.ropeSense) &&
           roll(PugilistSlickStyle(ai) ? 0.6 : ai.plan.edgePullChance);
}

static std::optional<double> dodgeExpectedPunch(Mind& ai) {
    PugilistState& pug = ai.pug;
    // 0 means that this dodge is new. The side and the roll for a half step are settled once and
    // then kept, so he doesn't waver while the punch is on its way.
    if (pug.dodgeSide == 0) {
        pug.dodgeSide = laneHolds(ai.you.y + pug.side * ai.plan.dodgeOff) ? pug.side : -pug.side;
        if (prefersHalfStepBack(ai)) {
            startHalfStepBack(ai);
            return {};
        }
    }
    return keptInLane(ai.you.y + pug.dodgeSide * ai.plan.dodgeOff);
}

// Once he sees that you have lined him up, he goes over to your other side.
static void crossWhenLinedUp(Mind& ai) {
    PugilistState& pug = ai.pug;
    // One frame out of line starts the count again: he reacts to an unbroken run as long as his
    // perception delay.
    pug.linedUp = ai.aligned ? pug.linedUp + 1 : 0;
    if (pug.linedUp < PugilistPerceiveFrames(ai)) return;
    pug.linedUp = 0;
    pug.side = -pug.side;
}

// He stays clear of the lane's edges, and takes your other side when only that has the room.
static double besideYou(Mind& ai, double off) {
    const double margin = ai.plan.squeezeEdge + 2;
    const double top = PugilistLaneTop() + margin, bottom = PugilistLaneBottom() - margin;
    const auto hasRoom = [&](int side) {
        const double y = ai.you.y + side * off;
        return num::ge(y, top) && num::le(y, bottom);
    };
    // A reference, so a change of side here outlasts the frame. With the top limit at 100, you at
    // 105 and 14 px off, the upper side gives 91 and he moves to 119. If neither side has room he
    // keeps his own and is held at the limit.
    int& side = ai.pug.side;
    if (!hasRoom(side) && hasRoom(-side)) side = -side;
    return num::clamp(ai.you.y + side * off, top, bottom);
}

static double sitOffYourLine(Mind& ai) {
    PugilistState& pug = ai.pug;
    const bool wide = PugilistSureTop(pug.middle) == Habit::yes;
    if (wide)
        PugilistUnlock(ai, "middle",
                       "your straight shots find it down the middle - it sits wider off your line");
    pug.dodgeSide = 0;
    crossWhenLinedUp(ai);
    if (--pug.offLineHitTimer <= 0) {
        pug.offLineHitTimer = chance.between(ai.plan.offLineHitMin, ai.plan.offLineHitMax);
        PugilistStepInHit(ai);
    }
    const double off = ai.plan.offLine + (wide ? 3 : 0);
    return besideYou(ai, PugilistSlickStyle(ai) ? drift(ai, off) : off);
}

std::optional<double> chooseLine(Mind& ai, bool onYourLine) {
    if (!onYourLine) {
        const double wary =
            PugilistSlickStyle(ai) ? ai.plan.dashInMax + 20 : ai.plan.punchRange + 8;
        // The order is the priority: cutting off your way out comes before a dodge, and a dodge
        // before his usual place.
        if (ai.answers.ropesSide != 0) return keptInLane(cutOffYourWayOut(ai));
        if (PugilistExpectsPunch(ai)) return dodgeExpectedPunch(ai);
        if (within(ai, wary)) return keptInLane(sitOffYourLine(ai));
        // A dodge just over earns a try at a hit, before the line below clears it.
        if (ai.pug.dodgeSide != 0) PugilistStepInHit(ai);
    }
    ai.pug.dodgeSide = 0;
    return keptInLane(ai.you.y);
}

// ---- Getting there: in steps, with calm pauses between them ----

static void aimStep(Mind& ai, double y, bool onYourLine) {
    PugilistState& pug = ai.pug;
    // Ending a dodge counts as a change too, so he may step back without waiting out the pause.
    const bool newDodge = pug.dodgeSide != pug.footDodge;
    pug.footDodge = pug.dodgeSide;
    countDown(pug.footSettle);
    if (pug.footStepping) {
        // A step under way keeps its target unless he is going onto your line or dodging, and then
        // it follows shifts of 2 px or more.
        if ((onYourLine || pug.dodgeSide != 0) && num::ge(std::abs(y - pug.footY), 2))
            pug.footY = y;
        return;
    }
    const bool hasReason = onYourLine || newDodge || ai.aligned;
    // You can stand nearer to the ropes than he does, and then each px counts.
    const double toYourLine = ai.aligned ? 2 : 1;
    const double worthAStep = onYourLine ? toYourLine : ai.plan.footCalmDead;
    // The pause holds him back when there is no reason to hurry. The distance must be worth a step
    // either way.
    if ((pug.footSettle <= 0 || hasReason) && num::ge(std::abs(y - ai.me.y), worthAStep)) {
        pug.footStepping = true;
        pug.footY = y;
    }
}

// He stops early, because his glide carries him the rest of the way.
static void followStep(Mind& ai) {
    PugilistState& pug = ai.pug;
    const PlanRecord& plan = ai.plan;
    const double left = pug.footY - ai.me.y;
    // At a speed of 0.8 the glide covers about 4.3 px, so he stops pushing with that much left.
    // Gliding the wrong way counts as nothing.
    const double glide = num::sign(pug.velV) == num::sign(left) ? 5.4 * std::abs(pug.velV) : 0;
    if (num::gt(std::abs(left), std::max(1.0, glide))) {
        ai.me.vspd = num::sign(left);
        return;
    }
    pug.footStepping = false;
    pug.footSettle = PugilistThreat(ai)
                         ? chance.between(plan.footSettlePressMin, plan.footSettlePressMax)
                         : chance.between(plan.footSettleMin, plan.footSettleMax);
}

void stepAcrossTo(Mind& ai, double y, bool onYourLine) {
    PugilistState& pug = ai.pug;
    if (pug.evadeTimer > 0 || pug.lateralTimer > 0) {
        // While getting away he tracks the line directly. Dropping the step keeps an old target
        // from being resumed afterwards.
        pug.footStepping = false;
        // 5 px off gives full speed 1, and 0.9 px gives 0.9, so he slows over the last pixel.
        if (num::gt(std::abs(y - ai.me.y), 0.75)) ai.me.vspd = num::clamp(y - ai.me.y, -1, 1);
        return;
    }
    aimStep(ai, y, onYourLine);
    // Zeroed first, so he stands still across the ring unless followStep pushes him.
    ai.me.vspd = 0;
    if (pug.footStepping) followStep(ai);
}
