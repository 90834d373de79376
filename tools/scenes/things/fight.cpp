// What every fight needs beside boxers and arena: light, sparks, an uninvited guest, and the shapes
// that rules feel and nobody sees.

#include <cmath>

#include "../families.h"
#include "../shapes.h"
#include "data/ring.h"

using namespace pal;

// ---- Light ----

// The beam of a coloured lamp, from the top of the picture downwards.
static void lampBeam(Image& on, int colour) {
    constexpr Colour colours[][3] = {
        {azure, pal::sky, ice}, {magenta, pink, salmon}, {orange, gold, lemon}};
    const auto& c = colours[colour];
    for (int y = 6; y < 160; ++y) {
        const double t = (y - 6) / 154.0;
        for (int k = 0; k < 3; ++k) {
            const double half = (4 + 58 * t) * (1 - 0.3 * k);
            const int opacity = int((30 + 16 * k) * (1 - t) * 1.2);
            on.rect(int(80 - half), y, int(2 * half), 1, Colour(c[std::size_t(k)], opacity));
        }
    }
    on.ellipse(80, 7, 14, 7, Colour(c[1], 90));
    on.ellipse(80, 7, 8, 4, Colour(c[2], 200));
    on.rect(76, 5, 8, 3, white);
}

// Dark rows and corners round a bright ring, in steps.
static void lightMask(Image& on) {
    for (int y = 0; y < on.height; ++y)
        for (int x = 0; x < on.width; ++x) {
            const double d = std::hypot((x - ring::centreX) / 300.0, (y - 262) / 190.0);
            const int step = d < 0.62 ? 0 : d < 0.76 ? 1 : d < 0.9 ? 2 : d < 1.05 ? 3 : 4;
            if (step) on.set(x, y, Colour(ink, step * 22));
        }
}

// A star of light, added to what is there.
static void photoFlash(Image& on, int) {
    on.ellipse(32, 32, 20, 20, Colour(azure, 60));
    on.ellipse(32, 32, 14, 14, Colour(pal::sky, 110));
    for (int k = 0; k < 8; ++k) {
        const double a = k * 0.7854, reach = k % 2 ? 19 : 31, wide = k % 2 ? 2 : 3.4;
        on.polygon({{32 + std::cos(a) * reach, 32 + std::sin(a) * reach},
                    {32 - std::sin(a) * wide, 32 + std::cos(a) * wide},
                    {32 + std::sin(a) * wide, 32 - std::cos(a) * wide}},
                   ice);
    }
    on.ellipse(32, 32, 8, 8, white);
}

// ---- Where a punch meets ----

// The middle of each picture is the glove. It comes from the left, and the face that it meets lies
// up to the right: both stay free, so that they are seen while the world stands still.
struct Ray {
    double angle, share;  // of the longest
};
static void rays(Image& on, const std::vector<Ray>& all, double from, double to, Colour core,
                 Colour edge, bool thick = true) {
    const double x = on.width / 2.0, y = on.height / 2.0;
    for (const auto& [angle, share] : all) {
        const double a = angle * 0.0174533, last = from + (to - from) * share;
        const auto line = [&](double first, double last, int aside, Colour c) {
            on.line(x + std::cos(a) * first + aside, y - std::sin(a) * first,
                    x + std::cos(a) * last + aside, y - std::sin(a) * last, c);
        };
        if (thick) line(from, (from + last) / 2, 1, edge);
        line(from, last, 0, edge);
        line(from, from + (last - from) * 0.7, 0, core);
    }
}

static void cutOut(Image& on, Point middle, double rx, double ry) {
    on.change([&](int x, int y, Colour c) {
        return std::hypot((x + 0.5 - middle.x) / rx, (y + 0.5 - middle.y) / ry) < 1 ? Colour() : c;
    });
}

// A jab: a tick at the glove.
static void tick(Image& on, int frame) {
    const std::vector<Ray> three = {{92, 0.8}, {127, 1}, {162, 0.8}};
    if (frame == 0) rays(on, three, 6, 12, white, ice, true);
    if (frame == 1) rays(on, three, 9, 13, white, fog, false);
    if (frame == 2) rays(on, three, 13, 14, fog, mist, false);
}

