/*
 * Makes a private copy of the chosen steps fit the man and the moment, then installs it as
 * `pug.combo` with the cursor at the start. Length comes first: each style works out a cap and the
 * tail beyond it is cut. Levels and pauses are then laid over the steps that are left, so the
 * order matters. Requests left in `ai.pug` by the pick, such as `nextExit` and `levelMixNext`, are
 * used up here and hold for one combination.
 */
#include "ai/punching/combo_shape.h"

#include <algorithm>
#include <utility>

#include "ai/family.h"
#include "ai/knowledge/cards.h"
#include "ai/knowledge/round_plan.h"
#include "ai/pressure/fight_read.h"
#include "ai/pressure/intents.h"
#include "ai/pressure/situations.h"
#include "ai/punching/combo_pick.h"
#include "ai/punching/open_spot.h"
#include "ai/punching/punch_words.h"
#include "ai/punching/your_state.h"
#include "ai/ring/moves.h"
#include "ai/slick/character.h"
#include "ai/slick/fight_off.h"
#include "ai/slick/reads.h"
#include "ai/slick/turn_up.h"
#include "ai/words.h"

constexpr int never = 99;  // a length, or a step, that no combination reaches

static bool isLoneJab(const Combo& steps) { return steps.size() == 1 && steps.front().type == jab; }

static void raiseTo(int& cap, int least) { cap = std::max(cap, least); }

// ---- Its length ----

static bool goesForTheBigOne(Mind& ai) {
    return PugilistSlickDropOn(ai) || ai.pug.skLad == IdleRung::bigCombo ||
           ai.pug.skLad == IdleRung::feintedCombo || ai.pug.exGo;
}

static int slickCap(Mind& ai, const Combo& steps) {
    const PugilistState& pug = ai.pug;
    // A cap of 99 cuts nothing, so every step stays.
    if (PugilistKOChance(ai) || pug.ropesWork) return never;
    // A slow pace of 0.3 gives 2 and a quicker one 3, with cockiness added on top.
    int cap = (num::lt(pug.skPace, 0.35) ? 2 : 3) + PugilistSlickCocky(ai);
    if (PugilistStealing(ai) || pug.roundPlan == RoundPlan::chase ||
        pug.skLad >= IdleRung::bigCombo || PugilistSkPushComboGo(ai) || PugilistOpenSpotCombo(ai) ||
        PugilistSkFighting(ai) || pug.foOpen)
        raiseTo(cap, 4);
    if (goesForTheBigOne(ai)) raiseTo(cap, 6);
    // Feints don't use up his allowance: a cap of 3 with one feint in the list keeps four steps.
    // They are counted over the whole list, before the cut.
    return cap + int(std::ranges::count_if(steps, &ComboStep::isFeint));
}

static bool savesHisBreath(Mind& ai) {
    const PugilistState& pug = ai.pug;
    // Low stamina alone doesn't do it; a chase, `workOn` or sitting down on his punches all
    // override the wish to save breath.
    return !pug.cnSitting && staminaUnder(ai.me, PugilistPunchLine(ai)) &&
           pug.roundPlan != RoundPlan::chase && !pug.workOn && PugilistLineRespected(ai);
}

static int balancedCap(Mind& ai) {
    const PugilistState& pug = ai.pug;
    const bool pressing = pug.balMode == BalMode::pressing;
    // The order decides. Raises only lift the cap, but the plain assignments below replace it: a
    // rocked opponent gives 6, then `cnSitting` makes it 5 and stealing makes it 2. Saving breath
    // can cut it further, and the last raise to 6 beats them all.
    int cap = PugilistKOChance(ai) || num::ge(pug.cnDial, 0.8) ? 4 : 3;
    if (isRocked(ai.you)) cap = 6;
    if (PugilistSkPushComboGo(ai)) raiseTo(cap, 4);
    if (PugilistOpenSpotCombo(ai)) raiseTo(cap, pressing ? 5 : 4);
    if (pug.cnSitting)
        cap = 5;
    else if (PugilistStealing(ai))
        cap = 2;
    if (savesHisBreath(ai) && !PugilistOppOpen(ai) && !PugilistKOChance(ai))
        cap = youPunchedWithin(ai, 30) ? 2 : 1;
    if (goesForTheBigOne(ai) || (pressing && pug.pfBloodWas)) raiseTo(cap, 6);
    return cap;
}

