/*
 * Turns touches into verbs. binding::readTouches() calls readFingers(), which gives a finger to a
 * stick or the d-pad through claim(), or else to the buttons through touchButtons(); pressVerbs()
 * then feeds the verbs of whatever is held. Places and sizes come from layOut(), which has to run
 * before touches are measured and again when the size setting changes. A claim is kept twice, in
 * touchClaim by finger and in the control's dev, and both must change together.
 */
#include "input/touch_pad.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "devtools/devtools_gate.h"
#include "engine/binding.h"
#include "engine/devices.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "engine/world.h"
#include "input/glyphs.h"
#include "input/players.h"
#include "input/tap_areas.h"
#include "input/verbs.h"
#include "match/running_gate.h"
#include "shell/session.h"
#include "shell/settings.h"

using devices::touch;
using devices::touchPoints;
using namespace PadIcon;

constexpr double canvasW = GUIWidth, canvasH = GUIHeight;

// ---- The controls ----

namespace {

enum Anchor { bottomLeft, bottomRight, topCentre };

constexpr int neutral = rgb(220, 226, 236), green = rgb(54, 194, 90), red = rgb(232, 69, 60),
              blue = rgb(59, 123, 240), yellow = rgb(245, 197, 49);

// Measures at size 100 %, from the corner of the canvas. A thumb on a five-inch screen covers some
// 70 units.
struct Row {
    // Row i describes controls[i]: onCreate() builds them in this order, and layOut() and
    // pressVerbs() look the row up by the same index. The name is also the key in the saved
    // layout, so a renamed row loses its saved place.
    const char* name;
    TouchKind kind;
    Anchor anchor;
    // The offset runs from the anchor to the control's centre: inwards from the bottom corners,
    // and for topCentre sideways from the middle and down from the top.
    double ox, oy, halfWidth, halfHeight;
    Verb verb;  // of sticks and d-pad: up, which down, left and right follow
    int icon;
    int colour = neutral;
};

}  // namespace

// clang-format off
static constexpr Row rows[] = {
    {"stickL", TouchKind::stick, bottomLeft,  112, 120, 52, 52, Verb::up,          leftStickClick},
    {"dpad",   TouchKind::dpad,  bottomLeft,  246,  66, 40, 40, Verb::updpad,      -1},
    {"l3",     TouchKind::round, bottomLeft,   36, 200, 14, 14, Verb::analogLPush, leftStickClick},
    {"lb",     TouchKind::pill,  bottomLeft,  104, 226, 40, 14, Verb::buttonL1,    leftShoulder},
    {"lt",     TouchKind::pill,  bottomLeft,  104, 262, 34, 16, Verb::buttonL2,    leftTrigger},
    {"a",      TouchKind::round, bottomRight, 108,  80, 22, 22, Verb::accept,      south, green},
    {"b",      TouchKind::round, bottomRight,  62, 124, 22, 22, Verb::cancel,      east, red},
    {"x",      TouchKind::round, bottomRight, 154, 124, 22, 22, Verb::action,      west, blue},
    {"y",      TouchKind::round, bottomRight, 108, 168, 22, 22, Verb::special,     north, yellow},
    {"stickR", TouchKind::stick, bottomRight, 246,  66, 42, 42, Verb::aim_up,      rightStickClick},
    {"r3",     TouchKind::round, bottomRight,  36, 200, 14, 14, Verb::analogRPush, rightStickClick},
    {"rb",     TouchKind::pill,  bottomRight, 104, 226, 40, 14, Verb::buttonR1,    rightShoulder},
    {"rt",     TouchKind::pill,  bottomRight, 104, 262, 34, 16, Verb::buttonR2,    rightTrigger},
    {"back",   TouchKind::pill,  topCentre,   -30,  24, 20, 12, Verb::cancel,      -2},
    {"start",  TouchKind::pill,  topCentre,    30,  24, 20, 12, Verb::start,       -3},
};
// clang-format on

static const Placeable<oTouchControls> placeable;

void oTouchControls::onCreate() {
    persistent = true;
    // The array has no initial value of its own, and 0 would mean that the finger holds the first
    // control.
    touchClaim.fill(-1);
    for (const Row& row : rows) {
        TouchDef& control = controls.emplace_back();
        control.name = row.name;
        control.kind = row.kind;
        control.icon = row.icon;
        control.col = row.colour;
    }
    layOut();
}

