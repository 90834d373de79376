#pragma once
// The publisher's film before the title: a lake at sunrise, a swan, and a duck who should have
// known better. Thirty pictures a second, at half of the canvas's density.

#include "image.h"

constexpr int identFrames = 300;
constexpr int identStill = 272;  // the picture that says it all, where there is no film
Image identFrame(int frame);
