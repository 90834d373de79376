/*
 * Draws the backdrops, boxes, bars, rows and lines of text that screens put together. The larger
 * pieces are built from the smaller: a list row is a box plus fitted words, and a labelled value
 * is two fitted texts side by side. Everything draws through one shared pen, so functions that
 * change it create a KeepPen first. Text is measured before it is drawn, and a smaller font is
 * tried when it is too wide or too tall.
 */
#include "text/kit.h"

#include <algorithm>
#include <cmath>

#include "data/pictures/interface.h"
#include "engine/clock.h"
#include "engine/screen.h"
#include "text/draw_text.h"
#include "text/letters.h"

// ---- Backdrops ----

void drawDriftingBackdrop(Sprite picture) {
    const double spare = std::max(0.0, double(picture->width) - canvasWidth);
    // Runs from 0 to 1 and back in about 5655 frames (2 pi times 900). With 200 units to spare,
    // the picture starts at -100 and drifts between 0 and -200; one no wider than the canvas stays
    // at 0.
    const double sway = 0.5 + 0.5 * std::sin(gameClock.frame / 900.0);
    draw::sprite(picture, 0, -spare * sway, 0);
}

void drawTiledBackdrop(Sprite picture, double shift) {
    // A shift that keeps growing is cut to less than one picture width: 130 over a picture 64 wide
    // becomes 2.
    draw::tiled(picture, 0, 0, 0, canvasWidth, canvasHeight, std::fmod(shift, picture->width));
}

void dimScreen(double alpha) { fillPlace(area(0, 0, canvasWidth, canvasHeight), black, alpha); }

// ---- Shapes ----

void fillPlace(const Rect& place, int colour, double alpha) {
    // drawBar relies on this when its share is 0: neither the filling nor its highlight is drawn.
    if (widthOf(place) <= 0 || heightOf(place) <= 0) return;
    const KeepPen kept;
    pen.colour = colour;
    pen.alpha = alpha;
    draw::fill(rectangle(place.left, place.top, widthOf(place), heightOf(place)));
}

void drawBox(Sprite box, const Rect& place) {
    draw::stretched(box, 0, place.left, place.top, widthOf(place), heightOf(place));
}

void drawPanel(const Rect& place, std::string_view title, Sprite bar) {
    drawBox(sBoxNew1, place);
    if (title.empty()) return;
    const KeepPen kept;
    const Rect titleBar{place.left, place.top, place.right, place.top + titleHeight};
    drawBox(bar ? bar : sBoxNewTitleBlue, titleBar);
    // Scarlet goes with the red bar alone; any other bar, or none given, has azure slashes.
    pen.colour = bar == sBoxNewTitleRed ? pal::scarlet : pal::azure;
    for (int i = 0; i < 3; ++i) {  // the station's slashes
        // The slashes stand 8 apart and lean right. In a panel that ends at 604 their feet start
        // at 570, 578 and 586, and the last one's tip reaches 599.
        const double foot = place.right - 34 + 8 * i;
        Shape slash;
        slash.add(foot, place.top + 21);
        slash.add(foot + 4, place.top + 21);
        slash.add(foot + 13, place.top + 1);
        slash.add(foot + 9, place.top + 1);
        draw::fill(slash);
    }
    LocSetFont(Font::caps);
    TextShadow(place.left + 10, place.top + 11, Align::left, Align::middle, pal::white, pal::ink,
               title, 1);
}

void drawBar(const Rect& place, double share, int colour) {
    fillPlace(place, pal::slate);
    Rect filled = inset(place, 1);
    fillPlace(filled, pal::ink);
    // Shares outside 0 to 1 are clamped, and the edge lands on a whole unit: 0.256 of an inner
    // width of 100 fills 26.
    filled.right = filled.left + std::round(widthOf(filled) * std::clamp(share, 0.0, 1.0));
    fillPlace(filled, colour);
    // Cut down to one line after the right edge is set, so the highlight is only as long as the
    // filling.
    filled.bottom = filled.top + 1;
    fillPlace(filled, white, 0.35);
}

void drawChosenRow(const Rect& place, bool glove) {
    drawBox(sBoxRowChosen, place);
    if (!glove) return;
    // Turns game frames into pictures of the glove, counting 60 frames to a second: at a rate of
    // 15, frame 120 gives picture 30.
    const double beat = gameClock.frame * sGlove->rate / 60;
    draw::sprite(sGlove, beat, place.left - 6, place.top + heightOf(place) / 2);
}

void drawListRow(const Rect& place, std::string_view label, bool chosen, bool locked) {
    if (chosen)
        drawChosenRow(place);
    else
        drawBox(sBoxRow, place);
    drawFitted({place.left + 12, place.top, place.right - 6, place.bottom}, Align::left, Font::caps,
               rowColour(chosen, locked), label);
}

