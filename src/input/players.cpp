/*
 * Gives pads and the touch screen to the players, and serves what depends on that: vibration and
 * the pictures of buttons. oInput runs it once per update: InputSourcePolicyTick settles the
 * owners in inputs.inputPadOwner and passes them on to binding, and PlayerLiveGamepad then answers
 * from binding which pad a player has. inputs.gp is a separate account, of pads that are plugged
 * in, whoever plays on them; countPads keeps it for the notices.
 */
#include "input/players.h"

#include <algorithm>

#include "data/bout.h"
#include "data/pictures/interface.h"
#include "data/room_names.h"
#include "devtools/devtools_gate.h"
#include "engine/binding.h"
#include "engine/clock.h"
#include "engine/draw.h"
#include "engine/fields.h"
#include "engine/log.h"
#include "engine/num.h"
#include "engine/world.h"
#include "input/pads.h"
#include "shell/settings.h"
#include "text/terms.h"
#include "text/toast.h"

Inputs inputs;

void Inputs::fields(Fields& f) {
    f("inputPadOwner", inputPadOwner);
    f("inputVersus", inputVersus);
    f("inputVersusKeyboard", inputVersusKeyboard);
    f("gp", gp);
    f("vibrate", vibrate);
}

// ---- Two players ----

static void setVersus(bool versus, bool touchForSecond, const char* line) {
    // The owners aren't changed here. InputSourcePolicyTick acts on both flags when it next runs.
    inputs.inputVersus = versus;
    inputs.inputVersusKeyboard = touchForSecond;
    logLine(line);
}

void multiplayer_select_begin() { setVersus(true, false, "Multiplayer select begin"); }
void multiplayer_begin() { setVersus(true, true, "Multiplayer begin"); }
void multiplayer_end() { setVersus(false, false, "Multiplayer end"); }

// ---- Who gets which device ----

static bool touchBegan() {
    for (int point = 0; point < devices::touchPoints; ++point) {
        if (devices::touch(point).began) return true;
    }
    return false;
}

// The first free pad on which somebody presses something.
static int findPad(int player) {
    // Pads that either player owns are passed over, so nobody can take a pad from the other by
    // pressing on it.
    const auto& owners = inputs.inputPadOwner;
    for (int slot = 0; slot < devices::padSlots; ++slot) {
        if (!devices::pad(slot).connected || owners[0] == slot || owners[1] == slot) continue;
        if (player == 0 ? GamepadGenuineInput(slot) : gamepad_any_input(slot)) return slot;
    }
    return -1;
}

// Runs in a fixed order: owners are released first, then free pads are given out, then binding is
// told. A pad released at the top can thus be found again in the same call if its player presses
// something.
void InputSourcePolicyTick() {
    auto& owners = inputs.inputPadOwner;
    const int players = inputs.inputVersus ? 2 : 1;

    // Who touches the screen while he walks holds his stick on. That is no new push, which would
    // keep his pad.
    if (owners[0] >= 0) GamepadGenuineInput(owners[0]);
    // The second one's fingers leave the first one's pad alone.
    if (owners[0] >= 0 && touchBegan() && !binding::usesTouch(1)) owners[0] = -1;
    for (int& owner : owners) {
        // An owner of -1 passes through here too and comes out as -1 either way.
        if (!devices::pad(owner).connected) owner = -1;
    }
    // Against the computer a second pad only pauses, so it is free for a first player without one.
    const bool isSpare = owners[0] < 0 && inputs.inputVersusKeyboard && bout.quickController2 != 1;
    if (players == 1 || isSpare) owners[1] = -1;

    bool secondJoined = false;
    for (int player = 0; player < players; ++player) {
        if (owners[player] >= 0) continue;
        // While the first one has none, the next is his: he may only have touched the screen with
        // his stick pushed.
        if (player == 1 && owners[0] < 0) break;
        // The first player's search is over by the time the second one's starts, and findPad skips
        // his new slot. One press can't give the same pad to both.
        owners[player] = findPad(player);
        secondJoined |= player == 1 && owners[1] >= 0;
    }

    // At most one player gets the touch screen. It is the first if he has no pad, else the second,
    // provided the versus flags allow it and he has no pad either. -1: nobody.
    int toucher = -1;
    if (owners[0] < 0) {
        toucher = 0;
    } else if (players == 2 && owners[1] < 0 && inputs.inputVersusKeyboard &&
               bout.quickController2 == 1) {
        toucher = 1;
    }
    for (int player = 0; player < 2; ++player) {
        if (owners[player] >= 0) {
            // Binds only on a change, since this runs in every update.
            if (binding::padOf(player) != owners[player]) binding::usePad(player, owners[player]);
        } else if (player == toucher) {
            if (!binding::usesTouch(player)) binding::useTouch(player);
        } else {
            binding::clearSource(player);
        }
    }
    // The press with which he joined does nothing else.
    if (secondJoined) binding::consume(1);
}

std::optional<int> PlayerLiveGamepad(int player) {
    const int slot = binding::padOf(player);
    if (!devices::pad(slot).connected) return {};
    return slot;
}

// ---- Vibration ----

static double rumbleStrength = 1;

// Vibration reads this copy, so a change in the settings is felt only after this call.
void RumbleApply() { rumbleStrength = settings.rumble ? 1 : 0; }

