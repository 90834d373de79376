/*
 * Turns a surface of fine samples into pixel art through a fixed row of passes. The samples of
 * each pixel first vote on its part, marks, depth and tone; then thorns are trimmed, tones are
 * cleaned twice, and lines are drawn last. Each pass after the vote reads an untouched copy and
 * writes to another, so its result does not depend on the order in which pixels are visited.
 */
#include "pixels.h"

constexpr std::pair<int, int> neighbours[] = {{1, 0}, {-1, 0}, {0, 1}, {0, -1}};

// The samples of a pixel vote on its part.
static Pixel vote(const Surface& surface, const Style& style, int x, int y) {
    int votes[32] = {}, filled = 0;
    surface.inPixel(x, y, [&](const Sample& s) {
        if (s.part != Part::None) ++votes[int(s.part)], ++filled;
    });
    Pixel p;
    // Exactly half filled is enough. Past this test some sample is filled, so count below cannot
    // be zero; on equal votes the part that comes first in the enum wins.
    if (filled * 2 < Surface::fine * Surface::fine) return p;
    const int winner = int(std::max_element(votes, votes + 32) - votes), count = votes[winner];
    p.part = Part(winner);
    float light = 0, depth = 0;
    int marked[32] = {};
    surface.inPixel(x, y, [&](const Sample& s) {
        if (s.part != p.part) return;
        light += s.light, depth += s.at.z;
        if (!style.marks) return;
        for (unsigned marks = style.marks(s), bit = 0; marks; marks >>= 1, ++bit)
            marked[bit] += marks & 1;
    });
    p.depth = depth / float(count);
    light /= float(count);
    if (style.shade) light -= style.shade(p.part);
    // The share is taken of the winning part's samples: with 10 of them and a share of 0.5, a mark
    // needs 6.
    for (int bit = 0; bit < 32; ++bit)
        if (float(marked[bit]) > float(count) * style.share) p.marks |= 1u << bit;
    p.tone = 1;
    // A light of 0.6 passes the default steps 0.34 and 0.56 and gets tone 3.
    for (float step : style.steps) p.tone += light > step;
    return p;
}

// A lone pixel that sticks out of the figure would wear an outline like a thorn. A nose may stick
// out sideways.
static void trimSpurs(Pixels& pixels) {
    const Pixels before = pixels;
    before.each([&](int x, int y, const Pixel& p) {
        if (p.part == Part::None) return;
        int beside = 0, above = 0;
        for (int d : {-1, 1}) {
            const Pixel *h = before.at(x + d, y), *v = before.at(x, y + d);
            beside += h && h->part != Part::None;
            above += v && v->part != Part::None;
        }
        if (beside + above <= 1 && !(p.part == Part::Head && beside)) *pixels.at(x, y) = Pixel{};
    });
}

// A pixel whose tone hardly a neighbour of its part shares takes the commonest one: clean areas
// read better, and flicker less when they move.
static void cleanTones(Pixels& pixels) {
    const Pixels before = pixels;
    before.each([&](int x, int y, const Pixel& p) {
        if (p.part == Part::None) return;
        int counts[8] = {}, same = 0;
        for (auto [dx, dy] : neighbours) {
            const Pixel* n = before.at(x + dx, y + dy);
            if (n && n->part == p.part) ++counts[n->tone], ++same;
        }
        const int* most = std::max_element(counts, counts + 8);
        // Tone 2 among 3, 3, 3, 2 becomes 3; among 3, 3, 2, 2 it stays. The eight counters allow
        // tones up to 7, so a style may have at most six steps.
        if ((same > 1 && !counts[p.tone]) || (counts[p.tone] == 1 && *most == 3))
            pixels.at(x, y)->tone = int(most - counts);
    });
}

// Dark round the figure, softer where one part passes before another.
static Pixels outline(const Pixels& before, float step) {
    Pixels lined = before;
    before.each([&](int x, int y, const Pixel& was) {
        Pixel& p = *lined.at(x, y);
        for (auto [dx, dy] : neighbours) {
            const Pixel* n = before.at(x + dx, y + dy);
            if (!n || n->part == Part::None) continue;
            if (was.part == Part::None) {
                // The depth is copied with the pixel, so of several neighbours the nearest gives
                // the line its part.
                if (n->depth > p.depth) p = *n, p.tone = 0;
            } else if (n->part != was.part && n->depth > was.depth + step) {
                // The line falls on the rear pixel. With a step of 1.7, a gap of 2 gives tone 1
                // and a gap of 4 gives tone 0, unless both are skin.
                const bool soft =
                    (isSkin(n->part) && isSkin(was.part)) || n->depth < was.depth + 2 * step;
                p.tone = std::min(p.tone, soft ? 1 : 0);
            }
        }
    });
    // A line of a single pixel is a speck, not a line.
    Pixels pixels = lined;
    before.each([&](int x, int y, const Pixel& was) {
        if (was.part == Part::None || lined.at(x, y)->tone == was.tone) return;
        for (int dy = -1; dy <= 1; ++dy)
            for (int dx = -1; dx <= 1; ++dx) {
                const Pixel* n = lined.at(x + dx, y + dy);
                // The outer line has taken a part in lined, so an inner line that touches it is
                // kept.
                if ((dx || dy) && n && n->part != Part::None && n->tone <= 1) return;
            }
        *pixels.at(x, y) = was;
    });
    return pixels;
}

Pixels resolve(const Surface& surface, const Style& style) {
    Pixels pixels{surface.left, surface.top, surface.width, surface.height, {}};
    pixels.all.reserve(std::size_t(pixels.width) * std::size_t(pixels.height));
    for (int y = pixels.top; y < pixels.top + pixels.height; ++y)
        for (int x = pixels.left; x < pixels.left + pixels.width; ++x)
            pixels.all.push_back(vote(surface, style, x, y));
    trimSpurs(pixels);
    for (int pass = 0; pass < 2; ++pass) cleanTones(pixels);
    return outline(pixels, style.step);
}
