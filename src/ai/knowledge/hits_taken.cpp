/*
 * Notices that he has been hit and works out what it does to him: whether he covers up or fires
 * back, how careful or angry he gets, and what goes into the tallies. feelHits finds a hit by
 * comparing hitpoints, your landed count and his guard with the values stored on the call before.
 * The order inside it matters, since calmDown overwrites prevHitpoints, which wasHit and weighHit
 * still need. A hit also reaches the style blend through PugilistStyleCredit.
 */
#include "ai/knowledge/hits_taken.h"

#include <algorithm>

#include "ai/balanced/work.h"
#include "ai/family.h"
#include "ai/knowledge/cards.h"
#include "ai/knowledge/habits.h"
#include "ai/knowledge/watches.h"
#include "ai/pressure/advance.h"
#include "ai/pressure/power_shots.h"
#include "ai/ring/escape.h"
#include "ai/rules/injuries.h"
#include "ai/slick/reads.h"
#include "ai/words.h"

// Keeps books.
static bool wasHit(Mind& ai) {
    PugilistState& pug = ai.pug;
    const double yourCount = PugilistYouLandedCount(ai);
    // A negative youLandPrev means there is no earlier count, so the first call only stores one.
    // Afterwards either sign is enough: a punch that scores without costing hitpoints is still a
    // hit.
    const bool youScored = pug.youLandPrev >= 0 && num::gt(yourCount, pug.youLandPrev);
    pug.youLandPrev = yourCount;
    return youScored || num::lt(ai.me.hitpoints, pug.prevHitpoints);
}

static bool hasJustPunched(const Mind& ai, int frames) {
    return since(ai, ai.pug.myPunchEndClock) <= frames;
}

// On the ropes even a blocked punch makes a bully want to get out.
static void feelPunchOnGuard(Mind& ai, bool hit) {
    PugilistState& pug = ai.pug;
    // A negative previous value means nothing to compare with. Guard losses of half a point or
    // less are not taken for a blocked punch.
    const bool blocked = pug.bBlkPrev >= 0 && num::lt(ai.me.blockAmount, pug.bBlkPrev - 0.5);
    if (PugilistPFStyle(ai) && blocked && !hit && PugilistBullyOnRopes(ai))
        PugilistBullySpot(ai, 0.2);
    pug.bBlkPrev = ai.me.blockAmount;
}

// ---- Covering up ----

namespace {
struct CoverOdds {
    double afterTwo, afterThree;  // hits; else after four
};
}  // namespace

static CoverOdds coverOdds(Mind& ai) {
    if (PugilistSelfHurt(ai) || staminaUnder(ai.me, 0.4)) return {0.5, 0.3};
    if (PugilistDrovik(ai) && num::ge(ai.pug.cnDial, 0.7) && !staminaUnder(ai.me, 0.75))
        return {0.75, 0.2};
    return {0.65, 0.25};
}

static int hitsHeWillTake(Mind& ai) {
    const CoverOdds odds = coverOdds(ai);
    const double luck = chance.real(0, 1);
    if (PugilistSlickStyle(ai) && roll(num::lerp(0.25, 0.4, smarts(ai)))) return 1;
    // With the usual odds, a roll of 0.6 means two hits, 0.7 three and 0.95 four.
    return luck < odds.afterTwo ? 2 : luck < odds.afterTwo + odds.afterThree ? 3 : 4;
}

static void coverUpOrFireBack(Mind& ai) {
    PugilistState& pug = ai.pug;
    // Hits no more than 50 apart on the clock make one run; a longer gap starts a new one.
    pug.cvRun = since(ai, pug.cvLast) <= 50 ? pug.cvRun + 1 : 1;
    pug.cvLast = pug.clock;
    // Drawn once at the start of a run, so the number he will take does not shift under him while
    // it lasts.
    if (pug.cvRun == 1) pug.cvNeed = hitsHeWillTake(ai);

    const bool onABadHead = PugilistOwnHurt(ai, Level::head) == 2 && !ai.you.ducking;
    // A badly hurt head skips the count, but neither case starts a second cover or overrides a
    // pending reply.
    if ((pug.cvRun < pug.cvNeed && !onABadHead) || pug.cvOn || pug.fbPending) return;
    if (PugilistBullyFiresBack(ai)) {
        pug.fbPending = true;
        pug.fbUntil = fromNow(ai, 40);
        // Makes the next hit start a new run with a new number, even if it comes quickly.
        pug.cvRun = 0;
        return;
    }
    pug.cvOn = true;
    pug.cvOne = pug.cvNeed == 1 && PugilistSlickStyle(ai);
    pug.cvUntil = fromNow(ai, pug.cvNeed == 1 ? chance.between(20, 40) : chance.between(45, 75));
}

// ---- What it costs him ----

