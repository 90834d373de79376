/*
 * Draws what lies over the room while a drill or job runs, and offers the same text and label
 * pieces to the drills themselves. In each frame the controller looks up the drill and picks the
 * display by its state, changing nothing in the drill. When it first sees the result it takes a
 * snapshot of weight and energy, and from then on it draws the result alone.
 */
#include "activities/gym/drill_overlay.h"

#include <algorithm>
#include <cmath>
#include <cstdio>

#include "activities/gym/drill.h"
#include "career/screens/cash_particle.h"
#include "data/career/economy.h"
#include "data/career/people.h"
#include "data/pictures/training.h"
#include "engine/fields.h"
#include "engine/random.h"
#include "engine/screen.h"
#include "engine/world.h"
#include "input/tap_areas.h"
#include "input/verbs.h"
#include "text/draw_text.h"
#include "text/kit.h"
#include "text/letters.h"

static const Placeable<oTrainingController> placeable;

// ---- Pieces ----

std::string wholeText(double score) { return LocValue::written(std::floor(score)); }

void drawCallOut(double x, double y, std::string_view text, int colour, int shadow, double alpha) {
    const KeepPen kept;
    LocSetFont(Font::title);
    pen.alpha = alpha;
    TextShadow(x, y, Align::centre, Align::middle, colour, shadow, text, 4);
}

void drawDrillVignette() { drawBox(sDrillVignette, area(0, 0, canvasWidth, canvasHeight)); }

void drawStartLabel(const Rect& place, std::string_view text) {
    // The tap area is set in the same call that draws the label, so finger and eye share one
    // rectangle.
    tapButton(Verb::start, place);
    const KeepPen kept;
    drawBox(sWoodenLabel, place);
    LocSetFont(Font::bodyBold);
    TextShadowMarkup(centreOf(place), middleOf(place) + 1, Align::centre, Align::middle, ink::plain,
                     pal::ink, text, 1);
}

void drawPay(double x, double y, Font font, double dollars) {
    const std::string amount = LocThousands(std::floor(dollars));
    const double sign = LocStringWidth("$", font) + 2;
    // Sign and amount differ in colour and are drawn apart, but centred as one. With 12 for the
    // sign and its gap, and 40 for the amount, x = 400 puts the sign at 374 and the amount at 386.
    const double left = std::round(x - (sign + LocStringWidth(amount, font)) / 2);
    drawWords(left, y, Align::left, font, ink::good, "$");
    drawWords(left + sign, y, Align::left, font, ink::plain, amount);
}

// ---- Before and during the training ----

static void drawFigureBox(const Rect& box, const DrillFigure& figure) {
    drawFitted({box.left + 4, box.top + 3, box.right - 4, box.top + 21}, Align::centre, Font::caps,
               ink::plain, Loc(figure.heading));
    const double middle = box.top + 35;
    std::string factor;
    if (figure.multiplier > 0) factor = LocF("UI_Train_ComboMult", tenthsText(figure.multiplier));
    // The gap of 3 counts only if there is a factor, so a lone value stands in the middle of its
    // box, and a value with a factor is centred together with it.
    const double beside = factor.empty() ? 0 : LocStringWidth(factor, Font::bodyBold) + 3;
    const double width = LocStringWidth(figure.value, Font::large);
    const double left = std::round(centreOf(box) - (width + beside) / 2);
    drawWords(left, middle, Align::left, Font::large, figure.colour, figure.value);
    drawWords(left + width + 3, middle, Align::left, Font::bodyBold, drillInk::yellow, factor);
}

static void DrawScore(const pDrill& drill) {
    constexpr double boxWidth = 112;
    constexpr Rect panel = area(400 - 1.5 * boxWidth, 42, 3 * boxWidth, 54);
    drawBox(sDrillPanel, panel);
    double left = panel.left;
    for (const DrillFigure& figure : drill.panelFigures()) {
        if (left > panel.left) fillPlace(area(left, panel.top + 8, 1, 38), pal::steel);
        drawFigureBox({left, panel.top, left + boxWidth, panel.bottom}, figure);
        left += boxWidth;
    }
    if (!drill.spec.isJob()) return;
    drawBox(sDrillPanel, payPlace);
    drawPay(centreOf(payPlace), middleOf(payPlace), Font::caps, drill.pay());
}

static void DrawStartToContinue() {
    drawStartLabel(area(-8, 400, canvasWidth + 16, 36), Loc("UI_Nav_PressToStartTraining"));
}

static void DrawTimer(int timerNew) {
    // The first 30 frames show nothing. Then each word stands for 30 frames and comes in with a
    // beep of countDown: "2" from 120 to 62, "1" from 60 to 2, and the last word from 0 to -58.
    if (timerNew > 120) return;
    const std::string word = timerNew > 60 ? "2" : timerNew > 0 ? "1" : Loc("UI_Train_Go");
    // On a plate, for the boxer stands just there, and his suit may be of any colour.
    constexpr double x = canvasWidth / 2, y = canvasHeight / 2 - 36;
    // Leaves 16 on both sides of the word, and keeps the plate at least 60 wide for a narrow
    // digit.
    const double half = std::max(std::round(LocStringWidth(word, Font::title) / 2) + 16, 30.0);
    drawBox(sDrillPanel, {x - half, y - 30, x + half, y + 24});
    drawCallOut(x, y, word, drillInk::gold, rgb(169, 29, 0));
}

// ---- The object ----

void oTrainingController::onEndUpdate() {
    const Ref<pDrill> drill = first<pDrill>();
    // Taken once, and in time: showResult, which charges the player, runs no earlier than the
    // frame after endTraining has set this state. Taken again later, it would hold figures already
    // reduced.
    if (drill && drill->state == DrillState::result && !resultSnap)
        resultSnap = {people.fighterPlayer->weight, double(economy.energyBetweenMatch)};
}

void oTrainingController::onDrawScreen() {
    const Ref<pDrill> drill = first<pDrill>();
    if (!drill) return;
    if (resultSnap) return DrawResult(*drill, *resultSnap);
    if (drill->state == DrillState::start) drawDrillVignette();
    DrawScore(*drill);
    if (drill->state == DrillState::start) DrawStartToContinue();
    if (drill->state == DrillState::timer) DrawTimer(drill->timerNew);
    if (drill->isTraining()) drill->drawGauges();
}

void oTrainingController::fields(Fields& f) { f("resultSnap", resultSnap); }

void sendCashToPay(double x, double y, int notes) {
    // The banknotes live in the room but fly to a place on the canvas, so its point is scaled to
    // the view and moved by the view's corner. If the canvas is 800 wide and the view 400 wide
    // from x = 100, canvas x 400 becomes room x 300.
    const double payX = view.x + centreOf(payPlace) * view.width / canvasWidth;
    const double payY = view.y + middleOf(payPlace) * view.height / canvasHeight;
    while (notes-- > 0)
        create_cash(x + fancy.real(-8, 8), y + fancy.real(-8, 8), 1, 0.2, payX, payY);
}
