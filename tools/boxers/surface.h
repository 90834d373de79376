#pragma once
// What a camera sees of a figure: the place, part and light of its surface, several times a pixel.

#include "shapes.h"

struct Camera {
    int width = 96, height = 96;
    float scale = 1;                   // pixels per unit
    float originX = 48, originY = 84;  // where the point between the feet falls
    Vec lamp{0.42f, 0.80f, 0.50f};     // direction of the light

    Vec seen(Vec p) const {  // in pixels, and how near
        return {originX + (p.x - viewTurn * p.z) * scale, originY - (p.y - viewTilt * p.z) * scale,
                p.z};
    }
};

struct Sample {
    Part part = Part::None;
    Vec at;  // at.z is also how near it lies
    float light = 0;
};

class Surface {
public:
    static constexpr int fine = 4;  // samples across a pixel

    // `all` is what throws shade; some of it may not be seen yet.
    Surface(const Camera&, const Figure& shapes, const Figure& all);
    // With more shapes: the whole picture, or only the part round them.
    Surface with(const Figure& more, const Figure& all, bool whole = false) const;

    Camera camera;
    int left = 0, top = 0, width = 0, height = 0;  // the pixels that it covers

    template <typename Visit>
    void inPixel(int x, int y, Visit visit) const {
        const Sample* row = &samples[index(x * fine, y * fine)];
        for (int j = 0; j < fine; ++j, row += width * fine)
            for (int i = 0; i < fine; ++i) visit(row[i]);
    }
    template <typename Change>
    void change(Change change) {  // every sample of something
        for (Sample& s : samples)
            if (s.part != Part::None) change(s);
    }

private:
    std::vector<Sample> samples;

    explicit Surface(const Camera& c) : camera(c) {}
    std::size_t index(int x, int y) const {  // of a sample, counted over the whole picture
        return std::size_t(y - top * fine) * std::size_t(width * fine) +
               std::size_t(x - left * fine);
    }
    void cast(const Figure& shapes, const Figure& all);
    void march(Sample&, float x, float y, float from, float to);
    std::vector<const Shape*> near, around;  // of the tile that is being cast
};
