/*
 * Lets the player fill the four slots of a day's meals, order the day as one meal for the fridge,
 * or go to the fridge. updateMealPlan passes input to one handler at a time: an open question
 * first, then the dish chooser, and otherwise the buttons or the slots, as mealCraftHover says. A
 * dish being tried sits in body.mealSelectIndex and enters the plan when it is selected. The plan
 * lives in the shared body state, so ordering it or leaving the page clears it. While the
 * trainer's lesson runs, its current step decides which of these actions are let through.
 */
#include "career/computer/meal_plan.h"

#include <algorithm>

#include "activities/tour_gate.h"
#include "career/computer/browser.h"
#include "career/computer/item_panels.h"
#include "career/home/nutrition_bars.h"
#include "career/hub/hub.h"
#include "career/screens/cash_particle.h"
#include "career/towel_boy_gate.h"
#include "career/world/meals.h"
#include "data/career/economy.h"
#include "data/pictures/career.h"
#include "data/pictures/computer.h"
#include "data/pictures/interface.h"
#include "data/sounds/career.h"
#include "data/sounds/interface.h"
#include "engine/clock.h"
#include "engine/fields.h"
#include "engine/num.h"
#include "engine/screen.h"
#include "input/verbs.h"
#include "shell/sfx.h"
#include "text/draw_text.h"
#include "text/letters.h"

constexpr int slotCount = 4;

// ---- While the trainer shows how to order, only what he asks for can be done ----

static int lessonStep() { return tourStep(TourScene::selectMeal); }
static bool inLesson() { return lessonStep() != TourStep::none; }
// Outside the lesson the step is none, which no caller lists, so a test of the form
// !lessonIsAt({...}) holds back nothing in ordinary play.
static bool lessonIsAt(std::initializer_list<int> steps) {
    return std::ranges::count(steps, lessonStep()) > 0;
}

// ---- Ordering ----

static Meal packedPlan(const oCareer& hub) {
    // The values are matched to Meal by position, so the order of these lines must follow the
    // order of its fields.
    Meal meal{body.mealPerDayWeightIncrease,
              body.mealPerDayCalorieIncrease,
              body.mealPerDayVitaminIncrease,
              body.mealPerDayMineralIncrease,
              body.mealPerDayWaterIncrease,
              body.mealPerDayGlucoseIncrease,
              {},
              {body.mealDay.begin(), body.mealDay.end()}};
    // One name is added for each slot, empty ones included, so the names stay in step with the
    // dishes copied above.
    for (const int dish : body.mealDay) meal.names.push_back(hub.mealName[dish]);
    return meal;
}

// A plan that was left standing would be eaten, and paid for, every night.
static void clearPlan(oCareer& hub) {
    MealInit();
    // Resets just the MealPlanPage part of the hub, its cursor and menu state, and leaves the rest
    // of the hub as it is.
    static_cast<MealPlanPage&>(hub) = {};
}

static void refuse(const char* tipKey) {
    TowelBoyTip(Loc(tipKey));
    playUi(aWrong2);
}

static void order(oCareer& hub) {
    // A total equal to the cash is accepted; only a larger one is refused.
    if (num::gt(body.mealPerDayTotalCost, economy.cash))
        return refuse("D_CareerTip_NotEnoughMoney");
    ConfirmMenuEnable(hub, false);
    // Adding comes before paying, so an order the fridge cannot take costs nothing and leaves the
    // plan as it was.
    if (!AddMeal(packedPlan(hub))) return refuse("D_CareerTip_FridgeFull");
    // The meal ordered during the lesson is free.
    if (!inLesson()) economy.cash -= body.mealPerDayTotalCost;
    if (lessonIsAt({TourStep::orderMeal}))
        setTourStep(TourScene::selectMeal, TourStep::mealOrdered);
    playUi(key1);
    rainCash();
    clearPlan(hub);
    // Has to follow clearPlan, whose reset would otherwise wipe the preset shown here.
    MealPlanShowPreset();
}

// ---- The cursor ----

static void leave(oCareer& hub, HubState screen) {
    playUi(key2);
    clearPlan(hub);
    hub.show(screen);
}

