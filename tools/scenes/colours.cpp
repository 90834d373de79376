/*
 * Maps colours to the palette and works out light and haze on top of that. lit multiplies the
 * channels; Air and shine send the result through snapped, so they end on a palette colour, while
 * tinted doesn't. snapped compares in Oklab, where distances follow the eye better than in RGB,
 * and remembers its answers for each thread, because pictures repeat the same colours over many
 * pixels.
 */
#include "colours.h"

#include <algorithm>
#include <cmath>
#include <unordered_map>

using namespace pal;

// Each group is a run of letters, dark to light.
const std::array<PaletteEntry, 48> palette = {{
    {'0', "ink", ink},         {'1', "night", night},   {'2', "dusk", dusk},
    {'3', "slate", slate},     {'4', "steel", steel},   {'5', "mist", mist},
    {'6', "fog", fog},         {'7', "chalk", chalk},   {'8', "white", white},

    {'a', "soot", soot},       {'b', "umber", umber},   {'c', "walnut", walnut},
    {'d', "leather", leather}, {'e', "sand", sand},     {'f', "canvas", canvas},
    {'g', "cream", cream},

    {'h', "oxblood", oxblood}, {'i', "maroon", maroon}, {'j', "red", red},
    {'k', "scarlet", scarlet}, {'l', "coral", coral},   {'m', "salmon", salmon},

    {'n', "rust", rust},       {'o', "amber", amber},   {'p', "orange", orange},
    {'q', "gold", gold},       {'r', "lemon", lemon},

    {'s', "abyss", abyss},     {'t', "navy", navy},     {'u', "blue", blue},
    {'v', "azure", azure},     {'w', "sky", sky},       {'x', "ice", ice},

    {'A', "pine", pine},       {'B', "moss", moss},     {'C', "green", green},
    {'D', "lime", lime},       {'E', "mint", mint},

    {'F', "plum", plum},       {'G', "violet", violet}, {'H', "magenta", magenta},
    {'I', "pink", pink},

    {'J', "bark", bark},       {'K', "cocoa", cocoa},   {'L', "clay", clay},
    {'M', "honey", honey},     {'N', "peach", peach},   {'O', "mauve", mauve},
}};

Colour colourOf(char letter) {
    for (const PaletteEntry& one : palette)
        if (one.letter == letter) return one.colour;
    return {};
}

// ---- The nearest colour ----

struct Lab {
    double l, a, b;
};

static Lab labOf(Colour c) {
    // Undoes the sRGB curve once for the 256 values a channel can have. Value 10 is 0.039 and
    // takes the straight part, 11 is 0.043 and takes the power.
    static const auto linear = [] {
        std::array<double, 256> table;
        for (int v = 0; v < 256; ++v) {
            const double x = v / 255.0;
            table[std::size_t(v)] = x <= 0.04045 ? x / 12.92 : std::pow((x + 0.055) / 1.055, 2.4);
        }
        return table;
    }();
    const double r = linear[c.r], g = linear[c.g], b = linear[c.b];
    const double l = std::cbrt(0.4122214708 * r + 0.5363325363 * g + 0.0514459929 * b);
    const double m = std::cbrt(0.2119034982 * r + 0.6806995451 * g + 0.1073969566 * b);
    const double s = std::cbrt(0.0883024619 * r + 0.2817188376 * g + 0.6299787005 * b);
    return {0.2104542553 * l + 0.7936177850 * m - 0.0040720468 * s,
            1.9779984951 * l - 2.4285922050 * m + 0.4505937099 * s,
            0.0259040371 * l + 0.7827717662 * m - 0.8086757660 * s};
}

Colour snapped(Colour c) {
    thread_local std::unordered_map<int, Colour> known;
    // Looks up and makes room in one step. A new entry holds no real answer until the loop below
    // fills it.
    const auto [place, isNew] = known.try_emplace(c.rgb());
    if (isNew) {
        static const auto labs = [] {
            std::array<Lab, 48> table;
            for (std::size_t i = 0; i < table.size(); ++i) table[i] = labOf(palette[i].colour);
            return table;
        }();
        const Lab want = labOf(c);
        double best = 1e9;
        for (std::size_t i = 0; i < labs.size(); ++i) {
            const double l = want.l - labs[i].l, a = want.a - labs[i].a, b = want.b - labs[i].b;
            // Differences in a and b count 1.6 times as much as lightness: 0.1 in a adds 0.016, in
            // l 0.010. Equal distances go to the earlier entry.
            const double distance = l * l + 1.6 * (a * a + b * b);
            if (distance < best) best = distance, place->second = palette[i].colour;
        }
    }
    // A copy, so that this caller's opacity doesn't get into the remembered colour.
    Colour found = place->second;
    found.a = c.a;
    return found;
}

// ---- Light and air ----

static Colour lit(Colour c, double r, double g, double b) {
    // A channel that passes 255 stops there, and fractions are cut off: 200 by 1.5 gives 255, 101
    // by 0.5 gives 50.
    const auto one = [](int v, double by) { return std::uint8_t(std::clamp(v * by, 0.0, 255.0)); };
    c.r = one(c.r, r);
    c.g = one(c.g, g);
    c.b = one(c.b, b);
    return c;
}

Colour tinted(Colour c, Colour tint) {
    return lit(c, tint.r / 255.0, tint.g / 255.0, tint.b / 255.0);
}

Colour Air::operator()(Colour c) const {
    const std::uint8_t opacity = c.a;
    // Light comes before haze, so that a dim lamp doesn't darken the haze as well.
    c = lit(c, light * lamp.r / 255, light * lamp.g / 255, light * lamp.b / 255);
    c = mixed(c, air, haze);
    c.a = opacity;
    return snapped(c);
}

void breathe(Image& picture, const Air& air) {
    picture.change([&](int, int, Colour c) { return air(c); });
}

void shine(Image& picture, double ambient, const std::vector<Lamp>& lamps, int steps) {
    picture.change([&](int x, int y, Colour c) {
        double r = ambient, g = ambient, b = ambient;
        for (const Lamp& lamp : lamps) {
            const double dx = (x + 0.5 - lamp.at.x) / lamp.xradius;
            const double dy = (y + 0.5 - lamp.at.y) / lamp.yradius;
            // 1 at the lamp's middle, 0 on the rim of its ellipse and negative outside.
            double near = 1 - std::sqrt(dx * dx + dy * dy);
            // Under a shade nothing above the lamp is lit. The cone's half width grows with depth,
            // to dy + 0.12 of xradius, and the light runs out at dy 1.
            if (lamp.shade)
                near = dy <= 0 ? 0 : std::min(1 - dy, 1.6 * (1 - std::abs(dx) / (dy + 0.12)));
            if (near <= 0) continue;
            // Rounding up makes the rings: with 5 steps 0.3 becomes 0.4, and the outermost ring
            // still gets a fifth. steps must be above 0.
            const double strength = lamp.strength * std::ceil(near * steps) / steps;
            r += strength * lamp.colour.r / 255;
            g += strength * lamp.colour.g / 255;
            b += strength * lamp.colour.b / 255;
        }
        return snapped(lit(c, r, g, b));
    });
}

void settle(Image& picture) {
    picture.change([](int, int, Colour c) { return snapped(c); });
}
