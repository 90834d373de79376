// rm_matchCeasars: a summer night by the sea. Behind the ring the city begins to glow, and the
// great wheel turns.

#include <cmath>

#include "../people.h"
#include "../props.h"
#include "../ring_art.h"
#include "places.h"

using namespace pal;

// It films the fight from above, and shows the star of the house to the whole bay.
static void airship(Image& on, double x, double y) {
    on.polygon({{x + 28, y - 5},
                {x + 48, y - 14},
                {x + 55, y - 14},
                {x + 50, y},
                {x + 55, y + 14},
                {x + 48, y + 14},
                {x + 28, y + 5}},
               magenta);
    // The hull follows the fins and hides their roots, which begin at x + 28, well inside its half
    // length of 44.
    ball(on, {x, y}, 44, 13, {plum, violet, magenta, pink, salmon});
    star(on, x - 2, y + 1, 9, 1, lemon);
    // The hull is 13 high on either side of y, so the cabin hangs directly under it.
    on.rect(int(x - 12), int(y + 13), 22, 5, ink);
    for (int k = 0; k < 4; ++k) on.rect(int(x - 10 + k * 5), int(y + 14), 3, 2, gold);
    on.set(int(x + 52), int(y - 14), scarlet);
}

static void duskOverTheSea(Image& on) {
    constexpr std::pair<int, int> bands[] = {{0, abyss},     {26, plum},   {78, violet},
                                             {124, magenta}, {160, coral}, {186, salmon}};
    // Each band is filled down to the bottom and the next one covers its lower part, so the list
    // must stay sorted by row.
    for (const auto& [y, c] : bands) {
        on.rect(on.left, y, on.width, 400 - y, c);
        // Two rows of alternating pixels above a band soften the seam. The test on y leaves out
        // the first band, whose seam would lie above the picture.
        for (int x = on.left; y && x < on.right(); x += 2) {
            on.set(x, y - 2, c);
            on.set(x + 1, y - 1, c);
        }
    }
    Dice dice(5);
    for (int n = 0; n < 70; ++n)
        on.set(on.left + dice.below(on.width), dice.below(70), n % 5 ? steel : chalk);
    for (int k = 0; k < 7; ++k) {  // clouds as thin as paper
        // The remainders scatter the clouds without dice: k = 6 gives x = 160 + 342 % 330 = 172
        // and y = 96 + 78 % 70 = 104.
        const int x = 160 + k * 57 % 330, y = 96 + k * 13 % 70, w = 26 + k * 11 % 30;
        on.ellipse(x, y, w, 2, y < 120 ? magenta : pink);
        on.ellipse(x - 6, y - 1, w * 0.6, 1, pink);
    }
    airship(on, 372, 60);
}

static void towers(Image& on, std::uint32_t seed, int low, int high, int foot, Colour wall,
                   Colour edge, double lit, Colour lamp) {
    // The same seed gives the same town. The nearer skyline is painted once per frame of the
    // wheel, and without this its towers would change as the wheel turns.
    Dice dice(seed);
    for (int x = on.left; x < on.right();) {
        // low and high are rows, so the smaller number makes the taller tower.
        const int w = dice.range(14, 30), top = dice.range(low, high);
        on.rect(x, top, w, foot - top, wall);
        on.rect(x, top, 1, foot - top, edge);
        on.rect(x, top, w, 1, edge);
        if (dice.chance(0.3)) {
            on.rect(x + w / 2, top - 14, 1, 14, wall);
            on.set(x + w / 2, top - 15, scarlet);
        }
        if (dice.chance(0.3)) on.rect(x + 4, top - 5, w - 8, 5, wall);
        // Each window rolls the dice, and a taller tower rolls more often. A change to foot or to
        // the spacing therefore alters every tower to the right as well.
        for (int y = top + 4; y < foot - 2; y += 4)
            for (int i = x + 3; i < x + w - 2; i += 3)
                if (dice.chance(lit)) on.rect(i, y, 1, 2, lamp);
        // At least 12 pixels of progress, so the loop ends; houses may overlap by two or leave a
        // small gap.
        x += w + dice.range(-2, 3);
    }
}

static void wheel(Image& on, int frame) {
    const double cx = 262, cy = 158, r = 60;
    for (int side : {-1, 1}) {
        on.line(cx, cy, cx + side * 34, 214, ink, 4);
        on.line(cx - 1, cy, cx + side * 34 - 1, 214, violet);
    }
    // One frame turns the wheel by a quarter of the 0.3927 between two spokes. Four frames, the
    // number the layer is built with, bring each spoke to the place of the next. Change one and
    // the other has to follow.
    const double turn = frame * 0.0982;
    for (int k = 0; k < 16; ++k) {
        const double a = k * 0.3927 + turn;
        on.line(cx, cy, cx + std::cos(a) * r, cy + std::sin(a) * r, k % 2 ? magenta : violet);
    }
    // 500 points are more than the 377 pixels around the rim, so the circle closes. The comparison
    // with r is exact, as the list holds r itself.
    for (double ring_ : {r, r - 7, r * 0.5})
        for (int n = 0; n < 500; ++n) {
            const double a = n * 0.012566;
            on.set(int(std::lround(cx + std::cos(a) * ring_)),
                   int(std::lround(cy + std::sin(a) * ring_)), ring_ == r ? pink : magenta);
        }
    for (int n = 0; n < 64; ++n) {  // bulbs
        const double a = n * 0.09817 + turn;
        on.set(int(std::lround(cx + std::cos(a) * r)), int(std::lround(cy + std::sin(a) * r)),
               (n + frame) % 4 < 2 ? lemon : orange);
        // Bulbs lie one frame's turn apart, so the rim has them at the same 64 places in every
        // frame. The inner circle takes just the odd ones, and these change places.
        if (n % 2)
            on.set(int(std::lround(cx + std::cos(a) * r * 0.5)),
                   int(std::lround(cy + std::sin(a) * r * 0.5)), pink);
    }
    for (int k = 0; k < 16; ++k) {  // cabins hang straight
        const double a = k * 0.3927 + turn;
        // The angle is that of the spokes, so cabins stay at their ends; the boxes themselves are
        // drawn without rotation.
        const int x = int(std::lround(cx + std::cos(a) * r)),
                  y = int(std::lround(cy + std::sin(a) * r));
        const Tones& t = k % 3 == 0 ? tones::red : k % 3 == 1 ? tones::brass : tones::blue;
        on.rect(x - 3, y + 2, 8, 6, t[1]);
        on.rect(x - 3, y + 2, 8, 1, t[3]);
        on.rect(x - 2, y + 3, 6, 3, t[2]);
        on.rect(x - 1, y + 4, 2, 2, lemon);
    }
    on.ellipse(cx, cy, 6, 6, ink);
    on.ellipse(cx - 1, cy - 1, 4, 4, magenta);
    on.ellipse(cx - 1, cy - 1, 2, 2, lemon);
}

