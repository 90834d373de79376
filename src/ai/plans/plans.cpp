// The plans, each as what it changes of another.

#include "ai/knowledge/mode.h"
#include "ai/plans/plan.h"
#include "ai/state.h"
#include "data/cast.h"
#include "data/roster.h"
#include "fight/boxer.h"

// clang-format off

// He has none of a pressure fighter's gifts: of those figures, what a rule may ask of him is nil.
static constexpr PlanRecord slickPlan() {
    // A fresh record is not neutral: it holds the defaults of the key structs, which in
    // pressure_keys.h are the bully's. So each pressing figure has to be cancelled by hand here,
    // and a new one added there reaches this plan until it is too.
    PlanRecord p;
    p.koRounds = 0;                p.koDefRounds = 0;             p.perkFadeRounds = 0;
    // `{}` empties an optional figure, which tells a rule that the plan has none. That differs
    // from 0, which would be a figure, and for a damage factor a drastic one. Plain factors such
    // as `koJab` get 1 instead.
    p.perkDamage = {};             p.perkDurable = {};            p.perkInjury = {};
    p.perkStamina = {};            p.perkDrain = {};              p.koJab = 1;
    p.dropLucky = 0;               p.koDropLucky = 0;             p.desperateDrop = 0;
    p.rockLucky = 0;               p.koRockLucky = 0;             p.lateInsideRock = 0;
    // From round 99 up to round 0 is a span that no round can be in, so the stepping up never
    // starts.
    p.flashKO = 0;                 p.desperateFlash = 0;          p.stepUpFrom = 99;
    p.stepUpTo = 0;                p.desperateMax = 0;            p.desperateBehind = 99;
    p.patientRecover = 0.75;       p.cautiousMult = 1.5;          p.bloodStamina = 1;
    p.bloodFull = 2;               p.bloodStop = 0;               p.bloodStopTemper = 0;
    p.bloodStopAhead = 0;          p.wearFrom = 0;                p.wearSpan = 1;
    p.wearLead = 1;                p.wearBody = 0;                p.comboCap = 3;
    p.insideLens = {};             p.insideFirstMax = 2;          p.trapFlurryMin = {};
    p.trapGapMin = {};             p.bArmChase = {};              p.quickGuard = 0;
    p.quickGuardLate = 0;          p.jabBob = 0;
    return p;
}

// Stands close, never backs out, and slips rather than leans.
static constexpr PlanRecord bullyPlan() {
    // No figure of pressure_keys.h is set here, since its defaults are already this man's.
    // Changing a default there changes him, and also each plan that doesn't set the figure itself.
    PlanRecord p;
    p.pressure = true;             p.bully = true;                p.hurtWalkIn = true;
    // The band is only 2 wide, against 8 for the balanced man. `PugilistPlanFit` moves both ends
    // alike, so it keeps its width.
    p.rangeOut = 30;               p.rangeIn = 28;                p.dashFeint = 0;
    p.studyRounds = 0;             p.lineMid = 0.5;               p.lineLate = 0.45;
    p.linePush = 0.35;             p.resetStamina = 0.25;         p.slipStaminaMin = 0.25;
    p.comboStaminaMin = 0.1;       p.guardHoldFrames = 14;        p.guardCounterChance = 0.65;
    p.readSlip = 5;                p.readBlock = 2.5;             p.readDashOut = 0;
    p.readLean = 0;                p.lateDashOut = 0;             p.lateLean = 0;
    p.counterChance = 0.75;        p.pinSlip = 1;                 p.pinLateSlip = 0.3;
    p.trapLateSlip = 0.3;          p.stepsFight = 0;
    return p;
}

// Boxes like the slick man and presses like a milder bully.
static constexpr PlanRecord balancedPlan() {
    PlanRecord p;
    p.adaptive = true;             p.overhandCounter = 0.35;      p.pressStaminaMin = 0.45;
    p.lateRounds = 4;              p.wayInOneTwo = 0.35;          p.wayInDouble = 0.3;
    p.rangeOut = 48;               p.rangeIn = 40;                p.studyRounds = 1;
    p.guardCounterChance = 0.75;   p.readSlip = 2.5;              p.readBlock = 3;
    // 0 means no knockout window, but the `perk` figures keep their defaults here, unlike the
    // slick man's, which are emptied.
    p.readLean = 3;                p.counterChance = 0.85;        p.koRounds = 0;
    p.koDefRounds = 0;             p.koFloor = 40;                p.koInsideHay = 0;
    p.bloodStamina = 1;            p.entryJab = 0.75;             p.wayInJabGap = 30;
    p.pfHold = 34;                 p.flurryMin = 2;               p.flurryMax = 4;
    p.flurryGapMin = 30;           p.flurryGapMax = 60;           p.fadeFlurryMin = 2;
    p.fadeFlurryMax = 3;           p.fadeGapMin = 50;             p.fadeGapMax = 90;
    p.mixInside = 1.1;             p.mixHay = 0.6;                p.mixOut = 0.9;
    // This takes the haymakers out of his flurries. The timed one stays at 0.35, and `slipHay`
    // keeps its default of 0.3.
    p.hayChance = 0;               p.hayGuard = 0;                p.hayHurt = 0;
    p.fadeHay = 0;                 p.timeHay = 0.35;              p.fadeTimeHay = 0.35;
    p.pushChance = 0.15;           p.pfClinchHits = 4;
    return p;
}

