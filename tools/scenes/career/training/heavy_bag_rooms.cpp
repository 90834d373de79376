// Where the two heavy bags hang: behind the clock in the gym's tower, like its pendulum, for
// timing; and in the hall of mats for combinations.

#include "../../props.h"
#include "../families.h"
#include "../kit/furniture.h"

#include "../kit/ironwork.h"
#include "../kit/lighting.h"
#include "backdrop.h"

namespace career {
using namespace pal;
using namespace backdrop;

// ---- The clock loft ----

static void clockFace(const Pen& pen) {
    // The dial is measured from this radius, apart from the moon's place and the sky behind it.
    // With the dial's middle at y 201, the opening of 93 spans y 108 to 294, just inside the sky's
    // 100 to 300. A larger dial needs a taller sky too.
    constexpr int radius = 94;
    // The blocks reach from 103 down to 91 out from the middle, and the ink disc of 95 drawn next
    // hides their inner ends. One block in three is steel, but forty does not divide by three, so
    // blocks 39 and 0 are two steel ones side by side.
    for (int stone = 0; stone < 40; ++stone)
        pen.turned(stone * fullTurn / 40).rect(-7, -radius - 9, 14, 12, stone % 3 ? slate : steel);
    pen.oval(0, 0, radius + 1, radius + 1, ink);
    // What goes through `out.on` is placed in the coordinates of the whole picture, while `out`
    // itself still counts from the dial's middle, as the moon does.
    within(pen, arc(0, 0, radius - 1, radius - 1), [](const Pen& out) {
        skyBands(out.on, 100, 300, {abyss, abyss, navy, navy, navy, blue});
        stars(out.on, 250, 260);
        moon(out.at(-57, -13), 7);
        skyline(out.on, {300, 26, 52, abyss, abyss, {blue, azure}, 0.3, 3});
        out.relight(box(-0.5, 0, 1, radius), 1);  // the plumb line
    });
    // The rings, at 72 and 89, leave room for the figures: a minute's tick runs from 93 to 89 and
    // ends on the outer ring, and an hour's wedge from 87 to 73 stays between the two.
    for (int r : {radius - 22, radius - 5}) pen.ring(0, 0, r, r, night, 2);
    for (int minute = 0; minute < 60; ++minute) {
        const Pen spoke = pen.turned(minute * fullTurn / 60);
        spoke.line({{0, 1 - radius}, {0, 5 - radius}}, night);
        // Minutes 0, 5, 10 and so on to 55 get past this line and carry an hour's wedge as well as
        // the tick.
        if (minute % 5) continue;
        spoke.shape({{-4, 7 - radius}, {4, 7 - radius}, {2, 21 - radius}, {-2, 21 - radius}},
                    night);
        // Smaller than the night wedge by 1 to 2 on its sides and ends, so that one stays visible
        // as an edge. It has to come second.
        spoke.shape({{-2.5, 9 - radius}, {2.5, 9 - radius}, {1, 19 - radius}, {-1, 19 - radius}},
                    pal::sky);
    }
}

static void gearWheel(const Pen& pen, double radius, const Tones& t) {
    // The count of teeth follows the size and is cut to a whole number: 21 for a radius of 27, 12
    // for 15, and 6 for 8.
    const int teeth = int(radius * 0.8);
    // The whole wheel is drawn twice: first in the darkest tone, 1 to the right and 1.5 down, then
    // its face on top. What shows of the first gives the wheel its thickness.
    for (const bool face : {false, true}) {
        const Pen wheel = face ? pen : pen.at(1, 1.5);
        const Colour c = t[face ? 2 : 0];
        for (int i = 0; i < teeth; ++i)
            wheel.turned(i * fullTurn / teeth).rect(-2, -radius - 3, 4, 5, c);
        for (int i = 0; i < 5; ++i)
            wheel.turned(0.3 + i * fullTurn / 5).rect(-1.5, 1 - radius, 3, radius, c);
        wheel.ring(0, 0, radius, radius, c, radius / 4);
    }
    pen.line(arc(0, 0, radius - 2, radius - 2, 170, 290), t[3]);
    pen.ball(0, 0, 4, 4, t);
}

static void bell(const Pen& pen) {
    const Tones bronze = relit(tones::brass, -1);
    pen.tube(-2, -70, 4, 70, tones::iron);
    pen.ball(2, 36, 3, 4, tones::steel);
    pen.ball(0, 10, 11, 10, bronze);
    // The skirt is laid row by row, widening with the square of the depth: half of it is 11 at y
    // 10, where it meets the dome, and about 18.6 at y 33. The clapper was drawn earlier, so only
    // its lower part shows below the rim.
    for (int y = 10; y < 34; ++y) {
        const double half = 11 + (y - 10) * (y - 10) / 70.0;
        pen.tube(-half, y, half * 2, 1, relit(bronze, y == 14 || y == 30 ? -1 : 0));
    }
}

static Image clockLoft() {
    constexpr int floorY = 300, hookY = 201;
    Image on(width, height);
    const Pen pen{on};
    bricks(on, 0, 0, width, floorY, {ink, night, dusk, slate, slate}, 7);
    floorBoards(on, floorY, tones::steel);
    // The light is applied while only the bricks and the floor are there. The dial and the works
    // come later and keep their own tones.
    Lighting moonlight(on, -0.9);
    moonlight.pool({middle, hookY}, 210, 170, 1.8);
    moonlight.pool({middle, 314}, 110, 16, 2.4);
    moonlight.apply(false);
    clockFace(pen.at(middle, hookY));
    // The lambda captures nothing: it can use `floorY` and `hookY` because they are constexpr
    // numbers. A value worked out at run time would have to be captured.
    withShadow(on, [](const Pen& loft) {
        // The second pen starts at the right edge and is mirrored, so one set of numbers gives
        // both posts and both braces.
        for (const Pen& side : {loft, loft.at(width, 0).flipped()}) {
            side.line({{14, 180}, {90, 84}}, umber, 9);
            side.line({{11, 178}, {87, 82}}, walnut, 2);
            side.slab(6, 0, 13, floorY + 4, stuff::darkWood);
        }
        // It covers y 76 to 88 and comes after the braces, whose upper ends at y 84 and 82 it
        // hides.
        loft.slab(0, 76, width, 12, stuff::darkWood);
        // The wheels are placed so that their teeth mesh. This one and the next are 46.5 apart, a
        // little less than the 30 and 18 that they reach with their teeth. Whoever moves one has
        // to check its neighbours.
        gearWheel(loft.at(304, 180), 27, relit(tones::brass, -1));
        gearWheel(loft.at(284, 222), 15, tones::steel);
        gearWheel(loft.at(312, 246), 17, relit(tones::brass, -1));
        bell(loft.at(44, 164));
        loft.curve({{46, 202}, {44, 260}, {50, 312}, {30, 308}, {60, 304}}, sand);
        // The shaft from the works to the hands, on which the bag hangs.
        loft.limb({middle, hookY - 4, 2}, {268, hookY - 4, 2}, tones::steel);
        // It meshes with the large wheel, 38 away where the two reach 30 and 11. Both small wheels
        // come after the shaft and cover its ends.
        gearWheel(loft.at(270, hookY - 4), 8, tones::steel);
        gearWheel(loft.at(middle, hookY - 5), 8, tones::brass);
    });
    // The cat's y of 288 is the crate's 312 less its height of 24, and the mug shares the stool's
    // x of 84. Each pair has to be moved together.
    crate(pen.at(262, 312), 30, 24);
    stool(pen.at(84, 312), tones::leather);
    mug(pen.at(84, 291, 1.2), stuff::enamel);
    sittingCat(pen.at(262, 288), ink);

    return on;
}

// ---- The hall of mats ----

static void wallBars(const Pen& pen) {
    for (int y = -72; y < -4; y += 7) pen.slab(0, y, 26, 2, tones::wood);
    // The posts come after the rungs, to cover their ends.
    for (int x : {0, 25}) pen.slab(x, -76, 3, 76, tones::wood);
}

static void pileOfMats(const Pen& pen) {
    // The mats lie 7 apart but are 8 thick, so each covers the edge of the one below. The covers
    // repeat after four, and so do the right ends: `mat * 5 % 4` is worked out before the
    // subtraction and gives 0, 1, 2, 3, 0 and so on.
    constexpr Tones covers[] = {tones::blue, stuff::wine, stuff::denim, stuff::denim};
    for (int mat = 0; mat < 8; ++mat)
        pen.limb({-60, -4 - mat * 7, 4}, {-4 - mat * 5 % 4, -4 - mat * 7, 4}, covers[mat % 4]);
}

// Dark, for the calls of the trainer show before it. From the middle of its pole.
static void clubBanner(const Pen& pen) {
    pen.shape({{-42, 0}, {42, 0}, {42, 58}, {0, 66}, {-42, 58}}, maroon);
    // The four stripes stop at 58, where the straight sides end and the banner's point begins.
    for (int x = -28; x < 30; x += 16) pen.rect(x, 0, 8, 58, oxblood);
    pen.line({{-39, 0}, {-39, 56}, {0, 63}, {38, 56}, {38, 0}}, sand);
    pen.slab(-46, -2, 92, 3, tones::wood);
}

static void snowyTown(Image& on, int frame) {
    constexpr int street = 204;
    skyBands(on, 100, street, {azure, pal::sky, pal::sky, ice, ice});
    skyline(on, {street, 24, 46, fog, white, {}, 0, 2});
    // The seed is the same for every frame, so the houses stand still. No throw may depend on
    // `frame`, and a throw added or taken out changes everything drawn after it.
    Dice dice(6);
    for (int x = -6; x < width; x += 27) {
        const Pen house{on, {x, street - dice.range(8, 17)}};
        house.rect(0, 0, 25, 20, dice.chance(0.5) ? mauve : steel);
        house.rect(16, -13, 3, 8, mauve);
        house.shape({{-2, 1}, {5, -8}, {20, -8}, {27, 1}}, white);
        house.rect(-1, 1, 27, 1, slate);
        for (int i = 3; i < 22; i += 7) house.rect(i, 4, 3, 4, dice.chance(0.3) ? cream : slate);
    }
    // `fallen` is a flake's place in its cycle, from 0 to `frames` - 1: at 3 it is drawn 1 to the
    // right of its start and 6 below. Neighbouring flakes are one step apart, so they do not all
    // jump back in the same frame.
    for (int flake = 0; flake < 300; ++flake) {
        const int x = dice.below(width), fallen = (flake + frame) % frames;
        on.set(x + fallen / 2, dice.range(100, street) + fallen * 2, white);
    }
}

static Image matHall(int frame) {
    // The first window begins at -36, so the picture's edge cuts its 72 px of glass in half.
    constexpr int floorY = 262, windows[] = {-36, 44, 220, 300};
    constexpr Point hook = {184, 201};
    Image on(width, height);
    const Pen pen{on};
    bricks(on, 0, 0, width, floorY, {slate, steel, mist, mist, fog}, 3);
    for (int x = -4; x < width; x += 23) {  // padding, lighter than dark skin and darker than fair
        pen.slab(x, 212, 23, 50, {night, abyss, navy, blue, azure});
        for (int y : {224, 248}) pen.rect(x + 11, y, 1, 1, navy);
    }
    on.rect(0, 207, width, 2, fog);
    on.rect(0, 209, width, 3, red);
    floorBoards(on, floorY, tones::wood);
    pen.shape({{60, 268}, {284, 268}, {312, 304}, {32, 304}}, maroon);
    pen.shape({{68, 270}, {276, 270}, {298, 300}, {46, 300}}, steel);
    // The seams are 35 apart at the back and 42 in front, which makes the mat recede. The middle
    // one stays upright, and the last runs from 242 to 256.
    for (int seam = -2; seam < 3; ++seam)
        pen.line({{172 + seam * 35, 270}, {172 + seam * 42, 299}}, slate);
    pen.rect(32, 304, 280, 2, oxblood);
    truss(on, 0, width, 70, 14, steel, dusk);
    withShadow(on, [](const Pen& wall) {
        clubBanner(wall.at(middle, 124));
        fightBill(wall.at(76, 217, 0.6), stuff::wine, true);
        for (int peg = 0; peg < 3; ++peg)
            hungGloves(wall.at(250 + peg * 14, 214, 0.6), peg % 2 ? tones::chalk : tones::red);
    });
    medicineBall(pen.at(278, 267, 0.7));
    pileOfMats(pen.at(52, 286));

    // Unlike in the loft, what lies on the floor and hangs on the wall is already there and takes
    // the light. The windows, wall bars and girders follow and are not lit.
    Lighting day(on, -0.9);
    day.pool({middle, 240}, 260, 120, 1.3);
    for (int x : windows)
        day.patch({{x + 10, 274}, {x + 78, 274}, {x + 102, 298}, {x + 22, 298}}, 1);
    day.apply(false);
    // The town is drawn once, as large as the room, and laid into each window from the same
    // corner. It therefore runs on behind the wall from one window to the next.
    Image outside(width, height);
    snowyTown(outside, frame);
    for (int x : windows) {
        const Pen window = pen.at(x, 104);
        window.shape(arch(-3, -3, 78, 103), slate);
        within(window, arch(0, 0, 72, 98), [&](const Pen& glass) {
            glass.on.draw(outside, 0, 0);
            glazingBars(glass, 72, 98, {18, 24}, steel);
            // Snow in the corner of the panes: the centres 9, 27, 45 and 63 are the middles of
            // panes 18 wide, so they follow the spacing of the glazing bars. The opening ends at
            // 98 and cuts off the lower half.
            for (int pane = 9; pane < 72; pane += 18) glass.oval(pane, 98, 10, 2.5, white);
        });
    }
    wallBars(pen.at(296, floorY + 2));
    skippingRope(pen.at(310, 194, 0.7));
    // The frame comes last, to stand in front of the windows. Posts and beam go by `middle`, the
    // red block by `hook.x`.
    for (int x : {middle - 48, middle + 43}) girder(pen, x, 0, 6, hook.y, tones::steel);
    girder(pen, middle - 50, hook.y - 9, 101, 7, tones::steel);
    pen.slab(hook.x - 5, hook.y - 10, 10, 9, tones::red);
    pen.rect(hook.x - 1, hook.y - 1, 2, 2, fog);

    return on;
}

void drawHeavyBagRooms(const Shelf& shelf) {
    // The loft is a single still, made here. The hall is handed over as a function of the frame,
    // because its snow moves.
    shelf.put("clockLoft", clockLoft());
    putLoop(shelf, "matHall", matHall);
}

}  // namespace career
