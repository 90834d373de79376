// What each control does on the lake, as a little scene of 56 x 32: before the press, and `after`.

#include "../families.h"
#include "../kit/gear.h"
#include "angler.h"

namespace career {
using namespace pal;
using namespace angling;

constexpr double waterLine = 26, boatSize = 0.42;

// ---- Pieces ----

template <class Paint>
static void edged(const Pen& pen, Paint paint) {
    // Paints on an empty layer as large as the picture and then lays that over it, so the dark
    // edge runs round the whole thing and not round each shape. The layer's pen already has the
    // origin but not the scale, which is therefore given again.
    pen.on.draw(outlined(pen.on.width, pen.on.height, pen.origin, night,
                         [&](const Pen& p) { paint(p.at(0, 0, pen.scale)); }),
                0, 0);
}

// The hull is painted over the legs and the oar over the hull, all in one layer, so they share a
// single edge.
static void aboard(const Pen& pen, double x, const AnglerStance& stance) {
    edged(pen.at(x, waterLine, boatSize), [&](const Pen& p) {
        angler(p, stance);
        rowingBoat(p);
        if (stance.seated) oar(p, stance.hand);
    });
}

// `turn` 0: to the right.
static void arrow(const Pen& pen, double x, double y, double turn) {
    edged(pen.at(x, y), [&](const Pen& p) {
        p.turned(turn).shape({{-5, -2}, {0, -2}, {0, -5}, {6, 0}, {0, 5}, {0, 2}, {-5, 2}}, lime);
    });
}
// Radians, with y growing downwards, so a positive quarter turn points down.
constexpr double rightwards = 0, downwards = 1.5708, leftwards = 3.1416, upwards = -1.5708;

// Its mouth is to the left.
static void fish(const Pen& pen, double x, double y, double turn = 0) {
    edged(pen.at(x, y), [&](const Pen& p) {
        const Pen body = p.turned(turn);
        body.shape({{4, 0}, {9, -3.5}, {8, 0}, {9, 3.5}}, coral);
        body.shape({{-2, -2}, {1, -5}, {3, -1}}, coral);
        body.oval(0, 0, 6, 3, pal::salmon);
        body.oval(-0.5, 1.2, 4.6, 1.5, white);
        body.oval(-3.5, -0.8, 0.7, 0.7, ink);
    });
}

// `rodTip` is in the scene's own pixels and has to be worked out from the stance. For rodOut
// aboard a boat at x 14 it is 14 + 38 * 0.42 = 30 and 26 - 50 * 0.42 = 5. A change to the boat's
// place, boatSize or the rod means new numbers in the scenes that draw a line.
static void floating(const Pen& pen, Point rodTip, Point at) {
    pen.line({rodTip, at}, slate);
    edged(pen.at(at.x, at.y, 0.7), bobber);
}

// With a rod short enough for the picture.
static AnglerStance holding(AnglerStance stance, const Points& rod) {
    stance.rod = rod;
    return stance;
}
static AnglerStance rodOut() { return holding(waiting, {{7, -24}, {24, -44}, {38, -50}}); }
static AnglerStance rodBack() { return holding(heaving, {{7, -26}, {4, -60}, {-30, -56}}); }
static AnglerStance rodBent() { return holding(heaving, {{5, -26}, {10, -62}, {36, -50}}); }

// ---- Scenes ----

static void row(const Pen& pen, bool after) {
    // At 0.1 and at 0.4 the blade is equally deep in the water, but the hand has gone from about 2
    // to 14, so the pair shows one pull and the boat moves on by 4.
    aboard(pen, after ? 30 : 26, rowing(after ? 0.4 : 0.1));
    arrow(pen, 8, 9, leftwards);
    arrow(pen, 48, 9, rightwards);
}

static void standUp(const Pen& pen, bool after) {
    aboard(pen, 24, after ? standing : resting);
    arrow(pen, 44, after ? 8 : 11, upwards);
}

static void sitDown(const Pen& pen, bool after) {
    aboard(pen, 24, after ? resting : standing);
    arrow(pen, 44, after ? 11 : 8, downwards);
}

static void windUp(const Pen& pen, bool after) {
    aboard(pen, 20, after ? rodBack() : rodOut());
    // The dots sink by the square of their number, to 5, 6.3, 10.2 and 16.7, an arc that steepens
    // towards the bobber. Before the press there are none.
    for (int dot = 0; dot < 4 && after; ++dot)
        pen.oval(28 + dot * 6, 5 + dot * dot * 1.3, 1, 1, slate);
    if (after) edged(pen.at(50, waterLine - 1, 0.7), bobber);
}

static void cast(const Pen& pen, bool after) {
    aboard(pen, 14, after ? rodOut() : rodBack());
    if (after) floating(pen, {30, 5}, {50, 10});
    arrow(pen, after ? 44 : 38, after ? 18 : 10, rightwards);
}

static void pull(const Pen& pen, bool after) {
    const double fishX = after ? 46 : 50;
    // Ends one pixel inside the fish's mouth, which lies 6 left of its middle; the fish is painted
    // later and covers the end.
    pen.line({{after ? 35 : 36, 5}, {fishX - 5, waterLine - 1}}, slate);
    aboard(pen, 20, after ? rodBent() : rodOut());
    fish(pen, fishX, waterLine);
    arrow(pen, after ? 46 : 49, 11, leftwards);
}

// The reel from close by.
static void reel(const Pen& pen, bool after) {
    // The knob goes half a turn round the axle, and the two arrows move 3 pixels each, up on the
    // left and down on the right.
    const Point knob = after ? Point{5, 4} : Point{-5, -4};
    edged(pen.at(28, 17), [&](const Pen& p) {
        p.line({{-30, -6}, {30, -16}}, sand, 2);
        p.ball(0, 0, 8, 8, tones::chalk);
        p.ring(0, 0, 5, 5, steel);
        p.line({{0, 0}, knob}, night, 1.6);
        p.ball(knob.x, knob.y, 3.6, 3.4, dye::gloves);
    });
    arrow(pen, 11, after ? 18 : 21, upwards);
    arrow(pen, 45, after ? 18 : 15, downwards);
}

static void land(const Pen& pen, bool after) {
    pen.line({{29, 5}, {36, after ? 7 : 22}}, slate);
    aboard(pen, 14, after ? rodBent() : rodOut());
    // The mouth is on the left when the turn is 0, so turning by `downwards` brings it to the top,
    // where the line ends.
    fish(pen, 37, after ? 12 : waterLine + 1, downwards - 0.2);
    arrow(pen, 49, after ? 11 : 15, upwards);
}

static void takeIn(const Pen& pen, bool after) {
    aboard(pen, 14, rodOut());
    floating(pen, {30, 5}, {36, after ? 12 : waterLine});
    arrow(pen, 48, after ? 11 : 15, upwards);
}

static void keep(const Pen& pen, bool after) {
    // This scene is indoors, so it first covers the sky and water that framed() has painted.
    pen.rect(0, 0, 56, 32, canvas);
    edged(pen.at(42, 3), [](const Pen& fridge) {
        fridge.slab(-8, 0, 17, 27, stuff::paper);
        fridge.rect(-8, 9, 17, 1, steel);
        for (const int y : {3, 12}) fridge.rect(-6, y, 1.4, 4, steel);
    });
    fish(pen.at(after ? 18 : 13, 11, 1.2).flipped(), 0, 0);
    arrow(pen, after ? 22 : 18, 23, rightwards);
}

static void letGo(const Pen& pen, bool after) {
    aboard(pen, 10, standing);
    // The head points to the right at first, then almost straight down as the fish reaches the
    // water.
    fish(pen, after ? 38 : 33, after ? 22 : 10, after ? -1.9 : -2.8);
    arrow(pen, 50, after ? 15 : 11, downwards);
}

// Has no picture for before the press, so `after` is ignored. The star fills the gap between the
// two pieces of line.
static void snap(const Pen& pen, bool) {
    pen.line({{27, 5}, {33, 10}}, slate);
    pen.line({{39, 18}, {43, 25}}, slate);
    aboard(pen, 12, rodBent());
    fish(pen, 48, waterLine);
    edged(pen.at(37, 13), [](const Pen& p) { p.star(0, 0, 6, scarlet); });
}

// ---- Pictures ----

static Image framed(void (*scene)(const Pen&, bool), bool after, double scale) {
    // Scenes count in 56 x 32 at any scale: 1.75 gives a picture of 98 x 56. The water is laid
    // before the scene, which may paint over it.
    Image on(int(56 * scale), int(32 * scale), ice);
    const Pen pen{on, {0, 0}, scale};
    pen.rect(0, waterLine - 1, 56, 7, azure);
    for (int x = 2; x < 56; x += 9) pen.rect(x, waterLine + 1 + x % 2 * 2, 5, 0.5, pal::sky);
    scene(pen, after);
    return on;
}

static void bubble(const Pen& pen) {
    pen.oval(0, 0, 16, 16, cream);
    pen.shape({{-5, 14}, {5, 14}, {0, 22}}, cream);
}

static void forbidden(const Pen& pen) {
    pen.ring(0, 0, 17, 17, scarlet, 3);
    pen.turned(0.7854).rect(-16, -1, 32, 2, scarlet);
}

// Two loose ends of line, flying apart from a bang.
static void lineSnaps(const Pen& pen) {
    pen.star(0, 1, 12, scarlet);
    pen.star(0, 1, 6, lemon);
    // Half a turn about the middle gives the second end from the first, pointing the other way.
    for (const Pen& end : {pen, pen.turned(3.1416)})
        end.curve({{4, -1}, {7, -7}, {10, 3}, {13, -2}}, white, 2);
}

void drawFishingCues(const Shelf& shelf) {
    std::vector<Image> cues, steps;
    // Each scene gives two neighbouring frames, before and after, so scene n has frames 2n and 2n
    // + 1. The order of this list fixes the numbers of the frames.
    for (const auto scene :
         {row, standUp, sitDown, windUp, cast, pull, reel, land, takeIn, keep, letGo})
        for (const bool after : {false, true}) cues.push_back(framed(scene, after, 1.75));
    for (const auto scene : {row, standUp, cast, pull, reel, snap, land})
        steps.push_back(framed(scene, true, 1));
    putDyed(shelf, "sFishingCues", cues);
    putDyed(shelf, "sFishingSteps", steps);
    shelf.put("sGreenArrow", 24, 24, 1, [](Image& on, int) {
        // The tip reaches 6 * 1.7 = 10.2 from the middle, which leaves room for the dark edge
        // within the 12 on each side.
        arrow({on, {12, 12}, 1.7}, 0, 0, rightwards);
    });
    shelf.put("sLineSnaps", icon(30, 26, lineSnaps));
    // Has the size and centre of the bubble, so that the two frames line up when one is laid over
    // the other.
    Image sign(40, 44);
    forbidden({sign, {20, 20}});
    shelf.put("sFishingBubble", {outlined(40, 44, {20, 20}, night, bubble), sign});
}

}  // namespace career
