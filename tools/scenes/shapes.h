#pragma once
// Things with volume: rounded limbs with stepped light, and figures made of them.

#include "colours.h"

struct Light {  // towards the lamp; the rule is from above and from the left
    double x = -0.5, y = -0.62, z = 0.6;
};

struct Disc {
    double x, y, r;
    template <class X, class Y, class R>
    constexpr Disc(X x, Y y, R r) : x(double(x)), y(double(y)), r(double(r)) {}
};

// Round at both ends, its radius runs from one to the other.
void limb(Image& on, Disc from, Disc to, const Tones& tones, const Light& light = {});
// A ball that is wider than high, or higher than wide.
void ball(Image& on, Point middle, double rx, double ry, const Tones& tones,
          const Light& light = {});

// One dark pixel round a thing, so that it stands out on any ground.
void outline(Image& picture, Colour c);
// One lit pixel along its upper edge.
void rim(Image& picture, Colour c, bool sides = true);

Image emblem(Colour c, int size = 60);  // the star in a ring, sign of the house
void star(Image& on, double cx, double cy, double radius, double flat, Colour c);

namespace tones {
inline constexpr Tones red = {pal::oxblood, pal::maroon, pal::red, pal::scarlet, pal::coral};
inline constexpr Tones blue = {pal::abyss, pal::navy, pal::blue, pal::azure, pal::sky};
inline constexpr Tones steel = {pal::night, pal::slate, pal::steel, pal::mist, pal::fog};
inline constexpr Tones iron = {pal::ink, pal::night, pal::dusk, pal::slate, pal::steel};
inline constexpr Tones chalk = {pal::steel, pal::mist, pal::fog, pal::chalk, pal::white};
inline constexpr Tones leather = {pal::soot, pal::umber, pal::walnut, pal::leather, pal::sand};
inline constexpr Tones wood = {pal::umber, pal::walnut, pal::leather, pal::sand, pal::canvas};
inline constexpr Tones brass = {pal::rust, pal::amber, pal::orange, pal::gold, pal::lemon};
inline constexpr Tones leaves = {pal::pine, pal::moss, pal::green, pal::lime, pal::mint};
inline constexpr Tones fairSkin = {pal::cocoa, pal::clay, pal::honey, pal::peach, pal::cream};
inline constexpr Tones darkSkin = {pal::bark, pal::cocoa, pal::cocoa, pal::clay, pal::honey};
}  // namespace tones
