#pragma once
// Light in a room, as a painter would put it on: each colour moves along its own run of the
// palette, so that wood stays wood under the lamp and nothing turns grey in the corners.

#include "pen.h"

namespace career {

// A colour some steps lighter, or darker. In `warm` light cool walls turn towards the lamp's
// colour.
Colour relit(Colour c, int steps, bool warm = false);
Tones relit(Tones t, int steps);

// Gathers all the light of a room, in steps, and puts it on at once.
class Lighting {
public:
    Lighting(Image& room, double ambient);

    void pool(Point middle, double rx, double ry, double steps);  // fades to its edge
    void cone(Point lamp, double spread, double depth, double steps);
    void patch(const Points& corners, double steps);
    void darkCorners(double steps);
    void apply(bool warm = true);

private:
    template <class Amount>
    void add(Amount amount);

    Image& room;
    std::vector<double> levels;
};

// Light that hangs in the air, and the dust that dances in it.
void haze(Image& room, const Points& corners, Colour light, double strength);
void motes(Image& room, Point middle, int rx, int ry, Colour c);

// What a polished floor shows of the room, from the row `floor` down.
void reflect(Image& room, int floor, int depth, double strength);

// Bands of sky between two rows, with one row of checks between each two.
void skyBands(Image& on, int top, int bottom, const std::vector<Colour>& colours);

}  // namespace career
