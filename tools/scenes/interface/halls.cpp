// Two quiet rooms: the hall of fame, and the archive where fights lie on tape.

#include <algorithm>
#include <cmath>

#include "../career/kit/furniture.h"
#include "../career/kit/lighting.h"
#include "../families.h"
#include "../portraits/character.h"
#include "../props.h"
#include "../story/wash.h"

using namespace career;
using namespace pal;

// ---- The hall of fame. The list hangs on the board, the record stands on the plinth. ----

// Gilt, with corners that keep their size.
static Image giltFrame() {
    Image on(120, 160);
    // Each ring is inset by `in` on all four sides, so its size shrinks by twice that. The
    // sixteenth starts at 15, 15 and measures 90 by 130; what lies within it stays empty, for a
    // picture to show through.
    const auto ring = [&](int in, Colour c) { on.frame(in, in, 120 - 2 * in, 160 - 2 * in, c); };
    constexpr Colour profile[] = {ink,  rust, amber, gold, lemon,  gold,  orange, amber,
                                  rust, rust, amber, gold, orange, amber, rust,   ink};
    for (int i = 0; i < 16; ++i) ring(i, profile[i]);
    // The lower and right side of each ring go a quarter of the way to ink. Both loops reach the
    // corner where these sides meet, so that pixel is darkened twice.
    for (int i = 0; i < 16; ++i) {  // lit from above and from the left
        for (int x = i; x < 120 - i; ++x)
            on.set(x, 159 - i, snapped(mixed(on.at(x, 159 - i), ink, 0.25)));
        for (int y = i; y < 160 - i; ++y)
            on.set(119 - i, y, snapped(mixed(on.at(119 - i, y), ink, 0.25)));
    }
    for (int x : {0, 1})
        for (int y : {0, 1}) {
            // Each centre lies 8 pixels in from its two edges (119 - 111 and 159 - 151 are 8 too),
            // so a boss covers the sixteen rings where they meet.
            const double cx = x ? 111 : 8, cy = y ? 151 : 8;
            ball(on, {cx, cy}, 8.5, 8.5, tones::brass);
            star(on, cx, cy + 0.5, 5.5, 1, maroon);
        }
    return on;
}

// Ten places, each as large as a name plate and hidden by it. The board is dark and cool, so that
// the warm plates stand out.
static void honoursBoard(const Pen& pen) {
    pen.slab(-5, -13, 98, 177, stuff::darkWood);
    pen.slab(-2, -1, 93, 162, {soot, ink, night, ink, ink});
    // Places are 14 high and 16 apart, so the tenth ends at 9 * 16 + 14 = 158, within the dark
    // slab that ends at 161. Whoever changes the pitch must change both slabs as well.
    for (int place = 0; place < 10; ++place) {
        const Pen hollow = pen.at(0, place * 16);
        hollow.rect(0, 0, 86, 14, ink);
        hollow.rect(0, 13, 86, 1, dusk);
        for (int x : {4, 81}) hollow.rect(x, 7, 1, 1, slate);
    }
}

// What a portrait is painted on.
static Image oilGround() {
    constexpr int strokes = 400;
    Image on(80, 120, night);
    Dice dice(6);
    for (int stroke = 0; stroke < strokes; ++stroke) {  // from the corners to the middle
        // `out` sinks from 1 to almost 0, so later strokes lie nearer the middle and cover the
        // inner ends of earlier ones. The dark colour gives way to navy once `out` is down to
        // 0.55, after about 180 strokes.
        const double out = 1 - stroke / double(strokes), angle = dice.real(0, 6.283);
        const Pen brush{on, {38 + std::cos(angle) * out * 60, 50 + std::sin(angle) * out * 90}};
        brush.turned(-0.8).oval(0, 0, 8, 2.5, out > 0.55 ? abyss : navy);
    }
    return on;
}

