// Where the legs are trained: the rope on the roof at sunset, the treadmill at a window on a wet
// night.

#include "../../props.h"
#include "../families.h"
#include "../kit/furniture.h"
#include "../kit/ironwork.h"
#include "../kit/lighting.h"
#include "../kit/outdoors.h"
#include "backdrop.h"

namespace career {
using namespace pal;
using namespace backdrop;

// ---- The roof ----

static void waterTower(const Pen& pen) {
    for (int x : {-17, 15}) pen.rect(x, -62, 3, 62, night);
    for (int y : {-60, -32}) pen.line({{-16, y}, {16, y + 28}, {-16, y + 28}, {16, y}}, night);
    pen.tube(-20, -100, 40, 38, {night, plum, umber, cocoa, clay});
    for (int x = -15; x < 18; x += 5) pen.relight(box(x, -100, 1, 38), -1);
    for (int y : {-92, -78, -68}) pen.rect(-21, y, 42, 1, night);
    pen.shape({{-23, -100}, {0, -114}, {23, -100}}, plum);
    pen.line({{-23, -100}, {0, -114}}, coral);
    pen.rect(-20, -99, 1, 37, coral);
    pen.rect(-24, -62, 48, 3, night);
}

static void pigeon(const Pen& pen, bool pecks) {
    const Pen head = pecks ? pen.at(6, -3) : pen.at(3, -8);
    pen.shape({{-9, -2}, {-2, -7}, {0, -2}}, slate);
    pen.ball(0, -4, 4.5, 3.2, tones::steel);
    head.ball(0, 0, 2.2, 2.2, tones::chalk);
    head.rect(-1, 2, 2, 1, green);
    head.rect(2, 0, 1, 1, orange);
    pen.rect(0, -1, 1, 1, coral);
}

static void stringOfLights(const Pen& pen, Point from, Point to, int frame) {
    const Points wire = rounded({from, {(from.x + to.x) / 2, (from.y + to.y) / 2 + 20}, to}, false);
    pen.line(wire, night);
    // Every fifth point of the wire, from the third on, has a bulb. The one whose number equals
    // `frame` is white, so a flash runs along the first four.
    for (std::size_t i = 0; i < wire.size(); ++i)
        if (i % 5 == 2)
            pen.oval(wire[i].x, wire[i].y + 2.5, 1.6, 2, int(i / 5) == frame ? white : lemon);
}

// Its plain wall is what the arrows fall before.
static void stairHead(const Pen& pen) {
    // Bricks and plaster take their place in the picture itself, so the pen must come with its
    // origin at 0, 0, or pipe, shade and ledge would part from the wall.
    Image& on = pen.on;
    bricks(on, 112, 150, 112, 138, {plum, umber, cocoa, clay, honey}, 5);
    for (int y = 150; y < 288; y += 4) {  // plaster, crumbled at the corners
        const int left = 121 + int(8 * wander(y / 14.0, 1)),
                  right = 216 + int(7 * wander(y / 14.0, 2));
        on.rect(left, y, right - left, 4, steel);
        on.rect(right - 1, y, 1, 4, slate);
    }
    wear(on, steel, slate, 420, 3);
    // The lanes stand 12 and 36 to each side of x 168, the middle of the backdrop.
    for (int x : {132, 156, 180, 204})  // lanes, in chalk
        for (int y = 178; y < 286; y += 7) on.rect(x, y, 1, 4, mist);
    for (int clump = 0; clump < 5; ++clump)
        foliage(on, {116 + clump % 2 * 3, 282 - clump * 15}, 7 - clump, 9, stuff::baize,
                std::uint32_t(clump), 2);
    pipe(pen, {{222, 152}, {222, 284}}, 2, tones::iron);
    pen.relight(box(112, 150, 112, 6), -1);
    on.rect(112, 150, 1, 138, pal::salmon);
    pen.slab(108, 145, 120, 5, {night, plum, mauve, pal::salmon, cream});
    pen.line({{200, 145}, {200, 84}}, night);
    for (int y : {90, 97, 104}) pen.line({{190, y + 2}, {210, y - 2}}, night);
}

static Image roof(int frame) {
    constexpr int parapet = 258, floorY = 280;
    Image on(width, height);
    const Pen pen{on};
    skyBands(on, 0, parapet,
             {night, night, dusk, dusk, plum, violet, violet, magenta, pink, coral, pal::salmon,
              gold, gold});
    stars(on, 90, 50);
    pen.oval(62, 208, 19, 19, lemon);
    pen.oval(62, 208, 16, 16, cream);
    cloud(pen.at(44, 166), 70, magenta, pal::salmon);
    cloud(pen.at(92, 194), 44, pink, lemon);
    cloud(pen.at(262, 150), 70, violet, coral);
    skyline(on, {parapet, 28, 62, magenta, pink, {}, 0, 8});
    skyline(on, {parapet, 14, 44, violet, magenta, {pal::salmon}, 0.14, 3});
    skyline(on, {parapet, 2, 24, plum, violet, {gold, orange}, 0.3, 5});
    bricks(on, 0, parapet, width, floorY - parapet, {night, night, plum, oxblood, maroon}, 1);
    pen.slab(-1, parapet - 3, width + 2, 4, {night, plum, mauve, pal::salmon, cream});
    floorBoards(on, floorY, {night, dusk, slate, mauve, mauve});
    // The stair head's shadow starts at its foot, x 112 to 224, and leans right, away from the sun
    // at x 62.
    pen.relight({{112, 288}, {224, 288}, {290, height}, {140, height}}, -1);
    waterTower(pen.at(288, floorY + 4));
    pen.rect(14, 178, 2, 104, night);
    // The wires end at the stair head's sides, x 112 and 224, and are painted before it, so that
    // the wall covers whatever overlaps.
    stringOfLights(pen, {15, 180}, {112, 158}, frame);
    stringOfLights(pen, {224, 160}, {268, 186}, frame);
    stairHead(pen);
    pen.shape({{126, 290}, {210, 290}, {218, 302}, {118, 302}}, maroon);  // the mat
    pen.line({{126, 290}, {209, 290}}, red);
    // Pecking depends on `frame` alone: the first bird in frame 1, the second in 2 and 3, the
    // third, on the tip of the tower, not at all.
    pigeon(pen.at(92, parapet - 3), frame == 1);
    pigeon(pen.at(246, parapet - 3).flipped(), frame > 1);
    pigeon(pen.at(288, 171).flipped(), false);
    // The lit floor stops at the mat's left edge. It is raised a tone before bag, bottle and palm
    // go on, which keep their own tones.
    pen.relight({{0, 282}, {110, 282}, {128, height}, {0, height}}, 1);
    kitBag(pen.at(76, 300), tones::blue);
    bottle(pen.at(102, 298), tones::leaves);
    pottedPalm(pen.at(26, 296, 0.8), stuff::wine);
    return on;
}

// ---- The wet window ----

static void neon(const Pen& pen, const Points& tube, const Tones& gas) {
    // A wide dark line under a narrow light one, so that a rim of dull gas stays on each side.
    pen.line(tube, gas[1], 4);
    pen.line(tube, gas[3], 2);
}

static void wetCity(const Pen& pen, int frame) {
    constexpr Tones pinkGas = {plum, violet, magenta, pink, white};
    Image& on = pen.on;
    // The clouds hold the neon of the town, and part the runner from the night.
    skyBands(on, 60, 270, {ink, night, night, plum, plum, violet, violet, magenta, magenta});
    skyline(on, {270, 24, 78, plum, violet, {violet, magenta, mauve, leather}, 0.4, 12});
    skyline(on, {270, 8, 34, night, dusk, {dusk}, 0.2, 7});
    for (int x : {10, 252}) {
        bricks(on, x, 90, 76, 180, {night, night, plum, plum, plum}, 2);
        for (int y : {218, 244})
            for (int i = 6; i < 70; i += 17) {
                // Whether a window is lit hangs on its place alone, not on the frame, so that no
                // light flickers in the loop.
                pen.rect(x + i, y, 11, 14, wander(i + x + y, 3) > 0 ? rust : abyss);
                glazingBars(pen.at(x + i, y), 11, 14, {5, 5}, night);
            }
    }
    pen.relight(arc(48, 176, 34, 32), 1);
    pen.relight(arc(290, 176, 30, 30), 1);
    const int curl = frame < frames / 2 ? 3 : -3;
    const Pen diner = pen.at(48, 180);
    diner.shape(roundedBox(-22, -26, 44, 46, 9), night);
    neon(diner, {{-13, -4}, {9, -4}, {7, 8}, {3, 11}, {-7, 11}, {-11, 8}, {-13, -4}}, pinkGas);
    neon(diner, arc(10, 2, 6, 4, -90, 110), pinkGas);
    neon(diner, {{-16, 15}, {12, 15}}, relit(tones::blue, 1));
    for (int x : {-7, 2})
        neon(diner, rounded({{x, -9}, {x - curl, -13}, {x + curl, -17}, {x, -21}}, false),
             relit(tones::blue, 1));
    const Pen club = pen.at(290, 176);
    club.oval(0, 0, 21, 21, ink);
    neon(club, arc(0, 0, 18, 18), relit(tones::blue, 1));
    club.star(0, 0, 14, rust);
    club.star(0, 0, 11, gold);
    club.star(0, 0, 5, ink);
    // The same seed in each frame gives each drop the same start; only `fallen` moves it. So each
    // drop must make the same number of throws in each frame, or all after it would jump.
    Dice dice(4);
    for (int drop = 0; drop < 320; ++drop) {
        // A drop falls 6 and drifts 2 left at each step, then starts again. The drops are out of
        // step by one: drop 0 is at its start in frame 0, drop 3 in frame 1, so only a quarter
        // restart at a time.
        const int fallen = (drop + frame) % frames;
        const int x = dice.below(width) - fallen * 2, y = dice.range(50, 254) + fallen * 6;
        // The streak leans one pixel in three, the slope of the fall, and lightens what is under
        // it instead of having a colour, so that rain before a sign takes its hue.
        for (int i = dice.range(3, 7); i > 0; --i)
            on.set(x - i / 3, y + i, relit(on.at(x - i / 3, y + i), 1));
    }
}

static void weightRack(const Pen& pen) {
    pen.shadow(0, 0, 36, 3);
    for (int x : {-28, 26}) pen.slab(x, -28, 3, 28, tones::steel);
    for (int y : {-24, -9}) {
        pen.slab(-29, y, 59, 2, tones::steel);
        for (int x : {-17, 0, 17})
            dumbbell(pen.at(x, y - 4, 0.75), y < -10 ? tones::red : tones::blue);
    }
}

static Image rainyWindow(int frame) {
    constexpr int floorY = 276;
    Image on(width, height);
    const Pen pen{on};
    floorBoards(on, floorY, tones::iron);
    // The light is applied while the picture holds only the floor; wall and town come later and
    // keep their colours.
    Lighting light(on, 0);
    light.pool({middle, 294}, 190, 40, 1.4);
    light.darkCorners(0.4);
    light.apply(false);
    on.rect(0, 0, width, floorY, night);
    // The clip cuts sky and rain at y 266, which would run lower, and the sill at 264 then covers
    // the cut.
    within(pen, box(0, 60, width, 206), [&](const Pen& out) { wetCity(out, frame); });
    for (int x : {6, 86, 246, 326}) pen.slab(x, 56, 4, 212, tones::iron);
    for (int y : {56, 120}) pen.slab(0, y, width, 3, tones::iron);
    pen.slab(-1, 264, width + 2, 4, tones::steel);
    pipe(pen, {{-8, 36}, {344, 36}}, 8, tones::iron);
    for (int y = floorY + 4; y < height; y += 2)  // the signs, in the polish
        for (const auto& [x, glow] : {std::pair{46, magenta}, {292, azure}}) {
            // `half` shrinks with the rows left, 48 of them at y 280 and 2 at y 326, so each
            // reflection tapers towards the viewer.
            const double half = (height - y) * (0.22 + 0.1 * wander(y, x));
            pen.rect(x - half + 4 * wander(y, 1), y, 2 * half, 1, {glow, 130});
        }
    settle(on);
    pen.shape({{82, 288}, {250, 288}, {262, 302}, {70, 302}}, night);
    pen.rect(70, 302, 192, 1, dusk);
    pen.rect(0, 268, width, 1, pink);
    pen.rect(0, 269, width, 3, violet);
    weightRack(pen.at(296, 294));
    pottedPalm(pen.at(16, 290, 0.7), stuff::enamel);
    stool(pen.at(60, 294), tones::leather);
    bottle(pen.at(63, 273), tones::blue);
    return on;
}

void drawFootworkRooms(const Shelf& shelf) {
    // Each room is painted anew for every one of the 4 frames, so what should stand still must
    // come out the same each time.
    putLoop(shelf, "roof", roof);
    putLoop(shelf, "rainyWindow", rainyWindow);
}

}  // namespace career