void RumblePulse(int player, double strength, int repeats, int frames) {
    if (const auto slot = PlayerLiveGamepad(player)) {
        // The repeats become one long rumble: 2 repeats of 10 frames last (2 + 1) * 10 = 30
        // sixtieths. Without a pad nothing happens.
        devices::rumble(*slot, strength * rumbleStrength, (repeats + 1) * frames * Clock::sixtieth);
    }
}

// ---- Pictures of buttons ----

static const char* typeOverride[2] = {};

// Style 0 and numbers outside the list give null, which leaves the type to the pad itself.
static const char* ControllerIconsType(int style) {
    constexpr const char* types[] = {nullptr, "xbox one", "ps5", "ps4", "switch"};
    return style >= 0 && style < int(std::size(types)) ? types[style] : nullptr;
}

void ControllerIconsApply() {
    typeOverride[0] = ControllerIconsType(settings.controllerIcons1);
    typeOverride[1] = ControllerIconsType(settings.controllerIcons2);
}

std::string ControllerIconsDisplayName(int style) {
    constexpr const char* keys[] = {"UI_Options_IconsAuto", "UI_Options_IconsXbox",
                                    "UI_Options_IconsPS5", "UI_Options_IconsPS4",
                                    "UI_Options_IconsSwitch"};
    const std::string name = Loc(keys[std::clamp(style, 0, 4)]);
    // An arrow shows on the side where there is another style: none to the left of 0, none to the
    // right of 4.
    return (style > 0 ? "< " : "") + name + (style < 4 ? " >" : "");
}

// Empty without a pad, even if the player has chosen a style. Only players 0 and 1 can have such a
// choice.
std::string padType(int player) {
    const auto slot = PlayerLiveGamepad(player);
    if (!slot) return "";
    if (player < 2 && typeOverride[player]) return typeOverride[player];
    return devices::pad(*slot).nature.type;
}

static Sprite gamepad_type_get_icon_sprite(std::string_view type) {
    if (type == "ps5") return sButtonIconsGamepadPS5;
    if (type == "ps4") return sButtonIconsGamepadPS4;
    if (type == "switch") return sButtonIconsGamepadNSPro;
    // Also the sheet for an empty or unknown type, so there is a picture even without a pad.
    return sButtonIconsGamepadXbox;
}

// A player without a pad sees the pictures of player 0.
int IconPlayerIndex(int player) { return PlayerLiveGamepad(player) ? player : 0; }

Sprite player_get_icon_sprite(int player) {
    return gamepad_type_get_icon_sprite(padType(IconPlayerIndex(player)));
}

void IconDraw(int frame, double x, double y, int player) {
    draw::sprite(player_get_icon_sprite(player), frame, x, y);
}

void IconDrawExt(int frame, double x, double y, double xscale, double yscale, double angle,
                 int colour, double alpha, int player) {
    draw::sprite(player_get_icon_sprite(player), frame, x, y,
                 {xscale, yscale, angle, colour, alpha});
}

// ---- The object that watches over it ----

static const Placeable<oInput> placeable;

// Places keep their order when a pad goes. With pads 0 and 1, pulling out 0 leaves -1 and 1, and
// the next new pad becomes the first.
static void countPads() {
    auto& [first, second] = inputs.gp;
    for (int slot = 0; slot < 8; ++slot) {
        if (devices::pad(slot).connected) {
            if (slot != first && slot != second) (first == -1 ? first : second) = slot;
        } else if (slot == first) {
            first = -1;
        } else if (slot == second) {
            second = -1;
        }
    }
}

// Whoever wants a fading rumble sets inputs.vibrate. Each update takes a tenth off, 1 to 0.9 to
// 0.81, and starts a new pulse of 12 frames, which overlaps the one before.
static void fadeVibration() {
    for (int player = 0; player < 2; ++player) {
        double& strength = inputs.vibrate[player];
        if (!num::gt(strength, 0)) continue;
        strength = num::lerp(strength, 0, 0.1);
        RumblePulse(player, strength, 0, 12);
    }
}

void oInput::onCreate() {
    persistent = true;
    GamepadProbeInit();
}

void oInput::onBeginUpdate() { debug_getInputs(); }
void oInput::onDrawScreenLast() { GamepadProbeDraw(); }

void oInput::onUpdate() {
    GamepadProbeTick();
    InputSourcePolicyTick();
    countPads();
    // 1 while there is a second pad, else 0.
    padIndex = inputs.gp[1] != -1;
    fadeVibration();
}

// Uses the tooltip that is already there, so a second notice replaces the text of the first.
// isSecond + 1 is the number the player reads, 1 or 2.
void oInput::notice(const char* key, bool isSecond) {
    if (!tooltip) tooltip = create<oTooltip>(x, y, "Control");
    tooltip->textToShow = LocF(key, isSecond + 1);
}

void oInput::onPadFound(int pad) {
    // Stands before the return, so that pads found in rm_init start with fresh sticks as well.
    forgetSticks(pad);
    if (inRoom(rm_init)) return;
    // The new pad must have its place in gp before the next line asks which one it is.
    countPads();
    const bool isSecond = pad == inputs.gp[1];
    notice("MSG_Input_ControllerFound", isSecond);
    // Relies on notice having made the tooltip.
    tooltip->player = isSecond;
}

// countPads isn't called first: it clears the place of a slot that is no longer connected, and a
// lost second pad would then be announced as the first.
void oInput::onPadLost(int pad) { notice("MSG_Input_ControllerUnplugged", pad == inputs.gp[1]); }

void oInput::fields(Fields& f) {
    f("padIndex", padIndex);
    f("tooltip", tooltip);
}
