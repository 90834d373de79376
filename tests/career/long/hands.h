#pragma once
// A player's hands on the first pad. Outside the ring he has nothing else.

#include <cstdio>
#include <cstdlib>
#include <string>

#include "data/career/calendar.h"
#include "engine/clock.h"
#include "engine/devices.h"
#include "engine/frame.h"
#include "engine/rooms.h"

using Button = devices::PadInput;

[[noreturn]] inline void fail(const std::string& what) {
    std::printf("FAILED in %s, %d, week %d, day %d: %s\n", currentRoom().name.c_str(),
                calendar.displayYear, calendar.activeWeek, calendar.activeDay, what.c_str());
    std::exit(1);
}

inline void require(bool truth, const std::string& what) {
    if (!truth) fail(what);
}

// A game that draws shows one frame of each second: a software driver is slow.
inline void frames(int count) {
    while (count-- > 0) {
        runFrame();
        if (gameClock.frame % 60 == 0) devices::present();
    }
}

inline void press(Button button, int heldFrames = 1) {
    devices::padButton(0, button, true);
    frames(heldFrames);
    devices::padButton(0, button, false);
    frames(1);
}

// Does something over and over, until he has what he wants.
inline void repeat(const char* what, auto isDone, auto act, int most = 600) {
    while (!isDone()) {
        require(most-- > 0, std::string("he doesn't get ") + what);
        act();
    }
}

inline void await(const char* what, auto isDone) {
    repeat(what, isDone, [] { frames(1); });
}

// Moves a cursor, which the game keeps, to a place.
inline void steer(const int& cursor, int place, Button less = Button::up,
                  Button more = Button::down) {
    repeat(
        "the cursor there", [&] { return cursor == place; },
        [&] { press(cursor > place ? less : more); });
}
