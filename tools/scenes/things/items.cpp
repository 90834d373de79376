// What a boxer can buy, 64 x 64 each: food, the corner's kit, and what he shouldn't ask for.

#include <cmath>

#include "../families.h"
#include "../shapes.h"

using namespace pal;

// Builds a cylinder from bottom to top: the foot ellipse, one-pixel rows of five tones, then the
// lid. The foot's middle lies 4 above top + high, so its lower half still ends inside the given
// height.
static void can(Image& on, double x, double top, double r, double high, const Tones& t) {
    // Each number is the share of the width at which a strip ends, and the tone under it picks
    // that strip's colour. The lightest strip, tone 4, so runs from 12 to 34 percent, left of the
    // middle.
    constexpr double steps[] = {0.12, 0.34, 0.68, 0.88, 1};  // light runs round it
    constexpr int tone[] = {3, 4, 2, 1, 0};
    const double foot = top + high - 4;
    on.ellipse(x, foot, r, 4, t[1]);
    for (int y = int(top + 4); y < int(foot); ++y) {
        double from = 0;
        for (int k = 0; k < 5; ++k) {
            // Rounding the width up closes the gaps that cutting the start down would leave. With
            // x 32 and r 14 the first strip covers 18 to 21 and the second starts at 21, so they
            // overlap by a pixel and the later one wins.
            on.rect(int(x - r + from * 2 * r), y, int(std::ceil((steps[k] - from) * 2 * r)), 1,
                    t[std::size_t(tone[k])]);
            from = steps[k];
        }
    }
    // The lid has metal tones whatever t is, so a caller that wants none must paint over it. It
    // comes after the rows because they begin at its middle.
    ball(on, {x, top + 4}, r, 4, {slate, steel, mist, fog, white});
}

static void sampleJar(Image& on) {
    constexpr Tones glass = {steel, mist, ice, ice, white},
                    water = {orange, orange, gold, gold, lemon};
    // Two cans share one axis: the liquid from 28 to 60, then the glass from 12 to 34 over its
    // top. The glass and the two ellipses below also cover most of the metal lid that can() gave
    // the liquid.
    can(on, 32, 28, 15, 32, water);
    can(on, 32, 12, 15, 22, glass);
    on.ellipse(32, 31, 15, 4, ice);
    on.ellipse(32, 33, 14, 3, lemon);
    // The odd step of 5 makes y even and odd by turns, so marks of 5 and 3 pixels alternate: 24 is
    // long, 29 short.
    for (int y = 24; y < 54; y += 5) on.rect(19, y, y % 2 ? 3 : 5, 1, steel);  // its scale

    on.polygon({{28, 41}, {36, 41}, {45, 39}, {45, 51}, {36, 54}, {28, 54}}, white);
    on.polygon({{41, 40}, {45, 39}, {45, 51}, {41, 53}}, fog);
    on.rect(30, 44, 10, 2, green);
    for (int x : {30, 32, 33, 35, 37, 38}) on.rect(x, 48, 1, 4, slate);

    on.ellipse(32, 16, 18, 5, tones::blue[1]);
    on.rect(14, 9, 36, 7, tones::blue[2]);
    // The ridges shorten away from the middle to follow the lid's round lower edge: 8 high at x
    // near 32, but 8 - 16 / 6 = 6 at x = 16. The whole-number division is meant to give these
    // steps.
    for (int x = 16; x < 50; x += 3)
        on.rect(x, 11, 1, 8 - std::abs(x - 32) / 6, tones::blue[x < 28 ? 3 : 0]);
    on.ellipse(32, 9, 18, 5, tones::blue[4]);
    on.ellipse(32, 9, 14, 3, tones::blue[3]);
}

// The three long shapes share the slant of the upper edge, 10 up over 50 across, so moving one
// corner means moving its partners. A bite of 0 leaves out the star.
static void bar(Image& on, const Tones& t, int bite) {  // in its wrapper
    on.polygon({{6, 24}, {56, 14}, {60, 40}, {10, 50}}, t[2]);
    on.polygon({{6, 24}, {56, 14}, {57, 20}, {7, 30}}, t[4]);
    on.polygon({{9, 43}, {59, 33}, {60, 40}, {10, 50}}, t[1]);
    // Five teeth run down each crimped end. On the left the last one ends at 30 + 20 = 50, level
    // with the lower corner.
    for (int k = 0; k < 5; ++k) {
        on.polygon({{6, 24 + k * 5}, {2, 27 + k * 5}, {7, 30 + k * 5}}, t[3]);
        on.polygon({{57, 15 + k * 5}, {62, 17 + k * 5}, {58, 21 + k * 5}}, t[3]);
    }
    if (bite) star(on, 33, 32, 9, 1, white);
}

