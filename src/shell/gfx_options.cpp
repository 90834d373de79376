/*
 * Keeps the graphics and touch options in range and runs the panel that changes them. The table of
 * options drives nearly everything: a row's number is its index there, and its entry names the
 * setting, the step and the limits used for stepping, clamping, wording and filling the row. Rows
 * without a setting, the renderer and the touch layout, are handled by name. A change goes into
 * settings first, then through GfxClamp(), and then AppSurfaceApply() is called. Potato mode goes
 * through GfxPotatoSet() from both the select and the change path, since it swaps a whole group of
 * options.
 */
#include "shell/gfx_options.h"

#include <algorithm>
#include <array>

#include "engine/num.h"
#include "engine/screen.h"
#include "engine/world.h"
#include "input/touch_pad.h"
#include "shell/gfx.h"
#include "shell/presentation.h"
#include "shell/session.h"
#include "shell/settings.h"
#include "text/draw_text.h"
#include "text/kit.h"
#include "text/menu_pages.h"

// ---- The options ----

double GfxResMultiplier() { return std::clamp(settings.gfxResScale, 50, 100) / 100.0; }

bool GfxPotato() { return settings.gfxPotato > 0; }

void GfxPotatoSet(bool on) {
    // Without this, switching it on twice would overwrite the backup with the reduced values, and
    // the player's own would be lost.
    if (on == GfxPotato()) return;
    Settings& s = settings;
    const auto use = [&](const PotatoBackup& options) {
        s.gfxResScale = options.res;
        s.gfxAO = options.ao;
        s.gfxReflections = options.refl;
        s.gfxBloom = options.bloom;
        s.gfxFXAA = options.fxaa;
        s.gfxSharpen = options.sharp;
        s.gfxGrade = options.grade;
        s.grain = options.grain;
    };
    if (on) {
        // The backup must be taken before use() overwrites these settings. Both lists follow the
        // order of PotatoBackup's members.
        s.gfxPotatoBackup = {s.gfxResScale, s.gfxAO,      s.gfxReflections, s.gfxBloom,
                             s.gfxFXAA,     s.gfxSharpen, s.gfxGrade,       s.grain};
        // Resolution goes to 60 percent and the other seven options to off.
        use({60, 0, 0, 0, 0, 0, 0, false});
    } else {
        // If there is no backup, the reduced values stay and only the mode itself ends.
        if (s.gfxPotatoBackup) use(*s.gfxPotatoBackup);
        s.gfxPotatoBackup.reset();
    }
    s.gfxPotato = on;
    GfxClamp();
    AppSurfaceApply();
}

const std::string& GfxRendererString() {
    // The driver is asked at the first call only; later calls return the same string.
    static const std::string driver = screen::driver();
    return driver;
}

bool GfxOnVulkan() {
    std::string name = GfxRendererString();
    // The mask keeps letters beyond ASCII from reaching tolower as negative numbers, for which it
    // is undefined.
    for (char& letter : name) letter = char(std::tolower(letter & 255));
    // Both words have to be there, in either order and in any case.
    return name.find("angle") != name.npos && name.find("vulkan") != name.npos;
}

// ---- The panel's rows ----

namespace {

// The order must match the table of options below, which is indexed by these numbers.
enum Row {
    potato,
    renderer,
    resolution,
    ao,
    reflections,
    bloom,
    fxaa,
    sharpen,
    grade,
    touchOpacity,
    touchSize,
    touchLayout
};

// An empty value marks a row that has no number to step; its step and limits are then unused.
struct Option {
    const char* label;
    int Settings::*value = nullptr;
    int step = 0, lowest = 0, highest = 0;
};

}  // namespace

// clang-format off
static constexpr std::array<Option, GfxMenuCount> options = {{
    {"UI_Options_PotatoMode",       &Settings::gfxPotato,      1,  0,   1},
    {.label = "UI_Options_Renderer"},
    {"UI_Options_ResolutionScale",  &Settings::gfxResScale,    5, 50, 100},
    {"UI_Options_AmbientOcclusion", &Settings::gfxAO,          1,  0,   2},
    {"UI_Options_Reflections",      &Settings::gfxReflections, 1,  0,   1},
    {"UI_Options_Bloom",            &Settings::gfxBloom,       1,  0,   2},
    {"UI_Options_AntiAliasing",     &Settings::gfxFXAA,        1,  0,   1},
    {"UI_Options_Sharpen",          &Settings::gfxSharpen,     1,  0,   1},
    {"UI_Options_ColorGrading",     &Settings::gfxGrade,       1,  0,   1},
    {"UI_Options_TouchOpacity",     &Settings::touchOpacity,  10,  0, 100},
    {"UI_Options_TouchSize",        &Settings::touchSize,     10, 70, 150},
    {.label = "UI_Options_TouchLayout"},
}};
// clang-format on

