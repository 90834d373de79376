// The boat on the lake, and what the player is told there.

#include <cmath>

#include "activities/gym/drill.h"
#include "activities/jobs/boat.h"
#include "career/screens/popups.h"
#include "career/world/meals.h"
#include "data/pictures/computer.h"
#include "data/pictures/jobs.h"
#include "engine/clock.h"
#include "engine/num.h"
#include "engine/rooms.h"
#include "engine/screen.h"
#include "input/glyphs.h"
#include "text/draw_text.h"
#include "text/kit.h"
#include "text/terms.h"

// ---- On the lake ----

// The angler trembles when the line is about to go.
double oBoat::snapShake() const {
    // Rounded to whole pixels: a strain of 0.6 swings between -1 and 1, a strain of 1 between -2
    // and 2. At 0.5 or less, or with no bite, there is no shake.
    if (!line || !line->bite || line->strain() <= 0.5) return 0;
    return std::round(std::sin(gameClock.microseconds() * 0.00012) * 2 * line->strain());
}

// The rowing strip follows rowTimer, the same count that sounds the stroke: 80 left gives pose 0,
// 40 gives 4, and 1 gives 7. Without a rowing key he shows the pose that the update chose.
void oBoat::drawAngler(double atY, const draw::Look& look) const {
    constexpr int strokePoses = 8;
    if (state == State::arriving || (state == State::rowing && xInput != 0))
        drawTrainee(sBoatRower, (rowTimerInit - rowTimer) * strokePoses / rowTimerInit, x, atY,
                    look);
    else
        drawTrainee(sBoatBoxer, playerFrame, x, atY, look);
}

// With a fish on, the eye is on the bobber. A bubble there shows the one control that matters now,
// and forbids it while the line needs a rest.
void oBoat::drawAdvice() const {
    enum { bubble, forbidden };
    // A fish that can be landed outranks the need for rest, so the bubble then shows the landing
    // button and is not crossed out.
    const bool mustRest = line->needsRest && !canCatch;
    // When rest is due, the right stick is shown if reeling strains the line more than pulling;
    // otherwise it is the left stick, pushed toward the boat, against facing.
    const int control = canCatch ? IconPadIconForVerb(Verb::special)
                        : mustRest && line->reelStrain > line->pullStrain ? PadIcon::rightStick
                        : facing > 0                                      ? PadIcon::leftStickLeft
                                                                          : PadIcon::leftStickRight;
    // At least 40 px are kept between him and the bubble, so a bobber 12 px away doesn't bring it
    // over him.
    const double besideHim = std::max(std::abs(line->x - x), 40.0);
    const double atX = x + besideHim * facing, atY = lake::waterLine - 34;
    draw::sprite(sFishingBubble, bubble, atX, atY);
    drawDrillButton(control, atX, atY);
    if (mustRest) {
        draw::sprite(sFishingBubble, forbidden, atX, atY);
    } else if (!canCatch) {
        // Runs from 26 to 31 px and starts again, a pixel every 4 frames, so the arrow slides
        // toward the boat.
        const double away = 26 + gameClock.frame / 4 % 6;
        draw::sprite(sGreenArrow, 0, atX - away * facing, atY, {.xscale = double(-facing)});
    }
}

void oBoat::onDraw() {
    const double bob = 0.5 * std::sin(gameClock.frame / 20.0), side = facing;
    // The reflection is turned over and squashed to 0.6, and takes bob with the opposite sign, so
    // it moves up as the boat goes down.
    draw::sprite(sBoat, 0, x, y + 8 - bob, {side, -0.6, 0, pal::abyss, 0.25});
    // Each pose takes traineeLayers frames in the strip, so the multiplication finds the pose's
    // first one.
    draw::sprite(sBoatBoxer, playerFrame * traineeLayers, x, y + 8 - bob,
                 {side, -0.6, 0, pal::abyss, 0.25});
    draw::sprite(sBoat, 0, x, y + bob, {.xscale = side});
    drawAngler(y + bob + snapShake(), {.xscale = side});
    if (!line) return;
    const bool pulls = playerFrame == fighting;
    // While he pulls, the line starts on the other side of him and 10 px higher. The resting 40 px
    // is also where cast puts the new bobber.
    line->drawLine(x + (pulls ? -40 : 40) * side, y - (pulls ? 72 : 62), snapShake());
    if (line->bite) drawAdvice();
}

// ---- On the canvas ----

static double plateWidth(const std::string& text) {
    // The font must be the one that say draws with, or the measure is wrong. Rounding the half
    // keeps the width even: 51 becomes 52, plus 16 for the margins.
    LocSetFont(Font::bodyBold);
    return 2 * std::round(markupSize(text).width / 2) + 16;
}

