// Fishing: a mountain lake at sunrise, in layers from the sky to the reeds. The water is light, so
// that the shadows of fish show in it, and the shore dark, so that the line and the prompts do.

#include <cmath>

#include "../../props.h"
#include "../families.h"
#include "../kit/furniture.h"
#include "../kit/lighting.h"
#include "../kit/outdoors.h"

namespace career {
using namespace pal;

// Rows counted from the top: the land stands on shore, and water fills the rows from there to
// height. waterLine limits the reflections, whose last row is 297.
constexpr int height = 360, shore = 266, waterLine = 300;

// ---- Above the water ----

static Image morningSky() {
    Image on(680, height);
    const Pen pen{on};
    skyBands(on, 0, shore,
             {navy, navy, navy, blue, blue, blue, azure, azure, pal::sky, pal::sky, ice, cream,
              peach, pal::salmon, pal::salmon, coral});
    // Each smaller disc covers the middle of the one before, so the order has to stay from large
    // to small.
    pen.oval(118, 206, 30, 30, cream);
    pen.oval(118, 206, 19, 19, lemon);
    pen.oval(118, 206, 16, 16, white);
    for (const Disc& heap : {Disc{60, 150, 90}, {280, 128, 120}, {470, 160, 80}, {610, 132, 100}})
        cumulus(pen.at(heap.x, heap.y), heap.r, white, peach);
    for (int x : {150, 380, 560}) cloud(pen.at(x, 176 + x % 9), 70, white, peach);
    return on;
}

// The moon is cut rather than drawn: a disc of ice, then a second disc 3 to the right and 3 up is
// emptied, which leaves a crescent at the lower left. The cut empties whatever it meets, but the
// stars stay above row 96 and it begins below row 98.
static Image lastStars() {
    Image on(680, height);
    const Pen pen{on};
    stars(on, 96, 70);
    pen.oval(430, 108, 7, 7, ice);
    on.change(
        [](int x, int y, Colour c) { return std::hypot(x - 433, y - 105) < 6.5 ? Colour() : c; });
    // A wedge pointing left: its tip is at 190, 146 and its arms end at 208, 134 and 220, 158.
    for (int i = -3; i < 4; ++i)
        flyingBird(pen.at(190 + std::abs(i) * 8 + i * 2, 146 + i * 4), navy);
    return on;
}

static Image farMountains() {
    Image on(750, height);
    for (const Point& summit : Points{{20, 186}, {190, 190}, {400, 172}, {520, 184}, {730, 176}})
        mountain(on, summit, shore, 16, {fog, mist, cream, fog});
    // Painted second, so these stand before the pale range. The figure after shore grows with the
    // summit: 42 for the one at row 142, 13.2 for the one at row 190.
    for (const Point& summit : Points{{262, 166}, {330, 142}, {456, 190}, {620, 150}})
        mountain(on, summit, shore, (212 - summit.y) * 0.6, {mauve, steel, peach, mist});
    return on;
}

static Image morningMist() {
    Image on(820, height);
    Dice dice(3);
    for (int bank = 0; bank < 46; ++bank) {
        const int x = dice.below(on.width), y = dice.range(212, 234), half = dice.range(24, 64);
        // The division is whole, so the upright radius is 2 at row 212, 3 from row 219 and 5 from
        // row 233: lower banks are thicker.
        on.ellipse(x, y, half, 2 + (y - 212) / 7, {peach, 46});
    }
    return on;
}

// Placed by the middle of its foot. The roof reaches 17 to each side and the walls 14, so the
// eaves overhang by 3.
static void boathouse(const Pen& pen) {
    pen.rect(-14, -14, 28, 13, maroon);
    pen.rect(-14, -14, 9, 13, red);
    pen.shape({{-17, -13}, {-9, -23}, {10, -23}, {17, -13}}, dusk);
    pen.line({{-17, -13}, {-9, -23}, {9, -23}}, mist);
    for (int x : {-1, 7}) pen.rect(x, -10, 3, 4, lemon);
    pen.rect(-36, -2, 52, 1, sand);
    for (int x = -35; x < 16; x += 7) pen.rect(x, -1, 1, 3, umber);
}

// The colours here matter to the water too: mirrored() turns navy and slate into its light tone
// and the rest into its dark one, so recolouring the far hills or firs changes their reflection.
static Image woodedShore() {
    Image on(820, height);
    const Pen pen{on};
    hills(on, 236, shore, 11, slate, 5);
    firWood(on, -20, 840, shore - 6, 22, navy, navy);
    // The far firs stand at shore - 6; this strip closes the land beneath them down to the water.
    on.rect(0, shore - 8, on.width, 8, navy);
    for (const auto& [from, to] : {std::pair{-40, 96}, {300, 440}, {560, 860}}) {
        firWood(on, from, to, shore - 4, 56, pine, pine);
        firWood(on, from + 4, to + 10, shore - 2, 36, pine, moss);
        for (int x = from + 40; x < to; x += 23)  // larches
            if (wander(x, 7) > 0) fir(pen.at(x, shore), 24 + x % 9, umber, rust);
        for (int x = from; x < to + 20; x += 13)
            boulder(pen.at(x + 4 * wander(x, 1), shore), 4 + 2 * wander(x, 2), tones::steel);
    }
    boathouse(pen.at(392, shore));
    return on;
}

// ---- The water ----

static Image water() {
    Image on(600, height);
    // The order runs against that of the sky, from salmon at the shore to azure nearby, as a
    // mirror would show it.
    skyBands(
        on, shore, height,
        {pal::salmon, peach, ice, pal::sky, pal::sky, pal::sky, pal::sky, pal::sky, azure, azure});
    return on;
}

// It ends above the boat, where the fish swim.
static Image mirrored(const Image& land, double squeeze, Colour dark, Colour light, int frame) {
    Image on(land.width, height);
    for (int down = 0; down < waterLine - shore - 2; ++down) {
        // 2.094 is a third of a full turn, so three frames close the loop. The swing grows from
        // 0.5 at the shore to about 1.8 in the last row.
        const int sway =
            int(std::lround(std::sin(down * 1.1 + frame * 2.094) * (0.5 + down / 24.0)));
        for (int x = 0; x < on.width; ++x) {
            const Colour c = land.at(x + sway, shore - 1 - int(down * squeeze));
            // Gaps fall on odd rows only. The bar drops from about 1.2 in row 1 to -1.3 in row 31,
            // so the reflection breaks up more the further it is from the shore.
            const bool broken = down % 2 && wander(x / 40.0, down) > 1.3 - down / 12.0;
            if (c.a && !broken) on.set(x, shore + down, c == navy || c == slate ? light : dark);
        }
    }
    return on;
}

// Sets both the length of the growth table and the number of frames shelved, which have to agree.
constexpr int rippleFrames = 6;

// ripple() also takes top as its seed, so two fields with the same top would start from the same
// rolls.
struct Ripples {
    int top, bottom, count, longest;
    Colour colour;
};
// Each ripple grows and shrinks in its own time.
static void ripple(Image& on, const Ripples& field, int frame) {
    constexpr double growth[rippleFrames] = {0.3, 0.7, 1, 0.8, 0.5, 0};
    Dice dice{std::uint32_t(field.top)};
    for (int n = 0; n < field.count; ++n) {
        const int x = dice.below(on.width), y = dice.range(field.top, field.bottom);
        const int length = int(dice.range(4, field.longest) * growth[(frame + n) % rippleFrames]);
        on.rect(x - length / 2, y, length, 1, field.colour);
    }
}

// The clump widens with count, to 31 each side for 24 stems, and stems lean outwards and shorten
// with distance from the middle. The outermost of 24 lose about 22 of their 26 to 58, so a much
// larger count would leave them no height.
static void reeds(const Pen& pen, int count) {
    Dice dice{std::uint32_t(pen.origin.x)};
    for (int n = 0; n < count; ++n) {
        const double x = dice.real(-1.3, 1.3) * count, bend = x / 3 + dice.real(-6, 6);
        const double tall = dice.real(26, 58) - std::abs(x) * 0.7;
        const Pen stem = pen.at(x, 0);
        stem.shape({{-1.5, 0},
                    {bend * 0.3 - 1, -tall * 0.6},
                    {bend, -tall},
                    {bend * 0.3 + 1, -tall * 0.6},
                    {1.5, 0}},
                   n % 3 ? pine : moss);
        if (n % 4 == 0)
            stem.limb({bend * 0.75, 8 - tall, 1.5}, {bend * 0.9, 2 - tall, 1.5}, tones::leather);
    }
}

static void lilyPad(const Pen& pen, bool flowers) {
    pen.oval(1, 1, 8, 2.2, blue);
    pen.oval(0, 0, 8, 2.2, green);
    pen.oval(-2, -0.6, 4, 1, lime);
    if (!flowers) return;
    pen.shape({{-2, 0}, {-4, -4}, {-1, -2}, {0, -6}, {2, -2}, {5, -4}, {3, 0}}, pink);
    pen.rect(0, -2, 1, 2, white);
}

static Image nearBank() {
    Image on(1000, height);
    const Pen pen{on};
    // Pads come first so that the reeds and the boulder stand before them. Both are rooted on the
    // bottom edge of the picture.
    for (int x : {74, 380, 690, 926}) {
        for (int pad = 0; pad < 6; ++pad)
            lilyPad(pen.at(x - 66 + pad * 27, 344 + 8 * wander(pad, x)), pad % 4 == 0);
        reeds(pen.at(x, height), 24);
        boulder(pen.at(x + 24, height), 15, tones::iron);
    }
    return on;
}

// The mountains and woods are kept because each is shelved once as land and then read again for
// its reflection. The lambdas hold them by reference, so they must run before this function
// returns.
void drawLake(const Shelf& shelf) {
    const Image mountains = farMountains(), woods = woodedShore();
    shelf.put("lakeSky", morningSky());
    shelf.put("lakeStars", lastStars());
    shelf.put("lakeFarMountain", mountains);
    shelf.put("lakeHaze", morningMist());
    shelf.put("lakeNearMountain", woods);
    shelf.put("lakeWater", water());
    shelf.put("lakeReflection2", woods.width, height, 3,
              [&](Image& on, int frame) { on = mirrored(woods, 1.7, navy, blue, frame); });
    // At 3.4 the 32 rows reach up to land row 160, so the highest peaks are left out. Both tones
    // are alike, so the navy and slate test makes no difference here.
    shelf.put("lakeReflection1", mountains.width, height, 3, [&](Image& on, int frame) {
        on = mirrored(mountains, 3.4, {azure, 60}, {azure, 60}, frame);
    });
    shelf.put("lakeWaterLinesFar", 750, height, rippleFrames, [](Image& on, int frame) {
        ripple(on, {shore + 1, shore + 3, 40, 30, mist}, frame);
        ripple(on, {shore + 5, shore + 22, 50, 12, azure}, frame);
    });
    shelf.put("lakeWaterLines", 820, height, rippleFrames, [](Image& on, int frame) {
        ripple(on, {291, 312, 90, 20, ice}, frame);
        ripple(on, {286, 294, 140, 30, pal::sky}, frame);
    });
    shelf.put("lakeWaterLinesClose", 1000, height, rippleFrames, [](Image& on, int frame) {
        ripple(on, {316, 356, 70, 30, ice}, frame);
        ripple(on, {322, 344, 150, 44, azure}, frame);
    });
    shelf.put("lakeForeground", nearBank());
}

}  // namespace career