static void useButtons(oCareer& hub) {
    using namespace TourStep;
    // A reference, so the assignments below move the hub's own cursor.
    int& button = hub.mealCraftHoverIndex;
    if (hub.keySelect && button == MealPlanPage::fridgeButton) {
        if (lessonIsAt({goToFridge})) setTourStep(TourScene::selectMeal, atFridge);
        sound::stop(computerhum);
        leave(hub, HubState::fridge);
    } else if (hub.keySelect) {
        // With a total of zero there is nothing to order and no question opens. The lesson also
        // blocks a second order once it is waiting for the player to go to the fridge.
        if (body.mealPerDayTotalCost > 0 && !lessonIsAt({goToFridge})) ConfirmMenuEnable(hub, true);
    } else if (hub.keyRightPress) {
        hub.mealCraftHover = false;
    } else if (hub.keyDownPress && !lessonIsAt({orderMeal})) {
        // With two buttons, down and up can name their target outright. Down is held back while
        // the lesson waits for the order, which keeps the cursor off the fridge button.
        button = MealPlanPage::fridgeButton;
    } else if (hub.keyUpPress) {
        button = MealPlanPage::orderButton;
    }
}

static void chooseSlot(oCareer& hub) {
    using namespace TourStep;
    // Left from the first slot crosses over to the buttons. In the lesson this opens up only after
    // pickDish; the comparison relies on the numbers of the steps rising in the order they are
    // played.
    if (hub.keyLeftPress && hub.mealDayIndex == 0 && (!inLesson() || lessonStep() > pickDish)) {
        hub.mealCraftHover = true;
        hub.mealCraftHoverIndex = MealPlanPage::orderButton;
        return;
    }
    const int move = hub.keyRightPress - hub.keyLeftPress;
    if (move && !lessonIsAt({pickDish, goToFridge})) {
        // Stops at the first and last slot without wrapping; left from slot 0 has been dealt with
        // above when the crossing is allowed.
        hub.mealDayIndex = std::clamp(hub.mealDayIndex + move, 0, slotCount - 1);
        playKeyClick();
    }
    // In these steps the lesson wants something other than a new dish, so the chooser stays shut.
    if (hub.keySelect && !lessonIsAt({findSnack, dishFound, orderMeal, goToFridge})) {
        playUi(key1);
        hub.mealMenuState = MealPlanPage::choosingDish;
    }
}

static void chooseDish(oCareer& hub) {
    const int slot = hub.mealDayIndex;
    // Points into the candidates and not the plan, so scrolling through dishes leaves body.mealDay
    // untouched until select.
    int& candidate = body.mealSelectIndex[slot];
    if (!inLesson() || lessonIsAt({TourStep::pickDish}))
        candidate = num::wrap(candidate + hub.keyDownPress - hub.keyUpPress, dishKinds - 1);
    if (hub.keySelect) {
        // The dish must be in the plan before the preset is stored, because MealPresetStoreUser is
        // handed nothing and has to work from the shared state.
        MealPlanSetSlot(slot, candidate);
        MealPresetStoreUser();
        playUi(key1);
        playUi(snd_select);
        hub.mealMenuState = MealPlanPage::choosingSlot;
    } else if (hub.keyBack && !inLesson()) {
        // Backing out puts the candidate back to the dish in the plan, so the chooser opens on
        // that dish next time.
        candidate = body.mealDay[slot];
        playUi(key2);
        playUi(back);
        hub.mealMenuState = MealPlanPage::choosingSlot;
    }
}

static void turnPresets(const oCareer& hub) {
    // Both shoulder buttons together give 0 and turn nothing. Presets are also locked while the
    // tutorial is active.
    const int turn = hub.keyShoulderRightPress - hub.keyShoulderLeftPress;
    if (turn == 0 || MealPlanTutorialActive()) return;
    body.mealPresetIndex = num::wrap(body.mealPresetIndex + turn, mealPresetCount - 1);
    MealPlanShowPreset();
    playUi(scroll);
}

void updateMealPlan(oCareer& hub) {
    if (hub.confirmDisplay) {
        const oCareer::Answer answer = hub.answer();
        if (answer == oCareer::Answer::yes) order(hub);
        // During the lesson a no is ignored and the question stays up. A yes needs no closing
        // here, since order closes the question itself after its price test.
        if (answer == oCareer::Answer::no && !inLesson()) ConfirmMenuEnable(hub, false);
        return;
    }
    // While this scene exists the page takes no input, apart from an answer to a question that is
    // already open.
    if (tourSceneExists(TourScene::showMealplan)) return;
    if (hub.keyUpPress || hub.keyDownPress) playUi(scroll2);
    // Comes before the test for back, so that back in the chooser cancels the dish instead of
    // leaving the page.
    if (hub.mealMenuState == MealPlanPage::choosingDish) return chooseDish(hub);
    if (hub.keyBack && !inLesson()) return leave(hub, HubState::shopHub);
    turnPresets(hub);
    hub.mealCraftHover ? useButtons(hub) : chooseSlot(hub);
}

// ---- Drawing ----

constexpr WebSite mealShop{
    "UI_MealPlan_Header", "squaremeals.example/meal-plan/", sMealShopIdent, {.accent = pal::moss}};
