/*
 * Draws a picture through a shader that adds grain, wear, coloured edges and flashes. One source
 * makes two programs: the short one, and one with EVERYTHING defined for glow, danger, scanlines
 * and the tube. expose() picks between them by the flash and the global film, sets the values and
 * draws the picture over the whole target. Callers for whom filmIsPlain() holds can use filmGrain
 * and setFilm() in a shader of their own instead.
 */
#include "shell/film.h"

#include <algorithm>
#include <cmath>
#include <string>
#include <utility>

#include "engine/clock.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "shell/flash.h"
#include "shell/post_effects.h"
#include "shell/settings.h"

Film film;

// A hash of the speck's position, from -0.5 to 0.5, so that grain brightens as much as it darkens.
const char* const filmGrain = R"(
    float grain(vec2 speck) {
        vec3 p = fract(vec3(speck.xyx) * 0.1031);
        p += dot(p, p.yzx + 33.33);
        return fract((p.x + p.y) * p.z) - 0.5;
    })";

// Specks are sized by the rows: 900 rows give 450 specks down and 800 across a 16:9 picture, each
// two pixels square.
static const std::string code = filmGrain + std::string(R"(
    uniform float rows, time, noise, vhs, chromatic;
#ifdef EVERYTHING
    uniform float flash, danger, scanlines, crt;
    uniform sampler2D light;
#endif

    void main() {
        vec2 at = uv, middle = uv - 0.5;
#ifdef EVERYTHING
        if (crt > 0.0) {  // the tube bulges
            middle *= 1.0 + crt * 0.05 * dot(middle, middle);
            at = middle + 0.5;
        }
#endif
        float row = floor(at.y * rows);
        if (vhs > 0.0) {  // the tape runs unevenly, and on a bad one a crease passes now and then
            float crease = smoothstep(0.985, 1.0, sin(at.y * 5.0 - time * 1.1));
            float uneven = 0.0015 * vhs + 0.02 * crease * max(vhs - 0.06, 0.0);
            at.x += uneven * grain(vec2(row, time * 60.0));
        }
        vec3 colour = picture(at).rgb;
        vec2 apart = middle * chromatic * (0.006 + 0.0015 * chromatic);  // coloured edges
        colour.r = picture(at + apart).r;
        colour.b = picture(at - apart).b;
        // Colours smear to the right.
        vec3 smear = picture(at - vec2(0.004, 0.0)).rgb - colour;
        colour += vhs * (smear - dot(smear, vec3(0.3, 0.59, 0.11)));
#ifdef EVERYTHING
        if (flash > 0.0) colour += 2.0 * flash * texture(light, at).rgb * (1.1 - colour);
        if (danger > 0.0) {
            float edge = smoothstep(0.06, 0.45, dot(middle, middle));
            colour = mix(colour, vec3(0.35, 0.0, 0.05), edge * danger * 2.2);
        }
        if (scanlines > 0.0) colour *= 1.0 - scanlines * (mod(row, 4.0) < 2.0 ? 0.0 : 1.0);
#endif
        vec2 speck = floor(at * rows * vec2(0.889, 0.5));
        colour += noise * grain(speck + fract(time) * 719.0);
#ifdef EVERYTHING
        vec2 inside = step(abs(at - 0.5), vec2(0.5));
        colour *= inside.x * inside.y;
#endif
        pixel = vec4(colour, 1.0);
    })");

// After a punch only the edges are coloured. A program that knows no more is much cheaper.
static Shader edged("film", code), special("special film", "#define EVERYTHING\n" + code);

static bool isSpecial(const Flash& flash) {
    // Bloom rests at 0.01, so only more than that counts. Up to 0.06 of vhs the crease has no
    // strength, as the shader takes 0.06 off first.
    return num::gt(flash.bloom, 0.01) || flash.vignette || film.scanlines > 0 || film.crt > 0 ||
           film.vhs > 0.06;
}

static void setSpecial(Sprite picture, const Flash& flash, double danger) {
    const bool glows = num::gt(flash.bloom, 0.01);
    // The shader reads the light only when flash is above 0, so without a glow none has to be
    // made.
    if (glows) special.set("light", glowOf(picture, 0.3, 2));
    special.set("flash", glows ? flash.bloom : 0);
    special.set("danger", flash.vignette ? danger : 0);
    special.set("scanlines", film.scanlines);
    special.set("crt", film.crt);
}

// Edges of less colour than that move no pixel.
bool filmIsPlain(const Flash& flash) { return !isSpecial(flash) && flash.chromatic < 0.08; }

void setFilm(Shader& shader) {
    // The time starts again every 1000 seconds, because a shader's floats lose their fine steps as
    // numbers grow.
    shader.set("time", std::fmod(gameClock.milliseconds() / 1000, 1000));
    // The stronger grain wins; they don't add up. The option alone gives 0.35 * 0.09 = 0.0315, so
    // a colour moves by up to about 0.016 either way.
    shader.set("noise", 0.35 * std::max(film.noise, settings.grain ? 0.09 : 0));
    shader.set("vhs", film.vhs);
}

void expose(Sprite picture, const Surface& onto, const Flash& flash, double danger) {
    const bool needsAll = isSpecial(flash);
    if (needsAll) setSpecial(picture, flash, danger);
    Shader& exposure = needsAll ? special : edged;
    setFilm(exposure);
    // At 1, red and blue are taken 0.5 * 0.0075 = 0.00375 of the width to either side at the
    // picture's edge, and from the same place in its middle.
    exposure.set("chromatic", flash.chromatic);
    exposure.set("rows", onto->height);

    const DrawOn on(onto);
    pen.blend = blend::off;
    pen.shader = &exposure;
    draw::stretched(picture, 0, 0, 0, onto->width, onto->height);
}

void prepareFilm() {
    static bool isDone = false;
    if (std::exchange(isDone, true)) return;
    const Surface picture(3, 3), onto(3, 3);
    // With the film at rest, this flash picks the short program and the next one the full, so each
    // has been drawn with once.
    expose(picture, onto, {.chromatic = 1}, 0);
    expose(picture, onto, {.bloom = 1}, 0);
}

void Film::fields(Fields& f) {
    f("noise", noise);
    f("scanlines", scanlines);
    f("vhs", vhs);
    f("crt", crt);
}
