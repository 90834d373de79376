#pragma once
// The ring as one sees it: canvas, skirt, posts and ropes, to the measures of data/ring.h.

#include <string>

#include "colours.h"
#include "data/ring.h"

enum class Sign { star, peaks, crown, diamond, sun, ring };

struct RingLook {
    std::array<Colour, 5> canvas = {pal::slate, pal::steel, pal::mist, pal::fog,
                                    pal::chalk};  // edge to middle
    std::array<Colour, 4> ropes = {pal::azure, pal::chalk, pal::chalk,
                                   pal::scarlet};  // lowest first
    Sign sign = Sign::star;                        // what is painted on the floor,
    Colour colour = pal::mist;                     // in which colour, and how fresh that is
    double paint = 0;
    Colour skirt = pal::navy, fold = pal::abyss, trim = pal::gold;
    std::string words = "THUDDERS";
    Tones left = {pal::oxblood, pal::maroon, pal::red, pal::scarlet,
                  pal::coral};  // corner cushions
    Tones right = {pal::abyss, pal::navy, pal::blue, pal::azure, pal::sky};
    Point light = {ring::centreX, 283};  // the middle of the brightest spot
    double worn = 0;                     // 0 new, 1 an old canvas with stains and patches
};

// Edges of the canvas at a height of the picture.
double canvasLeft(double y);
double canvasRight(double y);

// Whether a point of the circle of radius 1 is painted.
bool onSign(Sign sign, double x, double y);

void drawCanvas(Image& on, const RingLook& look);
void drawSkirt(Image& on, const RingLook& look);
void drawFarRopes(Image& on, const RingLook& look);
Image drawFrontRopes(const RingLook& look);

void post(Image& on, int x, int floor, int height, int width, const Tones& cushion);
// Two pixels thick; it hangs through by `sag`.
void rope(Image& on, Point from, Point to, double sag, Colour c);