static void countLegsSpentPunching(Mind& ai) {
    PugilistState& pug = ai.pug;
    const double spent = pug.lrPrevMax - ai.me.maxStamina;
    // Only a drop in maxStamina during or within 2 frames of his own punching is put down to it.
    if (num::gt(spent, 0) && (isPunching(ai.me) || hasJustPunched(ai, 2))) pug.lrWaste += spent;
    pug.lrPrevMax = ai.me.maxStamina;
}

// A punch much harder than your usual one makes him careful.
static void weighHit(Mind& ai) {
    PugilistState& pug = ai.pug;
    const double size = std::max(0.0, pug.prevHitpoints - ai.me.hitpoints);
    // With a usual hit of 1 the bar is 3; with 2 it is 3.6. The mean is updated afterwards, so a
    // punch is not measured against itself.
    const bool big = num::ge(size, std::max(3.0, 1.8 * pug.hitMean));
    if (big || (isRocked(ai.me) && num::lt(pug.caution, 0.5))) pug.caution = 1;
    // The first hit sets the mean outright. Later ones pull it by a tenth, so one big punch hardly
    // moves what he calls usual.
    moveToward(pug.hitMean, size, num::eq(pug.hitMean, 0) ? 1 : 0.1);
}

// A bully walks through jabs. He is caught by a counter, or by a run of heavier punches.
static void takeItAsABully(Mind& ai) {
    PugilistState& pug = ai.pug;
    const bool aJab = ai.you.attackType == jab && !ai.you.haymaker;
    if (PugilistBullyOnRopes(ai))
        PugilistBullySpot(ai, (aJab ? 0.6 : 1.2) + (isRocked(ai.me) ? 1 : 0));
    // Leaves before the run is touched, so jabs neither lengthen a run of heavier punches nor
    // break it.
    if (aJab) {
        ++pug.pfJabTk;
        return;
    }
    pug.pfHitRun = since(ai, pug.pfLastHit) <= ai.plan.caughtGap ? pug.pfHitRun + 1 : 1;
    pug.pfLastHit = pug.clock;
    const bool countered = isPunching(ai.me) || hasJustPunched(ai, 20);
    // A counter catches him with one punch; otherwise it takes caughtRun heavier ones in close
    // order.
    if (!countered && pug.pfHitRun < ai.plan.caughtRun) return;
    pug.pfCaughtAt = pug.clock;
    pug.pfCatches.remember(pug.clock);
    ++pug.pfCaughtTot;
}

static void learnFromHit(Mind& ai) {
    // The comparison relies on jab and straight coming first among the attack types.
    const bool downTheMiddle = isPunching(ai.you) && ai.you.attackType <= straight && onLine(ai, 5);
    PugilistTallyAdd(ai, ai.pug.middle, downTheMiddle);
    if (isPinned(ai)) PugilistTallyAdd(ai, ai.pug.ropeWork, Habit::no);
    PugilistStyleCredit(ai, false);
}

static void takeHit(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (PugilistDrovik(ai)) PugilistDrovikBeatTrack(ai);
    PugilistOpenHit(ai);
    weighHit(ai);
    if (hasJustPunched(ai, 20)) pug.frustration += ai.plan.frustrationCountered;
    pug.lastHitClock = pug.clock;
    if (PugilistPFStyle(ai)) takeItAsABully(ai);
    if (pug.chainWaiting) pug.tightRound = ai.match.currentRound;
    pug.chainWaiting = false;

    ++pug.hitsRecent;
    ++pug.oppMomentum;
    ++pug.exchangeTaken;
    ++pug.roundTaken;
    ++pug.pfTakeTot;
    if (ai.hasPlan) learnFromHit(ai);
    if (closerThan(ai, 26)) ++pug.roundInsideHits;
}

static void calmDown(Mind& ai) {
    PugilistState& pug = ai.pug;
    pug.prevHitpoints = ai.me.hitpoints;
    // Each hit adds 1 and each call takes off 0.01, so a single hit is forgotten after about 100
    // calls.
    pug.hitsRecent = std::max(0.0, pug.hitsRecent - 0.01);
    pug.frustration = share01(pug.frustration - ai.plan.frustrationDecay);
    pug.caution = std::max(0.0, pug.caution - 1.0 / ai.plan.cautionFrames);
}

void feelHits(Mind& ai) {
    const bool hit = wasHit(ai);
    if (hit) startAfterLandingWatch(ai);
    // Runs whether or not he was hit, because it must store his guard each time for the next
    // comparison.
    feelPunchOnGuard(ai, hit);
    if (hit) coverUpOrFireBack(ai);
    if (hit && ai.you.ducking) ++ai.pug.lrBody;
    countLegsSpentPunching(ai);
    if (hit) takeHit(ai);
    calmDown(ai);
}
