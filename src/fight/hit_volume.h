#pragma once
// A punch on its way: a small volume that follows the boxer for three frames. What it touches it
// may strike; when it goes, its owner pays for the punch.

#include "engine/instance.h"

class pBoxer;

struct HitVolume {
    Ref<pBoxer> owner = {};
    double damage = 4;
    double x_offset = 0, y_offset = 0;  // ahead of the owner's feet (signed by his facing), above
    int hurt_type = 0;                  // 0 head, 1 body
    double scale_x = 1, scale_y = 1;
    double knockback = 0;
    bool haymaker = false;  // overhands and headbutts too
    int attType = 0;        // the hit rules go by this punch, not by the owner's last one
    bool headbutt = false;
};

class oHitbox : public Instance, public HitVolume {
public:
    void onCreate() override;
    void onUpdate() override;
    void onCollision() override;
    void onDraw() override {}
    void onDestroy() override;
    void fields(Fields& f) override;

    Timer expire{this, &oHitbox::destroy};
};

// Makes the volume of a punch when its fist is there. Once a frame for each boxer.
void HitManager(pBoxer& boxer);
// For overhands and headbutts too. Sets `createdHitbox` on the owner.
oHitbox& CreateHitbox(pBoxer& owner, const HitVolume& volume);
void RandomizeBaseId(pBoxer& boxer);
// The opponent stands near enough to be held or shoved. Who is falling or down never does.
bool ShoveReaches(const pBoxer& boxer);

// The world stands still for a moment: a hard hit.
void HitFreeze(double milliseconds);
