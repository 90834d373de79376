/*
 * Gathers device reports as they arrive and turns them into a picture that stays fixed for a
 * frame. The report functions write to the first group of tables, and beginFrame() carries them
 * over to the second, which pad(), touch(), mouse() and typed() read. Keys hold both sides in one
 * record. Contact notes a press until seen() takes it, so even a tap that ended before
 * beginFrame() reads as held and pressed for one frame.
 */
#include "engine/devices.h"

#include <algorithm>
#include <cmath>
#include <utility>

using namespace devices;

bool devices::quitAsked = false;
bool devices::mouseIsFinger = true;

// ---- What has been reported, between frames ----

namespace {

// One button, direction, finger or key. A press stays noted until a frame has seen it.
struct Contact {
    bool down = false;
    bool pressed = false;

    // Repeated reports of the same state add no press, and a release leaves a noted press in place
    // for the next frame.
    void change(bool now) {
        pressed |= now && !down;
        down = now;
    }
    // Taking the note also erases it, so a second call in the same frame would miss the press.
    bool seen() { return std::exchange(pressed, false); }
};

struct Input : Contact {
    // `value` is past the dead zone and `raw` as reported. `peak` is the highest value since the
    // input last took hold, kept for taps that are over before a frame reads them.
    double value = 0, raw = 0, peak = 0;

    // Lets go a little later than it takes hold, so that a finger at the limit doesn't flicker.
    void change(double now, double limit, double reported) {
        const bool before = down;
        // With a limit of 0.38 the input takes hold at 0.38 and lets go only below 0.285.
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
};

struct Finger : Contact {
    double x = 0, y = 0;

