// The father, a plumber, and the pub by the gasworks where he is on Sundays.

#include "../career/kit/furniture.h"
#include "../career/kit/lighting.h"
#include "../dice.h"
#include "../families.h"
#include "../portraits/character.h"
#include "../portraits/pattern.h"

using namespace career;
using namespace pal;

// ---- The man ----

// clang-format off
// He has three faces, for the son takes after him. The working clothes are the same.
static const Character fairFather = {
    .skin = {bark, leather, honey, peach, cream}, .skull = "father", .nose = "father",
    .marks = {"forty years"}, .hair = "wiry", .beard = "brush",
    .hairColour = {dusk, mauve, mist, fog, chalk}, .breadth = 0.94};
static const Character tanFather = {
    .skin = {bark, cocoa, clay, honey, peach}, .skull = "lean father", .nose = "lean father",
    .iris = umber, .marks = {"forty years", "sun spots"}, .hair = "combed",
    .hairColour = {ink, ink, soot, umber, fog}, .glasses = "reading", .breadth = 0.9};
static const Character darkFather = {
    .skin = skin::dark, .skull = "stout father", .nose = "stout father",
    .iris = umber, .marks = {"forty years"}, .hair = "frosted", .beard = "frosted",
    .hairColour = {dusk, mauve, mist, fog, chalk}, .breadth = 1};

// Takes a copy, so the three faces above stay as they are. What is set here replaces whatever the
// face itself says about these fields.
static Character dressed(Character father) {
    father.bushyBrows = true;
    father.stoop = 3;
    father.clothes = "work jacket";
    father.cloth = {ink, night, abyss, navy, blue};
    father.shirt = {walnut, sand, canvas, cream, white};
    father.trim = dyed::wine;
    return father;
}

// Serves as a left arm in one pose and as a right arm in another with the same numbers: x counts
// outwards from the middle on either side, and a negative x reaches across the body.
static const Arm hanging = {{29, 70}, {27, 100}};
// The order here is the order of the frames in each of the father's sheets, so a new pose belongs
// at the end, or the later frames shift.
static const Pose fatherPoses[] = {
    // He looks you over.
    {.mood = {"appraising", "weary", "set"}, .turn = -0.3, .tilt = -3, .gaze = 1,
     .left = hanging, .right = {{23, 67}, {6, 36}, "at chin"}},
    // The free one, and the good one.
    {.mood = {"weighing", "open", "explaining"}, .turn = 0.25, .tilt = 4,
     .left = {{27, 78}, {18, 68}, "cupped"}, .right = {{27, 74}, {18, 56}, "cupped"}},
    // It's a valve.
    {.mood = {"rueful", "wet", "rueful"}, .turn = -0.25, .tilt = 5, .gaze = 1,
     .left = {{29, 74}, {5, 61}, "on chest"}, .right = hanging},
    // He isn't asking.
    {.mood = {"rueful", "lowered", "pressed"}, .turn = -0.5, .tilt = -7,
     .left = {{30, 72}, {16, 70}, "kneading", 0, "doffed cap"},
     .right = {{30, 72}, {16, 70}, "kneading"}},
    // Quite right.
    {.mood = {"proud", "averted", "pressed"}, .turn = 1, .tilt = -8, .gaze = 1,
     .left = {{28, 68}, {-14, 69}, ""}, .right = {{28, 70}, {-14, 66}, "on sleeve"}},
    // He waits, from the side.
    {.mood = {"rueful", "wet", "pressed"}, .turn = 0.5, .tilt = 5, .gaze = 1,
     .left = {{30, 72}, {16, 70}, "kneading", 0, "doffed cap"},
     .right = {{30, 72}, {16, 70}, "kneading"}}};
// clang-format on

static std::vector<Image> portraits(const Character& father) {
    std::vector<Image> frames;
    // Each pose is copied because the table is constant and the backlight is added here.
    for (Pose pose : fatherPoses) {
        pose.backlight = amber;
        // The head moves a little the way it turns: a turn of 1 puts the eyes at x 68, one of -0.5
        // at 63.5.
        drawCharacter(frames.emplace_back(130, 220), {65 + pose.turn * 3, 46}, 66, dressed(father),
                      pose);
    }
    return frames;
}

// ---- The pub ----

constexpr int counterY = 152, pubFrames = 4;
// Used both for the light and for the lamps themselves, so that they move together.
constexpr Point lamps[] = {{138, 34}, {260, 34}};

