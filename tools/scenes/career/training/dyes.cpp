#include "dyes.h"

namespace career {
using namespace pal;

static dye::Layer layerOf(Colour c) {
    return c.b == 0 && c.g < dye::layers ? dye::Layer(c.g) : dye::plain;
}

// The lightest steps let the white under them through, or black cloth and dark skin would be flat.
static Colour undyed(Colour c) {
    constexpr Colour cloth[] = {dusk, slate, steel, mist, {chalk, 245}, {white, 225}, {white, 170}};
    constexpr Colour skin[] = {mauve, mauve, mauve, sand, canvas, {white, 235}, {white, 190}};
    return (layerOf(c) == dye::ofSkin ? skin : cloth)[c.r];
}

void putDyed(const Shelf& shelf, const std::string& name, const std::vector<Image>& poses) {
    std::vector<Image> frames;
    for (const Image& pose : poses)
        for (int layer = dye::plain; layer < dye::layers; ++layer)
            frames.emplace_back(pose).change([&](int x, int y, Colour c) {
                if (layer == dye::plain) return layerOf(c) == dye::plain ? c : Colour(white);
                if (layerOf(c) != layer) return Colour();
                // A lit edge inside the outline parts a dark suit from a dark room.
                const bool edge = !pose.at(x - 2, y).a || !pose.at(x, y - 2).a;
                return edge && layer != dye::ofSkin ? Colour(white, 140) : undyed(c);
            });
    shelf.put(name, frames);
}

}  // namespace career