constexpr Rect menuPlace{webPage.left, webPage.top, 245, 243};
constexpr Rect dayPlace{248, webPage.top, webPage.right, 243};
constexpr Rect dishPlace{webPage.left, 244, 462, 294}, totalPlace{webPage.left, 295, 462, 345};
constexpr Rect barsPlace{464, 244, webPage.right, 345};
constexpr double slotPitch = 98;

Rect mealSlotPlace(int slot) {
    // Slots are 98 apart and 97 wide, leaving a line of one between them: slot 2 runs from 446 to
    // 543 and slot 3 starts at 544.
    return area(dayPlace.left + 2 + slot * slotPitch, dayPlace.top + 19, slotPitch - 1, 84);
}
Rect mealButtonPlace(int button) {
    return area(menuPlace.left + 6, menuPlace.top + 24 + 39 * button, widthOf(menuPlace) - 12, 35);
}

static void drawButtons(const oCareer& hub) {
    constexpr const char* keys[] = {"UI_MealPlan_OrderButton", "UI_MealPlan_FridgeButton"};
    drawSection(menuPlace, Loc("UI_Computer_StoreMenu"), mealShop.livery);
    for (const int button : {MealPlanPage::orderButton, MealPlanPage::fridgeButton}) {
        const Rect place = mealButtonPlace(button);
        const bool chosen = hub.mealCraftHover && button == hub.mealCraftHoverIndex;
        // The same test as in useButtons: the order button goes grey when select on it would do
        // nothing. The grey wins over the chosen colour, though the moving frame is still drawn
        // round it.
        const bool idle = button == MealPlanPage::orderButton && body.mealPerDayTotalCost <= 0;
        drawFramed(place, idle ? pal::mist : chosen ? pal::orange : pal::green, pal::pine);
        fillPlace({place.left + 1, place.bottom - 4, place.right - 1, place.bottom - 1}, black,
                  0.25);
        drawFitted(margins(place, 3, 3), Align::centre, Font::caps, white, Loc(keys[button]));
        // The frame number is scaled from 60 game frames to the picture's own rate: at a rate of
        // 15 the picture changes every fourth game frame.
        if (chosen)
            draw::stretched(sBoxHiYellFrames, gameClock.frame * sBoxHiYellFrames->rate / 60,
                            place.left - 3, place.top - 3, widthOf(place) + 6, heightOf(place) + 6);
    }
}

static void drawPresetSelector() {
    if (MealPlanTutorialActive()) return;
    const Rect place = margins(headOf(dayPlace), 100, 100);
    const double glyph = drawButtonAt(place, Align::left, Verb::buttonL1);
    drawButtonAt(place, Align::right, Verb::buttonR1);
    drawFitted(margins(place, glyph, glyph), Align::centre, Font::bodyBold, white,
               MealPresetLabel(body.mealPresetIndex));
}

static void drawArrow(double x, double y, double direction) {
    // The dark copy, one to the right and one down, is drawn first so that it lies under the
    // bright arrow as its shadow.
    draw::sprite(sEmailArrowWhite, 0, x + 1, y + 1, {.yscale = direction, .tint = pal::ink});
    draw::sprite(sEmailArrowWhite, 0, x, y, {.yscale = direction, .tint = pal::lemon});
}

static void drawSlot(const oCareer& hub, int slot) {
    const Livery& livery = mealShop.livery;
    const Rect place = mealSlotPlace(slot);
    const bool chosen = !hub.mealCraftHover && slot == hub.mealDayIndex;
    const bool open = chosen && hub.mealMenuState == MealPlanPage::choosingDish;
    // The open slot shows the dish being tried; the others show what is in the plan.
    const int dish = open ? body.mealSelectIndex[slot] : body.mealDay[slot];
    const double centre = centreOf(place), top = place.top + 14;
    drawFramed(place, chosen ? pal::pine : livery.ground, chosen ? pal::gold : livery.ground);
    if (open) {
        // The icon is a square of 64 x scale, so half its width is taken off the centre: 24 at
        // 0.75, and 32 for the full size below. The smaller one leaves room for the arrows.
        Draw_Meal_Slot_Icon(dish, centre - 24, top + 5, 0.75);
        if (dish > noDish) drawArrow(centre, top + 7, 1);
        if (dish < dishKinds - 1) drawArrow(centre, top + 51, -1);
    } else {
        Draw_Meal_Slot_Icon(dish, centre - 32, top - 6);
    }
    const Rect words = margins(place, 2, 2);
    printLine({words.left, words.top + 1, words.right, words.top + 16}, Align::centre,
              Font::bodyBold, chosen ? pal::lemon : livery.words, hub.mealSlotName[slot]);
    if (dish != noDish)
        printLine({words.left, words.bottom - 15, words.right, words.bottom - 1}, Align::centre,
                  Font::body, chosen ? white : livery.words, hub.mealName[dish]);
}

