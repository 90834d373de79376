/*
 * Three branches share the later part of a boxing style's frame: going on with something begun
 * earlier, getting out of a bad place, and working in the open ring. Each asks its steps in turn
 * and stops at the first that returns true, which means the frame is taken. A step that returns
 * false may still have changed something, so a later step can see timers or flags it has just set.
 * What links one frame to the next is kept in ai.pug, mostly as countdowns and one-shot flags.
 */
#include "ai/decisions/branches.h"

#include <utility>

#include "ai/decisions/chain_step.h"
#include "ai/decisions/intents.h"
#include "ai/decisions/think.h"
#include "ai/decisions/walked_down.h"
#include "ai/defence/guard.h"
#include "ai/defence/straight_runs.h"
#include "ai/family.h"
#include "ai/hooks.h"
#include "ai/knowledge/habits.h"
#include "ai/punching/blood.h"
#include "ai/punching/chase.h"
#include "ai/punching/combo_pick.h"
#include "ai/punching/combo_run.h"
#include "ai/punching/openings.h"
#include "ai/punching/ropes_work.h"
#include "ai/ring/escape.h"
#include "ai/ring/footwork.h"
#include "ai/ring/moves.h"
#include "ai/ring/ring_sense.h"
#include "ai/ring/rope_a_dope.h"
#include "ai/ring/ropes.h"
#include "ai/ring/walk.h"
#include "ai/slick/exchange.h"
#include "ai/slick/finish_recover.h"
#include "ai/slick/turn_up.h"
#include "ai/words.h"
#include "fight/cpu/boxer.h"

// The step is asked only if the start succeeds, so a run that begins also moves him in the same
// frame.
static bool runs(Mind& ai) { return PugilistEvadeStart(ai) && PugilistEvadeStep(ai); }

// ---- Under way ----

// A slick or balanced boxer saves the side step for when you are on him and he has nowhere to go.
static bool needsSideStep(Mind& ai) {
    if (!PugilistSkDef(ai)) return true;
    return (isPunching(ai.you) || youPressOver(ai, 0.4)) &&
           (num::le(PugilistRoomBehind(ai), 30) || PugilistCornered(ai));
}

// The flag is spent only once he is free, because isFree is tested first; until then it waits.
// After that there is one try, and a refused start drops the plan.
static bool leavesClinch(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (!isFree(ai.me) || !std::exchange(pug.clinchThenEscape, false)) return false;
    if (PugilistSkDef(ai)) pug.skClinchOut = fromNow(ai, 45);
    if (!PugilistEvadeStart(ai)) return false;
    // The side step aims for a lane clear of yours, cut off at the edge of the ring. With you at
    // 100, evadeSide 1 and evadeClear 20 he wants 120, but a bottom lane of 110 makes it 110. If
    // he already stands on 110 the difference has no direction, so evadeSide decides.
    const double clearOfYou = num::clamp(ai.you.y + pug.evadeSide * ai.plan.evadeClear,
                                         PugilistLaneTop(), PugilistLaneBottom());
    const int side = clearOfYou == ai.me.y ? pug.evadeSide : num::sign(clearOfYou - ai.me.y);
    return (needsSideStep(ai) && PugilistSideStep(ai, side)) || PugilistEvadeStep(ai);
}

static bool leavesAfterShove(Mind& ai) {
    if (!isFree(ai.me) || !std::exchange(ai.pug.pushThenSwitch, false)) return false;
    ai.pug.circleTimer = 0;
    if (PugilistSwitchGo(ai) || (isPinned(ai) && PugilistRopeExitGo(ai))) return true;
    // No quick way out was open, so he only sets a timer for leaving and gives the frame to the
    // steps below.
    ai.pug.leaveTimer = PugilistVary(ai.plan.leaveFrames);
    return false;
}

// The kind is kept while the combination still runs and cleared at the first look after it, so the
// escape gets one try.
static bool leavesAfterFeint(Mind& ai) {
    if (ai.pug.combo) return false;
    switch (std::exchange(ai.pug.escapeFeintKind, EscapeFeint::none)) {
        case EscapeFeint::none: return false;
        case EscapeFeint::switchSides: return PugilistSwitchGo(ai);
        case EscapeFeint::ropeExit:
            // He may have come off the ropes while feinting, so being pinned is checked again.
            return isPinned(ai) && !PugilistLivePunch(ai) && PugilistRopeExitGo(ai);
    }
    return false;
}

