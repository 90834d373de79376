/*
 * Lays out the page for a control scheme and lends its rows and icons to other screens.
 * ControlDiagramRows gives a label with icons for each action, from a fixed table or, for Custom,
 * from the player's bindings; icons below zero are signs, the rest frames of the player's icon
 * sheet. Measuring and drawing share widthOf, so a column can be sized before it is drawn.
 * DrawControlDiagram paints from back to front: backdrop, title plate, device, grid, hints, title.
 * Its parts share the global pen and font, so their order matters; the backdrop's pan is the
 * caller's to keep.
 */
#include "input/diagram.h"

#include <algorithm>
#include <cmath>

#include "data/pictures/interface.h"
#include "data/pictures/menus.h"
#include "engine/draw.h"
#include "engine/num.h"
#include "input/glyphs.h"
#include "input/players.h"
#include "input/schemes.h"
#include "input/tap_areas.h"
#include "input/touch_pad.h"
#include "shell/session.h"
#include "text/draw_text.h"
#include "text/kit.h"

using namespace PadIcon;

// ---- Rows ----

// clang-format off
static constexpr DiagramRows classicRows = {{
    {"UI_Controls_Move",      {leftStick}},
    {"UI_Controls_Jab",       {west}},
    {"UI_Controls_Straight",  {north}},
    {"UI_Controls_HookL",     {south}},
    {"UI_Controls_HookR",     {east}},
    {"UI_Controls_UppercutL", {leftStickV, iconPlus, south}},
    {"UI_Controls_UppercutR", {leftStickV, iconPlus, east}},
    {"UI_Controls_Overhand",  {rightShoulder}},
    {"UI_Controls_Push",      {dpadRight}},
    {"UI_Controls_Clinch",    {dpadLeft}},
    {"UI_Controls_Block",     {rightTrigger}},
    {"UI_Controls_Duck",      {leftShoulder}},
    {"UI_Controls_Plant",     {leftTrigger}},
    {"UI_Controls_Probe",     {leftTrigger, iconPlus, leftShoulder}},
    {"UI_Controls_Slip",      {rightStickV}},
    {"UI_Controls_Dash",      {rightStickH}},
    {"UI_Controls_SideStep",  {dpadUp, iconOr, dpadDown}},
    {"UI_Controls_WipeBlood", {rightStickClick}},
    {"UI_Controls_Headbutt",  {leftTrigger, iconPlus, dpadUp}},
}};

// Same labels in the same order as classicRows: the grid places a row by its index, so each action
// keeps its place when the scheme changes.
static constexpr DiagramRows thuddersRows = {{
    {"UI_Controls_Move",      {leftStick}},
    {"UI_Controls_Jab",       {west}},
    {"UI_Controls_Straight",  {south}},
    {"UI_Controls_HookL",     {leftStickH, iconPlus, west}},
    {"UI_Controls_HookR",     {leftStickH, iconPlus, south}},
    {"UI_Controls_UppercutL", {leftStickV, iconPlus, west}},
    {"UI_Controls_UppercutR", {leftStickV, iconPlus, south}},
    {"UI_Controls_Overhand",  {rightShoulder}},
    {"UI_Controls_Push",      {north}},
    {"UI_Controls_Clinch",    {east}},
    {"UI_Controls_Block",     {leftTrigger}},
    {"UI_Controls_Duck",      {rightTrigger}},
    {"UI_Controls_Plant",     {leftShoulder}},
    {"UI_Controls_Probe",     {leftShoulder, iconPlus, rightTrigger}},
    {"UI_Controls_Slip",      {rightStickV}},
    {"UI_Controls_Dash",      {rightStickH}},
    {"UI_Controls_SideStep",  {leftShoulder, iconPlus, rightStickV}},
    {"UI_Controls_WipeBlood", {dpadLeft}},
    {"UI_Controls_Headbutt",  {dpadUp}},
}};
// clang-format on

Icons iconsOf(const Binding& binding) {
    // A plus goes in before each verb but the first, so a chord of two takes three places. Icons
    // holds seven and add doesn't check, which is just enough for two chords and the sign between
    // them.
    Icons icons;
    for (const std::string& verb : binding) {
        if (icons.count) icons.add(iconPlus);
        icons.add(IconPadIconForVerb(verbNamed(verb).value_or(Verb::uiConfirm)));
    }
    return icons;
}

