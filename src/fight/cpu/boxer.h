#pragma once
// The standard computer opponent. In each free frame it judges its situation, lets one way of
// fighting choose guard, steps and punches, and walks on. A low `fightIQ` makes it sharp: most of
// its dice run up to that number.

#include "fight/attack_type.h"

class pBoxer;

void chooseCpuMove(pBoxer& boxer);

// ---- Ways of fighting (fight/cpu/modes.cpp) ----

void AIMoveOffensive(pBoxer& boxer);       // presses and punches
void AIMoveNewDefensive(pBoxer& boxer);    // guards, and punches by turns
void AIMoveSuperDefensive(pBoxer& boxer);  // guards, slips and keeps away
void AIBackOff(pBoxer& boxer);             // goes back behind his guard
void AIJustAvoid(pBoxer& boxer);           // ties him up
void AIAlwaysBlocking(pBoxer& boxer);      // a shell
void AIPlanting(pBoxer& boxer);            // a slick boxer's feet stand, his body leans

// ---- Off the ropes (fight/cpu/ropes.cpp) ----

// Right at the ropes he has got past his opponent, and they stand back to back.
bool facesTheRopes(const pBoxer& boxer);
// True when it moved him. `walk`: how fast he is.
bool AIRopeEscape(pBoxer& boxer, double walk);

// ---- For all of these ----

// A step of some length towards a place, in room units.
struct Step {
    double right = 0, down = 0;
};
Step stepTo(const pBoxer& boxer, double x, double y, double length);
// He pushes off in the first half of his step and glides in the second.
void findRhythm(pBoxer& boxer, double walk);
AttackType anyPunch();  // often a jab
