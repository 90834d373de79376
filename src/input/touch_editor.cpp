// The layout editor of the on-screen gamepad.

#include <algorithm>
#include <cmath>
#include <numbers>

#include "data/pictures/interface.h"
#include "data/sounds/interface.h"
#include "devtools/devtools_gate.h"
#include "engine/binding.h"
#include "engine/clock.h"
#include "engine/devices.h"
#include "engine/num.h"
#include "engine/world.h"
#include "frontend/pause_gate.h"
#include "input/touch_pad.h"
#include "input/verbs.h"
#include "shell/session.h"
#include "shell/settings.h"
#include "shell/settings_file.h"
#include "text/draw_text.h"
#include "text/kit.h"

// Lets the player drag, resize and reset the controls in a working copy, editLayout, which
// EditEnd() either copies into the settings or abandons. While editing is true, layOut() places
// the controls from that copy, so a change to it is followed by layOut(). Each frame edit() hands
// new touches to editTouch(), which tries the toolbar first and then picks a control. A drag moves
// the control directly and reaches editLayout when the finger lifts. Opacity goes straight into
// the settings, so cancelling has to put the old value back.
constexpr double smallest = 0.6, largest = 1.8;

bool TouchEditing() {
    const auto controls = first<oTouchControls>();
    return controls && controls->editing;
}

void oTouchControls::EditBegin() {
    // A second call would replace the working copy with the saved layout and lose the edits so
    // far.
    if (editing) return;
    editing = true;
    editLayout = settings.touchLayout;
    editOpacity0 = settings.touchOpacity;
    editSel = editDrag = editDev = -1;
    editIgnoreFrames = 2;
    releaseAll();
    layOut();
}

void oTouchControls::EditEnd(bool save) {
    if (!editing) return;
    if (save) {
        settings.touchLayout = editLayout;
        saveSettings();
    } else {
        settings.touchOpacity = editOpacity0;
    }
    // Must be cleared before layOut(), which then reads the settings again. After a cancel this
    // brings the controls back to their saved places.
    editing = false;
    editSel = editDrag = editDev = -1;
    releaseAll();
    layOut();
    // The touch that closed it doesn't reach the options below.
    for (const int player : {0, 1}) binding::consume(player);
    // With editing now false, touchPadHolds() goes by taken, so every finger counts as held until
    // readFingers() next clears it.
    taken.fill(true);
}

// ---- The toolbar ----

namespace {

// Ids from 0 up are buttons. EditPress() ignores the negative ones, yet a touch on such a label
// still counts as the toolbar's and so keeps the selection.
enum Tool {
    smaller,
    larger,
    reset,
    cancel,
    save,
    fainter,
    clearer,
    opacityLabel = -1,
    opacity = -2
};

}  // namespace

std::vector<oTouchControls::ToolButton> oTouchControls::toolbar() const {
    constexpr double height = 32, gap = 8;
    std::vector<ToolButton> tools;
    const auto addRow = [&](double top,
                            std::initializer_list<std::tuple<int, double, std::string>> row) {
        // Starts one gap short, because the loop adds a gap for every tool. The upper row comes to
        // 344 for its tools plus four gaps of 8, so 376.
        double width = -gap;
        for (const auto& [id, wide, label] : row) width += wide + gap;
        double x = (GUIWidth - width) / 2;
        for (const auto& [id, wide, label] : row) {
            tools.push_back({{x, top, x + wide, top + height}, id, label});
            x += wide + gap;
        }
    };
    addRow(GUIHeight / 2.0 - 16, {{smaller, 40, "-"},
                                  {larger, 40, "+"},
                                  {reset, 88, Loc("UI_Touch_Reset")},
                                  {cancel, 88, Loc("UI_Touch_Cancel")},
                                  {save, 88, Loc("UI_Touch_Save")}});
    addRow(GUIHeight / 2.0 + 24, {{opacityLabel, 150, Loc("UI_Options_TouchOpacity")},
                                  {fainter, 40, "-"},
                                  {opacity, 64, std::to_string(settings.touchOpacity) + "%"},
                                  {clearer, 40, "+"}});
    return tools;
}

