// The city: the gym's door on the first morning, the river between two days, the arena on a fight
// night.

#include "../../props.h"
#include "../families.h"
#include "../kit/furniture.h"
#include "../kit/lighting.h"

namespace career {
using namespace pal;

// Paints three outdoor pictures of 400 by 225 pixels, which drawStreets puts on the shelf enlarged
// by two. Each begins with bands of sky and works forwards. The morning keeps its street in an
// image of its own, so that the lighting touches the street and not the sky. The other two make
// their water with river(), which copies what already stands above the bank, so its place in the
// order decides what is reflected.
constexpr int width = 400, height = 225;

static void streetLamp(const Pen& pen, Colour iron) {
    pen.rect(-1, -62, 2, 62, iron);
    pen.rect(-2.5, -12, 5, 12, iron);
    pen.shape({{-3, -62}, {-5, -72}, {5, -72}, {3, -62}}, gold);
    pen.rect(-1.5, -70, 3, 6, white);
    pen.shape({{-7, -72}, {0, -77}, {7, -72}}, iron);
    pen.rect(-4, -62, 8, 2, iron);
}

// ---- The first morning ----

static void gymFront(const Pen& pen) {
    // The bricks go straight to the image at 0, 0, whatever the pen's place, so the front fits
    // only with a pen that has not been moved.
    bricks(pen.on, 0, 0, 132, 170, {soot, oxblood, maroon, maroon, rust}, 3);
    // Corner stones take turns at 12 and 8 wide, but both kinds end at 134 and leave a straight
    // outer edge.
    for (int y = 0; y < 170; y += 10)
        pen.slab(y % 20 ? 126 : 122, y, y % 20 ? 8 : 12, 10, tones::leather);
    pen.slab(0, 92, 136, 5, tones::leather);
    pen.slab(66, 104, 44, 66, stuff::darkWood);
    for (int step = 0; step < 2; ++step)
        pen.slab(62 - step * 4, 166 + step * 4, 52 + step * 8, 4, tones::steel);
    fightBill(pen.at(8, 108, 0.8), stuff::denim, true);
    fightBill(pen.at(35, 114, 0.8), stuff::wine, false);
    pen.tube(2, 0, 3, 170, tones::iron);
}

// Needs to come after the lit street has been drawn on the sky, since windows, stairs and sign
// must keep their full colours. The places match gymFront(): the stairs fill its door.
static void gymLights(const Pen& pen) {
    for (int x : {14, 70}) {
        pen.shape(arch(x - 2, 46, 44, 44), soot);
        within(pen, arch(x, 48, 40, 40), [&](const Pen& in) {
            constexpr Tones shade = {rust, rust, rust, rust, rust};
            skyBands(in.on, 48, 88, {orange, gold, gold, lemon});
            // The figure gets an image as large as the whole picture, so it can use the same
            // coordinates as the window and be drawn back at 0, 0. Turned to one rust, it becomes
            // a silhouette, and the arch cuts off what reaches beyond the window.
            Image figure(width, height);
            if (x < 40)
                heavyBag(Pen{figure, {x + 18, 46}, 0.55}, shade, 6);
            else
                boxerInGuard(Pen{figure, {x + 16, 90}, 0.75}, shade, shade);
            figure.change([](int, int, Colour) { return Colour(rust); });
            in.on.draw(figure, 0, 0);
            for (int bar : {13, 26}) in.rect(x + bar, 48, 1, 40, amber);
        });
    }
    pen.rect(70, 108, 36, 58, gold);  // the stairs inside
    // Each step is 6 higher, one further in on both sides and so 2 narrower, from 36 down to 22.
    // That makes the stairs recede.
    for (int step = 0; step < 8; ++step)
        pen.rect(70 + step, 162 - step * 6, 36 - step * 2, 3, step < 5 ? orange : lemon);
    pen.shape({{70, 108}, {79, 112}, {79, 164}, {70, 166}}, moss);
    pen.rect(76, 138, 2, 3, lemon);
    pen.rect(134, 56, 34, 2, ink);  // the sign
    for (int x : {142, 160}) pen.rect(x, 58, 1, 5, ink);
    pen.oval(151, 78, 18, 18, ink);
    pen.ring(151, 78, 17, 17, magenta, 3);
    pen.ring(151, 78, 16, 16, salmon);
    glove(pen.at(151, 78, 1.6), relit(tones::red, 1));
}

static void busStop(const Pen& pen) {
    pen.rect(-1, -70, 2, 70, steel);
    pen.ball(0, -72, 8, 8, tones::blue);
    pen.rect(-4, -75, 9, 6, chalk), pen.rect(-3, -74, 7, 2, navy);
    pen.slab(-6, -52, 12, 15, stuff::paper);
    for (int y = -49; y < -39; y += 3) pen.rect(-4, y, 8, 1, steel);
}

static Image firstMorning() {
    Image on(width, height);
    const Pen pen{on};
    skyBands(on, 0, 166, {night, dusk, violet, violet, magenta, pink, salmon, lemon, lemon});
    pen.oval(292, 134, 17, 17, white);
    cloud(pen.at(220, 74), 80, violet, pink);
    cloud(pen.at(330, 94), 70, magenta, salmon);
    for (const Point& at : Points{{250, 92}, {262, 86}, {270, 96}})
        pen.at(at.x, at.y).line({{-3, -1}, {0, 1}, {3, -2}}, plum);
    skyline(on, {156, 12, 46, magenta, pink, {}, 0, 21});
    skyline(on, {166, 10, 34, violet, magenta, {gold}, 0.08, 2});
    // Whatever is left unpainted here lets the sky show through when the street is drawn over it.
    Image street(width, height);
    const Pen near{street};
    near.rect(0, 166, width, 24, slate);
    // The joints spread away from x = 200: the one at 200 runs straight down, while the one at 96
    // ends at 75.2. Starting beyond the picture's edges keeps the sides filled.
    for (int x = -60; x < 460; x += 26) near.line({{x, 166}, {x + (x - 200) * 0.2, 189}}, dusk);
    near.slab(-1, 188, width + 2, 4, tones::steel);
    near.rect(0, 192, width, 33, dusk);
    wear(street, dusk, night, 300, 4);
    for (int x = 136; x < 356; x += 5) near.rect(x, 148, 1, 18, night);
    for (int y : {150, 162}) near.rect(132, y, 224, 1, night);
    gymFront(near);
    bricks(street, 356, 0, 44, 170, {night, dusk, slate, slate, steel}, 6);
    near.rect(356, 0, 1, 170, pink);
    for (int y : {50, 88, 126}) {
        near.rect(370, y, 16, 22, y == 88 ? orange : ink);
        near.rect(377, y, 1, 22, night), near.rect(370, y + 10, 16, 1, night);
        near.rect(348, y + 23, 52, 2, ink), near.rect(348, y + 13, 52, 1, ink);
        for (int x = 348; x < width; x += 4) near.rect(x, y + 13, 1, 10, ink);
        // The stair runs down to 60 below this window, where the next landing lies at 38 + 23 =
        // 61. The lowest landing has none beneath it, hence the test.
        if (y < 126) near.line({{396, y + 24}, {366, y + 60}}, ink, 2);
    }
    busStop(near.at(330, 184));
    bench(near.at(366, 184), 44);
    kitBag(near.at(304, 186, 0.9), stuff::wine);
    hungGloves(near.at(322, 134, 0.8), tones::wood);
    near.tube(20, 156, 16, 22, tones::steel), near.slab(18, 154, 20, 3, tones::steel);
    sittingCat(near.at(28, 154), ink);

    Lighting door(street, -0.3);
    door.pool({88, 140}, 80, 60, 1.4);
    // Centred on the sign that gymLights() paints later at 151, 78, to throw its light on the
    // bricks around it.
    door.pool({151, 78}, 44, 44, 1.6);
    door.patch({{70, 166}, {106, 166}, {136, 190}, {62, 190}}, 1.9);

    door.darkCorners(0.9);
    door.apply();
    on.draw(street, 0, 0);
    gymLights(pen);
    within(pen, rounded({{220, 200}, {290, 195}, {340, 201}, {300, 210}, {250, 207}}),
           [](const Pen& puddle) {
               // The morning's colours in reverse order, salmon above magenta, as a reflection
               // turns the sky upside down.
               skyBands(puddle.on, 195, 211, {salmon, pink, magenta});
           });
    return on;
}

// ---- The two that repeat ----

static void river(Image& on, int bank, int bottom, Colour water) {
    Dice dice(2);
    for (int down = 0; bank + down < bottom; ++down) {
        const int sway = dice.range(-1, 1) * (1 + down / 12);
        for (int x = 0; x < width; ++x) {
            // Adding width keeps the index from going negative: x = 0 with a sway of -1 reads
            // column 399, so the water joins at the sides. Three rows above are squeezed into two;
            // for a bank at 170, the 34th row reads row 120. A longer river needs enough picture
            // above it.
            const Colour above = on.at((x + sway + width) % width, bank - 1 - down * 3 / 2);
            on.set(x, bank + down, down % 4 == 3 && down > 8 ? water : relit(above, -1));
        }
    }
}

static Image betweenDays() {
    Image on(width, height);
    const Pen pen{on};
    skyBands(on, 0, 170, {night, night, abyss, abyss, dusk, dusk, violet, magenta, coral});
    stars(on, 110, 130);
    cloud(pen.at(80, 132), 90, violet, pink);
    cloud(pen.at(290, 122), 110, violet, magenta);
    skyline(on, {170, 6, 30, violet, violet, {}, 0, 7});
    skyline(on, {170, 4, 20, plum, plum, {orange, gold}, 0.15, 9});
    river(on, 170, 204, dusk);
    pen.rect(0, 204, width, 21, ink);
    pen.rect(0, 204, width, 1, slate);
    for (int x = 0; x < width; x += 5) pen.rect(x, 193, 1, 11, ink);
    pen.rect(0, 192, width, 2, ink);
    // Lamps stand 200 apart, as do the tables below, and the railing's step of 5 divides 400. Keep
    // such spacings, or the seam shows when the picture repeats.
    for (int x : {50, 250}) {
        pen.oval(x, 209, 30, 4, umber), pen.oval(x, 209, 17, 2.4, walnut);
        streetLamp(pen.at(x, 208, 0.75), ink);
    }
    for (int x : {150, 350}) table(pen.at(x, 210, 0.7), 40, 13, tones::iron);
    sittingCat(pen.at(112, 192, 0.7), ink);
    return on;
}

static void arena(const Pen& pen) {
    within(pen, box(-62, -60, 124, 34), [](const Pen& dome) {
        dome.ball(0, -24, 58, 28, tones::steel);
        // Rings of equal height and different width around one centre look like the ribs of a
        // dome. The clip at -26 removes the lower halves.
        for (int rib : {14, 32, 47}) dome.ring(0, -24, rib, 28, slate);
    });
    pen.rect(-62, -27, 124, 27, plum);
    pen.slab(-65, -29, 130, 4, tones::brass);
    for (int x = -58; x < 58; x += 12)
        pen.shape(arch(x, -21, 8, 21), orange), pen.shape(arch(x + 2, -17, 4, 17), lemon);
    for (int x = -63; x < 65; x += 4) pen.rect(x, -28, 1, 1, white);
    pen.rect(0, -62, 1, 11, fog);
    pen.star(0.5, -66, 7, gold);
}

static void hoarding(const Pen& pen) {  // tonight's two, from the middle of its foot
    pen.slab(-27, -58, 54, 36, tones::iron);
    for (int x : {-19, 17}) pen.rect(x, -22, 2, 22, ink);
    within(pen, box(-25, -56, 50, 32), [](const Pen& bill) {
        bill.rect(-25, -56, 50, 32, navy);
        bill.shape({{-25, -56}, {4, -56}, {-4, -24}, {-25, -24}}, maroon);
        boxerInGuard(bill.at(-16, -22, 0.68), tones::fairSkin, tones::red);
        boxerInGuard(bill.at(16, -22, 0.68).flipped(), tones::darkSkin, tones::blue);
    });
}

Image fightNight() {
    constexpr int farBank = 138, quay = 164;
    Image on(width, height);
    const Pen pen{on};
    skyBands(on, 0, farBank, {night, night, abyss, abyss, navy, navy, violet});
    stars(on, 90, 90);
    moon(pen.at(376, 62), 10);
    cloud(pen.at(360, 74), 64, dusk, slate);
    // The beams spread from 46, 120, where the arena will stand, and are painted before the
    // skylines so that the buildings cover their lower ends.
    for (int lean : {-30, 10, 64}) pen.relight({{46, 120}, {36 + lean, 0}, {58 + lean, 0}}, 1);
    skyline(on, {farBank, 24, 70, dusk, slate, {slate, steel}, 0.3, 14});
    skyline(on, {farBank, 10, 50, night, dusk, {amber, orange, amber, blue}, 0.22, 31});
    arena(pen.at(46, farBank, 0.66));
    // Its foot is 8 below the far bank; river() then paints over everything from 2 below the bank,
    // so the posts seem to end at the water.
    hoarding(pen.at(368, farBank + 8, 0.9));
    pen.rect(0, farBank, width, 2, ink);
    river(on, farBank + 2, quay, night);
    // With steps of 8, every third lamp divides by 3 and is scarlet: 3, 27, 51. Painted after
    // river(), they are not mirrored.
    for (int x = 3; x < width; x += 8) pen.rect(x, farBank, 2, 1, x % 3 ? gold : scarlet);
    // Rows of paving grow by one pixel each, starting at 164, 168, 173, 179, which brings the
    // ground nearer. Odd rows begin at -10 to stagger the slabs, and one pixel is left dark as the
    // joint.
    for (int y = quay, deep = 4, row = 0; y < height; y += deep++, ++row) {
        pen.rect(0, y, width, deep, night);
        for (int x = row % 2 * -10; x < width; x += 20)
            pen.rect(x, y, 19, deep - 1, row < 4 ? slate : dusk);
    }
    pen.rect(0, quay, width, 1, steel);
    for (int x = 20; x < width; x += 40) {
        pen.curve({{x, quay - 9}, {x + 20, quay + 2}, {x + 40, quay - 9}}, ink);
        pen.limb({x, quay - 9, 2}, {x, quay + 1, 2}, tones::iron);
    }
    // The last chain starts at 380 and runs out of the picture at 400, in mid-swing. This is the
    // same chain 400 further left, which supplies its other half.
    pen.curve({{-20, quay - 9}, {0, quay + 2}, {20, quay - 9}}, ink);
    return on;
}

void drawStreets(const Shelf& shelf) {
    shelf.put("sHubIntroBG", firstMorning().enlarged(2));
    shelf.put("sDayAdvanceBG", betweenDays().enlarged(2));
    shelf.put("sCityBG", fightNight().enlarged(2));
}

}  // namespace career
