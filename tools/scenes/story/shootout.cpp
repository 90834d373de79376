// The shootout through the boxer's eyes: his own door, the landing behind it, and the man there.

#include <cmath>

#include "../career/kit/furniture.h"
#include "../career/kit/lighting.h"
#include "../dice.h"
#include "../families.h"
#include "../portraits/cast.h"
#include "../portraits/pattern.h"
#include "mob_props.h"
#include "tinted.h"
#include "wash.h"

using namespace career;
using namespace pal;

// ---- The gunman ----

enum Stance { standing, aiming, hit, stances };

// He is hit by his pixels, so his coat stays closed and fills the picture's width. He is
// tall enough to look over the player's thumbs, and his muzzle is the middle of the picture.
static Image gunman(int stance, bool stung) {
    // The eyes, arms and moods are picked by the same stance number, so a new stance needs an
    // entry in each table.
    constexpr Point eyes[] = {{38, 81}, {38, 36}, {41, 62}};
    constexpr const char* arms[] = {"hanging arms", "aiming arm", "thrown arms"};
    constexpr double headHeight = 43;
    Character man = {.skull = "round",
                     .nose = "bulb",
                     .iris = blue,
                     .marks = {"stubble", "scar", "brim shadow"},
                     .hair = "fringe",
                     .hat = stance == hit ? "" : "fedora",
                     .hatColour = dyed::charcoal,
                     .stoop = 0,
                     .clothes = "trench coat",
                     .sleeves = "",
                     .cloth = dyed::charcoal,
                     .shirt = dyed::wine,
                     .trim = dyed::black,
                     .wears = {arms[stance]}};
    // The brim shadow is the last mark, so this takes it away along with the hat. It has to stay
    // last in the list.
    if (stance == hit) man.marks.pop_back();
    const Mood moods[] = {
        {"level", "heavy", "frown"}, {"stern", "stern", "frown"}, {"worried", "wide", "shout"}};
    const Arm apart{.hand = ""};
    const Mood wince = {"stern", "squeezed", "gritted"};
    Image on(76, 196);
    // The man who is hit already shouts, so the wince replaces the mood in the other two stances
    // alone.
    drawCharacter(on, eyes[stance], headHeight, man,
                  {.mood = stung && stance != hit ? wince : moods[stance],
                   .turn = stance == standing ? -0.4 : 0,
                   .tilt = stance == hit ? 12.0 : 0.0,
                   .left = apart,
                   .right = apart,
                   .backlight = steel});
    if (stance == aiming) stamp(on, "gunman revolver", {{38, 98}}, {{"skin", man.skin}});
    if (stance == hit)
        stamp(on, "gunman hat", {{38, 38}, 1, 1, -20},
              {{"hat", man.hatColour}, {"trim", man.trim}});
    // Last, so that the revolver and the flying hat are washed along with him.
    if (stung) wash(on, "0hijjkkklllmmmg8");
    return on;
}

static void muzzleFlash(Image& on, int) {
    // Four stars, from the largest to the smallest, so each leaves a border of the one beneath. A
    // star has ten tongues, 0.628 or a tenth of a full turn apart, by turns 18 and 11 long; 18 is
    // just half of the sprite's 36.
    const Pen middle{on, {on.width / 2, on.height / 2}};
    for (const auto& [size, c] :
         {std::pair{1.0, rust}, {0.76, orange}, {0.5, lemon}, {0.26, white}})
        for (int tongue = 0; tongue < 10; ++tongue)
            middle.at(0, 0, size)
                .turned(tongue * 0.628)
                .shape({{0, -5}, {tongue % 2 ? 11 : 18, 0}, {0, 5}}, c);
}

// ---- The door ----

