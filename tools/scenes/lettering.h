#pragma once
// The few words that are drawn into pictures: the game's name and signs. All other text is drawn
// by the game.

#include <string_view>

#include "image.h"

enum class Type { caps, large, larger, title, logo };
enum class Align { left, centre, right };

int textWidth(Type type, std::string_view text);
void drawText(Image& on, Type type, int x, int top, std::string_view text, Colour colour,
              Align align = Align::left);

// The name of the game as it stands over the main menu.
Image wordmark();
