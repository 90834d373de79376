// rm_gymArena: an old brick gym in the mountains. Daylight falls through the tall windows, and the
// snow outside is the only white thing that never sweated.

#include <cmath>

#include "../people.h"
#include "../props.h"
#include "../ring_art.h"
#include "places.h"

using namespace pal;

// What the windows show: peaks in the morning sun.
static void mountains(Image& on) {
    on.rect(on.left, 0, on.width, 400, pal::sky);
    on.rect(on.left, 96, on.width, 304, ice);
    // Each is a tent of ridges: the sunny side left of the top, the shaded one right of it, and
    // snow that thins out towards the valley.
    const auto peak = [&](double x, double top, double half, const Tones& t, std::uint32_t seed) {
        Dice dice(seed);
        const double foot = 232;
        // All three start at the summit. The outlines then spread with the slope, while the ridge
        // wanders on its own between light and shade.
        double ridge = x, left = x, right = x;
        for (int y = int(top); y < int(foot); ++y) {
            const double down = (y - top) / (foot - top);
            // The range leans a little to the right, by 0.075 a row at its middle, so the ridge is
            // not a plumb line.
            ridge += dice.real(-1.1, 1.25);
            // Taking the minimum, and the maximum below, lets the outline widen but never shrink,
            // whatever the jitter does. For the first peak at row 162, down is 0.5 and the left
            // edge lies near 226 - 65 = 161.
            left = std::min(left, x - half * down + dice.real(-2, 2));
            right = std::max(right, x + half * down + dice.real(-2, 2));
            for (int i = int(left); i < int(right); ++i) {
                const bool sunny = i < ridge;
                // Rock shows in gullies that run down the slope.
                const double gully = i + (sunny ? 0.62 : -0.62) * y;
                // The last two terms climb from -1.3 at the summit to about 1.3 at the foot, and
                // the sines add at most 2.05 either way. So at the very top rock cannot pass 0.75,
                // and the barest tone, which needs 0.9, appears only further down.
                const double rock = std::sin(gully * 0.34 + seed) + 0.7 * std::sin(gully * 0.13) +
                                    0.35 * std::sin(y * 0.33 + gully) + 2.6 * down - 1.3;
                // Both sides use the same thresholds, with the shaded side two tones darker: 2, 3,
                // 4 in the sun become 0, 1, 2.
                const int tone = rock > 0.9   ? (sunny ? 2 : 0)
                                 : rock > 0.4 ? (sunny ? 3 : 1)
                                 : sunny      ? 4
                                              : 2;
                on.set(i, y, t[std::size_t(tone)]);
            }
        }
    };
    // The two outer peaks come first, in paler tones; the tallest is painted last and stands in
    // front of them.
    peak(226, 92, 130, {steel, mist, fog, chalk, white}, 1);
    peak(440, 78, 140, {steel, mist, fog, chalk, white}, 2);
    peak(322, 50, 150, {slate, steel, mist, fog, white}, 3);
    // Right of zero the trees are 16 to 28 tall: x = 10 gives 70 % 13 = 5, hence 21. Left of zero
    // the remainder is negative and they are 4 to 16 tall.
    for (int x = on.left; x < on.right(); x += 5) {  // the forest below
        const int tall = 16 + x * 7 % 13;
        on.polygon({{x, 222 - tall}, {x + 5, 230}, {x - 5, 230}}, x % 3 ? moss : pine);
    }
    // Covers the trunks' straight lower edge and the feet of the peaks, which end at row 232.
    on.rect(on.left, 226, on.width, 174, pine);
}

