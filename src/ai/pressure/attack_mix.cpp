/*
 * Decides which attack a pressing fighter throws and builds its punches. The mix weighs a flurry,
 * a haymaker and mid-range work against each other, sets the usual gap, then hands over to one
 * branch, which may replace that gap. Two other entries have their own triggers: a haymaker timed
 * to your step or your rhythm, and a combination from range. They share `ai.pug`, where
 * `flurryCool` spaces the attacks, `pfBreakNext` passes a builder's finding to the code that
 * throws, and the last two picks and the worth of each offence shape later choices.
 */
#include "ai/pressure/attack_mix.h"

#include "ai/family.h"
#include "ai/pressure/bully_rounds.h"
#include "ai/pressure/craft.h"
#include "ai/pressure/early_ko.h"
#include "ai/pressure/hunts.h"
#include "ai/pressure/intensity.h"
#include "ai/pressure/power_shots.h"
#include "ai/pressure/reach.h"
#include "ai/punching/combo_pick.h"
#include "ai/punching/combo_run.h"
#include "ai/ring/moves.h"
#include "ai/ring/ropes.h"
#include "ai/rules/fight_rules.h"
#include "ai/words.h"

using namespace pressure;

static double bodyChance(const Mind& ai) {
    return PugilistPFKO(ai) ? ai.plan.pfBody : ai.plan.bodyChance;
}

static bool mayLoadUp(Mind& ai, double distance) {
    return PugilistPFHayLegs(ai) && PugilistPFPowerOK(ai, distance);
}

// ---- The flurry ----

namespace {
// `most` is a budget for one flurry and is used up as haymakers are placed, so high odds alone
// can't fill the flurry with them.
struct Haymakers {
    double odds;  // for each punch but a jab
    int most;
};
}  // namespace

static int flurryLength(Mind& ai, bool lit) {
    const PlanRecord& plan = ai.plan;
    const int punches = lit ? chance.between(plan.flurryMin, plan.flurryMax)
                            : chance.between(plan.fadeFlurryMin, plan.fadeFlurryMax);
    // `trapFlurryMin` is optional, and without it a trapped opponent makes no difference to the
    // length.
    if (!PugilistPFStyle(ai) || !plan.trapFlurryMin || !PugilistPFYouTrapped(ai)) return punches;
    const int least = PugilistPFYouCornered(ai) ? plan.cornerFlurryMin : *plan.trapFlurryMin;
    // The larger of two draws, so trapping you can lengthen a flurry but never shorten it.
    return std::max(punches, chance.between(least, plan.trapFlurryMax));
}

static Haymakers flurryHaymakers(Mind& ai, double distance, bool lit, bool youShell) {
    const PlanRecord& plan = ai.plan;
    Haymakers big{lit ? plan.hayChance : plan.fadeHay, plan.hayMax};
    if (youShell) big.odds = std::max(big.odds, plan.hayGuard);
    if (PugilistPFOppHurt(ai)) big.odds = std::max(big.odds, plan.hayHurt);
    // Close in, a knockout hunt replaces the limit on haymakers as well as raising the odds, while
    // a shell or a hurt opponent above raises only the odds.
    if (PugilistPFKO(ai) && num::le(distance, plan.closeRange + 2))
        big = {std::max(big.odds, plan.koInsideHay), plan.koHayMax};
    if (ai.pug.bLast) big = {std::max(big.odds, plan.bLastHay), std::max(big.most, plan.koHayMax)};
    // This has to come last: it overrides every raise above when his legs or the distance rule out
    // a big punch.
    if (!mayLoadUp(ai, distance)) big.odds = 0;
    return big;
}

static AttackType flurryPunchAfter(bool left) {
    // Hands alternate. The hook is listed twice, so it comes in two of four draws.
    return left ? chance.oneOf({rightHook, rightHook, rightUppercut, straight})
                : hookOrUppercut(true);
}

static AttackType aimedAtArm(const Mind& ai, AttackType punch, ChasedArm arm) {
    const bool left = arm == ChasedArm::left;
    const bool wrongHand = arm != ChasedArm::none && isLeft(punch) != left;
    // When he is after one arm, a punch from the other hand may be swapped for a hook or uppercut
    // from the matching one, even if that repeats a hand.
    return wrongHand && roll(ai.plan.bArmHand) ? hookOrUppercut(left) : punch;
}

