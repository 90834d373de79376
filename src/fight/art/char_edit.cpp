#include "fight/art/char_edit.h"

#include <cmath>

#include "data/fighter.h"
#include "data/sprites.h"
#include "engine/clock.h"
#include "fight/art/figures.h"
#include "shell/session.h"
#include "text/draw_text.h"
#include "text/letters.h"
#include "text/panels.h"

void DrawCharEditPreview(const Fighter& fighter) {
    constexpr double size = 3, left = GUIWidth / 1.8, floor = GUIHeight / 1.5;
    const double clock = gameClock.microseconds() * 0.000009;
    const auto show = [&](Sprite body, double x) {
        draw_figure(fighter,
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

void DrawCharEditRows(const CharEditRows& rows) {
    constexpr double rowHeight = 24, textX = 32, further = 8, top = GUIHeight / 5;
    constexpr double valueX = GUIWidth / 4 - 16;
    const int count = int(rows.labels.size());
    for (int i = 0; i < count; ++i) {
        const double down = rowHeight * i;
        const bool selected = i == rows.selected;
        draw::stretched(sUnderGloveLine, selected, 116, 98 + down, 220, 16, {.tint = black});
        draw::stretched(sBoxTitlePanel, 0, 1, 94 + down, selected ? 140 : 130, 22,
                        {.tint = rgb(73, 106, 135)});
    }
    LocSetFont(Font::body);
    for (int i = 0; i < int(rows.values.size()); ++i)
        TextShadow(valueX, top + 17 + rowHeight * i, Align::left, Align::middle,
                   i < int(rows.valueColours.size()) ? rows.valueColours[i] : white, black,
                   LocUpper(rows.values[i]));
    for (int i = 0; i < int(rows.swatches.size()); ++i) {
        const double y = top + 4 + rowHeight * i;
        draw::sprite(sColBox, 0, valueX, y, {.xscale = 2, .tint = rows.swatches[i]});
        draw::sprite(sColBoxOverlay, 0, valueX, y, {.xscale = 2});
    }
    LocSetFont(Font::caps);
    for (int i = 0; i < count; ++i) {
        const double y = top + fontMargin + rowHeight * i;
        const std::string label = LocUpper(rows.labels[i]);
        if (i != rows.selected) {
            TextShadow(textX, y, Align::left, Align::top, white, black, label);
            continue;
        }
        const double glove = gameClock.microseconds() * 0.000008;
        draw::sprite(sGlove, glove, textX + further - 24, top + 16 + rowHeight * i);
        Text(textX + further, y, Align::left, Align::top, highlight, label);
    }
}
