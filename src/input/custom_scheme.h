#pragma once
// The Custom control scheme: each player binds the fight actions to buttons of his own, one button
// or a chord of two.

#include <array>
#include <map>
#include <span>
#include <string>
#include <vector>

class Fields;

// Names of verbs (input/verbs.h): none, one, or a modifier to hold and a trigger to press.
using Binding = std::vector<std::string>;

// As the settings file keeps it, once for each player.
struct CustomScheme {
    double v = 1;                        // version; files that don't say are of the first
    std::map<std::string, Binding> map;  // by action

    void fields(Fields& f);
};

// ---- The actions ----

// clang-format off
enum class Action {
    jab, straight, hookL, hookR, uppercutL, uppercutR,  // the punches
    overhand, push, clinch, block, duck, plant,
    slipUp, slipDown, dashLeft, dashRight,              // always on the right stick
    sideStepUp, sideStepDown, wipeBlood, headbutt,
};
// clang-format on
constexpr int actionCount = 20;

const char* actionName(Action action);
const char* CustomActionLabel(Action action);  // the key of its text

// One row of the list to bind from. The side-step binds two actions, one after the other.
struct CustomRow {
    const char* label;
    std::span<const Action> steps;
};
std::span<const CustomRow> CustomControlsActionsVisible();

// ---- The bindings ----

std::span<const char* const> CustomControlsBindableVerbs();

// After the settings were loaded: what can't be used of a player's bindings becomes empty.
void CustomControlsInit();
const Binding& customBinding(Action action, int player = 0);
// Takes the binding from any other action that has it.
void CustomControlsSet(Action action, const Binding& binding, int player = 0);

// What the player's bindings ask for in this frame.
struct CustomInput {
    std::array<bool, actionCount> pressed{}, held{};
    bool chordPunch = false;  // a punch that is bound to two buttons was thrown
};
CustomInput CustomInputResolve(int player = 0);
