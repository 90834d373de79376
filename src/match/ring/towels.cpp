/*
 * Throws a towel from either corner, lets it flutter down to the mat and draws it with a shadow.
 * throwTowel creates it, and from then on it moves itself in onUpdate.
 */
#include "match/ring/towels.h"

#include "data/sprites.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "engine/world.h"
#include "match/broadcast/commentary.h"
#include "match/ring/ring_props.h"
#include "match/tapes/tape_draw.h"

void throwTowel(int side) {
    cue(Cue::towel);
    if (side == 0) {
        if (!exists<oTowelPlayer>()) create<oTowelPlayer>(168, 261, "Instances").hspd = 3;
        return;
    }
    for (const oTowel& towel : all<oTowel>()) {
        // oTowelPlayer is an oTowel too, so the direction of flight tells the two corners' towels
        // apart.
        if (towel.hspd < 0) return;
    }
    create<oTowel>(490, 261, "Instances");
}

void oTowel::onCreate() { sprite = sTowel; }

// It falls as a towel does: in fits.
void oTowel::onUpdate() {
    constexpr double grav = 0.9, fric = 0.15;
    if (touching<oMatt>(*this)) {
        vspd = 0;
        hspd = num::lerp(hspd, 0, fric);
        frame = 3;
        frameSpeed = 0;
    } else {
        vspd += grav;
        if (num::ge(frame, 2)) {
            frame = 2;
            frameSpeed = 0;
        }
    }
    // Each time the fall passes 2 it starts again from 0, so the towel drops by 0.9, then 1.8,
    // then not at all, and so on.
    if (num::gt(vspd, 2)) vspd = 0;
    x += hspd;
    y += vspd;
}

void oTowel::onDraw() {
    const Ref<oMatt> mat = first<oMatt>();
    const double floor = mat ? mat->y : y;
    // While the towel is above the mat's y, this sum comes to exactly that y, so the shadow waits
    // on the floor.
    TapeSprite(sprite, frame, x, y + std::abs(y - floor), 1, 1, 0, black, 0.5);
    TapeSprite(sprite, frame, x, y);
}

void oTowel::fields(Fields& f) {
    f("hspd", hspd);
    f("vspd", vspd);
}