// Front, side and top meet at the corner 42, 28 and must keep it in common, or a gap opens. The
// top takes the lightest tone and the side the darkest, and the white band falls by 6 over 34 like
// the front's own edges.
static void box(Image& on, const Tones& t, Colour sign) {  // a packet from the chemist
    on.polygon({{8, 22}, {42, 28}, {42, 56}, {8, 50}}, t[2]);
    on.polygon({{42, 28}, {56, 20}, {56, 47}, {42, 56}}, t[1]);
    on.polygon({{8, 22}, {23, 14}, {56, 20}, {42, 28}}, t[4]);
    on.polygon({{8, 34}, {42, 40}, {42, 46}, {8, 40}}, white);
    on.rect(14, 25, 12, 3, sign);
    on.rect(18, 21 + 1, 4, 10, sign);
}

static void syringe(Image& on, const Tones& liquid) {
    on.line(8, 56, 18, 46, fog, 2);
    // The slanted barrel is a square of 8 moved one right and one up, 26 times. The first 15 steps
    // at the needle's end show liquid, the others empty glass.
    for (int k = 0; k < 26; ++k) on.rect(16 + k, 44 - k, 8, 8, k < 15 ? liquid[2] : ice);
    // The shine needs a loop of its own. Drawn along with the squares, the first spot at 16, 44
    // would lose part of its right column to the next square, which starts at 17, 43.
    for (int k = 0; k < 26; ++k) on.rect(16 + k, 44 - k, 2, 2, white);
    for (int k = 4; k < 24; k += 5) on.rect(20 + k, 47 - k, 3, 1, ink);
    on.line(44, 22, 54, 12, mist, 3);
    on.line(40, 16, 50, 26, steel, 3);
    on.line(50, 8, 58, 16, steel, 3);
}

static void pills(Image& on, const Tones& t) {
    can(on, 24, 16, 13, 42, t);
    // The cap goes over the upper part of the metal lid that can() has just drawn.
    on.rect(10, 10, 28, 11, white);
    on.rect(10, 17, 28, 4, fog);
    on.rect(11, 32, 26, 13, cream);
    on.rect(14, 36, 18, 2, ink);
    on.rect(14, 40, 12, 2, steel);
    // Only the first pair names its type; the bare braces after it take theirs from it, so one
    // typed pair has to stay in the list.
    for (const auto& [x, y] : {std::pair{46, 50}, {54, 44}, {52, 54}}) {
        limb(on, {x - 2, y, 3.4}, {x + 2, y, 3.4}, tones::chalk);
        // A coloured block over the right half turns the white capsule into one of two colours.
        on.rect(x, y - 3, 5, 7, t[3]);
    }
}

static void vial(Image& on, const Tones& t) {
    for (int k : {0, 1}) {
        // The second bottle stands 21 right and 4 lower. At 18 wide each, a gap of 3 stays between
        // them.
        const int x = 12 + k * 21, y = 20 + k * 4;
        on.rect(x, y, 18, 36, ice);
        on.rect(x, y + 14, 18, 22, t[3]);
        on.rect(x, y + 14, 5, 22, t[4]);
        // The shaded strip covers all 36 rows, glass and liquid alike, while the light strip above
        // it begins only where the liquid does, 14 rows down.
        on.rect(x + 13, y, 5, 36, t[2]);
        on.rect(x + 2, y - 8, 14, 8, steel);
        on.rect(x + 2, y - 8, 14, 2, fog);
        on.rect(x + 3, y + 19, 12, 10, white);
        on.rect(x + 5, y + 22, 8, 2, t[1]);
    }
}