// Inside a bully works in short bursts, the shortest when he has only just got there.
static int insideBurst(Mind& ai) {
    const PlanRecord& plan = ai.plan;
    // The pick is a place in the weights, so place 0 means one punch. If nothing is drawn it is
    // negative, which is why the result is held to at least 1.
    int punches = 1 + PugilistPick(std::span(plan.insideLens->begin(), plan.insideLens->end()));
    if (since(ai, ai.pug.pfInsideSince) <= plan.insideFirstFrames)
        punches = std::min(punches, plan.insideFirstMax);
    return std::max(1, punches);
}

static int bullyCap(Mind& ai) {
    const PugilistState& pug = ai.pug;
    int cap = PugilistPFComboCap(ai);
    // `insideLens` must be tested before the burst is asked for, since that reads through it. An
    // unlimited cap is left unlimited.
    if (cap < never && !pug.pfCapBig && atCloseQuarters(ai) && !pug.pfPushOn && ai.plan.insideLens)
        cap = std::min(cap, insideBurst(ai));
    const bool atOpenSpot = PugilistOpenSpotCombo(ai) && pug.pfIntent != PFIntent::reset;
    // Comes after the inside burst, so an open spot lengthens even a short one: a burst of 2 goes
    // back up to 5.
    if ((atOpenSpot || pug.pfRangeOn) && !PugilistPFWornYou(ai)) raiseTo(cap, 5);
    if (pug.bigSixGo) raiseTo(cap, 6);
    return cap;
}

// ---- Its levels ----

static void mixInBodyWork(Combo& steps) {
    for (ComboStep& step : steps) {
        // The straight keeps its level, and punches already aimed at the body stay there.
        if (step.isMove() || step.level != Level::head || step.type == straight) continue;
        step.level = bodyWith(step.type == jab ? 0.15 : 0.35);
    }
}

static void wearYouDown(Mind& ai, Combo& steps) {
    const double wear = PugilistPFWear(ai);
    // The chance grows with the wear: 0.5 of wear with `wearBody` at 0.6 sends about three head
    // punches in ten downstairs. Haymakers stay at the head.
    if (num::le(wear, 0)) return;
    for (ComboStep& step : steps)
        if (!step.isMove() && step.level == Level::head && !step.isHaymaker())
            step.level = bodyWith(ai.plan.wearBody * wear);
}

static void layLevelPattern(Mind& ai, Combo& steps) {
    using enum Level;
    static constexpr ShortList<Level, 4> patterns[] = {{head, body},
                                                       {body, head},
                                                       {head, head, body, body},
                                                       {body, body, head, head},
                                                       {head, body, body, head}};
    // Moves are left out of the count, as they have no level to mix.
    const auto punches = steps.size() - std::ranges::count_if(steps, &ComboStep::isMove);
    if (punches < 2 || !roll(ai.plan.levelMix)) return;
    const auto pattern = chance.oneOf(patterns);
    // Counts punches, not steps, so a move doesn't take a turn. The pattern repeats when it is
    // short: head, body over five punches gives head, body, head, body, head. It replaces any
    // level set earlier.
    int punch = 0;
    for (ComboStep& step : steps)
        if (!step.isMove()) step.level = pattern[punch++ % pattern.size()];
}

// ---- Its rhythm ----

static bool keepsHisHead(const Mind& ai) { return num::le(ai.pug.frustration, 0.5); }

static void holdBefore(ComboStep& step, int leastFrames, int mostFrames) {
    // A hold written into the step is kept; only a step without one gets a pause.
    if (step.hold == 0) step.hold = chance.between(leastFrames, mostFrames);
}

static void pauseSomewhere(const Mind& ai, Combo& steps) {
    // Starts at 1 because a pause before the first punch would only delay the start. Callers must
    // pass at least two steps.
    holdBefore(steps[chance.between(1, steps.size() - 1)], ai.plan.pauseMin, ai.plan.pauseMax);
}

