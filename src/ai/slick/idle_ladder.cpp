/*
 * Takes him up a ladder of rungs while you stand still: he watches, walks up, waits a beat,
 * punches, takes a breather and punches again. A step first checks whether he has other business
 * or you have stirred, and only then runs the current rung, which chooses the next one itself. The
 * rung, its deadline and what became of the last punches sit in the shared state. Several tests
 * compare rungs by size, so the order of IdleRung is part of the logic.
 */
#include "ai/slick/idle_ladder.h"

#include <algorithm>

#include "ai/balanced/dial.h"
#include "ai/family.h"
#include "ai/punching/combo_pick.h"
#include "ai/punching/combo_run.h"
#include "ai/punching/punch_words.h"
#include "ai/ring/footwork.h"
#include "ai/ring/ring_sense.h"
#include "ai/slick/turn_up.h"
#include "ai/words.h"

bool PugilistSkLadHold(Mind& ai) {
    const IdleRung rung = ai.pug.skLad;
    return rung == IdleRung::walkUp || rung == IdleRung::beat || rung == IdleRung::breather;
}

bool hasNoRoomToStepBack(const Mind& ai) {
    // Relies on the order of IdleRung: bigCombo and whatever is declared after it count.
    return ai.pug.skLad >= IdleRung::bigCombo && atCloseQuarters(ai) &&
           ropesWithin(ai, ai.plan.ropeSense);
}

static bool isOnPunchingRung(Mind& ai) {
    return ai.pug.skLad != IdleRung::watching && !PugilistSkLadHold(ai);
}

static void dropIntent(PugilistState& pug) {
    pug.intent = Intent::none;
    pug.forced.reset();
}

// ---- What takes him off the ladder ----

static void stepDown(PugilistState& pug) {
    pug.skLad = IdleRung::watching;
    pug.skLadStill = 0;
    pug.skStand = pug.skLadGuard = false;
}

// A balanced boxer who needs his breath or presses, and anybody who is going for the drop.
static bool hasOtherBusiness(Mind& ai) {
    PugilistState& pug = ai.pug;
    const bool climbing = pug.skLad != IdleRung::watching;
    // Lack of breath stops him on any rung, pressing only once he has begun to climb. A presser
    // may therefore go on watching, and is switched over when he leaves that rung.
    const bool balancedStops =
        PugilistDrovik(ai) && (pug.cnBreath || (pug.balMode == BalMode::pressing && climbing));
    if (!balancedStops && !PugilistSlickDropOn(ai)) return false;
    if (climbing && balancedStops) pug.dwMode = DropWait::off;
    if (climbing && pug.intent == Intent::combo) dropIntent(pug);
    stepDown(pug);
    return true;
}

// While this holds, your movement may be his doing. The caller keeps a grace time of 45 ticks
// running from it, in which your moving about does not count as stirring.
static bool heIsMovingYou(const Mind& ai) {
    return (!isFree(ai.you) && !isPunching(ai.you)) || num::gt(ai.you.pushForce, 0.05) ||
           isPunching(ai.me) || ai.pug.combo;
}

static bool youStir(const Mind& ai) {
    switch (ai.you.state) {
        using enum BoxerState;
        case free: return !before(ai, ai.pug.ladKnock) && !stoodStill(ai.you, 0.3);
        case punch:
        case backDash:
        case slip:
        case sideStep:
        case falling:
        case down:
        case clinchHolder:
        case clinchHeld:
        case clinchAttempt: return true;
        // Any other state neither resets the ladder nor stops the count of your stillness.
        default: return false;
    }
}

