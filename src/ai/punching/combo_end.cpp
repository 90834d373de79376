/*
 * Carries a combination from one step to the next and decides what he does when it is over. Each
 * frame either keeps it alive, by a pause, a step up, lining up or a punch, or lets it go.
 * lastAttackClock is the pulse: a gap of more than two frames ends the combination without an
 * exit, while a normal end sets afterCombo and leads to the exit. The exit is picked from the
 * plan, bent by what he has learned and by his style, and then becomes a dash, a pivot or a timer
 * for walking off.
 */
#include "ai/punching/combo_end.h"

#include <algorithm>
#include <utility>

#include "ai/defence/guard_level.h"
#include "ai/defence/notice.h"
#include "ai/defence/respond.h"
#include "ai/family.h"
#include "ai/knowledge/cards.h"
#include "ai/pressure/intensity.h"
#include "ai/pressure/reach.h"
#include "ai/punching/combo_run.h"
#include "ai/punching/punch_words.h"
#include "ai/punching/ropes_work.h"
#include "ai/ring/dashes.h"
#include "ai/ring/moves.h"
#include "ai/ring/ring_sense.h"
#include "ai/ring/rope_a_dope.h"
#include "ai/ring/ropes.h"
#include "ai/ring/walk.h"
#include "ai/slick/character.h"
#include "ai/slick/turn_up.h"
#include "ai/words.h"

// ---- Between two steps ----

static void keepComboAlive(Mind& ai) { ai.pug.lastAttackClock = ai.pug.clock; }

static void dropCombo(Mind& ai) {
    ai.pug.combo.reset();
    ai.pug.comboPause = 0;
}

static bool guardsInstead(Mind& ai) {
    if (!dropsComboToGuard(ai)) return false;
    dropCombo(ai);
    ai.pug.afterCombo = false;
    // Marks the reaction as made, since going to the guard was his answer.
    ai.pug.reactDone = true;
    ai.me.planting = false;
    standGuarding(ai, ai.you.ducking);
    return walkTaken(ai);
}

static bool waitsOutPause(Mind& ai) {
    if (ai.pug.comboPause <= 0) return false;
    --ai.pug.comboPause;
    // A pause can outlast the two frames allowed, so the clock is refreshed on each of them.
    keepComboAlive(ai);
    // A due reaction can break the pause; then the rest of the combination goes too, so it does
    // not resume after his answer.
    if (PugilistReactDue(ai) && PugilistRespond(ai, ai.answers.reset)) {
        dropCombo(ai);
        return true;
    }
    if (PugilistDrovik(ai)) {
        ai.me.planting = ai.me.canParry = false;
        standGuarding(ai, PugilistPFGuardLevel(ai));
    }
    return walkTaken(ai);
}

static bool canGoOn(Mind& ai) {
    if (!comboHasMore(ai)) return false;
    const bool afterTheDrop = PugilistSkDef(ai) && PugilistSlickDropOn(ai);
    // Normally 46. After the drop a long plan stretches it: a punchRange of 48 gives 52, while one
    // of 40 still gives 46.
    const double reach = afterTheDrop ? std::max(46.0, ai.plan.punchRange + 4) : 46;
    return closerThan(ai, reach) && (hasBreathToPunch(ai) || PugilistAllOut(ai)) &&
           (!PugilistPF(ai) || PugilistPFCanThrow(ai));
}

static bool beginsPause(Mind& ai, const ComboStep& next) {
    // comboPaused keeps the same step from starting its pause again once the pause has run out.
    if (next.hold <= 0 || ai.pug.comboPaused) return false;
    ai.pug.comboPaused = true;
    ai.pug.comboPause = next.hold;
    return walkTaken(ai);
}

