// Where the father's calls arrive: the telephone under the only lamp of the flat, and through the
// door the kitchen with its tap.

#include "../career/kit/furniture.h"
#include "../career/kit/lighting.h"
#include "../dice.h"
#include "../drawings.h"
#include "../families.h"
#include "../portraits/pattern.h"

using namespace career;
using namespace pal;

constexpr int floorY = 176, tableY = 146;
constexpr Point bulb{226, 46};

// ---- The kitchen, in the last of the daylight ----

static void kitchenWindow(const Pen& pen) {
    pen.rect(56, 26, 84, 58, night);
    within(pen, box(58, 28, 80, 54), [](const Pen& out) {
        skyBands(out.on, 28, 82, {abyss, navy, navy, blue, blue, blue});
        for (const Point& star : Points{{66, 44}, {92, 33}, {131, 47}, {112, 39}})
            out.rect(star.x, star.y, 1, 1, sky);
        moon(out.at(76, 51), 8);
        skyline(out.on, {84, 4, 9, navy, navy, {amber}, 0.1, 5});
    });
    pen.rect(58, 40, 80, 1, night);
    pen.rect(97, 28, 2, 12, night);
    pen.slab(52, 82, 92, 3, tones::iron);
}

static void kitchen(const Pen& pen) {
    pen.rect(0, 0, 160, 225, abyss);
    wallTiles(pen.on, 74, 112, navy, abyss);
    floorTiles(pen.on, 156, navy, night);
    kitchenWindow(pen);
    pen.rect(36, 116, 120, 42, ink);
    trace(pen.on, "kitchen sink");
    trace(pen.on, "kitchen cat");
    trace(pen.on, "kitchen tap");
    bucket(pen.at(116, 166, 1.3));
}

// A drop gathers, hangs, falls and bursts in the sink.
static void drip(Image& on, int frame) {
    constexpr int gathering = 10, falling = 3;
    const Pen pen{on, {on.width / 2, 0}};
    if (frame < 3) return pen.rect(-1, 0, 2, 1, ice);
    if (frame < gathering + falling) {
        constexpr int drops[] = {0, 0, 0, 0, 0, 1, 1, 1, 2, 3, 7, 13, 21};
        const int y = drops[frame];
        if (frame < gathering) pen.rect(-1, 0, 2, 1, ice), pen.rect(0, 0, 1, y, sky);
        return on.draw(drawn("kitchen drop"), on.width / 2 - 2, y - 2);
    }
    const int out = frame - gathering - falling + 1;
    for (const int side : {-1, 1})
        pen.rect(side * 2 * out, on.height - 3 - (out == 2) * 3, 1, out < 3 ? 2 : 1,
                 out < 3 ? white : sky);
}

// ---- The room ----

static void wallpaper(Image& on) {
    const Pen pen{on};
    for (int x = 2; x < on.width; x += 16) {
        pen.rect(x, 0, 1, floorY, dusk);
        for (int y = x / 16 % 2 * 9; y < floorY; y += 18)
            pen.at(x + 8.5, y).shape({{0, -2}, {2, 0.5}, {0, 3}, {-2, 0.5}}, dusk);
    }
    panelling(on, 122, floorY, {ink, ink, night, dusk, slate});
    floorBoards(on, floorY, tones::leather);
    skirting(on, floorY, stuff::darkWood);
}

static void thingsOnTheWall(const Pen& wall) {
    for (const int x : {34, 150}) wall.slab(x, 10, 8, floorY - 8, tones::leather);
    wall.slab(31, 6, 130, 8, tones::leather);
    wall.slab(166, 84, 7, 10, stuff::linen);
    wall.rect(169, 87, 1, 4, walnut);
    wall.line({{286, 42}, {314, 28}, {342, 42}}, night);
    pictureFrame(wall, 280, 42, 68, 44, tones::wood);
    trace(wall.on, "photograph of the van");
    wall.on.draw(drawn("photograph of the two"), 285, 53);
    hungGloves(wall.at(374, 34, 1.3), {umber, walnut, leather, sand, canvas});
}

static void tableTop(const Pen& pen) {
    const Points top = {{166, tableY}, {400, tableY}, {400, 198}, {132, 198}};
    pen.rect(142, 198, 258, 27, ink);
    pen.slab(140, 202, 260, 10, stuff::darkWood);
    pen.slab(144, 202, 12, 23, stuff::darkWood);
    within(pen, top, [](const Pen& wood) {
        wood.rect(120, tableY, 280, 60, walnut);
        Dice dice(4);
        for (int grain = 0; grain < 70; ++grain)
            wood.rect(dice.range(120, 390), dice.range(tableY, 198), dice.range(6, 30), 1, umber);
        for (const int y : {156, 169, 184}) wood.rect(120, y, 280, 1, soot);
    });
    pen.rect(166, tableY, 234, 1, leather);
    pen.slab(132, 197, 268, 5, tones::leather);
    trace(pen.on, "things by the telephone");
}

static Image flat() {
    Image on(400, 225, slate);
    const Pen pen{on};
    wallpaper(on);
    withShadow(on, thingsOnTheWall);
    tableTop(pen);

    Lighting lamp(on, -1.3);
    lamp.cone(bulb, 0.8, 420, 1.5);
    lamp.pool({232, 172}, 140, 40, 2);
    lamp.pool({236, 80}, 210, 150, 1.25);
    lamp.patch({{42, floorY}, {140, floorY}, {128, 225}, {6, 225}}, 1);
    lamp.darkCorners(0.6);
    lamp.apply();

    for (const int reach : {50, 44}) pen.shadow(234, 176, reach, reach / 7.0);
    within(pen, box(42, 14, 108, floorY - 12), kitchen);
    trace(on, "lamp over the telephone");
    motes(on, {226, 80}, 34, 24, sand);
    return on;
}

// ---- The telephone ----

static void telephone(Image& on, int frame) {
    constexpr int withoutHandset = 1, handsetAlone = 2;
    const Placing middle{{50, 0}};
    if (frame != withoutHandset) stamp(on, "telephone handset", middle);
    if (frame == handsetAlone) return;
    stamp(on, "telephone body", middle);
    const Pen dial = Pen{on}.at(50, 44);
    constexpr std::size_t holes = 10;
    const Points ring = arc(0, 0, 11, 9.6, 70, 370);
    for (std::size_t hole = 0; hole < holes; ++hole) {
        const Point at = dial.placed(ring[hole * 4]);
        on.draw(drawn("telephone hole"), int(at.x - 1.5), int(at.y - 1.5));
    }
}

void drawTelephone(const Shelf& shelf) {
    shelf.put("sBackgroundRoom", flat());
    shelf.put("sTapDrip", 14, 28, 16, drip);
    shelf.put("sDadPhone", 100, 70, 3, telephone);
    shelf.put("sDadCord", drawn("telephone curl"));
}
