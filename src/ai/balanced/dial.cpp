/*
 * Each frame a wish to press is worked out from the round, what has been learnt, the stamina of
 * both men and the recent exchanges. It is held between a floor and a ceiling set by the round's
 * plan, and `cnDial` creeps toward the result. The mode changes at two separate marks, 0.58 up and
 * 0.42 down, and only after a minimum time, so a dial hovering between them changes nothing. Lack
 * of breath and being pinned on the ropes can end pressing sooner. At the bell the mode is chosen
 * afresh.
 */
#include "ai/balanced/dial.h"

#include "ai/balanced/work.h"
#include "ai/decisions/chain.h"
#include "ai/knowledge/cards.h"
#include "ai/knowledge/mode.h"
#include "ai/knowledge/review.h"
#include "ai/knowledge/round_plan.h"
#include "ai/punching/openings.h"
#include "ai/punching/punch_words.h"
#include "ai/punching/ropes_work.h"
#include "ai/punching/your_state.h"
#include "ai/ring/moves.h"
#include "ai/ring/ring_sense.h"
#include "ai/ring/rope_a_dope.h"
#include "ai/slick/turn_up.h"
#include "ai/words.h"

static bool presses(const Mind& ai) { return ai.pug.balMode == BalMode::pressing; }
static bool studies(const Mind& ai) { return ai.match.currentRound <= ai.plan.studyRounds; }
static bool legsAreGoing(const Mind& ai) { return num::lt(ai.me.maxStamina, ai.plan.koFloor + 10); }

static bool legsWontLast(Mind& ai) {
    return ai.pug.roundPlan != RoundPlan::chase && roundsLeft(ai) > 3 && PugilistLongTermShort(ai);
}

bool hasBreathBack(const Mind& ai) { return !staminaUnder(ai.me, ai.pug.cnAllIn ? 0.45 : 0.55); }

// ---- The dial ----

static double howFarHeHasYou(Mind& ai) {
    const PugilistState& pug = ai.pug;
    // With twelve rounds this is 0 in the first and reaches 1 in the tenth. The lower bound of 1
    // keeps fights of three rounds or fewer from dividing by zero.
    const double progress =
        share01((ai.match.currentRound - 1.) / std::max(1, PugilistRounds() - 3));
    // A `maxStamina` of 80 or more counts as 0 and one of 30 or less as 1. Stamina that is only
    // spent for the moment can add 0.6 at most.
    const double yourLegs =
        std::max(share01((80 - ai.you.maxStamina) / 50), 0.6 * share01(1 - staminaShare(ai.you)));
    const double net = num::clamp(pug.cnNet / 4, -1, 1);

    double dial = 0.5 * progress + 0.5 * pug.cnRead;
    dial += 0.25 * yourLegs + 0.1 * pug.cnCtrLearn + 0.15 * pug.oppRun - 0.1 * pug.oppPush;
    // Losing exchanges weighs three times as much as winning them: a `cnNet` of -4 takes off 0.3,
    // while +4 adds 0.1.
    dial += net * (net < 0 ? 0.3 : 0.1);
    if (isRocked(ai.you) || PugilistKOChance(ai)) dial += 0.4;
    if (staminaUnder(ai.me, 0.35) || legsAreGoing(ai)) dial -= 0.2;
    return dial;
}

static bool fallsFurtherBehind(Mind& ai) {
    return PugilistLead(ai) < 0 && num::ge(-leadInThisRound(ai), ai.plan.coastMargin / 2);
}

// The first rule that holds decides, so the order is a ranking: going all in outranks even a round
// of rest.
static double dialFloor(Mind& ai) {
    const PugilistState& pug = ai.pug;
    if (pug.cnAllIn) return pug.koHunt ? 1 : 0.75;
    if (pug.roundPlan == RoundPlan::rest) return 0;
    if (pug.roundPlan == RoundPlan::chase || fallsFurtherBehind(ai)) return 0.6;
    if (pug.tuOn && pug.tuLevel >= 2) return 0.55;
    if (pug.workOn) return 0.5;
    return pug.tuOn ? 0.45 : 0;
}

