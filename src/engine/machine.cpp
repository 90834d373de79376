// The machine's own pads, fingers, mouse and keys, as SDL reports them.

#include <SDL.h>

#include <algorithm>
#include <cmath>
#include <csignal>

#include "engine/clock.h"
#include "engine/devices.h"
#include "engine/files.h"
#include "engine/log.h"
#include "engine/raw_pad.h"
#include "engine/screen.h"

using namespace devices;

void devices::open() {
    // Otherwise SDL would also report touches as mouse events, and one finger would arrive twice.
    SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
    // The lowest face button is the south one, whatever letter its maker prints on it.
    SDL_SetHint(SDL_HINT_GAMECONTROLLER_USE_BUTTON_LABELS, "0");
    SDL_ShowCursor(SDL_DISABLE);
    // Without gamepads the game still runs with keys, mouse and touch, so a failure is only
    // logged.
    if (SDL_InitSubSystem(SDL_INIT_GAMECONTROLLER) != 0) {
        logLine(std::string("WARNING: No gamepads: ") + SDL_GetError());
    }
    // Closing the terminal that the game was started from closes it as SIGTERM does: it saves, also
    // when nobody reads its log any more. With nohup it plays on.
    if (std::signal(SIGHUP, [](int) { std::raise(SIGTERM); }) == SIG_IGN)
        std::signal(SIGHUP, SIG_IGN);
    // Writing to a pipe that nobody reads would end the program; ignored, the write merely fails.
    std::signal(SIGPIPE, SIG_IGN);
    // For pads that SDL doesn't know, players find lines for this file on the net.
    const std::string mappings = files::inSaveArea("gamecontrollerdb.txt");
    if (files::exists(mappings)) SDL_GameControllerAddMappingsFromFile(mappings.c_str());
}

bool devices::onHandheldPc() {
    constexpr std::string_view handheld = "11";
    // The file's text ends with a line break, so its start is compared and not the whole. Where it
    // is missing, the empty text doesn't match. A simulated run answers false without asking the
    // machine.
    return !gameClock.simulated &&
           files::read("/sys/class/dmi/id/chassis_type").value_or("").starts_with(handheld);
}

// ---- Pads ----

namespace {

// One place for a pad. It is free while controller is null; triggerRest holds what the left and
// the right trigger report when nobody touches them, 0 for ordinary ones.
struct Device {
    SDL_GameController* controller = nullptr;
    SDL_JoystickID id = -1;
    double triggerRest[2] = {};
};

}  // namespace

// The index is the slot number that goes with each report about a pad, and it stays the same until
// the pad is disconnected.
static Device pads[padSlots];

// Gives -1 for a pad that has no slot. The controller is checked too, because free slots carry the
// id -1, which SDL also uses for an invalid device.
static int slotOf(SDL_JoystickID id) {
    const auto* pad = std::ranges::find_if(
        pads, [&](const Device& pad) { return pad.controller && pad.id == id; });
    return pad == std::end(pads) ? -1 : int(pad - pads);
}

// SDL's own type decides first; the name is searched only when SDL has none of the types listed
// here.
static std::string typeOf(SDL_GameController* pad, const std::string& name) {
    switch (SDL_GameControllerGetType(pad)) {
        case SDL_CONTROLLER_TYPE_XBOX360: return "xbox 360";
        case SDL_CONTROLLER_TYPE_XBOXONE: return "xbox one";
        case SDL_CONTROLLER_TYPE_PS3:
        case SDL_CONTROLLER_TYPE_PS4: return "ps4";
        case SDL_CONTROLLER_TYPE_PS5: return "ps5";
        case SDL_CONTROLLER_TYPE_NINTENDO_SWITCH_PRO:
        case SDL_CONTROLLER_TYPE_NINTENDO_SWITCH_JOYCON_PAIR: return "switch";
        case SDL_CONTROLLER_TYPE_NINTENDO_SWITCH_JOYCON_LEFT: return "switch joycon left";
        case SDL_CONTROLLER_TYPE_NINTENDO_SWITCH_JOYCON_RIGHT: return "switch joycon right";
        default: break;
    }
    if (name.find("GameCube") != name.npos) return "gamecube";
    if (name.find("PSX") != name.npos || name.find("PS2") != name.npos) return "psx";
    return "unknown";
}

static double axisOf(const Device& pad, int axis) {
    const int value = SDL_GameControllerGetAxis(pad.controller, SDL_GameControllerAxis(axis));
    // The axis runs from -32768 to 32767, so its lowest value would come out slightly below -1.
    return std::max(value / 32767.0, -1.0);
}

