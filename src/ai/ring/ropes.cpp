/*
 * Decides what he does with his back to the ropes: step off your line, hold, shove, cover up,
 * counter from the shell or leave on foot. Most steps return true when they have used up his turn,
 * and false to let the caller try something else. They share the counters that PugilistPinUpdate
 * fills, and an answered trap sets some of them back and starts trapCooldown. trapCycles counts
 * those answers; at its limit PugilistTrapStep turns to the corner shell, which
 * PugilistCornerShellStep then plays out. The last part backs him away while his guard recovers.
 */
#include "ai/ring/ropes.h"

#include <algorithm>
#include <utility>

#include "ai/defence/notice.h"
#include "ai/family.h"
#include "ai/knowledge/cards.h"
#include "ai/knowledge/habits.h"
#include "ai/knowledge/review.h"
#include "ai/pressure/early_ko.h"
#include "ai/punching/combo_pick.h"
#include "ai/punching/openings.h"
#include "ai/punching/punch_words.h"
#include "ai/ring/escape.h"
#include "ai/ring/moves.h"
#include "ai/ring/ring_sense.h"
#include "ai/ring/walk.h"
#include "ai/slick/finish_recover.h"
#include "ai/words.h"
#include "fight/cpu/boxer.h"

// ---- What he sees and may do ----

bool seesPunchComing(Mind& ai) { return PugilistPunchSeen(ai) && PugilistLivePunch(ai); }

bool PugilistOppGap(Mind& ai) { return !isPunching(ai.you) || !fistStillComing(ai.you); }

// Stricter than PugilistOppGap: once you punch, the gap opens for him only if this is the punch he
// is reacting to, the moment he sees it has come, and at least 11 frames have passed since the
// reaction began.
bool PugilistPFGap(Mind& ai) {
    const PugilistState& pug = ai.pug;
    if (!isPunching(ai.you)) return true;
    return !fistStillComing(ai.you) && ai.you.attackID == pug.reactID &&
           !before(ai, pug.reactSeenClock) && since(ai, pug.reactStartClock) >= 11;
}

bool PugilistThreat(Mind& ai) {
    return youPressOver(ai, 0.3) || isPunching(ai.you) || youPunchedLessThan(ai, 30);
}

int PugilistClinchCap(Mind& ai) { return ai.plan.clinchCap; }

bool isWarnedForHolding(const Mind& ai) { return ai.match.clinchWarnings[mySide(ai)] != 0; }

bool hasClinchesToSpare(Mind& ai) {
    return !isWarnedForHolding(ai) && ai.match.clinchAmount[mySide(ai)] < PugilistClinchCap(ai);
}

bool mayClinch(Mind& ai) { return hasClinchesToSpare(ai) && ai.pug.clinchCooldown <= 0; }

// The wait begins only if the clinch did, so a refused try costs him nothing here.
bool tiesUp(Mind& ai) {
    if (!PugilistClinch(ai)) return false;
    ai.pug.clinchCooldown = PugilistVary(ai.plan.clinchCooldown);
    return true;
}

// Ends once you have cut off his escapes PugilistSkCuts times, or have him in a corner. From then
// on he holds and shoves like the others.
bool triesHisFeetFirst(Mind& ai) {
    return PugilistSkDef(ai) && !PugilistCornered(ai) && ai.pug.skEscCuts < PugilistSkCuts(ai);
}

static bool hasShoveInHim(const Mind& ai) { return ai.me.canPush && staminaOver(ai.me, 0.25); }

// Won't begin into a live punch of yours. canPush goes false with the shove, so hasShoveInHim
// refuses another until it is set again.
bool PugilistPush(Mind& ai) {
    pBoxer& me = ai.me;
    if (!hasShoveInHim(ai) || PugilistLivePunch(ai)) return false;
    leaveStance(ai);
    me.hspd = stepTo(me, ai.you.x, ai.you.y, 2).right;
    me.state = BoxerState::push;
    me.frame = 0;
    me.pushCooldown = me.pushCooldownInit;
    me.canPush = false;
    return true;
}

// ---- Holding and shoving his way off ----

static bool tiesUpToLeave(Mind& ai) {
    if (!PugilistClinch(ai)) return false;
    ai.pug.clinchThenEscape = true;
    return true;
}

static bool shovesToLeave(Mind& ai) {
    if (!PugilistPush(ai)) return false;
    ai.pug.pushThenSwitch = true;
    return true;
}

