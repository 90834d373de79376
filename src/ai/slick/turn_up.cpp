/*
 * Decides why he should open up, then paces his attacks. PugilistSlickTurnUp first settles the
 * reason and the blood stage, which the rest reads from ai.pug, then picks a stalk, a wait, a step
 * out, a burst or a walk into range. skFired links one call to the next: it goes up with a
 * combination, and the first pacing step to run afterwards takes it down and sets the pause. Times
 * are clock values, so a pause is over once the clock reaches them.
 */
#include "ai/slick/turn_up.h"

#include <algorithm>
#include <utility>

#include "ai/balanced/dial.h"
#include "ai/decisions/walked_down.h"
#include "ai/defence/expect.h"
#include "ai/defence/guard_level.h"
#include "ai/family.h"
#include "ai/knowledge/cards.h"
#include "ai/knowledge/habits.h"
#include "ai/punching/blood.h"
#include "ai/punching/combo_pick.h"
#include "ai/punching/your_state.h"
#include "ai/ring/moves.h"
#include "ai/ring/ring_sense.h"
#include "ai/ring/walk.h"
#include "ai/slick/character.h"
#include "ai/slick/reads.h"
#include "ai/words.h"

// ---- Why he opens up ----

int PugilistBloodStageOf(Mind& ai, double fill) {
    constexpr std::array slick = {0.2, 0.4, 0.75, 0.95}, balanced = {0.15, 0.3, 0.6, 0.9};
    // Counts the thresholds reached, so the stage runs from 0 to 4. A fill of 0.6 is stage 2 for a
    // slick man and stage 3 for a balanced one.
    return int(std::ranges::count_if(PugilistDrovik(ai) ? balanced : slick,
                                     [&](double from) { return num::ge(fill, from); }));
}

static int watchYourBlood(Mind& ai) {
    PugilistBloodTier(ai);  // for its books on your first blood
    return PugilistBloodStageOf(ai, screenFill(ai));
}

static TurnUp keepReason(Mind& ai, TurnUp why) {
    // A line-up begun for the old reason is dropped, so the new one gets its full time.
    if (std::exchange(ai.pug.skTUWhy, why) != why) ai.pug.skLineUntil = -1;
    return why;
}

// The order is the ranking. Coasting silences the rest, and a study round lets blood alone
// through. Needing a knockout comes before blood, so a man two rounds down with two left swings
// for it even if you bleed.
static TurnUp slickReason(Mind& ai) {
    const int lead = PugilistLead(ai);
    const bool youBleed = ai.pug.bloodStage > 0;
    if (PugilistSlickCoast(ai)) return TurnUp::none;
    if (PugilistStudyRound(ai)) return youBleed ? TurnUp::youBleed : TurnUp::none;

    if (trailsAtTheEnd(ai) && -lead >= roundsLeft(ai)) return TurnUp::needsKnockout;
    if (youBleed) return TurnUp::youBleed;
    const bool wellBehind = lead <= -4 || trailsAtTheEnd(ai);
    if ((wellBehind || PugilistSlickLate(ai, lead)) && needsMoreThanThisRound(ai))
        return wellBehind ? TurnUp::behindOnCards : TurnUp::behindLate;
    return ai.pug.decider && !PugilistSlickRoundWon(ai) ? TurnUp::decidingRound : TurnUp::none;
}

TurnUp PugilistSlickTurnUpWhy(Mind& ai) {
    // Stored first, because slickReason reads the stage.
    ai.pug.bloodStage = watchYourBlood(ai);
    return keepReason(ai, slickReason(ai));
}

// A balanced boxer goes for the drop as a slick man does, so he stops pressing for it.
TurnUp PugilistDrovikBloodWhy(Mind& ai) {
    PugilistState& pug = ai.pug;
    const int stage = watchYourBlood(ai);
    const bool easesOff = pug.cnBreath || pug.cnCoastRound;
    if (pug.balMode == BalMode::pressing && !easesOff && !pug.combo && stage >= firstDropStage)
        PugilistBalSet(ai, BalMode::boxing);

    // Reads balMode after the switch above, so a man who has just stopped pressing can use the
    // blood in the same call. While he presses or coasts, the stage is held at 0.
    pug.bloodStage = pug.balMode == BalMode::pressing || pug.cnCoastRound ? 0 : stage;
    // Catching his breath keeps him below the drop but may leave him stalking.
    if (pug.cnBreath) pug.bloodStage = std::min(pug.bloodStage, firstDropStage - 1);
    return keepReason(ai, pug.bloodStage > 0 ? TurnUp::youBleed : TurnUp::none);
}

