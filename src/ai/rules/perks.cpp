/*
 * Works out the factors and chances that a driven boxer's style gives him: perks that fade after
 * the knockout window, softer arm injuries, stamina found late in a bout, and a slick man's
 * weakening chin. A boxer without a driven mind gets the neutral answer, 1, 0 or false, so callers
 * can apply the result unasked. The arm rules depend on order: PugilistArmTrack notes the injuries
 * before a blow, and PugilistPFArmGuard afterwards measures against that note.
 */
#include "ai/rules/perks.h"

#include <algorithm>

#include "activities/sparring_gate.h"
#include "ai/family.h"
#include "ai/hooks.h"
#include "ai/knowledge/mode.h"
#include "ai/rules/injuries.h"
#include "ai/words.h"

// ---- The knockout window, and what is left of it afterwards ----

double PugilistPFFade(Mind& ai) {
    if (!PugilistPF(ai) || ai.plan.koRounds <= 0) return 0;
    const double roundsAfter = ai.match.currentRound - ai.plan.koRounds;
    // With `koRounds` 3 and `perkFadeRounds` 2, it gives 1 up to round 3, then two thirds, one
    // third, and 0 from round 6. The added 1 also keeps the divisor from being zero when there are
    // no fade rounds.
    return share01(1 - roundsAfter / (ai.plan.perkFadeRounds + 1));
}

// At a fade of 0 the perk is gone and the factor is 1; halfway, a perk of 0.5 counts as 0.75.
double fadedPerk(Mind& ai, double perk) { return num::lerp(1, perk, PugilistPFFade(ai)); }

double PugilistPFPerk(pBoxer& boxer, std::optional<double> PlanRecord::*perk) {
    std::optional<Mind> ai = drivenMind(boxer);
    if (!ai || !(ai->plan.*perk)) return 1;
    const bool ofStamina = perk == &PlanRecord::perkStamina;
    if (ofStamina && num::lt(PugilistBloodShare(boxer), 1)) return 1;  // the hunt has its own price
    const double factor = *(ai->plan.*perk);
    if (PugilistPFKO(*ai)) return factor;
    // After the window stamina and durability wear off by degrees, while the other perks stop at
    // once.
    return ofStamina || perk == &PlanRecord::perkDurable ? fadedPerk(*ai, factor) : 1;
}

double PugilistPFPerk(pBoxer& boxer, PFPerk perk) {
    switch (perk) {
        case PFPerk::damage: return PugilistPFPerk(boxer, &PlanRecord::perkDamage);
        case PFPerk::stamina: return PugilistPFPerk(boxer, &PlanRecord::perkStamina);
        case PFPerk::injury: return PugilistPFPerk(boxer, &PlanRecord::perkInjury);
    }
    return 1;
}

// ---- His arms ----

void PugilistArmTrack(Mind& ai) {
    ai.pug.armPrevL = ai.me.injuryStatus.leftArm;
    ai.pug.armPrevR = ai.me.injuryStatus.rightArm;
}

static void softenInjury(double& arm, std::optional<double> before, double share) {
    // Shrinks what was added since the note, not the whole injury: from 20 to 30 with a share of
    // 0.8 leaves 28. Without a note nothing changes.
    if (before && num::gt(arm, *before)) arm = num::lerp(*before, arm, share);
}

// A boxer takes a punch on the arm better than a brawler; a bully in his window doesn't feel it.
void PugilistPFArmGuard(pBoxer& boxer) {
    std::optional<Mind> ai = drivenMind(boxer);
    if (!ai) return;
    Injuries& hurt = boxer.injuryStatus;
    if (PugilistSkDef(*ai)) {
        const double share = PugilistSlickStyle(*ai) ? 0.8 : 0.9;
        softenInjury(hurt.leftArm, ai->pug.armPrevL, share);
        softenInjury(hurt.rightArm, ai->pug.armPrevR, share);
        // Noted again after softening, or the next call would shrink the same injury once more.
        PugilistArmTrack(*ai);
    }
    // A factor of exactly 1 means that no injury perk is at work, so the arms keep what they have
    // taken.
    if (PugilistPFPerk(boxer, PFPerk::injury) == 1) return;
    hurt.leftArm = std::min(hurt.leftArm, ai->pug.armL0);
    hurt.rightArm = std::min(hurt.rightArm, ai->pug.armR0);
}

// ---- His breath ----

namespace {
// Long-term stamina that a break gives back.
struct SecondWind {
    double cap;                 // it takes him no higher
    double fullFrom, fullUpTo;  // after an easy round
    double least;               // after a hard one
};
}  // namespace

