// rm_backyard: late afternoon between washing line and fence. The sun lies on the trodden lawn, and
// the neighbours stand in the shade of the great tree.

#include <cmath>

#include "../people.h"
#include "../props.h"
#include "../ring_art.h"
#include "places.h"

using namespace pal;
using namespace ring;

// Paints a garden at the end of a summer day as a stack of layers, from sky and far roofs to yard,
// worn ground and tall grass close to the viewer. backyard() hands the painters to a Place in that
// order, with a frame count where something moves. ground() calls lawn() first and neighbours()
// later, because its worn patch, tufts, shade and ropes each build on what already lies there.
// Random details come from Dice with fixed seeds, so a painter that runs once for each frame
// repeats the same picture and moves just what depends on the frame number.
static void cloud(Image& on, double x, double y, double size, std::uint32_t seed) {
    Dice dice(seed);
    struct Puff {
        double x, y, r;
    };
    std::vector<Puff> puffs;
    // Nine puffs from left to right, with t running from -1 to 1. The term 1 - t * t lifts and
    // swells the middle ones: at size 24 an end puff has a radius of 7 to 11, the middle one 14 to
    // 21.
    for (int n = 0; n < 9; ++n) {
        const double t = n / 8.0 * 2 - 1;
        puffs.push_back({x + t * size * 1.9, y - (1 - t * t) * size * 0.5 * dice.real(0.5, 1.2),
                         size * (0.42 + 0.4 * (1 - t * t)) * dice.real(0.7, 1.1)});
    }
    // The passes are the outer loop so that every peach puff lies down before the first cream one;
    // the other way round, dark rims would cut through the cloud. The lighter passes shrink and
    // move up and left, towards the light.
    for (int pass = 0; pass < 3; ++pass)
        for (const Puff& p : puffs) {
            const double r = p.r - pass * 2.2;
            // Small clouds run out of radius: at size 10 an end puff may start at 2.9, and the
            // third pass would take 4.4 from it.
            if (r > 1)
                on.ellipse(p.x - pass * 1.6, p.y - pass * 1.8, r, r * 0.72,
                           pass == 0   ? peach
                           : pass == 1 ? cream
                                       : white);
        }
    on.rect(int(x - size * 2.6), int(y + size * 0.32), int(size * 5.2), int(size),
            {});  // a flat foot
}

static void afternoon(Image& on) {
    // Top edge and colour of the bands. Each is painted down to 400 and the next one covers its
    // lower part, so they must stay sorted by y.
    constexpr std::pair<int, int> bands[] = {{0, azure}, {74, pal::sky}, {146, ice}, {186, cream}};
    for (const auto& [y, c] : bands) {
        on.rect(on.left, y, on.width, 400 - y, c);
        // A dotted row two pixels above the edge softens the step between two bands. The test of y
        // leaves out the first band, which has nothing above it.
        for (int x = on.left; y && x < on.right(); x += 2) on.set(x, y - 2, c);
    }
    // The clouds get an image of their own, because cloud() cuts its flat foot with an empty
    // colour and that cut must not reach the sky bands.
    Image clouds(on.left, 0, on.width, 400);
    cloud(clouds, 232, 66, 17, 1);
    cloud(clouds, 392, 44, 24, 2);
    cloud(clouds, 330, 132, 13, 3);
    cloud(clouds, 452, 148, 10, 4);
    on.draw(clouds, on.left, 0);
    for (int n = 0; n < 5; ++n) {  // birds
        // The remainders break up the row: x runs 292, 297, 310, 315, 328 and y runs 92, 95, 98,
        // 94, 97.
        const int x = 292 + n * 9 - n % 2 * 4, y = 92 + n * 3 % 7;
        on.set(x - 1, y, steel);
        on.set(x, y + 1, steel);
        on.set(x + 1, y, steel);
    }
}

