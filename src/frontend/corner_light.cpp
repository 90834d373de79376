/*
 * Relights boxers for a dark backdrop: they are painted on a surface of half the canvas size,
 * which is then stretched over the canvas through a shader. Both draw functions share the one
 * surface in painted, so its picture lasts until the next call, and `paint` must not call them
 * itself. Uniforms are set anew for each drawing.
 */
#include "frontend/corner_light.h"

#include "engine/screen.h"

// Brightness is divided by skin before it is cut into steps: a grey of 0.5 is dark at skin 1, but
// reaches 0.83 and so bright at 0.6. Where the neighbour above or on the lamp's side is
// transparent, the edge colour takes over.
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

// With gamma 0.5 a warm pixel of brightness 0.25 is doubled. The floor of 0.02 keeps the power
// finite on black.
static Shader fullLight("full light", R"(
    uniform vec3 edge;
    uniform float side, gamma;
    void main() {
        vec4 seen = picture(uv);
        vec2 pixelSize = 1.0 / vec2(400.0, 225.0);
        float beside = picture(uv + vec2(side, 0.0) * pixelSize).a;
        float above = picture(uv - vec2(0.0, 1.0) * pixelSize).a;
        float light = max(dot(seen.rgb, vec3(0.3, 0.5, 0.2)), 0.02);
        float warm = clamp((seen.r - seen.b) * 12.0, 0.0, 1.0);  // skin: black hair stays black
        vec3 colour = min(seen.rgb * pow(light, warm * (gamma - 1.0)), 1.0);
        pixel = vec4(mix(edge, colour, beside * above), 1.0) * seen.a * tint;
    })");

static void setColour(Shader& shader, const char* uniform, int c) {
    // Red sits in the lowest byte, so 255 becomes pure red.
    const auto part = [c](int shift) { return (c >> shift & 255) / 255.0; };
    shader.set(uniform, {part(0), part(8), part(16)});
}

static const Surface& painted(const std::function<void()>& paint) {
    static Surface surface;
    surface.fitFrame(int(canvasWidth) / 2, int(canvasHeight) / 2);
    const DrawOn on(surface);
    draw::clear();
    paint();
    return surface;
}

void drawInCornerLight(const CornerLight& light, const std::function<void()>& paint, double alpha) {
    const Surface& boxer = painted(paint);
    const KeepPen kept;
    pen.shader = &cornerLight;
    setColour(cornerLight, "dark", light.dark);
    setColour(cornerLight, "middle", light.middle);
    setColour(cornerLight, "bright", light.bright);
    setColour(cornerLight, "edge", light.edge);
    cornerLight.set("side", light.from);
    cornerLight.set("skin", light.skin);
    draw::stretched(boxer, 0, 0, 0, canvasWidth, canvasHeight, {.alpha = alpha});
}

void drawInFullLight(const FullLight& light, const std::function<void()>& paint) {
    const Surface& boxer = painted(paint);
    const KeepPen kept;
    pen.shader = &fullLight;
    setColour(fullLight, "edge", light.edge);
    fullLight.set("side", light.from);
    fullLight.set("gamma", light.gamma);
    draw::stretched(boxer, 0, 0, 0, canvasWidth, canvasHeight);
}
