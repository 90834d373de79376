#pragma once
// The palette at work: letters for drawings written as text, and what light and air do to things
// drawn in flat colours. Whatever happens to a colour, a palette colour comes out.

#include <array>
#include <string_view>
#include <vector>

#include "data/palette.h"
#include "image.h"

struct PaletteEntry {
    char letter;
    std::string_view name;
    Colour colour;
};
extern const std::array<PaletteEntry, 48> palette;

// The colour of a letter in assets/drawings; nothing for '.' and what isn't a letter of the
// palette.
Colour colourOf(char letter);

// The nearest palette colour as the eye sees it; keeps the opacity.
Colour snapped(Colour c);

// Multiplied, as the game tints; this leaves the palette.
Colour tinted(Colour c, Colour tint);

// A run of neighbours in the palette, from shade to light.
using Tones = std::array<Colour, 5>;

// Light and air over a whole thing.
struct Air {
    double light = 1;         // 1 as drawn, 0 black
    Colour lamp = 0xFFFFFF;   // colour of that light
    double haze = 0;          // 0 near, 1 lost in the air
    Colour air = pal::night;  // colour of the air
    Colour operator()(Colour c) const;
};
void breathe(Image& picture, const Air& air);

// Light that falls off in steps round its middle. On a picture it raises what is there, and the
// result keeps flat areas flat.
struct Lamp {
    Point at;
    double xradius, yradius;
    Colour colour;
    double strength = 1;
    bool shade = false;  // a lamp under a shade: its light falls in a cone, yradius deep
};
void shine(Image& picture, double ambient, const std::vector<Lamp>& lamps, int steps = 5);

// Brings half transparent strokes back to the palette.
void settle(Image& picture);
