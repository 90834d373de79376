#pragma once
// The loudspeakers. The game says once a frame how each of their places should sound by now; a
// thread of its own does the rest: it decodes, streams, and finds a new device when one is lost.
// The game thread never waits for it.

#include <string>
#include <vector>

#include "engine/sound.h"

namespace speakers {

constexpr int places = 64;

// What a place plays. Another `start` begins anew, from `position`.
struct Order {
    int place = 0;
    int start = 0;
    Sound sound = nullptr;  // null: silence
    double position = 0;    // seconds
    bool loop = false, paused = false;
    float gain = 1, pitch = 1;
    float side = 0;     // from -1, all left, to 1, all right
    float lowPass = 0;  // Hz; 0: none
};

// False when there is no sound device.
bool open(const std::string& file);
void close();

// Counts the devices found so far; 0 while there is none. A new one knows nothing of what plays.
int device();
void hold(bool held);

void add(const Order& order);
void send();

// What sound.cpp wants of them by now, whether there are any or not.
std::vector<Order> wanted();

}  // namespace speakers
