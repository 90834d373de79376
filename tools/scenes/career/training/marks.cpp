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
        const Pen lanes[] = {pen.flipped(), pen, pen.turned(-fullTurn / 4)};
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

// A skipper in little, for the rope's gauge: his rope goes round in four frames.
static void ropeBadge(Image& on, int frame) {
    constexpr double bulges[] = {14, 5, -15, -5};
    on = icon(40, 40, [&](const Pen& pen) {
        const Pen man = pen.at(0, frame ? 0 : -2);
        pen.oval(0, 0, 19, 19, gold);
        pen.oval(0, 0, 17, 17, cream);
        man.oval(0, -9, 3, 3, navy);
        man.shape({{-4, -5}, {4, -5}, {3, 4}, {-3, 4}}, navy);
        for (const Pen& side : {man, man.flipped()}) {
            side.line({{3, -4}, {6, 0}, {11, 0}}, navy, 2);
            side.rect(1, 4, 2, 8, navy);
        }
        pen.line(arc(0, 0, 12, bulges[frame], 0, 180), scarlet, 2);
    });
}

// One step of that gauge. White, for the game tints it.
static void chevron(Image& on, int) {
    on.polygon({{0, 0}, {11, 5}, {22, 0}, {22, 7}, {11, 12}, {0, 7}}, white);
}

// What flies from an arrow or a shoe that was caught.
static void burst(Image& on, int frame) {
    for (int ray = 0; ray < 8; ++ray)
        Pen{on, {22, 22}}
            .turned((ray + 0.5) * 0.7854)
            .line({{11 + frame * 4, 0}, {16 + frame * 2, 0}}, frame ? lemon : white, 2);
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
    shelf.put("sRopeBadge", 40, 40, 4, ropeBadge);
    shelf.put("sGaugeChevron", 22, 12, 1, chevron);
    shelf.put("sDrillBurst", 44, 44, 3, burst);
    shelf.put("sWoodenLabel", 192, 28, 1, woodenLabel);
    shelf.put("sDrillVignette", 400, 225, 1, vignette);
    shelf.put("sGaugeMarker", icon(12, 24, gaugeMarker));
    shelf.put("sSkillBlueNick", 13, 10, 1, [](Image& on, int) { nick(on, relit(tones::blue, 1)); });
    shelf.put("sSkillGoldNick", 13, 10, 1, [](Image& on, int) { nick(on, stuff::gilt); });
}

}  // namespace career
