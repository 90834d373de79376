// The shootout through the boxer's eyes: his own door, the landing behind it, and the man there.

#include <cmath>

#include "../career/kit/furniture.h"
#include "../career/kit/lighting.h"
#include "../dice.h"
#include "../families.h"
#include "../portraits/character.h"
#include "../portraits/pattern.h"
#include "carpet.h"
#include "tinted.h"

using namespace career;
using namespace pal;

// ---- The gunman ----

enum Stance { standing, aiming, hit, stances };

// He is hit by his pixels, so his coat stays closed and fills the picture's width.
static Image gunman(int stance) {
    constexpr const char* arms[] = {"hanging arms", "aiming arm", "thrown arms"};
    constexpr double headHeight = 43;
    const Character man = {.skull = "round",
                           .nose = "bulb",
                           .iris = blue,
                           .marks = {"stubble", "scar"},
                           .hair = "fringe",
                           .hat = stance == hit ? "" : "fedora",
                           .hatColour = dyed::charcoal,
                           .stoop = 0,
                           .clothes = "trench coat",
                           .sleeves = "",
                           .cloth = dyed::charcoal,
                           .trim = dyed::wine,
                           .wears = {arms[stance]}};
    const Mood moods[] = {
        {"level", "heavy", "frown"}, {"stern", "stern", "frown"}, {"worried", "wide", "shout"}};
    const Arm apart{.hand = ""};
    Image on(75, 140);
    drawCharacter(on, {stance == hit ? 41 : 37.5, stance == hit ? 56 : 35}, headHeight, man,
                  {.mood = moods[stance],
                   .turn = stance == standing ? -0.4 : 0,
                   .tilt = stance == hit ? 12.0 : 0.0,
                   .left = apart,
                   .right = apart});
    if (stance == aiming) stamp(on, "gunman revolver", {{37.5, 70}}, {{"skin", man.skin}});
    if (stance == hit)
        stamp(on, "gunman hat", {{38, 32}, 1, 1, -20},
              {{"hat", man.hatColour}, {"trim", man.trim}});
    return on;
}

// ---- The door ----

static void frostedGlass(const Pen& pen) {
    within(pen, box(150, 48, 100, 92), [](const Pen& pane) {
        pane.rect(150, 48, 100, 92, amber);
        pane.oval(190, 70, 66, 72, orange);
        pane.oval(186, 62, 46, 50, gold);
        pane.oval(180, 54, 24, 24, lemon);
        const auto shadow = [&](double grown, Colour c) {
            const Pen man = pane.at(208, 88);
            man.oval(0, 2, 14 + grown, 19 + grown, c);
            man.turned(-0.12).oval(0, -10, 26 + grown, 4 + grown, c);
            man.turned(-0.12).shape(roundedBox(-14 - grown, -28 - grown, 28 + 2 * grown, 20, 5), c);
            man.shape({{-19, 8}, {0, 20}, {19, 8}, {22, 24}, {-22, 24}}, c);
            man.oval(2, 54, 42 + grown, 36 + grown, c);
            man.line({{-34, 56}, {-40, 24}}, c, 12 + 2 * grown);
            man.oval(-41, 16, 7 + grown, 8 + grown, c);
            man.rect(-46 - grown, -1, 9 + 2 * grown, 11, c);
            man.rect(-44 - grown, -18 - grown, 4 + 2 * grown, 20, c);
            man.rect(-40, -17, 2 + grown, 3, c);
        };
        shadow(1.5, rust);
        shadow(0, soot);
        // Reeded glass: each rib takes a little of the light from its neighbour.
        for (int x = 152; x < 250; x += 5)
            for (int y = 48; y < 140; ++y) pane.on.set(x, y, relit(pane.on.at(x + 2, y), -1));
    });
}

