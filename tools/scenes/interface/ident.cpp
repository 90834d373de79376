/*
 * Paints one picture of a short animation from nothing but its frame number: a swan knocks a duck
 * out of a sunset, and a fallen feather writes the name. Sky, water, birds, reeds and lettering
 * are laid over one another from back to front, so a later layer covers an earlier one, and
 * reflections read what has been painted before them. Movement comes from turning the frame into a
 * progress between 0 and 1. Scattered things come from dice with a fixed seed, thrown afresh for
 * each picture, so frames can be painted in any order.
 */
#include "../ident.h"

#include <algorithm>
#include <cmath>
#include <string>

#include "../dice.h"
#include "../lettering.h"
#include "../shapes.h"

using namespace pal;

// The water begins at row shore and fills the 113 rows below it. The gap between the trees and the
// glitter on the water are both centred on sunX.
constexpr int width = 400, height = 225, shore = 112, sunX = 214;

// What happens when, in frames.
enum Moment {
    // These must stay in rising order. They are used as ends of intervals, and share() divides by
    // the distance between two of them.
    duckArrives = 62,
    duckQuacks = 70,
    swanAims = 100,
    swanHits = 110,
    duckIsGone = 142,
    quillLands = 165,
    nameWritten = 220,
    fadeOut = 288,
};

// Linear progress, held at 0 before `from` and at 1 after `until`: share(105, 100, 108) is 0.625.
// The two ends must differ, or it divides by zero.
static double share(double frame, double from, double until) {
    return std::clamp((frame - from) / (until - from), 0.0, 1.0);
}
// Keeps 0 and 1 where they are but starts and stops gently: 0.25 becomes 0.156. It expects t
// between 0 and 1.
static double smooth(double t) { return t * t * (3 - 2 * t); }

// ---- Sky, hills, water ----

static Colour skyAt(int y) {
    // Bounds are exclusive and must rise, since the first one above y wins: row 18 is already
    // navy.
    constexpr std::pair<int, int> bands[] = {{18, abyss},   {34, navy},  {50, violet},
                                             {64, magenta}, {76, pink},  {87, coral},
                                             {97, salmon},  {106, gold}, {shore, lemon}};
    for (const auto& [until, colour] : bands) {
        if (y < until) return colour;
    }
    // Reached when the wave in drawSky pushes a row near the horizon to shore or past it.
    return lemon;
}

static void drawSky(Image& on, int frame) {
    for (int y = 0; y < shore; ++y)
        for (int x = 0; x < width; ++x) {
            // Bends the borders of the bands by at most 3 rows, so that they don't run as straight
            // lines.
            const double wave = 2 * std::sin(x / 41.0 + y / 9.0) + std::sin(x / 17.0);
            on.set(x, y, skyAt(y + int(wave)));
        }
    // The same seed in each frame keeps stars and clouds in place. The clouds use the throws that
    // follow the stars', so another star or another throw here would move them all.
    Dice dice(3);
    for (int n = 0; n < 40; ++n) {  // the last stars
        const int x = dice.below(width), y = dice.below(30);
        // A star is dark for 6 frames out of 54, and n staggers the turns. The throws are made
        // before this test, so a dark star doesn't shift the others.
        if ((frame / 6 + n) % 9) on.set(x, y, n % 3 ? steel : ice);
    }
    // The centre climbs from row 126 to row 116 and so stays below the shore. drawWater later
    // paints over the lower part of the discs.
    const int rise = int(10 * smooth(share(frame, 0, 150)));
    on.ellipse(sunX, shore + 14 - rise, 31, 31, gold);
    on.ellipse(sunX, shore + 14 - rise, 26, 26, lemon);
    on.ellipse(sunX, shore + 14 - rise, 19, 19, white);
    for (int n = 0; n < 7; ++n) {  // long thin clouds before it
        // Lower clouds drift faster: the top one moves a pixel in 7 frames, the lowest a pixel in
        // 4. Wrapping at width + 120 and starting at -120 lets a cloud leave and enter beyond the
        // picture's edge.
        const int y = 40 + n * 9,
                  x = (dice.below(width) + frame / (7 - n / 2)) % (width + 120) - 120;
        const int length = dice.range(60, 120);
        on.rect(x, y, length, 2, n < 3 ? violet : n < 5 ? magenta : coral);
        on.rect(x + 12, y - 1, length - 30, 1, n < 3 ? magenta : n < 5 ? pink : salmon);
    }
    for (int x = 0; x < width; ++x) {  // two shores with trees
        const double far = 9 + 5 * std::sin(x / 37.0) + 3 * std::sin(x / 13.0 + 1);
        on.rect(x, shore - int(far), 1, int(far), mauve);
        // 0 at the sun's column and 1 at 200 pixels from it. Trees grow with this distance and
        // leave a gap before the sun. At x = 14 the height is 23.8 + 6 + 1, cut to 30 rows; x * 7
        // % 5 makes the tops ragged.
        const double edge = std::abs(x - sunX) / 200.0;
        const double trees = (edge - 0.3) * 34 + (x * 7 % 5) * edge * 2 + 3 * std::sin(x / 5.0);
        if (trees > 0) on.rect(x, shore - int(trees), 1, int(trees), plum);
    }
    for (int n = 0; n < 3; ++n) {  // mist
        const int x = (n * 170 + frame / 3) % (width + 160) - 160;
        on.rect(x, shore - 5 + 2 * n, 150, 2, Colour(salmon, 150));
    }
}

