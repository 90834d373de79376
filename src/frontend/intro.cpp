/*
 * Plays the title film by counting frames. onUpdate fires the cues whose time has come, fades the
 * menu's backdrop in over the last shot, and then adds one to the counter. The drawing methods
 * keep nothing between frames: they work out the picture from that same counter, so sound and
 * picture stay together through the shared Shot values. Near the end the menu is created in this
 * room and takes over the name; sixty frames later the room changes.
 */
#include "frontend/intro.h"

#include <algorithm>
#include <cmath>

#include "data/palette.h"
#include "data/pictures/fight.h"
#include "data/pictures/interface.h"
#include "data/pictures/intro.h"
#include "data/room_names.h"
#include "data/sounds/crowd.h"
#include "data/sounds/fight.h"
#include "data/sounds/television.h"
#include "engine/clock.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "engine/random.h"
#include "engine/rooms.h"
#include "engine/screen.h"
#include "engine/world.h"
#include "fight/ring/ring_effects.h"
#include "frontend/menu.h"
#include "frontend/menu_backdrop.h"
#include "shell/flash.h"
#include "shell/music.h"
#include "shell/settings.h"

static const Placeable<oIntro> placeable;

constexpr double middleX = canvasWidth / 2, middleY = canvasHeight / 2;

// ---- The moments ----

void sIntro_MomentPunch() {
    // Both bursts start where drawFight puts sAttackFX, so this point and that one must move
    // together.
    create_sweat_intro(middleX, middleY + 50);
    create_blood_intro(middleX, middleY + 50, fancy.between(80, 100));
    sound::play(hardhit1, {.gain = settings.SFXGain});
    sound::play(KOSound1, {.gain = settings.SFXGain});
    flash.chromatic = 3;
    flash.bloom = 0.5;
    music.musicActive = true;
    gameClock.hitStop(110);
}

void sIntro_Moment_1() {
    sound::play(firework, {.gain = settings.SFXGain});
    sound::play(audienceCheer, {.gain = settings.SFXGain});
    flash.bloom = 1;
}

// The menu is created while the film's room is still open. Its onCreate and onUpdate check for
// rm_menu, so until the room changes it draws its list but takes no choices.
void sIntro_Moment_2() { create<oMenu>(0, 0, "Control"); }

void sIntro_Moment() { goToRoom(rm_menu); }

static void playFilm(Sound sound) { sound::play(sound, {.gain = settings.SFXGain / 2}); }
static void whooshLeft() { playFilm(splashWhoosh1); }
static void whooshRight() { playFilm(splashWhoosh2); }
static void rope() { playFilm(splashCreak); }
static void thud() { playFilm(splashThud); }

// ---- The shots, by the frame in which each begins ----

namespace {
// The drawing code picks a shot by asking whether time is still below the next value, so these
// must rise. cheer, nameLands and toMenu cut to no new picture: they pass while drawFight goes on
// showing the fall.
enum Shot {
    ringRises = 0,
    redLooks = 78,
    blueLooks = 104,
    theyCircle = 150,
    windUp = 216,
    punch = 246,
    fall = 262,
    cheer = 340,
    nameLands = 352,
    toMenu = 404,
    menuAppears = 436,
    menuOpens = 496,
};

struct Cue {
    int time;
    void (*happens)();
};
}  // namespace

// A cue fires on the one frame that equals its time. The order of rows matters only if two share a
// frame.
static constexpr Cue cues[] = {
    {ringRises + 6, thud},      {ringRises + 40, rope}, {redLooks, whooshLeft},
    {blueLooks, whooshRight},   {windUp, whooshLeft},   {punch, sIntro_MomentPunch},
    {cheer, sIntro_Moment_1},   {nameLands + 8, thud},  {menuAppears, sIntro_Moment_2},
    {menuOpens, sIntro_Moment},
};

// How far something has come between two frames, 0 to 1: evenly, or quick at first.
static double share(double time, double from, double until) {
    // Outside the span the clamp holds 0 or 1, so callers need no check of their own. The two ends
    // must differ, or this divides by zero.
    return num::clamp((time - from) / (until - from), 0, 1);
}
static double eased(double time, double from, double until) {
    // Cubing what is left makes the fast start: halfway through the span the result is already 1 -
    // 0.125 = 0.875.
    return 1 - std::pow(1 - share(time, from, until), 3);
}

