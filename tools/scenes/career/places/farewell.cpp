// The old television set on which a career ends. The table of pictures says where its words stand.

#include "../../dice.h"
#include "../families.h"
#include "../kit/furniture.h"

#include "../kit/lighting.h"

namespace career {
using namespace pal;

// The glass, grown by `out` on all sides. The corner radius grows with it, so the rings round the
// screen keep an even width: 0 gives 310 by 200 with a radius of 12, and 6 gives 322 by 212 with
// 18. A negative value shrinks it and must stay above -12.
static Points tube(double out) {
    return roundedBox(48 - out, 13 - out, 310 + 2 * out, 200 + 2 * out, 12 + out);
}

static void dial(const Pen& pen, double turn) {
    // 0.5236 is a twelfth of a full turn in radians, so the marks stand like the hours on a clock.
    for (int mark = 0; mark < 12; ++mark)
        pen.turned(mark * 0.5236).line({{0, -12.4}, {0, -12}}, cream);
    pen.oval(1, 1.5, 10, 10, ink);
    pen.ball(0, 0, 9.6, 9.6, tones::steel);
    pen.turned(turn).line({{0, -8}, {0, 8}}, night, 3);
    // Colours one end of the bar only, which shows where the dial points: 0.6 is about 34 degrees
    // with the clock.
    pen.turned(turn).line({{0, -8}, {0, -5}}, coral);
}

static void cabinet(Image& on) {
    const Pen pen{on};
    Dice dice(4);
    // Strips may start up to 20 pixels left of the picture, so the grain doesn't begin in a line
    // at the edge. Two in three are cocoa.
    for (int grain = 0; grain < 420; ++grain)
        pen.rect(dice.range(-20, 400), dice.below(225), dice.range(8, 40), 1,
                 grain % 3 ? cocoa : umber);
    pen.rect(0, 0, 400, 2, leather);
    pen.rect(0, 222, 400, 3, soot);
    // The bevel is turned round, dark above and on the left and lighter below and on the right, so
    // the panel looks sunk.
    pen.slab(6, 12, 30, 201, {ink, leather, soot, ink, ink});  // the loudspeaker
    for (int y = 15; y < 210; y += 4) pen.rect(8, y, 26, 2, leather), pen.rect(8, y, 26, 1, sand);
    pen.ball(21, 112, 8, 8, stuff::gilt);
    pen.star(21, 112, 6, rust);
    pen.slab(367, 12, 30, 201, tones::iron);
    dial(pen.at(382, 34), 0.6);
    dial(pen.at(382, 66), -1.1);
    for (int key = 0; key < 4; ++key)
        pen.slab(373, 88 + key * 9, 18, 6, key == 1 ? tones::brass : tones::steel);
    for (int y = 132; y < 192; y += 3) pen.rect(372, y, 20, 1, ink);
    pen.ball(382, 202, 3, 3, relit(tones::red, 1));
    // The largest first, each covering the middle of the one before: what stays is a ring of 1
    // pixel in soot, 1 in canvas, 2 in leather and 2 in ink. `televisionSet` fills the hole with
    // the screen.
    pen.shape(tube(6), soot);
    pen.shape(tube(5), canvas);
    pen.shape(tube(4), leather);
    pen.shape(tube(2), ink);
}

static Image televisionSet() {
    Image on(400, 225, walnut);
    cabinet(on);
    within(Pen{on}, tube(0), [](const Pen& screen) {
        screen.rect(0, 0, 400, 225, night);
        screen.shape(tube(-3), abyss);
        // The beam widens from 12 to 48 and ends on the oval's middle row, from 49 to 97, exactly
        // as wide as the oval. Change them together, with the stool and the gloves that share this
        // middle.
        screen.shape({{66, 10}, {78, 10}, {97, 150}, {49, 150}}, navy);
        screen.oval(73, 150, 24, 5, blue);
        stool(screen.at(73, 151, 1.2), tones::wood);
        towel(screen.at(77, 125), 12, scarlet);
        screen.rect(72, 10, 1, 40, canvas);
        hungGloves(screen.at(72.5, 48, 1.6), tones::red);
        // Last, because the reflection lies on the glass in front of everything shown.
        screen.line(arc(64, 29, 11, 11, 180, 270), steel);  // the lamp in the glass
    });
    return on.enlarged(2);
}

static void framesOfTheWords(Image& on, int) {
    const Pen pen{on};
    pen.rect(196, 64, 494, 2, gold);
    pen.rect(504, 91, 186, 1, azure);
    pen.rect(493, 70, 1, 280, navy);
    constexpr Colour bars[] = {chalk, gold, pal::sky, green, magenta, red, blue};
    // Seven bars of 41 end at 483, ten pixels before the upright rule.
    for (int i = 0; i < 7; ++i) pen.rect(196 + i * 41, 354, 41, 4, bars[i]);
}

static Image photoBackdrop() {
    Image on(100, 120);
    const Pen pen{on};
    skyBands(on, 0, 120, {ink, night, night, abyss});
    // Steps of 9 make the rows even and odd by turns. Odd rows are shifted by half a place and are
    // ink instead of night, and `x % 3` moves heads up to 2 pixels down, so the crowd doesn't look
    // like a grid.
    for (int y = 44; y < 116; y += 9)
        for (int x = y % 2 * 4; x < 104; x += 8) {
            const Colour c = y % 2 ? ink : night;
            pen.oval(x, y + x % 3, 2, 2.4, c);
            pen.shape(arch(x - 3.5, y + 2 + x % 3, 7, 7), c);
        }
    // The three beams end on the same stretch of floor, 12 to 88. Each lamp is painted after its
    // beam, to cover where it starts.
    for (int x : {14, 50, 86}) {
        haze(on, {{x - 2, 8}, {x + 2, 8}, {88, 120}, {12, 120}}, azure, 0.2);
        pen.oval(x, 8, 4, 2.4, lemon);
    }
    for (int y : {78, 90, 102}) pen.curve({{0, y}, {50, y + 3}, {100, y}}, y == 90 ? fog : red, 2);
    Dice dice(8);
    for (int bit = 0; bit < 46; ++bit)
        pen.rect(dice.below(100), dice.below(96), 1 + bit % 2, 2 - bit % 2,
                 bit % 3 ? lemon : white);
    return on.enlarged(2);
}

static void photoFrame(Image& on, int) {
    constexpr Colour moulding[] = {ink, lemon, gold, gold, amber, orange, ink};
    // Seven frames of one pixel, each inside the last. The dark outer and inner ones set the gold
    // off from wall and photo.
    for (int in = 0; in < 7; ++in) on.frame(in, in, 200 - 2 * in, 240 - 2 * in, moulding[in]);
    const Pen plaque{on, {100, 228}};  // hides where the figure ends
    plaque.rect(-94, -12, 188, 18, ink);
    plaque.slab(-93, -11, 186, 17, stuff::wine);
    for (int i = -2; i <= 2; ++i) plaque.star(i * 20, -2, 7 - std::abs(i), gold);
    // After the moulding, to cover the corners where its lines meet. The ink is a pixel larger all
    // round than the block on it.
    for (int x : {0, 188})
        for (int y : {0, 228})
            on.rect(x, y, 12, 12, ink), Pen{on}.slab(x + 1, y + 1, 10, 10, stuff::gilt);
}

void drawFarewell(const Shelf& shelf) {
    shelf.put("sRetirementTV", televisionSet());
    shelf.put("sRetirementMainText", 800, 450, 1, framesOfTheWords);
    shelf.put("sRetirementPhotoBG", photoBackdrop());
    shelf.put("sRetirementPhotoBox", 200, 240, 1, photoFrame);
}

}  // namespace career