static void locks(const Pen& pen) {
    pen.slab(254, 142, 10, 28, tones::brass);
    pen.ball(259, 150, 6, 6, tones::brass);
    pen.rect(258, 161, 2, 5, ink);
    pen.slab(252, 104, 15, 6, tones::steel);
    pen.slab(273, 100, 6, 13, tones::steel);
    for (int link = 0; link <= 10; ++link) {
        const double across = link / 5.0 - 1;
        pen.ring(266 + across * 10, 124 - across * across * 16, 2, 2.4, link % 2 ? mist : chalk);
    }
}

static Image door() {
    constexpr int sill = 212;
    Image on(400, 225, slate);
    const Pen pen{on};
    for (int x = 2; x < on.width; x += 20) {
        pen.rect(x, 0, 1, sill, dusk);
        for (int y = x / 20 % 2 * 12; y < sill; y += 24)
            pen.at(x + 10.5, y, 1.3).shape({{0, -2}, {2, 0.5}, {0, 3}, {-2, 0.5}}, dusk);
    }
    panelling(on, 146, sill, tones::leather);
    floorBoards(on, sill, tones::leather);
    withShadow(on, [](const Pen& wall) {
        wall.slab(118, -2, 164, sill + 4, tones::leather);
        wall.rect(129, 0, 142, sill + 2, ink);
        wall.slab(131, -2, 138, sill + 1, stuff::baize);
        for (const auto& [y, height] : {std::pair{4, 36}, {160, 46}}) {
            wall.slab(146, y, 104, height, relit(stuff::baize, -1));
            wall.rect(147, y + 1, 102, height - 2, pine);
        }
        wall.slab(146, 44, 108, 100, stuff::baize);
        wall.slab(184, 147, 32, 8, tones::brass);
        for (const int y : {24, 176}) wall.tube(128, y, 4, 14, tones::brass);
        wall.slab(22, 26, 84, 7, tones::wood);
        robe(wall.at(44, 30, 1.5), stuff::wine, canvas);
        hungGloves(wall.at(90, 31, 1.7), tones::wood);
        wall.slab(292, 96, 10, 15, stuff::linen);
        wall.rect(296, 101, 2, 5, walnut);
        shelfBoard(wall, 300, 66, 84);
        cup(wall.at(366, 66, 1.3), stuff::gilt);
    });
    Lighting landing(on, -1.7);
    landing.pool({200, 96}, 250, 150, 2.3);
    landing.patch(box(146, 160, 104, 46), -0.4);
    landing.darkCorners(0.5);
    landing.apply();
    frostedGlass(pen);
    locks(pen);
    stamp(on, "sitting cat", {{322, 66}, 1.3, 1.3}, {{"fur", dyed::black}});

    pen.shape({{131, sill}, {269, sill}, {300, 225}, {100, 225}}, amber);
    pen.shape({{131, sill}, {269, sill}, {283, 218}, {117, 218}}, orange);
    pen.rect(131, sill - 1, 138, 3, lemon);
    for (const int x : {182, 212}) {
        const double spread = (x - 192) * 0.6;
        pen.shape(
            {{x, sill - 1}, {x + 17, sill - 1}, {x + 22 + spread, 225}, {x - 4 + spread, 225}},
            soot);
    }
    return on;
}

// ---- The landing ----

constexpr Point vanishing{200, 112};

// A place on the landing: `across` and `up` from -1 to 1, `near` 1 at the far wall.
static Point seen(double across, double up, double near) {
    return {vanishing.x + across * 74 * near, vanishing.y - up * 62 * near};
}

static Points onWall(int side, double low, double high, double far, double near) {
    return {seen(side, low, far), seen(side, high, far), seen(side, high, near),
            seen(side, low, near)};
}

