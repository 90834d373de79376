// What he catches himself, facing right.

#include "../families.h"
#include "../kit/gear.h"

namespace career {
using namespace pal;

struct Fish {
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
        side.oval(4, d + 1, 18, d * 0.7, kind.belly);
        for (int x = -9; x < 9; x += 3) {
            if (kind.pattern == Fish::spotted) side.rect(x, x % 2 ? -3 : -1, 1, 1, kind.marks);
            if (kind.pattern == Fish::barred) side.rect(x, -d, 1, d + x % 2, kind.marks);
            if (kind.pattern == Fish::scaled)
                for (int y : {-4, -1}) side.rect(x + y % 2, y, 1, 2, kind.marks);
        }
        side.curve({{11, -3}, {9, 0}, {11, 4}}, kind.skin[1]);
    });
    pen.shape({{8, 1}, {3, 2}, {4, 5}}, kind.fins);
    pen.rect(13, -2, 2, 2, white);
    pen.rect(14, -2, 1, 2, ink);
    pen.rect(16, 1, 3, 1, kind.skin[0]);
}

void drawFishes(const Shelf& shelf) {
    shelf.put("sFishes", 40, 20, int(std::size(fishes)), [](Image& on, int which) {
        on = icon(40, 20, [&](const Pen& pen) { fish(pen, fishes[which]); });
    });
}

}  // namespace career
