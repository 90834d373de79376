/*
 * Draws the two halves of the looks pages: a pair of animated figures made from the fighter's
 * record, and a column of rows with labels, values and swatches. The rows go down in passes,
 * ground first, then values, swatches and labels. Each pass works out its own y from the row's
 * index, so all of them must keep to rowHeight. Movement comes from gameClock alone.
 */
#include "fight/art/char_edit.h"

#include <cmath>

#include "data/fighter.h"
#include "data/palette.h"
#include "data/pictures/boxer.h"
#include "data/pictures/interface.h"
#include "data/pictures/poses.h"
#include "engine/clock.h"
#include "fight/art/figures.h"
#include "shell/session.h"
#include "text/draw_text.h"
#include "text/kit.h"
#include "text/letters.h"

void DrawCharEditPreview(const Fighter& fighter, double size, double lift) {
    const double left = GUIWidth / 1.8, floor = GUIHeight / 1.5 - lift;
    // Nine pictures a second, as a million microseconds times 0.000009 is 9. Both figures take the
    // same count.
    const double clock = gameClock.microseconds() * 0.000009;
    const auto show = [&](Sprite body, double x) {
        draw::sprite(sBoxerShadow, 0, x, floor, {size, size, 0, pal::ink, 0.5});
        drawBoxerFigure(fighter,
                        {.body = body,
                         .frame = std::floor(clock),
                         .xscale = size,
                         .yscale = size + fighter.height,
                         .pigment = fighter.pigment},
                        x, floor);
    };
    show(sBoxerIdle, left + 64);
    show(sBoxerJab, left + 192);
}

constexpr double rowHeight = 24, firstRow = 94, rowsWidth = 336, valueX = GUIWidth / 4 - 16;

static void drawGround(int count, int selected) {
    // The panel shows 4 beyond the dusk on each side: three rows make a panel from 88 to 170 and a
    // fill from 92 to 166.
    drawPanel(area(-4, firstRow - 6, rowsWidth + 8, rowHeight * count + 10));
    pen.colour = pal::dusk;
    draw::fill(rectangle(0, firstRow - 2, rowsWidth, rowHeight * count + 2));
    pen.colour = white;
    for (int i = 0; i < count; ++i) {
        const double y = firstRow + rowHeight * i;
        if (i == selected) drawChosenRow(area(1, y - 1, rowsWidth - 2, rowHeight), false);
        draw::stretched(sUnderGloveLine, i == selected, 116, y + 4, 220, 16, {.tint = black});
        draw::stretched(sBoxTitlePanel, 0, 1, y, i == selected ? 140 : 130, 22,
                        {.tint = rgb(73, 106, 135)});
    }
}

// Left and right change what stands between them.
static void drawArrows(double y, double valueWidth) {
    pen.colour = pal::gold;
    const double left = valueX - 10, right = valueX + valueWidth + 10;
    draw::fill(triangle(left - 7, y, left, y - 6, left, y + 6));
    draw::fill(triangle(right + 7, y, right, y - 6, right, y + 6));
    pen.colour = white;
}

// Each list ends by its own length, so values or swatches may be shorter than labels. The labels
// alone set the height of the ground.
void DrawCharEditRows(const CharEditRows& rows, double left) {
    constexpr double textX = 32, further = 8, top = GUIHeight / 5;
    // The shift by `left` is undone at the very end, so no return may come before that.
    const double before = pen.transform.x;
    pen.transform.x += left;
    const int count = int(rows.labels.size());
    drawGround(count, rows.selected);
    LocSetFont(Font::body);
    for (int i = 0; i < int(rows.values.size()); ++i) {
        const double y = top + 16 + rowHeight * i;
        const std::string value = LocUpper(rows.values[i]);
        TextShadow(valueX, y, Align::left, Align::middle,
                   i < int(rows.valueColours.size()) ? rows.valueColours[i] : white, black, value);
        // Measured in the font and capitals it was drawn in, or the right arrow would miss the
        // text's end.
        if (i == rows.selected) drawArrows(y, textSize(value).width);
    }
    for (int i = 0; i < int(rows.swatches.size()); ++i) {
        const double y = top + 4 + rowHeight * i;
        draw::sprite(sColBox, 0, valueX, y, {.xscale = 2, .tint = rows.swatches[i]});
        draw::sprite(sColBoxOverlay, 0, valueX, y, {.xscale = 2});
        if (i == rows.selected) drawArrows(y + 11, 2 * sColBox->width);
    }
    LocSetFont(Font::caps);
    for (int i = 0; i < count; ++i) {
        const double y = top + fontMargin + rowHeight * i;
        const std::string label = LocUpper(rows.labels[i]);
        if (i != rows.selected) {
            TextShadow(textX, y, Align::left, Align::top, white, black, label);
            continue;
        }
        // Eight pictures a second. The chosen label moves from 32 to 40, and the glove is drawn at
        // 16.
        const double glove = gameClock.microseconds() * 0.000008;
        draw::sprite(sGlove, glove, textX + further - 24, top + 16 + rowHeight * i);
        Text(textX + further, y, Align::left, Align::top, ink::heading, label);
    }
    pen.transform.x = before;
}