// If you only stood there to counter him, he waits longer the next time.
static void startOver(Mind& ai) {
    PugilistState& pug = ai.pug;
    // Has to come before the resets below, which wipe both the rung and the time of his throw. A
    // punch of yours within 60 ticks of his counts as bait.
    if (isPunching(ai.you) && pug.skLad >= IdleRung::probeJab && since(ai, pug.skLadThrowAt) < 60)
        ++pug.skBaitSeen;
    if (pug.skLad != IdleRung::watching && PugilistDrovik(ai)) {
        pug.balSwitchClock = pug.clock;
        pug.balSwitchNeed = PugilistVary(ai.plan.balSwitchGap);
    }
    if (pug.skLad == IdleRung::breather) pug.dwMode = DropWait::off;
    if (isOnPunchingRung(ai) && pug.intent == Intent::combo) dropIntent(pug);
    stepDown(pug);
    pug.skLadJabs = pug.skLadThrowAt = 0;
    // Two baits add 60, for a wait of 180 to 240; from the fourth on the extra stays at 120.
    pug.skLadNeed = chance.between(120, 180) + std::min(120, 30 * pug.skBaitSeen);
    // A combination already running keeps its leave to stand; without one the leave ends here.
    if (!pug.combo) pug.skStandGoUntil = -1;
}

// ---- The rungs ----

static void climbToPunches(Mind& ai, IdleRung rung) {
    PugilistState& pug = ai.pug;
    pug.skLad = rung;
    pug.skStand = pug.skLadThrew = false;
    // Marks the feinted combination, which changes level from the punches before it.
    pug.skLadOther = rung == IdleRung::feintedCombo;
    pug.skLadUntil = fromNow(ai, PugilistVary(70));
}

static void watch(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (pug.skLadStill < pug.skLadNeed) return;
    // He must stop pressing before the rung rises, or the next call would find a climbing presser
    // and take him straight off the ladder.
    if (PugilistDrovik(ai) && pug.balMode == BalMode::pressing) PugilistBalSet(ai, BalMode::boxing);
    pug.skLad = IdleRung::walkUp;
    pug.skStand = true;
    pug.dwMode = DropWait::off;
    dropHolds(ai);
    if (!pug.combo) dropIntent(pug);
    // Your guard is noted as he sets out, not as he arrives. This is what later decides between
    // the quick one-two and the beat.
    pug.skLadGuard = ai.you.blocking;
    pug.skLadUntil = fromNow(ai, PugilistVary(240));
}

static void walkUp(Mind& ai) {
    PugilistState& pug = ai.pug;
    const bool arrived = within(ai, ai.plan.punchRange) && ai.aligned;
    // The deadline keeps him from walking after you forever: when it passes he goes on to the next
    // rung from wherever he is.
    if (!arrived && before(ai, pug.skLadUntil)) return;
    if (pug.skLadGuard) return climbToPunches(ai, IdleRung::oneTwo);
    pug.skLad = IdleRung::beat;
    pug.skLadUntil = fromNow(ai, PugilistVary(60));
    // The more often you have baited him, the more he feints first, up to two.
    pug.skLadFeints = std::min(2, pug.skBaitSeen);
    pug.skLadFeintAt = fromNow(ai, chance.between(20, 40));
}

static void waitABeat(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (pug.skLadFeints > 0 && !before(ai, pug.skLadFeintAt) && handsAreFree(ai)) {
        --pug.skLadFeints;
        pug.skLadFeintAt = fromNow(ai, chance.between(30, 55));
        const AttackType punch = chance.oneOf({jab, jab, straight});
        PugilistStartCombo(ai, {feintOf(punch, bodyWith(0.5))});
    }
    // Feints still owed hold him here even after the time is up, and so does a combination in
    // progress.
    if (before(ai, pug.skLadUntil) || pug.skLadFeints > 0 || pug.combo) return;
    // After a bait he tests you with a single jab first. Once that jab is counted he goes on to
    // the big combination, until starting over clears the count.
    const bool wary = pug.skBaitSeen > 0 && pug.skLadJabs == 0;
    climbToPunches(ai, wary ? IdleRung::probeJab : IdleRung::bigCombo);
}

