/*
 * Picks and starts his defence once an answer is due. PugilistRespond rejects punches out of range
 * or off the line, hands over to the rope-a-dope if that is on, and then tries the quick answer
 * chosen at notice. After that, a read punch gets a weighted draw among slip, catch, pull and
 * lean, while one merely seen gets the late answers. Slips and pulls can be refused, so their
 * callers fall through to another move, and the counter fields are set only after the move has
 * started.
 */
#include "ai/defence/respond.h"

#include <algorithm>
#include <utility>

#include "ai/defence/guard_level.h"
#include "ai/defence/guess.h"
#include "ai/defence/notice.h"
#include "ai/family.h"
#include "ai/knowledge/cards.h"
#include "ai/knowledge/habits.h"
#include "ai/knowledge/review.h"
#include "ai/punching/openings.h"
#include "ai/punching/punch_words.h"
#include "ai/ring/dashes.h"
#include "ai/ring/moves.h"
#include "ai/ring/ring_sense.h"
#include "ai/ring/rope_a_dope.h"
#include "ai/rules/injuries.h"
#include "ai/slick/fight_off.h"
#include "ai/slick/reads.h"
#include "ai/words.h"

// ---- What he can do. Each is true when he did it. ----

static bool leansBack(Mind& ai, bool thenCounters) {
    // A lean is never refused here, so callers check the room first and put it last in a chain of
    // alternatives.
    ai.pug.preyTimer = 0;
    ai.pug.leanTimer = ai.plan.leanFrames;
    ai.pug.leanDir = -ai.me.facing;
    ai.pug.leanCounter = thenCounters;
    return true;
}

static bool catches(Mind& ai, bool low) {
    PugilistBlock(ai, true, low);
    return true;
}

// A bully's slip is the start of a weave, which brings its own punch.
static bool slipsToCounter(Mind& ai, double counterChance) {
    if (!PugilistSlip(ai)) return false;
    ai.pug.counterHow = CounterHow::slip;
    // The old value is overwritten even for a bully, who gets false and so keeps no counter from
    // an earlier slip.
    ai.pug.counterArmed = !PugilistPFBully(ai) && roll(counterChance);
    return true;
}

static void leaveAfterSlip(Mind& ai) {
    ai.pug.counterArmed = false;
    if (!PugilistPFBully(ai)) ai.pug.slipOut = true;
}

static bool pullsToCounter(Mind& ai) {
    if (!PugilistDashOut(ai)) return false;
    ai.pug.counterTimer = PugilistSkVary(ai, ai.plan.pullCounterFrames);
    return true;
}

// ---- What the spot allows ----

static bool leanWouldClear(Mind& ai) { return !PugilistSkDef(ai) || PugilistLeanClears(ai); }

static bool canLeanAway(Mind& ai) {
    // With a reach of 40 and a leanWindow of 6, he leans only from 34 outwards; nearer than that
    // he is too deep.
    return !ai.you.ducking && !closerThan(ai, PugilistOppReach(ai) - ai.plan.leanWindow) &&
           leanWouldClear(ai);
}

static bool hasBreathToSlip(const Mind& ai) { return staminaOver(ai.me, ai.plan.slipStaminaMin); }

// ---- At once, by his style ----

static bool answersQuickly(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (!pug.skFast || !(PugilistSkDef(ai) || PugilistPFStyle(ai))) return false;
    // Spent at once, so it serves one answer. If the lean or slip chosen at notice no longer
    // works, he catches at the level you are at now.
    pug.skFast = false;
    if (pug.skFastKind == QuickAnswer::leanBack && !ai.you.ducking && PugilistLeanClears(ai))
        return leansBack(ai, roll(ai.plan.counterChance));
    if (pug.skFastKind == QuickAnswer::slip && PugilistSlip(ai)) {
        pug.counterHow = CounterHow::slip;
        pug.counterArmed = roll(ai.plan.counterChance);
        return true;
    }
    return catches(ai, ai.you.ducking);
}

// ---- To a punch that he has read ----

namespace {
struct Leanings {
    double slip, catching, pull, lean;
};
}  // namespace

static double slipWeight(Mind& ai) {
    const bool emergency = PugilistEmergency(ai);
    // An emergency waives both breath and spring; otherwise lacking either removes the slip from
    // the draw.
    if (!emergency && !(hasBreathToSlip(ai) && hasSpring(ai))) return 0;
    const double resting = restsUndisturbed(ai) && !emergency ? ai.plan.restSlip : 1;
    return ai.plan.readSlip * resting * ai.pug.styleM.slip;
}

