/*
 * Keeps an intent alive until its timer ends, and picks the next one by weighted chance.
 * followIntent comes first: it ages the intent, forces work after too long a quiet, lets
 * PugilistThink choose when nothing is under way, and ends in PugilistDoIntent. To choose, the
 * moment is read once into a Situation, base weights are built from the plan, and later steps
 * scale, replace or add to them, so the order of those steps matters. The choice and its timers
 * live in ai.pug, which carries them from one frame to the next.
 */
#include "ai/decisions/think.h"

#include <algorithm>

#include "ai/decisions/intents.h"
#include "ai/decisions/walked_down.h"
#include "ai/defence/notice.h"
#include "ai/family.h"
#include "ai/knowledge/habits.h"
#include "ai/knowledge/review.h"
#include "ai/knowledge/round_plan.h"
#include "ai/punching/blood.h"
#include "ai/punching/openings.h"
#include "ai/punching/your_state.h"
#include "ai/ring/dashes.h"
#include "ai/ring/moves.h"
#include "ai/ring/ring_sense.h"
#include "ai/ring/ropes.h"
#include "ai/rules/injuries.h"
#include "ai/slick/character.h"
#include "ai/slick/idle_ladder.h"
#include "ai/slick/reads.h"
#include "ai/words.h"
#include "data/tuning.h"

namespace {
// What he takes in before he chooses.
struct Situation {
    bool ropes = false;      // right behind him
    bool youStepIn = false;  // just now
    bool youPress = false;   // that, or you always do
    bool inside = false;     // at close range, and not to finish you
    bool hasReasonToMove = false, hasPunchToEvade = false, threatened = false;
    bool canDash = false, canSideStep = false, walksOnly = false;
    double extraRange = 0;  // px that he keeps beyond the usual
    bool inJabBand = false;
};
}  // namespace

static Situation takeIn(Mind& ai) {
    const PlanRecord& plan = ai.plan;
    Situation now;
    now.ropes = PugilistRopesBehind(ai);
    now.youStepIn = PugilistPressing(ai);
    now.youPress = now.youStepIn || PugilistSureTop(ai.pug.pressure) == Habit::yes;
    now.canDash = PugilistCanDash(ai);
    now.canSideStep = PugilistCanSideStep(ai);
    now.walksOnly = PugilistWalkOnly(ai);
    now.threatened = PugilistThreat(ai);

    // A negative rangeAdd counts as 0, so it cannot eat into the study and reset distances added
    // below.
    now.extraRange = std::max(0.0, ai.answers.rangeAdd);
    if (PugilistStudyRound(ai)) now.extraRange += plan.studyRangeAdd + plan.studyStepIn;
    if (ai.answers.reset || ai.answers.rest) now.extraRange += plan.resetRangeAdd;
    // Only an outer limit. With dashInMin 60 and extraRange 8 the band reaches out to 80; beyond
    // it jab, combo and feint get no weight, and the beat is not counted.
    now.inJabBand = within(ai, plan.dashInMin + 12 + now.extraRange);

    now.inside = ai.me.inFighting && !ai.answers.finish;
    now.hasReasonToMove = now.inside || youPressOver(ai, 0.3) || youPunchedLessThan(ai, 60);
    // The test changes with the distance: inside, the flag is set while there is no live punch;
    // outside, it takes a punch he has seen or a running expectTimer. It matters to the side step
    // alone.
    now.hasPunchToEvade =
        now.inside ? !PugilistLivePunch(ai) : PugilistPunchSeen(ai) || ai.pug.expectTimer > 0;
    return now;
}

// A factor of 0 wipes out whatever was built up so far, but a later step can still assign or add a
// new weight.
static void scale(IntentWeights& weights, std::initializer_list<Intent> intents, double factor) {
    for (const Intent intent : intents) weights[intent] *= factor;
}

// Below this a punch costs him stamina for good.
static bool wouldWearHimselfOut(const Mind& ai) {
    return num::lt(staminaShare(ai.me), tuning.maxStaminaThresholdBeforeRemoval);
}

// ---- What each intent is worth ----

