#pragma once
// Where no boxer stands at the bag, a glove shows for a moment where each punch has landed.

#include "data/sprites.h"
#include "engine/draw.h"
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
    // `facing` 1: to the right.
    void draw(double x, double y, int facing, double angle = 0) const {
        draw::sprite(sGlove, 0, x, y, {facing * squash.xscale, squash.yscale, angle, white, alpha});
    }
};
