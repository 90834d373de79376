/*
 * Puts the finished picture on the canvas with the effects that the options ask for. showProcessed
 * fetches a shader program built for just these options, has glowOf prepare a small blurred
 * picture of light and darkness if bloom or shadows need it, and draws the result. Programs and
 * working surfaces are static and live on from frame to frame, so what glowOf returns is
 * overwritten by its next call.
 */
#include "shell/post_effects.h"

#include <algorithm>
#include <map>
#include <string>

#include "engine/screen.h"
#include "shell/film.h"
#include "shell/settings.h"

// ---- Light ----

static Shader bright("bright", R"(
    uniform vec2 texel;
    uniform float threshold;

    // Coloured lamps shine, white sparks a little; a bright grey canvas doesn't. Beside the light,
    // how dark it is here.
    vec4 shining(vec2 at) {
        vec3 colour = picture(at).rgb;
        float high = max(colour.r, max(colour.g, colour.b));
        float low = min(colour.r, min(colour.g, colour.b));
        float lamp = max(1.0 - low / max(high, 0.001), 0.4 * smoothstep(0.93, 1.0, low));
        return vec4(colour * smoothstep(threshold, threshold + 0.4, high) * lamp,
                    1.0 - smoothstep(0.08, 0.35, dot(colour, vec3(0.3, 0.59, 0.11))));
    }
    void main() {
        pixel = 0.25 * (shining(uv + texel) + shining(uv - texel) +
                        shining(uv + texel * vec2(1.0, -1.0)) +
                        shining(uv + texel * vec2(-1.0, 1.0)));
    })");

// Five reads cover nine pixels, because the offsets lie between two pixels and smooth reading
// mixes both. The weights add up to about 1 (0.227 + 2 * 0.316 + 2 * 0.0703), so blurring neither
// brightens nor darkens. `dir` is one pixel's step along one axis.
static Shader blur("blur", R"(
    uniform vec2 dir;
    void main() {
        pixel = picture(uv) * 0.227;
        pixel += (picture(uv + dir * 1.385) + picture(uv - dir * 1.385)) * 0.316;
        pixel += (picture(uv + dir * 3.231) + picture(uv - dir * 3.231)) * 0.0703;
    })");

// Overwrites the whole target, scaling to its size; without a shader it is a plain copy. Source
// and target have to be different surfaces, as a shader can't read reliably from what it is
// drawing on.
static void copy(Sprite from, const Surface& onto, Shader* shader, bool smooth = true) {
    const DrawOn on(onto);
    pen.blend = blend::off;
    pen.smooth = smooth;
    pen.shader = shader;
    draw::stretched(from, 0, 0, 0, onto->width, onto->height);
}

// From 1600 x 900 the picture goes to 800 x 450 and then to 400 x 225, where it is blurred. The
// colour holds the light, the alpha how dark the place is.
const Surface& glowOf(Sprite picture, double threshold, int passes) {
    static Surface small, light, half;
    // Pictures under four pixels would otherwise come to a size of zero.
    const int width = std::max(1, picture->width / 4), height = std::max(1, picture->height / 4);
    small.fitFrame(2 * width, 2 * height);
    light.fitFrame(width, height);
    half.fitFrame(width, height);
    // A texel of the large picture is half a pixel of `small`. The four diagonal reads of the
    // shader thus fall on the middles of four pixels of `small`, and need no smooth reading.
    bright.set("texel", {1.0 / picture->width, 1.0 / picture->height});
    bright.set("threshold", threshold);
    copy(picture, small, nullptr);  // smooth reading is dear: one pass of it, not four
    copy(small, light, &bright, false);
    // Across into `half`, then down back into `light`, so the result ends in `light` after any
    // number of passes. Each pass steps wider: in the second the outermost reads lie 2 * 3.231
    // pixels away, about 26 of the original picture.
    for (int spread = 1; spread <= passes; ++spread) {
        blur.set("dir", {double(spread) / width, 0});
        copy(light, half, &blur);
        blur.set("dir", {0, double(spread) / height});
        copy(half, light, &blur);
    }
    return light;
}

// ---- All together ----