// A window that shrinks by one each time this step is asked. The range is tested after the count,
// so a timer of 1 still allows a counter now, and zeroing it keeps him to one.
static bool countersOffPull(Mind& ai) {
    if (ai.pug.counterTimer <= 0) return false;
    --ai.pug.counterTimer;
    if (!closerThan(ai, ai.plan.punchRange) || !onLine(ai, 5)) return false;
    ai.pug.counterTimer = 0;
    PugilistStartCombo(ai, PugilistPickCounter(ai, CounterHow::pull));
    return true;
}

static bool leavesAfterSlip(Mind& ai) {
    // The flag is used up even when a live punch stops him from leaving.
    if (!std::exchange(ai.pug.slipOut, false) || PugilistLivePunch(ai)) return false;
    return PugilistSwitch(ai) || runs(ai);
}

static bool keepsRunning(Mind& ai) {
    if (ai.pug.evadeTimer <= 0) return false;
    if (PugilistEvadeStep(ai)) return true;
    // PugilistEvadeStep can end the run itself. Only then is ropeRetry loaded; a false with time
    // left on evadeTimer lets the run go on in a later frame.
    if (ai.pug.evadeTimer <= 0) ai.pug.ropeRetry = ai.plan.ropeRetry;
    return false;
}

// The standard opponent's way off the ropes can have begun in a frame that was left to him.
constexpr int walkingToCentre = 2;  // its second phase

static bool isCaughtLeavingRopes(Mind& ai) {
    if (ai.me.ropeEscapePhase != walkingToCentre || !youPressOver(ai, 0.3) ||
        !within(ai, ai.plan.punchRange + 6) || PugilistLivePunch(ai))
        return false;
    // Clearing the phase matters even if nothing below succeeds: keepsLeavingRopes comes next in
    // the chain and would otherwise walk him on into your pressure.
    ai.me.ropeEscapePhase = 0;
    ai.pug.ropeRetry = ai.plan.ropeBreakRetry;
    if (PugilistSwitch(ai)) return true;
    if (ai.pug.combo || !hasBreathToPunch(ai)) return false;
    ai.pug.nextExit = ComboExit::angleOut;
    PugilistStartCombo(ai, {{jab}});
    return true;
}

static bool keepsLeavingRopes(Mind& ai) {
    if (ai.me.ropeEscapePhase == 0) return false;
    if (AIRopeEscape(ai.me, ai.walk)) return true;
    ai.pug.ropeRetry = ai.plan.ropeRetry;
    return false;
}

static bool keepsSwitching(Mind& ai) { return ai.pug.lateralTimer > 0 && PugilistLateralStep(ai); }
static bool staysOnRopes(Mind& ai) { return ai.pug.ropeADope && PugilistDopeStep(ai); }
// PugilistProbeStep returns false when it has put the hand away, and then the frame stays open for
// the next step.
static bool measures(Mind& ai) { return ai.me.measure && PugilistProbeStep(ai) && walkTaken(ai); }
static bool walksOutFromBell(Mind& ai) { return ai.pug.opening && PugilistOpeningStep(ai); }

bool PugilistUnderway(Mind& ai) {
    // clang-format off
    constexpr ChainStep steps[] = {
        leavesClinch,
        leavesAfterShove,
        leavesAfterFeint,
        PugilistCatchStep,
        holdsFlinchGuard,
        countersOffPull,
        leavesAfterSlip,
        keepsRunning,
        isCaughtLeavingRopes,
        keepsLeavingRopes,
        keepsSwitching,
        PugilistCornerShellStep,
        staysOnRopes,
        measures,
        walksOutFromBell,
    };
    // clang-format on
    return firstToAct(ai, steps);
}

// ---- Getting away ----

// With you hurt or bleeding he doesn't care where he stands.
static bool mindsTheRing(Mind& ai) { return !ai.answers.finish && !PugilistBloodHunt(ai); }

// A pivot takes the frame even if he is no longer free; the sideways step is an extra whose result
// doesn't count.
static bool pivots(Mind& ai) {
    if (!PugilistHuntPivot(ai)) return false;
    if (isFree(ai.me)) PugilistLateralStep(ai);
    return true;
}

