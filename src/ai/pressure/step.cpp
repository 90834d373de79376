/*
 * Chooses what a fighter does in one frame by asking a fixed series of steps and stopping at the
 * first that takes it. Answers to your actions come first, then holding, then his own game, then
 * punching and the ways of getting in, with a plain advance as the last resort. A step that
 * returns false must leave the frame usable for the next one. The steps talk to each other through
 * ai.pug: cooldowns space the attacks out, and pfEntryNeed records that he owes a jab before
 * working up close.
 */
#include "ai/pressure/step.h"

#include <utility>

#include "ai/balanced/work.h"
#include "ai/decisions/chain_step.h"
#include "ai/defence/guard.h"
#include "ai/defence/step_in.h"
#include "ai/defence/straight_runs.h"
#include "ai/family.h"
#include "ai/knowledge/cards.h"
#include "ai/pressure/advance.h"
#include "ai/pressure/attack_mix.h"
#include "ai/pressure/band_walk.h"
#include "ai/pressure/bully_rounds.h"
#include "ai/pressure/craft.h"
#include "ai/pressure/early_ko.h"
#include "ai/pressure/fight_read.h"
#include "ai/pressure/hunts.h"
#include "ai/pressure/intensity.h"
#include "ai/pressure/intents.h"
#include "ai/pressure/power_shots.h"
#include "ai/pressure/range_work.h"
#include "ai/pressure/ring_moves.h"
#include "ai/pressure/situations.h"
#include "ai/pressure/weave.h"
#include "ai/punching/blood.h"
#include "ai/punching/chase.h"
#include "ai/punching/openings.h"
#include "ai/punching/punch_words.h"
#include "ai/ring/dashes.h"
#include "ai/ring/moves.h"
#include "ai/ring/ring_sense.h"
#include "ai/ring/ropes.h"
#include "ai/ring/walk.h"
#include "ai/rules/injuries.h"
#include "ai/words.h"

using namespace pressure;

// ---- What a bully takes in before he acts ----

static void readsTheFight(Mind& ai) {
    PugilistPFRead(ai);
    PugilistPFBackFoot(ai);
    PugilistPFEntryTrack(ai);
    PugilistPFStillTrack(ai);
    const bool inside = atCloseQuarters(ai);
    // Stamped only on the frame he gets inside, so it keeps the start of the present spell at
    // close quarters.
    if (inside && !ai.pug.pfWasInside) ai.pug.pfInsideSince = ai.pug.clock;
    ai.pug.pfWasInside = inside;
    PugilistPFMind(ai);
}

// ---- Answers to what you do ----

static bool bullyOrBalanced(const Mind& ai) { return PugilistPFStyle(ai) || PugilistDrovik(ai); }

static bool getsOutWhenCaught(Mind& ai) { return PugilistPFStyle(ai) && PugilistPFCaughtOut(ai); }
static bool cutsYouOff(Mind& ai) { return bullyOrBalanced(ai) && PugilistPFCutOff(ai); }

static bool meetsStepIn(Mind& ai) {
    return bullyOrBalanced(ai) && PugilistPFStepInGuard(ai) && walkTaken(ai);
}

static bool goesBetweenYourPunches(Mind& ai) {
    const bool underFire = isPunching(ai.you) || youPunchedLessThan(ai, ai.plan.guardHoldFrames);
    // Both are asked again in ownGame without the underFire test. Here they get their chance ahead
    // of the guard step, which comes next in the chain.
    return underFire && (PugilistPFShoveBack(ai) || PugilistPFRangeCombo(ai));
}

// ---- The end of a round ----

static bool seesRoundOut(Mind& ai) { return PugilistCagey(ai) && PugilistCageyStep(ai); }

static bool stealsRound(Mind& ai) {
    return PugilistDrovik(ai) && PugilistStealing(ai) && PugilistDrovikStealStep(ai);
}

// ---- Holding ----

