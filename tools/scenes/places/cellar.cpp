// rm_underground: two floors under the city. Bare bulbs, concrete, and a fan as high as a house
// that turns against the light behind it.

#include <cmath>

#include "../people.h"
#include "../props.h"
#include "../ring_art.h"
#include "places.h"

using namespace pal;

// Paints a concrete cellar as a stack of layers, from a slab wall with a turning fan through
// onlookers, pillars and floor to a girder and the backs nearest the viewer. cellar() gives the
// painters to a Place in that order and adds front ropes and bulbs as images of their own. The
// painters share one set of coordinates with the middle at x 328, so fan, pillars and floor line
// up without knowing of each other. Their dice have fixed seeds, so slabs, stains and people stay
// the same from frame to frame.
static void backWall(Image& on, int frame) {
    on.rect(on.left, 0, on.width, 400, pine);
    Dice dice(3);
    for (int y = 0; y < 260; y += 30)
        for (int x = on.left / 60 * 60 - (y / 30 % 2 ? 30 : 0); x < on.right(); x += 60) {  // slabs
            on.rect(x, y, 59, 29, dice.chance(0.3) ? pine : moss);
            on.rect(x, y, 59, 1, green);
            on.rect(x, y + 29, 60, 1, ink);
            on.rect(x + 59, y, 1, 30, ink);
            for (int i : {5, 53}) {
                on.set(x + i, y + 6, ink);
                on.set(x + i, y + 23, ink);
            }
            if (dice.chance(0.4)) {  // water finds its way
                const int left = x + dice.range(4, 40), wide = dice.range(4, 12);
                for (int k = 0; k < 26; ++k)
                    on.rect(left + k % 3, y + 2 + k, wide - k / 4, 1, k < 14 ? pine : night);
            }
        }
    for (int x = on.left; x < on.right(); x += 3) {  // cables hang from hook to hook
        // The hooks lie 74 pixels apart, counted from the middle. Left of 328 the remainder is
        // negative; abs() turns the sine up again, so the cables sag there too, by less than 7
        // pixels.
        const double t = (x - 328) % 74 / 74.0;
        for (int k : {0, 1, 2})
            on.rect(x, 206 + k * 3 + int(7 * std::abs(std::sin(t * 3.14159))), 3, 1,
                    k == 1 ? rust : ink);
    }
    on.rect(238, 166, 22, 32, ink);  // somebody still pays for the current
    on.rect(239, 167, 20, 30, steel);
    on.rect(239, 167, 20, 2, fog);
    on.polygon({{250, 173}, {244, 184}, {249, 184}, {247, 192}, {254, 181}, {249, 181}, {252, 173}},
               gold);
    on.rect(255, 169, 2, 2, frame % 2 ? lime : moss);
    on.ellipse(408, 184, 14, 14, ink);  // a hose for the worst
    on.ellipse(408, 184, 12.5, 12.5, maroon);
    on.ellipse(407, 183, 10, 10, red);
    on.ellipse(408, 184, 6, 6, ink);
    on.ellipse(408, 184, 3, 3, fog);
    on.line(420, 186, 422, 206, maroon, 3);
    // The fan. Light from the shaft behind it comes and goes with the blades.
    const double cx = 328, cy = 128, r = 68;
    // Discs from large to small: the rim, then the light of the shaft, which grows brighter
    // towards the hub. The blades go over it and leave the gaps shining.
    on.ellipse(cx, cy, r + 11, r + 11, ink);
    on.ellipse(cx, cy, r + 9, r + 9, slate);
    on.ellipse(cx + 1, cy + 1, r + 7, r + 7, night);
    on.ellipse(cx, cy, r, r, green);
    on.ellipse(cx, cy, r - 16, r - 16, lime);
    on.ellipse(cx, cy, r - 36, r - 36, mint);
    for (int b = 0; b < 6; ++b) {
        // Six blades stand 60 degrees apart, and a frame turns them by 15. After the four frames
        // that cellar() asks for, each blade has reached the place of the next one and the loop
        // closes without a jump. Change the number of frames and this step has to change too.
        const double a = b * 1.0472 + frame * 0.2618;
        const auto at = [&](double out, double turn) {
            return Point(cx + std::cos(a + turn) * out, cy + std::sin(a + turn) * out);
        };
        // At the rim a blade covers 0.58 of the 1.05 radians it has to itself, so a little less
        // than half of the light gets through there.
        on.polygon({at(10, -0.5), at(r, -0.06), at(r, 0.52), at(10, 0.7)}, night);
        on.polygon({at(12, -0.4), at(r - 1, -0.06), at(r - 1, 0.06), at(12, 0.0)}, slate);
    }
    on.ellipse(cx, cy, 13, 13, ink);
    on.ellipse(cx - 1, cy - 1, 10, 10, slate);
    on.ellipse(cx - 3, cy - 3, 4, 4, steel);
    for (int k = -2; k <= 2; ++k)
        on.rect(int(cx - r), int(cy + k * 26), int(2 * r), 2, ink);  // the guard
    for (int b = 0; b < 16; ++b) {
        // 16 steps of 0.3927 make one full turn, which spaces the bolts evenly.
        const double a = b * 0.3927;
        on.ellipse(cx + std::cos(a) * (r + 9), cy + std::sin(a) * (r + 9), 1.5, 1.5, steel);
    }
    for (int side : {-1, 1})  // pipes along the wall
        for (int k = 0; k < 3; ++k) {
            // Three pipes on each side, the nearest 96 pixels from the middle and so clear of the
            // fan's rim, which ends at 79. The brackets start 17 pixels lower from pipe to pipe.
            const int x = 328 + side * (96 + k * 13);
            on.rect(x, 0, 7, 262, k == 1 ? rust : steel);
            on.rect(x, 0, 2, 262, k == 1 ? amber : mist);
            on.rect(x + 5, 0, 2, 262, k == 1 ? umber : slate);
            for (int y = 20 + k * 17; y < 260; y += 62) {
                on.rect(x - 1, y, 9, 4, night);
                on.rect(x - 1, y, 9, 1, steel);
            }
        }
    // Comes last so that slabs, pipes and guard all take the light, whose centre is the hub of the
    // fan.
    shine(on, 0.7, {{{328, 128}, 190, 150, hex(0xD0FFD8), 0.5}}, 4);
}

