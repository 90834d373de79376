// The room in which a career ends, or doesn't: one bench between two flights of steps. Up the left
// ones wait the ring and the trainer, up the right ones the morning and the cat. The camera goes
// from one to the other while the boxer makes up his mind. Further right stand the lockers, before
// which two boxers arm themselves for a quick fight.

#include "../career/kit/furniture.h"
#include "../career/kit/lighting.h"
#include "../career/kit/outdoors.h"
#include "../drawings.h"
#include "../families.h"
#include "../portraits/pattern.h"
#include "../portraits/wardrobe.h"
#include "../props.h"

using namespace career;
using namespace pal;

// The retirement room is 600 wide and the lockers 400, side by side in one picture. `landing` is
// the row on which the trainer and the cat stand; it must stay on the strip with which stepsUp()
// ends, from about 76 to 81.
constexpr int width = 600, lockersWidth = 400, height = 225, floorY = 150, landing = 79;
constexpr double toTheRing = 76, toTheStreet = 518, wide = 88, high = 134;  // the two ways out

// ---- The ways out, from the middle of their foot ----

static void ringInItsLight(const Pen& pen) {
    pen.rect(-33, -124, 66, 64, night);
    for (int row = 0; row < 5; ++row)  // empty seats
        for (int x = -34 + row % 2 * 3; x < 34; x += 6)
            pen.shape(arch(x, -106 + row * 6, 5, 7), row % 2 ? dusk : plum);
    for (const int foot : {30, 20})
        haze(pen.on, pen.placed({{-foot / 3, -124}, {foot / 3, -124}, {foot, -73}, {-foot, -73}}),
             ice, 0.25);
    for (const int x : {-12, -4, 4}) pen.rect(x, -121, 7, 2, white);
    pen.shape({{-22, -81}, {22, -81}, {28, -73}, {-28, -73}}, white);
    for (const int x : {-22, 21}) pen.rect(x, -98, 1, 18, mist);
    for (const int y : {-98, -92, -86}) pen.rect(-28, y, 57, 1, y == -92 ? white : scarlet);
    for (const int x : {-29, 27}) pen.rect(x, -100, 3, 27, x < 0 ? scarlet : azure);
    pen.rect(-28, -73, 57, 9, red);
}

static void morning(const Pen& pen) {
    // skyBands() takes rows of the image and not of the pen, so -124 is written as floorY - 124.
    // This fits as long as the pen stands at floorY, where room() puts it.
    skyBands(pen.on, floorY - 124, floorY - 62, {azure, sky, ice, cream, lemon});
    pen.oval(-16, -88, 17, 17, lemon);
    pen.oval(-16, -88, 15, 15, white);
    for (const Point& at : Points{{8, -108}, {16, -112}, {24, -101}})
        flyingBird(pen.at(at.x, at.y), blue);
}

// `whatWaits` is seen through the far end of the passage.
template <class Paint>
static void stepsUp(const Pen& pen, const Tones& wall, const Tones& steps, Paint whatWaits) {
    within(pen, box(-wide / 2, -high, wide, high), [&](const Pen& way) {
        way.rect(-wide / 2, -high, wide, high, wall[1]);
        way.shape({{-44, -134}, {44, -134}, {33, -124}, {-33, -124}}, wall[0]);
        way.shape({{44, -134}, {33, -124}, {33, -60}, {44, 0}}, wall[2]);
        // What waits is painted first, so that the top steps and the landing can cover its foot.
        within(way, box(-33, -124, 66, 64), whatWaits);
        double y = 0;
        for (int step = 0; step < 6; ++step) {
            // Each step is shrunk as if further away: half its width goes from 44 to 34.5 over the
            // six.
            const double far = 1 / (1 + step * 0.055), half = wide / 2 * far;
            // Upwards is negative. The treads get flatter the closer they come to 75 up, the eye
            // level, where none would be seen: the first is 4.5 deep, the fourth 1.8 and the last
            // 0.7.
            const double riser = 10.5 * far, tread = 4.5 * far * (1 + y / 75);
            // The shift is -1, -1, 0, 0, 1, 1, so the steps brighten towards the opening.
            const Tones lit = relit(steps, step / 2 - 1);
            way.rect(-half, y - riser, 2 * half, riser, lit[1]);
            way.rect(-half, y - riser - tread, 2 * half, tread, lit[3]);
            way.rect(-half, y - riser, 2 * half, 1, lit[4]);
            y -= riser + tread;
        }
        way.rect(-33, y - 4, 66, 5, steps[3]);  // the landing
    });
}

static void trainerAndCat(Image& on) {
    for (const int middle : {92, 504}) Pen{on}.shadow(middle, landing, 14, 2);
    const Image trainer = drawn("trainer on the steps");
    // Placed by its height, so that the last row of the drawing falls on the landing, whatever its
    // size.
    on.draw(trainer, 77, landing - trainer.height + 1);
    stamp(on, "sitting cat", {{502, landing}}, {{"fur", dyed::black}});
}

// ---- The room ----

static void bareWall(Image& on) {
    wallTiles(on, 98, floorY, slate, dusk);
    on.rect(0, 96, on.width, 3, navy);
    skirting(on, floorY, tones::iron);
}

static void ceiling(Image& on) {
    on.rect(0, 0, on.width, 5, ink);
    on.rect(0, 5, on.width, 2, abyss);
}

constexpr int hooks = 14, hookY = 20;
constexpr int hookX(int hook) { return 173 + 21 * hook; }

