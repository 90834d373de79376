#include "engine/draw.h"
#include "engine/sound.h"
#include "recorded.h"

Events events;
std::vector<devices::PadChange> changedPads;

namespace devices {

void pump() { events.push_back("(pump)"); }
std::vector<PadChange> beginFrame() { return std::exchange(changedPads, {}); }
void readVerbs() { events.push_back("(verbs)"); }
void drawToRoom() { events.push_back("(room)"); }
void drawToScreen() { events.push_back("(screen)"); }
void present() { events.push_back("(present)"); }

}  // namespace devices

void sound::update() { events.push_back("(sound)"); }

void draw::sprite(Sprite, double, double, double, const Look&) {}
