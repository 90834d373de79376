#pragma once
// Draws a thing in its own measures, wherever it stands and however large it is: the same glove
// hangs on a nail in a room and fills an icon.

#include <numbers>

#include "../../shapes.h"

namespace career {

constexpr double fullTurn = 2 * std::numbers::pi;

using Points = std::vector<Point>;

struct Pen {
    Image& on;
    Point origin = {0, 0};
    double scale = 1;
    bool mirrored = false;
    double turn = 0;  // in radians, with the clock

    // A pen for a part of this thing.
    Pen at(double x, double y, double times = 1) const;
    Pen flipped() const;
    Pen turned(double by) const;

    // Flat colour. Nothing gets thinner than a pixel.
    void rect(double x, double y, double w, double h, Colour c) const;
    void oval(double x, double y, double rx, double ry, Colour c) const;
    void shape(const Points& corners, Colour c) const;
    void line(const Points& through, Colour c, double thick = 0) const;
    void curve(const Points& near, Colour c, double thick = 0) const;
    void ring(double x, double y, double rx, double ry, Colour c, double thick = 0) const;
    void star(double x, double y, double radius, Colour c) const;

    // Things with volume, lit from above and from the left.
    void slab(double x, double y, double w, double h, const Tones& t) const;  // bevelled
    void tube(double x, double y, double w, double h, const Tones& t) const;  // upright
    void ball(double x, double y, double rx, double ry, const Tones& t) const;
    void limb(Disc from, Disc to, const Tones& t) const;
    // Any soft thing: its corners are rounded, and it swells to `depth` pixels.
    void cushion(const Points& corners, const Tones& t, int depth = 3) const;

    // What is there already gets lighter by steps, or darker.
    void relight(const Points& corners, int steps) const;
    void shadow(double x, double y, double rx, double ry) const;

    Point placed(Point p) const;
    Points placed(const Points& points) const;
};

Points box(double x, double y, double w, double h);
Points arc(double x, double y, double rx, double ry, double from = 0, double to = 360);
Points roundedBox(double x, double y, double w, double h, double radius);
// A window with a round top.
Points arch(double x, double y, double w, double h);
Points rounded(const Points& corners, bool closed = true);

// Whatever `paint` draws shows only inside the corners.
template <class Paint>
void within(const Pen& pen, const Points& corners, Paint paint) {
    Image all(pen.on.width, pen.on.height), mask = all;
    paint(Pen{all, pen.origin, pen.scale, pen.mirrored, pen.turn});
    mask.polygon(pen.placed(corners), pal::white);
    mask.change([&](int x, int y, Colour c) { return pen.on.blend(x, y, all.at(x, y)), c; });
}

// Lays `things` on the picture, with their shadow below and to the right of them.
void castOn(Image& on, const Image& things, int across = 2, int down = 2);

template <class Paint>
void withShadow(Image& on, Paint paint) {
    Image things(on.width, on.height);
    paint(Pen{things});
    castOn(on, things);
}

// A picture of one thing with a dark pixel round it.
template <class Paint>
Image outlined(int width, int height, Point origin, Colour edge, Paint paint) {
    Image on(width, height);
    paint(Pen{on, origin});
    outline(on, edge);
    return on;
}

// Edged in ink. The pen starts in its middle.
template <class Paint>
Image icon(int width, int height, Paint paint) {
    return outlined(width, height, {width / 2, height / 2}, pal::ink, paint);
}

}  // namespace career
