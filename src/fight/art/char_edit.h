#pragma once
// The pages on which a fighter's looks are chosen: rows on the left, the man himself on the right.

#include <span>
#include <string>

struct Fighter;

// Standing and jabbing; `lift` moves both up.
void DrawCharEditPreview(const Fighter& fighter, double size = 3, double lift = 0);

// Rows of labels with a value or a colour each; a row without gets none.
struct CharEditRows {
    std::span<const std::string> labels;
    int selected = 0;
    std::span<const std::string> values = {};
    std::span<const int> swatches = {};
    std::span<const int> valueColours = {};
};
// They begin at `left`. At the screen's edge the pad on the screen lies over most of the labels.
void DrawCharEditRows(const CharEditRows& rows, double left = 0);
inline constexpr double charEditBesideThumb = 136;