static bool stepsUpToLowMan(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (!pug.kneelStep) return false;
    // Too high means that none of the three bent-arm punches would find you from this line.
    const bool tooHigh = std::ranges::none_of(
        std::array{leftHook, leftUppercut, rightUppercut},
        [&](AttackType punch) { return PugilistPunchReachesY(ai, punch, false); });
    const bool tooFar = !within(ai, ai.plan.midRange);
    // The search ends when you are near enough and one punch reaches, or when its frames run out,
    // so a man he cannot get to does not hold him up for good.
    pug.kneelStep = (tooFar || tooHigh) && pug.kneelF < framesToFindLowMan;
    if (!pug.kneelStep) return false;

    ++pug.kneelF;
    guardDown(ai);
    standStill(ai);
    if (tooFar) walkIn(ai);
    if (tooHigh && num::gt(ai.dy, 0) && PugilistLaneOK(ai, 1, 2)) ai.me.vspd = 1;
    return walkTaken(ai);
}

static bool linesUpFor(Mind& ai, const ComboStep& next) {
    // Moves and feints need no line, so they go ahead from where he stands.
    return !next.isMove() && !next.isFeint() && !onPunchingLine(ai) &&
           linesUpToPunch(ai, ai.pug.lineUp);
}

static void takeNextStep(Mind& ai) {
    const ComboStep next = (*ai.pug.combo)[ai.pug.comboStep];
    // The order matters: the pause belongs before the step, then he finds the range, then the
    // line. Whichever takes the frame must also refresh the clock, or the combination would lapse
    // while he gets ready.
    if (beginsPause(ai, next) || stepsUpToLowMan(ai) || linesUpFor(ai, next))
        return keepComboAlive(ai);
    ai.pug.lineUp = 0;
    PugilistThrowStep(ai);
}

static bool seesComboThrough(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (!pug.combo) return false;
    if (guardsInstead(ai) || waitsOutPause(ai)) return true;
    // The flag is good for one refresh, and it has to come before the lapse is measured.
    if (std::exchange(pug.comboMove, false)) keepComboAlive(ai);

    // Something came between, a punch of yours most likely: no more of it, and no exit.
    const bool lapsed = since(ai, pug.lastAttackClock) > 2;
    // With a last attack at 100, clock 102 still goes on and 103 has lapsed.
    if (!lapsed && canGoOn(ai)) {
        takeNextStep(ai);
        return true;
    }
    pug.combo.reset();
    if (!lapsed) pug.afterCombo = true;
    return false;
}

// ---- When it is over ----

static bool admiresHisJab(Mind& ai) {
    return ai.answers.confident && ai.pug.lastWasJab && roll(ai.plan.lazyJab * ai.plan.mistakes);
}

static bool leavesAfterCombo(Mind& ai) {
    PugilistState& pug = ai.pug;
    // Both flags are cleared as they are read, so one combination gets one exit.
    if (!std::exchange(pug.afterCombo, false)) return false;
    const bool checkHook = std::exchange(pug.comboThen, false);
    if (PugilistPF(ai)) return false;
    if (checkHook && stepsOffRopes(ai)) return true;
    if (!admiresHisJab(ai)) return PugilistComboExit(ai);
    // He stays where he is for a while with no exit at all, which is the price of admiring the
    // jab.
    pug.lazyTimer = PugilistVary(ai.plan.lazyFrames);
    return false;
}

bool PugilistCommitted(Mind& ai) {
    // The running combination comes first; the exit flag it may set on ending is then read in this
    // same frame.
    return seesComboThrough(ai) || leavesAfterCombo(ai) || PugilistLeanStep(ai);
}

// ---- The exit ----

static bool isInMidAttack(const Mind& ai) {
    const PugilistState& pug = ai.pug;
    const bool afterBlood = pug.skTUWhy == TurnUp::youBleed && (pug.skFired || pug.bloodStage >= 2);
    // With one of these attacks under way, an exit would walk him out of it, so PugilistComboExit
    // only clears the leave timer.
    return PugilistSkDef(ai) && (pug.skLad >= IdleRung::probeJab || pug.exFired || afterBlood);
}

