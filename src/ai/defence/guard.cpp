/*
 * Runs his guard through one caught punch, through a run of punches, and while he is hurt. The
 * catch step holds as long as the punch in catchID is still coming, then may counter. The guard
 * step holds while you throw in range, and when the run ends it waits for more, counters or clears
 * its flags. guarding, guardSawPunch and guardSkip carry a run from frame to frame. The hurt step
 * puts both into a list of ways to survive, whose order is their priority.
 */
#include "ai/defence/guard.h"

#include <algorithm>
#include <utility>

#include "ai/balanced/work.h"
#include "ai/decisions/chain_step.h"
#include "ai/defence/guard_level.h"
#include "ai/defence/notice.h"
#include "ai/defence/respond.h"
#include "ai/defence/straight_runs.h"
#include "ai/family.h"
#include "ai/pressure/advance.h"
#include "ai/pressure/attack_mix.h"
#include "ai/pressure/power_shots.h"
#include "ai/punching/combo_pick.h"
#include "ai/punching/combo_run.h"
#include "ai/punching/openings.h"
#include "ai/punching/punch_words.h"
#include "ai/ring/moves.h"
#include "ai/ring/ring_sense.h"
#include "ai/ring/ropes.h"
#include "ai/ring/walk.h"
#include "ai/words.h"

static bool counterGoes(Mind& ai, const Combo& counter) {
    PugilistStartCombo(ai, counter);
    PugilistDrovikCounterSent(ai);
    return true;
}

// ---- Catching one punch ----

static bool holdsCatch(Mind& ai) {
    PugilistState& pug = ai.pug;
    pBoxer& me = ai.me;
    if (!isPunching(ai.you) || ai.you.attackID != pug.catchID || !fistStillComing(ai.you))
        return false;
    // Until he has seen the punch, the guard stays at the level already in catchLow. From then on
    // it follows your ducking.
    if (!before(ai, pug.reactSeenClock)) pug.catchLow = ai.you.ducking;
    me.blocking = true;
    me.ducking = pug.catchLow;
    // Read before the countdown, so a parryTimer of 1 still gives him this frame to parry.
    // Swapping the two lines would cost him that frame.
    me.canParry = me.parryTimer > 0;
    countDown(me.parryTimer);
    return walkTaken(ai);
}

static Combo counterDownstairs(const Mind& ai) {
    if (closerThan(ai, ai.plan.closeRange))
        return {{leftHook, Level::body}, {rightHook, Level::body}};
    return {{straight, Level::body}, {leftHook, Level::body}};
}

static bool countersOffCatch(Mind& ai) {
    const bool balanced = PugilistDrovik(ai);
    const double odds =
        balanced ? PugilistDrovikCounterChance(ai) : keenerWhenAhead(ai, ai.plan.counterChance);
    // The debt is cleared before the range checks, so an owed counter that can't be thrown now is
    // lost and doesn't carry over to a later catch.
    const bool owed = std::exchange(ai.pug.flCounter, false);
    if (!closerThan(ai, ai.plan.punchRange) || !onPunchingLine(ai)) return false;
    if (owed && ai.you.ducking && !isRocked(ai.me)) return comboTaken(ai, counterDownstairs(ai));
    // An owed counter rolls against 1, others against the usual odds. Being rocked stops both.
    if (!roll(owed ? 1 : odds) || isRocked(ai.me)) return false;
    return counterGoes(
        ai, balanced ? PugilistDrovikCounter(ai) : PugilistPickCounter(ai, CounterHow::catching));
}

bool PugilistCatchStep(Mind& ai) {
    // Kept before catchID is cleared, because a counter may only follow a catch that ended in this
    // very call.
    const bool catching = ai.pug.catchID != -1;
    if (catching && holdsCatch(ai)) return true;
    ai.pug.catchID = -1;
    ai.me.blocking = ai.me.canParry = false;
    return catching && countersOffCatch(ai);
}

// ---- Guarding through a run ----

