#pragma once
// Mountains, trees and grass. What stands is drawn from the middle of its foot.

#include <cstdint>

#include "pen.h"

namespace career {

// From -1 to 1, and quite different one step further on: for edges that nature has made.
double wander(double along, int seed);

struct Rock {
    Colour lit, shade, litSnow, shadedSnow;
};
// Reaches down to the row `ground`; the upper `snow` rows are white.
void mountain(Image& on, Point summit, int ground, double snow, const Rock& rock);
// Fills the picture's width from a rolling line round the row `top` down to `ground`.
void hills(Image& on, int top, int ground, double roll, Colour c, int seed);
void fir(const Pen& pen, double height, Colour shade, Colour lit);
// Firs side by side between two columns.
void firWood(Image& on, int from, int to, int ground, int height, Colour shade, Colour lit);
void birchTrunk(const Pen& pen, double width, double height);
void tuft(const Pen& pen, Colour c);
void boulder(const Pen& pen, double radius, const Tones& t);
// A heap of cloud with a flat underside.
void cumulus(const Pen& pen, double length, Colour lit, Colour shade);
void flyingBird(const Pen& pen, Colour c);

}  // namespace career
