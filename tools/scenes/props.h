#pragma once
// What halls, yards and streets are made of.

#include "dice.h"
#include "shapes.h"

// ---- Halls ----

void truss(Image& on, int x0, int x1, int y, int depth, Colour light, Colour dark);
// A beam of light in dusty air: three steps of brightness, no smooth run.
void beam(Image& on, Point from, Point to, double spread, Colour c, double strength);
void lampHead(Image& on, int x, int y, Colour c);
void screenOfTheHall(Image& on, int x, int y, int w, int h, bool flash);
void bandOfLights(Image& on, int y, int height, int shift);  // runs round the stands

// People who work at the ring.
Image cameraMan(int frame);
Image photographer(Dice& dice, int frame);

// ---- Walls and ground ----

void bricks(Image& on, int x, int y, int w, int h, const Tones& tones, std::uint32_t seed);
void planks(Image& on, int x, int y, int w, int h, int board, const Tones& tones,
            std::uint32_t seed);
// Clumps of leaves, lit from above and from the left.
void foliage(Image& on, Point middle, double rx, double ry, const Tones& leaves, std::uint32_t seed,
             int size = 4);
