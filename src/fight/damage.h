#pragma once
// What a landed punch takes from him.

struct Hit;

// Health, and from the body also breath. Sets how likely the volume rocks. `extra` is added to
// both.
void ApplyDamage(const Hit& hit, double extra = 0);
// The same on a man with iron in his belt.
void ApplyDamageHardBelly(const Hit& hit, double extra = 0);