static ComboExit exitHeWants(Mind& ai) {
    const ComboExit exit = ai.pug.comboExit;
    const Answers& answers = ai.answers;
    // An angle answer of 1.5 turns one leave in five into an angle.
    if (exit == ComboExit::leave && num::gt(answers.angle, 1) && roll((answers.angle - 1) * 0.4))
        return ComboExit::angleOut;
    if (exit == ComboExit::stay && (answers.disciplined || ai.pug.adjMove || PugilistAhead(ai)))
        return ComboExit::leave;
    return exit;
}

// A slick man would rather go off at an angle than do anything else.
static bool slickAnglesOut(Mind& ai, ComboExit exit, bool mayDash) {
    switch (exit) {
        // He nearly always turns staying into an angle; only the cocky one stays, about a third of
        // the time. A pivot is left as it was.
        case ComboExit::stay: return !(PugilistSlickCocky(ai) && roll(0.35));
        case ComboExit::leave: return roll(0.7);
        case ComboExit::stepBack: return !PugilistEmergency(ai) && !mayDash;
        default: return false;
    }
}

static bool hasRoomToDashBack(const Mind& ai) {
    return !ai.answers.reset && closerThan(ai, ai.plan.hitAndLeaveDashRange) &&
           !PugilistRopesBehind(ai);
}

static bool dashesBack(Mind& ai, bool mayDash) {
    // The reason is set for this one call and cleared again, so a later dash does not carry it.
    // Without mayDash he may still dash, but with no reason given.
    ai.pug.dbCtx = mayDash ? DashReason::exit : DashReason::none;
    const bool dashed = hasRoomToDashBack(ai) && PugilistDashOut(ai);
    ai.pug.dbCtx = DashReason::none;
    return dashed;
}

static bool pivotsOffRopes(Mind& ai) {
    const bool mustTurn = closerThan(ai, ai.plan.tooClose + 10) && PugilistThreat(ai) &&
                          PugilistNearRopes(ai) && (!PugilistSkDef(ai) || PugilistTrapped(ai));
    if (!mustTurn || !PugilistSideStep(ai, PugilistRoomySide(ai))) return false;
    ai.pug.counterHow = CounterHow::side;
    return true;
}

static void walkAway(Mind& ai, ComboExit exit) {
    PugilistState& pug = ai.pug;
    pug.leaveTimer = PugilistVary(ai.plan.leaveFrames);
    // A plain step back keeps his side; the other ways out circle the opposite way from before.
    if (exit != ComboExit::stepBack) pug.side = -pug.side;
    if (exit != ComboExit::angleOut) return;
    pug.angleNext = true;
    pug.retreating = false;
}

bool PugilistComboExit(Mind& ai) {
    if (isInMidAttack(ai)) {
        ai.pug.leaveTimer = 0;
        return false;
    }
    ComboExit exit = exitHeWants(ai);
    // Rolled once and passed on, so the choice of an angle and the dash itself work from the same
    // answer.
    const bool mayDash =
        exit == ComboExit::stepBack && hasRoomToDashBack(ai) && PugilistDBExitRoll(ai);
    if (PugilistSlickStyle(ai) && slickAnglesOut(ai, exit, mayDash)) exit = ComboExit::angleOut;

    if (exit == ComboExit::stepBack && dashesBack(ai, mayDash)) return true;
    if (exit == ComboExit::pivot && pivotsOffRopes(ai)) return true;
    // A dash or pivot that could not be made ends here as a walk. The timer does its work on later
    // frames, which is why the answer is still false.
    if (exit != ComboExit::stay) walkAway(ai, exit);
    return false;
}

// ---- After a man who steps back ----

bool PugilistChase(Mind& ai) {
    if (ai.aligned && isADashAway(ai) && studyRoundsOver(ai) &&
        PugilistDashIn(ai, ai.plan.catchCombo))
        return true;
    // If he cannot dash after you now, the timer leaves him a while to punish you.
    ai.pug.punishTimer = PugilistSkVary(ai, ai.plan.punishFrames);
    return false;
}