// Both, or nothing when one isn't bound.
static Icons joined(const Binding& one, int sign, const Binding& other) {
    if (one.empty() || other.empty()) return {};
    Icons icons = iconsOf(one);
    icons.add(sign);
    // Two chords with the same modifier are shortened: shoulder + up or shoulder + down becomes
    // shoulder + up or down, five places instead of seven. Not after a plus, where both bindings
    // stay whole.
    const bool sameModifier =
        sign == iconOr && one.size() == 2 && other.size() == 2 && one.front() == other.front();
    icons.add(iconsOf(sameModifier ? Binding{other.back()} : other));
    return icons;
}

static DiagramRows customRows(int player) {
    // The return type is spelled out to keep this a reference; without it the lambda would copy
    // the binding.
    const auto bound = [&](Action action) -> const Binding& {
        return customBinding(action, player);
    };
    // Rows that the visible list doesn't name keep these classic icons, and their action stays
    // empty, so they can't be marked as selected.
    DiagramRows rows = classicRows;
    const auto listed = CustomControlsActionsVisible();
    for (DiagramRow& row : rows) {
        const std::string_view label = row.label;
        // Probe is put together from the bindings of plant and duck, and shows no icons when
        // either is unbound.
        if (label == "UI_Controls_Probe") {
            row.icons = joined(bound(Action::plant), iconPlus, bound(Action::duck));
        }
        // The projected label is compared with a string_view, so the text decides and not the
        // pointer.
        const auto found = std::ranges::find(listed, label, &CustomRow::label);
        if (found == listed.end()) continue;
        // There must be at least one step. The row's action is the first, so a side-step row is
        // marked when its first action is selected, not its second.
        const auto steps = found->steps;
        row.action = steps[0];
        row.icons = steps.size() == 1 ? iconsOf(bound(steps[0]))
                                      : joined(bound(steps[0]), iconOr, bound(steps[1]));
    }
    return rows;
}

DiagramRows ControlDiagramRows(int scheme, int player) {
    switch (scheme) {
        case Scheme::thudders: return thuddersRows;
        case Scheme::custom: return customRows(player);
        default: return classicRows;
    }
}

// Chords, unbound rows and unknown labels all give nothing. In the classic scheme the jab gives
// west, but the left uppercut, with its three icons, gives no value.
std::optional<int> ControlActionIcon(std::string_view label, int player) {
    for (const DiagramRow& row : ControlDiagramRows(controlScheme(player), player)) {
        if (row.label == label && row.icons.count == 1) return *row.icons.begin();
    }
    return {};
}

// ---- Icons ----

// The art of each frame stands in the middle of a larger cell.
static Size IconArtSize(int icon) {
    // Indexed by PadIcon number, so a new icon needs its size at the same position here. Numbers
    // outside the table count as 32 by 32.
    static constexpr Size sizes[] = {
        {16, 17}, {16, 17}, {16, 17}, {16, 17},                      // face buttons
        {24, 24}, {24, 24}, {24, 24}, {24, 24}, {24, 24},            // d-pad
        {26, 13}, {26, 13}, {17, 19}, {17, 19},                      // shoulders, triggers
        {30, 31}, {18, 31}, {30, 20}, {24, 20}, {24, 20}, {18, 20},  // left stick
        {30, 31}, {18, 31}, {30, 20}, {24, 20}, {24, 20}, {18, 20},  // right stick
        {30, 26}, {30, 26}, {15, 14}, {30, 21}, {13, 14}};
    return icon >= 0 && icon < int(std::size(sizes)) ? sizes[icon] : Size{32, 32};
}

// 0.7 becomes 5/8 = 0.625, and 0.05 becomes 1/8. Because of that lower limit the result can be
// larger than what was asked for, so very long content may still not fit.
double IconFitScale(double scale) { return std::max(std::floor(scale * 8) / 8, 1.0 / 8); }

namespace {

// Measures of a plus or a slash, in whole pixels. At scale 1 the sign is 10 wide with a gap of 4
// on both sides, 18 in all; at 1/8 the lower limits give 3 + 2 * 1 = 5, so it stays visible.
struct Sign {
    double size, thickness, gap;

    explicit Sign(double scale)
        : size(std::max(3.0, num::round(10 * scale))),
          thickness(std::max(1.0, num::round(2 * scale))),
          gap(std::max(1.0, num::round(4 * scale))) {}
    double width() const { return size + 2 * gap; }
};

}  // namespace

// A picture gets 4 pixels of spacing, which shrink with the scale; a sign has its gaps inside its
// own width.
static double widthOf(int icon, double scale) {
    return icon < 0 ? Sign(scale).width() : (IconArtSize(icon).width + 4) * scale;
}

