// Where the father's calls arrive: the telephone under the only lamp of the flat, and through the
// door the kitchen with its tap. Each call has its hour, and finds the cat somewhere else.

#include "../career/kit/furniture.h"
#include "../career/kit/lighting.h"
#include "../career/kit/outdoors.h"
#include "../dice.h"
#include "../drawings.h"
#include "../families.h"
#include "../portraits/pattern.h"
#include "wash.h"

using namespace career;
using namespace pal;

// Paints the flat as it is at each call, the tap's drip, the telephone and its cord, and puts them
// on the shelf. An Hour is both the frame's number and the index into the tables of colours, runs
// and light, so enum and tables keep one order. In flat the room is painted in plain colours, then
// lit, and in two of the hours washed. What must keep its own colours comes after that: the lamp,
// the kitchen in its doorway and, in some hours, the photograph. The window's weather is nested in
// the kitchen in the same way.
constexpr int floorY = 176, tableY = 146;
constexpr Point bulb{226, 46};

// In the order of the calls, and of the flat's frames.
enum Hour { evening, sunset, rainyNight, morning, beforeDawn, hours };

// ---- The kitchen ----

static void weather(const Pen& out, int hour) {
    // One row for each Hour, in the enum's order. The member called sky doesn't hide the palette's
    // sky in these rows, as the initialisers stand outside the struct.
    const struct {
        std::vector<Colour> sky;
        Colour roofs;
        double awake;
    } views[hours] = {{{abyss, navy, navy, blue, blue, blue}, navy, 0.1},
                      {{violet, magenta, coral, orange, gold, gold}, violet, 0},
                      {{night, night, abyss, abyss, plum, violet}, ink, 0.15},
                      {{azure, azure, sky, sky, ice, ice}, mist, 0},
                      {{dusk, slate, steel, steel, mist, salmon}, dusk, 0}};
    skyBands(out.on, 28, 82, views[hour].sky);
    if (hour == evening) {
        for (const Point& star : Points{{66, 44}, {92, 33}, {131, 47}, {112, 39}})
            out.rect(star.x, star.y, 1, 1, sky);
        moon(out.at(76, 51), 8);
    }
    if (hour == sunset) out.oval(80, 62, 13, 13, gold), out.oval(80, 62, 10, 10, lemon);
    if (hour == morning) cumulus(out.at(116, 52), 34, white, ice);
    if (hour == beforeDawn) out.rect(74, 47, 2, 2, white);
    // The roofs follow the sun, the moon and the cloud, so that they stand in front of them.
    skyline(out.on,
            {84, 4, 9, views[hour].roofs, views[hour].roofs, {amber}, views[hour].awake, 5});
    Dice dice(3);
    // The hour is part of the loop's condition, so at other hours no drop is drawn. Every third
    // drop is azure, 16 of the 46. They start a little beyond the panes, and the caller's within
    // trims them.
    for (int drop = 0; hour == rainyNight && drop < 46; ++drop)
        out.at(dice.range(58, 142), dice.range(24, 78))
            .line({{0, 0}, {-2, 6}}, drop % 3 ? navy : azure);
}

static void kitchen(const Pen& pen, int hour) {
    pen.rect(0, 0, 160, 225, abyss);
    wallTiles(pen.on, 74, 112, navy, abyss);
    floorTiles(pen.on, 156, navy, night);
    pen.rect(56, 26, 84, 58, night);
    pen.rect(36, 116, 120, 42, ink);
    trace(pen.on, "kitchen sink");
    bucket(pen.at(116, 166, 1.3));
    constexpr const char* daylight[hours] = {"", "1FFGOOKLLMMMNNNNNNNN", "01sttuu44556666666666",
                                             "23445556666777777777", "01122334445556666666"};
    // The wash takes the tiles and the sink but not the window, the cat or the tap, which are
    // drawn after it. A run is indexed by brightness: a grey of 200 is 0.78 of white, and in a run
    // of twenty letters gets the one at index 15.
    if (hour != evening) wash(pen.on, daylight[hour]);
    within(pen, box(58, 28, 80, 54), [&](const Pen& out) { weather(out, hour); });
    pen.rect(58, 40, 80, 1, night);
    pen.rect(97, 28, 2, 12, night);
    pen.slab(52, 82, 92, 3, tones::iron);
    // The hour picks the variant, so this drawing needs one for each Hour, in the enum's order.
    trace(pen.on, "kitchen cat", std::size_t(hour));
    trace(pen.on, "kitchen tap");
}