void drawScrollBar(double x, double top, double bottom, int firstShown, int shown, int all) {
    // Also keeps the division by all - shown below from being one by zero.
    if (all <= shown) return;
    // In proportion to the rows shown, but at least 12 long. With a track of 200 and 5 of 20 rows,
    // the thumb is 50; at firstShown 15, the last possible, it is moved by 150 and ends exactly at
    // the bottom.
    const double track = bottom - top, thumb = std::round(std::max(12.0, track * shown / all));
    const KeepPen kept;
    pen.colour = white;
    pen.alpha = 0.35;
    draw::fill(rectangle(x, top, 4, track));
    pen.alpha = 1;
    draw::fill(
        rectangle(x, std::round(top + (track - thumb) * firstShown / (all - shown)), 4, thumb));
}

void drawSpotlight(double x, double y, double width, double height, int colour) {
    const KeepPen kept;
    pen.colour = colour;
    pen.alpha = 0.2;
    // Three nested beams overlap, so the middle gets three coats of light and the rim one. For a
    // width of 100 the half widths at the foot are 50, 42 and 34.
    for (const double share : {1.0, 0.84, 0.68}) {
        const double foot = width * share / 2, head = foot * 0.45;
        Shape beam;
        beam.add(x - foot, y);
        beam.add(x + foot, y);
        beam.add(x + head, y - height);
        beam.add(x - head, y - height);
        draw::fill(beam);
    }
}

void drawHoldGauge(double x, double y, double radius, double held) {
    const KeepPen kept;
    pen.colour = pal::ink;
    draw::fill(circle(x, y, radius + 2));
    if (held >= 100) return Draw_Pie(x, y, 100, 100, white, radius, 1);
    // The shaking grows with the hold, to at most one unit up or down, and stops at 100, where the
    // full disc is drawn above instead.
    const double shake = std::sin(held) * held / 100;
    Draw_Pie(x, y + shake, held, 100, ink::heading, radius, 1);
    // The same slice again in white, ever stronger, so the colour turns from ink::heading to white
    // as the gauge fills.
    Draw_Pie(x, y + shake, held, 100, white, radius, held / 100);
}

// ---- Words ----

int rowColour(bool chosen, bool locked) {
    // Being locked is tested first, so a chosen row that is locked never gets the heading colour.
    if (locked) return chosen ? pal::mist : pal::steel;
    return chosen ? ink::heading : white;
}

void setFontToFit(std::string_view text, double width) {
    LocSetFont(Font::caps);
    // Each step measures in the font set last, so once the text fits, the later steps change
    // nothing. Small is the last resort and isn't measured. The font stays set for the caller.
    for (const Font smaller : {Font::bodyBold, Font::body, Font::small})
        if (textSize(text).width > width) LocSetFont(smaller);
}

void drawWords(double x, double y, Align align, Font font, int colour, std::string_view text) {
    const KeepPen kept;
    LocSetFont(font);
    TextShadow(x, y + 1, align, Align::middle, colour, pal::ink, text, 1);
}

// The x that a text with this alignment is drawn from: an edge of the place, or its centre.
static double anchorOf(const Rect& place, Align align) {
    return align == Align::left    ? place.left
           : align == Align::right ? place.right
                                   : centreOf(place);
}

void drawFitted(const Rect& place, Align align, Font font, int colour, std::string_view text) {
    // Caps go to body and then to small; a text asked for in small is never enlarged to body.
    for (const Font size : {font, font == Font::small ? font : Font::body, Font::small}) {
        if (LocStringWidth(text, size) <= widthOf(place))
            return drawWords(anchorOf(place, align), middleOf(place), align, size, colour, text);
    }
    // Not even small fits, so the text scrolls in the font first asked for, and `align` no longer
    // matters. TextScrollFit is given the top left corner, hence the alignment and the half height
    // taken off; the 1 matches the offset in drawWords.
    const KeepPen kept;
    LocSetFont(font);
    pen.halign = Align::left;
    pen.valign = Align::top;
    TextScrollFit(place.left, std::round(middleOf(place) + 1 - textSize(text).height / 2),
                  widthOf(place), colour, text, pal::ink);
}

void drawLabelled(const Rect& place, std::string_view label, std::string_view value,
                  int valueColour) {
    constexpr double gap = 8;
    // The value takes the width it needs, up to three quarters. In a place 200 wide, a value of 60
    // leaves the label 132; one of 180 is held to 150 and has to shrink or scroll.
    const double valueWidth =
        std::min(LocStringWidth(value, Font::bodyBold), widthOf(place) * 0.75);
    const double split = place.right - valueWidth;
    drawFitted({place.left, place.top, split - gap, place.bottom}, Align::left, Font::body,
               ink::label, label);
    // One unit wider than measured, so that rounding can't make a value that just fits count as
    // too long.
    drawFitted({split - 1, place.top, place.right, place.bottom}, Align::right, Font::bodyBold,
               valueColour, value);
}

void drawParagraph(const Rect& place, std::string_view text, int colour, Align align) {
    const KeepPen kept;
    const draw::TextLook look{.width = widthOf(place)};
    LocSetFont(Font::body);
    // Wrapped again when drawn, because the line breaks depend on the font. Small isn't measured,
    // so a very long text can still run out below the place.
    if (markupSize(wrapText(text, look.width), look).height > heightOf(place))
        LocSetFont(Font::small);
    pen.halign = align;
    pen.valign = Align::top;
    pen.colour = colour;
    draw::markup(anchorOf(place, align), place.top, wrapText(text, look.width), look);
}