bool PugilistSlickDropOn(Mind& ai) {
    return ai.pug.skTUWhy == TurnUp::youBleed && ai.pug.bloodStage >= firstDropStage;
}

// ---- Getting his breath between combinations ----

void PugilistDropWaitStart(Mind& ai, int leastFrames) {
    PugilistState& pug = ai.pug;
    pug.dwMode = DropWait::guardUp;
    pug.dwMin = fromNow(ai, PugilistVary(leastFrames));
    // The upper limit is drawn separately and may come out lower, so it is raised to dwMin at
    // least.
    pug.dwMax = std::max(pug.dwMin, fromNow(ai, PugilistVary(180)));
}

bool PugilistDropWaitDone(Mind& ai) {
    // Past the least time, either 0.8 of his stamina or the upper limit ends the wait, so a man
    // who can't recover isn't stuck.
    return !before(ai, ai.pug.dwMin) && (!staminaUnder(ai.me, 0.8) || !before(ai, ai.pug.dwMax));
}

bool PugilistDropWaitOn(Mind& ai) {
    return ai.pug.dwMode != DropWait::off &&
           (ai.pug.skLad == IdleRung::breather || PugilistSlickDropOn(ai));
}

// ---- Bursts ----

constexpr Level body = Level::body, either = Level::open;

constexpr Combo usualBursts[] = {
    {{jab}, {straight}},
    {{jab}, {straight}, {leftHook}},
    {{jab, body}, {straight}},
    {{straight}, {leftHook}, {straight, body}},
    {{jab}, {straight}, {leftHook}, {straight}},  // only a cocky man's
};
// The repeats are weights: jab and straight fill three of the five places.
constexpr Combo scoringBursts[] = {
    {{jab}, {straight}},
    {{jab}, {straight}},
    {{jab}, {straight}},
    {{jab, body}, {straight}},
    {{jab}, {straight}, {leftHook}},
};
constexpr Combo headHunting[] = {
    {{jab}, {straight}, {leftHook}, {straight}},
    {{jab}, {straight}, {leftHook, body}, {leftHook}, {straight}},
    {{jab, body}, {straight}, {leftHook}, {rightUppercut}, {leftHook}, {straight}},
    {{jab}, {jab}, {straight}, {leftHook}, {straight, body}},
    {{straight}, {leftHook}, {straight}, {leftHook, body}, {leftHook}, {straight}},
};
constexpr Combo desperateBursts[] = {
    {{jab}, {straight}, {leftHook}},
    {{jab}, {straight, body}, {leftHook}},
    {{jab, body}, {straight}, {leftHook}, {straight}},
    {{jab}, {straight}, {leftHook, body}, {leftHook}},
    {{jab}, {jab, body}, {straight}, {leftHook}, {straight}},
    {{jab}, {straight}, {leftHook, body}, {straight}, {leftHook}},
};
constexpr Combo stalkingShots[] = {
    {{jab, either}, {straight, either}},
    {{jab}, {straight, body}},
    {{jab, body}, {straight}},
    {{jab, either}},
    {{straight, either}},
};

static Combo pickBurst(Mind& ai) {
    const bool cocky = PugilistSlickStyle(ai) && PugilistSlickCocky(ai);
    // Others stop at index 3, so the cocky man's burst must stay last in the table.
    Combo burst = usualBursts[chance.upTo(cocky ? 4 : 3)];
    if (ai.pug.skTUWhy == TurnUp::behindLate) burst = chance.oneOf(scoringBursts);
    if (ai.pug.skTUWhy == TurnUp::needsKnockout) {
        // A quarter are plain jab and straight, about 56 in 100 come from PugilistLevelCombo, and
        // the rest, about 19, hunt the head.
        if (roll(0.25)) return {{jab}, {straight}};
        return roll(0.75) ? PugilistLevelCombo(ai, true) : chance.oneOf(headHunting);
    }
    if (PugilistSlickDropOn(ai))
        return ai.pug.bloodStage == lastBloodStage ? PugilistBigSix(ai)
                                                   : PugilistLevelCombo(ai, true);
    const double desperate = PugilistSlickDesperate(ai);
    // Desperation can replace the usual or scoring burst: halfway, at 0.5, the chance is 0.275.
    return num::gt(desperate, 0) && roll(num::lerp(0.15, 0.4, desperate))
               ? chance.oneOf(desperateBursts)
               : burst;
}

