#include "match/ring/scenery.h"

#include <string>

#include "engine/clock.h"
#include "engine/draw.h"
#include "engine/pictures.h"
#include "engine/rooms.h"
#include "engine/screen.h"
#include "engine/world.h"
#include "shell/sfx.h"

// From this gain on the crowd is on its feet.
constexpr double excitement = 0.35;

void oScenery::onDraw() {
    const int beat = int(gameClock.milliseconds() * sprite->rate / 1000);
    int shown = beat;
    if (sprite->frames == 4 && !layer->turns)
        shown = beat % 2 + (sfx.crowdGain > excitement ? 2 : 0);
    draw::sprite(sprite, shown, layer->base + layer->follows * view.x, 0);
}

void raiseScenery() {
    const Room& room = currentRoom();
    for (const Layer& one : room.layers) {
        const Scenery* layer = findScenery(room.name, one.name);
        const Sprite picture = pictures::find(room.name + "_" + one.name);
        if (!layer || !picture) continue;
        oScenery& scenery = create<oScenery>(0, 0, one.depth);
        scenery.layer = layer;
        scenery.sprite = picture;
    }
}
