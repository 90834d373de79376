// The sports paper: sheet, masthead, columns nobody can read, and its advertisements.

#include <algorithm>

#include "../lettering.h"
#include "../people.h"
#include "families.h"
#include "furniture.h"
#include "goods.h"

namespace career {
using namespace pal;

// Also the lightest ink in `printed`, so the bright parts of a picture match the bare paper.
constexpr Colour newsprint = cream;

// A picture as the press prints it: four tones, with a screen of dots between them.
static Image printed(Image picture) {
    constexpr Colour inks[] = {soot, walnut, sand, newsprint};
    // Works on its own copy. The offset alternates like a chessboard: a light of 0.5 gives 1.5 +
    // 0.65 = 2.15 on one pixel and 1.5 + 0.35 = 1.85 on the next, so sand and walnut take turns. A
    // light of 0.4 gives 1.85 and 1.55, which is plain walnut. The clamp is for bright pixels, as
    // white comes to more than 3.
    picture.change([&](int x, int y, Colour c) {
        const double light = (0.4 * c.r + 0.5 * c.g + 0.1 * c.b) / 215;
        return inks[std::clamp(int(light * 3 + ((x + y) % 2 ? 0.65 : 0.35)), 0, 3)];
    });
    return picture;
}

// A line of words whose letters are strokes, `size` high.
static void scribble(Image& on, Dice& dice, int x, int y, int length, int size, Colour c) {
    // A size of 7 has strokes of 2 pixels, a size of 3 has strokes of 1. Some letters rise one
    // stroke above `y`, so callers must leave that room; the last letter is cut to end exactly at
    // `end`.
    const int stroke = size / 3, end = x + length;
    while (x < end) {
        for (int letters = dice.range(2, 7); letters > 0 && x < end; --letters) {
            const int wide = std::min(stroke * dice.range(1, 2), end - x),
                      tall = dice.chance(0.3) ? stroke : 0;
            on.rect(x, y - tall, wide, size + tall, c);
            x += wide + 1;
        }
        x += stroke + 1;
    }
}

// The seed is the column's place, so a column keeps its text from run to run but changes it when
// moved. A headline takes 17 rows off the top before the text starts.
static void column(Image& on, int x, int top, int width, int bottom, bool headed) {
    Dice dice(std::uint32_t(x + top));
    if (headed) scribble(on, dice, x, top + 3, width, 7, umber), top += 17;
    bool opens = true;
    for (int y = top; y + 3 <= bottom; y += 7) {
        // A line that opens a paragraph can't close it, so paragraphs that aren't cut off at the
        // bottom have at least two lines. The line after a closing one is indented by 8 again.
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
    // The picture is 20 rows lower than the frame, which leaves the foot free for the red words
    // that start 15 rows above the lower edge.
    on.draw(printed(icon(width, height - 20, paint)), x, y + 3);
    Dice dice{std::uint32_t(y)};
    scribble(on, dice, x + 12, y + height - 15, width - 24, 6, red);
}

// Both margins fill the rows 112 to 438 beside the rules. On the left there is text to 200, an
// advertisement to 296 and text again; on the right an advertisement to 208, text to 318 and the
// crossword from 326. A change to one height has to be carried on to what stands below it.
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
    for (int i = 0; i < 81; ++i) {
        const int x = right + 2 + i % 9 * cell, y = 326 + i / 9 * cell, across = i % 9 - 4,
                  down = i / 9 - 4;
        on.frame(x, y, cell + 1, cell + 1, walnut);
        // `across` and `down` count from the middle square, and changing the sign of both gives
        // the same sum, so the grid looks the same after half a turn. One step to either side of
        // the middle gives 3 + 35 = 38, which leaves 3 and is black.
        if ((across * across * 3 + down * down + across * down + 35) % 7 == 3)
            on.rect(x, y, cell, cell, umber);
    }
}

static void lowerColumns(Image& on, int) {
    on.rect(0, 0, on.width, 2, umber);
    for (int i = 0; i < 4; ++i) {
        column(on, 2 + i * 129, 7, 117, on.height, i % 2 == 0);
        // Halfway in the gap of 12: the first column ends at 119, the rule stands at 125 and the
        // next column starts at 131.
        if (i) on.rect(i * 129 - 4, 6, 1, on.height, canvas);
    }
}

static void masthead(Image& on) {
    const Pen pen{on};
    drawText(on, Type::title, 400, 36, "THUDDERS", soot, Align::centre);
    // The second pen starts at the right edge and is mirrored, so the box from 18 to 132 comes
    // back at 668 to 782, where the right picture is laid.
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
    // Before the edges and the masthead, so that they lie on top of the wear.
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
    Image on(176, 120, night);
    const Pen pen{on};
    // From the back to the front, so that nearer people cover those behind. Lower rows get more
    // light, from 0.45 up to 0.9, and the near ones stand 17 apart instead of 9. The seeds differ
    // from row to row, or the same crowd would repeat.
    for (int row = 0; row < 4; ++row)
        seatPeople(on, 2, std::uint32_t(row + 1),
                   {.y = 26 + row * 12, .step = 9, .air = {.light = 0.45 + row * 0.08}},
                   middlePerson);
    for (int row = 0; row < 3; ++row)
        seatPeople(on, 2, std::uint32_t(row + 9),
                   {.y = 84 + row * 18, .step = 17, .air = {.light = 0.7 + row * 0.1}}, nearPerson);
    for (int y : {88, 108}) pen.curve({{0, y}, {88, y + 4}, {176, y}}, chalk, 2);
    for (const Point& flash : Points{{24, 22}, {146, 38}, {112, 12}})
        sparkle(pen.at(flash.x, flash.y, 1.3), white);
    on.frame(0, 0, 176, 120, ink);
    // Printed last, so that the frame and the flashes get the press's four tones too.
    return printed(on);
}

void drawNewspaper(const Shelf& shelf) {
    shelf.put("sNewspaperBlank", 800, 450, 1, sheet);
    shelf.put("sNewspaperWriting", 800, 450, 1, margins);
    shelf.put("sNewspaperWritingBox", 508, 132, 1, lowerColumns);
    shelf.put("sBoxNews", 16, 16, 1, newsBox);
    shelf.put("sCrowdNews", crowdPhoto());
}

}  // namespace career
