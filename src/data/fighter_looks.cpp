/*
 * Turns a fighter's looks into what an editor shows, and steps his colours. Both reading and
 * changing a colour go through palette(), which ties an editor row to a member of Fighter and to
 * the colours it indexes, so a new row is added there and in CharEditColourRows.
 */
#include "data/fighter_looks.h"

#include <span>

#include "data/tables.h"
#include "engine/num.h"

std::string CharEditHeightText(double height) {
    // Spreads -0.1 to 0.2 over 68 to 79 inches. Height 0 gives 3.67, rounded to 4, so 72 inches or
    // 6'0'.
    const int inches = 68 + int(num::round(11 * (height + 0.1) / 0.3));
    return std::to_string(inches / 12) + "'" + std::to_string(inches % 12) + "'";
}

std::vector<int> CharEditColourRows(const Fighter& fighter) {
    std::vector<int> rows = {hairRow, glovesRow, shortsRow, waistbandRow};
    if (fighter.patternStyle == 1) rows.push_back(patternRow);
    rows.insert(rows.end(), {bootsRow, lacesRow, skinRow, wrapsRow});
    return rows;
}

struct Palette {
    int Fighter::*index = nullptr;  // none: there is no such row
    std::span<const int> colours;
};

static Palette palette(int row) {
    switch (row) {
        case hairRow: return {&Fighter::hairCol, tables.hairCol};
        case glovesRow: return {&Fighter::glovesCol, tables.glovesCol};
        case shortsRow: return {&Fighter::shortsCol, tables.clothingCol};
        case waistbandRow: return {&Fighter::waistbandCol, tables.clothingCol};
        case patternRow: return {&Fighter::patternCol, tables.clothingCol};
        case bootsRow: return {&Fighter::bootsCol, tables.clothingCol};
        case lacesRow: return {&Fighter::lacesCol, tables.clothingCol};
        case skinRow: return {&Fighter::skinCol, tables.skinCol};
        case wrapsRow: return {&Fighter::wrapsCol, tables.clothingCol};
    }
    return {};
}

int CharEditColourValue(const Fighter& fighter, int row) {
    const Palette all = palette(row);
    // The fighter's index has to lie within the palette; it is not checked here. An unknown row
    // shows white.
    return all.index ? all.colours[fighter.*all.index] : 0xFFFFFF;
}

void CharEditColourChange(Fighter& fighter, int row, int step) {
    const Palette all = palette(row);
    if (!all.index) return;
    // The limit is the last valid index: with five colours it is 4, and a step of 1 from there
    // leads to 0.
    fighter.*all.index = num::wrap(fighter.*all.index + step, int(all.colours.size()) - 1);
}
