/*
 * Trades punches at close range, and plans his feet for the quiet moments. The exchange goes round
 * in a circle: a combination that went leaves a flag, the next free call turns the flag into a
 * short step out, and after that he finds his range and fires again. The draw, the shuffle and the
 * centre reset move nobody themselves; they set distances, flags and timers in the shared state.
 * The draw comes before the shuffle in rank, since a running draw rules a shuffle out.
 */
#include "ai/slick/exchange.h"

#include <algorithm>
#include <utility>

#include "ai/decisions/walked_down.h"
#include "ai/family.h"
#include "ai/knowledge/cards.h"
#include "ai/knowledge/habits.h"
#include "ai/punching/combo_pick.h"
#include "ai/punching/punch_words.h"
#include "ai/ring/moves.h"
#include "ai/ring/ring_sense.h"
#include "ai/ring/walk.h"
#include "ai/slick/character.h"
#include "ai/slick/reads.h"
#include "ai/slick/turn_up.h"
#include "ai/words.h"

// ---- Trading: a combination, a short step out, and in again ----

constexpr Combo pairsForBlood[] = {
    {{jab, Level::open}, {straight, Level::open}},
    {{jab}, {straight, Level::body}},
    {{jab, Level::body}, {straight}},
};
// Used when the round is safe: short and led by the jab, with the level of every punch left open.
constexpr Combo safeAnswers[] = {
    {{jab, Level::open}, {straight, Level::open}},
    {{jab, Level::open}, {straight, Level::open}, {leftHook, Level::open}},
};

// Keeps books.
static bool hasTheRoundSafe(Mind& ai) {
    return ai.pug.roundPlan == RoundPlan::bank ||
           (PugilistSlickStyle(ai) && PugilistSlickRoundWon(ai));
}

static bool coasts(Mind& ai) {
    // The `||` belongs to the second branch alone, so a slick man's answer ignores both flags.
    return PugilistSlickStyle(ai) ? PugilistSlickCoast(ai) : ai.pug.cnCoastRound || ai.pug.cnBreath;
}

// Your own punches keep the trade alive: 120 ticks without one end it. A study round forbids
// trading unless he is behind in that round.
static bool wantsToTrade(Mind& ai, bool safe) {
    if (!youPunchedWithin(ai, 120) || !within(ai, ai.plan.punchRange + 18)) return false;
    if (staminaUnder(ai.me, 0.25) || ai.pug.skLad != IdleRung::watching) return false;
    if (PugilistSlickDropOn(ai) || hasBackToRopes(ai)) return false;
    if (safe && holdsBackForBreath(ai)) return false;
    return !coasts(ai) && (!PugilistStudyRound(ai) || trailsThisRound(ai)) && !isRocked(ai.me);
}

static bool stepsOutBetween(Mind& ai) {
    PugilistState& pug = ai.pug;
    // Reading the flag also clears it, so one combination buys one step out, of 10 to 18 ticks.
    if (std::exchange(pug.exFired, false)) {
        pug.exPhase = true;
        pug.exUntil = fromNow(ai, chance.between(10, 18));
    }
    // The old value is part of the test: once time, distance or the ropes have ended the step, it
    // stays ended until another combination has gone.
    pug.exPhase = pug.exPhase && before(ai, pug.exUntil) &&
                  closerThan(ai, PugilistOppReach(ai) + 4) && !PugilistRopesBehind(ai);
    if (!pug.exPhase) return false;
    return walksStraightBack(ai);
}

static bool findsHisRange(Mind& ai) {
    // He is content between closeRange + 4 and punchRange - 1, if he is also on your line. The
    // return value then lets him punch in the same call.
    const bool tooFar = !within(ai, ai.plan.punchRange - 1),
               tooNear = closerThan(ai, ai.plan.closeRange + 4);
    if (!tooFar && !tooNear && ai.aligned) return false;
    // Cleared before the choice, so that no earlier speed carries over when he takes neither walk:
    // when he is merely out of line, or too near with the ropes behind him.
    ai.me.hspd = 0;
    if (tooFar)
        walkIn(ai);
    else if (tooNear && !PugilistRopesBehind(ai))
        walkOut(ai);
    followLineInLane(ai);
    return walksUnguarded(ai);
}

static bool firesBack(Mind& ai, bool safe) {
    PugilistState& pug = ai.pug;
    Combo combo = PugilistLevelCombo(ai, true);
    if (pug.skTUWhy == TurnUp::youBleed) combo = chance.oneOf(pairsForBlood);
    // Tested last, so a safe round overrules the pairs meant for a bleeding opponent.
    if (safe) combo = chance.oneOf(safeAnswers);
    // Raised just while the combination is being started, so that code running inside that call
    // can tell where the punches come from. It has to drop again even if they did not go.
    pug.exGo = true;
    pug.exFired = comboWent(ai, combo);
    pug.exGo = false;
    return pug.exFired;
}

bool PugilistSlickExchange(Mind& ai) {
    PugilistState& pug = ai.pug;
    const bool safe = hasTheRoundSafe(ai);
    if (!wantsToTrade(ai, safe)) {
        pug.exOn = pug.exPhase = pug.exFired = false;
        return false;
    }
    if (!std::exchange(pug.exOn, true)) pug.exPhase = pug.skFired = false;
    // The exchange stays on while his combination runs. The fired flag therefore waits here until
    // he is free, and the step out follows.
    if (pug.combo || !isFree(ai.me)) return false;
    if (stepsOutBetween(ai)) return true;
    // Placed after the step out: he may still back away while you punch, but he does not walk in
    // or fire then.
    if (isPunching(ai.you) || PugilistLivePunch(ai)) return false;
    return findsHisRange(ai) || firesBack(ai, safe);
}