// The next gardens: trees, roofs, a pole with wires, a water tower.
static void neighbourhood(Image& on) {
    constexpr Tones farLeaves = {steel, moss, moss, green, lime};
    on.rect(282, 112, 3, 90, mauve);
    on.rect(306, 112, 3, 90, mauve);
    on.line(282, 150, 308, 178, mauve);
    on.line(308, 150, 282, 178, mauve);
    ball(on, {295.5, 98}, 21, 15, {mauve, mauve, steel, fog, chalk});
    // Covers the middle of the ball with straight sides, so that what shows above y 98 becomes the
    // dome of the tank.
    on.rect(275, 98, 41, 10, steel);
    on.rect(275, 98, 12, 10, fog);
    on.rect(272, 108, 47, 2, mauve);
    // Runs 20 pixels past the right edge so that the last crown fills the corner. The seed comes
    // from x, which gives each crown its own leaves, and 1000 keeps it positive when x lies a
    // little left of zero.
    for (int x = on.left; x < on.right() + 20; x += 30)
        foliage(on, {x, 196 + x * 7 % 11}, 24, 20, farLeaves, std::uint32_t(x + 1000), 5);
    on.polygon({{352, 168}, {396, 168}, {414, 190}, {334, 190}}, mauve);
    on.polygon({{352, 168}, {396, 168}, {398, 171}, {350, 171}}, salmon);
    on.rect(340, 190, 68, 40, fog);
    on.rect(340, 190, 68, 2, mist);
    for (int y = 194; y < 230; y += 4) on.rect(340, y, 68, 1, chalk);  // boards in the haze
    on.rect(340, 190, 68, 3, steel);
    for (int x : {350, 384}) {
        on.rect(x - 1, 195, 13, 13, chalk);
        on.rect(x, 196, 11, 11, steel);
        on.rect(x, 196, 3, 11, salmon);  // curtains
        on.rect(x + 8, 196, 3, 11, salmon);
        on.rect(x + 5, 196, 1, 11, chalk);
    }
    // The rows widen with the roof, by 3 pixels in 4 on either side. The roof's own edge goes 18
    // in 22, a little faster, so the left ends stay inside it. y % 8 is 6 or 2 in turn and
    // staggers the joints.
    for (int y = 174; y < 190; y += 4)
        for (int x = 352 - (y - 168) * 3 / 4 + y % 8; x < 396 + (y - 168) * 3 / 4; x += 8)
            on.rect(x, y, 5, 1, steel);  // tiles
    on.rect(382, 156, 9, 15, mauve);
    on.rect(382, 156, 3, 15, salmon);
    on.rect(381, 155, 11, 2, fog);
    on.rect(448, 84, 3, 120, walnut);
    on.rect(434, 92, 31, 2, walnut);
    on.rect(438, 102, 23, 2, walnut);
    for (int wire : {0, 1, 2})
        for (int x = on.left; x < on.right(); ++x) {
            // t goes from 0 at one pole to 1 at the next, 300 pixels on, and is 0 at x 449, where
            // the drawn pole stands. fmod keeps the sign of its first argument, so 1800, six whole
            // spans, is added to keep it positive left of the pole. Halfway the wire hangs 11.5
            // pixels lower.
            const double t = std::fmod(x - 449.0 + 1800, 300) / 300;
            on.set(x, int(91 + wire * 5 + 46 * t * (1 - t)), steel);
        }
}

// Painted after the fence, whose first boards start at x 206 and vanish behind the wall that ends
// at 214.
static void house(Image& on) {
    const int right = 214, floor = 252;
    for (int y = 40; y < floor; ++y)
        on.rect(on.left, y, right - on.left, 1, y % 6 == 5 ? sand : y % 6 == 0 ? cream : canvas);
    on.rect(right - 5, 40, 5, floor - 40, leather);
    on.rect(right - 5, 40, 2, floor - 40, white);
    // Eight courses of 5 pixels. Each reaches one pixel further right than the one above, and the
    // odd ones shift their joints by 4 so that no joint runs straight up the roof.
    for (int n = 0; n < 8; ++n) {  // roof
        const int y = 4 + n * 5;
        on.rect(on.left, y, right - on.left + 2 + n, 5, n % 2 ? maroon : red);
        for (int x = on.left + n % 2 * 4; x < right + n; x += 9) on.rect(x, y, 1, 5, oxblood);
    }
    on.rect(on.left, 44, right - on.left + 12, 3, white);
    on.rect(on.left, 47, right - on.left + 12, 2, steel);
    on.rect(on.left, 49, right - on.left - 5, 9, mauve);
    // x and y are the corner of the glass, not of the frame, which stands 4 pixels outside it.
    // Glass, reflection, curtains, bars and cat go on in this order, so the cat sits in front of
    // the bars.
    const auto window = [&](int x, int y, bool cat) {
        on.rect(x - 4, y - 4, 40, 44, white);
        on.rect(x - 6, y + 40, 44, 3, fog);
        on.rect(x, y, 32, 36, navy);
        on.polygon({{x, y + 30}, {x, y + 8}, {x + 20, y}, {x + 30, y}}, blue);
        on.polygon({{x, y}, {x + 11, y}, {x + 5, y + 36}, {x, y + 36}}, salmon);
        on.polygon({{x + 21, y}, {x + 32, y}, {x + 32, y + 36}, {x + 27, y + 36}}, coral);
        on.rect(x + 15, y, 2, 36, white);
        on.rect(x, y + 17, 32, 2, white);
        if (cat) {
            ball(on, {x + 12, y + 33}, 5, 5, {ink, ink, soot, umber, walnut});
            on.rect(x + 7, y + 25, 5, 5, soot);
            on.set(x + 7, y + 24, soot);
            on.set(x + 11, y + 24, soot);
            on.set(x + 8, y + 27, lemon);
            on.set(x + 10, y + 27, lemon);
        }
    };
    window(154, 162, true);
    window(154, 74, false);
    on.rect(86, 158, 38, 94, white);
    on.rect(90, 162, 30, 90, moss);
    on.rect(94, 168, 22, 26, pine);
    on.rect(94, 168, 22, 1, ink);
    on.rect(114, 204, 3, 4, gold);
    on.rect(94, 204, 9, 38, pine);
    // A step moves 4 left and grows by 8, so all three keep their middle at x 105, under the door.
    for (int n = 0; n < 3; ++n) {
        on.rect(82 - n * 4, 241 + n * 5, 46 + n * 8, 5, n % 2 ? mist : fog);
        on.rect(82 - n * 4, 241 + n * 5, 46 + n * 8, 1, white);
    }
    for (int x = 140; x < 206; x += 4) {  // a bed of flowers along the wall
        on.line(x, 251, x + 1, 244 - x * 5 % 4, moss);
        on.rect(x, 242 - x * 5 % 4, 3, 2, x % 3 == 0 ? scarlet : x % 3 == 1 ? gold : pink);
    }
}

