/*
 * Turns a wanted distance into walking speeds. headForBand picks the way into the band, follows
 * your line and lowers his hands, and the callers may then shift him sideways or raise his guard.
 * PugilistPFAlive fills in a small step where both speeds are still zero, so it must run after
 * them and before PugilistWalk. The step in progress lives in ai.pug and carries on from frame to
 * frame.
 */
#include "ai/pressure/band_walk.h"

#include "ai/knowledge/habits.h"
#include "ai/pressure/bully_rounds.h"
#include "ai/pressure/craft.h"
#include "ai/pressure/reach.h"
#include "ai/ring/ring_sense.h"
#include "ai/ring/walk.h"
#include "ai/words.h"

using namespace pressure;

// ---- The band ----

// A bully with breath in him doesn't wait where only you can land.
static bool staysInHisRange(Mind& ai, double farEdge) {
    return isFreshBully(ai) && num::le(farEdge, PugilistOppReach(ai) + 12);
}

static void headForBand(Mind& ai, double nearEdge, double farEdge) {
    if (staysInHisRange(ai, farEdge)) {
        // With ai.d at 80, a reach gap of 50 and a jab of 45, endOfJab is 73. A band of 80 to 90
        // then becomes 69 to 73, provided closeRange + 2 is no more than 69.
        const double endOfJab =
            ai.d - PugilistReachGap(ai) + PugilistPunchReach(ai, jab, false) - 2;
        const double inside = ai.plan.closeRange + 2;
        farEdge = std::min(farEdge, endOfJab);
        nearEdge =
            PugilistPFAtCentre(ai) ? inside : std::max(inside, std::min(nearEdge, farEdge - 4));
    }
    goAlong(ai, wayIntoBand(ai, nearEdge, farEdge, ropesAtHisHeels(ai)));
    followLine(ai, 2);
    guardDown(ai);
}

void PugilistPFBandWalk(Mind& ai, double nearEdge, double farEdge, BandGuard guard) {
    headForBand(ai, nearEdge, farEdge);
    if (guard == BandGuard::inSpells && within(ai, PugilistOppReach(ai) + 6)) spellOfHandsUp(ai);
    PugilistPFAlive(ai);
    PugilistWalk(ai);
}

void bandWalkOffLine(Mind& ai, double nearEdge, double farEdge) {
    headForBand(ai, nearEdge, farEdge);
    if (!staysInHisRange(ai, farEdge) && !within(ai, PugilistOppReach(ai) - 6)) {
        int& side = ai.pug.pfOffSide;
        // He aims 7 px to one side of your line and changes sides when that spot leaves the lane.
        // This replaces the sideways speed that followLine gave him.
        if (isOutOfLane(ai.you.y + 7 * side)) side = -side;
        ai.me.vspd = sideTo(ai, ai.you.y + 7 * side, 2);
    }
    PugilistPFAlive(ai);
    PugilistWalk(ai);
}

// ---- Live feet ----

static int wayBack(const Mind& ai) { return ropesAtHisHeels(ai) ? 0 : -1; }

static int sideOffYourLine(const Mind& ai) {
    const int side = sideOrBelowYou(ai);
    return PugilistLaneOK(ai, side, 10) ? side : -side;
}

static void pickSmallStep(Mind& ai) {
    enum { stepIn, stepBack, sidestep, stand, backOffTheLine, circle };
    constexpr int frames[] = {16, 12, 14, 10, 28, 30};
    const bool outOfReach = !within(ai, PugilistOppReach(ai) + 4);
    const int pick = PugilistPick({1, 0.9, 1, 0.4, 0.8, outOfReach ? 0.8 : 0});

    PugilistState& pug = ai.pug;
    pug.pfAlive = PugilistVary(frames[pick]);
    pug.pfAliveH = pug.pfAliveV = 0;
    pug.pfAliveCircle = pick == circle;
    if (pick == stepIn) pug.pfAliveH = 1;
    if (pick == stepBack || pick == backOffTheLine) pug.pfAliveH = wayBack(ai);
    if (pick == sidestep || pick == circle) pug.pfAliveV = PugilistRoomySide(ai);
    if (pick == backOffTheLine) pug.pfAliveV = sideOffYourLine(ai);
}

void PugilistPFAlive(Mind& ai) {
    PugilistState& pug = ai.pug;
    // Other movement or a block drops the step, so the next idle frame draws a new one instead of
    // finishing a stale one.
    if (ai.me.hspd != 0 || ai.me.vspd != 0 || ai.me.blocking) {
        pug.pfAlive = 0;
        return;
    }
    if (pug.pfAlive <= 0) pickSmallStep(ai);
    --pug.pfAlive;

    int &way = pug.pfAliveH, &side = pug.pfAliveV;
    // These references write back to the stored step, so a change lasts until the step ends.
    // Backing off the line turns into a pure sidestep for its last 14 frames, and a step in turns
    // back near its end.
    if (way < 0 && side != 0 && pug.pfAlive < 14) way = 0;
    if (way > 0 && pug.pfAlive < PugilistVary(8)) way = wayBack(ai);
    if (!PugilistLaneOK(ai, side, 2) || !staysNearLine(ai, side, pug.pfAliveCircle ? 18 : 11))
        side = 0;
    goAlong(ai, way > 0 && within(ai, PugilistOppReach(ai)) ? 0 : way, 0.7);
    ai.me.vspd = side * 0.6;
}
