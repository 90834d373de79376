// A year in hospital: snow at the window, one lamp over the bed, and the chair where the trainer
// sits by day.

#include "../career/kit/furniture.h"
#include "../career/kit/lighting.h"
#include "../dice.h"
#include "../families.h"
#include "../portraits/character.h"
#include "../portraits/pattern.h"
#include "tinted.h"

using namespace career;
using namespace pal;

// Ten frames make one loop. The snow falls 20 pixels and the heartbeat runs 30 in that time, so
// they move by whole steps of 2 and 3. Another count should divide both, and needs its own table
// in drip().
constexpr int floorY = 172, frames = 10;
// head() and the dressings share the eyes, the height and the tilt, so the dressings sit on the
// face. The lamp shade and its beam share the bulb.
constexpr Point eyes{233, 90}, bulb{232, 36};
constexpr double headHeight = 44, tilt = 17;

static Image ward() {
    Image on(400, 225, slate);
    const Pen pen{on};
    wallTiles(on, 104, floorY, navy, abyss);
    pen.rect(0, 102, 400, 3, steel);
    floorTiles(on, floorY, slate, steel);
    skirting(on, floorY, tones::iron);
    withShadow(on, [](const Pen& wall) {
        pictureFrame(wall, 30, 16, 104, 76, tones::chalk);
        curtain(wall.at(8, 8), 20, 110, tones::blue);
        curtain(wall.at(136, 8), 18, 92, tones::blue);
        wall.rect(4, 7, 156, 2, mist);
        // Nobody has torn a leaf off since he came.
        wall.slab(168, 40, 18, 24, stuff::paper);
        wall.rect(168, 40, 18, 6, red);
        for (int day = 0; day < 12; ++day)
            wall.rect(170 + day % 4 * 4, 49 + day / 4 * 4, 2, 2, steel);
        wall.slab(310, 128, 52, 62, tones::chalk);
        wall.slab(314, 134, 44, 14, tones::chalk);
        wall.rect(331, 140, 10, 2, slate);
        wall.slab(306, 124, 60, 5, tones::wood);
        wall.slab(304, 22, 72, 52, tones::steel);
        wall.rect(336, 74, 8, 8, steel);
        // The remainder keeps its sign, so -5, 0 and 6 put the flowers at rows 101, 100 and 98.
        // The vase comes after them and hides the feet of the stems.
        for (const int x : {-5, 0, 6}) {
            wall.curve({{320, 112}, {320 + x, 96}, {320 + x * 2.2, 98 - x % 4}}, green);
            wall.ball(320 + x * 2.2, 100 - x % 4, 3, 3, tones::brass);
        }
        wall.tube(316, 108, 9, 16, stuff::paper);
    });
    pen.relight({{56, 172}, {290, 172}, {304, 204}, {44, 204}}, -2);
    Lighting lamp(on, -1.2);
    lamp.patch({{bulb.x - 15, bulb.y}, {bulb.x + 15, bulb.y}, {330, floorY}, {134, floorY}}, 1);
    lamp.pool({220, 100}, 420, 300, 1.25);
    lamp.patch({{30, 176}, {134, 176}, {150, 225}, {0, 225}}, 0.8);
    lamp.apply();
    // The bed has its own image so that darkening it spares the room behind. The two boxes overlap
    // at the lower left, which is darkened twice. It is laid on after the lamp has been applied,
    // so that light does not change it.
    Image bed(on.width, on.height);
    trace(bed, "hospital frame");
    trace(bed, "hospital pillow");
    Pen{bed}.relight(box(0, 0, 170, 225), -1);
    Pen{bed}.relight(box(0, 134, 400, 91), -1);
    castOn(on, bed, 3, 3);
    pen.slab(bulb.x - 17, bulb.y - 8, 34, 7, tones::steel);
    pen.rect(bulb.x - 15, bulb.y - 1, 30, 2, lemon);
    pen.rect(bulb.x - 11, bulb.y - 1, 22, 3, white);
    return on;
}

static void snowyWindow(const Pen& pen, int frame) {
    within(pen, box(30, 16, 104, 76), [&](const Pen& out) {
        skyBands(out.on, 16, 92, {navy, navy, blue});
        skyline(out.on, {94, 18, 40, navy, navy, {}, 0, 8});
        skyline(out.on, {94, 8, 24, night, abyss, {gold}, 0.12, 4});
        // Each flake ends its second where the next one began.
        constexpr int fall = 20;
        // Started afresh from the same number in each frame, so a column keeps its offset;
        // otherwise the snow would jump about.
        Dice dice(3);
        for (int x = 32; x < 134; x += 7) {
            const int start = dice.below(fall);
            // The first flake starts a whole gap above its offset, so the top fills up as the
            // column sinks: with offset 7, frame 3 has flakes at -7, 13, 33 and so on. The sway
            // depends on the place and not on the frame, so the loop closes.
            for (int y = start + frame * fall / frames - fall; y < 92; y += fall)
                out.rect(x + (y + x + 40) / 9 % 3, y, 1 + (x % 3 == 0), 1 + (x % 3 == 0),
                         x % 2 ? chalk : mist);
        }
    });
    pen.curve({{32, 88}, {50, 92}, {80, 89}, {110, 92}, {132, 87}}, fog, 4);
    pen.rect(81, 16, 2, 76, slate);
    pen.rect(30, 40, 104, 1, slate);
}

