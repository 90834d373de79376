/*
 * Turns the speeds and guard that a step has asked for into one frame of movement, and breaks the
 * deadlock when two boxers tread on the spot. PugilistWalk passes `hspd` and `vspd` down a chain
 * of filters, each of which may rewrite them for the next, before `walkOn` moves him. What must
 * outlast a frame, such as the last direction, the glide across and the pace of the last step,
 * lives in `ai.pug`. PugilistWalkInPlace works from recorded positions instead, and reaches back
 * into the chain through `ldYieldUntil`, which makes one of the two stand.
 */
#include "ai/ring/walk.h"

#include <algorithm>

#include "ai/decisions/chain.h"
#include "ai/defence/guard_level.h"
#include "ai/family.h"
#include "ai/hooks.h"
#include "ai/pressure/bully_rounds.h"
#include "ai/pressure/craft.h"
#include "ai/pressure/early_ko.h"
#include "ai/ring/moves.h"
#include "ai/ring/ring_sense.h"
#include "ai/slick/rope_escape.h"
#include "ai/words.h"
#include "engine/world.h"
#include "fight/ring/ring_props.h"
#include "fight/states.h"

// ---- What he asks of his feet ----

void walkIn(Mind& ai) { ai.me.hspd = toward(ai) * ai.plan.walkSpeed; }
void walkOut(Mind& ai) { ai.me.hspd = -toward(ai) * ai.plan.walkSpeed; }
void followLine(Mind& ai, double px) {
    // The 1 or -1 is a direction rather than a pace: glideAcross reads its sign and puts its own
    // speed in its place.
    ai.me.vspd = num::ge(std::abs(ai.dy), px) ? num::sign(ai.dy) : 0;
}
void followLineInLane(Mind& ai) {
    const int side = num::sign(ai.dy);
    ai.me.vspd = !ai.aligned && PugilistLaneOK(ai, side, 2) ? side : 0;
}
void keepDistance(Mind& ai, double px) {
    ai.me.hspd = 0;
    // The band of 2 px either way keeps him from hunting back and forth: asked for 60, he comes in
    // from beyond 62, backs off inside 58 and stands in between.
    if (!within(ai, px + 2))
        walkIn(ai);
    else if (closerThan(ai, px - 2) && !PugilistRopesBehind(ai))
        walkOut(ai);
    followLineInLane(ai);
}

void standStill(Mind& ai) { ai.me.hspd = ai.me.vspd = 0; }
void guardDown(Mind& ai) { ai.me.blocking = ai.me.planting = false; }
void standGuarding(Mind& ai, bool low) {
    standStill(ai);
    ai.me.blocking = true;
    ai.me.ducking = low;
}

// ---- What they make of it ----

// Speeds up to these are no walk, along the room and across it.
constexpr double deadAlong = 0.3, deadAcross = 0.2;

static int wayOf(double speed, double deadZone) {
    // A speed of 0.25 counts as standing along the room, but as a walk across it.
    return num::gt(std::abs(speed), deadZone) ? num::sign(speed) : 0;
}

static bool isUrgent(Mind& ai) {
    return PugilistLivePunch(ai) || isRocked(ai.me) || isRocked(ai.you);
}

// Nobody turns on the spot: who has just gone one way stands for a moment before he goes back.
static double PugilistTurnAxis(TurnDelay& axis, int clock, double speed, double deadZone,
                               bool urgent) {
    const int way = wayOf(speed, deadZone);
    // A stop clears the wait but keeps `tdDir` and `tdClock`, so pausing for a moment doesn't buy
    // him an early turn.
    if (way == 0) {
        axis.tdPend = 0;
        return speed;
    }
    const bool turnsBack = axis.tdDir != 0 && way != axis.tdDir && clock - axis.tdClock < 20;
    if (turnsBack && !urgent) {
        if (axis.tdPend == 0 || axis.tdPendDir != way) {
            axis.tdPendDir = way;
            axis.tdPend = 0;
            axis.tdNeed = chance.between(6, 12);
        }
        // With `tdNeed` at 6, five calls hold him still and the sixth lets him go. Meanwhile
        // `tdClock` stands, so the 20 ticks go on running out.
        if (++axis.tdPend < axis.tdNeed) return 0;
    }
    axis.tdDir = way;
    axis.tdClock = clock;
    axis.tdPend = 0;
    return speed;
}

static void PugilistTurnDelay(Mind& ai) {
    PugilistState& pug = ai.pug;
    const bool urgent = isUrgent(ai);
    ai.me.hspd = PugilistTurnAxis(pug.turnAlong, pug.clock, ai.me.hspd, deadAlong, urgent);
    ai.me.vspd = PugilistTurnAxis(pug.turnAcross, pug.clock, ai.me.vspd, deadAcross, urgent);
}