// Old paint in the shade: no skin has its colour.
static void fence(Image& on) {
    // yard() is drawn for two frames. The fixed seed gives both the same boards; otherwise the
    // fence would flicker.
    Dice dice(17);
    // The dark ground shows through as the gap of one pixel between boards that are 8 wide and
    // stand 9 apart.
    on.rect(206, 208, on.right() - 206, 46, pine);
    for (int x = 206; x < on.right(); x += 9) {
        const int y = 203 + dice.range(-1, 1);
        const bool old = dice.chance(0.3);
        on.rect(x, y + 1, 8, 251 - y, old ? moss : green);
        on.rect(x + 1, y, 6, 1, lime);
        on.rect(x, y + 1, 1, 251 - y, old ? green : lime);
        on.rect(x + 7, y + 1, 1, 251 - y, pine);
        // Old boards take one more number from the dice than new ones, so a change to the chance
        // above reshuffles the boards that follow.
        if (old) on.rect(x + 3, y + dice.range(10, 30), 2, 5, pine);
    }
    for (int y : {211, 238}) {
        on.rect(206, y, on.right() - 206, 3, green);
        on.rect(206, y, on.right() - 206, 1, lime);
        on.rect(206, y + 3, on.right() - 206, 1, pine);
    }
}

static void yard(Image& on, int frame) {
    fence(on);
    house(on);
    // Washing between the house and the tree. Somebody fights in his Sunday trousers.
    for (int x = 214; x < 486; ++x) {
        // A parabola stands in for the hanging line: 0 at both ends and 13 pixels deep in the
        // middle, so y is 173 at x 350.
        const double t = (x - 214) / 272.0;
        on.set(x, int(160 + 52 * t * (1 - t)), white);
    }
    // Left edge, width, height, light colour and shade of each piece.
    constexpr std::tuple<int, int, int, int, int> washing[] = {
        {228, 15, 20, white, fog},      {246, 10, 15, scarlet, red}, {259, 10, 14, pal::sky, azure},
        {404, 22, 16, pal::sky, azure}, {430, 13, 22, gold, orange}, {446, 13, 17, white, fog}};
    for (const auto& [x, w, h, light, shade] : washing) {
        // The same curve as the line above, taken at the middle of the piece; change both together
        // or the clothes come off the line. The piece at 404, 22 wide, gets t = 201 / 272 = 0.74
        // and hangs at y 170.
        const double t = (x + w / 2.0 - 214) / 272;
        // The hem moves by one pixel from frame to frame. With x in the sum, a piece at an odd x
        // swings against those at an even one.
        const int y = int(160 + 52 * t * (1 - t)), blow = (frame + x) % 2;
        on.polygon({{x, y}, {x + w, y}, {x + w + blow, y + h}, {x + blow, y + h}}, light);
        on.rect(x + w - 3, y, 3, h, shade);
        on.rect(x + w / 2 - 1 + blow, y + 6, 1, h - 6, shade);
        on.rect(x + 1, y - 1, 1, 3, walnut);
        on.rect(x + w - 2, y - 1, 1, 3, walnut);
    }
    // The tree, older than the house.
    constexpr Tones bark = {soot, umber, walnut, leather, sand};
    // Trunk first, then three branches that begin inside it, so their round starts don't show. The
    // foliage below has to come after them to cover their upper ends.
    limb(on, {506, 254, 15}, {496, 150, 10}, bark, {-0.8, -0.3, 0.5});
    limb(on, {498, 190, 6}, {448, 126, 3}, bark, {-0.5, -0.8, 0.4});
    limb(on, {498, 160, 7}, {560, 100, 4}, bark, {-0.5, -0.8, 0.4});
    limb(on, {496, 160, 8}, {490, 84, 4}, bark, {-0.8, -0.3, 0.5});
    for (int n = 0; n < 12; ++n)
        on.line(498 + n * 7 % 17, 164 + n * 7, 498 + n * 7 % 17, 170 + n * 7, umber);
    for (const auto& [x, y, rx, ry] : {std::array{560, 96, 70, 40},
                                       {520, 52, 82, 48},
                                       {440, 92, 42, 24},
                                       {474, 66, 50, 32},
                                       {590, 60, 60, 40}})
        foliage(on, {x, y}, rx, ry, tones::leaves, std::uint32_t(x), 6);
    // A swing, and who got the best seat.
    on.line(452, 116, 452, 196, canvas);
    on.line(470, 114, 470, 196, canvas);
    on.rect(450, 196, 23, 3, leather);
}

