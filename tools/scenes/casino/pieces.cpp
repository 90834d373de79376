// The playing cards and the symbols of the reels.

#include "pieces.h"

#include "../families.h"
#include "../lettering.h"
#include "../portraits/character.h"
#include "../shapes.h"

using namespace pal;

enum Suit { spades, hearts, clubs, diamonds };

static void pip(Image& on, int suit, double x, double y, double r, Colour c) {
    if (suit == diamonds)
        return on.polygon({{x, y - r}, {x + r * .8, y}, {x, y + r}, {x - r * .8, y}}, c);
    const double up = suit == hearts ? -1 : 1, lobes = y + up * r * (suit == hearts ? .4 : .2);
    for (const double side : {-.48, .48}) on.ellipse(x + side * r, lobes, r * .48, r * .48, c);
    const double waist = lobes - up * r * .22;
    if (suit == clubs)
        on.ellipse(x, y - r * .5, r * .48, r * .48, c);
    else
        on.polygon({{x - r * .9, waist}, {x, y - up * r}, {x + r * .9, waist}}, c);
    if (suit != hearts)
        on.polygon({{x, y}, {x + r * .35, y + r * 1.1}, {x - r * .35, y + r * 1.1}}, c);
}

// The jack (0), the queen (1) or the king (2).
static Image courtier(int which, const Tones& robe) {
    Character court[] = {{.skull = "young", .hair = "tousled", .hairColour = dyed::ginger},
                         {.skull = "oval", .nose = "fine", .madeUp = true, .hair = "waves"},
                         {.hair = "mane", .beard = "full", .hairColour = dyed::silver}};
    court[which].cloth = robe;
    Image on(42, 33, cream);
    drawCharacter(on, {18, 16}, 20, court[which], {.turn = 0.3});
    if (which > 0)
        on.polygon({{11, 10}, {9, 1}, {14, 6}, {18, 0}, {22, 6}, {27, 1}, {25, 10}}, orange);
    return on;
}

// Nobody adds up the hand for the player, so the rank takes half the card.
static void card(Image& on, int id) {
    constexpr const char* ranks[] = {"A", "2", "3",  "4", "5", "6", "7",
                                     "8", "9", "10", "J", "Q", "K"};
    on.rect(1, 2, 46, 62, white);
    on.rect(2, 1, 44, 64, white);
    on.rect(2, 63, 44, 2, fog);
    outline(on, ink);
    if (id == 52) {
        on.rect(4, 4, 40, 57, maroon);
        for (int y = 5; y < 60; ++y)
            for (int x = 5; x < 43; ++x)
                if ((x + y) % 6 == 0 || (x + 60 - y) % 6 == 0) on.set(x, y, red);
        on.ellipse(24, 33, 12, 12, gold);
        on.ellipse(24, 33, 11, 11, oxblood);
        return star(on, 24, 33, 9, 1, gold);
    }
    const int suit = id / 13, rank = id % 13;
    const Colour colour = suit == hearts || suit == diamonds ? red : night;
    if (rank < 10) {
        pip(on, suit, 21, 46, 11, colour);
    } else {
        pip(on, suit, 29, 13, 6, colour);
        on.draw(courtier(rank - 10, colour == Colour(red) ? dyed::red : dyed::blue), 3, 28);
    }
    if (rank != 10) return drawText(on, Type::large, 3, 1, ranks[rank], colour);
    // The font's J hangs under the line and reads as an I: this one has its hook above it.
    on.rect(13, 4, 5, 20, colour);
    on.rect(6, 22, 10, 4, colour);
    on.rect(4, 18, 4, 6, colour);
}

