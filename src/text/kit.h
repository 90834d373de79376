#pragma once
// What screens are built of, so that they all have one look. Places are rectangles of the canvas.

#include <string_view>

#include "data/palette.h"
#include "engine/draw.h"
#include "text/fonts.h"

// ---- Places ----

constexpr Rect area(double x, double y, double width, double height) {
    return {x, y, x + width, y + height};
}
constexpr Rect inset(const Rect& place, double by) {
    return {place.left + by, place.top + by, place.right - by, place.bottom - by};
}
constexpr double widthOf(const Rect& place) { return place.right - place.left; }
constexpr double heightOf(const Rect& place) { return place.bottom - place.top; }
constexpr double centreOf(const Rect& place) { return int(place.left + place.right) / 2; }
constexpr double middleOf(const Rect& place) { return int(place.top + place.bottom) / 2; }

// Between the header and the bar of hints, and what the player's thumbs leave free of it.
namespace room {
inline constexpr Rect all{16, 96, 784, 380};
inline constexpr Rect wide{16, 96, 784, 168};
inline constexpr Rect upper{150, 96, 650, 240};
inline constexpr Rect centre{196, 96, 604, 318};
inline constexpr Rect spine{296, 96, 488, 380};
}  // namespace room

inline constexpr double titleHeight = 22;  // of a panel

// ---- Colours of words ----

namespace ink {
inline constexpr int plain = pal::white;
inline constexpr int label = pal::fog;             // says what a figure is
inline constexpr int heading = rgb(255, 160, 64);  // also the one row that is chosen
inline constexpr int good = rgb(33, 153, 85), warning = rgb(232, 228, 53), bad = pal::coral;
inline constexpr int off = pal::mist;  // can't be had
}  // namespace ink

// ---- Backdrops ----

void drawDriftingBackdrop(Sprite picture);  // wider than the screen: it sways from side to side
void drawTiledBackdrop(Sprite picture, double shift = 0);
void dimScreen(double alpha);

// ---- Shapes ----

void fillPlace(const Rect& place, int colour, double alpha = 1);
void drawBox(Sprite box, const Rect& place);
// With a title, in capitals, its first 22 units are a bar: a blue one, unless another is given.
void drawPanel(const Rect& place, std::string_view title = "", Sprite bar = nullptr);
void drawBar(const Rect& place, double share, int colour);
// The ground of the row that is chosen. The glove points at it from the left.
void drawChosenRow(const Rect& place, bool glove = true);
// One row of a list, in capitals.
void drawListRow(const Rect& place, std::string_view label, bool chosen, bool locked = false);
// Beside a list of which only some rows show: where they are in it. Nothing when all do.
void drawScrollBar(double x, double top, double bottom, int firstShown, int shown, int all);
// A cone of light from above, in which dark skin and dark gloves stand out. `y` is its foot.
void drawSpotlight(double x, double y, double width, double height, int colour);
// A disc that fills while a button is held, 0 to 100.
void drawHoldGauge(double x, double y, double radius, double held);

// ---- Words. `y` is the middle of the line. ----

// The colour of a row's text. What can't be used is grey, chosen or not.
int rowColour(bool chosen, bool locked = false);
// The font of capitals, or a smaller one when a text is too long for its place.
void setFontToFit(std::string_view text, double width);
void drawWords(double x, double y, Align align, Font font, int colour, std::string_view text);
// A line that is too long for its place moves to and fro in it.
void drawFitted(const Rect& place, Align align, Font font, int colour, std::string_view text);
// A label at the left, its value at the right.
void drawLabelled(const Rect& place, std::string_view label, std::string_view value,
                  int valueColour = ink::plain);
// Wrapped, with markup; in small print when it wouldn't fit otherwise.
void drawParagraph(const Rect& place, std::string_view text, int colour = ink::plain,
                   Align align = Align::left);
