#pragma once
// The player is drawn whole, in these greys, and then taken apart into the layers that the game
// tints with his skin and his hair.

#include <algorithm>

#include "../colours.h"

// Red in the low byte: from plum to white.
inline constexpr Tones anySkin = {0x463A68, 0x686496, 0x9C9CC6, 0xDEE2F2, 0xF8FCFF};
inline constexpr Tones anyHair = {0x423446, 0x706070, 0xA0909C, 0xDCD4D8, 0xFFFEFE};

inline Image only(Image picture, const Tones& material) {
    picture.change(
        [&](int, int, Colour c) { return std::ranges::count(material, c) ? c : Colour{}; });
    return picture;
}

inline Image without(Image picture, const Tones& material) {
    picture.change(
        [&](int, int, Colour c) { return std::ranges::count(material, c) ? Colour{} : c; });
    return picture;
}

// No tint makes dark skin lighter, so its light is a layer of its own, which isn't tinted.
inline Image lightOn(Image picture) {
    const Colour lights[] = {
        {}, {}, faded(pal::clay, 0.12), faded(pal::honey, 0.26), faded(pal::peach, 0.45)};
    picture = only(picture, anySkin);
    picture.change([&](int, int, Colour c) {
        return lights[std::ranges::find(anySkin, c) - anySkin.begin()];
    });
    return picture;
}