// The sky upside down, darker, in shifting lines.
static void drawWater(Image& on, int frame) {
    for (int y = shore; y < height; ++y) {
        // 0 at the shore, just under 1 in the last row. Sway, colour and width of the glitter
        // follow from it.
        const double depth = double(y - shore) / (height - shore);
        const int shift = int(std::lround(std::sin(y * 0.9 + frame * 0.16) * (1 + 3 * depth)));
        for (int x = 0; x < width; ++x) {
            // Row 168 has depth 0.496, which gives 4.46 and, with the wobble, still band 4. The
            // clamp below keeps the index within the ten colours when the wobble goes under 0.
            const double band = depth * 9 + 0.25 * std::sin(x / 31.0 + y);
            constexpr int bands[] = {salmon, coral, scarlet, magenta, violet,
                                     violet, plum,  navy,    abyss,   abyss};
            on.set(x, y, bands[std::clamp(int(band), 0, 9)]);
        }
        // Between 13 and 47 pixels, so never negative. The path of light widens towards the
        // viewer.
        const double wide = 22 + 16 * depth + 9 * std::sin(y * 1.7 + frame * 0.21);
        // Near the horizon the glitter is unbroken; further down odd rows are left out, so it
        // falls apart into lines.
        if (y % 2 == 0 || depth < 0.2) {
            const Colour glitter = depth < 0.22 ? lemon : depth < 0.5 ? gold : orange;
            on.rect(int(sunX - wide / 2) + shift, y, int(wide), 1, glitter);
        }
    }
    Dice dice(8);
    for (int n = 0; n < 60; ++n) {
        const int y = shore + 3 + dice.below(height - shore - 4);
        // Odd streaks drift twice as fast as even ones and come in again at the left.
        const int x = (dice.below(width) + frame * (1 + n % 2) / 5) % width;
        if ((frame / 8 + n) % 3) on.rect(x, y, 5 + (y - shore) / 7, 1, n % 3 ? magenta : salmon);
    }
}

static void drawReeds(Image& on, int frame) {
    for (int n = 0; n < 34; ++n) {
        // 17 reeds on either side, the outermost partly beyond the edge. Because 37 and 46 share
        // no factor, the 34 heights, from 44 to 89, are all different.
        const int x = n < 17 ? n * 5 - 8 : width - 74 + (n - 17) * 5, tall = 44 + n * 37 % 46;
        const double lean = 3 * std::sin(frame * 0.045 + n * 0.5) + (n < 17 ? 4 : -4);
        for (int k = 0; k < tall; ++k) {
            // Grows with the square of the height, so the root stands still and half way up a reed
            // has a quarter of its bend. The product starts with a double, which keeps the
            // division from being one of whole numbers.
            const double bend = lean * k * k / (tall * tall);
            on.rect(x + int(bend * 2), height - k, n % 3 ? 1 : 2, 1, ink);
        }
        if (n % 4 == 1) on.rect(x + int(lean * 2) - 1, height - tall - 9, 3, 11, soot);
    }
}