static void lawn(Image& on) {
    on.rect(0, 250, 656, 150, green);
    Dice dice(3);
    for (int y = 250; y < 258; ++y) on.rect(0, y, 656, 1, moss);
    for (int n = 0; n < 1150; ++n) {
        // Blades grow towards the viewer: 1 pixel at y 254, 3 at the bottom edge.
        const int x = dice.below(656), y = dice.range(254, 399), size = 1 + (y - 250) / 60;
        const Colour c = dice.chance(0.5) ? moss : dice.chance(0.75) ? lime : green;
        // Three blades spread from one tuft, and the middle one stands a pixel taller.
        for (int k = -1; k <= 1; ++k) on.line(x + 2 * k, y, x + 3 * k, y - size - (k == 0), c);
    }
}

// Two rows, the far one first so that the near one overlaps it. Each starts its dice again from
// the same seed, so the same people stand there in each frame and just their pose follows the
// frame number.
static void neighbours(Image& on, int frame) {
    const auto row = [&](int floor, int from, int to, int step, std::uint32_t seed) {
        Dice dice(seed);
        for (int x = from; x < to; x += step + dice.range(-3, 4)) {
            Image one = standingPerson(anyone(dice, 0.6), frame);
            breathe(one, {0.76, hex(0xD8F0FF), 0.36, steel});
            on.ellipse(x, floor, 9, 2, floor > 256 ? moss : pine);
            // The small shift up or down moves the figure and leaves its shadow on the floor line.
            on.draw(one, x - 17, floor - 61 + dice.range(-1, 1));
        }
    };
    row(252, 222, 500, 24, 51);
    row(262, 176, 496, 27, 52);
}

// A post in a pile of four tyres; x is its middle and floor the line it stands on. ground() uses
// it for the far corners and backyard() for the near ones, where it goes into the front image.
static void stake(Image& on, int x, int floor, Colour cloth, Colour light) {
    on.ellipse(x + 1, floor, 16, 4, umber);
    for (int n = 0; n < 4; ++n) {  // tyres
        const double y = floor - 3 - n * 5;
        on.ellipse(x + 0.5, y, 10, 4, ink);
        on.ellipse(x + 0.5, y - 1, 10, 3.4, slate);
        // The next tyre covers most of the one below, so just the top one gets the bright face.
        on.ellipse(x - 1, y - 1.6, 8, 2.6, n == 3 ? steel : dusk);
    }
    on.ellipse(x + 0.5, floor - 19.6, 5, 1.6, ink);
    on.rect(x - 1, floor - 48, 3, 30, walnut);
    on.rect(x - 1, floor - 48, 1, 30, sand);
    on.rect(x - 3, floor - 44, 7, 6, cloth);
    on.rect(x - 3, floor - 44, 7, 1, light);
    on.line(x + 3, floor - 38, x + 6, floor - 31, cloth);
    on.line(x + 4, floor - 38, x + 7, floor - 32, light);
}

