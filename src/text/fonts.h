#pragma once
// The fonts of the player's language, and where his language ends a line.
//
//     LocSetFont(20);
//     draw::text(x, y, LocWrap(text, 300), {.width = 300});

#include <string>
#include <string_view>

// Makes a font the pen's, or the one that stands in for it in the player's language.
// 20 is the font of capitals, 21 the one of longer texts.
void LocSetFont(int font);
int LocFont(int font);
bool LocUsesSwapFonts();

// Chinese and Japanese have no spaces to break a line at: there the text gets its line breaks for
// this width in the pen's font. In other languages it stays as it is.
std::string LocWrap(std::string_view text, double width);

// After a change of language: the pen's font follows, and texts lose their old line breaks.
void refreshFonts();