// An unknown name gives the first control, so controls must not be empty.
TouchDef& oTouchControls::control(std::string_view name) {
    const auto found = std::find_if(controls.begin(), controls.end(),
                                    [&](const TouchDef& control) { return control.name == name; });
    return found == controls.end() ? controls.front() : *found;
}

// ---- Where they stand ----

static std::pair<double, double> placeOf(const Row& row, double size) {
    // The largest d-pad would reach under the right stick, which takes the finger from its arrow.
    constexpr double clearOfStick = 310;
    // Offsets grow with the size, so the controls spread out from their corner instead of running
    // into each other.
    const double x = row.ox * size, y = row.oy * size;
    switch (row.anchor) {
        // At size 1.3 the d-pad's 246 would become 319.8 and is held at 310.
        case bottomLeft: return {std::min(x, clearOfStick), canvasH - y};
        case bottomRight: return {canvasW - x, canvasH - y};
        case topCentre: return {canvasW / 2 + x, y};
    }
    return {};
}

void oTouchControls::layOut() {
    const double size = settings.touchSize / 100.0;
    // The editor shows its working copy; otherwise the saved layout counts.
    const TouchLayout& places = editing ? editLayout : settings.touchLayout;
    for (std::size_t i = 0; i < controls.size(); ++i) {
        TouchDef& control = controls[i];
        const Row& row = rows[i];
        const bool top = row.anchor == topCentre;  // these two must leave the middle free
        // The cap concerns only how far the two stand from the edge and the middle, at most 36 to
        // each side. Their own size still follows the full setting below.
        const auto [x, y] = placeOf(row, top ? std::min(size, 1.2) : size);
        control.cx = x;
        control.cy = y;
        double factor = size;
        if (const auto place = places.find(control.name); place != places.end()) {
            control.cx = place->second.nx * canvasW;
            control.cy = place->second.ny * canvasH;
            // The player's factor multiplies the size of all: at 120 % with a factor of 1.5, a
            // half width of 22 becomes 39.6.
            factor *= place->second.s;
        }
        control.hw = row.halfWidth * factor;
        control.hh = row.halfHeight * factor;
        control.r = std::max(control.hw, control.hh);
        constexpr double margin = 1.02;
        // Comes after the sizes, since it needs them. A control that was stored near the edge and
        // has grown since is pushed back inside, with 2 % of its half size to spare.
        control.cx = num::clamp(control.cx, control.hw * margin, canvasW - control.hw * margin);
        control.cy = num::clamp(control.cy, control.hh * margin, canvasH - control.hh * margin);
        // While a finger holds a stick, its drawn place is left alone.
        if (control.dev < 0) {
            control.baseX = control.cx;
            control.baseY = control.cy;
        }
    }
    const TouchDef& stick = control("stickL");
    plates[0] = {stick.cx, stick.cy, 80 * size};
    plates[1] = {0, 0, 86 * size};
    // A quarter of each centre adds up to the middle of the four, so the disc follows when the
    // player moves the buttons.
    for (const char* face : {"a", "b", "x", "y"}) {
        plates[1].x += control(face).cx / 4;
        plates[1].y += control(face).cy / 4;
    }
    // Only a changed size is noticed by this. Whoever changes the places has to call layOut()
    // itself, as the editor does.
    layoutSize = settings.touchSize;
}

// ---- Fingers ----

void TouchDef::release() {
    held = false;
    // Frees the control for claim(). The matching entry in touchClaim is left to the caller.
    dev = -1;
    ax = ay = 0;
    dirs = {};
}

void oTouchControls::releaseAll() {
    for (TouchDef& control : controls) control.release();
    touchClaim.fill(-1);
}

// All but the pill count as circles of radius r, the d-pad too. A pill is a line with round ends
// of radius hh: with half sizes 40 and 14, a point 50 to the right of the centre has beyond = 24
// and lies 10 outside, while the centre itself gives -14.
double TouchDef::distance(double x, double y) const {
    if (kind != TouchKind::pill) return std::hypot(x - cx, y - cy) - r;
    const double beyond = std::abs(x - cx) - hw + hh, above = std::abs(y - cy);
    return std::hypot(std::max(beyond, 0.0), std::max(above, 0.0)) +
           std::min(std::max(beyond, above), 0.0) - hh;
}

