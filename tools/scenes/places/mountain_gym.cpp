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
    const auto peak = [&](double x, double top, double half, const Tones& t, std::uint32_t seed) {
        const double foot = 230;
        on.polygon({{x, top}, {x + half, foot}, {x - half, foot}}, t[1]);
        on.polygon({{x, top},
                    {x - half, foot},
                    {x - half * 0.1, foot},
                    {x + half * 0.08, top + 60},
                    {x - half * 0.05, top + 30}},
                   t[2]);
        Dice dice(seed);  // snow runs down in tongues
        std::vector<Point> lit = {{x, top}}, shade = {{x, top}};
        for (int k = 0; k <= 6; ++k) {
            const double t1 = k / 6.0, down = 30 + (k % 2 ? 26 : 6) + dice.real(0, 10);
            lit.push_back({x - half * (top + down - top) / (foot - top) * (1 - t1), top + down});
            shade.push_back(
                {x + half * (top + down - top) / (foot - top) * (1 - t1) * 0.98, top + down});
        }
        on.polygon(shade, t[3]);
        on.polygon(lit, t[4]);
    };
    peak(232, 84, 120, {steel, mist, fog, chalk, white}, 1);
    peak(430, 70, 130, {steel, mist, fog, chalk, white}, 2);
    peak(318, 50, 140, {slate, steel, mist, fog, white}, 3);
    for (int x = on.left; x < on.right(); x += 5) {  // the forest below
        const int tall = 16 + x * 7 % 13;
        on.polygon({{x, 222 - tall}, {x + 5, 230}, {x - 5, 230}}, x % 3 ? moss : pine);
    }
    on.rect(on.left, 226, on.width, 174, pine);
}

static void heavyBag(Image& on, int x, int top, int length, const Tones& t) {
    on.line(x, 0, x, top - 9, slate), on.line(x, top - 9, x - 6, top, steel),
        on.line(x, top - 9, x + 6, top, steel);
    limb(on, {x, top + 8, 8}, {x, top + length - 8, 8}, t, {-0.2, -0.6, 0.7});
    on.rect(x - 8, top + 1, 16, 3, night);
    for (int y : {top + length / 3, top + length * 2 / 3}) on.rect(x - 8, y, 16, 1, t[0]);
    on.rect(x - 3, top + length / 2 - 4, 6, 5, t[1]);  // worn through and taped
}

static void wall(Image& on) {
    Image wall(on.left, 0, on.width, 400);
    bricks(wall, on.left, 0, on.width, 262, {umber, umber, walnut, leather, leather}, 14);
    wall.rect(on.left, 196, on.width, 62, umber);  // a dado of dark boards
    for (int x = on.left; x < on.right(); x += 14)
        wall.rect(x, 198, 1, 60, soot), wall.rect(x + 1, 198, 1, 60, walnut);
    wall.rect(on.left, 194, on.width, 3, leather), wall.rect(on.left, 197, on.width, 1, soot);

    std::vector<Lamp> daylight;
    for (int x : {96, 208, 328, 448, 560}) {  // tall windows with a round head
        const int half = x == 328 ? 44 : 36, foot = 182, head = x == 328 ? 64 : 74;
        wall.ellipse(x, head, half + 4, half + 4, soot),
            wall.rect(x - half - 4, head, 2 * half + 8, foot - head + 4, soot);
        wall.rect(x - half - 8, foot + 2, 2 * half + 16, 5, leather),
            wall.rect(x - half - 8, foot + 2, 2 * half + 16, 1, canvas);
        Image hole(on.left, 0, on.width, 400);
        hole.ellipse(x, head, half, half, ink),
            hole.rect(x - half, head, 2 * half, foot - head, ink);
        wall.change([&](int i, int j, Colour c) { return hole.at(i, j).a ? Colour() : c; });
        const auto bar = [&](int i, int j, int w, int h) {
            for (int y = j; y < j + h; ++y)
                for (int k = i; k < i + w; ++k)
                    if (hole.at(k, y).a) wall.set(k, y, k == i ? steel : slate);
        };
        for (int i : {x - half / 3 - 1, x + half / 3 - 1}) bar(i, 0, 2, 200);
        for (int y = head - 14; y < foot; y += 24) bar(x - half, y, 2 * half, 2);
        daylight.push_back({{x, 150}, 90, 150, hex(0xE8F0FF), 0.6});
    }
    shine(wall, 0.62, daylight, 5);
    on.draw(wall, on.left, 0);

    // Old bills, a bell, a rack of gloves, the speed bag.
    const auto bill = [&](int x, int y, int w, int h, Colour paper, Colour ink1) {
        on.rect(x, y, w, h, paper), on.rect(x, y + h - 1, w, 1, leather);
        ball(on, {x + w * 0.5, y + h * 0.34}, w * 0.2, h * 0.16, {ink1, ink1, ink1, ink1, ink1});
        on.rect(x + int(w * 0.25), y + int(h * 0.46), w / 2, h / 6, ink1);
        for (int k = 0; k < 3; ++k)
            on.rect(x + 2 + k, y + int(h * 0.68) + k * 3, w - 4 - 2 * k, k ? 1 : 2,
                    k ? leather : Colour(red));
    };
    bill(262, 200, 18, 24, canvas, umber), bill(284, 203, 15, 20, sand, maroon),
        bill(372, 200, 18, 24, sand, navy);
    on.rect(354, 202, 11, 11, umber), ball(on, {359.5, 207}, 5, 5, tones::brass),
        on.rect(358, 212, 3, 3, steel);
    for (int k = 0; k < 5; ++k) {
        const int x = 148 + k * 11;
        on.rect(x + 3, 204, 1, 4, steel);
        ball(on, {x + 3, 212}, 4, 5, k % 2 ? tones::red : tones::leather);
        on.rect(x + 1, 216, 5, 3, k % 2 ? chalk : sand);
    }
    on.rect(492, 196, 44, 4, leather), on.rect(492, 196, 44, 1, sand),
        on.rect(513, 200, 1, 4, steel);
    limb(on, {513, 207, 2}, {513, 214, 5}, tones::red);
    for (int x = 400; x < 480; x += 20)  // lockers
        on.rect(x, 204, 18, 50, moss), on.rect(x, 204, 18, 1, green), on.rect(x, 204, 1, 50, green),
            on.rect(x + 4, 209, 10, 1, pine), on.rect(x + 4, 212, 10, 1, pine),
            on.rect(x + 14, 228, 2, 4, fog);
    heavyBag(on, 70, 150, 78, tones::leather);
    heavyBag(on, 128, 156, 76, tones::red);
    heavyBag(on, 536, 154, 78, tones::leather);
    heavyBag(on, 588, 150, 74, tones::blue);
}