// Any other punch: it opens above and below the glove.
static void impact(Image& on, int frame) {
    const std::vector<Ray> fan = {{82, 0.6},  {108, 1},   {136, 0.8},
                                  {164, 0.5}, {228, 0.7}, {262, 0.9}};
    constexpr struct {
        double from, to;
        Colour core, edge;
    } stages[] = {{6, 15, white, lemon},
                  {8, 16, lemon, gold},
                  {11, 16, gold, orange},
                  {13, 16, orange, amber}};
    if (frame > 3) return;
    const auto& [from, to, core, edge] = stages[frame];
    rays(on, fan, from, to, core, edge, frame < 2);
}

// A blow that may end it: a great star behind both, white at its heart, that bursts.
static void greatStar(Image& on, int frame) {
    constexpr double reach[] = {1, 0.74, 0.92, 0.72, 0.98, 0.66, 0.72, 0.62, 0.8, 0.74, 0.94, 0.7};
    const auto star = [&](double size, double waist, Colour c) {
        std::vector<Point> corners;
        for (int k = 0; k < 24; ++k) {
            const double out = size * (k % 2 ? waist : reach[k / 2]), a = (k * 15 + 8) * 0.0174533;
            corners.push_back({34 + std::cos(a) * out, 31 - std::sin(a) * out});
        }
        on.polygon(corners, c);
    };
    if (frame == 0) {
        star(22, 0.48, orange);
        star(19, 0.5, lemon);
        star(14.5, 0.58, white);
    } else if (frame == 1) {
        star(27, 0.44, orange);
        star(24, 0.44, lemon);
        cutOut(on, {34, 31}, 14, 14);
    } else {
        const double from = 15 + 4 * frame;
        std::vector<Ray> shards;
        for (int k = 0; k < 12; ++k)
            if (k != 5 && k != 6)
                shards.push_back({8 + k * 30.0, k % 2 ? 0.7 : 1});  // his own face
        rays(on, shards, from, frame == 4 ? from + 1 : 30, frame == 2 ? lemon : gold, orange,
             frame == 2);
    }
    cutOut(on, {32, 32}, 5.5, 5.5);
    cutOut(on, {39, 27}, 7.5, 8.5);
}

// A guard: a little dust, squeezed out between it and the fist, and nothing that shines. From the
// second picture on the fist drives the guard back, and the dust stays with it.
static void puff(Image& on, int frame) {
    constexpr struct {
        double ahead, out, size;
        Colour colour;
    } stages[] = {{2, 6, 2.1, fog}, {7, 7.5, 1.8, fog}, {7, 9, 1.2, mist}, {6, 10, 0.7, steel}};
    const auto& [ahead, out, size, colour] = stages[frame];
    for (const double angle : {70, 108, 145, 255, 288}) {
        const double a = angle * 0.0174533;
        on.ellipse(16 + ahead + std::cos(a) * out, 16 - std::sin(a) * out, size, size, colour);
    }
}

// ---- People ----

