// rm_matchEmpty: the broadcast arena on a Tuesday. The seats are folded, half of the lamps are off,
// and only the cleaner sees who wins.

#include <cmath>

#include "../drawings.h"
#include "../people.h"
#include "../props.h"
#include "../ring_art.h"
#include "places.h"

using namespace pal;

// Paints an arena without a crowd, and most of it is one folded seat repeated in rows. farStand(),
// middle() and close() call seats() with growing scale, spacing and light, which gives the hall
// its depth, and each fills its own dark ground first to cover the foot of the layer behind.
// emptyHall() stacks them between the roof and the ring floor, and one RingLook serves canvas,
// skirt and both sets of ropes. Just the close rows have two frames, for the cleaner's broom.
static void seats(Image& on, int y, int step, double scale, const Air& air, int aisle) {
    const Image seat = drawn(drawing("part folded seat")[0], [](char c) {
        return c == 'C'   ? Colour(azure)
               : c == 'c' ? Colour(blue)
               : c == 'x' ? Colour(navy)
                          : colourOf(c);
    });
    int n = 0;
    for (int x = on.left / step * step; x < on.right(); x += step, ++n) {
        // Leaves out one seat in every aisle-many, starting with the first. Rows with the same
        // step start at the same x, so their gaps line up as stairs.
        if (n % aisle == 0) continue;
        const double out = std::abs(x - 328) / 330.0;
        Air here = air;
        // Brightest in the middle: the light is multiplied by 1.15 at x 328 and by 0.55 at a
        // distance of 330.
        here.light *= 1.15 - 0.6 * out;
        for (int j = 0; j < int(seat.height * scale); ++j)
            for (int i = 0; i < int(seat.width * scale); ++i)
                if (const Colour c = seat.at(int(i / scale), int(j / scale)); c.a)
                    on.set(x + i, y - int(seat.height * scale) + j, here(c));
    }
}

static void roof(Image& on) {
    on.rect(on.left, 0, on.width, 400, ink);
    for (int y : {6, 26, 50}) truss(on, on.left, on.right(), y, 10, slate, dusk);
    for (int k = -5; k <= 5; ++k) {
        const int x = 328 + k * 34, y = 66;
        // Two lamps of eleven burn, at x 226 and 396. Their beams lean 4 pixels per step towards
        // the middle.
        const bool on1 = k == -3 || k == 2;
        lampHead(on, x, y, on1 ? ice : slate);
        if (!on1)
            on.rect(x - 2, y, 5, 2, night);
        else
            beam(on, {x, y + 2}, {x - k * 4, 230}, 34, ice, 0.2);
    }
}

static void farStand(Image& on) {
    on.rect(on.left, 82, on.width, 110, night);
    // Thirteen rows. The nearer ones are painted later and get more light, from 0.42 up to 0.66.
    for (int y = 92, n = 0; y < 196; y += 8, ++n) {
        on.rect(on.left, y, on.width, 1, ink);
        seats(on, y, 6, 0.6, {0.42 + 0.02 * n, hex(0xA8B8E8), 0.4 - 0.02 * n, night}, 14);
    }
    on.rect(on.left, 78, on.width, 4, slate);
    for (int x = on.left / 120 * 120 + 40; x < on.right(); x += 120) {  // one door stands open
        // Doors stand 120 pixels apart, at 40, 160, 280, 400 and so on, so this range holds one of
        // them, the door at 400.
        const bool open = x > 360 && x < 480;
        on.rect(x, 126, 24, 20, ink);
        on.rect(x + 2, 128, 20, 18, open ? gold : night);
        if (open) {
            on.rect(x + 2, 128, 20, 5, lemon);
            // Eleven strips, 4 pixels apart, that widen from 18 to 28 and fade from gold to rust.
            // They have to come after the seats they fall on.
            for (int k = 0; k < 11; ++k)  // its light runs down the stairs
                on.rect(x + 3 - k / 2, 148 + k * 4, 18 + k, 2, k < 3 ? gold : k < 6 ? amber : rust);
        }
        on.draw(drawn("part exit sign"), x + 7, 118);
    }
}