static void floorAndRing(Image& on) {
    planks(on, 0, 252, 656, 148, 5, {umber, walnut, leather, sand, canvas}, 8);
    // The sun through the windows lies on the boards.
    std::vector<Lamp> sun = {{{328, 290}, 300, 80, hex(0xFFF0D8), 0.5}};
    shine(on, 0.5, sun, 4);
    on.rect(540, 288, 60, 5, leather), on.rect(540, 288, 60, 1, sand),
        on.rect(546, 293, 4, 22, umber), on.rect(590, 293, 4, 22, umber);
    ball(on, {76, 300}, 14, 12, tones::leather);  // medicine balls
    ball(on, {98, 306}, 11, 10, tones::red);
    RingLook look;
    look.canvas = {leather, sand, canvas, canvas, cream};
    look.canvas = {steel, mist, fog, chalk, chalk};
    look.sign = moss;
    look.ropes = {chalk, chalk, chalk, chalk};
    look.skirt = moss, look.fold = pine, look.trim = canvas, look.words = "";
    look.worn = 1;
    drawCanvas(on, look);
    drawSkirt(on, look);
    drawFarRopes(on, look);
    // Three shafts of dusty daylight cross the ring.
    for (int x : {250, 352, 454})
        for (int y = 40; y < 300; ++y) {
            const int middle = x - (y - 40) / 3;
            for (int i = middle - 15; i < middle + 15; ++i)
                if (y < 257 || (i > canvasLeft(y) && i < canvasRight(y)))
                    on.blend(i, y, Colour(white, std::abs(i - middle) < 8 ? 26 : 15));
        }
}

Place mountainGym() {
    Place place("rm_gymArena");
    place.layer("Lighting", mountains);
    place.layer("BackWall", wall);
    place.layer("Floor", floorAndRing);
    place.layer("PeopleCheering", crowdFrames, [](Image& on, int frame) {
        // Friends of the house stand at both sides; the first row sits.
        Dice dice(44);
        for (int x : {34, 66, 96, 130, 522, 556, 590, 622}) {
            Image one = standingPerson(anyone(dice, 0.7), frame);
            breathe(one, {0.6, hex(0xE8E0F0), 0.1, night});
            on.draw(one, x - 17, 268 + x * 7 % 9);
        }
        backsInFront(on, frame, 45, soot, sand);
    });
    place.layer("BackLights", [](Image& on) {
        for (int x = on.left + 30; x < on.right(); x += 130) {  // enamel lamps, close to us
            on.rect(x, 0, 2, 60, ink);
            on.polygon({{x - 5, 58}, {x + 7, 58}, {x + 24, 76}, {x - 22, 76}}, ink);
            on.line(x - 21, 75, x - 5, 59, slate);
            on.rect(x - 22, 76, 46, 2, canvas), on.rect(x - 8, 78, 18, 3, cream);
        }
    });
    RingLook ropes;
    ropes.ropes = {chalk, chalk, chalk, chalk};
    place.frontRopes = drawFrontRopes(ropes);
    return place;
}