// Drawn upwards from the middle of its foot, which is the pen's origin.
static void gasholder(const Pen& pen) {
    pen.rect(-23, -30, 46, 30, violet);
    pen.oval(0, -30, 23, 3, violet);
    pen.rect(10, -30, 13, 30, plum);
    // The posts stand closer together towards the sides, which makes the frame look round.
    for (const int x : {-25, -19, -7, 7, 19, 25}) pen.rect(x, -48, 1, 48, plum);
    // The rings rise by 3 in the middle, as circles do when seen from below.
    for (const int y : {-46, -32, -17}) pen.curve({{-25, y}, {0, y - 3}, {26, y}}, plum);
    for (const int x : {-19, -7, 7})
        pen.line({{x, -47}, {x + 13, -33}}, plum), pen.line({{x + 13, -47}, {x, -33}}, plum);
}

// The arches lie inside one another, each covering the middle of the last, so that only a border
// of 2 and one of 4 pixels remain round the view.
static void pubWindow(const Pen& pen, int frame) {
    pen.shape(arch(12, 10, 102, 122), soot);
    pen.shape(arch(14, 12, 98, 118), walnut);
    within(pen, arch(18, 16, 90, 110), [&](const Pen& out) {
        skyBands(out.on, 16, 100, {dusk, violet, magenta, pink, salmon, gold});
        cloud(out.at(40, 38), 30, magenta, pink);
        for (int puff = 0; puff < 4; ++puff) {
            // A puff ages by a quarter in each frame, and after the fourth it has reached the age
            // at which the next puff began, so the smoke loops without a jump. The division must
            // be in double, or it would give 0 in every frame.
            const double age = puff + frame / double(pubFrames);
            // Rises evenly but drifts left ever faster while it grows: at age 2 it is at (92.6,
            // 40), with radii of 4.3 and 3.4.
            out.oval(97 - age * age * 1.1, 52 - age * 6, 1.5 + age * 1.4, 1.4 + age, mauve);
        }
        // The chimney comes after the smoke and hides the lower part of the youngest puff.
        out.shape({{95, 54}, {99, 54}, {101, 100}, {93, 100}}, plum);
        gasholder(out.at(52, 96));
        out.rect(18, 96, 90, 30, plum);
        out.rect(18, 112, 90, 14, night);
        trace(out.on, "the van outside");
    });
    pen.rect(18, 44, 90, 2, umber);
    for (const int x : {47, 77}) pen.rect(x, 18, 2, 26, umber);
    pen.slab(8, 126, 110, 5, tones::leather);
}

static void backBar(const Pen& pen) {
    constexpr Tones glasses[] = {stuff::baize, tones::brass, tones::leather, stuff::wine};
    pen.slab(284, 16, 120, 130, stuff::darkWood);
    // The seed is fixed because the bar is drawn anew for every frame; with other numbers each
    // time the bottles would jump about. Any added or removed throw changes the bottles after it.
    Dice dice(12);
    for (const int y : {54, 92, 130}) {
        pen.rect(290, y - 32, 110, 32, umber);
        pen.rect(290, y - 32, 110, 4, soot);
        // A bottle is 7 wide, so steps of at least 10 leave a gap between neighbours.
        for (int x = 297; x < 400; x += dice.range(10, 13)) {
            const Tones& glass = dice.of(glasses);
            // With neck and cap a bottle is 9 higher than its body, at most 27, and so stays below
            // the dark strip at the top of the compartment.
            const int body = dice.range(12, 18);
            pen.tube(x - 1, y - body - 8, 3, 9, glass);
            pen.rect(x - 1, y - body - 9, 3, 2, dice.chance(0.5) ? gold : red);
            pen.oval(x + 0.5, y - body, 3.5, 2.5, glass[2]);
            pen.tube(x - 3, y - body, 7, body, glass);
            pen.rect(x - 2, y - body + 4, 5, 5, dice.chance(0.6) ? canvas : sand);
        }
        pen.slab(286, y, 114, 3, tones::wood);
    }
}