// Somebody from the press behind the ring: one eye at his camera, the other shut, a hand at its
// side and one under the lens. The game mirrors some, so the light comes from above.
static void press(Image& on, const Tones& skin, const Tones& hair, const Tones& jacket, bool stoops,
                  bool blinks) {
    const int y = stoops ? 3 : 0;
    const Light above = {0.1, -0.9, 0.5};
    for (int side : {-1, 1})
        limb(on, {12 + side * 3.0, 32, 3}, {12 + side * 3.4, 46, 2.6},
             {ink, ink, night, dusk, dusk}, above);
    limb(on, {13, 20 + y, 5.4}, {12, 30, 5}, jacket, above);
    ball(on, {15, 10 + y}, 5, 5.6, skin, {0.1, -0.4, 0.9});
    ball(on, {15, 6 + y}, 5.3, 3, hair, above);
    on.rect(16, 9 + y, 2, 1, skin[0]);
    on.rect(14, 13 + y, 3, 1, skin[0]);

    limb(on, {19, 20 + y, 2.4}, {18, 24 + y, 2.2}, jacket, above);
    limb(on, {18, 24 + y, 2.2}, {10, 17 + y, 1.8}, jacket, above);
    limb(on, {8, 20 + y, 2.4}, {3.5, 22 + y, 2.2}, jacket, above);
    limb(on, {3.5, 22 + y, 2.2}, {3.5, 14 + y, 1.8}, jacket, above);

    on.rect(3, 7 + y, 10, 7, ink);  // the camera
    on.rect(3, 7 + y, 10, 1, steel);
    on.ellipse(8, 11 + y, 3, 3, mist);
    on.ellipse(8, 11 + y, 2, 2, abyss);
    on.rect(7, 10 + y, 1, 1, ice);
    on.rect(5, 4 + y, 6, 3, slate);  // its flash
    on.rect(6, 4 + y, 4, 2, chalk);
    if (blinks) on.rect(4, 9 + y, 1, 1, scarlet);
    on.rect(2, 9 + y, 2, 5, skin[3]);
    on.rect(6, 14 + y, 5, 2, skin[3]);
}

static void flyer(Image& on, double x, double y, double swing) {
    limb(on, {x, y, 4}, {x + swing, y + 12, 3.6}, {oxblood, rust, orange, gold, lemon});  // overall
    limb(on, {x - 1 + swing, y + 13, 2.4}, {x + 3 + swing * 2, y + 20, 2}, tones::iron);
    limb(on, {x + 1 + swing, y + 13, 2.4}, {x + 7 + swing * 2, y + 18, 2}, tones::iron);
    ball(on, {x + 1, y - 7}, 4.4, 4.6, tones::chalk);  // helmet
    on.rect(int(x + 1), int(y - 8), 4, 3, azure);
    limb(on, {x + 2, y, 1.8}, {x + 6, y - 8, 1.6},
         {rust, amber, orange, gold, lemon});  // hands at the lines
}

static void wing(Image& on, double x, double y, double wide, double bend) {
    for (int k = 0; k < 9; ++k) {
        const double a0 = (k - 4.5) / 4.5, a1 = (k - 3.5) / 4.5;
        const auto at = [&](double a, double down) {
            return Point(x + a * wide, y + a * a * bend + down);
        };
        const Tones& t = k % 2 ? tones::chalk : tones::red;
        on.polygon({at(a0, 0), at((a0 + a1) / 2, -3), at(a1, 0), at(a1, 11), at((a0 + a1) / 2, 13),
                    at(a0, 11)},
                   t[2]);
        on.polygon({at(a0, 0), at((a0 + a1) / 2, -3), at(a1, 0), at(a1, 3), at(a0, 3)}, t[4]);
        on.line(at(a0, 11).x, at(a0, 11).y, at(a1, 11).x, at(a1, 11).y, t[1]);
    }
}

// A man with a motor on his back, under a wing, who didn't pay.
static void fanmanFlies(Image& on, int frame) {
    const double swing = frame % 2 ? 1 : 0;
    wing(on, 48, 16, 44, 15);
    for (int k = 0; k < 7; ++k)
        on.line(8 + k * 13.4, 28 + std::abs(k - 3) * 1.4, 46 + k * 0.6, 92, k % 2 ? mist : fog);
    on.ellipse(39, 100, 11, 14, slate);
    on.ellipse(39, 100, 9, 12, night);
    for (int k = 0; k < 2; ++k) {
        const double a = frame * 0.7854 + k * 1.5708;
        on.line(39 - std::cos(a) * 8, 100 - std::sin(a) * 11, 39 + std::cos(a) * 8,
                100 + std::sin(a) * 11, frame % 2 ? mist : steel, 2);
    }
    on.ellipse(39, 100, 2, 2, scarlet);
    flyer(on, 47, 98, swing);
}

