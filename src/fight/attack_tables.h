#pragma once
// What each punch does, by range and target: one row of six for each column, in the order of
// AttackType. Each boxer has tables of his own: a tall man's jab reaches further, and bare knuckles
// hurt more.

#include <array>

#include "engine/sprite.h"

class Fields;

using PerAttack = std::array<double, 6>;

struct AttackTable {
    std::array<Sprite, 6> sprite;  // of the body; all layers follow it
    std::array<int, 6> frame;      // on which the fist is there
    PerAttack damage;
    int hurtType;      // 0 head, 1 body
    PerAttack shift;   // the lunge
    PerAttack height;  // of the hit volume above his feet
    PerAttack length;  // and ahead of him
    PerAttack xscale, yscale;
};

struct AttackTables {
    AttackTable attack;           // long range, to the head
    AttackTable attackBody;       // long range, to the body
    AttackTable attackClose;      // inside, to the head
    AttackTable attackCloseBody;  // inside, to the body

    const AttackTable& of(bool inFighting, bool ducking) const {
        if (inFighting) return ducking ? attackCloseBody : attackClose;
        return ducking ? attackBody : attack;
    }
    void fields(Fields& f);
};

AttackTables standardAttacks(bool bareKnuckle);