static void weighPunches(Mind& ai, const Situation& now, IntentWeights& weights) {
    const PlanRecord& plan = ai.plan;
    if (!now.inJabBand) return;
    // When he rests and is low on stamina, jab and combo keep their starting 0. The feint below
    // stands outside this test, so he can still show you something.
    if (!ai.answers.rest || !wouldWearHimselfOut(ai)) {
        weights[Intent::jab] = plan.wJab * (1 + ai.study * plan.studyJabBoost) * ai.answers.jab;
        // Studying shifts work from combos to jabs: at a study of 1 the combo keeps a tenth of its
        // plan weight, while the jab gains the whole of studyJabBoost.
        if (hasBreathToPunch(ai))
            weights[Intent::combo] = plan.wCombo * (1 - 0.9 * ai.study) *
                                     (1 + ai.press * plan.pressComboBoost) * ai.answers.combo;
    }
    if (plan.punchFeints)
        weights[Intent::feint] = plan.wPunchFeint * (1 + ai.study * plan.studyFeintBoost) *
                                 (1 - 0.25 * ai.press) * ai.answers.feint;
}

static double dashInWeight(Mind& ai, const Situation& now) {
    const PlanRecord& plan = ai.plan;
    if (!inBand(ai, plan.dashInMin, plan.dashInMax)) return 0;
    // Without a dash of his own he may still come in if he is a walker and PugilistHuntDash
    // agrees; that question is put only in this case.
    if (!now.canDash && !(now.walksOnly && PugilistHuntDash(ai))) return 0;
    // Until the tally of his dashes is sure either way, the factor stays 1 and the plan's weight
    // stands.
    const int lands = PugilistSureTop(ai.pug.dashWork);
    const double learned = lands == Habit::yes  ? plan.dashWorks
                           : lands == Habit::no ? plan.dashFails
                                                : 1;
    return plan.wDashIn * num::lerp(1, plan.studyDash, ai.study) * (1 + ai.press) * learned *
           ai.answers.dashIn;
}

static double footFeintWeight(Mind& ai, const Situation& now) {
    const PlanRecord& plan = ai.plan;
    if (within(ai, plan.punchRange - 4) || !within(ai, plan.dashInMax) || ai.pug.footCooldown > 0 ||
        now.youStepIn)
        return 0;
    return plan.wFootFeint * (1 + ai.study * plan.studyFootFeint) * (1 - 0.25 * ai.press) *
           ai.answers.feint * ai.answers.foot;
}

// The measuring hand keeps a presser off, and finds the range against anybody else.
static double probeWeight(Mind& ai, const Situation& now) {
    const PlanRecord& plan = ai.plan;
    if (ai.me.fighter->boxingStyle != BoxingStyle::slick || now.ropes) return 0;
    // A presser gets the hand only when near, out to probeRange + 10. Anybody else gets it from
    // beyond probeRange + 6 up to a little past punching range, so the two cases have separate
    // stamina limits and weights.
    if (now.youPress) {
        const bool keepsOff =
            within(ai, plan.probeRange + 10) && staminaOver(ai.me, plan.probeStaminaMin);
        return keepsOff ? plan.wProbe * ai.answers.probe : 0;
    }
    const bool finds = !within(ai, plan.probeRange + 6) &&
                       within(ai, plan.punchRange + 8 + now.extraRange) &&
                       staminaOver(ai.me, plan.probeFindStamina);
    return finds ? plan.wProbeFind * (1 + ai.study * plan.studyProbe) * ai.answers.probe : 0;
}

static double dashOutWeight(const Mind& ai, const Situation& now) {
    return now.canDash && !now.ropes && now.hasReasonToMove ? ai.plan.wDashOut : 0;
}

static double sideStepWeight(const Mind& ai, const Situation& now) {
    // All four must hold: a side step from here is for a man on the ropes with a reason to go and
    // something to go from. Being pushed back has its own, looser rule in weighWaysOut.
    const bool needed = now.ropes && now.hasReasonToMove && now.hasPunchToEvade && now.threatened;
    return now.canSideStep && needed ? ai.plan.wSideStep : 0;
}

