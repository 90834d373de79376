#include "shell/presentation.h"

#include <algorithm>

#include "engine/num.h"
#include "engine/screen.h"
#include "engine/world.h"
#include "match/ring/ring_camera.h"
#include "shell/gfx.h"
#include "shell/gfx_options.h"
#include "shell/settings.h"

static const Placeable<oGfxPipeline> placeable;

void oGfxPipeline::onCreate() { persistent = true; }

void oGfxPipeline::onUpdate() { AppSurfaceApply(); }

void oGfxPipeline::onDrawScreenFirst() {
    draw::stretched(roomPicture, 0, 0, 0, canvasWidth, canvasHeight);
}

void AppSurfaceApply() {
    const bool inRing = exists<oCamera>() && first<oCamera>()->_h <= 180;
    const double rows = inRing ? gfx.fightSurfaceH : 900;
    const double height = std::max(180.0, num::round(rows * GfxResMultiplier()));
    roomPicture.fit(int(num::round(height * 1600 / 900)), int(height));
}

double AppSurfaceScale() { return roomPicture->width / 1600.0; }

Surface AppSurfaceScreenshot() {
    if (!roomPicture) return {};
    const double scale = roomPicture->width / 1600.0;
    Surface still(int(1136 * scale), int(675 * scale));
    const DrawOn on(still);
    draw::sprite(roomPicture, 0, -400 * scale, -225 * scale);
    return still;
}

static Shader reflection("reflection", R"(
    uniform float mirrorLine, opacity;
    void main() {
        float fade = clamp(1.0 - (place.y - mirrorLine) / 46.0, 0.0, 1.0);
        pixel = picture(uv) * tint * fade * opacity;
    })");

bool GfxReflectBegin(double mirrorLine, double opacity) {
    if (!settings.gfxReflections || gfx.gfxReflectPass) return false;
    gfx.gfxReflectPass = true;
    reflection.set("mirrorLine", mirrorLine);
    reflection.set("opacity", opacity);
    pen.shader = &reflection;
    pen.transform = mirroredAt(mirrorLine);
    return true;
}

void GfxReflectEnd() {
    gfx.gfxReflectPass = false;
    pen.shader = nullptr;
    pen.transform = {};
}
