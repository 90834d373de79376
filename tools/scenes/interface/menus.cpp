// Backdrops of the menus. They are drawn at half of the panels' density, so that they stay behind
// them: one of their pixels is two units of the canvas.

#include <algorithm>
#include <cmath>

#include "../families.h"
#include "../ident.h"
#include "../places/places.h"
#include "../props.h"

using namespace pal;

// Half the canvas each way; put() in drawMenus doubles it to 800 by 450.
constexpr int halfWidth = 400, halfHeight = 225;

// Mixes in ink by distance from the centre, measured so that 1 is the middle of an edge and 1.41 a
// corner. `strength` is the share reached in the corners: with 0.75, step 2 mixes in 0.375. Whole
// steps and snapped() keep the shading in bands instead of a smooth gradient.
static void darkenEdges(Image& on, double strength) {
    const double cx = on.width / 2.0, cy = on.height / 2.0;
    on.change([&](int x, int y, Colour c) {
        const double d = std::hypot((x - cx) / cx, (y - cy) / cy);
        const int step = d < 0.7 ? 0 : d < 0.85 ? 1 : d < 1 ? 2 : d < 1.15 ? 3 : 4;
        return step ? snapped(mixed(c, ink, strength * step / 4)) : c;
    });
}

// The hall far behind, without detail.
static Image softened(const Image& hall, int reach, const Air& air) {
    // Averages a square of 2 * reach + 1 pixels a side, 25 pixels for a reach of 2. It writes to a
    // new picture because averaging in place would read pixels already softened.
    Image out(hall.width, hall.height);
    for (int y = 0; y < hall.height; ++y)
        for (int x = 0; x < hall.width; ++x) {
            int r = 0, g = 0, b = 0, n = 0;
            for (int j = -reach; j <= reach; ++j)
                for (int i = -reach; i <= reach; ++i, ++n) {
                    // The hall is addressed from its own left and top, the result from 0. Clamping
                    // repeats the border pixels, so the edges don't darken and n is the same
                    // everywhere.
                    const Colour c = hall.at(hall.left + std::clamp(x + i, 0, hall.width - 1),
                                             hall.top + std::clamp(y + j, 0, hall.height - 1));
                    r += c.r;
                    g += c.g;
                    b += c.b;
                }
            // Red goes in the low byte and blue in the high one. The air is laid on after
            // averaging, once per pixel.
            out.set(x, y, air(Colour(r / n | g / n << 8 | b / n << 16)));
        }
    return out;
}

static Image menuBackdrop(const Place& arena) {
    Image on = softened(panorama(arena, 128, 118, halfWidth, halfHeight), 2,
                        {0.8, hex(0xC8A8D8), 0.25, dusk});
    darkenEdges(on, 0.75);
    return on;
}

static Image startPicture(const Place& arena) {
    Image on =
        panorama(arena, 128, 100, halfWidth, halfHeight, 2).part(128, 100, halfWidth, halfHeight);
    // The light comes before paper, gloves and rope, so those keep their full colours.
    shine(on, 0.5, {{{200, 160}, 230, 150, hex(0xE8E0FF), 0.6}}, 6);
    // A fixed seed gives the same paper at each run. The throws for place, size and colour share
    // one sequence, so an added throw changes the whole scatter.
    Dice dice(4);
    for (int n = 0; n < 260; ++n) {  // paper from the roof
        constexpr int paper[] = {gold, scarlet, azure, white, pink, lime};
        const int x = dice.below(400), y = dice.below(210);
        on.rect(x, y, dice.range(1, 3), dice.range(1, 2), dice.of(paper));
    }
    // A pair of gloves on the top rope, before all that.
    for (int side : {-1, 1}) {
        // side mirrors the pair about x = 200; the thumbs, at x - side * 9, end up on the inside.
        const double x = 200 + side * 16, y = 186 + side;
        on.line(200, 168, x, y - 12, chalk, 2);
        limb(on, {x, y - 8, 6}, {x, y - 2, 7}, {steel, fog, chalk, white, white});
        limb(on, {x, y + 4, 10}, {x + side * 2, y + 15, 11.5}, tones::red);
        limb(on, {x - side * 9, y + 3, 4}, {x - side * 8, y + 12, 4.6}, tones::red);
        on.line(x - 6, y + 17, x + 7, y + 17, maroon);
    }
    // The rope is painted after the laces, which start at row 168, and so hides where they meet.
    on.rect(0, 164, 400, 4, scarlet);
    on.rect(0, 164, 400, 1, coral);
    on.rect(0, 168, 400, 2, maroon);
    darkenEdges(on, 0.6);
    return on;
}

