// rm_match, the broadcast arena: cold lamps at the left, magenta ones at the right, a full house,
// and over the ring the great cube that shows everybody what he missed.

#include <cmath>

#include "../people.h"
#include "../props.h"
#include "../ring_art.h"
#include "places.h"

using namespace pal;

// The cold light falls on the stands and on the small screens, the ring light on the seats on the
// floor.
constexpr Colour coldLamp = hex(0x9C9CE6), ringLamp = hex(0xB4B8F8);

static void roof(Image& on) {
    on.rect(on.left, 0, on.width, 400, ink);
    for (int y : {2, 16, 34}) truss(on, on.left, on.right(), y, 9, dusk, night);
    // Rows of lamps run to the middle of the hall, smaller and smaller.
    for (int side : {-1, 1})
        for (int k = 0; k < 9; ++k) {
            // Lamps run outwards from 26 pixels beside the middle, at 328, to 266. The innermost
            // hang at 50 and the outermost at 34.
            const int x = 328 + side * (26 + k * 30), y = 50 - k * 2;
            on.line(x, 34, x, y - 4, dusk);
            lampHead(on, x, y, side < 0 ? sky : pink);
            beam(on, {x, y + 2}, {x + side * 26, 150}, 15, side < 0 ? azure : magenta, 0.3);
        }
}

static void farStand(Image& on, int frame) {
    on.rect(on.left, 66, on.width, 120, night);
    // Fourteen rows are drawn from the back to the front, so nearer people cover those behind.
    // Each row gets brighter and takes less of the night. The seeds 40 to 53 stay clear of those
    // in the other stands, so no crowd repeats.
    for (int y = 74, n = 0; y <= 178; y += 8, ++n)
        seatPeople(on, frame, std::uint32_t(40 + n),
                   {y, 6, {0.5 + 0.02 * n, coldLamp, 0.55 - 0.02 * n, night}, 0.25, 13}, farPerson);
    // Stairs and lit doors cut the stand into blocks.
    for (int x = on.left / 96 * 96; x < on.right(); x += 96) {
        on.polygon({{x, 66}, {x + 7, 66}, {x + 10, 180}, {x - 3, 180}}, ink);
        // The stairs widen downwards. Below row 120 the comparison counts as 1, and a step starts
        // one pixel further left and is 9 wide instead of 7.
        for (int y = 70; y < 180; y += 4) on.rect(x - (y > 120), y, 7 + (y > 120) * 2, 1, dusk);
        on.rect(x - 8, 118, 24, 15, ink);
        on.rect(x - 7, 119, 22, 14, navy);
        on.rect(x - 3, 121, 14, 12, azure);
        on.rect(x, 123, 8, 10, sky);
        on.rect(x + 2, 126, 3, 7, abyss);  // somebody comes back late
    }
    on.rect(on.left, 62, on.width, 4, slate);
    for (int x = on.left / 27 * 27; x < on.right(); x += 27) {
        on.rect(x, 63, 11, 1, ice);
        on.rect(x + 2, 65, 7, 1, azure);
    }
    // Here the seed does follow frame, so the lights jump from one frame to the next. From frame 2
    // on there are 80 of them instead of 34.
    Dice dice(std::uint32_t(frame + 3));
    for (int n = 0; n < (frame < 2 ? 34 : 80); ++n) {  // lit telephones
        const int x = on.left + dice.below(on.width), y = dice.range(70, 172);
        on.set(x, y, ice);
        on.set(x + 1, y, azure);
    }
}

static void middleStand(Image& on, int frame) {
    on.rect(on.left, 168, on.width, 60, ink);
    for (int n = 0; n < 3; ++n)
        seatPeople(
            on, frame, std::uint32_t(60 + n),
            {178 + 9 * n, 10, {0.66 + 0.06 * n, coldLamp, 0.28 - 0.05 * n, night}, 0.35, 15, 11},
            middlePerson);
    bandOfLights(on, 200, 9, frame % 2 * 4);
    // The screens hang behind the boxers' heads: half as bright as the cube.
    Image screen(58, 36);
    // The picture is painted once on a small image and dimmed there. That way the dimming can't
    // touch the stand, and both copies are alike.
    screenOfTheHall(screen, 2, 2, 54, 32, frame % 2);
    breathe(screen, {0.72, coldLamp, 0.2, abyss});
    for (int x : {210, 388}) on.draw(screen, x, 174);
}

