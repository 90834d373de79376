// A red machine in a violet arcade, between two who have sat there since morning.

#include "../career/kit/furniture.h"
#include "../career/kit/lighting.h"
#include "../families.h"
#include "../portraits/cast.h"

using namespace career;
using namespace pal;

// Paints the layers of a slot-machine scene: an arcade behind, a large machine, its strip of
// controls and a frame of running bulbs. drawArcade gives the shelf each drawing function with a
// size and a count of pictures, and the function paints the picture whose number it gets. Shapes
// go from back to front, since later ones cover earlier ones. The machine and its frame share one
// set of coordinates, so a change to the window in one needs the same change in the other.
static void farMachine(const Pen& pen, int beat) {
    pen.shape(arch(-19, 0, 38, 130), beat % 2 ? magenta : violet);
    pen.shape(arch(-17, 2, 34, 130), night);
    pen.star(0, 14, 7, beat % 2 ? sky : pink);
    pen.slab(-19, 24, 38, 106, tones::iron);
    for (int reel = 0; reel < 3; ++reel) {
        pen.rect(-15 + reel * 10, 30, 9, 16, mist);
        pen.ball(-10.5 + reel * 10, 38, 3, 3, (reel + beat) % 3 ? tones::red : tones::brass);
    }
    pen.slab(-20, 66, 40, 6, stuff::velvet);
}

static void regulars(Image& on, int beat) {
    const Character widow = {.skull = "round",
                             .nose = "fine",
                             .madeUp = true,
                             .marks = {"wrinkles", "earrings"},
                             .hair = "curls",
                             .hairColour = dyed::silver,
                             .glasses = "round",
                             .breadth = 0.95,
                             .stoop = 4,
                             .clothes = "cardigan",
                             .cloth = dyed::green,
                             .wears = {"chain"}};
    const Character tourist = {.skin = skin::brown,
                               .skull = "round",
                               .nose = "broad",
                               .hair = "fringe",
                               .beard = "moustache",
                               .hairColour = dyed::black,
                               .stoop = 5,
                               .clothes = "holiday shirt",
                               .sleeves = "short",
                               .cloth = dyed::blue,
                               .trim = dyed::sky};
    drawCharacter(on, {52, 62}, 34, widow,
                  {.mood = {"wry", beat == 3 ? "shut" : "stern", "frown"},
                   .turn = 0.7,
                   .gaze = 1,
                   .right = arm::holding("banknotes"),
                   .backlight = orange});
    drawCharacter(on, {352, 62}, 34, tourist,
                  {.mood = {"worried", beat == 1 ? "shut" : "heavy", "frown"},
                   .turn = -0.7,
                   .tilt = -5,
                   .gaze = -1,
                   .backlight = pink});
}

static void arcade(Image& on, int beat) {
    const Pen pen{on};
    pen.rect(0, 0, 400, 170, plum);
    for (const int x : {50, 352}) {
        pen.shape(arch(x - 26, 36, 52, 110), magenta);
        pen.shape(arch(x - 25, 37, 50, 110), violet);
    }
    pen.rect(0, 170, 400, 55, oxblood);
    // Twenty stars to a row, six rows, with every other row moved by half the step of 22: i = 25
    // is column 5 of row 1, so it lands at x = 121, y = 185.
    for (int i = 0; i < 120; ++i)
        star(on, i % 20 * 22 + i / 20 % 2 * 11, 175 + i / 20 * 10, 4, 0.5, maroon);
    // Adding x / 22 starts the machines on different beats, 0, 4, 13 and 18, so they do not all
    // change alike.
    for (const int x : {4, 96, 304, 398}) farMachine(pen.at(x, 40), x / 22 + beat);
    // One light in four is pink and moves one place left with each beat, so four pictures close
    // the loop.
    for (int x = 0; x < 400; x += 8) on.rect(x, 33, 2, 2, (x / 8 + beat) % 4 ? violet : pink);
    regulars(on, beat);
    // The back of their bench.
    for (int x = -4; x < 400; x += 14) pen.limb({x, 142, 7}, {x, 176, 7}, relit(stuff::velvet, -1));
    // The two rails come after the cushions and hide their rounded ends, which reach from y = 135
    // to 183.
    pen.slab(0, 132, 400, 6, stuff::darkWood);
    pen.slab(0, 176, 400, 8, stuff::darkWood);
}

