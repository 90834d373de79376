#pragma once
// What rooms are built of and furnished with, and what is seen from their windows. What stands is
// drawn from the middle of its foot.

#include <cstdint>

#include "gear.h"

namespace career {

// Floors run towards the middle of the picture, from the row `top` down.
void floorBoards(Image& on, int top, const Tones& t);
void floorTiles(Image& on, int top, Colour one, Colour other);
void skirting(Image& on, int floor, const Tones& t);
void wallTiles(Image& on, int top, int bottom, Colour tile, Colour joint);
void panelling(Image& on, int top, int bottom, const Tones& t);
// Scuffs and stains on everything of the colour `wall`.
void wear(Image& on, Colour wall, Colour mark, int count, std::uint32_t seed);
void rug(const Pen& pen, double halfWidth, double depth, const Tones& t, Colour border);

void pictureFrame(const Pen& pen, double x, double y, double w, double h, const Tones& t);
void snapshot(const Pen& pen, Colour ground);  // 12 x 14 from its corner
void shelfBoard(const Pen& pen, double x, double y, double w);
void books(const Pen& pen, int count, std::uint32_t seed);         // to the right of the pen
void wallClock(const Pen& pen);                                    // 20 wide, round its middle
void hangingLamp(const Pen& pen, const Tones& t);                  // from its bulb
void curtain(const Pen& pen, double w, double h, const Tones& t);  // from its upper left corner
void radiator(const Pen& pen, int ribs);
void crate(const Pen& pen, double w, double h);
void table(const Pen& pen, double w, double h, const Tones& t);
void bench(const Pen& pen, double w);
void pottedPalm(const Pen& pen, const Tones& pot);
void mug(const Pen& pen, const Tones& t);
void oldComputer(const Pen& pen);
void sleepingDog(const Pen& pen);
void sittingCat(const Pen& pen, Colour fur);

struct Skyline {
    int ground, lowest, highest;
    Colour wall, edge;
    std::vector<Colour> windows = {};
    double awake = 0.25;  // share of windows that are lit
    std::uint32_t seed = 1;
};
// Fills the picture's width, and its ends fit together.
void skyline(Image& on, const Skyline& row);
void stars(Image& on, int bottom, int count);
void cloud(const Pen& pen, double length, Colour body, Colour underside);
void moon(const Pen& pen, double radius);

}  // namespace career
