#pragma once
// Light so strong, or so weak, that it leaves things no colour of their own.

#include <string_view>

#include "../colours.h"

// `run` holds letters of the palette, for brightnesses from black to white in equal steps.
inline void wash(Image& picture, std::string_view run) {
    picture.change([&](int, int, Colour c) {
        const double brightness = (0.3 * c.r + 0.55 * c.g + 0.15 * c.b) / 256;
        return colourOf(run[std::size_t(brightness * double(run.size()))]);
    });
}
