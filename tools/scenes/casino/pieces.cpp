// The playing cards and the symbols of the reels.

#include "../career/kit/pen.h"
#include "../drawings.h"
#include "../families.h"
#include "../lettering.h"
#include "../portraits/character.h"
#include "../shapes.h"

using namespace pal;

// Draws playing cards and reel symbols, each chosen by the number of its picture. For a card face,
// that number divided by 13 gives the suit in the order of this enum and the remainder gives the
// rank, so reordering the suits would reorder the sheets. card builds a face from pip and, for
// jack, queen and king, from courtier; reelSymbol draws one symbol, and both the sharp and the
// blurred sheet use it. drawCasinoPieces sets the sizes and counts.
enum Suit { spades, hearts, clubs, diamonds };

static void pip(Image& on, int suit, double x, double y, double r, Colour c) {
    if (suit == diamonds)
        return on.polygon({{x, y - r}, {x + r * .8, y}, {x, y + r}, {x - r * .8, y}}, c);
    // y grows downwards, and a heart is a spade turned over: with r = 10 the spade's point is 10
    // above y and its lobes 2 below, the heart's point 10 below and its lobes 4 above.
    const double up = suit == hearts ? -1 : 1, lobes = y + up * r * (suit == hearts ? .4 : .2);
    for (const double side : {-.48, .48}) on.ellipse(x + side * r, lobes, r * .48, r * .48, c);
    // The two lobes meet only at a point; this fills the notch between them.
    on.ellipse(x, lobes, r * .3, r * .3, c);
    const double waist = lobes - up * r * .22;
    if (suit == clubs)
        on.ellipse(x, y - r * .5, r * .48, r * .48, c);
    else
        on.polygon({{x - r * .9, waist}, {x, y - up * r}, {x + r * .9, waist}}, c);
    if (suit != hearts)
        on.polygon({{x, y}, {x + r * .35, y + r * 1.1}, {x - r * .35, y + r * 1.1}}, c);
}

// The jack (0), the queen (1) or the king (2).
static Image courtier(int which, const Tones& robe, double size) {
    Character court[] = {{.skull = "young", .hair = "tousled", .hairColour = dyed::ginger},
                         {.skull = "oval", .nose = "fine", .madeUp = true, .hair = "waves"},
                         {.hair = "mane", .beard = "full", .hairColour = dyed::silver}};
    court[which].cloth = robe;
    court[which].trim = dyed::gold;
    Image on(int(42 * size), int(33 * size), cream);
    drawCharacter(on, {17 * size, 16 * size}, 20 * size, court[which],
                  {.mood = {.mouth = "smile"}, .turn = 0.3});
    // The crown's middle is the same x = 17 that the figure above was given, so the two must move
    // together.
    const career::Pen crown{on, {17 * size, 0}, size};
    if (which > 0) {
        crown.shape({{-7, 9}, {-9, 0}, {-4, 5}, {0, -1}, {4, 5}, {9, 0}, {7, 9}}, gold);
        crown.rect(-7, 7, 14, 2, amber);
    }
    return on;
}

