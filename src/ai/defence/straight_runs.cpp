/*
 * Counts the straight punches you throw in a row and picks out those he flinches from, catches on
 * his guard or parries. PugilistFlinchStep closes a stale run, keeps a raised guard up and counts
 * a new punch once, by its attackID. The counts mark punches in flShortID, flID and flParryID, and
 * PugilistFlinch and PugilistForceParry compare the arriving punch with those marks. A hit by the
 * punch in flID sets flPending, which a later step turns into a guard. The counters, marks and
 * timers live in ai.pug.
 */
#include "ai/defence/straight_runs.h"

#include <algorithm>
#include <utility>

#include "ai/hooks.h"
#include "ai/knowledge/habits.h"
#include "ai/punching/openings.h"
#include "ai/punching/punch_words.h"
#include "ai/ring/walk.h"
#include "ai/words.h"

// ---- How much of your work goes to the body ----

static bool isRecent(const Mind& ai, const PugStraightRuns::PunchBegun& punch) {
    return since(ai, punch.clock) <= 900;
}

static void PugilistHuntAdd(Mind& ai, bool toBody) {
    auto& history = ai.pug.huntHist;
    // The new entry goes in first. Its clock is the present one, so the loop below stops at it at
    // the latest and never empties the list.
    history.remember({ai.pug.clock, toBody});
    while (!isRecent(ai, history.front())) history.erase(0);
}

bool holdsFlinchGuard(Mind& ai) { return PugilistFlinchGuard(ai) && walkTaken(ai); }

double PugilistBodyShare(Mind& ai) {
    int punches = 0, toBody = 0;
    for (const auto& punch : ai.pug.huntHist) {
        if (!isRecent(ai, punch)) continue;
        ++punches;
        toBody += punch.toBody;
    }
    // Under four recent punches there is no share to speak of, and callers must test for -1 first.
    // Two body punches out of five give 0.4.
    return punches < 4 ? -1 : double(toBody) / punches;
}

// ---- Following a run ----

static void endRun(PugStraightRuns& run) {
    // The marks and flGuardUntil stay as they are: a punch already marked can still arrive, and a
    // raised guard runs out by itself.
    run.flRun = run.flSame = run.flAny = run.flLand = 0;
    run.flMode = false;
}

static bool youBreakOff(Mind& ai) {
    const pBoxer& you = ai.you;
    return ai.hasPlan && (!within(ai, PugilistOppReach(ai) + 10) ||
                          num::lt(you.lean * you.facing, -0.3) || you.state == BoxerState::slip ||
                          you.state == BoxerState::backDash || you.state == BoxerState::dashIn);
}

// After a flinch the guard comes up, and stays up for as long as the run goes on.
static void keepGuardUp(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (!isFree(ai.me)) return;
    if (pug.flPending && !isRocked(ai.me)) {
        // A flinch is cashed in once, and only when he is free and no longer rocked; until then it
        // waits.
        pug.flPending = false;
        pug.flGuardUntil = fromNow(ai, 16);
    }
    // Only a guard that is still up, or ended no more than 1 ago, is prolonged, so flMode alone
    // never raises one.
    if (pug.flMode && since(ai, pug.flGuardUntil) <= 1)
        pug.flGuardUntil = std::max(pug.flGuardUntil, fromNow(ai, 2));
}

static void countStraight(PugStraightRuns& run, const pBoxer& you) {
    // A change of height starts flRun and flSame afresh, while flAny goes on. Two standing jabs
    // and then a ducking one give flRun 1, 2, 1 and flAny 1, 2, 3.
    const bool goesOn = run.flRun > 0 && you.ducking == run.flLow;
    run.flRun = goesOn ? run.flRun + 1 : 1;
    run.flSame = goesOn && you.attackType == run.flType ? run.flSame + 1 : 1;
    ++run.flAny;
    if (!goesOn) run.flMode = false;
}

static bool hasTimedIt(const PugStraightRuns& run, bool toBody) {
    // With five equal standing jabs the third is parried at a chance of 0.3, the fourth at 0.45
    // and the fifth for certain.
    return (run.flSame == 3 && roll(0.3)) || (run.flRun == 4 && run.flSame <= 4 && roll(0.45)) ||
           run.flSame > 4 || (toBody && run.flRun == 3 && run.flRoundRuns > 4);
}

static void markStraight(PugStraightRuns& run, const pBoxer& you) {
    if (run.flAny >= 3) run.flShortID = you.attackID;
    if (hasTimedIt(run, you.ducking)) run.flParryID = you.attackID;
    if (run.flSame < 4 && run.flRun < 5 && run.flAny < 5) return;
    run.flID = you.attackID;
    // The exchange counts a run once for the round, however many of its punches get marked.
    if (!std::exchange(run.flMode, true)) ++run.flRoundRuns;
}

