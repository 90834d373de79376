/*
 * Decides when a standing fighter lifts his guard, and whether he moves before a punch is thrown.
 * Distance, line, timing and your habits are boiled down to one cue. A new cue gets one roll, and
 * success starts expectTimer, which both the ready guard and the early slip read. The ready guard
 * itself alternates between readyHold, counted up while it is raised, and readyRest, counted down
 * while it is lowered.
 */
#include "ai/defence/expect.h"

#include "ai/defence/guard_level.h"
#include "ai/defence/notice.h"
#include "ai/family.h"
#include "ai/knowledge/habits.h"
#include "ai/knowledge/review.h"
#include "ai/ring/footwork.h"
#include "ai/ring/moves.h"
#include "ai/ring/ring_sense.h"
#include "ai/words.h"

// ---- His guard while he stands ----

static bool yourCounterIsDue(const Mind& ai) {
    return PugilistSureTop(ai.pug.counterHabit) == Habit::yes &&
           since(ai, ai.pug.myPunchEndClock) < 30;
}

// His arms rest, until he sees you step in.
static void restGuard(Mind& ai) {
    PugilistState& pug = ai.pug;
    countDown(pug.readyRest);
    if (pug.readyRest <= 0 || !within(ai, PugilistOppReach(ai) + 4)) {
        // A rest that is over, or a step out of range, clears what he had noticed, so an old
        // sighting can't cut the next rest short.
        pug.skRestSee = -1;
    } else if (pug.skRestSee < 0) {
        // skRestSee holds the moment at which he reacts to your step in, and -1 means that he has
        // noticed nothing. The delay is his perception time, and the rest ends only once it has
        // passed.
        if (pug.pfYouIn || PugilistPressing(ai))
            pug.skRestSee = fromNow(ai, PugilistPerceiveFrames(ai));
    } else if (!before(ai, pug.skRestSee)) {
        pug.readyRest = 0;
        pug.skRestSee = -1;
    }
}

static bool wantsGuardReady(Mind& ai, bool inYourReach, bool onYourLine) {
    const PugilistState& pug = ai.pug;
    const bool stands = num::lt(std::abs(ai.me.hspd), 0.2) && num::lt(std::abs(ai.me.vspd), 0.2);
    if (pug.readyRest > 0 || !stands || !guardOver(ai.me, ai.plan.ownGuardShare)) return false;
    // In your reach only a trap keeps the guard down. In the 4 px beyond it he also needs a sign
    // of a punch, no intent of his own, and a place off your line.
    if (inYourReach) return pug.trapLeft <= 0;
    const bool sensesPunch = pug.expectTimer > 0 || youPressOver(ai, 0.3) || yourCounterIsDue(ai);
    return sensesPunch && within(ai, PugilistOppReach(ai) + 4) && !onYourLine &&
           pug.intent == Intent::none;
}

static int guardRestFrames(const Mind& ai, bool inYourReach) {
    if (!inYourReach) return chance.between(ai.plan.readyRestMin, ai.plan.readyRestMax);
    return PugilistSlickStyle(ai) ? chance.between(10, 25) : chance.between(15, 30);
}

void keepGuardReady(Mind& ai, bool onYourLine) {
    PugilistState& pug = ai.pug;
    restGuard(ai);
    const bool inYourReach = within(ai, PugilistOppReach(ai));
    if (!wantsGuardReady(ai, inYourReach, onYourLine)) {
        // A break in the need for a guard starts the hold again from zero.
        pug.readyHold = 0;
    } else if (pug.readyHold >= ai.plan.readyHoldMax) {
        // With readyHoldMax at 40, the guard is raised on 40 calls running, and the next one draws
        // a rest instead.
        pug.readyHold = 0;
        pug.readyRest = guardRestFrames(ai, inYourReach);
    } else {
        ++pug.readyHold;
        raiseGuardNoParry(ai);
        if (ai.answers.guardLevel != Level::none)
            ai.me.ducking = ai.answers.guardLevel == Level::body;
    }
}

void PugilistDropWaitGuard(Mind& ai) {
    if (ai.pug.dwMode == DropWait::guardUp && guardOver(ai.me, ai.plan.ownGuardShare))
        raiseGuardNoParry(ai);
    else
        ai.me.blocking = ai.me.ducking = false;
}

