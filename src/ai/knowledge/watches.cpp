/*
 * Watches you frame by frame and books what you do as habits in the tallies of ai.pug.
 * countYourPunch takes in each punch once and sorts it into a new exchange or the running one. The
 * other watches open on some event, count frames, and close on your answer or when time runs out.
 * They share the last punch that countYourPunch stores, so watchForCounter has to come after it in
 * a frame.
 */
#include "ai/knowledge/watches.h"

#include <algorithm>

#include "ai/defence/guard_level.h"
#include "ai/knowledge/review.h"
#include "ai/knowledge/round_plan.h"
#include "ai/pressure/early_ko.h"
#include "ai/ring/ring_sense.h"
#include "ai/slick/reads.h"
#include "ai/words.h"

// The answers are used as bucket numbers, which start at 0, so this has to stay outside them.
constexpr int nothingYet = -1;
constexpr int framesAfterAPunch = 40;  // in which what you do still belongs to it

bool bothAreFighting(const Mind& ai) {
    return ai.me.state != BoxerState::inactive && ai.you.state != BoxerState::inactive &&
           !ai.you.isDown();
}

bool isAtCloseQuarters(const Mind& ai) { return closerThan(ai, 56); }

// Steps in count as 0, so a sum of these never shrinks: 6 back, 6 in and 4 back make 10, enough
// for backedOff.
static double yourStepBack(const Mind& ai) { return std::max(0.0, -yourStepIn(ai)); }  // px

static bool isSlippingOrSideStepping(const pBoxer& boxer) {
    return boxer.state == BoxerState::slip || boxer.state == BoxerState::sideStep;
}

// Closing the timer here gives each watch one answer at most. Staying put is booked elsewhere and
// leaves no event.
static void PugilistAfterLandSeen(Mind& ai, int answer) {
    PugilistState& pug = ai.pug;
    PugilistTallyAdd(ai, pug.afterLand, answer);
    pug.afterLandTimer = 0;
    pug.afterLandEvent = answer;
    pug.afterLandEventClock = pug.clock;
}

// The cooldown keeps the same stand on the ropes from opening a new watch at once.
static void PugilistRopesSeen(Mind& ai, int answer) {
    PugilistState& pug = ai.pug;
    PugilistTallyAdd(ai, pug.ropes, answer);
    pug.ropeWatch = false;
    pug.ropeCooldown = 60;
    pug.ropeEvent = answer;
    pug.ropeEventClock = pug.clock;
}

// ---- Your punches ----

static void countRuns(Mind& ai, AttackType type, bool toBody) {
    PugilistState& pug = ai.pug;
    pug.runCount = type == pug.runType && toBody == pug.runBody ? pug.runCount + 1 : 1;
    pug.runType = type;
    pug.runBody = toBody;

    pug.famRunCount = PugilistFamily(type) == pug.famRun ? pug.famRunCount + 1 : 1;
    pug.famRun = PugilistFamily(type);
    pug.famRunLast = type;

    // lastOppBody is still the punch before this one, because countYourPunch overwrites it only
    // later.
    const bool changedLevel = youHavePunched(ai) && toBody != pug.lastOppBody;
    // A change of level takes two punches, so it starts a run at 2: head, body, head counts 1, 2,
    // 3, and a second head in a row drops it to 1.
    pug.splitRun = changedLevel ? std::max(2, pug.splitRun + 1) : 1;

    pug.levelRun = toBody == pug.levelRunBody ? pug.levelRun + 1 : 1;
    pug.levelRunBody = toBody;
}

// Only now does he know that the last one is over. If he lost it, he goes back to the centre.
static void openExchange(Mind& ai, AttackType type) {
    PugilistState& pug = ai.pug;
    pug.levelPrevKey = Level::none;
    PugilistTallyAdd(ai, pug.opener, type);
    // A long pause counts as 180 frames at most, so one lay-off can't pull the mean far away.
    if (youHavePunched(ai))
        PugilistRhythmAdd(ai, pug.lull, std::min(since(ai, pug.lastOppPunchClock), 180));
    if (pug.exchangePunches > 0) {
        PugilistRhythmAdd(ai, pug.exchange, pug.exchangePunches);
        PugilistTallyAdd(ai, pug.masher, pug.exchangePunches >= 5);
    }
    // The taken and landed counts still belong to the exchange that is over, so this has to stand
    // before they are cleared. With a resetLoss of 2, 3 taken for 1 landed is enough.
    if (pug.exchangeTaken - pug.exchangeLanded >= ai.plan.resetLoss && !PugilistMarnuStart(ai))
        pug.centerTimer = PugilistVary(ai.plan.resetFrames);
    pug.exchangeTaken = pug.exchangeLanded = 0;
    pug.exchangePunches = 1;
    pug.exchangeAnswered = false;
}

