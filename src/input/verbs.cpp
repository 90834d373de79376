/*
 * Ties each verb to a name and to an input of a real pad, in one table whose index is the verb's
 * number. verbName() and verbNamed() read it in both directions, and its input column is copied at
 * compile time into the array behind binding::padBindings.
 */
#include "input/verbs.h"

#include <algorithm>

using devices::PadInput;

namespace {

// Every verb needs its row, at the place of its number.
struct Row {
    const char* name;
    PadInput pad;
};

}  // namespace

// In the order of Verb.
// clang-format off
static constexpr Row rows[verbCount] = {
    {"up",           PadInput::leftUp},
    {"down",         PadInput::leftDown},
    {"left",         PadInput::leftLeft},
    {"right",        PadInput::leftRight},
    {"updpad",       PadInput::up},
    {"downdpad",     PadInput::down},
    {"leftdpad",     PadInput::left},
    {"rightdpad",    PadInput::right},
    {"accept",       PadInput::south},
    {"cancel",       PadInput::east},
    {"action",       PadInput::west},
    {"special",      PadInput::north},
    {"aim_up",       PadInput::rightUp},
    {"aim_down",     PadInput::rightDown},
    {"aim_left",     PadInput::rightLeft},
    {"aim_right",    PadInput::rightRight},
    {"buttonR1",     PadInput::r1},
    {"buttonR2",     PadInput::r2},
    {"buttonL1",     PadInput::l1},
    {"buttonL2",     PadInput::l2},
    {"analogRPush",  PadInput::r3},
    {"analogLPush",  PadInput::l3},
    {"uiConfirm",    PadInput::none},
    {"start",        PadInput::start},
    {"pause",        PadInput::start},
    {"slipModifier", PadInput::none},
};
// clang-format on

static constexpr auto padInputs = [] {
    std::array<PadInput, verbCount> inputs{};
    for (int i = 0; i < verbCount; ++i) inputs[i] = rows[i].pad;
    return inputs;
}();
// Set at compile time, so code that runs during start-up can already read it.
constinit const std::span<const PadInput> binding::padBindings = padInputs;

const char* verbName(Verb verb) { return rows[int(verb)].name; }

std::optional<Verb> verbNamed(std::string_view name) {
    // The name has to match exactly, capitals included.
    const auto row = std::find_if(std::begin(rows), std::end(rows),
                                  [&](const Row& row) { return row.name == name; });
    if (row == std::end(rows)) return {};
    // The row's place is the verb: "left" stands at 2.
    return Verb(row - rows);
}
