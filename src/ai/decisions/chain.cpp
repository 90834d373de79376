/*
 * Runs a free boxer's frame from start to finish, or hands him back to the standard opponent.
 * PugilistFreeStep decides whether he may be driven and builds a Mind for this one frame; with a
 * plan he checks his breath, answers the bell, sizes you up and then asks the steps of
 * mostUrgentFirst in order. The sizing up has to come before the steps, as they read the answers
 * it fills in. After a step has acted, PugilistGuardHold may overrule its choice of guard.
 * PugilistRelease clears what was under way, and works only while `owned` is set.
 */
#include "ai/decisions/chain.h"

#include "ai/balanced/dial.h"
#include "ai/decisions/branches.h"
#include "ai/decisions/chain_step.h"
#include "ai/decisions/upkeep.h"
#include "ai/defence/cover.h"
#include "ai/defence/expect.h"
#include "ai/defence/guard.h"
#include "ai/defence/notice.h"
#include "ai/defence/respond.h"
#include "ai/defence/step_in.h"
#include "ai/defence/straight_runs.h"
#include "ai/family.h"
#include "ai/hooks.h"
#include "ai/knowledge/cards.h"
#include "ai/knowledge/habits.h"
#include "ai/knowledge/review.h"
#include "ai/knowledge/round_plan.h"
#include "ai/pressure/bully_rounds.h"
#include "ai/pressure/early_ko.h"
#include "ai/pressure/power_shots.h"
#include "ai/pressure/step.h"
#include "ai/punching/blood.h"
#include "ai/punching/chase.h"
#include "ai/punching/combo_end.h"
#include "ai/punching/combo_pick.h"
#include "ai/punching/combo_run.h"
#include "ai/punching/open_spot.h"
#include "ai/punching/openings.h"
#include "ai/punching/punch_words.h"
#include "ai/punching/return_fire.h"
#include "ai/punching/ropes_work.h"
#include "ai/punching/your_state.h"
#include "ai/ring/dashes.h"
#include "ai/ring/escape.h"
#include "ai/ring/moves.h"
#include "ai/ring/ring_sense.h"
#include "ai/ring/rope_a_dope.h"
#include "ai/ring/ropes.h"
#include "ai/ring/walk.h"
#include "ai/slick/fight_off.h"
#include "ai/slick/reads.h"
#include "ai/slick/rope_escape.h"
#include "ai/slick/turn_up.h"
#include "ai/words.h"
#include "engine/num.h"
#include "engine/world.h"
#include "fight/cpu/boxer.h"
#include "fight/ring/ring_props.h"

// ---- Before he decides ----

static bool isSpent(Mind& ai) {
    // Staying for an early knockout excuses short endurance but not low stamina. Smelling the
    // finish excuses both.
    const bool winded =
        num::lt(ai.me.enduranceShort, ai.plan.tiredEndurance) && !PugilistEarlyKOStays(ai);
    return (winded || num::lt(ai.me.stamina, ai.plan.tiredStamina)) && !smellsTheFinish(ai);
}

// He stands free, so no dash is under way; and he gets off the ropes in his own ways.
static void takeOver(Mind& ai) {
    ai.pug.crossDash = ai.pug.blitz = ai.pug.dashClinch = false;
    // In PugilistUnderway the rope escape is asked before the side switch, so a phase left over
    // here would take the frame from the switch.
    if (ai.pug.lateralTimer > 0) ai.me.ropeEscapePhase = 0;
    ai.me.ropePinTimer = 0;
}

static void answerTheBell(Mind& ai) {
    PugilistState& pug = ai.pug;
    pug.roundPlanDue = false;
    pug.shaky = pug.stepsRound = pug.skEscStepsRound = pug.skCornerSteps = 0;
    // The reset comes before the new plan is picked, so it can't wipe anything the plan sets up.
    PugilistTransientReset(ai);
    PugilistRoundPlanPick(ai);
    PugilistWorkPlan(ai);
    pug.opening = true;
    pug.openTimer = PugilistVary(ai.plan.openFrames);
    pug.intent = Intent::none;
}

