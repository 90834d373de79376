#pragma once
// The layers of a boxer's picture, each tinted by itself.

#include <array>

#include "image.h"

enum Layer {
    Body,
    Face1,
    Face2,
    Face3,
    Face4,
    Boots,
    BootLaces,
    Trunks,
    TrunksBand,
    TrunksStripe,
    Gloves,
    GlovesShade,
    GlovesShine,
    Wraps,
    Bruises,
    Headgear,
    Hair1,
    Hair2,
    Hair3,
    Hair4,
    Hair5,
    Hair6,
    Hair7,
    Belly,
    Tattoos,
    Bare,  // the body of a man without gloves, instead of the other one
    BareLight,
    BareWraps,
    BareBelly,  // a fist hides less of it than a glove
    BareBellyLight,
    HeadgearLight,  // the untinted light on what lies over the gloves' shine
    HairLight1,
    HairLight2,
    HairLight3,
    HairLight4,
    HairLight5,
    HairLight6,
    HairLight7,
    BellyLight,
    LayerCount
};

// Headgear, hair and belly each have a layer of light.
constexpr Layer lightOn(int layer) { return Layer(layer - Headgear + HeadgearLight); }
static_assert(lightOn(Belly) == BellyLight);

extern const char* const layerNames[LayerCount];
using Layers = std::array<Image, LayerCount>;