// The last type and level are still those of the punch before, so a jab and then a straight is
// booked in follow[jab] under straight.
static void continueExchange(Mind& ai, AttackType type, bool toBody) {
    PugilistState& pug = ai.pug;
    PugilistTallyAdd(ai, pug.follow[pug.lastOppType], type);
    pug.levelPrevKey = levelOf(pug.lastOppBody);
    PugilistTallyAdd(ai, pug.levelFollow[pug.lastOppBody], toBody);
    ++pug.exchangePunches;
}

// A punch counts from its third picture on: before that it may be a feint.
bool countYourPunch(Mind& ai) {
    PugilistState& pug = ai.pug;
    const pBoxer& you = ai.you;
    if (!isPunching(you) || you.attackID == pug.seenAttackID || num::lt(you.frame, 2)) return false;
    const AttackType type = you.attackType;
    const bool toBody = you.ducking;
    // Remembering the ID makes a punch count once, however many frames it lasts.
    pug.seenAttackID = you.attackID;
    PugilistTallyAdd(ai, pug.punches, type);
    PugilistTallyAdd(ai, pug.level, toBody);
    countRuns(ai, type, toBody);
    PugilistSeqLearn(ai, type, toBody);
    PugilistJabBeatAdd(ai, type);
    if (exchangeGoesOn(ai))
        continueExchange(ai, type, toBody);
    else
        openExchange(ai, type);

    // These must stay below the calls above, which compare this punch with the one before it.
    pug.lastOppType = type;
    pug.lastOppBody = toBody;
    pug.lastOppPunchClock = pug.clock;
    pug.afterExWatch = framesAfterAPunch;
    pug.afterExAway = 0;
    // A punch already under way when the watch began carries afterLandID and is no answer to it.
    // The test for straights leans on the order of AttackType, so they have to stay at its front.
    if (pug.afterLandTimer > 0 && you.attackID != pug.afterLandID)
        PugilistAfterLandSeen(
            ai, type <= straight ? AfterPunch::moreStraights : AfterPunch::moreBentArm);
    if (pug.ropeWatch) PugilistRopesSeen(ai, OnRopes::punchedOut);
    ++pug.lowPunches;
    return true;
}

// ---- What you do after a punch ----

static int PugilistWhatTheyDid(const Mind& ai, double pxAway) {
    const pBoxer& you = ai.you;
    if (you.state == BoxerState::clinchAttempt) return AfterPunch::clinched;
    if (you.state == BoxerState::push) return AfterPunch::pushed;
    if (isSlippingOrSideStepping(you)) return AfterPunch::movedOff;
    if (you.state == BoxerState::backDash || num::ge(pxAway, 10)) return AfterPunch::backedOff;
    return nothingYet;
}

// The frames run only while you aren't punching, and a new punch sets them back to the full 40. If
// they run out with no answer, you stayed.
void watchAfterExchange(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (pug.afterExWatch <= 0 || isPunching(ai.you)) return;
    --pug.afterExWatch;
    pug.afterExAway += yourStepBack(ai);
    const int answer = PugilistWhatTheyDid(ai, pug.afterExAway);
    if (answer != nothingYet) {
        PugilistTallyAdd(ai, pug.afterExchange, answer);
        pug.afterExWatch = 0;
        pug.afterExEvent = answer;
        pug.afterExEventClock = pug.clock;
    } else if (pug.afterExWatch == 0) {
        PugilistTallyAdd(ai, pug.afterExchange, AfterPunch::stayed);
    }
}

// Opens only while you are in a punch of your own, and keeps its ID to tell it from the next. A
// watch already running isn't started over.
void startAfterLandingWatch(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (pug.afterLandTimer > 0 || !isPunching(ai.you)) return;
    pug.afterLandTimer = framesAfterAPunch;
    pug.afterLandID = ai.you.attackID;
    pug.afterLandAway = 0;
    pug.afterLandAnswered = false;
}

void watchAfterLanding(Mind& ai) {
    PugilistState& pug = ai.pug;
    // The time waits until that punch is over; what counts is what you do after it.
    if (pug.afterLandTimer <= 0 || isThrowing(ai.you, pug.afterLandID)) return;
    --pug.afterLandTimer;
    pug.afterLandAway += yourStepBack(ai);
    const int answer = PugilistWhatTheyDid(ai, pug.afterLandAway);
    if (answer != nothingYet)
        PugilistAfterLandSeen(ai, answer);
    else if (pug.afterLandTimer == 0)
        PugilistTallyAdd(ai, pug.afterLand, AfterPunch::stayed);
}