static void floorSeats(Image& on, int frame) {
    on.rect(on.left, 224, on.width, 176, ink);
    // Each pair is the row's y and the distance between its seats. Both grow towards us: rows lie
    // 9 apart at the back and 19 at the front.
    constexpr int rows[][2] = {{232, 15}, {241, 16}, {251, 17}, {263, 18},
                               {278, 20}, {295, 21}, {313, 22}, {332, 23}};
    int n = 0;
    for (const auto& [y, step] : rows) {
        // This runs from 0 in the first of the eight rows to 1 in the last. The 7 has to follow if
        // rows are added.
        const double near = n / 7.0;
        seatPeople(
            on, frame, std::uint32_t(80 + n),
            {y, step, {0.5 + 0.14 * near, ringLamp, 0.34 - 0.12 * near, night}, 0.35, 12, 30},
            nearPerson);
        ++n;
    }
}

static void ringSide(Image& on) {
    on.rect(0, 338, 656, 62, night);
    on.ellipse(328, 356, 300, 26, dusk);
    on.ellipse(328, 350, 220, 16, slate);
    // The camera men come before the ring, so that canvas and skirt can cover them.
    on.draw(cameraMan(0), 138, 212);
    on.draw(cameraMan(1), 482, 212, 1, true);
    RingLook look;
    look.canvas = {navy, blue, blue, azure, sky};
    look.colour = blue;
    look.paint = 0.4;
    drawCanvas(on, look);
    drawSkirt(on, look);
    // Only the far ropes belong to the floor. The front ones are handed over apart, in
    // television(), because they don't lie behind the boxers.
    drawFarRopes(on, look);
}

// Four screens with a crown of lamps, hung from the roof.
static Image cube() {
    // The image begins left of zero, so the cube can be drawn in the same coordinates as the
    // layers.
    Image on(-layerOrigin, 0, layerWidth, layerHeight);
    // The cables draw together by a tenth on their way down: the one at 268 ends at 274.
    for (int x : {268, 298, 358, 388}) on.line(x, 0, 328 + (x - 328) * 0.9, 40, slate);
    on.polygon({{252, 34}, {404, 34}, {414, 44}, {242, 44}}, dusk);
    on.rect(242, 44, 172, 3, steel);
    on.polygon({{242, 47}, {276, 47}, {276, 112}, {246, 106}}, night);
    on.polygon({{380, 47}, {414, 47}, {410, 106}, {380, 112}}, night);
    screenOfTheHall(on, 278, 49, 100, 60, false);
    Image side(30, 54);
    screenOfTheHall(side, 0, 0, 30, 52, true);
    for (int x = 0; x < 28; ++x)  // the side screens run away from us
        for (int y = 0; y < 50; ++y) {
            const Colour c = Air{0.6}(side.at(x, y));
            // Every sixth column sinks by one pixel, so the outer edge stands at row 50 and the
            // inner one 4 lower. The right side takes the same columns in reverse.
            on.set(247 + x, 50 + y + x / 6, c);
            on.set(408 - x, 50 + y + x / 6, c);
        }
    on.rect(274, 112, 108, 3, steel);
    on.rect(274, 115, 108, 4, night);
    for (int x = 280; x < 380; x += 12) {
        on.rect(x, 118, 7, 3, white);
        on.rect(x + 1, 121, 5, 1, ice);
        // The beams fan out: a lamp's distance from the middle grows 2.1 times by row 200. The
        // first goes from 283 to 233.5.
        beam(on, {x + 3, 122}, {328 + (x - 325) * 2.1, 200}, 10, ice, 0.16);
    }
    return on;
}

Place television(bool whole) {
    Place place("rm_match", whole);
    place.smoke = {0.8, {hex(0x0C245C), hex(0x4C94E0)}, {hex(0x341050), hex(0xD050B0)}};
    place.layer("Lighting", roof);
    place.layer("Crowd", crowdFrames, farStand);
    place.layer("People", crowdFrames, middleStand);
    place.layer("CrowdClose", crowdFrames, floorSeats);
    place.layer("Floor", ringSide);
    place.layer("FrontCrowdMain", crowdFrames,
                [](Image& on, int frame) { backsInFront(on, frame, 9, ink, slate); });
    place.frontRopes = drawFrontRopes({});
    place.topLights = cube();
    return place;
}
