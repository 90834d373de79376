// rm_matchAztec: a hundred thousand under the open ring of a roof. The far side holds up cards, and
// together they are a picture.

#include <cmath>

#include "../people.h"
#include "../props.h"
#include "../ring_art.h"
#include "places.h"

using namespace pal;

// Builds a stadium at night in layers: sky and roof, two tiers of card holders, near seats with
// flags, the crowd on the grass, then ring, press desk, girders and the backs in front. farSide
// asks cardAt for the colour of each seat, then replaces some cards and dims the result by tier
// and distance from the middle. The frame number ties the layers together: from frame 2 on the
// cards show their other side and the flags go up. The curve of roof and tiers is measured from
// the centre column 328, in units of 190 pixels.
static void heaven(Image& on) {
    on.rect(on.left, 0, on.width, 400, abyss);
    on.rect(on.left, 30, on.width, 40, navy);
    Dice dice(8);
    for (int n = 0; n < 50; ++n)
        on.set(on.left + dice.below(on.width), dice.below(56), n % 4 ? blue : ice);
    // The roof hangs over the stands like the brim of a hat.
    for (int x = on.left; x < on.right(); ++x) {
        // The brim is a parabola: its lower truss starts at row 62 in the middle and at row 28
        // where out is 1, at columns 138 and 518.
        const double out = (x - 328) / 190.0, low = 62 - 34 * out * out;
        on.rect(x, 0, 1, std::max(0, int(low - 38 + 40 * out * out)), abyss);
        on.rect(x, int(low), 1, 14, ink);
        on.set(x, int(low), steel);
        if (x % 12 == 0) on.line(x, int(low) + 1, x + 5, int(low) + 13, slate);
        if (x % 12 == 6) on.line(x, int(low) + 13, x + 5, int(low) + 1, slate);
        on.set(x, int(low) + 14, slate);
        // At x = 340 low is cut to 61, so the housing takes rows 77 to 80 and its white strip 78
        // and 79.
        if (x % 20 == 0) {  // floodlights under the brim
            on.rect(x - 4, int(low) + 16, 9, 4, ink);
            on.rect(x - 4, int(low) + 17, 9, 2, white);
            on.rect(x - 3, int(low) + 19, 7, 1, ice);
        }
    }
}

// One seat, one card; together they are the star of the house. Frames 2 and 3 turn them over.
static Colour cardAt(double u, double v, int frame) {
    // Painted on the first call and kept, since this function runs for every card in every frame.
    static const Image sign = [] {
        Image on(120, 120);
        star(on, 60, 64, 44, 1, gold);
        star(on, 60, 64, 22, 1, lemon);
        return on;
    }();
    const double out = std::hypot(u, v);
    const bool turned = frame >= 2;
    // Maps -1 to 1 onto the 120 pixels of the sign. Seats far to the side ask for points beyond
    // it, so at() has to answer those with a transparent colour. The star is tested first and wins
    // over the disc and its rim.
    if (const Colour c = sign.at(int(60 + u * 60), int(60 + v * 60)); c.a)
        return turned ? white : c;
    if (out < 0.84) return turned ? coral : scarlet;
    if (out < 1) return turned ? white : lemon;
    // Outside the disc the two blues alternate in slanting bands. For u = 2 and v = 0.5 wave is
    // 12, which gives sky; turned adds one and gives blue, so the bands swap.
    const int wave = int(std::abs(u) * 5 + std::abs(v) * 4);
    return (wave + turned) % 2 ? blue : pal::sky;
}

static void farSide(Image& on, int frame) {
    for (int tier = 0; tier < 2; ++tier) {
        const int from = tier ? 140 : 70, to = tier ? 196 : 132;
        for (int y = from; y < to; y += 4)
            for (int x = on.left / 4 * 4; x < on.right(); x += 4) {
                const double out = (x - 328) / 190.0;
                const int row = y + int(out * out * -14);  // the bowl bends towards us
                // Measured from y and not from the bent row, so the picture curves along with the
                // seats. Its centre is row 140, the top of the lower tier, and so it spreads over
                // both tiers.
                const double u = (x - 328) / 74.0, v = (y - 140) / 60.0;
                // Adding 2000 keeps the number positive, so the aisles stay evenly spaced left of
                // 328 too. With x in steps of 4, one column in 17 is an aisle.
                const bool aisle = std::abs(x - 328 + 2000) % 68 < 4;
                Colour c = aisle ? Colour(ink) : cardAt(u, v, frame);
                // Worked out from the seat alone and not from the frame, so the same people are
                // without a card throughout. At x = 328, y = 140 the remainder is 88 and the card
                // stays.
                const std::uint32_t chance = std::uint32_t(x * 7919 + y * 104729) % 97;
                if (!aisle && chance < 9)
                    c = chance % 2 ? slate : umber;  // somebody has lost his card
                c = Air{0.6 + 0.08 * tier - 0.12 * std::abs(out), hex(0xC8DCF0), 0.12, abyss}(c);
                on.rect(x, row, 3, 3, c);
                if (!aisle) on.rect(x, row, 3, 1, Air{1.25}(c));
            }
        for (int x = on.left; x < on.right(); ++x) {
            const double out = (x - 328) / 190.0;
            // The parapet repeats the bend of the rows above; change both together, or it will cut
            // through the seats.
            const int row = to + int(out * out * -14);
            on.rect(x, row, 1, 8, ink);
            on.set(x, row, steel);
            if (x % 30 < 18) on.rect(x, row + 3, 1, 2, tier ? amber : rust);
        }
    }
}

