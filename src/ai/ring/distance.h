#pragma once
// How far from you he wants to stand.

#include "ai/mind.h"

struct Spot {
    double distance = 0;      // px from you, for what he means to do
    double hold = 0;          // px, with nothing in mind
    bool onYourLine = false;  // else he keeps off it
    bool feelsOut = false;    // he is still studying you

    // Between these two distances he stands.
    double nearest = 0, farthest = 0;
};

double usualDistance(Mind& ai);           // px, by how hard he presses
Spot chooseSpot(Mind& ai, double usual);  // keeps books