double oTouchControls::EditScaleOf(int control) const {
    const auto place = editLayout.find(controls[control].name);
    return place == editLayout.end() ? 1 : place->second.s;
}

// Keeps the centre as a part of the canvas. Storing a size fixes the centre too: from then on the
// control no longer follows its anchor when the size of all changes.
void oTouchControls::EditStore(int control, double x, double y, double size) {
    editLayout[controls[control].name] = {x / GUIWidth, y / GUIHeight,
                                          num::clamp(size, smallest, largest)};
}

void oTouchControls::EditPress(int id) {
    if (id < 0) return;
    sound::play(scroll2, {.gain = settings.UIGain});
    const int step = id == larger || id == clearer ? 1 : -1;
    switch (id) {
        case smaller:
        case larger:
            // Without a chosen control there is nothing to resize; drawEditor() shows both buttons
            // grey then.
            if (editSel < 0) return;
            EditStore(editSel, controls[editSel].cx, controls[editSel].cy,
                      EditScaleOf(editSel) + 0.1 * step);
            return layOut();
        case reset:
            // The mark must stay, or the layout would be dropped. With no control named in it,
            // layOut() falls back to the places in its table.
            editLayout = {{touchLayoutMark, {}}};
            editSel = -1;
            return layOut();
        case cancel:
        case save: return EditEnd(id == save);
        case fainter:
        case clearer: settings.touchOpacity = std::clamp(settings.touchOpacity + 10 * step, 0, 100);
    }
}

// ---- Each frame ----

// True when the toolbar took it.
bool oTouchControls::editTouch(int point) {
    const auto [down, began, x, y] = devices::touch(point);
    for (const ToolButton& tool : toolbar()) {
        const Rect& at = tool.place;
        // A touch exactly on the edge still belongs to the tool.
        if (x < at.left || x > at.right || y < at.top || y > at.bottom) continue;
        EditPress(tool.id);
        return true;
    }
    // A touch that finds no control therefore clears the selection.
    editSel = -1;
    double shortest = 0;
    for (int i = 0; i < int(controls.size()); ++i) {
        const double distance = controls[i].distance(x, y);
        // Reaches a little past the edge: 10 units for a button of radius 22, but 18.2 for a stick
        // of radius 52. Distances are negative inside, so where controls overlap, the one the
        // finger is deepest in wins.
        if (num::gt(distance, std::max(10.0, 0.35 * controls[i].r))) continue;
        if (editSel >= 0 && !num::lt(distance, shortest)) continue;
        editSel = i;
        shortest = distance;
    }
    // One drag at a time. A second finger can change the selection but doesn't take over the drag.
    if (editSel >= 0 && editDrag < 0) {
        TouchDef& control = controls[editSel];
        editDrag = editSel;
        editDev = point;
        // Keeps the control from jumping under the finger: grabbed at 90 with its centre at 100,
        // it stays 10 ahead, so a finger at 120 puts the centre at 130.
        editGrabX = control.cx - x;
        editGrabY = control.cy - y;
        control.scaleVel = -0.12;
    }
    return false;
}

void oTouchControls::edit() {
    // Real pads can only leave it. What lies behind, a paused bout for one, doesn't hear them.
    bool leaves = devices::keyPressed(devices::key::backspace) && !consoleIsOpen();
    const int pausedBy = pauseMenuOf();
    for (const int player : {0, 1}) {
        // Read before consume() takes the presses away. If one player opened the pause menu, the
        // other's cancel doesn't close the editor.
        leaves |= pressed(Verb::cancel, player) && (pausedBy < 0 || pausedBy == player);
        if (holdsAnything(player)) binding::consume(player);  // not the press that wakes a pad
    }
    // During these frames the pads are still consumed, but touches and any wish to leave are
    // dropped.
    if (editIgnoreFrames > 0) {
        --editIgnoreFrames;
        return;
    }
    for (int point = 0; point < 5; ++point) {
        if (devices::touch(point).began && editTouch(point)) break;
    }
    // The toolbar may just have closed the editor, and editDrag is then no longer valid.
    if (!editing) return;
    if (editDrag >= 0) {
        TouchDef& control = controls[editDrag];
        if (const auto [down, began, x, y] = devices::touch(editDev); down) {
            // Half the control's size is kept free on each side, so the whole of it stays on the
            // canvas.
            control.cx = num::clamp(x + editGrabX, control.hw, GUIWidth - control.hw);
            control.cy = num::clamp(y + editGrabY, control.hh, GUIHeight - control.hh);
            // layOut() doesn't run during the drag, so the drawn place has to be moved along here.
            control.baseX = control.cx;
            control.baseY = control.cy;
        } else {
            EditStore(editDrag, control.cx, control.cy, EditScaleOf(editDrag));
            editDrag = editDev = -1;
            layOut();
        }
    }
    // Leaving by key or pad discards the changes; saving takes the toolbar.
    if (leaves) EditEnd(false);
}