// All the tests come before runs, which changes his state as soon as it is asked. A pinned man is
// left to the rope steps further down.
static bool runsWhileThereIsRing(Mind& ai) {
    return mindsTheRing(ai) && !isPinned(ai) && isWalkedDown(ai) && shortOfRoom(ai) &&
           !PugilistLivePunch(ai) && ai.pug.evadeCool <= 0 && runs(ai);
}

static bool turnsYou(Mind& ai) {
    return !PugilistLivePunch(ai) && ai.pug.evadeTimer <= 0 && PugilistTurnDue(ai) &&
           ai.pug.evadeCool <= 0 && shortOfRoom(ai, 25) && runs(ai);
}

// Entered when he is pinned, pushed, still owes a push an answer, or is low on ring. oppPush
// climbs by 0.06 a frame in sizeUp, so from zero it takes about five frames of pressing to count.
bool PugilistEscapeMode(Mind& ai) {
    PugilistState& pug = ai.pug;
    const bool lowOnRing = mindsTheRing(ai) && PugilistLowOnRing(ai);
    const bool leftAlone = num::lt(pug.oppPush, 0.3) && pug.pushAnswer == PushAnswer::none;
    if (!isPinned(ai) && leftAlone && !lowOnRing) return false;
    pug.mode = PugilistTrapped(ai) ? PugilistMode::trapped : PugilistMode::escape;

    if (pivots(ai)) return true;
    if (runsWhileThereIsRing(ai)) return true;
    if (lowOnRing && !isPinned(ai) && runs(ai)) return true;
    if (PugilistDopeStep(ai)) return true;
    if (PugilistInsideOnRopes(ai)) return true;
    if (PugilistPushOut(ai)) return true;
    if (PugilistTrapStep(ai)) return true;
    if (PugilistRopeExit(ai)) return true;
    if (turnsYou(ai)) return true;
    // Keeping you off doesn't use up the frame. PugilistOpenRing follows and sets the mode to
    // hold, so the mode chosen above lasts only if one of these steps acts.
    PugilistKeepOff(ai);
    return false;
}

// ---- The open ring ----

// He has just got past you, and you are still turning round.
static bool jabsAfterSwitch(Mind& ai) {
    // The same kind of window as in countersOffPull: it runs down while you are out of reach, and
    // one jab closes it.
    if (ai.pug.switchJab <= 0) return false;
    --ai.pug.switchJab;
    if (!within(ai, ai.plan.punchRange) || !ai.aligned || PugilistLivePunch(ai) ||
        !hasBreathToPunch(ai))
        return false;
    ai.pug.switchJab = 0;
    PugilistStartCombo(ai, {{jab, Level::open}});
    return true;
}

static bool trades(Mind& ai) {
    return PugilistSkDef(ai) && !ai.answers.finish && PugilistSlickExchange(ai);
}
static bool turnsItUp(Mind& ai) {
    return PugilistSkDef(ai) && !ai.answers.finish && !ai.answers.reset && PugilistSlickTurnUp(ai);
}
static bool finishes(Mind& ai) { return ai.answers.finish && PugilistFinishMode(ai); }
static bool recovers(Mind& ai) { return ai.answers.reset && PugilistRecoverMode(ai); }

bool PugilistOpenRing(Mind& ai) {
    // clang-format off
    constexpr ChainStep steps[] = {
        jabsAfterSwitch,
        PugilistPunishWipe,
        PugilistPunishOpen,
        PugilistAnswerHabits,
        PugilistBaitStep,
        PugilistFootPayoff,
        PugilistLaneSqueeze,
        PugilistGuardStep,
        PugilistShellStep,
        PugilistTacticalClinch,
        trades,
        turnsItUp,
        finishes,
        recovers,
        PugilistRopesWork,
    };
    // clang-format on
    ai.pug.mode = PugilistMode::hold;
    // The set pieces go first. Only when all of them pass does his intent get a chance, and
    // PugilistMove walks him only if the intent doesn't take the frame either.
    if (firstToAct(ai, steps)) return true;

    if (PugilistSlickStyle(ai) && ai.pug.skTUWhy != TurnUp::youBleed) PugilistSlickCentreReset(ai);
    if (followIntent(ai)) return true;
    PugilistMove(ai);
    return walkTaken(ai);
}