// x is the middle of the bag and top the row where the leather begins; the chain takes the nine
// rows above it, so top must be larger than 9.
static void heavyBag(Image& on, int x, int top, int length, const Tones& t) {
    on.line(x, 0, x, top - 9, slate);
    on.line(x, top - 9, x - 6, top, steel);
    on.line(x, top - 9, x + 6, top, steel);
    // The end points sit 8 inside, as much as their radius, so that the rounded ends finish at top
    // and at top + length.
    limb(on, {x, top + 8, 8}, {x, top + length - 8, 8}, t, {-0.2, -0.6, 0.7});
    on.rect(x - 8, top + 1, 16, 3, night);
    for (int y : {top + length / 3, top + length * 2 / 3}) on.rect(x - 8, y, 16, 1, t[0]);
    on.rect(x - 3, top + length / 2 - 4, 6, 5, t[1]);  // worn through and taped
}

// Somebody is always here: one works on the bag, one skips. They have no time to look.
static void regulars(Image& on, int frame) {
    const Tones skin = {bark, cocoa, clay, clay, honey}, shade = {soot, umber, cocoa, clay, clay};
    // Two poses, chosen by the parity of the frame. The layer is built with two frames to match.
    const int beat = frame % 2;
    const double x = 244, y = 250;  // the man at the bag
    limb(on, {x, y - 20, 3.6}, {x - 5, y - 2, 2.6}, tones::iron);
    limb(on, {x + 1, y - 20, 3.6}, {x + 7, y - 2, 2.6}, tones::steel);
    limb(on, {x, y - 25, 4}, {x + 1, y - 35, 5.4}, {dusk, slate, steel, steel, mist});
    ball(on, {x + 4, y - 45}, 4, 4.6, skin);
    ball(on, {x + 3, y - 48}, 4.2, 3, {ink, ink, soot, umber, umber});
    // On beat 1 the fist goes 5 pixels further: the glove's front moves from about 260 to 265. The
    // bag beside him, whose left edge is then at 263, shifts one pixel in the same frame.
    limb(on, {x + 3, y - 37, 2.4}, {x + 10 + beat * 5, y - 37, 2}, skin);
    ball(on, {x + 13 + beat * 5, y - 37}, 3.4, 3.2, tones::leather);
    limb(on, {x - 1, y - 36, 2.4}, {x + 6, y - 31, 2}, shade);
    ball(on, {x + 9, y - 34}, 3.2, 3, tones::leather);

    // On beat 1 she is 3 pixels higher, and her feet are drawn up by 2 more.
    const double u = 398, v = 250 - beat * 3;  // the woman with the rope
    for (int side : {-1, 1}) {
        limb(on, {u + side * 2, v - 20, 2.8}, {u + side * 3, v - 2 - beat * 2, 2}, tones::iron);
        limb(on, {u + side * 5, v - 34, 1.9}, {u + side * 10, v - 25, 1.6}, skin);
    }
    limb(on, {u, v - 24, 3.4}, {u, v - 34, 4.4}, tones::red);
    ball(on, {u, v - 44}, 3.8, 4.4, skin);
    ball(on, {u, v - 47}, 4.1, 3, {ink, soot, umber, walnut, leather});
    limb(on, {u + 4, v - 46, 1.5}, {u + 7, v - 40 + beat * 4, 1.2}, tones::leather);
    for (int n = 0; n <= 40; ++n) {
        // The same half circle serves both beats, with its sign turned: on beat 0 the rope's
        // middle lies at row 250, by her feet, on beat 1 at 187, above her hair.
        const double a = n / 40.0 * 3.1416, high = beat ? 34 : -26;
        on.set(int(u - std::cos(a) * 16), int(v - 26 - std::sin(a) * high), sand);
    }
}

