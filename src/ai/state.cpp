#include "ai/state.h"

#include "ai/hooks.h"
#include "ai/knowledge/memory.h"
#include "ai/plans/identity.h"
#include "ai/words.h"
#include "data/career/record.h"
#include "engine/fields.h"
#include "engine/world.h"

static void fitPlans(const pBoxer& boxer, PugilistState& pug) {
    const PlanRecord& base = PugilistBasePlan(boxer);
    pug.reachAdd = PugilistReachAdd(boxer.fighter->height);
    pug.planOwn = PugilistPlanFit(base, boxer.amIFat, pug.reachAdd);
    if (!base.bully) return;
    const PlanRecord& twin =
        &base == &pugilistPlanBullyHeavy ? pugilistPlanBullyHeavySmart : pugilistPlanBullySmart;
    pug.planSmart = PugilistPlanFit(twin, boxer.amIFat, pug.reachAdd);
}

void PugilistInit(pBoxer& boxer) {
    if (boxer.pug) return;
    boxer.pug = std::make_shared<PugilistState>();
    PugilistState& pug = *boxer.pug;
    pug.lrAllowed = roll(0.4);
    pug.side = eitherSide();
    pug.round = first<oControl>()->currentRound;
    pug.prevHitpoints = boxer.hitpoints;
    pug.armL0 = boxer.injuryStatus.leftArm;
    pug.armR0 = boxer.injuryStatus.rightArm;
    fitPlans(boxer, pug);
    pug.flashFight =
        record.professionalStatus != ProfessionalStatus::amateur && chance.upTo(199) == 0;

    Mind ai(boxer);
    PugilistPickIdentity(ai);
    PugilistMemoryApply(ai);
}

// ---- For scripts and the console ----

// The record is never saved, so only what is worth watching is listed.
static void watched(PugilistState& pug, Fields& f) {
    f("clock", pug.clock);
    f("owned", pug.owned);
    f("mode", pug.mode);
    f("seed", pug.seed);
    f("roundPlan", pug.roundPlan);
    f("intent", pug.intent);
    f("comboStep", pug.comboStep);
    f("frustration", pug.frustration);
    f("caution", pug.caution);
    f("oppPush", pug.oppPush);
    f("pinFrames", pug.pinFrames);
    f("roundLanded", pug.roundLanded);
    f("roundTaken", pug.roundTaken);
    f("reactID", pug.reactID);
    f("reactRead", pug.reactRead);
    f("reactSure", pug.reactSure);
    f("reactTimer", pug.reactTimer);
    f("reactDone", pug.reactDone);
    f("reactStartClock", pug.reactStartClock);
    f("reactDueClock", pug.reactDueClock);
    f("punches", pug.punches);
    f("level", pug.level);
    f("opener", pug.opener);
    f("afterExchange", pug.afterExchange);
    f("afterLand", pug.afterLand);
    f("ropes", pug.ropes);
    f("guard", pug.guard);
    f("pressure", pug.pressure);
    f("defence", pug.defence);
    f("counterHabit", pug.counterHabit);
    f("masher", pug.masher);
    f("balMode", pug.balMode);
    f("cnDial", pug.cnDial);
    f("skPace", pug.skPace);
    f("skLad", pug.skLad);
    f("skTUWhy", pug.skTUWhy);
    f("pfIntent", pug.pfIntent);
    f("pfPace", pug.pfPace);
    f("pfStillKO", pug.pfStillKO);
    f("bLast", pug.bLast);
    f("cnAdapt", static_cast<std::array<double, 6>&>(pug.cnAdapt));
    if (!pug.planOwn) return;
    f("punchFeints", pug.planOwn->punchFeints);
    f("walkOnly", pug.planOwn->walkOnly);
}

static constexpr engine::Type describe(PugilistState*) {
    return {.sort = engine::Type::record,
            .fields = [](void* pug, Fields& f) { watched(engine::as<PugilistState>(pug), f); }};
}

void PugilistFields(pBoxer& boxer, Fields& f) { f("pug", boxer.pug); }

void PugilistTally::fields(Fields& f) {
    f("buckets", buckets);
    f("counts", counts);
    f("total", total);
    f("roundCounts", roundCounts);
    f("fight", fight);
    f("rounds", rounds);
}
