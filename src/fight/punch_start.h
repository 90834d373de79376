#pragma once
// How every punch begins.

#include "fight/attack_type.h"

class pBoxer;

// The parts of a punch's start that a caller may leave out or choose.
struct PunchStart {
    bool windsUp = true;  // a haymaker winds up anew
    bool newBaseId = true;
    enum Lunge { byRange, longRange, always, beyond48, none } lunge = byRange;
};
void BoxerPunchStart(pBoxer& boxer, AttackType attackType, const PunchStart& how = {});

// The last frames of a punch, in which the next one may begin.
constexpr int chainWindow(AttackType attackType) {
    return attackType == jab ? 3 : attackType == straight ? 4 : 5;
}