static void stands(Image& on, int frame) {
    on.rect(on.left, 206, on.width, 194, ink);
    on.rect(on.left, 204, on.width, 2, magenta);
    for (int n = 0; n < 3; ++n)
        seatPeople(
            on, frame, std::uint32_t(20 + n),
            {215 + n * 9, 11, {0.6 + n * 0.07, hex(0xD0A8E0), 0.28 - n * 0.07, plum}, 0.35, 14, 11},
            middlePerson);
    constexpr int rows[][2] = {{243, 18}, {255, 19}, {270, 20}, {288, 21}, {308, 22}, {330, 23}};
    int n = 0;
    // n moves with the rows and gives each a number and an air of its own: the first value rises
    // from 0.56 to 0.71 and the third falls from 0.28 to 0.18.
    for (const auto& [y, step] : rows) {
        seatPeople(on, frame, std::uint32_t(30 + n),
                   {y, step, {0.56 + n * 0.03, hex(0xDCC0E8), 0.28 - n * 0.02, plum}, 0.35, 12, 30},
                   nearPerson);
        ++n;
    }
}

static void masts(Image& on) {
    for (int x : {150, 506}) {
        for (int y = 0; y < 250; y += 12) {
            on.line(x - 5, y, x + 5, y + 12, night);
            on.line(x + 5, y, x - 5, y + 12, night);
        }
        // The rails come after the crosses and cover their ends.
        on.rect(x - 6, 0, 2, 262, ink);
        on.rect(x + 5, 0, 2, 262, ink);
        on.rect(x - 6, 0, 1, 262, violet);
        const int inward = x < 328 ? 1 : -1;
        on.rect(x - 18, 58, 38, 26, ink);
        for (int r = 0; r < 3; ++r)
            for (int c = 0; c < 5; ++c) {
                on.rect(x - 16 + c * 7, 60 + r * 8, 6, 6, white);
                on.rect(x - 16 + c * 7, 64 + r * 8, 6, 2, ice);
            }
        // Each beam starts on the inner side of its lamps and stops 30 short of the middle: the
        // left mast shines from 164 to 298, the right one from 492 to 358.
        beam(on, {x + inward * 14, 84}, {328 - inward * 30, 262}, 46, cream, 0.26);
    }
    for (int x = 156; x < 500; ++x) {  // lanterns from mast to mast
        // A parabola that is zero at both masts and sags most halfway, where 72 * 0.25 = 18 brings
        // the wire to row 168.
        const double t = (x - 156) / 344.0, y = 150 + 72 * t * (1 - t);
        on.set(x, int(y), ink);
        // The first lantern hangs at 164 and the others 16 apart. As 16 leaves 1 when divided by
        // 3, the colours take turns: lemon, gold, coral.
        if ((x - 156) % 16 == 8)
            on.rect(x - 1, int(y) + 1, 3, 4, x % 3 == 0 ? gold : x % 3 == 1 ? coral : lemon);
    }
}

Place openAir(bool whole) {
    Place place("rm_matchCeasars", whole);
    place.smoke = {0.8, {hex(0x301450), hex(0xC070B8)}};
    place.layer("Sky", duskOverTheSea);
    // The far towers may reach up to row 118, the near ones just to 150, so the far town shows
    // above the near one.
    place.layer("SkylineFar",
                [](Image& on) { towers(on, 3, 118, 168, 240, violet, magenta, 0.16, pink); });
    place.layer("Skyline", 4, [](Image& on, int frame) {
        towers(on, 9, 150, 192, 250, plum, violet, 0.3, gold);
        wheel(on, frame);
    });
    place.layer("CrowdFar", crowdFrames, stands);
    place.layer("PolesLight", masts);
    RingLook look;
    look.canvas = {violet, mauve, mist, fog, chalk};
    look.ropes = {gold, chalk, chalk, scarlet};
    look.sign = Sign::diamond;
    look.colour = violet;
    look.paint = 0.85;
    look.skirt = maroon;
    look.fold = oxblood;
    look.trim = gold;
    place.layer("Floor", [&](Image& on) {
        on.rect(0, 338, 656, 62, night);
        // The pool of light has to come before the canvas and skirt, which stand on it.
        on.ellipse(328, 350, 260, 18, plum);
        drawCanvas(on, look);
        drawSkirt(on, look);
        drawFarRopes(on, look);
    });
    place.layer("FrontCrowd", crowdFrames,
                [](Image& on, int frame) { backsInFront(on, frame, 13, ink, magenta); });
    place.frontRopes = drawFrontRopes(look);
    return place;
}
