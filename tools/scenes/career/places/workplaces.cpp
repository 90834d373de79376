// The pictures of the jobs board: a wood, a bottling line, a lake. None shows the foreman.

#include "../families.h"
#include "../kit/goods.h"
#include "../kit/lighting.h"

namespace career {
using namespace pal;

// Paints three small pictures of 306 by 92 pixels, stored under one name as numbered frames.
// drawWorkplaces gives the shelf a painter that picks wood, bottlingLine or lake by the job's
// number and then draws the border over the result. Each scene fills the whole background first
// and adds its things from far to near, often letting a later shape hide the unfinished foot of an
// earlier one.
constexpr int wide = 306, high = 92;

static void fir(const Pen& pen, Colour dark, Colour lit) {
    pen.rect(-2, -8, 4, 8, umber);
    // Four tiers, each 11 higher and narrower than the last. A tier is 19 tall, so it overlaps the
    // next by 8 and no gap opens; the tip lies at -39 - 19 = -58.
    for (int tier = 0; tier < 4; ++tier) {
        const double foot = -6 - tier * 11, half = 16 - tier * 3.2;
        pen.shape({{-half, foot}, {0, foot - 19}, {half, foot}}, dark);
        pen.shape({{-half, foot}, {0, foot - 19}, {-half / 4, foot - 3}}, lit);
    }
}

static void logEnd(const Pen& pen) {
    pen.oval(0, 0, 8, 8, umber);
    pen.oval(0, 0, 6.5, 6.5, canvas);
    pen.ring(0, 0, 4, 4, sand);
    pen.oval(0, 0, 1, 1, leather);
}

static void wood(Image& on) {
    const Pen pen{on};
    skyBands(on, 0, 64, {azure, pal::sky, pal::sky, ice});
    pen.shape({{20, 64}, {96, 14}, {130, 38}, {168, 22}, {250, 64}}, mist);
    pen.shape({{78, 26}, {96, 14}, {113, 26}, {102, 23}, {95, 29}, {88, 23}}, white);
    // The small firs stand at 68, while the ground painted next begins at 66 and so covers their
    // feet.
    for (int x = 0; x < wide; x += 13) fir(pen.at(x, 68, 0.4 + x % 5 * 0.04), pine, moss);
    skyBands(on, 66, high, {moss, green, green});
    for (int x = 4; x < wide; x += 11)
        pen.at(x, 74 + x * 7 % 16).line({{-1, -2}, {0, 0}, {2, -3}}, lime);
    for (const Point& at : Points{{14, 84}, {46, 76}, {292, 86}})
        fir(pen.at(at.x, at.y, at.y / 58), moss, green);

    pen.shadow(226, 84, 42, 4);
    // Rows of 4, 3 and 2 logs. Ends 16 across sit side by side, and each row moves in by 8 and up
    // by 14, so its logs rest in the hollows below.
    for (int row = 0; row < 3; ++row) {
        for (int log = 0; log < 4 - row; ++log)
            logEnd(pen.at(200 + row * 8 + log * 16, 77 - row * 14));
    }
    pen.shadow(128, 86, 28, 4);
    pen.tube(108, 64, 36, 22, tones::leather);
    pen.oval(126, 64, 18, 5, canvas);
    pen.ring(126, 64, 11, 3, sand);
    on.draw(icon(64, 64, [](const Pen& middle) { axe(middle.at(0, 0, 1.2).turned(2.5)); }), 86, 14);
    for (const Point& chip : Points{{98, 84}, {154, 82}, {162, 87}, {90, 88}})
        pen.rect(chip.x, chip.y, 4, 2, cream);
}

static void sodaBottle(const Pen& pen, double filled, bool capped) {
    const Points glass = {{-6, 0},  {-6, -19}, {-2, -25}, {-2, -31},
                          {2, -31}, {2, -25},  {6, -19},  {6, 0}};
    pen.shape(glass, ice);
    within(pen, glass, [&](const Pen& inside) { inside.rect(-5, -filled, 10, filled - 1, amber); });
    pen.rect(-4, -18, 1, 15, white);
    // Cap and label belong together; an open bottle ends here with neither.
    if (!capped) return;
    pen.rect(-3, -33, 6, 3, scarlet);
    pen.rect(-6, -14, 12, 8, red);
    pen.star(0, -10, 3.5, cream);
}

static void bottlingLine(Image& on) {
    const Pen pen{on};
    skyBands(on, 0, high, {dusk, slate, slate, dusk});
    for (const int x : {14, 70, 196, 252}) {
        pen.rect(x, 14, 42, 22, night);
        for (int pane = 0; pane < 6; ++pane)
            pen.rect(x + 2 + pane % 3 * 13, 16 + pane / 3 * 10, 12, 8, pane < 3 ? azure : blue);
    }
    pen.slab(0, 3, wide, 6, tones::iron);
    pen.slab(130, 0, 46, 22, tones::red);
    pen.oval(143, 11, 6, 6, chalk);
    pen.line({{143, 11}, {146, 7}}, ink);
    for (const int x : {158, 167}) pen.oval(x, 11, 2.5, 2.5, x < 160 ? lime : gold);
    pen.shape({{145, 22}, {161, 22}, {155, 31}, {151, 31}}, fog);

    // Nine bottles, 34 apart. The four left of the filler are empty, the one at 153 is filled to
    // 12 and the rest to 22. The one at 187 is full but still open, and capping starts at 221.
    // Start and step have to keep hitting 153, the filler's middle.
    for (int x = 17; x < wide; x += 34)
        sodaBottle(pen.at(x, 70), x < 153 ? 0 : x == 153 ? 12 : 22, x > 200);
    // Runs from the filler to y = 59, which meets the surface in the bottle at 70 - 12 = 58. It
    // follows the bottle so as to show inside it.
    pen.rect(152, 31, 2, 28, orange);
    for (int x = 24; x < wide; x += 84) pen.slab(x, 80, 8, 12, tones::iron);
    pen.rect(0, 70, wide, 13, ink);
    pen.rect(0, 70, wide, 1, mist);
    for (int x = 6; x < wide; x += 14) {
        pen.oval(x, 77, 4, 4, steel);
        pen.oval(x, 77, 1.2, 1.2, fog);
    }
}

static void lake(Image& on) {
    constexpr int shore = 50;
    const Pen pen{on};
    skyBands(on, 0, shore, {violet, magenta, coral, pal::salmon, gold});
    pen.oval(214, shore, 20, 20, lemon);
    pen.shape({{0, shore}, {0, 30}, {44, 38}, {120, shore}}, plum);
    for (const int x : {6, 18, 29, 43, 56, 274, 288, 300})
        fir(pen.at(x, shore, 0.36 + x % 4 * 0.07), plum, plum);
    // The water covers the lower half of the sun, and also anything of the shore below 50.
    skyBands(on, shore, high, {blue, navy, navy, abyss});
    for (int y = shore + 1; y < high; y += 3) {
        // The sun's track narrows from a half width of 23 at the top to 9 at the bottom, and the
        // remainder makes its edges ragged.
        const int half = 20 - (y - shore) / 3 + y * 5 % 7;
        pen.rect(214 - half + y % 4, y, 2 * half, 1, y < 68 ? gold : coral);
        // These ripples end by 182 at the latest and so stay left of the sun's track.
        pen.rect(y * 53 % 170, y, 12, 1, azure);
    }

    const Pen boat = pen.at(104, 72);
    boat.cushion({{-10, -8}, {-9, -27}, {6, -27}, {10, -8}}, tones::red);
    boat.oval(0, -31, 5, 5.5, honey);
    boat.shape({{-9, -32}, {-4, -34}, {-3, -39}, {4, -39}, {5, -34}, {10, -32}}, canvas);
    boat.line({{2, -21}, {13, -16}}, honey, 3);
    boat.curve({{10, -14}, {36, -40}, {64, -42}}, soot);
    boat.line({{64, -42}, {66, 4}}, chalk);
    boat.ring(66, 6, 8, 2, pal::sky);
    boat.oval(66, 4, 2, 2.5, scarlet);
    // The hull follows the angler, so that its side hides his lower edge.
    boat.shape({{-38, -11}, {42, -13}, {28, 3}, {-32, 3}}, walnut);
    boat.line({{-38, -11}, {42, -13}}, sand, 2);
    boat.line({{-35, -4}, {34, -5}}, umber);
    boat.rect(-38, 3, 72, 1, pal::sky);
}

void drawWorkplaces(const Shelf& shelf) {
    shelf.put("sJobPictures", wide, high, 3, [](Image& on, int job) {
        // The order is the job's number, and the 3 passed above must equal the number of entries,
        // as nothing here checks the index.
        constexpr void (*places[])(Image&) = {wood, bottlingLine, lake};
        places[job](on);
        on.frame(0, 0, wide, high, ink);
    });
}

}  // namespace career