static double circleOutWeight(const Mind& ai, const Situation& now) {
    return ai.pug.circleTimer <= 0 && ai.pug.lateralTimer <= 0 && !now.walksOnly
               ? ai.plan.wCircleOut
               : 0;
}

static void weighWaysOut(Mind& ai, const Situation& now, IntentWeights& weights) {
    const PlanRecord& plan = ai.plan;
    if (closerThan(ai, plan.tooClose)) {
        weights[Intent::dashOut] = dashOutWeight(ai, now);
        weights[Intent::sideStep] = 3 * sideStepWeight(ai, now);
    }
    const bool backedUp = PugilistPushedBack(ai);
    if (backedUp) {
        weights[Intent::circleOut] = circleOutWeight(ai, now) * ai.answers.circle;
        // Added to the close-range value, not put in its place. With wSideStep 1, a man too close,
        // on the ropes and pushed back can reach 3 + 2 = 5.
        if (now.canSideStep && now.threatened) weights[Intent::sideStep] += 2 * plan.wSideStep;
        // Has to follow the close-range branch, because it cancels the dash out set there.
        // leaveThePocket may weigh that dash anew.
        weights[Intent::dashOut] = 0;
    }
    if (now.youStepIn && inBand(ai, plan.closeRange, plan.punchRange))
        weights[Intent::checkHook] = plan.wCheckHook * (backedUp ? 2 : 1) * ai.answers.checkHook;
}

static void weighSetUps(Mind& ai, IntentWeights& weights) {
    const PlanRecord& plan = ai.plan;
    if (!plan.punchFeints || !within(ai, plan.punchRange + 6)) return;
    const int round = ai.match.currentRound, youBite = PugilistSureTop(ai.pug.seedBite);
    // With seedRounds 3, round 1 gives no set-up, rounds 2 and 3 need a sure sign that you bite,
    // and from round 4 on it is offered anyway, at 0.4 of its weight if you surely do not.
    if (round > plan.seedRounds || (round > 1 && youBite == Habit::yes))
        weights[Intent::setup] =
            plan.wSetup * (youBite == Habit::no ? 0.4 : 1) * (1 - 0.5 * ai.study);
    if (PugilistSureTop(ai.pug.feints) == Habit::no)
        weights[Intent::doubleFeint] = plan.wDoubleFeint;
}

static void weighBaits(Mind& ai, const Situation& now, IntentWeights& weights) {
    const PlanRecord& plan = ai.plan;
    if (now.youPress) return;
    const double reach = PugilistOppReach(ai);
    // The band hangs on your reach, not his: with a reach of 50 he offers this between 46 and 62.
    // The handsDown bait below goes by his own punching range.
    if (inBand(ai, reach - 4, reach + 12) && ai.pug.preyCool <= 0)
        weights[Intent::prey] =
            plan.wPrey * (1 + 0.5 * ai.study) * ai.answers.wait * ai.pug.styleM.leanBack;
    if (!within(ai, plan.punchRange) && within(ai, plan.punchRange + 10))
        weights[Intent::handsDown] =
            plan.wHandsDown * (ai.answers.confident ? 1.5 : 1) * (1 - 0.5 * ai.study);
}

// ---- And what the moment makes of that ----

// Inside he thinks only of getting out.
static void leaveThePocket(Mind& ai, const Situation& now, IntentWeights& weights) {
    using enum Intent;
    if (ai.answers.finish || (!closerThan(ai, ai.plan.closeRange + 2) && !now.inside)) return;
    // dashIn and checkHook are not in this list, so they keep the weights they came with.
    scale(weights, {jab, combo, feint, footFeint, setup, doubleFeint, handsDown, prey, probe, wait},
          0);
    // These assignments replace what weighWaysOut gave, including its bonus for being pushed back;
    // that is why this step must run after it.
    weights[dashOut] = dashOutWeight(ai, now);
    weights[sideStep] = 2 * sideStepWeight(ai, now);
    weights[circleOut] = now.ropes && now.hasReasonToMove ? circleOutWeight(ai, now) : 0;
    // With no dash, no side step and no walking style there is no way out to weigh, so he gets a
    // combo to fight with, though the combo was wiped out just above.
    if (!now.canDash && !now.canSideStep && !now.walksOnly) weights[combo] = 2;
}

