/*
 * Draws the fittings of halls and streets straight onto a picture, or returns small figures as
 * pictures of their own. Things are layered by order: a dark or plain ground first, then the
 * details, then edges and highlights. Surfaces with chance in them take a seed and roll their own
 * dice, so the same arguments give the same wall, floor or bush. `photographer` instead draws on
 * the caller's dice and moves them on.
 */
#include "props.h"

#include <algorithm>
#include <cmath>

#include "drawings.h"
#include "people.h"

using namespace pal;

// The braces form one V per `depth` pixels, so `depth` must be above zero. Bays aren't cut: from 0
// to 50 with depth 20 the last V ends at 60, while both rails stop at 50.
void truss(Image& on, int x0, int x1, int y, int depth, Colour light, Colour dark) {
    for (int x = x0; x < x1; x += depth) {
        on.line(x, y + 1, x + depth / 2.0, y + depth - 1, dark);
        on.line(x + depth / 2.0, y + depth - 1, x + depth, y + 1, dark);
    }
    on.rect(x0, y, x1 - x0, 1, light);
    on.rect(x0, y + depth, x1 - x0, 1, dark);
}

// `to` must lie below `from`, since t divides by the difference of their heights. The beam widens
// from 1.5 to 1.5 + `spread` on either side and keeps a quarter of its strength at the far end.
void beam(Image& on, Point from, Point to, double spread, Colour c, double strength) {
    for (int row = int(from.y); row <= int(to.y); ++row) {
        const double t = (row - from.y) / (to.y - from.y);
        const double centre = from.x + (to.x - from.x) * t, half = 1.5 + spread * t;
        for (int x = int(centre - half); x <= int(centre + half); ++x) {
            const double edge = 1 - std::abs(x + 0.5 - centre) / half;
            // With a half width of 10, a pixel 2 from the centre gets the full step, one at 5 gets
            // 0.66 and one at 8 gets 0.33.
            const double step = edge > 0.66 ? 1 : edge > 0.33 ? 0.66 : 0.33;
            on.blend(x, row, faded(c, strength * step * (1 - 0.75 * t)));
        }
    }
}

// y is the seam between housing and glass: four rows of housing above it, two glowing rows from it
// downwards.
void lampHead(Image& on, int x, int y, Colour c) {
    on.rect(x - 3, y - 4, 7, 4, ink);
    on.rect(x - 3, y - 4, 7, 1, slate);
    on.rect(x - 2, y, 5, 2, c);
    on.rect(x - 1, y, 3, 1, white);
}

// Two boxers as the broadcaster shows them, each in the colour of his corner.
void screenOfTheHall(Image& on, int x, int y, int w, int h, bool flash) {
    on.rect(x - 2, y - 2, w + 4, h + 4, ink);
    on.rect(x - 2, y - 2, w + 4, 1, steel);
    for (int j = 0; j < h; ++j)
        for (int i = 0; i < w; ++i)
            on.set(x + i, y + j, (i + j / 2) % 12 < 6 ? navy : flash ? blue : abyss);
    // Each boxer is drawn on a layer of his own from the same coordinates, so that the second can
    // be flipped as a whole. All sizes hang on s, which is 1 at a height of 30. The body reaches
    // down to 38 * s, and the layer cuts it off at the screen's lower edge.
    Image picture(w, h);
    for (bool second : {false, true}) {
        const Tones skin = second ? tones::blue : tones::red;
        Image half(w, h);
        // On a flash only the first boxer's forearm and glove go out, by 5 * s: the punch lands as
        // the screen lights up.
        const double s = h / 30.0, x0 = w * 0.2, reach = flash ? 5 * s : 0;
        limb(half, {x0 - 3 * s, 38 * s, 10 * s}, {x0 + 2 * s, 22 * s, 8 * s}, skin);
        limb(half, {x0 + 6 * s, 8 * s, 5 * s}, {x0 + 8 * s, 11 * s, 4 * s}, skin);
        limb(half, {x0 + 2 * s, 20 * s, 3.4 * s}, {x0 + 12 * s, 24 * s, 2.8 * s}, skin);
        limb(half, {x0 + 12 * s, 24 * s, 2.8 * s},
             {x0 + 15 * s + (second ? 0 : reach), 16 * s, 2.5 * s}, skin);
        ball(half, {x0 + 16 * s + (second ? 0 : reach), 13 * s}, 4.4 * s, 4 * s, skin);
        picture.draw(half, 0, 0, 1, second);
    }
    on.draw(picture, x, y);
    on.rect(x, y + h - 5, w, 5, ink);
    on.rect(x + 1, y + h - 4, w / 2 - 2, 2, scarlet);
    on.rect(x + w / 2 + 1, y + h - 4, w / 2 - 2, 2, azure);
}

