/*
 * Draws the common parts of the computer's programs and sites, and handles simple column movement.
 * A page lays down the wallpaper, then its windows or sections, then the header and taskbar, which
 * must come last since in a dark livery they recolour the whole canvas. Functions that draw a
 * container return the room inside it, so places nest by passing one result to the next call.
 */
#include "career/computer/window.h"

#include <algorithm>
#include <cmath>

#include "career/hub/header.h"
#include "career/hub/hub.h"
#include "data/pictures/computer.h"
#include "data/sounds/interface.h"
#include "engine/random.h"
#include "engine/screen.h"
#include "shell/flash.h"
#include "shell/sfx.h"
#include "text/draw_text.h"
#include "text/hint_bars.h"

void drawWallpaper(const Livery& livery) {
    // A black tint multiplies the picture down to plain black.
    draw::sprite(sComputerBG, 0, 0, 0, {.tint = livery.dark ? black : white});
}

void drawHeaderAndTaskbar(oCareer& hub, Sprite banner, const Livery& livery) {
    drawHeader(hub, {.banner = banner});
    Draw_Menu_No_Modify(true, livery.dark);
    if (!livery.dark) return;
    constexpr Rect screen = area(0, 0, canvasWidth, canvasHeight);
    const KeepPen kept;
    // Multiplying by half green wipes out red and blue and halves green. Each later pass adds the
    // canvas times the glow to itself: 255 doubles the green and 48 adds about a fifth. A green of
    // 100 goes to 50, then 100, then about 119.
    pen.blend = blend::multiply;
    fillPlace(screen, rgb(0, 128, 0));
    // Bloom doesn't reach the canvas, so there the tube glows by adding to itself.
    flash.bloom = 1.1;
    pen.blend = {Factor::destinationColour, Factor::one, false};
    for (const int glow : {255, 48}) fillPlace(screen, rgb(0, glow, 0));
}

// ---- Windows and boxes ----

void drawFramed(const Rect& place, int fill, int frame) {
    // The fill covers all but a rim one unit wide, which remains as the frame.
    fillPlace(place, frame);
    fillPlace(inset(place, 1), fill);
}

void drawChosenBar(const Rect& place) { drawFramed(place, rgb(226, 154, 20), pal::lemon); }

Rect titleBarOf(const Rect& window) {
    return {window.left + 2, window.top + 2, window.right - 2, window.top + 20};
}

Rect drawWindow(const Rect& place, std::string_view title, const Livery& livery) {
    constexpr double buttonPitch = 16;
    // The shadow goes first, so the window hides all but the 4 units that stick out at right and
    // bottom.
    fillPlace(area(place.left + 4, place.top + 4, widthOf(place), heightOf(place)), black, 0.35);
    drawFramed(place, livery.ground, livery.dark ? white : pal::ink);

    const Rect bar = titleBarOf(place);
    fillPlace(bar, livery.accent);
    fillPlace({bar.left, bar.top, bar.right, bar.top + 2}, white, 0.25);
    fillPlace({bar.left, bar.bottom - 1, bar.right, bar.bottom}, black, 0.3);
    // Keeps 54 free at the right, room for three buttons 16 apart, so a long title doesn't run
    // under them.
    drawFitted(margins(bar, 6, 3 * buttonPitch + 6), Align::left, Font::bodyBold, white, title);
    for (int button = 0; button < 3; ++button)
        draw::sprite(sWindowButtons, button, bar.right - 9 - (2 - button) * buttonPitch,
                     middleOf(bar));
    return {place.left + 5, bar.bottom + 3, place.right - 5, place.bottom - 5};
}

constexpr double headHeight = 18;

Rect headOf(const Rect& section) {
    return {section.left + 7, section.top, section.right - 7, section.top + headHeight};
}

Rect drawSection(const Rect& place, std::string_view title, const Livery& livery) {
    drawFramed(place, livery.paper, livery.rule);
    fillPlace(area(place.left, place.top, widthOf(place), headHeight), livery.accent);
    drawFitted(headOf(place), Align::left, Font::bodyBold, white, title);
    return {place.left + 1, place.top + headHeight, place.right - 1, place.bottom - 1};
}

void GuiScissorSet(double x, double y, double width, double height) {
    pen.clip = area(x, y, width, height);
}

double drawButtonAt(const Rect& strip, Align end, Verb verb) {
    constexpr double pictureHeight = 32;
    // At the right end the width must be known before drawing, as the picture is placed by its
    // left edge.
    return DrawVerbIcon(verb, end == Align::left ? strip.left : strip.right - VerbIconWidth(verb),
                        middleOf(strip) - pictureHeight / 2);
}

// ---- Words ----

void printLine(const Rect& place, Align align, Font font, int colour, std::string_view text) {
    const KeepPen kept;
    LocSetFont(font);
    // Tries smaller fonts only while the words are too wide: first body, then small. Each pass
    // measures with the font set last, so a caps line that fits in body stays there.
    for (const Font smaller : {font == Font::small ? font : Font::body, Font::small})
        if (textSize(text).width > widthOf(place)) LocSetFont(smaller);
    const Size size = textSize(text);
    // Never negative, so words that are still too long start at the left edge. In a place 100
    // wide, words of 60 leave 40: centred they move in by 20, aligned right by 40.
    const double spare = std::max(0.0, widthOf(place) - size.width);
    const double indent = align == Align::left ? 0 : align == Align::right ? spare : spare / 2;
    TextScrollFit(std::round(place.left + indent),
                  std::round(middleOf(place) + 1 - size.height / 2), widthOf(place), colour, text);
}

// ---- The keyboard ----

void playKeyClick() { playUi(fancy.oneOf({key1, key2, key3})); }

void moveInColumn(const oCareer& hub, int& cursor, int count) {
    // count must be at least 1, or the clamp's upper end would lie below its lower one.
    cursor = std::clamp(cursor + hub.keyDownPress - hub.keyUpPress, 0, count - 1);
    if (hub.keyDownPress || hub.keyUpPress) playKeyClick();
}
