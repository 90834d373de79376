/*
 * Turns drawings in a thing's own measures into pixels. Points go through `placed`, which turns,
 * mirrors, scales and shifts them; for boxes and ovals an upright pen then uses the picture's own
 * shapes, and a turned one falls back on polygons. The volume methods lay tones over each other, a
 * higher index being lighter, and `relight` paints a mask first and then changes the picture under
 * it. A Pen holds its picture by reference, so pens made from it draw on the same one, which must
 * outlive them.
 */
#include "pen.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "lighting.h"

namespace career {

// Halves go up on both sides of zero: -0.5 becomes 0, not -1, so spacing stays even across the
// picture's edge.
static int whole(double v) { return int(std::floor(v + 0.5)); }

Point Pen::placed(Point p) const {
    const double x = p.x * std::cos(turn) - p.y * std::sin(turn);
    const double y = p.x * std::sin(turn) + p.y * std::cos(turn);
    return {origin.x + (mirrored ? -x : x) * scale, origin.y + y * scale};
}

Points Pen::placed(const Points& points) const {
    Points out;
    for (const Point& p : points) out.push_back(placed(p));
    return out;
}

Pen Pen::at(double x, double y, double times) const {
    return {on, placed(Point{x, y}), scale * times, mirrored, turn};
}
// `placed` mirrors after it turns, so the turn must change its sign here. The thing is then
// mirrored in its own measures and keeps its tilt on the picture.
Pen Pen::flipped() const { return {on, origin, scale, !mirrored, -turn}; }
Pen Pen::turned(double by) const { return {on, origin, scale, mirrored, turn + by}; }

// ---- Outlines ----

Points box(double x, double y, double w, double h) {
    return {{x, y}, {x + w, y}, {x + w, y + h}, {x, y + h}};
}

// Angles are in degrees, unlike a pen's `turn`. As y grows downwards, 180 to 360 runs from the
// left over the top to the right. Both ends are included, which makes 41 points.
Points arc(double x, double y, double rx, double ry, double from, double to) {
    constexpr int pieces = 40;
    Points out;
    for (int i = 0; i <= pieces; ++i) {
        const double angle = (from + (to - from) * i / pieces) * std::numbers::pi / 180;
        out.push_back({x + rx * std::cos(angle), y + ry * std::sin(angle)});
    }
    return out;
}

Points roundedBox(double x, double y, double w, double h, double radius) {
    const Points middles = box(x + radius, y + radius, w - 2 * radius, h - 2 * radius);
    Points out;
    for (std::size_t i = 0; i < middles.size(); ++i)
        for (const Point& p :
             arc(middles[i].x, middles[i].y, radius, radius, 180 + i * 90.0, 270 + i * 90.0))
            out.push_back(p);
    return out;
}

Points arch(double x, double y, double w, double h) {
    Points out = arc(x + w / 2, y + w / 2, w / 2, w / 2, 180, 360);
    out.insert(out.end(), {{x + w, y + h}, {x, y + h}});
    return out;
}

// Each round replaces a side by points at 22 and 78 percent of it, so four corners become 8, 16
// and then 32. An open line leaves out the side from last to first and keeps its two ends; it must
// have at least one point.
Points rounded(const Points& corners, bool closed) {
    Points now = corners;
    for (int round = 0; round < 3; ++round) {
        Points next;
        if (!closed) next.push_back(now.front());
        for (std::size_t i = 0; i < now.size() - !closed; ++i) {
            const Point &a = now[i], &b = now[(i + 1) % now.size()];
            for (double t : {0.22, 0.78})
                next.push_back({std::lerp(a.x, b.x, t), std::lerp(a.y, b.y, t)});
        }
        if (!closed) next.push_back(now.back());
        now = next;
    }
    return now;
}

// ---- Flat colour ----

void Pen::rect(double x, double y, double w, double h, Colour c) const {
    if (turn != 0) return shape(box(x, y, w, h), c);
    const Point a = placed(Point{x, y}), b = placed(Point{x + w, y + h});
    // Edges are rounded, not the width, so that neighbours meet: 0 to 1.5 and 1.5 to 3 become
    // columns 0 to 2 and 2 to 3. A mirrored pen swaps the sides, hence min and max.
    const int left = whole(std::min(a.x, b.x)), top = whole(a.y);
    on.rect(left, top, std::max(1, whole(std::max(a.x, b.x)) - left), std::max(1, whole(b.y) - top),
            c);
}

void Pen::oval(double x, double y, double rx, double ry, Colour c) const {
    if (turn != 0) return shape(arc(x, y, rx, ry), c);
    const Point middle = placed(Point{x, y});
    on.ellipse(middle.x, middle.y, std::max(0.6, rx * scale), std::max(0.6, ry * scale), c);
}

void Pen::shape(const Points& corners, Colour c) const { on.polygon(placed(corners), c); }

void Pen::line(const Points& through, Colour c, double thick) const {
    Points p = placed(through);
    for (Point& at : p) at = {whole(at.x - 0.01), whole(at.y - 0.01)};  // or long strokes get gaps
    for (std::size_t i = 0; i + 1 < p.size(); ++i)
        on.line(p[i].x, p[i].y, p[i + 1].x, p[i + 1].y, c, std::max(1, whole(thick * scale)));
}

void Pen::curve(const Points& near, Colour c, double thick) const {
    line(rounded(near, false), c, thick);
}

void Pen::ring(double x, double y, double rx, double ry, Colour c, double thick) const {
    // At least one pixel, which is 0.5 in the pen's measures at scale 2.
    const double in = std::max(thick, 1 / scale);
    Points band = arc(x, y, rx, ry);
    for (const Point& p : arc(x, y, rx - in, ry - in)) band.push_back(p);
    shape(band, c);
}

void Pen::star(double x, double y, double radius, Colour c) const {
    const Point middle = placed(Point{x, y});
    ::star(on, middle.x, middle.y, radius * scale, 1, c);
}

// ---- Volume ----

void Pen::slab(double x, double y, double w, double h, const Tones& t) const {
    const double pixel = 1 / scale;
    rect(x, y, w, h, t[1]);
    // One pixel short, so that the darker tone below stays visible on the right and at the bottom.
    rect(x, y, w - pixel, h - pixel, t[2]);
    rect(x, y, pixel, h - pixel, t[3]);
    rect(x, y, w, pixel, t[3]);
}

void Pen::tube(double x, double y, double w, double h, const Tones& t) const {
    rect(x, y, w, h, t[2]);
    // Up to 7 pixels wide there is room for one shaded band only; wider tubes get a second, darker
    // one at the rim.
    if (w * scale > 7) rect(x + w * 0.66, y, w * 0.34, h, t[1]);
    rect(x + w * 0.86, y, w * 0.14, h, t[w * scale > 7 ? 0 : 1]);
    rect(x + w * 0.12, y, w * 0.26, h, t[3]);
}

void Pen::ball(double x, double y, double rx, double ry, const Tones& t) const {
    ::ball(on, placed(Point{x, y}), rx * scale, ry * scale, t);
}

void Pen::limb(Disc from, Disc to, const Tones& t) const {
    const Point a = placed(Point{from.x, from.y}), b = placed(Point{to.x, to.y});
    ::limb(on, {a.x, a.y, from.r * scale}, {b.x, b.y, to.r * scale}, t);
}

void Pen::cushion(const Points& corners, const Tones& t, int depth) const {
    Image mask(on.width, on.height);
    mask.polygon(placed(rounded(corners)), pal::white);
    const int deep = std::max(1, whole(depth * scale)), thin = (deep + 2) / 3;
    mask.change([&](int x, int y, Colour c) {
        // True where the pixel `by` rows down and two thirds as far to the right lies outside.
        // Positive values find the shaded rim at the lower right, negative ones the lit rim at the
        // upper left.
        const auto edge = [&](int by) { return !mask.at(x + by * 2 / 3, y + by).a; };
        const bool glint = deep > 2 && edge(-thin - 1) && !edge(-thin) && !mask.at(x - deep, y).a;
        on.set(x, y,
               t[edge(thin) && deep > 1 ? 0
                 : edge(deep)           ? 1
                 : glint                ? 4
                 : edge(-deep)          ? 3
                                        : 2]);
        return c;
    });
}

// ---- Light ----

void Pen::relight(const Points& corners, int steps) const {
    Image mask(on.width, on.height);
    mask.polygon(placed(corners), pal::white);
    mask.change([&](int x, int y, Colour c) { return on.set(x, y, relit(on.at(x, y), steps)), c; });
}

void Pen::shadow(double x, double y, double rx, double ry) const { relight(arc(x, y, rx, ry), -1); }

void castOn(Image& on, const Image& things, int across, int down) {
    // The shadow goes on before the things, or it would darken them as well.
    on.change([&](int x, int y, Colour c) {
        return things.at(x - across, y - down).a ? relit(c, -1) : c;
    });
    on.draw(things, 0, 0);
}

}  // namespace career