// A drop gathers, hangs, falls and bursts in the sink.
static void drip(Image& on, int frame) {
    constexpr int gathering = 10, falling = 3;
    const Pen pen{on, {on.width / 2, 0}};
    if (frame < 3) return pen.rect(-1, 0, 2, 1, ice);
    if (frame < gathering + falling) {
        // How far down the drop is, with one entry for each frame before the splash, so the length
        // must stay gathering + falling. From frame 3 it sags slowly from 0 to 3, then falls to 7,
        // 13 and 21, in steps that grow.
        constexpr int drops[] = {0, 0, 0, 0, 0, 1, 1, 1, 2, 3, 7, 13, 21};
        const int y = drops[frame];
        if (frame < gathering) pen.rect(-1, 0, 2, 1, ice), pen.rect(0, 0, 1, y, sky);
        return on.draw(drawn("kitchen drop"), on.width / 2 - 2, y - 2);
    }
    // Runs from 1 to 3 in frames 13 to 15. The two splashes are 2, 4 and then 6 pixels from the
    // middle, and in the second frame 3 pixels higher, which makes the arc.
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
        // Every other column starts 9 lower, half of the 18 between two motifs: x = 2 gives 0, x =
        // 18 gives 9, x = 34 gives 0 again.
        for (int y = x / 16 % 2 * 9; y < floorY; y += 18)
            pen.at(x + 8.5, y).shape({{0, -2}, {2, 0.5}, {0, 3}, {-2, 0.5}}, dusk);
    }
    panelling(on, 122, floorY, {ink, ink, night, dusk, slate});
    floorBoards(on, floorY, tones::leather);
    skirting(on, floorY, stuff::darkWood);
}

static void thingsOnTheWall(const Pen& wall) {
    // The posts leave 42 to 150 free and the lintel ends at 14. The box for the kitchen in flat
    // has the same edges, so move them together.
    for (const int x : {34, 150}) wall.slab(x, 10, 8, floorY - 8, tones::leather);
    wall.slab(31, 6, 130, 8, tones::leather);
    wall.slab(166, 84, 7, 10, stuff::linen);
    wall.rect(169, 87, 1, 4, walnut);
    wall.line({{286, 42}, {314, 28}, {342, 42}}, night);
    // flat copies and pastes back this very rectangle, so its numbers must change there too.
    pictureFrame(wall, 280, 42, 68, 44, tones::wood);
    trace(wall.on, "photograph of the van");
    wall.on.draw(drawn("photograph of the two"), 285, 53);
    hungGloves(wall.at(374, 34, 1.3), {umber, walnut, leather, sand, canvas});
}

static void tableTop(const Pen& pen, int hour) {
    const Points top = {{166, tableY}, {400, tableY}, {400, 198}, {132, 198}};
    pen.rect(142, 198, 258, 27, ink);
    pen.slab(140, 202, 260, 10, stuff::darkWood);
    pen.slab(144, 202, 12, 23, stuff::darkWood);
    within(pen, top, [](const Pen& wood) {
        wood.rect(120, tableY, 280, 60, walnut);
        Dice dice(4);
        for (int grain = 0; grain < 70; ++grain)
            wood.rect(dice.range(120, 390), dice.range(tableY, 198), dice.range(6, 30), 1, umber);
        // The gaps from the back edge grow, 10, 13 and 15 pixels, as the boards come nearer.
        for (const int y : {156, 169, 184}) wood.rect(120, y, 280, 1, soot);
    });
    pen.rect(166, tableY, 234, 1, leather);
    pen.slab(132, 197, 268, 5, tones::leather);
    trace(pen.on, "things by the telephone", std::size_t(hour));
}

// What a window behind the player throws on the wall, in panes, leaning to the right.
static void windowLight(Lighting& light, Point corner, Point pane, int across, int down,
                        double steps) {
    // Slants the grid: 10 pixels down also go 2 to the right, and 10 to the right also rise 1.2.
    const auto at = [&](double x, double y) {
        return Point{corner.x + x + y * 0.2, corner.y + y - x * 0.12};
    };
    for (int i = 0; i < across * down; ++i) {
        // Column and row come from one counter, with 4 pixels between panes for the bars. With two
        // across, i = 3 is column 1, row 1.
        const double x = i % across * (pane.x + 4), y = i / across * (pane.y + 4);
        light.patch({at(x, y), at(x + pane.x, y), at(x + pane.x, y + pane.y), at(x, y + pane.y)},
                    steps);
    }
}

