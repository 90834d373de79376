#pragma once
// Boxers in a dark hall, of whom one sees what the lamp of their corner shows: a few steps of its
// colour, and a bright edge on the side from which it shines.

#include <functional>

#include "engine/draw.h"

struct CornerLight {
    int dark, middle, bright, edge;  // where less light falls there is ink
    int from = -1;                   // the lamp's side: -1 left, 1 right
    double skin = 1;                 // how light his is
};

// In full light, with the bright edge alone. Below 1, `gamma` lifts dark skin.
struct FullLight {
    int edge;
    int from = -1;
    double gamma = 1;
};

// Backdrops have half of the canvas's density: what `paint` draws becomes twice as large.
void drawInCornerLight(const CornerLight& light, const std::function<void()>& paint,
                       double alpha = 1);
void drawInFullLight(const FullLight& light, const std::function<void()>& paint);