static void frostedGlass(const Pen& pen) {
    within(pen, box(150, 48, 100, 92), [](const Pen& pane) {
        pane.rect(150, 48, 100, 92, amber);
        pane.oval(190, 70, 66, 72, orange);
        pane.oval(186, 62, 46, 50, gold);
        pane.oval(180, 54, 24, 24, lemon);
        // The same figure is painted at two sizes: first 1.5 larger in rust, then in soot, which
        // leaves a soft fringe round it.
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
    // The chain sags as a parabola between its two plates: the ends are at row 108, link 5 at 124.
    // The colours alternate so that the links can be told apart.
    for (int link = 0; link <= 10; ++link) {
        const double across = link / 5.0 - 1;
        pen.ring(266 + across * 10, 124 - across * across * 16, 2, 2.4, link % 2 ? mist : chalk);
    }
}

static Image door() {
    constexpr int sill = 212;
    Image on(400, 225);
    const Pen pen{on};
    emptyFlat(on, 146, sill);
    withShadow(on, [](const Pen& wall) {
        wall.slab(118, -2, 164, sill + 4, tones::leather);
        wall.rect(129, 0, 142, sill + 2, ink);
        wall.slab(131, -2, 138, sill + 1, stuff::baize);
        for (const auto& [y, height] : {std::pair{4, 36}, {160, 46}}) {
            wall.slab(146, y, 104, height, relit(stuff::baize, -1));
            wall.rect(147, y + 1, 102, height - 2, moss);
        }
        // This slab is 4 larger on each side than the pane in frostedGlass(), which leaves a frame
        // round the glass.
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
    // The wall is lit before the glass, the locks and the cat are drawn, so the glass keeps its
    // full glow.
    Lighting landing(on, -1.7);
    landing.pool({200, 96}, 250, 150, 2.3);

    landing.pool({322, 48}, 80, 56, 1.5);
    landing.darkCorners(0.5);
    landing.apply();
    frostedGlass(pen);
    locks(pen);
    stamp(on, "bristling cat", {{326, 66}}, {{"fur", dyed::black}});

    pen.shape({{131, sill}, {269, sill}, {300, 225}, {100, 225}}, amber);
    pen.shape({{131, sill}, {269, sill}, {283, 218}, {117, 218}}, orange);
    pen.rect(131, sill - 1, 138, 3, lemon);
    for (const int x : {182, 212}) {
        // His feet interrupt the light from under the door. On the way down the left shadow moves
        // 6 to the left and the right one 12 to the right, and both widen from 17 to 26, so they
        // seem to come towards the viewer.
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
    // `near` is a scale and not a distance. At 1 it gives the far wall: 126 to 274 across and 50
    // to 174 down. At 3 the side walls lie outside the picture, so what reaches that far has no
    // visible end.
    return {vanishing.x + across * 74 * near, vanishing.y - up * 62 * near};
}

static Points onWall(int side, double low, double high, double far, double near) {
    // The corners go round the piece, far edge first, so that the outline does not cross itself.
    return {seen(side, low, far), seen(side, high, far), seen(side, high, near),
            seen(side, low, near)};
}

static void sideDoor(const Pen& pen, int side, double far, double near, const Tones& t) {
    // Frame and panels are measured in shares of the door's depth, with slightly more on the near
    // side, where things look larger.
    const double deep = near - far;
    pen.shape(onWall(side, -1, 0.78, far - deep * 0.1, near + deep * 0.13), umber);
    pen.shape(onWall(side, -1, 0.7, far, near), t[2]);
    for (const double low : {-0.85, -0.15}) {
        // The darker panel goes first and shows along the far and upper edges of the lighter one.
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
}

// The stairs go down behind it.
static void banister(const Pen& pen) {
    pen.shape({{150, 174}, {274, 174}, {282, 181}, {146, 181}}, soot);
    pen.line({{156, 148}, {214, 178}}, umber, 3);
    for (int x = 152; x < 282; x += 8) {
        pen.rect(x, 148, 2, 34, soot);
        pen.oval(x + 1, 158, 2, 3, soot);
        pen.rect(x, 156, 1, 2, sand);
    }
    pen.slab(146, 145, 136, 4, tones::leather);
    pen.slab(144, 181, 140, 3, tones::leather);
    pen.tube(141, 140, 8, 44, tones::leather);
    pen.ball(145, 136, 5, 5, tones::leather);
}

// He came up in it: its gate is pushed half open.
static void lift(const Pen& pen) {
    constexpr double far = 1.54, near = 2.34;
    pen.shape(onWall(1, -1, 0.8, far - 0.08, near + 0.14), soot);
    pen.shape(onWall(1, -1, 0.77, far - 0.06, near + 0.08), rust);
    // The car is painted in the picture's own coordinates and trimmed to the opening, which runs
    // from about x 314 to 373. Moving the lift along the wall means moving its contents as well.
    within(pen, onWall(1, -1, 0.7, far, near), [](const Pen& car) {
        car.rect(300, 0, 100, 225, amber);
        car.oval(346, 60, 44, 90, orange);
        car.oval(346, 48, 18, 26, gold);
        car.ball(346, 44, 6, 7, {gold, lemon, white, white, white});
        for (const int x : {326, 364}) car.rect(x, 0, 1, 208, rust);
        car.rect(300, 136, 100, 72, rust);
        car.rect(300, 134, 100, 3, gold);
        car.rect(300, 208, 100, 20, maroon);
        // The folded gate has bars at 1.54, 1.625, 1.71 and 1.795. Each after the first is tied by
        // zigzags to the one before it, 0.085 back; the first has none to be tied to, so the test
        // on `bar` leaves its zigzag out.
        for (double bar = far; bar < 1.8; bar += 0.085) {
            car.line({seen(1, -1, bar), seen(1, 0.7, bar)}, soot, 2);
            for (double up = -1; bar > far && up < 0.7; up += 0.22)
                car.line(
                    {seen(1, up, bar), seen(1, up + 0.11, bar - 0.085), seen(1, up + 0.22, bar)},
                    soot);
        }
    });
}

static Image landing() {
    Image on(400, 225, leather);
    const Pen pen{on};
    for (int row = 0; row < 9; ++row)
        for (int tile = 0; tile < 10; ++tile) {
            // Equal steps in the divisor are equal steps in depth, so the rows grow towards the
            // viewer: the first runs from 1 to 1.06, the last from 1.92 to 2.17. A row ends where
            // the next begins. At 2.17 the floor is at row 247, past the lower edge.
            const double far = 1 / (1 - row * 0.06), near = 1 / (0.94 - row * 0.06);
            const double left = tile * 0.2 - 1, right = left + 0.2;
            pen.shape({seen(left, -1, far), seen(right, -1, far), seen(right, -1, near),
                       seen(left, -1, near)},
                      (row + tile) % 2 ? sand : leather);
        }
    // These numbers equal the corners that seen() gives at `near` 1, so the far wall meets the
    // side walls. A change to the vanishing point has to be made here too.
    pen.rect(126, 50, 148, 124, sand);
    pen.rect(126, 128, 148, 46, green);
    pen.rect(126, 126, 148, 2, moss);
    pen.rect(126, 50, 148, 3, canvas);
    for (int x = 129; x < 274; x += 7) pen.rect(x, 53, 2, 73, canvas);
    for (int x = 126; x < 274; x += 8) pen.rect(x, 128, 1, 46, moss);
    for (const int y : {138, 149, 160}) pen.rect(126, y, 148, 1, moss);
    pen.rect(126, 125, 148, 3, cream);
    pen.rect(126, 169, 148, 5, walnut);
    for (const int side : {-1, 1}) {
        pen.shape(onWall(side, -1, 1, 1, 3), sand);
        // Multiplying instead of adding makes the stripes and the gaps between them widen together
        // towards the viewer.
        for (double near = 1.04; near < 3; near *= 1.09)
            pen.shape(onWall(side, -0.2, 0.94, near, near * 1.02), canvas);
        pen.shape(onWall(side, -1, -0.24, 1, 3), green);
        for (double near = 1; near < 3; near *= 1.09)
            pen.line({seen(side, -1, near), seen(side, -0.24, near)}, moss);
        // The same heights as the lines on the far wall: -0.42, -0.6 and -0.78 come out at rows
        // 138, 149 and 160 there, so they meet in the corner.
        for (const double up : {-0.42, -0.6, -0.78})
            pen.line({seen(side, up, 1), seen(side, up, 3)}, moss);
        pen.shape(onWall(side, -0.26, -0.21, 1, 3), cream);
        pen.shape(onWall(side, -1, -0.92, 1, 3), walnut);
        pen.shape(onWall(side, 0.93, 1, 1, 3), canvas);
        pen.line({seen(side, -1, 1), seen(side, 1, 1)}, leather);
    }
    wear(on, sand, leather, 50, 3);
    sideDoor(pen, -1, 1.72, 2.3, tones::wood);
    sideDoor(pen, 1, 1.16, 1.36, stuff::denim);
    // A runner, well trodden.
    for (const auto& [half, c] : {std::pair{0.42, maroon}, {0.37, sand}, {0.35, red}})
        pen.shape(
            {seen(-half, -1, 1.2), seen(half, -1, 1.2), seen(half, -1, 2), seen(-half, -1, 2)}, c);
    withShadow(on,
               [](const Pen& things) { rolledCarpet(things.at(118, 202, 0.9).turned(-0.1), 190); });

    constexpr Point bulb{200, 36};
    // What is painted before apply() is lit by the lamp, the carpet included. The window, the
    // banister, the lift and the neighbour come after it and keep their own brightness.
    Lighting lamp(on, -2.3);
    lamp.cone({bulb.x, bulb.y - 4}, 1.25, 420, 1.5);
    lamp.pool({200, 130}, 330, 190, 1.1);
    lamp.pool({60, 150}, 150, 260, 1.1);
    lamp.apply();
    stairwell(pen);
    banister(pen);
    lift(pen);
    // A neighbour, who will have seen nothing.
    within(pen, onWall(-1, -1, 0.7, 1.72, 2.06), [](const Pen& crack) {
        // The outline covers the far part of the left door, 1.72 to 2.06 of its 1.72 to 2.3, so
        // the door looks ajar. The figure is painted whole and trimmed by it.
        crack.rect(0, 0, 100, 225, plum);
        drawCharacter(crack.on, {61, 66}, 30, cast::neighbour,
                      {.mood = {"raised", "wide", "talk"}, .turn = 0.5, .tilt = 12, .gaze = 1});
        crack.rect(30, 158, 42, 70, violet);
        crack.curve({{46, 108}, {60, 120}, {74, 106}}, gold);
    });
    const Pen shade = pen.at(bulb.x, bulb.y);
    shade.rect(-1, -bulb.y, 2, bulb.y, ink);
    shade.shape({{-4, -12}, {4, -12}, {20, 0}, {-20, 0}}, moss);
    shade.shape({{-4, -12}, {-1, -12}, {-9, 0}, {-20, 0}}, green);
    shade.oval(0, 0, 20, 3, gold);
    shade.oval(0, 1, 6, 4, white);
    return on;
}

// ---- Before his eyes ----

static void bulletHole(Image& on) {
    constexpr int splits = 11;
    Dice dice(5);
    const Pen middle{on, {on.width / 2, on.height / 2}};
    // The angle depends on the number alone: an eleventh of a turn each, plus 0, 0.1 or 0.2 so
    // that the spacing is uneven. Both loops therefore find the same rays.
    const auto split = [&](int which) {
        return middle.turned(which * 6.283 / splits + which % 3 * 0.1);
    };
    for (int i = 0; i < splits; ++i) {
        const Pen ray = split(i);
        // The longest crack is 48, so that it ends within the 50 there are from the middle to the
        // edge.
        const double length = dice.real(26, 48), bend = dice.real(-3, 3), ring = dice.real(11, 24);
        ray.shape({{0, 0}, {ring, 0}, {ring * 0.8, ring * 0.5}}, faded(ice, i % 2 ? 0.4 : 0.18));
        const Points crack = {{4, 0}, {length * 0.55, bend}, {length, -bend}};
        ray.at(0, 1).line(crack, faded(ink, 0.5));
        ray.line(crack, white);
        ray.line({{ring, 0}, {ring * 0.8, ring * 0.5}}, ice);
        ray.shape({{0, -3}, {dice.real(8, 13), 0}, {0, 4}}, white);
    }
    // The hole needs a loop of its own: in the first, the white of later rays would cover the ink
    // of earlier ones. At 5 to 8 it is shorter than the white at 8 to 13, which leaves a pale rim.
    for (int i = 0; i < splits; ++i) split(i).shape({{0, -3}, {dice.real(5, 8), 0}, {0, 3}}, ink);
}

static void sight(const Pen& pen) {
    pen.ring(0, 0, 16, 16, white, 2);
    // acos(0) is a quarter turn in radians. The ticks reach from 8 to 19 and so cross the ring at
    // 16.
    for (int quarter = 0; quarter < 4; ++quarter)
        pen.turned(quarter * std::acos(0.0)).rect(8, -1, 11, 2, white);
    pen.rect(-2, -2, 4, 4, scarlet);
}

static void cartridge(const Pen& pen) {
    // The bullet goes first, so that the case covers its rear half.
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
    // Four times 76 by 196 gives 304 by 784. The stung figure below stays at its drawn size, a
    // quarter of this one, with the same stances in the same order.
    shelf.put("sMobster", 304, 784, stances,
              [](Image& on, int stance) { on = gunman(stance, false).enlarged(4); });
    shelf.put("sMobsterStung", 76, 196, stances,
              [](Image& on, int stance) { on = gunman(stance, true); });
    shelf.put("sMuzzleFlash", 36, 36, 1, muzzleFlash);
    Image leg(200, 225), gun(120, 160);
    trace(leg, "boxer's kick");
    shelf.put("sFoot", leg.enlarged(2));
    stamp(gun, "boxer's pistol", {}, {{"skin", anySkin}});
    // The pistol and hand are split into three frames, in this order: all but the skin, the skin
    // alone, and what lightOn() gets from the whole.
    shelf.put("sGunHand", {without(gun, anySkin).enlarged(2), only(gun, anySkin).enlarged(2),
                           lightOn(gun).enlarged(2)});
    shelf.put("sCrossHair", icon(40, 40, sight));
    shelf.put("sBullet", outlined(24, 18, {0, 9}, ink, cartridge));
    Image hole(100, 100);
    bulletHole(hole);
    shelf.put("screenSmash", hole.enlarged(2));
}
