#pragma once
// Sets of pixels, made of curves: what one stroke of a pattern covers.

#include <vector>

#include "../shapes.h"

struct Knot {
    Point at;
    bool corner = false;  // elsewhere a curve runs smoothly through its knots
};

class Area {
public:
    static Area inside(const std::vector<Knot>& outline);
    static Area along(const std::vector<Knot>& curve);  // one pixel thin, without doubled corners
    static Area rod(const std::vector<Disc>& joints);

    bool has(int x, int y) const { return pixels.at(x, y).a; }

    // Calls visit(x, y) for each pixel of the area.
    template <class Visit>
    void each(Visit visit) const {
        around(0, [&](int x, int y) {
            if (has(x, y)) visit(x, y);
        });
    }
    // The same for each pixel of its box and of a margin round that.
    template <class Visit>
    void around(int margin, Visit visit) const {
        for (int y = pixels.top - margin; y < pixels.bottom() + margin; ++y)
            for (int x = pixels.left - margin; x < pixels.right() + margin; ++x) visit(x, y);
    }

private:
    friend class Cushion;
    Area(const std::vector<Point>& points, double margin);
    Image pixels;
};

// An area blown up, so that a disc becomes a ball and a band a tube.
class Cushion {
public:
    explicit Cushion(const Area& area);
    // How fully a pixel of the area faces the key light, from -1 to 1.
    double lit(int x, int y) const;

private:
    std::size_t index(int x, int y) const { return std::size_t((y - top) * width + x - left); }
    int left, top, width;
    std::vector<double> pressure;
};
