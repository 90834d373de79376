/*
 * Makes the drops of sweat and blood, lets them fly and turns them into stains, and draws the
 * flash of a knockdown. A spray creates drops around a point; each picks its own flight and
 * landing height when it is created, and once it has sunk to that height over the canvas it hands
 * its picture to oMatt and is gone. The kinds of drop differ in how they start and in the stain
 * they leave. The flash works from its timer alone and borrows the boxers' poses to draw them
 * again over the light.
 */
#include "fight/ring/ring_effects.h"

#include "data/pictures/fight.h"
#include "data/tuning.h"
#include "engine/random.h"
#include "engine/rooms.h"
#include "engine/screen.h"
#include "fight/art/painters.h"
#include "fight/art/shown_pose.h"
#include "fight/boxer.h"
#include "fight/control.h"
#include "fight/ring/ring_props.h"
#include "match/tapes/tape_draw_gate.h"
#include "shell/session.h"
#include "shell/settings.h"
#include "shell/sfx.h"

// ---- Spraying ----

template <class Kind>
static void spray(int count, double x, double y, double depth) {
    while (count-- > 0) create<Kind>(x + fancy.real(-10, 10), y + fancy.real(-10, 10), depth);
}

void create_sweat(double x, double y, double depth) { spray<oSweat>(4, x, y, depth); }
void create_sweat_single(double x, double y, double depth) { spray<oSweat>(1, x, y, depth); }

void create_blood(double x, double y, int count, double depth, int override) {
    if (!settings.blood) return;
    constexpr int bloodiest = 3;
    // Only the bloodiest preset looks at `override`: a count of 3 becomes 30 there, or 12 if
    // `override` is 12. Other presets spray the 3.
    if (tuning.currentBloodPreset == bloodiest) count = override ? override : 10 * count;
    spray<oBlood>(count, x, y, depth);
}

template <class Kind>
static void sprayTitle(int count, double x, double y) {
    while (count-- > 0) create<Kind>(x + fancy.real(-100, 100), y + fancy.real(-16, 100), "Blood");
}

void create_blood_intro(double x, double y, int count) { sprayTitle<oBloodIntro>(count, x, y); }
void create_sweat_intro(double x, double y) { sprayTitle<oSweat>(300, x, y); }

// ---- Drops ----

// A drop flies up and to the sides, then falls to the feet of the boxer who was hit.
void Drop::onCreate() {
    speed = fancy.real(0.4, 2);
    direction = fancy.real(0, 180);
    gravity = 0.1;
    frameSpeed = 0;
    // The scatter keeps stains from lying in one line. With no boxer about, the floor stays 0, so
    // a drop counts as low enough from the start.
    if (const Ref<pBoxer> boxer = nearest<pBoxer>(x, y)) floor = boxer->y + fancy.real(-12, 12);
}

void Drop::onBeginUpdate() { still = session.paused; }

void Drop::onUpdate() {
    const Room& room = currentRoom();
    if (x < 0 || y < 0 || x > room.width || y > room.height) destroy();
}

void Drop::onDraw() {
    const bool rises = direction > 0 && direction < 180;
    TapeSprite(sprite, frame, x, y, size, rises ? -size : size);  // its tail is behind it
    // A drop that has reached its floor but touches no canvas falls on, until onUpdate removes it
    // outside the room.
    if (y < floor) return;
    if (const Ref<oMatt> mat = touching<oMatt>(*this).first()) {
        stain(*mat);
        destroy();
    }
}

void oSweat::onCreate() {
    Drop::onCreate();
    sprite = sSweat;
}

void oSweat::stain(oMatt& mat) { mat.stain(sprite, 1, x, y, {.tint = black, .alpha = 0.4}); }

void oBlood::onCreate() {
    Drop::onCreate();
    sprite = sBlood;
    grow(fancy.oneOf({1, 2}));
}

// The large drop is a picture of its own, twice as large.
void oBlood::grow(int times) {
    frame = times > 1 ? 2 : 0;
    size = times > 1 ? times / 2.0 : 1;
}

void oBlood::stain(oMatt& mat) {
    // Only a flag, so many drops landing together ask for the sound once.
    sfx.bloodSound = true;
    // The stain is the picture after the drop's own: frame 1 for a small drop, 3 for a large one.
    mat.stain(sprite, frame + 1, x, y,
              {.xscale = size, .yscale = size, .alpha = fancy.real(0.7, 0.9)});
}

void oBloodIntro::onCreate() {
    oBlood::onCreate();
    // These replace the speed, direction and size that oBlood::onCreate has just rolled, so they
    // must come after it.
    speed = fancy.real(1.4, 1.5);
    direction = fancy.real(-15, 25);
    grow(fancy.oneOf({4, 6}));
}

// The two stand before the light, and come out of the dark as it fades.
static void drawAgainstLight(pBoxer& boxer, double light) {
    const ShownPose shown = shownPose(boxer);
    const auto [x, y, xscale, yscale, angle] = placingOf(boxer, shown);
    // Darkens one colour channel: 200 becomes 0 at full light, 50 at 0.75 and 100 at 0.5.
    const auto part = [&](int colour, int shift) {
        return int((colour >> shift & 255) * (1 - light)) << shift;
    };
    for (const BoxerLayer& layer : outfitOf(boxer, shown.pose)) {
        if (layer.kind != BoxerLayer::tinted) continue;
        const int colour = part(layer.colour, 0) | part(layer.colour, 8) | part(layer.colour, 16);
        draw::sprite(layer.picture, shown.frame, x, y,
                     {xscale, yscale, angle, colour, layer.alpha});
    }
}

void oFlash::onDrawScreen() {
    const int left = vanish.framesLeft();
    // The timer starts one frame longer than the fade, and that extra frame shows the blow without
    // any light.
    if (left > frames) return;
    const KeepPen kept;
    const double light = double(left) / frames;
    pen.colour = white;
    pen.alpha = light;
    pen.blend = blend::add;
    draw::fill(rectangle(0, 0, canvasWidth, canvasHeight));

    const Ref<pControl> control = first<pControl>();
    // On the last frame only a quarter of the light is left, and the two are no longer drawn over
    // it.
    if (!control || !control->p1 || !control->p2 || left == 1) return;
    pen.blend = blend::normal;
    const double scale = canvasWidth / view.width;
    // Boxers are placed in room coordinates but this draws on the screen, so the view's corner is
    // moved to 0, 0 and its width stretched to the canvas.
    pen.transform = placed(-view.x * scale, -view.y * scale, 0, scale, scale);
    const bool oneIsNear = control->p1->depth < control->p2->depth;
    // The boxer with the greater depth is farther away and goes first, so that the nearer one
    // covers him.
    drawAgainstLight(oneIsNear ? *control->p2 : *control->p1, light);
    drawAgainstLight(oneIsNear ? *control->p1 : *control->p2, light);
}
