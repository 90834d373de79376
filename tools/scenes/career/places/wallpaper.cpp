// The wallpaper of the old computer: where he would rather be.

#include "../../props.h"
#include "../families.h"
#include "../kit/furniture.h"
#include "../kit/lighting.h"

namespace career {
using namespace pal;

// Paints a seaside picture of 400 by 225 pixels that goes on the shelf enlarged by two.
// wallpaper() lays down the sky, the clouds on the horizon, the sea and its waves, and then sets
// the boat and the island on the water. The island in turn places its palms, whose crowns sit
// where the given lean and height end. Far things come first, since each later one covers what
// lies behind.
static void palmTree(const Pen& pen, double lean, double high) {
    const Points trunk = rounded({{0, 0}, {lean * 0.1, -high * 0.55}, {lean, -high}}, false);
    for (std::size_t i = 0; i + 1 < trunk.size(); ++i)
        pen.limb({trunk[i].x, trunk[i].y, 3.8 - i * 0.07},
                 {trunk[i + 1].x, trunk[i + 1].y, 3.2 - i * 0.07}, tones::leather);
    constexpr Point tips[] = {{-26, -12}, {24, -14}, {-38, 8}, {38, 6},
                              {-4, -22},  {-24, 20}, {25, 20}};
    const Pen crown = pen.at(lean, -high);
    for (const Point& tip : tips) {
        // The middle point is lifted, so the leaf rises before it droops: for the tip -38, 8 it
        // lies at -19, -10.8.
        const Points rib = rounded({{0, 0}, {tip.x * 0.5, tip.y * 0.4 - 14}, tip}, false);
        for (std::size_t i = 2; i < rib.size(); ++i)
            crown.line({rib[i], {rib[i].x + tip.x * 0.06, rib[i].y + 4 + i % 3 * 2}},
                       i % 3 ? moss : green, 2);
        crown.line(rib, tip.x < 0 ? lime : green, 2);
    }
    for (int x : {-3, 3}) crown.ball(x, 4, 3, 3, stuff::darkWood);
}

static void island(const Pen& pen) {
    pen.oval(0, 6, 112, 19, azure);
    pen.oval(0, 4, 92, 13, pal::sky);
    pen.ring(0, 4, 78, 11, white);
    pen.oval(0, 2, 72, 10, sand);
    pen.oval(-3, -1, 66, 9, canvas);
    pen.oval(-8, -3, 46, 5, cream);
    // foliage() is given the image instead of a pen, so the point is converted first; with the
    // island at 312, 160 it becomes 356, 151.
    foliage(pen.on, pen.placed(Point{44, -9}), 20, 9, tones::leaves, 3);
    palmTree(pen.at(40, -3), 8, 62);
    palmTree(pen.at(22, -1), -44, 84);
    pen.shadow(-13, 0, 12, 2);
    // Hangs just under the crown of the second palm, which ends at 22 - 44 = -22, -85. A change to
    // that palm's lean or height has to be followed here.
    heavyBag(pen.at(-16, -76, 0.62), tones::red, 36);
    pen.line({{-58, 0}, {-50, -14}}, walnut, 2);  // a deck chair
    pen.line({{-60, -16}, {-50, -5}, {-38, -5}, {-36, 0}}, walnut, 2);
    pen.line({{-59, -17}, {-50, -7}, {-39, -7}}, scarlet, 2);
}

static void sailingBoat(const Pen& pen) {
    pen.shape({{0, -22}, {0, -4}, {-12, -4}}, white);
    pen.shape({{2, -18}, {10, -4}, {2, -4}}, pal::salmon);
    pen.shape({{-12, -2}, {12, -2}, {8, 2}, {-9, 2}}, maroon);
    for (int y : {4, 6}) pen.rect(-14 + y, y, 24 - y * 2, 1, pal::sky);
}

static void heapedCloud(const Pen& pen) {
    constexpr Disc puffs[] = {{-34, -2, 9}, {-19, -8, 13}, {0, -14, 17}, {20, -6, 12}, {36, -1, 9}};
    within(pen, box(-50, -40, 100, 40), [&](const Pen& sky) {
        for (const Disc& puff : puffs) sky.oval(puff.x, puff.y, puff.r, puff.r, white);
        // A second loop, because within one loop the white of the next puff would cover the shade
        // of the last. The clip at 0 gives the cloud a flat foot for the horizon.
        for (const Disc& puff : puffs) sky.oval(puff.x + 3, puff.y + 7, puff.r, puff.r * 0.8, ice);
    });
}

Image wallpaper() {
    constexpr int horizon = 132;
    Image on(400, 225);
    const Pen pen{on};
    skyBands(on, 0, horizon, {navy, navy, blue, blue, blue, azure, azure, pal::sky});
    heapedCloud(pen.at(22, horizon, 0.9));
    heapedCloud(pen.at(190, horizon, 0.7).flipped());
    heapedCloud(pen.at(372, horizon, 0.8));
    cloud(pen.at(180, 74), 70, pal::sky, azure);
    cloud(pen.at(40, 62), 50, azure, azure);
    skyBands(on, horizon, 225, {navy, blue, blue, blue, navy, navy});
    Dice dice(6);
    for (int wave = 0; wave < 170; ++wave) {
        // The farthest value, 91, lands on row 224, the last of the picture. Waves grow from 2 to
        // 12 pixels as they come nearer, and each brightens the colour found at its left end.
        const int down = dice.below(92), x = dice.below(400);
        pen.rect(x, horizon + 1 + down, 2 + down / 9, 1, relit(on.at(x, horizon + 1 + down), 1));
    }
    for (const Point& at : Points{{216, 92}, {228, 86}, {206, 84}})
        pen.at(at.x, at.y).line({{-4, -1}, {-2, -2}, {0, 0}, {2, -2}, {4, -1}}, white);
    sailingBoat(pen.at(158, 146));
    island(pen.at(312, 160));
    pen.shape({{176, 190}, {181, 179}, {187, 176}, {186, 190}}, mist);  // even here, a challenger
    pen.rect(172, 190, 26, 1, ice);
    return on;
}

void drawWallpaper(const Shelf& shelf) { shelf.put("sComputerBG", wallpaper().enlarged(2)); }

}  // namespace career
