/*
 * Turns curves and rods into sets of pixels, and shades such sets as if they were blown up. Knots
 * are first traced into closely spaced points, which are then filled or thinned to a line, while
 * rods are drawn straight from their discs. A set is an image in which any pixel with alpha
 * belongs. Cushion takes over the box of an Area, works out a pressure for each pixel once, and
 * lit() later reads the slope of that pressure.
 */
#include "area.h"

#include <algorithm>
#include <cmath>

constexpr Colour covered = pal::white;

static double distance(Point a, Point b) { return std::hypot(a.x - b.x, a.y - b.y); }

// Points of the curve, less than a pixel apart.
static std::vector<Point> traced(const std::vector<Knot>& knots, bool closed) {
    const int count = int(knots.size());
    // A closed curve wraps round, so knot -1 is the last one. An open curve repeats its end knots,
    // and needs at least one.
    const auto knot = [&](int i) {
        return knots[std::size_t(closed ? (i + count) % count : std::clamp(i, 0, count - 1))];
    };
    // The direction through a knot, never longer than 1. It is zero at a corner and where
    // neighbours coincide, which also avoids a division by zero. Between two corners the curve is
    // a straight line.
    const auto heading = [&](int i) -> Point {
        const Point before = knot(i - 1).at, after = knot(i + 1).at;
        const double way = distance(before, knot(i).at) + distance(knot(i).at, after);
        if (knot(i).corner || way == 0) return {0, 0};
        return {(after.x - before.x) / way, (after.y - before.y) / way};
    };
    std::vector<Point> points;
    for (int i = 0; i < (closed ? count : count - 1); ++i) {
        const Point from = knot(i).at, to = knot(i + 1).at, out = heading(i), in = heading(i + 1);
        const double length = distance(from, to);
        // The added 1 gives even a segment of no length one point. A segment leaves out its own
        // end, because the next one starts there.
        const int steps = int(length * 4) + 1;
        for (int step = 0; step < steps; ++step) {
            const double t = double(step) / steps, eased = t * t * (3 - 2 * t);
            // These are the tangent terms of a cubic Hermite curve. Both vanish at t = 0 and t =
            // 1, so the curve passes exactly through its knots.
            const double leaving = length * t * (1 - t) * (1 - t);
            const double arriving = length * t * t * (t - 1);
            points.push_back({std::lerp(from.x, to.x, eased) + out.x * leaving + in.x * arriving,
                              std::lerp(from.y, to.y, eased) + out.y * leaving + in.y * arriving});
        }
    }
    if (!closed) points.push_back(knots.back().at);
    return points;
}

Area::Area(const std::vector<Point>& points, double margin) {
    const auto [left, right] = std::ranges::minmax(points, {}, &Point::x);
    const auto [top, bottom] = std::ranges::minmax(points, {}, &Point::y);
    // The 3 spare pixels keep an empty border round the set. Cushion reads the neighbours of each
    // pixel without checking bounds and relies on it.
    const int room = int(margin) + 3;
    pixels = Image(int(left.x) - room, int(top.y) - room, int(right.x - left.x) + 2 * room + 2,
                   int(bottom.y - top.y) + 2 * room + 2);
}

Area Area::inside(const std::vector<Knot>& outline) {
    const std::vector<Point> points = traced(outline, true);
    Area area(points, 0);
    area.pixels.polygon(points, covered);
    return area;
}

Area Area::along(const std::vector<Knot>& curve) {
    std::vector<Point> path;
    for (const Point& point : traced(curve, false)) {
        const Point pixel{std::floor(point.x), std::floor(point.y)};
        if (!path.empty() && distance(path.back(), pixel) == 0) continue;
        // If the new pixel touches the last but one, the one between is a doubled corner: after
        // (0, 0) and (1, 0), the pixel (1, 1) is 1.41 away from the first, and (1, 0) goes.
        if (path.size() > 1 && distance(path[path.size() - 2], pixel) < 1.5) path.pop_back();
        path.push_back(pixel);
    }
    Area area(path, 0);
    for (const Point& pixel : path) area.pixels.set(int(pixel.x), int(pixel.y), covered);
    return area;
}

Area Area::rod(const std::vector<Disc>& joints) {
    std::vector<Point> middles;
    for (const Disc& joint : joints) middles.push_back({joint.x, joint.y});
    // The box is taken round the middles, so the largest radius has to be its margin. There must
    // be at least one joint.
    Area area(middles, std::ranges::max(joints, {}, &Disc::r).r);
    for (std::size_t i = 1; i < joints.size(); ++i)
        limb(area.pixels, joints[i - 1], joints[i], tones::chalk);
    return area;
}

// The pressure in each pixel is a little above the mean of its neighbours, and nothing outside.
Cushion::Cushion(const Area& area)
    : left(area.pixels.left),
      top(area.pixels.top),
      width(area.pixels.width),
      pressure(std::size_t(width * area.pixels.height)) {
    std::vector<std::size_t> within;
    area.each([&](int x, int y) { within.push_back(index(x, y)); });
    const int across = std::min(width, area.pixels.height);
    // Overrelaxation: each step goes further than the mean asks for, which spreads the pressure
    // faster. The factor must stay below 2, and does: 30 pixels across give 1.82.
    const double haste = 2 / (1 + 3.0 / across);
    const auto row = std::size_t(width);
    for (int round = 0; round < 2 * across; ++round)
        for (const std::size_t i : within) {
            // Only pixels of the area are ever written, so those outside stay at 0 and hold the
            // edge down.
            const double around =
                pressure[i - 1] + pressure[i + 1] + pressure[i - row] + pressure[i + row];
            pressure[i] += haste * ((around + 3) / 4 - pressure[i]);
        }
}

double Cushion::lit(int x, int y) const {
    constexpr Light light;
    const double nx = (pressure[index(x - 1, y)] - pressure[index(x + 1, y)]) / 4;
    const double ny = (pressure[index(x, y - 1)] - pressure[index(x, y + 1)]) / 4;
    // The lower bound keeps nz at 0.1 or more, so the length in the next line can't be zero.
    const double nz = std::sqrt(std::max(pressure[index(x, y)], 0.01));
    return (nx * light.x + ny * light.y + nz * light.z) / std::hypot(nx, ny, nz);
}