static bool isButton(const TouchDef& control) {
    return control.kind == TouchKind::round || control.kind == TouchKind::pill;
}

// A finger that comes down near a stick or the d-pad holds it until it is lifted.
void oTouchControls::claim(int point) {
    const auto [down, began, x, y] = touch(point);
    int nearest = -1;
    double shortest = 0;
    for (int i = 0; i < int(controls.size()); ++i) {
        const TouchDef& control = controls[i];
        // One finger per stick; a second one nearby is left to the buttons.
        if (isButton(control) || control.dev >= 0) continue;
        const double distance = std::hypot(x - control.cx, y - control.cy);
        // Measured from the centre. A stick of radius 52 catches fingers up to 80.6 away, a d-pad
        // of radius 40 up to 50.
        const double reach = control.r * (control.kind == TouchKind::stick ? 1.55 : 1.25);
        if (num::gt(distance, reach) || (nearest >= 0 && !num::lt(distance, shortest))) continue;
        nearest = i;
        shortest = distance;
    }
    if (nearest < 0) return;
    TouchDef& control = controls[nearest];
    const bool onButton = std::any_of(controls.begin(), controls.end(), [&](const TouchDef& other) {
        return isButton(other) && num::le(other.distance(x, y), 0);
    });
    // In the ring outside the control itself, a button under the finger goes first. Within its
    // radius the stick or d-pad wins, even if a button overlaps it.
    if (num::gt(shortest, control.r) && onButton) return;

    control.dev = point;
    touchClaim[point] = nearest;
    // A thumb that lands beside the middle moves the middle towards itself.
    const double slack = 0.35 * control.r;
    // Leaves the finger no more than slack from the new middle. With radius 52 slack is 18.2, so a
    // thumb 36.4 away gets a share of 0.5. That start gives a push of at most 0.21 / 0.58, about
    // 0.36, which is below the limit of 0.38 in feedStick(), so landing alone presses no
    // direction.
    const double share = num::gt(shortest, slack) ? (shortest - slack) / shortest : 0;
    control.ox0 = num::lerp(control.cx, x, share);
    control.oy0 = num::lerp(control.cy, y, share);
}

static void pushStick(TouchDef& stick, double x, double y) {
    double dx = x - stick.ox0, dy = y - stick.oy0;
    double length = std::hypot(dx, dy);
    // Nothing happens within dead, and the push is full at 72 % of the radius, before the thumb
    // reaches the rim.
    const double full = 0.72 * stick.r, dead = 0.14 * stick.r;
    // Past the rim the thumb drags the stick along, so that the way back acts at once.
    if (const double longest = 1.6 * full; num::gt(length, longest)) {
        // Moves the middle after the thumb until it is just longest away. With radius 52 that is
        // about 59.9, while the push is already full at 37.4.
        stick.ox0 = x - dx * longest / length;
        stick.oy0 = y - dy * longest / length;
        dx *= longest / length;
        dy *= longest / length;
        length = longest;
    }
    const double push = num::clamp((length - dead) / (full - dead), 0, 1);
    // A thumb exactly on the middle has no direction, and the division must not happen.
    stick.ax = length > 0 ? dx / length * push : 0;
    stick.ay = length > 0 ? dy / length * push : 0;
}

static void pushDpad(TouchDef& dpad, double x, double y) {
    dpad.dirs = {};
    const double dx = x - dpad.cx, dy = y - dpad.cy;
    // Close to the middle the angle means little, so a thumb within a fifth of the radius presses
    // nothing.
    if (!num::gt(std::hypot(dx, dy), 0.2 * dpad.r)) return;
    // y grows downwards on the canvas; turned round, 90 degrees is up.
    const double angle = std::atan2(-dy, dx) * 180 / std::numbers::pi;
    // Adding 22.5 centres each eighth on its direction, with 0 for right and 2 for up. Adding 8
    // keeps the number from going below 0: -90 degrees gives -2, which becomes 6, down.
    const int octant = int(std::floor((angle + 22.5) / 45) + 8) % 8;
    // Each direction covers three eighths, so the diagonals press two: 45 degrees is octant 1,
    // right and up.
    dpad.dirs = {octant == 7 || octant <= 1, octant >= 1 && octant <= 3, octant >= 3 && octant <= 5,
                 octant >= 5 && octant <= 7};
}