// The origin is the middle of the foot: heights are negative, and the top is at -22. The block and
// its two ledges share one set of tones; the lit shape widens downwards like the cone of a lamp.
static void plinth(const Pen& pen) {
    constexpr Tones marble = {night, dusk, slate, steel, mist};
    pen.shadow(4, 0, 62, 5);
    pen.slab(-48, -18, 96, 18, marble);
    pen.slab(-52, -22, 104, 5, marble);
    pen.slab(-52, -4, 104, 4, marble);
    pen.relight({{-34, -22}, {34, -22}, {42, 0}, {-42, 0}}, 1);  // the lamp over it
    pen.star(0, -10.5, 6, mist);
}

// A champion from the days before gloves, in marble.
static void bust(Image& on) {
    // clang-format off
    const Character champion = {
        .skull = "long", .hair = "parted", .beard = "walrus", .hairColour = dyed::grey,
        .breadth = 1.1, .clothes = "tee", .sleeves = "", .cloth = dyed::silver,
        .trim = dyed::silver};
    const Points cut = rounded({{180, 60}, {276, 60}, {276, 140}, {240, 150},
                                {236, 164}, {220, 164}, {216, 150}, {180, 140}}),
                 underside = {{180, 133}, {214, 144}, {220, 160}, {236, 160},
                              {242, 144}, {276, 133}, {276, 160}, {180, 160}};
    // clang-format on
    Image stone(on.width, on.height);
    // The bust has a layer of its own, so that the wash turns skin, clothes and base into one
    // stone without touching the wall already painted on `on`.
    const Pen pen{stone};
    within(pen, cut, [&](const Pen& chest) {
        drawCharacter(chest.on, {227, 99}, 44, champion,
                      {.mood = {"stern", "heavy", "shut"},
                       .turn = 0.6,
                       .left = {.hand = ""},
                       .right = {.hand = ""}});
        chest.relight(underside, -1);
    });
    // The base comes after the clipped chest and hides its lower end: the cut reaches down to 164,
    // the base begins at 160.
    pen.slab(212, 160, 32, 5, stuff::enamel);
    wash(stone, "12334567");
    castOn(on, stone);
}

// She has hung them all, and reads their names from the shade.
static void keeperOfTheHall(Image& on) {
    // clang-format off
    const Character keeper = {
        .skin = skin::olive, .skull = "oval", .nose = "fine", .madeUp = true, .marks = {"wrinkles"},
        .hair = "bun", .hairColour = dyed::grey, .glasses = "round", .breadth = 0.9, .stoop = 3,
        .clothes = "cardigan", .cloth = dyed::brown, .shirt = dyed::grey};
    // clang-format on
    Image shade(on.width, on.height);
    // The skirt goes first, so that the figure drawn next lies over its waist.
    Pen{shade}.cushion({{18, 150}, {54, 150}, {60, 240}, {12, 240}}, dyed::black);  // her skirt
    drawCharacter(shade, {38, 70}, 34, keeper,
                  {.mood = {"level", "smiling", "smile"}, .turn = 0.8, .tilt = -3, .gaze = 1});
    // Darkened on her own layer, before she is laid on the wall; done on `on`, this would darken
    // the whole room.
    shade.change([](int, int, Colour c) { return relit(c, -2); });
    on.draw(shade, 0, 0);
}

// Painted from back to front. The light is applied once wall and floor are complete but before
// anything stands or hangs there, so board, gloves, bust and keeper keep the colours they are
// drawn in.
static Image wallOfFame() {
    constexpr int floorY = 178;
    // A reach of 320 is more than the picture's height, so those two cones run down to the floor.
    // The one of 44 starts at 1 and ends near 45, above the keeper, whose head is placed at 70.
    constexpr struct {
        int x, reach;
    } lamps[] = {{39, 44}, {228, 320}, {339, 320}};  // over title, record and portrait
    Image on(400, 225, maroon);
    const Pen pen{on};
    panelling(on, 146, floorY, stuff::darkWood);
    floorBoards(on, floorY, stuff::darkWood);
    skirting(on, floorY, stuff::darkWood);
    Lighting light(on, -1);
    for (const auto& [x, reach] : lamps) light.cone({x, 1}, 0.3, reach, 1.5);
    light.apply();
    for (const auto& [x, reach] : lamps) {
        pen.rect(x - 16, 0, 33, 4, ink);
        pen.rect(x - 16, 0, 33, 1, gold);
        pen.rect(x - 13, 4, 27, 2, lemon);
    }
    honoursBoard(pen.at(83, 14));
    withShadow(on, [](const Pen& wall) { hungGloves(wall.at(339, 29, 2), relit(tones::wood, 1)); });
    bust(on);
    // After the bust: its base ends at 165 and the plinth's top is at 186 - 22 = 164, so the
    // plinth covers the last row and no gap can show.
    plinth(pen.at(228, 186));
    keeperOfTheHall(on);
    return on;
}