static bool holdsGuard(Mind& ai, bool low) {
    leaveStance(ai);
    ai.me.blocking = ai.pug.guarding = true;
    ai.me.canParry = false;
    ai.me.ducking = low;
    return walkTaken(ai);
}

static bool isInYourRange(const Mind& ai) {
    return within(ai, ai.plan.guardRange + (ai.answers.ownCut ? ai.plan.ownCutGuard : 0)) &&
           onLine(ai, 6);
}

static bool seesYouPunch(const Mind& ai) {
    // Your punch counts as seen only from reactSeenClock on, so he can't answer it at once.
    return isPunching(ai.you) && !before(ai, ai.pug.reactSeenClock);
}

static bool youAreThrowing(const Mind& ai) {
    // A punch that his trap lets through on purpose must not bring the guard up.
    const bool letsItThrough = isThrowing(ai.you, ai.pug.trapLetID);
    return !letsItThrough && (seesYouPunch(ai) || youPunchedLessThan(ai, ai.plan.guardHoldFrames));
}

static bool skipsGuard(Mind& ai) {
    const PlanRecord& plan = ai.plan;
    const bool hardToTempt = PugilistSkDef(ai) || PugilistPFStyle(ai);
    const bool smellsFinish = ai.answers.finish && (!hardToTempt || isRocked(ai.you));
    // Plan odds are scaled by mistakes: a tiredGuardSkip of 0.2 with mistakes at 1.5 makes 0.3.
    // Tiredness and the smell of a finish are rolled apart, and either is enough.
    return (staminaUnder(ai.me, 0.4) && roll(plan.tiredGuardSkip * plan.mistakes)) ||
           (smellsFinish && roll(plan.finishOvercommit * plan.mistakes));
}

// The guess is only for the books: your corner hears of the pattern he has seen.
static bool guardsLow(Mind& ai) {
    const PugilistState& pug = ai.pug;
    PugilistGuessLevel(ai);
    // The first rule that holds decides: the current level while comboOpenUntil runs, then the
    // level of your last punch for 45 frames after lastHitClock, then the habit estimate. A punch
    // he sees overrules all of these, and after it a level in answers.
    const bool lowByHabit = before(ai, pug.comboOpenUntil)     ? pug.pfGLv
                            : since(ai, pug.lastHitClock) < 45 ? pug.lastOppBody
                                                               : PugilistPFGuardLevel(ai);
    if (seesYouPunch(ai)) return ai.you.ducking;
    const Level answer = ai.answers.guardLevel;
    return answer == Level::none ? lowByHabit : answer == Level::body;
}

static bool guardsYourRun(Mind& ai) {
    PugilistState& pug = ai.pug;
    // Rolled only while guarding is unset. A skipped run sets guarding too, or he would roll again
    // on each frame and sooner or later skip nearly every run.
    if (!pug.guarding && skipsGuard(ai)) pug.guardSkip = true;
    if (pug.guardSkip) {
        pug.guarding = true;
        return false;
    }
    if (!guardOver(ai.me, ai.plan.ownGuardShare)) {
        pug.guarding = pug.guardSawPunch = false;
        return false;
    }
    // A skipped run never gets here, so guardSawPunch stays unset and no counter follows it.
    if (isPunching(ai.you)) pug.guardSawPunch = true;
    return holdsGuard(ai, guardsLow(ai));
}

// A bully doesn't take a short pause for the end of your run.
static bool waitsForMore(Mind& ai) {
    if (!isInYourRange(ai)) return false;
    const bool jabIsDue = PugilistPFBully(ai) && PugilistYourJabComing(ai) &&
                          youPunchedWithin(ai, 15) && before(ai, ai.pug.pfRangeCool);
    return (jabIsDue || (PugilistPFStyle(ai) && PugilistYourRunGoesOn(ai))) &&
           holdsGuard(ai, ai.pug.flLow);
}

