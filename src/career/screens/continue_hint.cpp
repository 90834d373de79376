/*
 * Draws a prompt centred on a point and lays a tap area for Select around it. The variants build
 * on each other, so words, plate and tap area share one measure.
 */
#include "career/screens/continue_hint.h"

#include <cmath>

#include "data/pictures/interface.h"
#include "engine/clock.h"
#include "input/tap_areas.h"
#include "input/verbs.h"
#include "text/draw_text.h"
#include "text/kit.h"

static std::string continueText() { return LocIconTag("accept") + " " + Loc("UI_Nav_FinishLabel"); }

static Rect plateOf(double x, double y, const std::string& text) {
    const double half = std::round(markupSize(text).width / 2) + 12;
    return {x - half, y - 15, x + half, y + 15};
}

void drawSelectHint(double x, double y, const std::string& text) {
    LocSetFont(Font::caps);
    tapButton(Verb::accept, plateOf(x, y, text));
    TextShadowMarkup(x, y, Align::centre, Align::middle, white, black, text);
}

void drawContinueHint(double x, double y) { drawSelectHint(x, y, continueText()); }

void drawContinueButton(double x, double y) {
    // Needed before plateOf measures the text, though drawSelectHint sets it again.
    LocSetFont(Font::caps);
    // Moves y once for plate, words and tap area, so they bob together, by 2 at most.
    y += std::round(2 * std::sin(gameClock.microseconds() * 0.00001));
    drawBox(sBoxButton, plateOf(x, y, continueText()));
    drawContinueHint(x, y);
}
