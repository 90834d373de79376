/*
 * Decides how your bleeding drives him and when he may wipe his own face. The red share of your
 * view becomes a tier from 0 to 3, which is then cut down by a recent wipe, a lead worth saving or
 * tired legs; the hunting questions are built on that tier. A wipe of yours is punished once he
 * has had time to see it. For his own, one drawn lead time makes him step out early, and the hook
 * then holds the wipe back until there is room or patience runs out.
 */
#include "ai/punching/blood.h"

#include <algorithm>
#include <utility>

#include "ai/defence/notice.h"
#include "ai/family.h"
#include "ai/hooks.h"
#include "ai/knowledge/cards.h"
#include "ai/knowledge/habits.h"
#include "ai/knowledge/review.h"
#include "ai/pressure/early_ko.h"
#include "ai/punching/chase.h"
#include "ai/punching/punch_words.h"
#include "ai/punching/ropes_work.h"
#include "ai/punching/your_state.h"
#include "ai/ring/dashes.h"
#include "ai/ring/ring_sense.h"
#include "ai/ring/ropes.h"
#include "ai/ring/walk.h"
#include "ai/words.h"

// ---- Your blood ----

// First blood lasts until you wipe it off or the round ends.
static void trackFirstBlood(Mind& ai, double fill) {
    PugilistState& pug = ai.pug;
    const int round = ai.match.currentRound;
    const bool bleeding = num::gt(fill, 0);
    // A round of -1 means no blood yet. Once set, the wiped mark is not taken back here.
    if (bleeding && pug.pfBloodRound == -1) pug.pfBloodRound = round;
    if ((bleeding && isWipingBlood(ai.you)) || (pug.pfBloodRound != -1 && round > pug.pfBloodRound))
        pug.pfBloodWiped = true;
}

// How much of your view must be red for each tier.
static std::array<double, 3> tierFills(const Mind& ai) {
    // Twice a full screen, so a view that is half red gives tier 0 and one at 0.8 jumps straight
    // to tier 3.
    constexpr double outOfReach = 2;
    if (PugilistPFStyle(ai)) return {0.2, 0.4, 0.75};
    if (PugilistDrovik(ai)) return {0.15, 0.3, 0.6};
    if (ai.pug.pfBloodWiped) return {outOfReach, outOfReach, 0.75};
    return ai.plan.bloodTiers;
}

static bool waitsAfterYourWipe(Mind& ai) {
    PugilistState& pug = ai.pug;
    const bool wiping = isWipingBlood(ai.you);
    // Catches the one frame on which your wipe ends and stores the end of the gap, so further
    // calls in that frame get the same answer.
    if (std::exchange(pug.bWipeSeen, wiping) && !wiping)
        pug.bWipeGapUntil = fromNow(ai, chance.between(180, 360));
    return before(ai, pug.bWipeGapUntil);
}

static bool isBloodthirsty(const Mind& ai) { return PugilistPFStyle(ai) || PugilistDrovik(ai); }
static bool hasLegsToHunt(const Mind& ai) { return num::ge(ai.me.maxStamina, ai.plan.bloodFloor); }

int PugilistBloodTier(Mind& ai) {
    if (!ai.hasPlan) return 0;
    const double fill = PugilistOppBlood(ai) / fullScreenOfBlood;
    // Has to run before tierFills, which reads the wiped mark.
    if (PugilistPFStyle(ai) || PugilistSkDef(ai)) trackFirstBlood(ai, fill);
    if (PugilistPFStyle(ai) && waitsAfterYourWipe(ai)) return 0;

    const std::array<double, 3> fills = tierFills(ai);
    // Counts down from the top: with fills of 0.2, 0.4 and 0.75, a fill of 0.5 fails the third and
    // stops at tier 2.
    int tier = int(fills.size());
    while (tier > 0 && num::lt(fill, fills[tier - 1])) --tier;
    if (tier > 0 && PugilistBloodSaving(ai) && !isBloodthirsty(ai)) --tier;
    return hasLegsToHunt(ai) ? tier : std::min(tier, 1);
}

bool PugilistBloodHunt(Mind& ai) { return PugilistBloodTier(ai) > 0; }

bool PugilistBloodAllOut(Mind& ai) {
    return PugilistBloodTier(ai) >= (isBloodthirsty(ai) ? 3 : 1) && !PugilistBloodSaving(ai) &&
           hasLegsToHunt(ai);
}