// Six figures in three columns.
static void drawFacts(const Rect& place, const std::string& title, const std::string& price,
                      const std::array<std::string, 6>& facts) {
    const Rect inside = margins(drawSection(place, "", mealShop.livery), 14, 0);
    const Rect head = margins(headOf(place), 8, 0);
    drawFitted(margins(head, 0, 84), Align::left, Font::bodyBold, white, title);
    drawFitted(head, Align::right, Font::bodyBold, pal::lemon, price);
    const double width = widthOf(inside) / 3;
    // One size serves all six figures: if a single one is too wide for its column, they all go to
    // the small font.
    const bool allFit = std::ranges::all_of(facts, [&](const std::string& fact) {
        return LocStringWidth(fact, Font::body) <= width - 3;
    });
    // Filled down the columns, two to each. The whole-number division comes before the
    // multiplication, so fact 3 gives column 1 and row 1.
    for (int fact = 0; fact < 6; ++fact)
        printLine(area(inside.left + fact / 2 * width, inside.top + fact % 2 * 15, width - 3, 15),
                  Align::left, allFit ? Font::body : Font::small, mealShop.livery.words,
                  facts[fact]);
}

static void drawDish(const oCareer& hub) {
    if (hub.mealMenuState != MealPlanPage::choosingDish) {
        const Rect inside = drawSection(dishPlace, "", mealShop.livery);
        drawFitted(margins(headOf(dishPlace), 8, 0), Align::left, Font::bodyBold, white,
                   Loc("UI_MealPlan_SelectDish"));
        return drawParagraph(margins(inside, 14, 4), Loc("UI_MealPlan_Advice"),
                             mealShop.livery.faint);
    }
    // These are the figures of the dish being tried, which may not be the one in the plan yet.
    const int candidate = body.mealSelectIndex[hub.mealDayIndex];
    const Dish& dish = dishes[candidate];
    drawFacts(dishPlace, LocF("UI_MealPlan_Dish", hub.mealName[candidate]),
              LocF("UI_MealPlan_DishCost", dish.cost),
              {LocF("UI_MealPlan_WeightIncrease", dish.weight),
               LocF("UI_MealPlan_CalorieIncrease", dish.calorie),
               LocF("UI_MealPlan_VitaminIncrease", dish.vitamin),
               LocF("UI_MealPlan_MineralIncrease", dish.mineral),
               LocF("UI_MealPlan_WaterIncrease", dish.water),
               LocF("UI_MealPlan_GlucoseIncrease", dish.glucose)});
}

static void drawTotal(const Meal& day) {
    drawFacts(
        totalPlace, Loc("UI_MealPlan_MealTotal"),
        LocF("UI_MealPlan_TotalCost", LocThousands(body.mealPerDayTotalCost)),
        {LocF("UI_MealPlan_TotalWeight", day.weight), LocF("UI_MealPlan_TotalCalorie", day.calorie),
         LocF("UI_MealPlan_TotalVitamin", day.vitamin),
         LocF("UI_MealPlan_TotalMineral", day.mineral), LocF("UI_MealPlan_TotalWater", day.water),
         LocF("UI_MealPlan_TotalGlucose", day.glucose)});
}

void drawMealPlan(oCareer& hub) {
    const Livery& livery = mealShop.livery;
    // Packed once, so that the totals and the nutrition bars are drawn from the same figures.
    const Meal day = packedPlan(hub);
    drawBrowser(mealShop);
    drawButtons(hub);
    drawSection(dayPlace, "", livery);
    drawPresetSelector();
    for (int slot = 0; slot < slotCount; ++slot) drawSlot(hub, slot);
    drawDish(hub);
    drawTotal(day);
    const Rect bars = drawSection(barsPlace, Loc("UI_Fridge_Nutrition"), livery);
    drawNutritionBars(margins(inset(bars, 1), 4, 16), day, livery.words);
    drawHeaderAndTaskbar(hub, sBannerMeal);
    ConfirmMenuDraw(hub, {.title = Loc("UI_Confirm_OrderMeal")});
}

void MealPlanPage::fields(Fields& f) {
    f("mealMenuState", mealMenuState).index(2);
    // mealDayIndex indexes the slot arrays in body without a check, so it must stay below
    // slotCount.
    f("mealDayIndex", mealDayIndex).index(slotCount);
    f("mealCraftHover", mealCraftHover);
    f("mealCraftHoverIndex", mealCraftHoverIndex).index(2);
}