// ---- The punch that he feels coming ----

static bool youUsuallyPunchYourWayIn(const PugilistState& pug) {
    if (PugilistSureTop(pug.opener) != -1) return true;
    const int entry = PugilistTallyTop(pug.stepEntry);
    // This leans on the order of StepEntry: kinds after oneTwo don't count. A top entry with a
    // share of 0.4 passes, one with 0.3 doesn't.
    return num::ge(pug.stepEntry.total, 2) && entry <= StepEntry::oneTwo &&
           num::ge(PugilistShare(pug.stepEntry, entry), 0.35);
}

static ExpectCue readCue(Mind& ai, bool lining) {
    const double reach = PugilistOppReach(ai);
    // The first cue that fits wins, so stepping in hides a line-up or a rhythm that holds in the
    // same frame.
    if (!PugilistSkDef(ai) && youPressOver(ai, 0.5) && inBand(ai, reach - 2, reach + 4) &&
        youUsuallyPunchYourWayIn(ai.pug))
        return ExpectCue::steppingIn;
    if (lining && onLine(ai, 4) && within(ai, reach + 6)) return ExpectCue::liningUp;
    if (youAreDue(ai, 15, 10)) return ExpectCue::rhythm;
    return yourCounterIsDue(ai) ? ExpectCue::counter : ExpectCue::none;
}

bool PugilistExpectsPunch(Mind& ai, bool lining) {
    PugilistState& pug = ai.pug;
    if (pug.expectTimer > 0) return true;
    if (pug.expectRetry > 0) {
        --pug.expectRetry;
        return false;
    }
    if (!within(ai, ai.plan.expectRange) || isPunching(ai.you)) return false;

    const ExpectCue cue = readCue(ai, lining);
    // A cue that merely persists isn't rolled again. It has to change, or vanish and come back, to
    // count as new.
    const bool isNew = cue != ExpectCue::none && cue != pug.expectCue;
    pug.expectCue = cue;
    if (!isNew) return false;
    // At smarts 0.5 the plan's chance is scaled by 0.8. A failed roll also stops him reading cues
    // for the next 20 calls.
    if (!roll(ai.plan.expectChance * (0.6 + 0.4 * smarts(ai)))) {
        pug.expectRetry = 20;
        return false;
    }
    pug.expectTimer = ai.plan.expectFrames;
    return true;
}

static bool isFreeToSlipEarly(Mind& ai) {
    const PugilistState& pug = ai.pug;
    const bool setsTrap = pug.trapLeft > 0 || pug.trapArmed;
    return !pug.expectDodged && !pug.ropeADope && !pug.combo && !isPunching(ai.you) && !setsTrap &&
           within(ai, PugilistOppReach(ai) + 12) && onLine(ai, 5);
}

static bool hasRingToStepBackInto(Mind& ai) {
    return !isPinned(ai) && !PugilistEdgeBoxed(ai) && num::ge(PugilistRopeGap(ai), 45);
}

bool PugilistExpectSlip(Mind& ai) {
    PugilistState& pug = ai.pug;
    const bool bully = PugilistPFBully(ai), inside = within(ai, ai.plan.closeRange + 4);
    // Called for its bookkeeping: the result shows up in expectTimer, tested next. Passing false
    // leaves out the lining-up cue.
    if (bully && inside) PugilistExpectsPunch(ai, false);
    if (pug.expectTimer <= 0) {
        pug.expectDodged = false;
        return false;
    }
    if ((bully && !inside) || !isFreeToSlipEarly(ai)) return false;

    // Marked before the rolls, so one expectation gives one try whether he moves or not. The mark
    // is lifted when expectTimer has run out.
    pug.expectDodged = true;
    if (!roll(ai.plan.expectSlip)) return false;
    // In an emergency he slips even below the plan's stamina floor.
    if (!PugilistEmergency(ai) && !staminaOver(ai.me, ai.plan.slipStaminaMin)) return false;
    if (PugilistSlickStyle(ai) && hasRingToStepBackInto(ai)) {
        startHalfStepBack(ai);
        return true;
    }
    if (!PugilistSlip(ai)) return false;
    pug.counterHow = CounterHow::slip;
    if (!bully) pug.counterArmed = roll(ai.plan.counterChance);
    return true;
}
