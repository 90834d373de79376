// The title sequence: a dark hall, a flash, and a hall that can't believe it.

#include <cmath>

#include "../families.h"
#include "../people.h"
#include "../places/places.h"
#include "../props.h"

using namespace pal;

// Pictures are composed at this size and enlarged twofold in drawTitle(), to 800 x 450.
constexpr int halfWidth = 400, halfHeight = 225;

// Ropes and canvas as near as the two men before them.
static void nearRing(Image& on, const Tones& floor, Colour light) {
    for (int y = 176; y < halfHeight; ++y)
        for (int x = 0; x < halfWidth; ++x) {
            // Distance from a point low in the middle, measured in ellipses 210 wide and 46 high:
            // 0 at the centre, 1 on the rim. At x = 305, y = 222 it is 0.5, which picks tone 3;
            // the tones get lighter towards the centre.
            const double d = std::hypot((x - 200) / 210.0, (y - 222) / 46.0);
            on.set(x, y, floor[d < 0.4 ? 4 : d < 0.66 ? 3 : d < 0.92 ? 2 : 1]);
        }
    on.rect(0, 174, halfWidth, 2, light);
    constexpr Colour ropes[] = {scarlet, chalk, azure};
    // Ropes at 84, 114 and 144: a darker body, its own colour as the lit top line, and ink beneath
    // to part it from the hall.
    for (int k = 0; k < 3; ++k) {
        const int y = 84 + k * 30;
        on.rect(0, y, halfWidth, 4, snapped(mixed(ropes[k], ink, 0.3)));
        on.rect(0, y, halfWidth, 1, ropes[k]);
        on.rect(0, y + 4, halfWidth, 1, ink);
    }
}

static Image before(const Place& hall) {
    Image on =
        panorama(hall, 128, 40, halfWidth, halfHeight, 0).part(128, 40, halfWidth, halfHeight);
    // A little violet, or the grey of the cone comes back to the palette as green.
    on.change([](int, int, Colour c) { return tinted(c, hex(0xF0DCFF)); });
    // The ring comes before the light here, so the lamp works on ropes and canvas too. In after()
    // the light comes first and the ring keeps its plain tones.
    nearRing(on, {night, dusk, slate, steel, mist}, slate);
    shine(on, 0.7, {{{200, -30}, 170, 330, hex(0xE8F0FF), 1.1, true}}, 5);
    return on;
}

static Image moment() {
    constexpr double middle = 137;  // where the glove meets the chin
    Image on(halfWidth, halfHeight, maroon);
    // 34 steps of 0.1848 make 6.283, one full turn, so number and step must change together. The
    // rays are 420 long, and the farthest corner is only about 242 away.
    for (int k = 0; k < 34; ++k) {
        const double a = k * 0.1848, wide = k % 2 ? 0.05 : 0.09;
        // Even rays are the wide ones and take turns in white and coral; the thin odd ones are
        // scarlet.
        const Colour c = k % 4 == 0 ? white : k % 4 == 2 ? coral : scarlet;
        on.polygon({{200, middle},
                    {200 + std::cos(a) * 420, middle + std::sin(a) * 420},
                    {200 + std::cos(a + wide) * 420, middle + std::sin(a + wide) * 420}},
                   c);
    }
    // Again a full turn, 11 times 0.5712, of long and short spikes. Their bases, 44 by 36 from the
    // centre, lie under the yellow ellipse of 54 by 44 drawn next, which hides the joints.
    for (int k = 0; k < 11; ++k) {
        const double a = k * 0.5712 + 0.2, far = k % 2 ? 74 : 104;
        on.polygon({{200 + std::cos(a) * far, middle + std::sin(a) * far * 0.8},
                    {200 + std::cos(a + 0.34) * 44, middle + std::sin(a + 0.34) * 36},
                    {200 + std::cos(a - 0.34) * 44, middle + std::sin(a - 0.34) * 36}},
                   lemon);
    }
    on.ellipse(200, middle, 54, 44, lemon);
    on.ellipse(200, middle, 42, 34, white);
    return on;
}

