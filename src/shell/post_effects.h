#pragma once
// What the graphics options add to the finished picture: light that spills over, shadows in the
// corners, smooth or sharp edges, and the colours of a fight night.

#include "engine/draw.h"

// The light of what is brighter than the threshold, blurred, at a quarter of the size. It holds
// until the next call.
const Surface& glowOf(Sprite picture, double threshold, int passes);

// Fills the whole canvas. A picture that isn't on film yet gets its grain and wear.
void showProcessed(const Surface& picture, bool isOnFilm);