// Its left and right edge join: the people at the right are the mirror of those at the left.
static Image tiledArena(Place arena) {
    // The place is taken by value because its floor is replaced below; drawMenus goes on using its
    // own.
    Image ring(78, 122, 500, halfHeight);
    for (SceneLayer& one : arena.layers)
        if (one.scenery->layer == "Floor") {
            // The floor is lifted out and a picture of one pixel left in its stead, so that the
            // panorama has no ring in it to be mirrored.
            ring.draw(one.frames[0], one.frames[0].left, 0);
            one.frames[0] = Image(1, 1);
        }
    const Image half = panorama(arena, 78, 122, 250, halfHeight, 0);
    Image on(78, 122, 500, halfHeight);
    on.draw(half, 78, 122);
    // The mirrored half starts at 78 + 250. Columns 249 and 250 are then alike, and so are the
    // first and the last, which lets copies join side by side.
    on.draw(half, 328, 122, 1, true);
    // The ring goes on last and unmirrored, across the seam in the middle.
    on.draw(ring, 78, 122);
    return on;
}

// ---- Rooms behind lists ----

static Image lockers() {
    // Used for the dice and again for the planks, so the room comes out the same each time.
    constexpr int seed = 3;
    Image on(halfWidth, halfHeight, umber);
    Dice dice(seed);
    on.rect(0, 0, halfWidth, 30, soot);
    on.rect(0, 28, halfWidth, 2, walnut);
    for (int x = 0; x < halfWidth; x += 25) {
        // About 18 lockers in 100 stand open. Both branches below throw the dice once, so changing
        // this chance doesn't shift the throws of the lockers after it.
        const bool open = dice.chance(0.18);
        on.rect(x, 32, 24, 118, ink);
        on.rect(x + 1, 33, 22, 116, open ? night : Colour(moss));
        on.rect(x + 1, 33, 22, 1, green);
        on.rect(x + 1, 33, 1, 116, green);
        if (open) {
            on.rect(x + 3, 60, 18, 1, steel);
            limb(on, {x + 12, 70, 6}, {x + 12, 92, 7}, dice.chance(0.5) ? tones::blue : tones::red);
            on.rect(x + 4, 130, 8, 5, tones::leather[2]);
            on.rect(x + 12, 131, 8, 5, tones::leather[3]);
        } else {
            for (int k = 0; k < 3; ++k) on.rect(x + 6, 40 + k * 4, 12, 1, pine);
            on.rect(x + 18, 84, 2, 6, fog);
            on.rect(x + 8, 58, 9, 5, dice.chance(0.5) ? canvas : sand);
        }
        on.rect(x + 1, 146, 22, 3, pine);
    }
    planks(on, 0, 150, halfWidth, halfHeight - 150, 6, {soot, umber, walnut, leather, sand}, seed);
    on.rect(0, 168, halfWidth, 6, leather);
    on.rect(0, 168, halfWidth, 1, canvas);
    on.rect(0, 174, halfWidth, 2, soot);  // a bench
    for (int x = 14; x < halfWidth; x += 96) {
        on.rect(x, 176, 5, 20, umber);
        on.rect(x, 176, 1, 20, leather);
    }
    // Comes after the bench, as the gloves and the towel lie on it: the towel's 10 rows from 158
    // end just above the bench's top at 168.
    for (int x = 40; x < halfWidth; x += 133) {  // what is left lying on it
        limb(on, {x, 161, 5}, {x + 7, 162, 5.5}, tones::red);
        limb(on, {x + 17, 162, 5}, {x + 23, 160, 5.5}, tones::red);
        on.rect(x + 44, 158, 18, 10, chalk);
        on.rect(x + 44, 161, 18, 2, azure);
    }
    return on;
}

static Image rosterBackdrop() {
    Image on = lockers();
    constexpr int places[] = {64, 200, 336};  // of lamps under shades, each with its cone
    std::vector<Lamp> lamps;
    for (int x : places) lamps.push_back({{x, 14}, 74, 230, hex(0xFFE0B0), 0.65, true});
    // The room is lit before the lampshades are painted, so they stay black against their own
    // light.
    shine(on, 0.5, lamps, 4);
    for (int x : places) {
        on.rect(x, 0, 1, 10, ink);
        on.polygon({{x - 3, 8}, {x + 4, 8}, {x + 15, 17}, {x - 14, 17}}, ink);
        on.line(x - 13, 16, x - 3, 8, slate);
        on.rect(x - 14, 17, 29, 2, lemon);
        on.rect(x - 7, 19, 15, 1, white);
    }
    darkenEdges(on, 0.45);
    return on;
}

