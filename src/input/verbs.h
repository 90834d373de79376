#pragma once
// The 26 things a player can do with his controls. Screens and boxers mostly read the key variables
// (input/key_state.h), which are made of these.

#include <optional>
#include <string_view>

#include "engine/binding.h"

// Named as the saved bindings of the Custom scheme name them.
// clang-format off
enum class Verb {
    up, down, left, right,                   // left stick
    updpad, downdpad, leftdpad, rightdpad,   // d-pad
    accept, cancel, action, special,         // face buttons: south, east, west, north
    aim_up, aim_down, aim_left, aim_right,   // right stick
    buttonR1, buttonR2, buttonL1, buttonL2,  // shoulders 1, triggers 2
    analogRPush, analogLPush,                // stick clicks
    uiConfirm,                               // on no device
    start, pause,                            // both on the start button
    slipModifier,                            // on no device
};
// clang-format on
constexpr int verbCount = 26;

const char* verbName(Verb verb);
std::optional<Verb> verbNamed(std::string_view name);

inline bool held(Verb verb, int player = 0) { return binding::verb(int(verb), player).held; }
inline bool pressed(Verb verb, int player = 0) { return binding::verb(int(verb), player).pressed; }
inline bool released(Verb verb, int player = 0) {
    return binding::verb(int(verb), player).released;
}

inline bool holdsAnything(int player) {
    for (int verb = 0; verb < verbCount; ++verb)
        if (held(Verb(verb), player)) return true;
    return false;
}

// Both held by that player.
inline bool check_chord(Verb one, Verb other, int player = 0) {
    return held(one, player) && held(other, player);
}