constexpr double lastOfHisBreath = 0.25;  // the stamina share to which he goes after blood

static bool yourHandsAreHome(Mind& ai) { return !isPunching(ai.you) && !PugilistLivePunch(ai); }

static bool PugilistSlickBloodStalk(Mind& ai) {
    PugilistState& pug = ai.pug;
    pBoxer& me = ai.me;
    // Runs before stage 1 returns, so a combination that is over sets his time outside whatever
    // the stage.
    if (std::exchange(pug.skFired, false)) pug.bsOutUntil = fromNow(ai, PugilistVary(30));
    if (pug.bloodStage == 1) return false;

    const bool goesIn =
        !before(ai, pug.bsOutUntil) && yourHandsAreHome(ai) && staminaOver(me, lastOfHisBreath);
    const bool placed = inBand(ai, ai.plan.closeRange + 4, ai.plan.punchRange) && ai.aligned;
    if (goesIn && placed && comboWent(ai, chance.oneOf(stalkingShots))) {
        pug.skFired = true;
        return true;
    }
    // Going in, he aims just inside punching range; otherwise he stays 4 px beyond your reach.
    keepDistance(ai, goesIn ? ai.plan.punchRange - 3 : PugilistOppReach(ai) + 4);
    guardDown(ai);
    // Standing outside, he covers up; on the move, his hands stay down.
    if (!goesIn && me.hspd == 0 && me.vspd == 0) raiseGuardNoParry(ai);
    return walkTaken(ai);
}

// In the drop he doesn't step out: one combination follows the other until he is out of breath.
static void paceTheDrop(Mind& ai) {
    PugilistState& pug = ai.pug;
    const bool fired = std::exchange(pug.skFired, false);
    // Without the test for a wait already running, a tired man would restart it in each frame and
    // push its end ahead of him for good.
    if (staminaUnder(ai.me, lastOfHisBreath) && (fired || pug.dwMode == DropWait::off)) {
        PugilistDropWaitStart(ai, 60);
        pug.skCool = pug.dwMin;
    } else if (fired) {
        pug.skCool = fromNow(ai, PugilistVary(pug.bloodStage == lastBloodStage ? 8 : 20));
    }
}

static bool waitsForHisBreath(Mind& ai) {
    if (!PugilistDropWaitOn(ai)) return false;
    // A finished wait falls through, so he can burst in this same call.
    if (PugilistDropWaitDone(ai)) {
        ai.pug.dwMode = DropWait::off;
        return false;
    }
    keepDistance(ai, ai.plan.punchRange - 3);
    ai.me.planting = false;
    PugilistDropWaitGuard(ai);
    return walkTaken(ai);
}

static void startSteppingOut(Mind& ai) {
    PugilistState& pug = ai.pug;
    pug.skOut = true;
    pug.skOutUntil = fromNow(ai, PugilistVary(30));
    pug.skOutSide = PugilistRoomySide(ai);
    const int pause = PugilistVary(pug.skTUWhy == TurnUp::needsKnockout ? 35 : 60);
    // A pause of 60 shrinks to 30 when he is fully desperate, and one of 35 to about 18.
    pug.skCool =
        fromNow(ai, int(num::round(pause * num::lerp(1, 0.5, PugilistSlickDesperate(ai)))));
}