static double pullWeight(Mind& ai) {
    const bool canPull = (PugilistCanDash(ai) || PugilistDBRopeDash(ai)) && hasRoomToPull(ai) &&
                         ai.pug.crossCommit <= 0;
    return canPull ? ai.plan.readDashOut * (PugilistAhead(ai) ? ai.plan.aheadPull : 1) : 0;
}

static double catchWeight(Mind& ai, bool resetting) {
    const PlanRecord& plan = ai.plan;
    // While `guardReset` is on he can't choose his hands, and answersReadPunch then ends in a
    // slip, a lean or nothing.
    if (ai.pug.guardReset) return 0;
    double weight = plan.readBlock;
    if (resetting) weight *= 3;
    // The factors multiply: a readBlock of 1 becomes 3 while resetting, and a thin guard brings
    // that down to 0.9.
    if (!guardOver(ai.me, plan.ownGuardShare)) weight *= 0.3;
    if (num::lt(PugilistArmHealth(ai, isLeft(ai.you.attackType)), plan.injuryHurt))
        weight *= plan.hurtArmBlock;
    return weight;
}

static double leanWeight(const Mind& ai) {
    return ai.plan.readLean * ai.pug.styleM.leanBack * (ai.pug.preyTimer > 0 ? 2 : 1);
}

static Leanings weighAnswers(Mind& ai, bool resetting, bool canLean) {
    const PlanRecord& plan = ai.plan;
    Leanings to = {slipWeight(ai), catchWeight(ai, resetting), pullWeight(ai),
                   canLean ? leanWeight(ai) : 0};
    // The tight spot outranks the slick style, but being trapped comes on top of either. Pinned
    // and trapped, catching keeps 0.7 x 0.5 = 0.35 of its weight.
    if (isInATightSpot(ai)) {
        to.slip *= plan.pinSlip;
        to.catching *= 0.7;
    } else if (PugilistSlickStyle(ai)) {
        to.slip *= 0.4;
        to.catching *= 1.3;
    }
    if (PugilistTrapped(ai)) {
        to.slip *= plan.trapSlip;
        to.catching *= 0.5;
    }
    if (PugilistLeanBaiting(ai)) {
        to.lean *= plan.baitAnswer;
        to.pull *= plan.baitAnswer;
        PugilistUnlock(ai, "leanBait",
                       "you bite on its lean in - it leans or steps back out of it and counters");
    }
    return to;
}

// His lowered hands have drawn this punch.
static bool springsHandsDown(Mind& ai) {
    // The mark is cleared even if the pull is refused, and the ordinary draw then goes on.
    if (!std::exchange(ai.pug.handsCaught, false)) return false;
    ai.me.planting = false;
    return pullsToCounter(ai);
}

static bool slipsReadPunch(Mind& ai, double counterChance) {
    if (!slipsToCounter(ai, counterChance)) return false;
    // With little room behind him a second roll decides whether he stays to counter. If it fails,
    // the counter just armed is taken back.
    if ((isPinned(ai) || PugilistLowRing(ai)) && !roll(PugilistPinSlipCounter(ai)))
        leaveAfterSlip(ai);
    return true;
}

static bool evadesReadPunch(Mind& ai, bool resetting, double counterChance) {
    const bool canLean = canLeanAway(ai);
    const Leanings to = weighAnswers(ai, resetting, canLean);
    if (springsHandsDown(ai)) return true;

    // The names must stand in the same order as the weights in the list below. A catch, or no pick
    // at all, goes to the default, and false sends answersReadPunch on to the hands.
    enum { slip, catching, pull, lean };
    switch (PugilistPick({to.slip, to.catching, to.pull, to.lean})) {
        case slip:
            // A refused slip may still become a lean, if the plan has leans in it.
            return slipsReadPunch(ai, counterChance) ||
                   (canLean && ai.plan.readLean > 0 && leansBack(ai, roll(counterChance)));
        case pull: return pullsToCounter(ai);
        case lean: return leansBack(ai, roll(counterChance));
        default: return false;
    }
}