// For up, "or" and down at scale 1 this is 28 + 18 + 28 = 74. No icons give 0.
double ControlDiagramIconsWidth(const Icons& icons, double scale) {
    double width = 0;
    for (const int icon : icons) width += widthOf(icon, scale);
    return width;
}

// Height at scale 1. Signs are left out: at 10 pixels they are lower than the pictures in the size
// table.
static double tallest(const Icons& icons) {
    double height = 0;
    for (const int icon : icons) height = std::max(height, icon < 0 ? 0 : IconArtSize(icon).height);
    return height;
}

static void drawSign(int sign, double x, double centreY, double scale, double alpha) {
    const auto [size, thickness, gap] = Sign(scale);
    // Rounded down so that the bars start on whole pixels. At scale 1 and x = 0 the middle is 0 +
    // 4 + 5 = 9, and the sign reaches from 4 to 14.
    const double middleX = std::floor(x + gap + size / 2), middleY = std::floor(centreY);
    const double half = std::floor(size / 2), halfThickness = std::floor(thickness / 2);
    const KeepPen kept;
    pen.colour = white;
    pen.alpha = alpha;
    if (sign == iconOr) {
        draw::line(middleX - half, middleY + half, middleX + half, middleY - half, thickness);
    } else {
        draw::fill(rectangle(middleX - half, middleY - halfThickness, size, thickness));
        draw::fill(rectangle(middleX - halfThickness, middleY - half, thickness, size));
    }
}

double DrawControlDiagramIcons(const Icons& icons, double x, double centreY, int player,
                               double scale, double alpha) {
    const Sprite sheet = player_get_icon_sprite(player);
    const double start = x;
    for (const int icon : icons) {
        if (icon < 0) {
            drawSign(icon, x, centreY, scale, alpha);
        } else {
            // The cell is moved left by its empty margin, so that the art itself starts at x. Art
            // 24 wide in a cell of 32 has a margin of 4, and the cell is drawn from x - 4. The
            // empty edges of neighbouring cells may overlap.
            const double margin = (sheet->width - IconArtSize(icon).width) / 2;
            IconDrawExt(icon, x - margin * scale, centreY - sheet->height * scale / 2, scale, scale,
                        0, white, alpha, player);
        }
        x += widthOf(icon, scale);
    }
    return x - start;
}

// ---- The page ----

constexpr double bandHeight = 204, titleY = 22, margin = 24;
// The bind hints and the prompt both start at rightColumn; the prompt is also shrunk to
// rightColumnWidth.
constexpr double rightColumnWidth = 172, rightColumn = GUIWidth - margin - rightColumnWidth;
constexpr int ground = rgb(14, 25, 37), stripes[] = {rgb(25, 44, 66), rgb(34, 59, 89)};
constexpr int chosenRow = rgb(249, 213, 0);

// Leaves the pen opaque for the words that follow, whatever its alpha was before, but leaves the
// colour changed.
static void fillArea(double x, double y, double width, double height, int colour, double alpha) {
    pen.colour = colour;
    pen.alpha = alpha;
    draw::fill(rectangle(x, y, width, height));
    pen.alpha = 1;
}

// Sets colour and alignment each time, since fills in between change the pen. The font is the
// caller's to choose.
static void label(double x, double y, std::string_view text) {
    pen.colour = white;
    pen.halign = Align::left;
    pen.valign = Align::middle;
    draw::markup(x, y, text);
}

// The arena behind the page slides a little from scheme to scheme.
static void drawBackdrop(double pan) {
    const double wide = Arena_export->width, high = Arena_export->height;
    // The larger ratio makes the picture cover the whole screen, with something to spare on one
    // axis at most. Spare width is what pan slides over, 0 showing the left end and 1 the right;
    // spare height is cut equally at top and bottom.
    const double scale = std::max(GUIWidth / wide, GUIHeight / high);
    const double seenWidth = GUIWidth / scale, seenHeight = GUIHeight / scale;
    const double left = (wide - seenWidth) * num::clamp(pan, 0, 1), top = (high - seenHeight) / 2;
    draw::part(Arena_export, 0, {left, top, left + seenWidth, top + seenHeight}, 0, 0,
               {.xscale = scale, .yscale = scale});
    fillArea(0, 0, GUIWidth, GUIHeight, black, 0.45);
}