// He has been polishing that glass since noon, and hears nothing.
static void landlord(Image& on, int frame) {
    // clang-format off
    const Character man = {
        .skin = skin::tan, .skull = "round", .nose = "broad", .hair = "slick", .beard = "full",
        .hairColour = dyed::coffee, .breadth = 1.15, .stoop = 4, .clothes = "cardigan",
        .cloth = dyed::charcoal, .shirt = dyed::silver};
    // clang-format on
    constexpr Point rub[pubFrames] = {{9, 58}, {11, 56}, {9, 54}, {7, 56}};
    Image figure(on.width, on.height);
    // The right hand goes round a small diamond about (9, 56), one corner in each frame, and is
    // back at the start when the loop begins again.
    drawCharacter(figure, {334, 66}, 36, man,
                  {.mood = {"raised", "heavy", "shut"},
                   .turn = -0.5,
                   .tilt = -5,
                   .gaze = -1,
                   .left = {{31, 72}, {14, 68}, "grip", 0, "pint pot"},
                   .right = {{32, 72}, rub[frame], "back", -50, "tea towel"}});
    // Done while he is still on his own layer, so that the bar behind him isn't changed.
    breathe(figure, {.light = 0.72});
    castOn(on, figure, 4, 2);
}

// Must be drawn after the landlord, since it covers him from y 152 down.
static void counter(const Pen& pen) {
    panelling(pen.on, counterY + 24, 225, {ink, soot, umber, walnut, leather});
    pen.rect(0, counterY, 400, 20, rust);
    // A fixed seed again, or the grain would flicker from frame to frame.
    Dice dice(2);
    for (int grain = 0; grain < 60; ++grain)
        pen.rect(dice.range(-10, 390), counterY + dice.range(2, 18), dice.range(8, 36), 1, bark);
    // After the grain, so that the lit edge stays unbroken.
    pen.rect(0, counterY, 400, 1, amber);
    pen.slab(-2, counterY + 20, 404, 6, tones::leather);
    pen.rect(0, counterY + 26, 400, 3, ink);
    pen.slab(-2, 214, 404, 3, tones::brass);
}

// Paints from back to front, then lights it all, and only then adds what shines by itself or must
// stay bright: window, lamps and the things on the counter.
static void pub(Image& on, int frame) {
    const Pen pen{on};
    pen.rect(0, 0, 400, 225, moss);
    for (int x = 4; x < 400; x += 14)
        for (int y = x / 14 % 2 * 8; y < 110; y += 16)
            pen.at(x + 0.5, y).shape({{0, -3}, {2.4, 0.5}, {0, 4}, {-2.4, 0.5}}, pine);
    // Starts at 104 and so covers the ragged lower end of the wallpaper.
    panelling(on, 104, counterY, stuff::darkWood);
    pen.slab(-2, -2, 404, 9, stuff::darkWood);
    withShadow(on, backBar);
    withShadow(on, [](const Pen& wall) { trace(wall.on, "pictures in the pub"); });
    landlord(on, frame);
    counter(pen);

    Lighting light(on, -1.2);
    for (const Point& lamp : lamps) {
        light.cone({lamp.x, lamp.y + 2}, 0.38, 240, 1.4);
        light.pool({lamp.x, 74}, 24, 24, 0.3);
        // The pool on the counter lies further from the middle of the picture than its lamp: 122.5
        // for the lamp at 138, 275 for the one at 260.
        light.pool({lamp.x + (lamp.x - 200) / 4, 162}, 80, 26, 1.7);
    }
    // The measures of the back bar, but reaching down to the counter at 152.
    light.patch(box(284, 16, 120, 136), 1);
    light.pool({200, 162}, 150, 30, 1);
    light.patch(box(0, counterY + 26, 400, 60), -0.6);
    light.darkCorners(0.4);
    light.apply();

    pubWindow(pen, frame);
    for (const Point& lamp : lamps) stamp(on, "pub lamp", {lamp});
    // Needs window and lamps in place, for they are to shine in the counter, and comes before the
    // things standing on it, which would otherwise be painted over. The 18 rows stay within the
    // board, below its lit edge.
    reflect(on, counterY + 1, 18, 0.16);
    trace(on, "things on the counter");
    // Each bubble rises 5 pixels in a frame and starts again after 20, which is just four frames,
    // so the loop closes. The third one is at y 146, 141, 156 and 151.
    for (int bubble = 0; bubble < 5; ++bubble)
        pen.rect(112 + bubble * 2, 160 - (bubble * 7 + frame * 5) % 20, 1, 1, white);
}

// Each face gets a sheet of its own with the same poses in the same order, so a frame number means
// the same pose in any of them.
void drawFather(const Shelf& shelf) {
    shelf.put("sDadBase", portraits(fairFather));
    shelf.put("sDadBaseAsian", portraits(tanFather));
    shelf.put("sDadBaseBlack", portraits(darkFather));
    shelf.put("sBackgroundBar", 400, 225, pubFrames, pub);
}
