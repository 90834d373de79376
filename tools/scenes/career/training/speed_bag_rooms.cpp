// Where the two speed bags hang: a sunny corner with a record player for the one that is hit to a
// rhythm, and the boiler room for the one that is hit as fast as can be.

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

// Both rooms share this floor line, and the alcove works out its depth from it.
constexpr int floorY = 294;
// Both rooms hang their drum board from this point, so it stays in place when the room changes.
constexpr Point hook = {middle, 197};

// The round board that the bag drums on, seen a little from below. From the hook.
static void drumBoard(const Pen& pen, const Tones& t) {
    // The struts come before the plate and the board, which hide their ends at -44 and -10. The
    // steel line is 1 to the left of the dark one, as its lit edge.
    for (const Pen& side : {pen, pen.flipped()}) {
        side.line({{30, -10}, {22, -44}}, night, 4);
        side.line({{29, -10}, {21, -44}}, steel);
    }
    pen.slab(-30, -48, 60, 5, tones::steel);
    // The board is stacked from the top down: this oval and the band below it give the thickness
    // of 7, the next two round off the lower edge in lower tones, and the last, 2 narrower on
    // either side, is the underside within its rim. In another order they would cover each other
    // wrongly.
    pen.oval(0, -11, 42, 5, t[3]);
    pen.rect(-42, -11, 84, 7, t[3]);
    pen.oval(0, -6, 42, 5, t[2]);
    pen.oval(0, -4, 42, 5, t[0]);
    pen.oval(0, -3.4, 40, 4, t[1]);
    pen.line(arc(0, -11, 41, 4, 195, 280), t[4]);
    // The whole-number division lets the bolts follow the curve of the edge: 30 / 14 gives 2, so
    // the outer bolts sit at -11, and the inner ones, with 0, at -13.
    for (int x : {-30, -12, 11, 29}) pen.rect(x, -13 + std::abs(x) / 14, 2, 2, fog);
    pen.oval(0, -2, 6, 2, mist);
}

// ---- The sunny corner ----

static void sashWindow(const Pen& pen) {
    pen.shape(arch(-4, -4, 64, 110), umber);
    pen.shape(arch(-2, -2, 60, 108), canvas);
    // The sky and the skyline take heights in the whole picture: the window hangs at y 126, so its
    // glass runs from 126 to 230, and 120 to 232 covers it. If the window is moved up or down,
    // these have to go with it.
    within(pen, arch(0, 0, 56, 104), [](const Pen& out) {
        skyBands(out.on, 120, 232, {azure, pal::sky, pal::sky, ice, cream});
        cloud(out.at(20, 42), 36, white, ice);
        skyline(out.on, {232, 16, 44, fog, chalk, {}, 0, 9});
        // `foliage` draws on the image itself, so its point is first turned from the window's own
        // coordinates into the picture's: 46, 96 becomes 64, 222.
        foliage(out.on, out.placed(Point{46, 96}), 20, 14, tones::leaves, 3, 3);
        glazingBars(out, 56, 104, {19, 26}, leather);
        out.rect(0, 51, 56, 3, canvas);
    });
    pen.slab(-7, 104, 70, 5, tones::wood);
    sittingCat(pen.at(9, 104, 1.2), soot);
}

static void recordPlayer(const Pen& pen) {
    pen.slab(-14, -11, 28, 11, tones::leather);
    pen.rect(-10, -8, 20, 5, umber);
    pen.oval(-1, -12, 12, 2, ink);
    pen.rect(-3, -13, 5, 1, scarlet);
    pen.curve({{4, -14}, {13, -15}, {13, -27}, {6, -31}}, amber, 3);
    pen.shape({{10, -28}, {-2, -46}, {-12, -24}, {0, -27}}, orange);
    // The three ovals share this tilted pen. Each is smaller than the last and set further to the
    // right, so the lemon rim is wider on the left, about 1.8 against 1.
    const Pen bell = pen.at(-8, -35).turned(0.4);
    bell.oval(0, 0, 7, 13, lemon);
    bell.oval(0.4, 0, 5.6, 11.4, orange);
    bell.oval(2, 0, 3, 6, rust);
}

static void metronome(const Pen& pen, int frame) {
    // The arm's angle in radians, one for each frame. It passes the upright between the two sides,
    // so the last frame leads back to the first. With more frames the values not given here would
    // be 0, and the arm would stand still.
    constexpr double swings[frames] = {0, 0.45, 0, -0.45};
    pen.shape({{-7, 0}, {-3, -19}, {3, -19}, {7, 0}}, maroon);
    pen.shape({{-4, -4}, {-1.5, -17}, {1.5, -17}, {4, -4}}, soot);
    // The arm and its weight are drawn on a pen turned about the pivot, so they swing as one.
    const Pen arm = pen.at(0, -4).turned(swings[frame]);
    arm.line({{0, 0}, {0, -17}}, chalk);
    arm.rect(-1.5, -13, 3, 3, gold);
}