// Circles on the water that run out.
static void ripple(Image& on, double x, double y, double age) {
    // Callers may pass a negative age for a ripple that hasn't begun. Nothing is drawn from age 34
    // on.
    if (age < 0 || age > 40) return;
    for (int ring = 0; ring < 2; ++ring) {
        // The second ring follows 8 pixels behind. A ring under 3 pixels is left out, so the first
        // shows at age 3 and the second at age 10.
        const double r = age * 1.1 - ring * 8;
        if (r < 3) continue;
        for (int k = 0; k < 90; ++k) {
            const double a = k * 0.0698;
            if ((k + int(age)) % 6 < 4 && age < 34)
                on.set(int(x + r * std::cos(a)), int(y + r * 0.26 * std::sin(a)),
                       ring ? pink : salmon);
        }
    }
}

// ---- Birds. They are drawn on a field of 150 x 100, with the water at 70, and then larger. ----

constexpr double larger = 1.4;
// 210 by 140, with the water at row 98. Code that places a bird works from these and from
// `larger`, not from the field's own size.
constexpr int birdWidth = int(150 * larger), birdHeight = int(100 * larger),
              waterline = int(70 * larger);

static Point grown(double x, double y) { return {x * larger, y * larger}; }

// Clears what is under water. It has to come after the last part is painted, or that part would
// hang below the surface.
static void dive(Image& bird) {
    for (int y = waterline; y < birdHeight; ++y)
        for (int x = 0; x < birdWidth; ++x) bird.set(x, y, {});
}

// `fist`: 0 a swan, 1 a swan with his wing drawn back, 2 what comes of it.
static Image swan(double fist, bool blinks) {
    Image on(birdWidth, birdHeight);
    constexpr Light sun{0.7, -0.45, 0.35};
    constexpr Tones down = {mauve, mist, fog, chalk, white}, far = {mauve, mauve, steel, mist, fog};
    // Up to 1 the wing is drawn back; from 1 to 2 that is undone while the blow goes out. At 1.25,
    // back is 0.75 and out is 0.25. Beyond 0 to 2 the pose would run past its ends.
    const double back = fist <= 1 ? fist : 2 - fist, out = std::max(0.0, fist - 1);
    const double lean = -6 * out + 2 * back;
    const auto part = [&](double x0, double y0, double r0, double x1, double y1, double r1,
                          const Tones& tones) {
        const Point from = grown(x0, y0), to = grown(x1, y1);
        limb(on, {from.x, from.y, r0 * larger}, {to.x, to.y, r1 * larger}, tones, sun);
    };
    const auto stroke = [&](double x0, double y0, double x1, double y1, Colour c, int thick = 1) {
        const Point from = grown(x0, y0), to = grown(x1, y1);
        on.line(from.x, from.y, to.x, to.y, c, thick);
    };
    // Neck and head, an S.
    const double headX = 90 + lean * 1.4, headY = 17 - out * 2;
    // Each piece starts where the last one ended, with the same radius, so the neck has no steps.
    // The share of the lean rises from 0.5 to 1.4 towards the head, while the foot of the neck
    // stays on the body.
    part(74, 56, 8, 84 + lean * 0.5, 47, 5.5, down);
    part(84 + lean * 0.5, 47, 5.5, 85 + lean * 0.9, 36, 4.3, down);
    part(85 + lean * 0.9, 36, 4.3, 79 + lean * 1.2, 26, 3.8, down);
    part(79 + lean * 1.2, 26, 3.8, 82 + lean * 1.4, 17, 3.8, down);
    part(82 + lean * 1.4, 17, 3.8, headX, headY, 4.4, down);
    on.polygon(
        {grown(headX + 2, headY - 3), grown(headX + 14, headY + 3), grown(headX + 3, headY + 4)},
        orange);
    stroke(headX + 4, headY + 1.6, headX + 12, headY + 3, rust);
    stroke(headX + 2, headY - 3, headX + 3.4, headY + 2, ink, 2);
    const Point eye = grown(headX - 1, headY - 1);
    if (blinks)
        on.rect(int(eye.x) - 1, int(eye.y) + 1, 4, 1, steel);
    else
        on.rect(int(eye.x), int(eye.y), 2, 2, ink);
    // Tail, body, folded wings.
    part(34, 62, 7, 18, 53, 2, far);
    part(38, 61, 11, 70, 60, 13, down);
    part(30, 56, 5, 14, 46, 1.4, down);
    part(34, 53, 7, 62, 52, 8.5, down);
    part(40, 47, 5, 24, 41, 1.6, down);
    for (int k = 0; k < 4; ++k) stroke(28 + k * 3, 50 + k * 3, 58 - k * 2, 55 + k * 2, fog);
    // The near wing can do more than fly.
    if (fist > 0) {
        // The hand is at 62, 52 when drawn back and at 118, 43 when the blow is out. The burst in
        // drawBirds is placed to fit that second point.
        const double elbowX = 62 - 12 * back + 30 * out, elbowY = 60 - 2 * back - 8 * out;
        const double handX = elbowX + 12 * back + 26 * out, handY = elbowY - 6 * back - 9 * out;
        part(58, 54, 6, elbowX, elbowY, 4.6, down);
        part(elbowX, elbowY, 4.6, handX, handY, 3.6, down);
        part(handX, handY, 4.2, handX + 1, handY - 1, 4.2, tones::chalk);
        part(handX + 5, handY - 3, 7.5, handX + 9, handY - 4, 7, tones::red);
        part(handX + 3, handY - 9, 3, handX + 7, handY - 10, 3, tones::red);
    }
    dive(on);
    return on;
}

