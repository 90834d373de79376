#include "fight/hit_volume.h"

#include "data/sprites.h"
#include "engine/clock.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "engine/world.h"
#include "fight/boxer.h"
#include "shell/session.h"

void oHitbox::onCreate() {
    mask = sHitbox;
    expire.set(3);
}

void oHitbox::onUpdate() {
    still = session.paused;
    if (!owner) return;
    x = owner->x + x_offset;
    y = owner->y - y_offset;
}

void oHitbox::onCollision() {
    for (pBoxer& struck : touching<pBoxer>(*this)) {
        if (owner == struck || struck.state == BoxerState::hurt) continue;
        struck.state = BoxerState::hurt;
        struck.frame = 0;
        HitFreeze(50);
    }
}

void oHitbox::onDestroy() {}

void oHitbox::fields(Fields& f) {
    f("owner", owner);
    f("damage", damage);
    f("x_offset", x_offset);
    f("y_offset", y_offset);
    f("hurt_type", hurt_type);
    f("scale_x", scale_x);
    f("scale_y", scale_y);
    f("knockback", knockback);
    f("haymaker", haymaker);
    f("attType", attType);
    f("headbutt", headbutt);
}

void HitManager(pBoxer& boxer) {
    if (boxer.state != BoxerState::punch) return;
    const AttackTable& table = boxer.of(boxer.inFighting, boxer.ducking);
    const int type = boxer.attackType;
    const double picture = num::round(boxer.frame);
    // A new punch, or a wind-up that sets this one back, may strike again.
    if (picture < table.frame[type]) boxer.passMadeHitbox = false;
    if (boxer.createdHitbox || boxer.passMadeHitbox || picture != table.frame[type]) return;
    boxer.passMadeHitbox = true;
    CreateHitbox(boxer, {.damage = table.damage[type],
                         .x_offset = table.length[type] * boxer.facing,
                         .y_offset = table.height[type],
                         .hurt_type = table.hurtType,
                         .scale_x = table.xscale[type],
                         .scale_y = table.yscale[type],
                         .knockback = table.shift[type],
                         .haymaker = boxer.haymaker,
                         .attType = type});
}

oHitbox& CreateHitbox(pBoxer& owner, const HitVolume& volume) {
    oHitbox& made =
        create<oHitbox>(owner.x + volume.x_offset, owner.y - volume.y_offset, "Hitboxes");
    static_cast<HitVolume&>(made) = volume;
    made.owner = owner;
    made.maskXscale = volume.scale_x;
    made.maskYscale = volume.scale_y;
    owner.createdHitbox = true;
    return made;
}

void RandomizeBaseId(pBoxer& boxer) { ++boxer.hitbox_base_id; }

bool ShoveReaches(const pBoxer& boxer) {
    if (!boxer.opponent || boxer.opponent->isDown()) return false;
    const double ahead = (boxer.opponent->x - boxer.x) * boxer.facing;
    return num::ge(ahead, 0) && num::le(std::abs(boxer.opponent->y - boxer.y), 5) &&
           num::lt(boxer.distanceToOpponent(), 32);
}

void HitFreeze(double milliseconds) { gameClock.hitStop(milliseconds); }