void bandOfLights(Image& on, int y, int height, int shift) {
    on.rect(on.left, y - 1, on.width, height + 3, ink);
    on.rect(on.left, y, on.width, height, abyss);
    int n = 0;
    // Starts a whole cell to the left, so that a cell pushed in by `shift` still fills the left
    // edge. Division rounds towards zero, and the extra 40 also covers a negative `left`.
    for (int x = on.left / 40 * 40 - 40 + shift; x < on.right(); x += 40, ++n) {
        const Colour c = n % 2 ? blue : amber;
        on.draw(
            drawn(drawing("part star")[0], [&](char pixel) { return pixel == 'x' ? c : Colour(); }),
            x, y + 1);
        for (int k = 0; k < 3; ++k)
            for (int j = 0; j < 5; ++j)
                on.rect(x + 15 + k * 7 + (5 - j) / 2, y + 2 + j, 3, 1, n % 2 ? navy : rust);
    }
}

Image cameraMan(int frame) {
    Image on(36, 50);
    // Head, camera and hand bob by one pixel on odd frames; the body and the belt stand still.
    const int y = frame % 2;
    limb(on, {9, 26, 6}, {9, 46, 7}, tones::iron, {0.7, -0.5, 0.4});  // lit from the ring
    on.rect(3, 31, 12, 2, slate);
    limb(on, {9, 12.0 + y, 4.6}, {10, 15.0 + y, 4}, tones::darkSkin, {0.7, -0.5, 0.4});
    limb(on, {8, 9.5 + y, 4.6}, {10, 9.0 + y, 4.4}, {ink, ink, night, dusk, slate});
    on.rect(7, 10 + y, 3, 5, steel);  // headset
    on.rect(8, 7 + y, 1, 3, steel);
    on.rect(13, 14 + y, 13, 8, slate);  // the camera on his shoulder
    on.rect(13, 14 + y, 13, 1, mist);
    on.rect(13, 20 + y, 13, 2, night);
    on.rect(26, 15 + y, 3, 6, steel);
    on.rect(29, 14 + y, 2, 8, mist);
    on.rect(30, 16 + y, 1, 4, sky);
    on.rect(16, 16 + y, 3, 2, scarlet);  // on air
    on.rect(17, 12 + y, 5, 2, night);
    limb(on, {13, 28, 2.4}, {18, 24.0 + y, 2}, tones::iron);
    on.rect(17, 21 + y, 3, 3, clay);
    return on;
}

Image photographer(Dice& dice, int frame) {
    // The same `frame % 2` goes to the figure and to the camera, which keeps the camera at his
    // face.
    Image on = frontPerson(dice, frame % 2, 10, night, steel);
    const int x = on.width / 2 + 4, y = 9 + frame % 2;
    on.rect(x, y, 9, 7, ink);
    on.rect(x, y, 9, 1, fog);
    on.rect(x + 2, y - 3, 4, 3, slate);
    on.rect(x + 2, y - 3, 4, 1, white);
    return on;
}

