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
    float blend = 0;  // how softly it melts into the shapes before it
    int cuts = 0;     // planes that slice it
    Vec cutPoint[2], cutNormal[2];
    bool carve = false;  // takes material away instead of adding it

    float distance(Vec p) const;
    Vec middle() const { return round ? a : (a + b) * 0.5f; }
    float reach() const;  // radius of a ball round the middle that holds the shape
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
