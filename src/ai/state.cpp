/*
 * Builds the record that a boxer of the advanced opponent keeps for one bout, and lists parts of
 * it for scripts and the console. Setup creates the record, takes its starting values from the
 * boxer and the match, fits his plans, and only then hands him on as a `Mind` for identity and
 * memory. The listing works on the live members.
 */
#include "ai/state.h"

#include "ai/hooks.h"
#include "ai/knowledge/memory.h"
#include "ai/plans/identity.h"
#include "ai/words.h"
#include "data/career/record.h"
#include "engine/fields.h"
#include "engine/world.h"

// Sets `reachAdd` first, because both fits take it. For a man who is no bully `planSmart` stays
// empty.
static void fitPlans(const pBoxer& boxer, PugilistState& pug) {
    const PlanRecord& base = PugilistBasePlan(boxer);
    pug.reachAdd = PugilistReachAdd(boxer.fighter->height);
    pug.planOwn = PugilistPlanFit(base, boxer.amIFat, pug.reachAdd);
    if (!base.bully) return;
    // Compares addresses, not contents, so `base` must stay a reference: a copied plan would never
    // match, and a heavy bully would get the ordinary twin.
    const PlanRecord& twin =
        &base == &pugilistPlanBullyHeavy ? pugilistPlanBullyHeavySmart : pugilistPlanBullySmart;
    pug.planSmart = PugilistPlanFit(twin, boxer.amIFat, pug.reachAdd);
}

void PugilistInit(pBoxer& boxer) {
    // A second call leaves the record he already has untouched.
    if (boxer.pug) return;
    boxer.pug = std::make_shared<PugilistState>();
    PugilistState& pug = *boxer.pug;
    pug.lrAllowed = roll(0.4);
    pug.side = eitherSide();
    pug.round = first<pControl>()->currentRound;
    pug.prevHitpoints = boxer.hitpoints;
    pug.armL0 = boxer.injuryStatus.leftArm;
    pug.armR0 = boxer.injuryStatus.rightArm;
    fitPlans(boxer, pug);
    // An amateur bout stops at the first test, so no number is drawn for it.
    pug.flashFight =
        record.professionalStatus != ProfessionalStatus::amateur && chance.upTo(199) == 0;

    Mind ai(boxer);
    PugilistPickIdentity(ai);
    PugilistMemoryApply(ai);
}

// ---- For scripts and the console ----

// The record is never saved, so only what is worth watching is listed.
void PugilistState::fields(Fields& f) {
    f("clock", clock);
    f("owned", owned);
    f("mode", mode);
    f("seed", seed);
    f("roundPlan", roundPlan);
    f("intent", intent);
    f("comboStep", comboStep);
    f("frustration", frustration);
    f("caution", caution);
    f("oppPush", oppPush);
    f("pinFrames", pinFrames);
    f("roundLanded", roundLanded);
    f("roundTaken", roundTaken);
    f("reactID", reactID);
    f("reactRead", reactRead);
    f("reactSure", reactSure);
    f("reactTimer", reactTimer);
    f("reactDone", reactDone);
    f("reactStartClock", reactStartClock);
    f("reactDueClock", reactDueClock);
    f("punches", punches);
    f("level", level);
    f("opener", opener);
    f("afterExchange", afterExchange);
    f("afterLand", afterLand);
    f("ropes", ropes);
    f("guard", guard);
    f("pressure", pressure);
    f("defence", defence);
    f("counterHabit", counterHabit);
    f("masher", masher);
    f("balMode", balMode);
    f("cnDial", cnDial);
    f("skPace", skPace);
    f("skLad", skLad);
    f("skTUWhy", skTUWhy);
    f("pfIntent", pfIntent);
    f("pfPace", pfPace);
    f("pfStillKO", pfStillKO);
    f("bLast", bLast);
    // Cast to its base, the plain array, by reference, so nothing is copied.
    f.named("cnAdapt", static_cast<std::array<double, 6>&>(cnAdapt));
    // `planOwn` is empty until `fitPlans` has run, and must not be dereferenced before. Whatever
    // is listed below this line is missing without a plan.
    if (!planOwn) return;
    f.named("punchFeints", planOwn->punchFeints);
    f.named("walkOnly", planOwn->walkOnly);
}

// Without the check that every member is listed.
static constexpr engine::Type describe(PugilistState*) {
    // The lambda gets an untyped pointer and restores its type before it calls the member.
    return {.sort = engine::Type::record,
            .fields = [](void* pug, Fields& f) { engine::as<PugilistState>(pug).fields(f); }};
}

void listPugilistFields(pBoxer& boxer, Fields& f) { f.named("pug", boxer.pug); }

void PugilistTally::fields(Fields& f) {
    f("buckets", buckets);
    f("counts", counts);
    f("total", total);
    f("roundCounts", roundCounts);
    f("fight", fight);
    f("rounds", rounds);
}