// The line runs to the left, and jumps at the right edge in the first frame.
static void monitor(const Pen& pen, int frame) {
    constexpr int beat = 30;
    within(pen, box(308, 26, 64, 38), [&](const Pen& tube) {
        tube.rect(308, 26, 64, 38, ink);
        for (int y = 26; y < 64; y += 6) tube.rect(308, y, 64, 1, pine);
        // One beat is 30 wide, from -8 to 22, so neighbours join into one line. They stand at 390,
        // 360, 330 and 300 in frame 0 and move 3 to the left per frame, so after ten frames each
        // has reached the place of its left neighbour. The first starts beyond the right edge, at
        // 372, to leave no gap.
        for (int x = 360 - frame * beat / frames + beat; x > 280; x -= beat)
            tube.at(x, 50).line({{-8, 0},
                                 {-2, 0},
                                 {0, 3},
                                 {2, -17},
                                 {5, 8},
                                 {7, 0},
                                 {12, 0},
                                 {14, -3},
                                 {17, 0},
                                 {22, 0}},
                                frame < 2 ? mint : lime);
    });
    // Lit in the same two frames in which the trace changes colour.
    pen.rect(310, 67, 4, 3, frame < 2 ? coral : maroon);
    for (const int x : {354, 361, 368}) pen.oval(x, 68.5, 2, 2, ink);
}

// In the glass under the bag: it gathers, and falls.
static void drip(const Pen& pen, int frame) {
    // One entry per frame: the drop hangs for five and then gathers speed, until at 9 it is at row
    // 64 and, being 2 high, touches the liquid at 65.
    constexpr int fallen[frames] = {0, 0, 0, 0, 0, 1, 1, 2, 5, 9};
    pen.rect(270, 55, 5, 13, navy);
    pen.rect(270, 65, 5, 3, sky);
    pen.rect(272, 55 + fallen[frame], 1, frame < 3 ? 1 : 2, ice);
}

// Pose and place are the same for each style, so hair cut from one of these heads fits the patient
// without being moved.
static Image head(const char* hair) {
    const Character boxer = {.skin = anySkin,
                             .nose = "broad",
                             .hair = hair,
                             .hairColour = anyHair,
                             .breadth = 0.8,
                             .stature = 0.6,
                             .clothes = "",
                             .sleeves = ""};
    const Arm apart{.hand = ""};
    Image on(400, 225);
    drawCharacter(on, eyes, headHeight, boxer,
                  {.mood = {"worried", "shut", "frown"},
                   .turn = -0.3,
                   .tilt = tilt,
                   .left = apart,
                   .right = apart});
    return on;
}

static Image patient() {
    Image on(400, 225);
    const Pen pen{on};
    stamp(on, "hospital patient", {},
          {{"skin", anySkin}, {"gown", dyed::sky}, {"wool", {ink, night, pine, moss, green}}});
    // The head lies on the gown, and nothing of its neck below the collar.
    within(pen,
           {{190, 40},
            {280, 40},
            {270, 110},
            {240, 108},
            {234, 115},
            {220, 114},
            {213, 103},
            {200, 100}},
           [](const Pen& above) { above.on.draw(head(""), 0, 0); });
    stamp(on, "patient dressings", {eyes, headHeight / 40, headHeight / 40, tilt, -1.2});
    pen.line({{118, 92}, {120, 62}, {127, 96}}, chalk);
    pen.rect(120, 0, 1, 62, mist);
    pen.ball(120.5, 60, 3, 3, tones::steel);
    pen.curve({{272, 68}, {276, 120}, {262, 168}, {222, 166}, {214, 150}}, mist);
    pen.rect(272, 0, 1, 30, mist);
    pen.cushion(roundedBox(265, 30, 15, 24, 3), stuff::paper, 2);
    pen.rect(267, 40, 10, 11, sky);
    // drip() paints its 5 by 13 pixels inside this frame of 7 by 15, from 270, 55, so the two must
    // move together.
    pen.on.frame(269, 54, 7, 15, mist);
    hungGloves(pen.at(288, 84, 1.3), tones::red);
    Image chair(on.width, on.height);
    stamp(chair, "hospital chair", {{176, 222}});
    castOn(on, chair, -3, 2);

    return on;
}

void drawHospital(const Shelf& shelf) {
    const Image room = ward(), whole = patient();
    // The still room is painted once and copied into each frame before what moves goes on top.
    shelf.put("sHospitalRoom", 400, 225, frames, [&](Image& on, int frame) {
        on = room;
        snowyWindow(Pen{on}, frame);
        monitor(Pen{on}, frame);
        drip(Pen{on}, frame);
    });
    // In the order of the boxers' styles.
    constexpr const char* styles[] = {"",      "cropped", "flat top", "curls",
                                      "crest", "knot",    "locks",    "tousled"};
    // A whole head is drawn for each style, and just the pixels in the marker colour of the hair
    // are kept.
    shelf.put("sHospitalHair", 400, 225, int(std::size(styles)),
              [&](Image& on, int style) { on = only(head(styles[style]), anyHair); });
    shelf.put("sHospitalPlayer", only(whole, anySkin));
    // The skin has gone to its own sprite above, so it is taken out here, and the hair colour with
    // it. What lightOn() gets from the whole patient goes over the rest.
    Image bed = without(without(whole, anySkin), anyHair);
    bed.draw(lightOn(whole), 0, 0);
    shelf.put("sHospitalBed", bed);
}