Combo PugilistPFFlurry(Mind& ai, double distance) {
    const bool lit = PugilistPFLit(ai);
    const int punches = flurryLength(ai, lit);
    const ChasedArm arm = PugilistPFArmChase(ai);
    // A guard counts as a shell only when it is up now and has been for at least `shellFrames`.
    const bool youShell = ai.you.blocking && ai.pug.oppGuardFrames >= ai.plan.shellFrames;
    Haymakers big = flurryHaymakers(ai, distance, lit, youShell);

    Combo flurry;
    bool lastWasLeft = roll(0.5);
    for (int count = 0; count < punches; ++count) {
        // Only the first punch can be a reaching one, since the rest are thrown as if he were
        // already close.
        const bool reaches = count == 0 && num::gt(distance, ai.plan.closeRange + 2);
        const AttackType punch =
            reaches ? chance.oneOf({jab, jab, straight}) : flurryPunchAfter(lastWasLeft);
        ComboStep step{aimedAtArm(ai, punch, arm), bodyWith(bodyChance(ai))};
        // The roll comes before the budget test, so it is drawn even when no haymakers are left.
        // Swapping them would change the sequence of random draws.
        if (step.type != jab && roll(big.odds) && big.most > 0) {
            step.flag = Blow::haymaker;
            --big.most;
        }
        flurry.push_back(step);
        // Read from the finished step, because the arm swap may have changed the hand.
        lastWasLeft = isLeft(step.type);
    }
    // `flurries` reads this to decide whether the rhythm may be broken up, so it must be set on
    // every call.
    ai.pug.pfBreakNext = youShell || arm != ChasedArm::none;
    return flurry;
}

// ---- From half a step out ----

// clang-format off
constexpr Combo midRangeCombos[] = {
    {{jab},      {straight},      {jab},           {straight}},
    {{jab},      {straight},      {jab},           {straight},  {jab},      {straight}},
    {{jab},      {straight},      {leftHook}},
    {{jab},      {straight},      {leftHook},      {straight}},
    {{jab},      {straight},      {leftHook},      {rightHook}},
    {{jab},      {straight},      {rightUppercut}},
    {{jab},      {jab},           {straight}},
    {{jab},      {straight},      {leftUppercut},  {straight}},
    {{jab},      {rightUppercut}, {leftHook},      {straight}},
    {{straight}, {leftHook},      {straight}},
    {{jab},      {straight},      {jab},           {straight},  {leftHook}, {straight}},
    {{leftHook}, {straight},      {leftHook}},
    {{jab},      {straight},      {leftHook},      {rightHook}, {leftHook}, {straight}},
    {{jab},      {straight},      {rightUppercut}, {leftHook}},
    {{jab},      {straight},      {leftHook},      {straight},  {jab}},
    {{jab},      {jab},           {straight},      {leftHook}},
};
// clang-format on

Combo PugilistPFMidCombo(Mind& ai) {
    Combo combo = chance.oneOf(midRangeCombos);
    // Each combination in the table has a punch other than a jab, so this ends up on a real power
    // punch. For jab, straight, left hook, straight, jab it is 3, the second straight.
    int lastPower = 0;
    for (int index = 0; index < combo.size(); ++index) {
        if (combo[index].type == jab) continue;
        // Half the usual chance, and jabs keep their level.
        combo[index].level = bodyWith(bodyChance(ai) / 2);
        lastPower = index;
    }
    if (mayLoadUp(ai, ai.d) && roll(PugilistPFLit(ai) ? ai.plan.hayChance * 1.5 : ai.plan.fadeHay))
        combo[lastPower].flag = Blow::haymaker;
    ai.pug.pfBreakNext = false;
    return PugilistOffBeat(ai, combo);
}

// ---- The mix ----

static double haymakerWeight(Mind& ai, bool lit) {
    if (!mayLoadUp(ai, ai.d)) return 0;
    // With `mixHay` at 1, not lit, and a trap boost of 2 on a trapped opponent, the weight is
    // 0.66.
    return ai.plan.mixHay * (lit ? 1 : 0.33) *
           (PugilistPFYouTrapped(ai) ? ai.plan.powerTrapBoost : 1) *
           (ai.pug.bLast ? ai.plan.bLastMix : 1);
}

