#pragma once
// What all programs of the old computer are built of: its wallpaper and taskbar, windows, the boxes
// in them, and words on paper. On the dark web everything is black, and seen through green glass.

#include <string_view>

#include "text/kit.h"

class oCareer;
enum class Verb;

// The colours of a program or a site.
struct Livery {
    int accent = pal::blue;  // title bars
    int paper = pal::white, ground = pal::chalk, rule = pal::mist;
    int words = pal::ink, faint = pal::steel;
    bool dark = false;
};
inline constexpr Livery darkLivery{pal::pine, black, black, pal::green, white, pal::chalk, true};

// Money and gains, and losses, on paper.
inline constexpr int gainOnPaper = rgb(0, 128, 0), lossOnPaper = rgb(128, 0, 0);

// ---- Before and after a program's own drawing ----

void drawWallpaper(const Livery& livery = {});
void drawHeaderAndTaskbar(oCareer& hub, Sprite banner, const Livery& livery = {});

// ---- Windows and boxes. Each gives the room that is left inside. ----

Rect drawWindow(const Rect& place, std::string_view title, const Livery& livery = {});
Rect titleBarOf(const Rect& window);
Rect drawSection(const Rect& place, std::string_view title, const Livery& livery);
Rect headOf(const Rect& section);  // where its title stands

void drawFramed(const Rect& place, int fill, int frame);
void drawChosenBar(const Rect& place);  // yellow, under the chosen row of a list

// Until the pen is given back, nothing is drawn outside this part of the canvas.
void GuiScissorSet(double x, double y, double width, double height);

// The picture of a button at one end of a strip. Gives its width.
double drawButtonAt(const Rect& strip, Align end, Verb verb);

// ---- Words without a shadow ----

// In the middle of the place's height. One that is too long moves to and fro.
void printLine(const Rect& place, Align align, Font font, int colour, std::string_view text);
constexpr Rect margins(const Rect& place, double left, double right) {
    return {place.left + left, place.top, place.right - right, place.bottom};
}

// ---- The keyboard ----

void playKeyClick();  // any of its keys
// Up and down in a column of icons, which has ends.
void moveInColumn(const oCareer& hub, int& cursor, int count);