// Low stamina alone isn't enough: going all out overrides it, and so does an exchange or drop
// already under way for a slick or balanced boxer.
static bool wantsHisBreath(Mind& ai) {
    if (!staminaUnder(ai.me, ai.plan.resetStamina) || PugilistAllOut(ai)) return false;
    const bool inTheMiddleOfIt =
        PugilistSkDef(ai) &&
        (PugilistSlickDropOn(ai) || ai.pug.skLad != IdleRung::watching || ai.pug.exOn);
    return !inTheMiddleOfIt;
}

// Fills in the rest of his view of the frame.
static void sizeUp(Mind& ai) {
    ai.press = PugilistPressure(ai);
    ai.study = PugilistStudy(ai);
    if (PugilistSlickStyle(ai))
        PugilistSlickTurnUpWhy(ai);
    else if (PugilistDrovik(ai))
        PugilistDrovikBloodWhy(ai);

    const bool reset = wantsHisBreath(ai);
    // This replaces the whole set of answers, so reset and finish are written in afterwards or
    // they would be lost.
    ai.answers = PugilistAnswers(ai);
    ai.answers.reset = reset;
    ai.answers.finish = PugilistKOChance(ai);

    // Your pressing is smoothed, so one step forward or back doesn't change his mind. From 0 it
    // takes 17 frames of pressing to reach 1, and as many of rest to fall back.
    moveToward(ai.pug.oppPush, PugilistPressing(ai) ? 1 : 0, 0.06);
    if (PugilistDrovik(ai)) PugilistBalTrack(ai);
    if (PugilistPFBully(ai)) PugilistBullyTrack(ai);
}

// ---- Steps of every style ----

static bool survives(Mind& ai) {
    // Being hurt always takes the frame, whatever PugilistHurtStep manages to do. Combination,
    // intent, rope-a-dope and measuring hand are dropped first, so none of them resumes when his
    // head clears.
    PugilistState& pug = ai.pug;
    if (!isRocked(ai.me) && pug.shaky <= 0) return false;
    pug.mode = PugilistMode::hurt;
    if (pug.ropeADope || pug.leanTimer > 0) PugilistDopeEnd(ai);
    pug.combo.reset();
    pug.intent = Intent::none;
    PugilistProbeEnd(ai);
    PugilistHurtStep(ai);
    return true;
}

// After a side step off the ropes he walks on that way, until there is ring behind him again.
static bool followsRopeStep(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (!before(ai, pug.rsFollowUntil) || pug.skEsc || !isFree(ai.me) || !handsAreFree(ai))
        return false;
    // The walk ends early once there is ring behind him or the lane ahead closes, and the deadline
    // is cleared so that it doesn't start again.
    if (!isCloseToRopes(ai) || !PugilistLaneOK(ai, pug.rsFollowDir, 3)) {
        pug.rsFollowUntil = 0;
        return false;
    }
    ai.me.vspd = pug.rsFollowDir;
    // While he is still within 10 of your line he goes straight along the ropes, as walking toward
    // you would bring him onto you. Further off he closes the distance as well.
    ai.me.hspd = onLine(ai, 10) ? 0 : toward(ai) * ai.plan.walkSpeed;
    guardDown(ai);
    return walkTaken(ai);
}

// Caught clean, a balanced boxer holds on; when he can't, he leaves.
static bool tiesUpWhenCaught(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (!PugilistDrovik(ai) || !before(ai, pug.cnTieUp) || !handsAreFree(ai)) return false;
    // Cleared before the distance is looked at, so he gets one try, in the first frame his hands
    // are free.
    pug.cnTieUp = 0;
    const bool inReach =
        closerThan(ai, ai.plan.clinchStart + 10) && num::lt(std::abs(ai.dy), ai.me.yThresh);
    if (inReach && PugilistClinch(ai)) return true;
    // The clinch didn't come off. He sets himself to leave but returns false, so the steps below
    // can still use this frame.
    pug.leaveTimer = PugilistVary(30);
    keepThisSide(ai);
    return false;
}

