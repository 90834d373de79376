#pragma once
// A punch meets a boxer: what becomes of it.

#include "fight/boxer.h"
#include "fight/control.h"
#include "fight/hit_volume.h"

// The parties to one hit, which all its rules are given.
struct Hit {
    oHitbox& volume;
    pBoxer& owner;   // who punches
    pBoxer& struck;  // who is there
    pControl& control;

    bool toHead() const { return volume.hurt_type == 0; }
    int side() const { return control.sideOf(struck); }
};

// Called in each frame in which a punch touches a boxer. He may have slipped it, blocked or parried
// it, or be out of reach; else it lands (fight/landed_hit.h).
void meetBoxer(const Hit& hit);
