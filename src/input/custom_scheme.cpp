/*
 * Keeps each player's own bindings in the settings and turns them into actions during a fight. A
 * scheme maps an action's name to a binding of one input, or of two that form a chord: the first
 * is held, the second pressed. CustomControlsInit has to tidy what was stored before the rest
 * relies on it; CustomControlsSet then changes single bindings, and CustomInputResolve reads them
 * through customBinding. The rule between them is that no two actions of a player have the same
 * binding.
 */
#include "input/custom_scheme.h"

#include <algorithm>

#include "devtools/devtools_gate.h"
#include "engine/devices.h"
#include "engine/fields.h"
#include "input/verbs.h"
#include "shell/settings.h"

void CustomScheme::fields(Fields& f) {
    f("v", v);
    f("map", map);
}

// ---- The actions ----

namespace {

struct ActionRow {
    const char* name;
    const char* label;
};

}  // namespace

// Indexed by the number of the Action, so the order here must be that of the enum. The names are
// the keys of the stored maps: renaming one loses the player's binding for it.
static constexpr ActionRow actions[actionCount] = {
    {"jab", "UI_Controls_Jab"},
    {"straight", "UI_Controls_Straight"},
    {"hookL", "UI_Controls_HookL"},
    {"hookR", "UI_Controls_HookR"},
    {"uppercutL", "UI_Controls_UppercutL"},
    {"uppercutR", "UI_Controls_UppercutR"},
    {"overhand", "UI_Controls_Overhand"},
    {"push", "UI_Controls_Push"},
    {"clinch", "UI_Controls_Clinch"},
    {"block", "UI_Controls_Block"},
    {"duck", "UI_Controls_Duck"},
    {"plant", "UI_Controls_Plant"},
    {"slipUp", "UI_Controls_SlipUp"},
    {"slipDown", "UI_Controls_SlipDown"},
    {"dashLeft", "UI_Controls_DashLeft"},
    {"dashRight", "UI_Controls_DashRight"},
    {"sideStepUp", "UI_Controls_SideStepUp"},
    {"sideStepDown", "UI_Controls_SideStepDown"},
    {"wipeBlood", "UI_Controls_WipeBlood"},
    {"headbutt", "UI_Controls_Headbutt"},
};

// Leans on the order of the enum, in which jab to uppercutR come first.
static bool isPunch(Action action) { return action <= Action::uppercutR; }

const char* actionName(Action action) { return actions[int(action)].name; }
const char* CustomActionLabel(Action action) { return actions[int(action)].label; }

std::span<const CustomRow> CustomControlsActionsVisible() {
    static const auto rows = [] {
        // Static because the rows keep spans into it, which must stay valid after this lambda has
        // returned.
        static constexpr auto all = [] {
            std::array<Action, actionCount> all{};
            for (int i = 0; i < actionCount; ++i) all[i] = Action(i);
            return all;
        }();
        std::vector<CustomRow> rows;
        const auto add = [&](Action first, const char* label, int steps = 1) {
            rows.push_back({label, std::span(all).subspan(int(first), steps)});
        };
        // Not every action gets a row: the slips and dashes after plant are left out, and the two
        // side steps share one row whose span holds both.
        for (int i = 0; i <= int(Action::plant); ++i) add(Action(i), actions[i].label);
        add(Action::sideStepUp, "UI_Controls_SideStep", 2);
        add(Action::wipeBlood, "UI_Controls_WipeBlood");
        add(Action::headbutt, "UI_Controls_Headbutt");
        return rows;
    }();
    return rows;
}

// ---- The bindings ----

std::span<const char* const> CustomControlsBindableVerbs() {
    static constexpr const char* verbs[] = {
        "action",   "accept",   "special",  "cancel",   "updpad",   "rightdpad",   "downdpad",
        "leftdpad", "buttonL1", "buttonR1", "buttonL2", "buttonR2", "analogLPush", "analogRPush"};
    return verbs;
}

static CustomScheme& schemeOf(int player) {
    return player == 0 ? settings.customControls1 : settings.customControls2;
}