// ---- What you do about his punches ----

static int yourDefence(const Mind& ai) {
    const pBoxer& you = ai.you;
    if (you.state == BoxerState::slip) return Defended::slipped;
    if (you.state == BoxerState::backDash) return Defended::steppedBack;
    if (you.state == BoxerState::sideStep) return Defended::sideStepped;
    if (you.planting && num::lt(you.lean * you.facing, -0.5)) return Defended::leanedBack;
    if (you.blocking) return you.ducking ? Defended::guardLow : Defended::guardHigh;
    return num::gt(yourStepBack(ai), 0.5) ? int(Defended::steppedBack) : nothingYet;
}

// Only the first defence is kept: a guard that comes up after a slip doesn't replace it.
void watchYourDefence(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (isPunching(ai.me) && pug.defWatch && pug.defSeen == nothingYet)
        pug.defSeen = yourDefence(ai);
}

void watchSetUp(Mind& ai) {
    PugilistState& pug = ai.pug;
    const pBoxer& you = ai.you;
    if (pug.seedWatch <= 0) return;
    --pug.seedWatch;
    // A guard is a bite only at the level the set-up points to; a high guard against a look at the
    // body is none.
    const bool guardsThere = you.blocking && levelOf(you.ducking) == PugilistSeed(ai).look.level;
    const bool bit =
        guardsThere || you.state == BoxerState::slip || you.state == BoxerState::backDash;
    // A bite ends the watch at once, so the next line books it just as it books a watch that ran
    // out.
    if (bit) pug.seedWatch = 0;
    if (pug.seedWatch == 0) PugilistTallyAdd(ai, pug.seedBite, bit);
}

void watchForCounter(Mind& ai, bool youPunched) {
    PugilistState& pug = ai.pug;
    // His punch has just ended. He expects a counter only from close by, within 30 frames counting
    // this one; from further off the watch is closed and nothing is booked.
    if (pug.myPrevState == BoxerState::punch && !isPunching(ai.me)) {
        pug.myPunchEndClock = pug.clock;
        pug.counterWatch = isAtCloseQuarters(ai) ? 30 : 0;
    }
    // Has to be kept before the return, or the end of his next punch would be missed.
    pug.myPrevState = ai.me.state;
    if (pug.counterWatch <= 0) return;
    // Your punch closes the watch as a yes, and running out closes it as a no. lastOppType must
    // already be this punch when it is booked below.
    pug.counterWatch = youPunched ? 0 : pug.counterWatch - 1;
    if (pug.counterWatch == 0) PugilistTallyAdd(ai, pug.counterHabit, youPunched);
    if (youPunched) PugilistTallyAdd(ai, pug.counterPunch, pug.lastOppType);
}

// Counts the raising, not the holding: a guard held for a hundred frames is one sight, and
// changing its level while it is up adds none.
void watchYourGuardGoUp(Mind& ai) {
    if (ai.you.blocking && !ai.pug.oppWasBlocking)
        PugilistTallyAdd(ai, ai.pug.guard, ai.you.ducking);
    ai.pug.oppWasBlocking = ai.you.blocking;
}

// ---- What you do on the ropes ----

static bool hasYouPinned(const Mind& ai) {
    const bool inFrontOfYou = num::sign(ai.me.x - ai.you.x) == ai.you.facing;
    return bothAreFighting(ai) && closerThan(ai, 48) && inFrontOfYou && ropesBehindYou(ai, 16);
}

static int yourWayOffRopes(const Mind& ai, bool pinned) {
    const PugilistState& pug = ai.pug;
    const pBoxer& you = ai.you;
    const auto along = [](double way) {
        return num::lt(way, 0) ? OnRopes::wentUp : OnRopes::wentDown;
    };
    if (isSlippingOrSideStepping(you)) return along(you.vspd);
    if (you.state == BoxerState::backDash || you.state == BoxerState::dashIn)
        return OnRopes::dashed;
    if (you.state == BoxerState::clinchAttempt) return OnRopes::clinched;
    if (you.state == BoxerState::push) return OnRopes::pushed;
    const double walked = you.y - pug.ropeStartY;
    // Walking counts only once you are out of the corner he had you in, and by more than 6 from
    // where you started: 7 towards smaller y is wentUp.
    if (!pinned) return num::gt(std::abs(walked), 6) ? int(along(walked)) : nothingYet;
    // Covering up needs time to show: at 90 frames, at least 46 of them behind the guard.
    if (pug.ropeTimer >= 90 && pug.ropeBlock > 0.5 * pug.ropeTimer) return OnRopes::coveredUp;
    return nothingYet;
}

