// What he catches himself, facing right.

#include <cmath>

#include "../families.h"
#include "../kit/gear.h"

namespace career {
using namespace pal;

struct Fish {
    // Used by place: 0 for mouth and fin rays, 1 for the gill, 2 and 3 for the flank, 4 for the
    // shine seen close by.
    Tones skin;
    Colour belly, fins, marks;
    double depth, snout;  // half its height, at the shoulder and at the mouth
    double backFin;       // where it stands, from the middle
    enum { scaled, spotted, barred, plain } pattern;
};
// Carp, salmon, cod, bass, tuna, pike.
constexpr Fish fishes[] = {
    {{umber, rust, amber, orange, gold}, lemon, rust, rust, 6.5, 3, -1, Fish::scaled},
    {stuff::enamel, pal::salmon, steel, slate, 4.6, 1.8, 0, Fish::spotted},
    {tones::wood, cream, walnut, umber, 5.4, 3, 4, Fish::spotted},
    {tones::leaves, mint, amber, pine, 6, 2.4, 1, Fish::barred},
    {tones::blue, chalk, gold, navy, 6.5, 1.4, 3, Fish::plain},
    {stuff::baize, mint, rust, lime, 3.6, 1.2, -8, Fish::spotted},
};

static void fish(const Pen& pen, const Fish& kind) {
    const double d = kind.depth;
    pen.shape({{-11, 0}, {-19, -d - 1}, {-16.5, 0}, {-19, d + 1}}, kind.fins);
    pen.at(kind.backFin, 0).shape({{5, 1 - d}, {0, -d - 3}, {-5, -d - 1}, {-5, 0}}, kind.fins);
    pen.shape({{-3, d - 2}, {-8, d + 2}, {-8, 0}}, kind.fins);
    const Points body = {{-14, -1.4},      {-4, -d}, {8, -d}, {19, -kind.snout},
                         {19, kind.snout}, {8, d},   {-4, d}, {-14, 1.4}};
    within(pen, rounded(body), [&](const Pen& side) {
        side.rect(-20, -10, 40, 20, kind.skin[2]);
        side.oval(2, 1, 18, d - 1.5, kind.skin[3]);
        // Its centre lies below the outline, so just the upper part shows: with a depth of 6.5 it
        // begins at 2.95 and is cut off at 6.5.
        side.oval(4, d + 1, 18, d * 0.7, kind.belly);
        for (int x = -9; x < 9; x += 3) {
            if (kind.pattern == Fish::spotted)
                side.oval(x + 0.5, x % 2 ? -2.5 : -0.5, 0.55, 0.55, kind.marks);
            // The remainder goes -1, 0, -1, 0, 1, 0 as x steps from -9 to 6, so the bars end at
            // uneven heights.
            if (kind.pattern == Fish::barred) side.rect(x, -d, 1, d + x % 2, kind.marks);
            // For y = -1 the remainder is -1, which sets the lower row one unit to the left of the
            // upper.
            if (kind.pattern == Fish::scaled)
                for (int y : {-4, -1}) side.rect(x + y % 2, y, 1, 2, kind.marks);
        }
        side.curve({{11, -3}, {9, 0}, {11, 4}}, kind.skin[1]);
    });
    pen.shape({{8, 1}, {3, 2}, {4, 5}}, kind.fins);
    pen.rect(13, -2, 2, 2, white);
    pen.rect(14, -2, 1, 2, ink);
    pen.line({{15.5, 1.4}, {18, 0.8}}, kind.skin[0]);
}

// What can be seen only from close by.
static void finerPoints(const Pen& pen, const Fish& kind) {
    for (int ray = -3; ray <= 3; ++ray) {
        const double spread = ray / 3.5;
        pen.line({{-14, spread}, {-16.4 - 1.6 * std::abs(spread), spread * kind.depth}},
                 kind.skin[0]);
    }
    for (int ray = 0; ray < 4; ++ray)
        pen.at(kind.backFin - 2 * ray, -kind.depth)
            .line({{2.4, 0}, {0.6, 0.35 * ray - 2.2}}, kind.skin[0]);
    for (int row = -1; row <= 1; ++row)
        for (double x = -7 + row % 2; x < 8; x += 2)
            pen.line(arc(x, row * kind.depth * 0.3, 0.7, 0.7, 100, 260), kind.skin[2]);
    pen.curve({{-6, -0.55 * kind.depth}, {1, -0.8 * kind.depth}, {8, -0.62 * kind.depth}},
              kind.skin[4], 0.4);
    // A radius of 1.5 just hides the square eye from fish(), whose corners lie about 1.41 from
    // this centre.
    pen.oval(14, -1, 1.5, 1.5, kind.skin[0]);
    pen.oval(14, -1, 1.25, 1.25, lemon);
    pen.oval(14.2, -1, 0.8, 0.8, ink);
    pen.oval(13.8, -1.4, 0.3, 0.3, white);
}

void drawFishes(const Shelf& shelf) {
    shelf.put("sFishes", 40, 20, int(std::size(fishes)), [](Image& on, int which) {
        on = icon(40, 20, [&](const Pen& pen) { fish(pen, fishes[which]); });
    });
    shelf.put("sFishesClose", 180, 90, int(std::size(fishes)), [](Image& on, int which) {
        on = icon(180, 90, [&](const Pen& pen) {
            fish(pen.at(0, 0, 4.5), fishes[which]);
            finerPoints(pen.at(0, 0, 4.5), fishes[which]);
        });
    });
}

}  // namespace career