static void nearSide(Image& on, int frame) {
    on.rect(on.left, 200, on.width, 60, ink);
    for (int n = 0; n < 3; ++n)
        seatPeople(
            on, frame, std::uint32_t(70 + n),
            {207 + n * 9, 11, {0.6 + n * 0.06, hex(0xC0D8F0), 0.24 - n * 0.06, abyss}, 0.4, 17, 11},
            middlePerson);
    for (int x = on.left / 74 * 74; x < on.right(); x += 74) {  // flags over the heads
        // The flag's own number is added to the frame, so neighbours wave in opposite time. From
        // frame 2 all are 6 pixels higher.
        const int wave = (frame + x / 74) % 2, y = 190 - (frame >= 2 ? 6 : 0);
        on.rect(x, y, 1, 26, sand);
        const Tones& t = x / 74 % 2 ? tones::chalk : tones::blue;
        on.polygon({{x + 1, y},
                    {x + 12, y + 1 + wave},
                    {x + 22, y - wave + 1},
                    {x + 22, y + 11 - wave},
                    {x + 12, y + 12 + wave},
                    {x + 1, y + 11}},
                   t[2]);
        star(on, x + 11.5, y + 6.5 + wave, 4.5, 1, x / 74 % 2 ? azure : white);
    }
}

static void onTheGrass(Image& on, int frame) {
    on.rect(on.left, 230, on.width, 170, ink);
    constexpr int rows[][2] = {{242, 18}, {254, 19}, {268, 20}, {286, 21}, {306, 22}, {328, 23}};
    int n = 0;
    for (const auto& [y, step] : rows) {
        seatPeople(on, frame, std::uint32_t(80 + n),
                   {y, step, {0.52 + n * 0.03, hex(0xC8D8EC), 0.3 - n * 0.02, abyss}, 0.35, 12, 30},
                   nearPerson);
        ++n;
    }
}

Place stadium(bool whole) {
    Place place("rm_matchAztec", whole);
    place.smoke = {0.8, {hex(0x06344C), hex(0x68C0D0)}};
    place.layer("Lighting", heaven);
    place.layer("Crowd", crowdFrames, farSide);
    place.layer("People", crowdFrames, nearSide);
    place.layer("CrowdClose", crowdFrames, onTheGrass);
    RingLook look;
    look.canvas = {pine, moss, green, lime, mint};
    look.ropes = {green, chalk, chalk, scarlet};
    look.sign = Sign::sun;
    look.colour = green;
    look.paint = 0.5;
    look.skirt = moss;
    look.fold = pine;
    look.trim = gold;
    place.layer("Floor", [&](Image& on) {
        // Stripes of eight rows: 336 / 8 = 42 is even and starts with pine, and moss follows at
        // row 344.
        for (int y = 336; y < 400; ++y) on.rect(0, y, 656, 1, (y / 8) % 2 ? moss : pine);
        drawCanvas(on, look);
        drawSkirt(on, look);
        drawFarRopes(on, look);
    });
    place.layer("FrontThing", [](Image& on) {  // the desk of those who talk all evening
        on.rect(236, 352, 184, 48, ink);
        on.rect(236, 352, 184, 2, steel);
        // Screen and speaker together take 47 pixels of the 52 between places, so neighbours do
        // not touch.
        for (int x : {262, 314, 366}) {
            on.rect(x, 336, 30, 16, ink);
            on.rect(x, 336, 30, 1, steel);
            on.ellipse(x + 38, 340, 8, 10, ink);
            on.rect(x + 29, 348, 18, 20, ink);
            on.rect(x + 29, 338, 3, 6, slate);
        }
    });
    place.layer("Girder", [](Image& on) {
        // Placed from the left edge of the image, unlike the ring, which keeps to scene
        // coordinates.
        for (int x : {on.left + 120, on.left + 560, on.left + 900}) {
            on.rect(x, 0, 22, 130, ink);
            on.rect(x, 0, 2, 130, steel);
            on.rect(x + 20, 0, 2, 130, slate);
            for (int y = 0; y < 130; y += 22) {
                on.line(x, y, x + 20, y + 22, slate, 2);
                on.line(x + 20, y, x, y + 22, dusk, 2);
            }
        }
    });
    place.layer("FrontCrowdMain", crowdFrames,
                [](Image& on, int frame) { backsInFront(on, frame, 23, ink, green); });
    // Takes the same look as the floor, so the front ropes repeat the colours of the far ones.
    place.frontRopes = drawFrontRopes(look);
    return place;
}
