#pragma once
// What the two heavy bags have in common: they swing from their hook, and give way to a punch.

#include <cmath>
#include <numbers>

#include "activities/gym/drill.h"
#include "activities/gym/glove_image.h"

inline double sine(double degrees) { return std::sin(degrees * std::numbers::pi / 180); }

struct SwingingBag {
    double angle = 0;     // degrees; above 0 its lower end is to the right
    double angleVel = 0;  // in a frame
    Squash squash;

    static constexpr double swingKept = 0.99;  // of its speed, in each frame
    void fallBack() { angleVel -= 0.2 * sine(angle); }

    void takePunch(double push);
    draw::Look look() const { return {squash.xscale, squash.yscale, angle}; }
};