// The wall of the press conference: the sign of the house, again and again.
static Image pressWall() {
    // A tile that repeats without a seam. Each emblem is drawn again 100 to the left and 75 up, so
    // whatever runs over the right or lower edge comes back on the opposite side.
    Image on(100, 75, abyss);
    for (const auto& [x, y] : {std::pair{0, 0}, {50, 37}})
        for (int i : {x, x - 100})
            for (int j : {y, y - 75}) on.draw(emblem(navy, 34), i + 8, j + 2);
    // One dash at 33, 56 and one at 83, 19, beside the two staggered emblems.
    for (int x = 0; x < 100; x += 50) on.rect(x + 33, 56 - x / 50 * 37, 8, 2, navy);
    return on;
}

// Light and floor before that wall: red and blue for the corners, white where the two boxers meet.
static Image pressStage() {
    constexpr int floor = 160;
    // Starts without a ground, and the upper part gets just a veil of ink, so a wall laid behind
    // it shows through.
    Image on(halfWidth, halfHeight);
    on.rect(0, 0, halfWidth, floor, Colour(ink, 110));
    for (int side : {0, 1}) {
        const Colour light = side ? azure : scarlet;
        const double lamp = side ? 372 : 28, foot = side ? 322 : 78;
        // Three cones from one lamp, each narrower than the last. Where they overlap the tint adds
        // up, so the light is strongest in the middle.
        for (double spread : {92.0, 70.0, 46.0})
            on.polygon(
                {{lamp - 5, -4}, {lamp + 5, -4}, {foot + spread, floor}, {foot - spread, floor}},
                Colour(light, 40));
    }
    on.rect(0, floor, halfWidth, halfHeight - floor, night);
    on.rect(0, floor, halfWidth, 1, slate);
    on.rect(0, floor + 1, halfWidth, 2, dusk);
    for (int side : {0, 1}) {
        const double x = side ? 322 : 78;
        const Colour rings[] = {side ? abyss : oxblood, side ? navy : maroon, side ? blue : red};
        // Painted from the largest to the smallest, with half-widths of 96, 70 and 44, since each
        // covers the middle of the one before.
        for (int i : {0, 1, 2}) on.ellipse(x, 196, 96 - 26 * i, 20 - 6 * i, rings[i]);
    }
    constexpr int canvasTones[] = {slate, steel, mist, fog};
    for (int i : {0, 1, 2, 3}) on.ellipse(200, 187, 78 - 16 * i, 13 - 3 * i, canvasTones[i]);
    return on;
}

// ---- Slots, the hall of fame, the archive ----

static Image slotBox(int state) {
    // State 1 is the bright one with gold edge and red head, 2 is empty, and 0 is the plain one.
    Image on(128, 256);
    const Colour ground = state == 1 ? dusk : night, light = state == 1   ? gold
                                                             : state == 2 ? slate
                                                                          : steel;
    // This and the next rectangle cross, leaving the four corner pixels unpainted, which rounds
    // the box.
    on.rect(1, 0, 126, 256, ink);
    on.rect(0, 1, 128, 254, ink);
    on.rect(1, 1, 126, 254, light);
    on.rect(2, 2, 124, 252, ink);
    on.rect(3, 3, 122, 250, ground);
    if (state == 2) {  // empty
        // An empty slot gets a dark line in every fourth row and returns before the head and foot
        // are painted.
        for (int y = 3; y < 253; y += 4) on.rect(3, y, 122, 1, ink);
        return on;
    }
    on.rect(3, 3, 122, 24, state ? maroon : slate);
    on.rect(3, 3, 122, 11, state ? red : steel);
    on.rect(3, 3, 122, 1, state ? coral : mist);
    on.rect(3, 26, 122, 1, ink);
    on.rect(3, 250, 122, 3, state ? gold : dusk);
    return on;
}

void drawMenus(const Shelf& shelf) {
    // Built once and shared by the three pictures that show the arena.
    const Place arena = television(true);
    const auto put = [&](const char* name, const Image& half) {
        shelf.put(name, half.enlarged(2));
    };
    put("sMenuBgBlur", menuBackdrop(arena));
    put("sStartScreen", startPicture(arena));
    put("Arena_export", tiledArena(arena));
    put("sSplashStill", identFrame(identStill));
    put("sRosterBG", rosterBackdrop());
    put("sPressConferenceBackground", pressWall());
    put("sPressStage", pressStage());
    // Goes to the shelf directly and not through put(), as the boxes are already drawn at full
    // size. The order of the three is the state number.
    shelf.put("sBoxSlot", {slotBox(0), slotBox(1), slotBox(2)});
}