static void sideDoor(const Pen& pen, int side, double far, double near, const Tones& t) {
    const double deep = near - far;
    pen.shape(onWall(side, -1, 0.78, far - deep * 0.1, near + deep * 0.13), umber);
    pen.shape(onWall(side, -1, 0.7, far, near), t[2]);
    for (const double low : {-0.85, -0.15}) {
        pen.shape(onWall(side, low, low + 0.62, far + deep * 0.16, near - deep * 0.18), t[1]);
        pen.shape(onWall(side, low, low + 0.58, far + deep * 0.22, near - deep * 0.18), t[3]);
    }
    const Point knob = seen(side, -0.2, far + deep * 0.1);
    pen.ball(knob.x, knob.y, 1.6 * far, 1.6 * far, tones::brass);
}

static void stairwell(const Pen& pen) {
    pen.shape(arch(173, 60, 54, 72), umber);
    within(pen, arch(176, 63, 48, 66), [](const Pen& out) {
        skyBands(out.on, 63, 130, {navy, blue, blue, azure, sky});
        moon(out.at(190, 82), 6);
        skyline(out.on, {130, 8, 24, navy, blue, {gold}, 0.25, 6});
        out.rect(199, 60, 2, 70, umber);
        for (const int y : {88, 108}) out.rect(176, y, 48, 1, umber);
    });
    pen.slab(170, 130, 60, 3, stuff::linen);
    for (int x = 150; x < 256; x += 7)
        pen.rect(x, 146, 2, 32, soot), pen.oval(x + 1, 160, 2, 3, soot);
    pen.slab(146, 143, 112, 4, tones::leather);
    pen.tube(142, 138, 7, 42, tones::leather);
    pen.ball(145.5, 135, 5, 5, tones::leather);
}

static Image landing() {
    Image on(400, 225, leather);
    const Pen pen{on};
    for (int row = 0; row < 9; ++row)
        for (int tile = 0; tile < 10; ++tile) {
            const double far = 1 / (1 - row * 0.06), near = 1 / (0.94 - row * 0.06);
            const double left = tile * 0.2 - 1, right = left + 0.2;
            pen.shape({seen(left, -1, far), seen(right, -1, far), seen(right, -1, near),
                       seen(left, -1, near)},
                      (row + tile) % 2 ? canvas : amber);
        }
    pen.rect(126, 50, 148, 124, sand);
    pen.rect(126, 128, 148, 46, green);
    pen.rect(126, 126, 148, 2, moss);
    pen.rect(126, 50, 148, 3, canvas);
    for (const int side : {-1, 1}) {
        pen.shape(onWall(side, -1, 1, 1, 3), sand);
        for (double near = 1.04; near < 3; near *= 1.09)
            pen.shape(onWall(side, -0.2, 0.94, near, near * 1.02), canvas);
        pen.shape(onWall(side, -1, -0.24, 1, 3), green);
        for (double near = 1; near < 3; near *= 1.09)
            pen.line({seen(side, -1, near), seen(side, -0.24, near)}, moss);
        for (const double up : {-0.42, -0.6, -0.78})
            pen.line({seen(side, up, 1), seen(side, up, 3)}, moss);
        pen.shape(onWall(side, -0.26, -0.21, 1, 3), cream);
        pen.shape(onWall(side, -1, -0.92, 1, 3), walnut);
        pen.shape(onWall(side, 0.93, 1, 1, 3), canvas);
        pen.line({seen(side, -1, 1), seen(side, 1, 1)}, leather);
    }
    wear(on, sand, leather, 50, 3);
    sideDoor(pen, -1, 1.72, 2.3, tones::wood);
    sideDoor(pen, 1, 1.08, 1.28, tones::red);
    // The doorway that he steps out of.
    pen.shape(onWall(1, -1, 0.86, 1.46, 2.42), umber);
    pen.shape(onWall(1, -1, 0.78, 1.52, 2.3), steel);
    pen.shape(onWall(1, -1, 0.78, 1.52, 1.66), mist);
    for (int step = 0; step < 9; ++step)
        pen.slab(323 + step * 3, 204 - step * 13, 47 - step * 3, 13, tones::chalk);
    // A neighbour, who will have seen nothing.
    pen.shape(onWall(-1, -1, 0.7, 1.72, 1.9), ink);
    for (const int x : {62, 67}) pen.rect(x, 72, 3, 3, white), pen.rect(x + 2, 73, 1, 2, ink);
    withShadow(on,
               [](const Pen& things) { rolledCarpet(things.at(116, 200, 0.9).turned(-0.1), 190); });

    Lighting globe(on, -1.1);
    globe.pool({200, 60}, 250, 190, 1.6);
    globe.pool({200, 200}, 230, 90, 0.9);
    globe.patch({seen(-1, 1, 1), seen(1, 1, 1), seen(1, 1, 3), seen(-1, 1, 3)}, -1);
    globe.pool({200, 26}, 70, 34, 1.6);
    globe.darkCorners(0.5);
    globe.apply();
    stairwell(pen);
    pen.rect(199, 0, 2, 26, soot);
    pen.slab(195, 24, 10, 4, tones::brass);
    pen.ball(200, 36, 10, 9, {gold, lemon, white, white, white});
    return on;
}