// Any other finger slides freely from button to button, and may hold several.
void oTouchControls::touchButtons(int point) {
    const auto [down, began, x, y] = touch(point);
    TouchDef* nearest = nullptr;
    double shortest = 0;
    bool hit = false;
    const auto hold = [began = began](TouchDef& control) {
        // Stays true only if every finger on the control has just come down. A new finger on a
        // button that another already holds doesn't make it fresh, and an older finger that slides
        // onto it takes the freshness away.
        control.fresh = began && (control.fresh || !control.held);
        control.held = true;
    };
    for (TouchDef& control : controls) {
        if (!isButton(control)) continue;
        const double distance = control.distance(x, y);
        const double margin =
            control.kind == TouchKind::pill ? std::max(5.0, 0.45 * control.hh) : 0.42 * control.r;
        // Each button within its margin is held, which lets one finger press two neighbours. A
        // round one of radius 22 reaches 9.24 past its edge.
        if (num::le(distance, margin)) {
            hold(control);
            hit = true;
        } else if (num::lt(distance, 2.2 * margin) && (!nearest || num::lt(distance, shortest))) {
            nearest = &control;
            shortest = distance;
        }
    }
    // A near miss counts only if nothing was hit, and then for the nearest button alone, up to 2.2
    // times its margin.
    if (!hit && nearest) hold(*nearest);
    taken[point] = hit || nearest;
}

void oTouchControls::readFingers(int player) {
    // Held and fresh are worked out anew on each call; only the claims on sticks and d-pad last
    // from one call to the next.
    for (TouchDef& control : controls) control.held = control.fresh = false;
    taken = {};
    // Nothing is pressed while the editor is open; touchPadHolds() then answers by editing, not by
    // taken.
    if (editing) return releaseAll();
    if (layoutSize != settings.touchSize) layOut();

    for (int point = 0; point < touchPoints; ++point) {
        // A reference, so that what claim() writes into touchClaim is seen further down.
        int& claimed = touchClaim[point];
        const auto [down, began, x, y] = touch(point);
        // A touch that began under a number still in use is a new finger, so the old claim ends
        // first. Then claim() may give it the same control again.
        if (claimed >= 0 && (!down || began)) {
            controls[claimed].release();
            claimed = -1;
        }
        if (!down) continue;
        if (began) claim(point);
        if (claimed < 0) {
            touchButtons(point);
            continue;
        }
        TouchDef& control = controls[claimed];
        control.held = taken[point] = true;
        control.fresh = began;
        control.kind == TouchKind::stick ? pushStick(control, x, y) : pushDpad(control, x, y);
    }
    // Once let go, "back" decides anew at its next press.
    if (!control("back").held) backLatch = -1;
    // Without a player the fingers are still followed, but their verbs are not fed.
    if (player >= 0) pressVerbs(player);
    if (backHoldFrames > 0) {  // who plays with a gamepad has this key too
        --backHoldFrames;
        binding::feed(std::max(player, 0), int(backHoldPause ? Verb::pause : Verb::cancel), {});
    }
}

// ---- What they press ----

static Verb next(Verb up, int steps) { return Verb(int(up) + steps); }

static void feedStick(int player, Verb up, const TouchDef& stick) {
    const auto push = [](double value) {
        constexpr double limit = 0.38;
        // Each axis has its own threshold, so a slightly slanted push stays straight. What is left
        // is stretched to the full range: 0.69 gives 0.5, and 1 stays 1.
        return num::clamp((std::abs(value) - limit) / (1 - limit), 0, 1);
    };
    const auto feed = [&](Verb verb, double value) {
        if (value > 0) binding::feed(player, int(verb), {value, value, true});
    };
    // Negative is up and left, as on the canvas, so the steps are 0 or 1 for y and 2 or 3 for x.
    feed(next(up, stick.ay < 0 ? 0 : 1), push(stick.ay));
    feed(next(up, stick.ax < 0 ? 2 : 3), push(stick.ax));
}

