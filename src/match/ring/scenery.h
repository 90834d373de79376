#pragma once
// What stands round the ring: each layer of the room that has a picture, sliding with the camera.
// data/scenery.h says how.

#include "data/scenery.h"
#include "engine/instance.h"

class oScenery : public Instance {
public:
    const Scenery* layer = nullptr;

    void onDraw() override;
};

// Puts up the current room's scenery. The ring camera calls it when the room starts.
void raiseScenery();