static Image after(const Place& arena) {
    // Frame 2 is the first of the crowd's excited ones; before() uses frame 0, where they only
    // watch.
    Image on =
        panorama(arena, 128, 78, halfWidth, halfHeight, 2).part(128, 78, halfWidth, halfHeight);
    shine(on, 0.75, {{{200, 60}, 240, 160, hex(0xFFE8D0), 0.7}}, 5);
    nearRing(on, {slate, steel, mist, fog, chalk}, white);
    Dice dice(3);
    // The paper comes last, so it also falls in front of the ropes and onto the canvas.
    for (int n = 0; n < 300; ++n) {
        constexpr int paper[] = {gold, scarlet, azure, white, pink, lime};
        on.rect(dice.below(400), dice.below(190), dice.range(1, 3), dice.range(1, 2),
                dice.of(paper));
    }
    return on;
}

// The first rows, as wide as the screen.
static Image firstRows(int frame) {
    Image on(halfWidth, 80);
    // From the back row to the front, at 50, 65 and 80, so that nearer people cover those behind.
    // The seed depends on the row and not on the frame: the same people must sit there in all
    // four.
    for (int n = 0; n < 3; ++n)
        seatPeople(on, frame, std::uint32_t(n + 90),
                   {50 + n * 15, 18 + n, {0.6 + 0.1 * n, hex(0xC8C8FF), 0.14, night}, 0.5, 0, 30},
                   nearPerson);
    return on;
}

// A ring in slices, from the floor to the top rope. Laid over each other, each a little higher,
// they stand up.
static void slice(Image& on, int level) {
    // Half as high as wide, as a square ring looks from above at a slant: r = 76 spans x from 4 to
    // 156 and y from 22 to 98.
    const auto diamond = [&](double r, Colour c) {
        on.polygon({{80, 60 - r / 2}, {80 + r, 60}, {80, 60 + r / 2}, {80 - r, 60}}, c);
    };
    // Levels 0 to 3 are the side of the platform, the last with a bright rim; 4 is the canvas, and
    // 5 to 7 are the ropes.
    if (level < 4) {
        diamond(76, level == 3 ? white : navy);
        diamond(73, level == 3 ? fog : abyss);
    } else if (level == 4) {
        diamond(76, white);
        diamond(74, mist);
        diamond(58, fog);
        diamond(38, chalk);
        star(on, 80, 61, 18, 0.5, mist);
    } else {
        const Colour c = level == 5 ? azure : level == 6 ? chalk : scarlet;
        // The second pass draws the same four sides one pixel lower in ink, as the rope's shadow.
        for (int k = 0; k < 2; ++k) {
            on.line(80, 24 + k, 152, 60 + k, k ? ink : c);
            on.line(152, 60 + k, 80, 96 + k, k ? ink : c);
            on.line(80, 96 + k, 8, 60 + k, k ? ink : c);
            on.line(8, 60 + k, 80, 24 + k, k ? ink : c);
        }
        // Each rope's slice carries its piece of the four posts, which grow out of the pile.
        for (const auto& [x, y, post] :
             {std::tuple{80, 24, fog}, {152, 60, azure}, {80, 96, fog}, {8, 60, scarlet}})
            on.rect(x - 2, y - 2, 5, 5, post);
    }
}

static void poolOfLight(Image& on, int) {
    // Discs with radii from 64 down to 19 lie over each other, so the middle is under all six
    // faint layers and the rim under one.
    for (int k = 0; k < 6; ++k) on.ellipse(64, 64, 64 - k * 9, 64 - k * 9, Colour(white, 22));
}

void drawTitle(const Shelf& shelf) {
    shelf.put("sIntroBG1", before(darkHall(true)).enlarged(2));
    shelf.put("sIntroBG2", moment().enlarged(2));
    shelf.put("sIntroBG3", after(television(true)).enlarged(2));
    std::vector<Image> crowd;
    for (int i = 0; i < crowdFrames; ++i) crowd.push_back(firstRows(i).enlarged(2));
    shelf.put("sCrowdNew", crowd);
    shelf.put("sRingStack", 160, 120, 8, slice);
    shelf.put("sLightMaskLight", 128, 128, 1, poolOfLight);
}
