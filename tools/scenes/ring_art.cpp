/*
 * Draws the ring in layers around the boxers. Canvas, skirt and far ropes go straight onto the
 * picture, while the front ropes come back as a layer of their own, to be laid over whoever stands
 * inside. `RingLook` supplies the colours, the sign and the wear, and the constants of the ring
 * give the geometry that all layers share. On the canvas the order of steps matters, because later
 * marks darken the colour they find instead of setting one.
 */
#include "ring_art.h"

#include <algorithm>
#include <cmath>

#include "dice.h"
#include "lettering.h"
#include "place.h"
#include "shapes.h"

using namespace pal;
using namespace ring;

// 0 at the far edge and 1 at the near one. Both sides of the canvas, the sign and the seams take
// their perspective from it.
static double along(double y) { return (y - farY) / (nearY - farY); }
double canvasLeft(double y) { return farLeft + (nearLeft - farLeft) * along(y); }
double canvasRight(double y) { return farRight + (nearRight - farRight) * along(y); }

void drawCanvas(Image& on, const RingLook& look) {
    const auto& tone = look.canvas;
    for (int y = farY; y <= nearY; ++y) {
        const int left = int(std::lround(canvasLeft(y))), right = int(std::lround(canvasRight(y)));
        for (int x = left; x < right; ++x) {
            // The pool of light is an ellipse with radii of 156 and 33, cut into five flat tones.
            // The brightest reaches 0.56 * 156, about 87 pixels, to either side of the lamp's
            // centre.
            const double d = std::hypot((x - look.light.x) / 156, (y - look.light.y) / 33);
            on.set(x, y,
                   d < 0.56  ? tone[4]
                   : d < 0.8 ? tone[3]
                   : d < 1.0 ? tone[2]
                   : d < 1.2 ? tone[1]
                             : tone[0]);
        }
    }
    // Finds the tone by its exact colour. The darkest tone, and colours that aren't in the canvas
    // such as most paint of the sign, come back unchanged.
    const auto darker = [&](Colour c) {
        for (std::size_t i = 1; i < tone.size(); ++i)
            if (c == tone[i]) return tone[i - 1];
        return c;
    };
    // A darker pixel of the tone that is there.
    const auto press = [&](int x, int y) {
        // Keeps a pixel clear of the sides, so callers may run past the canvas. Pressing a pixel
        // twice takes it down two tones, which is how crossing marks grow darker.
        if (on.inside(x, y) && x >= canvasLeft(y) + 1 && x < canvasRight(y) - 1 && y <= nearY &&
            y >= farY)
            on.set(x, y, darker(on.at(x, y)));
    };

    // The sign of the house lies on the floor, pressed flat by the view.
    for (int y = farY; y <= nearY; ++y)
        for (int x = centreX - 80; x < centreX + 80; ++x) {
            // The sign is 0.94 times as wide at the far edge and 1.06 times at the near one, so
            // its half width runs from about 58 to 66. The 80 scanned on each side leave room for
            // that.
            const double wide = 1 + 0.12 * (along(y) - 0.5);
            if (!onSign(look.sign, (x + 0.5 - centreX) / (62 * wide), (y + 0.5 - 283) / 18.5))
                continue;
            // The brightest tone drops by two and the next by one, so both end at `tone[2]` and
            // the paint looks even across the middle of the light.
            const Colour shade = on.at(x, y) == tone[4] ? tone[2] : darker(on.at(x, y));
            on.set(x, y, snapped(mixed(shade, look.colour, look.paint)));
        }

    // Seams where the cloth is laced, and the shade of the far ropes.
    for (int x : {-1, 1})
        for (int y = farY; y <= nearY; ++y) press(int(centreX + x * (62 + 16 * along(y))), y);
    // These two rows are pressed along the full width, on top of whatever the sign and the seams
    // have left there.
    for (int x = farLeft; x < farRight; ++x) {
        press(x, farY + 1);
        press(x, farY + 3);
    }

    Dice dice(5);
    // Each scuff uses the same number of rolls and the seed is fixed, so a more worn ring keeps
    // the marks of a fresher one and adds to them: 0.5 gives the first 30 of the 60 at 1.
    for (int n = 0; n < int(look.worn * 60); ++n) {
        const int y = dice.range(farY + 4, nearY - 2), x = dice.range(farLeft, farRight),
                  w = dice.range(2, 9);
        for (int i = 0; i < w; ++i) press(x + i, y);
        if (n % 4 == 0)
            for (int i = 1; i < w - 1; ++i) press(x + i, y + 1);
    }

    // The coloured triangles in front of both stools.
    const auto corner = [&](double x0, double x1, double x2, const Tones& tones) {
        for (int y = farY; y < farY + 9; ++y)
            for (int x = 0; x < 656; ++x) {
                // The top side runs from x0 to x1, and both ends close in on x2 nine rows down.
                // From 40 wide in the first row it shrinks to about 27 in the fourth. `min` and
                // `max` let the ends come in either order.
                const double t = (y - farY) / 9.0;
                const double a = x0 + (x2 - x0) * t, b = x1 + (x2 - x1) * t;
                if (x >= std::min(a, b) && x < std::max(a, b))
                    on.set(x, y, y < farY + 2 ? tones[1] : tones[2]);
            }
    };
    corner(farLeft, farLeft + 40, canvasLeft(farY + 9), look.left);
    corner(farRight - 40, farRight, canvasRight(farY + 9), look.right);

    for (int y = farY; y <= nearY; ++y) {  // the rope that ties it down
        on.set(int(std::lround(canvasLeft(y))), y, white);
        // The right edge is exclusive when the canvas is filled, hence the 1 taken off to land on
        // its last pixel.
        on.set(int(std::lround(canvasRight(y))) - 1, y, white);
    }
}

