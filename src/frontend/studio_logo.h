#pragma once
// The studio's name, cut from convex shapes: large and letter by letter when the game starts, small
// in a corner of the main menu.

#include <span>
#include <vector>

struct PeltoLetter {
    double w = 0;                        // from this letter to the next, in a box 100 units high
    std::vector<std::vector<double>> p;  // shapes; each is its corners as x, y, x, y
};
const std::vector<PeltoLetter>& PeltoLetters();

// Fills the part of a shape that lies behind a slanting edge; with d beyond the letter, all of it.
void PeltoFillClipped(std::span<const double> polygon, double d, double ox, double oy,
                      double scale);

// The whole screen, t seconds after the start: black, the letters from 0.4 on, black again at 3.
void PeltoIntroDraw(double t);

void PeltoDrawSignature(double right, double top, double height, double opacity = 0.9);