static void middle(Image& on) {
    on.rect(on.left, 186, on.width, 214, ink);
    seats(on, 203, 11, 1, {0.62, hex(0xB0C0F0), 0.2, night}, 15);
    on.rect(on.left, 204, on.width, 9, night);
    on.rect(on.left, 204, on.width, 1, slate);
    on.rect(on.left, 212, on.width, 1, dusk);
    // Keeps the x pixels of the star and leaves the others empty, so the dark band shows between
    // them.
    for (int x = on.left / 40 * 40; x < on.right(); x += 40)  // the band of lights sleeps
        on.draw(drawn(drawing("part star")[0],
                      [](char c) { return c == 'x' ? Colour(dusk) : Colour(); }),
                x, 205);
    for (int y = 224, n = 0; y < 236; y += 11, ++n)
        seats(on, y, 11, 1, {0.7, hex(0xB8C8F4), 0.16, night}, 15);
}

static void close(Image& on, int frame) {
    on.rect(on.left, 228, on.width, 172, ink);
    // Six rows, at 242, 256, 271, 287, 304 and 322: the gap grows by one each time, as the rows
    // come nearer.
    for (int y = 242, n = 0; y < 340; y += 14 + n, ++n) {
        on.rect(on.left, y, on.width, 2, night);
        seats(on, y, 14, 1.3, {0.78 + 0.04 * n, hex(0xC0CCF4), 0.1, night}, 13);
    }
    // The cleaner, his broom, and his radio.
    const int x = 408, y = 203, swing = frame % 2 * 3;
    on.line(x + 19, y + 12, x + 17 + swing, y + 44, sand, 2);
    on.rect(x + 12 + swing, y + 43, 12, 2, leather);
    on.rect(x + 12 + swing, y + 45, 12, 4, amber);
    on.rect(x + 12 + swing, y + 48, 12, 1, rust);
    on.draw(drawn("part cleaner"), x, y);
    on.rect(292, 236, 16, 9, umber);
    on.rect(292, 236, 16, 1, leather);
    on.ellipse(297, 241, 2.5, 2.5, ink);
    on.rect(302, 239, 4, 2, gold);
    on.line(305, 236, 311, 226, steel);
}

Place emptyHall(bool whole) {
    Place place("rm_matchEmpty", whole);
    place.smoke = {0.6, {hex(0x1C1C3C), hex(0x6C78B0)}};
    place.layer("Lighting", roof);
    place.layer("Crowd", farStand);
    place.layer("People", middle);
    place.layer("CrowdClose", 2, close);
    // Filled in before the floor layer, which reads it by reference, and used again for the front
    // ropes. A change of rope colour here therefore reaches both sides of the ring.
    RingLook look;
    look.canvas = {dusk, slate, steel, mist, fog};
    look.ropes = {steel, mist, mist, maroon};
    look.skirt = abyss;
    look.fold = ink;
    look.trim = steel;
    look.light = {310, 283};
    place.layer("Floor", [&](Image& on) {
        on.rect(0, 336, 656, 64, night);
        on.ellipse(328, 352, 260, 20, dusk);
        drawCanvas(on, look);
        drawSkirt(on, look);
        drawFarRopes(on, look);
        for (int x : {118, 498}) {  // cases of the television people
            on.rect(x, 244, 44, 26, night);
            on.rect(x, 244, 44, 1, steel);
            on.frame(x, 244, 44, 26, slate);
            on.rect(x + 4, 230, 30, 14, dusk);
            on.rect(x + 4, 230, 30, 1, steel);
            on.rect(x + 18, 256, 8, 3, mist);
        }
    });
    place.frontRopes = drawFrontRopes(look);
    return place;
}