static void wall(Image& on, int frame) {
    constexpr int foot = 208;  // of the windows
    // The wall gets an image of its own, because the windows are cut out of it and the mountains
    // in the layer behind must show through.
    Image wall(on.left, 0, on.width, 400);
    bricks(wall, on.left, 0, on.width, 262, {umber, umber, walnut, leather, leather}, 14);
    wall.rect(on.left, 216, on.width, 42, fog);  // a dado of painted boards
    for (int x = on.left; x < on.right(); x += 14) {
        wall.rect(x, 218, 1, 40, mist);
        wall.rect(x + 1, 218, 1, 40, chalk);
    }
    wall.rect(on.left, 215, on.width, 2, leather);
    wall.rect(on.left, 217, on.width, 1, soot);

    std::vector<Lamp> daylight;
    for (int x : {96, 212, 328, 444, 560}) {  // tall windows with a round head
        // The middle window is wider and its head sits higher, so its glass starts at row 20 and
        // that of the others at 36.
        const int half = x == 328 ? 44 : 38, head = x == 328 ? 64 : 74;
        // The dark shape is 4 pixels larger than the glass. What the cut leaves of it becomes the
        // frame, so it has to be painted first.
        wall.ellipse(x, head, half + 4, half + 4, soot);
        wall.rect(x - half - 4, head, 2 * half + 8, foot - head + 4, soot);
        wall.rect(x - half - 7, foot + 2, 2 * half + 14, 4, leather);
        wall.rect(x - half - 7, foot + 2, 2 * half + 14, 1, canvas);
        // A stencil: just its alpha is read, so the ink is never seen. It has the same origin as
        // the wall, and i and j mean the same pixel in both.
        Image hole(on.left, 0, on.width, 400);
        hole.ellipse(x, head, half, half, ink);
        hole.rect(x - half, head, 2 * half, foot - head, ink);
        wall.change([&](int i, int j, Colour c) { return hole.at(i, j).a ? Colour() : c; });
        const auto bar = [&](int i, int j, int w, int h) {
            // Testing the stencil clips the bars to the round head. They must follow the cut,
            // which would otherwise take them away with the bricks.
            for (int y = j; y < j + h; ++y)
                for (int k = i; k < i + w; ++k)
                    if (hole.at(k, y).a) wall.set(k, y, k == i ? steel : slate);
        };
        for (int i : {x - half / 3 - 1, x + half / 3 - 1}) bar(i, 0, 2, 220);
        for (int y = head - 14; y < foot; y += 30) bar(x - half, y, 2 * half, 2);
        daylight.push_back({{x, 150}, 90, 160, hex(0xE8F0FF), 0.55});
    }
    // Lit once, after the loop, so that all five windows throw their light on the whole wall
    // together.
    shine(wall, 0.6, daylight, 5);
    on.draw(wall, on.left, 0);

    // Old bills, a bell, a rack of gloves, lockers.
    const auto bill = [&](int x, int y, int w, int h, Colour paper, Colour sign) {
        // Inner sizes are fractions of the sheet. On one of 16 by 22 the red line falls on row 15,
        // as 22 * 0.72 = 15.84 is cut down.
        on.rect(x, y, w, h, paper);
        on.rect(x, y + h - 1, w, 1, leather);
        on.ellipse(x + w * 0.5, y + h * 0.3, w * 0.2, h * 0.15, sign);
        on.ellipse(x + w * 0.5, y + h * 0.6, w * 0.34, h * 0.2, sign);
        on.rect(x + 2, y + int(h * 0.72), w - 4, 2, red);
        on.rect(x + 4, y + int(h * 0.84), w - 8, 1, leather);
    };
    bill(260, 168, 16, 22, sand, umber);
    bill(380, 166, 16, 22, sand, navy);
    on.rect(262, 150, 11, 11, umber);
    ball(on, {267.5, 155}, 5, 5, tones::brass);
    for (int k = 0; k < 5; ++k) {
        const int x = 146 + k * 11;
        on.rect(x + 3, 220, 1, 4, steel);
        ball(on, {x + 3, 228}, 4, 5, k % 2 ? tones::red : tones::leather);
        on.rect(x + 1, 232, 5, 3, k % 2 ? chalk : sand);
    }
    for (int x = 424; x < 504; x += 20) {
        on.rect(x, 218, 18, 38, moss);
        on.rect(x, 218, 18, 1, green);
        on.rect(x, 218, 1, 38, green);
        on.rect(x + 4, 222, 10, 1, pine);
        on.rect(x + 4, 225, 10, 1, pine);
        on.rect(x + 14, 236, 2, 4, fog);
    }
    heavyBag(on, 70, 150, 78, tones::leather);
    heavyBag(on, 128, 156, 76, tones::red);
    heavyBag(on, 270 + frame % 2, 178, 62, tones::red);
    heavyBag(on, 536, 154, 78, tones::leather);
    heavyBag(on, 588, 150, 74, tones::blue);
    // After the bags, so that the glove lies over the leather it strikes.
    regulars(on, frame);
}

