// The boat on the lake, and what the player is told there.

#include <cmath>

#include "activities/jobs/boat.h"
#include "career/hub/kit.h"
#include "career/screens/popups.h"
#include "career/world/meals.h"
#include "data/sprites.h"
#include "engine/clock.h"
#include "engine/num.h"
#include "engine/rooms.h"
#include "engine/screen.h"
#include "text/draw_text.h"
#include "text/terms.h"

// ---- On the lake ----

// The angler trembles when the line is about to go.
double oBoat::snapShake() const {
    if (!line || !line->bite || line->strain() <= 0.5) return 0;
    return std::round(std::sin(gameClock.microseconds() * 0.00012) * 2 * line->strain());
}

void oBoat::onDraw() {
    const double bob = 0.5 * std::sin(gameClock.frame / 20.0), side = facing;
    for (const Sprite part : {sBoat, sBoatBoxer})
        draw::sprite(part, playerFrame, x, y + 8 - bob, {side, -0.6, 0, pal::abyss, 0.25});
    draw::sprite(sBoat, 0, x, y + bob, {.xscale = side});
    draw::sprite(sBoatBoxer, playerFrame, x, y + bob + snapShake(), {.xscale = side});
    if (!line) return;
    const bool pulls = playerFrame == heaving;
    line->drawLine(x + (pulls ? -40 : 40) * side, y - (pulls ? 72 : 62), snapShake());
}

// ---- On the canvas ----

static void say(double x, double y, const std::string& text, double alpha = 1) {
    const KeepPen kept;
    LocSetFont(Font::bodyBold);
    const double half = std::round(markupSize(text).width / 2) + 8;
    x = num::clamp(std::round(x), half + 4, canvasWidth - half - 4);
    fillPlace({x - half, y - 15, x + half, y + 15}, pal::night, 0.85 * alpha);
    pen.alpha = alpha;
    TextShadowMarkup(x, y, Align::centre, Align::middle, white, black, text, 1);
}

static double onCanvas(double roomX) { return (roomX - view.x) * canvasWidth / view.width; }

void oBoat::drawPrompts() const {
    double middle = onCanvas(x), y = 88;
    const auto prompt = [&](const char* key) {
        say(middle, y, Loc(key));
        y += 32;
    };
    if (state == State::rowing) {
        prompt("UI_Fish_PromptStandUp");
        prompt("UI_Fish_PromptMove");
    } else if (state == State::standing && powerMiniGame) {
        prompt("UI_Fish_PromptCastRod");
        drawBar(area(std::round(middle) - 60, y - 6, 120, 14), rodPower, pal::scarlet);
    } else if (state == State::standing) {
        prompt("UI_Fish_PromptSitDown");
        prompt("UI_Fish_PromptCastPower");
    } else if (state == State::lineOut && canCatch) {
        prompt("UI_Fish_PromptCatchFish");
    } else if (state == State::lineOut) {
        middle = onCanvas((x + line->x) / 2);
        prompt("UI_Fish_PromptPullTowardsBoat");
        prompt("UI_Fish_PromptReelIn");
        if (std::abs(line->x - x) <= 32) prompt("UI_Fish_PromptStopFishing");
    } else if (state == State::catchInHand && catchTimer == 0) {
        middle = canvasWidth / 2;
        y = 204;
        prompt(FridgeRoomForFish() > 0 ? "UI_Fish_PromptAddToInventory"
                                       : "UI_Fish_PromptFridgeFull");
        prompt("UI_Fish_PromptLetFishGo");
    }
}

static void drawWayHome(double boatX) {
    constexpr double near = 256;
    const double pulse = 0.7 + 0.3 * std::sin(gameClock.frame / 15.0);
    if (boatX < near) say(0, 54, "< " + Loc("UI_Fish_ReturnHome"), pulse);
    if (boatX > 2 * currentRoom().width - near)
        say(canvasWidth, 54, Loc("UI_Fish_ReturnHome") + " >", pulse);
}

static void drawStrain(double y, const char* stick, double strain) {
    const int colour = strain > 0.75 ? pal::scarlet : strain > 0.5 ? pal::gold : pal::lime;
    drawBar(area(330, y - 7, 156, 14), strain, colour);
    LocSetFont(Font::body);
    TextShadowMarkup(328, y, Align::right, Align::middle, white, black, LocIconTag(stick));
}

static void drawCatchCard(const oFish& fish) {
    constexpr Rect card{230, 56, 570, 182};
    const Meal& meal = fish.meal;
    drawPanel(card, LocF("UI_Fish_TypeLabel", meal.names[0]));
    draw::sprite(sFishes, fish.type, card.left + 92, card.top + 62, {3, 3});
    drawWords(card.left + 92, card.bottom - 18, Align::centre, Font::caps, ink::heading,
              LocF("UI_Fish_WeightLabel", fish.weight));
    drawParagraph({card.left + 192, card.top + 32, card.right - 8, card.bottom - 4},
                  LocF("UI_Fridge_MealNutrients", meal.calorie, meal.vitamin, meal.mineral,
                       meal.water, meal.glucose));
}

static void drawInstructions() {
    constexpr Rect sheet{190, 48, 610, 340};
    constexpr const char* steps[] = {
        "UI_Fish_InstrStep1", "UI_Fish_InstrStep2", "UI_Fish_InstrStep3", "UI_Fish_InstrStep4",
        "UI_Fish_InstrStep5", "UI_Fish_InstrStep6", "UI_Fish_InstrStep7"};
    drawPanel(sheet, Loc("UI_Fish_InstrTitle"));
    drawFitted(area(sheet.left + 14, sheet.top + 28, widthOf(sheet) - 28, 18), Align::centre,
               Font::bodyBold, ink::heading, Loc("UI_Fish_InstrSubtitle"));
    LocSetFont(Font::body);
    double y = sheet.top + 66;
    for (const char* step : steps) {
        TextShadowMarkup(sheet.left + 16, y, Align::left, Align::middle, white, black, Loc(step),
                         1);
        y += 29;
    }
    LocSetFont(Font::caps);
    TextShadowMarkup(centreOf(sheet), sheet.bottom - 20, Align::centre, Align::middle, white, black,
                     Loc("UI_Fish_InstrStart"));
}

void oBoat::onDrawScreen() {
    const KeepPen kept;
    if (fishingIntro) return drawInstructions();
    if (popupIsOpen()) return;
    if (confirmDisplay) return ConfirmMenuDraw(*this, {.title = Loc("UI_Confirm_ExitFishing")});
    drawPrompts();
    if (state <= State::standing) drawWayHome(x);
    if (state == State::catchInHand && catchTimer == 0) drawCatchCard(*thisCatch);
    if (state != State::lineOut || !line->bite) return;
    drawStrain(394, "axisLeftAll", line->pullStrain);
    drawStrain(428, "axisRightAll", line->reelStrain);
}