// Drops inputs that are neither bindable verbs nor keys, drops repeats, and keeps the first two of
// the rest in their order, which decides what is modifier and what is trigger. So buttonL1,
// buttonL1, accept becomes buttonL1, accept.
static void repair(Binding& binding) {
    const auto bindable = CustomControlsBindableVerbs();
    Binding sound;
    for (const std::string& verb : binding) {
        const bool known = std::ranges::count(bindable, verb) || boundKey(verb);
        if (known && !std::ranges::count(sound, verb)) sound.push_back(verb);
    }
    if (sound.size() > 2) sound.resize(2);
    binding = sound;
}

void CustomControlsInit() {
    constexpr int version = 3;
    for (CustomScheme* scheme : {&settings.customControls1, &settings.customControls2}) {
        // A scheme of an older version is not converted: its bindings are emptied.
        if (!(scheme->v >= version)) *scheme = {.v = version, .map = {}};
        std::map<std::string, Binding> map;
        std::vector<Binding> taken;
        for (const ActionRow& action : actions) {
            // Copies into a new map that holds the names of the table and no others, so entries
            // under unknown names disappear and missing ones become empty.
            Binding& binding = map[action.name] = scheme->map[action.name];
            repair(binding);
            if (binding.empty()) continue;
            // The first action in the table keeps a binding that occurs twice. Only an equal
            // binding counts: accept alone and buttonL1 with accept can stand side by side.
            if (std::ranges::count(taken, binding)) {
                binding.clear();
            } else {
                taken.push_back(binding);
            }
        }
        scheme->map = map;
    }
}

const Binding& customBinding(Action action, int player) {
    // A missing entry is answered with this shared empty binding, so the lookup adds nothing to
    // the map and the reference stays valid.
    static const Binding none;
    const auto& map = schemeOf(player).map;
    const auto binding = map.find(actionName(action));
    return binding == map.end() ? none : binding->second;
}

void CustomControlsSet(Action action, const Binding& binding, int player) {
    auto& map = schemeOf(player).map;
    // Takes the binding away from whichever action had it, before the new owner gets it. In the
    // other order the new owner would be emptied as well.
    for (auto& [name, other] : map) {
        if (other == binding) other.clear();
    }
    map[actionName(action)] = binding;
}

// ---- In the ring ----

CustomInput CustomInputResolve(int player) {
    struct Chord {
        Verb modifier, trigger;
    };
    std::array<std::optional<Verb>, actionCount> single;
    std::array<std::optional<Chord>, actionCount> chords;
    // While a chord's modifier is held, its trigger does nothing by itself; in the frame in which
    // the chord is pressed, neither does the modifier.
    std::array<bool, verbCount> covered{}, fired{};
    CustomInput input;
    for (int i = 0; i < actionCount; ++i) {
        const Binding& binding = customBinding(Action(i), player);
        if (binding.empty()) continue;
        // A key acts by itself, outside the rules for chords, and is ignored while the console is
        // open, where the same keys may be typed.
        if (const auto key = boundKey(binding.front())) {
            input.pressed[i] = devices::keyPressed(*key) && !consoleIsOpen();
            input.held[i] = devices::keyHeld(*key) && !consoleIsOpen();
            continue;
        }
        const Verb first = verbNamed(binding.front()).value_or(Verb::uiConfirm);
        const Verb last = verbNamed(binding.back()).value_or(Verb::uiConfirm);
        if (binding.size() == 1) {
            single[i] = first;
            continue;
        }
        chords[i] = {first, last};
        if (!held(first, player)) continue;
        // Set as soon as the modifier is held, before the trigger is touched. With jab on accept
        // and clinch on buttonL1 with accept, holding buttonL1 already silences the jab.
        covered[int(last)] = true;
        if (!pressed(last, player)) continue;
        fired[int(first)] = fired[int(last)] = true;
        input.chordPunch |= isPunch(Action(i));
    }
    // Needs a pass of its own: a chord late in the table can cover the button of an action near
    // its start, so all chords must be known first.
    for (int i = 0; i < actionCount; ++i) {
        if (const auto& chord = chords[i]; chord && held(chord->modifier, player)) {
            input.pressed[i] = pressed(chord->trigger, player);
            input.held[i] = held(chord->trigger, player);
        } else if (const auto verb = single[i]; verb && !covered[int(*verb)]) {
            // A modifier that has just completed a chord loses only its press in this frame; held
            // still reports it.
            input.pressed[i] = pressed(*verb, player) && !fired[int(*verb)];
            input.held[i] = held(*verb, player);
        }
    }
    return input;
}
