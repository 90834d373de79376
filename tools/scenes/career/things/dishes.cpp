// What is eaten. A cheap dish is pale and comes in tin or plastic; a good one has colour and china.

#include <cmath>

#include "../../dice.h"
#include "../families.h"
#include "../kit/goods.h"
#include "../kit/lighting.h"

namespace career {
using namespace pal;

// Paints sixteen meals, each built from a vessel and the food laid on it, and both from small
// shared painters. The vessel must come first, since it fills the whole area; what follows is laid
// from the back to the front, so later food covers earlier. heap() scatters small pieces such as
// grains, berries and macaroni over an oval. dish() chooses the painter by its Dish value, for the
// sprites of two sizes in drawDishes as well as for banners and desktop icons.
constexpr Tones roast = {umber, rust, amber, orange, gold};
constexpr Tones beef = {soot, bark, cocoa, clay, honey};
constexpr Tones cheese = {amber, orange, gold, lemon, cream};
constexpr Tones dairy = {canvas, cream, white, white, white};

// ---- What it comes in ----

static void plate(const Pen& pen, Colour band) {
    // The grey oval, 3 lower than the white one, shows below it as the plate's thickness. The last
    // oval is shifted a little to the lower right, so the well keeps a thin shadow at the upper
    // left.
    pen.oval(0, 7, 29, 20, mist);
    pen.oval(0, 4, 30, 20, white);
    pen.ring(0, 4, 28, 18.4, band);
    pen.oval(0, 4, 23, 14.5, fog);
    pen.oval(0.6, 5, 22.4, 13.6, chalk);
}

static void plasticPlate(const Pen& pen) {
    pen.oval(0, 6, 28, 19, slate);
    pen.oval(0, 4, 28, 18.5, mist);
    pen.oval(0, 4.5, 23, 14.5, steel);
}

static void bowl(const Pen& pen, const Tones& t, const Tones& filling) {
    pen.oval(0, 23, 12, 4, t[1]);
    // The ball would bulge above the rim, so it is cut off at -4, the height at which the rim's
    // oval is then drawn across the cut.
    within(pen, box(-30, -4, 60, 32), [&](const Pen& side) { side.ball(0, -2, 27, 26, t); });
    pen.oval(0, -4, 27, 15, t[4]);
    pen.oval(0, -4, 25, 13, t[1]);
    pen.oval(0, -2.5, 23.5, 11.5, filling[1]);
    pen.oval(-1, -3.5, 21, 10, filling[2]);
}

static void foilTray(const Pen& pen) {
    pen.slab(-28, 18, 56, 6, tones::steel);
    pen.slab(-30, -19, 60, 39, stuff::enamel);
    // The large well on the left takes the main dish, the two on the right are filled by
    // sideDishes.
    for (const Points& well : {box(-27, -16, 31, 33), box(7, -16, 20, 15), box(7, 2, 20, 15)}) {
        pen.shape(well, steel);
        // Relies on box() giving its corners clockwise from the upper left. The lighter floor
        // stays 1 off the left edge and 2 off the upper one, where the darker steel remains as
        // shadow.
        pen.shape({{well[0].x + 1, well[0].y + 2},
                   {well[1].x, well[1].y + 2},
                   well[2],
                   {well[3].x + 1, well[3].y}},
                  mist);
    }
}

// ---- What is on it ----

// Calls one(pen) for `count` places inside an oval, from the back to the front.
template <class One>
static void heap(const Pen& pen, double rx, double ry, int count, One one) {
    // The count starts the dice, so a heap of the same size has the same turns on each run.
    Dice dice{std::uint32_t(count)};
    for (int i = 0; i < count; ++i) {
        // Runs through the rows from back to front: with a count of 4 it gives -0.75, -0.25, 0.25
        // and 0.75. It stays between -1 and 1, so the root below has no negative to deal with, and
        // a count of 0 never gets as far as the division.
        const double down = 2 * (i + 0.5) / count - 1;
        // Steps of 0.618 keep neighbours well apart without dice: the first three values are -0.4,
        // 0.84 and 0.07. The root then narrows the row to the oval's width there; at -0.75 that is
        // 0.66 of rx.
        const double across = 2 * std::fmod(i * 0.618 + 0.3, 1) - 1;
        one(pen.at(across * rx * std::sqrt(1 - down * down), down * ry)
                .turned(dice.real(-1.5, 1.5)));
    }
}

static void grains(const Pen& pen, double rx, double ry, int count, Colour c) {
    heap(pen, rx, ry, count, [&](const Pen& at) { at.line({{0, 0}, {1, 0}}, c); });
}

static void berries(const Pen& pen, double rx, double ry, int count, const Tones& t) {
    heap(pen, rx, ry, count, [&](const Pen& at) { at.ball(0, 0, 2.3, 2.3, t); });
}

static void rice(const Pen& pen, const Tones& t) {
    pen.ball(0, 0, 12, 10, t);
    grains(pen, 10, 8, 26, t[0]);
}

static void broccoli(const Pen& pen) {
    pen.limb({0, 0, 2}, {1, 6, 1.6}, relit(tones::leaves, 1));
    for (const Point& at : Points{{0, -3}, {-3.5, 0}, {3.5, 0}})
        pen.ball(at.x, at.y, 3.6, 3.4, tones::leaves);
}

static void slice(const Pen& pen, Colour rind, Colour flesh, Colour core) {
    pen.oval(0, 0, 6, 5, rind);
    pen.oval(0, -0.5, 4.8, 3.8, flesh);
    pen.oval(0, -0.5, 2.2, 1.6, core);
}

static void strawberry(const Pen& pen) {
    pen.limb({0, -1, 4.2}, {0, 3.5, 2}, tones::red);
    pen.star(0, -4.5, 3.4, green);
    grains(pen.at(0, 1), 2.5, 2, 3, salmon);
}

// Goes from inside the bowl out over the rim, so it must be drawn after the bowl.
static void spoon(const Pen& pen) { pen.limb({14, -6, 1.4}, {25, -24, 2.4}, stuff::enamel); }

static void steam(const Pen& pen) {
    for (int x : {-9, 0}) pen.curve({{x, -19}, {x - 3, -23}, {x + 3, -26}, {x, -30}}, chalk);
}

static void drumstick(const Pen& pen, const Tones& t) {
    pen.limb({6, 0, 1.8}, {16, 0, 1.6}, stuff::linen);
    for (double y : {-1.6, 1.6}) pen.ball(17, y, 2.2, 2.2, stuff::linen);
    // The meat comes last and covers the near end of the bone.
    pen.limb({-6, 0, 8}, {7, 0, 3.2}, t);
}

static void wedgeOfCake(const Pen& pen, double high, const Tones& top) {
    // A layer of the long side, between two heights above its lower edge, which slopes from 9 on
    // the left to 14 on the right.
    const auto side = [&](double from, double to, Colour c) {
        pen.shape({{-20, 9 - from}, {19, 14 - from}, {19, 14 - to}, {-20, 9 - to}}, c);
    };
    side(0, 4, leather);
    // Cream fills everything above the base, then a darker strip and the topping are painted over
    // it. So `high` should stay well above 6; the callers use 11 and 18.
    side(4, high, cream);
    side(4, 6, canvas);
    pen.shape({{19, 14}, {23, 0}, {23, -high}, {19, 14 - high}}, sand);
    side(high - 2, high, top[1]);
    pen.shape({{-20, 9 - high}, {12, -5 - high}, {23, -high}, {19, 14 - high}}, top[2]);
    pen.line({{-17, 8 - high}, {10, -3 - high}}, top[3]);
}

// ---- The menu ----

static void emptyPlate(const Pen& pen) { plate(pen, fog); }

static void cheapPorridge(const Pen& pen) {
    bowl(pen, tones::steel, stuff::linen);
    grains(pen.at(0, -3), 18, 8, 22, sand);
    spoon(pen);
}

static void porridge(const Pen& pen) {
    bowl(pen, tones::blue, dairy);
    grains(pen.at(0, -3), 20, 9, 30, canvas);
    pen.curve({{-17, -3}, {-8, -12}, {-9, 4}, {0, -10}, {1, 5}}, gold, 2);
    berries(pen.at(11, -3), 6, 4, 7, stuff::velvet);
    steam(pen);
}

static void sideDishes(const Pen& pen) {
    foilTray(pen);
    berries(pen.at(17, -8), 7, 4, 12, tones::leaves);
    pen.ball(17, 9.5, 9, 6.5, stuff::linen);
    pen.rect(15, 6, 4, 3, gold);
}

static void meatTray(const Pen& pen) {
    // Must come first, as it draws the tray itself. The sauce then fills the large well from -26
    // to 4, up to its right edge.
    sideDishes(pen);
    pen.rect(-26, -12, 30, 29, rust);
    for (int y : {-7, 1, 9}) pen.limb({-19, y, 5.4}, {-4, y, 5.4}, beef);
}

static void fishTray(const Pen& pen) {
    sideDishes(pen);
    for (int x : {-21, -12, -3})
        pen.limb({x, -9, 4.2}, {x, 11, 4.2}, cheese), grains(pen.at(x, 1), 3, 11, 9, amber);
}

static void chickenAndRice(const Pen& pen) {
    plasticPlate(pen);
    rice(pen.at(-9, 0), dairy);
    drumstick(pen.at(8, 7).turned(-0.6), tones::wood);
}

static void roastChicken(const Pen& pen) {
    plate(pen, gold);
    rice(pen.at(-11, -2), cheese);
    drumstick(pen.at(7, -3).turned(-0.7), roast);
    drumstick(pen.at(9, 9).turned(-0.4), roast);
    // Whole-number division: the heights are 10 and 12, since -6 / 5 is -1.
    for (int x : {-15, -6}) broccoli(pen.at(x, 13 + x / 5));
}

static void yoghurt(const Pen& pen) {
    bowl(pen, {violet, magenta, pink, salmon, cream}, dairy);
    pen.curve({{-18, 0}, {-4, 7}, {14, 2}}, pink, 2);
    for (int x : {-13, -4}) strawberry(pen.at(x, -7 - x / 4, 1.2).turned(x * 0.05));
    slice(pen.at(7, -9), walnut, lime, cream);
    berries(pen.at(13, -1), 5, 3, 6, tones::blue);
}

static void macaroni(const Pen& pen) {
    bowl(pen, tones::red, cheese);
    heap(pen.at(0, -6), 19, 10, 34, [](const Pen& at) {
        // The same arc in amber, slightly shifted, goes under each piece and sets it off from its
        // neighbours.
        at.at(0.6, 1).line(arc(0, 1, 3, 3, 180, 360), amber, 2);
        at.line(arc(0, 1, 3, 3, 180, 360), lemon, 2);
    });
    steam(pen);
}

static void steak(const Pen& pen) {
    const Points cut = {{-23, -2}, {-12, -14}, {6, -12}, {17, -3}, {8, 6}, {0, 14}, {-17, 11}};
    plate(pen, gold);
    // The same outline 4 lower gives the cut its thickness.
    pen.at(0, 4).cushion(cut, stuff::wine, 2);
    pen.cushion(cut, beef, 3);
    // Four grill marks. The lower end lies at 6 for the first three and is raised to 1 for the
    // last, at x = -1, because the meat's lower edge climbs to the right.
    for (int x = -19; x < 4; x += 6)
        pen.line({{x + 2, 6 - std::max(0, x + 6)}, {x + 10, -8}}, soot, 1.6);
    pen.slab(-7, -6, 7, 5, stuff::gilt);
    for (int i = 0; i < 3; ++i)
        pen.limb({7 + i * 2, 14 + i * 1.5, 1.4}, {21 + i, 1 + i * 3, 1.8}, tones::leaves);
}

static void burger(const Pen& pen) {
    plate(pen.at(0, 3), scarlet);
    // i * 5 % 7 runs through 0, 5, 3, 1, 6, 4, 2, so the seven chips have seven different heights
    // in no visible order, fanned from -0.3 to 0.48. The carton follows and hides their lower
    // ends.
    for (int i = 0; i < 7; ++i)
        pen.at(18, 4).turned(i * 0.13 - 0.3).slab(-2, -22 + i * 5 % 7, 3, 20, stuff::gilt);
    pen.shape({{9, -5}, {28, -5}, {25, 14}, {12, 14}}, azure);
    for (int x : {16, 22}) pen.rect(x, -5, 2, 19, white);
    // Built from the bottom up, so each layer overlaps the one below it.
    pen.limb({-19, 13, 5}, {3, 13, 5}, roast);
    pen.limb({-21, 7, 4}, {5, 7, 4}, beef);
    pen.shape({{-24, 2}, {8, 2}, {2, 6}, {-6, 10}, {-13, 5}}, gold);
    pen.limb({-21, 1, 2}, {5, 1, 2}, tones::red);
    for (int x = -23; x < 10; x += 5) pen.ball(x, -2, 3.4, 2.4, tones::leaves);
    // Just the part of the ball above -3 is kept, which gives the upper bun a flat underside on
    // the salad.
    within(pen, box(-28, -20, 40, 17), [](const Pen& bun) { bun.ball(-8, -4, 16.5, 14, roast); });
    grains(pen.at(-8, -11), 11, 4, 9, cream);
}

static void salmonFillet(const Pen& pen) {
    const Points fillet = {{-24, 1}, {-20, -7}, {6, -13},  {12, -10},
                           {15, -1}, {10, 3},   {-16, 11}, {-22, 9}};
    plate(pen, azure);
    pen.at(0, 3).cushion(fillet, tones::steel, 1);
    pen.cushion(fillet, {red, scarlet, coral, coral, pal::salmon}, 2);
    // The term x / 4.0 lets the lines climb to the right with the fillet: the first starts at
    // -5.5, the last at -11.75.
    for (int x = -18; x < 10; x += 5)
        pen.curve({{x, -10 - x / 4.0}, {x + 4, -4 - x / 4.0}, {x + 2, 3 - x / 4.0}}, pal::salmon);
    slice(pen.at(19, 0), gold, lemon, white);
    for (int x : {3, 13}) broccoli(pen.at(x, 14 - x / 3));
}

static void kaleSalad(const Pen& pen) {
    bowl(pen, tones::wood, stuff::baize);
    heap(pen.at(0, -7), 19, 10, 24, [](const Pen& at) {
        for (int x : {-3, 0, 3}) at.ball(x, x ? 1 : -1, 3.6, 3.6, stuff::baize);
        at.line({{-2, 1}, {2, 0}}, lime);
    });
    berries(pen.at(0, -6), 16, 8, 6, tones::red);
    grains(pen.at(0, -7), 15, 8, 8, cream);
}

static void cucumberSalad(const Pen& pen) {
    bowl(pen, stuff::paper, tones::leaves);
    heap(pen.at(0, -6), 18, 9, 15, [](const Pen& at) {
        // A new pen with the same place and scale but without the turn that heap() gave it, so the
        // slices all lie flat instead of tilting.
        slice(Pen{at.on, at.origin, at.scale}, moss, mint, lime);
    });
    for (int x : {-9, 8}) pen.ring(x, -6 - x / 4, 4.6, 3.4, magenta);
}

static void cheapCheesecake(const Pen& pen) {
    plasticPlate(pen);
    wedgeOfCake(pen.at(0, 0, 0.85), 11, {sand, canvas, lemon, white, white});
}

static void cheesecake(const Pen& pen) {
    plate(pen, gold);
    wedgeOfCake(pen, 18, tones::red);
    // The upper ends follow the front edge of the topping, which falls by 5 over a length of 39,
    // about an eighth. The remainder keeps the sign of x, so the lower ends are at -3, 0 and 0.
    for (int x : {-8, 4, 13}) pen.limb({x, -6 + x / 8.0, 1.6}, {x, -1 + x % 3, 1.4}, tones::red);
    pen.ball(11, -15, 6, 4.4, dairy);
    strawberry(pen.at(10, -21, 1.1).turned(0.5));
}

void dish(const Pen& pen, Dish which) {
    // In the order of the Dish values, which serve as the index.
    constexpr void (*dishes[])(const Pen&) = {
        emptyPlate,   cheapPorridge, porridge,        meatTray,  fishTray, chickenAndRice,
        roastChicken, yoghurt,       macaroni,        steak,     burger,   salmonFillet,
        kaleSalad,    cucumberSalad, cheapCheesecake, cheesecake};
    // Checks the number of entries but not their order, so a new dish must be entered at the same
    // place in both.
    static_assert(std::size(dishes) == std::size_t(Dish::count));
    dishes[int(which)](pen);
}

void drawDishes(const Shelf& shelf) {
    shelf.put("sMeals", 64, 64, int(Dish::count), [](Image& on, int which) {
        on = icon(64, 64, [&](const Pen& pen) { dish(pen, Dish(which)); });
    });
    shelf.put("sMealsSmall", 28, 28, int(Dish::count), [](Image& on, int which) {
        // The same drawing made smaller: 64 * 0.42 is just under 27 and fits into 28.
        on = icon(28, 28, [&](const Pen& pen) { dish(pen.at(0, 0, 0.42), Dish(which)); });
    });
}

}  // namespace career