static void floorAndRing(Image& on) {
    planks(on, 0, 252, 656, 148, 5, {umber, walnut, leather, sand, canvas}, 8);
    // The sun through the windows lies on the boards.
    std::vector<Lamp> sun = {{{328, 290}, 300, 80, hex(0xFFF0D8), 0.5}};
    // The light is laid on before bench, balls and ring are drawn, so it touches the boards alone.
    shine(on, 0.5, sun, 4);
    on.rect(540, 288, 60, 5, leather);
    on.rect(540, 288, 60, 1, sand);
    on.rect(546, 293, 4, 22, umber);
    on.rect(590, 293, 4, 22, umber);
    ball(on, {76, 300}, 14, 12, tones::leather);  // medicine balls
    ball(on, {98, 306}, 11, 10, tones::red);
    RingLook look;
    look.canvas = {steel, mist, mist, fog, chalk};
    look.sign = Sign::peaks;
    look.colour = moss;
    look.paint = 0.7;
    look.ropes = {chalk, chalk, chalk, chalk};
    look.skirt = moss;
    look.fold = pine;
    look.trim = canvas;
    look.words = "";
    look.worn = 1;
    drawCanvas(on, look);
    drawSkirt(on, look);
    drawFarRopes(on, look);
    // Three shafts of dusty daylight cross the ring.
    for (int x : {250, 352, 454})
        for (int y = 40; y < 300; ++y) {
            // The shaft leans one pixel to the left every three rows: the one that starts at 250
            // has its middle at 178 by row 256.
            const int middle = x - (y - 40) / 3;
            for (int i = middle - 15; i < middle + 15; ++i)
                if (y < 257 || (i > canvasLeft(y) && i < canvasRight(y)))
                    on.blend(i, y, Colour(white, std::abs(i - middle) < 8 ? 26 : 15));
        }
}

Place mountainGym(bool whole) {
    Place place("rm_gymArena", whole);
    place.layer("Lighting", mountains);
    place.layer("BackWall", 2, wall);
    place.layer("Floor", floorAndRing);
    place.layer("PeopleCheering", crowdFrames, [](Image& on, int frame) {
        // Friends of the house stand at both sides; the first row sits.
        Dice dice(44);
        // The dice above are made anew in every frame with the same number, so the same eight
        // people come back and just their pose follows the frame. Dice kept outside the lambda
        // would go on rolling from frame to frame.
        for (int x : {34, 66, 96, 130, 522, 556, 590, 622}) {
            Image one = standingPerson(anyone(dice, 0.7), frame);
            breathe(one, {0.6, hex(0xE8E0F0), 0.1, night});
            on.draw(one, x - 17, 268 + x * 7 % 9);
        }
        // The seated row is drawn last, in front of those who stand.
        backsInFront(on, frame, 45, soot, sand);
    });
    place.layer("BackLights", [](Image& on) {
        for (int x = on.left + 30; x < on.right(); x += 130) {  // enamel lamps, close to us
            on.rect(x, 0, 2, 60, ink);
            on.polygon({{x - 5, 58}, {x + 7, 58}, {x + 24, 76}, {x - 22, 76}}, ink);
            on.line(x - 21, 75, x - 5, 59, slate);
            on.rect(x - 22, 76, 46, 2, canvas);
            on.rect(x - 8, 78, 18, 3, cream);
        }
    });
    // The look in floorAndRing is local to it, so the rope colours are repeated here. Change both
    // lists together, or near and far ropes will not match.
    RingLook ropes;
    ropes.ropes = {chalk, chalk, chalk, chalk};
    place.frontRopes = drawFrontRopes(ropes);
    return place;
}
