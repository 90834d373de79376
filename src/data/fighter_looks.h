#pragma once
// What the editors of a boxer's looks show and change.

#include <string>
#include <vector>

#include "data/fighter.h"

// "6'0'"
std::string CharEditHeightText(double height);

// Colours are addressed by the rows of the editor.
enum ColourRow {
    hairRow = 0,
    glovesRow = 2,
    shortsRow,
    waistbandRow,
    patternRow,
    bootsRow,
    lacesRow,
    skinRow,
    wrapsRow
};
std::vector<int> CharEditColourRows(const Fighter& fighter);  // the pattern's only while he has one
int CharEditColourValue(const Fighter& fighter, int row);
void CharEditColourChange(Fighter& fighter, int row,
                          int step);  // from the last colour to the first
