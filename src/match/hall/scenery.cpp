#include "match/hall/scenery.h"

#include "data/room_names.h"
#include "data/scenery.h"
#include "engine/clock.h"
#include "engine/pictures.h"
#include "engine/rooms.h"
#include "engine/screen.h"
#include "shell/sfx.h"

// From this gain on the crowd is on its feet.
constexpr double excitement = 0.35;

// The first lesson is held in the same gym as the amateurs' bouts.
static std::string paintedRoom() {
    return inRoom(rm_gymTutorial) ? "rm_gymArena" : currentRoom().name;
}

void borrowScenery() {
    for (Layer& layer : roomLayers())
        layer.picture = pictures::find(paintedRoom() + "_" + layer.name);
}

void moveScenery() {
    const std::string room = paintedRoom();
    for (Layer& layer : roomLayers()) {
        const Scenery* scenery = findScenery(room, layer.name);
        if (!scenery || !layer.picture) continue;
        layer.x = scenery->base + scenery->follows * view.x;

        const int beat = int(gameClock.milliseconds() * layer.picture->rate / 1000);
        const bool crowd = layer.picture->frames == 4 && !scenery->turns;
        layer.frame =
            crowd ? beat % 2 + (sfx.crowdGain > excitement ? 2 : 0) : beat % layer.picture->frames;
    }
}