static bool catchesReadPunch(Mind& ai) {
    // The level he bet on at notice comes first, since his delay was based on it.
    Level guess = ai.pug.reactLevelGuess;
    if (guess == Level::none) guess = PugilistGuessLevel(ai);
    const bool lowByHabit = PugilistPFGuardLevel(ai);
    if (guess == Level::body)
        PugilistUnlock(ai, "levelBody", "you work the body - it keeps its guard low for you");
    return catches(ai, guess == Level::none ? lowByHabit : guess == Level::body);
}

static bool answersReadPunch(Mind& ai, bool resetting) {
    // After a sprung trap the counter is certain.
    const double counterChance =
        ai.pug.reactOpener ? 1 : keenerWhenAhead(ai, ai.plan.counterChance);
    if (evadesReadPunch(ai, resetting, counterChance)) return true;
    if (!ai.pug.guardReset) return catchesReadPunch(ai);
    return slipsToCounter(ai, counterChance) ||
           (ai.plan.readLean > 0 && !ai.you.ducking && leanWouldClear(ai) && leansBack(ai, false));
}

// ---- To one that he only sees ----

static bool leansLate(Mind& ai) {
    const PlanRecord& plan = ai.plan;
    const bool inTime = num::ge(PugilistHitFrame(ai.you) - ai.you.frame, 1);
    if (!inTime || !canLeanAway(ai)) return false;
    // With lateLean 1 and lateBlock 3 the share is 0.25, and a leanBack style of 2 makes it 0.5;
    // the roll is capped at 0.75. The test for zero also prevents a division by zero.
    const double share = plan.lateLean > 0 ? plan.lateLean / (plan.lateLean + plan.lateBlock) : 0;
    return roll(std::min(0.75, share * ai.pug.styleM.leanBack)) &&
           leansBack(ai, roll(plan.counterChance));
}

static double lateSlipChance(Mind& ai) {
    const PlanRecord& plan = ai.plan;
    const bool trapped = PugilistTrapped(ai);
    // Outside these spots the chance is 0, so he doesn't slip late unless a later line raises it.
    // Those lines set a least value and don't add up.
    double odds = trapped ? plan.trapLateSlip : isInATightSpot(ai) ? plan.pinLateSlip : 0;
    if (trapped && PugilistSlickStyle(ai)) odds = std::max(odds, 0.6);
    if (PugilistPF(ai) && ai.match.currentRound <= plan.koDefRounds &&
        num::ge(PugilistFramesToHit(ai.you), 1))
        odds = std::max(odds, plan.koLateSlip);
    return odds;
}

static bool maySlipLate(const Mind& ai) { return PugilistEmergency(ai) || hasBreathToSlip(ai); }

static bool slipsLate(Mind& ai) {
    if (!maySlipLate(ai) || !roll(lateSlipChance(ai))) return false;
    if (!slipsToCounter(ai, PugilistPinSlipCounter(ai))) return false;
    // Without a counter to stay for, he uses the slip to get away.
    if (!ai.pug.counterArmed) leaveAfterSlip(ai);
    return true;
}

static bool answersLate(Mind& ai, bool resetting) {
    if (leansLate(ai) || slipsLate(ai)) return true;
    const bool canPull =
        PugilistCanDash(ai) && !resetting && hasRoomToPull(ai) && ai.pug.crossCommit <= 0;
    // No block is possible here, so this branch can end with no answer at all.
    if (ai.pug.guardReset)
        return (maySlipLate(ai) && PugilistSlip(ai)) || (canPull && PugilistDashOut(ai));

    enum { block, pull };
    const bool pulls = PugilistPick({ai.plan.lateBlock, canPull ? ai.plan.lateDashOut : 0}) == pull;
    // A refused pull becomes a block, so from here he always has an answer.
    if (!pulls || !PugilistDashOut(ai)) PugilistBlock(ai, false, ai.you.ducking);
    return true;
}

bool PugilistRespond(Mind& ai, bool resetting) {
    if (!within(ai, 56) || !onLine(ai, 7)) return false;
    if (ai.pug.ropeADope) return PugilistDopeRespond(ai);
    if (answersQuickly(ai)) return true;
    return ai.pug.reactRead ? answersReadPunch(ai, resetting) : answersLate(ai, resetting);
}

double keenerWhenAhead(Mind& ai, double counterChance) {
    // Capped as a probability: 0.7 with an aheadCounter of 1.6 would be 1.12, and becomes 1.
    return std::min(1.0, counterChance * (PugilistAhead(ai) ? ai.plan.aheadCounter : 1));
}