static bool stepsOutAfterBurst(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (std::exchange(pug.skFired, false)) startSteppingOut(ai);
    if (!pug.skOut) return false;
    // Time or distance ends the step out, whichever comes first. Half the time it also leaves a
    // reset due.
    if (!before(ai, pug.skOutUntil) || !within(ai, ai.plan.punchRange + 30)) {
        pug.skOut = false;
        if (roll(0.5)) pug.skResetDue = true;
        return false;
    }
    standStill(ai);
    if (!PugilistRopesBehind(ai)) walkOut(ai);
    if (staysNearLine(ai, pug.skOutSide, 16)) ai.me.vspd = ifLaneAllows(ai, pug.skOutSide);
    return walksUnguarded(ai);
}

static bool takesBreather(Mind& ai) {
    if (!PugilistSlickDropOn(ai)) return PugilistSlickBreath(ai, ai.pug.koHunt);
    // In the drop paceTheDrop watches his breath, so an ordinary rest must not linger and hold him
    // back.
    ai.pug.skBreath = false;
    return false;
}

static void cutLullShort(Mind& ai) {
    PugilistState& pug = ai.pug;
    // The limit is drawn anew in each call, so from 180 frames of standing off the lull can end at
    // any moment, and by 240 it does.
    if (standOffFrames(ai) >= chance.between(180, 240))
        pug.skCool = std::min(pug.skCool, pug.clock);
}

static bool linesUpForBurst(Mind& ai) {
    PugilistState& pug = ai.pug;
    // -1 means that no try is running. He has about 18 frames to get onto your line, then gives up
    // and rests about 30.
    if (pug.skLineUntil == -1) pug.skLineUntil = fromNow(ai, PugilistVary(18));
    if (!before(ai, pug.skLineUntil)) {
        pug.skLineUntil = -1;
        pug.skCool = fromNow(ai, PugilistVary(30));
        return false;
    }
    ai.me.hspd = 0;
    ai.me.vspd = num::sign(ai.dy);
    return walksUnguarded(ai);
}

static bool bursts(Mind& ai) {
    PugilistState& pug = ai.pug;
    // After blood he spends down to a quarter of his stamina, well below what he would keep for
    // ordinary work.
    const bool hasBreath =
        PugilistSlickDropOn(ai) ? staminaOver(ai.me, lastOfHisBreath) : hasBreathToPunch(ai);
    if (before(ai, pug.skCool) || !yourHandsAreHome(ai) || !hasBreath ||
        !inBand(ai, ai.plan.closeRange + 4, ai.plan.punchRange + 2))
        return false;
    if (!ai.aligned) return linesUpForBurst(ai);
    pug.skLineUntil = -1;
    // PugilistSlickTurnUp returns early during a combination, so this is read once the burst is
    // over.
    pug.skFired = true;
    return comboTaken(ai, pickBurst(ai));
}

static bool keepsBurstRange(Mind& ai) {
    // While he cools down he lets you drift 8 px farther off before he follows.
    const double farthest = ai.plan.punchRange + (before(ai, ai.pug.skCool) ? 8 : 0);
    if (!within(ai, farthest) && yourHandsAreHome(ai))
        walkIn(ai);
    else if (closerThan(ai, ai.plan.closeRange + 6) && !PugilistRopesBehind(ai))
        walkOut(ai);
    else
        return false;
    ai.me.vspd = 0;
    return walksUnguarded(ai);
}

bool PugilistSlickTurnUp(Mind& ai) {
    PugilistState& pug = ai.pug;
    // Worked out before the early return, so the blood stage and the reason stay current even
    // during a combination.
    const TurnUp why = PugilistDrovik(ai) ? PugilistDrovikBloodWhy(ai) : PugilistSlickTurnUpWhy(ai);
    if (pug.combo || pug.skLad != IdleRung::watching) return false;
    if (PugilistSlickDropOn(ai)) {
        paceTheDrop(ai);
    } else {
        pug.dwMode = DropWait::off;
        // Below the drop, blood means single raids from outside; the waits and bursts further down
        // are left out.
        if (why == TurnUp::youBleed) return PugilistSlickBloodStalk(ai);
    }
    if (waitsForHisBreath(ai) || stepsOutAfterBurst(ai)) return true;
    if (why == TurnUp::none || takesBreather(ai)) return false;
    cutLullShort(ai);
    return bursts(ai) || keepsBurstRange(ai);
}