// Against a punch that is coming, or that he expects. Whatever he does takes the measuring hand.
static bool defends(Mind& ai) {
    // These are tried in order and the first to act stops the rest. A reaction that is due but
    // comes to nothing still leaves him the guards and slips after it.
    const bool defended = (PugilistReactDue(ai) && PugilistRespond(ai, ai.answers.reset)) ||
                          PugilistJabBeatGuard(ai) || PugilistExpectSlip(ai) ||
                          PugilistGuardResetStep(ai);
    if (defended) PugilistProbeEnd(ai);
    return defended;
}

// ohNext is the last clock at which the overhand may go: with 500 he can throw at 500 but not at
// 501, and -1 means none is waiting. It is spent before the throw, so a refused overhand isn't
// tried again; a counter replaces it if his hands are free.
static bool throwsOverhandOffSlip(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (pug.ohNext < pug.clock || !within(ai, ai.plan.punchRange + 4) || !onLine(ai, 6))
        return false;
    pug.ohNext = -1;
    if (PugilistOverhand(ai, PugilistDrovik(ai))) return true;
    if (!handsAreFree(ai)) return false;
    PugilistStartCombo(ai, PugilistPickCounter(ai, pug.ohFallback));
    return true;
}

// ---- Steps of a man who boxes ----

static bool meetsStepIn(Mind& ai) {
    // A slick escape rules out both answers, while the walk out from the bell rules out only the
    // guard.
    if (!PugilistSkDef(ai)) return false;
    if (!ai.pug.skEsc && PugilistStepInJab(ai)) return true;
    return !ai.pug.opening && !ai.pug.skEsc && PugilistPFStepInGuard(ai) && walkTaken(ai);
}

// The opening, the corner shell and a catch are carried on by PugilistUnderway, which comes later
// in the chain, so the rope escapes must not cut in on them. A catchID of -1 means no catch.
static bool mayLeaveRopes(const Mind& ai) {
    return PugilistSkDef(ai) && !ai.pug.opening && ai.pug.cornerShell <= 0 && ai.pug.catchID == -1;
}
static bool slipsOffRopes(Mind& ai) { return mayLeaveRopes(ai) && PugilistSlickEscape(ai); }
static bool fightsOffRopes(Mind& ai) { return mayLeaveRopes(ai) && PugilistSkFightOff(ai); }

// Back to back with you at the ropes, he first comes out from behind you. With you before him he
// stays and fights.
static bool comesOutFromBehind(Mind& ai) {
    constexpr double sideIsSure = 8;  // nearer to you he could still slip back
    // The distance is counted along the way he faces. Facing 1 from x 100, you at 112 give 12 and
    // he stops leaving; at 105 you give 5, which isn't sure enough, so an escape under way goes
    // on.
    const bool hasYouBeforeHim = num::gt((ai.you.x - ai.me.x) * ai.me.facing, sideIsSure);
    if (hasYouBeforeHim) ai.me.ropeEscapePhase = 0;
    return (ai.me.ropeEscapePhase != 0 || facesTheRopes(ai.me)) && AIRopeEscape(ai.me, ai.walk);
}

static bool presses(Mind& ai) {
    return PugilistPF(ai) && (comesOutFromBehind(ai) || PugilistPFStep(ai));
}

// ---- The chain ----

constexpr ChainStep mostUrgentFirst[] = {
    survives,
    PugilistRockChase,
    followsRopeStep,
    PugilistFireBackStep,
    PugilistReturnFire,
    PugilistCoverStep,
    PugilistFeintBlockStep,
    tiesUpWhenCaught,
    PugilistCommitted,
    defends,
    throwsOverhandOffSlip,
    PugilistOpenSpotStep,
    PugilistSurpriseDash,
    presses,  // a pressure fighter has a chain of his own, and gets no further
    meetsStepIn,
    slipsOffRopes,
    fightsOffRopes,
    PugilistUnderway,
    PugilistEscapeMode,
    PugilistOpenRing,  // always takes the frame
};