// Its seam is slit, and the padding comes out.
static void thinGlove(Image& on) {
    limb(on, {27, 21, 17}, {26, 35, 13}, tones::red);
    limb(on, {9, 28, 6}, {15, 39, 6}, tones::red);
    on.line(14, 23, 20, 38, maroon, 2);
    on.rect(15, 45, 23, 15, chalk);
    on.rect(15, 45, 6, 15, white);
    on.rect(33, 45, 5, 15, fog);
    on.rect(15, 50, 23, 4, red);
    // The slit is laid on the finished glove, the stitches on the slit, and the tufts last,
    // because they hang out over both.
    on.polygon({{36, 11}, {43, 20}, {42, 31}, {35, 38}, {33, 24}}, oxblood);
    for (int y : {15, 21, 27, 33}) on.line(30, y, 33, y + 1, cream);
    constexpr Tones wool = {leather, sand, canvas, cream, white};
    // Each disc is a place and a radius, and ball() gets that radius for both directions, so the
    // tufts are round. The last three lie clear of the glove, as if fallen.
    for (const Disc tuft : {Disc{40, 21, 5},
                            {47, 24, 6},
                            {40, 29, 5},
                            {52, 32, 5},
                            {46, 32, 4},
                            {55, 44, 3},
                            {47, 56, 4},
                            {54, 55, 5}})
        ball(on, {tuft.x, tuft.y}, tuft.r, tuft.r, wool);
}

