/*
 * Decides whether you are there to be worked and, if so, keeps him at working distance and throws
 * combinations with rests between them. PugilistRopesWork leads: it asks PugilistRopesOffence,
 * sets length and rest by the blood and by how near a stoppage is, then either lets his hands go
 * or moves his feet. Being hurt, bleeding, tired or pressed counts on the ropes, while a few
 * stronger reasons count anywhere in the ring. PugilistLongTermShort stands apart and reckons
 * whether his stamina will last the distance.
 */
#include "ai/punching/ropes_work.h"

#include <algorithm>

#include "ai/decisions/walked_down.h"
#include "ai/family.h"
#include "ai/knowledge/mode.h"
#include "ai/knowledge/review.h"
#include "ai/pressure/intensity.h"
#include "ai/punching/blood.h"
#include "ai/punching/punch_words.h"
#include "ai/punching/your_state.h"
#include "ai/ring/dashes.h"
#include "ai/ring/ring_sense.h"
#include "ai/ring/ropes.h"
#include "ai/ring/walk.h"
#include "ai/rules/injuries.h"
#include "ai/slick/idle_ladder.h"
#include "ai/slick/turn_up.h"
#include "ai/words.h"
#include "data/bout.h"
#include "engine/world.h"
#include "match/control.h"
#include "match/officials/referee.h"
#include "match/officials/stop_rules.h"
#include "shell/fight_rules.h"

// ---- Whether you are there to be worked ----

bool PugilistBully(Mind& ai) {
    if (!studyRoundsOver(ai) || restsUndisturbed(ai)) return false;
    const Injuries& yours = ai.you.injuryStatus;
    // A guard at a quarter of its starting value or less is enough, and so is any one of the
    // injuries.
    return num::le(ai.pug.guardEst, ai.you.blockInit * 0.25) || num::ge(yours.jaw, 50) ||
           num::ge(yours.head, 100) || num::ge(yours.body, 100);
}

StoppageNear PugilistStopClose(Mind& ai) {
    const Ref<pRef> ref = first<oControl>()->ref;
    // With no referee, or in a street fight, there is nobody to stop it.
    if (!ref || IsStreetFight()) return StoppageNear::none;
    const pRef& referee = *ref;
    const pBoxer& you = ai.you;
    // The doctor is tried first and wins if both are near. With a limit of 20 hits and a share of
    // 0.7, he counts as near from 14 hits on.
    if (bout.doctor && DoctorWillLook(referee, you) &&
        num::ge(you.hitCountSinceCut, referee.cutCallOffAmount * ai.plan.stopDoctorShare))
        return StoppageNear::doctor;
    if (bout.stoppages && RefWillStopFlurry(referee, ai.me, you) &&
        (PugilistOppHurt(ai) || num::lt(you.maxStamina, referee.stopWornStamina)))
        return StoppageNear::referee;
    return StoppageNear::none;
}

bool PugilistAllOut(Mind& ai) {
    return PugilistBloodAllOut(ai) || PugilistPFStopOK(ai) || PugilistPFAllOut(ai);
}

static bool youAreRipeAnywhere(Mind& ai) {
    return PugilistPFStopOK(ai) || (PugilistDrovik(ai) && PugilistBloodHunt(ai)) ||
           PugilistBully(ai);
}

static bool youAreRipeOnRopes(Mind& ai) {
    const PlanRecord& plan = ai.plan;
    if (!ropesBehindYou(ai, plan.ropesWorkSense)) return false;
    const bool bleeding = PugilistDrovik(ai) && num::ge(PugilistOppBlood(ai), plan.ropesWorkBlood);
    const bool studying = PugilistStudyRound(ai);
    // In a study round your tiredness and his own press don't count, but blood and being hurt
    // still do.
    return bleeding || PugilistOppHurt(ai) ||
           (!studying && (PugilistOppTired(ai) || num::ge(ai.press, plan.ropesWorkPress)));
}

bool PugilistRopesOffence(Mind& ai) {
    // Too little stamina for a combination stops him unless he is going all out.
    if (staminaUnder(ai.me, ai.plan.comboStaminaMin) && !PugilistAllOut(ai)) return false;
    if (slickBidesHisTime(ai) || PugilistSlickDropOn(ai)) return false;
    return youAreRipeAnywhere(ai) || youAreRipeOnRopes(ai);
}

// ---- The work ----

Combo PugilistRopesCombo(Mind&, int shortest, int longest, bool headOnly) {
    const int punches = chance.between(shortest, longest);
    // A jab opens it, a straight follows, and from the third punch on the hands alternate between
    // straight punches and hooks. `headOnly` governs the level from the second punch on. A length
    // of 1 leaves just the jab.
    Combo combo = {{jab}};
    for (int punch = 1; punch < punches; ++punch) {
        const AttackType kind = punch == 1 ? jab : chance.oneOf({jab, leftHook});
        combo.push_back({withHand(kind, punch % 2), headOnly ? Level::head : bodyWith(0.3)});
    }
    return combo;
}

namespace {
struct Workrate {
    WholeRange punches;  // in a combination
    double rest;         // frames after it
    bool headOnly = false;
};
}  // namespace

