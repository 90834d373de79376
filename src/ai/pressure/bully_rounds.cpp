/*
 * Decides how hard a bully works, from the bell down to the single combination. PugilistBullyRound
 * resets the books for the round, and PugilistBullyTrack then compares punches landed and taken
 * over stretches of it, which can call off a hunt. PugilistOffBeat gives his combinations their
 * levels and pauses, for the centre work here and for other callers. The rest keeps him from
 * backing out of the middle and lets him walk into a clinch when tired.
 */
#include "ai/pressure/bully_rounds.h"

#include "ai/family.h"
#include "ai/knowledge/cards.h"
#include "ai/knowledge/mode.h"
#include "ai/pressure/craft.h"
#include "ai/pressure/early_ko.h"
#include "ai/pressure/intensity.h"
#include "ai/punching/ropes_work.h"
#include "ai/ring/moves.h"
#include "ai/ring/ring_sense.h"
#include "ai/ring/ropes.h"
#include "ai/ring/walk.h"
#include "ai/words.h"

using namespace pressure;

// ---- His reviews ----

constexpr int firstVerdictAt = 600;  // on his clock

// The round totals keep running; a stretch is scored as the difference from these snapshots.
static void PugilistBullySegStart(PugilistState& pug) {
    pug.bSegClock = pug.clock;
    pug.bSegL = pug.roundLanded;
    pug.bSegT = pug.roundTaken;
}

void PugilistBullyRound(Mind& ai) {
    PugilistState& pug = ai.pug;
    pug.bSegSwitches = 0;
    PugilistBullySegStart(pug);
    pug.bPace = pug.bLast = pug.bBurnt = false;
    pug.bMax0 = ai.me.maxStamina;
    pug.bHuntOff = PugBully{}.bHuntOff;  // never
    // The early finisher leaves after the resets, so bLast and bPace stay false for him.
    if (PugilistMarnuStart(ai)) return;

    const int round = ai.match.currentRound;
    // With 12 rounds and bLastRounds at 2, a negative lead makes rounds 11 and 12 a last stand. A
    // last stand rules out pacing.
    pug.bLast = PugilistLead(ai) < 0 && round > PugilistRounds() - ai.plan.bLastRounds;
    pug.bPace =
        !pug.bLast && round > 1 &&
        (PugilistLongTermShort(ai) || num::lt(ai.me.enduranceLong, ai.plan.restEnduranceLong));
}

// He gives a hunt up when he has been outpunched for a whole stretch of it.
static void reviewSegment(Mind& ai, bool hunts) {
    PugilistState& pug = ai.pug;
    const int landed = pug.roundLanded - pug.bSegL, taken = pug.roundTaken - pug.bSegT;
    const int margin = pug.bPace ? ai.plan.bPaceSegMargin : ai.plan.bSegMargin;
    // The next stretch starts here whether or not a verdict follows. The counts above must be read
    // first, or both would be zero.
    PugilistBullySegStart(pug);
    // With 3 landed and a margin of 4 he has to take at least 7 before it counts against him. A
    // rocked opponent cancels the verdict.
    if (pug.bSegSwitches >= ai.plan.bSegSwitchMax || before(ai, firstVerdictAt) ||
        isRocked(ai.you) || taken < landed + margin)
        return;
    ++pug.bSegSwitches;
    if (hunts) pug.bHuntOff = pug.clock;
}

void PugilistBullyTrack(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (!pug.planSmart || ai.match.currentRound < ai.plan.bSmartFrom || pug.bLast) return;
    const bool hunts = isRocked(ai.you) || PugilistPFStopOK(ai) || PugilistPFNearlyHurt(ai);
    const double mayBurn = ai.plan.bBurnCap + (pug.tuLevel >= 2 ? 10 : 0) + (pug.workOn ? 6 : 0);
    // With a cap of 10 and both extras he may burn 26, so from a maximum of 100 at the bell he
    // counts as burnt at 74. The flag holds for the round and is set even during a combination,
    // while the review waits for its end.
    if (num::le(ai.me.maxStamina, pug.bMax0 - mayBurn)) pug.bBurnt = true;
    if (pug.combo || (pug.bBurnt && !hunts)) return;
    if (since(ai, pug.bSegClock) >= ai.plan.bSegFrames) reviewSegment(ai, hunts);
}

// ---- His combinations ----

bool PugilistPFStorm(Mind& ai) {
    return !PugilistPFBully(ai) || ai.pug.bLast || num::ge(ai.pug.pfPace, 0.48) ||
           PugilistPFGoing(ai);
}