static void drawTitlePlate(int scheme, bool arrows) {
    constexpr double width = 240, height = 24, inset = 3;
    constexpr double left = (GUIWidth - width) / 2, right = left + width;
    constexpr double top = titleY - height / 2;
    draw::stretched(sBoxNew1, 0, left, top, width, height);
    draw::stretched(sBoxNewTitleBlueLight, 0, left + inset, top + inset, width - 2 * inset,
                    height - 2 * inset);
    if (!arrows) return;
    pen.colour = white;
    constexpr double gap = 10, length = 8, half = 6, reach = 48;
    // An arrow and its tap area exist only while there is a scheme on that side. The area is 48 by
    // 44 against an arrow of 8 by 12, to be easy to hit, and it stands for the same verb as the
    // d-pad.
    if (ControlSchemeHasPrev(scheme)) {
        draw::fill(triangle(left - gap, titleY - half, left - gap, titleY + half,
                            left - gap - length, titleY));
        tapButton(Verb::leftdpad, {left - reach, 0, left, 2 * titleY});
    }
    if (ControlSchemeHasNext(scheme)) {
        draw::fill(triangle(right + gap, titleY - half, right + gap, titleY + half,
                            right + gap + length, titleY));
        tapButton(Verb::rightdpad, {right, 0, right + reach, 2 * titleY});
    }
}

static void drawTitle(int scheme) {
    LocSetFont(Font::diagram);
    TextShadow(margin, titleY, Align::left, Align::middle, white, black,
               Loc("UI_Controls_SchemeCaption"));
    LocSetFont(Font::caps);
    TextShadow(GUIWidth / 2.0, titleY, Align::centre, Align::middle, white, black,
               ControlSchemeDisplayName(scheme));
}

static void drawDevice(int player) {
    const Sprite sheet = player_get_icon_sprite(player);
    // The icon sheet tells which pad the player has; any sheet not named here gets the Xbox
    // picture.
    const Sprite device = sheet == sButtonIconsGamepadPS4     ? sDeviceGamepadPS4
                          : sheet == sButtonIconsGamepadPS5   ? sDeviceGamepadPS5
                          : sheet == sButtonIconsGamepadNSPro ? sDeviceGamepadNSPro
                                                              : sDeviceGamepadXbox;
    constexpr double top = 44, height = bandHeight - 50;
    // Fits the picture into the width and a height of 154, but never enlarges it: one 308 high is
    // drawn at 0.5.
    const double scale = std::min({double(GUIWidth) / device->width, height / device->height, 1.0});
    draw::sprite(device, 0, (GUIWidth - device->width * scale) / 2,
                 top + (height - device->height * scale) / 2, {.xscale = scale, .yscale = scale});
}

static void drawBindHints(int player) {
    struct Hint {
        Icons icons;
        const char* key;
    };
    static constexpr Hint hints[] = {{{dpadUp, dpadDown}, "UI_Controls_BindChoose"},
                                     {{south}, "UI_Controls_BindRebind"},
                                     {{east}, "UI_Controls_BindCancel"}};
    // All hints get the height of the tallest, 24 + 4 = 28 for the d-pad, and their words start
    // behind the widest icons.
    double rowHeight = 18, widest = 0;
    for (const Hint& hint : hints) {
        rowHeight = std::max(rowHeight, tallest(hint.icons) + 4);
        widest = std::max(widest, ControlDiagramIconsWidth(hint.icons));
    }
    // Centres the block on 121, the middle of the device's space from 44 to 198. Three rows of 28
    // have their middles at 93, 121 and 149.
    double y = 121 - rowHeight * std::size(hints) / 2 + rowHeight / 2;
    for (const Hint& hint : hints) {
        DrawControlDiagramIcons(hint.icons, rightColumn, std::floor(y), player);
        const double x = rightColumn + widest + 8;
        setFontToFit(Loc(hint.key), GUIWidth - 4 - x);
        label(x, std::floor(y), Loc(hint.key));
        // The fitting above may have changed the font; the next hint has to start from caps again.
        LocSetFont(Font::caps);
        y += rowHeight;
    }
}

