#pragma once
// A name, spelt with a pad: ten letters to a row, three rows, a key to erase and one that ends it.
//
//     grid.move(keys);                       // in the update; a finger presses a key too
//     if (keys.keySelect) type(grid.key());  // "A" to "Z", " ", "<" or "OK"
//     grid.draw(name, warning);

#include <string>
#include <string_view>

#include "input/tap_areas.h"
#include "shell/menu_nav.h"

struct KeyState;

class LetterGrid {
public:
    int gridx = 0, gridy = 0;

    void move(KeyState& keys);
    std::string_view key() const;
    void draw(std::string_view name, bool warning, std::string_view title = "");

private:
    NavRepeatState navLR, navUD;
    TapAreas taps;
};

bool NameFitsField(std::string_view name);
bool NameHasLetter(std::string_view name);
std::string trimmed(std::string_view name);  // without spaces at its ends