void bricks(Image& on, int x, int y, int w, int h, const Tones& tones, std::uint32_t seed) {
    Dice dice(seed);
    on.rect(x, y, w, h, tones[1]);
    for (int row = 0; row * 4 < h; ++row)
        for (int i = x - (row % 2 ? 5 : 0); i < x + w; i += 10) {
            // Of twelve bricks, on average eight are plain, two lighter and two in the colour of
            // the joints. The roll comes before the cut at the edges, once per brick and not per
            // pixel.
            const int chance = dice.below(12);
            const Colour c = chance < 8 ? tones[2] : chance < 10 ? tones[3] : tones[1];
            for (int k = 0; k < 9; ++k)
                for (int j = 0; j < 3; ++j)
                    if (i + k >= x && i + k < x + w && row * 4 + j < h)
                        on.set(i + k, y + row * 4 + j, c);
        }
}

void planks(Image& on, int x, int y, int w, int h, int board, const Tones& tones,
            std::uint32_t seed) {
    Dice dice(seed);
    for (int row = 0; row < h; row += board) {
        // The last board is cut to what is left: a height of 20 with boards of 8 gives 8, 8 and 4.
        const int tone = dice.chance(0.3) ? 1 : 2, high = std::min(board, h - row);
        on.rect(x, y + row, w, high, tones[std::size_t(tone)]);
        on.rect(x, y + row, w, 1, tones[std::size_t(tone + 1)]);
        on.rect(x, y + row + high - 1, w, 1, tones[0]);
        for (int i = x + dice.below(60); i < x + w; i += dice.range(50, 90))
            on.rect(i, y + row, 1, high, tones[0]);
        // Boards of three rows or less get no grain, as there would be no room between the lit top
        // row and the dark bottom one.
        for (int n = 0; n < w / 40 && high > 3; ++n)
            on.rect(x + dice.below(w), y + row + dice.range(1, high - 2), dice.range(3, 9), 1,
                    tones[1]);
    }
}

void foliage(Image& on, Point middle, double rx, double ry, const Tones& leaves, std::uint32_t seed,
             int size) {
    Dice dice(seed);
    struct Clump {
        double x, y, r;
    };
    std::vector<Clump> clumps;
    // Larger leaves need fewer clumps: radii of 20 and 10 at size 4 give 8 + 6 = 14. The 6 keeps
    // small bushes from going bare.
    const int count = int(rx * ry / (size * size * 1.4)) + 6;
    for (int n = 0; n < count; ++n) {
        // The square root spreads the clumps evenly over the area; without it they would crowd in
        // the middle.
        const double turn = dice.real(0, 6.2832), out = std::sqrt(dice.unit());
        clumps.push_back({middle.x + std::cos(turn) * out * rx,
                          middle.y + std::sin(turn) * out * ry, dice.real(0.8, 1.5) * size});
    }
    std::sort(clumps.begin(), clumps.end(),
              [](const Clump& a, const Clump& b) { return a.y > b.y; });
    on.ellipse(middle.x, middle.y, rx, ry, leaves[0]);
    // From below to above, each clump lighter the higher and the more to the left it hangs.
    for (const Clump& c : clumps) {
        const double lit = 0.5 - (c.y - middle.y) / ry * 0.42 - (c.x - middle.x) / rx * 0.2;
        // A clump in the middle has lit 0.5 and gets tone 1, one at the very top 0.92 and tone 3,
        // one at the bottom 0.08 and tone 0. The limit of 3 leaves room for the highlight at `tone
        // + 1`.
        const int tone = std::clamp(int(lit * 3.4), 0, 3);
        on.ellipse(c.x, c.y + 1, c.r, c.r * 0.8, leaves[std::size_t(std::max(0, tone - 1))]);
        on.ellipse(c.x - 0.5, c.y, c.r * 0.9, c.r * 0.65, leaves[std::size_t(tone)]);
        if (tone > 1)
            on.rect(int(c.x - c.r * 0.5), int(c.y - c.r * 0.5), std::max(1, size / 2), 1,
                    leaves[std::size_t(tone + 1)]);
    }
}