static void connect(int index) {
    // Both the event and connectUnknown() lead here, so a pad that already has a slot is left
    // alone.
    if (slotOf(SDL_JoystickGetDeviceInstanceID(index)) >= 0) return;
    // The slot is sought before the pad is opened, so that there is nothing to close when all are
    // taken.
    Device* const free = std::ranges::find(pads, nullptr, &Device::controller);
    if (free == std::end(pads)) return logLine("WARNING: No place for another gamepad");
    SDL_GameController* const controller = SDL_GameControllerOpen(index);
    if (!controller) return logLine(std::string("WARNING: Gamepad: ") + SDL_GetError());
    SDL_Joystick* const joystick = SDL_GameControllerGetJoystick(controller);
    const char* const called = SDL_JoystickName(joystick);
    const std::string name = called ? called : "";
    const PadNature nature{name, typeOf(controller, name), SDL_JoystickNumButtons(joystick),
                           SDL_JoystickNumHats(joystick)};
    // A phantom gets no slot, and later events with its id find none in slotOf().
    if (isPhantom(nature)) return SDL_GameControllerClose(controller);
    padFound(int(free - pads), nature);
    *free = {controller, SDL_JoystickInstanceID(joystick)};
    // Some triggers report only the upper half of their way, and would seem half pulled at rest.
    for (int i = 0; i < 2; ++i) {
        const double rest = axisOf(*free, SDL_CONTROLLER_AXIS_TRIGGERLEFT + i);
        // A reading near 0.5 is taken as the rest position, and axisMoved() then measures from
        // there. A trigger held fully down reads 1 and is not mistaken for one at rest.
        if (rest > 0.4 && rest < 0.6) free->triggerRest[i] = rest;
    }
}

// A pad without a name in SDL's list. Most such pads number their buttons like this; a player whose
// pad doesn't can give it a line in gamecontrollerdb.txt.
static void connectUnknown(int index) {
    if (SDL_IsGameController(index)) return;  // it reports itself
    SDL_Joystick* const joystick = SDL_JoystickOpen(index);
    // When opening failed, SDL answers with negative counts for the null joystick, and the device
    // is no pad.
    const bool isPad = SDL_JoystickNumButtons(joystick) >= 8 && SDL_JoystickNumAxes(joystick) >= 2;
    SDL_JoystickClose(joystick);
    if (!isPad) return;
    // Thirty-two hexadecimal digits and the closing zero.
    char guid[33];
    SDL_JoystickGetGUIDString(SDL_JoystickGetDeviceGUID(index), guid, sizeof guid);
    // In SDL's format b is a button, a an axis, and h0.1 to h0.8 are the four direction bits of
    // the first hat.
    const std::string mapping =
        std::string(guid) +
        ",Gamepad,y:b0,b:b1,a:b2,x:b3,leftshoulder:b4,rightshoulder:b5,lefttrigger:b6,"
        "righttrigger:b7,back:b8,start:b9,leftstick:b10,rightstick:b11,leftx:a0,lefty:a1,"
        "rightx:a2,righty:a3,dpup:h0.1,dpright:h0.2,dpdown:h0.4,dpleft:h0.8";
    // With the line added, SDL can open the device as a controller, which connect() needs. A
    // negative result means that the line was refused.
    if (SDL_GameControllerAddMapping(mapping.c_str()) >= 0) connect(index);
}

static void disconnect(int slot) {
    SDL_GameControllerClose(pads[slot].controller);
    // Empties the slot for the next pad, and drops the trigger rest that was measured for this
    // one.
    pads[slot] = {};
    padLost(slot);
}

static PadInput inputOf(int button) {
    using enum PadInput;
    // In the order of SDL's button numbers: 0 is the south button, 5 the guide button, which is
    // none here. Buttons past the end of the table, such as misc1, are none as well.
    constexpr PadInput buttons[] = {south, east, west, north, select, none, start, l3,
                                    r3,    l1,   r1,   up,    down,   left, right};
    return button < int(std::size(buttons)) ? buttons[button] : none;
}

static void buttonChanged(int slot, int button, bool isDown) {
    if (inputOf(button) != PadInput::none) padButton(slot, inputOf(button), isDown);
}

static void axisMoved(int slot, int axis) {
    const Device& pad = pads[slot];
    if (axis < SDL_CONTROLLER_AXIS_TRIGGERLEFT) {
        // Axes 0 and 1 belong to the left stick, 2 and 3 to the right. Axis 3 gives 3 / 2 * 2 = 2,
        // so both halves are read again and the stick is reported as one point.
        const int x = axis / 2 * 2;
        return padStick(slot, x == 0 ? PadInput::l3 : PadInput::r3,
                        {axisOf(pad, x), axisOf(pad, x + 1)});
    }
    const bool left = axis == SDL_CONTROLLER_AXIS_TRIGGERLEFT;
    // Stretches the way from rest to 1 over the full range. With a rest of 0.5, a reading of 0.75
    // becomes (0.75 - 0.5) / 0.5 = 0.5. As a rest is below 0.6, the divisor can't be zero.
    const double rest = pad.triggerRest[left ? 0 : 1];
    padTrigger(slot, left ? PadInput::l2 : PadInput::r2,
               std::max((axisOf(pad, axis) - rest) / (1 - rest), 0.0));
}

