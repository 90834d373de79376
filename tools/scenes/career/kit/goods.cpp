/*
 * Draws everyday objects as small signs, each built from flat and shaded shapes laid from back to
 * front. Most are self-contained, but some borrow: the playing card uses heart from the boxing
 * gear, and the pill bottle uses bolt from further down. Symmetrical things are drawn once for a
 * pen and once for its flipped copy, and round ones by turning the pen about the middle. Where a
 * dome or half a shape is wanted, a whole one is drawn through a clipping box.
 */
#include "goods.h"

#include "lighting.h"

namespace career {
using namespace pal;

// ---- Post and shopping ----

void envelope(const Pen& pen) {
    pen.slab(-20, -13, 40, 26, stuff::linen);
    pen.shape({{-19, -12}, {0, 2}, {-19, 12}}, cream);
    for (double x : {-19.0, 19.0}) pen.line({{x, 12}, {x / 4, 0}}, sand);
    // The sand flap is the shadow of the white one: its tip lies at 6 against 3.5. The seal,
    // reaching from -2.4 to 6.4, covers both tips and must stay last.
    pen.shape({{-20, -12}, {20, -12}, {0, 6}}, sand);
    pen.shape({{-20, -13}, {20, -13}, {0, 3.5}}, white);
    pen.ball(0, 2, 4.4, 4.4, tones::red);
}

void banknote(const Pen& pen) {
    pen.rect(-18, -9, 36, 18, moss);
    pen.rect(-17, -8, 34, 16, mint);
    pen.rect(-15, -6, 30, 12, lime);
    pen.oval(0, 0, 6, 7, green);
    pen.star(0, 0, 5, mint);
    for (int x : {-11, 11}) pen.oval(x, 0, 2, 2, green);
}

void coin(const Pen& pen) {
    // The darkest disc sits lower and to the right, so that a sliver of it shows as the coin's
    // edge.
    pen.oval(0.6, 0.8, 6, 6, amber);
    pen.oval(0, 0, 5.6, 5.6, lemon);
    pen.oval(0.3, 0.3, 4.4, 4.4, gold);
    pen.star(0.3, 0.3, 3.6, orange);
}

void shoppingBag(const Pen& pen, const Tones& t) {
    // Angles of arc are in degrees and run clockwise from the right, as y points down, so 180 to
    // 360 is the upper half. This handle is drawn before the bag and seems to hang behind it; the
    // other comes last.
    pen.line(arc(3, -10, 7, 10, 180, 360), sand, 1.6);
    pen.shape({{8, -10}, {14, -12}, {18, 17}, {10, 20}}, t[1]);
    pen.shape({{-14, -10}, {10, -10}, {12, 20}, {-17, 20}}, t[2]);
    pen.shape({{-14, -10}, {-10, -10}, {-13, 20}, {-17, 20}}, t[3]);
    pen.rect(-14, -10, 24, 2, t[3]);
    pen.line(arc(-2, -6, 7, 13, 180, 360), cream, 1.6);
    pen.star(-2, 8, 8, white);
}

void trolley(const Pen& pen) {
    const Points basket = {{-13, -8}, {19, -8}, {15, 7}, {-9, 7}, {-13, -8}};
    // The lower ends are drawn in towards the middle to follow the basket as it narrows: the bar
    // at -7 ends at -4.6, the one at 13 ends at 11.4.
    for (int x = -7; x < 16; x += 5) pen.line({{x, -8}, {x * 0.8 + 1, 7}}, fog);
    pen.line({{-11, 0}, {17, 0}}, fog);
    pen.line(basket, white, 2);
    pen.line({{-20, -14}, {-15, -14}, {-9, 7}, {-11, 12}, {15, 12}}, white, 2);
    for (int x : {-7, 12}) pen.ball(x, 16, 3.4, 3.4, stuff::gilt);
}

void parcel(const Pen& pen) {
    pen.shape({{-16, -6}, {-7, -14}, {18, -14}, {9, -6}}, canvas);
    pen.shape({{9, -6}, {18, -14}, {18, 8}, {9, 16}}, leather);
    pen.rect(-16, -6, 25, 22, sand);
    // The tape bends at the front's upper edge, y = -6, and then runs 9 right and 8 up, the same
    // slant as the sides of the top face.
    pen.shape({{-6, 2}, {-6, -6}, {3, -14}, {8, -14}, {-1, -6}, {-1, 2}}, scarlet);
    pen.rect(-1, 7, 8, 6, white);
}

// ---- Work ----

void briefcase(const Pen& pen) {
    // The handle's ends at -10 lie inside the case, whose top is at -11, so drawing the case
    // afterwards hides them.
    pen.line({{-7, -10}, {-6, -16}, {6, -16}, {7, -10}}, walnut, 3);
    pen.slab(-19, -11, 38, 27, {soot, umber, rust, amber, orange});
    pen.rect(-18, 1, 36, 2, umber);
    pen.slab(-19, -11, 38, 12, {soot, rust, amber, orange, gold});
    for (int x : {-13, 8}) pen.slab(x, -2, 5, 7, stuff::gilt);
}

void hardHat(const Pen& pen) {
    // The ball would reach down to 22; the box ends at 7 and leaves a dome. The brim, centred on
    // 7, hides the cut.
    within(pen, box(-20, -14, 40, 21),
           [](const Pen& shell) { shell.ball(0, 5, 15, 17, stuff::gilt); });
    pen.tube(-3, -13, 6, 19, stuff::gilt);
    pen.limb({-17, 7, 2.4}, {17, 7, 2.4}, stuff::gilt);
}

void axe(const Pen& pen) {
    pen.limb({0, -19, 2}, {1, 19, 2.4}, tones::wood);
    pen.shape({{-5, -17}, {4, -17}, {14, -21}, {16, -12}, {14, -4}, {4, -9}, {-5, -9}}, scarlet);
    pen.shape({{11, -20}, {14, -21}, {16, -12}, {14, -4}, {11, -6}}, chalk);
}

// ---- The doctor, and those who aren't ----

void firstAidKit(const Pen& pen) {
    pen.line({{-7, -10}, {-6, -16}, {6, -16}, {7, -10}}, mist, 3);
    pen.slab(-19, -11, 38, 28, stuff::paper);
    pen.rect(-19, 14, 38, 3, mist);
    pen.rect(-18, -6, 36, 1, fog);
    for (int x : {-15, 11}) pen.slab(x, -8, 4, 6, tones::steel);
    pen.rect(-3, -4, 6, 16, green);
    pen.rect(-8, 1, 16, 6, green);
}

void pillBottle(const Pen& pen) {
    pen.tube(-11, -11, 22, 30, tones::brass);
    pen.tube(-11, -3, 22, 16, stuff::paper);
    pen.tube(-13, -19, 26, 8, stuff::paper);
    for (int x = -10; x < 12; x += 3) pen.rect(x, -17, 1, 5, mist);
    // The bolt with its shadow is 42 high, which at 0.36 comes to about 15 and fits the label's
    // 16.
    bolt(pen.at(-1, 5, 0.36));
}

void capsule(const Pen& pen, const Tones& t) {
    pen.limb({-5, 0, 4}, {5, 0, 4}, stuff::paper);
    // The same limb again, clipped to the right of the middle, so both halves share one outline.
    // The coordinates in the two calls must stay equal.
    within(pen, box(0, -6, 12, 12), [&](const Pen& half) { half.limb({-5, 0, 4}, {5, 0, 4}, t); });
}

void die(const Pen& pen) {
    pen.cushion(roundedBox(-10, -10, 20, 20, 4), stuff::paper, 2);
    for (int x : {-5, 5})
        for (int y : {-5, 5}) pen.oval(x, y, 2, 2, night);
    pen.oval(0, 0, 2, 2, red);
}

void playingCard(const Pen& pen, bool hearts) {
    pen.rect(-13, -18, 26, 36, mist);
    pen.rect(-12, -17, 24, 34, white);
    if (hearts) {
        heart(pen.at(0, 0, 0.75), tones::red);
    } else {
        // A heart turned upside down makes the spade's body, and the triangle below is its stem.
        heart(pen.at(0, -2, 0.75).turned(fullTurn / 2), {ink, ink, night, night, night});
        pen.shape({{0, 1}, {4, 9}, {-4, 9}}, night);
    }
    // The side is a factor for both axes, so the pips land in opposite corners, at (-8.5, -13) and
    // (8.5, 13).
    for (int side : {-1, 1}) pen.oval(side * 8.5, side * 13, 1.6, 2, hearts ? red : night);
}

void hatAndShades(const Pen& pen) {
    pen.ball(0, 3, 11, 13, tones::chalk);
    for (const Pen& side : {pen, pen.flipped()}) {
        // The two halves of the collar get different tones, told apart by whether the pen is
        // mirrored. The glasses below meet in the middle, so they need no separate bridge.
        side.shape({{0, 21}, {3, 12}, {16, 5}, {15, 13}, {21, 21}}, side.mirrored ? steel : slate);
        side.shape({{0, -1}, {11, -1}, {9, 6}, {3, 6}, {1, 1}, {0, 1}}, ink);
        side.rect(4, 1, 4, 2, mint);
    }
    pen.cushion({{-12, -5}, {-11, -21}, {0, -17}, {11, -21}, {12, -5}}, tones::steel, 2);
    pen.rect(-11, -10, 22, 4, night);
    pen.limb({-18, -5, 1.8}, {18, -5, 1.8}, tones::steel);
}

// ---- At table ----

void apple(const Pen& pen, const Tones& t) {
    pen.cushion({{0, -6}, {7, -10}, {12, -2}, {6, 11}, {0, 9}, {-6, 11}, {-12, -2}, {-7, -10}}, t,
                3);
    pen.line({{0, -6}, {1, -12}}, walnut, 1.5);
    pen.cushion({{1, -10}, {4, -15}, {10, -14}, {7, -9}}, tones::leaves, 1);
}

void carrot(const Pen& pen) {
    for (int x : {-5, 0, 5}) pen.limb({0, -9, 1}, {x, -18, 2.2}, tones::leaves);
    pen.limb({0, -6, 4.6}, {0, 18, 1.2}, {rust, amber, orange, orange, gold});
    for (int y : {-3, 3, 9}) pen.line({{0, y}, {2, y}}, rust);
}

void cloche(const Pen& pen) {
    pen.ball(0, -13, 3, 3, stuff::gilt);
    // The lid is a ball cut off at 8, with the tray's edge laid over the cut. The knob was drawn
    // before it, so its foot disappears behind the lid.
    within(pen, box(-20, -14, 40, 22),
           [](const Pen& lid) { lid.ball(0, 7, 17, 18, stuff::enamel); });
    pen.limb({-19, 9, 1.8}, {19, 9, 1.8}, stuff::gilt);
}

void fork(const Pen& pen) {
    // Tines 2 wide with gaps of 1 fill -4 to 4, the full width of the oval that joins them.
    for (int x : {-4, -1, 2}) pen.rect(x, -18, 2, 10, chalk);
    pen.oval(0, -8, 4, 3, chalk);
    pen.limb({0, -6, 1.2}, {0, 16, 2}, stuff::enamel);
}

void knife(const Pen& pen) {
    pen.shape({{-2, -19}, {2, -15}, {4, -6}, {3, 2}, {-2, 2}}, chalk);
    pen.limb({0, 3, 1.8}, {0, 16, 2}, stuff::enamel);
}

// ---- Signs ----

void cog(const Pen& pen, const Tones& t) {
    // Tooth 0 points up and the rest follow clockwise. Teeth 2, 3 and 4, from the right round to
    // the bottom, are in shade, as if the light came from the upper left. Their feet reach in to
    // 12 and vanish under the disc of 15.
    for (int tooth = 0; tooth < 8; ++tooth)
        pen.turned(tooth * fullTurn / 8)
            .shape({{-5, -12}, {-3, -20}, {3, -20}, {5, -12}}, t[tooth > 1 && tooth < 5 ? 1 : 3]);
    pen.oval(0.6, 0.6, 15, 15, t[1]);
    pen.oval(-0.4, -0.4, 14.4, 14.4, t[3]);
    pen.oval(0, 0, 11, 11, t[2]);
    pen.oval(0.6, 0.6, 6.6, 6.6, t[4]);
    pen.oval(0, 0, 6, 6, night);
}

void rosette(const Pen& pen, const Tones& t, const Tones& ribbon) {
    for (const Pen& side : {pen, pen.flipped()})
        side.shape({{0, 4}, {8, 2}, {14, 18}, {8, 16}, {5, 21}}, ribbon[side.mirrored ? 3 : 2]);
    const Pen seal = pen.at(0, -5);
    // Twelve petals on a circle of 11.5 stand about 6 apart, which is their own width, so they
    // just touch. Those numbered 2 to 7 are shaded.
    for (int point = 0; point < 12; ++point)
        seal.turned(point * fullTurn / 12).oval(0, -11.5, 3, 3, t[point > 1 && point < 8 ? 1 : 3]);
    seal.oval(0, 0, 11, 11, t[0]);
    seal.oval(0, 0, 9.6, 9.6, t[2]);
    seal.star(0, 0, 8, t[4]);
}

void laurels(const Pen& pen, const Tones& t) {
    for (const Pen& side : {pen, pen.flipped()})
        for (int leaf = 0; leaf < 7; ++leaf) {
            // Turning before moving puts the twigs on a circle of 17 round the middle; the other
            // way round each would spin on one spot. The turns run from 0.25 to 2.29, short of a
            // half turn, which leaves the wreath open at the top.
            const Pen twig = side.turned(0.25 + leaf * 0.34).at(0, 17);
            twig.at(-2, 2).turned(-0.55).oval(0, 0, 3.6, 1.5, t[3]);
            twig.at(-2, -1.5).turned(0.45).oval(0, 0, 3.4, 1.4, t[2]);
        }
}

void scales(const Pen& pen) {
    pen.tube(-1.5, -15, 3, 29, stuff::gilt);
    pen.slab(-8, 13, 16, 4, stuff::gilt);
    pen.slab(-15, -12, 30, 2.4, stuff::gilt);
    pen.ball(0, -16, 2.6, 2.6, stuff::gilt);
    for (int x : {-13, 13}) {
        pen.line({{x - 6, 3}, {x, -10}, {x + 6, 3}}, canvas);
        // The lower half of an ellipse makes the pan, its flat side at 3, where the strings end.
        pen.shape(arc(x, 3, 7, 5, 0, 180), gold);
    }
}

void bolt(const Pen& pen) {
    const Points flash = {{2, -20}, {13, -20}, {5, -5}, {14, -5}, {-9, 21}, {-2, 3}, {-12, 3}};
    pen.at(1, 1).shape(flash, amber);
    pen.shape(flash, gold);
    pen.shape({{2, -20}, {7, -20}, {-5, 1}, {-11, 1}}, lemon);
}

void sparkle(const Pen& pen, Colour c) {
    pen.shape(
        {{0, -6}, {1.3, -1.3}, {6, 0}, {1.3, 1.3}, {0, 6}, {-1.3, 1.3}, {-6, 0}, {-1.3, -1.3}}, c);
}

void rays(const Pen& pen, int count, Colour c) {
    constexpr double far = 900;
    // A wedge takes half of its share of the circle, so gaps are as wide as rays. The angle stands
    // in for its tangent, which is close for many rays but makes a few come out narrow: 8 rays
    // give a half width of about 177 at 900.
    const double half = far * fullTurn / count / 4;
    for (int ray = 0; ray < count; ++ray)
        pen.turned(ray * fullTurn / count).shape({{0, 0}, {far, -half}, {far, half}}, c);
}

}  // namespace career
