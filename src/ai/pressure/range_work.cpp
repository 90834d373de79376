/*
 * Plays one frame of long-range work while his intent is to probe or reset. It sets a band of
 * distances from your reach, then tries in turn to back out, time a haymaker, throw a single shot
 * or check in on you, and the first that acts ends the frame. If none does, he holds his distance
 * with feints and sidesteps. Shots leave a count in pfTempoBack, which later frames walk off.
 */
#include "ai/pressure/range_work.h"

#include <utility>

#include "ai/family.h"
#include "ai/knowledge/habits.h"
#include "ai/pressure/attack_mix.h"
#include "ai/pressure/band_walk.h"
#include "ai/pressure/craft.h"
#include "ai/pressure/intents.h"
#include "ai/pressure/situations.h"
#include "ai/ring/ring_sense.h"
#include "ai/ring/walk.h"
#include "ai/words.h"

using namespace pressure;

namespace {
// Distances are px between the two.
struct RangeWork {
    double backsOutTo;
    double nearEdge, farEdge;
    int feintGap;
    double feintChance;
};
}  // namespace

static bool resets(const Mind& ai) { return ai.pug.pfIntent == PFIntent::reset; }

static RangeWork rangeWork(const Mind& ai, double reach) {
    const PlanRecord& plan = ai.plan;
    // The values fill RangeWork by position, so they must follow the order of its fields. With
    // reach 50 and tempoHold 10, a probe backs out to 60 and holds between 52 and 68.
    if (resets(ai))
        return {reach + plan.rethinkHoldIn, reach + plan.rethinkHoldIn, reach + plan.rethinkHoldOut,
                plan.rethinkFootGap, plan.rethinkFootChance};
    return {reach + plan.tempoHold, reach + 2, reach + plan.tempoHold + 8, plan.tempoFootGap,
            plan.tempoFootChance};
}

static bool backsOut(Mind& ai, const RangeWork& work) {
    // Far enough, out of frames or on the ropes, he drops the rest of the count, so that it cannot
    // resume later.
    if (ai.pug.pfTempoBack <= 0 || !closerThan(ai, work.backsOutTo) || ropesAtHisBack(ai)) {
        ai.pug.pfTempoBack = 0;
        return false;
    }
    --ai.pug.pfTempoBack;
    return walksStraightBack(ai);
}

// ---- Single shots ----

static void waitForNextShot(Mind& ai, bool patient) {
    const double frames = patient ? ai.plan.tempoJabGapPatient : ai.plan.tempoJabGap;
    ai.pug.pfJabRange = fromNow(ai, PugilistVary(frames));
}

static bool potshots(Mind& ai, bool patient) {
    if (before(ai, ai.pug.pfJabRange) || !hasShotFrom(ai, 2)) return false;
    // The wait starts before the throw, so a refused punch costs him the gap as well.
    waitForNextShot(ai, patient);
    if (!resets(ai) || !youWalkIn(ai)) return comboTaken(ai, {{roll(0.7) ? jab : straight}});
    // The count survives the jab, because PugilistPFIntentStep returns early while a combination
    // is running and backs him out afterwards.
    ai.pug.pfTempoBack = PugilistVary(ai.plan.tempoOut);
    return comboTaken(ai, loneJab);
}

// When you have gone quiet he walks up, jabs, and backs out again.
static bool checksIn(Mind& ai, bool patient) {
    PugilistState& pug = ai.pug;
    // The old value shows whether this is the first frame of a check-in, when a leftover sidestep
    // or foot feint is cancelled.
    const bool wasCheckingIn = std::exchange(pug.pfCheckIn, itHasBeenQuiet(ai));
    if (!pug.pfCheckIn) return false;
    if (!wasCheckingIn) pug.pfFlank = pug.pfFoot = 0;
    if (hasShotFrom(ai, 2)) {
        pug.pfCheckIn = false;
        startQuietSpell(ai);
        waitForNextShot(ai, patient);
        pug.pfTempoBack = PugilistVary(ai.plan.tempoOut);
        return comboTaken(ai, roll(ai.plan.checkInOneTwo) ? oneTwo : loneJab);
    }
    goAlong(ai, within(ai, ai.plan.closeRange + 2) ? 0 : 1);
    followLine(ai, 2);
    return walksUnguarded(ai);
}

// ---- Feet ----

static void considerFootFeint(Mind& ai, const RangeWork& work, double reach) {
    PugilistState& pug = ai.pug;
    if (pug.pfFoot > 0 || before(ai, pug.pfFootCool) ||
        !inBand(ai, reach, reach + ai.plan.tempoHold + 8) || !onLine(ai, 6))
        return;
    // The cooldown is set before the roll, so a feint he decides against also uses up the gap.
    pug.pfFootCool = fromNow(ai, PugilistVary(work.feintGap));
    if (roll(work.feintChance)) pug.pfFoot = 16;
}

// A foot feint is eight frames in and eight out.
static int nextWay(Mind& ai, const RangeWork& work) {
    if (ai.pug.pfFoot <= 0) return wayIntoBand(ai, work.nearEdge, work.farEdge, ropesAtHisBack(ai));
    // The count is lowered first: 16 gives 15 down to 8 going in, then 7 down to 0 coming out.
    // With ropes at his back he stands still for the second half.
    if (--ai.pug.pfFoot >= 8) return 1;
    return ropesAtHisBack(ai) ? 0 : -1;
}

static int sideOffRopes(const Mind& ai) {
    if (const int side = sideToMiddle(ai)) return side;
    return nearLine(ai, 8) ? PugilistRoomySide(ai) : 0;
}

static void drift(Mind& ai) {
    PugilistState& pug = ai.pug;
    --pug.pfFlank;
    // At the edge of the lane the sidestep ends at once and does not push on against it.
    if (PugilistLaneOK(ai, pug.pfFlankDir, 2))
        ai.me.vspd = pug.pfFlankDir;
    else
        pug.pfFlank = 0;
}

static bool holdsHisDistance(Mind& ai, const RangeWork& work, double reach) {
    PugilistState& pug = ai.pug;
    considerFootFeint(ai, work, reach);
    const int way = nextWay(ai, work);
    goAlong(ai, way);
    followLine(ai, 3);
    guardDown(ai);
    if (within(ai, reach + 4) && way >= 0 && pug.pfFoot <= 0 && spellOfHandsUp(ai))
        return walkTaken(ai);
    // This needs no sidestep left and the next line needs one, so the two never fight over vspd.
    if (lacksRoom(ai) && way <= 0 && pug.pfFlank <= 0) ai.me.vspd = sideOffRopes(ai);
    if (resets(ai) && pug.pfFlank > 0) drift(ai);
    PugilistPFAlive(ai);
    return walkTaken(ai);
}

bool PugilistPFIntentStep(Mind& ai) {
    const PFIntent intent = ai.pug.pfIntent;
    if (!PugilistPFStyle(ai) || ai.pug.combo) return false;
    if (intent == PFIntent::trap) return PugilistPFCounterTrapStep(ai);
    if (intent != PFIntent::probe && intent != PFIntent::reset) return false;

    const bool patient = PugilistPFPatient(ai);
    // Counted before the first branch can return, so frames spent backing out are included.
    countFrameOutOfRange(ai);
    const double reach = PugilistOppReach(ai);
    const RangeWork work = rangeWork(ai, reach);
    if (backsOut(ai, work)) return true;
    if (intent == PFIntent::probe && !patient && PugilistPFTimeHay(ai)) return true;
    if (potshots(ai, patient)) return true;
    if (checksIn(ai, patient)) return true;
    return holdsHisDistance(ai, work, reach);
}
