// A green table under one lamp, the dealer in its bay, and a guest at either end.

#include "../career/kit/furniture.h"
#include "../career/kit/goods.h"
#include "../career/kit/lighting.h"
#include "../dice.h"
#include "../families.h"
#include "../portraits/cast.h"
#include "../portraits/pattern.h"

using namespace career;
using namespace pal;

// Paints the card table, the dealer and two guests as sprites that lie over one another. tableTop
// builds the table once, and drawCardTable uses that one image in two ways: as the picture in
// front of the salon, and as the mask with which dealer and guests rub out what the table hides.
// Those sprites therefore have to keep the table's top-left corner as their origin. bay is the
// middle of the dealer's cut-out; the niche, the tray and her figure are placed from it, so that
// they move together.
constexpr Point bay{104, 50};

// ---- The salon behind her ----

static void salon(Image& on) {
    const Pen pen{on};
    pen.rect(0, 0, 400, 130, plum);
    for (int x = 8; x < 400; x += 24) {
        pen.rect(x, 0, 1, 96, violet);
        // Alternate columns start ten pixels lower, half the spacing of 20: the column at x = 8
        // starts at 0, the one at x = 32 at 10.
        for (int y = x / 24 % 2 * 10; y < 96; y += 20)
            pen.at(x + 12.5, y).shape({{0, -4}, {3, 0}, {0, 4}, {-3, 0}}, violet);
    }
    // A sunburst niche makes her the first thing one sees.
    pen.shape(arch(bay.x - 44, -8, 88, 110), amber);
    within(pen, arch(bay.x - 42, -6, 84, 110), [](const Pen& niche) {
        niche.rect(0, 0, 400, 110, abyss);
        for (int ray = -5; ray <= 5; ++ray)
            niche.at(bay.x, 84).turned(ray * 0.26).shape({{0, 0}, {-8, -110}, {8, -110}}, navy);
    });
    for (const int x : {166, 244, 322}) {
        pen.relight({{x - 4, 32}, {x + 4, 32}, {x + 14, 0}, {x - 14, 0}}, 1);
        pen.relight({{x - 7, 40}, {x + 7, 40}, {x + 24, 70}, {x - 24, 70}}, 1);
        pen.curve({{x, 38}, {x, 50}, {x + 4, 46}}, amber, 2);
        pen.shape({{x - 4, 32}, {x + 4, 32}, {x + 7, 40}, {x - 7, 40}}, gold);
        pen.shape({{x - 2, 32}, {x + 1, 32}, {x + 2, 40}, {x - 4, 40}}, lemon);
    }
}

// ---- The table ----

static void chip(const Pen& pen, int turn, const Tones& t) {
    pen.oval(0, 2, 8, 4, t[1]);
    pen.oval(0, 1, 8, 4, t[2]);
    // The marks near the rim sit a pixel higher, to follow the curve: with turn 0 those at -7 and
    // 5 go to y = 2, and the one at -1 to y = 3.
    for (const int x : {-7 + turn * 3, -1 + turn * 3, 5})
        pen.rect(x, x * x > 12 ? 2 : 3, 2, 2, chalk);
    pen.oval(0, -1, 8, 3.6, t[3]);
    pen.ring(0, -1, 5, 2.4, cream);
}

static void chips(const Pen& pen, int count, const Tones& t) {
    pen.shadow(3, 4, 10, 4);
    // Built from the bottom up, two pixels a chip, so that each covers the one below. The
    // comparison counts as 1 or 0: chips 0, 3 and 6 stand a pixel to the right, and the marks
    // alternate.
    for (int i = 0; i < count; ++i) chip(pen.at(i * 7 % 3 == 0, -2 * i), i % 2, t);
}

static void cardsFaceDown(const Pen& pen) {
    for (const Pen& card : {pen.turned(-0.3), pen.at(7, 1).turned(0.15)}) {
        card.shape(box(-6, -8, 14, 19), pine);
        card.shape(box(-7, -9, 14, 19), chalk);
        card.shape(box(-6, -8, 12, 17), maroon);
        card.star(0, 0.5, 3.4, orange);
    }
}

static void ashtray(const Pen& pen) {
    pen.shadow(3, 4, 13, 5);
    pen.oval(0, 2, 12, 6, steel);
    pen.oval(0, 0, 12, 6, fog);
    pen.oval(0, 0, 9, 4, dusk);
    pen.limb({-3, 0, 1.6}, {12, -5, 2}, tones::leather);
    pen.rect(-5, -1, 3, 3, coral);
    pen.curve({{-4, -2}, {-8, -9}, {-2, -15}, {-6, -23}}, mist);
}

