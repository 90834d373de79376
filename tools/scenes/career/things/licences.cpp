// The three licences: badge, card, and the card being stamped.

#include <algorithm>

#include "../../dice.h"
#include "../families.h"
#include "../kit/goods.h"
#include "../kit/lighting.h"

namespace career {
using namespace pal;

// Draws the licences from a table of prints, where the number of the Licence picks the row, so the
// rows must stand in that enum's order. The badge and the photo are parts of the card, and the
// card in turn is laid down at 0.8 of its size in each frame of the stamping. There the frame
// number alone decides where things are; nothing is carried over from the frame before. The banned
// mark stands apart and uses no print.
struct Print {
    Tones band, metal;
    Colour paper, watermark;
};
// In the colours of the three leagues' banners.
constexpr Print prints[] = {{tones::blue, stuff::enamel, white, ice},
                            {tones::red, stuff::gilt, white, cream},
                            {tones::leather, tones::steel, cream, canvas}};

static void badge(const Pen& pen, Licence which) {
    const Print& print = prints[int(which)];
    const Points shield = {{-13, -14}, {-13, -14}, {13, -14}, {13, -14},
                           {14, 6},    {0, 15},    {0, 15},   {-14, 6}};
    pen.cushion(shield, print.metal, 2);
    // The same outline at 0.8 leaves a rim of the metal showing round the colour.
    pen.at(0, -0.3, 0.8).shape(rounded(shield), print.band[1]);
    switch (which) {
        case Licence::amateur: glove(pen.at(0.5, -1, 1.15), stuff::paper); break;
        case Licence::professional: pen.star(0, -1, 10, gold), pen.star(0, -1, 5, lemon); break;
        case Licence::bareKnuckle: fist(pen.at(0, -2, 0.45), tones::fairSkin); break;
    }
}

static void passportPhoto(const Pen& pen, const Print& print) {
    pen.rect(-2, -2, 72, 80, print.band[1]);
    within(pen, box(0, 0, 68, 76), [&](const Pen& photo) {
        constexpr Tones shade = {night, night, dusk, slate, steel};
        photo.rect(0, 0, 68, 76, fog);
        for (int y = 8; y < 76; y += 10) photo.rect(0, y, 68, 1, mist);
        photo.limb({12, 68, 14}, {56, 68, 14}, shade);
        photo.limb({34, 40, 9}, {34, 58, 11}, shade);
        photo.limb({34, 24, 14}, {34, 33, 12}, shade);
        // Moving to 34, the middle of the photo, before flipping puts the gloves at 51 and 17.
        for (const Pen& side : {photo.at(34, 0), photo.at(34, 0).flipped()})
            glove(side.at(17, 62, 2.3).turned(-0.2), print.band);
    });
}

void licenceCard(const Pen& pen, Licence which) {
    const Print& print = prints[int(which)];
    pen.shape(roundedBox(0, 0, 240, 150, 10), ink);
    within(pen, roundedBox(1, 1, 238, 148, 9), [&](const Pen& card) {
        card.rect(0, 0, 240, 150, print.paper);
        // The outer rings reach past the card, up to 196 + 64 = 260, and rely on within() to cut
        // them off.
        for (int r = 22; r < 70; r += 7) card.ring(196, 100, r, r, print.watermark);
        card.rect(0, 0, 240, 38, print.band[2]);
        // The last stripe starts at 246, beyond the edge, but leans back to 232 at its foot and so
        // fills the corner.
        for (int x = 150; x < 260; x += 16)
            card.shape({{x, 0}, {x + 8, 0}, {x - 6, 38}, {x - 14, 38}}, print.band[1]);
        card.rect(0, 36, 240, 3, print.metal[2]);
        card.rect(0, 140, 240, 10, print.band[1]);
    });
    badge(pen.at(26, 19), which);
    for (int i = 0; i < 3; ++i)
        pen.star(62 + i * 24, 19, 9,
                 i < (which == Licence::professional ? 3 : 1) ? print.metal[3] : print.band[1]);
    passportPhoto(pen.at(13, 50), print);
    Dice dice(7);
    // Steps of at least 3 and bars of at most 2 leave a gap after each bar.
    for (int x = 92; x < 150; x += dice.range(3, 4)) pen.rect(x, 120, dice.range(1, 2), 14, night);
    const Points signature = {{164, 131}, {172, 114}, {168, 136}, {180, 121},
                              {183, 133}, {191, 123}, {196, 132}, {224, 123}};
    pen.curve(signature, navy);
    pen.rect(160, 134, 68, 1, mist);
    if (which != Licence::bareKnuckle) return;
    for (const Disc& drop : {Disc{222, 46, 3.6}, {229, 52, 1.6}, {215, 43, 1.6}})
        pen.oval(drop.x, drop.y, drop.r, drop.r, red);
    pen.at(10, 50).turned(-0.7).rect(-12, -3, 26, 8, canvas);  // the photo is only taped on
}

static void bannedStamp(Image& on, int) {
    const Pen pen = Pen{on, {120, 75}}.turned(-0.2);
    pen.ring(0, 0, 62, 62, scarlet, 11);
    pen.turned(-0.6).rect(-56, -6, 112, 12, scarlet);
    // The rows are 8 high and lie evenly about 0, so the half turn brings them out level on the
    // other side of the ring.
    for (const Pen& side : {pen, pen.turned(fullTurn / 2)})
        for (int y : {-16, -4, 8}) side.rect(68, y, 42, 8, scarlet);
    Dice dice(2);
    // Has to come last, as it empties pixels of the finished mark, in runs of one to three.
    for (int gap = 0; gap < 900; ++gap) {  // where the rubber ran dry
        const int x = dice.below(240), y = dice.below(150);
        for (int i = dice.below(3); i >= 0; --i) on.set(x + i, y, {});
    }
}

static void rubberStamp(const Pen& pen) {  // from the middle of its face
    pen.rect(-24, -4, 48, 4, maroon);
    pen.slab(-27, -15, 54, 11, tones::wood);
    pen.limb({0, -20, 6}, {0, -40, 4.6}, tones::leather);
    pen.tube(-9, -20, 18, 5, stuff::gilt);
    pen.ball(0, -48, 13, 11, tones::leather);
}

// The card slides in, the stamp comes down on it, and the seal gleams.
static void stamping(Image& on, int frame, Licence which) {
    constexpr int arrived = 6, struck = 12, lifted = 15;
    const double toGo = std::max(0, arrived - frame);
    // The distance shrinks with the square, so the card comes in fast and settles gently: 108
    // below its place at frame 0, 27 at frame 3, none from frame 6. The blow pushes it down 3 for
    // a single frame.
    const Pen pen{on, {14, 10 + toGo * toGo * 3 + (frame == struck ? 3 : 0)}};
    licenceCard(pen.at(0, 0, 0.8), which);
    for (int line = 0; line < 3; ++line)
        pen.rect(74, 45 + line * 13, 56 - line * 11, 4, line ? mist : slate);
    const Pen seal = pen.at(158, 68);
    if (frame > lifted)
        rosette(seal.at(0, 0, 1.5), which == Licence::professional ? stuff::gilt : tones::red,
                prints[int(which)].band);
    if (frame > lifted) {
        const double out = 22 + (frame - lifted) * 1.6;
        // The sparkles stand a fifth of a turn apart; turning back by the same angle keeps them
        // upright.
        for (int i = 0; i < 5; ++i)
            sparkle(
                seal.turned(i * 1.257 + 0.5).at(0, -out, i % 2 ? 0.7 : 1).turned(-i * 1.257 - 0.5),
                gold);
    }
    // Zero from frame 12 to 15, while the stamp rests on the card. Before that it comes down by
    // squares, 108 above at frame 6 and 3 above at 11. Afterwards it goes up the same way with a
    // start of 14, which uncovers the rosette first drawn at frame 16.
    const double away = frame < struck ? struck - frame : std::max(0, frame - lifted);
    if (frame >= arrived) rubberStamp(seal.at(0, 12 - away * away * 3 - (frame > lifted ? 14 : 0)));
}

void drawLicences(const Shelf& shelf) {
    shelf.put("sLicenseIcons", 32, 32, 3, [](Image& on, int which) {
        on = icon(32, 32, [&](const Pen& pen) { badge(pen, Licence(which)); });
    });
    shelf.put("Licenses_Blank", 240, 150, 3,
              [](Image& on, int which) { licenceCard(Pen{on}, Licence(which)); });
    shelf.put("sBanned", 240, 150, 1, bannedStamp);
    shelf.put("sLicensePurchasePro", 220, 140, 24,
              [](Image& on, int frame) { stamping(on, frame, Licence::professional); });
    shelf.put("sLicensePurchaseBK", 220, 140, 24,
              [](Image& on, int frame) { stamping(on, frame, Licence::bareKnuckle); });
}

}  // namespace career