static void laurels(Image& on, int) {
    for (int side : {-1, 1})
        for (int k = 0; k < 11; ++k) {
            // Both branches follow an arc, mirrored by `side`. The first leaves grow 39 pixels
            // from the middle at a height of about 80; from there the branch swings outwards and
            // up.
            const double a = 0.3 + k * 0.13, x = 110 + side * (16 + std::sin(a) * 78),
                         y = 84 - (1 - std::cos(a)) * 98;
            for (int leaf : {-1, 1}) {
                // The direction of the branch at this point, turned 0.7 to either side, gives a
                // pair of leaves 12 long.
                const double turn = a + leaf * 0.7, dx = side * std::cos(turn) * 12,
                             dy = -std::sin(turn) * 12;
                // A leaf is a rhombus: root, tip, and two corners at half its length, set off at
                // right angles by 0.26 of it, so about 6 wide.
                on.polygon({{x, y},
                            {x + dx * 0.5 - dy * 0.26, y + dy * 0.5 + dx * 0.26},
                            {x + dx, y + dy},
                            {x + dx * 0.5 + dy * 0.26, y + dy * 0.5 - dx * 0.26}},
                           leaf > 0 ? gold : amber);
                on.line(x, y, x + dx, y + dy, leaf > 0 ? lemon : orange);
            }
        }
    // Once, at the end, so that the line runs round the whole wreath and not between overlapping
    // leaves.
    outline(on, ink);
}

static Image plate(int width, int height, const Tones& t) {
    Image on(width, height, t[2]);
    // The dark lower part shrinks as plates grow: 14 rows of 28, 12 of 48, but only 4 of 150.
    // `height` must not be 0.
    const int shade = std::min(height / 2, 600 / height);  // what is engraved stays readable
    on.rect(0, 0, width, height - shade, t[3]);
    on.frame(0, 0, width, height, ink);
    on.frame(1, 1, width - 2, height - 2, t[1]);
    on.rect(1, 1, width - 2, 1, t[4]);
    on.rect(1, 1, 1, height - 2, t[4]);
    for (int x : {4, width - 6})
        for (int y : {4, height - 6}) {
            on.rect(x, y, 2, 2, t[0]);
            on.set(x, y, t[4]);
        }
    return on;
}

// ---- The archive of tapes ----

static Image archive() {
    Image on(400, 225, soot);
    Dice dice(4);
    for (int row = 0; row < 4; ++row) {  // shelves full of boxes
        const int y = 10 + row * 42;
        // The step depends on the box just drawn, so it stands at the end of the body. About one
        // box in eight is followed by a wider gap.
        for (int x = 4; x < 236;) {
            const int w = dice.range(6, 11), h = dice.range(25, 33);
            // Each roll happens only if the one before failed: 30% red, 21% blue, and the rest
            // shared evenly by leather and steel.
            const Tones& t = dice.chance(0.3)   ? tones::red
                             : dice.chance(0.3) ? tones::blue
                             : dice.chance(0.5) ? tones::leather
                                                : tones::steel;
            // Boxes differ in height but all stand on the board at y + 36. The label starts 8
            // below the top of its box, and even the lowest box, 25 high, has room for it.
            on.rect(x, y + 36 - h, w, h, t[2]);
            on.rect(x, y + 36 - h, 2, h, t[3]);
            on.rect(x + 2, y + 40 - h + 4, w - 3, 7, cream);
            x += w + (dice.chance(0.12) ? 9 : 1);
        }
        on.rect(0, y + 36, 240, 4, walnut);
        on.rect(0, y + 36, 240, 1, sand);
        on.rect(0, y + 40, 240, 3, ink);
    }
    planks(on, 0, 186, 400, 39, 6, {soot, umber, walnut, leather, sand}, 7);
    // Before the set is drawn: its glow falls on shelves and floor from behind it, and the set
    // itself keeps its plain colours.
    shine(on, 0.5, {{{330, 60}, 170, 170, hex(0xFFE8C0), 0.7}}, 5);
    // The set, its light screen, and the machine below it.
    on.rect(252, 18, 140, 104, ink);
    on.rect(254, 20, 136, 100, walnut);
    on.rect(254, 20, 136, 2, sand);
    on.rect(260, 26, 110, 86, ink);
    for (int y = 28; y < 110; ++y) on.rect(262, y, 106, 1, y % 2 ? ice : chalk);
    for (int k = 0; k < 3; ++k) on.ellipse(380, 40 + k * 18, 5, 5, k == 2 ? scarlet : mist);
    on.rect(244, 122, 156, 6, leather);
    on.rect(244, 122, 156, 1, canvas);
    on.rect(252, 128, 6, 60, umber);
    on.rect(386, 128, 6, 60, umber);
    return on;
}

