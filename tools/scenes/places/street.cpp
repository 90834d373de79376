// rm_streetArena: a yard between brick houses. One orange street lamp, a train on its way home over
// the roofs, wet asphalt, and everybody from the block.

#include <cmath>

#include "../people.h"
#include "../props.h"
#include "../ring_art.h"
#include "places.h"

using namespace pal;

// Both palettes run from dark to light in five steps. The fourth step, walnut or slate, also edges
// the left side of a house in houses().
constexpr Tones nightBrick = {ink, night, umber, walnut, leather};
constexpr Tones coldBrick = {ink, night, dusk, slate, steel};

static void nightSky(Image& on) {
    on.rect(on.left, 0, on.width, 400, night);
    on.rect(on.left, 70, on.width, 330, dusk);
    on.rect(on.left, 120, on.width, 280, slate);
    // Every second pixel of the row above a band already takes the colour of the band below, which
    // softens the two hard edges at 70 and 120.
    for (int x = on.left; x < on.right(); x += 2) {
        on.set(x, 69, dusk);
        on.set(x + 1, 119, slate);
    }
    on.ellipse(372, 44, 15, 15, chalk);  // the moon behind a chimney
    on.ellipse(372, 44, 14, 14, white);
    on.ellipse(367, 40, 4, 3, chalk);
    on.ellipse(376, 49, 3, 3, chalk);
    // The seed is fixed, so the stars stand in the same places on every run. One star in four is
    // fog, the rest steel.
    Dice dice(4);
    for (int n = 0; n < 60; ++n)
        on.set(on.left + dice.below(on.width), dice.below(90), n % 4 ? steel : fog);
    // Six flat ellipses, 13 apart and 20 to 15 wide to each side, overlap into one streak that
    // thins and rises to the right. The three streaks start at 250, 340 and 430, each 9 lower than
    // the last.
    for (int k = 0; k < 3; ++k)  // clouds drawn out by the wind
        for (int n = 0; n < 6; ++n)
            on.ellipse(250 + k * 90 + n * 13, 84 + k * 9 - n, 20 - n, 2.5, k % 2 ? slate : steel);
}

// Houses of the next street, and the line over the roofs with a lit train.
static void haze(Image& on) {
    Dice dice(12);
    // The loop has no step of its own: the last line of the body moves x on by the width of the
    // house and a gap. All houses share one row of throws, so one throw more or less changes every
    // house after it.
    for (int x = on.left; x < on.right();) {
        const int w = dice.range(26, 46), top = dice.range(96, 128);
        // The highest roof lies at 96, and 96 + 304 = 400, so each wall reaches down to row 400
        // whatever its roof.
        on.rect(x, top, w, 304, dusk);
        on.rect(x, top, w, 1, steel);
        if (dice.chance(0.5)) on.rect(x + 6, top - 8, 5, 8, dusk);
        for (int y = top + 6; y < 210; y += 9)
            for (int i = x + 4; i < x + w - 5; i += 7)
                if (dice.chance(0.28)) on.rect(i, y, 3, 4, dice.chance(0.6) ? amber : rust);
        x += w + dice.range(0, 5);
    }
    for (int x = on.left; x < on.right(); x += 62) {  // pillars and arches
        on.rect(x, 190, 9, 90, night);
        on.rect(x, 190, 2, 90, slate);
        // The braces end at 187, inside the girder that is drawn next over rows 182 to 189, so
        // their upper ends vanish behind it.
        on.line(x + 9, 196, x + 20, 187, night, 3);
        on.line(x, 196, x - 11, 187, night, 3);
    }
    on.rect(on.left, 182, on.width, 8, night);
    on.rect(on.left, 182, on.width, 1, steel);
    for (int x = on.left; x < on.right(); x += 8) on.rect(x, 185, 4, 3, ink);
    for (int car = 0; car < 4; ++car) {  // the train
        // Cars are 63 long and come every 66, which leaves 3 pixels between them. The four cover
        // 206 to 466, a little more than the gap of 228 to 428 that houses() leaves open.
        const int x = 206 + car * 66;
        on.rect(x, 162, 63, 19, slate);
        on.rect(x + 1, 161, 61, 1, steel);
        on.rect(x, 176, 63, 1, maroon);
        for (int k = 0; k < 6; ++k) {
            on.rect(x + 4 + k * 10, 166, 7, 7, gold);
            on.rect(x + 4 + k * 10, 166, 7, 2, lemon);
            // Two of the six windows in a car stay empty, and the car number moves them: windows 0
            // and 3 in car 0, 2 and 5 in car 1. Neighbouring cars so don't look alike.
            if ((k + car) % 3) on.rect(x + 6 + k * 10, 169, 3, 4, umber);  // heads
        }
        // The wheels fill rows 180 and 181 and stand right on the girder, whose top edge is row
        // 182.
        on.rect(x + 8, 180, 8, 2, ink);
        on.rect(x + 46, 180, 8, 2, ink);
    }
}

