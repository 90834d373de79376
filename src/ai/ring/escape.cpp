/*
 * Gets him out when the ring behind him runs short: he shoves you off, runs round you or switches
 * sides. A run is begun by PugilistEvadeStart and carried on by PugilistEvadeStep, a switch by
 * PugilistSwitch and PugilistLateralStep, each on a timer in ai.pug that its step counts down.
 * Both get past you with dashesPast and then PugilistCrossFollow, which share crossCommit, and
 * both are done when leftToPass reaches zero. A step that returns true has settled his movement;
 * false leaves it open for something else.
 */
#include "ai/ring/escape.h"

#include <algorithm>

#include "ai/defence/notice.h"
#include "ai/family.h"
#include "ai/knowledge/habits.h"
#include "ai/knowledge/review.h"
#include "ai/ring/dashes.h"
#include "ai/ring/moves.h"
#include "ai/ring/ring_sense.h"
#include "ai/ring/ropes.h"
#include "ai/ring/walk.h"
#include "ai/words.h"

// ---- How he stands ----

bool PugilistSelfHurt(Mind& ai) {
    // Any one of the three is enough. With 100 points at most, he counts as hurt below 35 even
    // when nothing has shaken him.
    return isRocked(ai.me) || ai.pug.shaky > 0 ||
           num::lt(ai.me.hitpoints, 0.35 * ai.me.maxHitpoints);
}

bool PugilistLowOnRing(Mind& ai) {
    const PugilistState& pug = ai.pug;
    // A run that is on, or one that has just failed, keeps him from starting over at once.
    if (pug.evadeCool > 0 || pug.evadeTimer > 0 || pug.opening || pug.ropeADope) return false;
    return within(ai, ai.plan.lowRingRange) && !PugilistLivePunch(ai) &&
           num::lt(PugilistRoomBehind(ai), ai.plan.lowRingRoom);
}

static bool hasPlentyOfRing(const Mind& ai) { return !isPinned(ai) && !shortOfRoom(ai, 25); }

// Px that he still has to go this way along the room before he has turned you.
static double leftToPass(const Mind& ai, int pass) {
    // With turnPast 20 and pass 1, a man 30 px to the left of you has 20 + 30 = 50 px to go. He
    // has passed you once he is 20 px to your right.
    return ai.plan.turnPast - (ai.me.x - ai.you.x) * pass;
}
static bool isPastYou(const Mind& ai, int pass) { return num::le(leftToPass(ai, pass), 0); }

void keepThisSide(Mind& ai) {
    // dy points from him to you, so his own side is the opposite sign. Exactly on your line he has
    // no side, and the old one stays.
    if (ai.dy != 0) ai.pug.side = -num::sign(ai.dy);
}

// ---- Shoving you off, once each time you crowd him ----

bool PugilistPushOut(Mind& ai) {
    PugilistState& pug = ai.pug;
    const bool backedUp = isPinned(ai) || (youPressOver(ai, 0.3) && shortOfRoom(ai));
    if (!backedUp || !closerThan(ai, 32) || !nearLine(ai, 14)) {
        // As soon as you no longer crowd him the roll is forgotten, and the next time he gets a
        // new one.
        pug.pushRolled = false;
        return false;
    }
    const bool leaving = pug.lateralTimer > 0 || ai.me.ropeEscapePhase != 0;
    if (pug.pushRolled || leaving || !ai.me.canPush || !handsAreFree(ai)) return false;
    if (!isPinned(ai) && triesHisFeetFirst(ai)) return false;

    // Noted before the roll, so a failed one uses up the chance too. Otherwise he would roll on
    // every step and soon be sure to shove.
    pug.pushRolled = true;
    if (!roll(ai.plan.pushEscape) || !PugilistPush(ai)) return false;
    pug.pushThenSwitch = true;
    pug.stuckFrames = 0;
    if (PugilistSkDef(ai)) pug.skClinchOut = fromNow(ai, 45);
    return true;
}

// ---- Where you cut him off ----

