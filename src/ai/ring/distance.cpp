/*
 * Works out how far from you he stands, first from how hard he presses and then from what he is
 * doing at the moment. usualDistance gives the px that chooseSpot starts from; holdingSpot,
 * placeForIntent and placeForQuietMoment then change it in turn, and what comes later overrules
 * what came before. At the end allowSlack makes a band of the one distance. Choosing also counts
 * leaveTimer down and may plant his feet, so chooseSpot belongs once in a step.
 */
#include "ai/ring/distance.h"

#include <algorithm>

#include "ai/decisions/walked_down.h"
#include "ai/family.h"
#include "ai/knowledge/cards.h"
#include "ai/knowledge/habits.h"
#include "ai/knowledge/review.h"
#include "ai/punching/your_state.h"
#include "ai/ring/ring_sense.h"
#include "ai/slick/exchange.h"
#include "ai/slick/reads.h"
#include "ai/words.h"

// ---- His usual distance ----

static bool meansToComeForward(Mind& ai) {
    const RoundPlan plan = ai.pug.roundPlan;
    // These two plans bring only a man who isn't slick forward; a chase, a steal or a finish
    // brings anyone.
    const bool takesOver = plan == RoundPlan::takeOver || plan == RoundPlan::surge;
    return ai.answers.finish || PugilistStealing(ai) || plan == RoundPlan::chase ||
           (takesOver && !PugilistSlickStyle(ai));
}

// 0: he stays outside, to 1: he comes right in.
static double advance(Mind& ai) {
    const PugilistState& pug = ai.pug;
    const bool slick = PugilistSlickStyle(ai);
    const bool youIdle = !slick && PugilistOppIdle(ai);
    double forward = ai.press;
    // An idle opponent or a reason to come forward leaves his press whole. Otherwise a slick man
    // keeps 0.15 of it, so a press of 0.6 becomes 0.09.
    if (!youIdle && !meansToComeForward(ai)) forward *= slick ? 0.15 : ai.plan.pressForward;
    if (PugilistDrovik(ai)) {
        // The dial sets a floor first, and what has beaten him cuts it afterwards. With both
        // lessons at 1 there remains 0.65 * 0.75, a little under half.
        forward = std::max(forward, 0.8 * pug.cnDial);
        forward *= (1 - 0.35 * pug.cnAdapt[BeatenBy::jab]) *
                   (1 - 0.25 * pug.cnAdapt[BeatenBy::insideWork]);
    }
    if (PugilistAhead(ai) && !ai.answers.finish && !youIdle) forward *= ai.plan.aheadForward;
    return forward;
}

double usualDistance(Mind& ai) {
    const PlanRecord& plan = ai.plan;
    // With 80 px outside and 40 px inside, an advance of 0.25 puts him at 70.
    const double pressed = num::lerp(plan.rangeOut, plan.rangeIn, advance(ai));
    // The minimum is applied before the addition, so rangeAdd still shifts a man who stands at his
    // minimum.
    const double distance = std::max(pressed, ai.answers.minRange) + ai.answers.rangeAdd;
    // Only for the finish may he come nearer than close range and its margin.
    return ai.answers.finish ? distance : std::max(distance, plan.closeRange + plan.insideMargin);
}

// ---- What the moment makes of it ----

static bool wantsTheCentre(Mind& ai) {
    const double room = PugilistRoomBehind(ai);
    // Crowded means little room in itself, or clearly less than you have. If centerGive is 40 and
    // you have 120 px behind you, 75 px behind him is too little.
    const bool crowded =
        num::lt(room, ai.plan.centerRoom) || num::lt(room, roomBehindYou(ai) - ai.plan.centerGive);
    return crowded && youPressUnder(ai, 0.3) && !within(ai, ai.plan.punchRange) &&
           ai.pug.intent == Intent::none;
}

// Px that a slick man adds for the way you lead.
static double respectForYourLead(Mind& ai) {
    if (!PugilistSlickStyle(ai) || ai.answers.finish) return 0;
    // The stepper is asked about first, so a man who leads both ways gets 7 px, not 4 or 11.
    if (PugilistSlickStepper(ai)) return 7;
    return PugilistSlickJabber(ai) ? 4 : 0;
}