static void catchOnRaisedGuard(Mind& ai) {
    if (!before(ai, ai.pug.flGuardUntil) || !isFree(ai.me) || ai.pug.combo) return;
    PugilistBlock(ai, true, ai.you.ducking);
    ai.me.parryTimer = 12;
    ai.pug.flCounter = true;
}

static void seeNewPunch(Mind& ai) {
    PugilistState& pug = ai.pug;
    const pBoxer& you = ai.you;
    PugilistHuntAdd(ai, you.ducking);
    if (isStraightPunch(you.attackType) && !you.haymaker) {
        countStraight(pug, you);
        markStraight(pug, you);
        catchOnRaisedGuard(ai);
    } else {
        endRun(pug);
    }
    // These are stored last, because countStraight compares the new punch with the type and height
    // of the one before.
    pug.flSeenID = you.attackID;
    pug.flLastStart = pug.clock;
    pug.flType = you.attackType;
    pug.flLow = you.ducking;
}

void PugilistFlinchStep(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (std::exchange(pug.flRoundNum, ai.match.currentRound) != ai.match.currentRound)
        pug.flRoundRuns = 0;
    const bool runIsOpen = pug.flRun > 0 || pug.flAny > 0;
    if (runIsOpen && (since(ai, pug.flLastStart) > 90 || youBreakOff(ai))) endRun(pug);
    // The guard is prolonged before the new punch is looked at, so that catchOnRaisedGuard sees
    // the right end time.
    keepGuardUp(ai);
    if (isPunching(ai.you) && ai.you.attackID != pug.flSeenID) seeNewPunch(ai);
}

bool PugilistFlinchGuard(Mind& ai) {
    if (!before(ai, ai.pug.flGuardUntil)) return false;
    standGuarding(ai, ai.pug.flLow);
    return true;
}

// ---- When the punch arrives ----

static bool hasHisWits(pBoxer& boxer) {
    return boxer.pug && PugilistActive(boxer) && !isRocked(boxer);
}

bool PugilistForceParry(pBoxer& defender, int attackID) {
    if (!hasHisWits(defender) || defender.pug->flParryID != attackID ||
        defender.state == BoxerState::falling)
        return false;
    // The punch before may still have him reeling; he is freed first, so that the parry isn't made
    // in a hurt state.
    if (defender.state == BoxerState::hurt || defender.state == BoxerState::stunned) {
        defender.state = BoxerState::free;
        defender.hurtTimer = defender.hurtTimerInit;
    }
    defender.blocking = defender.canParry = true;
    defender.ducking = defender.opponent->ducking;
    defender.parryTimer = std::max(defender.parryTimer, 2);
    defender.blockAmount = std::max(defender.blockAmount, defender.blockInit * 0.3);

    PugilistState& pug = *defender.pug;
    // The mark is used up, so one mark gives one parry.
    pug.flParryID = -1;
    pug.catchID = attackID;
    pug.catchLow = defender.ducking;
    pug.flCounter = true;
    return true;
}

// Jabs and straights wear a guard down, but never through.
double PugilistGuardFloor(pBoxer& defender, AttackType attackType, bool haymaker,
                          double newAmount) {
    if (haymaker || !isStraightPunch(attackType)) return newAmount;
    // The floor is 30% of the full guard, or what he has now if that is less, so a block never
    // adds guard. Of a full 10, a guard of 5 stops at 3, and one of 2 stays at 2.
    return std::max(newAmount, std::min(defender.blockAmount, defender.blockInit * 0.3));
}

bool PugilistFlinch(pBoxer& struck, int attackID) {
    if (!struck.pug) return false;
    PugStraightRuns& run = *struck.pug;
    // Landed punches are counted even while he is rocked, so this comes before the test of his
    // wits.
    if (run.flAny > 0 && attackID == run.flSeenID) ++run.flLand;
    if (!hasHisWits(struck)) return false;
    if (attackID == run.flID) run.flPending = true;
    return attackID == run.flID || attackID == run.flShortID;
}

// A bully walks through jabs, whoever drives him.
bool PugilistBullyJabFlinch(pBoxer& struck, AttackType attackType, bool haymaker) {
    return attackType == jab && !haymaker && PugilistModeOn() &&
           struck.fighter->boxingStyle == BoxingStyle::bully && !isRocked(struck) && roll(0.5);
}
