/*
 * Judges how his punches and the score are going, and turns that into how he fights the end of a
 * round. PugilistMyPunchJudge compares your health, your guard and his landed count with what was
 * noted for the punch, then feeds the tallies and his frustration. PugilistLivePoints estimates
 * the running round, and the scorecard gives the rounds before it. From both, PugilistStealing
 * decides whether to snatch a close round and PugilistCagey whether to coast through a won one.
 * Coasting rules out stealing, and its state is kept in ai.pug between calls.
 */
#include "ai/knowledge/cards.h"

#include <algorithm>

#include "ai/family.h"
#include "ai/hooks.h"
#include "ai/knowledge/habits.h"
#include "ai/knowledge/mode.h"
#include "ai/knowledge/review.h"
#include "ai/knowledge/round_plan.h"
#include "ai/pressure/advance.h"
#include "ai/pressure/intensity.h"
#include "ai/punching/your_state.h"
#include "ai/ring/ring_sense.h"
#include "ai/ring/walk.h"
#include "ai/slick/character.h"
#include "ai/words.h"
#include "data/bout.h"
#include "engine/world.h"
#include "match/control.h"
#include "match/officials/judges.h"
#include "match/officials/scorecard.h"

// ---- What has landed ----

// The statistics count a jab as a half, and apart from the other punches.
static double landedCount(const pBoxer& boxer) {
    // Doubling undoes the half: three other punches and four jabs, stored as 2, make 7.
    return boxer.punchesLanded + 2 * boxer.jabsLanded;
}

double PugilistLandedCount(Mind& ai) { return landedCount(ai.me); }
double PugilistYouLandedCount(Mind& ai) { return landedCount(ai.you); }

bool PugilistLandedSince(Mind& ai, double yourHealth, double countThen) {
    // Either sign is enough: your health has dropped, or his landed count has grown since it was
    // noted.
    return num::lt(ai.you.hitpoints, yourHealth) || num::gt(landedCount(ai.me), countThen);
}

bool PugilistMyPunchLanded(Mind& ai) {
    return PugilistLandedSince(ai, ai.pug.myPunchHP, ai.pug.myPunchL0);
}

static void learnFromPunch(Mind& ai, bool landed) {
    PugilistState& pug = ai.pug;
    // A landed punch counts as not defended, whatever defence was seen; so does a miss for which
    // none was seen (-1).
    if (pug.defWatch)
        PugilistTallyAdd(ai, pug.defence,
                         landed || pug.defSeen == -1 ? int(Defended::notAtAll) : pug.defSeen);
    if (pug.keepOffJudge) PugilistTallyAdd(ai, pug.keepOffWork, landed);
    if (pug.dashJudge) PugilistTallyAdd(ai, pug.dashWork, landed);
    pug.defWatch = pug.keepOffJudge = pug.dashJudge = false;
}

static void enjoyLanding(Mind& ai) {
    PugilistState& pug = ai.pug;
    pug.pfLastLand = pug.clock;
    if (PugilistPFStyle(ai) && PugilistBullyOnRopes(ai)) PugilistBullySpot(ai, -0.8);
    pug.oppMomentum = std::max(0.0, pug.oppMomentum - 1);
    if (ai.hasPlan && isPinned(ai)) PugilistTallyAdd(ai, pug.ropeWork, Habit::yes);
    PugilistStyleCredit(ai, true);
    pug.frustration -= ai.plan.frustrationLand;
    ++pug.exchangeLanded;
    ++pug.roundLanded;
    ++pug.pfLandTot;
}

