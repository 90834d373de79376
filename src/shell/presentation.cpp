/*
 * Takes the room's picture through each frame, from its size to its showing. The update advances
 * replay and tape, settles the size of roomPicture and fades the flash; the draw then composes a
 * replay if one runs, exposes the picture on film and hands it to showProcessed. `shown` and
 * `danger` carry the flash from the update to the draw. Stills and the floor's reflection work on
 * the same picture or pen.
 */
#include "shell/presentation.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "data/halls.h"
#include "engine/clock.h"
#include "engine/fields.h"
#include "engine/log.h"
#include "engine/num.h"
#include "engine/rooms.h"
#include "engine/screen.h"
#include "engine/world.h"
#include "match/hall/camera_gate.h"
#include "match/running_gate.h"
#include "match/tapes/replay_gate.h"
#include "shell/film.h"
#include "shell/flash.h"
#include "shell/gfx.h"
#include "shell/gfx_options.h"
#include "shell/post_effects.h"
#include "shell/session.h"
#include "shell/settings.h"
#include "shell/settings_file.h"

static const Placeable<oGfxPipeline> placeable;

// ---- Size ----

void AppSurfaceApply() {
    if (ReplayPlaying()) return;  // its frames keep their size
    // The fight's own height counts only while the camera is close. 540 rows at a multiplier of
    // 0.5 give 480 x 270; the least is 320 x 180.
    const int rows = cameraIsClose() ? gfx.fightSurfaceH : 900;
    const double height = std::max(180.0, num::round(rows * GfxResMultiplier()));
    roomPicture.fitFrame(int(num::round(height * 1600 / 900)), int(height));
}

double AppSurfaceScale() { return roomPicture->width / 1600.0; }

// Looks for twenty seconds of fighting whether this machine can draw them large. Once for all,
// unless the player chooses.
static void FightResAutoStep() {
    // The counts go on from round to round and bout to bout; pauses, breaks and a window without
    // focus are left out. The first sample falls on frame 180 and the twentieth on 1320.
    static int frames = 0, samples = 0;
    static double sum = 0;
    if (settings.fightResChosen || settings.fightResChecked) return;
    if (!roundIsOn() || session.paused || !screen::hasFocus()) return;
    ++frames;
    if (frames < 3 * second || frames % second != 0) return;
    sum += gameClock.frameRate;
    if (++samples < 20) return;
    settings.fightResChecked = true;
    // A television that shows 50 or 30 pictures a second doesn't make the machine a slow one.
    const double possible = std::min<double>(second, screen::refreshRate());
    // At 60 pictures a second the mean has to reach 55.2, on a 50 Hz screen 46.
    settings.fightResLow = num::lt(sum / samples, 0.92 * possible);
    gfx.fightSurfaceH = settings.fightResLow ? 540 : 900;
    logLine("Game Resolution check: " + std::to_string(std::lround(sum / samples)) +
            " fps over 20s - " + (settings.fightResLow ? "Performance" : "Fidelity"));
    // Keeps fightResChecked too, so that the next start doesn't measure again.
    saveSettings();
}

// ---- Each frame ----

void oGfxPipeline::onCreate() {
    persistent = true;
    flash = {};
    film = {.vhs = 0.04};
}

// The size comes after the replay step and the resolution check, since it depends on both: a new
// fightSurfaceH counts from this frame.
void oGfxPipeline::onUpdate() {
    ReplayStep();
    TapeStep();
    FightResAutoStep();
    AppSurfaceApply();

    shown = flash;
    // From 1 this takes about 90 frames to reach 0.
    flash.chromatic = num::lt(flash.chromatic, 0.01) ? 0 : flash.chromatic * 0.95;
    if (num::gt(flash.bloom, 0.01)) flash.bloom *= 0.97;
    if (flash.vignette) {
        // A beat of 0.3 per second, one in 3.3 seconds, between 0.01 and 0.36.
        const double beat = 2 * std::numbers::pi * 0.3 * gameClock.milliseconds() / 1000;
        danger = 0.01 + (1 + std::sin(beat)) * 0.175;
    }
}

void oGfxPipeline::onDrawScreenFirst() {
    TapeFrameEnd();
    ReplayCapture();
    const Surface replay =
        ReplayPlaying() ? ReplayCompose(roomPicture->width, roomPicture->height) : Surface();
    // An empty surface counts as false, so without a replay picture the room itself is shown.
    const Surface& picture = replay ? replay : roomPicture;
    if (GfxPotato()) {
        fxSurface = {};
        const KeepPen kept;
        pen.blend = blend::off;
        draw::stretched(picture, 0, 0, 0, canvasWidth, canvasHeight);
    } else {
        fxSurface.fitFrame(roomPicture->width, roomPicture->height);
        prepareFilm();
        // A plain film is skipped here, and showProcessed adds the grain in its own pass.
        const bool isOnFilm = !filmIsPlain(shown);
        if (isOnFilm) expose(picture, fxSurface, shown, danger);
        showProcessed(isOnFilm ? fxSurface : picture, isOnFilm);
    }
    ReplayDrawLabel();
}

void oGfxPipeline::fields(Fields& f) { f.named("vignette", danger); }

Surface AppSurfaceScreenshot() {
    if (!roomPicture) return {};
    // Measures are for a picture 1600 wide: at a scale of 0.6 the still has 681 x 540 pixels.
    const double scale = AppSurfaceScale();
    Surface still(int(1136 * scale), int(900 * scale));
    const DrawOn on(still);
    draw::clear(black, 1);
    draw::sprite(roomPicture, 0, -400 * scale, -225 * scale);
    return still;
}

// ---- The floor's reflection ----

static Shader reflection("reflection", R"(
    uniform float mirrorLine, opacity;
    void main() {
        float fade = clamp(1.0 - (place.y - mirrorLine) / 46.0, 0.0, 1.0);
        pixel = picture(uv) * tint * fade * opacity;
    })");

// Call GfxReflectEnd only after true; after a refusal it would end the outer reflection. Strength
// falls to nothing 46 units below the line: an opacity of 0.26 is 0.13 at 23 units.
bool GfxReflectBegin(double mirrorLine, double opacity) {
    if (!settings.gfxReflections || gfx.gfxReflectPass || !currentHall().shines) return false;
    gfx.gfxReflectPass = true;
    holdTape(true);
    reflection.set("mirrorLine", mirrorLine);
    reflection.set("opacity", opacity);
    pen.shader = &reflection;
    pen.transform = mirroredAt(mirrorLine);
    return true;
}

void GfxReflectEnd() {
    gfx.gfxReflectPass = false;
    holdTape(false);
    // Back to the defaults, not to what the pen had before the reflection.
    pen.shader = nullptr;
    pen.transform = {};
}