// ---- Before his eyes ----

static void bulletHole(Image& on) {
    constexpr int splits = 11;
    Dice dice(5);
    const Pen middle{on, {on.width / 2, on.height / 2}};
    const auto split = [&](int which) {
        return middle.turned(which * 6.283 / splits + which % 3 * 0.1);
    };
    for (int i = 0; i < splits; ++i) {
        const Pen ray = split(i);
        const double length = dice.real(26, 48), bend = dice.real(-3, 3), ring = dice.real(11, 24);
        ray.shape({{0, 0}, {ring, 0}, {ring * 0.8, ring * 0.5}}, faded(ice, i % 2 ? 0.4 : 0.18));
        const Points crack = {{4, 0}, {length * 0.55, bend}, {length, -bend}};
        ray.at(0, 1).line(crack, faded(ink, 0.5));
        ray.line(crack, white);
        ray.line({{ring, 0}, {ring * 0.8, ring * 0.5}}, ice);
        ray.shape({{0, -3}, {dice.real(8, 13), 0}, {0, 4}}, white);
    }
    for (int i = 0; i < splits; ++i) split(i).shape({{0, -3}, {dice.real(5, 8), 0}, {0, 3}}, ink);
}

static void sight(const Pen& pen) {
    pen.ring(0, 0, 16, 16, white, 2);
    for (int quarter = 0; quarter < 4; ++quarter)
        pen.turned(quarter * std::acos(0.0)).rect(8, -1, 11, 2, white);
    pen.rect(-2, -2, 4, 4, scarlet);
}

static void cartridge(const Pen& pen) {
    pen.oval(15, 0, 8, 5, amber);
    pen.oval(15, -1, 6, 3, salmon);
    pen.rect(1, -6, 14, 12, orange);
    pen.rect(1, -6, 14, 8, gold);
    pen.rect(1, -4, 14, 2, white);
    pen.rect(3, -6, 1, 12, rust);
}

void drawShootout(const Shelf& shelf) {
    shelf.put("sDoor", door().enlarged(2));
    shelf.put("sMobHallway", landing().enlarged(2));
    shelf.put("sMobster", 300, 560, stances,
              [](Image& on, int stance) { on = gunman(stance).enlarged(4); });
    Image leg(200, 225), gun(120, 160);
    trace(leg, "boxer's kick");
    shelf.put("sFoot", leg.enlarged(2));
    stamp(gun, "boxer's pistol", {}, {{"skin", anySkin}});
    shelf.put("sGunHand", {without(gun, anySkin).enlarged(2), only(gun, anySkin).enlarged(2)});
    shelf.put("sCrossHair", icon(40, 40, sight));
    shelf.put("sBullet", outlined(24, 18, {0, 9}, ink, cartridge));
    Image hole(100, 100);
    bulletHole(hole);
    shelf.put("screenSmash", hole.enlarged(2));
}
