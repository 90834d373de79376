// The boxer as the player sees him over his own shoulder: at the rope, the speed bag and the heavy
// bag.

#include <cmath>

#include "../families.h"
#include "../kit/gear.h"
#include "trainee.h"

namespace career {
using namespace pal;

// From the middle of the hood, which is 30 wide.
static void hoodAndYoke(const Pen& pen, const Tones& trim, const Tones& cloth) {
    // The trim on the shoulders and the shadow on the cloth come before the hood, which hangs over
    // both.
    pen.shape({{-24, 25}, {0, 36}, {24, 25}, {23, 32}, {0, 43}, {-23, 32}}, trim[2]);
    pen.shape({{-24, 25}, {0, 36}, {0, 38}, {-24, 27}}, trim[3]);
    pen.shape(rounded({{-22, 12}, {22, 12}, {16, 23}, {1, 29}, {-15, 23}}), cloth[0]);
    pen.cushion(
        {{-9, -15}, {8, -15}, {15, -4}, {15, 8}, {20, 17}, {0, 25}, {-20, 17}, {-15, 8}, {-15, -4}},
        cloth, 6);
    for (const Pen& side : {pen, pen.flipped()}) {
        side.rect(2.5, -14, 2, 35, trim[3]);
        side.curve({{14, 7}, {11, 13}, {7, 16}}, cloth[1]);
    }
}

void skipper(const Pen& pen, double hop) {
    constexpr Tones cloth = dye::suit;
    const Pen sides[] = {pen, pen.flipped()};
    for (const Pen& side : sides) {
        // The hands are the origin, so a hop draws the feet up towards them while the knees keep
        // their height and spread by half of it. With a hop of 4 the ankle is at 43 instead of 47
        // and the knee at 9.5 instead of 7.5.
        const Point knee{7.5 + hop / 2, 31};
        side.limb({6, 50 - hop, 3.2}, {6.5, 57 - hop, 4}, tones::chalk);
        side.rect(3, 59 - hop, 8, 2, dye::gloves[2]);
        side.limb({knee.x, knee.y, 5.4}, {6, 47 - hop, 3.8}, cloth);
        side.limb({6.5, 7, 7.4}, {knee.x, knee.y, 5.4}, cloth);
        side.line({{12.5, 8}, {knee.x + 4, knee.y}, {8.5, 47 - hop}}, dye::gloves[2]);
        side.limb({21, -12, 4.4}, {26, -5, 3.2}, cloth);
        side.limb({14, -25, 6}, {21, -12, 4.4}, cloth);
        side.line({{17, -29}, {24, -14}, {27, -8}}, dye::gloves[2]);
    }
    // The back follows the limbs, to cover where the thighs and the upper arms begin.
    pen.cushion(
        {{-6, -35}, {6, -35}, {18, -30}, {14, -12}, {12, 5}, {-12, 5}, {-14, -12}, {-18, -30}},
        cloth, 5);
    pen.tube(-12, 1, 24, 4, dye::shadedGloves);
    for (const Pen& side : sides) side.curve({{11, -14}, {8, -7}, {3, -3}}, cloth[1]);
    hoodAndYoke(pen.at(0, -40, 0.62), dye::gloves, cloth);
    for (const Pen& side : sides) {
        // The handles come before the gloves that close round them, and both after the body.
        side.limb({28, -2, 2}, {36, 0, 2}, tones::wood);
        glove(side.at(28, -3, 0.85).turned(2.3), dye::gloves);
    }
}

// ---- From close by ----

namespace {

// His right arm. The game mirrors it for the left one.
struct Reach {
    // Each disc gives a joint's place and the sleeve's thickness there. The sizes shrink towards
    // the wrist, which is further from the viewer.
    Disc shoulder, elbow, wrist;
};

}  // namespace

static void arm(const Pen& pen, const Reach& r, double gloveSize) {
    // `up` is turned round because y grows downwards, so a forearm that points straight up gives
    // an angle of 0. The first reach at the speed bag has -13 across and 23 up, which turns the
    // glove by about -0.51.
    const double across = r.wrist.x - r.elbow.x, up = r.elbow.y - r.wrist.y;
    const Pen hand = pen.at(r.wrist.x, r.wrist.y, gloveSize).turned(std::atan2(across, up));
    // The stripe keeps to the outer side, at 0.45 of the sleeve's thickness: 3.3 right of the
    // middle for an elbow of 7.4.
    const auto outside = [](const Disc& d) { return Point{d.x + d.r * 0.45, d.y}; };
    // Here the glove is the furthest part and comes first, and the forearm and the upper arm
    // follow over it. In the view from the side it is the other way round.
    glove(hand.at(0, -7), dye::gloves);
    pen.limb(r.elbow, r.wrist, dye::suit);
    pen.limb(r.shoulder, r.elbow, dye::suit);
    pen.line({outside(r.shoulder), outside(r.elbow), outside(r.wrist)}, dye::gloves[3], 2);
    // Two creases, 4 apart, on the inner side of the elbow. The lower one is 2 shorter.
    for (const double fold : {0, 4})
        pen.at(r.elbow.x - r.elbow.r, r.elbow.y + fold)
            .curve({{1, -1}, {4, 0}, {7 - fold / 2, 3}}, dye::suit[1]);
}

static std::vector<Image> arms(int width, int height, Point origin, double gloveSize,
                               std::initializer_list<Reach> reaches) {
    std::vector<Image> poses;
    // The poses share one size and one origin, so the arm does not shift when the picture changes.
    // Their order in the list is the order of the frames.
    for (const Reach& reach : reaches)
        poses.push_back(outlined(width, height, origin, night,
                                 [&](const Pen& pen) { arm(pen, reach, gloveSize); }));
    return poses;
}

// From the middle of his hood.
static void shoulders(const Pen& pen) {
    // The back goes down to 80, but the picture made from it has only 66 below the hood's middle,
    // so its lower end is cut off and gets no edge.
    pen.cushion({{-8, 5},
                 {8, 5},
                 {29, 13},
                 {27, 32},
                 {20, 58},
                 {20, 80},
                 {-20, 80},
                 {-20, 58},
                 {-27, 32},
                 {-29, 13}},
                dye::suit, 7);
    for (const Pen& side : {pen, pen.flipped()}) {
        side.curve({{20, 38}, {15, 48}, {7, 54}}, dye::suit[1]);
        side.curve({{18, 50}, {14, 56}, {9, 59}}, dye::suit[1]);
    }
    // Last, because the hood and its trim lie over the back.
    hoodAndYoke(pen, dye::gloves, dye::suit);
}

void drawTraineeFromBehind(const Shelf& shelf) {
    putDyed(shelf, "sTraineeBack", {outlined(64, 84, {32, 18}, night, shoulders)});
    // The glove alone, at the same 1.35 as on the speed bag's arm, so the two agree in size.
    putDyed(shelf, "sTraineeGlove", {outlined(24, 24, {12, 12}, night, [](const Pen& pen) {
                glove(pen.at(0, 0, 1.35), dye::gloves);
            })});
    // Landed, on its way back, on guard. From the middle of his hood.
    putDyed(shelf, "sSpeedBagArm",
            arms(56, 104, {6, 64}, 1.35,
                 {{{21, 17, 9.5}, {29, -13, 7.4}, {16, -36, 4.8}},
                  {{22, 19, 9.5}, {35, 1, 7.6}, {23, -21, 4.8}},
                  {{22, 21, 9.5}, {36, 21, 8}, {27, -5, 4.8}}}));
    // The same three at the heavy bag, from the point at which the gloves land.
    putDyed(shelf, "sHeavyBagArm",
            arms(88, 112, {0, 24}, 2.2,
                 {{{62, 84, 18}, {50, 40, 12.5}, {32, 13, 8}},
                  {{60, 90, 18}, {49, 56, 13}, {35, 28, 8}},
                  {{54, 96, 18}, {45, 76, 13.5}, {33, 49, 8}}}));
}

}  // namespace career