void PugilistMyPunchJudge(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (!pug.myPunchOpen) return;
    // Closed at once, so that a punch is judged a single time even if this is called every frame.
    pug.myPunchOpen = false;
    if (since(ai, pug.lastCancelClock) <= 1) {  // it was a feint
        pug.defWatch = false;
        return;
    }
    const bool landed = PugilistMyPunchLanded(ai);
    // There is no direct word of a block, so it is read from your guard: it must have lost more
    // than 0.5 since the punch was noted.
    const bool blocked = num::lt(ai.you.blockAmount, pug.myPunchBlock - 0.5);
    learnFromPunch(ai, landed);
    if (landed) {
        enjoyLanding(ai);
    } else if (blocked) {
        pug.frustration += ai.plan.frustrationBlocked;
        // His estimate of your guard falls by 1.35 for each blocked punch, and stops falling once
        // it is down to a quarter of your full guard.
        if (num::gt(pug.guardEst, ai.you.blockInit / 4)) pug.guardEst -= 1.35;
    } else {
        pug.frustration += ai.plan.frustrationMiss;
    }
    pug.frustration = share01(pug.frustration);
}

// ---- The score ----

// Each thing at what the judges give for it on average.
double PugilistLivePoints(Mind& ai, const pBoxer& boxer) {
    if (JudgeAmateurFight()) return landedCount(boxer);
    const bool mode = PugilistModeOn();
    // Rocks are looked up under the other side's index, since they are credited to the boxer who
    // dealt them. With the mode on, a jabsLanded of 2, one uppercut and one rock dealt make 4 + 4
    // + 20 = 28, before pointsLong.
    const int rocksDealt = ai.match.numberOfRocks[1 - ai.match.sideOf(boxer)];
    const double points = 1.25 * boxer.counterPunchesLanded + 1.25 * boxer.criticalPunchesLanded +
                          (mode ? 2 : 0.875) * boxer.jabsLanded +
                          (mode ? 3 : 2.5) * boxer.hooksLanded +
                          (mode ? 4 : 3.5) * boxer.uppercutsLanded + 2 * boxer.straightsLanded +
                          6 * boxer.haymakersLanded + 20 * rocksDealt;
    return points * boxer.pointsLong;
}

double leadInThisRound(Mind& ai) {
    return PugilistLivePoints(ai, ai.me) - PugilistLivePoints(ai, ai.you);
}

int PugilistLead(Mind& ai) {
    const Ref<oRoundPoints> cards = first<oControl>()->scoreSystem;
    // The card is kept from side 0, so the sign is turned for the other side. Without a card the
    // fight counts as level.
    const int redLead = cards ? cards->myTotal - cards->opponentTotal : 0;
    const int lead = mySide(ai) == 0 ? redLead : -redLead;
    return SparSlickAhead(ai.me) ? std::max(lead, 2) : lead;
}

bool PugilistAhead(Mind& ai) {
    const int lead = PugilistLead(ai);
    // The cards decide unless they are level; only then does the running round count, and it must
    // be led by a margin.
    return lead != 0 ? lead > 0 : num::ge(leadInThisRound(ai), ai.plan.aheadRoundMargin);
}

bool PugilistKOChance(Mind& ai) {
    if (PugilistOppHurt(ai)) return true;
    return !PugilistSlickStyle(ai) && num::lt(ai.you.stamina, ai.plan.koTired) &&
           num::gt(ai.me.stamina, ai.plan.koOwnStamina) && num::lt(PugilistStudy(ai), 0.5);
}

// ---- Stealing a close round ----

int PugilistStealNeed(Mind& ai) {
    // The answer -1 means that stealing is off and 0 that the margin is already there.
    // PugilistStealing turns both down by asking for at least 1.
    if (ai.me.numberOfOpponentKO > 0 || ai.you.numberOfOpponentKO > 0) return -1;
    const double gap = ai.plan.stealMargin - leadInThisRound(ai);
    if (num::le(gap, 0)) return 0;
    // The lower bound of 0.01 keeps the division below from meeting a zero. With a pointsLong of
    // 1, a gap of 5 gives 5 / 1.5, rounded up to 4 punches.
    const double pointsAPunch = JudgeAmateurFight() ? 1 : 1.5 * std::max(ai.me.pointsLong, 0.01);
    return int(std::ceil(gap / pointsAPunch));
}

double PugilistStealSeconds(Mind& ai) {
    if (ai.pug.decider) return 20;
    return bout.roundTime <= 60 ? ai.plan.stealSecondsShort : ai.plan.stealSecondsLong;
}