// `turn`: of his flight, in full circles.
static Image duck(bool open, double turn) {
    Image on(birdWidth, birdHeight);
    constexpr Light sun{-0.5, -0.6, 0.5};
    constexpr Tones brown = {bark, cocoa, clay, sand, canvas},
                    head = {ink, pine, moss, green, lime}, grey = {slate, steel, mist, fog, chalk};
    const double a = turn * 6.2832;
    // Turns a point about 75, 56 before enlarging it. drawBirds centres the flying duck on the
    // same point, so a change here must be made there too.
    const auto at = [&](double x, double y) {
        const double dx = x - 75, dy = y - 56;
        return grown(75 + dx * std::cos(a) - dy * std::sin(a),
                     56 + dx * std::sin(a) + dy * std::cos(a));
    };
    const auto part = [&](double x0, double y0, double r0, double x1, double y1, double r1,
                          const Tones& tones) {
        const Point from = at(x0, y0), to = at(x1, y1);
        limb(on, {from.x, from.y, r0 * larger}, {to.x, to.y, r1 * larger}, tones, sun);
    };
    part(94, 60, 6, 106, 53, 1.4, grey);  // tail
    part(68, 62, 9, 92, 61, 9, grey);
    part(64, 60, 8, 66, 54, 6, brown);    // chest
    part(76, 57, 6, 96, 56, 3.5, brown);  // wing
    part(64, 49, 3.6, 64, 48, 3.6, tones::chalk);
    part(64, 45, 4.2, 62, 39, 5.6, head);
    // A lower of more than 0 is the under half. The tip moves 2.4 times as far as the root, which
    // opens the bill like a hinge. The under half is drawn first, so the upper one lies over it.
    const auto bill = [&](double lower) {
        on.polygon({at(58, 37 + lower), at(46, 39 + lower * 2.4), at(46, 41 + lower * 2.4),
                    at(58, 42 + lower)},
                   lower > 0 ? amber : gold);
    };
    if (open) bill(2.2);
    bill(open ? -1.6 : 0);
    const Point eye = at(60, 37);
    on.rect(int(eye.x) - 2, int(eye.y) - 2, 4, 4, white);
    on.rect(int(eye.x) - 2, int(eye.y) - 1, 2, 2, ink);
    // An exact 0 marks the floating duck. In flight the turn is already above 0 in the first
    // frame, so there the belly stays whole.
    if (turn == 0) dive(on);
    return on;
}

