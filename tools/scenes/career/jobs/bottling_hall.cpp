// Filling bottles: copper vats in a tiled hall, and a line that carries orangeade.

#include <cmath>

#include "../../props.h"
#include "../families.h"
#include "../kit/furniture.h"
#include "../kit/ironwork.h"
#include "../kit/lighting.h"
#include "../training/backdrop.h"

namespace career {
using namespace pal;
using namespace backdrop;

constexpr Tones orangeade = {rust, amber, orange, gold, lemon};

// Half the width of a bottle, so many rows above its base.
static int bottleGirth(int up) { return up < 1 ? 6 : up < 17 ? 7 : std::max(3, 6 - (up - 17) / 2); }

// Built row by row from the base up, so that the outline follows bottleGirth. The widest rows,
// with a half width of 7, fill all 14 columns. The glass has an alpha of only 56, so what is drawn
// behind it shows through.
static Image emptyBottle() {
    Image on(14, 30);
    for (int up = 0; up < 28; ++up) {
        const int half = bottleGirth(up), y = on.height - 1 - up;
        on.rect(7 - half, y, half * 2, 1, up == 0 ? Colour(pal::sky) : Colour(ice, 56));
        on.set(7 - half, y, ice);
        on.set(6 + half, y, azure);
        // The gleam keeps two pixels inside the left edge, shoulder included, and the gap at row 6
        // breaks it in two.
        if (up > 3 && up < 21 && up != 6) on.set(9 - half, y, {white, 210});
    }
    on.rect(3, 2, 8, 2, ice);
    on.rect(5, 2, 4, 1, blue);
    return on;
}

// ---- The place ----

static void fullBottle(const Pen& pen) {
    for (int up = 0; up < 28; ++up)
        pen.tube(-bottleGirth(up), -up - 1, 2 * bottleGirth(up), 1,
                 up < 22 ? orangeade : tones::steel);
    pen.rect(-3.5, -30, 7, 2.5, scarlet);
}

// Stands on its origin. The pipe is painted first and is as long as the whole picture is tall, so
// it runs out at the top from wherever the vat stands, while the dome and body hide its lower
// part.
static void vat(const Pen& pen, double radius, double tall, int frame) {
    const Tones& t = stuff::copper;
    pen.tube(-4, -height, 8, height, t);
    pen.ball(0, -tall, radius, radius * 0.7, t);
    pen.tube(-radius, -tall, radius * 2, tall, t);
    pen.rect(radius * 0.78, -tall, 2, tall, t[2]);  // the light that the wall throws back
    pen.rect(-radius * 0.62, -tall + 6, 2, tall - 12, t[4]);
    // Hoops every 34 rows from the top: for a vat 104 tall they lie at -104, -70, -36 and -2.
    for (double y = -tall; y < 0; y += 34) {
        pen.tube(-radius - 1, y, radius * 2 + 2, 4, relit(t, -1));
        rivets(pen, {2 - radius, y + 1}, {radius - 4, y + 1}, int(radius / 3), t);
    }
    pen.ball(0, 19 - tall, 10, 10, tones::steel);
    pen.oval(0, 19 - tall, 7, 7, umber);
    pen.shape(arc(0, 19 - tall, 7, 7, -20, 200), gold);
    // Each bubble has its own column and climbs two rows a frame. The remainder sends it back to
    // the bottom after `frames` steps, so the loop closes without a jump; the 3 sets neighbours at
    // different heights.
    for (int bubble = 0; bubble < frames; ++bubble)
        pen.rect(bubble * 2 - 3, 23 - tall - (bubble * 3 + frame) % frames * 2, 1, 1, white);
}

static void enamelSign(const Pen& pen) {
    pen.shape(roundedBox(-19, -19, 38, 40, 4), cream);
    pen.shape(roundedBox(-17, -17, 34, 36, 3), blue);
    pen.oval(4, 2, 11, 11, orange);
    pen.oval(4, 2, 9.4, 9.4, cream);
    pen.oval(4, 2, 8.4, 8.4, gold);
    // Three lines through the middle, about 60 degrees apart, make the six spokes of a cut orange.
    for (double angle : {0.0, 1.05, 2.1}) pen.at(4, 2).turned(angle).line({{-8, 0}, {8, 0}}, cream);
    fullBottle(pen.at(-9, 16, 0.85));
}

static void bottleCrate(const Pen& pen) {
    // The bottles stand 7 above the crate's base and are painted before its side, which is 11 high
    // and so hides their feet.
    for (int x = 4; x < 28; x += 5) fullBottle(pen.at(x, -7, 0.36));
    pen.slab(0, -11, 28, 11, stuff::wine);
    pen.rect(10, -8, 8, 2, night);
}

static void factoryWindow(const Pen& pen) {
    pen.rect(-2, -2, 52, 76, night);
    // The sky and skyline are handed the image and not the pen, so their rows count from the top
    // of the picture. They suit a window hung at y 100, whose glass covers 100 to 172, and must be
    // changed if it moves.
    within(pen, box(0, 0, 48, 72), [](const Pen& out) {
        skyBands(out.on, 90, 180, {azure, pal::sky, ice});
        skyline(out.on, {176, 4, 22, mist, fog, {}, 0, 6});
        glazingBars(out, 48, 72, {12, 12}, slate);
    });
    pen.slab(-3, 73, 54, 3, tones::steel);
}

// Only the bubbles in the vat depend on `frame`; the rest is painted alike each time. The order
// runs from back to front, with the light applied to wall and floor before the windows, vat and
// chute are added.
static Image bottlingHall(int frame) {
    constexpr int floorY = 272, tilesY = 198, windows[] = {66, 154};
    Image on(width, height);
    const Pen pen{on};
    bricks(on, 0, 0, width, tilesY, {night, dusk, slate, slate, steel}, 2);
    wallTiles(on, tilesY, floorY, moss, pine);
    for (int x = 0; x < width; x += 4) on.rect(x, tilesY - 4, 4, 4, x % 8 ? fog : pine);
    floorTiles(on, floorY, slate, steel);
    truss(on, 0, width, 50, 14, steel, dusk);

    withShadow(on, [](const Pen& wall) {
        pipe(wall, {{40, 186}, {78, 186}, {78, 280}}, 2.5, tones::chalk);
        handWheel(wall.at(78, 212), 6);
    });
    Lighting light(on, -1.1);
    light.patch(box(0, tilesY, width, 6), 1);
    light.pool({150, 214}, 130, 70, 1);
    light.patch(box(0, 80, width, tilesY - 80), 1);
    // Each window throws a slanting patch on the floor, shifted to the right: the one at 66 lights
    // 80 to 126 at the back and 90 to 142 in front.
    for (int x : windows)
        light.patch({{x + 14, 292}, {x + 60, 292}, {x + 76, 312}, {x + 24, 312}}, 1.1);
    light.apply(false);
    for (int x : windows) factoryWindow(pen.at(x, 100));
    withShadow(on, [&](const Pen& wall) {
        vat(wall.at(34, 280), 30, 104, frame);
        dial(wall.at(54, 222), 6, 0.6);
        enamelSign(wall.at(292, 176));
    });

    // The chute that the empty bottles drop from.
    const Pen chute = pen.at(236, 0);
    chute.tube(-11, 0, 22, 178, tones::chalk);
    for (int y = 20; y < 176; y += 30) chute.slab(-13, y, 26, 3, tones::chalk);
    chute.shape({{-11, 176}, {11, 176}, {14, 186}, {-14, 186}}, mist);
    warningStripes(chute, -14, 186, 28, 4);
    // Two stacks of three. The upper crate comes last in each, as it has to cover the bottle necks
    // of the two beneath.
    for (const Point& at :
         Points{{2, 312}, {31, 312}, {14, 298}, {276, 314}, {305, 314}, {296, 300}})
        bottleCrate(pen.at(at.x, at.y));
    pen.oval(214, 303, 20, 2.5, amber);
    pen.oval(210, 302.5, 10, 1, orange);
    for (int x = 140; x < 162; x += 3) pen.rect(x, 301, 2, 5, night);  // the drain
    return on;
}

// ---- The things ----

constexpr int beltFrames = 8;

// The belt runs to the left, one pixel a frame. beltFrames is both the length of the loop and the
// distance between slats, so after 8 frames each slat stands where its neighbour was.
static void conveyor(Image& on, int frame) {
    const Pen pen{on};
    for (int x = 30; x < on.width; x += 76) {
        pen.line({{x + 2, 38}, {x + 20, 24}}, dusk, 2);
        pen.slab(x, 24, 6, 22, tones::steel);
        pen.slab(x - 3, 45, 12, 3, tones::steel);
    }
    on.rect(0, 1, on.width, 13, slate);
    on.rect(0, 0, on.width, 1, mist);
    // Starts up to 7 pixels off the left edge and ends past the right one, so that no gap opens
    // while the slats slide.
    for (int x = -frame; x < on.width + beltFrames; x += beltFrames) {
        pen.line({{x + 3, 1}, {x, 13}}, dusk);
        pen.line({{x + 4, 1}, {x + 1, 13}}, steel);
    }
    on.rect(0, 14, on.width, 12, night);
    for (int x = 8; x < on.width; x += 16) {
        pen.ball(x, 21, 4, 4, tones::steel);
        // Half a turn in a whole loop is enough, because the mark on the roller looks the same
        // upside down.
        pen.at(x, 21).turned(-frame * fullTurn / 2 / beltFrames).line({{-2.5, 0}, {2.5, 0}}, night);
    }
    pen.slab(-1, 14, on.width + 2, 3, tones::chalk);
    pen.slab(-1, 25, on.width + 2, 3, tones::steel);
}

// Fits inside the empty bottle: each row is one pixel narrower on either side and starts one row
// above the base. Laid at 1, 7 in the bottle's picture, it lines up with the glass.
static void contents(Image& on, int) {
    for (int up = 0; up < on.height; ++up) {
        const int half = bottleGirth(up + 1) - 1;
        Pen{on}.tube(6 - half, on.height - 1 - up, half * 2, 1, orangeade);
        // The remainder scatters the flecks over columns 4 to 7: rows 1, 4, 7 and 10 get 5, 4, 7
        // and 6. Even the narrowest row, 3 to 8, has room for them.
        if (up % 3 == 1) on.set(4 + up * 5 % 4, on.height - 1 - up, lemon);
    }
}

// From the point at which it looks for a bottle.
static void capper(const Pen& pen) {
    // The rods reach up to the top of the sprite, 226 above the origin, and their lower ends
    // vanish behind the casing, which is painted after them.
    for (int x : {-17, 11}) pen.tube(x, -226, 6, 180, tones::steel);
    pen.tube(-9, -24, 18, 6, tones::iron);
    pen.cushion({{-25, -52},
                 {-22, -54},
                 {22, -54},
                 {25, -52},
                 {25, -24},
                 {25, -22},
                 {-25, -22},
                 {-25, -24}},
                tones::red, 3);
    warningStripes(pen, -23, -26, 46, 4);
    dial(pen.at(-12, -38), 7, 0.55);
    pen.rect(0, -44, 19, 8, oxblood);
    for (int x = 2; x < 18; x += 4) pen.slab(x, -43, 3, 6, tones::chalk);  // caps in waiting
    pen.ball(4, -31, 2, 2, tones::leaves);
    pen.ball(11, -31, 2, 2, stuff::gilt);
}

static void cappingArm(const Pen& pen) {
    pen.tube(-3, -39, 6, 26, tones::chalk);
    for (int y = -24; y < -14; y += 3) pen.line({{-4, y + 1}, {3, y}}, steel);
    pen.tube(-7, -15, 14, 6, tones::brass);
    pen.rect(-5, -9, 10, 1, rust);
}

// From the end of its grip.
static void sodaGun(const Pen& pen) {
    pen.curve({{6, -15}, {10, -14}, {8, -8}}, fog, 2);
    pen.limb({0, -2, 3}, {3, -18, 3.4}, tones::blue);
    pen.tube(-3, -2, 6, 3, tones::brass);
    pen.limb({12, -25, 2.4}, {19, -25, 2.4}, tones::chalk);
    pen.limb({20, -25, 2.4}, {21, -21, 2.4}, tones::chalk);
    pen.limb({2, -23, 5}, {10, -24, 4}, tones::chalk);
    pen.limb({3, -23, 2}, {9, -23.5, 1.6}, orangeade);
    pen.tube(18, -20, 7, 3, tones::brass);
}

// Drops rise from a puddle and fall back beside it.
static void splash(Image& on, int frame) {
    // One height for each of the four frames of sSodaSplash; more frames would need more entries
    // here. The outer drops go half as high and spread faster, by 1.4 a frame.
    constexpr int heights[] = {2, 5, 6, 3};
    const Pen pen{on, {8, 8}};
    pen.oval(0, 0, 3 + frame, 1.4, frame < 2 ? orange : amber);
    for (const Pen& side : {pen, pen.flipped()}) {
        side.rect(1 + frame, -heights[frame] - 1, 1, 2, gold);
        side.rect(3 + frame * 1.4, -heights[frame] / 2 - 1, 1, 1, lemon);
    }
}

void drawBottlingHall(const Shelf& shelf) {
    putLoop(shelf, "bottlingHall", bottlingHall);
    shelf.put("sConveyor", width, 48, beltFrames, conveyor);
    shelf.put("sBottle", emptyBottle());
    shelf.put("sBottleContents", 12, 22, 1, contents);
    shelf.put("sBottleCap", 8, 4, 1, [](Image& on, int) {
        Pen{on}.tube(1, 0, 6, 1, relit(tones::red, 1));
        // Alternating columns of red and coral give the crimped edge.
        for (int x = 0; x < 8; ++x) on.rect(x, 1, 1, 3, x % 2 ? red : coral);
    });
    shelf.put("sCappingMachine", outlined(56, 226, {28, 226}, night, capper));
    shelf.put("sCappingArm", outlined(16, 40, {8, 40}, night, cappingArm));
    shelf.put("sSodaGun", outlined(36, 36, {6, 33}, night, sodaGun));
    shelf.put("sSodaHose", 6, 6, 1, [](Image& on, int) { ball(on, {3, 3}, 3, 3, tones::blue); });
    shelf.put("sSodaSplash", 16, 10, 4, splash);
    shelf.put("sSodaDrop", 4, 4, 1, [](Image& on, int) {
        on.ellipse(2, 2, 2, 2, orange);
        on.rect(1, 1, 2, 1, lemon);
    });
}

}  // namespace career