// A spent man leaves by the first line, before `owned` is set or the bell is answered. Everything
// after that prepares the frame for the chain, so the order of these calls matters.
static bool PugilistFreeStepPlan(Mind& ai) {
    if (isSpent(ai)) return PugilistSpentStep(ai);
    ai.pug.spOn = false;
    // Without this mark PugilistRelease would return at once and leave his plans in place.
    ai.pug.owned = true;
    if (!smellsTheFinish(ai) && PugilistWipeStepOut(ai)) return true;

    if (!PugilistPF(ai)) PugilistStyleBlend(ai);
    takeOver(ai);
    if (ai.pug.roundPlanDue) answerTheBell(ai);
    sizeUp(ai);
    // Each frame starts from standing still and upright, so a step has to set only the movement it
    // wants, and nothing of the last frame's walk carries over.
    standStill(ai);
    ai.me.ducking = false;
    PugilistTick(ai);
    openAsPressureFighter(ai);
    return firstToAct(ai, mostUrgentFirst);
}

// Without a plan he leaves the boxing to the standard opponent, and only slips what he has read.
static bool PugilistReadOnly(Mind& ai) {
    // The bait timer is counted down here because PugilistBaitStep isn't reached without a plan.
    // PugilistNotice runs before the range tests, so he keeps watching you even when you are too
    // far off to slip.
    if (isRocked(ai.me)) return false;
    countDown(ai.pug.baitTimer);
    PugilistNotice(ai);
    if (!PugilistReactDue(ai) || !ai.pug.reactRead || !staminaOver(ai.me, 0.35)) return false;
    if (!closerThan(ai, 56) || !onLine(ai, 7)) return false;
    PugilistSlip(ai);
    return true;
}

// PugilistInit comes before the Mind is built. A boxer who isn't driven may have no pug at all,
// which PugilistRelease allows for.
bool PugilistFreeStep(pBoxer& boxer, double walk) {
    const bool driven = PugilistActive(boxer) && boxer.opponent;
    if (driven) PugilistInit(boxer);
    if (!driven || boxer.opponent->isDown() || !exists<oMatt>()) {
        PugilistRelease(boxer, Handover::whole);
        return false;
    }
    // He is let go only for a moment here, so his short plans survive until he takes over again.
    if (boxer.crossYieldTimer > 0) {
        PugilistRelease(boxer, Handover::forAMoment);
        return false;
    }
    Mind ai(boxer, walk);
    const bool acted = ai.hasPlan ? PugilistFreeStepPlan(ai) : PugilistReadOnly(ai);
    // He is asked again whether he is free, because the step may have started a punch or a dash,
    // and the guard belongs to a free man only.
    if (acted && isFree(boxer)) PugilistGuardHold(ai);
    return acted;
}

// ---- After he has decided ----

// A guard that has just come down stays down, unless there is something to guard against.
static bool tooSoonToRaise(Mind& ai) {
    // A guard dropped at clock 100 stays down through 108 and may come up at 109. A punch from
    // you, one he has seen, or being rocked lifts the ban at once.
    return !ai.pug.blockWas && since(ai, ai.pug.blockEndClock) < 9 && !isPunching(ai.you) &&
           !PugilistPunchSeen(ai) && !isRocked(ai.me) && !PugilistMarnuStart(ai);
}

// One that has just gone up stays up for a moment, and longer with a punch in sight.
static bool tooSoonToDrop(Mind& ai) {
    const PugilistState& pug = ai.pug;
    // A guard raised at clock 200 is held through 205, then through 239 only while he sees a
    // punch; at 240 he is free to drop it. When he is on the move, the longer hold needs a live
    // punch.
    const int upFor = since(ai, pug.blockStartClock);
    if (!pug.blockWas || upFor >= 40 || pug.leanTimer > 0 || ai.me.planting) return false;
    const bool onTheMove =
        pug.evadeTimer > 0 || pug.lateralTimer > 0 || pug.crossCommit > 0 || pug.ropesWork;
    return upFor < 6 || (PugilistPunchSeen(ai) && (PugilistLivePunch(ai) || !onTheMove));
}

