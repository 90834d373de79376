// The game's sign in the menus of desktops: a glove that lands. Small sizes are drawn for
// themselves, large ones are the same picture in larger pixels.

#include <cmath>

#include "../career/kit/goods.h"
#include "../families.h"

using namespace pal;
using career::Pen;

static void burst(const Pen& pen, double radius, Colour c) {
    constexpr int points = 9;
    career::Points corners;
    for (int i = 0; i < 2 * points; ++i) {
        const double angle = i * M_PI / points - 0.2, far = i % 2 ? radius * 0.66 : radius;
        corners.push_back({std::cos(angle) * far, std::sin(angle) * far});
    }
    pen.shape(corners, c);
}

static Image gloveThatLands(int size) {
    const double scale = size / 64.0;
    const bool hasRoom = size >= 32;  // or the burst would eat the glove
    Image sign(size, size);
    if (hasRoom)
        sign = career::icon(size, size, [&](const Pen& pen) {
            burst(pen.at(0, 0, scale), 31, orange);
            burst(pen.at(0, 0, scale), 26, lemon);
        });
    const auto glove = [&](const Pen& pen) {
        career::glove(pen.at(0, 2 * scale, (hasRoom ? 3 : 3.7) * scale).turned(0.5), tones::red);
    };
    sign.draw(career::icon(size, size, glove), 0, 0);
    return sign;
}

void drawDesktopIcons(const Shelf& shelf) {
    for (const int size : {16, 24, 32, 48, 64})
        shelf.put(std::to_string(size), gloveThatLands(size));
    for (const int times : {2, 4})
        shelf.put(std::to_string(64 * times), gloveThatLands(64).enlarged(times));
}
