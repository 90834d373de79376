/*
 * Draws the clock at the top of the screen, either a bout's, with the round's card behind it, or
 * the plain box of a tutorial. Both take their upper edge from clockTop, so they move down
 * together when the touch buttons are seen.
 */
#include "match/screens/round_timer.h"

#include <cmath>
#include <string>

#include "data/palette.h"
#include "data/pictures/displays.h"
#include "data/pictures/interface.h"
#include "engine/num.h"
#include "engine/screen.h"
#include "input/touch_pad.h"
#include "match/control.h"
#include "text/draw_text.h"
#include "text/kit.h"

constexpr double centre = canvasWidth / 2;

// Below the touch gamepad's buttons, if they are there.
static double clockTop() { return touchPadIsSeen() ? 37 : 6; }

// 7 becomes "07"; 12 stays as it is.
static std::string twoDigits(int number) {
    return (number < 10 ? "0" : "") + std::to_string(number);
}

static void drawCard(const oControl& control, double top) {
    const double height = control.roundCardY;
    // The share of the way out, from initYCard to maxYCard. If these were 0 and 40, a height of 8
    // would give 0.2, and the card would still be blank.
    const double out = (height - control.initYCard) / (control.maxYCard - control.initYCard);
    if (num::le(height, 0.5)) return;
    draw::stretched(sRoundCard, 0, centre - 32, top + 20, 64, height);
    if (num::le(num::clamp(out, 0, 1), 0.2)) return;  // its words are behind the clock
    setFontToFit(Loc("HUD_RoundLabel"), 60);
    Text(centre, top + 0.6 * height, Align::centre, Align::middle, black, Loc("HUD_RoundLabel"));
    LocSetFont(Font::large);
    Text(centre, top + 1.1 * height - 4, Align::centre, Align::middle, black,
         std::to_string(control.currentRound));
}

void DrawRoundTimer(const oControl& control) {
    const KeepPen kept;
    const double top = clockTop();
    // The card comes first, so that the clock covers its upper end.
    drawCard(control, top);
    draw::sprite(sRoundClock, 0, centre, top);
    LocSetFont(Font::large);
    // Fractions are cut off: 125.9 shows as 02:05.
    const int seconds = int(control.countdown_seconds);
    Text(centre, top + 19, Align::centre, Align::middle, white,
         twoDigits(seconds / 60) + ":" + twoDigits(seconds % 60));
}

void DrawSparTimer(int secondsLeft) {
    const KeepPen kept;
    LocSetFont(Font::caps);
    const std::string text = LocF("UI_Train_Time", twoDigits(secondsLeft));
    const double width = textSize(text).width + 24, top = clockTop();
    // Rounding the half width down keeps the left edge on a whole pixel.
    draw::stretched(sBoxBlack, 0, centre - std::floor(width / 2), top, width, 26);
    Text(centre, top + 14, Align::centre, Align::middle, white, text);
}