void drawSkirt(Image& on, const RingLook& look) {
    const int y = nearY + 1, x0 = nearLeft - 2, x1 = nearRight + 2, height = 32;
    on.rect(x0, y, x1 - x0, 2, white);
    on.rect(x0, y + 2, x1 - x0, 1, mist);
    for (int x = x0; x < x1; ++x) {
        // A fold of two pixels every 19; the three lowest rows take the same colour as a hem.
        const int fold = (x - x0) % 19;
        for (int j = 3; j < height; ++j)
            on.set(x, y + j, fold < 2 || j > height - 4 ? look.fold : look.skirt);
    }
    if (!look.words.empty()) {
        on.rect(x0, y + height - 8, x1 - x0, 1, look.trim);
        // The letters are centred at 110 on a layer 220 wide, which puts their middle on
        // `centreX`. The arrows come afterwards and start 58 from the centre, so a name wider than
        // about 116 would run beneath them.
        Image letters(220, 24);
        drawText(letters, Type::caps, 110, 1, look.words, look.trim, Align::centre);
        on.draw(letters, centreX - 110, y + 2);
        for (int side : {-1, 1})  // arrows that point at the name
            for (int k = 0; k < 7; ++k)
                for (int j = 0; j < 11; ++j) {
                    // The row j = 5 lies nearest to the middle and forms the tip. Seven arrows per
                    // side fade outwards: two in the trim colour, two amber, three in the colour
                    // of the folds.
                    const int x = centreX + side * (58 + k * 12 + std::abs(j - 5));
                    const Colour c = k < 2 ? look.trim : k < 4 ? Colour(amber) : look.fold;
                    on.rect(side < 0 ? x - 2 : x, y + 7 + j, 3, 1, c);
                }
    }
    // Painted last, over folds, hem and trim line, but from the fourth row on, so the white edge
    // runs through.
    for (int side : {0, 1}) {  // the two coloured corners
        const Tones& tones = side ? look.right : look.left;
        const int x = side ? x1 - 18 : x0;
        on.rect(x, y + 3, 18, height - 3, tones[2]);
        on.rect(x, y + 3, 2, height - 3, tones[3]);
        on.rect(x + 16, y + 3, 2, height - 3, tones[1]);
    }
}

