// Cursors, frames that move, the game's name and its sign.

#include <cmath>

#include "../drawings.h"
#include "../families.h"
#include "../lettering.h"
#include "../shapes.h"

using namespace pal;

// It points at the chosen row, and jabs.
static void glove(Image& on, int frame) {
    constexpr int reach[] = {0, 1, 3, 2};
    const int x = reach[frame];
    limb(on, {4.5 + x, 13, 3.8}, {9 + x, 13, 4.2}, {steel, fog, chalk, white, white});
    on.rect(6 + x, 8, 1, 10, red);
    limb(on, {12.5 + x, 12.5, 6}, {17.5 + x, 11.5, 7}, tones::red);
    limb(on, {11.5 + x, 7, 2.6}, {17 + x, 5.8, 2.9}, tones::red);
    for (int i = 11; i < 21; ++i) on.set(i + x, i < 18 ? 9 : 8, oxblood);
    on.rect(16 + x, 13, 6, 1, maroon);
    outline(on, ink);
}

// In greys: the game tints it, and writes the beat over it.
static void heart(Image& on, int) {
    for (int y = 0; y < 26; ++y)
        for (int x = 0; x < 28; ++x) {
            const double u = (x + 0.5 - 14) / 10.4, v = (12 - y) / 9.9;
            const double edge = std::pow(u * u + v * v - 1, 3) - u * u * v * v * v;
            if (edge > 0) continue;
            const double lit = 0.56 - 0.36 * u + 0.34 * v;
            on.set(x, y,
                   lit > 1.02   ? white
                   : lit > 0.72 ? chalk
                   : lit > 0.4  ? fog
                   : lit > 0.14 ? mist
                                : steel);
        }
    on.rect(7, 5, 4, 1, white);
    on.rect(6, 6, 2, 3, white);
    outline(on, ink);
}

// The wipe: white squares that grow until they close the picture. The game tints them.
static void wipeSquare(Image& on, int frame) {
    const int half = frame + 1;
    on.rect(16 - half, 16 - half, 2 * half, 2 * half, 0xFFFFFF);
}

// A ring with a spot in it, flat on the canvas. The game tints it.
static void floorMarker(Image& on, int) {
    const auto inside = [](int x, int y, double wide, double high) {
        return std::hypot((x - 15.5) / wide, (y - 4.5) / high) <= 1;
    };
    for (int y = 0; y < 10; ++y)
        for (int x = 0; x < 32; ++x)
            if ((inside(x, y, 16, 5) && !inside(x, y, 12, 3.2)) || inside(x, y, 7, 2))
                on.rect(x, y, 1, 1, 0xFFFFFF);
}

// It runs round the chosen thing of a shop.
static void marker(Image& on, int frame) {
    const int in = frame == 1 || frame == 3 ? 1 : frame == 2 ? 2 : 0;
    for (int x : {0, 1})
        for (int y : {0, 1}) {
            const int left = x ? 64 - in - 18 : in, top = y ? 64 - in - 18 : in;
            const auto bar = [&](int grow, Colour c) {
                on.rect(left - grow, (y ? top + 14 : top) - grow, 18 + 2 * grow, 4 + 2 * grow, c);
                on.rect((x ? left + 14 : left) - grow, top - grow, 4 + 2 * grow, 18 + 2 * grow, c);
            };
            bar(0, ink);
            on.rect(left + 1, (y ? top + 15 : top + 1), 16, 2, gold);
            on.rect((x ? left + 15 : left + 1), top + 1, 2, 16, gold);
            on.rect(left + 1, (y ? top + 15 : top + 1), 16, 1, lemon);
        }
}

// Under an editor's row: a stroke of the brush that runs dry, and a fuller one for the chosen row.
static void underLine(Image& on, int frame) {
    const Colour paint(0xFFFFFF, frame == 0 ? 110 : 150);
    on.rect(0, 15, 42, 1, paint);
    on.rect(0, 14, frame == 0 ? 24 : 36, 1, paint);
}

