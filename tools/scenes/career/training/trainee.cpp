// The boxer from the side: 66 high, facing right, from the floor under him.

#include "trainee.h"

#include <algorithm>
#include <cmath>

#include "../families.h"
#include "../kit/gear.h"

namespace career {
using namespace pal;

namespace {

// Points are counted from the floor under him, in his own size before scaling, and y is negative
// upwards. The near limbs are drawn over his body in the full suit, the far ones behind it in the
// shaded one.
struct Stance {
    Point hip, shoulder;
    Point nearAnkle, farAnkle, nearHand, farHand;
};

}  // namespace

// ---- His parts ----

Point joint(Point from, Point to, double bone, int bend) {
    // The joint lies off the middle of the line between the ends, by what Pythagoras leaves of the
    // bone. From 0, 0 to 0, 20 with a bone of 14.5 and a bend of 1 it comes to about 10.5, 10.
    // Ends too far apart give 0 under the root, so the limb is drawn straight and stretched. The
    // ends must not coincide, since their distance is a divisor.
    const double across = to.x - from.x, down = to.y - from.y, apart = std::hypot(across, down);
    const double out = bend * std::sqrt(std::max(0.0, bone * bone - apart * apart / 4)) / apart;
    return {from.x + across / 2 + down * out, from.y + down / 2 - across * out};
}

void runningShoe(const Pen& pen, Colour upper, Colour heel) {
    pen.shape({{-11, -2}, {-11, -11}, {-8, -12}, {-5, -9}, {-1, -13}, {4, -8}, {10, -6}, {11, -2}},
              upper);
    pen.shape({{-11, -3}, {-11, -9}, {-7, -6}, {-6, -3}}, heel);
    // Three laces, each 2 further forward and 1.4 lower, down the slope of the instep.
    for (int i = 0; i < 3; ++i) pen.rect(-1 + i * 2, -10 + i * 1.4, 2, 1.4, steel);
    pen.rect(-11, -4, 22, 1.4, mist);
    // The sole covers the lower part of the grey strip and leaves a thin line of it above.
    pen.rect(-11, -3, 22, 2, chalk);
}

static void leg(const Pen& pen, Point hip, Point ankle, const Tones& cloth) {
    const Point knee = joint(hip, ankle, 14.5, 1);
    // An ankle at rest is at -4, and the sole is set 4.4 below it. One above -5 is taken as
    // standing, and the shoe stays level; a lifted one turns the shoe with the shin, by 0 when the
    // knee is right above the ankle.
    const bool stands = ankle.y > -5;
    const Pen foot = pen.at(ankle.x, ankle.y)
                         .turned(stands ? 0 : std::atan2(knee.x - ankle.x, ankle.y - knee.y));
    // In the colour of his gloves: the white shoes are those that the treadmill sends.
    runningShoe(foot.at(2.6, 4.4, 0.52), dye::gloves[2], dye::gloves[1]);
    // The shin covers the top of the shoe and the thigh then covers the knee, so the order runs
    // from the foot upwards.
    pen.limb({knee.x, knee.y, 3.8}, {ankle.x, ankle.y - 2.4, 2.6}, cloth);
    pen.limb({hip.x, hip.y, 5.2}, {knee.x, knee.y, 3.8}, cloth);
    // Comparing the cloth tells the near leg from the far one: only the near one has the stripe.
    if (cloth == dye::suit) pen.line({hip, knee, {ankle.x, ankle.y - 2}}, dye::gloves[3], 1);
}

static void arm(const Pen& pen, Point shoulder, Point hand, const Tones& cloth) {
    // A bend of -1 puts the elbow on the other side from the knee, behind an arm that hangs.
    const Point elbow = joint(shoulder, hand, 10.5, -1);
    const auto sleeve = [&](double more, const Tones& t) {
        pen.limb({shoulder.x, shoulder.y, 3.8 + more}, {elbow.x, elbow.y, 2.9 + more}, t);
        pen.limb({elbow.x, elbow.y, 2.9 + more}, {hand.x, hand.y, 2.2 + more}, t);
    };
    const Colour seam = dye::shadedSuit[0];
    // The same sleeve, 0.8 wider and in one dark colour, comes first. What shows of it round the
    // real one sets the arm off from a body in the same cloth.
    sleeve(0.8, {seam, seam, seam, seam, seam});
    sleeve(0, cloth);
    if (cloth == dye::suit) pen.line({shoulder, elbow, hand}, dye::gloves[3], 1);
    // The glove turns with the forearm and is upright when the hand is right above the elbow. It
    // comes last, over the wrist.
    glove(pen.at(hand.x, hand.y, 0.76).turned(std::atan2(hand.x - elbow.x, elbow.y - hand.y)),
          cloth == dye::suit ? dye::gloves : dye::shadedGloves);
}

void hoodedHead(const Pen& pen, const Tones& hood) {
    const Tones& skin = dye::skin;
    pen.limb({-3, 1, 5}, {0, 0, 6.8}, hood);
    pen.oval(3.2, 0.6, 4.4, 6, hood[0]);
    // The shaded shape that follows repeats this one's corners at the brow, the jaw and the back.
    // A change to the outline there has to be made in both, or a strip of the lighter skin will
    // show.
    pen.shape({{0.6, -4},
               {7.2, -4},
               {7.6, -1.8},
               {7.2, -0.8},
               {8.8, 1.4},
               {8.6, 2.2},
               {7.4, 2.4},
               {7.4, 4},
               {7.8, 5.8},
               {6.8, 6.8},
               {3.6, 6.6},
               {0.2, 3.4}},
              skin[3]);
    // The hood shades his forehead, and the back of his cheek down to the jaw.
    pen.shape({{0.6, -4},
               {7.2, -4},
               {7.3, -3},
               {2.4, -2.6},
               {1.8, 1.6},
               {3.2, 4.6},
               {5, 5.9},
               {7.4, 6.1},
               {6.8, 6.8},
               {3.6, 6.6},
               {0.2, 3.4}},
              skin[2]);
    pen.line({{7, 0}, {7.8, 1.2}}, skin[4]);
    pen.line({{6.6, 2.2}, {7.4, 2.2}}, skin[2]);
    pen.rect(3.6, -1, 1.5, 1.2, white);
    pen.rect(5, -1, 1, 1.2, ink);
    pen.line({{3.2, -2.4}, {5, -2}, {6.6, -1.2}}, soot);
    pen.rect(4.8, 3.4, 2.6, 0.8, white);  // his teeth are set
    pen.line({{4.4, 3.6}, {4.8, 4.5}, {6.8, 4.5}}, skin[0]);
    // The hood's trim comes last, to cover the edge where the face meets the hood.
    pen.curve({{7.6, -4.6}, {0.4, -6}, {-1.4, 1}, {1.6, 6.6}}, dye::gloves[3], 1.2);
}

static void trainee(const Pen& pen, const Stance& s) {
    const Point chest{s.shoulder.x, s.shoulder.y + 2};
    // From the far side to the near one: far arm, legs, body, head, near arm. The far shoulder is
    // 2 further forward, so that a little of that arm shows past the body.
    arm(pen, {s.shoulder.x + 2, s.shoulder.y}, s.farHand, dye::shadedSuit);
    leg(pen, s.hip, s.farAnkle, dye::shadedSuit);
    leg(pen, s.hip, s.nearAnkle, dye::suit);
    pen.limb({s.hip.x, s.hip.y - 3, 5.8}, {chest.x, chest.y, 7.4}, dye::suit);
    pen.line({{s.hip.x - 5, s.hip.y - 1}, {s.hip.x + 5, s.hip.y + 1}}, dye::suit[0], 1.6);
    // The head goes forward with the lean of the back: in the run the shoulder is 4 ahead of the
    // hip, which puts the head at 4 + 1 + 4 / 3, about 6.3.
    hoodedHead(pen.at(s.shoulder.x + 1 + (s.shoulder.x - s.hip.x) / 3, s.shoulder.y - 10),
               dye::suit);
    arm(pen, s.shoulder, s.nearHand, dye::suit);
}

// ---- At work ----

static void putTrainee(const Shelf& shelf, const std::string& name, int width, int height,
                       double scale, const std::vector<Stance>& stances) {
    std::vector<Image> poses;
    // The origin is the middle of the bottom row, so his feet stay in place from pose to pose. A
    // picture has to hold him at its scale: at 1.5 his 66 become 99, of the runner's 104.
    for (const Stance& stance : stances)
        poses.push_back(outlined(width, height, {width / 2, height - 1}, night,
                                 [&](const Pen& pen) { trainee(pen.at(0, 0, scale), stance); }));
    putDyed(shelf, name, poses);
}

// He stands ready, and then runs two strides.
static std::vector<Stance> run() {
    // The path of one ankle in eight frames: three on the floor, going back under him, then lifted
    // behind and brought forward. The other foot takes the same path four frames later.
    const Point ankles[] = {{11, -4},   {3, -4},   {-7, -4}, {-16, -9},
                            {-17, -18}, {-8, -19}, {5, -16}, {13, -10}};
    // The body dips and rises once for each step, so `bob` repeats after four. It is highest, at
    // -2, in frames 3 and 7, when both feet are off the floor.
    constexpr double bob[] = {0, 1, 0, -2}, swing[] = {-1, -0.4, 0.4, 1, 1, 0.4, -0.4, -1};
    std::vector<Stance> stances = {{{0, -31}, {1, -48}, {-6, -4}, {6, -4}, {12, -44}, {16, -48}}};
    for (int frame = 0; frame < 8; ++frame) {
        const int other = (frame + 4) % 8;
        const double down = bob[frame % 4];
        // A hand swings against the leg of its own side. In frame 0 the near foot is ahead at 11,
        // and the near hand is back at 5, -34 while the far one is at 17, -44.
        const auto hand = [&](int at) {
            return Point{11 + 6 * swing[at], down - 39 - 5 * swing[at]};
        };
        stances.push_back({{0, down - 30},
                           {4, down - 47},
                           ankles[frame],
                           ankles[other],
                           hand(frame),
                           hand(other)});
    }
    return stances;
}

// With the axe raised, and then with his hands on it at six heights, 4 px apart.
static std::vector<Stance> chop(double scale) {
    const auto stance = [&](Point hip, Point shoulder, double gripX, double gripY) {
        // The grip is given in pixels of the finished picture and divided by the scale, because
        // `putTrainee` multiplies by it again. Both must be given the same scale, or the hands
        // will miss the 4 px steps.
        const Point grip{gripX / scale, gripY / scale};
        return Stance{hip, shoulder, {-11, -4}, {8, -4}, grip, {grip.x + 1, grip.y - 3}};
    };
    std::vector<Stance> stances = {stance({-2, -30}, {-4, -48}, 13, -67)};
    // The grip goes from -71 to -51 while hip and shoulder sink a little, the shoulder faster, so
    // he bends into the blow.
    for (int step = 0; step < 6; ++step)
        stances.push_back(
            stance({1 - step * 0.6, -30 + step * 0.6}, {8, -48 + step * 1.1}, 29, -71 + step * 4));
    return stances;
}

// In a sling from the ceiling, which takes him wherever he aims; from the end of the gun's grip.
// While the soda runs it throws him back.
static void bottler(const Pen& pen, double recoil) {
    constexpr Point hip{-27, -3}, hook{-37, -46};
    // The picture has 188 above its origin, so a rope up to -200 runs out at the top without an
    // end.
    pen.line({hook, {hook.x, -200}}, sand, 2);
    pen.line({{-35, 3}, hook, {-10, 3}}, sand);
    pen.ball(hook.x, hook.y, 2.4, 2.4, tones::brass);
    pen.slab(-37, 2, 32, 3, tones::wood);
    // Only the shoulder takes the recoil, and the head and elbows follow from it. Hands and hip
    // stay, so he keeps hold of the gun. The ankles at -2 count as standing for `leg`, which keeps
    // his shoes level.
    trainee(pen, {hip, {-19 - recoil, -21}, {-15, -2}, {-12, -2}, {-1, -10}, {0, -18}});
}

void drawTrainee(const Shelf& shelf) {
    constexpr double nearer = 1.2, nearest = 1.5;
    putTrainee(shelf, "sRunner", 84, 104, nearest, run());
    putTrainee(shelf, "sWoodcutter", 80, 88, nearer, chop(nearer));
    std::vector<Image> slung;
    // Two pictures: at rest first, then thrown back by 2.
    for (const double recoil : {0, 2})
        slung.push_back(
            outlined(56, 196, {44, 188}, night, [&](const Pen& pen) { bottler(pen, recoil); }));
    putDyed(shelf, "sBottler", slung);
}

}  // namespace career
