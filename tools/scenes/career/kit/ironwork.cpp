/*
 * Draws pipes, girders, gauges and bars from a few repeated parts, most of them spaced by
 * arithmetic to suit the size asked for. Girders get their heads from rivets, and the gauge is
 * drawn at one fixed size and scaled to its radius.
 */
#include "ironwork.h"

#include <cmath>

namespace career {
using namespace pal;

void pipe(const Pen& pen, const Points& through, double radius, const Tones& t) {
    // Adding to i rather than subtracting from the unsigned size lets an empty list or a single
    // point draw nothing.
    for (std::size_t i = 0; i + 1 < through.size(); ++i) {
        const Point &a = through[i], &b = through[i + 1];
        pen.limb({a.x, a.y, radius}, {b.x, b.y, radius}, t);
        // A run of 50 gets its collars at 10 and 40. They stand 1 proud on either side, and lie
        // across the pipe only if the run is upright or level.
        for (double share : {0.2, 0.8}) {
            const Pen collar = pen.at(std::lerp(a.x, b.x, share), std::lerp(a.y, b.y, share));
            if (a.x == b.x)
                collar.slab(-radius - 1, -1, radius * 2 + 2, 3, t);
            else
                collar.slab(-1, -radius - 1, 3, radius * 2 + 2, t);
        }
    }
}

void rivets(const Pen& pen, Point from, Point to, int count, const Tones& t) {
    for (int i = 0; i < count; ++i) {
        // The 1.0 keeps the division from being a whole-number one. The first head falls on `from`
        // and the last on `to`, so count has to be at least 2.
        const double share = i / (count - 1.0);
        const Pen head = pen.at(std::lerp(from.x, to.x, share), std::lerp(from.y, to.y, share));
        head.rect(0, 0, 2, 2, t[0]);
        head.rect(0, 0, 1, 1, t[4]);
    }
}

void girder(const Pen& pen, double x, double y, double w, double h, const Tones& t) {
    pen.slab(x, y, w, h, t);
    pen.rect(x + 2, y + 2, w - 4, h - 4, t[1]);
    // Half the shorter side puts the row on the centre line, upright or level, and the 1 taken off
    // centres heads 2 wide. A girder of 120 x 10 gets 13 rivets, from 4 to 114 along it.
    const double half = std::min(w, h) / 2;
    rivets(pen, {x + half - 1, y + half - 1}, {x + w - half - 1, y + h - half - 1},
           int(std::max(w, h) / 10) + 1, t);
}

void dial(const Pen& pen, double radius, double reading) {
    const Pen face = pen.at(0, 0, radius / 10);
    face.ball(0, 0, 10, 10, tones::brass);
    face.oval(0, 0, 8, 8, cream);
    face.line(arc(0, 0, 6, 6, -40, 30), scarlet, 1.6);
    // Marks share the needle's scale, where 0 is straight up and readings of 0 to 1 turn from -2
    // to 2 radians. The five marks stop at 0.64, before the red.
    for (double angle = -2; angle < 1; angle += 0.66)
        face.turned(angle).line({{0, -6.5}, {0, -5.5}}, leather);
    face.turned(reading * 4 - 2).line({{0, 1}, {0, -5.5}}, soot);
}

void handWheel(const Pen& pen, double radius) {
    for (double angle : {0.5, 2.07})
        pen.turned(angle).line({{1 - radius, 0}, {radius - 1, 0}}, maroon);
    pen.ring(0.5, 0.5, radius, radius, maroon, 2);
    pen.ring(0, 0, radius, radius, scarlet, 1.4);
    pen.rect(-1, -1, 2, 2, fog);
}

void warningStripes(const Pen& pen, double x, double y, double w, double h) {
    for (int down = 0; down < h; ++down)
        for (int across = 0; across < w; ++across)
            pen.rect(x + across, y + down, 1, 1, (across + down) % 8 < 4 ? gold : soot);
}

void glazingBars(const Pen& pen, double w, double h, Point pane, Colour c) {
    // Starts one pane in and stops short of the far edge, so none falls on the frame: a width of
    // 30 with panes of 10 has bars at 10 and 20. Both pane sizes must be above zero for the loops
    // to end.
    for (double x = pane.x; x < w - 1; x += pane.x) pen.rect(x, 0, 1, h, c);
    for (double y = pane.y; y < h - 1; y += pane.y) pen.rect(0, y, w, 1, c);
}

}  // namespace career
