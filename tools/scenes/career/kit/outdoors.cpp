/*
 * Draws mountains, hills, trees, stones, clouds and birds, with rough edges that come from
 * `wander`, a repeatable noise, or from dice seeded with the place of the thing. The same call
 * therefore gives the same picture, while a mountain, fir or birch moved sideways can change its
 * shape. `mountain` and `hills` write straight to the picture in pixels; what takes a Pen is drawn
 * in the pen's measures, where y is negative above the foot. Later shapes cover earlier ones, so
 * the order of the calls is part of the drawing.
 */
#include "outdoors.h"

#include <cmath>

#include "../../dice.h"

namespace career {
using namespace pal;

// Each whole step has its own value, from dice seeded with the step and `seed`, and places between
// are blended: 2.25 takes three quarters of the value at 2 and a quarter of the value at 3.
// `floor` keeps that fraction between 0 and 1 left of zero too.
double wander(double along, int seed) {
    const auto at = [seed](double step) {
        Dice dice{std::uint32_t(int(step) * 7919 + seed * 104729)};
        dice.unit();
        return dice.real(-1, 1);
    };
    const double step = std::floor(along);
    return std::lerp(at(step), at(step + 1), along - step);
}

void mountain(Image& on, Point summit, int ground, double snow, const Rock& rock) {
    const int seed = int(summit.x);
    for (int down = 0; down < ground - summit.y; ++down) {
        // The first factor grows from 0 to 1 over 14 rows, so the summit stays a point and the
        // sides roughen below it.
        const auto crag = [&](int edge) {
            return std::min(1.0, down / 14.0) *
                   (7 * wander(down / 9.0, seed + edge) + 1.5 * wander(down / 2.0, seed - edge));
        };
        const double reach = 1 + down * (1 + down / 260.0), spine = down * 0.2 + crag(1) * 1.4;
        for (int x = int(crag(2) - reach); x < reach + crag(3); ++x) {
            // Ribs of rock fan out from the summit.
            const double rib = wander((x + 2 * wander(down / 4.0, seed)) * 5 / (down + 12), seed);
            const bool lit = x < spine ? rib < 0.5 : rib < -0.72;
            // With `snow` at 20 the snow line wanders between 9 and 31 rows down: 20 * 0.6 - 3 and
            // 20 * 1.4 + 3.
            const bool white = down < snow * (1 + 0.4 * rib) + 3 * wander(x / 2.0, seed);
            on.set(int(summit.x) + x, int(summit.y) + down,
                   white ? (lit ? rock.litSnow : rock.shadedSnow) : (lit ? rock.lit : rock.shade));
        }
    }
}

void hills(Image& on, int top, int ground, double roll, Colour c, int seed) {
    for (int x = 0; x < on.width; ++x) {
        const int crest = top + int(roll * (wander(x / 70.0, seed) + wander(x / 19.0, seed) / 4) +
                                    2 * wander(x / 1.5, seed));
        on.rect(x, crest, 1, ground - crest, c);
    }
}

void fir(const Pen& pen, double height, Colour shade, Colour lit) {
    const double bough = 2.5 + height / 14;
    pen.rect(-height / 40, -height / 3, height / 20, height / 3, shade);
    // From the lowest bough up, so that each laps over the one below it.
    for (double down = height * 0.92; down > bough / 2; down -= bough) {
        const double y = down - height, top = std::max(-height, y - bough * 2.2);
        const double out = 1 + down * (0.25 + 0.04 * wander(down, int(pen.origin.x)));
        pen.shape({{0, top}, {out, y}, {out / 2, y - 1}, {0, y + 1}, {-out, y}}, shade);
        pen.shape({{0, top}, {-out * 0.1, y - bough * 0.5}, {-out * 0.45, y - 2}, {-out, y}}, lit);
    }
}

void firWood(Image& on, int from, int to, int ground, int height, Colour shade, Colour lit) {
    Dice dice{std::uint32_t(from + height)};
    for (int x = from; x < to; x += dice.range(2, 3 + height / 4)) {
        // Trees start at 45 percent of the height at both ends and reach all of it 27.5 columns
        // further in.
        const double edge = std::min(1.0, 0.45 + std::min(x - from, to - x) / 50.0);
        fir(Pen{on, {x, ground + 2}}, height * edge * dice.real(0.6, 1.1), shade, lit);
    }
}

void birchTrunk(const Pen& pen, double width, double height) {
    Dice dice{std::uint32_t(pen.origin.x)};
    pen.tube(-width / 2, -height, width, height, {steel, mist, chalk, white, white});
    for (double up = 2; up < height; up += dice.range(3, 9)) {
        const double length = dice.real(1, width * 0.7);
        const double x = dice.chance(0.5) ? -width / 2 : width / 2 - length;
        pen.rect(x, -up, length, dice.range(1, 2), dusk);
    }
}

void tuft(const Pen& pen, Colour c) {
    for (const Point& tip : Points{{-3, -3}, {0, -5}, {2, -3}}) pen.line({{tip.x / 2, 0}, tip}, c);
}

void boulder(const Pen& pen, double radius, const Tones& t) {
    const Pen stone = pen.at(0, 0, radius / 10);
    stone.shape({{-11, 0}, {-8, -7}, {-2, -10}, {6, -8}, {11, 0}}, t[1]);
    stone.shape({{-11, 0}, {-8, -7}, {-2, -10}, {3, -5}, {0, 0}}, t[2]);
    stone.shape({{-8, -7}, {-2, -10}, {6, -8}, {1, -5}}, t[3]);
}

void cumulus(const Pen& pen, double length, Colour lit, Colour shade) {
    // From the back to the front, in a cloud that is 100 long.
    constexpr Disc billows[] = {{-8, -19, 14}, {10, -14, 11}, {-25, -10, 11}, {26, -7, 9},
                                {-38, -3, 7},  {-6, -5, 11},  {39, -2, 6},    {13, -2, 8}};
    const Pen whole = pen.at(0, 0, length / 100);
    // The box ends at y 0 and cuts the billows off there, which makes the underside flat.
    within(whole, box(-60, -40, 120, 40), [&](const Pen& heap) {
        for (const Disc& b : billows) {
            heap.oval(b.x, b.y, b.r * 1.25, b.r, shade);
            heap.oval(b.x - b.r * 0.2, b.y - b.r * 0.25, b.r * 1.05, b.r * 0.78, lit);
        }
    });
    whole.oval(0, 0, 56, 2, shade);
    whole.oval(30, 5, 26, 1, shade);
}

void flyingBird(const Pen& pen, Colour c) {
    pen.line({{-3, -1}, {-2, -2}, {0, 0}, {2, -2}, {3, -1}}, c);
}

}  // namespace career