// Green leather on the wall behind the bag, quilted. From its upper left corner.
static void wallPad(const Pen& pen) {
    pen.slab(0, 0, 128, 112, tones::leather);
    within(pen, box(4, 4, 120, 104), [](const Pen& pad) {
        pad.rect(4, 4, 120, 104, pine);
        // The lines start well to the left of the pad, so that the slanting ones also fill its
        // corners. They run past its edges and rely on the clipping box.
        for (int x = -116; x < 124; x += 20) {
            pad.line({{x, 0}, {x + 120, 120}}, night);
            pad.line({{x + 120, 0}, {x, 120}}, night);
        }
        // The buttons have to sit where the lines cross, and `y % 20` shifts every other row by
        // half a step: at y 10 they start at x 14, at y 20 at x 4. A change in the spacing of the
        // lines has to be made here too.
        for (int y = 10; y < 112; y += 10)
            for (int x = 4 + y % 20; x < 124; x += 20) pad.rect(x - 1, y - 1, 2, 2, moss);
        pad.rect(4, 4, 120, 2, night);
    });
}

static Image sunnyCorner(int frame) {
    Image on(width, height);
    const Pen pen{on};
    bricks(on, 0, 0, width, floorY, {soot, umber, walnut, cocoa, leather}, 11);
    panelling(on, 250, floorY, stuff::baize);
    floorBoards(on, floorY, tones::wood);
    skirting(on, floorY, stuff::darkWood);
    truss(on, 0, width, 60, 14, slate, night);
    withShadow(on, [&](const Pen& wall) {
        fightBill(wall.at(298, 136), stuff::wine, true);
        // The record player, the metronome and the books stand on this board because they share
        // its y of 204.
        shelfBoard(wall, 242, 204, 84);
        recordPlayer(wall.at(266, 204));
        metronome(wall.at(292, 204), frame);
        books(wall.at(304, 204), 4, 2);
        hungGloves(wall.at(92, 186), tones::blue);
        towel(wall.at(92, 250), 24, scarlet);
    });
    bench(pen.at(56, 308, 1.4), 56);
    bottle(pen.at(70, 284, 1.3), tones::blue);
    kitBag(pen.at(272, 310, 1.3), tones::red);

    // The sun is applied once the furniture is in, so it falls on that too. The window and the pad
    // are drawn afterwards in their own tones.
    Lighting sun(on, -0.7);
    sun.pool({50, 190}, 130, 140, 1.1);
    sun.pool({276, 180}, 90, 90, 1.1);
    sun.patch(box(0, 186, width, 108), 0.3);
    // Each patch is 21 wide and 9 high on a grid of 24 by 11, which leaves unlit strips of 3 and 2
    // for the bars. Adding `y` to x as well carries the slant on into the second row, where the
    // middle pane starts at 147, 309.
    for (int x : {0, 24, 48})  // the window's panes, on the floor
        for (int y : {0, 11})
            sun.patch({{112 + x + y, 298 + y},
                       {133 + x + y, 298 + y},
                       {142 + x + y, 307 + y},
                       {121 + x + y, 307 + y}},
                      1.9);

    sun.apply();
    sashWindow(pen.at(18, 126));
    wallPad(pen.at(104, 138));
    // Two thin veils of gold, over the window and the pad. Both end at y 298, where the light on
    // the floor begins.
    for (int ray : {0, 26})
        on.polygon({{76 - ray, 180 + ray * 2},
                    {76 - ray * 2, 212 + ray},
                    {146 - ray, 298},
                    {164 - ray, 298}},
                   {gold, 26});
    motes(on, {84, 240}, 18, 30, sand);
    // Last, so that neither the beams nor the motes lie over the board.
    withShadow(on, [](const Pen& wall) { drumBoard(wall.at(hook.x, hook.y), tones::wood); });
    return on;
}

// ---- The boiler room ----

static void boiler(const Pen& pen) {
    constexpr Tones plate = {ink, night, dusk, slate, mauve};
    // The flue reaches down to -110, into the dome and the body that are drawn over it. Upwards it
    // runs out of the picture, as the boiler stands at y 302.
    pen.tube(-9, -310, 18, 200, plate);
    pen.ball(0, -144, 40, 20, plate);
    pen.tube(-40, -144, 80, 144, plate);
    // The first band covers the seam at -144, where the dome meets the body. The bands are 1 wider
    // than the body on either side, to stand out from it.
    for (double y : {-146.0, -84.0, -44.0, -8.0}) {
        pen.tube(-41, y, 82, 5, stuff::copper);
        rivets(pen, {-37, y + 2}, {36, y + 2}, 10, stuff::copper);
    }
}