void watchYouOnRopes(Mind& ai, bool youPunched) {
    PugilistState& pug = ai.pug;
    // Runs down whether you are pinned or not, so it has to come before the returns.
    countDown(pug.ropeCooldown);
    const bool pinned = hasYouPinned(ai);
    if (pinned && !pug.ropeWatch && pug.ropeCooldown <= 0) {
        pug.ropeWatch = true;
        pug.ropeTimer = pug.ropeBlock = 0;
        pug.ropeStartY = ai.you.y;
    }
    // A frame with a punch is left to countYourPunch, which books punchedOut if it finds the watch
    // open.
    if (!pug.ropeWatch || youPunched) return;
    ++pug.ropeTimer;
    if (ai.you.blocking) ++pug.ropeBlock;
    // With no answer, getting free or reaching 180 frames drops the watch: nothing is booked and
    // no cooldown starts.
    const int answer = yourWayOffRopes(ai, pinned);
    if (answer != nothingYet)
        PugilistRopesSeen(ai, answer);
    else if (!pinned || pug.ropeTimer >= 180)
        pug.ropeWatch = false;
}

// ---- Windows ----

static void PugilistLowReset(PugilistState& pug) {
    pug.lowFrames = pug.lowBlock = pug.lowAway = pug.lowClinch = pug.lowPunches = 0;
}

// One frame of clinching outweighs any punches, and one punch outweighs the guard. In 30 frames,
// 16 behind the guard is coveredUp and 13 stepping back is ran.
static int whatYouDidWhenLow(const PugilistState& pug) {
    if (pug.lowClinch > 0) return WhenLow::clinched;
    if (pug.lowPunches > 0) return WhenLow::swung;
    if (num::gt(pug.lowBlock, 0.5 * pug.lowFrames)) return WhenLow::coveredUp;
    if (num::gt(pug.lowAway, 0.4 * pug.lowFrames)) return WhenLow::ran;
    return nothingYet;
}

void watchYouHurtOrTired(Mind& ai) {
    PugilistState& pug = ai.pug;
    const BoxerState state = ai.you.state;
    const bool hurt = PugilistOppHurt(ai);
    // Clearing here throws away a window cut short. It also drops the lowPunches that
    // countYourPunch adds at all times, so older punches don't count as swinging when low.
    if (!bothAreFighting(ai) || !(hurt || PugilistOppTired(ai))) return PugilistLowReset(pug);
    if (ai.you.blocking) ++pug.lowBlock;
    if (num::gt(yourStepBack(ai), 0.3)) ++pug.lowAway;
    if (state == BoxerState::clinchAttempt || state == BoxerState::clinchHolder ||
        state == BoxerState::clinchHeld)
        ++pug.lowClinch;
    if (++pug.lowFrames < 30) return;
    const int answer = whatYouDidWhenLow(pug);
    // The last frame picks the tally: tired for 29 frames and hurt on the 30th goes to hurt.
    if (answer != nothingYet) PugilistTallyAdd(ai, hurt ? pug.hurt : pug.tired, answer);
    PugilistLowReset(pug);
}

// A share of frames between the two tells him nothing.
static void bookShare(Mind& ai, PugilistTally& habit, double share, double noBelow,
                      double yesAbove) {
    if (num::gt(share, yesAbove)) PugilistTallyAdd(ai, habit, Habit::yes);
    if (num::lt(share, noBelow)) PugilistTallyAdd(ai, habit, Habit::no);
}

void watchYourPressure(Mind& ai) {
    PugilistState& pug = ai.pug;
    const auto isBoxing = [](const pBoxer& boxer) { return isFree(boxer) || isPunching(boxer); };
    if (!isBoxing(ai.me) || !isBoxing(ai.you)) return;
    ++pug.roundFightFrames;
    if (PugilistPressing(ai)) ++pug.pressCount;
    // The frames needn't be in a row, as an interruption leaves the counts standing. Of 30, 4 or
    // fewer spent pressing is a no, 16 or more a yes.
    if (++pug.pressFrames < 30) return;
    bookShare(ai, pug.pressure, double(pug.pressCount) / pug.pressFrames, 0.15, 0.5);
    pug.pressFrames = pug.pressCount = 0;
}

void watchStandOff(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (!isFree(ai.me) || !isFree(ai.you) || !isAtCloseQuarters(ai)) return;
    if (ai.you.blocking) ++pug.waitBlock;
    // Breaks in the stand-off don't clear the counts. Of 60 frames, 11 or fewer behind the guard
    // is a no and 37 or more a yes.
    if (++pug.waitFrames < 60) return;
    bookShare(ai, pug.waits, double(pug.waitBlock) / pug.waitFrames, 0.2, 0.6);
    pug.waitFrames = pug.waitBlock = 0;
}