// While he studies you he works about as much as you do.
static void matchYourPace(const Mind& ai, IntentWeights& weights) {
    using enum Intent;
    if (num::le(ai.study, 0)) return;
    // The 1 added to both sides keeps the division sound while his own pace is still 0. With yours
    // at 5 and his at 2 the ratio is 2, if the plan's limits allow it; at a study of 0.5 the
    // punches are then scaled by 1.5 and waiting is divided by 1.5.
    const double yours =
        num::clamp((ai.pug.oppPace + 1) / (ai.pug.myPace + 1), ai.plan.paceMin, ai.plan.paceMax);
    const double pace = num::lerp(1, yours, ai.study);
    scale(weights, {jab, combo, dashIn, probe, feint, footFeint}, pace);
    weights[wait] /= pace;
}

static void spareHimself(Mind& ai, IntentWeights& weights) {
    using enum Intent;
    constexpr double byHeadInjury[] = {1, 0.75, 0.5};
    // The margins of 10 and 0.08 make him ease off before he reaches the plan's tired limits. A
    // rocked opponent lifts the cut below, but not the cuts for his own injuries.
    const bool tired = num::lt(ai.me.stamina, ai.plan.tiredStamina + 10) ||
                       num::lt(ai.me.enduranceShort, ai.plan.tiredEndurance + 0.08);
    if (tired && !isRocked(ai.you)) scale(weights, {jab, combo, dashIn, probe}, 0.2);
    // The injury level is used as an index, so it must stay between 0 and 2. The cuts multiply:
    // tired and with a level 1 head injury, the jab keeps 0.2 * 0.75 = 0.15.
    scale(weights, {jab, combo}, byHeadInjury[PugilistOwnHurt(ai, Level::head)]);
    if (PugilistOwnHurt(ai, Level::body) > 0 && closerThan(ai, ai.plan.closeRange + 6))
        weights[combo] *= 0.6;
}

static void followTheDial(Mind& ai, IntentWeights& weights) {
    using enum Intent;
    const PugilistState& pug = ai.pug;
    // The dial moves the pace from 0.45 at 0 to 1.1 at 1, and a full adaptation to countering
    // takes 30 percent off that.
    double pace = (0.45 + 0.65 * pug.cnDial) * (1 - 0.3 * pug.cnAdapt[BeatenBy::countering]);
    if (staminaUnder(ai.me, PugilistPunchLine(ai)) && pug.roundPlan != RoundPlan::chase &&
        !pug.workOn && PugilistLineRespected(ai))
        pace *= 0.4;
    scale(weights, {jab, combo, dashIn, probe}, pace);
    weights[jab] *= 1 - 0.3 * pug.cnAdapt[BeatenBy::bodyStraight];
    // Comes on top of the pace already applied: with the dial at 1 and no adaptation, dashIn ends
    // at 1.1 * 0.6 = 0.66.
    weights[dashIn] *= 0.6;
}

static void keepQuiet(Mind& ai, IntentWeights& weights) {
    const PugilistState& pug = ai.pug;
    const bool justJabbed = since(ai, pug.lastHitClock) < 120 && pug.lastOppType == jab;
    weights[Intent::dashIn] = 0;
    // The halving is undone if you jabbed him within the last 120 frames: 0.5 * 2 = 1 before
    // anything learned is added.
    weights[Intent::probe] *= 0.5 * (1 + pug.skProbeLearn) * (justJabbed ? 2 : 1);
    if (!PugilistSlickJabber(ai)) return;
    // Must read the jab before it is cut below. The feint gains exactly what the jab loses: a jab
    // of 4 becomes 3 and the feint gets 1.
    if (ai.plan.punchFeints) weights[Intent::feint] += 0.25 * weights[Intent::jab];
    weights[Intent::jab] *= 0.75;
}

