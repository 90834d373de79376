#include "frontend/menu_backdrop.h"

#include <cmath>

#include "data/palette.h"
#include "data/sprites.h"
#include "engine/clock.h"
#include "engine/draw.h"
#include "engine/screen.h"
#include "engine/world.h"

static const Placeable<oMenuBackdrop> placeable;

// Backdrops are painted at half of the canvas's density.
constexpr int halfWidth = 400, halfHeight = 225;

// Each boxer has only the light of his corner, in steps like all that is painted, and a bright edge
// where it comes from.
static Shader cornerLight("corner light", R"(
    uniform vec3 dark, middle, bright, edge;
    uniform float side, skin;
    void main() {
        vec4 seen = picture(uv);
        float light = dot(seen.rgb, vec3(0.45, 0.45, 0.1)) / skin;
        const vec3 ink = vec3(0.047, 0.039, 0.078);
        vec3 colour = light < 0.42 ? ink : light < 0.62 ? dark : light < 0.8 ? middle : bright;
        vec2 pixelSize = 1.0 / vec2(400.0, 225.0);
        float beside = picture(uv + vec2(side, 0.0) * pixelSize).a;
        float above = picture(uv - vec2(0.0, 1.0) * pixelSize).a;
        pixel = vec4(mix(edge, colour, beside * above), 1.0) * seen.a * tint;
    })");

namespace {
struct Corner {
    Sprite boxer;
    double x, y, facing;
    int dark, middle, bright, edge;
    double skin;  // how light his is
};
}  // namespace

static constexpr Corner corners[] = {
    {sOverIdle, 54, 282, 1, pal::oxblood, pal::maroon, pal::red, pal::coral, 1},
    {sUnderIdle, 306, 286, -1, pal::abyss, pal::navy, pal::blue, pal::sky, 0.62},
};

static void setColour(const char* uniform, int c) {
    const auto part = [c](int shift) { return (c >> shift & 255) / 255.0; };
    cornerLight.set(uniform, {part(0), part(8), part(16)});
}

// Somebody in the stands takes a picture.
static void drawFlash(double alpha) {
    constexpr int every = 34;
    const int number = gameClock.frame / every, age = gameClock.frame % every;
    if (age > 5) return;
    const auto scattered = [number](double seed) {
        const double value = std::sin(number * seed) * 4375.85;
        return value - std::floor(value);
    };
    const double x = 2 * std::floor(scattered(12.99) * halfWidth);
    const double y = 40 + 2 * std::floor(scattered(78.23) * 90);
    const KeepPen kept;
    pen.colour = pal::white;
    pen.alpha = alpha;
    const double size = age < 2 ? 6 : 2;
    draw::fill(rectangle(x - size, y, 2 * size + 2, 2));
    draw::fill(rectangle(x, y - size, 2, 2 * size + 2));
}

void oMenuBackdrop::onDraw() {
    draw::sprite(sMenuBgBlur, 0, 0, 0, {.alpha = alpha});
    drawFlash(alpha);
    static Surface surface;
    const double breath = gameClock.frame * 6 / 60.0;
    for (const Corner& corner : corners) {
        surface.fitFrame(halfWidth, halfHeight);
        {
            const DrawOn on(surface);
            draw::clear();
            draw::sprite(corner.boxer, breath + corner.x, corner.x, corner.y,
                         {.xscale = corner.facing});
        }
        const KeepPen kept;
        pen.shader = &cornerLight;
        setColour("dark", corner.dark);
        setColour("middle", corner.middle);
        setColour("bright", corner.bright);
        setColour("edge", corner.edge);
        cornerLight.set("side", -corner.facing);
        cornerLight.set("skin", corner.skin);
        draw::stretched(surface, 0, 0, 0, canvasWidth, canvasHeight, {.alpha = alpha});
    }
}
