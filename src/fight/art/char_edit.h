#pragma once
// The pages on which a fighter's looks are chosen: rows on the left, the man himself on the right.

#include <span>
#include <string>

struct Fighter;

void DrawCharEditPreview(const Fighter& fighter);  // standing and jabbing

// Rows of labels with a value or a colour each; a row without gets none.
struct CharEditRows {
    std::span<const std::string> labels;
    int selected = 0;
    std::span<const std::string> values = {};
    std::span<const int> swatches = {};
    std::span<const int> valueColours = {};
};
void DrawCharEditRows(const CharEditRows& rows);
