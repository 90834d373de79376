#pragma once
// How the room's picture gets onto the screen, and how large it is.

#include "engine/draw.h"
#include "engine/instance.h"
#include "shell/flash.h"

class oGfxPipeline : public Instance {
public:
    double danger = 0.01;  // how dark the edges are while the player's health is low
    Surface fxSurface;     // this frame's picture after the film, unless filmIsPlain()

    void onCreate() override;
    void onUpdate() override;
    void onDrawScreenFirst() override;
    void fields(Fields& f) override;

private:
    Flash shown;  // a flash shows at its full strength once before it fades
};

// The room's picture has up to 1600 x 900 pixels; after a change of the options, its size.
void AppSurfaceApply();
double AppSurfaceScale();  // its width by 1600

// A still of the room, from the middle of what is seen.
Surface AppSurfaceScreenshot();

// What is drawn between the two is the floor's reflection: upside down below the line, fading.
// False, and nothing changes: reflections are off, or one is being drawn already.
bool GfxReflectBegin(double mirrorLine, double opacity = 0.26);
void GfxReflectEnd();