bool PugilistBloodSaving(Mind& ai) {
    // The plan holds a share and maxStamina is out of 100, so 0.6 means below 60.
    return PugilistAhead(ai) && num::lt(ai.me.maxStamina, 100 * ai.plan.bloodAheadStamina);
}

double PugilistBloodShare(pBoxer& boxer) {
    std::optional<Mind> ai = drivenMind(boxer);
    if (!ai || !PugilistPFStyle(*ai)) return 1;
    // A hunt that is being tracked is read from its flag, which avoids the bookkeeping of another
    // tier call.
    const bool huntIsTracked = ai->pug.bhCutWas.has_value();
    const bool hunts = huntIsTracked ? ai->pug.bhOn : PugilistBloodTier(*ai) >= 3;
    return hunts || PugilistMarnuStart(*ai) ? ai->plan.bloodStamina : 1;
}

// ---- Your wipe ----

static bool catchesYouWiping(Mind& ai) {
    if (!ai.aligned) return false;
    if (canReachYou(ai)) return comboTaken(ai, PugilistRopesCombo(ai, 4, 6));
    return isADashAway(ai) && PugilistDashIn(ai, PugilistRopesCombo(ai, 4, 6));
}

bool PugilistPunishWipe(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (!isWipingBlood(ai.you)) {
        pug.wipeSeen = -1;
        pug.wipeDone = false;
        return false;
    }
    if (pug.wipeDone) return false;
    // The first sight of a wipe only sets the time at which he has noticed it; wipeDone then
    // allows one attack for each wipe.
    if (pug.wipeSeen == -1) pug.wipeSeen = fromNow(ai, PugilistPerceiveFrames(ai));
    if (before(ai, pug.wipeSeen)) return false;
    pug.wipeDone = catchesYouWiping(ai);
    // Nothing could be started yet, so he tries again on the next frame while the timer is kept
    // fresh.
    if (!pug.wipeDone) pug.punishTimer = PugilistSkVary(ai, 20);
    return pug.wipeDone;
}

// ---- His own ----

bool PugilistWipeCut(Mind& ai) { return hasOpenCut(ai.me); }

static bool PugilistWipeClear(Mind& ai) { return !closerThan(ai, PugilistOppReach(ai) + 25); }

static void planNextWipe(PugilistState& pug) {
    pug.wipeLead = chance.between(90, 150);
    pug.wipeWaitMax = chance.between(45, 90);
    pug.wipeWaitStart = -1;
}

bool PugilistWipeStepOut(Mind& ai) {
    // The lead must be drawn before it is read below. WipeReady also takes a missing lead to mean
    // that nothing was planned.
    if (!ai.pug.wipeLead) planNextWipe(ai.pug);
    const bool wipeIsNear = PugilistWipeCut(ai) && ai.me.wipeDetectTimer <= *ai.pug.wipeLead;
    if (!wipeIsNear || PugilistWipeClear(ai)) return false;
    // He does not walk out through a punch thrown at close range.
    if (isPunching(ai.you) && within(ai, ai.plan.guardRange + 10)) return false;
    if (within(ai, 32) && nearLine(ai, ai.me.yThresh) && PugilistPush(ai)) return true;
    PugilistRetreat(ai);
    guardDown(ai);
    ai.me.ducking = false;
    return walkTaken(ai);
}

static bool isDoneWaitingForRoom(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (PugilistWipeClear(ai) || ai.you.isDown()) return true;
    // The wait begins with the first question asked without room, not when the cut opens.
    if (pug.wipeWaitStart == -1) pug.wipeWaitStart = pug.clock;
    return since(ai, pug.wipeWaitStart) >= pug.wipeWaitMax;
}

bool PugilistWipeReady(pBoxer& boxer) {
    std::optional<Mind> ai = drivenMind(boxer);
    if (!ai || !ai->pug.wipeLead) return true;
    // The finish is asked about first, so the wait does not start while he is hunting you. A wipe
    // that is allowed draws new times for the next one.
    if (smellsTheFinish(*ai) || !isDoneWaitingForRoom(*ai)) return false;
    planNextWipe(ai->pug);
    ai->pug.retreating = false;
    return true;
}

bool PugilistPushedBack(Mind& ai) {
    return ropesWithin(ai, ai.plan.ropeSense) && PugilistPressing(ai) &&
           num::lt(ai.pug.footing, -0.2) && closerThan(ai, ai.plan.dashInMax);
}
