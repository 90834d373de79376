/*
 * Draws the picture behind the menu: a blurred hall, a camera flash now and then, and two boxers
 * lit in their corners' colours. Movement comes from the game clock alone, and the one alpha fades
 * all three layers together.
 */
#include "frontend/menu_backdrop.h"

#include <cmath>

#include "data/palette.h"
#include "data/pictures/intro.h"
#include "data/pictures/menus.h"
#include "engine/clock.h"
#include "engine/draw.h"
#include "engine/screen.h"
#include "engine/world.h"
#include "frontend/corner_light.h"

static const Placeable<oMenuBackdrop> placeable;

// Backdrops are painted at half of the canvas's density.
constexpr int halfWidth = 400, halfHeight = 225;

namespace {
struct Corner {
    Sprite boxer;
    double x, y;
    CornerLight light;
};
}  // namespace

static constexpr Corner corners[] = {
    {sOverIdle, 54, 282, {pal::oxblood, pal::maroon, pal::red, pal::coral, -1}},
    {sUnderIdle, 306, 286, {pal::abyss, pal::navy, pal::blue, pal::sky, 1, 0.62}},
};

// Somebody in the stands takes a picture.
static void drawFlash(double alpha) {
    constexpr int every = 34;
    // A flash shows in the first 6 of every 34 frames. At frame 70 the number is 2 and the age 2.
    const int number = gameClock.frame / every, age = gameClock.frame % every;
    if (age > 5) return;
    // The place is worked out from the flash's number, so it stays still while the flash lasts and
    // nothing has to be remembered.
    const auto scattered = [number](double seed) {
        const double value = std::sin(number * seed) * 4375.85;
        return value - std::floor(value);
    };
    const double x = 2 * std::floor(scattered(12.99) * halfWidth);
    const double y = 40 + 2 * std::floor(scattered(78.23) * 90);
    const KeepPen kept;
    pen.colour = pal::white;
    pen.alpha = alpha;
    const double size = age < 2 ? 6 : 2;
    draw::fill(rectangle(x - size, y, 2 * size + 2, 2));
    draw::fill(rectangle(x, y - size, 2, 2 * size + 2));
}

void oMenuBackdrop::onDraw() {
    draw::sprite(sMenuBgBlur, 0, 0, 0, {.alpha = alpha});
    drawFlash(alpha);
    const double breath = gameClock.frame * 6 / 60.0;
    for (const Corner& corner : corners) {
        const auto boxer = [&] {
            // Adding x sets the two breathing out of step. The sign of `from` turns them to face
            // each other.
            draw::sprite(corner.boxer, breath + corner.x, corner.x, corner.y,
                         {.xscale = -double(corner.light.from)});
        };
        drawInCornerLight(corner.light, boxer, alpha);
    }
}