// A bird on the water, and what the water makes of it.
static void floatOn(Image& on, const Image& bird, int x, int y, int frame, bool mirrored = false) {
    const Image shown = mirrored ? bird.mirrored() : bird;
    // The reflection reads the bird upwards from the waterline and paints downwards at half the
    // height.
    for (int row = 1; row < waterline; ++row) {
        const int shift = int(std::lround(std::sin(row * 0.8 + frame * 0.2) * (1 + row * 0.05)));
        for (int column = 0; column < birdWidth; ++column) {
            const Colour c = shown.at(column, waterline - row);
            const int px = x + column - birdWidth / 2 + shift, py = y + row / 2;
            // Two rows fall on one row of the picture, so only the even one is painted. The test
            // for inside comes before the read, as the swan starts beyond the left edge. The water
            // has to be painted already, since it makes up 0.62 of the mixture.
            if (c.a && row % 2 == 0 && on.inside(px, py))
                on.set(px, py, snapped(mixed(c, on.at(px, py), 0.62)));
        }
    }
    on.draw(shown, x - birdWidth / 2, y - waterline);
    for (int k = 0; k < 2; ++k)
        on.rect(x - 62 + k * 8 + frame / 5 % 3, y + k, 112 - k * 16, 1, k ? pink : white);
}

// ---- The quill ----

static void quill(Image& on, double tipX, double tipY, double angle) {
    // Walks 62 pixels up the shaft from the tip. The angle counts anticlockwise from the right,
    // hence the minus signs on y.
    for (int n = 0; n < 60; ++n) {
        const double t = n / 60.0, bend = 5 * std::sin(t * 3);
        const double along = t * 62, x = tipX + along * std::cos(angle) - bend * std::sin(angle),
                     y = tipY - along * std::sin(angle) - bend * std::cos(angle);
        // The first quarter or so is bare shaft. After that the sine runs from 0.3 to at most
        // 3.05, short of pi, so the width never turns negative. Two steps in 13 are halved to
        // notch the vane.
        const double w =
            t < 0.24 ? 0 : 8 * std::sin((t - 0.24) / 0.76 * 2.75 + 0.3) * (n % 13 < 2 ? 0.5 : 1);
        const double sx = std::sin(angle), cx = std::cos(angle);
        on.line(x, y, x - w * sx - w * 0.5 * cx, y - w * cx + w * 0.5 * sx, white, 2);
        on.line(x, y, x + w * 0.8 * sx - w * 0.5 * cx, y + w * 0.8 * cx + w * 0.5 * sx, fog, 2);
        on.rect(int(x), int(y), 2, 2, t < 0.24 ? cream : canvas);
    }
}

// ---- The name ----

constexpr int nameTop = 148;

static Image lettersOf(Type type, std::string_view text, int tall) {
    Image flat(width, tall);
    drawText(flat, type, width / 2, 0, text, white, Align::centre);
    Image on(width, tall);
    // Whether a letter's pixel lies close by. The sum below 4 leaves out just the corners of the 5
    // by 5 square, which rounds the outline.
    const auto near = [&](int x, int y) {
        for (int j = -2; j <= 2; ++j)
            for (int i = -2; i <= 2; ++i)
                if (std::abs(i) + std::abs(j) < 4 && flat.at(x + i, y + j).a) return true;
        return false;
    };
    for (int y = 0; y < tall; ++y)
        for (int x = 0; x < width; ++x) {
            // The second test is the same outline moved 1 right and 2 down, which gives a shadow.
            // The face is painted after it and covers the ink.
            if (near(x, y) || near(x - 1, y - 2)) on.set(x, y, ink);
            if (flat.at(x, y).a)
                on.set(x, y,
                       !flat.at(x, y - 1).a ? white
                       : y < tall * 0.42    ? lemon
                       : y < tall * 0.64    ? gold
                                            : orange);
        }
    return on;
}

