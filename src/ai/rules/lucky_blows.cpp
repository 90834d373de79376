// What the punches of a driven boxer do beyond anybody else's. Most of it is the bully's: he may
// end a bout at any time. The fight asks through ai/hooks.h.

#include <algorithm>

#include "activities/sparring_gate.h"
#include "ai/family.h"
#include "ai/hooks.h"
#include "ai/pressure/early_ko.h"
#include "ai/pressure/situations.h"
#include "ai/rules/perks.h"
#include "ai/words.h"

// Empty both for a boxer without a driven mind and for one of another style, so callers need a
// single test.
static std::optional<Mind> drivenBully(pBoxer& boxer) {
    std::optional<Mind> ai = drivenMind(boxer);
    return ai && PugilistPFStyle(*ai) ? ai : std::nullopt;
}

// Nobody gets lucky in the gym.
static std::optional<Mind> luckyBully(pBoxer& boxer) {
    return SparActive() ? std::nullopt : drivenBully(boxer);
}

static bool PugilistBullyKOWindow(const Mind& ai) {
    return PugilistPFStyle(ai) && PugilistPFKO(ai);
}

// ---- Damage ----

double PugilistDurable(pBoxer& struck) {
    const std::optional<Mind> ai = drivenMind(struck);
    // The two factors don't multiply; the lower one counts. With 0.9 in the plan and a perk of
    // 0.8, the result is 0.8.
    return ai ? std::min(ai->plan.durable, PugilistPFPerk(struck, &PlanRecord::perkDurable)) : 1;
}

double PugilistBullyJab(pBoxer& boxer) {
    const std::optional<Mind> ai = drivenMind(boxer);
    return ai && boxer.attackType == jab && PugilistBullyKOWindow(*ai) ? ai->plan.koJab : 1;
}

double PugilistHayPower(pBoxer& boxer, bool haymaker) {
    const std::optional<Mind> ai = drivenBully(boxer);
    return ai && haymaker ? ai->plan.hayPower : 1;
}

double PugilistHeadInjuryScale(pBoxer& boxer) { return PugilistActive(boxer) ? 0.6 : 1; }
double PugilistFaceDamageScale(pBoxer& boxer) { return PugilistActive(boxer) ? 0.75 : 1; }

// ---- Rocks ----

bool PugilistLuckyRock(pBoxer& boxer, AttackType attackType) {
    const std::optional<Mind> ai = luckyBully(boxer);
    if (!ai || attackType == jab) return false;
    // The knockout window comes first, so inside it the late rounds at close quarters make no
    // difference.
    if (PugilistBullyKOWindow(*ai)) return onceIn(ai->plan.koRockLucky);
    const bool lateInside = boxer.inFighting && ai->match.currentRound >= 6 && roundsLeft(*ai) <= 3;
    return onceIn(lateInside ? ai->plan.lateInsideRock : ai->plan.rockLucky);
}

// In some bouts one plain hook or uppercut of a fast starter does it.
bool PugilistEarlyKOPlainRock(pBoxer& boxer, AttackType attackType) {
    std::optional<Mind> ai = drivenMind(boxer);
    const bool bentArm = attackType >= leftHook && attackType <= rightUppercut;
    if (!ai || !bentArm || !PugilistMarnuStart(*ai)) return false;
    PugilistState& pug = ai->pug;
    // Drawn once, at the first hook or uppercut that gets here, and kept in `pug` so that later
    // punches follow the same plan.
    if (!pug.ekoRockPlan) {
        pug.ekoRockPlan = roll(0.28);
        pug.ekoRockRound = chance.between(1, 3);
        pug.ekoRockSkip = chance.between(0, 3);
    }
    const int round = ai->match.currentRound;
    if (!*pug.ekoRockPlan || round < pug.ekoRockRound) return false;
    // The skips count in the chosen round alone. With round 2 and two skips, the third bent-arm
    // punch of round 2 rocks him; if round 2 passes without it, the first one of round 3 does.
    if (round == pug.ekoRockRound && pug.ekoRockSkip > 0) {
        --pug.ekoRockSkip;
        return false;
    }
    // Set to false rather than emptied, since an empty plan would be drawn again and could give a
    // second rock.
    pug.ekoRockPlan = false;
    return true;
}

// ---- Knockdowns ----

static bool swingsForTheFences(Mind& ai) {
    return PugilistPFDesperate(ai) || ai.pug.bLast || PugilistMarnuStart(ai);
}

double PugilistDropBoost(pBoxer& boxer, bool counter, bool haymaker) {
    const std::optional<Mind> ai = luckyBully(boxer);
    // A haymaker that is also a counter gets the larger of the two boosts, not their product: 1.2
    // and 1.5 give 1.5.
    return ai ? std::max(counter ? ai->plan.dropCounter : 1, haymaker ? ai->plan.dropHay : 1) : 1;
}

bool PugilistLuckyDrop(pBoxer& boxer, bool counter, bool haymaker) {
    std::optional<Mind> ai = luckyBully(boxer);
    if (!ai || (!counter && !haymaker)) return false;
    // Desperation is asked before the knockout window, so its odds win when both hold.
    if (swingsForTheFences(*ai)) return onceIn(ai->plan.desperateDrop);
    return onceIn(PugilistBullyKOWindow(*ai) ? ai->plan.koDropLucky : ai->plan.dropLucky);
}

bool PugilistFlashKO(pBoxer& boxer, AttackType attackType, bool counter, bool haymaker) {
    std::optional<Mind> ai = luckyBully(boxer);
    // Stricter than PugilistLuckyDrop: a jab thrown as a counter may drop a man there, but can't
    // end the bout here.
    if (!ai || (!counter && !haymaker) || attackType == jab) return false;
    return onceIn(swingsForTheFences(*ai) ? ai->plan.desperateFlash : ai->plan.flashKO);
}

bool PugilistFlashFight(pBoxer& boxer, bool haymaker) {
    const std::optional<Mind> ai = luckyBully(boxer);
    // The flag alone does nothing; it takes a haymaker to cash it in.
    return ai && haymaker && ai->pug.flashFight;
}
