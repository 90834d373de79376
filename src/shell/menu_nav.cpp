/*
 * Moves menu cursors and fits long names into narrow fields. nav_repeat() turns held keys into
 * single steps, and grid_nav_wrap() turns a step into a new index. NameTickerText() measures a
 * name and picks the part to show by the game clock; TextShadowNameTicker() draws that part.
 */
#include "shell/menu_nav.h"

#include <algorithm>
#include <cmath>

#include "engine/clock.h"
#include "engine/num.h"
#include "engine/utf8.h"
#include "text/draw_text.h"

int grid_nav_wrap(int index, int count, int columns, int dx, int dy) {
    if (count <= 0) return 0;
    index = std::min(index, count - 1);
    if (dx != 0) index = num::wrap(index + dx, count - 1);
    const int rows = (count + columns - 1) / columns;
    if (dy != 0 && rows > 1) {
        // With 7 items in 3 columns, down from item 5 leads to row 2, where 2 * 3 + 2 = 8 is
        // beyond the end and becomes 6.
        const int row = num::wrap(index / columns + dy, rows - 1);
        index = std::min(row * columns + index % columns, count - 1);
    }
    return index;
}

int nav_repeat(int positiveHeld, int negativeHeld, NavRepeatState& state) {
    const int direction = num::sign(positiveHeld) - num::sign(negativeHeld);
    if (direction == 0) {
        state = {};
        return 0;
    }
    if (direction != state.dir) {
        // A fresh direction, or a reversed one, steps at once and then waits 10 frames.
        state = {.dir = direction, .timer = 10};
        return direction;
    }
    ++state.held;
    --state.timer;
    if (num::gt(state.timer, 0)) return 0;
    // The wait shrinks with the time held: after 10 frames it is 15 - 4.5 = 10.5, so the next step
    // comes 11 frames later. It ends at 4.
    state.timer = std::max(2.0, 15 - std::min(0.45 * state.held, 11.0));
    return direction;
}

// ---- Names ----

double NameTickerWidth(std::string_view text, bool markup) {
    return (markup ? markupSize(text) : textSize(text)).width;
}

std::string NameTickerText(std::string_view text, double width, bool ticking, bool markup,
                           std::string_view prefix, std::string_view suffix) {
    const auto fits = [&](std::string_view part) {
        return num::le(NameTickerWidth(std::string(prefix).append(part).append(suffix), markup),
                       width);
    };
    if (fits(text)) return std::string(text);

    const int length = signCount(text);
    int first = 0;
    if (ticking) {
        constexpr double rest = 1500, step = 350;  // milliseconds
        int last = 0;
        while (last < length - 1 && !fits(signsOf(text, last, length))) ++last;
        // The name rests at its start, moves on one sign each 350 ms, and rests at its end. If
        // last is 4, a round takes 3000 + 1400 = 4400 ms.
        const double now = std::fmod(gameClock.milliseconds(), rest * 2 + last * step);
        if (now >= rest) first = std::min(int((now - rest) / step), last);
    }
    // One sign is shown even where none fits.
    int count = 1;
    while (first + count < length && fits(signsOf(text, first, count + 1))) ++count;
    return std::string(signsOf(text, first, count));
}

void TextShadowNameTicker(double x, double y, double width, int colour, int shadowColour,
                          std::string_view text, bool ticking, double shadowOffset) {
    const std::string part = NameTickerText(text, width, ticking);
    const bool whole = part.size() == text.size();
    // A cut name starts at the field's left edge; centred, it would jitter as the width of its
    // part changes.
    TextShadow(whole ? x : x - width / 2, y, whole ? Align::centre : Align::left, Align::top,
               colour, shadowColour, part, shadowOffset);
}