static Spot holdingSpot(Mind& ai, double distance) {
    const PugilistState& pug = ai.pug;
    const PlanRecord& plan = ai.plan;
    const double justOutside = PugilistOppReach(ai) + 4;
    const bool youBleed = pug.skTUWhy == TurnUp::youBleed;

    // Taking the minimum can only bring him nearer, and nearer is where the centre is when the
    // ropes are behind him.
    if (wantsTheCentre(ai))
        distance = std::min(distance, plan.punchRange + (PugilistAhead(ai) ? 8 : 4));
    if (ai.answers.reset || ai.answers.rest) distance += plan.resetRangeAdd;
    distance += respectForYourLead(ai);
    // Standing his ground throws away all that was added above; a bleeding spell at its first
    // stage does the same, but comes second.
    if (pug.skStand) {
        const bool breathesOutside =
            pug.skLad == IdleRung::breather && pug.dwMode == DropWait::steppedOut;
        distance = breathesOutside ? justOutside : plan.punchRange - 3;
    } else if (youBleed && pug.bloodStage == 1) {
        distance = justOutside;
    }
    // The finish overrules every case before it. Only a slick man taking a breath waits just
    // outside your reach.
    if (ai.answers.finish)
        distance = PugilistSlickStyle(ai) && pug.rkBreath ? justOutside : plan.rangeIn - 2;

    const bool feelsOut = PugilistStudyRound(ai) && !ai.answers.finish && !pug.skStand && !youBleed;
    // Studying can only move him out. It is left out of the cases whose distance has to hold
    // exactly.
    if (feelsOut) distance = std::max(distance, plan.rangeOut + plan.studyRangeAdd);
    // Both start out equal. Later steps move only distance, so hold remembers where he goes back
    // to.
    return {
        .distance = distance, .hold = distance, .onYourLine = pug.skStand, .feelsOut = feelsOut};
}

static void lineUpAt(Spot& spot, double distance) {
    spot.distance = distance;
    spot.onYourLine = true;
}

// A slick man who holds back doesn't walk into your punches: he lets you come onto his.
static double cautiousPunchDistance(Mind& ai, double hold) {
    const double reach = ai.plan.punchRange;
    const Intent intent = ai.pug.intent;
    if (intent == Intent::feint) return reach + 2;
    // He punches from where he is and doesn't step in for it. With a reach of 50 he stays at 58 if
    // he is there, but backs out from 40 to 49.
    if (intent == Intent::combo || intent == Intent::checkHook) return std::max(ai.d, reach - 1);
    // While you come on or have just punched, he lets you close the gap: inside arm's length he
    // stays, outside it he keeps his holding distance.
    if (youPressOver(ai, 0.3) || youPunchedLessThan(ai, 30))
        return atArmsLength(ai, 2) ? std::min(ai.d, reach - 1) : hold;
    return within(ai, reach + 18) ? reach - 1 : hold;
}

static double punchDistance(Mind& ai) {
    const double inRange = ai.plan.punchRange - 3;
    // When you press he doesn't add his own step to yours, so the larger of the two distances is
    // taken.
    return PugilistPressing(ai) ? std::max(ai.d, inRange) : inRange;
}

// Going for the finish, he has no other punches in mind: without a limit he would wait for ever.
static bool waitsForYourWipe(Mind& ai) {
    if (!PugilistDrovik(ai) || !PugilistOppBlind(ai)) return false;
    // Against the computer a finisher doesn't wait at all, and against a player for less than 180
    // frames of standing off.
    return !ai.answers.finish || (!PugilistVsCPU(ai) && standOffFrames(ai) < 180);
}

static void setTrapAt(Mind& ai, Spot& spot) {
    lineUpAt(spot, ai.plan.punchRange + 2);
    // He plants his feet only when he is within 4 px of the spot and on your line; until then he
    // has to be free to walk.
    if (num::ge(std::abs(ai.d - spot.distance), 4) || !ai.aligned) return;
    ai.me.planting = true;
    moveToward(ai.me.lean, 0, 0.35);
}

