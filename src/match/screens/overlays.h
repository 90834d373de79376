#pragma once
// All of a bout that lies over the picture of the ring.

#include "engine/sprite.h"

class oControl;

void drawOverlays(oControl& control);

// The button that gets a player up hops, and a finger circles it. It takes 64 x 64 from x, y. Its
// words stand beside it, towards the middle of the screen, or above it.
void drawGetupPrompt(oControl& control, int side, double x, double y, bool wordsAbove = false);

// The television round the whole picture, in a dark room.
void drawSet(Sprite television);

// The league's strip along the top edge, which runs on without end. It opens, or closes when
// `open` is false, by this share of the way in a frame.
void drawTopBanner(oControl& control, double share, bool open = true);
// The league's band across the lower screen. It comes in from the left with the corner, and leaves
// when the round's number is shown.
constexpr double lowBandTop = 336;
void drawLowBand(oControl& control, bool open);
