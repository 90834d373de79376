// The still lifes in the manuals, one for each page that no boxer can act out. The pen starts in
// the middle of a plate of 112 x 140; what stands, stands on the ledge.

#include "../families.h"
#include "../kit/furniture.h"
#include "../kit/goods.h"

namespace career {
using namespace pal;

// Paints the manuals' pages, one function to a plate, and runs them from a table whose order gives
// the pictures their numbers. Negative y is upwards, and things that stand take this y as their
// foot and are built up from it. Counted from the top edge it is row 122, while the floor begins
// at row 118, so they stand a little in front of its edge. The floor is painted first and the
// plate laid over it. Within a plate, later strokes cover earlier ones, so their order matters.
constexpr double ledge = 52;

// ---- Parts ----

static void coinStack(const Pen& pen, int coins) {
    // Coins go up by 4 and every second one is shifted by 1, so the face on top takes the shift of
    // the last coin. Expects at least one coin: with none, the face would still be drawn.
    for (int i = 0; i < coins; ++i) {
        pen.tube(-10 + i % 2, -4 - 4 * i, 20, 4, tones::brass);
        pen.rect(-10 + i % 2, -1 - 4 * i, 20, 1, rust);
    }
    pen.oval((coins - 1) % 2, -4 * coins, 10, 3, lemon);
}

// 72 x 84, round its middle
static void calendarSheet(const Pen& pen, int daysGone) {
    pen.slab(-36, -42, 72, 84, stuff::paper);
    pen.slab(-36, -42, 72, 18, tones::red);
    for (int x : {-22, 0, 22}) pen.limb({x, -47, 2.4}, {x, -37, 2.4}, stuff::enamel);
    // Days count from 0, five to a row. Those before daysGone are crossed out and the day equal to
    // it is gold; 20 crosses out the whole sheet and leaves no gold one.
    for (int day = 0; day < 20; ++day) {
        const Pen cell = pen.at(-32 + day % 5 * 13, -19 + day / 5 * 15);
        cell.rect(0, 0, 11, 12, day == daysGone ? gold : fog);
        if (day >= daysGone) continue;
        cell.line({{2, 2}, {9, 10}}, red, 2);
        cell.line({{9, 2}, {2, 10}}, red, 2);
    }
}

static void gauge(const Pen& pen, int filled, int all, const Tones& lit) {
    // The cells share 90 units and are 2 narrower than their pitch: five cells have a pitch of 18,
    // and the last runs from 28 to 44, as far out as the first. With a whole 90 the division would
    // drop fractions, and eight cells would get 11 instead of 11.25.
    const double pitch = 90.0 / all;
    pen.slab(-48, -9, 96, 18, tones::iron);
    for (int i = 0; i < all; ++i)
        pen.slab(-44 + i * pitch, -5, pitch - 2, 10, i < filled ? lit : tones::steel);
}

static void trend(const Pen& pen) {
    pen.line({{-50, 0}, {-24, 0}, {-16, -16}, {-5, 16}, {5, -26}, {14, 8}, {20, 0}, {50, 0}}, mint,
             3);
}

// ---- The plates ----

static void overview(const Pen& pen) {
    belt(pen.at(0, -36, 0.62), Belt::globe);
    constexpr Tones steps[] = {tones::steel, tones::blue, stuff::gilt};
    // The steps get taller from left to right, 16, 34 and 52, while their lower ends stay on the
    // ledge.
    for (int i = 0; i < 3; ++i)
        pen.slab(-48 + 32 * i, ledge - 16 - 18 * i, 32, 16 + 18 * i, steps[i]);
    glove(pen.at(-31, 20, 2.1).turned(0.2), tones::red);
    pen.star(32, 22, 10, white);
}

static void year(const Pen& pen) {
    calendarSheet(pen.at(-10, -14).turned(-0.1), 20);
    const Pen cake = pen.at(22, ledge);
    cake.slab(-28, -3, 56, 3, stuff::enamel);
    cake.tube(-23, -26, 46, 23, stuff::velvet);
    for (int x = -19; x < 22; x += 8) cake.ball(x + 0.5, -24, 5, 5, stuff::linen);
    for (int x : {-12, 0, 12}) {
        cake.tube(x - 2, -41, 4, 14, tones::blue);
        cake.ball(x, -46, 3, 5, stuff::gilt);
    }
}

static void cash(const Pen& pen) {
    // The turn comes before the move of 30, so the notes spread like a fan round one point at the
    // bottom. The coins follow and lie in front.
    for (int note = -1; note <= 1; ++note)
        banknote(pen.at(0, 14).turned(note * 0.5).at(0, -30, 1.7).turned(1.57));
    coinStack(pen.at(-28, ledge), 5);
    coinStack(pen.at(-4, ledge), 8);
    coin(pen.at(26, ledge - 13, 2.2));
}

static void purse(const Pen& pen) {
    pen.cushion({{-8, -22}, {-22, -48}, {0, -42}, {22, -48}, {8, -22}}, tones::wood);
    pen.cushion({{-12, -30}, {12, -30}, {48, 14}, {42, ledge + 4}, {-42, ledge + 4}, {-48, 14}},
                tones::wood, 8);
    // Covers the seam where the neck runs into the bag.
    pen.limb({-13, -25, 3}, {13, -25, 3}, stuff::gilt);
    glove(pen.at(0, 14, 3), tones::red);
    coinStack(pen.at(38, ledge + 4), 4);
}

static void energy(const Pen& pen) {
    bolt(pen.at(0, -18, 2));
    gauge(pen.at(0, ledge - 9), 3, 5, tones::leaves);
}

static void form(const Pen& pen) {
    boxerInGuard(pen.at(-10, 30, 1.9), tones::fairSkin, tones::red);
    heart(pen.at(32, -44, 1.7), tones::red);
    gauge(pen.at(0, ledge - 9), 8, 10, tones::leaves);
}

static void level(const Pen& pen) {
    for (int stripe = 0; stripe < 2; ++stripe)
        pen.at(0, 16 * stripe - 6)
            .shape({{0, 0}, {30, 14}, {30, 24}, {0, 10}, {-30, 24}, {-30, 14}},
                   stripe ? orange : gold);
    // Slightly larger and a little off centre, so it shows as a rim round the lemon star.
    pen.star(1, -34, 26, amber);
    pen.star(0, -36, 24, lemon);
    gauge(pen.at(0, ledge - 9), 6, 10, stuff::gilt);
}

static void ladder(const Pen& pen) {
    // Rungs come first: they run from -22 to 22, and the rails, whose inner edges are at 20 on
    // either side, then hide their ends.
    for (int y = -22; y < ledge; y += 18) pen.slab(-22, y, 44, 6, tones::wood);
    for (int x : {-27, 20}) pen.slab(x, -40, 7, 40 + ledge, tones::wood);
    belt(pen.at(0, -46, 0.5), Belt::league);
    glove(pen.at(12, 18, 2.4).turned(-0.3), tones::red);
}

static void bedtime(const Pen& pen) {
    pen.oval(20, -38, 22, 22, lemon);
    for (const Point crater : {Point{12, -46}, {28, -34}, {14, -28}})
        pen.oval(crater.x, crater.y, 4, 4, gold);
    for (const Point star : {Point{-34, -50}, {-18, -26}, {-42, -16}})
        sparkle(pen.at(star.x, star.y, 1.3), white);
    pen.slab(-50, 0, 7, ledge, tones::wood);
    pen.slab(43, 16, 7, ledge - 16, tones::wood);
    pen.slab(-43, 28, 86, 14, stuff::linen);
    pen.ball(-30, 23, 14, 7, stuff::paper);
    pen.ball(-28, 13, 9, 9, tones::fairSkin);
    pen.rect(-27, 11, 4, 1, ink);
    // Painted after pillow and head, so that he lies under it; the glove follows and rests on top.
    pen.cushion({{-22, 12}, {8, 10}, {24, 20}, {44, 12}, {44, 44}, {-22, 44}}, tones::blue, 5);
    glove(pen.at(-6, 18, 1.4).turned(1.8), tones::red);
}

static void twoMen(const Pen& pen) {
    boxerInGuard(pen.at(-34, 16, 1.3), tones::fairSkin, tones::red);
    boxerInGuard(pen.at(34, 16, 1.3).flipped(), tones::darkSkin, tones::blue);
    pen.slab(-52, 16, 104, ledge - 16, tones::iron);
    for (int skill = 0; skill < 3; ++skill) {
        // His bars go 22, 31, 40 and the other's 40, 31, 22, so the men are level in the middle
        // row. His grow leftwards from the middle, hence the start at -2 - his.
        const int his = 22 + skill * 31 % 22, other = 40 - skill * 9;
        pen.slab(-2 - his, 21 + 10 * skill, his, 7, tones::red);
        pen.slab(2, 21 + 10 * skill, other, 7, tones::blue);
    }
}

static void outfit(const Pen& pen) {
    robe(pen.at(-12, -62, 1.5), tones::blue, gold);
    trunks(pen.at(28, 2, 1.7), tones::red, white);
    boot(pen.at(-30, ledge, 1.6), stuff::paper);
}

static void skills(const Pen& pen) {
    constexpr int points[] = {4, 6, 3, 5};
    // Stacked upwards 19 apart, which leaves one unit between gauges that are 18 high.
    for (int skill = 0; skill < 4; ++skill)
        gauge(pen.at(0, ledge - 9 - 19 * skill), points[skill], 8, stuff::gilt);
    pen.at(0, -44).shape({{0, -20}, {22, 2}, {9, 2}, {9, 16}, {-9, 16}, {-9, 2}, {-22, 2}}, green);
    pen.at(0, -44).shape({{0, -20}, {0, 16}, {-9, 16}, {-9, 2}, {-22, 2}}, lime);
}

static void computer(const Pen& pen) {
    oldComputer(pen.at(-4, ledge, 3));
    mug(pen.at(40, ledge + 6, 2), tones::red);
}

static void mail(const Pen& pen) {
    envelope(pen.at(-10, -34, 1.7).turned(-0.3));
    envelope(pen.at(10, -6, 1.9).turned(0.2));
    envelope(pen.at(-2, 26, 2.1));
    pen.ball(38, 2, 8, 8, tones::red);
}

static void shopping(const Pen& pen) {
    bottle(pen.at(-2, 0, 3.6).turned(-0.2), tones::blue);
    parcel(pen.at(24, -16, 1.1).turned(0.2));
    // Comes last so that the goods seem to lie in it.
    trolley(pen.at(0, 10, 2.3));
}

static void darkNet(const Pen& pen) {
    hatAndShades(pen.at(0, -26, 2));
    pillBottle(pen.at(-26, ledge - 20, 1.1));
    die(pen.at(26, ledge - 14, 1.4));
    capsule(pen.at(0, ledge - 2, 1.1), tones::red);
}

static void jobs(const Pen& pen) {
    pen.tube(-42, 18, 52, ledge - 18, tones::leather);
    pen.oval(-16, 18, 26, 7, sand);
    pen.ring(-16, 18, 15, 4, leather);
    axe(pen.at(10, -16, 2).turned(-1.9).flipped());
    for (int x : {24, 42}) bottle(pen.at(x, ledge, 3.2), tones::leaves);
}

static void gym(const Pen& pen) {
    heavyBag(pen.at(-20, -70, 1.6), tones::red, 4);
    skippingRope(pen.at(30, -56, 1.6));
    dumbbell(pen.at(20, ledge - 12, 2.6), tones::steel);
}

static void weight(const Pen& pen) {
    pen.slab(-42, ledge - 12, 84, 12, tones::steel);
    pen.tube(-5, -10, 10, ledge - 2, stuff::enamel);
    // The dial goes on after the post and hides its top: it reaches down to 12, and the post
    // starts at -10.
    const Pen dial = pen.at(0, -24);
    dial.ball(0, 0, 36, 36, tones::steel);
    dial.oval(0, 0, 31, 31, cream);
    dial.line(arc(0, 0, 26, 26, 300, 360), scarlet, 5);
    // 0.5236 is a twelfth of a turn. The marks run from 29 to 23 out, across the red arc at 26.
    for (int mark = 0; mark < 12; ++mark)
        dial.turned(mark * 0.5236).line({{0, -29}, {0, -23}}, slate, 2);
    dial.turned(0.4).shape({{-3, 6}, {0, -27}, {3, 6}}, red);
    dial.oval(0, 0, 4, 4, ink);
}

static void meals(const Pen& pen) {
    dish(pen.at(-18, -38), Dish::kaleSalad);
    dish(pen.at(20, -12), Dish::porridge);
    dish(pen.at(0, 28, 1.5), Dish::steak);
}

static void vitals(const Pen& pen) {
    firstAidKit(pen.at(0, 16, 2.1));
    const Pen plaster = pen.at(0, -44).turned(-0.3);
    plaster.limb({-26, 0, 9}, {26, 0, 9}, tones::fairSkin);
    plaster.slab(-10, -7, 20, 14, stuff::linen);
}

static void champions(const Pen& pen) {
    for (int i = 0; i < 3; ++i) belt(pen.at(0, 42 * i - 48, 0.6), Belt(i));
}

static void licences(const Pen& pen) {
    // A card is drawn from its upper left corner, not from its middle, so both start well to the
    // left. The second overlaps the first.
    licenceCard(pen.at(-52, -50, 0.36).turned(-0.12), Licence::bareKnuckle);
    licenceCard(pen.at(-44, -14, 0.4).turned(0.06), Licence::professional);
}

static void threeManuals(const Pen& pen) {
    constexpr Tones covers[] = {tones::leaves, tones::red, tones::blue};
    for (int i = 0; i < 3; ++i) {
        const Pen book = pen.at(i % 2 * 8 - 4, ledge - 20 - 20 * i);
        book.slab(-42, 0, 84, 20, covers[i]);
        // Starts 8 in from the left but reaches the right edge, which leaves the cover showing as
        // a spine.
        book.slab(-34, 4, 76, 12, stuff::linen);
        for (int y : {8, 12}) book.rect(-32, y, 72, 1, sand);
    }
    glove(pen.at(0, -25, 3).turned(1.4), tones::red);
}

static void retirement(const Pen& pen) {
    hungGloves(pen.at(0, -60, 3), tones::wood);
    sleepingDog(pen.at(0, ledge + 4, 1.8));
}

static void pulse(const Pen& pen) {
    heart(pen.at(0, -4, 4.4), tones::red);
    trend(pen.at(0, -4));
}

static void towelThrownIn(const Pen& pen) {
    constexpr Tones ropes[] = {tones::red, tones::chalk, tones::blue};
    // The ropes run to 60 on both sides, past the plate's half width of 56, so their ends are not
    // seen.
    for (int i = 0; i < 3; ++i) pen.limb({-60, 20 * i - 4, 3}, {60, 20 * i, 3}, ropes[i]);
    const Pen flight = pen.at(0, -28).turned(-0.35);
    const Points cloth = {{-36, -16}, {-14, -24}, {8, -12},  {36, -20},
                          {40, 14},   {10, 22},   {-12, 10}, {-34, 18}};
    // The stripes are longer than the cloth and are cut to its outline. The grey fold uses four of
    // the outline's own corners and so meets its edges exactly.
    within(flight, cloth, [](const Pen& side) {
        side.rect(-44, -30, 88, 60, white);
        side.shape({{-14, -24}, {8, -12}, {10, 22}, {-12, 10}}, fog);
        for (int x : {-31, -25, 24, 30}) side.line({{x - 1, -30}, {x + 2, 30}}, scarlet, 3);
    });
}

void drawManualPlates(const Shelf& shelf) {
    // clang-format off
    constexpr void (*plates[])(const Pen&) = {
        overview, year,      cash,     purse,        energy,
        form,     level,     ladder,   bedtime,      twoMen,
        outfit,   skills,    computer, mail,         shopping,
        darkNet,  jobs,      gym,      weight,       meals,
        vitals,   champions, licences, threeManuals, retirement,
        pulse,    towelThrownIn};
    // clang-format on
    shelf.put("sManualPlates", 112, 140, int(std::size(plates)), [&](Image& on, int which) {
        constexpr int floor = 70 + ledge - 4;
        on.rect(0, floor, on.width, on.height, walnut);
        on.rect(0, floor, on.width, 1, leather);
        // The darker front strip starts at row 132 and takes the last eight rows of the plate.
        on.rect(0, floor + 14, on.width, on.height, umber);
        castOn(on, icon(on.width, on.height, plates[which]));
    });
}

}  // namespace career