// For a while he no longer counts as trapped.
static void winBreathingSpace(Mind& ai) {
    // pinFrames and trapCycles are left alone: the stay goes on, and the answers given in it still
    // count. PugilistCantSlip can make him trapped again at once, so it is trapCooldown that keeps
    // the next hold or shove back.
    PugilistState& pug = ai.pug;
    pug.stuckFrames = pug.escapeTries = pug.pinPunches = 0;
    pug.trapCooldown = PugilistVary(ai.plan.trapEvery);
}

static bool trapAnswered(Mind& ai) {
    winBreathingSpace(ai);
    ++ai.pug.trapCycles;
    // After a shove too, so that he doesn't shove and then hold straight away.
    ai.pug.clinchCooldown = PugilistVary(ai.plan.clinchCooldown);
    return true;
}

// A slick or balanced boxer has other ways out until he is hard against the ropes.
static bool isHardPressed(Mind& ai) {
    return (PugilistTrapped(ai) || youPressOver(ai, 0.4)) &&
           (num::le(PugilistRopeGap(ai), 10) || PugilistCornered(ai));
}

// Goes further to the side of your line he is already on, and across it only if 12 px that way
// leaves the lane. With a lane from 94 to 121 and him at 115 below you, 127 is out, so he tries
// upwards to 103. If neither side fits, or his last such step is too recent, he stays.
static bool stepsOffYourLine(Mind& ai) {
    PugilistState& pug = ai.pug;
    int side = hisSideOfYou(ai);
    if (!laneHolds(ai.me.y + 12 * side)) side = -side;
    if (!laneHolds(ai.me.y + 12 * side) || !PugilistCanSideStep(ai) ||
        !PugilistAfford(ai, MoveKind::side) ||
        since(ai, pug.evadeStepClock) <= ai.plan.insideStepGap)
        return false;
    PugilistEvadeStart(ai);
    if (!PugilistSideStep(ai, side)) return false;
    pug.evadeStepClock = pug.clock;
    pug.evadeSide = side;
    return true;
}

// For when you are right on top of him and no punch is on its way. The side step comes first
// because it costs no clinch and doesn't count as a trap answer. Then he holds, and shoves only if
// he can't hold.
bool PugilistInsideOnRopes(Mind& ai) {
    PugilistState& pug = ai.pug;
    const bool youAreOnHim = isPinned(ai) && closerThan(ai, ai.plan.closeRange) && nearLine(ai, 10);
    if (!youAreOnHim || !PugilistOppGap(ai) || PugilistLivePunch(ai)) return false;
    if (PugilistSkDef(ai) && !isHardPressed(ai)) return false;
    if (stepsOffYourLine(ai)) return true;

    if (pug.trapCooldown > 0 || pug.trapCycles >= ai.plan.trapCyclesMax || triesHisFeetFirst(ai))
        return false;
    if (!(hasClinchesToSpare(ai) && tiesUpToLeave(ai)) && !shovesToLeave(ai)) return false;
    // PugilistRopeExit takes a running evadeTimer to mean he is already leaving, so it is cleared
    // once he holds or shoves instead.
    pug.evadeTimer = 0;
    return trapAnswered(ai);
}

static bool holdsOrShoves(Mind& ai) {
    // In the order of the weights below, since the pick is an index into them. If the picked one
    // can't begin, the other isn't tried in this call.
    enum { hold, shove };
    const PlanRecord& plan = ai.plan;
    const bool canHold =
        hasClinchesToSpare(ai) && closerThan(ai, plan.trapClinchRange) && nearLine(ai, 14);
    const bool canShove = hasShoveInHim(ai) && closerThan(ai, 32) && onLine(ai, 8);
    switch (PugilistPick({canHold ? plan.trapClinch : 0, canShove ? plan.trapPush : 0})) {
        case hold: return tiesUpToLeave(ai);
        case shove: return shovesToLeave(ai);
        default: return false;
    }
}

static bool canWalkInToHold(Mind& ai) {
    // Too far off to hold but near enough to walk in. The last test keeps him from ordering the
    // same intent again.
    return hasClinchesToSpare(ai) && !closerThan(ai, ai.plan.trapClinchRange) &&
           closerThan(ai, ai.plan.punchRange + 10) && ai.pug.intent != Intent::clinch;
}

// A slick man does so only in a corner: along the ropes he wheels out.
static void goIntoShell(Mind& ai) {
    if (PugilistSlickStyle(ai) && !PugilistCornered(ai)) return;
    ai.pug.cornerShell = chance.between(ai.plan.cornerShellMin, ai.plan.cornerShellMax);
    // Forgets any earlier punch, so the shell doesn't take its end for a fresh chance to counter.
    ai.pug.shellSaw = false;
}