static const std::string finish = filmGrain + std::string(R"(
    uniform vec2 texel;
    uniform float time, noise, vhs;
    uniform sampler2D light;

    const vec3 eye = vec3(0.3, 0.59, 0.11);

    // A smoothstep that doesn't divide anew for each pixel.
    float rise(float low, float high, float x) {
        x = clamp((x - low) * (1.0 / (high - low)), 0.0, 1.0);
        return x * x * (3.0 - 2.0 * x);
    }
    void main() {
        vec3 colour = picture(uv).rgb, grains = vec3(0.0);  // here, beside, above or below
        vec2 next = texel;
#ifdef FILM  // it has grains of two by two pixels, and its colours smear to the right
        vec2 speck = 0.5 * uv / texel, first = floor(speck) + fract(time) * 719.0;
        vec2 side = sign(fract(speck) - 0.5);  // of the next grain
        next *= side;
        grains = noise * vec3(grain(first), grain(first + vec2(side.x, 0.0)),
                              grain(first + vec2(0.0, side.y)));
        vec3 smear = picture(uv - vec2(0.004, 0.0)).rgb - colour;
        colour += vhs * (smear - dot(smear, eye)) + grains.x;
        colour = clamp(colour, 0.0, 1.0);
#endif
#if defined(FXAA) || defined(SHARPEN)
        vec3 left = picture(uv - vec2(next.x, 0.0)).rgb + grains.x;
        vec3 right = picture(uv + vec2(next.x, 0.0)).rgb + grains.y;
        vec3 up = picture(uv - vec2(0.0, next.y)).rgb + grains.x;
        vec3 down = picture(uv + vec2(0.0, next.y)).rgb + grains.z;
        vec3 round = (left + right + up + down) * 0.25;
#endif
#ifdef SHARPEN
        colour += (colour - round) * 0.3;
#endif
#ifdef FXAA  // only where an edge turns: straight ones are smooth already
        float turn = min(abs(dot(left - right, eye)), abs(dot(up - down, eye)));
        colour = mix(colour, round, rise(0.02, 0.2, turn) * 0.6);
#endif
#if defined(AO) || defined(BLOOM)
        vec4 around = texture(light, uv);
#endif
#ifdef AO
        // Bright ground beside something dark lies in its shadow. With darkness all round it is a
        // rope or a lamp.
        float dark = around.a * (1.0 - rise(0.3, 0.6, around.a));
        colour *= 1.0 - float(AO) * 0.7 * dark * rise(0.3, 0.7, dot(colour, eye));
#endif
#ifdef BLOOM
        colour += (BLOOM == 2 ? 0.85 : 0.55) * around.rgb * (1.0 - colour);
#endif
#ifdef GRADE  // cool shadows, warm lights, and the eye led to the middle
        float here = dot(colour, eye), lit = rise(0.15, 0.75, here);
        colour = 1.12 * colour - 0.12 * here;
        colour *= vec3(0.96, 0.98, 1.12) + vec3(0.11, 0.06, -0.11) * lit;
        vec2 middle = uv - vec2(0.5, 0.58);
        float far = dot(middle, middle);
        colour *= 1.0 - far * (0.427 + far * (0.842 - far * 0.596));  // far to the power of 1.2
#endif
        pixel = vec4(colour, 1.0);
    })");

// A program that knows only what it does is much cheaper than one that asks.
static Shader& finishAsChosen(const Surface& picture, bool isOnFilm) {
    // A map doesn't move its entries, so a reference handed out stays good when more programs
    // join.
    static std::map<int, Shader> programs;  // by the options
    constexpr std::pair<int Settings::*, const char*> options[] = {
        {&Settings::gfxFXAA, "#define FXAA "},
        {&Settings::gfxSharpen, "#define SHARPEN "},
        {&Settings::gfxAO, "#define AO "},
        {&Settings::gfxBloom, "#define BLOOM "},
        {&Settings::gfxGrade, "#define GRADE "}};
    // The options become the digits of a number to base 3, behind the film flag. On film with FXAA
    // 1, sharpening 0, AO 2, bloom 2 and grade 1 it is 349. No two choices share a number as long
    // as no option goes above 2.
    int chosen = isOnFilm;
    for (const auto& [option, define] : options) chosen = 3 * chosen + settings.*option;
    if (const auto known = programs.find(chosen); known != programs.end()) return known->second;
    // Calls back into this function, but only one level deep, since the inner call is on film.
    // What it draws is covered by the caller's own drawing, and the caller sets its light and
    // uniforms afterwards.
    if (!isOnFilm) showProcessed(picture, true);  // has it compiled too, before a punch needs it
    // FILM means that this program has to add the grain itself, so it is defined when the picture
    // is not on film yet.
    std::string code = isOnFilm ? "" : "#define FILM\n";
    for (const auto& [option, define] : options) {
        // An option at 0 defines nothing, and its #ifdef drops the whole step. The number matters
        // too: BLOOM 2 adds light at 0.85 instead of 0.55.
        if (settings.*option) code += define + std::to_string(settings.*option) + "\n";
    }
    return programs.try_emplace(chosen, "finish", code + finish).first->second;
}

void showProcessed(const Surface& picture, bool isOnFilm) {
    const Settings& s = settings;
    const KeepPen kept;
    pen.blend = blend::off;
    const Surface* shown = &picture;
    // A picture already on film with no options set needs no program and is merely stretched.
    if (!isOnFilm || s.gfxAO || s.gfxBloom || s.gfxFXAA || s.gfxSharpen || s.gfxGrade) {
        Shader& shader = finishAsChosen(picture, isOnFilm);
        // Strong bloom takes in dimmer light and spreads it over two passes. The darkness for AO
        // doesn't depend on the threshold.
        const bool wide = s.gfxBloom == 2;
        if (s.gfxBloom || s.gfxAO)
            shader.set("light", glowOf(picture, wide ? 0.55 : 0.64, wide ? 2 : 1));
        shader.set("texel", {1.0 / picture->width, 1.0 / picture->height});
        if (!isOnFilm) setFilm(shader);

        // Straight onto the window only if that shows pixel for pixel. Where the canvas isn't a
        // whole number of times as large it doesn't: picture() softens the seams.
        if (picture->width == screen::canvasPixels() && picture->width % int(canvasWidth) == 0) {
            pen.shader = &shader;
        } else {
            // Static because `shown` still points to it after this block, and so that the surface
            // is kept for the next frame.
            static Surface finished;
            finished.fitFrame(picture->width, picture->height);
            // Same size on both sides, so pixels are read one to one; the last draw below does the
            // scaling.
            copy(picture, finished, &shader, false);
            shown = &finished;
        }
    }
    draw::stretched(*shown, 0, 0, 0, canvasWidth, canvasHeight);
}