static void drawName(Image& on, int frame) {
    // Made on the first call and kept, since the outline takes up to 42 reads per pixel and
    // doesn't depend on the frame.
    static const Image name = lettersOf(Type::title, "QUILLMERE", 52);
    static const int wide = textWidth(Type::title, "QUILLMERE"), left = (width - wide) / 2 - 3;
    const double written = share(frame, quillLands, nameWritten);
    // The 8 extra pixels make up for the 3 that left stands before the text and take in outline
    // and shadow at the right end.
    const int reach = left + int(written * (wide + 8));
    // Starts 30 pixels before the name at frame 234 and runs 11 a frame. Adding y / 2 to x below
    // makes the gleam slant.
    const int glint = left - 30 + (frame - nameWritten - 14) * 11;
    for (int y = 0; y < name.height; ++y)
        for (int x = left; x < std::min(reach, width); ++x) {
            Colour c = name.at(x, y);
            if (!c.a) continue;
            const int wet = reach - x;  // fresh ink is white
            if (written < 1 && wet < 10 && c != Colour(ink)) c = white;
            if (std::abs(x + y / 2 - glint) < 7 && c != Colour(ink)) c = white;
            on.set(x, nameTop + y, c);
        }
    if (written > 0 && written < 1) {
        ripple(on, reach, nameTop + 42, (frame * 3) % 30);
        quill(on, reach, nameTop + 26 + 13 * std::sin(frame * 1.3), 1.05);
    }
    // SPORTS, letter by letter, out of the water.
    constexpr std::string_view sports = "SPORTS";
    int x = width / 2 - (textWidth(Type::caps, sports) + 5 * 9) / 2;
    for (int i = 0; i < int(sports.size()); ++i) {
        const std::string letter(sports.substr(std::size_t(i), 1));
        // Letters start 3 frames apart and take 5 to rise: the first from 224 to 229, the last
        // from 239 to 244.
        const double up = share(frame, nameWritten + 4 + 3 * i, nameWritten + 9 + 3 * i);
        if (up > 0) {
            const int y = nameTop + 51 + int(8 * (1 - up) - 3 * std::sin(up * 3.14));
            for (const auto& [dx, dy] : {std::pair{-1, 0}, {1, 0}, {0, -1}, {0, 1}, {1, 2}, {0, 2}})
                drawText(on, Type::caps, x + dx, y + dy, letter, ink);
            drawText(on, Type::caps, x, y, letter, up < 1 ? white : cream);
        }
        x += textWidth(Type::caps, letter) + 9;
    }
}

// ---- All of it ----

static void burst(Image& on, double x, double y, int age) {
    if (age < 0 || age > 5) return;
    for (int ring = 0; ring < 3; ++ring) {
        std::vector<Point> corners;
        for (int k = 0; k < 20; ++k) {
            // Ten points: even corners lie far out, odd ones near. The innermost ring has an inner
            // radius of just 1 at age 0, so a fourth ring would turn inside out.
            const double a = k * 0.31416 + age * 0.2, r = (k % 2 ? 17 : 40) - ring * 8 + age * 2;
            corners.push_back({x + std::cos(a) * r, y + std::sin(a) * r});
        }
        on.polygon(corners, ring == 0 ? Colour(scarlet) : ring == 1 ? Colour(gold) : Colour(white));
    }
}