static void onlookers(Image& on, int frame) {
    on.rect(on.left, 226, on.width, 174, ink);
    // The second row is 12 pixels lower, gets more light (0.6 against 0.5) and is drawn over the
    // first. Its own seed gives it other faces.
    for (int n = 0; n < 2; ++n)
        seatPeople(
            on, frame, std::uint32_t(30 + n),
            {232 + n * 12, 16, {0.5 + n * 0.1, hex(0xFFF0D0), 0.3 - 0.1 * n, night}, 0.5, 0, 28},
            nearPerson);
}

static void pillars(Image& on, int frame) {
    // Two pairs, 106 and 224 pixels from the middle.
    for (int x : {104, 222, 434, 552}) {
        on.rect(x - 15, 0, 30, 274, steel);
        on.rect(x - 15, 0, 5, 274, mist);
        on.rect(x + 6, 0, 9, 274, slate);
        for (int y = 0; y < 260; y += 44) on.rect(x - 15, y, 30, 1, slate);
        for (int k = 0; k < 9; ++k)
            on.rect(x - 14 + k * 3, 10 + k * 37 % 50, 2, 60 + k * 23 % 70, k % 2 ? moss : steel);
        for (int k = 0; k < 7; ++k)  // stripes for drivers who never look
            for (int i = -15; i < 15; ++i)
                for (int j = 0; j < 4; ++j)
                    on.set(x + i, 222 + k * 8 - i / 4 + j, k % 2 ? ink : i < 6 ? amber : rust);
        star(on, x, 176, 9, 1, chalk);  // painted by somebody with a stencil
        on.rect(x - 9, 188, 18, 2, chalk);
        // The pillar is copied out, lit and put back, so the light changes nothing around it. The
        // copy keeps its place in the hall, and one light centre at 328, 190 therefore serves all
        // four pillars.
        Image light(x - 15, 0, 30, 274);
        light.draw(on.part(x - 15, 0, 30, 274), x - 15, 0);
        shine(light, 0.56, {{{328, 190}, 190, 130, hex(0xF0FFD0), 0.4}}, 4);
        on.draw(light, x - 15, 0);
    }
    // Another ring of people between the pillars.
    Dice dice(8);
    for (int x = on.left; x < on.right(); x += 25 + dice.range(-3, 3)) {
        Image one = standingPerson(anyone(dice, 0.6), frame);
        breathe(one, {0.72, hex(0xECE8C0), 0.12, night});
        on.draw(one, x - 17, 200 + dice.range(-2, 2));
    }
}