static void placeWithoutIntent(Mind& ai, Spot& spot) {
    PugilistState& pug = ai.pug;
    const double reach = ai.plan.punchRange;
    // The order is the priority: leaving comes before punishing, and punishing before waiting or
    // setting a trap. With an intent in mind this countdown stands still.
    if (pug.leaveTimer > 0) {
        --pug.leaveTimer;
        spot.distance = std::max(spot.distance, ai.plan.rangeOut);
    } else if (pug.punishTimer > 0) {
        lineUpAt(spot, reach - 3);
        // A quiet slick man punishes from as far out as he can. With a punching range of 50 and
        // your reach at 60 he stays at 55, comes in from 70 to 62, and backs out from 40 to 47.
        if (isQuietSlick(ai))
            spot.distance = std::max(reach - 3, std::min(ai.d, PugilistOppReach(ai) + 2));
    } else if (waitsForYourWipe(ai)) {
        PugilistUnlock(ai, "blind", "blood in your eyes - it stays close for when you wipe");
        lineUpAt(spot, reach + 4);
    } else if (pug.setTrap && since(ai, pug.lastOppPunchClock) >= 40) {
        setTrapAt(ai, spot);
    }
}

static void placeForIntent(Mind& ai, Spot& spot) {
    const PlanRecord& plan = ai.plan;
    const bool holdsBack = slickHoldsBack(ai);
    switch (ai.pug.intent) {
        case Intent::jab:
        case Intent::combo:
        case Intent::feint:
        case Intent::checkHook:
        case Intent::setup:
        case Intent::doubleFeint:
            // Only these intents to punch ask whether he holds back; the rest have fixed
            // distances.
            lineUpAt(spot, holdsBack ? cautiousPunchDistance(ai, spot.hold) : punchDistance(ai));
            break;
        // He aims at the middle of the dashing range, so a small step by either of you leaves the
        // dash possible.
        case Intent::dashIn: lineUpAt(spot, (plan.dashInMin + plan.dashInMax) / 2); break;
        // A probe doesn't put him on your line; that stays as holdingSpot left it.
        case Intent::probe:
            spot.distance = ai.pug.probeFind ? plan.punchRange - 2 : plan.probeRange;
            break;
        case Intent::clinch: lineUpAt(spot, plan.clinchStart - 4); break;
        case Intent::none: placeWithoutIntent(ai, spot); break;
        default: break;
    }
}

static void placeForQuietMoment(Mind& ai, Spot& spot) {
    const PugilistState& pug = ai.pug;
    PugilistSlickDraw(ai);
    PugilistSlickShuffle(ai);
    // This overrules whatever the intent chose, and a draw goes before a shuffle.
    if (pug.skDrawOn)
        spot.distance = pug.skDrawDist;
    else if (pug.skShuf)
        spot.distance = shuffleSpot(ai);
}

// While he studies you he first takes up his distance, and steps in only from there.
static bool isTooFarToStepIn(const Mind& ai, const Spot& spot) {
    // With a hold of 80 and a step-in of 10, a man at 95 walks to 80 first; from 90 he may go in.
    // forceWork lifts the rule.
    return spot.feelsOut && num::lt(spot.distance, spot.hold) &&
           !within(ai, spot.hold + ai.plan.studyStepIn) && !ai.pug.forceWork;
}

static void allowSlack(const Mind& ai, Spot& spot) {
    // Drawing and shuffling are matters of single px, so their band is 1 px either way.
    const bool exact = ai.pug.skDrawOn || ai.pug.skShuf;
    spot.nearest = spot.distance - (exact ? 1 : 3);
    spot.farthest = spot.distance + (exact ? 1 : 4);
    // A punching spot must not drift out of reach. At distance 47 and range 50 the far end is 49,
    // not 51.
    if (!exact && num::lt(spot.distance, ai.plan.punchRange))
        spot.farthest = std::min(spot.farthest, ai.plan.punchRange - 1);
}

Spot chooseSpot(Mind& ai, double usual) {
    Spot spot = holdingSpot(ai, usual);
    placeForIntent(ai, spot);
    // It comes after the intent, because a probe or no intent at all wouldn't have put him on your
    // line.
    if (ai.answers.finish) spot.onYourLine = true;
    placeForQuietMoment(ai, spot);
    if (isTooFarToStepIn(ai, spot)) spot.distance = spot.hold;
    allowSlack(ai, spot);
    return spot;
}
