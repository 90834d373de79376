#pragma once
// The numbers behind the rules of a fight. Nothing of this is saved: each start begins with the
// values here. The options choose the presets, and the pause menu's tuning page changes some.

#include <array>

class Fields;

// How easily boxers bleed, and how many hits on an open cut each referee lets pass.
struct BloodPreset {
    int cutThreshMin = 0;  // a boxer's threshold in bare-knuckle and street bouts
    int cutThreshMax = 0;  // in all others
    int cutRNG = 0;        // smaller: more cuts
    int refCutSuperCaution = 0;
    int refCutCaution = 0;
    int refCutLenient = 0;
    int refCutSuperLenient = 0;

    void fields(Fields& f);
};

// How easily boxers are rocked and go down. The live values have the same names.
struct KnockdownPreset {
    double baseNumber = 8;  // larger: fewer knockdowns
    double staminaFactor = 0.1;
    double heartrateFactor = 1;
    double gritFactor = 4.3;
    double damageMult = 1;
    double slickBaseDamage = 0.25;
    double balancedBaseDamage = 0.475;
    std::array<double, 3> bullyBaseDamage = {0.55, 0.35, 0.25};  // rounds 1 and 2, 3 to 5, later
    double staminaMult = 0.6;

    void fields(Fields& f);
};

struct Tuning : KnockdownPreset {
    int currentPreset = 1;       // 0 to 2: tables.preset0 to preset2
    int currentBloodPreset = 1;  // row of tables.bloodPreset

    // The standard computer opponent, by difficulty
    double cpuPunchOutput = 0.75;
    double cpuStaminaDrain = 1.23;
    double cpuPunchDamage = 1;
    double cpuPunchResistance = 1;

    // Stamina
    double maxStaminaThresholdBeforeRemoval = 0.79;
    double maxStaminaRemovalFactor = 0.0525;
    double staminaRegenRate = 5;
    double staminaAttackShortTermRemoval = 0.8;
    double staminaBodyRemovalFactor = 1;
    bool staminaLockAttacks = false;  // no recovery while punching

    // Endurance
    double enduranceRemovalBase = 0.75;
    double enduranceRemovalFactor = 0.6;
    double enduranceMovementFactor = 0.02;
    double enduranceBodyShots = 0.5;
    double enduranceShortRecoveryRate = 6.4;
    double enduranceThresholdLow = 0.2;
    double enduranceThresholdHigh = 0.5;
    double enduranceDepletionFactor = 0.8;
    double enduranceRegenFactor = 0.2;
    double pointsDepletionFactor = 0.6;

    // Hits
    double heartratePunishment = 0.85;
    double comboFactor = 30;
    double jawCrackedChin = 0.75;

    // Judges, and Otto, who scores for the broadcast
    double dominantRoundChance = 0.1;
    double biasedJudgeLean = 0.4;
    double sloppyJudgeError = 0.07;
    double sloppyJudgeEvenChance = 0.05;
    double judgeTasteReach = 0.06;
    double judgeTasteClear = 0.3;
    double jabJudgeJabValue = 1;
    double jabJudgeJabValuePugilist = 1.5;
    double ottoError = 0.07;
    double ottoFavourChance = 0.25;
    double ottoFavourBonus = 0.04;

    void fields(Fields& f);
};

extern Tuning tuning;
