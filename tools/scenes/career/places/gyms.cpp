// The old gym: its hall, the wall where the trainer explains things, and a corner of its ring at
// night.

#include "../../props.h"
#include "../families.h"
#include "../kit/furniture.h"
#include "../kit/lighting.h"

namespace career {
using namespace pal;

// The pictures are drawn at half size and doubled in `drawGyms`, so 480 by 225 becomes 960 by 450.
// `emptyCorner` shares only the height.
constexpr int width = 480, height = 225;
// From dark to light, the order in which Pen picks its tones.
constexpr Tones oldBrick = {soot, umber, walnut, cocoa, leather};

// ---- The hall: morning sun through high windows ----

static void highWindow(const Pen& pen) {
    pen.shape(arch(-21, -3, 42, 66), soot);
    within(pen, arch(-18, 0, 36, 60), [](const Pen& out) {
        // The rows here are the picture's own, not the pen's. They fit a window hung with its top
        // at row 50, as `hall` does it; hung elsewhere, the window would show the wrong part of
        // the sky.
        skyBands(out.on, 50, 112, {pal::sky, ice, ice, cream});
        skyline(out.on, {112, 6, 22, fog, fog, {}, 0, 4});
        for (int x : {-7, 6}) out.rect(x, 0, 1, 60, steel);
        for (int y = 14; y < 60; y += 12) out.rect(-18, y, 36, 1, steel);
    });
    pen.slab(-23, 61, 46, 3, tones::wood);
}

static void trainingRing(const Pen& pen) {
    constexpr Colour ropes[] = {scarlet, chalk, azure};
    // Ropes hang at 0.9, 0.62 and 0.34 of the height, and the middle point is 4 lower to make them
    // sag. A `shade` of 0 means the near side: full colour and twice as thick.
    const auto side = [&](Point from, Point to, double high, int shade) {
        for (int i = 0; i < 3; ++i) {
            const double up = high * (0.9 - i * 0.28);
            pen.curve({{from.x, from.y - up},
                       {(from.x + to.x) / 2, (from.y + to.y) / 2 - up + 4},
                       {to.x, to.y - up}},
                      relit(ropes[i], shade), shade ? 1 : 2);
        }
    };
    const auto post = [&](Point at, double high, const Tones& pad) {
        pen.tube(at.x - 2, at.y - high - 3, 4, high + 3, tones::steel);
        pen.limb({at.x, at.y - high + 3, high / 12}, {at.x, at.y - 10, high / 12}, pad);
    };
    // Measured from the foot of the near side. With the pen at column 384 the near right corner
    // falls on 494, outside the picture, so it gets ropes but no post.
    const Point farLeft{-58, -38}, farRight{62, -38}, left{-42, -20}, right{110, -20};
    pen.shadow(30, 0, 110, 7);
    pen.shape({farLeft, left, {left.x, 0}, {farLeft.x, -24}}, abyss);
    pen.shape({farLeft, farRight, right, left}, fog);
    pen.oval(26, -29, 26, 5, mist);
    pen.oval(26, -29, 21, 3.6, fog);
    pen.rect(left.x, -20, 152, 20, navy);
    pen.rect(left.x, -20, 152, 2, chalk);
    for (int x = -28; x < 110; x += 26)
        pen.star(x, -9, 5, canvas), pen.rect(x + 13, -17, 1, 17, abyss);
    // From the back to the front: far ropes, far posts, the left side, then the near ropes and
    // their post, which has to cover the rope ends.
    side(farLeft, farRight, 36, -1);
    side(farRight, right, 40, -1);
    post(farLeft, 36, stuff::enamel);
    post(farRight, 36, tones::blue);
    side(farLeft, left, 42, -1);
    side(left, right, 48, 0);
    post(left, 48, tones::red);
    towel(pen.at(-16, -64), 18, azure);
    hungGloves(pen.at(22, -62), tones::red);
    // The steps grow to the left only; their right edge stays at -10.
    for (int step = 0; step < 3; ++step)
        pen.slab(-36 - step * 2, -13 + step * 6, 26 + step * 2, 6, tones::wood);
}

// The order carries the picture. The room is painted first, then lit as a whole, and what has to
// keep its own brightness comes after `apply`: windows, beams, roof, pennants and the bags in
// front.
Image hall() {
    constexpr int floorY = 152, windows[] = {40, 140, 240, 340, 440};
    Image on(width, height);
    const Pen pen{on};
    bricks(on, 0, 0, width, floorY, oldBrick, 5);
    panelling(on, 122, floorY, stuff::baize);
    floorBoards(on, floorY, tones::wood);
    skirting(on, floorY, stuff::darkWood);
    withShadow(on, [](const Pen& wall) {
        for (int x : {90, 190, 290, 390}) wall.tube(x - 3, 0, 6, floorY, tones::iron);
        fightBill(wall.at(198, 72, 0.6), stuff::denim, true);
        fightBill(wall.at(264, 78, 0.6), stuff::wine, false);
        fightBill(wall.at(165, 84, 0.6), stuff::wine, true);
        wallClock(wall.at(390, 70));
        for (int i = 0; i < 4; ++i) {
            const int x = 206 + i * 17;
            wall.slab(x, 116, 17, 40, tones::steel);
            for (int y : {120, 122, 124}) wall.rect(x + 4, y, 9, 1, dusk);
            wall.rect(x + 13, 134, 1, 4, fog);
        }
    });
    bench(pen.at(180, 170), 50);
    bottle(pen.at(168, 153), tones::blue);
    towel(pen.at(190, 152), 11, scarlet);
    medicineBall(pen.at(290, 168));
    trainingRing(pen.at(384, 186));
    bucket(pen.at(322, 194));

    // Light is counted in steps on top of this dark start, so a patch of 1.7 on the floor brings
    // it from -1.15 to 0.55, before pools and corners are added.
    Lighting sun(on, -1.15);
    for (int x : windows) {
        sun.pool({x, 84}, 52, 62, 1.3);
        sun.patch({{x - 18, 110}, {x + 18, 62}, {x + 86, 176}, {x + 30, 176}}, 0.75);
        // Starts on the lower edge of the patch above, so that the beam runs on across the floor.
        sun.patch({{x + 30, 176}, {x + 86, 176}, {x + 104, 200}, {x + 44, 200}}, 1.7);
    }
    sun.pool({400, 150}, 110, 60, 1.1);
    sun.darkCorners(0.5);
    Image ringAlone(width, height);
    // Only a stencil, and it must stand exactly where the ring was drawn above. The windows come
    // later than the ring, yet its far posts reach up to row 109, in front of the sills at 111.
    trainingRing(Pen{ringAlone, {384, 186}});
    sun.apply();
    Image glass(width, height);
    for (int x : windows) highWindow(Pen{glass, {x, 50}});
    // Clears the glass wherever the ring stands, so that drawing the windows doesn't paint over
    // it.
    glass.change([&](int x, int y, Colour c) { return ringAlone.at(x, y).a ? Colour() : c; });
    on.draw(glass, 0, 0);
    for (int x : windows) {
        haze(on, {{x - 18, 110}, {x + 18, 66}, {x + 86, 176}, {x + 30, 176}}, salmon, 0.14);
        haze(on, {{x - 6, 110}, {x + 6, 98}, {x + 58, 176}, {x + 44, 176}}, cream, 0.14);
        motes(on, {x + 30, 132}, 20, 26, canvas);
    }
    truss(on, 0, width, 40, 10, slate, night);
    // The string hangs in bows 96 wide: 0 at the ends and 48 * 48 / 300, or 7 pixels, in the
    // middle. Colours repeat every 36 columns as red, canvas and blue.
    for (int x = 0; x < width; x += 12)  // pennants
        pen.at(x, 52 + (x % 96) * (96 - x % 96) / 300)
            .shape({{0, 0}, {7, 0}, {3.5, 8}}, x % 36 ? x % 36 == 12 ? canvas : blue : red);
    // Painted by hand because the bags come after the light. Each lies lower and is larger for a
    // nearer bag, and all must be on the floor before the first bag is drawn.
    pen.shadow(126, 172, 14, 3), pen.shadow(86, 184, 18, 3), pen.shadow(36, 200, 24, 4);
    heavyBag(pen.at(120, 50, 0.95), stuff::denim, 44);
    heavyBag(pen.at(78, 50, 1.25), tones::leather, 24, true);
    heavyBag(pen.at(26, 50, 1.65), tones::red, 10);
    return on;
}

// ---- The trainer's wall: chalk under green lamps ----

static void blackboard(const Pen& pen) {
    pictureFrame(pen, 0, 0, 104, 68, tones::wood);
    pen.rect(0, 0, 104, 68, pine);
    pen.curve({{58, 60}, {74, 54}, {96, 61}}, moss, 4);
    const Pen man = pen.at(24, 8);  // where to hit him
    man.ring(0, 7, 6, 7, chalk);
    man.curve({{-3, 14}, {-12, 17}, {-17, 30}, {-10, 31}, {-10, 24}}, chalk);
    man.curve({{3, 14}, {12, 17}, {17, 30}, {10, 31}, {10, 24}}, chalk);
    // Only one half of the body is written down. The leg ends at x 0, so the two halves join in
    // the middle.
    for (const Pen& side : {man, man.flipped()}) {
        side.ring(9, 21, 4, 4, chalk);
        side.line({{8, 32}, {7, 38}, {11, 54}, {3, 54}, {0, 46}}, chalk);
    }
    man.line({{-7, 38}, {7, 38}}, chalk);
    for (const Point& spot : Points{{0, 12}, {-3, 33}}) {
        man.at(spot.x, spot.y).line({{-2, -2}, {2, 2}}, coral);
        man.at(spot.x, spot.y).line({{2, -2}, {-2, 2}}, coral);
    }
    man.curve({{30, 14}, {22, 2}, {9, 10}}, lemon);
    man.line({{10, 6}, {9, 10}, {13, 10}}, lemon);
    pen.line({{62, 8}, {96, 8}, {96, 40}, {62, 40}, {62, 8}}, fog);  // and where to stand
    for (const Point& foot : Points{{69, 32}, {75, 35}, {84, 16}, {90, 19}})
        pen.oval(foot.x, foot.y, 1.6, 3, chalk);
    pen.curve({{70, 26}, {69, 15}, {79, 14}}, pal::sky);
    pen.line({{77, 12}, {79, 14}, {77, 17}}, pal::sky);
    // Strokes stand in fours with 3 more between the groups, starting at 58, 73 and 88. The two
    // slashes below make fives of the first two groups, so the tally reads 14.
    for (int stroke = 0; stroke < 12; ++stroke)
        pen.rect(58 + stroke * 3 + stroke / 4 * 3, 47, 1, 7, chalk);
    for (int x : {56, 71}) pen.line({{x, 53}, {x + 13, 48}}, chalk);
    pen.slab(-5, 70, 114, 3, tones::wood);
    pen.rect(14, 68, 6, 2, white);
    pen.slab(80, 66, 11, 4, tones::brass);
}

static void wallBars(const Pen& pen) {
    // Rungs first, so that the uprights cover their ends.
    for (int y = -104; y < -6; y += 9) pen.slab(-18, y, 36, 3, tones::wood);
    for (int x : {-21, 18}) pen.slab(x, -110, 4, 110, tones::wood);
    towel(pen.at(-6, -59), 22, azure);
    hungGloves(pen.at(6, -103), tones::blue);
}

static void dumbbellRack(const Pen& pen) {
    pen.shadow(3, 0, 46, 4);
    for (int x : {-38, 35}) pen.slab(x, -34, 3, 34, stuff::wine);
    for (int tier = 0; tier < 2; ++tier) {
        pen.slab(-38, -28 + tier * 18, 76, 3, stuff::wine);
        // The lower row is larger, 1.05 against 0.85, as it stands nearer to the eye.
        for (int x : {-23, 0, 23})
            dumbbell(pen.at(x, -33 + tier * 18, 0.85 + tier * 0.2), tones::steel);
    }
}

Image trainersWall() {
    constexpr int floorY = 164, lamps[] = {76, 392};
    Image on(width, height);
    const Pen pen{on};
    bricks(on, 0, 0, width, floorY, {night, dusk, slate, slate, steel}, 8);
    panelling(on, 128, floorY, stuff::wine);
    floorBoards(on, floorY, tones::leather);
    skirting(on, floorY, stuff::darkWood);
    withShadow(on, [](const Pen& wall) {
        blackboard(wall.at(22, 68));
        // The cup hangs in the middle, and the boxers to the right of it are mirrored, so the row
        // is balanced. The heights alternate by 7.
        for (int i = 0; i < 5; ++i) {  // those he has made
            const int x = 172 + i * 29, y = 68 + i % 2 * 7;
            pictureFrame(wall, x, y, 18, 24, stuff::darkWood);
            const Pen photo = wall.at(x + 9, y + 24, 0.48);
            wall.rect(x, y, 18, 24, i % 2 ? sand : leather);
            if (i == 2)
                cup(photo.at(0, -4, 1.7), stuff::gilt);
            else
                boxerInGuard((i > 2 ? photo.flipped() : photo).at(-6, 0),
                             i % 2 ? tones::darkSkin : stuff::linen, stuff::darkWood);
        }
        skippingRope(wall.at(148, 80));
        wallBars(wall.at(446, floorY + 2));
        speedBag(wall.at(388, 80, 1.3));
        fightBill(wall.at(326, 72), stuff::denim, true);
    });
    bench(pen.at(66, 184), 84);
    glove(pen.at(42, 162).turned(1.4), tones::red);
    glove(pen.at(57, 162).flipped().turned(1.7), tones::red);
    bottle(pen.at(76, 167), tones::blue);
    towel(pen.at(94, 166), 13, scarlet);
    bucket(pen.at(126, 188));
    dumbbellRack(pen.at(376, 178));
    medicineBall(pen.at(434, 184, 1.2));
    medicineBall(pen.at(452, 190));
    // From the lowest mat up. They are 6 high and 5 apart, so each covers a row of the one below.
    for (int mat = 0; mat < 3; ++mat)
        pen.limb({204 + mat * 2, 172 - mat * 5, 3}, {276 - mat, 172 - mat * 5, 3}, stuff::denim);

    Lighting light(on, -1);
    // Cone and pool share the lamp's column: one lights the wall below the lamp, the other the
    // floor. The lamps themselves are hung after `apply`, at the same columns.
    for (int x : lamps) {
        light.cone({x, 56}, 0.95, 190, 2.5);
        light.pool({x, 186}, 80, 20, 1.3);
    }
    light.patch(box(22, 68, 104, 68), -0.6);
    light.darkCorners(0.4);
    light.apply();
    // Drawn a second time at the same place. The first one cast the shadow on the wall, but the
    // light has changed its colours since, and this one brings the chalk back as it was. Move both
    // together.
    blackboard(pen.at(22, 68));
    for (int x : lamps) hangingLamp(pen.at(x, 57), tones::leaves);
    return on;
}

// ---- A corner that waits for somebody. Words lie across the middle, so all of it keeps low and
// left.

Image emptyCorner() {
    Image on(400, height, night);
    const Pen pen{on};
    for (int row = 0; row < 7; ++row)  // empty seats
        for (int x = row % 2 * 6; x < 400; x += 10 + row)
            if (x % 130 < 112)
                pen.shape(arch(x, 44 + row * (13 + row / 2.0), 8 + row, 7 + row), dusk);
    // Words stand above the post, and thumbs on both sides of it.
    pen.shape({{0, 196}, {200, 168}, {400, 196}, {400, 225}, {0, 225}}, slate);
    for (int i = 0; i < 3; ++i) {
        const Colour rope = i == 1 ? slate : i ? navy : maroon;
        // One side is drawn twice, mirrored at the post. The ropes are 13 apart there and 26 apart
        // at the picture's edge, so they seem to come towards the viewer.
        for (const Pen& side : {pen.at(200, 0), pen.at(200, 0).flipped()})
            side.curve({{0, 128 + i * 13}, {100, 130 + i * 19}, {200, 118 + i * 26}}, rope, 2);
    }
    Lighting spot(on, -0.8);
    // The lamp is above the picture, so only its beam is seen.
    spot.cone({200, -30}, 0.24, 620, 2.3);
    spot.pool({200, 186}, 110, 26, 2.2);
    // Without the warm tint. Only seats, floor and ropes are lit here; the post and the things
    // round it come later and keep their full colours, which makes them stand out.
    spot.apply(false);
    pen.tube(197, 117, 6, 53, tones::steel);
    // After the tube and the ropes, to hide where both sides meet.
    pen.limb({200, 127, 6}, {200, 158, 6}, tones::chalk);
    withShadow(on, [](const Pen& lit) { hungGloves(lit.at(200, 118, 1.4), tones::red); });
    stool(pen.at(200, 190, 1.3), tones::wood);
    towel(pen.at(206, 161.5, 1.1), 13, scarlet);
    bucket(pen.at(230, 189, 1.2));
    bottle(pen.at(174, 188, 1.5), tones::blue);
    motes(on, {200, 30}, 12, 26, mist);
    return on;
}

void drawGyms(const Shelf& shelf) {
    shelf.put("sGymEntryBG", hall().enlarged(2));
    shelf.put("sSkillsBG", trainersWall().enlarged(2));
    shelf.put("sCreationAmbient", emptyCorner().enlarged(2));
}

}  // namespace career