// x and y are the corner of the pane, and the frame and sill reach beyond it. who counts only
// behind a lit pane: 1 is a person, 2 a curtain, and 0 an empty room.
static void window(Image& on, int x, int y, bool lit, int who) {
    on.rect(x - 1, y - 1, 14, 20, soot);
    on.rect(x, y, 12, 18, lit ? orange : night);
    if (lit) {
        on.rect(x, y, 12, 4, gold);
        if (who == 1) {  // somebody leans out
            on.rect(x + 3, y + 7, 6, 11, umber);
            on.ellipse(x + 6, y + 6, 3, 3.5, soot);
        }
        if (who == 2) on.rect(x + 7, y, 5, 18, amber);  // curtain
    } else {
        on.rect(x + 1, y + 1, 4, 7, dusk);
    }
    // The crossbar comes after the person and the curtain, so that it lies in front of both.
    on.rect(x, y + 8, 12, 1, soot);
    on.rect(x - 2, y + 18, 16, 2, leather);
    on.rect(x - 2, y + 20, 16, 1, ink);
}

static void fireEscape(Image& on, int x, int y, int floors) {
    for (int f = 0; f < floors; ++f) {
        // Platforms come every 42 rows, the same distance as the rows of windows in houses(). With
        // y = 20 the first platform lies at 34, just under the sill of the first window at 14.
        // Change both distances together.
        const int top = y + f * 42;
        on.rect(x, top + 14, 52, 2, ink);
        on.rect(x, top + 14, 52, 1, steel);
        for (int i = 0; i <= 52; i += 4) on.rect(x + i, top + 3, 1, 11, ink);
        on.rect(x, top + 2, 53, 1, slate);
        // A ladder leads down towards the platform at top + 56, so the lowest floor gets none.
        if (f + 1 < floors) {
            on.line(x + 8, top + 16, x + 40, top + 54, ink, 3);
            on.line(x + 7, top + 16, x + 39, top + 54, steel);
        }
    }
}

static void houses(Image& on, int frame) {
    // The seed fixes both the bricks and the windows and has nothing to do with frame, so the
    // walls hold still while the picture moves.
    const auto house = [&](int x, int w, const Tones& tones, std::uint32_t seed) {
        bricks(on, x, 0, w, 262, tones, seed);
        on.rect(x, 0, 2, 262, tones[3]);
        on.rect(x + w - 2, 0, 2, 262, ink);
        Dice dice(seed);
        for (int row = 0; row < 5; ++row)
            for (int i = x + 12; i < x + w - 16; i += 26)
                window(on, i, 14 + row * 42, dice.chance(0.42), dice.below(3));
    };
    // The houses grow from the edges of the layer to 228 and from 428 on. The 200 pixels between
    // them stay untouched, and the train shows through there.
    house(on.left, 228 - on.left, nightBrick, 3);
    house(428, on.right() - 428, coldBrick, 8);
    fireEscape(on, 168, 20, 5);
    fireEscape(on, 436, 41, 5);
    // A sign without words: the glove of the old gym, half of its tubes dead.
    on.rect(232, 84, 4, 3, ink);
    on.rect(234, 74, 24, 30, ink);
    on.rect(234, 74, 24, 1, slate);
    limb(on, {241, 92, 2}, {241, 95, 2}, {maroon, maroon, scarlet, scarlet, coral});
    ball(on, {247, 86}, 6.5, 6, {maroon, maroon, scarlet, scarlet, coral});
    // This tube is all that differs between the two frames: ink in even ones, maroon in odd ones.
    on.ellipse(247, 87, 4, 3.5, frame % 2 ? maroon : ink);
    // A wire fence closes the gap between the houses.
    for (int x = 228; x < 428; ++x)
        for (int y = 196; y < 258; ++y)
            if ((x + y) % 6 == 0 || (x - y + 600) % 6 == 0) on.set(x, y, y < 199 ? steel : slate);
    on.rect(228, 195, 200, 2, steel);
    // The limit is 430 and not 428, so that the sixth post, at 428, is drawn where the fence meets
    // the right house.
    for (int x = 228; x < 430; x += 40) on.rect(x, 192, 2, 68, steel);

    // The lights come last, when walls, windows, sign and fence are all in the picture. Whatever
    // is drawn after this call misses them.
    shine(on, 0.5,
          {{{452, 118}, 150, 190, hex(0xFFB050), 1.1},
           {{330, 250}, 170, 60, hex(0xFFC070), 0.4},
           {{212, 170}, 120, 140, hex(0x8088FF), 0.45}},
          6);
}

