// The rowing boat and the boxer in it. He wears his hood and his gloves, so one picture serves for
// every boxer. Both are drawn from the middle of the boat on the water line.

#include "../families.h"
#include "../kit/gear.h"
#include "../kit/lighting.h"

namespace career {
using namespace pal;

constexpr Tones oilskin = stuff::gilt;

static void boat(const Pen& pen) {
    const Points hull = {{-42, -11}, {-14, -8}, {18, -9}, {46, -15},
                         {41, -6},   {33, 2},   {-36, 2}, {-40, -3}};
    const auto strake = [](const Pen& side, double down, Colour c, double thick) {
        side.curve({{-43, down - 11}, {-14, down - 7}, {18, down - 8}, {46, down - 15}}, c, thick);
    };
    within(pen, hull, [&](const Pen& side) {
        side.rect(-48, -16, 96, 20, red);
        strake(side, 2, cream, 4);
        strake(side, 5, scarlet, 2);
        strake(side, 7, maroon, 1);
        side.rect(-48, 0, 96, 2, maroon);
    });
    strake(pen, 0, leather, 2);
    strake(pen, -1, sand, 1);
    pen.ring(-29, -4, 4, 4, white, 2);
    pen.rect(-30, -8, 2, 2, scarlet);
}

struct Stance {
    Point hip, shoulder, elbow, hand;
    Points rod;  // from its butt to its tip, to which the game ties the line
};
// Rowing, standing, pulling, waiting for a bite.
static const Stance stances[] = {
    {{-6, -9}, {-3, -23}, {3, -17}, {11, -19}, {{-14, -8}, {-30, -17}, {-46, -25}}},
    {{-2, -21}, {-1, -36}, {2, -27}, {10, -29}, {{8, -22}, {16, -52}, {26, -76}}},
    {{-3, -20}, {-8, -35}, {-2, -28}, {6, -34}, {{7, -26}, {0, -68}, {-40, -72}}},
    {{-2, -21}, {1, -36}, {5, -28}, {13, -31}, {{7, -24}, {26, -52}, {40, -62}}},
};

static void hoodedHead(const Pen& pen) {
    pen.limb({-3, 1, 4}, {0, -1, 5.6}, oilskin);
    pen.oval(3, 0, 3, 3.8, cocoa);
    pen.rect(3, 0, 3, 3, clay);
    pen.rect(3, -1, 2, 1, white);
    pen.rect(4, -1, 1, 1, ink);
    pen.line({{1, -4}, {7, -3}}, lemon);
}

static void angler(const Pen& pen, const Stance& s) {
    const bool seated = &s == stances;
    const auto joint = [](Point p, double radius) { return Disc{p.x, p.y, radius}; };
    bucket(pen.at(28, -7, 0.6));
    for (double side : {-1.0, 1.0}) {
        const Point knee = seated ? Point{6 + side, -13} : Point{side * 5 + 1, -12};
        const Tones cloth = relit(tones::blue, side < 0 ? -1 : 0);
        pen.limb(joint(s.hip, 4), joint(knee, 3), cloth);
        pen.limb(joint(knee, 3), {knee.x + side, -4, 2.6}, cloth);
    }
    pen.curve(s.rod, canvas);
    if (!seated) pen.ball(s.hand.x + 3, s.hand.y + 5, 2.4, 2.4, tones::chalk);  // the reel
    pen.limb(joint(s.hip, 5.4), {s.shoulder.x, s.shoulder.y + 2, 7}, oilskin);
    hoodedHead(pen.at(s.shoulder.x + 2, s.shoulder.y - 9));

    pen.limb(joint(s.shoulder, 3.4), joint(s.elbow, 2.8), relit(oilskin, -1));
    pen.limb(joint(s.elbow, 2.8), joint(s.hand, 2.2), relit(oilskin, -1));
    pen.ball(s.hand.x, s.hand.y, 3.8, 3.4, tones::red);
}

static void oar(const Pen& pen) {
    pen.line({{9, -17}, {-10, 1}}, sand, 2);
    pen.limb({-9, 0, 1.6}, {-15, 5, 2.6}, tones::wood);
}

void drawAngler(const Shelf& shelf) {
    Image afloat = outlined(96, 24, {48, 16}, oxblood, boat);
    for (int x = 6; x < 88; x += 11) afloat.rect(x, 18 + x % 2, 8, 1, white);
    shelf.put("sBoat", afloat);
    shelf.put("sBoatBoxer", 128, 112, int(std::size(stances)), [&](Image& on, int frame) {
        on = outlined(128, 112, {64, 100}, umber,
                      [&](const Pen& pen) { angler(pen, stances[frame]); });
        // He is drawn over the boat for the sake of the oar, so what the hull hides is left out.
        on.change(
            [&](int x, int y, Colour c) { return afloat.at(x - 16, y - 84).a ? Colour() : c; });
        if (frame == 0) on.draw(outlined(128, 112, {64, 100}, umber, oar), 0, 0);
    });
    shelf.put("sFishingBobber", 6, 8, 1, [](Image& on, int) {
        on.ellipse(3, 5, 3, 3, white);
        on.rect(0, 3, 6, 2, scarlet);
        on.rect(1, 2, 4, 1, coral);
        on.rect(2, 0, 1, 2, maroon);
    });
}

}  // namespace career
