// rm_matchMSG: the old hall. Iron arches, a clock that has stopped for nobody, wooden balconies,
// and the smoke of a hundred years under the lamps.

#include <cmath>

#include "../people.h"
#include "../props.h"
#include "../ring_art.h"
#include "places.h"

using namespace pal;

// Builds an indoor arena as a stack of layers, from the gable with its clock, through balconies
// and seats, to the press desk and the hanging lamps. greatHall hands its painters to a Place in
// that order; those that draw people also receive a frame number, while the vault does without.
// arch is a shared tool that sweeps a half circle, flattened to 0.86 of its height, and vault uses
// it for the window ribs and the iron arches alike. One RingLook serves canvas, skirt, far ropes
// and front ropes, so it has to be filled before any of them is drawn.
static void arch(Image& on, double cx, double foot, double r, double thick, Colour body,
                 Colour edge) {
    for (int n = 0; n <= 900; ++n) {
        // The widest arch drawn here reaches a radius of 222.5, where 900 steps lie about 0.78
        // pixels apart. A much bigger radius needs more steps, or holes show in the iron.
        const double a = 3.14159 * n / 900;
        // Half steps close the gaps between neighbouring arcs. With a thickness of 3, t at 0, 0.5
        // and 2.5 takes the edge colour, and 1 to 2 the body.
        for (double t = 0; t < thick; t += 0.5)
            on.set(int(std::lround(cx + std::cos(a) * (r + t))),
                   int(std::lround(foot - std::sin(a) * (r + t) * 0.86)),
                   t < 1 || t > thick - 1 ? edge : body);
    }
}

static void vault(Image& on) {
    on.rect(on.left, 0, on.width, 400, soot);
    // The gable: a fan of glass with the last light of the day in it.
    const double cx = 328, foot = 150;
    // Largest first: the radii run 128, 106, 84, 62, 40, and each smaller ellipse leaves just a
    // band of the one before it.
    for (int ring_ = 0; ring_ < 5; ++ring_) {
        constexpr int glass[] = {rust, amber, orange, amber, rust};
        on.ellipse(cx, foot, 128 - ring_ * 22, (128 - ring_ * 22) * 0.86, glass[ring_]);
    }
    for (int k = 0; k <= 12; ++k) {
        const double a = 3.14159 * k / 12;
        on.line(cx, foot, cx + std::cos(a) * 130, foot - std::sin(a) * 112, soot, 2);
    }
    for (double r : {40.0, 84.0, 128.0}) arch(on, cx, foot, r, 3, soot, umber);
    // The ellipses were whole, so their lower halves are painted out here. The near arches must
    // come later, because their feet reach below this row.
    on.rect(on.left, int(foot), on.width, 250, soot);
    on.ellipse(cx, 104, 29, 29, soot);
    on.ellipse(cx, 104, 27, 27, amber);
    on.ellipse(cx, 104, 25, 25, cream);
    on.ellipse(cx, 105, 24, 24, canvas);
    // 0.5236 is a twelfth of a turn. Where k is 0, 3, 6 or 9 the remainder is zero and the mark is
    // thicker.
    for (int k = 0; k < 12; ++k) {
        const double a = k * 0.5236;
        on.line(cx + std::cos(a) * 18, 104 + std::sin(a) * 18, cx + std::cos(a) * 22,
                104 + std::sin(a) * 22, umber, k % 3 ? 1 : 2);
    }
    on.line(cx, 104, cx - 10, 93, ink, 2);
    on.line(cx, 104, cx + 2, 86, ink, 2);
    on.ellipse(cx, 104, 2.5, 2.5, maroon);
    for (const auto& [r, t] :
         {std::pair{150.0, 7.0}, {178.0, 9.0}, {212.0, 11.0}}) {  // arches towards us
        // A wider arch stands lower, by a fifth of its extra radius: the feet come to 150, 155.6
        // and 162.4.
        arch(on, cx, foot + (r - 150) * 0.2, r, t, umber, walnut);
        for (int n = 0; n < 44; ++n) {
            const double a = 3.14159 * n / 44;
            on.set(int(cx + std::cos(a) * (r + t / 2)),
                   int(foot + (r - 150) * 0.2 - std::sin(a) * (r + t / 2) * 0.86), leather);
        }
    }
    // The term y * 3 % 37 shifts the four bands by 26, 12, 17 and 8 pixels, so their puffs do not
    // stand in columns.
    for (int y : {58, 78, 92, 126})  // smoke
        for (int n = 0; n < 9; ++n)
            on.ellipse(on.left + 60 + n * 40 + y * 3 % 37, y + n % 3, 30, 2, faded(sand, 0.16));
}

