#pragma once
// The pictures of buttons: as markup for a text, or to be drawn by themselves.
//
// Each family of pads has a sheet of them. A PadIcon is a frame, and the same button on all.

#include <string>
#include <string_view>

#include "engine/sprite.h"
#include "input/custom_scheme.h"
#include "input/verbs.h"
#include "text/terms.h"

namespace PadIcon {
// clang-format off
enum {
    north, east, south, west,  // the face buttons
    dpad, dpadUp, dpadRight, dpadDown, dpadLeft,
    leftShoulder, rightShoulder, leftTrigger, rightTrigger,
    // A stick: all ways, up and down, left and right, one way, pressed
    leftStick, leftStickV, leftStickH, leftStickLeft, leftStickRight, leftStickClick,
    rightStick, rightStickV, rightStickH, rightStickLeft, rightStickRight, rightStickClick,
    selectButton, startButton,
};
// clang-format on
}  // namespace PadIcon

// What a player presses for a verb: a frame of his pad's sheet, or a text, or neither.
struct Glyph {
    Sprite sheet = nullptr;
    int frame = 0;
    std::string text;
};
Glyph glyphOf(Verb verb, int player = 0);

// As markup.
std::string Icon(Verb verb, int player = 0);
std::string IconSprite(int padIcon, int player = 0);
std::string IconSlash();  // between glyphs of which any will do

// The frame of a verb that is one button; -1: none.
int IconPadIconForVerb(Verb verb);

// ---- The control tutorial ----

// A text that becomes the glyphs of an action when it is drawn, whatever the player's scheme is by
// then: "jab", "hookLeft", "LeftStickV", "getup".
Markup glyphsOfAction(std::string_view action);
// Those glyphs, white in a black text.
std::string ControlTutorialGlyph(std::string_view action, int player = 0);