// "Again and again", in no language and no direction: a finger that hammers, in a burst.
static void mash(Image& on, int frame) {
    const bool down = frame >= 2;
    for (int y = 0; y < 32; ++y)
        for (int x = 0; x < 40; ++x) {
            const double u = (x - 19.5) / 19, v = (y - 15.5) / 15, far = std::hypot(u, v);
            const double spike = std::abs(std::fmod(std::atan2(v, u) / M_PI * 5 + 10, 1) * 2 - 1);
            const double edge = 0.68 + 0.3 * spike;
            if (far < edge) on.set(x, y, far < edge - 0.14 ? red : gold);
        }
    Image hand(40, 32);
    const int y = down ? 7 : 8;
    hand.rect(17, y, 3, 9, white);  // the finger
    hand.rect(17, y + 7, 10, 8, white);
    hand.rect(21, y + 6, 2, 1, white);
    hand.rect(24, y + 6, 2, 1, white);
    hand.rect(14, y + 9, 3, 4, chalk);  // the thumb
    hand.rect(17, y + 13, 10, 2, fog);
    for (int x : {20, 23}) hand.rect(x, y + 7, 1, 3, mist);
    hand.rect(18, y + 15, 8, 2, azure);
    outline(hand, ink);
    on.draw(hand, 0, 0);
    for (int side : {-1, 1}) {  // it has just come down
        on.rect(17 + 5 * side, 9, 3, 1, lemon);
        on.rect(17 + 5 * side, 12, 2, 1, lemon);
    }
    outline(on, ink);
}

static void taskbar(Image& on, int) {
    on.rect(0, 0, 16, 28, Colour(ink, 224));
    on.rect(0, 0, 16, 1, steel);
    on.rect(0, 1, 16, 1, night);
}

// The sign of the house between wreaths of rope.
static void ornament(Image& on, int side) {
    for (int n = 0; n < 130; ++n) {
        const double a = 1.7 + n * 0.022, x = 46 + std::cos(a) * 38, y = 30 + std::sin(a) * 27;
        on.rect(int(x), int(y), 3, 3, n % 8 < 4 ? gold : amber);
        on.set(int(x), int(y), n % 8 < 4 ? lemon : orange);
    }
    on.draw(emblem(gold, 34), 25, 13);
    outline(on, ink);
    if (side) on = on.mirrored();
}

static void ornamentOnTop(Image& on, int) {
    for (int side : {-1, 1})
        for (int k = 0; k < 4; ++k) {
            const double x = 64 + side * (18 + k * 11);
            on.polygon({{x, 15 - k * 0.5}, {x + side * 10, 17}, {x, 20 + k * 0.5}},
                       k % 2 ? amber : gold);
        }
    on.ellipse(64, 12, 12, 12, ink);
    on.ellipse(64, 12, 11, 11, gold);
    on.ellipse(64, 12, 9, 9, maroon);
    star(on, 64, 12.6, 8, 1, lemon);
    outline(on, ink);
}

void drawMarks(const Shelf& shelf) {
    shelf.put("sGlove", 28, 22, 4, glove);
    shelf.put("sHeart", 28, 26, 1, heart);
    shelf.put("sTransSquare", 32, 32, 16, wipeSquare);
    shelf.put("sBoxHiIndicator", 64, 64, 4, marker);
    shelf.put("sUnderGloveLine", 44, 16, 2, underLine);
    shelf.put("sTutorialMarker", 32, 10, 1, floorMarker);
    shelf.put("sMASH", 40, 32, 4, mash);
    shelf.put("sTaskbar", 16, 28, 1, taskbar);
    shelf.put("sLogoLeft", 60, 60, 1, [](Image& on, int) { ornament(on, 0); });
    shelf.put("sLogoRight", 60, 60, 1, [](Image& on, int) { ornament(on, 1); });
    shelf.put("sLogoTop", 128, 24, 1, ornamentOnTop);
    shelf.put("sLogo2", emblem(white, 120));
    shelf.put("sThuddersTitleTest", wordmark());
    shelf.put("sBoxerShadow", 36, 8, 1, [](Image& on, int) { on.ellipse(18, 4, 18, 4, 0xFFFFFF); });
}