// What pays alike has one colour: green fruit 3 stakes, red fruit 6, blue gems 20, gold 60.
Image reelSymbol(int symbol) {
    enum {
        seven,
        bell,
        apple,
        coin,
        diamond,
        cherries,
        pear,
        sapphire,
        strawberry,
        grapes,
        glove,
        tomato
    };
    Image on(32, 32);
    const auto stalk = [&](int y) {
        on.line(16, y, 17, y - 4, walnut, 2);
        ball(on, {21, y - 3}, 4, 2, tones::leaves);
    };
    switch (symbol) {
        case seven:
            on.polygon({{5, 3}, {28, 3}, {28, 9}, {18, 29}, {9, 29}, {19, 10}, {5, 10}}, magenta);
            rim(on, pink);
            break;
        case bell:
            ball(on, {16, 26}, 3, 3, tones::leather);
            limb(on, {16, 10, 7}, {16, 16, 9}, tones::brass);
            limb(on, {5, 23, 2.5}, {27, 23, 2.5}, tones::brass);
            break;
        case coin:
            ball(on, {16, 16}, 13, 13, tones::brass);
            on.ellipse(16, 16, 10, 10, amber);
            star(on, 16, 16, 9, 1, lemon);
            break;
        case apple:
        case tomato:
            ball(on, {16, 19}, 12, 10, symbol == apple ? tones::leaves : tones::red);
            stalk(9);
            break;
        case pear:
            limb(on, {16, 11, 4}, {16, 21, 9}, tones::leaves);
            stalk(7);
            break;
        case grapes:
            for (int row = 2; row >= 0; --row)
                for (int i = 0; i < 3 - row; ++i)
                    ball(on, {8 + 4 * row + 8 * i, 12 + 7 * row}, 4.6, 4.6, tones::leaves);
            stalk(7);
            break;
        case cherries:
            for (const int x : {9, 23}) {
                on.line(x, 20, 18, 4, green, 2);
                ball(on, {x, 22}, 6.5, 6.5, tones::red);
            }
            break;
        case strawberry:
            limb(on, {16, 16, 10}, {16, 26, 3.5}, tones::red);
            for (int i = 0; i < 9; ++i)
                on.set(11 + i % 3 * 4 + i / 3 % 2 * 2, 13 + i / 3 * 4, lemon);
            star(on, 16, 7, 8, 0.55, green);
            break;
        case diamond:
            on.polygon({{9, 5}, {23, 5}, {30, 13}, {16, 29}, {2, 13}}, blue);
            on.polygon({{9, 5}, {23, 5}, {30, 13}, {2, 13}}, sky);
            on.polygon({{9, 13}, {22, 13}, {16, 29}}, azure);
            on.polygon({{9, 13}, {16, 5}, {22, 13}}, ice);
            break;
        case sapphire:
            on.polygon({{16, 2}, {27, 9}, {27, 23}, {16, 30}, {5, 23}, {5, 9}}, blue);
            on.polygon({{16, 2}, {27, 9}, {5, 23}, {5, 9}}, sky);
            on.rect(11, 10, 10, 12, azure);
            on.rect(11, 10, 3, 3, ice);
            break;
        case glove:
            on.ellipse(16, 16, 15, 15, gold);
            on.ellipse(16, 16, 13.5, 13.5, night);
            limb(on, {18, 11, 6.5}, {17, 16, 6}, tones::chalk);
            limb(on, {9, 14, 2.5}, {13, 19, 2.5}, tones::chalk);
            on.line(12, 12, 14, 17, steel);
            on.rect(12, 22, 10, 5, scarlet);
            break;
    }
    outline(on, ink);
    return on;
}

void drawCasinoPieces(const Shelf& shelf) {
    shelf.put("sPlayingCards", 48, 66, 53, card);
    shelf.put("sCardPlace", 48, 66, 1,
              [](Image& on, int) { on.frame(0, 0, 48, 66, faded(mint, 0.4)); });
    shelf.put("sBoxDealer", 24, 20, 1, [](Image& on, int) {
        on.rect(1, 2, 22, 16, white);
        on.rect(2, 1, 20, 18, white);
        outline(on, ink);
    });
    shelf.put("sFruitLogos", 32, 32, 12, [](Image& on, int symbol) { on = reelSymbol(symbol); });
    shelf.put("sFruitLogosBlur", 32, 32, 12, [](Image& on, int symbol) {
        for (const int y : {-4, 4, -2, 2, 0}) on.draw(reelSymbol(symbol), 0, y, 0.28);
    });
    shelf.put("sSlotWindow", 104, 112, 1, [](Image& on, int) {
        int top = 0;
        for (const Colour drum : {slate, mist, fog, chalk, white}) {
            on.rect(0, top, 104, 112 - 2 * top, drum);
            top += 2 + top / 2;
        }
    });
}
