/*
 * Measures the title and rows in the caps font, makes a box as wide as the widest of them plus
 * margins, and draws it from back to front, handing over each row's rectangle as that row is
 * drawn.
 */
#include "text/popup_menu.h"

#include <algorithm>

#include "data/pictures/interface.h"
#include "input/tap_areas.h"
#include "shell/session.h"
#include "text/draw_text.h"
#include "text/kit.h"

void DrawPopupMenu(std::string_view title, std::span<const std::string> rows, int selected,
                   double x, double y, TapAreas* taps) {
    constexpr double rowHeight = 24, margin = 25, titleHeight = 24;
    LocSetFont(Font::caps);
    double width = textSize(title).width;
    for (const std::string& row : rows) width = std::max(width, textSize(row).width);
    width += 2 * margin;
    // The rows begin at 43 and 8 is left below them: three rows give 43 + 72 + 8 = 123.
    const double height = 43 + rowHeight * double(rows.size()) + 8;
    if (x == -1) x = (GUIWidth - width) / 2;
    if (y == -1) y = (GUIHeight - height) / 2;
    // Holds for a given y too, so a menu asked for near the bottom moves up until 4 remain below
    // it.
    y = std::min(y, GUIHeight - height - 4);

    draw::stretched(sBoxNew1, 0, x, y + 19, width, height - 19);
    draw::stretched(sBoxNew1, 0, x, y, width, titleHeight);
    draw::stretched(sBoxNewTitleBlueLight, 0, x + 3, y + 3, width - 6, 18);
    TextShadow(x + width / 2, y + 11, Align::centre, Align::middle, white, black, title);
    for (int i = 0; i < int(rows.size()); ++i) {
        const double top = y + 43 + rowHeight * i;
        Text(x + width / 2, top, Align::centre, Align::top, i == selected ? ink::heading : white,
             rows[i]);
        // The rectangles are as high as the row step, so they touch without gaps between rows.
        if (taps) taps->add(i, {x, top - 3, x + width, top - 3 + rowHeight});
    }
    pen.halign = Align::left;
    pen.valign = Align::top;
    pen.colour = white;
}
