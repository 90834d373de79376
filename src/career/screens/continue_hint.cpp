#include "career/screens/continue_hint.h"

#include <cmath>

#include "data/sprites.h"
#include "engine/clock.h"
#include "text/draw_text.h"
#include "text/kit.h"

static std::string hintText() { return LocIconTag("accept") + " " + Loc("UI_Nav_FinishLabel"); }

void drawContinueHint(double x, double y) {
    LocSetFont(Font::caps);
    TextShadowMarkup(x, y, Align::centre, Align::middle, white, black, hintText());
}

void drawContinueButton(double x, double y) {
    LocSetFont(Font::caps);
    const double half = std::round(markupSize(hintText()).width / 2) + 12;
    y += std::round(2 * std::sin(gameClock.microseconds() * 0.00001));
    drawBox(sBoxButton, {x - half, y - 15, x + half, y + 15});
    drawContinueHint(x, y);
}