static void fanmanCrashes(Image& on, int frame) {
    const double t = std::min(1.0, frame / 5.0), down = 40 * t;
    if (frame < 4) {
        wing(on, 48 + frame * 2, 16 + down * 1.2, 44 - frame * 7, 15 + frame * 5);
        for (int k = 0; k < 5; ++k) on.line(18 + k * 15, 34 + down, 47, 94 + frame * 4, mist);
        flyer(on, 47, 98 + frame * 4, frame % 2 ? 3 : -2);
        return;
    }
    // Cloth over everything; one boot and one hand say where he is.
    const int heave = frame == 7 ? 0 : frame % 2;
    limb(on, {30, 113, 3}, {18, 110, 2.4}, {rust, amber, orange, gold, lemon});
    ball(on, {15, 109}, 3, 3, tones::chalk);
    for (int k = 0; k < 7; ++k) {
        const Tones& c = k % 2 ? tones::chalk : tones::red;
        on.polygon({{20 + k * 9, 120},
                    {24 + k * 8, 105 - 5 * std::sin(k * 0.6) - heave},
                    {33 + k * 8, 104 - 6 * std::sin(k * 0.6 + 0.4) - heave},
                    {30 + k * 9, 121}},
                   c[2]);
        on.line(24 + k * 8, 105 - 5 * std::sin(k * 0.6) - heave, 33 + k * 8,
                104 - 6 * std::sin(k * 0.6 + 0.4) - heave, c[4], 2);
    }
    limb(on, {74, 115, 2.6}, {84, 108, 2.4}, tones::iron);
    on.rect(82, 102, 6, 5, night);
    on.rect(82, 102, 6, 1, steel);
    on.ellipse(46, 100 - heave, 8, 8, slate);
    on.ellipse(46, 100 - heave, 6, 6, night);
    on.line(41, 97 - heave, 51, 103 - heave, steel, 2);
    for (int k = 0; k < 4; ++k) on.line(22 + k * 16, 119, 30 + k * 14, 110, fog);
}

// ---- What rules feel ----

void drawFightThings(const Shelf& shelf) {
    shelf.put("sCol", 160, 160, 3, lampBeam);
    shelf.put("sLightMask", 656, 480, 1, [](Image& on, int) { lightMask(on); });
    shelf.put("sPhotoFlash", 64, 64, 1, photoFlash);
    shelf.put("sAttackFXJab", 32, 32, 5, tick);
    shelf.put("sAttackFX", 32, 32, 5, impact);
    shelf.put("sAttackFXHeavy", 64, 64, 5, greatStar);
    shelf.put("sBlockFX", 32, 32, 4, puff);
    shelf.put("sCrowd1", 24, 48, 4, [](Image& on, int frame) {
        press(on, tones::darkSkin, {ink, ink, night, dusk, slate}, tones::iron, false, frame == 3);
    });
    shelf.put("sCrowd2", 24, 48, 4, [](Image& on, int frame) {
        press(on, tones::fairSkin, {soot, umber, walnut, leather, leather},
              {ink, abyss, navy, navy, blue}, true, frame == 1);
    });
    shelf.put("sFanmanFly", 96, 128, 4, fanmanFlies);
    shelf.put("sFanmanCrash", 96, 128, 8, fanmanCrashes);

    const auto solid = [&](const char* name, int width, int height, int frames = 1) {
        shelf.put(name, width, height, frames,
                  [=](Image& on, int) { on.rect(0, 0, width, height, white); });
    };
    solid("sBoxerMask", 24, 52);
    solid("sBoxerMaskKneeling", 24, 38);
    solid("maskDuck", 24, 42);
    solid("sBoxerPlantLeanMask", 24, 52);
    solid("sBoxerPlantLeanMaskLeft", 24, 52);
    solid("sHitbox", 2, 2, 2);
    solid("sSolid", 16, 16);
    solid("sMatt", ring::mat.width(), ring::mat.height());
    solid("sCentre", 2, 2);
}
