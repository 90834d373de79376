/*
 * Holds the live numbers of the fight rules and gives the numbers of the presets and the live set
 * their text keys. Each `fields` method passes its members one by one to a `Fields` object, and
 * `Tuning` passes its inherited knockdown numbers first, under the same keys as a preset.
 */
#include "data/tuning.h"

#include "engine/fields.h"

// Starts with the header's values. Its `baseNumber` of 8 and `gritFactor` of 4.3 agree with
// `tables.preset1`, the preset that `currentPreset` names at the start.
Tuning tuning;

void BloodPreset::fields(Fields& f) {
    f("cutThreshMin", cutThreshMin);
    f("cutThreshMax", cutThreshMax);
    f("cutRNG", cutRNG);
    // These four limits run from strict to lenient, e.g. 30, 50, 100 and 200 in the standard row.
    f("refCutSuperCaution", refCutSuperCaution);
    f("refCutCaution", refCutCaution);
    f("refCutLenient", refCutLenient);
    f("refCutSuperLenient", refCutSuperLenient);
}

// The presets in the tables set just `baseNumber` and `gritFactor`; the other members keep the
// header's defaults.
void KnockdownPreset::fields(Fields& f) {
    f("baseNumber", baseNumber);
    f("staminaFactor", staminaFactor);
    f("heartrateFactor", heartrateFactor);
    f("gritFactor", gritFactor);
    f("damageMult", damageMult);
    f("slickBaseDamage", slickBaseDamage);
    f("balancedBaseDamage", balancedBaseDamage);
    f("bullyBaseDamage", bullyBaseDamage);
    f("staminaMult", staminaMult);
}

void Tuning::fields(Fields& f) {
    // The class name is needed: a plain `fields(f)` would call this method again without end.
    KnockdownPreset::fields(f);
    // The ranges follow the tables: three knockdown presets, and four blood rows for the next
    // line. A new preset needs a higher limit here.
    f("currentPreset", currentPreset).in(0, 2);
    f("currentBloodPreset", currentBloodPreset).in(0, 3);
    f("cpuPunchOutput", cpuPunchOutput);
    f("cpuStaminaDrain", cpuStaminaDrain);
    f("cpuPunchDamage", cpuPunchDamage);
    f("cpuPunchResistance", cpuPunchResistance);
    f("maxStaminaThresholdBeforeRemoval", maxStaminaThresholdBeforeRemoval);
    f("maxStaminaRemovalFactor", maxStaminaRemovalFactor);
    f("staminaRegenRate", staminaRegenRate);
    f("staminaAttackShortTermRemoval", staminaAttackShortTermRemoval);
    f("staminaBodyRemovalFactor", staminaBodyRemovalFactor);
    f("staminaLockAttacks", staminaLockAttacks);
    f("enduranceRemovalBase", enduranceRemovalBase);
    f("enduranceRemovalFactor", enduranceRemovalFactor);
    f("enduranceMovementFactor", enduranceMovementFactor);
    f("enduranceBodyShots", enduranceBodyShots);
    f("enduranceShortRecoveryRate", enduranceShortRecoveryRate);
    f("enduranceThresholdLow", enduranceThresholdLow);
    f("enduranceThresholdHigh", enduranceThresholdHigh);
    f("enduranceDepletionFactor", enduranceDepletionFactor);
    f("enduranceRegenFactor", enduranceRegenFactor);
    f("pointsDepletionFactor", pointsDepletionFactor);
    f("heartratePunishment", heartratePunishment);
    f("comboFactor", comboFactor);
    f("jawCrackedChin", jawCrackedChin);
    f("dominantRoundChance", dominantRoundChance);
    f("biasedJudgeLean", biasedJudgeLean);
    f("sloppyJudgeError", sloppyJudgeError);
    f("sloppyJudgeEvenChance", sloppyJudgeEvenChance);
    f("judgeTasteReach", judgeTasteReach);
    f("judgeTasteClear", judgeTasteClear);
    f("jabJudgeJabValue", jabJudgeJabValue);
    f("jabJudgeJabValuePugilist", jabJudgeJabValuePugilist);
    f("ottoError", ottoError);
    f("ottoFavourChance", ottoFavourChance);
    f("ottoFavourBonus", ottoFavourBonus);
}