void devices::rumble(int slot, double strength, double milliseconds) {
    // Clamped first, since a value outside 0 to 1 wouldn't fit the 16 bits. Both motors get the
    // same strength.
    const auto motor = Uint16(std::clamp(strength, 0.0, 1.0) * 0xffff);
    if (SDL_GameController* pad = pads[slot].controller) {
        SDL_GameControllerRumble(pad, motor, motor, Uint32(milliseconds));
    }
}

// A snapshot of what the pad reports, before and after SDL's mapping; none when the slot is free.
std::optional<RawPad> devices::rawPad(int slot) {
    const Device& pad = pads[slot];
    if (!pad.controller) return {};
    SDL_Joystick* const joystick = SDL_GameControllerGetJoystick(pad.controller);
    RawPad raw;
    raw.connection = pad.id;
    char guid[33];
    SDL_JoystickGetGUIDString(SDL_JoystickGetGUID(joystick), guid, sizeof guid);
    raw.guid = guid;
    // SDL hands over a copy of the mapping that has to be freed, or null when there is none.
    if (char* const mapping = SDL_GameControllerMapping(pad.controller)) {
        raw.mapping = mapping;
        SDL_free(mapping);
    }

    for (int i = 0; i < SDL_JoystickNumButtons(joystick); ++i)
        raw.buttons.push_back(SDL_JoystickGetButton(joystick, i));
    for (int i = 0; i < SDL_JoystickNumAxes(joystick); ++i)
        raw.axes.push_back(std::max(SDL_JoystickGetAxis(joystick, i) / 32767.0, -1.0));
    for (int i = 0; i < SDL_JoystickNumHats(joystick); ++i)
        raw.hats.push_back(SDL_JoystickGetHat(joystick, i));

    const auto isDown = [&](int button) {
        return SDL_GameControllerGetButton(pad.controller, SDL_GameControllerButton(button)) != 0;
    };
    for (int button = 0; button < SDL_CONTROLLER_BUTTON_MAX; ++button) {
        if (inputOf(button) != PadInput::none) raw.mapped[int(inputOf(button))] = isDown(button);
    }
    // Here the rest position stays in, unlike in axisMoved(), so a half-range trigger shows about
    // 0.5 when untouched.
    raw.mapped[int(PadInput::l2)] = axisOf(pad, SDL_CONTROLLER_AXIS_TRIGGERLEFT);
    raw.mapped[int(PadInput::r2)] = axisOf(pad, SDL_CONTROLLER_AXIS_TRIGGERRIGHT);
    for (int axis = 0; axis < 4; ++axis) raw.sticks[axis] = axisOf(pad, axis);
    // inputOf() has no input for these two, so the loop above passes over them.
    raw.guide = isDown(SDL_CONTROLLER_BUTTON_GUIDE);
    raw.misc1 = isDown(SDL_CONTROLLER_BUTTON_MISC1);
    return raw;
}

// ---- Fingers and the mouse ----

namespace {

// One touch point. The mouse may share its id 0 with a real finger, so isMouse is part of what
// identifies it.
struct Finger {
    SDL_FingerID id = 0;
    bool isMouse = false;
    bool down = false;
    int liftedIn = -1;  // the frame; only the next one sees a short tap
};

}  // namespace

// The index is the touch number that touchAt() and touchLifted() receive.
static Finger fingers[touchPoints];

static Finger* find(SDL_FingerID id, bool isMouse) {
    Finger* const found = std::ranges::find_if(fingers, [&](const Finger& finger) {
        return finger.down && finger.id == id && finger.isMouse == isMouse;
    });
    return found == std::end(fingers) ? nullptr : found;
}

// Puts a finger down or moves one that is down. A move without a known finger is ignored, so a
// mouse that merely hovers touches nothing.
static void moveTo(SDL_FingerID id, bool isMouse, bool comesDown, double x, double y) {
    Finger* finger = find(id, isMouse);
    if (!finger && comesDown) {
        finger = std::ranges::find_if(fingers, [](const Finger& finger) {
            // A place given up in this frame is not used again at once, or the new touch would
            // cover the end of the old one.
            return !finger.down && finger.liftedIn != gameClock.frame;
        });
        // With all places taken the touch is dropped, and its later moves and its release find
        // nothing.
        if (finger == std::end(fingers)) return;
        *finger = {id, isMouse, true};
    }
    if (!finger) return;
    const Shape::Point place = screen::toCanvas(x, y);
    touchAt(int(finger - fingers), place.x, place.y);
}