// His punches open where your guard isn't. Keeps `skLadLow`.
static Combo punchesOfThisRung(Mind& ai) {
    PugilistState& pug = ai.pug;
    const bool guardHigh = ai.you.blocking && !ai.you.ducking,
               guardLow = ai.you.blocking && ai.you.ducking;
    if (pug.skLad == IdleRung::oneTwo)
        pug.skLadLow = !guardLow;
    else
        pug.skLadLow = pug.skLadOther ? !pug.skLadLow : guardHigh;

    const Level level = levelOf(pug.skLadLow);
    if (pug.skLad == IdleRung::probeJab) return {{jab, level}};
    if (pug.skLad == IdleRung::oneTwo) return {{jab, level}, {straight, level}};
    Combo combo = PugilistLevelCombo(ai, true);
    combo.front().level = level;
    // The feint shows the level that the real punches will not use.
    if (pug.skLad == IdleRung::feintedCombo) combo.insert(0, feintOf(jab, otherLevel(level)));
    return combo;
}

static void startBreather(Mind& ai) {
    PugilistState& pug = ai.pug;
    const bool probed = pug.skLad == IdleRung::probeJab;
    // Blocked means that he threw, nothing of his has landed since, and your guard is up now. It
    // brings the feinted combination after the breather.
    pug.skLadBlocked = pug.skLadThrew && pug.pfLastLand < pug.skLadThrowAt && ai.you.blocking;
    if (probed) ++pug.skLadJabs;
    pug.skLad = IdleRung::breather;
    pug.skStand = true;
    // Also drops an order that ran out of time before it began, so that it cannot go off during
    // the breather.
    dropIntent(pug);
    if (pug.skLadThrew && !probed && !staminaUnder(ai.me, 0.25)) {
        pug.dwMode = DropWait::guardUp;
        // Equal bounds fix the length of this short wait. A probe, a throw that did not happen or
        // low stamina takes the other wait instead.
        pug.dwMin = pug.dwMax = fromNow(ai, PugilistVary(20));
    } else {
        PugilistDropWaitStart(ai, 60);
    }
}

static void punch(Mind& ai) {
    PugilistState& pug = ai.pug;
    const bool hasBreath = staminaOver(ai.me, std::max(ai.plan.comboStaminaMin, 0.25));
    if (!pug.skLadThrew && !pug.combo && pug.intent != Intent::combo && hasBreath) {
        pug.preyTimer = pug.handsTimer = 0;
        ai.me.leanSet = 0;
        pug.skStandGoUntil = fromNow(ai, PugilistVary(60));
        orderCombo(ai, punchesOfThisRung(ai), 90, ComboExit::stay);
    }
    // The throw counts from the moment a combination is seen running, not from the order, which
    // may take a few calls to be carried out.
    if (pug.combo && !pug.skLadThrew) {
        pug.skLadThrew = true;
        pug.skLadThrowAt = pug.clock;
    }
    // Until the punches start, his leave to stand is kept at least 2 ticks ahead, so it cannot run
    // out between two calls.
    if (!pug.skLadThrew) pug.skStandGoUntil = std::max(pug.skStandGoUntil, fromNow(ai, 2));
    if ((pug.skLadThrew && !pug.combo) || !before(ai, pug.skLadUntil)) startBreather(ai);
}

static void breathe(Mind& ai) {
    if (!PugilistDropWaitDone(ai)) return;
    ai.pug.dwMode = DropWait::off;
    climbToPunches(ai, ai.pug.skLadBlocked ? IdleRung::feintedCombo : IdleRung::bigCombo);
}

void PugilistSlickIdleLadder(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (ai.match.state != MatchState::fighting) {
        stepDown(pug);
        pug.dwMode = DropWait::off;
        return;
    }
    if (hasOtherBusiness(ai)) return;
    // Must come before the test for stirring, which reads this time. Otherwise being shoved or hit
    // by him would look like a move of your own.
    if (heIsMovingYou(ai)) pug.ladKnock = fromNow(ai, 45);
    if (youStir(ai) || pug.koHunt) return startOver(ai);

    ++pug.skLadStill;
    switch (pug.skLad) {
        case IdleRung::watching: watch(ai); break;
        case IdleRung::walkUp: walkUp(ai); break;
        case IdleRung::beat: waitABeat(ai); break;
        case IdleRung::breather: breathe(ai); break;
        // The rungs left over are the ones with punches, and they share one function.
        default: punch(ai); break;
    }
}