    // A finger that came and went between frames still counts as down for this one, at its last
    // place.
    Touch forFrame() {
        const bool began = seen();
        return {down || began, began, x, y};
    }
};

struct Key : Contact {
    int code = 0;
    bool held = false, justPressed = false;  // in this frame
};

}  // namespace

static std::array<PadReport, padSlots> reported;
static std::vector<PadChange> changes;
static std::array<Finger, touchPoints> fingers;
static Finger pointer;
static std::vector<Key> keys;
static std::string written;

// ---- What the frame sees ----

static std::array<Pad, padSlots> pads;
static std::array<Touch, touchPoints> touches;
static Touch mouseNow;
static std::string typedNow;

const Pad& devices::pad(int slot) {
    static const Pad none;
    return slot >= 0 && slot < padSlots && pads[slot].connected ? pads[slot] : none;
}

const Touch& devices::touch(int point) { return touches[point]; }
const Touch& devices::mouse() { return mouseNow; }
const std::string& devices::typed() { return typedNow; }

// The pointer is good only until `keys` grows, as that may move its elements.
static Key* find(int code) {
    const auto key =
        std::find_if(keys.begin(), keys.end(), [&](auto& k) { return k.code == code; });
    return key == keys.end() ? nullptr : &*key;
}
bool devices::keyHeld(int key) { return find(key) && find(key)->held; }
bool devices::keyPressed(int key) { return find(key) && find(key)->justPressed; }
void devices::consumeKey(int key) {
    if (find(key)) find(key)->justPressed = false;
}

std::vector<PadChange> devices::beginFrame() {
    // The nature holds strings and changes only when a pad is found or lost, so other frames
    // needn't copy it. A lost pad gets the default one back.
    for (const PadChange& change : changes) pads[change.pad].nature = reported[change.pad].nature;
    for (int slot = 0; slot < padSlots; ++slot) {
        PadReport& report = reported[slot];
        Pad& pad = pads[slot];
        pad.connected = report.connected;
        pad.leftStick = report.leftStick;
        pad.rightStick = report.rightStick;
        for (int i = 0; i < padInputs; ++i) {
            Input& input = report.inputs[i];
            // seen() has to come first, because the lines below ask whether this frame had a
            // press.
            pad.isPressed[i] = input.seen();
            pad.isHeld[i] = input.down || pad.isPressed[i];
            // A trigger that went to 0.6 and back to 0 between frames has a value of 0 by now. Its
            // peak lets the tap read as 0.6.
            pad.values[i] = pad.isPressed[i] && !input.down ? input.peak : input.value;
            // After such a tap the raw value is 0 too, so it is lifted to the peak and never lies
            // below the value.
            pad.raws[i] = std::max(input.raw, pad.values[i]);
        }
    }
    for (int i = 0; i < touchPoints; ++i) touches[i] = fingers[i].forFrame();
    mouseNow = pointer.forFrame();
    typedNow = std::exchange(written, {});
    for (Key& key : keys) {
        key.justPressed = key.seen();
        key.held = key.down || key.justPressed;
    }
    return std::exchange(changes, {});
}

// Drops only the notes of presses and the typed text. What is down stays down, and pads found or
// lost are still reported.
void devices::forgetPresses() {
    for (PadReport& pad : reported) {
        for (Input& input : pad.inputs) input.seen();
    }
    for (Finger& finger : fingers) finger.seen();
    pointer.seen();
    for (Key& key : keys) key.seen();
    written.clear();
}

// ---- Reports ----

void devices::padFound(int slot, const PadNature& nature) {
    if (isPhantom(nature)) return;
    // A pad on an occupied slot replaces the old one: the loss is listed before the find, and no
    // input of the old pad stays held.
    if (reported[slot].connected) padLost(slot);
    reported[slot].connected = true;
    reported[slot].nature = nature;
    changes.push_back({slot, true});
}

void devices::padLost(int slot) {
    if (!reported[slot].connected) return;
    // Clears the inputs as well, so nothing stays held on a slot whose pad can no longer report a
    // release.
    reported[slot] = {};
    changes.push_back({slot, false});
}

static Input& inputOf(int slot, PadInput input) { return reported[slot].inputs[int(input)]; }

void devices::padTrigger(int slot, PadInput trigger, double value) {
    constexpr double limit = 0.05;  // a trigger guards as soon as the finger moves it
    // The trigger takes hold at 0.05 and lets go below 0.0375. Reports for a slot without a pad
    // are dropped.
    if (reported[slot].connected) inputOf(slot, trigger).change(value, limit, value);
}

void devices::padButton(int slot, PadInput button, bool down) {
    // `down` becomes 1 or 0, which lies clearly on either side of the limit.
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
    // The dead zone is cut from the length and not from each axis, so the direction is kept. A
    // stick at 0.575 gives (0.575 - 0.2) / 0.75 = 0.5.
    const double push = std::clamp((length - dead) / (full - dead), 0.0, 1.0);
    // A stick exactly at the centre has no direction, and the check avoids dividing by zero.
    const double x = length > 0 ? place.x / length * push : 0;
    const double y = length > 0 ? place.y / length * push : 0;

    // A full push towards one of eight directions gives that one: 0.38 is the sine of 22.5 degrees.
    constexpr double limit = 0.38;
    const int first = int(left ? PadInput::leftUp : PadInput::rightUp);
    // The order is that of the enum: up, down, left, right. As y points down, up is the negative
    // one.
    const double towards[] = {-y, y, -x, x}, raw[] = {-place.y, place.y, -place.x, place.x};
    for (int i = 0; i < 4; ++i) {
        // Negative shares count as 0, so opposite directions are never pushed together. A full
        // push 45 degrees between two directions gives each 0.71, and both are held.
        pad.inputs[first + i].change(std::max(towards[i], 0.0), limit, std::max(raw[i], 0.0));
    }
}

void devices::touchAt(int point, double x, double y) {
    // Moves of a finger come through here too. They count as no new press, since the contact is
    // already down.
    fingers[point].change(true);
    fingers[point].x = x;
    fingers[point].y = y;
}

void devices::touchLifted(int point) { fingers[point].change(false); }

void devices::mouseAt(double x, double y) {
    pointer.x = x;
    pointer.y = y;
}

void devices::mouseButton(bool down) { pointer.change(down); }

void devices::textTyped(const std::string& text) { written += text; }

void devices::keyChanged(int code, bool down) {
    // Keys are added when first reported. The second find() is needed because adding one may have
    // moved the others.
    if (!find(code)) keys.emplace_back().code = code;
    find(code)->change(down);
}