void oIntro::onUpdate() {
    for (const Cue& cue : cues) {
        if (cue.time == time) cue.happens();
    }
    if (time == toMenu) create<oMenuBackdrop>(0, 0, depth - 1);
    if (const auto backdrop = first<oMenuBackdrop>())
        backdrop->alpha = share(time, toMenu, menuAppears);
    ++time;
}

// ---- Drawing ----

static void shade(double alpha, int colour = black) {
    const KeepPen kept;
    pen.colour = colour;
    pen.alpha = alpha;
    draw::fill(rectangle(0, 0, canvasWidth, canvasHeight));
}

// Floor, canvas and ropes fall into their places, one upon the other.
static void drawRing(int time) {
    shade(1, pal::ink);
    constexpr double size = 4;
    for (int slice = 0; slice < sRingStack->frames; ++slice) {
        // Slices start six frames apart but take eight to land, so their falls overlap: slice 0
        // has frames 2 to 10, slice 1 has 8 to 16.
        const double there = eased(time, 2 + 6 * slice, 10 + 6 * slice);
        if (there <= 0) continue;
        // There are eight heights, so sRingStack must not have more than eight frames. A height of
        // 25 lifts its slice by 25 * 4 / 2 = 50 pixels.
        constexpr int heights[] = {0, 2, 4, 6, 7, 13, 19, 25};
        const double y = middleY + 40 - heights[slice] * size / 2 - (1 - there) * 200;
        draw::sprite(sRingStack, slice, middleX, num::round(y), {size, size, 0, white, there});
    }
    shade(share(time, redLooks - 8, redLooks));
}

// One boxer's eyes, in the colour of his corner.
static void drawEyes(Sprite who, double frame, int side, int time) {
    const double begins = side == 0 ? redLooks : blueLooks;
    const double in = 1 - eased(time, begins, begins + 10), height = 150;
    const double top = side == 0 ? 60 : 240, direction = side == 0 ? -1 : 1;
    // Rounding the half and then doubling it keeps the slide on even pixels. Red comes in from the
    // left, blue from the right.
    const double shift = num::round(direction * in * canvasWidth / 2) * 2;
    // This also holds before the boxer's own shot begins, so onDraw can ask for both sides from
    // redLooks on.
    if (in >= 1) return;
    const KeepPen kept;
    pen.clip = {0, top, canvasWidth, top + height};
    constexpr int grounds[][3] = {{pal::oxblood, pal::maroon, pal::red},
                                  {pal::abyss, pal::navy, pal::blue}};
    for (int stripe = 0; stripe < 3; ++stripe) {
        pen.colour = grounds[side][stripe];
        draw::fill(rectangle(shift, top + 30 * stripe, canvasWidth, height - 60 * stripe));
    }
    for (int line = 0; line < 9; ++line) {  // speed
        pen.colour = grounds[side][2 - line % 2];
        // The 240 is the line's own length: it has left the picture entirely before fmod brings it
        // back. Speeds are 18, 26 or 34 pixels a frame.
        const double x =
            std::fmod(line * 173 + time * (18 + line % 3 * 8), canvasWidth + 240) - 240;
        draw::fill(rectangle(side == 0 ? x : canvasWidth - 240 - x, top + 8 + 16 * line, 240, 2));
    }
    constexpr double size = 6;
    const double drift = (time - begins) * 0.4;
    // The point 196 sprite pixels above the origin lands on the middle of the strip, and the clip
    // cuts off the rest.
    draw::sprite(who, frame, num::round(middleX - direction * (70 - drift)) + shift,
                 top + height / 2 + 196 * size, {.xscale = -direction * size, .yscale = size});
    pen.colour = white;
    draw::fill(rectangle(shift, top, canvasWidth, 2));
    draw::fill(rectangle(shift, top + height - 2, canvasWidth, 2));
}

