/*
 * Lets the player pick a stored meal from a grid of shelves, confirm and eat it, or go on to the
 * meal plan through a button beyond the last slot. The cursor is a slot number plus a flag for the
 * button, and both live in the hub. An open question takes the whole update, so the slot can't
 * change between asking and eating. Drawing looks up the meal under the cursor afresh and shows
 * its dishes, names and nutrients, or advice if the slot has none.
 */
#include "career/home/fridge.h"

#include <algorithm>

#include "activities/tour_gate.h"
#include "career/home/nutrition_bars.h"
#include "career/hub/header.h"
#include "career/hub/hub.h"
#include "career/screens/popups.h"
#include "career/world/meals.h"
#include "data/career/people.h"
#include "data/pictures/career.h"
#include "data/pictures/computer.h"
#include "data/pictures/interface.h"
#include "data/sounds/interface.h"
#include "engine/fields.h"
#include "shell/sfx.h"
#include "text/draw_text.h"
#include "text/hint_bars.h"
#include "text/kit.h"

constexpr int toShelf = 4, lastSlot = mealInventoryMax - 1, mostDishes = 4;

// Gives null if the slot holds something other than a Meal, which is how empty places are told
// apart throughout.
static const Meal* mealIn(int slot) { return std::get_if<Meal>(&body.mealInventory[slot]); }

// Empty slots are dropped and the rest close up, so a position in the result is no longer the
// meal's own slot.
std::vector<int> dishesIn(const Meal& meal) {
    std::vector<int> served = meal.mealID;
    std::erase(served, noDish);
    return served;
}

// Names are matched to dishes by slot, so this has to look at the meal's own lists and not at
// dishesIn. A name beyond the end of mealID has no dish to check and is kept unless it is blank.
std::vector<std::string> dishNamesIn(const Meal& meal) {
    std::vector<std::string> names;
    for (std::size_t slot = 0; slot < meal.names.size(); ++slot) {
        const bool empty = slot < meal.mealID.size() && meal.mealID[slot] == noDish;
        if (!empty && !meal.names[slot].empty()) names.push_back(meal.names[slot]);
    }
    return names;
}

// ---- Choosing and eating ----

static void eat(int slot) {
    const Meal* meal = mealIn(slot);
    if (!meal) return;
    const double weightBefore = people.fighterPlayer->weight;
    // Weight and nutrition are noted before UseMeal, because the popup sets them against what
    // follows. `meal` points into the inventory and isn't read after that call.
    const Nutrition before = body.nutrition, after = nutritionAfter(*meal);
    body.ateToday = true;
    playUi(key1);
    UseMeal(slot);
    NewPopupFoodConsumed(weightBefore, people.fighterPlayer->weight, before, after);
}

static void moveOnShelves(oCareer& hub) {
    int& slot = hub.nutritionIndex;
    // The button is reached by going right from the end of a shelf, or down from the last slot.
    // The slot is set to the last one either way, so the panels show that meal while the button is
    // lit.
    if ((hub.keyRightPress && slot % toShelf == toShelf - 1) ||
        (hub.keyDownPress && slot == lastSlot)) {
        slot = lastSlot;
        hub.nutritionHover = true;
    } else {
        // Left and right move by 1, up and down by a shelf of 4. Left from slot 4 lands on 3, the
        // end of the shelf above; up from slot 2 gives -2, which the clamp makes 0.
        slot +=
            hub.keyRightPress - hub.keyLeftPress + toShelf * (hub.keyDownPress - hub.keyUpPress);
        slot = std::clamp(slot, 0, lastSlot);
    }
}

void updateFridge(oCareer& hub) {
    if (hub.confirmDisplay) {
        const oCareer::Answer answer = hub.answer();
        // Either answer closes the question, but just a yes eats. Without an answer it stays open
        // and the shelves stay still.
        if (answer != oCareer::Answer::none) ConfirmMenuEnable(hub, false);
        if (answer == oCareer::Answer::yes) eat(hub.nutritionIndex);
        return;
    }
    // The trainer waits until the first meal is eaten.
    const bool mayLeave = !tourSceneExists(TourScene::selectMeal);
    if (hub.keyBack && mayLeave) return hub.backToMenu();

    if (!hub.nutritionHover) {
        moveOnShelves(hub);
        // The flag is tested again because moveOnShelves may have set it a moment ago; select in
        // that same frame must not ask about a meal.
        if (hub.keySelect && !hub.nutritionHover && mealIn(hub.nutritionIndex))
            ConfirmMenuEnable(hub, true);
    } else if (hub.keyUpPress || hub.keyLeftPress) {
        hub.nutritionIndex = lastSlot;
        hub.nutritionHover = false;
    } else if (hub.keySelect && mayLeave) {
        // Resets just the fridge's part of the hub, so the next visit starts at slot 0 and off the
        // button.
        static_cast<FridgeScreen&>(hub) = {};
        hub.show(HubState::mealPlan);
        MealPlanEnter();
    }
}

// ---- Drawing ----

constexpr Rect servingPlace{460, 92, 796, 173}, mealPlace{460, 174, 650, 261};
constexpr Rect barsPlace{460, 262, 626, 346};
constexpr Rect buttonPlace{306, 322, 446, 350};

