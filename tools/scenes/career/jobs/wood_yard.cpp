// Cutting wood: a cabin under the mountains on an afternoon in autumn.

#include <cmath>

#include "../../props.h"
#include "../families.h"
#include "../kit/furniture.h"
#include "../kit/ironwork.h"
#include "../kit/lighting.h"
#include "../kit/outdoors.h"
#include "../training/backdrop.h"

namespace career {
using namespace pal;
using namespace backdrop;

// Tones run from dark at 0 to light at 4, and the drawing code picks its shadows and highlights by
// that index.
constexpr Tones autumn = {rust, amber, orange, gold, lemon};
constexpr Tones roughBark = {soot, bark, cocoa, clay, honey};

// ---- The place ----

static void logEnd(const Pen& pen, double radius, const Tones& t = tones::wood) {
    pen.oval(0, 0, radius, radius, bark);
    pen.oval(-0.3, -0.3, radius - 1, radius - 1, t[4]);
    pen.ring(0, 0, radius * 0.55, radius * 0.55, t[3]);
    pen.line({{0, 0}, {radius - 2, 1}}, t[2]);
}

// Pieces 0 to 3 are one splinter, larger and turned further each time: scale 0.7 and no turn for
// 0, scale 1.3 and 2.7 radians for 3. Piece 4 is half a log and piece 5 its mirror image.
static void debris(const Pen& pen, int piece) {
    constexpr int splinters = 4;
    if (piece < splinters) {
        const Pen chip = pen.at(0, 0, 0.7 + piece * 0.2).turned(piece * 0.9);
        chip.shape({{-6, 0}, {0, -2.5}, {6, -1}, {1, 2.5}}, sand);
        return chip.shape({{-6, 0}, {0, -2.5}, {6, -1}}, cream);
    }
    const Pen half = piece == splinters ? pen : pen.flipped();
    half.rect(-10, -10, 5, 21, leather);
    half.rect(-10, -10, 2, 21, walnut);
    half.shape({{-6, -11}, {0, -10}, {-1, -2}, {1, 3}, {0, 10}, {-6, 11}}, cream);
    half.line({{-4, -8}, {-3, 0}, {-4, 8}}, canvas);
    half.line({{-9, -10}, {-1, -10}}, sand);
}

// Built from the lower left corner on a grid 8 wide and 7 high. The soot behind shows through
// wherever the round ends leave a gap.
static void woodpile(const Pen& pen, int across, int rows) {
    Dice dice(3);
    pen.rect(0, -rows * 7, across * 8, rows * 7, soot);
    // Odd rows hold one log fewer and shift by 4, so they lie in the hollows of the row below:
    // with 8 across, the centres run 4 to 60, then 8 to 56. The top row is a tone darker than its
    // roll.
    for (int row = 0; row < rows; ++row)
        for (int i = 0; i < across - row % 2; ++i)
            logEnd(pen.at(4 + i * 8 + row % 2 * 4, -4 - row * 7), 4.25 + 0.55 * wander(i, row),
                   relit(tones::wood, -dice.below(2) - (row == rows - 1)));
}

// From the foot of its left corner.
static void cabin(const Pen& pen, int frame) {
    pen.relight({{-50, 0}, {90, 0}, {90, 16}, {-30, 12}}, -1);
    // The chimney goes up before the wall, so that the gable hides its foot. y % 2 is 0 or -1
    // here, which sets alternate courses one pixel to the left.
    for (int y = -126; y < -70; y += 5)
        for (int x : {44, 51}) pen.slab(x + y % 2, y, 7, 5, tones::steel);
    // Five puffs, one whole age apart. As frame nears frames, each puff comes to where the next
    // older one began, so the loop has no jump.
    for (double age = double(frame) / frames; age < 5; ++age)
        pen.oval(52 + age * age, -129 - age * 8, 3 + age * 1.5, 2.5 + age, chalk);
    // The logs are drawn at full width and clipped to the outline of the gable, which saves
    // working out where each one meets the slope.
    within(pen, {{-4, 0}, {-4, -62}, {56, -108}, {116, -62}, {116, 0}}, [](const Pen& wall) {
        for (int y = -108; y < 0; y += 7) {
            wall.limb({-4, y + 3.5, 3.8}, {120, y + 3.5, 3.8}, tones::leather);
            logEnd(wall.at(0, y + 3.5), 4, relit(tones::wood, -1));
        }
        wall.relight({{-4, -62}, {56, -108}, {116, -62}, {116, -48}, {56, -94}, {-4, -50}}, -1);
    });
    // Outside the clip, since the eaves have to reach 10 past the walls on both sides.
    pen.line({{-14, -55}, {56, -109}, {126, -55}}, oxblood, 7);
    pen.line({{-15, -57}, {56, -112}, {126, -58}}, red, 4);
    pen.line({{-15, -59}, {56, -114}}, coral);
    // The window is filled from back to front: lamplight, then the cat against it, then the
    // glazing bars across both.
    const Pen window = pen.at(30, -64);
    for (int x : {-11, 25}) window.slab(x, -2, 9, 26, stuff::baize);
    pictureFrame(window, 1, 1, 21, 20, stuff::linen);
    window.rect(1, 1, 21, 20, gold);
    window.oval(11, 12, 8, 8, lemon);
    sittingCat(window.at(8, 22, 0.8), soot);
    glazingBars(window.at(1, 1), 21, 20, {14, 7}, leather);
    hungGloves(pen.at(10, -58, 0.7), tones::red);
}

static void railFence(const Pen& pen, int length) {
    for (int y : {-15, -8}) pen.slab(0, y, length, 3, tones::leather);
    for (int x = 6; x < length; x += 31) pen.slab(x, -19, 4, 20, tones::leather);
}

// foliage() wants the image and a place on it, so each crown goes through pen.placed(). The four
// crowns use seed to seed + 3; seeds for two trees should lie at least 4 apart, or they share
// crowns.
static void birch(const Pen& pen, double girth, std::uint32_t seed) {
    birchTrunk(pen, girth, 130);
    for (const Point& crown : Points{{0, -150}, {-14, -128}, {16, -122}, {-6, -108}})
        foliage(pen.on, pen.placed(crown), 17, 9, autumn, seed++, 3);
}

// wear() and the tufts go by the colour already on the image, so the order of steps matters. For
// the same reason the ground comes before the fence, the cabin and the dog, which would otherwise
// catch specks meant for the path.
static void ground(Image& on, int top) {
    const Pen pen{on};
    skyBands(on, top, height, {moss, green, green, green, green, moss});
    for (int y = 268; y < 312; ++y) {  // the trodden path of the barrow
        // The left end is rounded: it lies at 62 in row 290 and at about 102 in row 268, before
        // the wobble.
        const double left = 62 + (y - 290) * (y - 290) / 12.0 + 9 * wander(y / 1.5, 4);
        for (int x = int(left); x < width; ++x)
            if (y > 274 + 5 * wander(x / 14.0, 2) && y < 305 + 5 * wander(x / 11.0, 3))
                on.set(x, y, leather);
    }
    for (int y = 281; y < 299; ++y) {  // sawdust round the block
        // The half width of an ellipse about row 289.5. Rows 281 to 298 stay within its 9.5, so
        // the root is of a positive number: about 19 at the ends and 42 in the middle.
        const double half = 42 * std::sqrt(1 - std::pow((y - 289.5) / 9.5, 2));
        pen.rect(120 - half + 7 * wander(y, 5), y, 2 * half, 1, sand);
    }
    pen.curve({{190, 293}, {260, 295}, {336, 291}}, walnut);
    // The second pass leaves sand on the path, and the third can then mark those specks as well as
    // the sawdust.
    wear(on, leather, walnut, 500, 1);
    wear(on, leather, sand, 400, 2);
    wear(on, sand, canvas, 1500, 3);
    Dice dice(8);
    // A third of the rolls are fallen leaves, which may lie anywhere on the ground. The rest
    // become grass only where the pixel is still green, so the path and the sawdust stay bare.
    // Tufts grow towards the viewer, from about 0.5 at the top to 1 at row 310.
    for (int n = 0; n < 330; ++n) {
        const int x = dice.below(width), y = dice.range(top + 6, height);
        if (n % 3 == 0)
            on.rect(x, y, 2, 1, dice.of(autumn));
        else if (on.at(x, y) == green)
            tuft(pen.at(x, y, (y - 200) / 110.0), n % 3 == 1 ? lime : moss);
    }
    // The block is shelved as a picture of its own, so its shadow has to be laid here.
    pen.relight({{100, 288}, {138, 284}, {166, 291}, {150, 295}, {112, 292}}, -1);
    for (int x : {84, 96, 148}) debris(pen.at(x, 292 + x % 7, 0.7), x % 4);
}

// Painted from the sky forwards. Between frames only the smoke, the snore and the near grass move.
static Image woodYard(int frame) {
    constexpr int meadow = 252;
    Image on(width, height);
    const Pen pen{on};
    skyBands(on, 0, 230, {blue, blue, azure, azure, azure, pal::sky, pal::sky, ice, cream});
    cumulus(pen.at(70, 70), 90, white, ice);
    cumulus(pen.at(250, 110), 70, white, ice);
    cumulus(pen.at(262, 166), 64, white, ice);
    constexpr Rock rock = {mist, steel, white, fog};
    for (const Point& summit : Points{{120, 182}, {232, 176}, {184, 166}})
        mountain(on, summit, meadow, 200 - summit.y + 4, rock);
    hills(on, 222, meadow, 7, slate, 3);
    firWood(on, -30, width + 30, 240, 22, navy, navy);
    on.rect(0, 238, width, 14, pine);
    firWood(on, -30, width + 30, meadow, 34, pine, pine);
    // The tall ones are the dark ground for the raised axe.
    for (const Point& top :
         Points{{50, 150}, {92, 164}, {8, 160}, {70, 136}, {204, 204}, {226, 192}})
        fir(pen.at(top.x, meadow + 3), meadow - top.y, pine, moss);
    ground(on, meadow);
    railFence(pen.at(-4, 260), 250);
    cabin(pen.at(258, 266), frame);
    woodpile(pen.at(270, 271), 8, 4);
    birch(pen.at(34, 266), 4, 20);
    birch(pen.at(18, 280), 8, 10);
    foliage(on, {10, 276}, 16, 8, tones::leaves, 5, 3);
    boulder(pen.at(52, 274), 8, tones::steel);
    sleepingDog(pen.at(190, 262, 0.7));
    // Rises 3 and drifts 1 to the right in each frame. frame / 2 is whole, so the letter keeps its
    // size for two frames and then grows.
    pen.at(182 + frame, 250 - frame * 3, 1 + frame / 2)
        .line({{0, 0}, {2, 0}, {0, 2}, {2, 2}}, fog);  // his snore
    // Blades stand 3 apart and x / 12 is whole, so about four neighbours sway together and the
    // next group is one frame ahead. The remainder by frames makes the movement repeat with the
    // loop.
    for (int x = -4; x < width; x += 3) {
        const double tall = 5 + 4 * wander(x / 20.0, 1) + 3 * wander(x, 2);
        pen.at(x, 322).shape(
            {{-3, 6}, {4 * wander(x, 3) + (x / 12 + frame) % frames / 2, -tall - 2}, {3, 6}},
            x % 2 ? pine : moss);
    }
    return on;
}

// ---- The things ----

static void barkFurrows(const Pen& pen, double half, double top, double bottom, Colour c) {
    Dice dice{std::uint32_t(half)};
    for (double x = 2 - half; x < half - 1; x += 3)
        for (double y = top + dice.below(4); y < bottom - 3; y += dice.range(7, 11))
            pen.rect(x + int(y) % 2, y, 1, std::min<double>(dice.range(3, 7), bottom - y), c);
}

// Drawn from the middle of its top. The top ovals come after the furrows and are slightly wider
// than the trunk, so they cover its upper rim; the last crack runs from the top over the edge.
static void block(const Pen& pen) {
    pen.tube(-17, 0, 34, 24, roughBark);
    for (double x : {-22.0, -7.0, 9.0, 21.0})
        pen.limb({x * 0.62, 15, 3.5}, {x, 25, 2}, relit(roughBark, x > 0 ? -1 : 0));
    barkFurrows(pen, 17, 5, 23, bark);
    pen.oval(0, 1, 17.5, 4.6, cocoa);
    pen.oval(0, 0.5, 16, 3.8, canvas);
    pen.ring(0, 0.5, 11, 2.6, sand);
    pen.line({{-4, 0}, {5, 0}}, leather);
    pen.line({{6, 2}, {10, 4}, {10, 9}}, bark);
}

// From the end of its haft, with the edge to the right.
static void fellingAxe(const Pen& pen) {
    pen.limb({0, -1, 2.2}, {1, -14, 1.6}, stuff::linen);
    pen.limb({1, -14, 1.6}, {0, -43, 1.9}, stuff::linen);
    pen.limb({0, -1, 2.4}, {0.6, -9, 2}, tones::red);
    const Pen head = pen.at(0, -38);
    head.shape({{-5, -4}, {3, -4}, {12, -7}, {13.5, 0}, {12, 8}, {4, 3}, {-5, 3}}, scarlet);
    head.shape({{-5, 1}, {4, 1}, {9, 4}, {9, 6}, {4, 3}, {-5, 3}}, red);
    head.line({{-4, -3}, {3, -3}}, coral);
    head.shape({{7, -5.4}, {12, -7}, {13.5, 0}, {12, 8}, {7.5, 5}, {8.5, 0}}, fog);
    head.shape({{10.5, -6.5}, {12, -7}, {13.5, 0}, {12, 8}, {10.5, 7}, {11.5, 0}}, white);
}

// The way that the axe's head has come, from the end of the haft.
static void axeStreak(Image& on, int) {
    const Pen pen{on, {0, 52}};
    Points blur = arc(0, 0, 46, 50, -85, 8);
    for (const Point& p : arc(0, 0, 33, 48, 8, -85)) blur.push_back(p);
    pen.shape(blur, {white, 150});
    pen.line(arc(0, 0, 46, 50, -60, 8), white);
}

// Oak, birch and larch.
static void upendedLog(const Pen& pen, int kind) {
    constexpr Tones barks[] = {tones::wood, stuff::paper, {bark, rust, amber, orange, gold}};
    const Tones& t = barks[kind];
    pen.oval(0, 11, 9, 2, t[1]);
    pen.tube(-9, -10, 18, 21, t);
    // Birch gets dashes across instead of furrows. They are 4 wide on even rows and 6 on odd ones,
    // but 2 on row -5, where y % 2 is -1.
    if (kind == 1)
        for (int y = -5; y < 11; y += 3)
            pen.rect(-4 + 5 * wander(y, 6), y, 4 + y % 2 * 2, 1, slate);
    else
        barkFurrows(pen, 9, -6, 11, t[1]);
    pen.oval(2, 3, 2, 2.6, t[0]);
    pen.oval(0, -10, 9, 3, sand);
    pen.oval(0, -10.4, 8, 2.4, cream);
    pen.oval(0, -10.4, 3, 1, canvas);
}

// logs may be 0 to 5, the length of load: three in the lower row, then two in the hollows. They
// are drawn first, so that the tray hides their lower parts.
static void wheelbarrow(const Pen& pen, int logs) {
    constexpr Point load[] = {{-8, -27}, {4, -27}, {16, -27}, {-2, -33}, {10, -33}};
    for (int i = 0; i < logs; ++i) logEnd(pen.at(load[i].x, load[i].y), 6);
    pen.line({{-10, -14}, {-13, -2}, {-9, -2}, {0, -11}}, steel, 2);
    pen.limb({-29, -20, 1.5}, {20, -8, 1.5}, tones::wood);
    pen.limb({-29, -20, 2}, {-24, -19, 2}, tones::red);
    pen.oval(20, -8, 7.4, 7.4, night);
    pen.ball(20, -8, 4.6, 4.6, tones::chalk);
    pen.rect(19, -9, 2, 2, slate);
    pen.shape({{-17, -23}, {26, -23}, {13, -11}, {-12, -13}}, blue);
    pen.shape({{-17, -23}, {26, -23}, {19, -17}, {-15, -17}}, azure);
    pen.slab(-19, -24, 47, 3, relit(tones::blue, 1));
    pen.rect(-8, -18, 4, 2, rust);
}

// The frame counts follow the drawing functions: six pieces of debris are four splinters and two
// halves, and six barrows hold 0 to 5 logs. Each outlined() picture has the size given to its
// put().
void drawWoodYard(const Shelf& shelf) {
    constexpr double lean = 0.35;  // so that the haft rises from the block when the axe is stuck
    putLoop(shelf, "woodYard", woodYard);
    shelf.put("sWoodBlock", outlined(48, 32, {24, 4}, soot, block));
    shelf.put("sAxe", outlined(48, 80, {8, 50}, soot,
                               [](const Pen& pen) { fellingAxe(pen.turned(lean)); }));
    shelf.put("sAxeStreak", 48, 60, 1, axeStreak);
    shelf.put("sLog", 20, 28, 3, [](Image& on, int kind) {
        on = outlined(20, 28, {10, 14}, soot, [&](const Pen& pen) { upendedLog(pen, kind); });
    });
    shelf.put("sWoodDebris", 24, 24, 6, [](Image& on, int piece) {
        on = outlined(24, 24, {12, 12}, umber, [&](const Pen& pen) { debris(pen, piece); });
    });
    shelf.put("sWheelbarrow", 64, 40, 6, [](Image& on, int logs) {
        on = outlined(64, 40, {32, 40}, night, [&](const Pen& pen) { wheelbarrow(pen, logs); });
    });
}

}  // namespace career