static std::optional<SecondWind> secondWindOf(const Mind& ai) {
    // The first match wins, so a man who fits several gets the values of the topmost.
    if (PugilistDrovik(ai)) return SecondWind{60, 8, 10, 2.5};
    if (PugilistPFStyle(ai)) return SecondWind{50, 6, 8, 2};
    if (PugilistSlickStyle(ai)) return SecondWind{50, 5, 7, 2};
    return {};
}

// In the last third of some bouts, a spent man whose corner has no water left finds something.
double PugilistLateRecovery(pBoxer& boxer) {
    std::optional<Mind> ai = drivenMind(boxer);
    if (!ai) return 0;
    PugilistState& pug = ai->pug;
    // The worse of the two decides: `lrBody` 6 and `lrWaste` 2 make 0.5. Both are cleared before
    // any of the returns below, so that each break judges its own round.
    const double hardRound = share01(std::max(pug.lrBody / 12.0, pug.lrWaste / 8));
    pug.lrBody = 0;
    pug.lrWaste = 0;
    const std::optional<SecondWind> wind = secondWindOf(*ai);
    if (!wind || PugilistWaterLeft(*ai)) return 0;

    // In a bout of 12 rounds this holds from round 8.
    const bool late = 3 * ai->match.currentRound >= 2 * PugilistRounds();
    // Once on, it stays on: climbing back over 45 doesn't end it, though the cap still stops the
    // gain.
    if (late && num::lt(boxer.maxStamina, 45) && pug.lrAllowed) pug.lrOn = true;
    if (!pug.lrOn || num::ge(boxer.maxStamina, wind->cap)) return 0;
    const double full = chance.real(wind->fullFrom, wind->fullUpTo);
    // The cap limits the gain too: at 49 with a cap of 50 he gets 1 at most.
    return std::min(num::lerp(full, wind->least, hardRound), wind->cap - boxer.maxStamina);
}

double PugilistSlipShare(pBoxer& boxer) {
    const std::optional<Mind> ai = drivenMind(boxer);
    if (!ai) return 1;
    if (PugilistSlickStyle(*ai)) return 0.5;
    return PugilistPFBully(*ai) && ai->match.currentRound >= 3 ? 0.6 : 1;
}

double PugilistTaxShare(pBoxer& boxer) {
    const std::optional<Mind> ai = drivenMind(boxer);
    return ai && PugilistDrovik(*ai) ? 0.6 : 1;
}

// ---- A slick man's chin goes late in a bout ----

constexpr int firstChinRound = 7;

// A bully of the computer's has lucky blows of his own.
static bool findsSlickChin(pBoxer& struck, pBoxer& puncher, AttackType attackType) {
    const std::optional<Mind> victim = drivenMind(struck), attacker = drivenMind(puncher);
    return attackType != jab && victim && PugilistSlickStyle(*victim) &&
           victim->match.currentRound >= firstChinRound &&
           !(attacker && PugilistPFStyle(*attacker));
}

bool PugilistSlickChin(pBoxer& struck, pBoxer& puncher, AttackType attackType, bool head) {
    constexpr std::array<double, 6> oneInByRound = {150, 130, 115, 100, 90, 80};
    // findsSlickChin has to pass first: it rules out rounds before the seventh, for which the
    // index below would be negative and wrap round to a huge number.
    if (!head || !findsSlickChin(struck, puncher, attackType) ||
        PugilistPFPerk(puncher, PFPerk::damage) != 1)
        return false;
    const int round = Mind(struck).match.currentRound;
    // Round 9 gives one in 115. Caught while punching he is at 57.5, and with stamina under 50 as
    // well at 43.125, rounded to 43. From round 12 on the last entry serves.
    double punches =
        oneInByRound[std::min<std::size_t>(round - firstChinRound, oneInByRound.size() - 1)];
    if (isPunching(struck)) punches /= 2;
    if (num::lt(struck.maxStamina, 50)) punches *= 0.75;
    return onceIn(int(num::round(punches)));
}

bool PugilistSlickChinDrop(pBoxer& struck, pBoxer& puncher, AttackType attackType) {
    // Being caught in the middle of his own punch is a condition here, whereas in
    // PugilistSlickChin it merely doubles the chance.
    return !SparActive() && findsSlickChin(struck, puncher, attackType) && isPunching(struck) &&
           num::le(struck.hitpoints, 20) && onceIn(60);
}
