#include "shell/fight_rules.h"

#include "ai/hooks.h"
#include "data/career_booking.h"
#include "data/room_names.h"
#include "data/tuning.h"
#include "shell/settings.h"

void ApplyDifficultyTuning() {
    struct Factors {
        double output, stamina, damage, resistance;
    };
    constexpr Factors byDifficulty[] = {
        {0.4, 1, 0.7, 0.8}, {0.75, 1.23, 1, 1}, {2, 1.52, 1.2, 1.5}};
    const Factors& factors = byDifficulty[int(settings.difficulty)];
    tuning.cpuPunchOutput = factors.output;
    tuning.cpuStaminaDrain = factors.stamina;
    tuning.cpuPunchDamage = factors.damage;
    tuning.cpuPunchResistance = factors.resistance;
    PugilistTuning();
}

void ApplyKnockdownPreset(int preset) {
    const KnockdownPreset* const presets[] = {&tables.preset0, &tables.preset1, &tables.preset2};
    tuning.currentPreset = preset;
    static_cast<KnockdownPreset&>(tuning) = *presets[preset];
}

bool IsStreetFight() { return booking.thisArena == rm_streetArena; }
