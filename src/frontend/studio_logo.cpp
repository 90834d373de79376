/*
 * Draws a five-letter word from polygons instead of a font, in letter units that are 100 high. The
 * intro and the signature both measure it with wordWidth, turn units into pixels with a scale, and
 * send every shape through PeltoFillClipped. The intro moves the clipping edge across each letter
 * to reveal it, while the signature puts the edge so far out that nothing is cut.
 */
#include "frontend/studio_logo.h"

#include <algorithm>
#include <cmath>

#include "engine/num.h"
#include "engine/screen.h"
#include "text/draw_text.h"

// ---- The letters ----

// clang-format off
const std::vector<PeltoLetter>& PeltoLetters() {
    // The shapes of a letter share edges but do not overlap. The signature draws them translucent,
    // where an overlap would show as a darker or brighter patch.
    static const std::vector<PeltoLetter> letters = {
        {66, {{0, 0, 20, 0, 20, 100, 0, 100},                        // P
              {20, 0, 50, 0, 46, 18, 20, 18},
              {50, 0, 66, 16, 66, 46, 50, 62, 46, 44, 46, 18},
              {20, 44, 46, 44, 50, 62, 20, 62}}},
        {60, {{0, 0, 20, 0, 20, 100, 0, 100},                        // E
              {20, 0, 60, 0, 56, 18, 20, 18},
              {20, 41, 50, 41, 46, 59, 20, 59},
              {20, 82, 60, 82, 56, 100, 20, 100}}},
        {60, {{0, 0, 20, 0, 20, 100, 0, 100},                        // L
              {20, 82, 60, 82, 56, 100, 20, 100}}},
        {66, {{0, 0, 23, 0, 23, 18, 4, 18},                          // T
              {23, 0, 43, 0, 43, 100, 23, 100},
              {43, 0, 66, 0, 62, 18, 43, 18}}},
        {72, {{0, 16, 16, 0, 20, 18, 20, 82, 16, 100, 0, 84},        // O
              {16, 0, 56, 0, 52, 18, 20, 18},
              {56, 0, 72, 16, 72, 84, 56, 100, 52, 82, 52, 18},
              {20, 82, 52, 82, 56, 100, 16, 100}}},
    };
    return letters;
}
// clang-format on

static double wordWidth(double gap) {
    // Starts at minus one gap because the loop adds one after the last letter too: with a gap of
    // 12, letters of 324 units in all make 372.
    double width = -gap;
    for (const PeltoLetter& letter : PeltoLetters()) width += letter.w + gap;
    return width;
}

// Walks the outline and keeps the corners where x - 0.45 * y is at most d, adding a corner
// wherever a side crosses that line. With d = 10 the upright bar of the L loses (20, 0) and gains
// (10, 0) and about (20, 22.2), so five corners are filled. The outline must be convex, or the cut
// could join separate pieces into one.
void PeltoFillClipped(std::span<const double> polygon, double d, double ox, double oy,
                      double scale) {
    struct Corner {
        double x, y;
    };
    const auto corner = [&](std::size_t i) {
        i = 2 * i % polygon.size();
        return Corner{polygon[i], polygon[i + 1]};
    };
    const auto beyond = [d](const Corner& c) { return c.x - 0.45 * c.y - d; };
    Shape kept;
    const auto keep = [&](double x, double y) { kept.add(ox + x * scale, oy + y * scale); };
    for (std::size_t i = 0; 2 * i < polygon.size(); ++i) {
        const Corner a = corner(i), b = corner(i + 1);
        const double fa = beyond(a), fb = beyond(b);
        if (fa <= 0) keep(a.x, a.y);
        if ((fa <= 0) != (fb <= 0)) {
            // The two distances lie on different sides of the edge here, so they differ and the
            // division cannot be by zero.
            const double share = fa / (fa - fb);
            keep(num::lerp(a.x, b.x, share), num::lerp(a.y, b.y, share));
        }
    }
    if (kept.count >= 3) draw::fill(kept);
}

// ---- Large ----

void PeltoIntroDraw(double t) {
    const KeepPen before;
    pen.alpha = 1;
    pen.blend = blend::normal;
    pen.colour = black;
    draw::fill(rectangle(-2, -2, canvasWidth + 4, canvasHeight + 4));
    pen.colour = white;
    if (t < 0.4 || t >= 3) return;

    constexpr double gap = 12, everything = 10000;
    // The slow drift begins at 0.8, just as the fifth letter, which starts at 0.6 and takes 0.2,
    // is complete.
    const double drift = num::clamp((t - 0.8) / 2.2, 0, 1);
    const double s = canvasHeight * 0.21 / 100 * (1 + 0.014 * drift);
    double x = canvasWidth / 2 - wordWidth(gap) * s / 2 + 1.6 * drift;
    const double y = canvasHeight / 2 - 50 * s - 0.6 * drift;
    double start = 0.4;
    for (const PeltoLetter& letter : PeltoLetters()) {
        const double shown = num::clamp((t - start) / 0.2, 0, 1);
        const double eased = 1 - std::pow(1 - shown, 3);
        // The edge starts at -48 because the lower left corner of a letter, (0, 100), lies at -45
        // and must still be hidden. It ends 2 units past the letter's width, beyond its upper
        // right corner: for the P it runs from -48 to 68.
        const double d = shown >= 1 ? everything : -48 + (letter.w + 2 + 48) * eased;
        if (shown > 0) {
            for (const auto& polygon : letter.p)
                PeltoFillClipped(polygon, d, x - (1 - eased) * 9 * s, y + (1 - eased) * 7 * s, s);
        }
        x += (letter.w + gap) * s;
        start += 0.05;
    }
}

// ---- Small ----

static void drawWord(double x, double y, double s, double gap) {
    for (const PeltoLetter& letter : PeltoLetters()) {
        for (const auto& polygon : letter.p) PeltoFillClipped(polygon, 10000, x, y, s);
        x += (letter.w + gap) * s;
    }
}

void PeltoDrawSignature(double right, double top, double height, double opacity) {
    const KeepPen before;
    constexpr double gap = 16;
    const double s = height / 100, x = right - wordWidth(gap) * s;

    LocSetFont(Font::caps);
    pen.halign = Align::right;
    pen.valign = Align::middle;
    // Measured only after the font is set, since the size of "BY" depends on it.
    const double size = num::clamp(0.9 * height / textSize("BY").height, 0.3, 1);
    const double textX = x - 0.55 * height, middle = top + height / 2;
    const auto by = [&](int colour, double share, double y) {
        pen.colour = colour;
        pen.alpha = share * opacity;
        draw::text(textX, y, "BY", {.xscale = size, .yscale = size});
    };
    by(black, 0.5, middle + 1);
    by(white, 0.6, middle);

    pen.shader = nullptr;
    pen.colour = black;
    pen.alpha = 0.45 * opacity;
    drawWord(x + 1, top + 1, s, gap);
    pen.colour = white;
    pen.alpha = opacity;
    drawWord(x, top, s, gap);
}
