// What may happen to a boxer on a Sunday. The fixed scenery is in life_events.txt.

#include <cmath>
#include <tuple>

#include "../families.h"
#include "../lettering.h"
#include "../props.h"
#include "cast.h"
#include "pattern.h"

using namespace pal;

constexpr int width = 400, height = 225;
constexpr Colour lamplight = hex(0xFFD9A0);

// From the zenith down to the horizon; each band frays into the next.
static void nightSky(Image& on, int horizon, const std::vector<Colour>& bands) {
    // Rounded down to whole pixels: a horizon of 110 with three bands gives 36, so they begin at y
    // 0, 36 and 72.
    const int depth = horizon / int(bands.size());
    for (int band = 0; band < int(bands.size()); ++band) {
        const Colour colour = bands[std::size_t(band)];
        // The rectangle runs on past the lower edge, so a band fills everything under it until the
        // next one paints over it. The order must therefore stay from top to bottom.
        on.rect(0, band * depth, width, height, colour);
        // The fraying: a band at y 36 also puts two rows at y 33 and one at y 30 over the band
        // above it. For the first band these lie outside the picture.
        on.rect(0, band * depth - 3, width, 2, colour);
        on.rect(0, band * depth - 6, width, 1, colour);
    }
    // The stars keep to the upper two fifths of the sky, above y 44 for a horizon of 110. Whatever
    // should hide them has to be drawn after the sky.
    Dice dice(3);
    for (int n = 0; n < 50; ++n) {
        const int x = dice.below(width), y = dice.below(horizon * 2 / 5);
        on.set(x, y, n % 4 ? mist : chalk);
    }
}

// A row of houses from edge to edge, each beginning where the last one ended. All of them throw
// the same dice, so one throw more or less changes the houses that follow to the right.
static void houses(Image& on, int top, int variety, Colour wall, std::uint32_t seed) {
    Dice dice(seed);
    for (int left = -8, across = 0; left < width; left += across) {
        across = dice.range(26, 44);
        const int roof = top + dice.below(variety);
        on.rect(left, roof, across, height, wall);
        // The chimney is 4 wide; the limit of across - 8 keeps it away from the far end of the
        // roof.
        on.rect(left + dice.range(3, across - 8), roof - 6, 4, 6, wall);
        // Windows of 3 by 5 in a grid of 8 by 11. A house 26 wide has columns at 5 and 13, as 21
        // would come too near its edge. Only lit windows are drawn, about two in nine.
        for (int y = roof + 6; y < height; y += 11)
            for (int x = left + 5; x < left + across - 6; x += 8)
                if (dice.chance(0.22)) on.rect(x, y, 3, 5, dice.chance(0.3) ? gold : amber);
    }
}

// The rays of a turning light, which leave `from` between two angles.
static void rays(Image& on, Point from, double length, double first, double last, Colour colour) {
    constexpr int count = 4;
    constexpr double spread = 0.1;
    for (int ray = 0; ray < count; ++ray) {
        // The fractions are 0, 1/3, 2/3 and 1, so both end angles get a ray; the 1.0 keeps this
        // from being a division of integers.
        const double angle = std::lerp(first, last, ray / (count - 1.0));
        const double reach = ray % 2 ? length * 0.7 : length;
        // Angles are in radians, anticlockwise from the right, and y is subtracted because it
        // grows downwards. A ray is a wedge with its two tips 0.1 either side of the angle.
        const auto tip = [&](double side) -> Point {
            return {from.x + reach * std::cos(angle + side),
                    from.y - reach * std::sin(angle + side)};
        };
        on.polygon({from, tip(-spread), tip(spread)}, colour);
    }
}

static void car(Image& on, const char* kind, const Placing& placing, const Tones& paint) {
    stamp(on, kind, placing, {{"paint", paint}});
}

static void policeCar(Image& on, const Placing& placing) {
    // The longest rays come first and the shorter ones go on top. Lengths are in the car's units:
    // 64 becomes 44.8 pixels at a scale of 0.7. The scale must be positive here, as a negative
    // length would point the rays the opposite way.
    for (const auto& [length, left, right] :
         {std::tuple{64, maroon, navy}, {44, red, blue}, {26, coral, pal::sky}}) {
        // Only the lamp's position goes through the placing. The angles belong to the picture,
        // about 172 to 103 degrees here and 8 to 77 for the other lamp, however the car is tilted.
        rays(on, placing(-16, -75), length * placing.xscale, 3.0, 1.8, left);
        rays(on, placing(-1, -75), length * placing.xscale, 0.14, 1.34, right);
    }
    car(on, "prop police car", placing, dyed::navy);
}

