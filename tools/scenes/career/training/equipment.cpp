// What the boxer trains on, and the same things as icons for the gym's list.

#include <cmath>

#include "../families.h"
#include "../kit/gear.h"
#include "../kit/lighting.h"
#include "trainee.h"

namespace career {
using namespace pal;

// ---- Bags, from their hooks ----

static void pearBag(const Pen& pen) {
    pen.rect(-1, 0, 2, 5, fog);
    pen.limb({0, 7, 2}, {0, 23, 9}, tones::red);
    pen.shape(rounded({{0, 6}, {-4, 20}, {-3, 32}, {3, 32}, {4, 20}}), cream);
    pen.curve({{1, 11}, {3, 22}, {1, 30}}, canvas, 1.6);
    pen.rect(-2, 5, 4, 2, oxblood);
}

// Between the frames the bag leaves a fan of its own colour behind.
static void swingingPear(Image& on, int frame) {
    // One full swing, out to each side and back, so the last frame leads into the first. There
    // must be one angle for each of the 8 frames that drawEquipment() asks for.
    constexpr double angles[] = {0, 0.65, 1.1, 0.65, 0, -0.65, -1.1, -0.65};
    const double now = angles[frame], before = frame ? angles[frame - 1] : 0;
    const bool atTheBoard = std::abs(now) > 1;
    // The angles are radians from straight down, but arc() counts degrees with 90 straight down:
    // 0.65 becomes about 127.
    const double from = 90 + before * 360 / fullTurn, to = 90 + now * 360 / fullTurn;
    const Pen pen{on, {32, 0}};
    if (atTheBoard) {
        // At the ends of the swing, frames 2 and 6, there is no fan but three ticks, half a radian
        // back towards the middle: at 1.1 they lie round 0.6.
        for (double angle : {-0.5, 0.0, 0.5})
            pen.turned(now - std::copysign(0.5, now) + angle / 3).line({{0, 31}, {0, 35}}, cream);
    } else if (frame) {
        // The outer arc runs forwards and the inner one back, so that the outline closes without
        // crossing itself.
        Points fan = arc(0, 0, 31, 31, from, to);
        for (const Point& p : arc(0, 0, 16, 16, to, from)) fan.push_back(p);
        pen.shape(fan, {scarlet, 110});
        for (int r : {22, 30}) pen.line(arc(0, 0, r, r, from, to), pal::salmon);
    }
    // The bag is outlined on a picture of its own, with the same size and origin, so that the fan
    // gets no outline.
    on.draw(outlined(64, 40, {32, 0}, oxblood, [&](const Pen& p) { pearBag(p.turned(now)); }), 0,
            0);
}

static void hungBag(const Pen& pen, double half, double top, double bottom, const Tones& t) {
    // The chains spread from a swivel at 40% of the way down to the bag: with `top` at 20, from y
    // 8.
    const double swivel = top * 0.4;
    pen.rect(-1, 0, 2, swivel, mist);
    for (double x : {1 - half, -3.0, 3.0, half - 2})
        pen.line({{0, swivel}, {x, top}}, x < 0 ? fog : mist);
    // The foot goes first, for the tube then covers its upper half and leaves a round end at
    // `bottom`.
    pen.oval(0, bottom - 4, half, 4, t[1]);
    pen.tube(-half, top, half * 2, bottom - top - 4, t);
    for (double y : {top, bottom - 9}) pen.tube(-half, y, half * 2, 5, tones::leather);
    pen.rect(-half * 0.62, top + 8, 1.4, (bottom - top) * 0.25, t[4]);
}

// The seam shows how straight it hangs.
static void timingBag(const Pen& pen) {
    hungBag(pen, 13, 20, 83, tones::red);
    pen.tube(-13, 49, 26, 16, {leather, sand, canvas, cream, white});
    // The seam fills the space between the two straps, y 25 to 74, and the target's centre at 57
    // is the middle of the light band.
    pen.rect(-1, 25, 2, 49, white);
    pen.oval(0, 57, 6, 6, red);
    pen.oval(0, 57, 4, 4, white);
    pen.oval(0, 57, 2, 2, red);
}

static void combinationBag(const Pen& pen) {
    hungBag(pen, 14, 11, 63, tones::red);
    pen.star(-1, 30, 7, cream);
    pen.tube(-14, 42, 28, 5, tones::chalk);
    pen.line({{-13, 45}, {12, 43}}, mist);
}

// ---- The rope ----

// Between two gloves. `turn` is 0 on the floor and half a turn overhead. It is seen
// from a little below, so that it is still a bow while it passes his hips.
static void ropeLoop(const Pen& pen, double turn, Colour c, double thick) {
    // The second radius is 60 on the floor, 12 after a quarter turn and -60 overhead; below zero
    // it bends the bow upwards.
    pen.line(arc(0, 0, 37, 60 * std::cos(turn) + 12 * std::sin(turn), 0, 180), c, thick);
}

// He and the rope are two pictures with the same frames, for he takes the player's colours.
static void putRope(const Shelf& shelf) {
    constexpr double hops[] = {0, 4, 3, 1, 0, -1, -2, -2, -1, 0, 2, 4};
    std::vector<Image> poses;
    // This callback also fills `poses`, one for each frame, so putDyed() must come after it.
    shelf.put("sSkipRope", 80, 128, int(std::size(hops)), [&](Image& on, int frame) {
        const double turn = frame * fullTurn / std::size(hops), hop = hops[frame];
        // The rope passes before him in frames 7 to 11, thick and light, and behind him in frames
        // 1 to 5, thin and darker.
        const bool near = std::sin(turn) <= 0;
        const Pen hands{on, {40, 63 - hop}};
        const Image& man = poses.emplace_back(outlined(on.width, on.height, hands.origin, night,
                                                       [&](const Pen& p) { skipper(p, hop); }));
        if (frame) ropeLoop(hands, turn - 0.2, {white, 130}, 1);
        ropeLoop(hands.at(0, 1), turn, oxblood, 2);
        ropeLoop(hands, turn, near ? coral : scarlet, near ? 2 : 1);
        // Where he covers the rope it is cleared, so that it looks behind him whichever picture
        // lies on top; for this both need one size and origin.
        if (!near) on.change([&](int x, int y, Colour c) { return man.at(x, y).a ? Colour() : c; });
    });
    putDyed(shelf, "sSkipper", poses);
}

// ---- The treadmill ----

// From the floor under the footing line. The belt has run `travel` pixels to the left.
static void treadmill(const Pen& pen, int travel) {
    pen.line({{58, -12}, {68, -70}}, steel, 4);
    for (double x : {-76.0, 52.0}) pen.slab(x, -4, 10, 4, tones::steel);
    pen.limb({-78, -10, 6}, {50, -10, 6}, tones::iron);
    pen.rect(-78, -16, 130, 3, steel);
    // The marks are 8 apart and move 2 a frame, so that after four frames each stands where its
    // neighbour was. At the largest travel, 6, the first is at -78, the belt's left end.
    for (int x = -72 - travel; x < 52; x += 8) pen.rect(x, -16, 3, 3, fog);
    pen.limb({-77, -8, 4}, {50, -8, 4}, tones::steel);
    pen.rect(-68, -9, 106, 2, pal::sky);
    for (double x : {-77.0, 45.0}) {
        pen.oval(x, -8, 3, 3, slate);
        // Eight pixels of belt are half a turn here, after which a plain line across the roller
        // looks the same, so this loop closes with the belt.
        pen.at(x, -8).turned(-travel * fullTurn / 16).line({{-2, 0}, {2, 0}}, white);
    }
    pen.cushion({{50, -3}, {51, -24}, {66, -25}, {80, -14}, {80, -3}, {78, -2}, {52, -2}},
                tones::red);
    for (int x = 56; x < 74; x += 3) pen.rect(x, -13, 1, 7, maroon);
    pen.limb({62, -22, 3}, {72, -72, 3}, tones::chalk);
    pen.limb({68, -62, 2}, {40, -65, 2}, tones::chalk);
    pen.limb({42, -65, 2.8}, {26, -67, 2.8}, tones::red);
    pen.slab(52, -92, 32, 22, tones::steel);
    pen.rect(54, -90, 28, 14, pine);
    pen.line({{55, -82}, {61, -82}, {64, -88}, {68, -78}, {71, -82}, {80, -82}}, lime);
    for (int key = 0; key < 4; ++key) pen.rect(56 + key * 7, -74, 4, 2, key ? fog : scarlet);
}

// ---- Icons ----

static void speedBagIcon(const Pen& pen) {
    // The streaks lie left of straight down, at 100 to 132 degrees, since the bag has swung to the
    // right.
    for (int r : {30, 38}) pen.line(arc(0, -21, r, r, 100, 132), fog, 2);
    pearBag(pen.at(0, -21, 1.4).turned(-0.3));
    pen.slab(-26, -27, 52, 7, tones::wood);
}

static void heavyBagIcon(const Pen& pen) {
    combinationBag(pen.at(-2, -29, 0.9));
    for (double angle : {-0.6, 0.0, 0.6})
        pen.at(-8, 2).turned(angle).line({{-12, 0}, {-19, 0}}, gold, 2);
}

static void ropeIcon(const Pen& pen) {
    const Points loop = {{-16, 6},   {-30, -14}, {-8, -32}, {16, -16}, {0, 0},
                         {-14, -16}, {10, -32},  {30, -14}, {16, 6}};
    pen.curve(loop, sand, 3);
    pen.at(0, -1).curve(loop, cream);
    for (const Pen& side : {pen, pen.flipped()}) {
        side.limb({16, 6, 3}, {10, 24, 4.4}, tones::red);
        side.ball(16.5, 5, 3.4, 2.6, tones::chalk);
    }
}

static void treadmillIcon(const Pen& pen) {
    pen.limb({17, 18, 2.4}, {22, -16, 2.4}, tones::chalk);
    pen.limb({20, -8, 2}, {2, -9, 2}, tones::red);
    pen.limb({-23, 20, 5}, {22, 20, 5}, tones::steel);
    for (int x = -22; x < 12; x += 6) pen.rect(x, 15, 3, 2, chalk);
    pen.limb({16, 19, 6}, {22, 20, 5.6}, tones::red);
    pen.slab(9, -26, 20, 13, tones::steel);
    pen.rect(11, -24, 16, 9, pine);
    pen.line({{12, -19}, {16, -19}, {18, -23}, {20, -17}, {22, -19}, {26, -19}}, lime);
    runningShoe(pen.at(-9, 12).turned(0.15));
}

static void sparringIcon(const Pen& pen) {
    for (double angle : {-0.6, 0.0, 0.6})
        pen.at(0, -4).turned(angle).line({{0, -13}, {0, -23}}, gold, 2);
    glove(pen.at(-14, 7, 1.75).turned(1), tones::red);
    glove(pen.at(14, 7, 1.75).flipped().turned(1), tones::blue);
}

void drawEquipment(const Shelf& shelf) {
    shelf.put("sSpeedBag", 64, 40, 8, swingingPear);
    shelf.put("sHeavyBag", outlined(28, 84, {14, 0}, night, timingBag));
    shelf.put("sHeavyBagCombo", outlined(30, 64, {15, 0}, night, combinationBag));
    putRope(shelf);
    shelf.put("sTreadmill", 172, 94, 4, [](Image& on, int frame) {
        on = outlined(172, 94, {86, 94}, ink, [&](const Pen& pen) { treadmill(pen, frame * 2); });
    });
    shelf.put("sTreadmillShoe", outlined(20, 12, {10, 12}, night,
                                         [](const Pen& pen) { runningShoe(pen.at(0, 0, 0.8)); }));
    // The order here sets the frame number of each icon.
    shelf.put("sGymIcons", {icon(62, 62, speedBagIcon), icon(62, 62, heavyBagIcon),
                            icon(62, 62, ropeIcon), icon(62, 62, treadmillIcon)});
    shelf.put("sSparringIcon", icon(62, 62, sparringIcon));
}

}  // namespace career
