// A green table under one lamp, a red machine in a violet arcade, and the bookmaker's back room.

#include <cmath>

#include "../dice.h"
#include "../families.h"
#include "../lettering.h"
#include "../portraits/cast.h"
#include "../shapes.h"
#include "pieces.h"

using namespace pal;

// Stacks the chips upwards, two pixels apart: a dark ellipse for the side, a chalk mark, a lighter
// top. i * 5 % 8 shifts the marks by 0, 5, 2, 7 and so on, so they don't line up. With 6 chips
// from y 74 the last lies at 64 and y leaves the loop at 62, which puts the cream spot at 63,
// right on the last top.
static void chips(Image& on, int x, int y, int count, const Tones& t) {
    on.ellipse(x - 2, y + 3, 9, 4, pine);
    for (int i = 0; i < count; ++i, y -= 2) {
        on.ellipse(x, y + 1, 8, 4, t[1]);
        on.rect(x - 5 + i * 5 % 8, y + 3, 3, 1, chalk);
        on.ellipse(x, y - 1, 8, 4, t[3]);
    }
    on.ellipse(x, y + 1, 4, 2, cream);
}

static void table(Image& on, int) {
    const Character dealer = {.skin = skin::tan,
                              .skull = "oval",
                              .nose = "fine",
                              .madeUp = true,
                              .hair = "bun",
                              .hairColour = dyed::ginger,
                              .breadth = 0.9,
                              .clothes = "dinner jacket",
                              .cloth = dyed::wine};
    on.rect(0, 0, 400, 60, plum);
    for (int x = 0; x < 400; x += 14) limb(on, {x, -8, 7}, {x, 56, 6}, dyed::violet);
    shine(on, 0.45, {{{255, 30}, 150, 70, peach, 0.7}});
    drawCharacter(on, {252, 19}, 26, dealer,
                  {.mood = {"wry", "open", "smirk"},
                   .turn = -0.4,
                   .left = arm::openHand,
                   .backlight = salmon});
    // The table gets a picture of its own, so that the darkening and settle below touch neither
    // the wall nor the dealer. It is laid over both at the end.
    Image top(0, 50, 400, 175);
    top.ellipse(200, 76, 236, 146, soot);
    top.ellipse(200, 72, 232, 142, walnut);
    top.ellipse(200, 70, 226, 136, umber);
    top.ellipse(200, 68, 219, 129, amber);
    top.ellipse(200, 68, 218, 128, pine);
    top.ellipse(200, 70, 206, 120, moss);
    top.ellipse(200, 60, 168, 72, sand);
    top.ellipse(200, 59, 167, 72, moss);
    // The lamp's pool: the felt sinks into the dark towards the rail.
    top.change([](int x, int y, Colour c) {
        // far is 1 on an ellipse round (200, 95). Between 0.88 and 0.98 just the odd squares of a
        // chequerboard darken, which softens the edge: at y 95, x 372 gives 0.905 with an odd sum
        // and turns pine, x 373 gives 0.911 with an even sum and stays moss. Testing for moss
        // spares the rail and the sand line.
        const double far = std::hypot((x - 200) / 190.0, (y - 95) / 92.0);
        return c == Colour(moss) && far > ((x + y) % 2 ? 0.88 : 0.98) ? Colour(pine) : c;
    });
    top.rect(0, 50, 400, 3, walnut);
    top.rect(0, 50, 400, 1, sand);
    top.draw(emblem(green, 36), 112, 93, 0.6);
    chips(top, 38, 74, 6, tones::red);
    chips(top, 58, 78, 4, tones::blue);
    chips(top, 44, 88, 2, tones::brass);
    chips(top, 338, 74, 8, tones::steel);
    chips(top, 356, 80, 5, tones::red);
    settle(top);
    on.draw(top, 0, 50);
}

static void arcade(Image& on, int frame) {
    on.rect(0, 0, 400, 170, plum);
    on.rect(0, 170, 400, 55, oxblood);
    // Six rows of 20 stars; odd rows move 11 pixels to the right, half a step.
    for (int i = 0; i < 120; ++i)
        star(on, i % 20 * 22 + i / 20 % 2 * 11, 175 + i / 20 * 10, 4, 0.5, maroon);
    for (const int x : {2, 46, 314, 358}) {
        on.ellipse(x + 20, 68, 19, 20, (x / 44 + frame) % 2 ? magenta : violet);
        on.ellipse(x + 20, 68, 17, 18, night);
        on.rect(x + 1, 68, 38, 108, dusk);
        on.frame(x + 1, 68, 38, 108, slate);
        star(on, x + 20, 60, 7, 1, frame % 2 ? sky : pink);
        for (int reel = 0; reel < 3; ++reel) {
            on.rect(x + 5 + reel * 10, 76, 9, 16, steel);
            ball(on, {x + 9.5 + reel * 10, 84}, 3, 3,
                 (reel + frame + x) % 3 ? tones::red : tones::brass);
        }
        on.rect(x, 116, 40, 5, violet);
    }
    // One lamp in four is pink, and the pink moves one place to the left with each frame: from x
    // 32 in frame 0 to x 24 in frame 1. Four frames close the round.
    for (int x = 0; x < 400; x += 8) on.rect(x, 38, 2, 2, (x / 8 + frame) % 4 ? violet : pink);
}

