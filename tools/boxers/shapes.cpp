/*
 * Builds the solids and measures how far a point lies from them. The add functions append to a
 * figure and cut slices a shape; nearest folds the shapes of each part into one melted surface,
 * then picks the closest part.
 */
#include "shapes.h"

float Shape::reach(Vec way) const {
    if (!round) return std::abs(dot(b - a, way)) * 0.5f + std::max(ra, rb) * length(way);
    const Vec q = frame.local(way);
    return length(Vec{q.x * radii.x, q.y * radii.y, q.z * radii.z});
}

Shape& addCone(Figure& figure, Part part, Vec a, Vec b, float ra, float rb, float blend) {
    Shape& s = figure.emplace_back();
    s.part = part, s.a = a, s.b = b, s.ra = ra, s.rb = rb, s.blend = blend;
    // Projected on this, a gives 0 and b gives 1. The floor lets two equal ends make a ball
    // instead of a division by zero.
    s.inverse = (b - a) * (1 / std::max(dot(b - a, b - a), 1e-6f));
    return s;
}

Shape& addBall(Figure& figure, Part part, Vec middle, const Frame& frame, Vec radii, float blend) {
    Shape& s = figure.emplace_back();
    s.part = part, s.round = true, s.a = middle, s.frame = frame, s.radii = radii, s.blend = blend;
    s.inverse = {1 / radii.x, 1 / radii.y, 1 / radii.z};
    return s;
}

void cut(Shape& s, Vec point, Vec normal) {
    s.cutPoint[s.cuts] = point;
    s.cutNormal[s.cuts++] = normalize(normal);
}

Figure operator+(Figure one, const Figure& other) {
    one.insert(one.end(), other.begin(), other.end());
    return one;
}

// How far two surfaces sink into each other where they meet.
static float melt(float a, float b, float softness) {
    if (softness <= 0) return 0;
    const float h = std::max(softness - std::abs(a - b), 0.0f) / softness;
    // Equal distances melt by a quarter of the softness, 0.2 for 0.8; a gap of 0.8 or more gives
    // nothing.
    return h * h * softness * 0.25f;
}

Nearest nearest(const std::vector<const Shape*>& shapes, Vec p, Part only) {
    constexpr float far = 1e9f;
    Nearest best{far, Part::None};
    float d = far;
    for (std::size_t i = 0; i < shapes.size(); ++i) {
        const Shape& s = *shapes[i];
        if (only != Part::None && s.part != only) continue;
        const float to = s.distance(p);
        if (s.carve)
            d = std::max(d, -to) + melt(d, -to, s.blend);
        else
            d = d == far ? to : std::min(d, to) - melt(d, to, s.blend);
        // A part ends where the next shape has another, so shapes of one part that stand apart
        // would not melt together.
        if (i + 1 == shapes.size() || shapes[i + 1]->part != s.part) {
            if (d < best.distance) best = {d, s.part};
            d = far;
        }
    }
    return best;
}
