#include "engine/devices.h"

#include <SDL.h>

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/log.h"
#include "engine/screen.h"

using namespace devices;

bool devices::quitAsked = false;

// ---- What has been reported, between frames ----

namespace {

// One button, direction, finger or key. A press stays noted until a frame has seen it.
struct Contact {
    bool down = false;
    bool pressed = false;

    void change(bool now) {
        pressed |= now && !down;
        down = now;
    }
    bool seen() { return std::exchange(pressed, false); }
};

struct Input : Contact {
    double value = 0, raw = 0, peak = 0;

    // Lets go a little later than it takes hold, so that a finger at the limit doesn't flicker.
    void change(double now, double limit, double reported) {
        const bool before = down;
        Contact::change(now >= (down ? limit * 0.75 : limit));
        peak = down && !before ? now : std::max(peak, now);
        value = now;
        raw = reported;
    }
};

struct PadReport {
    bool connected = false;
    PadNature nature;
    Stick leftStick, rightStick;
    std::array<Input, padInputs> inputs;
    SDL_GameController* device = nullptr;
    SDL_JoystickID id = -1;
};

struct Finger : Contact {
    double x = 0, y = 0;
    SDL_FingerID id = 0;
    bool mouse = false;
};

struct Key : Contact {
    int code = 0;
    bool held = false, justPressed = false;  // in this frame
};

}  // namespace

static std::array<PadReport, padSlots> reported;
static std::vector<PadChange> changes;
static std::array<Finger, touchPoints> fingers;
static std::vector<Key> keys;

// ---- What the frame sees ----

static std::array<Pad, padSlots> pads;
static std::array<Touch, touchPoints> touches;

const Pad& devices::pad(int slot) {
    static const Pad none;
    return slot >= 0 && slot < padSlots && pads[slot].connected ? pads[slot] : none;
}

const Touch& devices::touch(int point) { return touches[point]; }

static const Key* find(int code) {
    const auto key =
        std::find_if(keys.begin(), keys.end(), [&](auto& k) { return k.code == code; });
    return key == keys.end() ? nullptr : &*key;
}
bool devices::keyHeld(int key) { return find(key) && find(key)->held; }
bool devices::keyPressed(int key) { return find(key) && find(key)->justPressed; }

std::vector<PadChange> devices::beginFrame() {
    for (const PadChange& change : changes) pads[change.pad].nature = reported[change.pad].nature;
    for (int slot = 0; slot < padSlots; ++slot) {
        PadReport& report = reported[slot];
        Pad& pad = pads[slot];
        pad.connected = report.connected;
        pad.leftStick = report.leftStick;
        pad.rightStick = report.rightStick;
        for (int i = 0; i < padInputs; ++i) {
            Input& input = report.inputs[i];
            pad.isPressed[i] = input.seen();
            pad.isHeld[i] = input.down || pad.isPressed[i];
            pad.values[i] = pad.isPressed[i] && !input.down ? input.peak : input.value;
            pad.raws[i] = std::max(input.raw, pad.values[i]);
        }
    }
    for (int i = 0; i < touchPoints; ++i) {
        const bool began = fingers[i].seen();
        touches[i] = {fingers[i].down || began, began, fingers[i].x, fingers[i].y};
    }
    for (Key& key : keys) {
        key.justPressed = key.seen();
        key.held = key.down || key.justPressed;
    }
    return std::exchange(changes, {});
}

void devices::forgetPresses() {
    for (PadReport& pad : reported) {
        for (Input& input : pad.inputs) input.seen();
    }
    for (Finger& finger : fingers) finger.seen();
    for (Key& key : keys) key.seen();
}

// ---- Reports ----

void devices::padFound(int slot, const PadNature& nature) {
    if (isPhantom(nature)) return;
    if (reported[slot].connected) padLost(slot);
    reported[slot].connected = true;
    reported[slot].nature = nature;
    changes.push_back({slot, true});
}

void devices::padLost(int slot) {
    if (!reported[slot].connected) return;
    reported[slot] = {};
    changes.push_back({slot, false});
}

static Input& inputOf(int slot, PadInput input) { return reported[slot].inputs[int(input)]; }

void devices::padTrigger(int slot, PadInput trigger, double value) {
    constexpr double limit = 0.05;  // a trigger guards as soon as the finger moves it
    if (reported[slot].connected) inputOf(slot, trigger).change(value, limit, value);
}

void devices::padButton(int slot, PadInput button, bool down) {
    if (reported[slot].connected) inputOf(slot, button).change(down, 0.5, down);
}

