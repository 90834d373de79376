/*
 * Lists the three values of the presentation by name for gameState().
 */
#include "shell/gfx.h"

#include "engine/fields.h"

Gfx gfx;

void Gfx::fields(Fields& f) {
    f("fightSurfaceH", fightSurfaceH);
    f("gfxReflectPass", gfxReflectPass);
    f("gfxRendererInfo", gfxRendererInfo);
}
