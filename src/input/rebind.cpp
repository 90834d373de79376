/*
 * Lets a player bind the actions of the Custom scheme by holding buttons. CustomBindReset comes
 * first in a frame, then CustomBindTick, which hands the frame to the list of actions or, once one
 * was selected, to the window that captures the hold. What has to last between frames is in the
 * CustomBindState. Captures wait in customBindPending until the action has all its steps, and go
 * to CustomControlsSet together. Drawing reads the same state and leaves it as it is.
 */
#include "input/rebind.h"

#include <algorithm>

#include "data/pictures/interface.h"
#include "data/sounds/interface.h"
#include "devtools/devtools_gate.h"
#include "engine/devices.h"
#include "engine/fields.h"
#include "input/diagram.h"
#include "input/glyphs.h"
#include "input/key_state.h"
#include "input/touch_pad.h"
#include "shell/session.h"
#include "shell/settings.h"
#include "shell/sfx.h"
#include "text/draw_text.h"

constexpr int holdFrames = second * 3 / 2;

void CustomBindState::fields(Fields& f) {
    f("customBindRow", customBindRow);
    f("customBindScanning", customBindScanning);
    f("customBindConsumed", customBindConsumed);
    f("customBindHoldVerbs", customBindHoldVerbs);
    f("customBindHoldFrames", customBindHoldFrames);
    f("customBindIgnore", customBindIgnore);
    f("customBindWasCancel", customBindWasCancel);
    f("customBindStep", customBindStep);
    f("customBindPending", customBindPending);
    f("customBindNavDir", customBindNavDir);
    f("customBindNavTimer", customBindNavTimer);
}

// ---- The list ----

void CustomBindReset(CustomBindState& state, bool active) {
    state.customBindConsumed = false;
    if (active) {
        // Row -1 becomes 0, so that a list on show has an action to stand on.
        state.customBindRow = std::max(state.customBindRow, 0);
        return;
    }
    // The direction and its timer outlive the reset: a key still held when the list comes back
    // goes on with its old repeat and doesn't count as a new press.
    const int direction = state.customBindNavDir, timer = state.customBindNavTimer;
    state = {};
    state.customBindNavDir = direction;
    state.customBindNavTimer = timer;
}

static bool isHeld(const std::string& verb, int player) { return held(*verbNamed(verb), player); }

// In the order of the bindable verbs, not of the presses; noteHeld gets the order of presses by
// appending what is new.
static Binding heldVerbs(int player) {
    Binding verbs;
    for (const std::string verb : CustomControlsBindableVerbs()) {
        if (isHeld(verb, player)) verbs.push_back(verb);
    }
    return verbs;
}

static void openWindow(CustomBindState& state, int inputPlayer) {
    state.customBindScanning = true;
    state.customBindHoldVerbs.clear();
    state.customBindHoldFrames = 0;
    state.customBindWasCancel = false;
    state.customBindStep = 0;
    state.customBindPending.clear();
    // The button that opened the window may still be down, and would start to fill the bar.
    state.customBindIgnore = heldVerbs(inputPlayer);
    playUi(scroll2);
}

static void tickWindow(CustomBindState& state, int diagramPlayer, int inputPlayer);

static bool tickList(CustomBindState& state, const KeyState& keys, int direction, int inputPlayer) {
    int& timer = state.customBindNavTimer;
    if (direction != state.customBindNavDir) timer = 0;
    state.customBindNavDir = direction;
    if (direction != 0) {
        // At once, then after a while quickly.
        ++timer;
        // While a direction is held, steps fall on frames 1, 24, 28, 32 and so on. Adding rows
        // before the remainder lets a step up from row 0 reach the last row; the list must not be
        // empty.
        if (timer == 1 || (timer > 20 && (timer - 20) % 4 == 0)) {
            const int rows = int(CustomControlsActionsVisible().size());
            state.customBindRow = (state.customBindRow + direction + rows) % rows;
            playUi(scroll2);
        }
        // The frames between two steps are claimed too, or the menu would get them. Select isn't
        // read while a direction is held.
        return true;
    }
    timer = 0;
    if (state.customBindRow < 0 || !keys.keySelect) return false;
    openWindow(state, inputPlayer);
    return true;
}

