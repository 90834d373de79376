/*
 * Builds a picture out of materials and tones and turns it into colours only at the end. Shapes
 * with volume read what already lies there before they write, so the order of calls decides what
 * is on top and what falls into shadow. The later touch-ups compare materials by address and
 * change only the pixels that match. `print` leaves the sketch as it is and works out the outlines
 * while it copies.
 */
#include "sketch.h"

#include <algorithm>
#include <cmath>

#include "../dice.h"

Sketch::Sketch(const Image& like) : bounds(like), pixels(std::size_t(like.width * like.height)) {}

// Past the border it gives an empty Paint, so callers can ask for neighbours without a check of
// their own.
Paint Sketch::at(int x, int y) const {
    if (!bounds.inside(x, y)) return {};
    return pixels[std::size_t((y - bounds.top) * bounds.width + x - bounds.left)];
}

void Sketch::set(int x, int y, Paint paint) {
    if (!bounds.inside(x, y)) return;
    pixels[std::size_t((y - bounds.top) * bounds.width + x - bounds.left)] = paint;
}

static int toneIn(double lit) {
    if (lit < -0.22) return tone::deep;
    if (lit < 0.36) return tone::shade;
    return lit < 0.93 ? tone::base : tone::light;
}

void Sketch::form(const Area& area, const Tones& material, double lift, std::optional<Disc> root) {
    const Cushion cushion(area);
    const int down = int(std::lround(lift)), right = int(std::lround(lift / 2));
    area.around(down, [&](int x, int y) {
        const Paint under = at(x, y);
        const bool same = under.material == &material;
        const bool grown =
            same && root && std::hypot(x + 0.5 - root->x, y + 0.5 - root->y) < root->r;
        if (area.has(x, y)) {
            const int own = toneIn(cushion.lit(x, y));
            // Grown pixels keep the lighter of the old tone and the new one, the new one capped at
            // base: light under deep stays light, and base under light stays base.
            return set(x, y,
                       {&material, grown ? std::max(under.tone, std::min(own, tone::base)) : own});
        }
        if (grown || !under.material) return;
        // The lamp stands at the upper left, so a pixel with the area to its left or above it is
        // on the far side. Touching pixels go deep; farther out, a lift of 4 throws shade 4 down
        // and 2 to the right.
        const bool darkSide = area.has(x - 1, y) || area.has(x, y - 1);
        const bool litSide = area.has(x + 1, y) || area.has(x, y + 1);
        if (darkSide || litSide)
            set(x, y, {under.material, std::min(under.tone, tone::deep)});
        else if (area.has(x - right, y - down))
            set(x, y, {under.material, std::min(under.tone, tone::shade)});
        // `under` still holds the tone from before the shadow. Where that was shade or darker,
        // deep would hardly stand out, so the new material's line replaces it.
        if (darkSide && under.tone <= tone::shade) set(x, y, {&material, tone::line});
    });
}

void Sketch::curls(const Area& area, const Tones& material, double size) {
    form(area, material, size);
    const Cushion cushion(area);
    const int step = std::max(3, int(std::lround(size * 1.5)));
    Dice dice(1);
    area.each([&](int x, int y) {
        // Size 4 gives a step of 6: curls sit 6 apart, and every other row is shifted by 3.
        if (y % step || (x + y / step * (step / 2)) % step) return;
        // At least deep, so `whole - 1` is at worst line and still a valid tone.
        const int whole = toneIn(cushion.lit(x, y) - 0.04);
        const Disc curl{x + dice.range(-1, 1), y + dice.range(-1, 1), size};
        Area::rod({curl, curl}).each([&](int px, int py) {
            const double fromLamp = (px + 0.5 - curl.x) * 0.6 + (py + 0.5 - curl.y);
            set(px, py, {&material, fromLamp < 0 ? whole : whole - 1});
        });
    });
}

void Sketch::flat(const Area& area, Paint paint) {
    area.each([&](int x, int y) { set(x, y, paint); });
}

void Sketch::darken(const Area& area, Paint to) {
    area.each([&](int x, int y) {
        if (at(x, y).material == to.material && at(x, y).tone > to.tone) set(x, y, to);
    });
}

void Sketch::brighten(const Area& area, Paint to) {
    area.each([&](int x, int y) {
        // The exact match means that a second pass over the same area changes nothing more.
        if (at(x, y).material == to.material && at(x, y).tone == to.tone - 1) set(x, y, to);
    });
}

void Sketch::dye(const Area& area, const Tones& from, const Tones& to) {
    area.each([&](int x, int y) {
        if (at(x, y).material == &from) set(x, y, {&to, at(x, y).tone});
    });
}

void Sketch::print(Image& on, Colour backlight) const {
    for (int y = bounds.top; y < bounds.bottom(); ++y)
        for (int x = bounds.left; x < bounds.right(); ++x) {
            const auto put = [&](Paint paint, int tone) {
                if (paint.material) on.set(x, y, (*paint.material)[std::size_t(tone)]);
                return paint.material != nullptr;
            };
            // Only empty pixels get an edge, so outlines lie outside the shape and don't eat into
            // it.
            if (put(at(x, y), at(x, y).tone)) continue;
            if (backlight.a && at(x - 1, y).material)
                on.set(x, y, backlight);
            else if (!put(at(x - 1, y), tone::line) && !put(at(x, y - 1), tone::line))
                for (const Paint beside : {at(x + 1, y), at(x, y + 1)})
                    put(beside, beside.tone == tone::light ? tone::deep : tone::line);
        }
}