// The giant: blocks, counters, and throws few punches but heavy ones.
static constexpr PlanRecord glenmutPlan() {
    // A copy of the bully, so whatever isn't named below is the bully's, including `pressure` and
    // `hurtWalkIn`. Only the flag for the round reviews is taken back.
    PlanRecord p = bullyPlan();
    p.bully = false;               p.pressStaminaMin = 0.35;      p.wayInOneTwo = 0.3;
    p.wayInDouble = 0.25;          p.durable = 0.8;               p.powerClose = 4;
    p.powerTrapRoom = 55;          p.powerTrapBoost = 1.6;
    p.guardCounterChance = 0.9;    p.readSlip = 0.8;              p.readBlock = 4;
    p.counterChance = 0.95;        p.koRounds = 0;                p.koDefRounds = 0;
    p.koWeave = 0;                 p.koInsideHay = 0;             p.bloodStamina = 1;
    p.wayInJabGap = 22;            p.comboCap = 3;                p.comboCapFour = 0.1;
    // The weights are for one, two and three punches, and so go with a `comboCap` of 3; the
    // default has four weights for a cap of 4. Change them together.
    p.comboCapPinned = 4;          p.insideLens = LengthWeights{0.25, 0.4, 0.35};
    p.insideFirstMax = 2;          p.pfHold = 36;                 p.cutLead = 20;
    p.flurryMin = 1;               p.flurryMax = 3;               p.flurryGapMax = 85;
    p.fadeFlurryMin = 1;           p.fadeFlurryMax = 2;           p.fadeGapMin = 60;
    p.fadeGapMax = 100;            p.mixInside = 0.6;             p.mixHay = 1.3;
    p.mixOut = 0.7;                p.mixRepeat = 0.4;             p.hayChance = 0;
    p.hayGuard = 0;                p.hayHurt = 0;                 p.fadeHay = 0;
    p.timeHay = 0.6;               p.fadeTimeHay = 0.6;           p.timeHayGap = 110;
    p.weaveMin = 0;                p.weaveMax = 0;                p.pushGap = 150;
    p.pushChance = 0.45;
    return p;
}

// The giant with a bully's early rounds.
static constexpr PlanRecord bullyGlenmutPlan() {
    // Opens the window that the giant's plan had shut, but `koDefRounds` stays 0 and `bully` stays
    // false, so he gets the early rounds without the reviews.
    PlanRecord p = glenmutPlan();
    p.koFloor = 45;                p.koRounds = 3;                p.koHayMax = 1;
    p.perkStamina = 0.866;         p.perkDrain = 0.866;           p.bloodStamina = 0.5;
    p.hayChance = 0.15;            p.hayHurt = 0.4;               p.hayMax = 1;
    return p;
}

// Shorter flurries, more often, and more haymakers.
static constexpr PlanRecord bullyHeavyPlan() {
    PlanRecord p = bullyPlan();
    // Set here and not touched by `smartTwin`, so these three carry over to the thinking version,
    // while the flurry figures below do not.
    p.durable = 0.8;               p.koWeave = 0.01;              p.cutLead = 18;
    p.flurryMin = 2;               p.flurryMax = 5;               p.flurryGapMin = 25;
    p.flurryGapMax = 50;           p.mixHay = 0.67;               p.hayChance = 0.2;
    p.timeHay = 0.43;              p.weaveLit = 0.3;              p.pushChance = 0.45;
    return p;
}