static void breakTheBeat(Mind& ai, Combo& steps) {
    // Taken out before the tests, so the flag is spent on this combination even if it is too short
    // for a pause.
    const bool solid = std::exchange(ai.pug.solidNext, false);
    if (steps.size() > 1 && roll(ai.plan.brokenRhythm) && keepsHisHead(ai) && !solid &&
        !PugilistDrovik(ai))
        pauseSomewhere(ai, steps);
}

static void varyBalancedRhythm(Mind& ai, Combo& steps) {
    PugilistState& pug = ai.pug;
    if (steps.size() < 2 || !keepsHisHead(ai)) return;
    const bool youTimeHim = num::ge(pug.cnBeatRound[BeatenBy::countering], 4);
    // With `cnDial` at 0.5 and you timing him, the chance is 0.35 + 0.05 + 0.1 = 0.5.
    if (!roll(0.35 + 0.1 * pug.cnDial + (youTimeHim ? 0.1 : 0))) return;

    // The names must keep the order of the weights below, since the pick returns a place in that
    // list. With only two steps the middle choice weighs 0.
    enum { slowThenFast, fastAtTheEnd, onePause };
    switch (PugilistPick({1, steps.size() < 3 ? 0.0 : 1.0, 0.8})) {
        case slowThenFast:
            // Pauses before the second punch, then lets everything from the third on come without
            // gaps.
            holdBefore(steps[1], 8, 14);
            pug.cnTightFrom = 2;
            break;
        // Six steps run tight from step 4, the last two. The floor of 1 keeps the mark off the
        // first punch.
        case fastAtTheEnd: pug.cnTightFrom = std::max(1, steps.size() - 2); break;
        case onePause: pauseSomewhere(ai, steps); break;
    }
}

// ---- All of it ----

static void fitToStyle(Mind& ai, Combo& steps) {
    if (PugilistSlickStyle(ai)) steps.keepFirst(slickCap(ai, steps));
    if (PugilistDrovik(ai)) {
        steps.keepFirst(balancedCap(ai));
        mixInBodyWork(steps);
    }
    if (PugilistPFStyle(ai)) {
        // A desperate bully throws one haymaker instead, which is then too short for the burst and
        // cap below. A lone jab is spared.
        if (PugilistPFDesperate(ai) && !isLoneJab(steps)) steps = {haymakerForRange(ai)};
        if (steps.size() >= 3) {
            ai.pug.pfBurstOn = true;
            steps.keepFirst(bullyCap(ai));
        }
        wearYouDown(ai, steps);
    }
}

void PugilistPrepareCombo(Mind& ai, Combo steps) {
    PugilistState& pug = ai.pug;
    pug.kneelStep = false;
    pug.kneelF = 0;
    // Must be set before the fitting, because the slick cap reads it.
    pug.foOpen = PugilistSlickFeelOutOpen(ai);
    fitToStyle(ai, steps);
    // Remembered as cut and fitted, but without the pauses or level pattern added afterwards.
    pug.lastCombo = steps;
    pug.lastWasJab = isLoneJab(steps);

    pug.comboTight = youPunchedWithin(ai, 30) || isRocked(ai.you) || isReeling(ai.you);
    // Reset before the balanced rhythm has its turn, or a mark from the last combination would
    // carry over.
    pug.cnTightFrom = never;
    breakTheBeat(ai, steps);
    if (std::exchange(pug.levelMixNext, false)) layLevelPattern(ai, steps);
    if (PugilistDrovik(ai)) varyBalancedRhythm(ai, steps);

    pug.pfBreak = std::exchange(pug.pfBreakNext, false);
    // Without an exit from the pick he simply leaves.
    pug.comboExit = pug.nextExit == ComboExit::none ? ComboExit::leave : pug.nextExit;
    pug.nextExit = ComboExit::none;
    pug.combo = steps;
    pug.comboStep = pug.comboPause = 0;
    pug.comboPaused = pug.comboMove = pug.feint = false;
}
