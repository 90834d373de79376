/*
 * Handles a pressing fighter's feet and his choices up close: closing on your lane, ending a lull,
 * shoving, and getting off the ropes. The walk sets vertical and forward movement, then moves him.
 * The steps that return bool say whether they acted, and their cooldowns, timers and ropes score
 * live in `ai.pug` between calls. The ropes escape is a small state machine on `bEscUntil`, which
 * holds either a deadline or one of two negative markers.
 */
#include "ai/pressure/advance.h"

#include <cmath>

#include "ai/family.h"
#include "ai/knowledge/habits.h"
#include "ai/plans/identity.h"
#include "ai/pressure/bully_rounds.h"
#include "ai/pressure/craft.h"
#include "ai/pressure/early_ko.h"
#include "ai/pressure/intensity.h"
#include "ai/pressure/situations.h"
#include "ai/ring/moves.h"
#include "ai/ring/ring_sense.h"
#include "ai/ring/ropes.h"
#include "ai/ring/walk.h"
#include "ai/rules/injuries.h"
#include "ai/words.h"

using namespace pressure;

// ---- Walking in ----

// He heads for where you will be; from afar a bully comes at an angle. Keeps books.
static double lineToCutYouOff(Mind& ai) {
    const double ahead = keptInLane(ai.you.y + ai.you.movedY * ai.plan.cutLead);
    int& angle = ai.pug.pfAngleSide;
    if (!PugilistPFStyle(ai) || angle == 0 || within(ai, ai.plan.punchRange + 6) ||
        PugilistPFGoing(ai))
        return ahead;
    // `angle` is a reference, so a flip at the edge of the lane is remembered and he keeps to the
    // new side on later calls.
    if (isOutOfLane(ahead + 8 * angle)) angle = -angle;
    return keptInLane(ahead + 8 * angle);
}

// He stops early enough to glide onto it.
static void headForLine(Mind& ai, double y) {
    PugilistState& pug = ai.pug;
    const double off = y - ai.me.y;
    // Drift counts only when it already carries him towards the line: at a `velV` of 1 that way he
    // lets go 5.4 short.
    const double glide = num::sign(pug.velV) == num::sign(off) ? std::abs(pug.velV) * 9 * 0.6 : 0;
    // Starting takes an offset of 3, but once moving he carries on down to 1 or the glide,
    // whichever is larger. The gap between the two keeps him from twitching on the spot.
    pug.pfYMove =
        pug.pfYMove ? num::gt(std::abs(off), std::max(1., glide)) : num::ge(std::abs(off), 3);
    ai.me.vspd = pug.pfYMove ? num::sign(off) : 0;
}

static double holdDistance(Mind& ai) {
    const PugilistState& pug = ai.pug;
    if (!PugilistPFStorm(ai)) return ai.plan.bCenterHold;
    if (!PugilistDrovik(ai)) return ai.plan.pfHold;
    const bool ribsHurt = PugilistOwnHurt(ai, Level::body) == 2;
    // With the dial at 0.5, an adaptation of 1 and hurt ribs he holds at 37 + 4 + 4 = 45.
    return num::round(num::lerp(40, 34, pug.cnDial) + 4 * pug.cnAdapt[BeatenBy::insideWork] +
                      (ribsHurt ? 4 : 0));
}

void PugilistPFAdvance(Mind& ai) {
    PugilistState& pug = ai.pug;
    headForLine(ai, lineToCutYouOff(ai));
    const bool walksIn = !within(ai, holdDistance(ai) + 2);
    goAlong(ai, walksIn ? 1 : 0);
    guardDown(ai);
    if (PugilistPFStyle(ai) && !pug.bLast && walksIn && within(ai, PugilistOppReach(ai) + 4)) {
        spellOfHandsUp(ai);
    } else {
        // Any break in the approach clears the hands-up state, so the next spell starts from its
        // first step.
        pug.pfGStep = 0;
        pug.pfGGuard = false;
    }
    PugilistWalk(ai);
}

// ---- When nobody has thrown for three or four seconds ----

static bool hasWaitedEnough(Mind& ai) {
    return standOffFrames(ai) >= ai.pug.sbNeed && isFree(ai.you) && handsAreFree(ai);
}

bool PugilistStandoffStep(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (!(PugilistPFStyle(ai) || PugilistDrovik(ai)) || pug.blBreath) return false;
    // Zero means no patience has been drawn yet.
    if (pug.sbNeed == 0) pug.sbNeed = chance.between(180, 240);
    if (!before(ai, pug.sbUntil)) {
        if (!hasWaitedEnough(ai)) return false;
        // Opens a window of 60 to 90 frames in which he walks in, and later calls skip the waiting
        // test until it ends.
        pug.sbUntil = fromNow(ai, chance.between(60, 90));
        pug.sbLastGo = pug.clock;
        pug.sbNeed = chance.between(180, 240);
    }
    if (!handsAreFree(ai)) {
        pug.sbUntil = 0;
        return false;
    }
    if (hasShot(ai, 5)) {
        pug.sbUntil = 0;
        return comboTaken(ai, roll(0.5) ? oneTwo : loneJab);
    }
    PugilistPFAdvance(ai);
    return true;
}

// ---- Shoving ----