void devices::padStick(int slot, PadInput click, Stick place) {
    PadReport& pad = reported[slot];
    if (!pad.connected) return;
    const bool left = click == PadInput::l3;
    (left ? pad.leftStick : pad.rightStick) = place;

    // Worn sticks rest a little off the centre and don't reach the rim.
    constexpr double dead = 0.2, full = 0.95;
    const double length = std::hypot(place.x, place.y);
    const double push = std::clamp((length - dead) / (full - dead), 0.0, 1.0);
    const double x = length > 0 ? place.x / length * push : 0;
    const double y = length > 0 ? place.y / length * push : 0;

    // A full push towards one of eight directions gives that one: 0.38 is the sine of 22.5 degrees.
    constexpr double limit = 0.38;
    const int first = int(left ? PadInput::leftUp : PadInput::rightUp);
    const double towards[] = {-y, y, -x, x}, raw[] = {-place.y, place.y, -place.x, place.x};
    for (int i = 0; i < 4; ++i) {
        pad.inputs[first + i].change(std::max(towards[i], 0.0), limit, std::max(raw[i], 0.0));
    }
}

void devices::touchAt(int point, double x, double y) {
    fingers[point].change(true);
    fingers[point].x = x;
    fingers[point].y = y;
}

void devices::touchLifted(int point) { fingers[point].change(false); }

void devices::keyChanged(int code, bool down) {
    if (!find(code)) keys.emplace_back().code = code;
    const_cast<Key*>(find(code))->change(down);
}

// ---- The machine's own devices ----

void devices::open() {
    SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
    SDL_ShowCursor(SDL_DISABLE);
    if (SDL_InitSubSystem(SDL_INIT_GAMECONTROLLER) != 0) {
        logLine(std::string("WARNING: No gamepads: ") + SDL_GetError());
    }
}

static const char* typeName(SDL_GameControllerType type) {
    switch (type) {
        case SDL_CONTROLLER_TYPE_XBOX360: return "xbox 360";
        case SDL_CONTROLLER_TYPE_XBOXONE: return "xbox one";
        case SDL_CONTROLLER_TYPE_PS3:
        case SDL_CONTROLLER_TYPE_PS4: return "ps4";
        case SDL_CONTROLLER_TYPE_PS5: return "ps5";
        case SDL_CONTROLLER_TYPE_NINTENDO_SWITCH_PRO:
        case SDL_CONTROLLER_TYPE_NINTENDO_SWITCH_JOYCON_LEFT:
        case SDL_CONTROLLER_TYPE_NINTENDO_SWITCH_JOYCON_RIGHT:
        case SDL_CONTROLLER_TYPE_NINTENDO_SWITCH_JOYCON_PAIR: return "switch";
        default: return "unknown";
    }
}

static void connect(int device) {
    const auto free = std::find_if(reported.begin(), reported.end(), [](const PadReport& pad) {
        return !pad.device && !pad.connected;
    });
    if (free == reported.end()) return;
    SDL_GameController* controller = SDL_GameControllerOpen(device);
    if (!controller) return;
    SDL_Joystick* joystick = SDL_GameControllerGetJoystick(controller);
    char guid[33];
    SDL_JoystickGetGUIDString(SDL_JoystickGetGUID(joystick), guid, sizeof guid);
    const char* name = SDL_GameControllerName(controller);
    const int slot = int(free - reported.begin());
    padFound(slot, {name ? name : "", guid, typeName(SDL_GameControllerGetType(controller)),
                    SDL_JoystickNumButtons(joystick), SDL_JoystickNumAxes(joystick),
                    SDL_JoystickNumHats(joystick)});
    if (!free->connected) return SDL_GameControllerClose(controller);
    free->device = controller;
    free->id = SDL_JoystickInstanceID(joystick);
}

static int slotOf(SDL_JoystickID id) {
    const auto pad = std::find_if(reported.begin(), reported.end(),
                                  [&](const PadReport& pad) { return pad.device && pad.id == id; });
    return pad == reported.end() ? -1 : int(pad - reported.begin());
}

static void disconnect(int slot) {
    SDL_GameControllerClose(reported[slot].device);
    padLost(slot);
}

static PadInput buttonOf(int button) {
    using enum PadInput;
    constexpr PadInput buttons[] = {south, east, west, north, select, none, start, l3,
                                    r3,    l1,   r1,   up,    down,   left, right};
    return button < int(std::size(buttons)) ? buttons[button] : none;
}

