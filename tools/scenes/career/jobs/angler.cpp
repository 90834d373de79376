/*
 * Paints the rowing boat, its passenger in six set poses and eight of rowing, the oar and the
 * bobber, and puts them on the shelf. A pose is only data: places for hip, shoulder and hand, and
 * the points of the rod; knees and elbow are worked out while painting. The boat's picture is made
 * first, because its pixels then serve as the mask that cuts the legs out of each pose. The oar
 * goes on after that cut, so it stays whole in front of the hull.
 */
#include "angler.h"

#include <cmath>

#include "../families.h"
#include "../kit/gear.h"
#include "../kit/lighting.h"

namespace career {
using namespace pal;

constexpr Tones oilskin = stuff::gilt;

void rowingBoat(const Pen& pen) {
    const Points hull = {{-42, -11}, {-14, -8}, {18, -9}, {46, -15},
                         {41, -6},   {33, 2},   {-36, 2}, {-40, -3}};
    const auto strake = [](const Pen& side, double down, Colour c, double thick) {
        side.curve({{-43, down - 11}, {-14, down - 7}, {18, down - 8}, {46, down - 15}}, c, thick);
    };
    // The stripes run past the hull's ends and are cut to it. The rail further down is drawn
    // outside the cut, so that its thickness may stand over the edge.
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

namespace angling {

// clang-format off
const AnglerStance
    resting  = {{-6,  -9}, {-4, -23}, {13, -15}, {{-14,  -8}, {-30, -17}, {-46, -25}}, true},
    standing = {{-2, -21}, {-1, -36}, {10, -29}, {{  8, -22}, { 16, -52}, { 26, -76}}},
    heaving  = {{-3, -20}, {-8, -35}, { 6, -34}, {{  7, -26}, {  0, -68}, {-40, -72}}},
    waiting  = {{-2, -21}, { 1, -36}, {13, -31}, {{  7, -24}, { 26, -52}, { 40, -62}}},
    fighting = {{-3, -19}, {-14, -31}, { 2, -30}, {{ 9, -26}, {-32, -44}, {-48, -57}, {-48, -69}, {-40, -72}}},
    proud    = {{-3, -27}, {-1, -45}, {-7, -63}, {{-14,  -8}, {-30, -17}, {-46, -25}}};
// clang-format on

AnglerStance rowing(double stroke) {
    // The hand is at 8, -19.5 a quarter of the way through and at 8, -13.5 at three quarters. A
    // high hand means a low blade, so the first half is the pull through the water.
    const double turn = fullTurn * stroke, ahead = -std::cos(turn);
    AnglerStance stance = resting;
    stance.shoulder = {-4 + 5 * ahead, -23 + std::abs(ahead)};
    stance.hand = {8 + 7 * ahead, -16.5 - 3 * std::sin(turn)};
    return stance;
}

}  // namespace angling

void angler(const Pen& pen, const AnglerStance& s) {
    const auto disc = [](Point p, double radius) { return Disc{p.x, p.y, radius}; };
    const Point elbow = joint(s.shoulder, s.hand, 8.5, -1);
    bucket(pen.at(28, -7, 0.6));
    // The far leg comes first, in shaded cloth, so that the near one covers it.
    for (double side : {-1.0, 1.0}) {
        const Point knee = s.seated ? Point{6 + side, -13} : Point{side * 5 + 1, s.hip.y * 0.57};
        const Tones& cloth = side < 0 ? dye::shadedSuit : dye::suit;
        pen.limb(disc(s.hip, 4), disc(knee, 3), cloth);
        pen.limb(disc(knee, 3), {knee.x + side, -4, 2.6}, cloth);
    }
    pen.curve(s.rod, canvas);
    const bool holdsRod = s.rod.front().x > 0;  // or it lies in the stern
    if (holdsRod) pen.ball(s.hand.x + 3, s.hand.y + 5, 2.4, 2.4, tones::chalk);  // the reel
    pen.limb(disc(s.hip, 5.4), {s.shoulder.x, s.shoulder.y + 2, 7}, oilskin);
    hoodedHead(pen.at(s.shoulder.x + 2, s.shoulder.y - 9, 0.9), oilskin);
    pen.limb(disc(s.shoulder, 3.4), disc(elbow, 2.8), relit(oilskin, -1));
    pen.limb(disc(elbow, 2.8), disc(s.hand, 2.2), relit(oilskin, -1));
    pen.ball(s.hand.x, s.hand.y, 3.8, 3.4, dye::gloves);
}

// It turns about the rowlock, and foams where its blade is in the water.
void oar(const Pen& pen, Point hand) {
    const Point lock{6, -9};
    // Carries the line from hand to lock on past the lock, its height flattened by 0.8. A hand at
    // y -19.5 puts the tip at -9 + 10.5 * 2 * 0.8 = 7.8, which foams; one at -13.5 puts it at
    // -1.8, in the air.
    const auto out = [&](double times) {
        return Point{lock.x + (lock.x - hand.x) * times, lock.y + (lock.y - hand.y) * times * 0.8};
    };
    const Point neck = out(1.2), tip = out(2);
    pen.line({{hand.x, hand.y + 3}, lock, neck}, sand, 2);
    pen.limb({neck.x, neck.y, 1.6}, {tip.x, tip.y, 2.8}, tones::wood);
    if (tip.y > 3) pen.oval(tip.x - 2, tip.y + 1, 6, 1.6, white);
}

void bobber(const Pen& pen) {
    pen.oval(0, 0, 3, 3, white);
    pen.rect(-3, -2, 6, 2, scarlet);
    pen.rect(-2, -3, 4, 1, coral);
    pen.rect(-1, -5, 1, 2, maroon);
}

void drawAngler(const Shelf& shelf) {
    Image afloat = outlined(96, 24, {48, 16}, oxblood, rowingBoat);
    for (int x = 6; x < 88; x += 11) afloat.rect(x, 18 + x % 2, 8, 1, white);
    shelf.put("sBoat", afloat);

    // He is drawn over the boat for the sake of the oar, so what the hull hides is left out.
    const auto aboard = [&](const AnglerStance& stance) {
        const auto part = [](auto paint) { return outlined(128, 112, {64, 100}, umber, paint); };
        Image on = part([&](const Pen& pen) { angler(pen, stance); });
        // The shift is the difference of the two origins, 64 - 48 and 100 - 16.
        on.change(
            [&](int x, int y, Colour c) { return afloat.at(x - 16, y - 84).a ? Colour() : c; });
        if (stance.seated) on.draw(part([&](const Pen& pen) { oar(pen, stance.hand); }), 0, 0);
        return on;
    };
    using namespace angling;
    putDyed(shelf, "sBoatBoxer",
            {aboard(resting), aboard(standing), aboard(heaving), aboard(waiting), aboard(fighting),
             aboard(proud)});
    std::vector<Image> stroke;
    // Stops at 7/8, since a stroke of 1 is the same pose as 0.
    for (int eighth = 0; eighth < 8; ++eighth) stroke.push_back(aboard(rowing(eighth / 8.0)));
    putDyed(shelf, "sBoatRower", stroke);
    shelf.put("sFishingBobber", 6, 8, 1, [](Image& on, int) { bobber({on, {3, 5}}); });
}

}  // namespace career