static void workForTheRound(IntentWeights& weights) {
    weights[Intent::jab] *= 1.6;
    weights[Intent::combo] *= 1.3;
    scale(weights, {Intent::wait, Intent::handsDown, Intent::prey}, 0.5);
}

static IntentWeights weighIntents(Mind& ai, const Situation& now) {
    IntentWeights weights = {};
    weighPunches(ai, now, weights);
    weights[Intent::dashIn] = dashInWeight(ai, now);
    weights[Intent::footFeint] = footFeintWeight(ai, now);
    weights[Intent::probe] = probeWeight(ai, now);
    weights[Intent::wait] =
        ai.plan.wWait * (1 - ai.press) * (1 + ai.study * ai.plan.studyWait) * ai.answers.wait;
    weighWaysOut(ai, now, weights);
    weighSetUps(ai, weights);
    weighBaits(ai, now, weights);

    // From here on the steps correct finished base weights. Those that multiply cannot bring back
    // an intent that stands at 0, so leaving the pocket holds through the pace and fatigue steps.
    leaveThePocket(ai, now, weights);
    matchYourPace(ai, weights);
    spareHimself(ai, weights);
    if (PugilistDrovik(ai)) followTheDial(ai, weights);
    if (PugilistSlickStyle(ai)) PugilistSlickTilt(ai, weights);
    if (isQuietSlick(ai)) keepQuiet(ai, weights);
    if (PugilistWorkRound(ai)) workForTheRound(weights);
    return weights;
}

// ---- Choosing ----

static void breakTheBeat(Mind& ai) {
    enum { halfBeatJab, doubleJab, stutterStep };
    PugilistState& pug = ai.pug;
    // Sets how many jabs or waits pass before the next break. The intent becomes a jab at once, so
    // even a wait can turn into a punch here.
    pug.beatLeft = chance.between(3, 5);
    pug.intent = Intent::jab;
    switch (chance.between(halfBeatJab, stutterStep)) {
        case halfBeatJab: pug.thinkTimer = pug.beat * 0.5; break;
        case doubleJab:
            // If he holds back or lacks breath, the plain jab set above stands.
            if (slickHoldsBack(ai) || !hasBreathToPunch(ai)) break;
            pug.intent = Intent::combo;
            pug.forced = Combo{{jab}, {jab}};
            break;
        case stutterStep:
            if (pug.footCooldown <= 0) pug.intent = Intent::footFeint;
            break;
    }
}

// He jabs to a beat, and every few jabs he breaks it.
static void keepTheBeat(Mind& ai, const Situation& now) {
    PugilistState& pug = ai.pug;
    const bool jabs = pug.intent == Intent::jab;
    // Waits count towards the break as well as jabs. Your stepping in, a press of 0.6 or more, or
    // too much distance leaves the count where it was.
    if ((!jabs && pug.intent != Intent::wait) || now.youStepIn || num::ge(ai.press, 0.6) ||
        !now.inJabBand)
        return;
    if (--pug.beatLeft <= 0)
        breakTheBeat(ai);
    else if (jabs)
        pug.thinkTimer =
            PugilistSkDef(ai) ? std::max(12, pug.beat + chance.between(-8, 12)) : pug.beat;
}

void PugilistThink(Mind& ai) {
    PugilistState& pug = ai.pug;
    const Situation now = takeIn(ai);
    const IntentWeights weights = weighIntents(ai, now);
    orderIntent(ai, Intent(PugilistPick(weights)), 45);
    // Old orders must go before keepTheBeat, which may put a new forced combo here.
    pug.forced.reset();
    pug.forcedExit = ComboExit::none;
    pug.probeFind = pug.intent == Intent::probe && !now.youPress;
    keepTheBeat(ai, now);

    // Read after keepTheBeat, so a wait that was turned into a jab counts as a punch too.
    const bool punches = pug.intent == Intent::jab || pug.intent == Intent::combo;
    pug.instinct = punches && roll(ai.plan.instinct * ai.plan.mistakes);
    // A wait is stored as no intent, so the next thought comes when thinkTimer runs out and not
    // after the intent's own life.
    if (pug.intent == Intent::wait) pug.intent = Intent::none;
    if (pug.intent == Intent::footFeint) PugilistFootFeintStart(ai);
    if (pug.intent == Intent::feint) pug.feintChain = roll(0.4) ? 1 : 0;
    pug.setTrap =
        PugilistSureTop(pug.opener) != -1 && roll(ai.plan.setTrapChance) && !PugilistStudyRound(ai);
}

