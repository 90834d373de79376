// A green table under one lamp, and the dealer in its bay.

#include "../career/kit/furniture.h"
#include "../career/kit/lighting.h"
#include "../dice.h"
#include "../families.h"
#include "../portraits/cast.h"
#include "../portraits/pattern.h"

using namespace career;
using namespace pal;

constexpr Point bay{104, 50};

// ---- The salon behind her ----

static void salon(Image& on) {
    const Pen pen{on};
    pen.rect(0, 0, 400, 96, plum);
    for (int x = 8; x < 400; x += 24) {
        pen.rect(x, 0, 1, 96, violet);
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
    for (const int x : {20, 166, 286, 372}) {
        pen.relight({{x - 4, 32}, {x + 4, 32}, {x + 14, 0}, {x - 14, 0}}, 1);
        pen.relight({{x - 7, 40}, {x + 7, 40}, {x + 24, 70}, {x - 24, 70}}, 1);
        pen.curve({{x, 38}, {x, 50}, {x + 4, 46}}, amber, 2);
        pen.shape({{x - 4, 32}, {x + 4, 32}, {x + 7, 40}, {x - 7, 40}}, gold);
        pen.shape({{x - 2, 32}, {x + 1, 32}, {x + 2, 40}, {x - 4, 40}}, lemon);
    }
}

// ---- The table ----

static void chips(const Pen& pen, int count, const Tones& t) {
    pen.shadow(3, 3, 10, 4);
    for (int i = 0; i < count; ++i) {
        const Pen chip = pen.at(i * 7 % 3 == 0, -2 * i);
        chip.oval(0, 1, 8, 4, t[1]);
        chip.oval(0, 0, 8, 4, t[2]);
        for (const int x : {-6 + i * 5 % 4, 1 + i * 5 % 4})
            chip.rect(x, x * x > 12 ? 2 : 3, 2, 1, chalk);
        if (i + 1 < count) continue;
        chip.oval(0, -1, 8, 3.6, t[3]);
        chip.ring(0, -1, 5, 2.4, cream);
    }
}

// The table's top, less `in` pixels all round.
static Image slab(double in, Colour c) {
    Image on(400, 225);
    Pen{on}.shape(roundedBox(-8 + in, 50 + in, 416 - 2 * in, 172 - 2 * in, 74 - in), c);
    Image cut(400, 225);
    Pen{cut}.oval(bay.x, bay.y, 44 + in, 32 + in, c);
    on.change([&](int x, int y, Colour own) { return cut.at(x, y).a ? Colour{} : own; });
    return on;
}

static Image tableTop() {
    Image on(400, 225);
    on.draw(slab(0, ink), 0, 6);
    for (const auto& [in, down, c] : {std::tuple{0, 0, oxblood},
                                      {1, -1, red},
                                      {2, 0, maroon},
                                      {5, 0, oxblood},
                                      {6, 0, orange},
                                      {7, 0, pine},
                                      {8, 1, moss}})
        on.draw(slab(in, c), 0, down);
    Image felt = slab(9, moss);
    const Pen pen{felt};
    Lighting lamp(felt, -1);
    lamp.pool({200, 120}, 290, 140, 1.4);
    lamp.apply();
    for (const int out : {0, 4}) pen.line(arc(196, 98, 124 + out, 88 + out, 0, 172), green);
    pen.ring(112, 124, 15, 11, green);
    pen.star(112, 124, 8, green);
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
        const double x = bay.x - 27 + roll * 9, gone = roll * 5 % 7;
        things.rect(x, 93, 8, 12, ink);
        things.tube(x, 93 + gone, 8, 12 - gone, rolls[roll]);
        for (double y = 103; y > 93 + gone; y -= 2) things.relight(box(x, y, 8, 1), -1);
    }
    chips(things.at(36, 82), 5, tones::blue);
    chips(things.at(352, 74), 4, tones::brass);
    chips(things.at(82, 142), 6, tones::red);
    chips(things.at(98, 152), 3, tones::blue);
    things.shadow(318, 146, 10, 4);
    stamp(on, "held cocktail", {{316, 146}, 0.8, 0.8});
    things.oval(314, 146, 5, 1.6, sky);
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
     .right = {{33, 66}, {38, 47}, "grip", 30, "cards"}},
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

void drawCardTable(const Shelf& shelf) {
    shelf.put("sBlackjackRug", 128, 128, 1, [](Image& on, int) {
        on.rect(0, 0, 128, 128, night);
        for (int i = 0; i < 16; ++i) star(on, i % 4 * 32 + 16, i / 4 * 32 + 16, 12, 1, plum);
    });
    const Image table = tableTop();
    shelf.put("sBlackjackTable", 400, 225, 1, [&](Image& on, int) {
        salon(on);
        on.draw(table, 0, 0);
    });
    shelf.put("sDealer", 180, 90, int(std::size(dealersPoses)),
              [&](Image& on, int pose) { dealer(on, dealersPoses[pose], table); });
}