static void lift(SDL_FingerID id, bool isMouse) {
    Finger* const finger = find(id, isMouse);
    if (!finger) return;
    finger->down = false;
    finger->liftedIn = gameClock.frame;
    touchLifted(int(finger - fingers));
}

// The release may go to another window, and would never come.
static void liftAll() {
    mouseButton(false);
    for (const Finger& finger : fingers) {
        if (finger.down) lift(finger.id, finger.isMouse);
    }
}

static void mouseMoved(bool comesDown, double x, double y) {
    const Shape::Point place = screen::toCanvas(x, y);
    // The position goes first, so that the press happens where the mouse is now.
    mouseAt(place.x, place.y);
    if (comesDown) mouseButton(true);
    // mouseIsFinger matters only for the press. A drag that has begun goes on until its release,
    // even if the setting changes meanwhile.
    moveTo(0, true, comesDown && mouseIsFinger, x, y);
}

// The pointer shows while the mouse is in use.
static int pointerFrames = 0;
static void showPointer() {
    constexpr int threeSeconds = 180;
    // Counted in calls of pump(), and started afresh by each movement or press.
    pointerFrames = threeSeconds;
    SDL_ShowCursor(SDL_ENABLE);
}
static void hidePointer() {
    // Acts once, when the count reaches 0; after that the cursor is left alone.
    if (pointerFrames > 0 && --pointerFrames == 0) SDL_ShowCursor(SDL_DISABLE);
}

// ---- All that happens ----

static void take(const SDL_Event& event) {
    switch (event.type) {
        case SDL_QUIT: quitAsked = true; break;
        case SDL_WINDOWEVENT:
            if (event.window.event == SDL_WINDOWEVENT_FOCUS_LOST) liftAll();
            break;

        case SDL_JOYDEVICEADDED: connectUnknown(event.jdevice.which); break;
        // When a device is added, SDL's "which" is an index into its device list; in the other pad
        // events it is the instance id, which slotOf() looks up.
        case SDL_CONTROLLERDEVICEADDED: connect(event.cdevice.which); break;
        case SDL_CONTROLLERDEVICEREMOVED:
            if (const int slot = slotOf(event.cdevice.which); slot >= 0) disconnect(slot);
            break;
        case SDL_CONTROLLERBUTTONDOWN:
        case SDL_CONTROLLERBUTTONUP:
            if (const int slot = slotOf(event.cbutton.which); slot >= 0) {
                buttonChanged(slot, event.cbutton.button, event.cbutton.state == SDL_PRESSED);
            }
            break;
        case SDL_CONTROLLERAXISMOTION:
            if (const int slot = slotOf(event.caxis.which); slot >= 0) {
                // Only the axis number is used; axisMoved() asks the pad for the current values.
                axisMoved(slot, event.caxis.axis);
            }
            break;

        case SDL_MOUSEBUTTONDOWN:
            showPointer();
            // Other buttons bring up the pointer and do no more.
            if (event.button.button == SDL_BUTTON_LEFT) {
                mouseMoved(true, event.button.x, event.button.y);
            }
            break;
        case SDL_MOUSEMOTION:
            showPointer();
            mouseMoved(false, event.motion.x, event.motion.y);
            break;
        case SDL_MOUSEBUTTONUP:
            if (event.button.button != SDL_BUTTON_LEFT) break;
            mouseButton(false);
            // Does nothing when the press didn't become a finger.
            lift(0, true);
            break;

        case SDL_FINGERDOWN:
        case SDL_FINGERMOTION: {
            const SDL_TouchFingerEvent& finger = event.tfinger;
            // A laptop's touchpad moves the pointer; its fingers aren't on the picture.
            if (SDL_GetTouchDeviceType(finger.touchId) != SDL_TOUCH_DEVICE_DIRECT) break;
            int width = 0, height = 0;
            // SDL gives fingers as parts of the window from 0 to 1, but moveTo() wants window
            // units as for the mouse: 0.25 in a window 1280 wide is 320.
            SDL_GetWindowSize(SDL_GL_GetCurrentWindow(), &width, &height);
            moveTo(finger.fingerId, false, event.type == SDL_FINGERDOWN, finger.x * width,
                   finger.y * height);
            break;
        }
        case SDL_FINGERUP: lift(event.tfinger.fingerId, false); break;

        case SDL_KEYDOWN:
        // A held key sends further downs, and these are passed on too.
        case SDL_KEYUP: keyChanged(event.key.keysym.sym, event.type == SDL_KEYDOWN); break;
        case SDL_TEXTINPUT: textTyped(event.text.text); break;
    }
}

void devices::pump() {
    // Counts down before the events are taken, so that mouse movement in this call still gets its
    // full time.
    hidePointer();
    for (SDL_Event event; SDL_PollEvent(&event);) take(event);
}
