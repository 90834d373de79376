// The four belts. Each has an outline of its own, since one that isn't won yet is shown all black.

#include "../families.h"
#include "../kit/gear.h"
#include "../kit/lighting.h"

namespace career {
using namespace pal;

// Draws four championship belts, at 170 by 90 and again as small icons of 24 by 16. belt() picks a
// painter by its Belt value; each painter lays the strap first and then builds the ornaments over
// it, from the back to the front. The small ones aren't shrunk copies but simpler drawings of
// their own in smallBelt. The order of the Belt values ties together the table of painters, the
// table of strap colours and the frame numbers of both sprites, so these must change together.
static void strap(const Pen& pen, const Tones& t, double middle, Colour stitches) {
    const auto edge = [&](double in) {
        // Just one long edge is written down, from left to right. A larger `in` pulls it towards
        // the middle line, and its ends inwards as well.
        const Points side = {{-82 + in, 11}, {-82 + in, 13}, {-66, 16}, {-40, 19},
                             {-24, middle},  {24, middle},   {40, 19},  {66, 16},
                             {82 - in, 13},  {82 - in, 11}};
        Points out;
        // The first pass gives the upper edge from left to right, the second the lower one from
        // right to left, so the points form one closed loop. {-24, 30} becomes {-24, -30} in the
        // first pass and {24, 30} in the second.
        for (double down : {-1.0, 1.0})
            for (const Point& p : side) out.push_back({-down * p.x, down * (p.y - in)});
        return out;
    };
    pen.cushion(edge(0), t, 4);
    // Below half size the stitches and studs are left out. The belt on the professionals' banner,
    // at 0.62, still has them.
    if (pen.scale < 0.5) return;
    const Points seam = rounded(edge(3.5));
    // A line from a point to itself is a dot, and every second point leaves the gaps. With 7
    // points the dots fall on 0, 2 and 4; the test keeps 6 out, which would sit right beside 0 on
    // the closed loop.
    for (std::size_t i = 0; i + 1 < seam.size(); i += 2) pen.line({seam[i], seam[i]}, stitches);
    for (double x : {-75.0, 75.0})
        for (double y : {-5.0, 5.0}) pen.ball(x, y, 2, 2, stuff::enamel);
}

// Discs from large to small: a shadow set off to the lower right, the metal, a dark groove and the
// field. With r = 29 the groove has radius 22.6 and the field 20.9, so that is the room for a
// picture inside.
static void boss(const Pen& pen, double r, const Tones& metal, Colour field) {
    pen.oval(1, 1.5, r + 0.5, r + 0.5, metal[0]);
    pen.ball(0, 0, r, r, metal);
    pen.oval(0, 0, r * 0.78, r * 0.78, metal[0]);
    pen.oval(0.3, 0.5, r * 0.72, r * 0.72, field);
}

static void leagueBelt(const Pen& pen) {
    strap(pen, stuff::wine, 30, coral);
    // Sixteen steps of 0.3927 make one full turn. Long and short tips alternate, and the bases at
    // -26 lie within the boss of radius 29, which is drawn later and hides them.
    for (int ray = 0; ray < 16; ++ray) {
        const Pen spike = pen.turned(ray * 0.3927);
        const double tip = ray % 2 ? -36 : -43;
        spike.shape({{-7, -26}, {0, tip}, {7, -26}}, orange);
        spike.shape({{-7, -26}, {0, tip}, {0, -26}}, lemon);
    }
    boss(pen, 29, stuff::gilt, maroon);
    // Radius 25.5 lies on the metal rim, between the groove at 22.6 and the edge at 29.
    for (const Point& stud : arc(0, 0, 25.5, 25.5)) pen.line({stud, stud}, amber);
    glove(pen.at(1, 1, 2.2), stuff::gilt);
    for (double x : {-56.0, 56.0}) {
        boss(pen.at(x, 0), 11, stuff::gilt, red);
        pen.star(x, 0.5, 7, lemon);
    }
}

static void globeBelt(const Pen& pen) {
    strap(pen, stuff::denim, 27, pal::sky);
    for (const Pen& side : {pen, pen.flipped()}) {
        // Counts down so that the longest feather, number 0 with its tip at (64, -44), ends up on
        // top. The tip of number 5 is at (39, 11).
        for (int feather = 5; feather >= 0; --feather)
            side.cushion({{14, 2 + feather * 3},
                          {34, -22 + feather * 6},
                          {64 - feather * 5, -44 + feather * 11},
                          {54 - feather * 4, -24 + feather * 8},
                          {22, 12 + feather * 3}},
                         stuff::gilt, 2);
        side.slab(59, -7, 10, 14, stuff::gilt);
        side.ball(64, 0, 3, 4, tones::red);
    }
    boss(pen.at(0, 3), 27, stuff::gilt, navy);
    pen.ball(0, 3, 19, 19, tones::blue);
    pen.ring(0, 3, 9, 19, lemon);
    // The equator is as wide as the ball, 38. The other two lie 10 from the centre of a ball of
    // radius 19, where half the width is about 16, hence 32.
    for (double y : {-7.0, 3.0, 13.0}) pen.rect(y == 3 ? -19 : -16, y, y == 3 ? 38 : 32, 1, lemon);
}

static void shieldBelt(const Pen& pen) {
    strap(pen, relit(stuff::velvet, 0), 22, pink);
    // The upper corners and the foot are given twice, which keeps them sharper than the single
    // points at the sides when the outline is rounded.
    const Points shield = {{-29, -24}, {-29, -24}, {29, -24}, {29, -24},
                           {30, 16},   {0, 43},    {0, 43},   {-30, 16}};
    // The crown goes before the shield, whose upper edge at -24 covers the crown's base at -22.
    pen.shape({{-20, -22}, {-25, -39}, {-11, -30}, {0, -41}, {11, -30}, {25, -39}, {20, -22}},
              gold);
    pen.shape({{0, -22}, {0, -41}, {11, -30}, {25, -39}, {20, -22}}, orange);
    for (double x : {-24.0, 0.0, 24.0}) pen.ball(x, x == 0 ? -40 : -38, 3, 3, stuff::paper);
    pen.cushion(shield, stuff::enamel, 4);
    pen.at(0, 1, 0.76).shape(rounded(shield), plum);
    pen.at(0.5, 2, 0.7).shape(rounded(shield), violet);
    pen.star(1, 4.5, 18, amber);
    pen.star(0, 3, 18, gold);
    pen.star(-0.5, 2.5, 9, lemon);
    for (double x : {-59.0, -42.0, 42.0, 59.0}) {
        pen.slab(x - 6, -11, 12, 22, stuff::enamel);
        pen.at(x, 0).cushion({{0, -9}, {5, 0}, {0, 9}, {-5, 0}}, tones::leaves, 2);
    }
}

static void bareKnuckleBelt(const Pen& pen) {
    strap(pen, tones::leather, 20, canvas);
    for (const Pen& side : {pen, pen.flipped()}) {
        // The colour goes by the link's own x, which is the same on both sides: 64, 60 and 32
        // divide by 4 and are fog, the others mist.
        for (const Point& link : Points{{64, 14}, {60, 22}, {54, 28}, {46, 31}, {38, 30}, {32, 25}})
            side.ring(link.x, link.y, 5, 4.4, int(link.x) % 4 ? mist : fog, 2);
        for (double x : {42.0, 54.0, 66.0}) side.ball(x, 0, 4, 4, tones::steel);
    }
    pen.slab(-32, -28, 64, 56, tones::steel);
    pen.rect(-26, -22, 52, 44, night);
    // Starts one further in than the dark field but ends at the same right and lower edge, so the
    // dark shows just above and to the left and the plate looks sunken.
    pen.rect(-25, -21, 51, 43, oxblood);
    for (double x : {-29.0, 29.0})
        for (double y : {-25.0, 0.0, 25.0}) pen.ball(x, y, 2, 2, stuff::enamel);
    fist(pen, tones::brass);
}

void belt(const Pen& pen, Belt which) {
    // In the order of the Belt values, which serve as the index; `which` must be one of the four.
    constexpr void (*belts[])(const Pen&) = {leagueBelt, globeBelt, shieldBelt, bareKnuckleBelt};
    belts[int(which)](pen);
}

static Image smallBelt(int which) {
    constexpr Tones straps[] = {tones::red, tones::blue, stuff::velvet, tones::wood};
    return icon(24, 16, [&](const Pen& pen) {
        pen.slab(-11, -3, 22, 6, straps[which]);
        // The first two belts, league and globe, have gold fittings, the other two grey ones.
        for (int x : {-9, 7}) pen.rect(x, -1, 2, 2, which < 2 ? gold : fog);
        switch (Belt(which)) {
            case Belt::league:
                pen.ball(0, 0, 6, 6.5, stuff::gilt), pen.oval(0, 0, 3, 3, red);
                break;
            case Belt::globe:
                pen.shape({{-10, -7}, {0, -3}, {10, -7}, {5, 4}, {-5, 4}}, gold);
                pen.ball(0, 1, 5, 5, stuff::gilt), pen.oval(0, 1, 3, 3, azure);
                break;
            case Belt::shield:
                pen.shape({{-5, -6}, {5, -6}, {5, 3}, {0, 7}, {-5, 3}}, chalk);
                pen.shape({{-3, -4}, {3, -4}, {3, 2}, {0, 4}, {-3, 2}}, magenta);
                break;
            case Belt::bareKnuckle:
                pen.slab(-5, -5, 10, 10, tones::steel), pen.slab(-3, -3, 6, 6, tones::brass);
                break;
        }
    });
}

void drawBelts(const Shelf& shelf) {
    shelf.put("sBelts", 170, 90, 4, [](Image& on, int which) {
        // The painter replaces the whole image it is given, so the size must be the one named in
        // put().
        on = icon(170, 90, [&](const Pen& pen) { belt(pen, Belt(which)); });
    });
    shelf.put("sBeltsSmall", 24, 16, 4, [](Image& on, int which) { on = smallBelt(which); });
}

}  // namespace career
