#pragma once
// The pictures of buttons: as markup for a text, or to be drawn by themselves.

#include <string>
#include <string_view>

#include "engine/sprite.h"
#include "input/verbs.h"

// What a player presses for a verb: a frame of his pad's sheet, or a text, or neither.
struct Glyph {
    Sprite sheet = nullptr;
    int frame = 0;
    std::string text;
};
Glyph VerbGlyph(Verb verb, int player = 0);

// As markup.
std::string Icon(Verb verb, int player = 0);
std::string IconSprite(int padIcon, int player = 0);  // 0 to 29: the frame on every pad's sheet
std::string ControlTutorialGlyph(std::string_view name, int player = 0);  // "jab"