// A man whose legs are going gets no rest from him, unless he needs one badly himself.
static bool deniesYouRest(Mind& ai) {
    const PugilistState& pug = ai.pug;
    // Without a read of the fight he counts as being out of danger.
    const bool inDanger = pug.rd && num::gt(pug.rd->danger, 0.4);
    // With pfClinchHits at 4, a worn opponent is denied the hold at 4 or 5 recent hits, although
    // wantsToHold already says yes, and from 6 on he may hold again.
    return num::ge(PugilistPFWear(ai), 0.5) && !inDanger &&
           num::lt(pug.hitsRecent, ai.plan.pfClinchHits + 2);
}

static bool wantsToHold(Mind& ai, bool lit) {
    const bool headHurts = PugilistOwnHurt(ai, Level::head) == 2;
    // A badly hurt head takes one hit off the limit. The other way in is for a man who isn't lit
    // and has under half his stamina, and it still needs a roll.
    return num::ge(ai.pug.hitsRecent, ai.plan.pfClinchHits - (headHurts ? 1 : 0)) ||
           (!lit && staminaUnder(ai.me, 0.5) && roll(ai.plan.fadeClinch));
}

static bool holdsOn(Mind& ai, bool lit) {
    const bool allowed = mayClinch(ai) && !deniesYouRest(ai);
    if (allowed && inClinchReach(ai) && wantsToHold(ai, lit) && tiesUp(ai)) {
        // Cleared so that the hits which led to this hold don't lead straight to another.
        ai.pug.hitsRecent = 0;
        return true;
    }
    return PugilistPFTiredClinch(ai, allowed);
}

// ---- His own game ----

static bool breathesInHunt(Mind& ai) {
    if (!PugilistPFStyle(ai) || ai.pug.combo || ai.pug.bLast || !PugilistPFHuntBreath(ai))
        return false;
    const PlanRecord& plan = ai.plan;
    // The far edge stays at least 2 inside punching range. With closeRange 20 and punchRange 26
    // the band is 23 to 24, not 23 to 28.
    PugilistPFBandWalk(ai, plan.closeRange + 3, std::min(plan.closeRange + 8, plan.punchRange - 2),
                       BandGuard::down);
    return true;
}

static bool shovesYouToRopes(Mind& ai) {
    if (!inShoveReach(ai) || ai.pug.pfPushCool > 0 || !hasRingFloor() ||
        num::le(roomBehindYou(ai), ai.plan.pushRoom) || isPunching(ai.you) || ai.pug.combo)
        return false;
    // Set before the roll, so a shove he decides against still costs the wait and the chance isn't
    // drawn every frame.
    ai.pug.pfPushCool = PugilistSkVary(ai, ai.plan.pushGap);
    return roll(ai.plan.pushChance * (PugilistPFStepUp(ai) ? ai.plan.stepUpPush : 1)) &&
           PugilistPush(ai);
}

static bool resetsOrSitsDown(Mind& ai) {
    return PugilistDrovik(ai) && (PugilistDrovikReset(ai) || PugilistDrovikSitDown(ai));
}

// ---- Attacking ----

// He has picked a long combination while inside, and makes room for it.
static bool stepsOutToThrow(Mind& ai, bool lit) {
    PugilistState& pug = ai.pug;
    // A positive pfMid means the long combination is still pending. It is kept while he makes room
    // and cleared when he throws or gives up.
    if (pug.pfMid <= 0) return false;
    const double close = ai.plan.closeRange;
    if (inBand(ai, close + 1, close + 9) && onLine(ai, 5) && !pug.combo && mayThrow(ai)) {
        pug.pfMid = 0;
        pug.flurryCool = flurryGap(ai, lit);
        return comboTaken(ai, PugilistPFMidCombo(ai));
    }
    if (!closerThan(ai, close + 1)) return false;
    // With ropes behind him, or while he holds the centre, he won't back up for it, so the plan is
    // dropped.
    if (ropesAtHisHeels(ai) || PugilistPFAtCentre(ai)) {
        pug.pfMid = 0;
        return false;
    }
    return walksStraightBack(ai);
}