// He seldom does the same thing twice.
static PFAttack pickAttack(Mind& ai, bool lit, bool outside) {
    PugilistState& pug = ai.pug;
    PerKind<PFAttack, 3> weights;
    weights[PFAttack::flurry] = ai.plan.mixInside * (outside ? 0.6 : 1);
    weights[PFAttack::haymaker] = haymakerWeight(ai, lit);
    weights[PFAttack::midRange] = ai.plan.mixOut * (outside ? 1.3 : 1);
    // Both cuts can fall on the same kind. From outside, with `mixInside` 1 and `mixRepeat` 0.5, a
    // flurry thrown twice running weighs 0.6 * 0.5 * 0.6 = 0.18.
    if (pug.pfLast != PFAttack::none) weights[pug.pfLast] *= ai.plan.mixRepeat;
    if (pug.pfLast2 != PFAttack::none) weights[pug.pfLast2] *= 0.6;
    // Moved along before `pfLast` is overwritten, or both would hold the new pick.
    pug.pfLast2 = pug.pfLast;
    return pug.pfLast = PFAttack(PugilistPick(weights));
}

static Combo haymakerWithHooks(bool outside) {
    const AttackType lead = outside ? straight : chance.oneOf({rightHook, leftHook, rightUppercut});
    Combo combo = {haymakerOf(lead, bodyWith(0.25))};
    // The lead plus one to three more gives two to four punches, each from the opposite hand to
    // the one before.
    for (int more = chance.between(1, 3); more > 0; --more) {
        const AttackType punch = isLeft(combo.back().type)
                                     ? chance.oneOf({rightHook, rightUppercut})
                                     : hookOrUppercut(true);
        combo.push_back({punch, bodyWith(0.4)});
    }
    return combo;
}

static bool loadsUp(Mind& ai, bool outside) {
    if (!PugilistPFBully(ai)) {
        // Without a power shot to throw he falls back on a flurry and keeps the gap the mix has
        // set; a power shot shortens it to about 12.
        if (!PugilistPFPowerShot(ai)) return comboTaken(ai, PugilistPFFlurry(ai));
        ai.pug.flurryCool = PugilistSkVary(ai, 12);
        return true;
    }
    if (PugilistOverhand(ai)) return true;
    ai.pug.pfBreakNext = false;
    return comboTaken(ai, haymakerWithHooks(outside));
}

static bool throwsFromMidRange(Mind& ai, bool outside) {
    if (outside) return comboTaken(ai, PugilistPFMidCombo(ai));
    // Already close, he throws nothing yet: he starts the mid-range spell and clears the gap the
    // mix has just set. It still returns true, because the choice has been carried out.
    ai.pug.pfMid = ai.plan.midFrames;
    ai.pug.flurryCool = 0;
    return true;
}

static bool flurries(Mind& ai) {
    const bool trapped = PugilistPFStyle(ai) && ai.plan.trapGapMin && PugilistPFYouTrapped(ai);
    // Built first, because building it sets `pfBreakNext`, which the next line reads.
    const Combo flurry = PugilistPFFlurry(ai);
    return comboTaken(ai, trapped && !ai.pug.pfBreakNext ? PugilistOffBeat(ai, flurry) : flurry);
}

bool PugilistPFMix(Mind& ai, bool lit) {
    const bool outside = !within(ai, ai.plan.closeRange);
    const PFAttack attack = pickAttack(ai, lit, outside);
    // Set before the branches, since two of them may overwrite it.
    ai.pug.flurryCool = flurryGap(ai, lit);
    if (attack == PFAttack::haymaker) return loadsUp(ai, outside);
    if (attack == PFAttack::midRange) return throwsFromMidRange(ai, outside);
    return flurries(ai);
}

// ---- The timed haymaker ----

static bool youStepIntoIt(const Mind& ai) {
    // You must be closing from just beyond his range, so that your own step brings you onto the
    // punch.
    return num::gt(yourStepIn(ai), 0.3) && !within(ai, ai.plan.punchRange) &&
           within(ai, ai.plan.punchRange + ai.plan.timeHayLead);
}

// By your rhythm it is twelve frames away, give or take three.
static bool yourPunchIsDue(const Mind& ai) {
    return youAreDue(ai, 15, -9) && within(ai, ai.plan.punchRange);
}