int PugilistEscapeDir(Mind& ai, int side) {
    const int sure = PugilistSureTop(ai.pug.cutOff);
    // What he is sure of goes before what he merely suspects; -1 means he is sure of nothing.
    const int habit = sure != -1 ? sure : PugilistSuspectTop(ai.pug.cutOff);
    if (habit != CutOff::up && habit != CutOff::down) return side;
    // Down the ring is the positive direction, so a man cut off upwards goes to 1.
    const int away = habit == CutOff::up ? 1 : -1;
    // If the lane ends that way he keeps the side he was given, even though you cut it off.
    if (laneEdge(ai, ai.plan.squeezeEdge) == away) return side;
    if (away != side)
        PugilistUnlock(ai, "cutOff",
                       {"you cut off its escapes ", habit == CutOff::up ? "up" : "down",
                        " the ring - it goes the other way"});
    return away;
}

void PugilistCutWatchStart(Mind& ai) {
    // The watch outlasts the time he needs to perceive something by 6 frames: 12 becomes 18.
    ai.pug.cutWatch = PugilistPerceiveFrames(ai) + 6;
    ai.pug.cutStartY = ai.you.y;
}

// ---- Dashing past you ----

bool PugilistCrossPathClear(Mind& ai) { return !nearLine(ai, 12) && !youFollowHisLine(ai); }

static bool dashesPast(Mind& ai) {
    PugilistState& pug = ai.pug;
    // PugilistDashIn comes last because it begins the dash. Passing true drops its demand for 32
    // px between you, and it refuses a man who only walks.
    if (!PugilistCrossPathClear(ai) || !PugilistCanCross(ai) || !PugilistDashIn(ai, {}, true))
        return false;
    // PugilistDashIn has just booked this as an attack and cleared crossDash, so both are put
    // right after it. With the clock set back, a dash past you doesn't delay his next hunting
    // dash.
    pug.lastAttackDashClock = longAgo;
    pug.crossDash = true;
    pug.dashPick = false;
    pug.crossCommit = ai.plan.crossCommitFrames;
    ai.me.hspd *= ai.plan.crossDashBoost;
    return true;
}

static double lineClearOfYou(const Mind& ai, int side) {
    // Near the edge the clear line is cut short to what the lane allows.
    return keptInLane(ai.you.y + side * ai.plan.evadeClear);
}

static void steerToLine(Mind& ai, double y, double share) {
    // He covers a share of what is left in each frame, but no more than 1 px. With a share of 0.4,
    // 10 px gives 1 and 1 px gives 0.4, so he settles on the line without overshooting.
    ai.me.vspd = num::clamp((y - ai.me.y) * share, -1, 1);
}

bool PugilistCrossFollow(Mind& ai, int pass) {
    if (ai.pug.crossCommit <= 0) return false;
    --ai.pug.crossCommit;
    // Once past you he drops the rest of his commitment, and the caller can end the run or the
    // switch.
    if (isPastYou(ai, pass)) {
        ai.pug.crossCommit = 0;
        return false;
    }
    ai.me.hspd = pass * ai.plan.walkSpeed;
    // He clears you on the side where he really is, not the one he planned, or he would walk
    // through you.
    steerToLine(ai, lineClearOfYou(ai, hisSideOfYou(ai)), 0.4);
    return walksUnguarded(ai);
}

void PugilistDashCancel(Mind& ai) {
    pBoxer& me = ai.me;
    me.state = BoxerState::free;
    me.frame = 0;
    me.frameSpeed = 1;
    // Without this he would slide on with the speed of the dash he has just broken off.
    me.hspd = 0;
    me.dodgeStamina = false;
    ai.pug.dashFeint = false;
}

// ---- The run: off your line and round you, until the ring is behind him again ----

bool PugilistEvadeStart(Mind& ai) {
    PugilistState& pug = ai.pug;
    // He runs only when the ring is short, and a second call during a run changes nothing.
    if (pug.evadeTimer > 0 || PugilistSkDef(ai) || hasPlentyOfRing(ai)) return false;
    // The direction is fixed at the start. Towards you turns round once he has passed you, and he
    // would then never be done.
    pug.evadePass = toward(ai);
    pug.evadeSide = PugilistEscapeDir(ai, hisSideOfYou(ai));
    pug.evadeTimer = ai.plan.evadeFrames;
    pug.stuckFrames = 0;
    pug.evadeRunning = true;
    pug.evadeOut = false;
    pug.evadeStartClock = pug.clock;
    ai.me.ropeEscapePhase = 0;
    PugilistCutWatchStart(ai);
    return true;
}