static bool wantsToWalk(const pBoxer& boxer) {
    return num::gt(std::abs(boxer.hspd), 0.3) || num::gt(std::abs(boxer.vspd), 0.3);
}

// A walk lasts six frames at least, and so does a stand: else he would shiver.
static void finishStep(Mind& ai) {
    pBoxer& me = ai.me;
    PugilistState& pug = ai.pug;
    if (me.blocking) return;
    const bool walks = me.sprite == me.spriteMove;
    // The sprite tells what he is doing and the speeds what he wants. If they differ too soon
    // after the last change, the old state wins: a walk goes on at the stored `walkH` and `walkV`,
    // a stand stays a stand.
    if (wantsToWalk(me) != walks && since(ai, pug.sprChangeClock) < 6) {
        const bool settles = pug.footSettle > 0 && !pug.footStepping;
        me.hspd = walks ? pug.walkH : 0;
        me.vspd = walks && !settles ? pug.walkV : 0;
    }
    if (!wantsToWalk(me)) return;
    pug.walkH = me.hspd;
    pug.walkV = me.vspd;
}

static void stopAtNearAndFarRopes(Mind& ai) {
    const int way = wayOf(ai.me.vspd, deadAcross);
    if (way == 0) return;
    // Looks 3 px ahead in the direction he is going. `velV` has to go as well as `vspd`, or
    // glideAcross would carry him on into the ropes with the speed he has stored.
    if (at<oSolidTops>(ai.me.x, ai.me.y + 3 * way)) {
        ++ai.pug.wallF;
        ai.me.vspd = ai.pug.velV = 0;
    } else {
        ai.pug.wallF = 0;
    }
}

// A slick man is quicker on his feet while he has his legs.
static bool isLightOnHisFeet(const Mind& ai) { return PugilistSlickStyle(ai) && !isRocked(ai.me); }
// Stamina of 40 or less gives 0, 70 gives a half and 100 gives 1.
static double legs(const Mind& ai) { return share01((ai.me.maxStamina - 40) / 60); }

// 0 to 1: how much quicker again while he slips off the ropes.
static double escapeBurst(Mind& ai) {
    if (!ai.pug.skEsc || !isLightOnHisFeet(ai)) return 0;
    return (0.4 + 0.6 * legs(ai)) * PugilistSlickEscNear(ai);
}

// Across the ring he gathers speed and glides out, as a player does.
static void glideAcross(Mind& ai) {
    pBoxer& me = ai.me;
    PugilistState& pug = ai.pug;
    const bool set = me.blocking || me.ducking || me.planting;
    const int way = set ? 0 : wayOf(me.vspd, deadAcross);
    if (set) pug.velV = 0;
    const double burst = 0.4 * escapeBurst(ai);
    const double fastest = 0.75 * pug.vCapMul * (1 + burst);
    const double push = me.walkSpd * 0.1 * (1 + 1.5 * burst);
    // The cap holds for one call, so whoever wants it changed must set it again each frame.
    pug.vCapMul = 1;
    // Each call adds a push and keeps nine tenths. With `walkSpd` 1 and no burst he starts at 0.09
    // and would level off at 0.9, but the cap holds him at 0.75. Without a push he loses a tenth a
    // call and glides to a halt.
    me.vspd = pug.velV = num::clamp((pug.velV + way * push) * 0.9, -fastest, fastest);
}

static double pace(Mind& ai) {
    if (!isLightOnHisFeet(ai)) return ai.walk;
    const pBoxer& me = ai.me;
    const int along = wayOf(me.hspd, deadAlong);
    // Movement along the room decides; going sideways counts as giving ground when he isn't moving
    // along it.
    const bool givesGround = along != 0 ? along != toward(ai) : wayOf(me.vspd, deadAcross) != 0;
    return ai.walk * (givesGround ? 1 + 0.06 * legs(ai) : 1) * (1 + 0.15 * escapeBurst(ai));
}

// He pushes off in the first half of a step, and drags the other foot after.
static void stride(Mind& ai) {
    pBoxer& me = ai.me;
    if (me.blocking || me.planting) {
        me.walkMult = 1;
        standStill(ai);
    } else if (num::le(me.frame, me.sprite->frames / 2.0 + 1)) {
        moveToward(me.walkMult, pace(ai), 0.75);
    } else {
        moveToward(me.walkMult, 0.25, 0.2);
    }
}

