// rm_matchDarkArena: one white cone, and around it everybody whom it doesn't reach.

#include <cmath>

#include "../drawings.h"
#include "../people.h"
#include "../props.h"
#include "../ring_art.h"
#include "places.h"

using namespace pal;

// People whom only the light from the canvas finds: dark faces, and a thin line along head and
// shoulders on the side of the ring.
static void shapes(Image& on, int frame, std::uint32_t seed, int y, int step, PersonMaker maker,
                   double light, Colour edge) {
    // The seed belongs to the row, so the same people sit there in each frame and just their pose
    // changes.
    Dice dice(seed);
    const Air dark{light, hex(0xA8B8FF), 0.08, ink};
    // Starts and ends 8 pixels outside the picture so that the row has no bare ends.
    for (int x = on.left - 8; x < on.right() + 8; x += step + dice.range(-1, 1)) {
        const Person who = anyone(dice, 0.3);
        Image one = maker(who, frame);
        const double out = std::abs(x - 328) / 300.0;
        // Within 150 pixels of the middle the outline keeps its full colour. Further out it sinks
        // towards ink: by 0.3 at x 478, by 0.8 at x 628 and no more after that.
        const Colour line = out < 0.5 ? edge : snapped(mixed(edge, ink, std::min(0.8, out - 0.2)));
        // The outline is found by looking at neighbouring pixels, so it reads from this copy while
        // the figure itself is being changed.
        const Image before = one;
        one.change([&](int i, int j, Colour c) {
            const bool top = !before.at(i, j - 1).a;
            // People right of the middle are lit on their left edge and the others on their right,
            // since the ring lies between them.
            const bool side = !before.at(x > 328 ? i - 1 : i + 1, j).a;
            return (top || side) && j < one.height * 2 / 3 ? line : dark(c);
        });
        // y is the lower edge of the figure, which lets one function serve makers of different
        // sizes.
        on.draw(one, x - one.width / 2, y - one.height + dice.range(-1, 1));
    }
}

static void farAway(Image& on, int frame) {
    on.rect(on.left, 0, on.width, 400, ink);
    // Twelve rows from y 84 to 183, painted from the back so that nearer rows overlap farther
    // ones. The light rises from 0.22 to 0.44. The seeds 5 to 16 stay clear of 40, 41 and 60 to 66
    // further down, so no row is dealt the same dice twice.
    for (int y = 84, n = 0; y <= 190; y += 9, ++n)
        shapes(on, frame, std::uint32_t(n + 5), y, 7, farPerson, 0.22 + 0.02 * n,
               n < 5 ? night : dusk);
    // Doors that nobody uses now.
    for (int x = on.left / 130 * 130; x < on.right(); x += 130) {
        on.rect(x, 92, 22, 17, soot);
        on.rect(x + 2, 95, 18, 14, oxblood);
        on.rect(x + 9, 97, 4, 12, ink);
        on.draw(drawn("part exit sign"), x + 6, 84);
    }
    // Here the frame is part of the seed, unlike in the rows of people: the points of light should
    // jump. The first two frames have 40 of them, later ones 110.
    Dice dice(std::uint32_t(frame + 17));
    for (int n = 0; n < (frame < 2 ? 40 : 110); ++n) {
        const int x = on.left + dice.below(on.width), y = dice.range(74, 190);
        on.set(x, y, n % 5 ? steel : ice);
        if (n % 5 == 0) on.set(x + 1, y, steel);
    }
}

static void middle(Image& on, int frame) {
    on.rect(on.left, 190, on.width, 50, ink);
    shapes(on, frame, 40, 198, 11, middlePerson, 0.34, slate);
    shapes(on, frame, 41, 207, 11, middlePerson, 0.38, slate);
    // Goes over the feet of the row at 207, so it must follow both rows.
    on.rect(on.left, 207, on.width, 8, ink);  // a thin red line round the hall
    on.rect(on.left, 210, on.width, 2, maroon);
    // The dashes shift by 6 pixels on odd frames, which makes the line seem to run.
    for (int x = on.left + frame % 2 * 6; x < on.right(); x += 24) on.rect(x, 210, 10, 2, scarlet);
}