// ---- A slick man's feet in a quiet moment ----

static bool isQuietMoment(const Mind& ai) {
    const PugilistState& pug = ai.pug;
    // One timer above zero is enough to make the maximum positive, and so to call his feet busy.
    const int feetBusy = std::max({pug.leaveTimer, pug.punishTimer, pug.preyTimer, pug.handsTimer,
                                   pug.footTimer, pug.centerTimer, pug.edgePull, pug.lazyTimer});
    return PugilistSlickStyle(ai) && feetBusy <= 0 && pug.intent == Intent::none && !pug.combo &&
           !ai.answers.finish && youPressUnder(ai, 0.2);
}

// Ends the draw on arrival, when time runs out, or when something more pressing turns up. Arrival
// allows 2 px either way: with a goal of 80, any distance from 78 to 82 will do.
static bool drawIsOver(const Mind& ai) {
    const PugilistState& pug = ai.pug;
    const bool youCome = youPressOver(ai, 0.3) || isPunching(ai.you);
    return num::le(std::abs(ai.d - pug.skDrawDist), 2) || !before(ai, pug.skDrawUntil) || youCome ||
           num::lt(PugilistRopeGap(ai), 60) || pug.combo || ai.answers.finish;
}

// Ahead, he gives ground so that you have to come to him.
static bool wantsToDrawYouOn(Mind& ai) {
    return isQuietMoment(ai) && !before(ai, ai.pug.skDrawNext) && PugilistAhead(ai) &&
           ai.pug.skLad == IdleRung::watching && !youPunchedWithin(ai, 30) &&
           within(ai, PugilistOppReach(ai) + 40) && num::ge(PugilistRopeGap(ai), 80);
}

void PugilistSlickDraw(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (pug.skDrawOn) {
        if (!drawIsOver(ai)) return;
        pug.skDrawOn = false;
        // Counted from the end of the draw, not its start. The shorter gap lets a man who coasts
        // draw you on more often.
        pug.skDrawNext = fromNow(ai, PugilistVary(PugilistSlickCoast(ai) ? 180 : 300));
    } else if (wantsToDrawYouOn(ai)) {
        pug.skDrawOn = true;
        // The goal is fixed once, from the distance at this moment: at 50 px and a draw of 30 he
        // heads for 80, wherever you go meanwhile.
        pug.skDrawDist = ai.d + chance.between(20, 40);
        pug.skDrawUntil = fromNow(ai, PugilistVary(90));
        pug.angleNext = true;
        pug.retreating = false;
    }
}

static bool isFreeToShuffle(Mind& ai, double reach) {
    const PugilistState& pug = ai.pug;
    const bool offLadder =
        (pug.skLad == IdleRung::watching || pug.skLad == IdleRung::breather) && !pug.skStand;
    // The shuffle lives in a band from just outside your reach to 40 px beyond it. Nearer or
    // farther, other footwork has the say.
    return isQuietMoment(ai) && !pug.skDrawOn && offLadder && !youPunchedWithin(ai, 60) &&
           !within(ai, reach + 1) && closerThan(ai, reach + 40) && !PugilistRopesBehind(ai);
}

double shuffleSpot(Mind& ai) {
    // With your reach at 40 the two spots are 43 and 52, or 48 and 57 for a stepper.
    return PugilistOppReach(ai) + (ai.pug.skShufIn ? 3 : 12) + (PugilistSlickStepper(ai) ? 5 : 0);
}

static void lingerAtSpot(PugilistState& pug) {
    if (pug.skShufHold <= 0) pug.skShufHold = chance.between(18, 40);
    // Counts down only on calls made while he is at his spot, so the walk there costs no time. At
    // zero he may stay a little longer; otherwise he changes spots with the count at zero, and a
    // new hold is drawn on arrival.
    if (--pug.skShufHold > 0) return;
    if (roll(pug.skShufIn ? 0.25 : 0.15))
        pug.skShufHold = pug.skShufIn ? chance.between(12, 25) : chance.between(40, 60);
    else
        pug.skShufIn = !pug.skShufIn;
}

void PugilistSlickShuffle(Mind& ai) {
    PugilistState& pug = ai.pug;
    const double reach = PugilistOppReach(ai);
    const bool shuffled = std::exchange(pug.skShuf, isFreeToShuffle(ai, reach));
    if (!pug.skShuf) return;
    if (!shuffled) {
        // A fresh shuffle starts toward the inner spot from beyond reach + 8 and toward the outer
        // one from nearer.
        pug.skShufIn = !within(ai, reach + 8);
        pug.skShufHold = 0;
    }
    if (num::le(std::abs(ai.d - shuffleSpot(ai)), 1.5)) lingerAtSpot(pug);
}

// After an exchange in which both landed, a man who leads may start afresh from the centre.
void PugilistSlickCentreReset(Mind& ai) {
    PugilistState& pug = ai.pug;
    // std::minmax hands back references, so these names stand for the two fields themselves.
    // Writing either field further down would change the tests.
    const auto [first, last] = std::minmax(pug.lastHitClock, pug.pfLastLand);
    const bool bothLanded = first > longAgo && last - first <= 90;
    if (pug.centerTimer <= 0 && last > pug.skResetEx && bothLanded && since(ai, last) >= 30) {
        // Noted before the roll, so that an exchange gets one chance at a reset whether or not the
        // roll succeeds.
        pug.skResetEx = last;
        if (PugilistLead(ai) > 0 && roll(0.4)) pug.centerTimer = PugilistVary(ai.plan.resetFrames);
    }
    // A reset that is already due needs neither a lead nor a roll, and restarts a timer that is
    // still running.
    if (std::exchange(pug.skResetDue, false)) pug.centerTimer = PugilistVary(ai.plan.resetFrames);
}
