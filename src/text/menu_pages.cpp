/*
 * Draws the pause panel and the page of options that several menus share. Each drawing is laid out
 * anew from the number of rows, and nothing is kept between frames. For options, PageShape fits
 * the page to its height, optionRowPlace() derives one row's label and bar from it, and
 * drawOptionRows() uses those same places. A caller that handles fingers must therefore ask with
 * the same number of rows as it draws.
 */
#include "text/menu_pages.h"

#include <algorithm>
#include <cmath>

#include "data/palette.h"
#include "data/pictures/interface.h"
#include "engine/clock.h"
#include "engine/screen.h"
#include "input/list_input.h"
#include "text/draw_text.h"
#include "text/kit.h"

// ---- Pause ----

void dimForPause() {
    // Stretches a single picture over the whole canvas, so this must be drawn before the panel or
    // it would dim that too.
    draw::stretched(sPixel, 0, 0, 0, canvasWidth, canvasHeight,
                    {.tint = pal::night, .alpha = 0.72});
}

void drawPausePanel(std::span<const std::string> rows, int chosen, TapAreas& taps) {
    constexpr double rowHeight = 24, width = 240, left = (canvasWidth - width) / 2;
    // The panel grows with its rows and stays centred. Three rows make 40 + 72 = 112 units: 30
    // above the rows, 10 below.
    const double height = 40 + int(rows.size()) * rowHeight, top = (canvasHeight - height) / 2;
    drawPanel(area(left, top, width, height), Loc("UI_Pause_Paused"), sBoxNewTitleRed);
    for (int row = 0; row < int(rows.size()); ++row) {
        const double y = top + 30 + rowHeight * row;
        if (row == chosen) drawChosenRow(area(left + 8, y, width - 16, rowHeight));
        LocSetFont(Font::caps);
        TextShadow(canvasWidth / 2, y + rowHeight / 2, Align::centre, Align::middle,
                   rowColour(row == chosen), black, rows[row]);
        // A finger may press the panel's full width, though the mark of the chosen row is 8 units
        // narrower at each side.
        addRow(taps, row, {left, y, left + width, y + rowHeight});
    }
}

// ---- Options ----

constexpr double pageWidth = 420, aboveRows = 28;

// Up to ten rows are pressed together until they end above the thumbs. The twelve of the graphics
// take all the height there is above the hints.
namespace {
struct PageShape {
    double squash, left = (canvasWidth - pageWidth) / 2, top, height;
    explicit PageShape(int rows) {
        const bool aboveThumbs = rows <= 10;
        // A row takes 36 units and the page 12 more; squash never exceeds 1, so short pages aren't
        // stretched. Six rows need 228 and keep their size. Ten need 372 and shrink to 258 / 372,
        // about 0.69; twelve need 444 and get 319.68 / 444 = 0.72.
        squash = std::min(1.0, (aboveThumbs ? 258 : 319.68) / (36 * rows + 12));
        height = aboveRows + squash * (36 * rows + 12);
        // Pages of up to ten rows sit 40 units above the middle, longer ones only 22, as they need
        // more of the height.
        top = std::floor(canvasHeight / 2 - (aboveThumbs ? 40 : 22) - height / 2);
    }
};
}  // namespace

// Places are rounded down to whole units. At a squash of 0.72 rows are 25.92 apart and 21 high,
// which leaves a gap between them. The bar keeps its 16 units however tight the page is.
OptionPlace optionRowPlace(int row, int rows) {
    const PageShape page(rows);
    const double top = std::floor(page.top + aboveRows + row * 36 * page.squash);
    const double height = std::floor(30 * page.squash), middle = std::floor(top + height / 2);
    constexpr double labelWidth = 240, barWidth = 130, barHeight = 16;
    const double left = page.left + 20, bar = left + labelWidth + 10;
    return {{left, top, left + labelWidth, top + height},
            {bar, middle - barHeight / 2, bar + barWidth, middle + barHeight / 2}};
}

static void drawOptionRow(const OptionRow& row, const OptionPlace& place, bool chosen) {
    const auto& [left, top, right, bottom] = place.label;
    const double middle = std::floor((top + bottom) / 2);
    if (chosen)
        drawChosenRow(place.label);
    else
        drawBox(sBoxRow, place.label);
    TextShadow(left + 12, middle, Align::left, Align::middle, rowColour(chosen, row.locked), black,
               row.label);

    const Rect& bar = place.bar;
    const double width = bar.right - bar.left, height = bar.bottom - bar.top;
    pen.colour = pal::ink;
    draw::fill(rectangle(bar.left, bar.top, width, height));
    pen.colour = row.locked ? pal::dusk : pal::blue;
    // filled is used as it comes, so it must lie between 0 and 1: 0.5 fills 65 of the 130 units.
    draw::fill(rectangle(bar.left, bar.top, std::round(width * row.filled), height));
    pen.colour = chosen ? pal::gold : pal::steel;
    draw::outline(rectangle(bar.left, bar.top, width, height));
    setFontToFit(row.value, width - 4);
    // Beside the thumb the value starts at the bar's left end, the part that stays visible;
    // otherwise it is centred.
    TextShadow(bar.left + (row.besideThumb ? 4 : width / 2), middle,
               row.besideThumb ? Align::left : Align::centre, Align::middle,
               rowColour(false, row.locked), black, row.value);
    // setFontToFit may have left a smaller font, which the next row's label would otherwise get.
    LocSetFont(Font::caps);
}

void drawOptionRows(std::string_view title, std::span<const OptionRow> rows, int chosen) {
    const PageShape page(int(rows.size()));
    drawPanel(area(page.left, page.top, pageWidth, std::round(page.height)), title);
    LocSetFont(Font::caps);
    for (int i = 0; i < int(rows.size()); ++i)
        drawOptionRow(rows[i], optionRowPlace(i, int(rows.size())), i == chosen);
    pen.halign = pen.valign = Align::left;
}