static bool runEnds(Mind& ai) {
    PugilistState& pug = ai.pug;
    const bool past = isPastYou(ai, pug.evadePass);
    const bool hasRing = num::ge(PugilistRoomBehind(ai), ai.plan.lowRingRoom);
    // You have let him go when you hardly press, stand outside his range and he has his ring back,
    // all at once.
    const bool letGo =
        !isPinned(ai) && youPressUnder(ai, 0.3) && !within(ai, ai.plan.rangeOut) && hasRing;
    if (!past && pug.evadeTimer > 0 && !letGo && !hasPlentyOfRing(ai)) return false;
    // Only a run that didn't get him past you has to wait before the next try.
    if (!past) pug.evadeCool = ai.plan.lowRingRetry;
    pug.evadeOut = past || hasRing;
    pug.evadeTimer = 0;
    // While this runs and he has no intent, chooseSpot keeps him at least at rangeOut, so he
    // doesn't walk straight back in.
    pug.leaveTimer = PugilistVary(ai.plan.leaveFrames);
    keepThisSide(ai);
    return true;
}

// He doubles back when you go with him and he is still out of your reach, or when the lane ends.
static void chooseRunSide(Mind& ai) {
    PugilistState& pug = ai.pug;
    const double reach = PugilistOppReach(ai), clear = pug.evadeSide * ai.plan.evadeClear;
    // With no lane on the other side of you there is nothing to choose.
    if (!laneHolds(ai.you.y - clear)) return;
    // With your reach at 50 and evadeNear at 20 he doubles back only between 54 and 90 px: nearer
    // you would hit him, farther off you have time to follow.
    const bool wrongFootsYou = yourStepAcross(ai) == pug.evadeSide && !closerThan(ai, reach + 4) &&
                               closerThan(ai, reach + 2 * ai.plan.evadeNear) &&
                               pug.evadeFlipCool <= 0;
    if (wrongFootsYou) pug.evadeFlipCool = ai.plan.evadeStepGap;
    // Both reasons share one turn, so they can't cancel each other out. Only wrong-footing you
    // starts the wait for the next one.
    if (wrongFootsYou || !laneHolds(ai.you.y + clear)) pug.evadeSide = -pug.evadeSide;
}

static bool isOffYourLine(Mind& ai) {
    // Being clear of your line on the wrong side doesn't count, since he would still have to cross
    // it.
    return !nearLine(ai, PugilistWalkOnly(ai) ? 7 : 10) && -num::sign(ai.dy) == ai.pug.evadeSide;
}

static bool hasToCrossYourLine(const Mind& ai) { return num::sign(ai.dy) == ai.pug.evadeSide; }

static bool isStuckInRun(Mind& ai) {
    // The first 30 ticks of a run are left to work before he may call himself stuck.
    return isPinned(ai) && closerThan(ai, ai.plan.trapClinchRange) && PugilistTrapped(ai) &&
           since(ai, ai.pug.evadeStartClock) >= 30;
}

static bool jabsOnTheRun(Mind& ai) {
    PugilistState& pug = ai.pug;
    const PlanRecord& plan = ai.plan;
    if (pug.combo || !hasBreathToPunch(ai) || isRocked(ai.me)) return false;
    const bool youCome = atArmsLength(ai, 4) && onLine(ai, plan.evadeJabNear) &&
                         (PugilistPressing(ai) || within(ai, plan.punchRange));
    // When you come on he takes a beat to set himself. The gap starts with it, so one approach
    // doesn't set off beat after beat.
    if (pug.evadeBeat <= 0 && pug.evadeJabCool <= 0 && youCome) {
        pug.evadeBeat = plan.evadeJabBeat;
        pug.evadeJabCool = plan.evadeJabGap;
    }
    // During a beat he may jab although the gap is running; without one he has to wait until it is
    // over.
    if (!atArmsLength(ai) || !onLine(ai, 5) || (pug.evadeBeat <= 0 && pug.evadeJabCool > 0))
        return false;
    pug.evadeBeat = 0;
    pug.evadeJabCool = plan.evadeJabGap;
    return comboTaken(ai, jabOrOneTwo());
}