static void fireDoor(const Pen& pen, int frame) {
    pen.shape(arch(-21, -3, 42, 40), soot);
    within(pen, arch(-18, 0, 36, 34), [&](const Pen& fire) {
        fire.rect(-18, 0, 36, 34, red);
        constexpr Colour heat[] = {coral, orange, gold, lemon};
        // From the hindmost flames to the foremost, each layer is 7 lower than the one before, so
        // the darker tips stay visible above the brighter ones. The flames also get lower towards
        // the sides, by 8 at x -16 and 16.
        for (int layer = 0; layer < 4; ++layer)
            for (int x = -16; x < 20; x += 8) {
                // One value moves both the height and the lean of a flame, so a tip that shifts by
                // 6 in height shifts by 3 sideways.
                const double lick = wander(x + layer, frame),
                             tip = layer * 7 - 33 + std::abs(x) / 2 + 6 * lick;
                // The flames are rooted at 36, below the opening's 34, so the clipping hides their
                // feet. Every other layer is moved by 2, to keep the tips from lining up.
                fire.at(x + layer % 2 * 2, 36)
                    .shape({{-8, 0}, {-3, tip * 0.55}, {3 * lick, tip}, {7, 0}}, heat[layer]);
            }
        for (int x = -12; x < 16; x += 8) fire.rect(x - 1, 0, 2, 34, soot);
    });
    pen.slab(-23, 35, 46, 3, stuff::copper);
}

// From the middle of its arch.
static void alcove(const Pen& pen) {
    constexpr int half = 68;
    // How far it is from the arch's middle to the floor: 88 for the y of 206 used here. The sides
    // thus reach the floor at whatever height the arch is set.
    const double deep = floorY - pen.origin.y;
    pen.shape(arch(-half - 10, -half - 10, 2 * half + 20, half + 10 + deep), oxblood);
    // Twenty-one stones, 0.15 apart, run from -1.5 to 1.5, just short of a quarter turn to either
    // side, where the upright blocks take over.
    for (int stone = -10; stone <= 10; ++stone)
        pen.turned(stone * 0.15).rect(-4.5, -half - 9, 9, 10, stone % 3 ? cocoa : clay);
    for (int y = 2; y < deep - 6; y += 11)
        for (int x : {-half - 9, half}) pen.slab(x, y, 9, 10, {soot, bark, cocoa, clay, honey});
    // The bricks are laid over the whole wall in the picture's own coordinates, and the arch cuts
    // out the part that shows.
    within(pen, arch(-half, -half, 2 * half, half + deep), [](const Pen& back) {
        bricks(back.on, 0, 0, width, floorY, {night, dusk, slate, slate, slate}, 6);
    });
}

static Image boilerRoom(int frame) {
    Image on(width, height);
    const Pen pen{on};
    bricks(on, 0, 0, width, floorY, {ink, oxblood, maroon, maroon, red}, 4);
    floorTiles(on, floorY, umber, walnut);
    alcove(pen.at(middle, 206));
    withShadow(on, [&](const Pen& wall) {
        pipe(wall, {{-10, 90}, {346, 90}}, 7, tones::steel);
        pipe(wall, {{26, 0}, {26, 300}}, 6, tones::steel);
        pipe(wall, {{50, 0}, {50, 222}, {84, 222}, {84, 282}, {260, 282}}, 3.5, stuff::copper);
        pipe(wall, {{0, 176}, {76, 176}, {76, 0}}, 2.5, tones::steel);
        handWheel(wall.at(26, 204), 11);
        handWheel(wall.at(68, 222), 6);
        // The needle trembles between 0.86 and 0.92 from one frame to the next.
        dial(wall.at(76, 168), 13, 0.86 + frame % 2 * 0.06);
        dial(wall.at(50, 196), 7, 0.75);
        boiler(wall.at(286, 302));
    });
    Dice dice(2);
    for (int lump = 0; lump < 90; ++lump) {  // the coal
        // The further a lump lies from the middle, the less high it may be: up to about 25 at the
        // middle and below 1 at the ends, which makes a heap. `x` is thrown first because the
        // second throw needs it.
        const int x = dice.range(-30, 30);
        pen.ball(52 + x, 312 - dice.below(32 - std::abs(x)) * 0.8, 3.5, 3, tones::iron);
    }
    bucket(pen.at(228, 310, 1.3));

    Lighting glow(on, -0.9);
    glow.pool({286, 186}, 84, 84, 2.9);
    glow.pool({56, 190}, 80, 90, 1.3);
    glow.pool({middle, 220}, 100, 110, 1.2);
    glow.pool({250, 312}, 110, 18, 2.2);
    glow.apply();
    // The fire comes after the glow has been applied, so that the light does not change its
    // colours.
    fireDoor(pen.at(286, 168), frame);
    // Four puffs, one unit of age apart. From frame to frame each ages by 1 / `frames`, so at the
    // end of the loop it has reached the place of the next one and the steam rises without a jump.
    // At 0.5 a puff is at 35, 168 with an opacity of 150; below 4 the opacity stays above 10.
    for (double age = double(frame) / frames; age < 4; ++age)  // steam from a leaking joint
        pen.oval(34 + age * 2, 172 - age * 8, 2 + age * 2, 2 + age * 1.6,
                 {white, int(170 - age * 40)});
    withShadow(on, [](const Pen& wall) { drumBoard(wall.at(hook.x, hook.y), stuff::copper); });
    return on;
}

void drawSpeedBagRooms(const Shelf& shelf) {
    putLoop(shelf, "sunnyCorner", sunnyCorner);
    putLoop(shelf, "boilerRoom", boilerRoom);
}

}  // namespace career