static void axisMoved(int slot, int axis) {
    const auto value = [&](int axis) {
        const auto place = SDL_GameControllerAxis(axis);
        return std::max(SDL_GameControllerGetAxis(reported[slot].device, place) / 32767.0, -1.0);
    };
    switch (axis) {
        case SDL_CONTROLLER_AXIS_LEFTX:
        case SDL_CONTROLLER_AXIS_LEFTY: return padStick(slot, PadInput::l3, {value(0), value(1)});
        case SDL_CONTROLLER_AXIS_RIGHTX:
        case SDL_CONTROLLER_AXIS_RIGHTY: return padStick(slot, PadInput::r3, {value(2), value(3)});
        case SDL_CONTROLLER_AXIS_TRIGGERLEFT: return padTrigger(slot, PadInput::l2, value(axis));
        case SDL_CONTROLLER_AXIS_TRIGGERRIGHT: return padTrigger(slot, PadInput::r2, value(axis));
    }
}

void devices::rumble(int slot, double strength, double milliseconds) {
    const auto motor = Uint16(std::clamp(strength, 0.0, 1.0) * 0xffff);
    if (reported[slot].device) {
        SDL_GameControllerRumble(reported[slot].device, motor, motor, Uint32(milliseconds));
    }
}

// The pointer shows while the mouse is in use.
static int pointerFrames = 0;
static void showPointer() {
    pointerFrames = 180;
    SDL_ShowCursor(SDL_ENABLE);
}
static void hidePointer() {
    if (pointerFrames > 0 && --pointerFrames == 0) SDL_ShowCursor(SDL_DISABLE);
}

static int pointOf(SDL_FingerID id, bool mouse) {
    for (int i = 0; i < touchPoints; ++i) {
        if (fingers[i].down && fingers[i].id == id && fingers[i].mouse == mouse) return i;
    }
    return -1;
}

static void pointAt(SDL_FingerID id, bool mouse, bool down, double x, double y) {
    int point = pointOf(id, mouse);
    if (point < 0 && down) {
        const auto free = std::find_if(fingers.begin(), fingers.end(),
                                       [](const Finger& finger) { return !finger.down; });
        if (free == fingers.end()) return;
        free->id = id;
        free->mouse = mouse;
        point = int(free - fingers.begin());
    }
    if (point < 0) return;
    const Shape::Point place = screen::toCanvas(x, y);
    touchAt(point, place.x, place.y);
}

static void lift(SDL_FingerID id, bool mouse) {
    if (const int point = pointOf(id, mouse); point >= 0) touchLifted(point);
}

static void take(const SDL_Event& event) {
    switch (event.type) {
        case SDL_QUIT: quitAsked = true; break;

        case SDL_CONTROLLERDEVICEADDED: connect(event.cdevice.which); break;
        case SDL_CONTROLLERDEVICEREMOVED:
            if (const int slot = slotOf(event.cdevice.which); slot >= 0) disconnect(slot);
            break;
        case SDL_CONTROLLERBUTTONDOWN:
        case SDL_CONTROLLERBUTTONUP: {
            const int slot = slotOf(event.cbutton.which);
            const PadInput button = buttonOf(event.cbutton.button);
            if (slot >= 0 && button != PadInput::none) {
                padButton(slot, button, event.cbutton.state == SDL_PRESSED);
            }
            break;
        }
        case SDL_CONTROLLERAXISMOTION:
            if (const int slot = slotOf(event.caxis.which); slot >= 0) {
                axisMoved(slot, event.caxis.axis);
            }
            break;

        case SDL_MOUSEBUTTONDOWN:
            if (event.button.button == SDL_BUTTON_LEFT) {
                pointAt(0, true, true, event.button.x, event.button.y);
            }
            break;
        case SDL_MOUSEMOTION:
            showPointer();
            pointAt(0, true, false, event.motion.x, event.motion.y);
            break;
        case SDL_MOUSEBUTTONUP:
            if (event.button.button == SDL_BUTTON_LEFT) lift(0, true);
            break;

        case SDL_FINGERDOWN:
        case SDL_FINGERMOTION: {
            int width = 0, height = 0;
            SDL_GetWindowSize(SDL_GetWindowFromID(event.tfinger.windowID), &width, &height);
            pointAt(event.tfinger.fingerId, false, event.type == SDL_FINGERDOWN,
                    event.tfinger.x * width, event.tfinger.y * height);
            break;
        }
        case SDL_FINGERUP: lift(event.tfinger.fingerId, false); break;

        case SDL_KEYDOWN:
        case SDL_KEYUP: keyChanged(event.key.keysym.sym, event.type == SDL_KEYDOWN); break;
    }
}

void devices::pump() {
    hidePointer();
    for (SDL_Event event; SDL_PollEvent(&event);) take(event);
}
