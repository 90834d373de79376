/*
 * Draws a panel with an optional title bar, and the ground of a chosen row with its glove. Both
 * stretch a picture to the size asked for; the title bar stays 22 units high.
 */
#include "text/panels.h"

#include "data/palette.h"
#include "engine/clock.h"
#include "text/draw_text.h"

void DrawPanel(double x, double y, double width, double height, std::string_view title,
               Sprite bar) {
    draw::stretched(sBoxNew1, 0, x, y, width, height);
    if (title.empty()) return;
    draw::stretched(bar, 0, x, y, width, 22);
    for (int i = 0; i < 3; ++i) {  // the station's slashes
        // The slashes stand 8 units apart and lean 9 to the right; the last one ends 5 units
        // before the panel's edge.
        const double foot = x + width - 34 + 8 * i;
        pen.colour = bar == sBoxNewTitleRed ? pal::scarlet : pal::azure;
        Shape slash;
        slash.add(foot, y + 21);
        slash.add(foot + 4, y + 21);
        slash.add(foot + 13, y + 1);
        slash.add(foot + 9, y + 1);
        draw::fill(slash);
    }
    LocSetFont(20);
    TextShadow(x + 10, y + 11, Align::left, Align::middle, pal::white, pal::ink, title, 1);
}

void DrawChosenRow(double x, double y, double width, double height, bool glove) {
    draw::stretched(sBoxRowChosen, 0, x, y, width, height);
    if (!glove) return;
    // Turns frames into pictures at 60 frames a second: with a rate of 12, frame 60 gives picture
    // 12.
    const double beat = gameClock.frame * sGlove->rate / 60;
    draw::sprite(sGlove, beat, x - 6, y + height / 2);
}