static bool setsHimselfToJab(Mind& ai) {
    if (ai.pug.evadeBeat <= 0) return false;
    --ai.pug.evadeBeat;
    // If you have moved away there is nothing to jab at, and he gives up the beat rather than
    // stand there.
    if (!atArmsLength(ai, 6)) {
        ai.pug.evadeBeat = 0;
        return false;
    }
    // Too near for a straight punch he backs off while he sets himself, but not into the ropes.
    const bool makesRoom =
        closerThan(ai, ai.plan.punchRange - 4) && !ropesWithin(ai, ai.plan.ropeSense);
    ai.me.hspd = makesRoom ? -ai.me.facing * ai.plan.walkSpeed : 0;
    steerToLine(ai, ai.you.y, 0.4);
    return walksUnguarded(ai);
}

static bool sideStepsOnTheRun(Mind& ai) {
    PugilistState& pug = ai.pug;
    const bool threatened = PugilistPunchSeen(ai) || pug.expectTimer > 0 || youPressOver(ai, 0.4);
    if (!threatened || !(PugilistTrapped(ai) || PugilistEdgeBoxed(ai))) return false;
    if (!closerThan(ai, PugilistOppReach(ai)) ||
        since(ai, pug.evadeStepClock) <= ai.plan.evadeStepGap || hasToCrossYourLine(ai))
        return false;
    // Already on the clear line the sign is 0, and the side of the run decides instead.
    const int side = num::sign(lineClearOfYou(ai, pug.evadeSide) - ai.me.y);
    if (!PugilistAfford(ai, MoveKind::side) ||
        !PugilistSideStep(ai, side != 0 ? side : pug.evadeSide))
        return false;
    // Booked only when the step was made, so a refused one can be tried again on the next step.
    pug.evadeStepClock = pug.clock;
    return true;
}

// He doesn't cross your line within your reach.
static bool runsOn(Mind& ai, bool offYourLine) {
    const PlanRecord& plan = ai.plan;
    const double reach = PugilistOppReach(ai);
    const bool givesGround = closerThan(ai, reach + 6) && !ropesWithin(ai, plan.ropeSense) &&
                             num::gt(PugilistRoomBehind(ai), plan.lowRingRoom);
    standStill(ai);
    if (!hasToCrossYourLine(ai) || !closerThan(ai, reach + 4))
        steerToLine(ai, lineClearOfYou(ai, ai.pug.evadeSide), 0.3);
    // He goes past only from off your line. On it he gives ground if he has any, and otherwise
    // moves only up or down.
    if (offYourLine)
        ai.me.hspd = ai.pug.evadePass * plan.walkSpeed;
    else if (givesGround)
        ai.me.hspd = -ai.me.facing * plan.walkSpeed;
    return walksUnguarded(ai);
}

bool PugilistEvadeStep(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (pug.evadeTimer <= 0) return false;
    --pug.evadeTimer;
    countDown(pug.evadeJabCool);
    countDown(pug.evadeFlipCool);
    // A punch on its way gets this step for his defence. The run isn't over, but its timer has
    // gone on.
    if (runEnds(ai) || PugilistLivePunch(ai)) return false;

    chooseRunSide(ai);
    const bool offYourLine = isOffYourLine(ai);
    if (!PugilistWalkOnly(ai) && offYourLine && dashesPast(ai)) {
        // The direction is handed over so that the switch code knows which way he is passing once
        // the dash is over.
        pug.lateralPass = pug.evadePass;
        return true;
    }
    if (PugilistCrossFollow(ai, pug.evadePass)) return true;
    if (!offYourLine && PugilistInsideOnRopes(ai)) return true;
    if (!offYourLine && isStuckInRun(ai)) {
        const int shellBefore = pug.cornerShell;
        const bool acted = PugilistTrapStep(ai);
        // A changed corner shell means PugilistTrapStep took charge even when it reports no
        // action. The run ends either way, so that the two don't pull against each other.
        if (acted || pug.cornerShell != shellBefore) {
            pug.evadeTimer = 0;
            return acted;
        }
    }
    // First a jab, then setting himself for one, then a side step; walking on is what remains when
    // none of them applies.
    return jabsOnTheRun(ai) || setsHimselfToJab(ai) || (!offYourLine && sideStepsOnTheRun(ai)) ||
           runsOn(ai, offYourLine);
}