static void alley(Image& on) {
    // clang-format off
    const Character talker = {
        .skull = "long", .iris = green, .marks = {"stubble", "scar"},
        .hair = "cropped", .hat = "watch cap", .hatColour = dyed::wine, .breadth = 0.94, .stoop = 5,
        .clothes = "tracksuit", .cloth = dyed::green, .wears = {"chain"}};
    const Character hisFriend = {
        .skin = skin::olive, .skull = "round", .nose = "bulb", .marks = {"stubble"},
        .breadth = 1.35, .stoop = 6, .clothes = "vest", .sleeves = "none", .cloth = dyed::silver,
        .wears = {"tattoo"}};
    // clang-format on
    nightSky(on, 110, {dusk, violet, magenta});
    houses(on, 76, 40, dusk, 4);
    // The two walls leave x 96 to 262 free for the sky and the houses behind them.
    bricks(on, 0, 0, 96, 200, {ink, soot, umber, walnut, leather}, 1);
    bricks(on, 262, 0, 138, 200, {ink, night, dusk, slate, steel}, 2);
    shine(on, 1, {{{62, 24}, 110, 260, lamplight, 0.7, true}}, 4);
    trace(on, "alley walls");
    trace(on, "alley fittings");
    stamp(on, "prop dustbin", {{40, 218}});
    stamp(on, "prop cat", {{42, 164}});
    drawCharacter(on, {282, 70}, 60, hisFriend,
                  {.mood = {"stern", "heavy", "frown"},
                   .turn = -0.5,
                   .right = {{34, 74}, {20, 62}, "grip", 30, "bat"},
                   .backlight = orange});
    // He comes after his friend, and so stands in front where they overlap.
    drawCharacter(on, {146, 104}, 66, talker,
                  {.mood = {"stern", "heavy", "smirk"},
                   .turn = 0.4,
                   .tilt = -6,
                   .right = {{33, 72}, {24, 50}, "thumb", 42},
                   .backlight = steel});
}

static void speeding(Image& on) {
    nightSky(on, 130, {night, dusk, violet, magenta});
    trace(on, "road land");
    for (int x = 10; x < width; x += 44) on.rect(x, 145, 3, 7, dusk);
    // Dashes of 70 with gaps of 40. The first begins at -30, so the line seems to come from
    // outside the picture.
    for (int x = -30; x < width; x += 110) on.rect(x, 186, 70, 2, canvas);
    stamp(on, "road sign", {{352, 150}});
    drawText(on, Type::large, 352, 42, "30", ink, Align::centre);
    // Each shadow goes down before its car. The police car is smaller, 0.7 against 1.1, and higher
    // up, which puts it further away.
    on.ellipse(66, 178, 76, 4, dusk);
    policeCar(on, {{66, 178}, 0.7, 0.7, -2});
    on.ellipse(258, 209, 112, 4, night);
    car(on, "prop boxer's car", {{258, 205}, 1.1, 1.1, -3}, dyed::red);
    trace(on, "road dust");
}

static void routineStop(Image& on) {
    // clang-format off
    const Character sergeant = {
        .skull = "round", .nose = "bulb", .hair = "cropped", .beard = "moustache",
        .hat = "police", .hatColour = dyed::navy, .breadth = 1.12, .stoop = 3,
        .clothes = "uniform", .cloth = dyed::blue};
    const Character constable = {
        .skin = skin::brown, .skull = "oval", .nose = "fine", .madeUp = true, .hair = "bun",
        .hairColour = dyed::black, .hat = "police", .hatColour = dyed::navy, .breadth = 0.9,
        .stoop = 3, .clothes = "uniform", .cloth = dyed::blue};
    // clang-format on
    nightSky(on, 90, {dusk, violet, magenta});
    // The far row reaches higher and has to come first, because the near one covers its lower
    // part.
    houses(on, 30, 40, dusk, 7);
    houses(on, 70, 30, night, 8);
    on.rect(0, 146, width, height, slate);
    on.rect(0, 146, width, 2, steel);
    policeCar(on, {{208, 158}, 0.8, 0.8});
    drawCharacter(on, {90, 80}, 64, sergeant,
                  {.mood = {"wry", "heavy", "frown"},
                   .turn = 0.6,
                   .gaze = 1,
                   .right = {{33, 72}, {30, 62}, "grip", 10, "pad"},
                   .backlight = coral});
    drawCharacter(on, {310, 88}, 60, constable,
                  {.mood = {"stern", "open", "talk"},
                   .turn = -0.6,
                   .tilt = -4,
                   .gaze = -1,
                   .left = {{34, 68}, {40, 44}, "grip", 8, "torch"},
                   .backlight = azure});
    // The glove lies between two layers of the same pattern: layer 0 is under it, layer 1 over it.
    trace(on, "stop roof");
    stamp(on, "prop glove", {{190, 186}, 0.85, 0.85, -20});
    trace(on, "stop roof", 1);
}