// ---- From frame to frame ----

static bool hasBeenQuietTooLong(Mind& ai) {
    const PugilistState& pug = ai.pug;
    const int usual = PugilistStudyRound(ai) ? ai.plan.studyIdleMax : ai.plan.idleMax;
    // For a PugilistSkDef fighter the limit varies: an idleMax of 100 becomes 80 to 140 frames,
    // redrawn each time goToWork runs.
    const double limit = usual * (PugilistSkDef(ai) ? pug.skIdleVar : 1);
    return num::gt(since(ai, pug.lastActClock), limit) &&
           (pug.intent == Intent::none || pug.intent == Intent::wait) && !pug.opening &&
           hasBreathToPunch(ai) && !PugilistSkLadHold(ai);
}

static void goToWork(Mind& ai) {
    enum { aJab, aPunchFeint, aFootFeint };
    PugilistState& pug = ai.pug;
    // Restarts the quiet clock, or the next frame without an intent would force work again.
    pug.lastActClock = pug.clock;
    pug.skIdleVar = chance.real(0.8, 1.4);
    pug.forceWork = true;

    const bool rests =
        pug.roundPlan == RoundPlan::rest && pug.rushTimer <= 0 && wouldWearHimselfOut(ai);
    std::array weights = isQuietSlick(ai) ? std::array{0.2, 0.4, 0.4} : std::array{0.55, 0.25, 0.2};
    if (!ai.plan.punchFeints) weights[aPunchFeint] = 0;
    if (pug.footCooldown > 0) weights[aFootFeint] = 0;
    // Resting leaves the foot feint as the only choice. The added 0.3 keeps it possible even when
    // its cooldown has just set it to 0.
    if (rests) weights = {0, 0, weights[aFootFeint] + 0.3};

    const int work = PugilistPick(weights);
    if (work == aFootFeint)
        PugilistFootFeintStart(ai);
    else
        orderIntent(ai, work == aPunchFeint ? Intent::feint : Intent::jab, 90);
}

static bool isTimeToThink(Mind& ai) {
    const PugilistState& pug = ai.pug;
    return pug.intent == Intent::none && num::le(pug.thinkTimer, 0) && pug.footTimer <= 0 &&
           pug.leaveTimer <= 0 && !PugilistSkLadHold(ai);
}

static double framesToNextThought(const Mind& ai) {
    const PlanRecord& plan = ai.plan;
    // A full press halves the pause, study stretches it. A draw of 40 at a press of 0.5 and no
    // study gives 30; for a slick man from round 3 on, a skPace of 1 brings that down to 21.
    const double frames = chance.real(plan.thinkMin, plan.thinkMax) * (1 - 0.5 * ai.press) *
                          (1 + ai.study * plan.studyThink);
    const bool byPace = PugilistSlickStyle(ai) && ai.match.currentRound >= 3;
    return frames * (byPace ? num::lerp(1.2, 0.7, ai.pug.skPace) : 1);
}

bool followIntent(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (pug.intent != Intent::none && --pug.intentTimer <= 0) pug.intent = Intent::none;
    if (pug.intent == Intent::none) pug.forceWork = false;
    // Comes before the thinking: an intent ordered here makes isTimeToThink false, so it is not
    // replaced in the same frame.
    if (hasBeenQuietTooLong(ai)) goToWork(ai);
    --pug.thinkTimer;
    if (isTimeToThink(ai)) {
        // Set before PugilistThink, because keepTheBeat may overwrite it with the beat.
        pug.thinkTimer = framesToNextThought(ai);
        PugilistThink(ai);
    }
    return PugilistDoIntent(ai);
}