// Nobody adds up the hand for the player, so the rank takes half the card. It is drawn anew for
// each size: the player's own are half as large again, and overlap.
static void card(Image& on, int id) {
    constexpr const char* ranks[] = {"A", "2", "3",  "4", "5", "6", "7",
                                     "8", "9", "10", "J", "Q", "K"};
    const double size = on.width / 48.0;
    const career::Pen pen{on, {0, 0}, size};
    on.rect(1, 2, on.width - 2, on.height - 4, white);
    on.rect(2, 1, on.width - 4, on.height - 2, white);
    on.rect(2, on.height - 3, on.width - 4, 2, fog);
    outline(on, ink);
    // Number 52 is the back. Only the small sheet has it, since the large one holds 52 pictures, 0
    // to 51.
    if (id == 52) {
        pen.rect(4, 4, 40, 57, maroon);
        on.change([](int x, int y, Colour c) {
            // 120 is a multiple of 6, so it shifts no line and only keeps the sum above zero.
            // Changing nothing but maroon leaves the white edge and the outline as they are.
            const bool lattice = (x + y) % 6 == 0 || (x + 120 - y) % 6 == 0;
            return c == Colour(maroon) && lattice ? Colour(red) : c;
        });
        pen.oval(24, 33, 12, 12, gold);
        pen.oval(24, 33, 11, 11, oxblood);
        return pen.star(24, 33, 9, gold);
    }
    // For example, 37 is suit 2, clubs, and rank 11, the queen.
    const int suit = id / 13, rank = id % 13;
    const Colour colour = suit == hearts || suit == diamonds ? red : night;
    if (rank < 10) {
        pip(on, suit, 20 * size, 46 * size, 11 * size, colour);
    } else {
        pip(on, suit, 28 * size, 15 * size, 6 * size, colour);
        on.draw(courtier(rank - 10, colour == Colour(red) ? dyed::red : dyed::blue, size),
                int(3 * size), int(29 * size));
    }
    // Rank 10 is the jack, as counting starts with the ace at 0; the ten is rank 9.
    if (rank != 10)
        return drawText(on, size > 1 ? Type::larger : Type::large, int(4 * size), 1, ranks[rank],
                        colour);
    // The font's J hangs under the line and reads as an I: this one has its hook above it.
    pen.rect(13, 5, 5, 19, colour);
    pen.shape(career::roundedBox(4, 16, 14, 11, 5), colour);
    // White cuts the hook out of the rounded block, so it has to follow the colour.
    pen.rect(4, 14, 9, 4, white);
    pen.rect(9, 14, 4, 8, white);
}

// What pays alike has one colour: green fruit 3 stakes, red fruit 6, blue gems 20, gold 60.
static Image reelSymbol(int symbol) {
    // The order is that of the pictures on both reel sheets, which ask for 12, so a new symbol
    // needs a new count there.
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
    // y is the top of the fruit: 9 for the apple, whose middle is at 19 and whose half height is
    // 10.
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
            // The clapper goes first, so that the lip of the bell hides its top.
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
            // From the lowest row up, one grape, then two, then three, so the upper rows lie over
            // the lower.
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
            on.draw(drawn("reel glove"), 6, 5);
            break;
    }
    outline(on, ink);
    return on;
}

void drawCasinoPieces(const Shelf& shelf) {
    shelf.put("sPlayingCards", 48, 66, 53, card);
    shelf.put("sPlayingCardsLarge", 72, 99, 52, card);
    shelf.put("sCardPlace", 48, 66, 1,
              [](Image& on, int) { on.frame(0, 0, 48, 66, faded(mint, 0.25)); });
    shelf.put("sBoxDealer", 24, 20, 1, [](Image& on, int) {
        on.rect(1, 2, 22, 16, white);
        on.rect(2, 1, 20, 18, white);
        outline(on, ink);
    });
    shelf.put("sFruitLogos", 32, 32, 12, [](Image& on, int symbol) { on = reelSymbol(symbol); });
    shelf.put("sFruitLogosBlur", 32, 32, 12, [](Image& on, int symbol) {
        // Five faint copies make the smear: the farthest pair goes down first and the unshifted
        // symbol last, on top.
        for (const int y : {-4, 4, -2, 2, 0}) on.draw(reelSymbol(symbol), 0, y, 0.28);
    });
    shelf.put("sSlotWindow", 104, 112, 1, [](Image& on, int) {
        int top = 0;
        for (const Colour drum : {slate, mist, fog, chalk, white}) {
            on.rect(0, top, 104, 112 - 2 * top, drum);
            // top runs 0, 2, 5, 9, 15, so the bands widen towards the middle and the flat window
            // reads as a round drum.
            top += 2 + top / 2;
        }
    });
}