static void aliens(Image& on) {
    nightSky(on, 160, {ink, night, abyss, navy});
    trace(on, "field land");
    // Three wedges share a top 28 wide and have feet of 132, 100 and 60, so they overlap most in
    // the middle of the beam.
    for (const int spread : {66, 50, 30})
        on.polygon({{116, 56}, {144, 56}, {130 + spread, 196}, {130 - spread, 196}},
                   faded(lime, 0.25));
    settle(on);
    stamp(on, "field saucer", {{130, 42}, 1, 1, -3});
    stamp(on, "field cow", {{128, 128}, 1, 1, -18});
    Dice dice(5);
    // Blades of grass. x is even, so x % 3 is 0 at multiples of 6, and one blade in three is moss.
    for (int x = 0; x < width; x += 2) {
        const int top = dice.range(204, 220), lean = dice.range(-3, 3);
        on.line(x, height, x + lean, top, x % 3 ? ink : moss);
    }
    // This placing also turns the body: with a shift of -2 and a halfWidth of 22, the middle moves
    // 3.2 pixels to the left, while what is 22 units out stays.
    stamp(on, "field visitor", {{306, 88}, 1.6, 1.6, 0, -2, 22});
    stamp(on, "prop glove", {{243, 148}, 1.6, 1.6, -10});
}

static void manAtTheDoor(Image& on) {
    // clang-format off
    const Character salesman = {
        .skull = "long", .iris = blue, .hair = "cropped", .beard = "pencil",
        .hat = "fedora", .hatColour = dyed::grey, .breadth = 0.92,
        .clothes = "dinner jacket", .cloth = dyed::sky};
    // clang-format on
    on.rect(0, 0, width, height, dusk);
    // Stripes 16 apart, with stars halfway between them. x % 32 is 4 and 20 in turn, so
    // neighbouring columns are staggered by half of the 32 between two stars.
    for (int x = 4; x < width; x += 16) {
        on.rect(x, 0, 1, height, slate);
        for (int y = x % 32; y < height; y += 32) star(on, x + 8.5, y, 3, 1, slate);
    }
    trace(on, "door landing");
    drawCharacter(on, {208, 72}, 64, salesman,
                  {.mood = {"raised", "wide", "grin"},
                   .turn = -0.3,
                   .tilt = 5,
                   .left = {{33, 68}, {34, 44}, "open", 12},
                   .right = {{33, 70}, {38, 50}, "grip", 4, "nozzle"}});
    trace(on, "door suitcase");
    trace(on, "door frame");
    // The tilts are 8 degrees either side of upside down, and the negative xscale makes the second
    // glove the mirror image of the first.
    stamp(on, "prop glove", {{38, 96}, 1, 1, 188});
    stamp(on, "prop glove", {{54, 104}, -1, 1, 172});
}

// The suit that is tight on one of them hangs on the other.
static void menInBlack(Image& on) {
    // clang-format off
    const Character tall = {
        .skull = "round", .hair = "cropped", .hairColour = dyed::black,
        .glasses = "dark", .breadth = 1.25, .stoop = 4,
        .clothes = "suit", .cloth = dyed::black, .trim = dyed::black};
    // clang-format on
    Character small = tall;
    // He starts as a copy of the tall one, so a change to the suit or the glasses above reaches
    // both.
    small.skin = skin::tan;
    small.hair = "slick";
    small.skull = "long";
    small.stoop = 9;
    small.stature = 1.1;
    small.breadth = 1.1;

    nightSky(on, 150, {navy, blue, azure, pal::sky, salmon});
    stamp(on, "field saucer", {{350, 30}, 0.25, 0.25, 10});
    trace(on, "field by morning");
    car(on, "prop car", {{344, 186}, -0.6, 0.6}, dyed::black);
    drawCharacter(on, {132, 58}, 66, tall,
                  {.mood = {"stern", "open", "frown"},
                   .turn = 0.3,
                   .left = {{33, 74}, {22, 62}, "grip", -8, "flask"}});
    drawCharacter(on, {242, 122}, 58, small,
                  {.mood = {"wry", "open", "talk"}, .turn = -0.4, .right = arm::fingerUp});
}

constexpr int spyhole = 103;  // its radius