// ---- Switching sides ----

bool PugilistEscapeFeint(Mind& ai, EscapeFeint kind) {
    PugilistState& pug = ai.pug;
    // One escape feint at a time: while a kind is noted, the move behind it is still owed.
    if (!ai.plan.punchFeints || pug.escapeFeintKind != EscapeFeint::none || !isFree(ai.me) ||
        !handsAreFree(ai))
        return false;
    if (PugilistSureTop(pug.feints) == Habit::no || !roll(ai.plan.escapeFeint)) return false;
    if (kind == EscapeFeint::switchSides && !PugilistCanCross(ai)) return false;
    pug.escapeFeintKind = kind;
    pug.nextExit = ComboExit::stay;
    return comboTaken(ai, {feintOf(jab)});
}

bool PugilistSwitch(Mind& ai, bool withStep) {
    // If the feint starts, the switch isn't begun yet; only without one does he go at once.
    return (withStep && PugilistEscapeFeint(ai, EscapeFeint::switchSides)) ||
           PugilistSwitchGo(ai, withStep);
}

bool PugilistSwitchGo(Mind& ai, bool withStep) {
    if (!PugilistLateralStart(ai, withStep)) return false;
    // Its answer is ignored: the switch has begun, whatever the first step came to. If he isn't
    // free, that step waits.
    if (isFree(ai.me)) PugilistLateralStep(ai);
    return true;
}

static void endSwitch(Mind& ai) {
    ai.pug.lateralTimer = 0;
    ai.pug.leaveTimer = PugilistVary(ai.plan.leaveFrames);
}

static bool switchFails(Mind& ai) {
    endSwitch(ai);
    // After a failure he also waits before he circles again; a switch that worked sets no such
    // wait.
    ai.pug.circleTimer = PugilistVary(ai.plan.switchFailGap);
    return false;
}

static bool hasAnotherDash(const Mind& ai) {
    const int dashes = ai.pug.crossDashes;
    // The first dash needs no spare stamina, but each further one does, unless it is an emergency.
    return dashes < ai.plan.crossDashTries &&
           (dashes == 0 || staminaOver(ai.me, ai.plan.extraStamina) || PugilistEmergency(ai));
}

bool PugilistLateralStep(Mind& ai) {
    PugilistState& pug = ai.pug;
    --pug.lateralTimer;
    // Asked before the timer, so that getting past you on the last tick still counts as success.
    if (isPastYou(ai, pug.lateralPass)) {
        keepThisSide(ai);
        endSwitch(ai);
        if (pug.huntChain > 0) pug.switchJab = ai.plan.switchJabFrames;
        return false;
    }
    if (PugilistCrossFollow(ai, pug.lateralPass)) return true;
    // On your line he would run into you, so he gives up even with time left.
    if (pug.lateralTimer <= 0 || onLine(ai, 12)) return switchFails(ai);
    if (PugilistLivePunch(ai)) return false;

    // A short remainder is walked, because a dash would cost more than it gains: with
    // crossWalkLeft at 15, he walks the last 12 px.
    if (num::le(leftToPass(ai, pug.lateralPass), ai.plan.crossWalkLeft)) {
        ai.me.hspd = pug.lateralPass * ai.plan.walkSpeed;
        ai.me.vspd = 0;
        return walkTaken(ai);
    }
    if (!hasAnotherDash(ai) || !dashesPast(ai)) return switchFails(ai);
    // Only dashes that really began count against his tries.
    ++pug.crossDashes;
    return true;
}