// The number is a place in the shop sheets that drawItems cuts from this list, so a case put in
// the middle would shift the frames of all that follow. Cases draw from back to front and leave
// the outline to the end of the function.
static void item(Image& on, int which) {
    switch (which) {
        case 0:  // soda
            can(on, 32, 8, 14, 50, tones::red);
            star(on, 31, 36, 10, 1, white);
            on.ellipse(32, 11, 5, 1.6, steel);
            break;
        case 1:  // electrolyte drink
            limb(on, {32, 26, 12}, {32, 50, 12}, {navy, azure, pal::sky, ice, white});
            on.rect(26, 8, 12, 9, orange);
            on.rect(26, 8, 12, 2, lemon);
            on.rect(20, 32, 24, 14, white);
            on.polygon({{34, 30}, {25, 41}, {31, 41}, {28, 49}, {39, 37}, {33, 37}}, gold);
            break;
        case 2: bar(on, tones::brass, 1); break;
        case 3:  // shake
            on.polygon({{17, 18}, {47, 18}, {43, 58}, {21, 58}}, slate);
            on.polygon({{19, 24}, {45, 24}, {42, 56}, {22, 56}}, salmon);
            on.polygon({{19, 24}, {27, 24}, {27, 56}, {22, 56}}, cream);
            on.rect(15, 11, 34, 9, ink);
            on.rect(16, 12, 32, 7, scarlet);
            on.rect(16, 12, 32, 2, coral);
            on.rect(36, 4, 6, 8, scarlet);
            for (int y = 30; y < 54; y += 6) on.rect(37, y, 5, 1, ink);
            break;
        case 4:  // ice bucket
            // Sixty dots of 0.0524 radians make half a circle, 60 * 0.0524 = 3.14. They lie at
            // most about 22 * 0.0524 = 1.15 pixels apart, so they read as a thin handle. It comes
            // first, so that bucket and rim cover its ends.
            for (int n = 0; n < 60; ++n)
                on.set(int(32 + std::cos(n * 0.0524) * 22), int(26 - std::sin(n * 0.0524) * 20),
                       mist);
            on.polygon({{9, 26}, {55, 26}, {48, 58}, {16, 58}}, steel);
            on.polygon({{9, 26}, {22, 26}, {25, 58}, {16, 58}}, fog);
            on.polygon({{44, 26}, {55, 26}, {48, 58}, {42, 58}}, slate);
            for (int k = 0; k < 6; ++k) {
                // The remainder is taken before the product, so y alternates between 15 and 20.
                // Steps of 7 with cubes 9 wide let each overlap the one before by 2.
                const int x = 12 + k * 7, y = 15 + k % 2 * 5;
                on.rect(x, y, 9, 10, ice);
                on.rect(x, y, 9, 3, white);
                on.rect(x + 7, y + 2, 2, 8, pal::sky);
            }
            on.rect(9, 25, 46, 3, chalk);
            break;
        case 5:  // water spray
            limb(on, {30, 34, 12}, {30, 49, 12}, {navy, blue, azure, pal::sky, ice});
            on.rect(26, 14, 8, 10, white);
            on.rect(20, 8, 22, 7, scarlet);
            on.rect(20, 8, 22, 2, coral);
            on.polygon({{22, 15}, {27, 15}, {20, 26}, {17, 24}}, scarlet);
            // The remainders scatter the drops without chance, so each run draws the same picture.
            // For k = 1 the drop is at 46 + 17 % 13 = 50 and 4 + 11 = 15.
            for (int k = 0; k < 9; ++k) on.rect(46 + k * 17 % 13, 4 + k * 11 % 18, 2, 2, ice);
            break;
        case 6:  // petroleum jelly
            ball(on, {32, 44}, 24, 14, {slate, steel, mist, chalk, white});
            on.rect(8, 30, 48, 14, fog);
            on.rect(8, 30, 12, 14, white);
            on.rect(46, 30, 10, 14, mist);
            ball(on, {32, 29}, 24, 8, {amber, orange, gold, lemon, cream});
            on.ellipse(30, 28, 9, 3, cream);
            on.rect(18, 38, 28, 8, azure);
            on.rect(22, 41, 20, 2, white);
            break;
        case 7:  // cotton buds
            for (int k = 0; k < 7; ++k) {
                // The heights jump by 0, 5, 1, 6, 2, 7, 3. The lowest stick ends at 17 + 5 + 36 =
                // 58, just where the box drawn over them ends, so a shorter box would let it stick
                // out.
                const int x = 13 + k * 6, y = 10 + k * 5 % 9;
                on.rect(x, y + 5, 2, 36, canvas);
                ball(on, {x + 1, y + 4}, 3, 5, tones::chalk);
            }
            on.polygon({{8, 34}, {56, 34}, {53, 58}, {11, 58}}, azure);
            on.polygon({{8, 34}, {18, 34}, {19, 58}, {11, 58}}, pal::sky);
            on.rect(20, 42, 26, 8, white);
            break;
        case 8:  // plaster of Paris
            on.polygon({{12, 18}, {52, 18}, {56, 58}, {8, 58}}, canvas);
            on.polygon({{12, 18}, {22, 18}, {20, 58}, {8, 58}}, cream);
            on.polygon({{46, 18}, {52, 18}, {56, 58}, {48, 58}}, sand);
            ball(on, {32, 17}, 20, 7, tones::chalk);
            on.rect(18, 32, 28, 14, white);
            limb(on, {27, 39, 3}, {37, 39, 4}, tones::steel);
            break;
        case 9:  // belt reinforcement
            for (int y = 24; y < 44; ++y)
                on.rect(4, y, 56, 1, y < 28 ? leather : y > 39 ? umber : walnut);
            for (int x = 8; x < 58; x += 7) {
                on.rect(x, 27, 4, 14, fog);
                on.rect(x, 27, 1, 14, white);
            }
            // The buckle covers the plates under it, and the walnut block then opens a window in
            // it that shows the belt's middle colour again.
            on.rect(25, 20, 15, 28, steel);
            on.rect(25, 20, 15, 3, white);
            on.rect(29, 27, 7, 14, walnut);
            break;
        case 10: thinGlove(on); break;
        case 11:  // haze oil
            limb(on, {32, 36, 14}, {32, 48, 14}, {pine, moss, moss, green, lime});
            on.rect(26, 10, 12, 16, moss);
            on.rect(26, 10, 4, 16, green);
            on.rect(25, 4, 14, 8, leather);
            on.rect(21, 34, 22, 16, canvas);
            // Both halves are mirrored about x = 32 by the sign of side.
            for (int side : {-1, 1}) {
                on.ellipse(32 + side * 5, 41, 3, 3, ink);
                on.line(32 + side * 2, 38, 32 + side * 8, 44, scarlet);
            }
            break;
        case 12: pills(on, tones::red); break;
        case 13: box(on, tones::blue, scarlet); break;
        case 14: syringe(on, tones::leaves); break;
        case 15: vial(on, tones::brass); break;
        case 16: syringe(on, tones::red); break;
        // This takes number 17, the last of the store sheet, and any number without a case.
        default: sampleJar(on);
    }
    // Outlining waits until the whole figure stands, so that inner parts get no line of their own.
    outline(on, ink);
}

// What hangs in a career's locker: his gloves, or the nail that waits for them.
static void lockerNail(Image& on, int hasGloves) {
    // With out at -1 or 1 the glove is centred on x 23 or 57. The minus signs turn its thumb
    // towards the middle, where the nail is.
    const auto glove = [&](double out, const Tones& t) {
        const double x = 40 + out * 17;
        limb(on, {x, 44, 9}, {x + out, 54, 12}, t);
        limb(on, {x - out * 9, 42, 4}, {x - out * 11, 51, 4.5}, t);  // the thumbs face each other
        on.rect(int(x - 9), 28, 18, 10, hasGloves ? white : t[2]);
        on.rect(int(x - 9), 35, 18, 3, hasGloves ? fog : t[1]);
    };
    for (int out : {-1, 1}) {
        on.line(40, 6, 40 + out * 17, 28, hasGloves ? cream : slate, 2);
        // Without gloves the same two shapes are drawn in near-black tones, so both frames keep
        // the same silhouette. Each string is drawn before its glove, and the nail after both
        // strings.
        glove(out, hasGloves ? tones::red : Tones{night, night, dusk, dusk, dusk});
    }
    on.rect(37, 3, 6, 6, hasGloves ? gold : steel);
    on.rect(37, 3, 6, 2, hasGloves ? lemon : mist);
    outline(on, hasGloves ? ink : slate);
}