void PugilistWalk(Mind& ai) {
    if (!isFree(ai.me)) {
        // A glide from before a punch or a stun must not carry on when he is free again.
        ai.pug.velV = 0;
        ai.pug.vCapMul = 1;
        return;
    }
    PugilistPFHoldCentre(ai);
    PugilistPFHandsUpStanding(ai);
    PugilistGuardHold(ai);
    // He has been told to let the other lead, but a live punch or a rocked man overrides that.
    if (before(ai, ai.pug.ldYieldUntil) && !isUrgent(ai)) standStill(ai);
    PugilistEarlyKONoRetreat(ai);

    // The order matters: the turn delay may zero a speed, finishStep may put a stored one back,
    // the ropes have the last word on direction, and stride needs the speed that glideAcross has
    // worked out.
    PugilistTurnDelay(ai);
    finishStep(ai);
    stopAtNearAndFarRopes(ai);
    glideAcross(ai);
    stride(ai);
    walkOn(ai.me);
    moveToward(ai.pug.footing, num::sign(ai.me.hspd) * ai.me.facing, 0.15);
    bob(ai.me);
}

bool walkTaken(Mind& ai) {
    PugilistWalk(ai);
    return true;
}

bool walksUnguarded(Mind& ai) {
    guardDown(ai);
    return walkTaken(ai);
}

bool walksStraightBack(Mind& ai) {
    walkOut(ai);
    ai.me.vspd = 0;
    return walksUnguarded(ai);
}

// ---- Nobody marches on the spot ----

// Who has to get off the ropes leads; then who presses.
static int PugilistLeadScore(const Mind& ai) {
    if (ai.pug.skEsc || isPinned(ai) || num::lt(PugilistRopeGap(ai), 40)) return 2;
    // The bool becomes 1 or 0, so pressing ranks below the 2 of a man in trouble at the ropes.
    return PugilistPF(ai) || (PugilistDrovik(ai) && num::ge(ai.pug.cnDial, 0.7));
}

static void PugilistLeadPick(Mind& one, Mind& other) {
    const int lead = PugilistLeadScore(one) - PugilistLeadScore(other);
    Mind& follower = lead > 0 || (lead == 0 && roll(0.5)) ? other : one;
    follower.pug.ldYieldUntil = fromNow(follower, chance.between(30, 50));
}

static bool isStuck(const pBoxer& boxer) {
    // The check on `ldYieldUntil` stops a new leader from being picked while this one still gives
    // way.
    const WalkHistory& walked = boxer.walked;
    return walked.wipOn && walked.wipClock - walked.wipSince >= 20 && boxer.pug &&
           boxer.pug->clock >= boxer.pug->ldYieldUntil;
}

// Two who stand in each other's way would do so for ever.
static void letOneLead(pBoxer& boxer) {
    if (!isStuck(boxer) || !boxer.opponent || !isStuck(*boxer.opponent) || !PugilistActive(boxer))
        return;
    Mind one(boxer), other(*boxer.opponent);
    if (closerThan(one, 80)) PugilistLeadPick(one, other);
}

void PugilistWalkInPlace(pBoxer& boxer) {
    WalkHistory& walked = boxer.walked;
    if (++walked.wipClock == 1) walked.steps.fill({boxer.x, boxer.y});
    // Read before this frame is stored: `wipI` still points at the oldest entry, the one from 16
    // calls ago. With `wipI` at 3, six calls ago is slot 13.
    const auto movedSince = [&](int framesAgo) {
        const WalkHistory::Step& then = walked.steps[(walked.wipI + 16 - framesAgo) % 16];
        return std::hypot(boxer.x - then.x, boxer.y - then.y);
    };
    const double moved6 = movedSince(6), moved16 = movedSince(16);
    const bool walks = boxer.sprite == boxer.spriteMove;
    walked.steps[walked.wipI] = {boxer.x, boxer.y, walks};
    walked.wipI = (walked.wipI + 1) % 16;

    const auto steps = std::ranges::count(walked.steps, 1, &WalkHistory::Step::walk);
    // Harder to enter than to leave: it takes 12 walking frames of 16 and under 3 px gained, but
    // 1.5 px within six frames ends it.
    const bool getsNowhere =
        walked.wipOn ? num::lt(moved6, 1.5) : steps >= 12 && num::lt(moved16, 3);
    walked.wipOn =
        boxer.controller == Controller::computer && isFree(boxer) && walks && getsNowhere;
    if (!walked.wipOn) {
        walked.wipSince = -1;
        return;
    }
    // `walks` was read from this sprite, so the walking sprite must be set again before the next
    // call, or `wipOn` drops.
    boxer.sprite = boxer.blocking ? boxer.spriteBlock : boxer.spriteIdle;
    if (walked.wipSince < 0) walked.wipSince = walked.wipClock;
    letOneLead(boxer);
}