static void wall(Image& on) {
    bareWall(on);
    withShadow(on, [](const Pen& pen) {
        pen.slab(160, hookY - 4, 296, 7, tones::wood);
        for (int hook = 0; hook < hooks; ++hook) pen.rect(hookX(hook) - 1, hookY - 1, 2, 6, fog);
        for (const double x : {toTheRing, toTheStreet})
            pen.slab(x - wide / 2 - 6, floorY - high - 6, wide + 12, high + 6, tones::steel);
    });
    // The light goes on before the ceiling, which stays dark, and before room() adds the floor,
    // the clothes and the steps, which are not touched by it.
    Lighting light(on, -0.8);
    for (const double x : {toTheRing, toTheStreet}) light.pool({x, floorY}, 330, 190, 1.2);
    light.apply(false);
    ceiling(on);
}

static void floor(Image& on) {
    // Each row of boards is one pixel deeper than the one behind it: they start at 150, 154, 159,
    // 165 and so on. The last starts at 222 and runs over the lower edge.
    for (int y = floorY, board = 4; y < height; y += board++)
        planks(on, 0, y, width, board, board, stuff::darkWood, std::uint32_t(y));
    // Widens from 88 at the foot of the steps to 160 at the lower edge. Both beams lean 40 pixels
    // inwards, towards the bench.
    const auto beam = [&](double from, double to, Colour light) {
        haze(on,
             {{from - wide / 2, floorY},
              {from + wide / 2, floorY},
              {to + 80, height},
              {to - 80, height}},
             light, 0.35);
    };
    beam(toTheRing, 116, orange);
    beam(toTheStreet, 478, lemon);
}

// The edge that a thing turns to the nearer way out gleams. `side` is -1 for the left one.
template <class Paint>
static void hang(Image& on, int hook, int side, Paint paint) {
    // Drawn alone on a blank picture so that its edge can be found: with side -1, a pixel with
    // nothing 2 to its left is lit. The shadow falls 3 to the other side.
    Image thing(width, height);
    paint(Pen{thing, {hookX(hook), hookY}});
    thing.change([&](int x, int y, Colour c) {
        return thing.at(x + 2 * side, y).a ? c : relit(c, 2, true);
    });
    castOn(on, thing, -3 * side, 3);
}

static auto clothes(const char* pattern, const Tones& cloth) {
    // The painter keeps its own copy of the cloth. It stamps at the hook's place in the picture,
    // so hang() must give it an image of full size.
    return [=](const Pen& hook) { stamp(hook.on, pattern, {hook.origin}, {{"cloth", cloth}}); };
}

static void hisThings(Image& on) {
    // Hooks left of the middle, at about 297, take -1 and those right of it 1: hook 5 is at 278,
    // hook 8 at 341.
    hang(on, 2, -1, clothes("robe", dyed::wine));
    hang(on, 5, -1, [](const Pen& hook) { hungGloves(hook.at(0, 0, 1.8), tones::wood); });
    hang(on, 8, 1, clothes("coat", tones::wood));
    hang(on, 10, 1, clothes("scarf", dyed::red));
    hang(on, 12, 1, clothes("father's cap", dyed::brown));

    const Pen pen{on};
    bench(pen.at(298, 194, 1.5), 176);
    bottle(pen.at(178, 168, 1.5), tones::blue);
    stamp(on, "folded towel", {{196, 171}});
    pen.shadow(232, 170, 17, 2);
    for (const Point& sole : Points{{236, 167}, {224, 170}}) stamp(on, "worn boot", {sole});
    kitBag(pen.at(386, 169, 1.2), stuff::denim);
}

static Image room() {
    Image on(width, height, dusk);
    wall(on);
    floor(on);
    hisThings(on);
    stepsUp(Pen{on, {toTheRing, floorY}}, stuff::darkWood, stuff::wine, ringInItsLight);
    stepsUp(Pen{on, {toTheStreet, floorY}}, tones::steel, tones::chalk, morning);
    trainerAndCat(on);
    return on;
}

// ---- The lockers, half hidden behind names and panels ----

static void locker(const Pen& pen, Dice& dice) {
    pen.slab(0, 0, 30, 116, tones::steel);
    for (const int y : {30, 33, 36}) pen.rect(9, y, 12, 1, slate);
    // The Dice comes by reference, so each locker rolls on from the one before; with a copy all
    // the plates would have the same colour.
    pen.rect(10, 44, 10, 5, dice.chance(0.5) ? fog : mist);
    pen.rect(23, 62, 2, 8, fog);
}

static Image lockers() {
    // The lamps, cones and pools share these two places, the middles of the third and the tenth of
    // twelve lockers.
    constexpr int boxers[] = {95, 305}, feet = 188;
    Image on(lockersWidth, height, dusk);
    bareWall(on);
    floorBoards(on, floorY, tones::steel);
    Dice dice(5);
    for (int x = 20; x < 380; x += 30) locker(Pen{on, {x, 32}}, dice);
    Lighting light(on, -2.3);
    for (const int x : boxers) {
        light.cone({x, 20}, 0.35, 260, 2.4);
        light.pool({x, feet}, 70, 24, 1.4);
    }
    light.apply(false);
    ceiling(on);
    for (const int x : boxers) hangingLamp(Pen{on, {x, 24}}, tones::steel);
    return on;
}

void drawLockerRoom(const Shelf& shelf) {
    Image on(width + lockersWidth, height);
    on.draw(room(), 0, 0);
    on.draw(lockers(), width, 0);
    shelf.put("sRetirementBG", on);
}
