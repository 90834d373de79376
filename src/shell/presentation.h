#pragma once
// How the room's picture gets onto the screen.

#include "engine/draw.h"
#include "engine/instance.h"

class oGfxPipeline : public Instance {
public:
    void onCreate() override { persistent = true; }
    void onDrawScreenFirst() override;
};

// A still of the room, from the middle of what is seen.
Surface AppSurfaceScreenshot();

// What is drawn between the two is the floor's reflection: upside down below the line, fading.
// False, and nothing changes: reflections are off, or one is being drawn already.
bool GfxReflectBegin(double mirrorLine, double opacity = 0.26);
void GfxReflectEnd();