// From a distance he comes back in behind the jab, nearly always.
static void owesEntryJab(Mind& ai) {
    // Once owed, the jab stays owed until an attack or a weave clears it, so this runs once for
    // each approach.
    if (ai.pug.pfEntryNeed || within(ai, ai.plan.closeRange + 12)) return;
    ai.pug.pfEntryNeed = true;
    // Whether to skip the jab is drawn here, once, because a roll on every frame would soon let
    // him skip it nearly always. A cautious man never skips.
    ai.pug.pfEntrySkip = !PugilistPFCautious(ai) && !roll(ai.plan.entryJab);
}

static bool worksTheCentre(Mind& ai) {
    ai.pug.flurryCool = chance.between(ai.plan.bCenterGapMin, ai.plan.bCenterGapMax);
    ai.pug.pfEntryNeed = false;
    return comboTaken(ai, PugilistPFCenterSteps(ai));
}

static bool throwsEntryJab(Mind& ai) {
    ai.pug.flurryCool = flurryGap(ai);
    ai.pug.pfEntryNeed = false;
    // The exchange uses up a double that was asked for earlier. Only without one does the 0.4 roll
    // decide.
    const bool doubled = std::exchange(ai.pug.pfEntryDouble, false) || roll(0.4);
    return comboTaken(ai, PugilistOffBeat(ai, doubled ? doubleJab : loneJab));
}

static bool attacksUpClose(Mind& ai, bool lit) {
    PugilistState& pug = ai.pug;
    // Comes before the range test, since the debt arises while he is still too far out to punch.
    owesEntryJab(ai);
    if (pug.combo || num::gt(pug.flurryCool, 0) || !within(ai, ai.plan.closeRange + 9) ||
        !onLine(ai, 5) || !mayThrow(ai))
        return false;
    if (!PugilistPFStorm(ai)) return worksTheCentre(ai);
    // An opening lets him go straight to the mix from anywhere within closeRange + 9. Without one
    // an owed jab goes first, and with none to throw he has to be within closeRange + 2.
    const bool open = PugilistPFOpening(ai) || (PugilistDrovik(ai) && !pug.pfEntryNeed);
    if (!open && pug.pfEntryNeed && !pug.pfEntrySkip) return throwsEntryJab(ai);
    if (!open && !within(ai, ai.plan.closeRange + 2)) return false;
    pug.pfEntryNeed = false;
    return PugilistPFMix(ai, lit);
}

// ---- Getting in ----

static bool inEarlyDefence(const Mind& ai) { return ai.match.currentRound <= ai.plan.koDefRounds; }

static bool weaves(Mind& ai) {
    // The weave start stands last, so it is tried only when his stamina and style allow it.
    return staminaOver(ai.me, ai.plan.slipStaminaMin) && PugilistPFBully(ai) &&
           PugilistPFWeaveStart(ai);
}

static bool weavesAgain(Mind& ai) {
    if (ai.pug.combo || !before(ai, ai.pug.pfWeaveAgainUntil) || !within(ai, ai.plan.punchRange) ||
        !onLine(ai, 6) || !weaves(ai))
        return false;
    // Spent only once a weave has begun; a refused one leaves the window open.
    ai.pug.pfWeaveAgainUntil = -1;
    return true;
}

static bool weavesIn(Mind& ai, bool lit) {
    const double whim =
        inEarlyDefence(ai) ? ai.plan.koWeave : ai.plan.weaveLit * (lit ? 0.05 : 0.025);
    // The cheap tests of place and reason come before weaves, because that call sets the move
    // going.
    if (!isPlacedToWeave(ai) || !hasReasonToWeave(ai, whim) || !weaves(ai)) return false;
    ai.pug.pfEntryNeed = false;
    return true;
}

static int wayInJabGap(Mind& ai) {
    // Holding any wayInOneTwo value counts as busy, even 0, since this tests whether the plan has
    // one and not how large it is.
    const bool busyJab = inEarlyDefence(ai) || ai.plan.wayInOneTwo;
    // A base gap of 30 becomes about 60 for a man who isn't busy. In the branch below, a full
    // countering score makes that 90, and low stamina doubles it to 180.
    double frames = PugilistSkVary(ai, ai.plan.wayInJabGap * (busyJab ? 1 : 2));
    if (PugilistDrovik(ai)) {
        frames *= 1 + 0.5 * ai.pug.cnAdapt[BeatenBy::countering];
        if (staminaUnder(ai.me, PugilistPunchLine(ai))) frames *= 2;
    }
    return int(num::round(frames));
}

