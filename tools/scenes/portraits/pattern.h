#pragma once
// Heads, hair, clothes and hands are patterns: curves written as text, which can be drawn at any
// size and in any colours. assets/drawings/portraits/README.md explains how they are written.

#include <map>
#include <string>

#include "sketch.h"

// Where a pattern goes, and how it is turned.
struct Placing {
    Point origin{0, 0};
    double xscale = 1, yscale = 1;  // pixels for a unit; a negative one mirrors
    double tilt = 0;                // degrees, clockwise
    // A head or a chest is round: when it turns, its middle moves by `shift` and its sides stay.
    double shift = 0, halfWidth = 16;
    // What hangs lower than `firm` swings to the right, the further down the more.
    double swing = 0, firm = 0;

    Point operator()(double x, double y, double forward = 0) const;
};

using Materials = std::map<std::string, Tones>;

// A sketch, and the materials that it is drawn with: those of the cast's wardrobe, and `own`.
class Easel {
public:
    Easel(const Image& like, Materials own = {});

    // One layer of a pattern; nothing if it hasn't that many. An unknown name ends the program.
    void trace(const std::string& pattern, const Placing& placing, std::size_t layer = 0);
    // "skin.2" is a tone of a material, "skin" its base, ":ink" a colour of the palette.
    Paint paint(const std::string& word);

    Sketch sketch;

private:
    void stroke(const std::string& row, const Placing& placing);
    Materials materials;
};

// A pattern in pixels, straight on a picture: scenery.
void trace(Image& on, const std::string& pattern, std::size_t layer = 0);
// The same, put anywhere, at any size, with materials of its own: a prop.
void stamp(Image& on, const std::string& pattern, const Placing& placing, Materials own = {});