static void drawBirds(Image& on, int frame) {
    const int y = 148, swanX = -110 + int(250 * smooth(share(frame, 0, duckArrives + 6)));
    const double aims = share(frame, swanAims, swanHits - 2),
                 hits = share(frame, swanHits - 2, swanHits);
    const double folds = share(frame, duckIsGone - 8, duckIsGone + 8);
    // Frame 104 gives 0.5, frame 109 gives 1.5, and 2 holds until frame 134. Folding then runs the
    // pose backwards and reaches 0 at frame 150.
    const double fist = frame < swanAims ? 0 : folds > 0 ? 2 * (1 - folds) : aims + hits;
    const bool blinks = (frame > 80 && frame < 86) || (frame > duckIsGone && frame < 214);
    const int bob = frame / 15 % 2;

    const double flies = share(frame, swanHits + 4, duckIsGone);
    if (frame < swanHits + 5) {
        const int x = 500 - int(262 * smooth(share(frame, 8, duckArrives)));
        const bool open = frame > duckQuacks && frame < swanAims + 6 && frame / 4 % 2;
        floatOn(on, duck(open, 0), x + (open ? -2 : 0), y + 2, frame);
        if (open)
            for (int k = -1; k <= 1; ++k)
                on.line(x - 46, y - 42 + k * 6, x - 55, y - 43 + k * 11, white, 2);
    } else if (flies < 1) {
        const double t = flies, size = 1 - 0.8 * t;
        const Image tumbling = duck(true, t * 3.3);
        // Ends at 368, 24, where the twinkle is drawn. Change one and the other must follow.
        const double cx = 238 + 130 * t, cy = 118 - 190 * t + 96 * t * t;
        // Copies each pixel of the duck to its place. This leaves no holes as long as size is at
        // most 1.
        for (int j = 0; j < birdHeight; ++j)
            for (int i = 0; i < birdWidth; ++i) {
                const Colour c = tumbling.at(i, j);
                if (c.a)
                    on.set(int(cx + (i - 75 * larger) * size), int(cy + (j - 56 * larger) * size),
                           c);
            }
    } else if (frame < duckIsGone + 9) {  // a last twinkle
        // Grows from 1 at frame 143 to 7 at frame 146 and shrinks again; outside that it is
        // negative and nothing is drawn.
        const int r = 7 - std::abs(frame - duckIsGone - 4) * 2;
        if (r > 0) {
            on.rect(368 - r, 24, 2 * r + 1, 1, white);
            on.rect(368, 24 - r, 1, 2 * r + 1, white);
            on.rect(367, 23, 3, 3, lemon);
        }
    }
    floatOn(on, swan(fist, blinks), swanX, y + bob - 1, frame);
    // The glove ends about 52 * 1.4 right of the swan's centre at 140 and 31 * 1.4 above the
    // water, near 213, 105.
    burst(on, 216, 106, frame - swanHits);

    Dice dice(5);
    for (int n = 0; n < 12; ++n) {  // down
        // Both throws come before the test that skips a flake, so that each keeps its own path.
        const double t = (frame - swanHits) / 30.0, far = dice.real(20, 80),
                     turn = dice.real(0, 3.1);
        if (t < 0 || t > 2.4) continue;
        const double x =
            224 + std::cos(turn) * far * std::min(t * 2.5, 1.0) + 5 * std::sin(t * 5 + n);
        const double fy = 106 - std::sin(turn) * far * std::min(t * 2.5, 1.0) * 0.7 + t * t * 13;
        if (fy < 150) on.rect(int(x), int(fy), 4, 2, n % 3 ? white : canvas);
    }
    ripple(on, 236, y, frame - swanHits - 4);
}

Image identFrame(int frame) {
    Image on(width, height);
    drawSky(on, frame);
    drawWater(on, frame);
    drawBirds(on, frame);
    // The feather ends near 76, 177 with the sway gone and the tilt at 1.05, the angle at which
    // drawName takes up the quill.
    if (frame > swanHits + 6 && frame < quillLands) {  // one feather takes its time
        const double t = share(frame, swanHits + 6, quillLands);
        const double sway = std::sin(t * 9) * 34 * (1 - t);
        quill(on, 232 - 156 * smooth(t) + sway, 60 + 118 * t * t - 20 * std::sin(t * 3.1),
              1.05 + std::cos(t * 9) * 0.7 * (1 - t));
    }
    drawReeds(on, frame);
    drawName(on, frame);
    settle(on);
    // Black at frame 0, clear from 14 to fadeOut, and black again for the last four frames.
    // Rounding to sixths below makes the fade go in steps.
    const double dark = std::max(1 - share(frame, 0, 14), share(frame, fadeOut, identFrames - 4));
    if (dark > 0)
        on.change([&](int, int, Colour c) { return mixed(c, 0x000000, std::round(dark * 6) / 6); });
    return on;
}
