/*
 * Copies one of three knockdown tables into the live tuning, and tells a street fight by its
 * booked arena.
 */
#include "shell/fight_rules.h"

#include "data/career/booking.h"
#include "data/room_names.h"
#include "data/tables.h"

void ApplyKnockdownPreset(int preset) {
    const KnockdownPreset* const presets[] = {&tables.preset0, &tables.preset1, &tables.preset2};
    tuning.currentPreset = preset;
    // Only the preset's part of tuning is overwritten. The index must be 0 to 2.
    static_cast<KnockdownPreset&>(tuning) = *presets[preset];
}

bool IsStreetFight() { return booking.thisArena == rm_streetArena; }