// True only when a hold or shove has begun. Going into the shell or walking in to hold returns
// false, as they only set things up for later steps.
bool PugilistTrapStep(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (!PugilistTrapped(ai) || triesHisFeetFirst(ai) || !PugilistOppGap(ai)) return false;
    // Tested before the cooldown, so the shell needn't wait for it. With a limit of 2, he answers
    // two traps, and the next time he is trapped with a gap he covers up and the count starts
    // over.
    if (pug.trapCycles >= ai.plan.trapCyclesMax) {
        pug.trapCycles = 0;
        goIntoShell(ai);
        return false;
    }
    if (pug.trapCooldown > 0) return false;
    if (holdsOrShoves(ai)) return trapAnswered(ai);
    if (canWalkInToHold(ai)) {
        orderIntent(ai, Intent::clinch, 45);
        // Gives him a moment to walk in before he weighs hold and shove again.
        pug.trapCooldown = 10;
    } else {
        goIntoShell(ai);
    }
    return false;
}

// A warning stops him here, but unlike in hasClinchesToSpare the number of clinches he has had
// doesn't.
static bool tiesUpYourRun(Mind& ai) {
    const bool inReach = closerThan(ai, ai.plan.clinchStart + 10) && nearLine(ai, ai.me.yThresh);
    if (isWarnedForHolding(ai) || ai.pug.clinchCooldown > 0 || !inReach || !PugilistClinch(ai))
        return false;
    ai.pug.clinchCooldown = PugilistVary(ai.plan.clinchCooldown);
    return true;
}

// Waits until flLand reaches 4, then ties you up or, failing that, shoves. Both counts go back to
// 0 only when one of them began, so after a failed try he may try again at the next call.
bool PugilistPFRopeTie(Mind& ai) {
    if (ai.pug.flLand < 4 || !isFree(ai.me) || isRocked(ai.me) || PugilistLivePunch(ai) ||
        !hasBackToRopes(ai))
        return false;
    if (!tiesUpYourRun(ai) && !(closerThan(ai, 34) && nearLine(ai, 14) && PugilistPush(ai)))
        return false;
    ai.pug.flLand = ai.pug.flAny = 0;
    return true;
}

// ---- Shells ----

static bool holdsShell(Mind& ai, bool low) {
    pBoxer& me = ai.me;
    me.measure = me.planting = me.canParry = false;
    me.blocking = true;
    me.ducking = low;
    return walkTaken(ai);
}

static bool seesCounterFromShell(Mind& ai) {
    const double odds = ai.plan.guardCounterChance * (PugilistAhead(ai) ? ai.plan.aheadCounter : 1);
    return within(ai, ai.plan.punchRange) && onLine(ai, 5) && !isRocked(ai.me) && roll(odds);
}

// Ends when the count runs out or he is off the ropes, and either way he gets his breathing space.
// A counter also ends it, but without that reset.
bool PugilistCornerShellStep(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (pug.cornerShell <= 0) return false;
    if (--pug.cornerShell == 0 || !isPinned(ai)) {
        pug.cornerShell = 0;
        winBreathingSpace(ai);
        return false;
    }
    const bool youPunch = isPunching(ai.you);
    // True only in the frame after your punch ends, which gives one roll for each punch. The
    // exchange stands first so that shellSaw is brought up to date on each call.
    const bool yourPunchIsOver = std::exchange(pug.shellSaw, youPunch) && !youPunch;
    if (yourPunchIsOver && seesCounterFromShell(ai)) {
        pug.cornerShell = 0;
        return comboTaken(ai, PugilistPickCounter(ai, CounterHow::guard));
    }
    // Until he sees your punch he guards where you usually aim; once he sees it he goes by whether
    // you are ducking.
    const bool seesIt = youPunch && !before(ai, pug.reactSeenClock);
    return holdsShell(ai, seesIt ? ai.you.ducking : PugilistSureTop(pug.level) == int(Level::body));
}

// Holds while you press and are out of reach or off his line, and counters as soon as you are in
// front of him. Both ways out set the answer to turn, so this shell isn't taken up again by
// itself. While you press less than pushedShare its timer stands still.
bool PugilistShellStep(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (pug.pushAnswer != PushAnswer::shell || youPressUnder(ai, ai.plan.pushedShare)) return false;
    if (--pug.pushShellTimer <= 0) {
        pug.pushAnswer = PushAnswer::turn;
        return false;
    }
    if (!within(ai, ai.plan.punchRange) || !ai.aligned) return holdsShell(ai, false);
    pug.pushAnswer = PushAnswer::turn;
    return comboTaken(ai, PugilistPickCounter(ai, CounterHow::guard));
}

// ---- Leaving on his own feet ----

