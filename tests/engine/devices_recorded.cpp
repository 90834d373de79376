/*
 * Stands in for the devices, sound and pictures: calls such as pump and present push a bracketed
 * word onto the shared events list, so their order can be read back afterwards. Pad changes travel
 * the other way, from changedPads through beginFrame, which hands them over once and leaves the
 * list empty.
 */
#include "engine/draw.h"
#include "engine/pictures.h"
#include "engine/sound.h"
#include "recorded.h"

Events events;
std::vector<devices::PadChange> changedPads;

static const SpriteData wall{.name = "wall"};

namespace devices {

void pump() { events.push_back("(pump)"); }
std::vector<PadChange> beginFrame() { return std::exchange(changedPads, {}); }
void readVerbs() { events.push_back("(verbs)"); }
void drawToRoom() { events.push_back("(room)"); }
void drawToScreen() { events.push_back("(screen)"); }
void present() { events.push_back("(present)"); }

}  // namespace devices

void sound::update() { events.push_back("(sound)"); }

Sprite pictures::find(std::string_view name) { return name == "rm_test_Far" ? &wall : nullptr; }

// Only the lower left pixel is empty.
bool pictures::isVisible(Sprite, double, int column, int row) { return column > 0 || row == 0; }

// Sprites other than wall pass without an entry. The cast cuts x towards zero, so 12.7 is recorded
// as 12.
void draw::sprite(Sprite sprite, double, double x, double, const Look&) {
    if (sprite == &wall) events.push_back("(wall at " + std::to_string(int(x)) + ")");
}