// Neighbours stand in a half circle, dark against the lamp, and the fires at the corners light
// them.
static void neighbours(Image& on, int frame) {
    on.rect(on.left, 250, on.width, 150, night);
    // A row throws the same people from its seed in every frame, and only their posture follows
    // frame. The smallest step is 21 - 3 = 18, so x always moves on.
    const auto row = [&](int y, int from, int to, int step, double light, std::uint32_t seed) {
        Dice dice(seed);
        for (int x = from; x < to; x += step + dice.range(-3, 4)) {
            const Person who = anyone(dice, 0.5);
            // This is 0 in the middle of the yard and grows outwards, towards the burning drums.
            // At x = 498 it is 1, which lifts the light of the back row from 0.4 to 0.52.
            const double lamp = std::abs(x - 328) / 170.0;
            Image one = standingPerson(who, frame);
            breathe(one, {light + 0.12 * lamp, hex(0xFFC890), 0.18, night});
            on.draw(one, x - 17, y - 62 + dice.range(-1, 1));
        }
    };
    // The back row is darker and has to come first, since the row at 260 overlaps it.
    row(250, 60, 610, 21, 0.4, 21);
    row(260, 50, 620, 24, 0.55, 22);
}

// floor is the row on which the drum stands, and x its middle. The flames depend on frame alone.
static void drum(Image& on, int x, int floor, int frame) {  // a burning oil drum
    for (int n = 0; n < 5; ++n) {
        // Heights run from 9 to 17. Frame 0 gives 9, 16, 14, 12, 10 and frame 1 gives 14, 12, 10,
        // 17, 15, so the tongues jump without any dice.
        const double tall = 9 + (n * 7 + frame * 5) % 9;
        const int i = x - 7 + n * 3;
        on.polygon({{i - 2, floor - 26}, {i + 3, floor - 26}, {i + 1, floor - 26 - tall}}, orange);
        on.polygon({{i - 1, floor - 26}, {i + 2, floor - 26}, {i + 1, floor - 26 - tall * 0.6}},
                   lemon);
    }
    on.rect(x - 9, floor - 26, 19, 26, walnut);
    on.rect(x - 9, floor - 26, 3, 26, leather);
    on.rect(x + 5, floor - 26, 5, 26, umber);
    for (int y : {26, 18, 9}) on.rect(x - 9, floor - y, 19, 1, soot);
    // The glow covers the uppermost hoop but for one pixel at each end, so it must follow the
    // hoops.
    on.rect(x - 8, floor - 26, 17, 2, amber);
    for (int k = 0; k < 3; ++k) on.rect(x - 5 + k * 5, floor - 15, 2, 3, orange);
}

static void asphalt(Image& on) {
    on.rect(0, 254, 656, 146, dusk);
    // The floor is painted anew for each of its frames. The fixed seed keeps cracks, grit and gaps
    // in the chalk from crawling about.
    Dice dice(6);
    for (int y = 254; y < 400; ++y)
        for (int x = 0; x < 656; ++x) {
            // d is the distance from the middle of the lit patch, measured in its half axes of 176
            // and 34. At (334, 284) it is 0, which gives mist, and at (510, 284) it is 1, which
            // gives slate.
            const double d = std::hypot((x - 334) / 176.0, (y - 284) / 34.0);
            on.set(x, y, d < 0.5 ? mist : d < 0.78 ? steel : d < 1.04 ? slate : dusk);
        }
    for (int n = 0; n < 210; ++n) {  // cracks and grit
        const int x = dice.below(656), y = dice.range(256, 398);
        // A crack is darker than the ground it starts on, so the ground has to be read before it
        // is painted over.
        const Colour c = on.at(x, y);
        on.rect(x, y, dice.range(1, 5), 1,
                c == Colour(mist)    ? steel
                : c == Colour(steel) ? slate
                                     : night);
    }
    // Puddles keep what the sky and the lamp throw at them.
    for (const auto& [x, y, w] : {std::array{226, 297, 26},
                                  {418, 291, 22},
                                  {300, 307, 30},
                                  {126, 300, 36},
                                  {520, 304, 32},
                                  {380, 334, 46}}) {
        on.ellipse(x, y, w, w * 0.12, dusk);
        on.ellipse(x + w * 0.4, y + 2, w * 0.6, w * 0.1, dusk);
        on.ellipse(x, y + 0.5, w * 0.8, w * 0.07, night);
        // The sky shines on the left half and the lamp on the right. w is whole, so the divisions
        // round down: a puddle of 22 gets 5 pixels of gold from x + 3 and 4 of amber from x + 4.
        on.rect(x - w / 2, y - 1, w / 2, 1, steel);
        on.rect(x + w / 6, y, w / 4, 1, gold);
        on.rect(x + w / 5, y + 1, w / 5, 1, amber);
    }
    // The ring is a square of chalk.
    for (int y = 259; y <= 307; ++y)
        for (int side : {0, 1}) {
            // The sides follow the same edges as the canvas of a real ring. The right stroke
            // starts 3 pixels early, so that it ends on the edge and not beyond it.
            const int x = int(side ? canvasRight(y) - 3 : canvasLeft(y));
            if (dice.chance(0.8)) on.rect(x, y, 3, 1, chalk);
        }
    // The far line is one row of fog, the near one two rows of chalk and longer, which makes the
    // square lie flat.
    for (int x = 200; x < 456; ++x)
        if (dice.chance(0.85)) on.set(x, 259, fog);
    for (int x = 171; x < 485; ++x)
        if (dice.chance(0.85)) on.rect(x, 307, 1, 2, chalk);
    // The emblem is squeezed to 100 by 28 to lie on the ground. The largest samples are 99 * 60 /
    // 100 = 59 and 27 * 60 / 28 = 57, so both stay below 60.
    const Image sign = emblem(chalk, 60);
    for (int y = 0; y < 28; ++y)
        for (int x = 0; x < 100; ++x)
            if (sign.at(x * 60 / 100, y * 60 / 28).a && dice.chance(0.9))
                on.set(278 + x, 270 + y, fog);
}