bool PugilistPFTimeHay(Mind& ai) {
    PugilistState& pug = ai.pug;
    const PlanRecord& plan = ai.plan;
    if (pug.pfTimeCool > 0 || !handsAreFree(ai) || !onLine(ai, 4) || !PugilistPFHayLegs(ai) ||
        !PugilistPFCanThrow(ai) || !PugilistPFPowerOK(ai, ai.d))
        return false;
    if (!youStepIntoIt(ai) && !yourPunchIsDue(ai)) return false;

    // The cooldown starts before the odds are rolled, so a passed-up chance is spent and isn't
    // rolled again next frame.
    pug.pfTimeCool = pug.bLast ? plan.bLastTimeGap : plan.timeHayGap;
    // A short wait stands in for the full gap until a power shot is really thrown, when the longer
    // one is set below.
    if (PugilistDrovik(ai)) pug.pfTimeCool = PugilistVary(40);
    const double usualOdds = PugilistPFLit(ai) ? plan.timeHay : plan.fadeTimeHay;
    if (!roll(pug.bLast ? 0.4 : usualOdds)) return false;

    if (PugilistPFBully(ai)) {
        PugilistStartCombo(ai, {haymakerOf(straight), {leftHook}, {rightHook, Level::body}});
        pug.flurryCool = flurryGap(ai);
        return true;
    }
    if (!PugilistPFPowerShot(ai)) return false;
    if (PugilistDrovik(ai)) pug.pfTimeCool = PugilistVary(plan.timeHayGap);
    pug.flurryCool = PugilistSkVary(ai, 12);
    return true;
}

// ---- From range ----

void PugilistPFModeTrack(Mind& ai, PFOffence offence) {
    PugilistState& pug = ai.pug;
    // The spell that is ending is judged against the totals from its start, so this must run
    // before they are overwritten.
    if (pug.pfModeOn != PFOffence::none)
        judgeSpell(ai, pug.pfModeLearn[pug.pfModeOn], pug.pfModeL0, pug.pfModeT0);
    pug.pfModeOn = offence;
    pug.pfModeL0 = pug.pfLandTot;
    pug.pfModeT0 = pug.pfTakeTot;
}

static bool holdsBack(const Mind& ai) {
    return !isFreshBully(ai) || ai.pug.pfIntent == PFIntent::reset || isSettling(ai);
}

static bool isFreeToBoxFromRange(Mind& ai) {
    const PugilistState& pug = ai.pug;
    return !pug.combo && isFree(ai.me) && !isRocked(ai.me) && !holdsBack(ai) && PugilistPFGap(ai) &&
           onLine(ai, 4) && !PugilistPFBloodHunting(ai) && !pug.pfStillKO && !pug.cgOn &&
           !PugilistBullyLastBreath(ai);
}

static bool prefersRange(const Mind& ai) {
    const auto& worth = ai.pug.pfModeLearn;
    // A lead of 0.5 for range gives 0.7, and a lead of 1 is held to 0.85. The limits leave both
    // ways some chance, so neither stops being tried.
    return roll(
        num::clamp(0.5 + 0.4 * (worth[PFOffence::range] - worth[PFOffence::inside]), 0.15, 0.85));
}

bool PugilistPFRangeCombo(Mind& ai) {
    PugilistState& pug = ai.pug;
    if (!PugilistPFBully(ai) || PugilistMarnuStart(ai) || !hasRingFloor() ||
        !isFreeToBoxFromRange(ai))
        return false;
    if (before(ai, pug.pfRangeCool) || before(ai, pug.pfGoInUntil) ||
        closerThan(ai, ai.plan.closeRange + 4) || !punchGetsThere(ai, jab, false) ||
        !PugilistPFCanThrow(ai))
        return false;
    if (!prefersRange(ai)) {
        // Having chosen to go in, he sticks to it for about 90 frames instead of rolling again
        // each frame.
        pug.pfGoInUntil = fromNow(ai, PugilistVary(90));
        return false;
    }

    const bool peak = PugilistBullyPeak(ai.match.currentRound);
    Combo combo = PugilistLevelCombo(ai, true);
    // Keeps two punches plus a weighted pick. Peak rounds put more weight on the later entries, so
    // longer combinations come more often.
    combo.keepFirst(
        2 + (peak ? PugilistPick({0.25, 0.3, 0.25, 0.2}) : PugilistPick({0.3, 0.4, 0.2, 0.1})));
    // Raised only for this one call and lowered whether or not the combination went, so it can't
    // mark a later attack.
    pug.pfRangeNext = true;
    const bool went = comboWent(ai, combo);
    pug.pfRangeNext = false;
    if (!went) return false;
    // The cooldown and the new spell begin only once the combination has gone, so a refused one
    // costs nothing.
    pug.pfRangeCool = fromNow(ai, peak ? chance.between(45, 75) : chance.between(70, 110));
    PugilistPFModeTrack(ai, PFOffence::range);
    return true;
}
