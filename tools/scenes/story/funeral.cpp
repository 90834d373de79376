// The grave in the rain. All is grey but what was his: the gloves, and the coat over the trainer's
// arm.

#include "../career/kit/furniture.h"
#include "../career/kit/lighting.h"
#include "../career/kit/outdoors.h"
#include "../dice.h"
#include "../families.h"
#include "../portraits/cast.h"
#include "../portraits/pattern.h"

using namespace career;
using namespace pal;

// The chapel, the small arches and the bands of ground in distance() are placed relative to this
// row and move with it. The bare tree, the puddles and the grave have fixed places and would stay
// behind.
constexpr int horizon = 112;

// Draws one branch upwards from the pen's origin and then calls itself from the tip, once leaning
// to each side. A child has at most 0.8 of its parent's length, so the recursion ends: from 52,
// nine such steps leave 6.98, which is below 7. The test stands after the line, so the last twigs
// are still drawn.
static void bough(const Pen& pen, double length, double thick, Dice& dice) {
    pen.line({{0, 0}, {dice.real(-2, 2), -length / 2}, {0, -length}}, thick > 1.5 ? night : dusk,
             thick);
    if (length < 7) return;
    for (const int side : {-1, 1})
        bough(pen.at(0, -length).turned(side * dice.real(0.2, 0.65)), length * dice.real(0.62, 0.8),
              thick * 0.62, dice);
}

static void distance(Image& on) {
    const Pen pen{on};
    skyBands(on, 0, horizon - 6, {fog, fog, fog, chalk});
    Dice dice(9);
    // The banks go from the lowest to the highest. Each billow carries a block of its colour
    // upwards, so a bank fills the sky above itself and the next is painted over that. In the
    // reverse order the lowest would hide the others.
    for (const auto& [y, body, edge] :
         {std::tuple{56, mist, chalk}, {28, steel, mist}, {8, slate, steel}}) {
        std::vector<Pen> billows;
        for (int x = -10; x < 420; x += dice.range(16, 34))
            billows.push_back(pen.at(x, y + 9 * wander(x / 70.0, y) - 10, dice.real(0.6, 1.4)));
        // The edges of a whole row come before its bodies. Done billow by billow, an edge would
        // cut across the body of its neighbour. That is why the places are rolled once and kept in
        // a list.
        for (const Pen& billow : billows) billow.oval(-3, 2, 25, 11, edge);
        for (const Pen& billow : billows) {
            billow.oval(0, 0, 24, 11, body);
            billow.rect(-30, -90, 60, 88, body);
        }
    }
    skyline(on, {horizon, 6, 22, fog, fog, {}, 0, 4});
    hills(on, horizon - 6, 225, 4, mist, 2);
    const Pen chapel = pen.at(100, horizon).flipped();
    chapel.shape({{-7, 0}, {-7, -42}, {0, -72}, {7, -42}, {7, -24}, {35, -24}, {43, -14}, {43, 0}},
                 steel);
    chapel.shape(arch(-2, -38, 4, 9), fog);
    for (const int x : {381, 392}) pen.oval(x, 98, 5, 20 + x % 7, steel);
    hills(on, horizon + 4, 225, 3, steel, 5);
    for (int x = 4; x < 400; x += dice.range(11, 22))
        pen.shape(arch(x, horizon - 2 + dice.below(6), 6, 12), slate);
    hills(on, horizon + 18, 225, 3, moss, 7);
    hills(on, horizon + 46, 225, 5, pine, 3);
    // Nearer tufts are larger: the scale is 0.61 at row 134 and 1 at row 220. The colours swap at
    // horizon + 50, just below where the pine ground takes over from the moss, so a tuft stands
    // out from what it grows on.
    for (int blade = 0; blade < 150; ++blade) {
        const int y = dice.range(horizon + 22, 225);
        tuft(pen.at(dice.below(400), y, y / 220.0), y > horizon + 50 ? moss : pine);
    }
    // Puddles hold a little of the sky.
    for (const auto& [x, y, reach] : {std::tuple{96, 176, 26}, {44, 200, 34}, {384, 184, 22}}) {
        pen.oval(x, y - 1, reach + 2, reach / 5.0 + 1, night);
        pen.oval(x, y, reach, reach / 5.0, slate);
        pen.oval(x + reach / 3, y + 3, reach / 2, reach / 7.0, slate);
        pen.ring(x - 8, y, 7, 2, mist);
        pen.ring(x + 10, y + 2, 4, 1.6, steel);
    }
    pen.shape({{6, 154}, {16, 146}, {19, 130}, {28, 130}, {29, 146}, {40, 154}}, night);
    // The tree has its own Dice, so changes to the clouds or the grass leave its shape alone.
    Dice growth(12);
    bough(pen.at(22, 150).turned(0.12), 52, 11, growth);
}

