/*
 * Decides what counts as a player reaching for a pad, and which devices aren't pads at all. The
 * two input tests differ in memory: gamepad_any_input looks at the present frame alone, while
 * GamepadGenuineInput remembers in rested whether each axis has come back since its last push, so
 * it has to be called regularly to notice that.
 */
#include "input/pads.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <string_view>

#include "engine/devices.h"
#include "engine/num.h"

using devices::PadInput;

static bool anyButtonPressed(const devices::Pad& pad, bool selectToo) {
    for (int i = 0; i < devices::padButtons; ++i) {
        const PadInput button = PadInput(i);
        if (pad.pressed(button) && (selectToo || button != PadInput::select)) return true;
    }
    return false;
}

bool gamepad_any_input(int slot) {
    const devices::Pad& pad = devices::pad(slot);
    return anyButtonPressed(pad, false) || num::gt(std::abs(pad.leftStick.x), 0.5) ||
           num::gt(std::abs(pad.leftStick.y), 0.5);
}

// Whether each axis has been at rest since it was last pushed.
static std::array<std::array<bool, 4>, devices::padSlots> rested{};

// All four axes count as not rested, so a stick that is already pushed must first come back to the
// centre.
void forgetSticks(int slot) { rested[slot] = {}; }

bool GamepadGenuineInput(int slot) {
    const devices::Pad& pad = devices::pad(slot);
    if (!pad.connected) return false;
    if (anyButtonPressed(pad, true)) return true;

    const double axes[] = {pad.leftStick.x, pad.leftStick.y, pad.rightStick.x, pad.rightStick.y};
    bool pushed = false;
    for (int i = 0; i < 4; ++i) {
        bool& atRest = rested[slot][i];
        // Between 0.25 and 0.6 nothing changes, so a trembling stick isn't many pushes. 0.7, 0.5,
        // 0.7 is one push; 0.7, 0.1, 0.7 is two.
        if (num::lt(std::abs(axes[i]), 0.25)) {
            atRest = true;
        } else if (num::gt(std::abs(axes[i]), 0.6) && atRest) {
            atRest = false;
            pushed = true;
        }
    }
    return pushed;
}

// ---- Phantoms ----

// Words in the names that systems give to such devices. The first list that has one decides.
static constexpr std::string_view surePhantoms =
    "uinput fpc goodix fortsense gf_input gf-input fingerprint charginggrip";
static constexpr std::string_view surePads =
    "gamecontroller gamepad joystick xbox dualsense dualshock wirelesscontroller procontroller "
    "joy-con 8bitdo gamesir flydigi ipega backbone razerkishi kishi shield stadia nimbus moga "
    "steelseries saitek logitechdual f310 f510 f710 nintendo playstation sony ps4 ps5 ps3 "
    "controller x-box powera nacon madcatz redragon betop anbernic retroid";
static constexpr std::string_view otherDevices =
    "synaptics elan vfs atrus silead chipone egis focaltech sunwave microarray betterlife "
    "touchscreen gpio -keys _keys gpio-keys pmic qpnp pwrkey resin mtk-kpd accdet btkb keyboard "
    "mouse corsair mxmaster unifying fts_ts nvt-ts hall_sensor hallsensor";

static bool mentions(std::string_view text, std::string_view words) {
    while (!words.empty()) {
        const std::string_view word = words.substr(0, words.find(' '));
        // Finds the word anywhere in the name, even inside a longer one, so short words catch a
        // lot.
        if (text.find(word) != text.npos) return true;
        words.remove_prefix(std::min(word.size() + 1, words.size()));
    }
    return false;
}

bool devices::isPhantom(const PadNature& nature) {
    std::string name;
    for (const char letter : nature.description) {
        // Spaces go and capitals become small, as the lists are written: "Touch Screen" is found
        // as "touchscreen".
        if (letter != ' ') name += letter >= 'A' && letter <= 'Z' ? char(letter + 32) : letter;
    }
    if (mentions(name, surePhantoms)) return true;
    if (mentions(name, surePads)) return false;
    // A name that no list knows is judged by its build: fewer than two buttons and no hat make a
    // phantom.
    return mentions(name, otherDevices) || (nature.buttons < 2 && nature.hats == 0);
}