// `x` is the middle and `floor` the row just below the foot. The cushion leaves 4 rows of steel
// above and 8 below, so `height` has to be more than 12.
void post(Image& on, int x, int floor, int height, int width, const Tones& cushion) {
    const int left = x - width / 2, top = floor - height, pad = height - 12;
    on.rect(left, top, width, height, steel);
    on.rect(left, top, 1, height, chalk);
    on.rect(left + width - 1, top, 1, height, slate);
    on.rect(left - 1, top - 1, width + 2, 2, fog);
    on.rect(left - 1, top + 4, width + 2, pad, cushion[2]);
    on.rect(left - 1, top + 4, 2, pad, cushion[3]);
    on.rect(left + width, top + 4, 1, pad, cushion[1]);
    for (int y = top + 13; y < top + 4 + pad; y += 9)
        on.rect(left - 1, y, width + 2, 1, cushion[1]);
}

void rope(Image& on, Point from, Point to, double sag, Colour c) {
    // One step per pixel of the longer direction leaves no gaps. If both ends meet there are no
    // steps, and the `max` below avoids a division by zero.
    const int steps = int(std::max(std::abs(to.x - from.x), std::abs(to.y - from.y)));
    for (int i = 0; i <= steps; ++i) {
        const double t = double(i) / std::max(1, steps);
        const int x = int(std::lround(from.x + (to.x - from.x) * t));
        // 4 * t * (1 - t) is 0 at both ends and 1 halfway, so `sag` is the drop in the middle; a
        // quarter of the way along it is 0.75 of that.
        const int y = int(std::lround(from.y + (to.y - from.y) * t + sag * 4 * t * (1 - t)));
        on.blend(x, y, c);
        on.blend(x, y + 1, snapped(mixed(c, dusk, 0.45)));
    }
}

void drawFarRopes(Image& on, const RingLook& look) {
    // `ropeHeights` needs an entry for each rope, and at least four in any case, because the
    // straps span from entry 0 to entry 3.
    for (std::size_t k = 0; k < look.ropes.size(); ++k) {
        const double far = farY + 2 - ropeHeights[k], near = nearY - 2 - ropeHeights[k];
        // The far ones run behind the boxers' heads and gloves, and must not outshine them.
        const Colour c = snapped(mixed(look.ropes[k], dusk, 0.5)),
                     side = snapped(mixed(look.ropes[k], dusk, 0.3));
        rope(on, {farLeft + 3., far}, {farRight - 3., far}, 0, c);
        rope(on, {double(farLeft), far}, {nearLeft + 2., near}, 0, side);
        rope(on, {double(farRight), far}, {nearRight - 2., near}, 0, side);
    }
    for (int x : {farLeft + 86, farRight - 88})  // the straps that hold them together
        on.rect(x, farY + 2 - ropeHeights[3], 2, ropeHeights[3] - ropeHeights[0] + 2, mist);
    // The posts come after the ropes and cover their ends.
    post(on, farLeft, farY + 4, 47, 5, look.left);
    post(on, farRight, farY + 4, 47, 5, look.right);
}

Image drawFrontRopes(const RingLook& look) {
    // The layer begins at `-layerOrigin`, so ring coordinates hold on it without being shifted.
    Image on(-layerOrigin, 0, layerWidth, layerHeight);
    for (std::size_t k = 0; k < look.ropes.size(); ++k) {
        const double y = nearY - 2 - ropeHeights[k];
        rope(on, {nearLeft + 4., y}, {nearRight - 4., y}, 0, look.ropes[k]);
    }
    for (int x : {nearLeft + 100, nearRight - 102})
        on.rect(x, nearY - 2 - ropeHeights[3], 3, ropeHeights[3] - ropeHeights[0] + 3, chalk);
    // The front posts are grey in both corners; only the far ones carry the corner colours.
    for (int x : {nearLeft, nearRight}) post(on, x, nearY + 2, 54, 7, tones::steel);
    return on;
}