static void lightFlat(Image& on, int hour) {
    constexpr double ambient[hours] = {-1.3, -0.3, -1.2, 0.7, -0.9};
    Lighting light(on, ambient[hour]);
    switch (hour) {
        case evening:
            light.cone(bulb, 0.8, 420, 1.5);
            light.pool({236, 80}, 210, 150, 1.25);
            light.pool({232, 172}, 140, 40, 2);
            break;
        case sunset:
            windowLight(light, {172, 62}, {92, 7}, 1, 7, 2);
            light.pool({250, 90}, 220, 150, 1.3);
            light.pool({250, 172}, 150, 40, 1.4);
            break;
        case rainyNight:
            windowLight(light, {178, 62}, {40, 36}, 2, 2, 2);
            light.pool({232, 150}, 190, 110, 1.4);
            break;
        case morning:
            windowLight(light, {186, 40}, {74, 48}, 2, 2, 2);
            light.pool({250, 100}, 260, 170, 1.4);
            break;
        default:
            // The patch bends at 146, the back edge of the table: down the wall it leans to the
            // right, over the table top to the left.
            light.patch({{262, 30}, {352, 18}, {376, 146}, {330, 198}, {196, 198}, {270, 146}}, 1);
            light.pool({270, 130}, 220, 150, 1.3);
    }
    light.patch({{42, floorY}, {140, floorY}, {128, 225}, {6, 225}}, 1);
    light.darkCorners(0.6);
    // Comes after everything that adds light. The flag is false for the two hours that flat washes
    // afterwards.
    light.apply(hour != rainyNight && hour != beforeDawn);
}

static void flat(Image& on, int hour) {
    const Pen pen{on};
    pen.rect(0, 0, on.width, on.height, slate);
    wallpaper(on);
    withShadow(on, thingsOnTheWall);
    // A copy from before the lighting and the wash, to be laid back at the end. Taken any later,
    // it would have lost its colours.
    const Image photograph = on.part(280, 42, 68, 44);
    tableTop(pen, hour);
    lightFlat(on, hour);
    for (const int reach : {50, 44}) pen.shadow(234, 176, reach, reach / 7.0);
    trace(on, "lamp over the telephone");

    if (hour == evening) trace(on, "lamp's light");
    if (hour == evening || hour == morning)
        motes(on, {226, 80}, 34, 24, hour == evening ? sand : cream);
    if (hour == rainyNight) wash(on, "01sttuuvvwwxx");
    if (hour == beforeDawn) {
        wash(on, "01223344445555666677");
        // Stamped after the wash, so the dark fur given here stays as it is.
        stamp(on, "sitting cat", {{174, 176}, 1.6, 1.6}, {{"fur", {ink, ink, ink, ink, slate}}});
    }
    // Bright day would bleach the two of them, and on the last night nothing else has a colour.
    if (hour == morning || hour == beforeDawn) on.draw(photograph, 280, 42);
    // Last, because the kitchen has light of its own, and neither the room's lighting nor its wash
    // may touch it.
    within(pen, box(42, 14, 108, floorY - 12), [&](const Pen& door) { kitchen(door, hour); });
}

// ---- The telephone ----

static void telephone(Image& on, int frame) {
    // Frame 0 is the whole telephone, 1 the body and 2 the handset. The handset goes first, so the
    // body covers it where they meet.
    constexpr int withoutHandset = 1, handsetAlone = 2;
    const Placing middle{{50, 0}};
    if (frame != withoutHandset) stamp(on, "telephone handset", middle);
    if (frame == handsetAlone) return;
    stamp(on, "telephone body", middle);
    const Pen dial = Pen{on}.at(50, 44);
    constexpr std::size_t holes = 10;
    const Points ring = arc(0, 0, 11, 9.6, 70, 370);
    for (std::size_t hole = 0; hole < holes; ++hole) {
        // Takes every fourth point of the arc, up to index 36, so the arc must give at least 37
        // points.
        const Point at = dial.placed(ring[hole * 4]);
        on.draw(drawn("telephone hole"), int(at.x - 1.5), int(at.y - 1.5));
    }
}

void drawTelephone(const Shelf& shelf) {
    shelf.put("sBackgroundRoom", 400, 225, hours, flat);
    shelf.put("sTapDrip", 14, 28, 16, drip);
    shelf.put("sDadPhone", 100, 70, 3, telephone);
    shelf.put("sDadCord", drawn("telephone curl"));
}
