#pragma once
// Which picture a boxer shows, and how fast it plays. States that last as long as one movement end
// here.

#include "fight/attack_type.h"

class Instance;
class pBoxer;

void animation_control(pBoxer& boxer);  // once a frame, after his state and his hit volume
void BoxerFreeSprites(pBoxer& boxer);   // the free state's part of it

// How fast the arm goes: by its health, the drug in him, his speed and his breath. Short punches
// are quicker.
double punchSpeed(const pBoxer& boxer, AttackType punch, bool toBody);
bool hasRopesBehind(const pBoxer& boxer);

// True in the last frame before an animation begins anew; for referees too.
bool AnimationEnd(const Instance& one);
// True as soon as its last picture shows.
bool AnimationEndFrameSooner(const Instance& one);
