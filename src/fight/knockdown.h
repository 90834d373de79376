#pragma once
// Rocked, cut, knocked down: the dice of a landed punch.

struct Hit;

// A cut opens, one time in so many.
void rollCut(const Hit& hit, double oneIn);

// Whether the punch rocks him. `jawShare`: of its damage, what his jaw takes in addition.
void rollRock(const Hit& hit, double jawShare);
void rock(const Hit& hit, double jawShare);

enum class Knockdown {
    none,
    calledOff,  // he would have gone down, but not from this punch, or not now
    scored,
};
Knockdown rollKnockdown(const Hit& hit, bool counter);