static void say(double x, double y, const std::string& text, double width, double alpha = 1) {
    const KeepPen kept;
    const double half = width / 2;
    LocSetFont(Font::bodyBold);
    // A plate 100 wide has its middle kept 54 px or more from either side of the canvas, which
    // leaves 4 px clear.
    x = num::clamp(std::round(x), half + 4, canvasWidth - half - 4);
    fillPlace({x - half, y - 15, x + half, y + 15}, pal::night, 0.85 * alpha);
    pen.alpha = alpha;
    TextShadowMarkup(x, y, Align::centre, Align::middle, white, black, text, 1);
}

namespace {

// In the order of sFishingCues, which has two poses of each.
enum class Cue { row, standUp, sitDown, windUp, cast, pull, reel, land, takeIn, keep, letGo };

struct Prompt {
    Cue cue;
    const char* key;
    bool inUse = false;
};

}  // namespace

// promptBottom is a number of its own, not worked out from the cards; the cast's meter hangs from
// it, so taller cards need it moved.
constexpr double promptTop = 126, promptBottom = 214;
constexpr Rect catchCard{230, 44, 570, 170};

static double promptWidth(const Prompt& prompt) {
    return std::max(plateWidth(Loc(prompt.key)), sFishingCues->width + 4.0);
}

// Side by side, each a little film of what the control does, over its button and name. They keep
// as near to `middle` as the thumbs allow; where that is comes back.
static double drawRow(const std::vector<Prompt>& prompts, double middle, double top, int facing) {
    constexpr double gap = 10;
    // Starting at minus one gap cancels the one too many that the loop adds: widths of 80, 90 and
    // 100 make 270 plus two gaps, 290.
    double width = -gap;
    for (const Prompt& prompt : prompts) width += promptWidth(prompt) + gap;
    // A row wider than the space has no leeway and is centred on the canvas.
    const double leeway = std::max(0.0, (widthOf(room::upper) - width) / 2);
    middle = std::round(num::clamp(middle, canvasWidth / 2 - leeway, canvasWidth / 2 + leeway));
    double left = middle - width / 2;
    for (const Prompt& prompt : prompts) {
        const double centre = left + promptWidth(prompt) / 2;
        // A control in use holds its second pose, and the others swap poses every 30 frames: cast
        // is cue 4, so its poses are 8 and 9.
        const int pose = 2 * int(prompt.cue) + (prompt.inUse || gameClock.frame / 30 % 2);
        const Rect picture =
            area(centre - sFishingCues->xorigin, top, sFishingCues->width, sFishingCues->height);
        const Rect card{left, top - 2, left + promptWidth(prompt), picture.bottom + 32};
        fillPlace(inset(card, -2), prompt.inUse ? pal::gold : pal::ink);
        fillPlace(card, pal::night);
        drawTrainee(sFishingCues, pose, centre, top, {.xscale = double(facing)});
        say(centre, picture.bottom + 17, Loc(prompt.key), promptWidth(prompt));
        left += promptWidth(prompt) + gap;
    }
    return middle;
}

static double onCanvas(double roomX) { return (roomX - view.x) * canvasWidth / view.width; }

void oBoat::drawPrompts() const {
    const auto show = [&](double roomX, const std::vector<Prompt>& prompts) {
        return drawRow(prompts, onCanvas(roomX), promptTop, facing);
    };
    if (state == State::rowing) {
        show(x, {{Cue::row, "UI_Fish_PromptMove", xInput != 0},
                 {Cue::standUp, "UI_Fish_PromptStandUp"}});
    } else if (state == State::standing && powerMiniGame) {
        const double middle = show(x, {{Cue::cast, "UI_Fish_PromptCastRod"}});
        // Drawn around the middle that drawRow hands back, so the meter stays under its card even
        // when the row was held off the edge.
        drawBar(area(middle - 60, promptBottom + 4, 120, 14), rodPower, pal::scarlet);
    } else if (state == State::standing) {
        show(x,
             {{Cue::windUp, "UI_Fish_PromptCastPower"}, {Cue::sitDown, "UI_Fish_PromptSitDown"}});
    } else if (state == State::lineOut && canCatch) {
        show(line->x, {{Cue::land, "UI_Fish_PromptCatchFish"}});
    } else if (state == State::lineOut) {
        std::vector<Prompt> prompts = {
            {Cue::pull, "UI_Fish_PromptPullTowardsBoat", playerFrame == fighting}};
        if (hasReel()) prompts.push_back({Cue::reel, "UI_Fish_PromptReelIn"});
        // Only the hint depends on this distance; workLine lets him take the line in from
        // anywhere.
        if (std::abs(line->x - x) <= 32)
            prompts.push_back({Cue::takeIn, "UI_Fish_PromptStopFishing"});
        show((x + line->x) / 2, prompts);
    } else if (state == State::catchInHand && catchTimer == 0) {
        // The same test that holdCatch makes, so the label says beforehand whether there is room
        // to keep the fish.
        const bool fits = FridgeRoomForFish() > 0;
        drawRow({{Cue::keep, fits ? "UI_Fish_PromptAddToInventory" : "UI_Fish_PromptFridgeFull"},
                 {Cue::letGo, "UI_Fish_PromptLetFishGo"}},
                canvasWidth / 2, catchCard.bottom + 8, 1);
    }
}

