// Where the boxer is looked at: by himself in the mirror, by the doctor, and by everybody at the
// scales.

#include "../families.h"
#include "../kit/furniture.h"
#include "../kit/lighting.h"

namespace career {
using namespace pal;

// Paints two rooms of 480 by 225 pixels and a 64 by 64 tile of curtain, and drawRooms puts them on
// the shelf, the rooms enlarged by two. Each room goes from the wall forwards: surfaces, things
// that throw a shadow on the wall, furniture, then a Lighting that is filled with pools and
// applied once. Things that shine by themselves are painted after that step, so it cannot dim
// them. The helpers draw around a local zero point, mostly the foot of the thing, with heights
// negative.
constexpr int width = 480, height = 225;

// ---- The dressing room: he stands before its wide mirror, however the picture sways ----

static void wardrobe(const Pen& pen) {
    pen.shadow(6, 0, 66, 5);
    pen.slab(-52, -108, 104, 108, tones::leather);
    pen.slab(-56, -113, 112, 6, tones::wood);
    pen.rect(-48, -104, 96, 78, soot);
    pen.rect(-48, -98, 96, 2, mist);
    // Hung from right to left, so that each robe overlaps the one to its right.
    robe(pen.at(30, -97), stuff::baize, cream);
    robe(pen.at(4, -97), tones::blue, white);
    robe(pen.at(-26, -97), tones::red, gold);
    pen.rect(-48, -23, 96, 20, soot);
    int x = -40;
    // Each boot is drawn before x moves on: 11 pixels to its partner, 20 to the next pair. The six
    // stand at -40, -29, -9, 2, 22 and 33.
    for (const Tones& pair : {tones::red, stuff::enamel, tones::blue})
        for (int foot : {0, 1}) boot(pen.at(x, -3), pair), x += foot ? 20 : 11;
    pen.shape({{52, -108}, {70, -114}, {70, 8}, {52, 0}}, leather);  // its open door
    pen.shape({{56, -102}, {66, -106}, {66, -2}, {56, -6}}, walnut);
    snapshot(pen.at(56, -84, 0.85), azure);
}

static void washstand(const Pen& pen) {
    pen.shadow(3, 0, 50, 4);
    pen.slab(-40, -32, 80, 32, tones::leather);
    for (int x : {-37, 1})
        for (int y : {-28, -15})
            pen.slab(x, y, 36, 11, tones::wood), pen.rect(x + 15, y + 5, 6, 1, lemon);
    pen.slab(-44, -36, 88, 4, stuff::paper);
    towel(pen.at(28, -36), 20, azure);
    bottle(pen.at(-35, -36), tones::leaves);
    bottle(pen.at(-28, -36, 0.8), tones::brass);
    mug(pen.at(10, -36), tones::red);
    pen.line({{10, -42}, {8, -49}}, pal::sky), pen.rect(6, -50, 2, 3, white);
    pen.limb({-18, -38, 2}, {-9, -38, 2}, tones::iron);  // clippers
    pen.rect(-7, -40, 3, 4, fog);
}

static void mirror(const Pen& pen) {  // from the middle of its upper edge
    pen.shape(roundedBox(-108, 0, 216, 94, 10), rust);
    // One pixel narrower and lower than the rust shape beneath, which leaves a dark edge along the
    // right and the bottom.
    pen.shape(roundedBox(-108, 0, 215, 93, 10), amber);
    within(pen, roundedBox(-101, 7, 202, 82, 5), [](const Pen& glass) {
        glass.rect(-102, 0, 204, 90, dusk);
        glass.rect(-102, 74, 204, 16, night);
        heavyBag(glass.at(84, 0, 0.7), tones::iron, 18);
        // The gleams brighten what is already there, so they have to follow the glass and the bag.
        // Their slanting ends run past the glass and are cut off by the clip.
        for (int x : {-70, 30}) {
            glass.relight({{x, 7}, {x + 22, 7}, {x - 28, 90}, {x - 50, 90}}, 1);
            glass.relight({{x + 27, 7}, {x + 30, 7}, {x - 20, 90}, {x - 23, 90}}, 1);
        }
    });
    snapshot(pen.at(86, 70), orange);
    // The orange oval is 1.2 wider all round than the ball over it and remains visible as a glow.
    const auto bulb = [&](double x, double y) {
        pen.oval(x, y, 4.6, 4.6, orange);
        pen.ball(x, y, 3.4, 3.4, {gold, lemon, white, white, white});
    };
    // Ten bulbs along the top and four down each side, at 20, 40, 60 and 80. The side rows start
    // at 20 to keep clear of the top row at 3.
    for (int x = -90; x <= 90; x += 20) bulb(x, 3);
    for (int y = 20; y < 90; y += 20) bulb(-104, y), bulb(104, y);
}

static Image dressingRoom() {
    constexpr int floorY = 144;
    Image on(width, height, slate);
    const Pen pen{on};
    for (int x = 0; x < width; x += 14)
        pen.rect(x, 0, 1, floorY, dusk), pen.rect(x + 3, 0, 1, floorY, dusk);
    panelling(on, 116, floorY, stuff::denim);
    floorBoards(on, floorY, tones::leather);
    skirting(on, floorY, tones::steel);
    rug(pen.at(340, 160), 124, 15, stuff::wine, sand);
    withShadow(on, [](const Pen& wall) {
        wall.slab(150, 58, 70, 4, tones::wood);
        trunks(wall.at(163, 62), tones::brass, white);
        trunks(wall.at(188, 62), stuff::velvet, gold);
        hungGloves(wall.at(211, 60), tones::leaves);
        shelfBoard(wall, 156, 108, 44);
        for (int i = 0; i < 3; ++i)
            glove(wall.at(165 + i * 13, 101), i == 1 ? stuff::enamel
                                              : i    ? tones::brass
                                                     : tones::blue);
        wardrobe(wall.at(60, 164));
    });
    washstand(pen.at(182, 160));
    stool(pen.at(214, 186), stuff::wine);
    pen.shadow(454, 180, 20, 3);  // the washing
    // The washing comes before the basket, whose front then hides everything below 154. The
    // scarlet piece is drawn after it and so hangs over the rim.
    pen.cushion({{436, 156}, {444, 144}, {456, 149}, {466, 146}, {468, 158}}, stuff::paper);
    pen.tube(437, 154, 30, 26, tones::wood);
    // A step of 3 switches y between even and odd, so the rows start in turn at 438 and 440 and
    // the weave is staggered.
    for (int y = 156; y < 180; y += 3)
        for (int x = 438 + y % 2 * 2; x < 465; x += 5) pen.rect(x, y, 3, 1, walnut);
    pen.line({{444, 152}, {443, 164}, {446, 166}}, scarlet, 3);
    kitBag(pen.at(70, 194), stuff::denim);

    Lighting bulbs(on, -0.9);
    // Centred on the mirror's 344, and about halfway down it, so that the light seems to come from
    // its bulbs. Move this pool together with the mirror.
    bulbs.pool({344, 92}, 210, 130, 3.4);
    bulbs.pool({60, 104}, 120, 110, 1.5);
    bulbs.pool({330, 166}, 150, 30, 0.6);
    bulbs.darkCorners(0.4);
    bulbs.apply();
    // Painted after apply() to keep the bulbs and their glow at full brightness.
    mirror(pen.at(344, 47));
    return on;
}

// ---- The infirmary: cold tiles, the great lamp, and what the last fight did to his hand ----

static void skull(const Pen& pen, const Tones& bone, Colour hollow) {
    pen.limb({0, 5, 4}, {0, 6, 3.6}, bone);
    pen.ball(0, -1, 7, 7, bone);
    for (int x : {-3, 3}) pen.oval(x, 0.5, 2, 2.2, hollow);
    pen.rect(-0.5, 3, 1, 2, hollow);
    for (int x : {-2, 0, 2}) pen.rect(x - 0.5, 6.5, 1, 2, hollow);
}

static void ribs(const Pen& pen, Colour bone) {
    pen.rect(-1, -2, 2, 28, bone);
    // One side is worked out and the flipped pen mirrors it. The first and last ribs reach 9 and
    // the three between them 12, which rounds the cage.
    for (const Pen& side : {pen, pen.flipped()})
        for (int rib = 0; rib < 5; ++rib) {
            const double y = 1 + rib * 3.6, out = rib == 0 || rib == 4 ? 9 : 12;
            side.curve({{1, y}, {out, y - 1}, {out - 2, y + 4}}, bone);
        }
}

static void lightBox(const Pen& pen) {
    pen.slab(0, 0, 98, 46, tones::steel);
    pen.rect(3, 3, 92, 40, ice);
    // Films are 27 wide with 2 between them. Their middles lie at 19.5, 48.5 and 77.5, which is
    // where the skull, the ribs and the hand below are placed.
    for (int x : {6, 35, 64}) pen.rect(x, 5, 27, 35, abyss), pen.rect(x + 10, 2, 7, 4, steel);
    skull(pen.at(19.5, 20, 1.4), {blue, azure, pal::sky, ice, white}, abyss);
    pen.star(28, 11, 3, lemon);
    ribs(pen.at(48.5, 11), pal::sky);
    for (int finger = 0; finger < 5; ++finger) {
        // Finger 0 is the thumb, turned to -0.85 and given two bones. The other four have three
        // each and fan out evenly from -0.23 to 0.43.
        const Pen bones = pen.at(78, 35).turned(finger ? finger * 0.22 - 0.45 : -0.85);
        for (int joint = 0; joint < (finger ? 3 : 2); ++joint)
            bones.line({{0, -4 - joint * 8}, {0, -9 - joint * 7.5}}, joint ? pal::sky : ice, 2);
    }
    pen.oval(78, 36, 4, 3, pal::sky);
    pen.ring(83, 22, 5, 5, scarlet);
}

static void skeleton(const Pen& pen) {  // somebody has laced gloves on him
    pen.shadow(2, 0, 16, 3);
    // The stand's rod is drawn before the bones, so the spine and pelvis cover it.
    pen.rect(-1, -70, 2, 70, slate);
    pen.slab(-11, -2, 22, 3, tones::steel);
    ribs(pen.at(0, -72), cream);
    pen.cushion({{-9, -49}, {9, -49}, {4, -38}, {-4, -38}}, stuff::linen, 1);
    for (const Pen& side : {pen, pen.flipped()}) {
        side.line({{5, -41}, {7, -24}, {6, -7}, {11, -6}}, canvas, 2);
        side.oval(7, -24, 2, 2, cream);
        side.line({{0, -74}, {12, -73}, {18, -58}, {14, -66}}, canvas, 2);
        glove(side.at(14, -72), tones::red);
    }
    skull(pen.at(0, -84), stuff::linen, soot);
}

static void couch(const Pen& pen) {
    pen.shadow(3, 0, 56, 5);
    for (int x : {-40, 38})
        pen.tube(x, -26, 3, 24, stuff::enamel), pen.ball(x + 1.5, -2, 3, 3, tones::iron);
    pen.slab(-40, -11, 80, 2, stuff::enamel);
    pen.slab(-28, -22, 18, 11, stuff::paper);
    pen.rect(-20, -20, 2, 7, green), pen.rect(-22.5, -17.5, 7, 2, green);
    pen.limb({-42, -30, 5}, {20, -30, 5}, stuff::wine);
    pen.limb({22, -31, 5}, {44, -43, 5}, stuff::wine);
    pen.cushion({{20, -42}, {38, -55}, {45, -47}, {26, -34}}, stuff::paper, 2);
    pen.shape({{-30, -35}, {8, -35}, {10, -18}, {-2, -21}, {-28, -23}}, chalk);
    pen.rect(-30, -35, 38, 2, white);
    for (int x : {-20, -8, 3}) pen.line({{x, -31}, {x + 1, -23}}, fog);
}

static void medicineCabinet(const Pen& pen) {
    constexpr Tones glass[] = {tones::brass, tones::blue, tones::leather, tones::red,
                               tones::leaves};
    pen.slab(0, 0, 42, 48, stuff::enamel);
    pen.rect(3, 3, 36, 42, slate);
    // Three rows of four. Stepping through the five tones by threes gives 0, 3, 1, 4, 2 and round
    // again, so neighbours differ both along a row and between rows. Every third bottle is
    // smaller.
    for (int i = 0; i < 12; ++i)
        bottle(pen.at(8 + i % 4 * 8.5, 16 + i / 4 * 14, i % 3 ? 0.9 : 0.7), glass[i * 3 % 5]);
    for (int y : {16, 30}) pen.rect(3, y, 36, 1, chalk);
    pen.relight({{3, 30}, {24, 3}, {32, 3}, {3, 40}}, 1);
}

Image infirmary() {
    constexpr int floorY = 160;
    Image on(width, height, navy);
    const Pen pen{on};
    wear(on, navy, abyss, 90, 2);
    wallTiles(on, 104, floorY, mist, steel);
    pen.slab(0, 101, width, 4, stuff::baize);
    floorTiles(on, floorY, steel, slate);
    skirting(on, floorY, tones::iron);
    withShadow(on, [](const Pen& wall) {
        wall.slab(0, 46, width, 3, tones::steel);
        wall.rect(168, 60, 24, 38, chalk);  // the eye chart
        // Row 0 has one ring and row 4 has five, while radius, spacing and line width shrink
        // downwards. Dividing by 2.0 keeps the halves that centre the rows: row 1 sits at 176.5
        // and 183.5 around 180. Whole-number division would push the even-numbered counts to one
        // side.
        for (int row = 0; row < 5; ++row)
            for (int i = 0; i <= row; ++i)
                wall.ring(180 + (i - row / 2.0) * (8 - row), 67 + row * (8 - row * 0.35),
                          4.4 - row * 0.8, 4.4 - row * 0.8, night, 2 - row * 0.4);
        wallClock(wall.at(240, 70));
        pictureFrame(wall, 272, 68, 22, 16, stuff::darkWood);
        wall.rect(272, 68, 22, 16, cream), wall.rect(276, 72, 14, 1, leather),
            wall.oval(289, 80, 2, 2, red);
        medicineCabinet(wall.at(424, 62));
        wall.rect(316, 54, 1, 110, fog);  // a screen, drawn back
        curtain(wall.at(304, 49), 30, 104, tones::chalk);
    });
    table(pen.at(22, 178), 50, 32, stuff::enamel);
    bucket(pen.at(12, 144));
    for (int x : {8, 12, 15})
        pen.slab(x - 1, 127 + x % 3, 4, 4, {azure, pal::sky, ice, white, white});
    for (int x : {26, 34})
        pen.ball(x, 140, 4, 4, stuff::linen), pen.rect(x - 1, 139, 1, 1, leather);
    bottle(pen.at(42, 144), tones::brass);
    skeleton(pen.at(66, 196));
    couch(pen.at(392, 184));
    pen.rect(456, 116, 1, 74, fog), pen.slab(448, 189, 17, 2, stuff::enamel);  // the drip
    pen.limb({461, 122, 3.4}, {461, 129, 3.4}, {blue, azure, pal::sky, ice, white});
    pen.curve({{461, 132}, {464, 160}, {436, 152}}, ice);
    stool(pen.at(322, 186), stuff::enamel);
    bench(pen.at(232, 176), 76);  // the last patient has left his things
    glove(pen.at(212, 154).turned(1.4), tones::blue);
    towel(pen.at(250, 158), 12, scarlet);
    for (int x : {204, 215}) boot(pen.at(x, 186), tones::blue);
    pen.curve({{238, 190}, {250, 184}, {256, 194}, {274, 187}}, chalk, 2);
    pen.ball(277, 185, 4, 4, stuff::linen);

    // The same outline serves the bright patch and the haze, so the beam and its light agree. It
    // is centred on 384 like the lamp below, and all of them have to move together.
    const Points lampsCone = {{358, 78}, {410, 78}, {450, 184}, {318, 184}};
    Lighting light(on, -1.1);
    light.pool({384, 130}, 120, 100, 1.3);
    light.patch(lampsCone, 1);
    light.pool({390, 186}, 84, 20, 1.3);
    light.pool({64, 96}, 130, 125, 2.1);
    light.darkCorners(0.4);
    light.apply(false);
    // Laid over the lit room, but before the lamp, so that the haze does not veil the lamp's
    // bulbs.
    haze(on, lampsCone, ice, 0.16);
    lightBox(pen.at(10, 56));
    pen.line({{412, 40}, {408, 56}, {386, 62}}, mist, 3);
    pen.ball(408, 56, 3, 3, stuff::enamel);
    // The clip ends at 77, the middle of the ball, which leaves just its upper half as a dome. The
    // steel oval then closes the cut edge.
    within(pen, box(350, 56, 70, 21),
           [](const Pen& lamp) { lamp.ball(384, 77, 28, 16, stuff::enamel); });
    pen.oval(384, 77, 28, 5, steel);
    // !x is 1 for the middle bulb alone and sets it one pixel lower, following the curve of the
    // rim.
    for (int x : {-17, 0, 17})
        pen.oval(384 + x, 77 + !x, 7, 2.6, ice), pen.oval(384 + x, 77 + !x, 4.6, 1.8, white);
    return on;
}

// The curtain behind the scales; it repeats both ways.
static void weighInCurtain(Image& on, int) {
    // Sixteen colours go four times into the 64 pixels of the tile, so it joins left to right.
    // Both ends are abyss, which puts the seam in the dark of a fold. Another width would have to
    // be a multiple of 16.
    constexpr Colour fold[] = {abyss, navy, navy, blue, blue, azure, blue,  blue,
                               blue,  blue, navy, navy, navy, navy,  abyss, abyss};
    for (int x = 0; x < on.width; ++x) on.rect(x, 0, 1, on.height, fold[x % 16]);
    // The second star is half a tile further across and down, so the repeated pattern is
    // staggered. Both stay clear of the edges and need no wrapping.
    for (int at : {0, 32}) Pen{on}.star(7 + at, 16 + at, 5, azure);
}

void drawRooms(const Shelf& shelf) {
    shelf.put("sApartmentBG", dressingRoom().enlarged(2));
    shelf.put("sInfirmaryBG", infirmary().enlarged(2));
    shelf.put("weighinbg", 64, 64, 1, weighInCurtain);
}

}  // namespace career