// Works on what the step has just decided, by comparing it with last frame's guard. A flinch guard
// has its own rules and is left alone.
void PugilistGuardHold(Mind& ai) {
    if (PugilistFlinchGuard(ai)) return;
    pBoxer& me = ai.me;
    if (me.blocking && tooSoonToRaise(ai))
        me.blocking = false;
    else if (!me.blocking && tooSoonToDrop(ai))
        standGuarding(ai, ai.pug.blockLowWas);
    // He ducks when you duck, so his guard is at your height when the punch arrives. It comes last
    // because the lines above can still raise or lower the guard.
    if (PugilistSkDef(ai) && me.blocking && seesPunchComing(ai)) me.ducking = ai.you.ducking;
}

// Looks one frame ahead and stops half a picture short of the hit. With the hit on picture 4 and
// half a picture a frame, it is due at 3, since 3.5 comes next, but not at 2.5.
bool PugilistFeintCancelDue(Mind& ai) {
    const pBoxer& me = ai.me;
    const double next = me.frame + picturesPerFrame(me);
    return num::gt(me.frame, 0) && num::ge(next, PugilistHitFrame(me) - 0.5);
}

// ---- Letting go ----

static void forgetShortPlans(PugilistState& pug) {
    // The combination, the intent and the rope-a-dope aren't touched here. PugilistRelease ends
    // them itself, and answerTheBell clears the intent.
    pug.footStepping = pug.edgePullArm = pug.forceWork = pug.dashFeint = false;
    pug.footSettle = pug.footDodge = pug.edgePull = pug.expectTimer = 0;
    pug.leaveTimer = pug.lazyTimer = pug.centerTimer = 0;

    pug.clinchThenEscape = pug.pushThenSwitch = pug.slipOut = pug.keepOffJudge = false;
    pug.evadeTimer = pug.evadeBeat = pug.lateralTimer = pug.crossCommit = pug.switchJab = 0;
    pug.cornerShell = pug.skFightUntil = 0;
    pug.escapeFeintKind = EscapeFeint::none;
    pug.pushAnswer = PushAnswer::none;

    pug.guarding = pug.guardSawPunch = false;
    pug.feintBlock = 0;

    pug.forced.reset();
    pug.ropesWork = pug.skFired = pug.skOut = pug.skBreath = false;
    pug.skLineUntil = -1;
}

void PugilistTransientReset(Mind& ai) { forgetShortPlans(ai.pug); }

void PugilistRelease(pBoxer& boxer, Handover handover) {
    // Frames left to the standard opponent can call this again and again. The early return keeps
    // it from knocking down the guard he has raised for himself.
    if (!boxer.pug || !boxer.pug->owned) return;
    PugilistState& pug = *boxer.pug;
    pug.owned = false;
    // For a moment's handover, things such as leaveTimer, centerTimer and pushAnswer are kept.
    // Runs and side switches end either way, in the lines below.
    if (handover == Handover::whole) forgetShortPlans(pug);
    boxer.measure = boxer.planting = boxer.blocking = boxer.canParry = false;

    pug.combo.reset();
    pug.dashCombo.reset();
    pug.dashPick = pug.comboThen = pug.comboMove = pug.feint = pug.ropesWork = false;
    pug.comboPause = pug.repeatLeft = pug.feintChain = pug.feintBlock = 0;
    pug.biteKind = FeintBite::none;
    pug.lateralTimer = pug.evadeTimer = pug.handsTimer = 0;
    pug.retreating = false;
    if (pug.ropeADope || pug.leanTimer > 0)
        if (std::optional<Mind> ai = mindOf(boxer)) PugilistDopeEnd(*ai);

    pug.intent = Intent::none;
    pug.catchID = -1;
    pug.leanCounter = pug.counterArmed = false;
    pug.counterTimer = pug.baitTimer = pug.punishTimer = 0;
    pug.preyTimer = pug.footTimer = pug.probeTimer = 0;
}
