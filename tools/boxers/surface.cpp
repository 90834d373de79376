/*
 * Finds what the camera sees by walking a ray through each sample, 4 by 4 to a pixel, from the
 * front backwards until it touches a shape. The picture is cast in small tiles, and cast collects
 * for each the shapes that can be hit and those that can shade them; march then reads these two
 * lists. Samples already there are kept unless something nearer is found, which lets with add
 * shapes to a finished surface.
 */
#include "surface.h"

// What moves a point to the right, and up, in the picture.
constexpr Vec seenRight{1, 0, -viewTurn}, seenUp{0, 1, -viewTilt};

Surface::Surface(const Camera& c, const Figure& shapes, const Figure& all) : Surface(c) {
    width = camera.width, height = camera.height;
    samples.resize(std::size_t(width) * std::size_t(height) * fine * fine);
    cast(shapes, all);
}

Surface Surface::with(const Figure& more, const Figure& all, bool whole) const {
    if (whole) {
        Surface copy = *this;
        copy.cast(more, all);
        return copy;
    }
    float x1 = 1e9f, y1 = 1e9f, x2 = -1e9f, y2 = -1e9f;
    for (const Shape& s : more) {
        const Vec middle = camera.seen(s.middle());
        const float across = (s.reach(seenRight) + s.blend) * camera.scale + 3;
        const float up = (s.reach(seenUp) + s.blend) * camera.scale + 3;
        x1 = std::min(x1, middle.x - across), x2 = std::max(x2, middle.x + across);
        y1 = std::min(y1, middle.y - up), y2 = std::max(y2, middle.y + up);
    }
    Surface part(camera);
    part.left = std::clamp(int(x1), left, left + width);
    part.top = std::clamp(int(y1), top, top + height);
    // The left edge is the lower bound here, so the width can't be negative: shapes beside the
    // picture, or none at all, give an empty part. From -12 to 40 in a picture that starts at 0
    // becomes left 0 and width 40.
    part.width = std::clamp(int(x2), part.left, left + width) - part.left;
    part.height = std::clamp(int(y2), part.top, top + height) - part.top;
    part.samples.reserve(std::size_t(part.width) * std::size_t(part.height) * fine * fine);
    for (int y = part.top * fine; y < (part.top + part.height) * fine; ++y) {
        const auto row = samples.begin() + std::ptrdiff_t(index(part.left * fine, y));
        part.samples.insert(part.samples.end(), row, row + part.width * fine);
    }
    part.cast(more, all);
    return part;
}

// Casts a ray through every sample at the shapes; what lies nearer than the samples already there
// replaces them.
void Surface::cast(const Figure& shapes, const Figure& all) {
    constexpr int tile = 10;
    // Shade is felt up to 2.8 units from a surface, so shapes that far outside the tile must be
    // collected too; a smaller margin could show the tiles' edges.
    constexpr float margin = 4;
    const float unit = 1 / (camera.scale * fine);
    const int right = (left + width) * fine, bottom = (top + height) * fine;
    for (int ty = top * fine; ty < bottom; ty += tile) {
        for (int tx = left * fine; tx < right; tx += tile) {
            const float cx = (float(tx) + tile * 0.5f) * unit - camera.originX / camera.scale;
            const float cy = camera.originY / camera.scale - (float(ty) + tile * 0.5f) * unit;
            const float radius = tile * 0.71f * unit;
            float front = -1e9f, back = 1e9f;
            const auto collect = [&](const Figure& from, std::vector<const Shape*>& into,
                                     float extra) {
                into.clear();
                for (const Shape& s : from) {
                    const Vec m = s.middle();
                    const float dx = dot(m, seenRight) - cx, dy = dot(m, seenUp) - cy;
                    const float far = std::hypot(dx, dy), soft = s.blend + extra;
                    const Vec way = far > 0 ? (seenRight * dx + seenUp * dy) * (1 / far) : Vec{};
                    if (far > s.reach(way) + soft * 1.05f + radius) continue;
                    into.push_back(&s);
                    // Shapes that only throw shade mustn't stretch the depth that the rays walk
                    // through.
                    if (&into == &around) continue;
                    const float deep = s.reach({0, 0, 1}) + soft;
                    front = std::max(front, m.z + deep);
                    back = std::min(back, m.z - deep);
                }
            };
            collect(shapes, near, 0);
            if (near.empty()) continue;
            collect(all, around, margin);
            for (int y = ty; y < std::min(ty + tile, bottom); ++y)
                for (int x = tx; x < std::min(tx + tile, right); ++x)
                    march(samples[index(x, y)],
                          (float(x) + 0.5f) * unit - camera.originX / camera.scale,
                          camera.originY / camera.scale - (float(y) + 0.5f) * unit, front, back);
        }
    }
}

void Surface::march(Sample& sample, float x, float y, float from, float to) {
    // A ray stops at the sample already there, so what lies behind it can't replace it.
    const float behind = sample.part == Part::None ? to : std::max(to, sample.at.z);
    const float touch = 0.03f / std::max(1.0f, camera.scale * 0.5f);
    float z = from;
    for (int step = 0; step < 120 && z > behind; ++step) {
        const Vec p{x + viewTurn * z, y + viewTilt * z, z};
        const Nearest hit = nearest(near, p);
        if (hit.distance >= touch) {
            // A step of 1 in z moves the point by more than 1 when the view is turned or tilted,
            // so the full distance could overshoot a thin shape.
            z -= std::max(hit.distance * 0.85f, touch * 0.66f);
            continue;
        }
        Vec normal;
        constexpr float e = 0.15f;
        // The four directions add up to zero, so the distance itself cancels out and only its
        // slope remains, which points straight out of the surface.
        for (const Vec way : {Vec{1, -1, -1}, Vec{-1, -1, 1}, Vec{-1, 1, -1}, Vec{1, 1, 1}})
            normal = normal + way * nearest(near, p + way * e, hit.part).distance;
        const Vec n = normalize(normal);
        float open = 1;  // creases are dark
        // Looks outwards at two distances and darkens by what is missing. With 0.7 of room at 2.8,
        // three quarters are missing, which takes 0.75 * 0.34 = 0.255 off the light.
        for (float reach : {1.2f, 2.8f}) {
            const float room = nearest(around, p + n * reach).distance;
            open -= std::clamp((reach - room) / reach, 0.0f, 1.0f) * 0.34f;
        }
        sample = {hit.part, p, (0.36f + 0.64f * dot(n, normalize(camera.lamp))) * open};
        return;
    }
}