// The same man, thinking.
static constexpr PlanRecord smartTwin(PlanRecord p) {
    // The plan comes in by value, so the one it is made from stays as it was. What is assigned
    // here wins over the base: the heavy bully's `hayChance` of 0.2 becomes 0.08.
    p.smart = true;                p.bFreshCombo = 0.5;           p.pfHold = 38;
    p.flurryMin = 3;               p.flurryMax = 5;               p.flurryGapMin = 35;
    p.flurryGapMax = 65;           p.fadeFlurryMin = 1;           p.fadeFlurryMax = 3;
    p.fadeGapMin = 50;             p.fadeGapMax = 90;             p.midMax = 4;
    p.hayChance = 0.08;            p.hayGuard = 0.15;             p.hayHurt = 0.45;
    p.fadeHay = 0.04;              p.hayMax = 1;                  p.koInsideHay = 0;
    p.koHayMax = 1;                p.powerClose = 4;              p.powerTrapRoom = 55;
    p.powerTrapBoost = 1.6;        p.mixInside = 0.7;             p.mixHay = 0.45;
    p.mixOut = 1.4;                p.mixRepeat = 0.35;            p.timeHay = 0.3;
    p.fadeTimeHay = 0.3;           p.timeHayGap = 180;            p.slipHay = 0.2;
    p.wayInJabGap = 24;            p.wayInOneTwo = 0.3;           p.wayInDouble = 0.3;
    p.weaveMax = 2;                p.weaveLit = 0.3;              p.pushChance = 0.25;
    // Higher than the bully's 0.1 and 0.25 for the last two, so he saves himself sooner.
    p.pressStaminaMin = 0.4;       p.comboStaminaMin = 0.3;       p.resetStamina = 0.35;
    p.bResetEnter = 0.42;          p.bResetHits = 4;              p.bResetOut = 0.65;
    p.bResetMax = 300;             p.bResetMin = 120;             p.bResetGap = 360;
    p.bResetBack = 24;             p.bResetJab = 0.3;             p.bResetJabGap = 40;
    p.bThinkMin = 120;             p.offCombo = 0.35;             p.offLevelMix = 0.55;
    p.bPaceSlow = 0.7;             p.bPaceReset = 0.1;            p.bPacePower = 0.5;
    return p;
}

static constexpr PlanRecord bullyHeavySmartPlan() {
    // The twin is made first and adjusted after. Set before the call, these two would be
    // overwritten with 0.3 and 0.45.
    PlanRecord p = smartTwin(bullyHeavyPlan());
    p.timeHay = 0.4;               p.mixHay = 0.55;
    return p;
}

// clang-format on

const PlanRecord pugilistPlanSlick = slickPlan();
const PlanRecord pugilistPlanBully = bullyPlan();
const PlanRecord pugilistPlanBalanced = balancedPlan();
const PlanRecord pugilistPlanGlenmut = glenmutPlan();
const PlanRecord pugilistPlanBullyGlenmut = bullyGlenmutPlan();
const PlanRecord pugilistPlanBullyHeavy = bullyHeavyPlan();
const PlanRecord pugilistPlanBullySmart = smartTwin(bullyPlan());
const PlanRecord pugilistPlanBullyHeavySmart = bullyHeavySmartPlan();

// ---- Who gets which ----

static const PlanRecord& PugilistStylePlan(BoxingStyle style) {
    // Any style other than slick or bully ends up with the balanced plan, including one added
    // later.
    if (style == BoxingStyle::slick) return pugilistPlanSlick;
    return style == BoxingStyle::bully ? pugilistPlanBully : pugilistPlanBalanced;
}

// One giant of the roster moves like a small man, and so does his double.
static bool isNimbleGiant(const Fighter& fighter) {
    // The size is checked first, so a short roster is never read past its end. Comparing names
    // instead of indexes is what lets the double match.
    return oskel < int(cast.existingFighter.size()) &&
           PugilistMindName(fighter) == cast.existingFighter[oskel]->nameID;
}

const PlanRecord& PugilistBasePlan(const pBoxer& boxer) {
    const Fighter& fighter = *boxer.fighter;
    // Build matters for bullies alone; a heavy slick man gets the plain slick plan. A tall, heavy
    // bully who is nimble matches neither return and falls through to the ordinary bully's plan.
    if (fighter.boxingStyle == BoxingStyle::bully && boxer.amIFat) {
        if (!boxer.isTall()) return pugilistPlanBullyHeavy;
        if (!isNimbleGiant(fighter)) return pugilistPlanBullyGlenmut;
    }
    return PugilistStylePlan(fighter.boxingStyle);
}

PlanRecord PugilistPlanFit(const PlanRecord& shared, bool heavySet, double reachAdd) {
    PlanRecord plan = shared;
    if (heavySet) {
        // Set, not multiplied, so a plan that already has 0.8 doesn't drop to 0.64.
        plan.durable = 0.8;
        plan.power = 1.15;
    }
    // All seven shift by the same amount, which keeps the gaps between them: with 5 px more reach,
    // 30 and 28 become 35 and 33. A negative `reachAdd` draws them in, with no lower limit. Other
    // distances, such as `pfHold`, stay as they are.
    for (double* distance : {&plan.punchRange, &plan.rangeOut, &plan.rangeIn, &plan.midRange,
                             &plan.probeRange, &plan.dashInMin, &plan.dashInMax})
        *distance += reachAdd;
    return plan;
}