static void drawGrid(const DiagramRows& rows, const DiagramLook& look) {
    // Rounded up: 19 rows in 3 columns make 7 to a column, filled downwards, so the last column
    // holds 5.
    constexpr int columns = 3, perColumn = (diagramRowCount + columns - 1) / columns;
    constexpr double gridHeight = GUIHeight - bandHeight;
    // Whole pixels for each row leave a few over. A grid of 156 gives rows of 22, and the spare 2
    // are split above and below.
    constexpr int rowHeight = int(gridHeight / perColumn), height = rowHeight * perColumn;
    constexpr double spare = gridHeight - height, top = bandHeight + int(spare / 2);
    const auto edge = [](int column) { return std::floor(column * GUIWidth / double(columns)); };

    double tall = 1, wide = 0;
    // One scale serves the whole grid, set by the tallest icons. Art 31 high with room for 20
    // gives 0.645, rounded down to 0.625.
    for (const DiagramRow& row : rows) tall = std::max(tall, tallest(row.icons));
    const double room = rowHeight - 2, scale = tall > room ? IconFitScale(room / tall) : 1;
    for (const DiagramRow& row : rows) {
        // The widest icons of all rows decide where the words start, so they line up in every
        // column.
        wide = std::max(wide, ControlDiagramIconsWidth(row.icons, scale));
    }

    // These two strips cover the spare pixels, where the backdrop would otherwise show undarkened.
    fillArea(0, bandHeight, GUIWidth, top - bandHeight, ground, 0.85);
    fillArea(0, top + height, GUIWidth, GUIHeight - top - height, ground, 0.85);
    for (int i = 0; i < perColumn; ++i) {
        fillArea(0, top + i * rowHeight, GUIWidth, rowHeight, stripes[i % 2], 0.85);
    }
    // Has to come after the stripes and before the icons and words, or the touch pad would lie on
    // the wrong side of them.
    touchPadStepsBack();
    for (int i = 0; i < diagramRowCount; ++i) {
        const DiagramRow& row = rows[i];
        const int column = i / perColumn;
        const double left = edge(column), y = top + i % perColumn * rowHeight;
        // The first test is needed: two empty optionals are equal, so with nothing selected every
        // row without an action would light up.
        if (look.selected && row.action == look.selected) {
            fillArea(left, y, edge(column + 1) - left, rowHeight, chosenRow, 0.35);
        }
        const double middle = std::floor(y + rowHeight / 2.0);
        DrawControlDiagramIcons(row.icons, left + 12, middle, look.player, scale);
        label(left + 12 + wide + 10, middle, Loc(row.label));
    }
    // Drawn last, so that the lines also cover the edges of the chosen row's band.
    for (int column = 1; column < columns; ++column) {
        fillArea(edge(column) - 1, top, 2, height, ground, 0.85);
    }
}

void DrawControlDiagram(double& pan, const DiagramLook& look) {
    const KeepPen kept;
    // The page can show a scheme that isn't the player's own; device, icons and Custom bindings
    // are still his.
    const int scheme = look.scheme.value_or(controlScheme(look.player));
    // Slots 0, 1 and 2 aim at 0.2, 0.5 and 0.8. The first call jumps there; later ones go 15% of
    // the way, so from 0.2 towards 0.5 the next pan is 0.245. The speed depends on how often the
    // page is drawn.
    const double target = 0.2 + ControlSchemeSlot(scheme) / 2.0 * 0.6;
    if (pan == noPan) pan = target;
    pan = num::lerp(pan, target, 0.15);

    drawBackdrop(pan);
    drawTitlePlate(scheme, look.arrows);
    drawDevice(look.player);
    // drawGrid sets no font itself, so its labels depend on this one.
    LocSetFont(Font::caps);
    drawGrid(ControlDiagramRows(scheme, look.player), look);  // and the touch pad, under all words
    if (scheme == Scheme::custom && look.arrows) drawBindHints(look.player);
    drawTitle(scheme);
}

// ---- Prompts ----

void DrawControlDiagramPrompt(std::string_view text) {
    const KeepPen kept;
    LocSetFont(Font::caps);
    pen.colour = white;
    pen.halign = Align::left;
    pen.valign = Align::middle;
    const double width = markupSize(text).width;
    double scale = 0.625;
    // Text up to 275 wide keeps 0.625. At 400 the ratio is 0.43, rounded down to 0.375, and the
    // text takes 150 of the 172.
    if (width * scale > rightColumnWidth) scale = IconFitScale(rightColumnWidth / width);
    draw::markup(rightColumn, titleY, text, {.xscale = scale, .yscale = scale});
}

void DrawControlDiagramStartPrompt(std::string_view text) {
    const KeepPen kept;
    LocSetFont(Font::caps);
    pen.colour = white;
    pen.halign = Align::left;
    pen.valign = Align::top;
    // What is left beside a centred keyboard picture, less the page margin and 12 pixels of air.
    const double room = (GUIWidth - sDeviceKeyboard->width) / 2.0 - margin - 12;
    const double width = markupSize(text).width,
                 scale = width > room ? IconFitScale(room / width) : 1;
    draw::markup(margin, 44, text, {.xscale = scale, .yscale = scale});
    // Follows the drawn width of the text, but keeps its height of 32 however small the text gets.
    tapButton(Verb::start, {0, 36, margin + width * scale + 8, 68});
}