void GfxClamp() {
    Settings& s = settings;
    // Values go to the nearest step first and then into the range: a resolution of 73 becomes 75,
    // and 40 becomes 50. Rows without a value are skipped, which also avoids a division by their
    // step of 0.
    for (const auto& [label, value, step, lowest, highest] : options) {
        if (value)
            s.*value = int(num::clamp(num::round(double(s.*value) / step) * step, lowest, highest));
    }
    // A layout made for an older gamepad would put the controls on top of each other.
    if (!s.touchLayout.contains(touchLayoutMark)) s.touchLayout = {{touchLayoutMark, {}}};
}

bool GfxMenuSelect(int row) {
    // While the touch controls are being edited, a press counts as handled but changes nothing
    // here.
    if (TouchEditing()) return true;
    if (row == potato) {
        GfxPotatoSet(!GfxPotato());
        return true;
    }
    if (row == renderer) {
        gfx.gfxRendererInfo = !gfx.gfxRendererInfo;
        return true;
    }
    const auto touchPad = first<oTouchControls>();
    // The layout row does something only while touch controls exist.
    if (row != touchLayout || !touchPad) return false;
    touchPad->EditBegin();
    return true;
}

void GfxMenuChange(int row, int right, int left) {
    if (TouchEditing()) return;
    // A key on any other row closes the renderer's details, even if it changes no value.
    if (row != renderer) gfx.gfxRendererInfo = false;
    const int direction = right - left;
    const Option& option = options[std::size_t(row)];
    // Left and right together cancel out.
    if (direction == 0 || !option.value) return;
    // Stepping the number directly would leave the other options as they were and make no backup.
    if (row == potato) return GfxPotatoSet(direction > 0);
    // This may leave the range for a moment: 100 + 5 is brought back to 100 by GfxClamp().
    settings.*option.value += direction * option.step;
    GfxClamp();
    AppSurfaceApply();
}

// ---- Its picture ----

// The arrows show which way the value can move.
static std::string valueText(int row) {
    const Option& option = options[std::size_t(row)];
    if (row == renderer) return GfxOnVulkan() ? "Vulkan (ANGLE)" : "OpenGL ES";
    if (row == touchLayout) return exists<oTouchControls>() ? Loc("UI_Touch_Edit") : "-";
    const int value = settings.*option.value;
    // The step tells the kinds of value apart: larger steps belong to percentages, steps of 1 to
    // switches and to levels from 0 to 2.
    if (option.step > 1) return std::to_string(value) + "%";
    if (value == 0) return Loc("UI_Options_Disabled") + " >";
    if (option.highest == 1) return "< " + Loc("UI_Options_Enabled");
    return value == 1 ? "< " + Loc("UI_Options_GfxLow") + " >" : "< " + Loc("UI_Options_GfxHigh");
}

double gfxRowFilled(int row) {
    const Option& option = options[std::size_t(row)];
    // The renderer's row is full on Vulkan and empty otherwise; the touch layout's is always
    // empty.
    if (!option.value) return row == renderer && GfxOnVulkan();
    // Measured from the lowest value, not from zero: a resolution of 75 between 50 and 100 fills
    // half the row.
    return double(settings.*option.value - option.lowest) / (option.highest - option.lowest);
}

static void drawRendererInfo() {
    constexpr double width = 540, height = 170;
    constexpr double left = (GUIWidth - width) / 2, top = (GUIHeight - height) / 2;
    pen.colour = black;
    // The whole screen is darkened first, so that the rows behind the box recede.
    pen.alpha = 0.75;
    draw::fill(rectangle(0, 0, GUIWidth, GUIHeight));
    pen.alpha = 1;
    drawPanel(area(left, top, width, height));
    pen.colour = white;
    pen.halign = Align::centre;
    pen.valign = Align::top;
    LocSetFont(Font::body);
    const draw::TextLook lines{.width = 510, .separation = 15};
    draw::text(GUIWidth / 2, top + 12, wrapText(Loc("UI_Renderer_Info"), 510), lines);
    pen.valign = Align::bottom;
    pen.alpha = 0.6;
    draw::text(GUIWidth / 2, top + height - 24, GfxRendererString(), lines);
    pen.alpha = 1;
}

void GfxMenuDraw(int selected) {
    std::vector<OptionRow> rows;
    for (int row = 0; row < GfxMenuCount; ++row)
        rows.push_back({Loc(options[std::size_t(row)].label), valueText(row), gfxRowFilled(row)});
    // This is meant for the touch layout, so that row has to stay the last.
    rows.back().besideThumb = true;
    drawOptionRows(Loc("UI_Pause_HeaderGraphics"), rows, selected);
    // Drawn after the rows, because it lies over them.
    if (selected == renderer && gfx.gfxRendererInfo) drawRendererInfo();
    // Font and alignment are set again for whatever is drawn next, as the details change them.
    LocSetFont(Font::caps);
    pen.halign = Align::left;
    pen.valign = Align::top;
}
