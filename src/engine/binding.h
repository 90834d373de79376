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

// Every verb that is held now reads as not held until it has been let go.
void consume(int player);
// A player who isn't active presses nothing.
void setActive(int player, bool active);

// ---- Sources: a pad, the touch screen, or none ----

// The player has this one alone; who had it before has none.
void usePad(int player, int slot);
void useTouch(int player);
void clearSource(int player);

int padOf(int player);  // -1: none
bool usesTouch(int player);

// ---- From the game ----

// What each verb reads on a pad.
extern const std::span<const devices::PadInput> padBindings;

// Called once a frame while verbs are read, with the player who uses the touch screen, or -1. It
// presses his verbs through feed().
void readTouches(int player);

struct Feed {
    double value = 1, raw = 1;
    bool analogue = false;
    bool pressed = false;  // the finger is a new one, even if the verb was held before
};
void feed(int player, int verb, const Feed& how = {});

}  // namespace binding
