/*
 * Paints two props that scenes can share: the wall and floor of a flat, over the full width of the
 * image it is given, and a rolled carpet, drawn upwards from the pen's origin. Both go from flat
 * colour to pattern to trim, and later layers cover the ends of earlier ones.
 */
#include "mob_props.h"

#include "../career/kit/furniture.h"

using namespace career;
using namespace pal;

void emptyFlat(Image& on, int dado, int floor) {
    const Pen pen{on};
    pen.rect(0, 0, on.width, floor, slate);
    for (int x = 2; x < on.width; x += 16) {
        pen.rect(x, 0, 1, floor, dusk);
        // Every other column starts half a step lower, 9 of 18, so the lozenges are staggered.
        for (int y = x / 16 % 2 * 9; y < floor; y += 18)
            pen.at(x + 8.5, y).shape({{0, -2}, {2, 0.5}, {0, 3}, {-2, 0.5}}, dusk);
    }
    panelling(on, dado, floor, tones::leather);
    floorBoards(on, floor, tones::leather);
    skirting(on, floor, stuff::darkWood);
}

void rolledCarpet(const Pen& pen, double length) {
    within(pen, roundedBox(-13, -length, 26, length, 4), [&](const Pen& roll) {
        roll.rect(-14, -length, 28, length, red);
        const auto band = [&](double y, Colour c, double thick) {
            roll.curve({{-14, y}, {0, y + 4}, {14, y}}, c, thick);
        };
        for (double y = 38 - length; y < -28; y += 24) {
            const Pen medallion = roll.at(-2, y);
            medallion.shape({{0, -10}, {8, 0}, {0, 10}, {-8, 0}}, canvas);
            medallion.shape({{0, -7}, {5.5, 0}, {0, 7}, {-5.5, 0}}, navy);
            medallion.oval(0, 0, 2, 2, gold);
            for (const int x : {-10, 11}) medallion.oval(x, 12, 2, 3, orange);
        }
        for (const double y : {14 - length, -15.0}) {
            band(y, canvas, 10);
            band(y, navy, 7);
            for (int x = -10; x < 12; x += 5) roll.oval(x, y + 2, 1, 1, gold);
        }
        // The shading comes after the pattern, so as to darken it too, and before the strings,
        // which keep their colour. The outermost strip lies in both boxes.
        roll.relight(box(4, -length, 10, length), -1);
        roll.relight(box(10, -length, 4, length), -1);
        for (const double share : {0.3, 0.72}) band(-length * share, cream, 1);
    });
    pen.oval(0, 2 - length, 13, 4.5, canvas);
    pen.ring(0, 2 - length, 10, 3.2, maroon);
    pen.oval(0, 2 - length, 5, 1.5, oxblood);
    for (int x = -12; x <= 12; x += 3) pen.line({{x, -1}, {x * 1.2, 3}}, canvas);
}