static Workrate rateByBlood(Mind& ai, int tier) {
    const PlanRecord& plan = ai.plan;
    Workrate rate;
    if (tier > 0) {
        // Tiers count from 1 and the plan's lists from 0, so tier 1 reads the first entry.
        rate.punches = plan.bloodCombo[tier - 1];
        rate.rest = drawFrom(plan.bloodGap[tier - 1]);
    } else {
        rate.punches = {plan.ropesComboMin, plan.ropesComboMax};
        rate.rest = chance.between(plan.ropesGapMin, plan.ropesGapMax);
        // Your blindness changes the rest only at tier 0; the saving factor below applies at any
        // tier.
        if (PugilistOppBlind(ai)) rate.rest *= plan.ropesBlindGap;
    }
    if (PugilistBloodSaving(ai)) rate.rest *= plan.bloodAheadGap;
    return rate;
}

// Near a stoppage he works for the officials: on the cut, or long enough for the referee.
static Workrate workrate(Mind& ai, int tier) {
    Workrate rate = rateByBlood(ai, tier);
    const StoppageNear stoppage = PugilistStopClose(ai);
    if (stoppage == StoppageNear::doctor) {
        // Near a stoppage the rate by blood is replaced, not adjusted.
        rate.punches = {3, 5};
        rate.rest = chance.between(20, 35);
        rate.headOnly = true;
    } else if (stoppage == StoppageNear::referee) {
        // StoppageNear::referee comes back only when a referee exists, so the reference isn't
        // tested again. A threshold of 8 with 2 extra gives 10 or 11 punches.
        const int flurry = first<oControl>()->ref->stoppageThresh + ai.plan.stopFlurryExtra;
        rate.punches = {flurry, flurry + 1};
        rate.rest = chance.between(25, 40);
    }
    return rate;
}

static bool unloads(Mind& ai, const Workrate& rate, int tier) {
    if (ai.pug.ropesCool > 0 || ai.pug.combo) return false;
    const auto [fewest, most] = rate.punches;
    if (PugilistOppGap(ai) && ai.aligned && inBand(ai, ai.plan.closeRange + 1, ai.plan.punchRange))
        return comboTaken(ai, PugilistRopesCombo(ai, fewest, most, rate.headOnly));
    // From outside punching range he goes in only at tier 2 or above, and only while you give
    // ground.
    return tier >= 2 && ai.aligned && !canReachYou(ai) && isADashAway(ai) && youGiveGround(ai) &&
           PugilistDashIn(ai, PugilistRopesCombo(ai, fewest, most));
}

static bool staysOnYou(Mind& ai) {
    const PlanRecord& plan = ai.plan;
    const double wanted = plan.closeRange + plan.ropesWorkRange;
    const bool givesRoom = closerThan(ai, wanted - 2) && !ropesWithin(ai, plan.ropeSense);
    // Within 2 of the wanted distance he stands still, which keeps him from rocking to and fro:
    // for 30 he walks in beyond 32 and backs off below 28. He gives no room with the ropes close
    // to him.
    const int way = !within(ai, wanted + 2) ? 1 : givesRoom ? -1 : 0;
    ai.me.hspd = way * ai.me.facing * plan.walkSpeed;
    ai.me.vspd = num::clamp(ai.dy * 0.3, -1, 1);
    guardDown(ai);
    return walkTaken(ai);
}

bool PugilistRopesWork(Mind& ai) {
    PugilistState& pug = ai.pug;
    // Stored before the early return, so it is also cleared when there is no such work.
    pug.ropesWork = PugilistRopesOffence(ai);
    if (!pug.ropesWork || hasNoRoomToStepBack(ai)) return false;
    // The rest runs down only on frames that get this far, so it pauses while he isn't working
    // you.
    countDown(pug.ropesCool);
    const int tier = PugilistBloodTier(ai);
    // Drawn afresh on each call; its rest is used only if a combination or a dash starts.
    const Workrate rate = workrate(ai, tier);
    if (!unloads(ai, rate, tier)) return staysOnYou(ai);
    pug.ropesCool = int(num::round(rate.rest));
    return true;
}

// ---- Whether his legs will last ----

bool PugilistLongTermShort(Mind& ai) {
    constexpr double water = 30;  // the long-term stamina that it gives back
    const int roundsDone = ai.match.currentRound - 1;
    // In the first round there is no loss to go by, and the division below would be by zero.
    if (roundsDone < 1) return false;
    const bool waterLeft = PugilistWaterLeft(ai);
    // Water already drunk has hidden 30 of the loss, so that is added back. Example: after 4 of 12
    // rounds, with 80 left and the water unused, he has lost 20, or 5 a round. Eight more rounds
    // cost 40, and 80 + 30 - 40 = 70 is held against the floor.
    const double lost = std::max(0.0, 100 - ai.me.maxStamina + (waterLeft ? 0 : water));
    const double stillToLose = lost / roundsDone * (PugilistRounds() - roundsDone);
    return num::lt(ai.me.maxStamina + (waterLeft ? water : 0) - stillToLose, ai.plan.restFloor);
}
