#pragma once
// How loud something is, for tests.

#include "engine/speakers.h"

// The gain of a sound that plays once, as rules set it; 0 when it doesn't play.
inline double gainOf(Sound sound) {
    for (const speakers::Order& order : speakers::wanted()) {
        if (order.sound == sound) return order.gain / sound->level;
    }
    return 0;
}
