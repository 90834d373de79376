#pragma once
// A punch on its way: a small volume that follows the boxer for three frames. Whom it touches it
// may strike (fight/contact.h); when it goes, for whatever reason, its owner pays for the punch.

#include "engine/instance.h"
#include "engine/sound.h"
#include "fight/attack_type.h"

class pBoxer;

struct HitVolume {
    Ref<pBoxer> owner = {};
    double damage = 4;
    double x_offset = 0, y_offset = 0;  // ahead of the owner's feet (signed by his facing), above
    int hurt_type = 0;                  // 0 head, 1 body
    double scale_x = 1, scale_y = 1;
    double knockback = 0;
    bool haymaker = false;     // overhands and headbutts too
    AttackType attType = jab;  // the hit rules go by this punch, not by the owner's last one
    bool headbutt = false;
};

class oHitbox : public Instance, public HitVolume {
public:
    int _id = 0;  // a boxer remembers the one that struck him last

    int chanceOfKnockout = 0;     // a draw of 0 to 400; a low one takes all of the victim's health
    double vulnerableChance = 5;  // how likely it rocks; set with the damage
    int vulnExtra = 0;            // and what gloves without padding add to that
    double deductionPercent = 1;  // share of its stamina cost: all for a miss, least if it landed
    bool pugTouched = false;      // it got through to the other boxer
    bool KOCheck = false;         // whether it was a clean knockout has been drawn
    Sound hitSoundHead = nullptr, hitSoundBody = nullptr, hitSoundBare = nullptr;

    void onCreate() override;
    void onBeginUpdate() override;
    void onUpdate() override;
    void onCollision() override;
    void onDraw() override {}
    void onDestroy() override;
    void fields(Fields& f) override;

    Timer expire{this, &oHitbox::destroy};
    Timer thrown{this, &oHitbox::bookThrown};

private:
    void bookThrown();
};

// Makes the volume of a punch when its fist is there. Once a frame for each boxer.
void HitManager(pBoxer& boxer);
// For overhands and headbutts too. Sets `createdHitbox` on the owner.
oHitbox& CreateHitbox(pBoxer& owner, const HitVolume& volume);
void RandomizeBaseId(pBoxer& boxer);
// The opponent stands near enough to be held or shoved, and is neither falling nor down.
bool ShoveReaches(const pBoxer& boxer);

// The stamina that a missed punch costs, before drugs; a haymaker four times as much.
double missPrice(const pBoxer& boxer, bool haymaker);
double staminaDrugFactor(const pBoxer& boxer);  // the share of it that his drug leaves

// The world stands still for a moment: a hard hit.
void HitFreeze(double milliseconds);