// Wide enough for the widest name, and dark and blank where the game writes it.
static void headstone(const Pen& pen) {
    // Gives the stone's outline drawn in by the given amount, with the foot kept at 0 so that the
    // nested outlines stand on one line. For 6 the sides are at 72, the shoulders at -78 and the
    // arc has radii 55 and 27, so its top is at -105 instead of -114.
    const auto face = [](double in) {
        Points corners = {{-78 + in, 0}, {-78 + in, -84 + in}, {-62 + in / 2, -84 + in}};
        for (const Point& p : arc(0, -84 + in, 58 - in / 2, 30 - in / 2, 180, 360))
            corners.push_back(p);
        corners.insert(corners.end(), {{78 - in, -84 + in}, {78 - in, 0}});
        return corners;
    };
    pen.at(4, 1).shape(face(0), night);
    pen.at(-1, -1).shape(face(0), fog);
    pen.shape(face(0), steel);
    pen.at(1, 1).shape(face(1.6), slate);
    pen.shape(face(4), night);
    pen.at(0.6, 1).shape(face(5), dusk);
    // The streaks run up to -120, past the top of the stone, and rely on this outline to trim
    // them.
    within(pen, face(6), [](const Pen& polish) {
        Dice dice(2);
        // The sky in its wet polish.
        polish.shape({{-74, -60}, {-74, -72}, {-32, -120}, {-21, -120}}, slate);
        polish.shape({{-74, -52}, {-74, -55}, {-17, -120}, {-14, -120}}, slate);
        // Multiplying two rolls makes small results the likeliest, so the grain crowds near the
        // foot and thins out towards -49.
        for (int grain = 0; grain < 150; ++grain)
            polish.rect(dice.range(-72, 72), -dice.below(44) * dice.unit() - 6, 1 + grain % 2, 1,
                        grain % 3 ? night : slate);
    });
    for (const auto& [down, c] : {std::pair{1, ink}, {0, steel}}) {
        const Pen chisel = pen.at(0, -93 + down);
        chisel.star(0, 0, 8, c);
        for (const Pen& side : {chisel, chisel.flipped()})
            for (int leaf = 0; leaf < 5; ++leaf)
                side.at(14 + leaf * 6, 6 - leaf * leaf * 0.2).turned(-0.7).oval(0, 0, 3.4, 1.4, c);
        chisel.rect(-24, 45, 48, 1, c);
    }
    pen.slab(-84, -2, 170, 9, {ink, night, slate, mist, fog});
    pen.slab(-90, 7, 182, 8, {ink, night, dusk, steel, fog});
}

static void freshEarth(const Pen& pen) {
    pen.shape(rounded({{148, 161}, {200, 155}, {256, 161}, {300, 260}, {100, 260}}), soot);
    pen.shape(rounded({{150, 160}, {200, 155}, {246, 160}, {270, 260}, {108, 260}}), umber);
    pen.shape(rounded({{158, 161}, {200, 156}, {232, 161}, {196, 170}, {172, 200}, {142, 210}}),
              walnut);
    Dice dice(6);
    // The strip for the clods widens with the mound: 44 to either side at row 166, 54 at row 196.
    for (int clod = 0; clod < 110; ++clod) {
        const int y = dice.range(166, 224), reach = 44 + (y - 166) / 3;
        const Pen at = pen.at(200 + dice.range(-reach, reach), y);
        at.oval(0, 1, 2.4, 1.2, soot);
        at.oval(-0.5, 0, 1.8, 0.8, clod % 5 ? walnut : leather);
    }
}

// The last name is the count: it gives sGrave its number of frames and trainer() the size of its
// moods, so new moments go before it and need a mood.
enum Moment { service, alone, moments };