bool CustomBindTick(CustomBindState& state, const KeyState& keys, int diagramPlayer, int direction,
                    int inputPlayer) {
    if (state.customBindScanning) {
        tickWindow(state, diagramPlayer, inputPlayer);
        // Claimed even in the frame that closes the window, so that the same press doesn't also
        // leave the menu.
        state.customBindConsumed = true;
    } else {
        state.customBindConsumed = tickList(state, keys, direction, inputPlayer);
    }
    return state.customBindConsumed;
}

std::optional<Action> CustomBindAction(const CustomBindState& state) {
    if (state.customBindRow < 0) return {};
    // The first step stands for the whole row, also where the row binds two.
    return CustomControlsActionsVisible()[state.customBindRow].steps[0];
}

// ---- The window ----

// After a chord for the first step, its modifier goes for the second one too.
static std::string lockedModifier(const CustomBindState& state) {
    if (state.customBindPending.empty() || state.customBindPending.front().size() < 2) return "";
    return state.customBindPending.front().front();
}

// What would be bound if the player held on; empty: nothing.
static Binding candidate(const CustomBindState& state) {
    Binding verbs = state.customBindHoldVerbs;
    if (state.customBindPending.empty()) return verbs;
    // After a chord M+A, holding B, or M and B, gives M+B, while M alone gives nothing. After a
    // single button exactly one is accepted, and two give nothing.
    const std::string modifier = lockedModifier(state);
    std::erase(verbs, modifier);
    if (verbs.size() != 1) return {};
    if (!modifier.empty()) verbs.insert(verbs.begin(), modifier);
    return verbs;
}

// The row stays, so the list goes on where it was. customBindIgnore may stay too, as openWindow
// fills it anew.
static void closeWindow(CustomBindState& state) {
    state.customBindScanning = false;
    state.customBindStep = 0;
    state.customBindPending.clear();
    state.customBindHoldVerbs.clear();
    state.customBindHoldFrames = 0;
    state.customBindWasCancel = false;
}

static void noteHeld(CustomBindState& state, int player) {
    const auto letGo = [&](const std::string& verb) { return !isHeld(verb, player); };
    Binding& hold = state.customBindHoldVerbs;
    // A verb that was let go is no longer ignored, so its next press counts.
    std::erase_if(state.customBindIgnore, letGo);
    bool changed = std::erase_if(hold, letGo) > 0;
    for (const std::string& verb : heldVerbs(player)) {
        if (std::ranges::count(state.customBindIgnore, verb) || std::ranges::count(hold, verb)) {
            continue;
        }
        hold.push_back(verb);
        changed = true;
    }
    // A press or a release starts the bar again: what gets bound was held unchanged for the full
    // time.
    if (changed) state.customBindHoldFrames = 0;
}

// Reads the buttons of inputPlayer but binds for diagramPlayer; the two may differ.
static void tickWindow(CustomBindState& state, int diagramPlayer, int inputPlayer) {
    if (devices::keyPressed(devices::key::escape) && !consoleIsOpen()) {
        closeWindow(state);
        return playUi(back);
    }
    noteHeld(state, inputPlayer);
    const Binding& hold = state.customBindHoldVerbs;
    // noteHeld set the count to 0 when the third button came, and it stays there until one is let
    // go.
    if (hold.size() > 2) return;
    if (hold.empty()) {
        if (!state.customBindWasCancel) return;
        closeWindow(state);  // a tap of cancel alone
        return playUi(back);
    }
    // Looked at above in the first frame with nothing held. Cancel let go early closes the window;
    // held to the end it is bound like another button.
    state.customBindWasCancel = hold == Binding{"cancel"};
    const Binding captured = candidate(state);
    if (captured.empty()) {
        state.customBindHoldFrames = 0;
        return;
    }
    if (++state.customBindHoldFrames < holdFrames) return;

    state.customBindPending.push_back(captured);
    state.customBindHoldVerbs.clear();
    // If cancel was just captured, the emptied hold would look like a tap of it and close the
    // window before the second step.
    state.customBindWasCancel = false;
    state.customBindHoldFrames = 0;
    ++state.customBindStep;
    playUi(scroll2);

    const auto steps = CustomControlsActionsVisible()[state.customBindRow].steps;
    if (state.customBindStep < int(steps.size())) {
        // What was just captured is still down, and would go on to fill the bar of the next step.
        state.customBindIgnore = heldVerbs(inputPlayer);
        return;
    }
    // Nothing is written before the last step is captured, so leaving halfway keeps the old
    // bindings. By now customBindPending has one entry for each step, in the same order.
    for (std::size_t i = 0; i < steps.size(); ++i) {
        CustomControlsSet(steps[i], state.customBindPending[i], diagramPlayer);
    }
    closeWindow(state);
}