static void machine(Image& on, int) {
    limb(on, {300, 128, 4}, {311, 128, 4}, tones::steel);
    limb(on, {311, 128, 2}, {315, 78, 2}, tones::steel);
    ball(on, {315, 74}, 7, 7, tones::red);
    on.ellipse(200, 34, 100, 26, orange);
    on.rect(100, 32, 200, 193, orange);
    on.ellipse(200, 35, 97, 24, maroon);
    on.rect(103, 34, 194, 191, maroon);
    on.rect(103, 34, 3, 191, red);
    on.rect(292, 34, 5, 191, oxblood);
    on.rect(114, 28, 172, 44, night);
    int x = 128;
    for (const auto& [symbol, stakes] :
         {std::pair{2, "3"}, {5, "6"}, {4, "20"}, {1, "60"}, {0, "154"}, {10, "200"}}) {
        const Image large = reelSymbol(symbol);
        // Shrinks 32 pixels to 24 by leaving out every fourth: 0, 1, 2 read 0, 1, 2, then 3 reads
        // 4, and 23 reads 30, still inside the symbol.
        for (int i = 0; i < 24 * 24; ++i)
            on.blend(x - 12 + i % 24, 30 + i / 24, large.at(i % 24 * 4 / 3, i / 24 * 4 / 3));
        drawText(on, Type::caps, x, 53, stakes, gold, Align::centre);
        // The wider step round symbol 0 makes room for its three figures: 154 is centred on 237,
        // with 31 pixels to both neighbours.
        x += symbol == 1 || symbol == 0 ? 31 : 26;
    }
    on.rect(114, 73, 172, 62, ink);
    outline(on, ink);
}

static void bookmaker(Image& on, int frame) {
    // A fresh Dice with a fixed seed in each call gives the same bricks in every frame; one kept
    // between calls would make the wall flicker.
    Dice dice(7);
    on.rect(0, 0, 600, 225, abyss);
    for (int i = 0; i < 30 * 26; ++i)
        on.rect(i % 30 * 20 - i / 30 % 2 * 10, i / 30 * 8, 19, 7, dice.chance(0.4) ? navy : dusk);
    shine(on, 0.45, {{{48, 80}, 110, 100, gold, 0.7}, {{352, 80}, 100, 90, sky, 0.7}});
    for (const int y : {36, 86}) {
        on.rect(316, y, 74, 46, walnut);
        on.rect(319, y + 3, 68, 36, blue);
        on.rect(319, y + 33, 68, 6, sky);
        for (const int side : {-1, 1}) {
            // The left fighter hits in frame 0, the right one in frame 2, and in frames 1 and 3
            // both hold back. The arm goes against side, towards the other: the left fist reaches
            // 343 + 14 = 357, close to the head at 363.
            const int x = 353 + side * 10, reach = frame == side + 1 ? 14 : 5;
            for (const int foot : {-4, 4})
                limb(on, {x, y + 26, 2}, {x + foot, y + 35, 1.2}, tones::darkSkin);
            limb(on, {x, y + 18, 4}, {x, y + 23, 3}, tones::darkSkin);
            on.rect(x - 4, y + 24, 8, 5, side < 0 ? scarlet : white);
            ball(on, {x, y + 11}, 3, 3, tones::darkSkin);
            limb(on, {x, y + 17, 1.5}, {x - side * reach, y + 15, 2.5},
                 side < 0 ? tones::red : tones::chalk);
        }
        // Two thin lines run down the screen, 7 pixels a frame: the upper one is at y + 5, 12, 19
        // and 26. They are drawn after the fighters and so pass over them.
        for (int row = 13; row < 17; row += 2) on.rect(319, y + row + frame * 7 - 8, 68, 1, azure);
    }
    const Character bookie = {.skull = "long",
                              .marks = {"stubble"},
                              .hair = "cropped",
                              .hat = "fedora",
                              .glasses = "round",
                              .clothes = "cardigan",
                              .cloth = dyed::green};
    drawCharacter(on, {50, 66}, 42, bookie,
                  {.mood = {"wry", "heavy", "smirk"},
                   .turn = 0.5,
                   .right = arm::holding("banknotes"),
                   .backlight = gold});
    on.rect(0, 150, 600, 75, soot);
    for (int x = 6; x < 600; x += 50) on.frame(x, 166, 40, 50, umber);
    on.rect(0, 150, 600, 8, walnut);
    on.rect(0, 150, 600, 1, sand);
}

void drawCasinoRooms(const Shelf& shelf) {
    shelf.put("sBlackjackRug", 128, 128, 1, [](Image& on, int) {
        on.rect(0, 0, 128, 128, oxblood);
        // The centres lie half a step of 32 from the edges, so the pattern runs on without a seam
        // when rugs lie side by side.
        for (int i = 0; i < 16; ++i) star(on, i % 4 * 32 + 16, i / 4 * 32 + 16, 12, 1, plum);
    });
    shelf.put("sBlackjackTable", 400, 225, 1, table);
    shelf.put("sCasinoBG", 400, 225, 4, arcade);
    shelf.put("sSlotMachine", 400, 225, 1, machine);
    shelf.put("sSlotControls", 400, 54, 1, [](Image& on, int) {
        on.rect(132, 6, 136, 15, ink);
        on.frame(132, 6, 136, 15, amber);
        on.polygon({{104, 24}, {296, 24}, {304, 48}, {96, 48}}, slate);
        on.rect(104, 24, 192, 1, fog);
        on.rect(96, 48, 208, 5, dusk);
    });
    // Fits the two dark windows in machine(): those start at x 114, y 28 and are 172 wide, so the
    // frame starts one pixel outside them, and the line at y 72 fills the gap between them. Move
    // one and the other must follow.
    shelf.put("sSlotFrame", 400, 225, 1, [](Image& on, int) {
        on.frame(113, 27, 174, 109, gold);
        on.rect(113, 72, 174, 1, gold);
        for (int y = 38; y < 156; y += 10)
            for (const int x : {109, 291}) ball(on, {x, y}, 2.5, 2.5, tones::brass);
    });
    shelf.put("sBettingBG", 600, 225, 4, bookmaker);
}
