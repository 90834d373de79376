#include "trainee.h"

#include <algorithm>
#include <cmath>

#include "../families.h"
#include "../kit/gear.h"
#include "../kit/lighting.h"

namespace career {
using namespace pal;

constexpr Tones tracksuit = {abyss, navy, blue, azure, sky},
                inShade = {night, abyss, navy, blue, azure};

// ---- From behind ----

void skipper(const Pen& pen, double hop) {
    const Pen sides[] = {pen, pen.flipped()};
    for (const Pen& side : sides) {
        const Point knee{7.5 + hop / 2, 31};
        side.limb({6, 50 - hop, 3.2}, {6.5, 57 - hop, 4}, tones::chalk);
        side.rect(3, 59 - hop, 8, 2, red);
        side.limb({knee.x, knee.y, 5.4}, {6, 47 - hop, 3.8}, inShade);
        side.limb({6.5, 7, 7.4}, {knee.x, knee.y, 5.4}, inShade);
        side.line({{12.5, 8}, {knee.x + 4, knee.y}, {8.5, 47 - hop}}, fog);
        side.limb({21, -12, 4.4}, {26, -5, 3.2}, inShade);
        side.limb({14, -25, 6}, {21, -12, 4.4}, inShade);
        side.line({{17, -29}, {24, -14}, {27, -8}}, fog);
    }
    pen.cushion(
        {{-6, -35}, {6, -35}, {18, -30}, {14, -12}, {12, 5}, {-12, 5}, {-14, -12}, {-18, -30}},
        inShade, 5);
    pen.tube(-12, 1, 24, 4, {ink, night, abyss, navy, blue});
    for (const Pen& side : sides) side.curve({{11, -14}, {8, -7}, {3, -3}}, abyss);
    pen.star(0, -16, 6, blue);
    pen.oval(0, -31, 10, 5, abyss);
    pen.limb({0, -43, 7.6}, {0, -37, 8.6}, inShade);
    pen.curve({{0, -50}, {1, -41}, {0, -30}}, abyss);
}

// ---- From the side: 66 high, facing right, from the floor under him ----

namespace {

struct Stance {
    Point hip, shoulder;
    Point nearAnkle, farAnkle, nearHand, farHand;
};

}  // namespace

// The knee or elbow between two bones of one length. `bend` 1: ahead of a limb that hangs.
static Point joint(Point from, Point to, double bone, int bend) {
    const double across = to.x - from.x, down = to.y - from.y, apart = std::hypot(across, down);
    const double out = bend * std::sqrt(std::max(0.0, bone * bone - apart * apart / 4)) / apart;
    return {from.x + across / 2 + down * out, from.y + down / 2 - across * out};
}

static void leg(const Pen& pen, Point hip, Point ankle, const Tones& cloth) {
    const Point knee = joint(hip, ankle, 14.5, 1);
    const bool stands = ankle.y > -5;
    const Pen boot = pen.at(ankle.x, ankle.y)
                         .turned(stands ? 0 : std::atan2(knee.x - ankle.x, ankle.y - knee.y));
    boot.limb({-0.5, 1, 2.4}, {5, 2, 1.8}, tones::chalk);
    boot.line({{-2.5, 3.4}, {6, 3.4}}, red);
    pen.limb({knee.x, knee.y, 3.7}, {ankle.x, ankle.y - 1, 2.6}, cloth);
    pen.limb({hip.x, hip.y, 5}, {knee.x, knee.y, 3.7}, cloth);
    if (cloth == tracksuit) pen.line({hip, knee, {ankle.x, ankle.y - 1}}, white);
}

static void arm(const Pen& pen, Point shoulder, Point hand, const Tones& cloth) {
    const Point elbow = joint(shoulder, hand, 10.5, -1);
    const auto sleeve = [&](double more, const Tones& t) {
        pen.limb({shoulder.x, shoulder.y, 3.8 + more}, {elbow.x, elbow.y, 2.9 + more}, t);
        pen.limb({elbow.x, elbow.y, 2.9 + more}, {hand.x, hand.y, 2.2 + more}, t);
    };
    sleeve(0.9, {abyss, abyss, abyss, abyss, abyss});
    sleeve(0, cloth);
    if (cloth == tracksuit) pen.line({shoulder, elbow, hand}, white);
    glove(pen.at(hand.x, hand.y, 0.72).turned(std::atan2(hand.x - elbow.x, elbow.y - hand.y)),
          cloth == tracksuit ? tones::red : relit(tones::red, -1));
}

// Two colours that nothing else of him has: the game tints what is drawn in them.
constexpr Colour litSkin = peach, shadedSkin = honey;

static void hoodedHead(const Pen& pen) {
    pen.limb({-3, 1, 5}, {0, 0, 6.8}, tracksuit);
    pen.oval(4, 0.6, 4.2, 5.6, abyss);
    pen.shape({{2, -3.5}, {7, -3.5}, {7, -1}, {8.8, 1.6}, {7, 2.4}, {7, 6}, {3, 6}, {1.4, 2}},
              litSkin);
    pen.shape({{2, -3.5}, {3.4, -3.5}, {3, 2}, {5, 6}, {3, 6}, {1.4, 2}}, shadedSkin);
    pen.rect(4, -2.4, 3, 1, soot);
    pen.rect(4, -1, 1, 1, white);
    pen.rect(5, -1, 1, 1, ink);
    pen.rect(5, 3.4, 2, 1, maroon);
    pen.curve({{-1, -6.4}, {5, -6}, {8, -4}}, sky, 1.4);
}

static void trainee(const Pen& pen, const Stance& s) {
    const Point chest{s.shoulder.x, s.shoulder.y + 2};
    arm(pen, {s.shoulder.x + 2, s.shoulder.y}, s.farHand, inShade);
    leg(pen, s.hip, s.farAnkle, inShade);
    leg(pen, s.hip, s.nearAnkle, tracksuit);
    pen.limb({s.hip.x, s.hip.y - 3, 5.8}, {chest.x, chest.y, 7}, tracksuit);
    pen.line({{s.hip.x - 5, s.hip.y - 1}, {s.hip.x + 5, s.hip.y + 1}}, navy, 2);
    pen.limb({s.shoulder.x - 4, s.shoulder.y - 5, 1.8}, {s.shoulder.x + 6, s.shoulder.y - 2, 1.8},
             tones::chalk);  // the towel
    hoodedHead(pen.at(s.shoulder.x + 1 + (s.shoulder.x - s.hip.x) / 3, s.shoulder.y - 10));
    arm(pen, s.shoulder, s.nearHand, tracksuit);
}

// As two pictures: all that keeps its colours, and his face from grey to white. A little
// of the first shows through the second, as light on a dark skin.
static void putTrainee(const Shelf& shelf, const std::string& name, int width, int height,
                       double scale, const std::vector<Stance>& stances) {
    std::vector<Image> bodies, faces;
    for (const Stance& stance : stances) {
        Image body = outlined(width, height, {width / 2, height - 1}, night,
                              [&](const Pen& pen) { trainee(pen.at(0, 0, scale), stance); });
        Image face = body;
        face.change([](int, int, Colour c) {
            return c == litSkin ? Colour(white, 200) : c == shadedSkin ? Colour(fog) : Colour{};
        });
        bodies.push_back(body);
        faces.push_back(face);
    }
    shelf.put(name, bodies);
    shelf.put(name + "Face", faces);
}

// He stands ready, and then runs two strides.
static std::vector<Stance> run() {
    const Point ankles[] = {{11, -4},   {3, -4},   {-7, -4}, {-16, -9},
                            {-17, -18}, {-8, -19}, {5, -16}, {13, -10}};
    constexpr double bob[] = {0, 1, 0, -2}, swing[] = {-1, -0.4, 0.4, 1, 1, 0.4, -0.4, -1};
    std::vector<Stance> stances = {{{0, -31}, {1, -48}, {-6, -4}, {6, -4}, {12, -44}, {16, -48}}};
    for (int frame = 0; frame < 8; ++frame) {
        const int other = (frame + 4) % 8;
        const double down = bob[frame % 4];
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
        const Point grip{gripX / scale, gripY / scale};
        return Stance{hip, shoulder, {-11, -4}, {8, -4}, grip, {grip.x + 1, grip.y - 3}};
    };
    std::vector<Stance> stances = {stance({-2, -30}, {-4, -48}, 13, -67)};
    for (int step = 0; step < 6; ++step)
        stances.push_back(
            stance({1 - step * 0.6, -30 + step * 0.6}, {8, -48 + step * 1.1}, 29, -71 + step * 4));
    return stances;
}

void drawTrainee(const Shelf& shelf) {
    constexpr double nearer = 1.2;
    putTrainee(shelf, "sRunner", 56, 72, 1, run());
    putTrainee(shelf, "sWoodcutter", 80, 88, nearer, chop(nearer));
}

}  // namespace career