static void balconies(Image& on, int frame) {
    for (int tier : {0, 1}) {
        const int y = 146 + tier * 27;
        // Within a tier the order is dark, people, parapet, posts. The parapet starts at y and has
        // to follow the people, to cover what reaches below its top edge.
        on.rect(on.left, y - 16, on.width, 30, ink);
        seatPeople(
            on, frame, std::uint32_t(15 + tier),
            {y + 4, 10, {0.56 + tier * 0.1, hex(0xFFD8A0), 0.3 - tier * 0.08, soot}, 0.3, 0, 11},
            middlePerson);
        on.rect(on.left, y, on.width, 9, walnut);
        on.rect(on.left, y, on.width, 1, sand);
        on.rect(on.left, y + 8, on.width, 2, soot);
        // Rounding to a multiple of 44 ties the posts to the scene rather than to the edge of the
        // image. A panel runs from x + 8 to x + 40, four pixels short of the next post.
        for (int x = on.left / 44 * 44; x < on.right(); x += 44) {
            on.rect(x, y - 18, 4, 28, umber);
            on.rect(x, y - 18, 1, 28, leather);
            on.rect(x + 8, y + 2, 32, 5, umber);
            on.rect(x + 8, y + 6, 32, 1, leather);
            on.ellipse(x + 2.5, y - 2, 4, 4, orange);
            on.ellipse(x + 2, y - 2.5, 2.5, 2.5, lemon);  // globes of milk glass
        }
    }
}

static void parquet(Image& on, int frame) {
    on.rect(on.left, 186, on.width, 214, ink);
    for (int n = 0; n < 3; ++n)
        seatPeople(
            on, frame, std::uint32_t(40 + n),
            {203 + n * 9, 12, {0.5 + n * 0.06, hex(0xFFD8A8), 0.26 - n * 0.06, soot}, 0.3, 14, 11},
            middlePerson);
}

static void close(Image& on, int frame) {
    on.rect(on.left, 224, on.width, 176, ink);
    constexpr int rows[][2] = {{238, 18}, {250, 19}, {264, 20}, {282, 21}, {302, 22}, {324, 23}};
    int n = 0;
    // Keep the rows sorted by y, since a nearer row is painted over the one behind. The gaps widen
    // from 12 to 22 and the steps from 18 to 23 as they approach.
    for (const auto& [y, step] : rows) {
        seatPeople(on, frame, std::uint32_t(50 + n),
                   {y, step, {0.5 + n * 0.03, hex(0xF0D0B0), 0.3 - n * 0.02, soot}, 0.3, 12, 30},
                   nearPerson);
        ++n;
    }
}

Place greatHall(bool whole) {
    Place place("rm_matchMSG", whole);
    place.smoke = {0.85, {hex(0x24260E), hex(0xC0A84C)}};
    place.layer("Lighting", vault);
    place.layer("Crowd", crowdFrames, balconies);
    place.layer("People", crowdFrames, parquet);
    place.layer("CrowdClose", crowdFrames, close);
    RingLook look;
    look.canvas = {walnut, leather, sand, canvas, cream};
    look.ropes = {chalk, chalk, chalk, scarlet};
    look.sign = Sign::crown;
    look.colour = sand;
    look.paint = 1;
    look.skirt = walnut;
    look.fold = umber;
    look.trim = gold;
    look.worn = 0.4;
    // The lambda holds look by reference, so it has to run before greatHall returns.
    place.layer("Floor", [&](Image& on) {
        planks(on, 0, 336, 656, 64, 6, {soot, umber, umber, walnut, leather}, 4);
        drawCanvas(on, look);
        drawSkirt(on, look);
        drawFarRopes(on, look);
    });
    place.layer("FrontThing", [](Image& on) {  // the press: typewriters, hats, a telephone
        on.rect(200, 356, 256, 44, soot);
        on.rect(200, 356, 256, 2, leather);
        for (int x = 212; x < 440; x += 46) {
            on.rect(x, 344, 20, 12, ink);
            on.rect(x + 2, 340, 16, 4, cream);
            on.rect(x, 344, 20, 1, leather);
            on.ellipse(x + 32, 346, 8, 9, ink);
            on.rect(x + 21, 338, 22, 3, ink);
            on.rect(x + 26, 332, 13, 7, ink);
            on.rect(x + 26, 332, 13, 1, leather);
        }
    });
    place.layer("Girder", [](Image& on) {
        on.rect(on.left, 12, on.width, 20, soot);
        on.rect(on.left, 12, on.width, 2, leather);
        on.rect(on.left, 30, on.width, 2, umber);
        for (int x = on.left; x < on.right(); x += 18) {
            on.line(x, 14, x + 9, 30, umber, 2);
            on.line(x + 9, 30, x + 18, 14, umber, 2);
            on.set(x + 2, 13, sand);
            on.set(x + 10, 31, leather);
        }
    });
    place.layer("FrontCrowdMain", crowdFrames,
                [](Image& on, int frame) { backsInFront(on, frame, 37, soot, amber); });
    place.frontRopes = drawFrontRopes(look);
    // The assignment yields place.topLights itself, so everything drawn through lights lands in
    // the place. Starting at -layerOrigin keeps scene coordinates valid here.
    Image& lights = place.topLights = Image(-layerOrigin, 0, layerWidth, layerHeight);
    for (int x : {252, 302, 354, 404}) {  // four shades in a row, as always
        lights.rect(x, 0, 1, 112, ink);
        lights.polygon({{x - 3, 110}, {x + 4, 110}, {x + 19, 124}, {x - 18, 124}}, moss);
        lights.line(x - 3, 110, x - 17, 123, green);
        lights.rect(x - 18, 124, 37, 2, lemon);
        lights.rect(x - 8, 126, 17, 3, white);
        // The beams fan out from the middle at 328: the lamp at 252 aims at 229.2, the one at 404
        // at 426.8. Row 129 is the first below the white bulb.
        beam(lights, {x + 0.5, 129}, {x + (x - 328) * 0.3, 252}, 36, lemon, 0.16);
    }
    return place;
}