static Combo wayInPunches(Mind& ai) {
    // One draw is split into shares. With wayInOneTwo 0.3 and wayInDouble 0.2, a draw under 0.3
    // gives the one-two, from there to 0.5 the double jab, and above that a single jab.
    const double draw = chance.real(0, 1), oneTwos = ai.plan.wayInOneTwo.value_or(0);
    if (std::exchange(ai.pug.pfEntryDouble, false)) return doubleJab;
    if (draw < oneTwos) return oneTwo;
    return draw < oneTwos + ai.plan.wayInDouble ? doubleJab : loneJab;
}

static bool jabsHisWayIn(Mind& ai) {
    if (ai.pug.combo || ai.pug.pfJabCool > 0 || within(ai, ai.plan.closeRange + 6) || !hasShot(ai))
        return false;
    // Asked before the cooldown is set, so waiting for the right beat doesn't cost him the jab.
    if (PugilistDrovik(ai) && PugilistDrovikOffBeatWait(ai)) return false;
    ai.pug.pfJabCool = wayInJabGap(ai);
    ai.pug.pfEntryNeed = false;
    return comboTaken(ai, PugilistOffBeat(ai, wayInPunches(ai)));
}

static bool dashesIn(Mind& ai) {
    // The flurry goes along with the dash, so he arrives with punches ready.
    return !ai.pug.combo && isADashAway(ai) && onLine(ai, 5) && PugilistHuntDash(ai) &&
           PugilistDashIn(ai, PugilistPFFlurry(ai, ai.plan.closeRange + 6));
}

// ---- The chain ----

// clang-format off
constexpr ChainStep answersFirst[] = {
    PugilistCatchStep,
    holdsFlinchGuard,
    PugilistPunishWipe,
    PugilistPunishOpen,
    getsOutWhenCaught,
    cutsYouOff,
    meetsStepIn,
    PugilistPFRopeTie,
    PugilistPFPreBob,
    goesBetweenYourPunches,
    PugilistGuardStep,
    PugilistBullyEscStep,
    PugilistPFOffRopes,
    seesRoundOut,
    stealsRound,
};

// The order is the priority: each step is asked only when those above it have declined. Moving an
// entry changes what he prefers whenever two of them would both act.
constexpr ChainStep ownGame[] = {
    PugilistPFDesperateStep,
    PugilistPFStillStep,
    PugilistPFBloodStep,
    PugilistEarlyKOAdvance,
    breathesInHunt,
    PugilistPFGasStep,
    PugilistStandoffStep,
    PugilistPFShoveBack,
    PugilistPFRangeCombo,
    PugilistPFIntentStep,
    PugilistPFMoveStep,  // declines while he is in the pocket, or walks you down
    shovesYouToRopes,
    resetsOrSitsDown,
    PugilistPFTimeHay,
};
// clang-format on

bool PugilistPFStep(Mind& ai) {
    // Reset at the start of the frame, so a mode left from the last one doesn't linger when no
    // step sets its own.
    ai.pug.mode = PugilistMode::hold;
    if (PugilistPFStyle(ai)) readsTheFight(ai);
    // Read once, after the fight has been taken in, and passed on so that the steps below work
    // from the same answer.
    const bool lit = PugilistPFLit(ai);

    if (firstToAct(ai, answersFirst)) return true;
    if (holdsOn(ai, lit)) return true;
    if (firstToAct(ai, ownGame)) return true;
    if (PugilistBullyLastStep(ai, lit)) return true;
    if (stepsOutToThrow(ai, lit)) return true;
    if (attacksUpClose(ai, lit)) return true;
    if (weavesAgain(ai)) return true;
    if (weavesIn(ai, lit)) return true;
    if (jabsHisWayIn(ai)) return true;
    if (dashesIn(ai)) return true;
    // Reached when everything else has declined, as when a walkDown ring move leaves the frame
    // open. It has no answer to check, so the function reports the frame as taken on every path.
    PugilistPFAdvance(ai);
    return true;
}
