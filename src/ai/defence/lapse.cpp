/*
 * Decides when his guard drops for a moment: the tracker draws a chance and stores an end clock,
 * and PugilistOpeningApply clears his block flag until that clock. Both bookkeepers run before any
 * test, because a call skipped by a short circuit would miss a change of state.
 */
#include "ai/defence/lapse.h"

#include <algorithm>

#include "ai/hooks.h"
#include "ai/knowledge/habits.h"
#include "ai/plans/identity.h"
#include "ai/words.h"

// Keeps books. True once, ten frames after the last of two punches or more.
static bool hasFinishedCombination(Mind& ai) {
    PugilistState& pug = ai.pug;
    const bool attacking = isPunching(ai.me) || ai.me.state == BoxerState::overhand;
    // If his last punch ended at clock 100, one that starts at 109 adds to the count, and one at
    // 110 sets it back to 1.
    const bool followsOn = pug.opPending && since(ai, pug.opEnd) < 10;
    if (attacking && !pug.opWasAttack) pug.opCount = followsOn ? pug.opCount + 1 : 1;
    if (!attacking && pug.opWasAttack) {
        pug.opPending = true;
        pug.opEnd = pug.clock;
    }
    pug.opWasAttack = attacking;
    if (attacking) pug.opPending = false;
    if (!pug.opPending || since(ai, pug.opEnd) < 10) return false;
    pug.opPending = false;
    return pug.opCount >= 2;
}

// Keeps books.
static bool hasSteppedIntoRange(Mind& ai) {
    const bool wasFar = ai.pug.opWasFar;
    ai.pug.opWasFar = !within(ai, PugilistOppReach(ai) + 6);
    return wasFar && !ai.pug.opWasFar && num::gt(ai.me.hspd * toward(ai), 0.3);
}

// Dull, tired and eager men forget their hands.
static double carelessness(Mind& ai) {
    return num::lerp(1.3, 0.6, smarts(ai)) * (1 + 0.8 * (1 - share01(staminaShare(ai.me)))) *
           num::lerp(0.8, 1.2, PugilistPFTemperament(ai).aggr);
}

void PugilistOpeningTrack(Mind& ai) {
    if (!ai.hasPlan) return;
    const bool finished = hasFinishedCombination(ai);
    const bool steppedIn = hasSteppedIntoRange(ai);
    if ((!finished && !steppedIn) || before(ai, ai.pug.openUntil)) return;
    // After a combination, smarts 0, no stamina and aggr 1 give 0.2 x 1.3 x 1.8 x 1.2 = 0.56.
    if (roll(std::min((finished ? 0.2 : 0.12) * carelessness(ai), 0.7)))
        ai.pug.openUntil = fromNow(ai, chance.between(8, 16));
}

// He doesn't let go of a punch that he is catching.
void PugilistOpeningApply(pBoxer& boxer) {
    const std::optional<Mind> ai = mindOf(boxer);
    if (ai && before(*ai, ai->pug.openUntil) && !isThrowing(ai->you, ai->pug.catchID))
        boxer.blocking = false;
}