// These values work together with the marks in PugilistBalTrack(). At 0.35 the dial sinks below
// 0.42 and pressing ends; at 0.5 he can neither start to press nor is made to stop; at 0.65 he may
// still start.
static double dialCeiling(const Mind& ai) {
    const PugilistState& pug = ai.pug;
    if (studies(ai)) return 0.3;
    if (pug.roundPlan == RoundPlan::rest || pug.cnCoastRound) return 0.35;
    if (pug.cnPacing) return 0.5;
    return pug.roundPlan == RoundPlan::bank ? 0.65 : 1;
}

// Where floor and ceiling cross, the ceiling wins: a round of study or of coasting stays quiet.
static void PugilistDrovikDial(Mind& ai) {
    PugilistState& pug = ai.pug;
    const double wanted = howFarHeHasYou(ai);
    const double floor = dialFloor(ai);
    // Has to be settled before dialCeiling() is asked below, since that reads it.
    pug.cnPacing = pug.tuLevel < 2 && !pug.workOn && PugilistBehindPlan(ai) && legsWontLast(ai);
    // In a coasting round the dial drops at once and does not creep down.
    if (pug.cnCoastRound) pug.cnDial = std::min(pug.cnDial, 0.35);
    moveToward(pug.cnDial, std::min(std::max(wanted, floor), dialCeiling(ai)), 0.01);
    if (hasBreathBack(ai)) pug.cnBreath = false;
}

// ---- Changing his mode ----

static void enterMode(Mind& ai, BalMode mode) {
    PugilistState& pug = ai.pug;
    pug.balMode = mode;
    pug.balSwitchClock = pug.clock;
    pug.exOn = pug.exPhase = pug.exFired = false;
    pug.pfBloodWas = false;
    if (pug.skLad == IdleRung::watching) pug.dwMode = DropWait::off;
    pug.balSwitchNeed = PugilistVary(ai.plan.balSwitchGap);
    PugilistTransientReset(ai);
    PugilistProbeEnd(ai);
    if (pug.ropeADope) PugilistDopeEnd(ai);
    pug.evadeTimer = pug.lateralTimer = pug.pfMid = 0;
    pug.intent = Intent::none;
}

void PugilistBalSet(Mind& ai, BalMode mode) {
    // Entering a mode restarts its clock and drops whatever was planned, so setting the mode he is
    // already in must do nothing.
    if (ai.pug.balMode != mode) enterMode(ai, mode);
}

// ---- Pinned while he presses ----

static bool fightsOffRopes(const Mind& ai) { return ai.pug.cnRopeFightUntil != -1; }

static void judgeRopeFight(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (fightsOffRopes(ai) && !before(ai, pug.cnRopeFightUntil)) {
        // Compares punches landed and taken since the fight on the ropes began. A tie, even none
        // against none, counts as a success.
        const bool worked = pug.roundLanded - pug.cnRopeL0 >= pug.roundTaken - pug.cnRopeT0;
        moveToward(pug.cnRopeLearn, worked ? 1 : -1, 0.3);
        pug.cnRopeFightUntil = -1;
    }
    // Only off the ropes, and with no such fight running, may he decide anew.
    if (!isPinned(ai) && !fightsOffRopes(ai)) pug.cnRopeDecided = false;
}

static bool fanciesRopeFight(Mind& ai) {
    const PugilistState& pug = ai.pug;
    const int reasons = !staminaUnder(ai.me, PugilistPunchLine(ai)) + num::ge(pug.cnDial, 0.6) +
                        num::ge(pug.cnNet, 0) + (isRocked(ai.you) || staminaUnder(ai.you, 0.4));
    // Up to four reasons, shifted by what earlier fights there taught him and by luck of up to
    // half a point. With nothing learnt, three reasons always reach 2.5, while two need the very
    // best luck. Being short of breath forbids it in any case.
    const double score = reasons + pug.cnRopeLearn + chance.real(-0.5, 0.5);
    return (num::ge(score, 2.5) || pug.cnAllIn) && !pug.cnBreath;
}