static void hole(Image& on) {
    on.rect(0, 256, 656, 144, night);
    for (int y = 256; y < 400; ++y)
        for (int x = 0; x < 656; ++x) {
            // d is 1 on an ellipse 170 wide and 34 high on either side of the middle, and each
            // limit below starts a darker ring. At 430, 283 it is 102 / 170 = 0.6, which gives
            // mist.
            const double d = std::hypot((x - 328) / 170.0, (y - 283) / 34.0);
            on.set(x, y,
                   d < 0.46   ? fog
                   : d < 0.72 ? mist
                   : d < 0.98 ? steel
                   : d < 1.2  ? moss
                              : pine);
        }
    Dice dice(2);
    for (int n = 0; n < 160; ++n) {
        const int x = dice.below(656), y = dice.range(258, 398);
        // A scratch is one step darker than the floor under its first pixel, found by comparing
        // exact colours. That works on the plain rings above, so it has to come before anything is
        // painted over them.
        const Colour c = on.at(x, y);
        on.rect(x, y, dice.range(2, 8), 1,
                c == Colour(fog)     ? mist
                : c == Colour(mist)  ? steel
                : c == Colour(steel) ? slate
                                     : night);
    }
    for (int x : {236, 300, 356, 420})  // bays for cars that don't come any more
        for (int y = 259; y < 308; ++y) {
            // The lines spread towards the viewer: the one that starts at x 236 has reached 212 at
            // the last row. One row in five or so is left out, as worn paint.
            const int i = int(328 + (x - 328) * (1 + (y - 259) / 190.0));
            if (dice.chance(0.8)) on.rect(i, y, 3, 1, on.at(i, y) == Colour(fog) ? chalk : orange);
        }
    for (int n = 0; n < 5; ++n)
        on.ellipse(dice.range(210, 440), dice.range(266, 302), dice.range(5, 12), 2,
                   faded(umber, 0.5));  // old stains
    // Just the far ropes come from the ring drawings; the painted floor serves as the canvas.
    RingLook look;
    look.ropes = {steel, mist, steel, mist};  // steel cable
    look.left = look.right = {ink, rust, amber, orange, gold};
    drawFarRopes(on, look);
}

Place cellar(bool whole) {
    Place place("rm_underground", whole);
    place.smoke = {0.8, {hex(0x0C281C), hex(0x6CA860)}};
    place.floorLight = hex(0xF0FFB8);
    place.layer("BG", 4, backWall);
    place.layer("Crowd", crowdFrames, onlookers);
    place.layer("MidPillars", crowdFrames, pillars);
    place.layer("Floor", hole);
    place.layer("Girder", [](Image& on) {
        on.rect(on.left, 8, on.width, 26, ink);
        on.rect(on.left, 8, on.width, 4, slate);
        on.rect(on.left, 12, on.width, 1, steel);
        on.rect(on.left, 30, on.width, 4, slate);
        for (int x = on.left; x < on.right(); x += 14) {
            on.rect(x, 9, 2, 2, mist);
            on.rect(x, 31, 2, 2, mist);
        }
    });
    place.layer("TopCrowd", crowdFrames,
                [](Image& on, int frame) { backsInFront(on, frame, 5, ink, moss); });
    // The same rope colours as in hole(). Far and near ropes are drawn apart, so a change has to
    // be made in both places.
    RingLook look;
    look.ropes = {steel, mist, steel, mist};
    place.frontRopes = drawFrontRopes(look);
    // lights refers to the image in place, so the bulbs are drawn straight into it.
    Image& lights = place.topLights = Image(-layerOrigin, 0, layerWidth, layerHeight);
    for (const auto& [x, y] :
         {std::pair{236, 150}, {298, 162}, {364, 158}, {424, 148}}) {  // bare bulbs
        lights.rect(x, 0, 1, y - 6, ink);
        lights.rect(x - 1, y - 7, 3, 4, rust);
        // The wide faint glow first, then the stronger small one, then the bulb; in another order
        // the glow would lie over the glass.
        lights.ellipse(x + 0.5, y, 14, 14, Colour(lemon, 30));
        lights.ellipse(x + 0.5, y, 8, 8, Colour(lemon, 60));
        lights.ellipse(x + 0.5, y, 3.5, 4, lemon);
        lights.rect(x - 1, y - 2, 2, 3, white);
    }
    return place;
}
