// The sports paper: sheet, masthead, columns nobody can read, and its advertisements.

#include <algorithm>

#include "../../lettering.h"
#include "../../people.h"
#include "../families.h"
#include "../kit/furniture.h"
#include "../kit/goods.h"

namespace career {
using namespace pal;

// Paints a newspaper as separate pictures: a blank sheet with its masthead, the writing for the
// side margins, the lower columns, a small framed box and a photo of a crowd. drawNewspaper()
// hands each to the shelf. Text comes from scribble(), with which column() and advertisement()
// fill their space, and pictures go through printed() to get the inks of the press. Sheet and
// margins share one size and so one set of coordinates: a shift in one needs the same in the
// other.
constexpr Colour newsprint = cream;

// A picture as the press prints it: four tones, with a screen of dots between them.
static Image printed(Image picture) {
    constexpr Colour inks[] = {soot, walnut, sand, newsprint};
    picture.change([&](int x, int y, Colour c) {
        // Full light is a grey of 215, so paler pixels run past the last ink and need the clamp.
        // The two offsets make neighbours round differently near a border: grey 108 gives 1.51,
        // which becomes ink 2 on odd pixels and ink 1 on even ones.
        const double light = (0.4 * c.r + 0.5 * c.g + 0.1 * c.b) / 215;
        return inks[std::clamp(int(light * 3 + ((x + y) % 2 ? 0.56 : 0.44)), 0, 3)];
    });
    return picture;
}

// A line of words in letters that belong to no alphabet, `size` high.
static void scribble(Image& on, Dice& dice, int x, int y, int length, int size, Colour c) {
    // A letter starts left of `end`, so even a wide one stays within `length`. Size 7 gives
    // strokes of 2 and letters 6 wide, size 3 gives 1 and 2; below 3 the stroke would be 0.
    const int stroke = (size + 1) / 4, wide = size < 5 ? 2 : size - 1, end = x + length - wide;
    for (; x < end; x += wide)
        for (int letters = dice.range(2, 7); letters > 0 && x < end; --letters) {
            // Bit 1 of `bars` is the top bar, bit 2 the foot; 0 leaves a lone stroke, which also
            // takes less room in the line.
            const int tall = dice.chance(0.25) ? stroke : 0, bars = dice.below(4);
            on.rect(x, y - tall, stroke, size + tall, c);
            if (bars & 1) on.rect(x, y, wide, stroke, c);
            if (bars & 2) on.rect(x, y + size - stroke, wide, stroke, c);
            if (bars && dice.chance(0.7)) on.rect(x + wide - stroke, y + 1, stroke, size - 1, c);
            x += (bars ? wide : stroke) + 1;
        }
}

static void column(Image& on, int x, int top, int width, int bottom, bool headed) {
    Dice dice(std::uint32_t(x + top));
    // The dice are seeded before the heading moves `top`, and the comma keeps that move under the
    // `if`.
    if (headed) scribble(on, dice, x, top + 3, width, 7, umber), top += 17;
    bool opens = true;
    for (int y = top; y + 3 <= bottom; y += 7) {
        // The line that opens a paragraph can't close it, so each has two lines or more unless the
        // column ends first.
        const bool closes = !opens && dice.chance(0.2);
        const int indent = opens ? 8 : 0;
        scribble(on, dice, x + indent, y,
                 closes ? dice.range(width / 4, width - 12) : width - indent, 3, sand);
        opens = closes;
    }
}

template <class Paint>
static void advertisement(Image& on, int x, int y, int height, Paint paint) {
    constexpr int width = 114;
    on.frame(x, y, width, height, soot);
    on.frame(x + 2, y + 2, width - 4, height - 4, leather);
    on.draw(printed(icon(width, height - 20, paint)), x, y + 3);
    Dice dice{std::uint32_t(y)};
    scribble(on, dice, x + 12, y + height - 15, width - 24, 7, red);
}

static void margins(Image& on, int) {
    constexpr int left = 18, right = 668, wide = 114;
    for (int x : {138, 661}) on.rect(x, 112, 1, 326, leather);
    column(on, left, 112, wide, 200, true);
    advertisement(on, left, 204, 92,
                  [](const Pen& pen) { hungGloves(pen.at(0, -31, 2.2), tones::red); });
    column(on, left, 302, wide, 438, true);
    advertisement(on, right, 112, 96, [](const Pen& pen) {
        boxerInGuard(pen.at(8, 36, 1.5).flipped(), tones::fairSkin, tones::red);
    });
    column(on, right, 214, wide, 318, true);
    constexpr int cell = 12;  // the crossword
    // The sum is the same when `across` and `down` both change sign, so the black cells keep the
    // half-turn symmetry of a crossword: one cell left or right of the centre gives 38 % 7 = 3,
    // black on both sides.
    for (int i = 0; i < 81; ++i) {
        const int x = right + 2 + i % 9 * cell, y = 326 + i / 9 * cell, across = i % 9 - 4,
                  down = i / 9 - 4;
        on.frame(x, y, cell + 1, cell + 1, walnut);
        if ((across * across * 3 + down * down + across * down + 35) % 7 == 3)
            on.rect(x, y, cell, cell, umber);
    }
}

static void lowerColumns(Image& on, int) {
    on.rect(0, 0, on.width, 2, umber);
    for (int i = 0; i < 4; ++i) {
        column(on, 2 + i * 129, 7, 117, on.height, i % 2 == 0);
        if (i) on.rect(i * 129 - 4, 6, 1, on.height, canvas);
    }
}

static void masthead(Image& on) {
    const Pen pen{on};
    drawText(on, Type::title, 400, 36, "THUDDERS", soot, Align::centre);
    // The flipped pen turns x into 800 - x, so the box at 18 to 132 comes out at 668 to 782, just
    // where the second picture goes.
    for (const Pen& side : {pen, pen.at(800, 0).flipped()}) {
        for (int i = 0; i < 3; ++i) side.star(246 - i * 22, 62, 10 - i * 2, red);
        side.rect(18, 22, 114, 62, red);
    }
    on.draw(printed(icon(114, 62, [](const Pen& ear) { belt(ear.at(0, 0, 0.62), Belt::league); })),
            18, 22);
    on.draw(printed(icon(114, 62,
                         [](const Pen& ear) {
                             laurels(ear.at(0, 0, 1.35), stuff::paper),
                                 cup(ear.at(0, 22, 2), stuff::gilt);
                         })),
            668, 22);
    pen.rect(18, 14, 764, 2, soot);
    pen.rect(18, 90, 764, 1, soot);
    pen.rect(18, 102, 764, 4, soot);
    Dice dice(1);
    for (int x : {20, 350, 680}) scribble(on, dice, x, 95, 100, 3, walnut);
}

static void sheet(Image& on, int) {
    on.rect(0, 0, 800, 450, newsprint);
    wear(on, newsprint, white, 260, 2);
    on.frame(0, 0, 800, 450, sand);
    on.rect(1, 445, 798, 4, canvas);
    on.rect(795, 1, 4, 448, canvas);
    for (int y = 0; y < 450; y += 6) on.rect(0, y, 2, 3, canvas);
    masthead(on);
}

static void newsBox(Image& on, int) {
    on.rect(0, 0, 16, 16, newsprint);
    on.frame(0, 0, 16, 16, umber);
}

static Image crowdPhoto() {
    Image on(88, 60, night);
    const Pen pen{on};
    for (int row = 0; row < 3; ++row)
        seatPeople(on, 2, std::uint32_t(row + 1),
                   {.y = 18 + row * 11, .step = 11, .air = {.light = 0.5 + row * 0.15}},
                   middlePerson);
    seatPeople(on, 2, 9, {.y = 66, .step = 21, .air = {.light = 1.15}}, nearPerson);
    // The lights over the ring, before which the darkest winner stands out.
    for (const double reach : {34.0, 26.0})
        on.polygon(
            {{44 - reach * 0.55, 0}, {44 + reach * 0.55, 0}, {44 + reach, 60}, {44 - reach, 60}},
            faded(cream, 0.35));
    settle(on);
    for (const Point& flash : Points{{10, 10}, {76, 16}}) sparkle(pen.at(flash.x, flash.y), white);
    // Printing before enlarging makes the dots of the screen two pixels wide; the frame comes last
    // and is not doubled with them.
    Image photo = printed(on).enlarged(2);
    photo.frame(0, 0, photo.width, photo.height, soot);
    return photo;
}

void drawNewspaper(const Shelf& shelf) {
    shelf.put("sNewspaperBlank", 800, 450, 1, sheet);
    shelf.put("sNewspaperWriting", 800, 450, 1, margins);
    shelf.put("sNewspaperWritingBox", 508, 132, 1, lowerColumns);
    shelf.put("sBoxNews", 16, 16, 1, newsBox);
    shelf.put("sCrowdNews", crowdPhoto());
}

}  // namespace career
