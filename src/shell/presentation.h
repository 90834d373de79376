#pragma once
// How the room's picture gets onto the screen: on film, with bloom and colours, as large as the
// machine can do.

#include "engine/draw.h"
#include "engine/instance.h"

class oGfxPipeline : public Instance {
public:
    void onCreate() override;
    void onUpdate() override;
    void onDrawScreenFirst() override;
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
