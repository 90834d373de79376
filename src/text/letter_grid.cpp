/*
 * Lets a player spell a name on a grid of keys, by pad or by finger, and checks and trims such
 * names. draw() records where each key stands, and move() turns a tap on one of those areas into a
 * chosen key and a press of select. The caller then reads key() and changes the name itself, as
 * the grid doesn't store it. keyAt() is the one source of what a place means, for both drawing and
 * typing.
 */
#include "text/letter_grid.h"

#include <algorithm>

#include "data/palette.h"
#include "data/sounds/interface.h"
#include "engine/num.h"
#include "engine/screen.h"
#include "input/key_state.h"
#include "shell/sfx.h"
#include "text/draw_text.h"
#include "text/kit.h"

constexpr int columns = 10, rows = 3;
// Two spaces follow Z, so places 26 and 27 both type a space. With the 28 signs here, 28 erases
// and 29 is OK, which fills the 30 places.
constexpr std::string_view letters = "ABCDEFGHIJKLMNOPQRSTUVWXYZ  ";

static std::string_view keyAt(int x, int y) {
    const int place = y * columns + x;
    if (place < int(letters.size())) return letters.substr(place, 1);
    return place == int(letters.size()) ? "<" : "OK";
}

std::string_view LetterGrid::key() const { return keyAt(gridx, gridy); }

// Moves the choice by pad, then lets a tap override it. Both directions wrap around; the bound
// passed is the last index, 9 or 2, not the count.
void LetterGrid::move(KeyState& keys) {
    const int down = nav_repeat(keys.keyDownBoth, keys.keyUpBoth, navUD);
    const int right = nav_repeat(keys.keyRightBoth, keys.keyLeftBoth, navLR);
    gridx = num::wrap(gridx + right, columns - 1);
    gridy = num::wrap(gridy + down, rows - 1);
    if (down || right) playUi(scroll2);
    // Taps carry the number that draw() gave the key: 23 becomes column 3 of row 2, which is X.
    // Setting keySelect makes the caller handle it like a press on the pad, so it must look at
    // keySelect after this call.
    if (const int tapped = taps.tapped(); tapped >= 0) {
        gridx = tapped % columns;
        gridy = tapped / columns;
        keys.keySelect = 1;
    }
}

// The dark shape lies 2 units lower and is drawn first, so it shows as an edge under the key.
static void drawKeyCap(double x, double y, double size) {
    pen.colour = pal::ink;
    draw::fill(rounded(x, y + 2, size, size - 1, 3));
    pen.colour = pal::dusk;
    draw::fill(rounded(x, y, size, size - 1, 3));
}

// A space can't be seen, so its key gets a flat bar with two raised ends.
static void drawSpaceSign(double x, double y, int colour) {
    pen.colour = colour;
    draw::fill(rectangle(x - 7, y + 3, 14, 2));
    for (const double end : {x - 7, x + 5}) draw::fill(rectangle(end, y - 1, 2, 4));
}

void LetterGrid::draw(std::string_view name, bool warning, std::string_view title) {
    constexpr double cell = 38, width = columns * cell + 24, height = 198;
    constexpr double left = (canvasWidth - width) / 2, top = 120;
    // The title bar is added above the panel, so the keys stay in place with or without a title.
    const double titleBar = title.empty() ? 0 : 22;
    drawPanel(area(left, top - titleBar, width, height + titleBar), title);
    pen.colour = pal::ink;
    draw::fill(rectangle(left + 14, top + 10, width - 28, 28));
    LocSetFont(Font::caps);
    TextShadow(canvasWidth / 2, top + 24, Align::centre, Align::middle, white, black,
               LocF("UI_Name_Label", name), 1);
    // The areas are rebuilt at each drawing, or they would pile up.
    taps.clear();
    for (int y = 0; y < rows; ++y) {
        for (int x = 0; x < columns; ++x) {
            const bool chosen = x == gridx && y == gridy;
            const double at = left + 12 + cell * x, line = top + 46 + cell * y;
            const double middle = at + cell / 2;
            // The area is the whole cell of 38 units, though the cap is only 34, so there are no
            // dead gaps between keys.
            taps.add(y * columns + x, {at, line, at + cell, line + cell});
            if (chosen)
                drawChosenRow(area(at + 2, line + 2, cell - 4, cell - 4), false);
            else
                drawKeyCap(at + 2, line + 2, cell - 4);
            if (keyAt(x, y) == " ")
                drawSpaceSign(middle, line + cell / 2, chosen ? white : ink::heading);
            TextShadow(middle, line + cell / 2, Align::centre, Align::middle,
                       chosen ? white : ink::heading, black, keyAt(x, y), 1);
            if (!chosen) continue;
            pen.colour = white;
            draw::fill(rectangle(middle - 8, line + cell - 8, 16, 2));
        }
    }
    if (warning)
        TextShadow(canvasWidth / 2, top + height - 20, Align::centre, Align::middle, pal::scarlet,
                   black, Loc("UI_Name_EnterYourName"), 1);
}

// Measures the name together with its label, so a language with a longer label leaves less room
// for the name.
bool NameFitsField(std::string_view name) {
    return num::le(LocStringWidth(LocF("UI_Name_Label", name)), 248);
}

// Only A to Z count, in either case: a name of spaces or of accented letters alone gives false.
bool NameHasLetter(std::string_view name) {
    return std::ranges::any_of(
        name, [](char c) { return (c >= 'A' && c <= 'Z') || (c >= 'a' && c <= 'z'); });
}

std::string trimmed(std::string_view name) {
    const std::size_t first = name.find_first_not_of(' ');
    // Without this, a name of nothing but spaces would make substr() throw.
    if (first == name.npos) return "";
    return std::string(name.substr(first, name.find_last_not_of(' ') - first + 1));
}