bool PugilistStealing(Mind& ai) {
    if (SparSlickAhead(ai.me)) return false;
    // PugilistCagey changes state when asked. The clock is tested first, so this asks it only
    // within the last seconds of the round.
    if (num::gt(PugilistSecondsLeft(ai), PugilistStealSeconds(ai)) || PugilistCagey(ai))
        return false;
    if (PugilistSlickStyle(ai) && (PugilistSlickCoast(ai) || num::ge(leadInThisRound(ai), 0)))
        return false;
    const int need = PugilistStealNeed(ai);
    // Ahead on the cards he has a limit of his own for how many punches a round may still cost
    // him.
    return need >= 1 &&
           need <= (PugilistLead(ai) > 0 ? ai.plan.stealMaxAhead : ai.plan.stealMaxPunches);
}

// ---- Seeing a won round out ----

static bool needsMoreThanTheRound(Mind& ai) {
    return ai.pug.koHunt || (PugilistLead(ai) < 0 && roundsLeft(ai) <= 2);
}

static bool youAreInTrouble(Mind& ai) {
    return isRocked(ai.you) || PugilistCut(ai) != CutAt::none || ai.pug.pfStillKO;
}

static bool isALull(const Mind& ai) {
    // Both boxers must have been quiet for more than 60, so he doesn't start coasting in the
    // middle of an exchange.
    return !ai.pug.combo && !isPunching(ai.me) && !isPunching(ai.you) &&
           !youPunchedWithin(ai, 60) && since(ai, ai.pug.myPunchEndClock) > 60;
}

static bool mayStartCoasting(Mind& ai) {
    if (num::gt(PugilistSecondsLeft(ai), ai.pug.cgAt)) return false;
    if (PugilistPFStyle(ai) && ai.match.currentRound < 6) return false;
    // With you trapped at the ropes and in range, he keeps working instead of giving the chance
    // away.
    const bool youAreTrapped =
        closerThan(ai, ai.plan.punchRange + 6) && ropesBehindYou(ai, ai.plan.ropesWorkSense);
    return num::ge(leadInThisRound(ai), ai.plan.coastMargin) && isALull(ai) && !youAreTrapped;
}

bool PugilistCagey(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (!ai.hasPlan) return false;
    // Each round draws anew how many seconds before its end he may start, from 8 to 15, and starts
    // with coasting off.
    if (pug.cgRound != ai.match.currentRound) {
        pug.cgRound = ai.match.currentRound;
        pug.cgAt = chance.between(8, 15);
        pug.cgOn = false;
    }
    pug.cgOn =
        !needsMoreThanTheRound(ai) && !youAreInTrouble(ai) && (pug.cgOn || mayStartCoasting(ai));
    return pug.cgOn;
}

static bool keepsYouHonest(Mind& ai) {
    return handsAreFree(ai) && !before(ai, ai.pug.cgJabNext) &&
           inBand(ai, ai.plan.closeRange + 6, ai.plan.punchRange) && onLine(ai, 4) &&
           PugilistPFCanThrow(ai);
}

// He stays just out of reach, behind a jab now and then.
bool PugilistCageyStep(Mind& ai) {
    if (keepsYouHonest(ai)) {
        ai.pug.cgJabNext = fromNow(ai, PugilistVary(45));
        return comboTaken(ai, {{jab}});
    }
    const double hold = ai.plan.punchRange + 4;
    // Standing still is the default, and the lines below override it. With a punchRange of 40 he
    // holds 44: he walks in beyond 47 and out under 41, and stays put between them so as not to
    // jitter.
    standStill(ai);
    if (!within(ai, hold + 3)) walkIn(ai);
    // With less than 12 left to the ropes he doesn't back off any further.
    if (closerThan(ai, hold - 3) && num::ge(PugilistRopeGap(ai), 12)) walkOut(ai);
    if (!onLine(ai, 4)) ai.me.vspd = num::sign(ai.dy);
    guardDown(ai);
    return walkTaken(ai);
}