// What is printed on the cloth: the house's laurels, its lines, and the star for the stake.
static void print(const Pen& pen) {
    pen.line(arc(196, 98, 112, 90, 8, 172), sand, 1);
    pen.line(arc(196, 98, 104, 83, 8, 172), sand, 1);
    for (int mark = 12; mark < 172; mark += 6) {
        // A one-degree arc is asked for only to take its first point, which lies at this angle,
        // midway between the two lines.
        const Point at = arc(196, 98, 108, 86.5, mark, mark + 1).front();
        pen.at(at.x, at.y).shape({{0, -2}, {2, 0}, {0, 2}, {-2, 0}}, mark % 12 ? sand : maroon);
    }
    laurels(pen.at(196, 152, 1.5), {pine, pine, moss, moss, moss});
    pen.oval(126, 123, 22, 13, pine);
    pen.ring(126, 123, 22, 13, sand);
    pen.ring(126, 123, 19, 10.6, moss);
    pen.star(126, 123, 8, sand);
}

// The table's top, less `in` pixels all round.
static Image slab(double in, Colour c) {
    Image on(400, 225);
    Pen{on}.shape(roundedBox(-8 + in, 50 + in, 416 - 2 * in, 172 - 2 * in, 74 - in), c);
    Image cut(400, 225);
    // The holes are widened by as much as the box is narrowed, so a rim of even width runs along
    // the outside, the dealer's bay and both guests' ends.
    Pen{cut}.oval(bay.x, bay.y, 44 + in, 32 + in, c);
    for (const int end : {0, 400}) Pen{cut}.oval(end, 50, 62 + in, 62 + in, c);
    on.change([&](int x, int y, Colour own) { return cut.at(x, y).a ? Colour{} : own; });
    return on;
}

static Image tableTop() {
    Image on(400, 225);
    on.draw(slab(0, ink), 0, 6);
    // Only the first entry names std::tuple; the others take its type. The insets must grow, since
    // each slab covers the inside of the last: maroon at 2 and oxblood at 5 leave a maroon ring
    // three pixels wide.
    for (const auto& [in, down, c] : {std::tuple{0, 0, oxblood},
                                      {1, -1, red},
                                      {2, 0, maroon},
                                      {5, 0, oxblood},
                                      {6, 0, orange},
                                      {7, 0, pine},
                                      {8, 1, moss}})
        on.draw(slab(in, c), 0, down);
    // The cloth is an image of its own so that the lamp shades it and not the rim. print follows
    // apply, which keeps the printed lines in their own colours.
    Image felt = slab(9, moss);
    const Pen pen{felt};
    Lighting lamp(felt, -1);
    lamp.pool({200, 124}, 290, 150, 1.4);
    lamp.pool({196, 146}, 150, 84, 1);
    lamp.apply();
    print(pen);
    on.draw(felt, 0, 0);

    const Pen things{on};
    // The shoe, in which the pile lies apart from both hands.
    things.shadow(199, 128, 20, 6);
    things.slab(180, 95, 32, 37, tones::wood);
    things.rect(183, 95, 26, 34, soot);
    // The house's tray.
    things.shadow(bay.x + 2, 106, 32, 5);
    things.slab(bay.x - 30, 91, 60, 16, tones::iron);
    const Tones rolls[] = {tones::red,   tones::red,   tones::blue,
                           tones::chalk, tones::brass, dyed::pink};
    for (int roll = 0; roll < 6; ++roll) {
        // gone is how far each roll has been used up: 0, 5, 3, 1, 6 and 4 pixels. The tube is
        // shortened from the top, so the rolls all end at 105 and the ink shows above them.
        const double x = bay.x - 27 + roll * 9, gone = roll * 5 % 7;
        things.rect(x, 93, 8, 12, ink);
        things.tube(x, 93 + gone, 8, 12 - gone, rolls[roll]);
        for (double y = 103; y > 93 + gone; y -= 2) things.relight(box(x, y, 8, 1), -1);
    }
    // What the guests have before them.
    cardsFaceDown(things.at(46, 132));
    chips(things.at(84, 116), 3, dyed::pink);
    things.shadow(72, 150, 9, 3);
    stamp(on, "held cocktail", {{72, 150}, 0.7, 0.7});
    things.oval(70, 150, 5, 1.6, sky);
    cardsFaceDown(things.at(350, 132));
    chips(things.at(314, 110), 8, tones::brass);
    chips(things.at(324, 126), 5, tones::iron);
    chips(things.at(306, 138), 3, tones::brass);
    ashtray(things.at(284, 152));
    return on;
}

// ---- The dealer ----

// In the order in which the game counts them.
static const Pose dealersPoses[] = {
    // Waiting, blinking, and watching the cards.
    {.mood = {"level", "open", "smile"}, .turn = 0.3, .left = arm::holding("cards")},
    {.mood = {"level", "shut", "smile"}, .turn = 0.3, .left = arm::holding("cards")},
    {.mood = {"wry", "heavy", "shut"},
     .turn = 0.7,
     .tilt = 4,
     .gaze = 1,
     .left = arm::holding("cards")},
    // A card goes out.
    {.mood = {"raised", "heavy", "smile"},
     .turn = 0.7,
     .tilt = 6,
     .gaze = 1,
     .left = arm::holding("cards"),
     .right = {{40, 54}, {54, 34}, "dealing", -14}},
    // The house wins, nobody does, the player does.
    {.mood = {"wry", "heavy", "smirk"},
     .turn = 0.2,
     .tilt = -6,
     .right = arm::holding("banknotes")},
    {.mood = {"worried", "open", "talk"},
     .tilt = 7,
     .left = {{31, 70}, {33, 48}, "open", 30},
     .right = {{31, 70}, {33, 48}, "open", 30}},
    {.mood = {"raised", "smiling", "beam"}, .turn = 0.3, .tilt = 4, .right = arm::thumbUp}};