void drawItems(const Shelf& shelf) {
    const auto sheet = [&](const char* name, int first, int count) {
        // The inner function copies first, since that parameter is gone once sheet() returns.
        // Frame 2 of a sheet that starts at 12 draws item 14.
        shelf.put(name, 64, 64, count, [=](Image& on, int frame) { item(on, first + frame); });
    };
    // This sheet holds all 18 items; the next two repeat 8 to 11 and 12 to 16 of them. A changed
    // item therefore changes in two sheets.
    sheet("sItemsStore", 0, 18);
    sheet("sBlackStore", 8, 4);
    sheet("sPedStore", 12, 5);
    shelf.put("sControl", 40, 28, 2, [](Image& on, int player) {
        const Tones& t = player ? tones::blue : tones::red;
        for (int side : {-1, 1}) limb(on, {20 + side * 9, 11, 8}, {20 + side * 13, 19, 5.5}, t);
        limb(on, {11, 10, 7}, {29, 10, 7}, t);
        on.rect(9, 9, 7, 3, ink);
        on.rect(11, 7, 3, 7, ink);
        // Four squares of 3 whose corners touch, set as a diamond round 29.5, 10.5.
        for (const auto& [x, y] : {std::pair{28, 6}, {31, 9}, {28, 12}, {25, 9}})
            on.rect(x, y, 3, 3, white);
        outline(on, ink);
    });
    shelf.put("sDrugSliderBar", 132, 12, 1, [](Image& on, int) {
        on.rect(0, 3, 132, 6, ink);
        on.rect(1, 4, 130, 4, slate);
        // The stops' middles lie at 6 + k * 24, from 6 to 126. A knob 12 wide centred on them
        // starts between 0 and 120 and so just fits the bar's 132.
        for (int k = 0; k < 6; ++k) {  // nothing, the drugs, and what nobody sells
            on.rect(4 + k * 24, 2, 4, 8, ink);
            on.rect(5 + k * 24, 3, 2, 6, mist);
        }
    });
    shelf.put("sDrugSliderKnob", 12, 20, 1, [](Image& on, int) {
        // Two crossed blocks leave out the four corner pixels, which rounds the knob.
        on.rect(1, 0, 10, 20, ink);
        on.rect(0, 1, 12, 18, ink);
        on.rect(1, 1, 10, 18, gold);
        on.rect(1, 1, 10, 2, lemon);
        on.rect(1, 16, 10, 3, amber);
        on.rect(4, 7, 4, 1, rust);
        on.rect(4, 10, 4, 1, rust);
    });
    shelf.put("sLockerNail", 80, 70, 2, lockerNail);
    // A bubble; its lower right corner points at him.
    shelf.put("sBoxSpeechTowelBoy", 24, 20, 1, [](Image& on, int) {
        on.rect(1, 0, 20, 20, ink);
        on.rect(0, 1, 22, 18, ink);
        on.rect(1, 1, 20, 18, cream);
        on.rect(1, 1, 20, 1, white);
        // The cream tail lies up and left of the ink one, leaving an ink edge, and it opens the
        // bubble's border where the two join.
        on.polygon({{20, 15}, {24, 19}, {18, 20}}, ink);
        on.polygon({{19, 14}, {22, 18}, {17, 19}}, cream);
    });
    shelf.put("sTrashCan", 48, 48, 1, [](Image& on, int) {
        on.polygon({{9, 14}, {39, 14}, {36, 46}, {12, 46}}, steel);
        on.polygon({{9, 14}, {17, 14}, {18, 46}, {12, 46}}, mist);
        for (int x : {18, 24, 30}) on.rect(x, 18, 2, 24, slate);
        on.rect(6, 8, 36, 6, mist);
        on.rect(6, 8, 36, 2, chalk);
        on.rect(19, 4, 10, 4, steel);
        outline(on, ink);
    });
}
