#pragma once
// The fonts of the player's language, and where his language ends a line.
//
//     LocSetFont(Font::caps);
//     draw::text(x, y, Loc("UI_Menu_Options"));

#include <string>
#include <string_view>
#include <vector>

// The fonts that screens ask for, by their places in data/fonts.cpp. Sizes are from line to line.
// clang-format off
enum class Font {
    caps           = 20,  // 18, capitals only: headings, menu rows, names, hints
    body           = 21,  // 16: descriptions, tables, all longer texts
    bodyBold       = 22,  // 16: what stands out among those
    small          = 23,  // 13: small print
    large          = 24,  // 32: clocks, counts, banners
    title          = 25,  // 50, slanted: a word or two, as on a fight poster

    // The same letters as `small` and `large`, for places of their own.
    ringside       = 29,  // 13: small print over a bout, and in the list of tapes
    diagram        = 30,  // 13: the captions of the control diagram
    creditsName    = 1,   // 32: who is named in the credits
    creditsHeading = 2,   // 13: what he is named for
};
// clang-format on

// Makes a font the pen's, or the one that stands in for it in the player's language.
void LocSetFont(Font font);
int LocFont(Font font);   // the place in `fonts` of the one that is drawn
Font penFont();           // to set it again after drawing in another
bool LocUsesSwapFonts();  // nobody asks at present

// Chinese and Japanese have no spaces to break a line at: there the text gets its line breaks for
// this width in the pen's font. In other languages it stays as it is. Screens use wrapText of
// text/draw_text.h, which also leaves no word alone.
std::string LocWrap(std::string_view text, double width);

// What no line break divides in a paragraph: a word, a tag, or one sign with its punctuation.
std::vector<std::string_view> pieces(std::string_view paragraph);

// After a change of language: the pen's font follows, and texts lose their old line breaks.
void refreshFonts();