// Over the bow or the stern, as near to that shore as the thumbs allow.
static void drawWayHome(double boatX) {
    constexpr double near = 256, aside = 90, y = 252;
    const double pulse = 0.85 + 0.15 * std::sin(gameClock.frame / 15.0);
    const auto point = [&](int side, const std::string& text) {
        const double width = plateWidth(text), half = width / 2;
        const double x = onCanvas(boatX) + aside * side;
        say(num::clamp(x, room::centre.left + half, room::centre.right - half), y, text, width,
            pulse);
    };
    // The arrows point to the two edges past which onUpdate ends the trip, at 0 and at twice the
    // room's width.
    if (boatX < near) point(-1, "< " + Loc("UI_Fish_ReturnHome"));
    if (boatX > 2 * currentRoom().width - near) point(1, Loc("UI_Fish_ReturnHome") + " >");
}

static void drawStrain(double y, const char* stick, double strain) {
    // Exactly 0.5 is still lime and exactly 0.75 still gold.
    const int colour = strain > 0.75 ? pal::scarlet : strain > 0.5 ? pal::gold : pal::lime;
    drawBar(area(330, y - 7, 136, 14), strain, colour);
    draw::sprite(sLineSnaps, 0, 474, y);
    LocSetFont(Font::body);
    TextShadowMarkup(328, y, Align::right, Align::middle, white, black, LocIconTag(stick));
}

static void drawCatchCard(const oFish& fish) {
    constexpr Rect card = catchCard;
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
    constexpr Rect sheet{158, 42, 642, 364};
    constexpr const char* steps[] = {
        "UI_Fish_InstrStep1", "UI_Fish_InstrStep2", "UI_Fish_InstrStep3", "UI_Fish_InstrStep4",
        "UI_Fish_InstrStep5", "UI_Fish_InstrStep6", "UI_Fish_InstrStep7"};
    drawPanel(sheet, Loc("UI_Fish_InstrTitle"));
    drawFitted(area(sheet.left + 14, sheet.top + 28, widthOf(sheet) - 28, 18), Align::centre,
               Font::bodyBold, ink::heading, Loc("UI_Fish_InstrSubtitle"));
    LocSetFont(Font::body);
    for (int step = 0; step < std::ssize(steps); ++step) {
        // Seven rows, 34 px apart, run from y 106 to 310, above the start line at 344.
        const double y = sheet.top + 64 + 34 * step;
        drawTrainee(sFishingSteps, step, sheet.left + 12, y);
        TextShadowMarkup(sheet.left + 76, y, Align::left, Align::middle, white, black,
                         Loc(steps[step]), 1);
    }
    LocSetFont(Font::caps);
    const std::string start = Loc("UI_Fish_InstrStart");
    TextShadowMarkup(centreOf(sheet), sheet.bottom - 20, Align::centre, Align::middle, white, black,
                     start);
    takeTapsOnPrompt(centreOf(sheet), sheet.bottom - 28, Align::centre, start);
}

void oBoat::onDrawScreen() {
    const KeepPen kept;
    if (fishingIntro) return drawInstructions();
    if (popupIsOpen()) return;
    if (confirmDisplay) return ConfirmMenuDraw(*this, {.title = Loc("UI_Confirm_ExitFishing")});
    drawPrompts();
    // Holds for rowing and standing only, the first two of the enum.
    if (state <= State::standing) drawWayHome(x);
    if (state == State::catchInHand && catchTimer == 0) drawCatchCard(*thisCatch);
    // The state is tested first, because line need not refer to a bobber in the others.
    if (state != State::lineOut || !line->bite) return;
    drawStrain(394, "axisLeftAll", line->pullStrain);
    if (hasReel()) drawStrain(428, "axisRightAll", line->reelStrain);
}