// ---- Drawing ----

constexpr double hintY = GUIHeight / 2.0 - 52;

// One for all tools. It lies under the controls, so that none is lost behind it.
void oTouchControls::drawEditorPanel() const {
    constexpr double border = 14;
    // Set before the hint is measured below, since its width depends on the font.
    LocSetFont(Font::caps);
    Rect all{GUIWidth / 2.0, hintY - 12, 0, 0};
    for (const ToolButton& tool : toolbar()) {
        all.left = std::min(all.left, tool.place.left - border);
        all.bottom = std::max(all.bottom, tool.place.bottom + border);
    }
    all.left =
        std::min(all.left, GUIWidth / 2.0 - textSize(Loc("UI_Touch_Hint")).width / 2 - border);
    // The lower tools end 56 below the middle and the border adds 14, so the panel grows from 70
    // to 80 and takes in the size written at 74.
    if (editSel >= 0) all.bottom += 10;  // for its size
    // Rows and hint are centred, so the left edge alone gives the width.
    const double width = GUIWidth - 2 * all.left;
    draw::stretched(sBoxNew1, 0, all.left, all.top, width, all.bottom - all.top);
    draw::stretched(sBoxNewTitleBlue, 0, all.left, all.top, width, 24);
}

void oTouchControls::drawEditor() const {
    const KeepPen kept;
    constexpr int accent = rgb(255, 154, 60), grey = rgb(128, 128, 128), pale = rgb(192, 192, 192);
    constexpr double middle = GUIWidth / 2.0;
    const auto text = [](double x, double y, int colour, std::string_view text) {
        TextShadow(x, y, Align::centre, Align::middle, colour, black, text);
    };
    if (editSel >= 0) {
        const TouchDef& chosen = controls[editSel];
        pen.colour = accent;
        // Pulses between 0.2 and 1, once in about 1.1 seconds.
        pen.alpha = 0.6 + 0.4 * std::sin(gameClock.milliseconds() / 180);
        if (chosen.kind == TouchKind::pill) {
            const double wide = chosen.hw + 5, high = chosen.hh + 5;
            draw::outline(rounded(chosen.cx - wide, chosen.cy - high, 2 * wide, 2 * high, high), 2);
        } else {
            draw::outline(circle(chosen.cx, chosen.cy, chosen.r + 6), 2);
        }
        pen.alpha = 1;
    }
    LocSetFont(Font::caps);
    text(middle, hintY, white, Loc("UI_Touch_Hint"));
    for (const auto& [place, id, label] : toolbar()) {
        const double wide = place.right - place.left, high = place.bottom - place.top;
        draw::stretched(sBoxNew1, 0, place.left, place.top, wide, high);
        const int colour = id == save                                       ? accent
                           : (id == smaller || id == larger) && editSel < 0 ? grey
                           : id < 0                                         ? pale
                                                                            : white;
        const double room = wide - 12;
        setFontToFit(label, room);
        // A label that is still too wide after the font was fitted scrolls inside its button.
        if (const Size size = textSize(label); size.width > room) {
            TextScrollFit(place.left + 6, place.top + (high - size.height) / 2, room, colour, label,
                          black);
        } else {
            text(place.left + wide / 2, place.top + high / 2, colour, label);
        }
    }
    // Fitting the labels may have left another font set.
    LocSetFont(Font::caps);
    if (editSel >= 0) {
        const int size = int(num::round(EditScaleOf(editSel) * 100));
        text(middle, GUIHeight / 2.0 + 74, pale, std::to_string(size) + "%");
    }
}
