#pragma once
// Solid shapes that melt into each other, from which every figure is made.

#include <vector>

#include "geometry.h"

// Shapes of one part melt into each other; parts only cover each other.
// clang-format off
enum class Part {
    None, Torso, Head, LeftArm, RightArm, LeftLeg, RightLeg, Trunks, LeftGlove, RightGlove, LeftBoot,
    RightBoot, LeftWrap, RightWrap, Hair, Headgear, Belly, Belt, Trail
};
// clang-format on

inline bool isSkin(Part part) { return part >= Part::Torso && part <= Part::RightLeg; }

struct Shape {
    Part part = Part::None;
    bool round = false;    // an ellipsoid; else a cone with rounded ends
    Vec a, b;              // cone: both ends; ellipsoid: a is the middle
    float ra = 1, rb = 1;  // cone radii
    Frame frame;           // ellipsoid axes
    Vec radii;
    Vec inverse;      // ellipsoid: of the radii; cone: of its length, along it
    float blend = 0;  // how softly it melts into the shapes before it
    int cuts = 0;     // planes that slice it
    Vec cutPoint[2], cutNormal[2];
    bool carve = false;  // takes material away instead of adding it

    float distance(Vec p) const {
        float d;
        if (round) {
            const Vec q = frame.local(p - a);
            const Vec k{q.x * inverse.x, q.y * inverse.y, q.z * inverse.z};
            const Vec kk{k.x * inverse.x, k.y * inverse.y, k.z * inverse.z};
            const float outside = dot(k, k), steep = dot(kk, kk);
            if (steep < 1e-10f) return -std::min({radii.x, radii.y, radii.z});
            d = (outside - std::sqrt(outside)) / std::sqrt(steep);
        } else {
            const Vec from = p - a;
            const float along = std::clamp(dot(from, inverse), 0.0f, 1.0f);
            d = length(from - (b - a) * along) - mix(ra, rb, along);
        }
        for (int i = 0; i < cuts; ++i) d = std::max(d, dot(p - cutPoint[i], cutNormal[i]));
        return d;
    }
    Vec middle() const { return round ? a : (a + b) * 0.5f; }
    float reach(Vec way) const;  // how far it goes from its middle along `way`, times its length
};

// The shapes of one part stand together.
using Figure = std::vector<Shape>;

Shape& addCone(Figure&, Part, Vec a, Vec b, float ra, float rb, float blend = 0.8f);
Shape& addBall(Figure&, Part, Vec middle, const Frame&, Vec radii, float blend = 0.8f);
// Keeps the side of the shape that lies against the normal.
void cut(Shape&, Vec point, Vec normal);
Figure operator+(Figure one, const Figure& other);

struct Nearest {
    float distance;
    Part part;
};
Nearest nearest(const std::vector<const Shape*>&, Vec p, Part only = Part::None);
