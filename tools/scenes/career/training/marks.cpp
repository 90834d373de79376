// What a drill shows over its room: arrows, markers, the wooden label, the dark round the result.

#include <cmath>

#include "../families.h"
#include "../kit/ironwork.h"
#include "../kit/lighting.h"
#include "../kit/outdoors.h"

namespace career {
using namespace pal;

// Points right, 16 long, with a lit upper edge.
static void arrow(const Pen& pen, Colour body, Colour shade) {
    const Points corners = {{-8, -3.5}, {-1, -3.5}, {-1, -8.5}, {8.5, 0},
                            {-1, 8.5},  {-1, 3.5},  {-8, 3.5}};
    pen.shape(corners, body);
    pen.on.change([&](int x, int y, Colour c) { return pen.on.at(x, y + 1).a ? c : shade; });
}

static void arrowLamp(Image& on, int lit) {
    on = icon(16, 16, [&](const Pen& pen) {
        arrow(pen.at(0, 0, 0.82), lit ? lemon : steel, lit ? orange : slate);
    });
    if (lit) on.rect(3, 6, 7, 1, white);
}

static void laneArrow(Image& on, int lane) {
    on = icon(20, 20, [&](const Pen& pen) {
        const Pen lanes[] = {pen.flipped(), pen, pen.turned(-1.5708)};
        arrow(lanes[lane], white, fog);
    });
}

// Where a falling arrow fits: its shape, hollow.
static void laneSlot(Image& on, int lane) {
    Image shape;
    laneArrow(shape, lane);
    shape.change([](int, int, Colour c) { return Colour(c == Colour(ink) ? lemon : dusk); });
    on.draw(shape, 1, 1);
    outline(on, ink);
}

// Its middle is stretched, so the grain runs its whole length and the nails keep to the corners.
static void woodenLabel(Image& on, int) {
    const Pen pen{on};
    on.rect(0, 1, on.width, on.height - 2, ink);
    on.rect(1, 0, on.width - 2, on.height, ink);
    pen.slab(1, 1, on.width - 2, on.height - 2, {ink, soot, umber, leather, sand});
    on.rect(2, 2, on.width - 4, 1, walnut);
    for (int y : {4, 7, 11, 17, 21, 24})
        for (int x = 8; x < on.width - 8; ++x)
            if (wander(x / 5.0, y) > 0.15) on.set(x, y, y < 8 || y == 21 ? walnut : soot);
    for (int x : {4, on.width - 6}) rivets(pen, {x, 5}, {x, on.height - 7}, 2, tones::brass);
}

static void vignette(Image& on, int) {
    for (int y = 0; y < on.height; ++y)
        for (int x = 0; x < on.width; ++x) {
            const double out = std::hypot(2.0 * x / on.width - 1, 2.0 * y / on.height - 1);
            const int step = int(std::max(0.0, out - 0.45 + (x + y) % 2 * 0.025) * 7);
            on.set(x, y, {ink, 50 + step * 24});
        }
}

static void gaugeMarker(const Pen& pen) {
    pen.rect(-1, -8, 2, 16, white);
    for (int end : {-1, 1}) pen.shape({{-5, end * 11}, {5, end * 11}, {0, end * 5}}, white);
}

static void nick(Image& on, const Tones& t) {
    Pen{on}.slab(0, 0, on.width, on.height, t);
    on.rect(1, 1, on.width - 2, 3, t[3]);
    on.rect(2, 1, 4, 1, t[4]);
}

void drawDrillMarks(const Shelf& shelf) {
    shelf.put("sArrowLight", 16, 16, 2, arrowLamp);
    shelf.put("sArrowLane", 20, 20, 3, laneArrow);
    shelf.put("sArrowSlot", 22, 22, 3, laneSlot);
    shelf.put("sArrowBag", icon(12, 12, [](const Pen& pen) {
                  pen.shape({{-5, -5.5}, {5.5, 0}, {-5, 5.5}, {-2, 0}}, white);
              }));
    shelf.put("sWoodenLabel", 192, 28, 1, woodenLabel);
    shelf.put("sDrillVignette", 400, 225, 1, vignette);
    shelf.put("sGaugeMarker", icon(12, 24, gaugeMarker));
    shelf.put("sSkillBlueNick", 13, 10, 1, [](Image& on, int) { nick(on, relit(tones::blue, 1)); });
    shelf.put("sSkillGoldNick", 13, 10, 1, [](Image& on, int) { nick(on, stuff::gilt); });
}

}  // namespace career
