/*
 * Slides and animates the current room's layers from view.x and the game clock. Layers without a
 * scenery entry or a picture are left alone.
 */
#include "match/ring/scenery.h"

#include "data/scenery.h"
#include "engine/clock.h"
#include "engine/rooms.h"
#include "engine/screen.h"
#include "shell/sfx.h"

// From this gain on the crowd is on its feet.
constexpr double excitement = 0.35;

void moveScenery() {
    for (Layer& layer : roomLayers()) {
        const Scenery* scenery = findScenery(currentRoom().name, layer.name);
        if (!scenery || !layer.picture) continue;
        layer.x = scenery->base + scenery->follows * view.x;

        const int beat = int(gameClock.milliseconds() * layer.picture->rate / 1000);
        // A crowd alternates frames 0 and 1, or 2 and 3 when excited: beat 7 shows 1 or 3.
        const bool crowd = layer.picture->frames == 4 && !scenery->turns;
        layer.frame =
            crowd ? beat % 2 + (sfx.crowdGain > excitement ? 2 : 0) : beat % layer.picture->frames;
    }
}