static void close(Image& on, int frame) {
    on.rect(on.left, 222, on.width, 178, ink);
    // Lower edge and spacing of each row. Both gaps grow towards the viewer, and so does the
    // light, from 0.38 to 0.68.
    constexpr int rows[][2] = {{232, 16}, {243, 17}, {255, 18}, {270, 19},
                               {288, 20}, {308, 21}, {330, 22}};
    int n = 0;
    for (const auto& [y, step] : rows) {
        shapes(on, frame, std::uint32_t(60 + n), y, step, nearPerson, 0.38 + 0.05 * n,
               n < 4 ? slate : steel);
        ++n;
    }
}

static void ringSide(Image& on) {
    on.rect(0, 338, 656, 62, ink);
    on.ellipse(328, 348, 230, 14, night);
    RingLook look;
    look.canvas = {dusk, slate, mist, chalk, white};
    look.ropes = {fog, fog, fog, scarlet};
    look.sign = Sign::ring;
    look.skirt = night;
    look.fold = ink;
    look.trim = chalk;
    look.left = {ink, oxblood, maroon, red, scarlet};
    look.right = {ink, abyss, navy, blue, azure};
    drawCanvas(on, look);
    drawSkirt(on, look);
    drawFarRopes(on, look);
    // The cone: four steps, brightest where it begins.
    for (int y = 0; y < 262; ++y) {
        // The cone is 16 pixels wide to either side at the top and about 131 at the last row. The
        // four strips share one middle and get narrower, so the middle is painted four times and
        // the edge once. It comes after canvas and ropes in order to lie over them.
        const double half = 16 + y * 0.44;
        for (int k = 0; k < 4; ++k) {
            const double w = half * (1 - k * 0.22);
            on.rect(int(328 - w), y, int(2 * w), 1, Colour(ice, k == 0 ? 20 : 14));
        }
    }
}

static Image lampOverTheRing() {
    Image on(-layerOrigin, 0, layerWidth, layerHeight);
    on.rect(325, 0, 7, 26, ink);
    on.rect(325, 0, 1, 26, slate);
    on.polygon({{300, 26}, {356, 26}, {372, 52}, {284, 52}}, ink);
    on.line(300, 26, 284, 51, steel);
    on.rect(300, 26, 56, 1, slate);
    // Seven lamps of 9 pixels with gaps of 2, from 290 to 365, which keeps them inside the lower
    // edge of the shade.
    for (int k = 0; k < 7; ++k) {
        on.rect(290 + k * 11, 49, 9, 4, white);
        on.rect(291 + k * 11, 53, 7, 1, ice);
    }
    on.ellipse(328, 52, 62, 13, Colour(white, 40));
    on.ellipse(328, 52, 46, 8, Colour(white, 70));
    return on;
}

Place darkHall(bool whole) {
    Place place("rm_matchDarkArena", whole);
    place.smoke = {0.7, {hex(0x14121C), hex(0x7C889C)}};
    place.layer("Crowd", crowdFrames, farAway);
    place.layer("People", crowdFrames, middle);
    place.layer("CrowdClose", crowdFrames, close);
    place.layer("Floor", ringSide);
    place.layer("FrontCrowdMain", crowdFrames,
                [](Image& on, int frame) { backsInFront(on, frame, 19, ink, mist); });
    // Has to repeat the ropes of ringSide(), or the near ropes won't match the far ones.
    RingLook ropes;
    ropes.ropes = {fog, fog, fog, scarlet};
    place.frontRopes = drawFrontRopes(ropes);
    place.topLights = lampOverTheRing();
    return place;
}