// Whoever has knocked is drawn apart, and laid over it.
static void throughTheSpyhole(Image& on) {
    trace(on, "spyhole stairs");
    // The door is a picture of its own because its hole must be cut before it is laid over the
    // stairs.
    Image door(width, height, umber);
    Dice dice(6);
    for (int n = 0; n < 160; ++n) {
        const int x = dice.below(width), y = dice.range(-40, height), length = dice.range(14, 70);
        door.rect(x, y, 1, length, n % 3 ? soot : walnut);
    }
    const Point middle{width / 2, height / 2};
    // Rings from the largest to the smallest, each covering the middle of the one before. The
    // brass, with a radius of 118 about y 112, runs out of the picture at top and bottom.
    door.ellipse(middle.x + 3, middle.y + 3, 120, 120, soot);
    ball(door, middle, 118, 118, tones::brass);
    door.ellipse(middle.x, middle.y, 110, 110, amber);
    door.ellipse(middle.x - 1, middle.y - 1, 108, 108, rust);
    door.ellipse(middle.x, middle.y, 105, 105, ink);
    door.change([&](int x, int y, Colour c) {
        // An empty colour lets the stairs show through. Distances are measured from pixel centres,
        // hence the 0.5. The hole's radius is 2 less than the last ring's, which leaves a rim of
        // ink.
        return std::hypot(x + 0.5 - middle.x, y + 0.5 - middle.y) < spyhole ? Colour() : c;
    });
    on.draw(door, 0, 0);
}

static void fan(Image& on) {
    // clang-format off
    const Character person = {
        .skull = "round", .nose = "bulb", .iris = moss, .marks = {"freckles"}, .hair = "tousled",
        .hairColour = dyed::ginger, .glasses = "round", .breadth = 1.1, .stoop = 4,
        .clothes = "star tee", .sleeves = "short", .cloth = dyed::violet, .trim = dyed::lime};
    // clang-format on
    drawCharacter(on, {84, 74}, 78, person,
                  {.mood = {"raised", "wide", "grin"},
                   .turn = 0.2,
                   .tilt = -9,
                   .right = {{32, 68}, {30, 42}, "grip", 4, "mouthguard"}});
}

static void cousin(Image& on) {
    // clang-format off
    const Character person = {
        .skin = skin::tan, .skull = "long", .marks = {"stubble"}, .hair = "mane", .beard = "goatee",
        .breadth = 0.9, .clothes = "holiday shirt", .sleeves = "short", .cloth = dyed::sky,
        .shirt = dyed::gold};
    // clang-format on
    trace(on, "spyhole drums");
    drawCharacter(on, {112, 62}, 64, person,
                  {.mood = {"raised", "smiling", "beam"},
                   .turn = -0.3,
                   .tilt = 6,
                   .right = {{33, 70}, {33, 46}, "grip", 4, "drumsticks"}});
    // The second layer goes over him, so he sits between the two parts of the pattern.
    trace(on, "spyhole drums", 1);
}

static void neighbour(Image& on) {
    // clang-format off
    const Character person = {
        .skull = "square", .nose = "broad", .iris = blue, .bushyBrows = true, .marks = {"scar"},
        .beard = "full", .hairColour = dyed::black, .breadth = 1.7, .stoop = 9, .clothes = "vest",
        .sleeves = "none", .cloth = dyed::wine, .wears = {"tattoo"}};
    // clang-format on
    drawCharacter(on, {100, 54}, 78, person,
                  {.mood = {"stern", "stern", "frown"},
                   .turn = 0.2,
                   .right = {{30, 76}, {15, 64}, "grip", -4, "teacup"}});
}

static void caller(Image& on, int who) {
    // The frame number picks from this list, so its length must agree with the count that
    // drawLifeEvents gives for "sCallers".
    constexpr void (*callers[])(Image&) = {fan, cousin, neighbour};
    callers[who](on);
    // The same test as for the hole in the door. Before any enlargement, a caller with his corner
    // at 97, 9 fills the hole exactly: 200 - 103 and 112 - 103.
    on.change([](int x, int y, Colour c) {
        return std::hypot(x + 0.5 - spyhole, y + 0.5 - spyhole) < spyhole ? c : Colour();
    });
}

static void fullMoon(Image& on) {
    nightSky(on, 200, {night, abyss, navy, blue});
    trace(on, "moon disc");
    houses(on, 160, 26, night, 2);
    trace(on, "moon church");
    trace(on, "moon howler");
    stamp(on, "prop glove", {{183, 87}, 0.75, 0.75, -20});
    stamp(on, "prop glove", {{255, 90}, -0.75, 0.75, 30});
}

void drawLifeEvents(const Shelf& shelf) {
    std::vector<Image> frames;
    // The order here is the order of the frames in "BGs"; a scene put in the middle renumbers
    // those after it.
    for (const auto draw : {alley, speeding, routineStop, aliens, manAtTheDoor, menInBlack,
                            throughTheSpyhole, fullMoon}) {
        Image on(width, height);
        draw(on);
        // The border is drawn before the enlargement, so its one pixel becomes two.
        on.frame(0, 0, width, height, ink);
        frames.push_back(on.enlarged(2));
    }
    shelf.put("BGs", frames);
    shelf.put("sCallers", 2 * spyhole, 2 * spyhole, 3, caller);
}
