#pragma once
// A punch at the speed bag or the accuracy bag. The glove lingers for a moment where it has landed,
// while the arm goes back on guard.

#include "engine/num.h"

// How far a blow has pressed a picture out of shape.
struct Squash {
    double xscale = 1, yscale = 1;

    void ease(double share) { *this = {num::lerp(xscale, 1, share), num::lerp(yscale, 1, share)}; }
};
inline constexpr Squash struckBag{0.8, 1.1};

struct GloveImage {
    double slide = 0;  // px since the punch
    double alpha = 0;
    Squash squash;

    void strike(double yscale) { *this = {0, 1, {1.2, yscale}}; }
    void fade() {
        ++slide;
        alpha *= 0.9;
        squash.ease(0.2);
    }
    // Of the pictures of an arm: landed, on its way back, on guard.
    int armPose() const { return alpha > 0.65 ? 0 : alpha > 0.45 ? 1 : 2; }
    // `side` -1: the left one. Unturned, its knuckles are up.
    void draw(double x, double y, int side, double angle) const;
};
