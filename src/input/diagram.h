#pragma once
// The page that shows a control scheme: the player's pad, and each fight action with its buttons.
//
//     double controlDiagramPan = noPan;                        // a member of the screen
//     DrawControlDiagram(controlDiagramPan, {.arrows = true});
//
// Drills use its rows and icons by themselves.

#include <array>
#include <initializer_list>
#include <optional>
#include <string_view>

#include "input/custom_scheme.h"

// Buttons side by side: PadIcons, and signs between them.
constexpr int iconPlus = -1, iconOr = -2;
struct Icons {
    constexpr Icons(std::initializer_list<int> list = {}) {
        for (const int icon : list) add(icon);
    }
    constexpr void add(int icon) { icons[count++] = icon; }
    void add(const Icons& others) {
        for (const int icon : others) add(icon);
    }
    constexpr const int* begin() const { return icons.data(); }
    constexpr const int* end() const { return icons.data() + count; }

    int count = 0;
    std::array<int, 7> icons{};
};

struct DiagramRow {
    const char* label = "";             // the key of its text: "UI_Controls_Jab"
    Icons icons;                        // none: not bound
    std::optional<Action> action = {};  // in the Custom scheme, if it can be bound
};
constexpr int diagramRowCount = 19;
using DiagramRows = std::array<DiagramRow, diagramRowCount>;
DiagramRows ControlDiagramRows(int scheme, int player = 0);

Icons iconsOf(const Binding& binding);

// The button of a row that has just one, in the player's scheme.
std::optional<int> ControlActionIcon(std::string_view label, int player = 0);

// ---- Icons by themselves ----

double ControlDiagramIconsWidth(const Icons& icons, double scale = 1);
// From x to the right, about a line; gives the width.
double DrawControlDiagramIcons(const Icons& icons, double x, double centreY, int player = 0,
                               double scale = 1, double alpha = 1);
double IconFitScale(double scale);  // rounded down to an eighth, and at least that

// ---- The page ----

struct DiagramLook {
    int player = 0;
    std::optional<int> scheme = {};  // left out: the player's own
    bool arrows = false;             // he can change it
    std::optional<Action> selected = {};
};
constexpr double noPan = -1;
void DrawControlDiagram(double& pan, const DiagramLook& look = {});

// Lines of markup on the page: at its top right, and beside the pad's picture.
void DrawControlDiagramPrompt(std::string_view text);
void DrawControlDiagramStartPrompt(std::string_view text);
