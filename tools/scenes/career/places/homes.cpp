// Where the boxer lives: under the roof as an amateur, in a loft as a professional, over the city
// as champion. His first pair of gloves moves with him. The menu slides over these rooms, and shows
// their right end last.

#include "../../props.h"
#include "../families.h"
#include "../kit/furniture.h"
#include "../kit/lighting.h"

namespace career {
using namespace pal;

// Paints three rooms of 480 by 225 pixels and hands them, doubled in size, to the shelf. Each room
// is built from back to front, since later strokes cover earlier ones: view or wall and floor,
// then the things on the wall, then the furniture. Pools of light are collected in a Lighting and
// change the picture at apply(). In the garret and the loft the windows, the bulb and the screens
// are painted after that, so they keep their full colours.
constexpr int width = 480, height = 225, floorY = 160;
constexpr Tones firstGloves = {umber, walnut, leather, sand, canvas};

// ---- The garret: one bulb, and the moon in a round window ----

static void garretWalls(Image& on) {
    const Pen pen{on};
    // Every second column of diamonds starts half a step lower: x = 12 gives 12 / 12 % 2 * 6 = 6,
    // and x = 24 gives 0 again.
    for (int x = 0; x < width; x += 12)
        for (int y = x / 12 % 2 * 6; y < floorY; y += 12)
            pen.at(x, y).shape({{0, -2}, {1.6, 0.5}, {0, 3}, {-1.6, 0.5}}, dusk);
    for (int x = 30; x < width; x += 48) pen.rect(x, 0, 1, floorY, dusk);
    for (const Point& at :
         Points{{168, 128}, {300, 72}, {392, 140}}) {  // where the plaster fell off
        const Points hole = {{-20, -3}, {-12, -11}, {2, -9}, {8, -14}, {21, -6},
                             {17, 4},   {22, 9},    {4, 12}, {-6, 8},  {-17, 9}};
        // The same outline in steel, a pixel lower and a tenth larger, goes down first and leaves
        // a rim around the hole.
        pen.at(at.x, at.y + 1, 1.1).shape(hole, steel);
        // Each pass lays bricks over the full wall with the same arguments and lets only the hole
        // show them, so the three holes look into one wall.
        within(pen.at(at.x, at.y), hole, [](const Pen& bare) {
            bricks(bare.on, 0, 0, width, floorY, {ink, soot, umber, walnut, walnut}, 3);
        });
    }
    pen.line({{254, 48}, {250, 62}, {256, 70}, {251, 84}, {253, 92}}, night);
    floorBoards(on, floorY, {ink, umber, walnut, leather, sand});
    skirting(on, floorY, stuff::darkWood);
    pen.shape(arch(213, 152, 8, 8), ink);  // the other tenant
    for (int x : {215, 218}) pen.rect(x, 156, 1, 1, cream);
}

static void garretRafters(const Pen& pen) {
    // The roof slope is described once, for the left corner. The second pen starts at the right
    // edge and is mirrored, so x = 84 falls on 480 - 84 = 396.
    for (const Pen& side : {pen, pen.at(width, 0).flipped()}) {
        within(side, {{0, 0}, {84, 0}, {0, 96}},
               [](const Pen& roof) { planks(roof.on, 0, 0, width, 100, 6, stuff::darkWood, 4); });
        // The beam runs along the cut edge of the planks and hides it, so it has to come after
        // them.
        side.line({{-2, 100}, {86, 0}}, umber, 9);
        side.line({{2, 100}, {90, 0}}, walnut, 2);
    }
    pen.slab(40, 42, 400, 9, stuff::darkWood);
    for (int x = 60; x < 430; x += 37) pen.rect(x, 45 + x % 3, 12, 1, soot);
}

// The pen stands at the centre of the window, but the sky and skylines take rows of the whole
// picture. Called at y = 92, the glass reaches from 57 to 127, and the sky from 54 to 130 covers
// it. If the window moves up or down, those rows must move too.
static void roundWindow(const Pen& pen) {
    pen.ball(0, 0, 40, 40, {soot, umber, walnut, walnut, leather});
    pen.oval(0, 0, 36, 36, soot);
    within(pen, arc(0, 0, 35, 35), [](const Pen& out) {
        skyBands(out.on, 54, 130, {navy, navy, blue, blue, azure});
        moon(out.at(-13, -15), 11);
        cloud(out.at(16, -6), 36, steel, mist);
        skyline(out.on, {130, 18, 42, navy, navy, {}, 0, 8});
        skyline(out.on, {134, 14, 32, night, slate, {gold, orange}, 0.3, 3});
    });
    pen.rect(-1, -35, 2, 70, umber);
    pen.rect(-35, 0, 70, 2, umber);
    pen.line({{14, -30}, {17, -20}, {25, -17}}, ice);  // a crack, and its plaster
    pen.line({{14, -19}, {21, -24}}, canvas, 2);
    pen.slab(-30, 34, 60, 4, tones::leather);
    sittingCat(pen.at(19, 34), ink);
}

// The origin lies on the floor and negative y goes up. The parts are painted in the order they are
// stacked, from the blocks up to the blanket.
static void mattress(const Pen& pen) {
    pen.shadow(4, 0, 58, 5);
    for (int x : {-46, -4, 38}) pen.slab(x, -6, 8, 6, tones::leather);
    pen.slab(-48, -9, 96, 3, tones::wood);
    pen.cushion(
        {{-48, -22}, {-40, -24}, {42, -24}, {48, -22}, {49, -8}, {42, -8}, {-42, -8}, {-49, -8}},
        stuff::enamel);
    // The stripes stop at the middle, as the blanket painted later covers the right half.
    for (int x = -44; x < 0; x += 4) pen.rect(x, -17, 1, 7, mist);
    pen.cushion({{-47, -33}, {-34, -30}, {-20, -32}, {-21, -20}, {-46, -20}}, stuff::paper);
    const Points blanket = {{-18, -26}, {2, -31}, {20, -26}, {46, -28}, {52, -14},
                            {54, 0},    {28, -4}, {8, 1},    {-12, -6}, {-20, -8}};
    pen.cushion(blanket, stuff::wine, 4);
    for (int x = -8; x < 46; x += 11) pen.curve({{x, -26}, {x + 4, -20}, {x + 2, -6}}, oxblood);
    pen.curve({{-16, -17}, {14, -20}, {48, -16}}, red);
    pen.slab(20, -17, 9, 8, stuff::denim);
    pen.limb({-17, -24, 2.5}, {-17, -10, 2.5}, stuff::linen);
}

// The heights of the clothes are set by hand to follow the sag: 56 near the left end, 66 at x =
// 238, 62 at 286. A piece moved sideways needs a new y.
static void washingLine(const Pen& pen) {
    pen.curve({{150, 52}, {235, 74}, {330, 52}}, mist);
    for (const Point& at : Points{{166, 56}, {174, 58}, {286, 62}}) {
        pen.curve({at, {at.x + 2, at.y + 12}, {at.x - 1, at.y + 22}, {at.x + 1, at.y + 32}}, fog,
                  2);
    }
    trunks(pen.at(204, 64), stuff::denim, fog);
    towel(pen.at(238, 66), 20, red);
    for (int x : {260, 269})
        pen.line({{x, 66}, {x, 76}, {x + 3, 78}}, fog, 3), pen.rect(x - 1, 67, 3, 1, red);
}

static Image garret() {
    Image on(width, height, slate);
    const Pen pen{on};
    garretWalls(on);
    withShadow(on, [](const Pen& wall) {
        garretRafters(wall);
        washingLine(wall);
        fightBill(wall.at(122, 72), stuff::wine, false);
        radiator(wall.at(58, floorY + 2), 8);
        hungGloves(wall.at(10, 104), firstGloves);
        wall.rect(334, 82, 18, 22, cream);  // the calendar: days crossed off, one ringed
        wall.rect(334, 82, 18, 5, red);
        // Sixteen days in rows of four: day 9 is column 1, row 2, at (340, 97), and still crossed
        // off; day 15 is the last square, at (348, 101), in scarlet.
        for (int day = 0; day < 16; ++day)
            wall.rect(336 + day % 4 * 4, 89 + day / 4 * 4, 2, 2,
                      day < 10    ? walnut
                      : day == 15 ? scarlet
                                  : canvas);
        snapshot(wall.at(386, 84), azure);
        shelfBoard(wall, 376, 76, 38);
        cup(wall.at(385, 76, 0.6), stuff::enamel);
        for (int x : {396, 404}) wall.tube(x, 68, 6, 8, tones::red), wall.rect(x, 71, 5, 2, cream);
        heavyBag(wall.at(434, 51, 1.2), {pine, pine, moss, green, green}, 14, true);
    });
    rug(pen.at(236, 190), 66, 11, stuff::denim, steel);
    table(pen.at(372, 176), 74, 32, tones::leather);
    mug(pen.at(343, 143), stuff::paper);
    // Each bill is two pixels high and lies two higher than the one before, so they stack; the
    // middle one sticks out by two.
    for (int bill = 0; bill < 3; ++bill)
        pen.rect(390 + bill % 2 * 2, 142 - bill * 2, 13, 2, bill == 1 ? scarlet : cream);
    stool(pen.at(356, 188), tones::wood);
    mattress(pen.at(62, 188));
    crate(pen.at(130, 180), 22, 18);
    // Two bells make an alarm clock of the small wall clock, which is painted after them and so
    // lies in front.
    for (int x : {124, 131}) pen.ball(x, 152, 2.4, 2.4, stuff::gilt);
    wallClock(pen.at(127.5, 157, 0.5));
    bucket(pen.at(253, 172));
    for (int y : {104, 128, 148}) pen.rect(252, y, 1, 2, pal::sky);
    kitBag(pen.at(432, 196), stuff::wine);
    for (int x : {296, 308}) boot(pen.at(x, 176), stuff::wine);
    dumbbell(pen.at(170, 178), tones::iron);

    // One pool surrounds the bulb, a flat one lies below it on the floor, and a third is near the
    // round window.
    Lighting bulb(on, -0.75);
    bulb.pool({366, 98}, 135, 115, 2.9);
    bulb.pool({372, 186}, 90, 22, 1);
    bulb.pool({70, 120}, 140, 110, 1.2);
    bulb.darkCorners(0.7);
    bulb.apply();
    // Moonlight falls from the window to the floor. Its two upper corners lie inside the window's
    // radius of 40, so the window, painted next, hides where the beam begins.
    pen.relight({{42, 116}, {104, 72}, {204, 190}, {120, 206}}, 1);
    roundWindow(pen.at(72, 92));
    oldComputer(pen.at(370, 143));
    // The cord starts at 51, the underside of the tie beam (42 + 9).
    pen.rect(366, 51, 1, 34, ink);
    pen.slab(364, 84, 5, 5, tones::leather);
    pen.limb({366.5, 90, 2}, {366.5, 94, 4}, {gold, lemon, white, white, white});
    return on;
}

// ---- The loft: the low sun in a factory window ----

static void bridgeAtSunset(const Pen& out) {
    // Rows count from the top of the whole picture. Row 126 is the waterline: the sky ends there,
    // the far skyline stands on it and the water begins.
    skyBands(out.on, 40, 126, {magenta, pink, coral, salmon, gold, lemon});
    out.oval(52, 104, 15, 15, white);
    cloud(out.at(44, 72), 50, magenta, salmon);
    cloud(out.at(106, 86), 44, coral, lemon);
    skyline(out.on, {126, 5, 24, coral, coral, {}, 0, 6});
    out.rect(0, 126, width, 20, magenta);
    // The remainders scatter the glints without a random source: y = 127 gives x = 47 and length
    // 18, y = 129 gives x = 43 and length 14.
    for (int y = 127; y < 142; y += 2) out.rect(40 + y * 7 % 9, y, 22 - y % 5 * 2, 1, lemon);
    out.rect(0, 119, width, 3, violet);
    for (int x : {88, 96}) out.rect(x, 80, 3, 56, violet);
    for (int y : {82, 94, 106}) out.rect(88, y, 10, 2, violet);
    // One half of the cable is described and then mirrored about x = 93, between the two legs of
    // the tower.
    for (const Pen& side : {out.at(93, 0), out.at(93, 0).flipped()}) {
        const Points cable = rounded({{3, 80}, {30, 112}, {76, 118}}, false);
        side.line(cable, violet);
        for (std::size_t i = 6; i < cable.size(); i += 2)
            side.line({cable[i], {cable[i].x, 119}}, magenta);
    }
}

// Needs a pen at the picture's corner, as the view inside uses fixed places. The sill, 14 to 130,
// is as wide as the dark arch that loft() paints behind the window.
static void factoryWindow(const Pen& pen) {
    within(pen, arch(22, 50, 100, 90), [](const Pen& out) {
        bridgeAtSunset(out);
        for (int x = 46; x < 120; x += 25) out.rect(x, 50, x == 71 ? 2 : 1, 90, plum);
        for (int y : {76, 98, 122}) out.rect(22, y, 100, 1, plum);
    });
    pen.slab(14, 140, 116, 5, stuff::linen);
}

// The origin is on the floor below the middle. Backs and seats share the same three starts, 27
// apart, which is the width of a back, so they meet without gaps. The arms come later and cover
// the ends.
static void sofa(const Pen& pen, const Tones& t) {
    pen.shadow(6, 0, 58, 5);
    for (int x : {-42, 39}) pen.rect(x, -5, 3, 5, soot);
    for (int x : {-40, -13, 14}) pen.cushion(roundedBox(x, -43, 27, 29, 5), t);
    pen.slab(-44, -13, 88, 9, relit(t, -1));
    for (int x : {-40, -13, 14}) pen.limb({x + 4, -16, 4.6}, {x + 23, -16, 4.6}, t);
    for (int x : {-44, 44}) pen.limb({x, -25, 6}, {x, -9, 5}, t);
    pen.cushion({{-38, -36}, {-20, -38}, {-17, -19}, {-36, -18}}, tones::brass);
}

// The clip keeps the boxers on the screen. Both stand at y = -5, its lower edge (-31 + 26), and
// the second is mirrored to face the first.
static void televisionWithFight(const Pen& pen) {
    pen.slab(-22, -34, 44, 34, tones::iron);
    within(pen, box(-19, -31, 38, 26), [](const Pen& tube) {
        tube.rect(-19, -31, 38, 26, navy);
        for (int y : {-20, -15, -10}) tube.rect(-19, y, 38, 1, azure);
        boxerInGuard(tube.at(-10, -5, 0.5), tones::fairSkin, tones::red);
        boxerInGuard(tube.at(10, -5, 0.5).flipped(), tones::darkSkin, tones::blue);
    });
    pen.rect(16, -3, 2, 1, lime);
}

static Image loft() {
    Image on(width, height);
    const Pen pen{on};
    bricks(on, 0, 0, width, floorY, {soot, bark, cocoa, rust, clay}, 9);
    pen.shape(arch(14, 42, 116, 100), bark);
    // The 23 stones turn from -1.571 to 22 * 0.1428 - 1.571 = 1.571, a half circle. They fill the
    // ring between the glass, radius 50, and the dark arch, radius 58, around the shared centre
    // (72, 100).
    for (int stone = 0; stone <= 22; ++stone)
        pen.at(72, 100)
            .turned(-1.571 + stone * 0.1428)
            .rect(-3, -58, 6, 8, stone % 3 ? clay : leather);
    floorBoards(on, floorY, tones::wood);
    skirting(on, floorY, tones::iron);
    withShadow(on, [](const Pen& wall) {
        for (int x : {150, 328}) {
            wall.tube(x, 0, 8, floorY, tones::iron);
            for (int y = 54; y < floorY; y += 12) wall.rect(x + 4, y, 1, 1, mist);
        }
        wall.slab(140, 42, width, 8, tones::iron);
        for (int i = 0; i < 3; ++i) {
            pictureFrame(wall, 184 + i * 44, 66, 30, 42, tones::iron);
            // The middle bill has the same colour and flag as the one in the garret; the other two
            // differ in both.
            fightBill(wall.at(184 + i * 44, 66),
                      i == 1 ? stuff::wine
                      : i    ? stuff::baize
                             : stuff::denim,
                      i != 1);
        }
        shelfBoard(wall, 346, 82, 76);
        cup(wall.at(360, 82), stuff::gilt);
        cup(wall.at(380, 82, 0.75), stuff::enamel);
        books(wall.at(393, 82), 6, 2);
        for (int x : {356, 366, 376}) medal(wall.at(x, 85), x == 366 ? azure : scarlet);
        hungGloves(wall.at(406, 87), firstGloves);
        speedBag(wall.at(448, 66));
        skippingRope(wall.at(466, 100));
        radiator(wall.at(72, floorY + 10), 12);
    });
    rug(pen.at(250, 190), 92, 14, stuff::wine, sand);
    sofa(pen.at(242, 174), stuff::baize);
    pen.shadow(392, 174, 50, 4);
    pen.slab(348, 150, 84, 24, tones::leather);
    pen.rect(352, 154, 36, 16, soot);
    books(pen.at(353, 170), 8, 5);
    pen.slab(391, 154, 37, 16, tones::wood);
    pen.rect(406, 160, 7, 1, gold);
    pen.slab(412, 130, 15, 20, tones::iron);
    pen.ball(419.5, 143, 5, 5, tones::steel);
    pen.oval(419.5, 134, 2, 2, steel);
    pottedPalm(pen.at(452, 182), stuff::enamel);
    pottedPalm(pen.at(10, 186, 1.1), tones::brass);
    kitBag(pen.at(392, 198), stuff::denim);
    dumbbell(pen.at(336, 186), tones::red);

    Lighting sun(on, -1.1);
    sun.pool({72, 110}, 190, 150, 2);
    sun.pool({386, 110}, 110, 95, 1.7);
    // Sunlight through four by two panes. The steps widen and slide right as they come nearer:
    // corner(0, 0) is (34, 173), corner(1, 1) is (34 + 31 + 26, 190) = (91, 190). Stopping at 0.88
    // and 0.86 leaves dark strips for the window bars.
    for (int pane = 0; pane < 4; ++pane)
        for (int row = 0; row < 2; ++row) {
            const auto corner = [&](double across, double down) {
                return Point{34 + across * (25 + down * 6) + down * 26, 173 + down * 17};
            };
            sun.patch({corner(pane, row), corner(pane + 0.88, row), corner(pane + 0.88, row + 0.86),
                       corner(pane, row + 0.86)},
                      1.7);
        }
    sun.darkCorners(0.5);
    sun.apply();
    // The window must come before the bottle and the cat, which stand on its sill at y = 140 and
    // would otherwise be painted over.
    factoryWindow(pen);
    bottle(pen.at(30, 140), tones::leaves);
    sittingCat(pen.at(108, 140), ink);
    sleepingDog(pen.at(104, 186));
    televisionWithFight(pen.at(382, 150));
    return on;
}

// ---- The penthouse: a wall of glass, and gold in its own light ----

static void cityBelow(Image& on) {
    const Pen pen{on};
    skyBands(on, 30, floorY, {night, abyss, abyss, navy, violet, magenta});
    stars(on, 100, 110);
    moon(pen.at(128, 74), 14);
    cloud(pen.at(150, 88), 60, slate, steel);
    // Two searchlights fan out from one foot at (302, 150). The skylines follow, so that the
    // houses stand in front of the beams.
    for (double lean : {-46.0, 20.0})
        pen.relight({{302, 150}, {294 + lean, 40}, {310 + lean, 40}}, 1);
    skyline(on, {floorY, 22, 56, violet, violet, {magenta}, 0.3, 12});
    skyline(on, {floorY, 8, 44, abyss, navy, {gold, orange, pal::sky, amber}, 0.4, 5});
}

// The tiers start at 56, 89 and 122, and their gold edges lie 30 lower, at 86, 119 and 152. The
// cups stand on 119 and the glove's base ends at 152, so these numbers change together.
static void trophyCase(const Pen& pen) {
    pen.slab(8, 52, 78, 116, stuff::darkWood);
    pen.slab(5, 48, 84, 5, tones::brass);
    for (int tier = 0; tier < 3; ++tier) {
        const int y = 56 + tier * 33;
        pen.rect(12, y, 70, 30, oxblood);
        // Two nested shapes, narrow at the lamp and wide at the shelf, make the cone of light.
        pen.shape({{36, y}, {58, y}, {80, y + 30}, {14, y + 30}}, maroon);
        pen.shape({{42, y}, {52, y}, {62, y + 30}, {32, y + 30}}, red);
        pen.rect(40, y, 14, 1, white);
        pen.rect(12, y + 30, 70, 1, gold);
    }
    belt(pen.at(47, 71, 0.34), Belt::globe);
    cup(pen.at(47, 119, 1.2), stuff::gilt);
    for (int x : {23, 71}) cup(pen.at(x, 119, 0.8), stuff::enamel);
    for (int x : {20, 28, 66, 74}) medal(pen.at(x, 124), x % 3 ? azure : white);
    glove(pen.at(47, 138, 1.4), stuff::gilt);
    pen.slab(39, 148, 16, 4, tones::iron);
}

// The origin is the middle of the hearth. The chimney is 170 high, so from y = 165 it runs past
// the top of the picture.
static void fireplace(const Pen& pen) {
    pen.rect(-52, -170, 104, 170, plum);
    for (int x = -52; x < 52; x += 4) pen.rect(x, -170, 1, 170, night);
    for (int x : {-53, 51}) pen.tube(x, -170, 3, 170, tones::brass);
    pictureFrame(pen, -24, -112, 48, 52, stuff::gilt);
    within(pen, box(-24, -112, 48, 52), [](const Pen& oil) {
        oil.rect(-24, -112, 48, 52, oxblood);
        oil.oval(0, -90, 22, 24, maroon);
        oil.oval(0, -92, 15, 17, red);
        belt(oil.at(0, -72, 0.27), Belt::league);
        for (const Pen& side : {oil, oil.flipped()})
            glove(side.at(-9, -95, 1.5).turned(0.4), stuff::gilt);
    });
    for (int x : {-38, 27}) pen.tube(x, -44, 11, 44, stuff::enamel);
    pen.slab(-38, -46, 76, 11, stuff::enamel);
    pen.slab(-43, -50, 86, 4, stuff::paper);
    pen.star(0, -40, 4, orange);
    pen.rect(-27, -35, 54, 35, soot);
    pen.shape(arch(-22, -30, 44, 30), oxblood);
    const Points flame = {{-17, 0}, {-19, -11}, {-13, -7}, {-11, -21}, {-5, -12}, {1, -27},
                          {5, -13}, {11, -20},  {13, -8},  {18, -13},  {17, 0}};
    constexpr Colour flames[] = {scarlet, orange, gold, lemon};
    // One outline, painted four times from the same foot at scales 1, 0.78, 0.56 and 0.34. The
    // largest must come first, or it would cover the brighter cores.
    for (int i = 0; i < 4; ++i) pen.at(0, -4, 1 - i * 0.22).shape(flame, flames[i]);
    pen.limb({-17, -3, 2.6}, {17, -3, 2.6}, stuff::darkWood);
    pen.slab(-46, -1, 92, 4, stuff::enamel);
    for (int x : {-36, 36})
        pen.tube(x - 1, -62, 3, 12, stuff::linen), pen.oval(x + 0.5, -65, 1.4, 2.6, lemon);
}

// The glass is lit first, the gloves hang in front of that light, and the outline and the glint
// come last, over the gloves.
static void glovesUnderGlass(const Pen& pen) {
    pen.shadow(3, 0, 16, 3);
    pen.tube(-9, -36, 18, 36, stuff::enamel);
    for (int y : {-39, -3}) pen.slab(-13, y, 26, 4, stuff::paper);
    pen.relight(arch(-13, -70, 26, 31), 1);
    hungGloves(pen.at(0, -66, 0.88), firstGloves);
    pen.line(arch(-13, -70, 25, 31), mist);
    pen.line(arc(0, -57, 10, 10, 190, 250), white);
}

// Adding 30 keeps the left side of % positive, as x goes down to -26. The drops take turns in
// length: x = -26 gives 4, x = -23 gives 6.
static void chandelier(const Pen& pen) {
    pen.rect(-0.5, -70, 1, 70, orange);
    for (int tier = 0; tier < 3; ++tier) {
        const int half = 26 - tier * 9, y = tier * 6;
        for (int x = -half; x <= half; x += 3)
            pen.rect(x, y + 1, 1, 4 + (x + 30) % 2 * 2, (x + 30) % 9 ? lemon : white);
        pen.rect(-half, y, 2 * half + 1, 1, orange);
    }
    for (int x : {-26, 26}) pen.line({{0, -18}, {x, 0}}, amber);
}

static Image penthouse() {
    Image on(width, height, night);
    const Pen pen{on};
    cityBelow(on);
    for (int x = 96; x < 370; x += 66) pen.tube(x, 0, 3, floorY, tones::iron);
    pen.rect(0, 0, 96, floorY, plum);
    pen.rect(452, 0, 28, floorY, night);
    floorTiles(on, floorY, dusk, night);
    pen.slab(0, floorY - 3, width, 3, tones::iron);
    curtain(pen.at(88, 30), 22, 130, stuff::wine);
    curtain(pen.at(356, 30).flipped(), 26, 130, stuff::wine);
    curtain(pen.at(482, 30).flipped(), 24, 130, stuff::wine);
    // The ceiling comes after the window posts and curtains to cut off their tops, but before the
    // fireplace and chandelier, which reach up across it.
    pen.rect(0, 0, width, 46, night);
    pen.slab(0, 44, width, 2, tones::brass);
    trophyCase(pen);
    fireplace(pen.at(406, 165));
    // The case and the hearth both end at row 168, where the reflection begins. Rug and furniture
    // are painted afterwards, so they lie over the shine and are not mirrored.
    reflect(on, 168, 44, 0.3);
    rug(pen.at(240, 190), 88, 13, stuff::velvet, orange);
    sofa(pen.at(240, 182), relit(stuff::enamel, -1));
    table(pen.at(310, 186), 26, 22, tones::brass);
    // The bottle goes first, so that the cooler painted next hides its foot.
    bottle(pen.at(306, 162), tones::leaves);
    pen.tube(301, 156, 10, 7, stuff::enamel);
    glovesUnderGlass(pen.at(122, 182));
    pen.cushion({{376, 184}, {408, 180}, {440, 184}, {442, 196}, {408, 198}, {374, 196}},
                stuff::wine);
    sleepingDog(pen.at(409, 188));
    // The cat sits on the back of the sofa, whose top is at 182 - 43 = 139.
    sittingCat(pen.at(268, 140), ink);
    chandelier(pen.at(236, 62));

    // This light starts from 0, not from a negative level as in the other rooms, and adds a single
    // pool before the hearth.
    Lighting fire(on, 0);
    fire.pool({406, 180}, 80, 20, 1.2);
    fire.darkCorners(0.5);
    fire.apply();
    return on;
}

// Each picture leaves here at 960 by 450.
void drawHomes(const Shelf& shelf) {
    shelf.put("sMenuBGTest", garret().enlarged(2));
    shelf.put("sMenuBGPro", loft().enlarged(2));
    shelf.put("sMenuBGChamp", penthouse().enlarged(2));
}

}  // namespace career
