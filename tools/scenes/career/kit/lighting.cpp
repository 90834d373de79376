/*
 * Lights a finished picture by moving its colours along fixed ladders of darker, lighter or warmer
 * ones. Lighting keeps one level for each pixel; pool, cone, patch and darkCorners only add to
 * these, in whatever order, and nothing shows until apply turns the sums into whole steps. What is
 * to be lit must therefore be drawn before apply. The free functions for haze, motes, reflections
 * and sky change the picture at once.
 */
#include "lighting.h"

#include <algorithm>
#include <cmath>
#include <map>

#include "../../dice.h"

namespace career {

using Steps = std::map<int, Colour>;

// Each colour of a run leads to the next. Later runs overrule earlier ones.
static Steps stepsOf(std::initializer_list<std::string_view> runs) {
    // The last letter of a run gets no entry from it. In the darker table 0 has none at all, so it
    // stays as it is however many steps are asked for.
    Steps steps;
    for (std::string_view run : runs)
        for (std::size_t i = 0; i + 1 < run.size(); ++i)
            steps[colourOf(run[i]).rgb()] = colourOf(run[i + 1]);
    return steps;
}

Colour relit(Colour c, int steps, bool warm) {
    static const Steps darker = stepsOf({"876543210", "gfedcba0", "mlkjih1", "rqponJ", "xwvuts1",
                                         "EDCBA1", "IHGF1", "NMLKJa", "O3"});
    static const Steps lighter = stepsOf({"012345678", "abcdefg8", "hijklmg", "nopqr8", "stuvwx8",
                                          "ABCDEg", "FGHIm", "JKLMNg", "O5"});
    static const Steps warmer = stepsOf({"0123OLMNg", "45fg", "67g", "abcdefg8", "hijklmg",
                                         "nopqr8", "stuvwx8", "ABCDEg", "FGHIm", "JKL"});
    // Warmth counts only when lightening. From 3, two steps give 1 when darkening, 5 when
    // lightening and L when warming.
    const Steps& table = steps < 0 ? darker : warm ? warmer : lighter;
    // Empty pixels are left alone, a colour without an entry stays put, and the alpha of the
    // original is kept throughout.
    for (int i = 0; c.a && i < std::abs(steps); ++i)
        if (const auto next = table.find(c.rgb()); next != table.end()) c = {next->second, c.a};
    return c;
}

Tones relit(Tones t, int steps) {
    for (Colour& c : t) c = relit(c, steps);
    return t;
}

Lighting::Lighting(Image& room, double ambient)
    : room(room), levels(std::size_t(room.width * room.height), ambient) {}

template <class Amount>
void Lighting::add(Amount amount) {
    for (int y = 0; y < room.height; ++y)
        for (int x = 0; x < room.width; ++x)
            levels[std::size_t(y * room.width + x)] += amount(x, y);
}

void Lighting::pool(Point middle, double rx, double ry, double steps) {
    add([&](int x, int y) {
        return steps * std::max(0.0, 1 - std::hypot((x - middle.x) / rx, (y - middle.y) / ry));
    });
}

void Lighting::cone(Point lamp, double spread, double depth, double steps) {
    add([&](int x, int y) {
        const double across = std::abs(x - lamp.x), down = y - lamp.y;
        // The beam is 5 wide to either side at the lamp and grows by `spread` a row: at 0.5, 40
        // rows down, it reaches 25. Above the lamp there is no light.
        if (down < 0 || across > 5 + down * spread) return 0.0;
        return steps * std::max(0.0, 1 - std::hypot(across * 1.3, down) / depth);
    });
}

void Lighting::patch(const Points& corners, double steps) {
    // The polygon is painted on a spare picture only to learn which pixels it covers. These get
    // the full amount, with a hard edge.
    Image mask(room.width, room.height);
    mask.polygon(corners, pal::white);
    add([&](int x, int y) { return mask.at(x, y).a ? steps : 0; });
}

void Lighting::darkCorners(double steps) {
    add([&](int x, int y) {
        // Distance is measured from slightly below the middle, at 54% of the height. Nothing
        // darkens within 0.7, the full amount is reached at 1.3, and the upper corners, at 1.47,
        // get more than that.
        const double out = std::hypot(2.0 * x / room.width - 1, 2.0 * y / room.height - 1.08);
        return -steps * std::max(0.0, out - 0.7) / 0.6;
    });
}

void Lighting::apply(bool warm) {
    // Clamped because the slope looks one pixel to the right and one down, which at the last
    // column and row would leave the levels.
    const auto level = [&](int x, int y) {
        return levels[std::size_t(std::clamp(y, 0, room.height - 1) * room.width +
                                  std::clamp(x, 0, room.width - 1))];
    };
    room.change([&](int x, int y, Colour c) {
        // A seam of checks between two steps, equally wide however slowly the light falls off.
        const double slope =
            std::hypot(level(x + 1, y) - level(x, y), level(x, y + 1) - level(x, y));
        // Odd and even pixels are pushed opposite ways, so they round differently within `seam` of
        // a half. That is 2 x 1.6 = 3.2 pixels across at any gentle slope. Flat areas get no
        // checks, and steep edges stay sharp.
        const double seam = slope < 0.3 ? slope * 1.6 : 0;
        return relit(c, int(std::lround(level(x, y) + ((x + y) % 2 ? seam : -seam))), warm);
    });
}

void haze(Image& room, const Points& corners, Colour light, double strength) {
    Image mask(room.width, room.height);
    mask.polygon(corners, pal::white);
    mask.change([&](int x, int y, Colour c) {
        room.set(x, y, snapped(mixed(room.at(x, y), light, strength)));
        return c;
    });
}

void motes(Image& room, Point middle, int rx, int ry, Colour c) {
    // Seeded from the place, so the same call scatters the same motes each time.
    Dice dice{std::uint32_t(middle.x)};
    for (int mote = 0; mote < rx * ry / 70; ++mote) {
        const int x = dice.range(-rx, rx), y = dice.range(-ry, ry);
        room.set(int(middle.x) + x, int(middle.y) + y, c);
    }
}

void reflect(Image& room, int floor, int depth, double strength) {
    for (int down = 0; down < depth; ++down) {
        // Past half the depth every odd row is left out, so the reflection breaks up as it gets
        // further from the wall.
        if (down > depth / 2 && down % 2) continue;
        for (int x = 0; x < room.width; ++x) {
            const Colour above =
                room.at(std::min(x + (down % 4 == 3), room.width - 1), floor - 1 - down * 3 / 2);
            room.set(x, floor + down, snapped(mixed(room.at(x, floor + down), above, strength)));
        }
    }
}

void skyBands(Image& on, int top, int bottom, const std::vector<Colour>& colours) {
    const int count = int(colours.size());
    for (int y = top; y < bottom; ++y)
        for (int x = 0; x < on.width; ++x) {
            // Odd columns run one row ahead, which gives the borders between bands small teeth.
            // The limit keeps the last row's index below count: with 3 colours over 90 rows, row
            // 29 takes the first and row 30 the second.
            const int row = std::min(y + x % 2, bottom - 1) - top;
            on.set(x, y, colours[std::size_t(row * count / (bottom - top))]);
        }
}

}  // namespace career