// The only lamp that nobody has broken yet.
static void streetLamp(Image& on) {
    on.ellipse(414, 263, 66, 7, Colour(orange, 150));
    on.ellipse(414, 263, 44, 4, Colour(gold, 120));
    for (int y = 152; y < 262; ++y) {
        // The cone is 10 wide to each side at the lamp and about 66 at row 261, as wide as the
        // pool of light on the ground.
        const double half = 10 + (y - 152) * 0.52;
        // It fades above the boxers' heads: brown air would hide a brown skin.
        const int strength = std::max(44 - (y - 152) / 16 * 8, 12);
        // Three strips lie on one another, each narrower than the last, so the light gathers in
        // the middle. Their strength falls from 44 by 8 every 16 rows and stays at 12 from row 216
        // on.
        for (int k = 0; k < 3; ++k) {
            const double w = half * (1 - k * 0.28);
            on.rect(int(414 - w), y, int(2 * w), 1, Colour(k < 2 ? orange : gold, strength));
        }
    }
    on.rect(440, 146, 4, 118, ink);
    on.rect(440, 146, 1, 118, steel);
    on.rect(437, 256, 10, 8, ink);
    on.line(441, 147, 430, 142, ink, 3);
    on.line(430, 142, 412, 142, ink, 3);
    on.line(430, 141, 412, 141, steel);
    // The head is centred on 414, like the cone and the pool. Whoever moves the lamp must move all
    // three.
    on.rect(402, 142, 24, 6, ink);
    on.rect(402, 142, 24, 1, steel);
    on.rect(404, 148, 20, 3, lemon);
    on.rect(408, 151, 12, 2, white);
}

Place street(bool whole) {
    Place place("rm_streetArena", whole);
    place.smoke = {0.85, {hex(0x0A2A3C), hex(0x84A490)}};
    place.floorLight = hex(0xF0FFE4);
    place.layer("Lighting", nightSky);
    place.layer("Haze", haze);
    place.layer("Cityscape", 2, houses);
    place.layer("CrowdClose", crowdFrames, neighbours);
    // The order matters: asphalt() sets every pixel from row 254 down, so lamp and drums can only
    // follow it. The second drum runs two frames ahead, and the fires don't flicker in step.
    place.layer("Floor", 4, [](Image& on, int frame) {
        asphalt(on);
        streetLamp(on);
        drum(on, 188, 268, frame);
        drum(on, 470, 268, frame + 2);
    });
    place.layer("FrontDumpsters", [](Image& on) {
        for (int x : {40, 520}) {
            on.polygon({{x, 318}, {x + 96, 318}, {x + 90, 372}, {x + 6, 372}}, pine);
            on.rect(x, 316, 96, 4, moss);
            on.rect(x, 316, 96, 1, green);
            for (int i = x + 10; i < x + 90; i += 16) on.rect(i, 322, 3, 48, ink);
            on.polygon({{x - 2, 316}, {x + 98, 316}, {x + 92, 304}, {x + 6, 306}}, ink);
            on.rect(x + 6, 305, 86, 1, steel);
            // The bags come after the lid and the steel edge, because they bulge out over both.
            on.ellipse(x + 28, 304, 12, 6, night);
            on.ellipse(x + 50, 303, 14, 7, slate);
        }
    });
    place.layer("FrontStuff", crowdFrames,
                [](Image& on, int frame) { backsInFront(on, frame, 31, ink, amber); });
    return place;
}