static bool shoves(Mind& ai) {
    // The cooldown starts only if the shove really happens.
    if (!PugilistPush(ai)) return false;
    ai.pug.pfPushCool = PugilistSkVary(ai, ai.plan.pushGap);
    return true;
}

bool PugilistPFShoveBack(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (!PugilistPFBully(ai) || !isFree(ai.me) || pug.combo || pug.pfPushCool > 0 ||
        !inShoveReach(ai) || !PugilistPFGap(ai) || !PugilistPFAtCentre(ai) ||
        num::le(roomBehindYou(ai), ai.plan.pushRoom))
        return false;
    // Set before the roll, so a declined chance also costs the whole gap and he doesn't roll again
    // every frame.
    pug.pfPushCool = PugilistSkVary(ai, ai.plan.pushGap);
    return roll(ai.plan.pushChance) && PugilistPush(ai);
}

// ---- On the ropes ----

constexpr int noEscape = -1, afterTheClinch = -2;  // values of `bEscUntil`

bool PugilistBullyOnRopes(Mind& ai) {
    return ai.hasPlan && num::lt(PugilistRopeGap(ai), 20) && closerThan(ai, ai.plan.pinRange);
}

double PugilistBullySpot(Mind& ai, double add) {
    PugilistState& pug = ai.pug;
    // The score fades by elapsed clock, not by number of calls: 4 left alone for 100 ticks reads
    // about 3.1. Adding 0 simply reads it.
    pug.bSpot = std::max(0., pug.bSpot * std::pow(0.9975, since(ai, pug.bSpotClock)) + add);
    pug.bSpotClock = pug.clock;
    return pug.bSpot;
}

void PugilistBullySpotRoll(Mind& ai) {
    const PugilistTemperament& temper = PugilistPFTemperament(ai);
    ai.pug.bSpotNeed = (4 + 2.5 * temper.aggr - 1.5 * temper.disc) * chance.real(0.8, 1.25);
}

// A battered man has had enough sooner.
static bool hasHadEnough(Mind& ai) {
    const PugilistState& pug = ai.pug;
    // At a health share of 0.5 a need of 4 drops to 3, and at 0 it is halved.
    const double enough = pug.bSpotNeed * num::lerp(0.5, 1, share01(healthShare(ai.me)));
    return PugilistBullyOnRopes(ai) && !before(ai, pug.bEscCool) && !PugilistPFDesperate(ai) &&
           !pug.bLast && !PugilistPFOppHurt(ai) && handsAreFree(ai) &&
           num::ge(PugilistBullySpot(ai, 0), enough);
}

static bool slidesAlongRopes(Mind& ai) {
    int& side = ai.pug.bEscSide;
    if (!PugilistLaneOK(ai, side, 3)) side = -side;
    ai.me.vspd = side;
    // He goes forward only when he is more than 12 off your line, so he slips past rather than
    // into you.
    goAlong(ai, onLine(ai, 12) ? 0 : 1);
    return walksUnguarded(ai);
}

static bool startsEscape(Mind& ai) {
    PugilistState& pug = ai.pug;
    // Picked before the clinch, because the slide that follows the clinch uses this side too.
    pug.bEscSide = PugilistRoomySide(ai);
    if (inClinchReach(ai) && mayClinch(ai) && roll(0.5) && tiesUp(ai)) {
        pug.bEscUntil = afterTheClinch;
        return true;
    }
    // The deadline is set before the shove, so the next call goes on sliding even if this one ends
    // in a shove.
    pug.bEscUntil = fromNow(ai, chance.between(90, 150));
    if (inShoveReach(ai) && !isPunching(ai.you) && roll(0.5) && shoves(ai)) return true;
    return slidesAlongRopes(ai);
}

bool PugilistBullyEscStep(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (!PugilistPFStyle(ai) || PugilistEarlyKOStays(ai)) return false;
    if (pug.bSpotNeed == 0) PugilistBullySpotRoll(ai);
    if (pug.bEscUntil == afterTheClinch) pug.bEscUntil = fromNow(ai, chance.between(60, 120));
    if (pug.bEscUntil == noEscape) return hasHadEnough(ai) && startsEscape(ai);

    // Out means a gap of 30, while being on the ropes means under 20, so a small step away doesn't
    // end the escape.
    const bool out = num::ge(PugilistRopeGap(ai), 30);
    if (!out && before(ai, pug.bEscUntil)) return slidesAlongRopes(ai);
    pug.bEscUntil = noEscape;
    pug.bEscCool = fromNow(ai, PugilistVary(out ? 300 : 240));
    // If time ran out while he was still near the ropes the score stays, and he may try again
    // after the shorter cooldown.
    if (out) pug.bSpot = 0;
    PugilistBullySpotRoll(ai);
    return false;
}

bool PugilistPFOffRopes(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (!isPinned(ai) || PugilistLivePunch(ai)) return false;
    // The mode changes even when he neither holds nor shoves below.
    pug.mode = PugilistMode::trapped;
    if (pug.pinPunches >= ai.plan.ropesClinchPunches && closerThan(ai, ai.plan.trapClinchRange) &&
        nearLine(ai, 14) && pug.clinchCooldown <= 0 && !isWarnedForHolding(ai) && tiesUp(ai)) {
        pug.pinPunches = 0;
        return true;
    }
    return inShoveReach(ai) && pug.pfPushCool <= 0 && !isPunching(ai.you) && shoves(ai);
}