void oTouchControls::pressVerbs(int player) {
    const auto press = [&](Verb verb, bool fresh = false) {
        binding::feed(player, int(verb), {.pressed = fresh});
    };
    for (std::size_t i = 0; i < controls.size(); ++i) {
        const TouchDef& control = controls[i];
        const Verb verb = rows[i].verb;
        if (!control.held) continue;
        if (control.kind == TouchKind::stick) {
            feedStick(player, verb, control);
        } else if (control.kind == TouchKind::dpad) {
            // The order of dirs differs from that of the verbs; each entry is the number of steps
            // from updpad.
            constexpr int order[] = {3, 0, 2, 1};  // right, up, left, down
            for (int k = 0; k < 4; ++k) {
                if (control.dirs[k]) press(next(verb, order[k]), control.fresh);
            }
        } else if (control.name == "back") {
            // It opens the pause menu, and must not close it again before the finger is lifted.
            if (backLatch < 0) backLatch = TouchInMatch();
            press(backLatch ? Verb::pause : Verb::cancel, control.fresh);
        } else {
            press(verb, control.fresh);
            // Start also counts as pause, as both verbs have the same input on a real pad.
            if (verb == Verb::start) press(Verb::pause, control.fresh);
        }
    }
}

void binding::readTouches(int player) {
    if (const auto controls = first<oTouchControls>()) controls->readFingers(player);
    pressTapButtons(player);
}

// ---- Each frame ----

void oTouchControls::onBeginUpdate() {
    if (layoutSize != settings.touchSize) layOut();
    if (inputs.inputPadOwner[0] < 0 && !binding::usesTouch(0)) binding::useTouch(0);
    // The system's back key, which the editor keeps for itself.
    if (!editing && devices::keyPressed(devices::key::backspace) && !consoleIsOpen()) {
        // One press of the key is fed for three calls of readFingers(). What it means is settled
        // now, since pausing would change the answer.
        backHoldFrames = 3;
        backHoldPause = TouchInMatch();
    }
}

void oTouchControls::onUpdate() {
    // Before animate(), so that this frame already uses the place to which a control was dragged.
    if (editing) edit();
    animate();
}

bool touchPadHolds(int point) {
    const auto controls = first<oTouchControls>();
    return controls && (controls->editing || controls->taken[point]);
}

bool touchPadIsSeen() {
    const Ref<oTouchControls> pad = first<oTouchControls>();
    // At opacity 0 the controls still work, but count as not seen.
    return pad && pad->visible && settings.touchOpacity > 0;
}

void touchPadStepsBack() {
    const Ref<oTouchControls> pad = first<oTouchControls>();
    if (!pad) return;
    pad->stepsBack = true;
    if (pad->visible) pad->paint();
}

void touchPadStepsForward() {
    if (const auto pad = first<oTouchControls>()) pad->stepsBack = false;
}

bool TouchInMatch() { return matchRuns() && !session.paused; }

void oTouchControls::fields(Fields& f) {
    f("controls", controls);
    f("editing", editing);
    f("backLatch", backLatch);
    f("visibleT", visibleT);
    f("editLayout", editLayout);
    f("editSel", editSel);
    f("editDrag", editDrag);
}

void TouchDef::fields(Fields& f) {
    f("name", name);
    f("kind", kind);
    f("icon", icon);
    f("col", col);
    f("cx", cx);
    f("cy", cy);
    f("hw", hw);
    f("hh", hh);
    f("r", r);
    f("held", held);
    f("wasHeld", wasHeld);
    f("fresh", fresh);
    f("dev", dev);
    f("ox0", ox0);
    f("oy0", oy0);
    f("ax", ax);
    f("ay", ay);
    f("dirs", dirs);
    f("scale", scale);
    f("scaleVel", scaleVel);
    f("flash", flash);
    f("ripple", ripple);
    f("press", press);
    f("appear", appear);
    f("baseX", baseX);
    f("baseY", baseY);
    f("knobX", knobX);
    f("knobY", knobY);
    f("dirFlash", dirFlash);
}
