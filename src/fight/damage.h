#pragma once
// What a landed punch takes from the struck boxer.

struct Hit;

// Takes health, and for a body punch also stamina, and sets the volume's chance to rock him.
// `extra` adds to the damage and to that chance.
void ApplyDamage(const Hit& hit, double extra = 0);
// The same on a man with iron in his belt.
void ApplyDamageHardBelly(const Hit& hit, double extra = 0);