static void reels(Image& on, int frame) {
    on.rect(0, 0, 80, 48, ink);
    on.rect(1, 1, 78, 46, steel);
    on.rect(1, 1, 78, 2, fog);
    on.rect(1, 38, 78, 9, slate);
    for (int side : {0, 1}) {
        const double x = side ? 59 : 21, y = 19, r = side ? 11 : 15;
        on.ellipse(x, y, 17, 17, ink);
        on.ellipse(x, y, r, r, umber);  // tape
        on.ellipse(x, y, 5, 5, fog);
        for (int k = 0; k < 3; ++k) {
            // Eight frames of 0.2618 make 2.0944, a third of a turn, which is also the distance
            // between spokes. So the ninth picture would equal the first, and the reels turn
            // without a jump.
            const double a = frame * 0.2618 + k * 2.0944;
            on.line(x + std::cos(a) * 5, y + std::sin(a) * 5, x + std::cos(a) * 16,
                    y + std::sin(a) * 16, chalk, 2);
        }
        on.ellipse(x, y, 2, 2, ink);
    }
    on.line(21, 34, 34, 41, umber);
    on.line(59, 30, 46, 41, umber);
    on.rect(34, 38, 13, 6, ink);
    on.rect(6, 41, 4, 3, scarlet);
    for (int k = 0; k < 4; ++k)
        on.rect(56 + k * 5, 44 - (frame + k * 3) % 5, 3, 1 + (frame + k * 3) % 5, lime);
}

void drawHalls(const Shelf& shelf) {
    constexpr Tones old = {umber, walnut, leather, sand, cream};  // brass that nobody polishes
    shelf.put("sHallWall", wallOfFame().enlarged(2));
    shelf.put("sHallFrame", giltFrame().enlarged(2));
    shelf.put("sHallOilGround", oilGround().enlarged(2));
    shelf.put("sHallLaurels", 220, 90, 1, laurels);
    shelf.put("sHallStar", 24, 24, 1, [](Image& on, int) {
        star(on, 12, 13, 10, 1, gold);
        star(on, 11.5, 12.5, 5, 1, lemon);
        outline(on, ink);
    });
    // Plates are drawn at their final size, unlike the doubled wall.
    shelf.put("sHallTitlePlate", plate(200, 48, old));
    shelf.put("sHallRecordPlate", plate(200, 150, old));
    // Twice the 86 by 14 of a place on the board, so that it covers one exactly; the two sizes
    // must change together.
    shelf.put("sHallPlate", plate(172, 28, old));
    shelf.put("sTapeLibrary", archive().enlarged(2));
    // Drawn small and doubled one by one, then handed over together in the order of their frames.
    std::vector<Image> turning;
    for (int i = 0; i < 8; ++i) {
        Image one(80, 48);
        reels(one, i);
        turning.push_back(one.enlarged(2));
    }
    shelf.put("sTapeReels", turning);
}