// The figure is drawn whole and then cut. Below y = 70 a pixel stays only where the table is
// clear: in the middle of the bay her coat can show down to about 82, while at x = 150 it ends at
// 70. Above that line, hands and cards may lie over the rail.
static void dealer(Image& on, Pose pose, const Image& table) {
    const Character woman = {.skin = skin::tan,
                             .skull = "oval",
                             .nose = "fine",
                             .iris = moss,
                             .madeUp = true,
                             .marks = {"earrings"},
                             .hair = "bun",
                             .hairColour = dyed::ginger,
                             .breadth = 0.88,
                             .stature = 0.84,
                             .clothes = "dinner jacket",
                             .cloth = dyed::wine,
                             .trim = dyed::black};
    drawCharacter(on, {bay.x, 30}, 38, woman, pose);
    // Only her hands reach over the rail.
    on.change([&](int x, int y, Colour c) { return y > 70 && table.at(x, y).a ? Colour{} : c; });
}

// ---- The guests ----

// She is on the player's side, and he on the house's. They watch; then the house wins, nobody
// does, the player does.
static const struct {
    // Turn, gaze and backlight are left out of these poses, because guests sets them for each
    // side.
    Pose hers, his;
} guestsPoses[] = {
    {{.mood = {"level", "heavy", "smile"}}, {.mood = {"level", "heavy", "shut"}}},
    {{.mood = {"worried", "open", "frown"}, .tilt = 8},
     {.mood = {"wry", "smiling", "grin"}, .tilt = 4}},
    {{.mood = {"raised", "open", "shut"}, .tilt = -4}, {.mood = {"wry", "heavy", "frown"}}},
    {{.mood = {"raised", "smiling", "beam"}, .tilt = -5, .right = {{30, 62}, {28, 36}, "fist", 6}},
     {.mood = {"stern", "stern", "frown"}, .tilt = -4}}};

static void guests(Image& on, int moment, const Image& table) {
    const Character singer = {.skin = skin::brown,
                              .skull = "oval",
                              .nose = "fine",
                              .madeUp = true,
                              .marks = {"earrings"},
                              .hair = "curls",
                              .hairColour = dyed::coffee,
                              .breadth = 0.88,
                              .stature = 0.9,
                              .clothes = "blazer",
                              .cloth = dyed::sky,
                              .wears = {"chain"}};
    // The pose comes by value, so the shared list of poses stays as it is. side is 1 for the guest
    // on the left and -1 for the one on the right, which turns them opposite ways.
    const auto facing = [](Pose pose, int side) {
        pose.turn = 0.7 * side;
        pose.gaze = side;
        pose.backlight = magenta;
        return pose;
    };
    drawCharacter(on, {25, 58}, 34, singer, facing(guestsPoses[moment].hers, 1));
    drawCharacter(on, {373, 54}, 36, cast::mobster, facing(guestsPoses[moment].his, -1));
    // The same cut as the dealer's, but from y = 92. The table's ends are hollowed 62 pixels round
    // y = 50, so at the singer's x = 25 the table starts near 106.
    on.change([&](int x, int y, Colour c) { return y > 92 && table.at(x, y).a ? Colour{} : c; });
}

void drawCardTable(const Shelf& shelf) {
    shelf.put("sBlackjackRug", 128, 128, 1, [](Image& on, int) {
        on.rect(0, 0, 128, 128, night);
        // Each star has a 32-pixel cell with 4 pixels to spare on every side, so none is cut by
        // the tile's edge.
        for (int i = 0; i < 16; ++i) star(on, i % 4 * 32 + 16, i / 4 * 32 + 16, 12, 1, plum);
    });
    const Image table = tableTop();
    shelf.put("sBlackjackTable", 400, 225, 1, [&](Image& on, int) {
        salon(on);
        on.draw(table, 0, 0);
    });
    shelf.put("sDealer", 180, 90, int(std::size(dealersPoses)),
              [&](Image& on, int pose) { dealer(on, dealersPoses[pose], table); });
    shelf.put("sTableGuests", 400, 120, int(std::size(guestsPoses)),
              [&](Image& on, int moment) { guests(on, moment, table); });
    // Hundreds and tens, each turned in two ways.
    shelf.put("sChips", 18, 12, 4, [](Image& on, int frame) {
        // With its centre at 9, 5 the chip, which reaches 8 to each side and from about -5 to 6
        // down, just fits 18 by 12.
        chip(Pen{on, {9, 5}}, frame % 2, frame < 2 ? tones::blue : tones::red);
    });
}
