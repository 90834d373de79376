#pragma once
// The icons of the desktop and of the windows that open from it, with their captions.

#include <span>
#include <string>

#include "career/computer/window.h"

enum class IconState { plain, chosen, covered, glowing };  // covered: by a window

int iconTint(int colour, IconState state);
// `x`, `y` is the icon's top left corner. Nothing for a picture that isn't a sheet of icons.
void Draw_PC_Icon_Label(Sprite sheet, int index, double x, double y,
                        IconState state = IconState::plain);

void drawIcon(Sprite sheet, int index, const Rect& place, IconState state);
// Its name, and under that what it opens.
void describeIcon(Sprite sheet, int index, const std::string& name, const Rect& place,
                  const Livery& livery);

// A window with three icons in a column, each with its description. While a window further right
// covers it, it has no cursor.
struct IconWindow {
    double left;
    Sprite sheet;
    Livery livery = {};
    IconState chosen = IconState::chosen;
};
inline constexpr int noCursor = -1;
Rect iconPlace(const IconWindow& window, int index);
void drawIconWindow(const IconWindow& window, const std::string& title,
                    std::span<const std::string> names, int cursor);
