#pragma once
// A picture in the making. Each pixel remembers its material and its tone, so that what is laid on
// later can shade it, and a fold is drawn once for cloth of every colour.

#include <optional>

#include "area.h"

// What the five tones of a material are for.
namespace tone {
constexpr int line = 0, deep = 1, shade = 2, base = 3, light = 4;
}

// Materials are told apart by their address: grey hair isn't the grey shirt.
struct Paint {
    const Tones* material = nullptr;
    int tone = tone::base;
};

class Sketch {
public:
    // As large as this picture, and where it stands.
    explicit Sketch(const Image& like);

    // A rounded thing in the key light. It is drawn round with a line, and throws a shadow as long
    // as `lift` on what lies below. Within `root` it grows out of its own material without a seam.
    void form(const Area& area, const Tones& material, double lift, std::optional<Disc> root = {});
    // The same, of many small curls.
    void curls(const Area& area, const Tones& material, double size);

    void flat(const Area& area, Paint paint);
    void set(int x, int y, Paint paint);
    void darken(const Area& area, Paint to);    // only that material
    void brighten(const Area& area, Paint to);  // only that material, and by one tone
    void dye(const Area& area, const Tones& from, const Tones& to);  // light and folds stay

    // Lays it on a picture, each material edged in its own dark. `backlight` takes the place of
    // that edge on the side that is turned from the lamp.
    void print(Image& on, Colour backlight = {}) const;

private:
    Paint at(int x, int y) const;
    Image bounds;
    std::vector<Paint> pixels;
};
