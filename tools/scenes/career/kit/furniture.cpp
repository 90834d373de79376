/*
 * Draws the stock of rooms and streets from flat shapes: floors, wall coverings, furniture, two
 * animals, skylines and skies. Functions that take an Image work across its width between given
 * rows, while those that take a Pen draw one thing around the pen's origin, usually upwards from
 * its foot. Shapes are laid from back to front, so the order of calls within a function decides
 * what hides what. Tones are indexed from dark at 0 to light at 4. Nothing is remembered between
 * calls: scattered details come from dice with a given or fixed seed, so a picture comes out the
 * same each time.
 */
#include "furniture.h"

#include <cmath>

#include "../../dice.h"
#include "lighting.h"

namespace career {
using namespace pal;

// ---- Floors and walls ----

// A pixel of the floor as a place on it: across the room, and into it.
static Point onTheFloor(const Image& on, int top, int x, int y) {
    constexpr double eyeHeight = 75;
    const double near = (y - top + eyeHeight) / eyeHeight;
    return {(x - on.width / 2.0) / near + 1000, 200 / near};
}

void floorBoards(Image& on, int top, const Tones& t) {
    // Gives each board its own number. Strips are 11 wide and boards 60 long, and row * 23 % 60
    // staggers the joints from strip to strip. Depth plus stagger stays below 260, so a strip uses
    // numbers 0 to 4 of its 16 and cannot run into the next.
    const auto boardAt = [&](int x, int y) {
        const Point p = onTheFloor(on, top, x, y);
        const int row = int(p.x / 11);
        return row * 16 + int((p.y + row * 23 % 60) / 60);
    };
    for (int y = top; y < on.height; ++y)
        for (int x = 0; x < on.width; ++x) {
            const int board = boardAt(x, y);
            // A pixel is a gap when its right or lower neighbour belongs to another board, so
            // joints stay one pixel wide at any depth.
            const bool gap = board != boardAt(x + 1, y) || board != boardAt(x, y + 1);
            on.set(x, y, gap ? t[1] : t[2]);
            // In effect this picks boards whose number divides by 5 and lights their left edge.
            if (!gap && board * 7 % 5 == 0 && board != boardAt(x - 1, y)) on.set(x, y, t[3]);
        }
}

// A chequer by parity: neighbours across or in depth differ by one in the sum, so they take
// different colours.
void floorTiles(Image& on, int top, Colour one, Colour other) {
    for (int y = top; y < on.height; ++y)
        for (int x = 0; x < on.width; ++x) {
            const Point p = onTheFloor(on, top, x, y);
            on.set(x, y, (int(p.x / 20) + int(p.y / 14.3)) % 2 ? one : other);
        }
}

// floor is the first row below the skirting. The last step darkens two rows of the floor itself,
// so the floor must be painted before this.
void skirting(Image& on, int floor, const Tones& t) {
    on.rect(0, floor - 6, on.width, 6, t[2]);
    on.rect(0, floor - 6, on.width, 1, t[3]);
    on.rect(0, floor - 1, on.width, 1, t[0]);
    Pen{on}.relight(box(0, floor, on.width, 2), -1);
}

void wallTiles(Image& on, int top, int bottom, Colour tile, Colour joint) {
    for (int y = top; y < bottom; ++y)
        for (int x = 0; x < on.width; ++x) {
            // Tiles are 12 by 7 with the joint included, and odd rows shift by half a tile.
            const int row = (y - top) / 7, across = x + row % 2 * 6;
            // A gleam is a short dash in the second row of a tile, on one tile in seven along a
            // row: tile 0 in row 0, tile 5 in row 1, tile 3 in row 2. As a number, gleams is the
            // step of light given to relit().
            const bool gleams =
                (y - top) % 7 == 1 && across % 12 < 5 && (across / 12 * 5 + row * 3) % 7 == 0;
            on.set(x, y, (y - top) % 7 == 6 || across % 12 == 11 ? joint : relit(tile, gleams));
        }
}

void panelling(Image& on, int top, int bottom, const Tones& t) {
    on.rect(0, top, on.width, bottom - top, t[2]);
    for (int x = 0; x < on.width; x += 8) on.rect(x, top, 1, bottom - top, t[1]);
    on.rect(0, top, on.width, 3, t[3]);
    on.rect(0, top + 3, on.width, 1, t[0]);
}

// Changes only pixels that are exactly the wall colour, so call it once the wall is painted;
// things of other colours on it are spared. The dice roll before that test, so what hangs on the
// wall does not move the marks.
void wear(Image& on, Colour wall, Colour mark, int count, std::uint32_t seed) {
    Dice dice(seed);
    for (int n = 0; n < count; ++n) {
        const int x = dice.below(on.width), y = dice.below(on.height);
        // One to three rows, each with its own start and length, which gives the mark a ragged
        // edge.
        for (int row = dice.below(3); row >= 0; --row) {
            const int from = dice.below(4), length = dice.range(1, 5);
            for (int i = x + from; i < x + from + length; ++i)
                if (on.at(i, y + row) == wall) on.set(i, y + row, mark);
        }
    }
}

// The dark oval lies 1 lower than the rug and shows as its thickness.
void rug(const Pen& pen, double halfWidth, double depth, const Tones& t, Colour border) {
    pen.oval(0, 1, halfWidth, depth, t[0]);
    pen.oval(0, 0, halfWidth, depth, t[2]);
    pen.ring(0, 0, halfWidth - 5, depth - 1.5, border);
    pen.oval(0, 0, halfWidth * 0.74, depth * 0.66, t[1]);
    // Five diamonds, from -0.5 to 0.5 of the half width; the limit of 0.6 lets the last one in.
    for (double x = -0.5; x < 0.6; x += 0.25)
        pen.at(x * halfWidth, 0).shape({{-7, 0}, {0, -3}, {7, 0}, {0, 3}}, t[3]);
}

// ---- On the wall ----

void pictureFrame(const Pen& pen, double x, double y, double w, double h, const Tones& t) {
    pen.slab(x - 3, y - 3, w + 6, h + 6, t);
    pen.rect(x - 1, y - 1, w + 2, h + 2, t[0]);
}

void snapshot(const Pen& pen, Colour ground) {
    pen.rect(0, 0, 12, 14, chalk);
    pen.rect(1, 1, 10, 10, ground);
    for (int x : {4, 8}) {
        pen.rect(x - 2, 7, 4, 4, x < 6 ? maroon : night);
        pen.rect(x - 1, 4, 2, 3, x < 6 ? peach : clay);
        pen.rect(x - 1, 3, 2, 1, soot);
    }
    pen.rect(5, -1, 2, 2, scarlet);
}

// y is the top of the board, where things stand. The brackets come first so that the board covers
// their upper ends.
void shelfBoard(const Pen& pen, double x, double y, double w) {
    for (double at : {x + 4, x + w - 6})
        pen.shape({{at, y}, {at + 4, y + 2}, {at + 1, y + 9}, {at, y + 9}}, soot);
    pen.slab(x, y, w, 3, tones::wood);
}

// Each book is 4 wide, so a row takes count * 4 pixels to the right of the origin.
void books(const Pen& pen, int count, std::uint32_t seed) {
    constexpr Tones covers[] = {stuff::wine, stuff::denim, stuff::baize, tones::wood, tones::steel};
    Dice dice(seed);
    for (int i = 0; i < count; ++i) {
        const int high = dice.range(9, 14);
        pen.slab(i * 4, -high, 4, high, dice.of(covers));
        pen.rect(i * 4 + 1, 2 - high, 2, 1, canvas);
    }
}

void wallClock(const Pen& pen) {
    pen.ball(0, 0, 10, 10, stuff::wine);
    pen.oval(0, 0, 8, 8, cream);
    // 0.5236 is a twelfth of a full turn in radians. The pen is turned for each hour, so one short
    // stroke near the rim serves for all twelve.
    for (int hour = 0; hour < 12; ++hour)
        pen.turned(hour * 0.5236).line({{0, -6.6}, {0, -6.4}}, sand);
    pen.line({{-3, -3}, {0, 0}, {4, -5}}, soot);
}

// The origin is the middle of the shade's lower rim, and the cord runs 200 up from there. Clipping
// the ball to the rows above the rim leaves a dome; the lit ovals then close its opening.
void hangingLamp(const Pen& pen, const Tones& t) {
    pen.rect(-0.5, -200, 1, 192, ink);
    pen.slab(-2, -11, 4, 4, tones::iron);
    within(pen, box(-14, -9, 28, 9), [&](const Pen& shade) { shade.ball(0, 1, 13, 9, t); });
    pen.oval(0, 0, 13, 1.8, gold);
    pen.oval(0, 0.6, 5, 2.4, lemon);
    pen.oval(0, 0.6, 3, 1.6, white);
}

// Hangs from the origin to the right, drawn in at about two thirds of its height. Folds go from
// the widest to the narrowest, so each leaves a strip of the one before: for a width of 50 they
// reach 50, 40, 30, 20 and 10.
void curtain(const Pen& pen, double w, double h, const Tones& t) {
    constexpr int folds = 5;
    for (int i = folds; i > 0; --i) {
        const double out = w * i / folds;
        const auto fold = [&](double less, Colour c) {
            // The outer edge is rounded as an open curve, and the two corners at x 0 then close
            // it, so that side stays straight.
            Points edge = rounded({{out - less, 0},
                                   {out - less, h * 0.35},
                                   {out * 0.4 - less / 2, h * 0.66},
                                   {out * 0.65 - less, h * 0.8},
                                   {out * 0.7 - less, h}},
                                  false);
            edge.insert(edge.end(), {{0, h}, {0, 0}});
            pen.shape(edge, c);
        };
        // The dark fold goes first and the lighter one, 1.6 narrower, over it, which leaves a
        // crease at the edge. i % 2 alternates the two lighter tones.
        fold(0, t[1]);
        fold(1.6, t[3 - i % 2]);
    }
    pen.line({{0, h * 0.62}, {w * 0.52, h * 0.66}}, orange, 2);
}

// ---- On the floor ----

void radiator(const Pen& pen, int ribs) {
    const double left = -ribs * 2.5;
    for (double y : {-21.0, -7.0}) pen.rect(left - 5, y, ribs * 5 + 5, 2, slate);
    pen.rect(left - 5, -21, 2, 21, steel);
    pen.rect(left - 7, -24, 6, 2, red);
    for (int i = 0; i < ribs; ++i)
        pen.limb({left + i * 5 + 2, -23, 2}, {left + i * 5 + 2, -4, 2}, tones::steel);
}

void crate(const Pen& pen, double w, double h) {
    pen.shadow(3, 0, w * 0.7, 2.5);
    pen.rect(-w / 2, -h, w, h, soot);
    // Planks are 5 high and 6 apart, so the soot shows as a line between them. No plank starts
    // within 3 of the ground: at a height of 20 they begin at -20, -14 and -8.
    for (double y = -h; y < -3; y += 6) pen.slab(-w / 2, y, w, 5, tones::wood);
    for (double x : {-w / 2, w / 2 - 3}) pen.slab(x, -h, 3, h, tones::wood);
}

// h is the height of the front edge; the top slopes back another 4 above it. The dark back legs
// come first, so that the front legs and the apron stand before them.
void table(const Pen& pen, double w, double h, const Tones& t) {
    pen.shadow(2, -2, w * 0.6, 4);
    for (double x : {7 - w / 2, w / 2 - 10}) pen.rect(x, -h, 2, h - 5, t[0]);
    for (double x : {2 - w / 2, w / 2 - 5}) pen.slab(x, -h, 3, h, t);
    pen.rect(2 - w / 2, -h, w - 4, 6, t[1]);
    pen.slab(-w / 2, -h, w, 3, t);
    pen.shape({{-w / 2, -h}, {4 - w / 2, -h - 4}, {w / 2 - 4, -h - 4}, {w / 2, -h}}, t[3]);
    pen.rect(-w / 2, -h, w, 1, t[4]);
}

void bench(const Pen& pen, double w) { table(pen, w, 15, tones::wood); }

void pottedPalm(const Pen& pen, const Tones& pot) {
    pen.shadow(2, 0, 11, 2.5);
    constexpr Point tips[] = {{-20, -34}, {21, -36},  {-17, -52}, {16, -56},
                              {-4, -66},  {-10, -30}, {9, -42}};
    int n = 0;
    // The first three fronds are moss and the later ones, in front, green. Leaflets start a third
    // of the way along a stem, and the pot is drawn last to hide where the stems begin.
    for (const Point& tip : tips) {
        const Points stem =
            rounded({{0, -12}, {tip.x * 0.15, tip.y * 0.8}, {tip.x * 0.6, tip.y - 8}, tip}, false);
        const Colour leaf = ++n < 4 ? moss : green;
        for (std::size_t i = stem.size() / 3; i < stem.size(); i += 2)
            for (double side : {-4.0, 4.0})
                pen.line({stem[i], {stem[i].x + side + tip.x * 0.1, stem[i].y + 6}},
                         side < 0 ? leaf : relit(leaf, -1));
        pen.line(stem, relit(leaf, 1));
    }
    pen.tube(-6, -12, 12, 12, pot);
    pen.tube(-7.5, -14, 15, 3, pot);
}

void mug(const Pen& pen, const Tones& t) {
    pen.ring(3.5, -3, 2.4, 2.2, t[2]);
    pen.tube(-2.5, -6, 5, 6, t);
}

void oldComputer(const Pen& pen) {
    constexpr Tones putty = {walnut, leather, sand, canvas, cream};
    pen.slab(-15, -7, 30, 7, putty);
    pen.rect(2, -5, 10, 1, umber);
    pen.rect(-12, -4, 2, 1, lime);
    pen.rect(-5, -9, 10, 2, walnut);
    pen.slab(-13, -31, 26, 22, putty);
    pen.rect(-11, -29, 22, 17, walnut);
    pen.rect(-10, -28, 20, 15, azure);
    pen.rect(-10, -15, 20, 2, fog);
    pen.rect(-4, -25, 11, 8, white);
    pen.rect(-4, -25, 11, 2, navy);
    for (int y : {-26, -22, -18}) pen.rect(-8, y, 2, 2, lemon);
    pen.rect(10, -24, 5, 5, lemon);
}

// The tail and body come before the legs, and the collar before the head, so that each joint is
// covered by the nearer part.
void sleepingDog(const Pen& pen) {
    constexpr Tones fur = {walnut, leather, sand, canvas, cream};
    pen.shadow(0, 0, 24, 3);
    pen.curve({{15, -4}, {23, -2}, {24, -8}}, leather, 2);
    pen.limb({-3, -7, 7.5}, {10, -6, 6.5}, fur);
    pen.oval(5, -10, 5, 3, walnut);
    pen.limb({12, -4, 4}, {4, -1, 1.8}, fur);
    pen.limb({-8, -2, 2}, {-22, -1, 2}, fur);
    pen.line({{-7, -13}, {-6, -3}}, scarlet, 2);
    pen.ball(-13, -8, 6.5, 6, fur);
    pen.limb({-18, -5, 3.2}, {-16, -4, 3.2}, tones::leather);
    pen.limb({-10, -12, 1.8}, {-8, -7, 2.2}, stuff::darkWood);
    pen.rect(-22, -7, 3, 2, ink);
    pen.rect(-16, -9, 3, 1, soot);
}

// One colour throughout, so the overlapping parts merge into a silhouette. The tail hangs 10 below
// the origin, which suits a seat on a sill or an edge.
void sittingCat(const Pen& pen, Colour fur) {
    pen.oval(0, -5, 5, 6, fur);
    pen.oval(-1, -13, 4, 3.4, fur);
    pen.shape({{-5, -13}, {-5, -19}, {-1, -15}, {3, -19}, {3, -13}}, fur);
    pen.curve({{3, -1}, {9, 0}, {7, 7}, {10, 10}}, fur, 2);
    for (int x : {-3, 0}) pen.rect(x, -14, 1, 1, lemon);
}

// ---- Outside ----

static void roofTop(const Pen& pen, int w, int kind, const Skyline& row) {
    switch (kind) {
        case 0:  // water tank
            pen.rect(3, -9, 7, 6, row.wall);
            pen.shape({{2, -9}, {6.5, -13}, {11, -9}}, row.wall);
            for (int x : {3, 9}) pen.rect(x, -3, 1, 3, row.wall);
            break;
        case 1:  // steps and a mast
            pen.rect(3, -5, w - 6, 5, row.wall);
            pen.rect(3, -5, 1, 5, row.edge);
            pen.rect(w / 2 - 2, -9, 4, 4, row.wall);
            pen.rect(w / 2, -17, 1, 8, row.wall);
            // A row without windows gets no lamp on its mast either.
            if (!row.windows.empty()) pen.rect(w / 2, -18, 1, 1, scarlet);
            break;
        case 2: pen.shape({{0, 0}, {w / 2.0, -w / 2.5}, {w, 0}}, row.wall); break;
        case 3:  // chimneys
            for (int x : {2, 6}) pen.rect(x, -4, 2, 4, row.wall);
            break;
    }
}

void skyline(Image& on, const Skyline& row) {
    Dice dice(row.seed);
    for (int x = 0; x < on.width;) {
        int w = dice.range(13, 26);
        // If less than 13 would remain, this house takes the rest, so no sliver is left at the
        // edge. At x 70 of 100, a width of 20 would leave 10, so it becomes 30.
        if (on.width - x - w < 13) w = on.width - x;
        const double share = dice.unit();
        // Squaring the share keeps most houses low: a share of 0.5 adds only a quarter of the
        // span.
        const int h = row.lowest + int((row.highest - row.lowest) * share * share);
        const Pen house{on, {x, row.ground - h}};
        house.rect(0, 0, w, h, row.wall);
        house.rect(0, 0, 1, h, row.edge);
        house.rect(0, 0, w, 1, row.edge);
        roofTop(house, w, dice.below(6), row);
        const int wide = dice.range(1, 2);
        // Without windows the loop does not run and rolls nothing, so giving a row windows also
        // changes the houses after its first.
        for (int j = 4; !row.windows.empty() && j < h - 2; j += 4) {
            const Colour light = dice.of(row.windows);
            // Each floor has its own chance, from 0 to twice row.awake, so some storeys are dark
            // and others nearly full.
            const double awake = row.awake * dice.real(0, 2);
            for (int i = 3; i < w - 3; i += wide + 2)
                if (dice.chance(awake)) house.rect(i, j, wide, 2, light);
        }
        x += w;
    }
}

// The pixels are overwritten, so the stars belong before anything that should hide them. One in
// four is fog, the rest steel.
void stars(Image& on, int bottom, int count) {
    Dice dice(5);
    for (int n = 0; n < count; ++n) {
        const int x = dice.below(on.width), y = dice.below(bottom);
        on.set(x, y, n % 4 ? steel : fog);
    }
}

void cloud(const Pen& pen, double length, Colour body, Colour underside) {
    // The underside goes first and one pixel lower, so that it shows as a rim beneath the body.
    for (int pass : {1, 0}) {
        const Colour c = pass ? underside : body;
        pen.oval(0, pass, length / 2, 2, c);
        pen.oval(-length * 0.12, pass - 3, length * 0.24, 3.6, c);
        pen.oval(length * 0.14, pass - 2, length * 0.2, 2.6, c);
        pen.oval(length * 0.36, pass + 4, length * 0.3, 1.2, c);
    }
}

// The halo lightens what is already there, so the sky must come first. The face is drawn for a
// radius of 10 and scaled: a radius of 20 doubles it, spots included.
void moon(const Pen& pen, double radius) {
    pen.relight(arc(0, 0, radius * 1.6, radius * 1.6), 1);
    const Pen face = pen.at(0, 0, radius / 10);
    face.oval(0, 0, 10, 10, chalk);
    face.oval(-1, -1, 8.8, 8.8, white);
    face.oval(3, -3, 2.6, 2.2, chalk);
    face.oval(-3, 2, 2, 2.6, chalk);
    face.oval(3, 4, 1.4, 1.2, fog);
}

}  // namespace career