// The lever is up, and then pulled.
static void machine(Image& on, int pulled) {
    const Pen pen{on};
    const double knob = pulled ? 130 : 66;
    pen.slab(298, 92, 12, 20, tones::steel);
    pen.ball(311, 102, 5, 5, tones::steel);
    pen.limb({311, 102, 2.4}, {315, knob, 1.8 + pulled}, tones::chalk);
    pen.ball(315, knob, 7 + 2 * pulled, 7 + 2 * pulled, tones::red);

    const auto body = [&](double in, Colour c) {
        pen.oval(200, 30, 100 - in, 27 - in, c);
        pen.rect(100 + in, 30, 200 - 2 * in, 195, c);
    };
    // Largest first, since each fill covers the middle of the last and leaves a band: lemon shows
    // one pixel, orange, between 2 and 4, shows two. The foot stays at 225, so no band runs along
    // the bottom.
    body(0, amber), body(1, lemon), body(2, orange), body(4, oxblood), body(5, maroon);
    pen.rect(105, 30, 2, 195, red);
    pen.rect(293, 30, 2, 195, oxblood);
    // The rays are longer than the crown is high, and this half-ellipse trims them. Eight steps of
    // 0.19 reach 1.52 radians to either side, just short of level.
    within(pen, arc(200, 30, 93, 20, 180, 360), [](const Pen& crown) {
        crown.rect(100, 0, 200, 27, maroon);
        for (int ray = -8; ray <= 8; ++ray)
            crown.at(200, 40).turned(ray * 0.19).shape({{0, 0}, {-5, -110}, {5, -110}}, red);
    });
    // These two panels fill the opening of the separate frame sprite: 114 to 286 across, 28 to 135
    // down, with their seam at 73 under its gold line.
    pen.rect(114, 28, 172, 45, slate);
    pen.rect(114, 73, 172, 62, ink);
    pen.rect(105, 188, 190, 37, oxblood);
    pen.slab(160, 196, 80, 29, tones::steel);
    pen.rect(164, 200, 72, 25, ink);
    outline(on, ink);
}

static void controls(Image& on, int) {
    const Pen pen{on};
    pen.slab(130, 5, 140, 17, tones::brass);
    pen.rect(132, 7, 136, 13, ink);
    pen.shape({{104, 24}, {296, 24}, {304, 48}, {96, 48}}, steel);
    pen.shape({{112, 24}, {126, 24}, {114, 48}, {98, 48}}, mist);
    pen.rect(104, 24, 192, 1, chalk);
    pen.shape(roundedBox(152, 26, 96, 20, 3), night);
    pen.slab(96, 48, 208, 5, tones::iron);
    pen.ball(272, 33, 8, 6, tones::brass);
    pen.rect(267, 32, 10, 2, ink);
}

// Both the number of frames and the distance between lit bulbs; as one constant, the last frame
// runs on into the first without a jump.
constexpr int bulbBeats = 3;

static void frame(Image& on, int beat) {
    const Pen pen{on};
    on.frame(112, 26, 176, 111, rust);
    on.frame(113, 27, 174, 109, gold);
    pen.rect(113, 73, 174, 1, gold);
    for (const int x : {170, 227}) pen.tube(x, 74, 3, 61, tones::steel);
    for (int bulb = 0; bulb < 14; ++bulb)
        for (const int x : {108, 292}) {
            // The light climbs: of the first few, bulb 3 is lit at beat 0, bulb 2 at beat 1, bulb
            // 1 at beat 2.
            const bool lit = (bulb + beat) % bulbBeats == 0;
            pen.oval(x, 33 + bulb * 9, 2.6, 2.6, lit ? gold : oxblood);
            pen.oval(x, 33 + bulb * 9, 1.6, 1.6, lit ? white : amber);
        }
}

void drawArcade(const Shelf& shelf) {
    shelf.put("sCasinoBG", 400, 225, 4, arcade);
    shelf.put("sSlotMachine", 400, 225, 2, machine);
    shelf.put("sSlotControls", 400, 54, 1, controls);
    shelf.put("sSlotFrame", 400, 225, bulbBeats, frame);
}
