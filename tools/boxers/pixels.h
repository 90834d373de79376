#pragma once
// From a surface to pixel art: each pixel belongs to one part and has one of a few tones.

#include <functional>
#include <utility>

#include "image.h"
#include "surface.h"

struct Pixel {
    Part part = Part::None;
    unsigned marks = 0;  // what is painted on it, a bit each
    int tone = 0;        // 0 is the line round a part, then from shade to light
    float depth = -1e9f;
};

struct Pixels {
    int left = 0, top = 0, width = 0, height = 0;
    std::vector<Pixel> all;

    const Pixel* at(int x, int y) const {  // null outside
        x -= left, y -= top;
        if (x < 0 || y < 0 || x >= width || y >= height) return nullptr;
        return &all[std::size_t(y) * std::size_t(width) + std::size_t(x)];
    }
    Pixel* at(int x, int y) { return const_cast<Pixel*>(std::as_const(*this).at(x, y)); }
    template <typename Visit>
    void each(Visit visit) const {  // x, y, pixel
        for (int y = top; y < top + height; ++y)
            for (int x = left; x < left + width; ++x) visit(x, y, *at(x, y));
    }
};

struct Style {
    std::vector<float> steps{0.34f, 0.56f, 0.77f};  // light from which the next tone begins
    std::function<unsigned(const Sample&)> marks;   // none by default
    std::function<float(Part)> shade;               // how much darker a part is
    float share = 0.5f;                             // of a pixel that a marking must cover
    float step = 1.7f;  // how far one part lies before another that a line parts them
};

Pixels resolve(const Surface&, const Style&);