// Slot 5 is the second place on the second shelf: 202 + 60 = 262 across and 94 + 56 = 150 down.
// The 52 height leaves 4 between shelves.
Rect fridgeSlotPlace(int slot) {
    return area(202 + 60 * (slot % toShelf), 94 + 56 * (slot / toShelf), 60, 52);
}

static void drawFoodBox(const Rect& place, const Meal& meal) {
    const double x = centreOf(place), y = middleOf(place);
    draw::sprite(sFoodBox, 0, x, y);
    const std::vector<int> served = dishesIn(meal);
    // Up to four dishes fill a two by two pattern: the remainder of i picks the column, the
    // quotient the row.
    for (int i = 0; i < std::min(mostDishes, int(served.size())); ++i)
        draw::sprite(sMealsSmall, served[i], x + (i % 2 ? 13 : -13), y + (i / 2 ? 13 : -8));
}

// The box unpacked on a table, and beside it what it would do for him.
static void drawServing(const Meal& meal) {
    constexpr double pitch = 50;
    const Rect cloth =
        area(servingPlace.left + 3, servingPlace.top + 3, sTablecloth->width, sTablecloth->height);
    drawPanel(servingPlace);
    draw::sprite(sTablecloth, 0, cloth.left, cloth.top);
    const std::vector<int> served = dishesIn(meal);
    const int count = std::min(mostDishes, int(served.size()));
    // Even dishes are drawn first and higher up, odd ones after them and lower, so the front row
    // overlaps the back one. A single dish sits in the middle. With four, the offsets across are
    // -75, -25, 25 and 75.
    for (const int front : {0, 1}) {
        for (int i = front; i < count; i += 2)
            draw::sprite(sMeals, served[i], centreOf(cloth) + pitch * (i - (count - 1) / 2.0),
                         middleOf(cloth) + (count == 1 ? 0
                                            : front    ? 9
                                                       : -9));
    }
    const KeepPen kept;
    LocSetFont(Font::body);
    TextShadowExt(cloth.right + 6, servingPlace.top + 2, Align::left, Align::top, pal::ice,
                  pal::ink,
                  LocF("UI_Fridge_MealNutrients", meal.calorie, meal.vitamin, meal.mineral,
                       meal.water, meal.glucose),
                  15, widthOf(servingPlace), 1);
}

static void drawDishNames(const Meal& meal) {
    constexpr double line = 15;
    drawPanel(mealPlace, LocF("UI_Fridge_MealWeightGain", meal.weight));
    std::vector<std::string> names = dishNamesIn(meal);
    for (std::string& name : names) name.insert(0, "- ");
    // The fallback goes in after the dashes have been added, so it appears without one.
    if (names.empty()) names = {Loc("UI_Fridge_UnknownMeal")};
    for (int i = 0; i < std::min(mostDishes, int(names.size())); ++i)
        drawFitted(area(mealPlace.left + 10, mealPlace.top + titleHeight + 1 + line * i,
                        widthOf(mealPlace) - 18, line),
                   Align::left, Font::body, ink::plain, names[i]);
}

static void drawAdvice() {
    constexpr Rect place{mealPlace.left, servingPlace.top, mealPlace.right, mealPlace.bottom};
    drawPanel(place, Loc("UI_Common_Empty"));
    drawParagraph({place.left + 10, place.top + 28, place.right - 8, place.bottom - 4},
                  Loc("UI_Fridge_Advice"), ink::label);
}

void drawFridge(oCareer& hub) {
    draw::sprite(sKitchenBG, 0, 0, 0);
    for (int slot = 0; slot <= lastSlot; ++slot) {
        if (const Meal* meal = mealIn(slot)) drawFoodBox(fridgeSlotPlace(slot), *meal);
    }
    drawBox(sBoxButton, buttonPlace);
    drawFitted(inset(buttonPlace, 5), Align::centre, Font::caps,
               hub.nutritionHover ? ink::heading : ink::plain, Loc("UI_Fridge_MealplanButton"));
    // The negative inset makes the frame 2 larger than the button on each side.
    drawBox(sBoxHiYellThick,
            hub.nutritionHover ? inset(buttonPlace, -2) : fridgeSlotPlace(hub.nutritionIndex));

    const Meal* meal = mealIn(hub.nutritionIndex);
    if (meal) {
        drawServing(*meal);
        drawDishNames(*meal);
    } else {
        drawAdvice();
    }
    drawPanel(barsPlace);
    // The bars are drawn for an empty slot as well, from a default Meal.
    drawNutritionBars(
        {barsPlace.left + 8, barsPlace.top + 2, barsPlace.right - 4, barsPlace.bottom - 2},
        meal ? *meal : Meal{}, ink::plain);

    drawHeader(hub, {.banner = sBannerMeal});
    LocSetFont(Font::caps);
    Draw_Menu_Full_Navigate_No_Tab();
    ConfirmMenuDraw(hub, {.title = Loc("UI_Confirm_EatMeal")});
}

void FridgeScreen::fields(Fields& f) {
    f("nutritionIndex", nutritionIndex).index(mealInventoryMax);
    f("nutritionHover", nutritionHover);
}