// Takes a copy, so the shared cast keeps its usual clothes. It overwrites shirt, trim and wears,
// so callers set their own exceptions after it.
static Character inBlack(Character person) {
    person.clothes = "mourning coat";
    person.sleeves = "long";
    person.cloth = {ink, ink, ink, night, slate};
    person.shirt = dyed::silver;
    person.trim = dyed::black;
    person.wears = {};
    return person;
}

// The other corner has come, and the neighbour, and the towel boy.
static void mourners(Image& on) {
    Character neighbour = inBlack(cast::neighbour);
    neighbour.shirt = neighbour.trim = dyed::violet;
    const Arm umbrella = {{31, 72}, {25, 54}, "grip", -5, "umbrella"};
    Image guests(on.width, on.height);
    // clang-format off
    drawCharacter(guests, {86, 60}, 32, neighbour,
                  {.mood = {"worried", "heavy", "frown"}, .turn = 0.6, .tilt = 7, .gaze = 1,
                   .left = {{31, 68}, {27, 46}, "grip", -10, "umbrella"},
                   .right = {{26, 68}, {17, 40}, "grip", -6, "handkerchief"}, .backlight = steel});
    drawCharacter(guests, {30, 54}, 33, inBlack(cast::otherTrainer),
                  {.mood = {"worried", "heavy", "frown"}, .turn = 0.7, .tilt = 4, .gaze = 1,
                   .left = umbrella, .backlight = steel});
    drawCharacter(guests, {93, 112}, 30, inBlack(cast::towelBoy),
                  {.mood = {"worried", "wide", "frown"}, .turn = 0.6, .tilt = -5, .gaze = 1,
                   .left = {{28, 70}, {8, 74}, "grip", 10, "rose"}, .backlight = steel});
    // clang-format on
    Pen{on}.shadow(60, 198, 60, 8);
    on.draw(guests, 0, 0);
}

// He speaks to the ground while they listen, and to the stone once they have gone.
static void trainer(Image& on, int moment) {
    Character man = inBlack(cast::trainer);
    man.hat = "";
    man.marks = {"forty years"};
    man.beard = "wet walrus";
    man.cloth = dyed::coffee;
    man.shirt = dyed::white;
    man.wears = {"towel"};
    const Mood moods[moments] = {{"rueful", "lowered", "pressed"}, {"rueful", "wet", "set"}};
    drawCharacter(on, {322, 48}, 56, man,
                  {.mood = moods[moment],
                   .turn = -0.7,
                   .tilt = -7,
                   .gaze = -1,
                   .left = {{33, 66}, {8, 60}, "under a coat"},
                   .backlight = steel});
}

static void grave(Image& on, int moment) {
    const Pen pen{on};
    distance(on);
    pen.shadow(204, 164, 108, 9);
    headstone(pen.at(201, 148));
    freshEarth(pen);
    // The stone stands at 201, 148 and its left shoulder is 78 to the left and 84 up, at 123, 64.
    // The cord goes over that corner and down to the gloves, so the three must move together.
    pen.line({{134, 63}, {123, 63}, {125, 94}}, canvas);
    withShadow(on, [](const Pen& things) { hungGloves(things.at(125, 92, 1.6), tones::red); });
    stamp(on, "wreath", {{210, 138}});
    if (moment == alone) {
        for (const auto& [x, y, turn] : {std::tuple{170, 170, -70},
                                         {196, 166, 100},
                                         {226, 172, 60},
                                         {184, 181, -110},
                                         {212, 183, 80},
                                         {160, 184, -84}})
            stamp(on, "thrown rose", {{x, y}, 1, 1, double(turn)});
        stamp(on, "sitting cat", {{166, 147}}, {{"fur", dyed::black}});
    }
    if (moment == service) mourners(on);
    trainer(on, moment);
}

void drawFuneral(const Shelf& shelf) {
    shelf.put("sGrave", 400, 225, moments, grave);
    Image rose(12, 24);
    stamp(rose, "thrown rose", {{6, 12}});
    shelf.put("sRose", rose.enlarged(2));
    // The upper 8 rows are half faded and the lower 6 are not, which makes a tail above a drop.
    shelf.put("sRainDrop", 2, 14, 1, [](Image& on, int) {
        on.rect(0, 0, 2, 8, faded(fog, 0.5));
        on.rect(0, 8, 2, 6, chalk);
    });
}