static int framesHeStaysOnRopes(Mind& ai) {
    // Rounds up, so a wait above 0 never halves to nothing: 15 frames become 8 under pressure and
    // 4 if the ropes have also gone badly for him. ropeStay is added afterwards and isn't halved.
    const auto halved = [](int frames) { return (frames + 1) / 2; };
    int frames = PugilistPerceiveFrames(ai);
    if (PugilistCornered(ai) || youPressOver(ai, 0.3) || within(ai, ai.plan.punchRange + 6))
        frames = halved(frames);

    const int heLandsThere = PugilistSureTop(ai.pug.ropeWork);
    if (heLandsThere == Habit::no) {
        PugilistUnlock(ai, "ropesHurt", "you land on it on the ropes - it gets off them sooner");
        frames = halved(frames);
    }
    if (heLandsThere == Habit::yes)
        PugilistUnlock(
            ai, "ropesWork",
            "its counters off the ropes land on you - it stays there a beat and fights off them");
    const bool likesItThere =
        heLandsThere == Habit::yes || num::gt(ai.pug.style[NamedStyle::quelt], 0.3);
    return frames + (likesItThere ? ai.plan.ropeStay : 0);
}

bool PugilistRopeExit(Mind& ai) {
    const PugilistState& pug = ai.pug;
    const bool leaving = ai.me.ropeEscapePhase != 0 || pug.evadeTimer > 0;
    // An escape already running, the wait after a failed one, a live punch or a chance to hurt you
    // all come before leaving. A trapped man is left to the trap steps.
    if (!isPinned(ai) || PugilistTrapped(ai) || leaving || pug.ropeRetry > 0 ||
        PugilistLivePunch(ai) || ai.answers.finish || pug.opening)
        return false;
    return pug.pinFrames >= framesHeStaysOnRopes(ai) && PugilistRopeExitGo(ai);
}

bool PugilistRopeExitGo(Mind& ai) {
    // Started and stepped in the same call, so it is true only if he really moves off. A failure
    // starts ropeRetry, which keeps PugilistRopeExit from trying again at once.
    if (PugilistEvadeStart(ai) && PugilistEvadeStep(ai)) return true;
    ai.pug.ropeRetry = ai.plan.ropeRetry;
    return false;
}

// ---- Backing off ----

void PugilistRetreat(Mind& ai) {
    PugilistState& pug = ai.pug;
    const PlanRecord& plan = ai.plan;
    // The side is chosen once, when the retreat begins, and kept, or he would waver as you cross
    // his line.
    if (!std::exchange(pug.retreating, true)) pug.retreatDir = hisSideOfYou(ai);
    // Compared with his direction rather than with 0: at the bottom edge he turns from 1 to -1,
    // and the next call, still within the margin, lets him go on up instead of turning him back.
    if (laneEdge(ai, plan.laneMargin) == pug.retreatDir) pug.retreatDir = -pug.retreatDir;
    ai.me.hspd = PugilistRopesBehind(ai) ? 0 : -ai.me.facing * plan.walkSpeed * plan.retreatBack;
    ai.me.vspd = PugilistMarnuStart(ai) ? 0 : pug.retreatDir * plan.walkSpeed * plan.retreatLateral;
}

static bool holdsWhileGuardRecovers(Mind& ai) {
    if (!closerThan(ai, ai.plan.closeRange + 4) || !onLine(ai, 6) ||
        before(ai, ai.pug.guardResetRoll))
        return false;
    // Set before the roll, so win or lose he considers holding at most once in 30 frames.
    ai.pug.guardResetRoll = fromNow(ai, 30);
    return roll(ai.plan.guardResetClinch * (PugilistPFBully(ai) ? 2 : 1)) && PugilistClinch(ai);
}

// Works only off the ropes, between combos and with a clear head. Once you are more than 10 px out
// of your reach he stops, and clearing retreating makes the next retreat choose its side anew.
// Within it he may hold, and otherwise backs off; a slick or balanced boxer lowers his block to do
// so.
bool PugilistGuardResetStep(Mind& ai) {
    if (!ai.pug.guardReset || isPinned(ai) || ai.pug.combo || isRocked(ai.me)) return false;
    if (PugilistEarlyKOStays(ai)) return PugilistEarlyKOBackStep(ai);
    if (!within(ai, PugilistOppReach(ai) + 10)) {
        ai.pug.retreating = false;
        return false;
    }
    if (holdsWhileGuardRecovers(ai)) return true;
    if (PugilistSkDef(ai)) ai.me.blocking = false;
    PugilistRetreat(ai);
    return walkTaken(ai);
}
