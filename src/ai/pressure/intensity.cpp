/*
 * Decides how hard he goes and whether he has the breath to punch, from your condition, his
 * long-term stamina and the state of his hunts. The small tests build on one another, and
 * PugilistPFCanThrow draws on them for one yes or no. Two breathers carry over between calls:
 * cnBreath, kept here, and the one behind PugilistPFHuntBreath.
 */
#include "ai/pressure/intensity.h"

#include <algorithm>

#include "ai/balanced/dial.h"
#include "ai/family.h"
#include "ai/knowledge/review.h"
#include "ai/pressure/early_ko.h"
#include "ai/pressure/fight_read.h"
#include "ai/pressure/situations.h"
#include "ai/punching/blood.h"
#include "ai/punching/chase.h"
#include "ai/punching/ropes_work.h"
#include "ai/ring/moves.h"
#include "ai/words.h"

// This compares the ceiling of his stamina, not what he has at the moment.
static bool hasLegs(const Mind& ai, double longTermStamina) {
    return num::ge(ai.me.maxStamina, longTermStamina);
}

bool PugilistPFOppHurt(Mind& ai) {
    return PugilistPFBully(ai) ? isRocked(ai.you) : PugilistOppHurt(ai);
}

// A man who stands still counts as rocked here, and the tests built on this one follow.
bool PugilistPFRocked(Mind& ai) {
    return PugilistPFStyle(ai) && (isRocked(ai.you) || ai.pug.pfStillKO);
}

bool PugilistPFHuntOff(Mind& ai) {
    return ai.pug.bBurnt || since(ai, ai.pug.bHuntOff) < ai.plan.bHuntRetry;
}

bool PugilistPFStopOK(Mind& ai) {
    if (PugilistStopClose(ai) == StoppageNear::none) return false;
    return !PugilistPFStyle(ai) || (hasLegs(ai, ai.plan.koFloor) && !PugilistPFHuntOff(ai));
}

bool PugilistPFNearlyHurt(Mind& ai) {
    return PugilistPFStyle(ai) && !isRocked(ai.you) && num::lt(healthShare(ai.you), 0.35) &&
           hasLegs(ai, ai.plan.bHuntFloor) && !PugilistPFHuntOff(ai);
}

bool PugilistPFLit(Mind& ai) {
    return PugilistPF(ai) && (PugilistPFKO(ai) || ai.pug.bLast || PugilistBloodTier(ai) > 0 ||
                              PugilistPFOppHurt(ai) || PugilistPFStopOK(ai) || PugilistBully(ai));
}

bool PugilistPFAllOut(Mind& ai) {
    return (PugilistPFKO(ai) && hasLegs(ai, ai.plan.koFloor)) || (ai.pug.bLast && PugilistPF(ai)) ||
           PugilistPFRocked(ai);
}

bool PugilistPFHayLegs(Mind& ai) {
    return hasLegs(ai, ai.plan.koFloor) || ai.pug.bLast || PugilistPFRocked(ai) ||
           PugilistPFNearlyHurt(ai) || PugilistPFDesperate(ai);
}

bool PugilistPFGoing(Mind& ai) {
    return PugilistPFRocked(ai) || ai.pug.bLast || PugilistPFStopOK(ai) || PugilistMarnuStart(ai) ||
           PugilistPFHealthPush(ai);
}

// ---- The breath to punch ----

static bool staminaToSpare(const Mind& ai, double points) {
    const double most = 0.8 * ai.me.maxStamina;  // late in a long bout he has no more
    // Without the 0.8 limit he could ask for more than he can hold: at a ceiling of 30, 24 is
    // enough even where the plan's sum is 32.
    return num::gt(ai.me.stamina, std::min(ai.plan.tiredStamina + points, most));
}

static bool enduranceToSpare(const Mind& ai, double margin) {
    return num::gt(ai.me.enduranceShort, ai.plan.tiredEndurance + margin);
}

static bool tooTiredToPress(const Mind& ai) {
    return ai.plan.pressStaminaMin && !staminaOver(ai.me, *ai.plan.pressStaminaMin);
}

// Once a balanced boxer has stopped, he waits for a good part of his breath.
static bool takesBreather(Mind& ai) {
    ai.pug.cnBreath = ai.pug.cnBreath ? !hasBreathBack(ai) : tooTiredToPress(ai);
    return ai.pug.cnBreath;
}

bool PugilistPFCanThrow(Mind& ai) {
    const bool bully = PugilistPFStyle(ai), balanced = PugilistDrovik(ai);
    // The order decides: a rocked opponent, then bLast, then the early-knockout rounds settle the
    // answer with their own demands, and the later checks don't run.
    if (isRocked(ai.you) && (bully || balanced)) return !PugilistRockBreath(ai);
    if (ai.pug.bLast && bully)
        return !PugilistBullyLastBreath(ai) && staminaToSpare(ai, 2) && enduranceToSpare(ai, 0);
    if (PugilistMarnuStart(ai) && bully)
        return !PugilistBullyLastBreath(ai) && staminaToSpare(ai, 2);

    const bool allOut = PugilistAllOut(ai);
    // takesBreather moves cnBreath. While he is all out it isn't asked, so the flag keeps its last
    // value.
    if (balanced && !allOut && takesBreather(ai)) return false;
    if (!PugilistPFBully(ai) && !allOut && tooTiredToPress(ai)) return false;
    if (bully && PugilistPFHuntBreath(ai)) return false;
    // Going all out replaces hasBreathToPunch but not the two reserves.
    return (hasBreathToPunch(ai) || allOut) && staminaToSpare(ai, 6) && enduranceToSpare(ai, 0.05);
}