// Where both stand when the punch lands: a glove on a chin, in the middle of the picture.
static void drawBoxers(Sprite over, double overFrame, Sprite under, double underFrame, double apart,
                       int tint = white) {
    constexpr double size = 2;
    draw::sprite(under, underFrame, 586 + apart, 637,
                 {.xscale = -size, .yscale = size, .tint = tint});
    draw::sprite(over, overFrame, 340 - apart, 672, {.xscale = size, .yscale = size, .tint = tint});
}

static void drawFight(int time) {
    const double breath = time * 8 / 60.0;
    if (time < punch) {
        draw::sprite(sIntroBG1, 0, 0, 0);
        // They close in from 30 pixels to none, in even steps. At frame 183, halfway, 30 * 0.125 =
        // 3.75 becomes 4.
        const double apart = num::round(30 * (1 - eased(time, theyCircle, windUp)) / 2) * 2;
        if (time < windUp)
            drawBoxers(sOverIdle, breath, sUnderIdle, breath + 3, apart);
        else
            drawBoxers(sOverIdle, breath, sUnderPunch, 4 * share(time, windUp, punch), apart);
        shade(1 - share(time, theyCircle, theyCircle + 14));
    } else if (time < fall) {
        draw::sprite(sIntroBG2, 0, 0, 0);
        // The punch runs on across three shots without a jump: sUnderPunch goes from 0 to nearly 4
        // in the wind-up, from 4 to nearly 5 here, and from 5 to 8 in the fall.
        drawBoxers(sOverPunched, (time - punch) / 4.0, sUnderPunch, 4 + (time - punch) / 16.0, 0);
        draw::sprite(sAttackFX, (time - punch) / 4.0, middleX, middleY + 50,
                     {.xscale = 6, .yscale = 6});
        if (time < punch + 3) shade(0.8, white);
    } else {
        draw::sprite(sIntroBG3, 0, 0, 0);
        // The crowd changes to its second pair of pictures at frame 320, twenty frames before the
        // cheer is heard.
        const int happy = time < cheer - 20 ? 0 : 2;
        const double fallen = share(time, fall, cheer);
        // Squaring makes him fall slowly at first, then faster, until he is 100 pixels to the left
        // and below.
        const double back = num::round(50 * fallen * fallen) * 2;
        const double frame = std::min(5.0, (time - fall) / 14.0);
        draw::sprite(sUnderPunch, std::min(8.0, 5 + (time - fall) / 10.0), 586, 637,
                     {.xscale = -2, .yscale = 2});
        draw::sprite(sOverPunched2, frame, 340 - back, 672 + back, {.xscale = 2, .yscale = 2});
        draw::sprite(sCrowdNew, happy + time / 10 % 2, 0, canvasHeight - sCrowdNew->height + 40);
    }
}

// The name falls out of the roof, and moves to where the menu wants it.
static void drawName(int time) {
    const double there = share(time, nameLands, nameLands + 8);
    const double size = num::lerp(5, 1, there);
    // The shake has its full 4 pixels until the name has landed at frame 360, then dies away by
    // 368.
    const double bump = time < nameLands + 16 ? 4 * std::sin(time * 2.4) *
                                                    (1 - share(time, nameLands + 8, nameLands + 16))
                                              : 0;
    // The name reaches titleY in the frame that creates the menu. drawMain puts the same sprite
    // there, so the handover in onDrawScreen doesn't show.
    const double y = num::lerp(190, titleY, eased(time, toMenu, menuAppears));
    draw::sprite(sThuddersTitleTest, 0, middleX, num::round(y + bump),
                 {.xscale = size, .yscale = size, .alpha = there});
}

void oIntro::onDraw() {
    if (time < redLooks) return drawRing(time);
    if (time < theyCircle) {
        shade(1, pal::ink);
        drawEyes(sOverIdle, time * 8 / 60.0, 0, time);
        drawEyes(sUnderIdle, time * 8 / 60.0, 1, time);
        return;
    }
    drawFight(time);
}

// On the canvas, like the menu's own.
void oIntro::onDrawScreen() {
    if (time >= nameLands && !exists<oMenu>()) drawName(time);
}

void oIntro::fields(Fields& f) { f("time", time); }
