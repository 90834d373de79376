#pragma once
// A real pad as the system reports it, before the game makes sense of it: for finding out why a pad
// behaves as it does.

#include <array>
#include <optional>
#include <string>
#include <vector>

#include "engine/devices.h"

namespace devices {

struct RawPad {
    int connection = -1;  // another number each time that it is plugged in
    std::string guid;
    std::string mapping;  // its line in the format of gamecontrollerdb.txt

    // By the device's own numbers.
    std::vector<int> buttons;  // 0 or 1
    std::vector<double> axes;  // -1 to 1
    std::vector<int> hats;     // a bit for each direction

    // After the mapping, without dead zones.
    std::array<double, padButtons> mapped{};  // by PadInput, 0 to 1
    std::array<double, 4> sticks{};           // left x and y, right x and y
    bool guide = false, misc1 = false;        // two buttons that the game has no use for
};

// None when the slot holds no pad, or one that only a script has reported.
std::optional<RawPad> rawPad(int slot);

}  // namespace devices