static void ground(Image& on, int frame) {
    lawn(on);
    Dice dice(21);
    // The worn patch, wide green first and smaller lime on top. The fourth power across gives
    // blunt ends where a plain ellipse would be pointed, and the three sines move the limit
    // between 0.81 and 1.03, which frays the edge.
    for (const auto& [rx, ry, c] : {std::tuple{184.0, 35.0, green}, {150.0, 23.0, lime}})
        for (int y = int(284 - ry); y <= int(284 + ry); ++y)
            for (int x = int(328 - rx); x <= int(328 + rx); ++x) {
                const double wave = 1 + 0.05 * std::sin(x * 0.21) + 0.04 * std::sin(x * 0.047 + 2) +
                                    0.03 * std::sin(y * 0.9);
                if (std::pow((x - 328) / rx, 4) + std::pow((y - 284) / ry, 2) < wave * 0.92)
                    on.set(x, y, c);
            }
    for (int n = 0; n < 170; ++n) {
        const int x = dice.range(170, 486), y = dice.range(256, 312);
        const Colour under = on.at(x, y);
        // Tufts and bald spots go where the ground is exactly lime; lime blades of the lawn pass
        // as well. The match needs untinted ground, so this must stay before the shade.
        if (under != Colour(lime)) continue;
        const bool bald = n % 3 == 0;  // trodden down to the earth
        on.rect(x, y, dice.range(2, 7), 1, bald ? sand : n % 3 == 1 ? mint : green);
        if (bald) on.rect(x + 1, y - 1, 3, 1, canvas);
    }
    neighbours(on, frame);
    // Leaves of the tree throw their shade over the right of the yard.
    on.change([&](int x, int y, Colour c) {
        if (y < 262 || x < 376) return c;
        const double out = std::hypot((x - 540) / 150.0, (y - 300) / 40.0);
        const double leaves = std::sin(x * 0.17 + y * 0.31) + std::sin(x * 0.29 - y * 0.47 + 1) +
                              std::sin(x * 0.07 + y * 0.9);
        return leaves > 3.2 * out - 2.2 ? Air{0.82, hex(0xE8E8FF)}(c) : c;
    });
    // Two ropes, 20 and 36 above the floor line. The side ropes run forward from 261 to 306, and
    // the stakes come last to hide the knots at the far corners.
    for (int up : {20, 36}) {
        rope(on, {farLeft + 3, 261 - up}, {farRight - 3, 261 - up}, 2, mist);
        rope(on, {farLeft, 261 - up}, {nearLeft + 2, 306 - up}, 2, canvas);
        rope(on, {farRight, 261 - up}, {nearRight - 2, 306 - up}, 2, canvas);
    }
    stake(on, farLeft, 265, scarlet, coral);
    stake(on, farRight, 265, azure, pal::sky);
}

Place backyard(bool whole) {
    Place place("rm_backyard", whole);
    place.layer("Lighting", afternoon);
    place.layer("People", neighbourhood);
    place.layer("Extra", 2, yard);
    place.layer("Floor", crowdFrames, ground);
    place.layer("FrontStuff", crowdFrames, [](Image& on, int frame) {
        for (int side : {0, 1}) {
            // Seeds 5 and 6, the same in each frame: the grass stands still while the backs before
            // it move.
            Dice dice(std::uint32_t(side + 5));
            for (int n = 0; n < 46; ++n) {  // tall grass close to the camera
                const int x = side ? dice.range(520, 620) : dice.range(60, 150),
                          tall = dice.range(20, 60);
                const Colour c = n % 5 == 0 ? lime : n % 3 ? moss : pine;
                // Grows from the bottom edge upwards. The bend goes with k squared, so the root
                // stays upright and the tip leans. n % 4 - 1.5 is never 0, so no kind of blade is
                // straight: at -1.5 a blade of 60 ends 20 pixels to the left. The last 7 rows are
                // one pixel wide.
                for (int k = 0; k < tall; ++k)
                    on.rect(x + int(k * k * (n % 4 - 1.5) / 260), 399 - k, k > tall - 8 ? 1 : 2, 1,
                            c);
            }
        }
        backsInFront(on, frame, 77, soot, amber);
    });
    // front refers to the image inside place, so what is drawn here needs no copying back. The
    // image starts at -layerOrigin, which lets the near ropes use the same coordinates as the far
    // ones in ground().
    Image& front = place.frontRopes = Image(-layerOrigin, 0, layerWidth, layerHeight);
    for (int up : {20, 36}) rope(front, {nearLeft, 309 - up}, {nearRight, 309 - up}, 3, canvas);
    stake(front, nearLeft, 312, chalk, white);
    stake(front, nearRight, 312, chalk, white);
    return place;
}
