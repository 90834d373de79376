#pragma once
// Turns what pads and touches report into verbs: numbered things that a player wants to do. Each
// player has one source, a pad or the touch screen, which only the game changes. All verbs are
// read once a frame and hold still until the next.

#include <span>

#include "engine/devices.h"

namespace binding {

constexpr int players = 4;

struct Verb {
    bool held = false;
    bool pressed = false;   // became held in this frame
    bool released = false;  // was held in the frame before
    bool analogue = false;  // the value can lie between 0 and 1
    double value = 0;       // 0 to 1, past the dead zone
    double raw = 0;         // 0 to 1, as the device says
};
const Verb& verb(int verb, int player);

// What each verb reads on a pad. Part of the game, not of the engine.
extern const std::span<const devices::PadInput> padBindings;

// ---- Sources ----

// The player has this one alone; who had it before has none.
void usePad(int player, int slot);
void useTouch(int player);
void clearSource(int player);

int padOf(int player);  // -1: none
bool usesTouch(int player);

// Every verb that is held now reads as not held until it has been let go.
void consume(int player);

// ---- The touch screen's verbs ----

// Called once a frame while verbs are read, with the player who has the touch screen, or -1. It
// presses verbs through feed().
extern void (*touchFeed)(int player);
void feed(int player, int verb, double value = 1, double raw = 1, bool analogue = false);

}  // namespace binding