static bool isBulliedOnRopes(const Mind& ai) {
    return hasBackToRopes(ai) && (youPressOver(ai, 0.3) || ai.pug.pinPunches > 0);
}

static double guardCounterChance(Mind& ai) {
    double odds = PugilistDrovik(ai)
                      ? PugilistDrovikCounterChance(ai)
                      : keenerWhenAhead(ai, ai.answers.masher ? 0.9 : ai.plan.guardCounterChance);
    // In the shell, odds of 0.5 become 0.65. A bully, or a pressure fighter bullied on the ropes,
    // gets 1 whatever was worked out above.
    if (PugilistBullyShell(ai)) odds += 0.15;
    return PugilistPFBully(ai) || (PugilistPF(ai) && isBulliedOnRopes(ai)) ? 1 : odds;
}

static bool countersOffGuard(Mind& ai) {
    ai.pug.guarding = ai.pug.guardSawPunch = false;
    const double odds = guardCounterChance(ai);
    if (!canReachYou(ai) || !onPunchingLine(ai) || !roll(odds)) return false;
    if (PugilistDrovik(ai)) return counterGoes(ai, PugilistDrovikCounter(ai));
    if (PugilistPFBully(ai)) return counterGoes(ai, PugilistPFFlurry(ai));
    return counterGoes(ai, PugilistPickCounter(ai, CounterHow::guard));
}

bool PugilistGuardStep(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (youAreThrowing(ai) && isInYourRange(ai)) return guardsYourRun(ai);
    // He must have guarded and met a real punch in this run. Waiting is tried before the counter,
    // so that he doesn't open up while your run is likely to go on.
    const bool weatheredIt = pug.guarding && pug.guardSawPunch && !isRocked(ai.me);
    if (weatheredIt && (waitsForMore(ai) || countersOffGuard(ai))) return true;
    pug.guarding = pug.guardSawPunch = pug.guardSkip = false;
    return false;
}

// ---- Hurt ----

static bool answersWhatHeSees(Mind& ai) {
    PugilistNotice(ai);
    return PugilistReactDue(ai) && PugilistRespond(ai, true);
}

static bool holdsOn(Mind& ai) {
    return closerThan(ai, ai.plan.clinchStart + (ai.plan.hurtWalkIn ? 10 : 0)) &&
           nearLine(ai, ai.me.yThresh) && PugilistClinch(ai);
}

static bool walksInAnyway(Mind& ai) {
    if (ai.plan.hurtWalkIn) PugilistPFAdvance(ai);
    // With hurtWalkIn set this always takes the frame, so such a fighter never reaches the two
    // ways of backing off below it.
    return ai.plan.hurtWalkIn;
}

static bool getsAway(Mind& ai) {
    if (!closerThan(ai, ai.plan.hurtRange)) return false;
    // With ropes behind him a straight retreat has no room, so the side step is tried first.
    if (PugilistRopesBehind(ai) && PugilistSideStep(ai, PugilistRoomySide(ai))) return true;
    PugilistRetreat(ai);
    return walkTaken(ai);
}

static bool keepsOffYourLine(Mind& ai) {
    PugilistState& pug = ai.pug;
    const auto place = [&] { return keptInLane(ai.you.y + pug.side * ai.plan.offLine); };
    pug.retreating = false;
    // place is worked out afresh after the flip. With offLine at 20, a lane edge that leaves him 6
    // px from your line is under the 10 px limit, so he goes to your other side.
    if (num::lt(std::abs(place() - ai.you.y), ai.plan.offLine * 0.5)) pug.side = -pug.side;
    easeToLine(ai, place(), 0.3);
    return walkTaken(ai);
}

constexpr ChainStep waysToSurvive[] = {
    answersWhatHeSees, PugilistCatchStep, holdsFlinchGuard, holdsOn,
    PugilistGuardStep, walksInAnyway,     getsAway,
    keepsOffYourLine,  // always takes the frame
};

bool PugilistHurtStep(Mind& ai) { return firstToAct(ai, waysToSurvive); }
