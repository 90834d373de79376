/*
 * Turns simple solids into pixels with five steps of light, and adds flat stars and edge lines.
 * The solids work the same way: every pixel centre in a box round the shape becomes an offset
 * measured in radii, and where its squared length is at most 1 it is inside and serves as the
 * surface normal for the tone. The edge functions work on a finished picture and go by the alpha
 * of neighbouring pixels, so they come after the drawing.
 */
#include "shapes.h"

#include <algorithm>
#include <cmath>
#include <numbers>

// Which of the five tones a surface has that looks towards nx, ny, nz.
static Colour toneOf(const Tones& tones, const Light& light, double nx, double ny, double flat) {
    // Only the light is scaled to length 1 here; nx, ny and nz already make a unit vector, since
    // nz is what flat leaves over.
    const double length = std::sqrt(light.x * light.x + light.y * light.y + light.z * light.z);
    const double nz = std::sqrt(std::max(0.0, 1 - flat));
    const double lit = (nx * light.x + ny * light.y + nz * light.z) / length;
    // A surface facing the viewer under the default light gives 0.6 / 0.997, about 0.60, and so
    // the middle tone.
    return tones[lit < 0.05 ? 0 : lit < 0.38 ? 1 : lit < 0.74 ? 2 : lit < 0.95 ? 3 : 4];
}

void limb(Image& on, Disc from, Disc to, const Tones& tones, const Light& light) {
    const double dx = to.x - from.x, dy = to.y - from.y, length = dx * dx + dy * dy;
    const double big = std::max(from.r, to.r) + 1;
    for (int y = int(std::min(from.y, to.y) - big); y <= int(std::max(from.y, to.y) + big); ++y)
        for (int x = int(std::min(from.x, to.x) - big); x <= int(std::max(from.x, to.x) + big);
             ++x) {
            const double px = x + 0.5 - from.x, py = y + 0.5 - from.y;
            // Here length is the square of the distance, which saves a root. If both ends
            // coincide, t stays 0 and a disc with the first radius remains.
            const double t = length > 0 ? std::clamp((px * dx + py * dy) / length, 0.0, 1.0) : 0;
            const double r = from.r + (to.r - from.r) * t;
            const double nx = (px - dx * t) / r, ny = (py - dy * t) / r, flat = nx * nx + ny * ny;
            if (flat <= 1) on.blend(x, y, toneOf(tones, light, nx, ny, flat));
        }
}

void ball(Image& on, Point middle, double rx, double ry, const Tones& tones, const Light& light) {
    for (int y = int(middle.y - ry) - 1; y <= int(middle.y + ry) + 1; ++y)
        for (int x = int(middle.x - rx) - 1; x <= int(middle.x + rx) + 1; ++x) {
            const double nx = (x + 0.5 - middle.x) / rx, ny = (y + 0.5 - middle.y) / ry;
            const double flat = nx * nx + ny * ny;
            if (flat <= 1) on.blend(x, y, toneOf(tones, light, nx, ny, flat));
        }
}

void outline(Image& picture, Colour c) {
    // Neighbours are read from a copy; otherwise each new pixel would count as part of the thing
    // and the line would spread to the right and down.
    const Image before = picture;
    for (int y = picture.top; y < picture.bottom(); ++y)
        for (int x = picture.left; x < picture.right(); ++x)
            if (!before.at(x, y).a && (before.at(x - 1, y).a || before.at(x + 1, y).a ||
                                       before.at(x, y - 1).a || before.at(x, y + 1).a))
                picture.set(x, y, c);
}

void rim(Image& picture, Colour c, bool sides) {
    const Image before = picture;
    picture.change([&](int x, int y, Colour old) {
        const bool edge =
            !before.at(x, y - 1).a || (sides && (!before.at(x - 1, y).a || !before.at(x + 1, y).a));
        // Half-transparent pixels keep their colour, so a soft edge gets no hard light.
        return edge && old.a == 255 ? c : old;
    });
}

void star(Image& on, double cx, double cy, double radius, double flat, Colour c) {
    std::vector<Point> corners;
    for (int i = 0; i < 10; ++i) {
        // Even corners are points and odd ones notches, 36 degrees apart, starting at the top.
        const double r = i % 2 ? radius * 0.42 : radius, turn = i * std::numbers::pi / 5;
        corners.push_back({cx + r * std::sin(turn), cy - r * std::cos(turn) * flat});
    }
    on.polygon(corners, c);
}

Image emblem(Colour c, int size) {
    Image on(size, size);
    const double middle = size / 2.0;
    for (int y = 0; y < size; ++y)
        for (int x = 0; x < size; ++x) {
            const double d = std::hypot(x + 0.5 - middle, y + 0.5 - middle) / middle;
            if (d > 0.84 && d < 0.98) on.set(x, y, c);
        }
    // The lower points reach down only 0.81 of the radius, so the star is set a little low to look
    // centred: 1.2 pixels at size 60.
    star(on, middle, middle + size * 0.02, middle * 0.76, 1, c);
    return on;
}
