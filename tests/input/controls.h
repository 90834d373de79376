#pragma once
// Pads and fingers in the hands of a test.

#include <gtest/gtest.h>

#include <set>
#include <sstream>
#include <string>

#include "engine/binding.h"
#include "engine/fields.h"
#include "engine/frame.h"
#include "engine/world.h"
#include "input/key_state.h"
#include "input/players.h"
#include "input/touch_pad.h"
#include "shell/settings.h"

using devices::PadInput;
using Keys = std::set<std::string>;

// What the devices report between two frames counts in this one.
inline void nextFrame() {
    devices::beginFrame();
    devices::readVerbs();
}

// Buttons, and the directions of both sticks.
inline void hold(int pad, PadInput input, bool down = true) {
    const int direction = int(input) - devices::padButtons;
    if (direction < 0) return devices::padButton(pad, input, down);
    constexpr devices::Stick places[] = {{0, -1}, {0, 1}, {-1, 0}, {1, 0}};
    devices::padStick(pad, direction < 4 ? PadInput::l3 : PadInput::r3,
                      down ? places[direction % 4] : devices::Stick{});
}
inline void release(int pad, PadInput input) { hold(pad, input, false); }

// The key variables that are set.
inline Keys keysOf(KeyState& state) {
    Keys keys;
    Fields fields;
    state.fields(fields);
    for (const Field& field : fields) {
        if (field.type->number(field.member) != 0) keys.insert(field.name);
    }
    return keys;
}

inline Keys keys(const std::string& names) {
    std::istringstream words(names);
    return {std::istream_iterator<std::string>(words), {}};
}

// A room with the two objects that see to the players' devices, and nothing else.
class EmptyRoom : public testing::Test {
protected:
    void SetUp() override {
        create<oInput>();
        create<oTouchControls>();
        runFrame();
    }
    static void frames(int count) {
        while (count-- > 0) runFrame();
    }
};