void DrawCustomBindModal(const CustomBindState& state, int diagramPlayer) {
    if (!state.customBindScanning) return;
    touchPadStepsForward();  // what he wants to hold may be one of them
    const KeepPen kept;
    // Down the box, from its top: title at 14, prompt at 34, icons at 62, bar from 78 to 88, the
    // hint for cancel at 96.
    constexpr double width = 300, height = 122, inset = 3;
    constexpr double x = (GUIWidth - width) / 2, y = (GUIHeight - height) / 2,
                     middle = x + width / 2;
    constexpr int amber = rgb(249, 213, 0);
    const auto fillArea = [](double x, double y, double width, double height, int colour,
                             double alpha) {
        pen.colour = colour;
        pen.alpha = alpha;
        draw::fill(rectangle(x, y, width, height));
        pen.alpha = 1;
    };

    fillArea(0, 0, GUIWidth, GUIHeight, black, 0.6);
    draw::stretched(sBoxNew1, 0, x, y, width, height);
    draw::stretched(sBoxNewTitleBlueLight, 0, x + inset, y + inset, width - 2 * inset,
                    height - 2 * inset);

    // customBindStep is a valid index here, since the last capture closes the window in the same
    // tick that counts past the end.
    const auto steps = CustomControlsActionsVisible()[state.customBindRow].steps;
    const std::string modifier = lockedModifier(state);
    const char* prompt = state.customBindStep == 0 ? steps.size() > 1 ? "UI_Controls_HoldPromptPair"
                                                                      : "UI_Controls_HoldPrompt"
                         : modifier.empty()        ? "UI_Controls_HoldPromptNext"
                                                   : "UI_Controls_HoldPromptMod";
    LocSetFont(Font::caps);
    TextShadow(middle, y + 14, Align::centre, Align::top, amber, black,
               Loc(CustomActionLabel(steps[state.customBindStep])));
    Text(middle, y + 34, Align::centre, Align::top, white, Loc(prompt));
    pen.halign = Align::centre;
    draw::markup(middle, y + 96, Loc("UI_Controls_HoldCancel", diagramPlayer));

    Binding shown = state.customBindHoldVerbs;
    // A locked modifier stays on show even when nothing is held, or when the hold gives no
    // candidate.
    if (!modifier.empty()) {
        shown = candidate(state);
        if (shown.empty()) shown = {modifier};
    }
    if (shown.empty()) return;
    shown.resize(std::min<std::size_t>(shown.size(), 2));
    const Icons icons = iconsOf(shown);
    DrawControlDiagramIcons(icons, middle - ControlDiagramIconsWidth(icons) / 2, y + 62,
                            diagramPlayer);
    constexpr double barWidth = width - 48;
    // Both counts are whole numbers, so without the cast the bar would stay empty until the end.
    // Halfway through, 126 of its 252 units are amber.
    const double filled = std::min(1.0, state.customBindHoldFrames / double(holdFrames));
    fillArea(middle - barWidth / 2, y + 78, barWidth, 10, black, 0.5);
    fillArea(middle - barWidth / 2, y + 78, barWidth * filled, 10, amber, 1);
}