// He decides once for each stay on the ropes. Keeps books.
static bool wantsOffRopes(Mind& ai) {
    PugilistState& pug = ai.pug;
    judgeRopeFight(ai);
    if (!presses(ai) || pug.pinFrames <= 30 || pug.cnRopeDecided || pug.combo) return false;
    pug.cnRopeDecided = true;
    if (!fanciesRopeFight(ai)) {
        // For this long isReadyToPress() refuses, so that he does not walk straight back into the
        // same trouble.
        pug.cnRopeOutUntil = fromNow(ai, chance.between(180, 360));
        return true;
    }
    // While this runs, a low dial does not take him out of pressing. The two counts below are the
    // baseline for judgeRopeFight().
    pug.cnRopeFightUntil = fromNow(ai, chance.between(180, 300));
    pug.cnRopeL0 = pug.roundLanded;
    pug.cnRopeT0 = pug.roundTaken;
    return false;
}

// ---- During a round ----

static bool youRunOrStandOff(Mind& ai) {
    if (youGiveGround(ai)) return true;
    return !presses(ai) && !within(ai, ai.plan.rangeOut + 14) && !PugilistPressing(ai) &&
           num::lt(std::abs(ai.me.movedX), 0.1);
}

static bool isReadyToPress(Mind& ai) {
    const PugilistState& pug = ai.pug;
    return num::ge(pug.cnDial, 0.58) && staminaOver(ai.me, 0.6) && !pug.cnBreath &&
           !before(ai, pug.cnRopeOutUntil) && num::ge(PugilistRopeGap(ai), 40) &&
           pug.skLad == IdleRung::watching && !PugilistSlickDropOn(ai);
}

void PugilistBalTrack(Mind& ai) {
    PugilistState& pug = ai.pug;
    // Comes before the dial, which reads `oppRun`.
    moveToward(pug.oppRun, youRunOrStandOff(ai), 0.02);
    PugilistDrovikDial(ai);
    const int inMode = since(ai, pug.balSwitchClock);
    const bool needsBreath = presses(ai) && pug.cnBreath && inMode >= 30 && !pug.combo;
    // These two ways out ignore the minimum time in a mode that guards the changes below.
    if (needsBreath || wantsOffRopes(ai)) return enterMode(ai, BalMode::boxing);

    if (studies(ai) || inMode < pug.balSwitchNeed || pug.combo) return;
    if (!presses(ai) && isReadyToPress(ai))
        enterMode(ai, BalMode::pressing);
    else if (presses(ai) && num::le(pug.cnDial, 0.42) && !fightsOffRopes(ai))
        enterMode(ai, BalMode::boxing);
}

// ---- At the bell ----

static bool wantsToPressThisRound(const Mind& ai) {
    const PugilistState& pug = ai.pug;
    if (studies(ai) || pug.cnCoastRound || pug.roundPlan == RoundPlan::rest) return false;
    if (pug.roundPlan == RoundPlan::chase) return true;
    if (legsAreGoing(ai)) return false;
    // Against a man who surely waits, a dial of 0.45 is enough to press; against others it is not.
    const bool youWait = PugilistSureTop(pug.waits) == Habit::yes;
    return pug.cnAllIn || num::ge(pug.cnDial, youWait ? 0.4 : 0.55);
}

// A man half blind with blood he drops from range, as a slick boxer would.
static bool youBleedBadly(Mind& ai) {
    return PugilistBloodStageOf(ai, screenFill(ai)) >= firstDropStage;
}

void PugilistBalRound(Mind& ai) {
    PugilistDrovikAdaptRound(ai);
    // Tired legs do not stop a round of chasing, but your bleeding does.
    const bool pressing = wantsToPressThisRound(ai) && !legsWontLast(ai) && !youBleedBadly(ai);
    // Called even when the mode stays the same, so that its clock and plans start fresh with the
    // round.
    enterMode(ai, pressing ? BalMode::pressing : BalMode::boxing);
}