// The one-two is listed twice and so comes up twice as often as any other entry.
constexpr Combo centreCombos[] = {
    loneJab,
    doubleJab,
    oneTwo,
    oneTwo,
    {{jab}, {jab}, {straight}},
    {{jab}, {straight}, {leftHook}},
    {{jab}, {straight}, {jab}},
    {{straight}, {leftHook}},
    {{jab}, {straight}, {leftHook}, {straight}},
};

Combo PugilistPFCenterSteps(Mind& ai) {
    ai.pug.pfBreakNext = false;
    return PugilistOffBeat(ai, chance.oneOf(centreCombos));
}

static void PugilistMixLevels(Combo& combo) {
    enum Downstairs { leadingJab, lastPunch, everyOther, firstHalf, secondHalf };
    const int punches = combo.size();
    // A lone punch goes to the body. Of five punches, the first half is two and the second half
    // three. The leading jab pattern sends nothing low when the combination opens with another
    // punch.
    const auto pattern = punches == 1 ? lastPunch : Downstairs(chance.upTo(secondHalf));
    const auto goesLow = [&](int index) {
        switch (pattern) {
            case leadingJab: return index == 0 && combo.front().type == jab;
            case lastPunch: return index == punches - 1;
            case everyOther: return index % 2 == 1;
            case firstHalf: return index < punches / 2;
            default: return index >= punches / 2;
        }
    };
    for (int index = 0; index < punches; ++index) combo[index].level = levelOf(goesLow(index));
}

static void breakTheBeat(const PlanRecord& plan, Combo& combo) {
    const int last = combo.size() - 1;
    // The opening punch is not held back, so this needs at least two punches, which offBeat makes
    // sure of. A second pause takes four or more, and drawing the same punch twice leaves one
    // pause.
    const int held = chance.between(1, last);
    combo[held].hold = chance.between(plan.offHoldMin, plan.offHoldMax);
    if (combo.size() < 4 || !roll(0.35)) return;
    const int another = chance.between(1, last);
    if (another != held) combo[another].hold = chance.between(plan.offHoldMin, plan.offHoldMax);
}

Combo PugilistOffBeat(Mind& ai, Combo combo) {
    if (combo.empty() || !PugilistPFBully(ai)) return combo;
    const bool rocked = isRocked(ai.you);
    // Against a rocked opponent he keeps the beat unbroken but mixes levels more readily.
    const bool offBeat = combo.size() >= 2 && roll(ai.plan.offCombo) && !rocked;
    ai.pug.solidNext = !offBeat;
    if (roll(rocked ? 0.85 : ai.plan.offLevelMix)) PugilistMixLevels(combo);
    if (offBeat) breakTheBeat(ai.plan, combo);
    return combo;
}

// ---- The middle of the ring is his ----

static bool claimsCentre(const Mind& ai) {
    return PugilistPFBully(ai) && hasRingFloor() && !isRocked(ai.me);
}

bool PugilistPFAtCentre(Mind& ai) {
    return claimsCentre(ai) && !ai.pug.pfLow && num::le(roomAwayFromYou(ai), ownHalfRoom());
}

void PugilistPFHoldCentre(Mind& ai) {
    // This reads the speed already set for the frame, so it has to run after the code that moves
    // him. Sideways speed is left alone.
    if (!claimsCentre(ai) || PugilistBullyLastBreath(ai) || !givesGround(ai) ||
        !PugilistPFAtCentre(ai))
        return;
    ai.me.hspd = 0;
    ai.pug.pfBeatThrew = ai.pug.pfRingDone = true;
}

// ---- Leaning on you for a rest ----

bool PugilistPFTiredClinch(Mind& ai, bool canClinch) {
    const PlanRecord& plan = ai.plan;
    if (!PugilistPFBully(ai) || !canClinch || !staminaUnder(ai.me, plan.bTiredClinch) ||
        PugilistAllOut(ai) || ai.pug.bLast || !handsAreFree(ai) || !nearLine(ai, ai.me.yThresh))
        return false;
    if (inClinchReach(ai)) return tiesUp(ai);
    // With clinchStart at 30 and bTiredWalkIn at 20 he walks in from up to 60 px. From farther out
    // he declines and the frame stays free for other work.
    if (!within(ai, plan.clinchStart + 10 + plan.bTiredWalkIn)) return false;
    walkIn(ai);
    followLine(ai, 3);
    return walksUnguarded(ai);
}
