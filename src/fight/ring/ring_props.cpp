/*
 * Sets up the fixed things of a ring, mostly by giving them a mask for others to touch, and runs
 * the ones that change: the stained canvas, the front ropes, the lamps and the towels. Stains
 * gather on a surface that the canvas draws each frame, so the drops themselves needn't live on.
 * The lamps follow the hall's setting and the state of the bout. A towel moves itself by its own
 * speeds and uses the canvas both as its floor and as the place of its shadow.
 */
#include "fight/ring/ring_props.h"

#include <algorithm>

#include "data/halls.h"
#include "data/pictures/fight.h"
#include "data/ring.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "engine/random.h"
#include "engine/rooms.h"
#include "engine/world.h"
#include "fight/control.h"
#include "match/broadcast/cue_gate.h"
#include "match/tapes/tape_draw_gate.h"
#include "shell/session.h"
#include "shell/settings.h"

static const Placeable<oMatt> matt;
static const Placeable<oSolid> sides;
static const Placeable<oSolidTops> ropes;
static const Placeable<oCentre> centre;
static const Placeable<oFrontRopes> frontRopes;
static const Placeable<oLight> lamps;
static const Placeable<oLight2> lightMask;

// ---- The canvas ----

void oMatt::onCreate() { mask = sMatt; }

void oMatt::stain(Sprite picture, double frame, double x, double y, const draw::Look& look) {
    // The surface takes the room's size, so room coordinates serve on it unchanged and onDraw can
    // put it at 0, 0.
    surface.fit(currentRoom().width, currentRoom().height);
    const DrawOn on(surface);
    draw::sprite(picture, frame, x, y, look);
}

void oMatt::onDraw() {
    if (surface) draw::sprite(surface, 0, 0, 0);
}

// ---- The ropes ----

void oSolid::onCreate() { mask = sSolid; }
void oSolidTops::onCreate() { mask = sSolid; }
void oCentre::onCreate() { mask = sCentre; }

// The ropes are the picture of their layer, which would show it in full.
void oFrontRopes::onCreate() {
    depth = 698;  // just in front of the boxers
    if (Layer* layer = findLayer("FrontRopes")) {
        sprite = layer->picture;
        // Left visible, the layer would show the ropes whatever ropeToggle and ropeAlpha say.
        layer->visible = false;
    }
}

void oFrontRopes::onDraw() {
    if (!settings.ropeToggle) return;
    draw::sprite(sprite, 0, x, y, {.alpha = session.ropeAlpha});
    // A black copy over the first darkens the ropes: at a ropeAlpha of 0.6 it is laid on at 0.4.
    draw::sprite(sprite, 0, x, y, {.tint = black, .alpha = session.ropeAlpha - 0.2});
}

// ---- The light ----

void oLight::onCreate() {
    thisCol = fancy.upTo(3) % 3;
    next.set(20);
}

void oLight::change() {
    const Lamps lamps = currentHall().lamps;
    // Returns before the timer is set again, so in such a hall the lamp keeps its first colour for
    // good.
    if (lamps == Lamps::still) return;
    // Set before the bout is looked for, so the lamp goes on asking even while there is no
    // pControl.
    next.set(10);
    const Ref<pControl> control = first<pControl>();
    if (!control) return;
    if (control->state != MatchState::fighting)
        thisCol = (thisCol + 1) % 3;
    else if (lamps == Lamps::stillInRounds)
        thisCol = 0;
}

void oLight::onDraw() { draw::sprite(sCol, thisCol, x, y, {.alpha = 0.8}); }
void oLight::fields(Fields& f) { f("thisCol", thisCol); }

void oLight2::onDraw() { draw::sprite(sLightMask, 0, 0, 0); }

// ---- The towel ----

// Each corner throws at most one towel.
template <class Kind>
static void throwIn(Kind& towel, Sprite picture, double hspd) {
    towel.sprite = picture;
    towel.hspd = hspd;
    cue(Cue::towel);
    // The new towel counts itself, so more than one means that this corner's is already out. The
    // other corner's is of another kind and doesn't matter.
    if (count<Kind>() > 1) towel.destroy();
}

void oTowel::onCreate() { throwIn(*this, sTowel, -3); }
void oTowelPlayer::onCreate() { throwIn(*this, sTowelPlayer, 3); }

void Towel::onBeginUpdate() { still = session.paused; }

// The towel opens in the air, sinks more slowly than it rose, and slides on the canvas.
void Towel::onUpdate() {
    // The towel is moved by hand below, so the pause has to be heeded here.
    if (still) return;
    if (touching<oMatt>(*this)) {
        vspd = 0;
        // From 3 px a frame this gives 2.55, then about 2.17, a slide of some 17 px in all.
        hspd *= 0.85;
        frame = 3;
    } else {
        vspd += 0.9;
        frame = std::min(frame, 2.0);
    }
    frameSpeed = frame < 2 ? 1 : 0;
    // Each time the fall passes 2 it starts again from 0: 0.9, 1.8, then 2.7 becomes 0. The towel
    // thus sinks by about 0.9 px a frame on average.
    if (num::gt(vspd, 2)) vspd = 0;
    x += hspd;
    y += vspd;
}

void Towel::onDraw() {
    // The shadow stays at the height of the canvas while the towel flies above it.
    if (const Ref<oMatt> mat = first<oMatt>())
        TapeSprite(sprite, frame, x, mat->y, 1, 1, 0, black, 0.5);
    TapeSprite(sprite, frame, x, y);
}

void Towel::fields(Fields& f) {
    f("hspd", hspd);
    f("vspd", vspd);
}
