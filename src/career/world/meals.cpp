/*
 * Handles what the fighter eats and what it does to him: the day's plan, its presets, the fridge
 * and his nutrition. The plan is four indices into `dishes`, and its totals are stored in `body`
 * whenever it changes, to be charged later by CalculateWeightAndCostFromMeal. Meals in the fridge
 * work at once, through UseMeal. Eating and DegradeRandomNutrition may push the amounts past their
 * limits; keepNutritionInRange brings them back and works out the percentage.
 */
#include "career/world/meals.h"

#include <algorithm>
#include <utility>

#include "activities/tour_gate.h"
#include "career/towel_boy_gate.h"
#include "data/career/economy.h"
#include "data/career/people.h"
#include "data/career/story.h"
#include "data/sounds/career.h"
#include "engine/num.h"
#include "engine/random.h"
#include "shell/settings.h"
#include "shell/sfx.h"
#include "text/terms.h"

// clang-format off
const std::array<Dish, dishKinds> dishes = {{
    // cost  lb  calorie  vitamin  mineral  water  glucose
    {     0,  0,       0,       0,       0,     0,       0},  // nothing
    {     8,  1,     250,       3,      15,     3,       4},  // cheap porridge
    {    20,  1,     320,       6,      25,     3,       5},  // porridge
    {    30,  3,     800,       3,      40,     2,       3},  // TV dinner, meat
    {    35,  2,     550,       5,      45,     2,       2},  // TV dinner, fish
    {    50,  1,     350,      10,      60,     1,       0},  // chicken and rice
    {    70,  1,     500,      15,     100,     1,       0},  // the same, heaped
    {    40,  1,     350,      12,      20,     4,       8},  // yoghurt and fruit
    {    25,  3,     950,       2,      30,     2,       6},  // macaroni and cheese
    {   120,  4,    1200,       4,      90,     1,       0},  // steak
    {    40,  5,    1400,       2,      25,     2,      12},  // burger and fries
    {   150,  1,     650,      25,     120,     4,       1},  // salmon and vegetables
    {    90,  0,     250,      40,     100,     8,       1},  // kale salad
    {    60,  0,     150,      18,      40,    12,       2},  // cucumber salad
    {    30,  3,     500,       1,      15,     1,      22},  // cheap cheesecake
    {    90,  5,     550,       3,      20,     1,      25},  // cheesecake
}};

// Breakfast, lunch, dinner and snack; from the lightest day to the heaviest.
static constexpr std::array<int, 4> fixedPresets[] = {
    {13, 12,  5,  0},
    { 7, 12, 13,  7},
    { 2, 13,  4,  7},
    { 2,  5,  5,  7},
    { 2,  6,  4,  7},
    { 7, 11,  9, 12},
    { 2,  6,  9,  6},
    { 1,  3,  8,  1},
    { 8, 10,  3, 14},
    { 8,  9, 10, 15},
};
// clang-format on
static constexpr int firstUserPreset = int(std::size(fixedPresets));

// ---- The plan ----

static void addUpPlan() {
    // Adds up one column of the table over the four dishes of the day. The first preset, {13, 12,
    // 5, 0}, costs 60 + 90 + 50 + 0 = 200 and brings 750 calories.
    const auto total = [](double Dish::*column) {
        double sum = 0;
        for (const int dish : body.mealDay) sum += dishes[dish].*column;
        return sum;
    };
    body.mealPerDayTotalCost = total(&Dish::cost);
    body.mealPerDayWeightIncrease = total(&Dish::weight);
    body.mealPerDayCalorieIncrease = total(&Dish::calorie);
    body.mealPerDayVitaminIncrease = total(&Dish::vitamin);
    body.mealPerDayMineralIncrease = total(&Dish::mineral);
    body.mealPerDayWaterIncrease = total(&Dish::water);
    body.mealPerDayGlucoseIncrease = total(&Dish::glucose);
}

static void setPlan(const std::array<int, 4>& day) {
    // The plan and the selection shown for it are set together, so that they can't drift apart.
    body.mealDay = body.mealSelectIndex = day;
    addUpPlan();
}

void MealInit() { setPlan({noDish, noDish, noDish, noDish}); }

// `slot` runs from 0 to 3 and `dish` must be a row of the table; neither is checked. The change
// stays in the plan until MealPresetStoreUser copies it into a preset.
void MealPlanSetSlot(int slot, int dish) {
    body.mealDay[slot] = body.mealSelectIndex[slot] = dish;
    addUpPlan();
}

void CalculateWeightAndCostFromMeal() {
    // Uses the totals from the last change of plan. The plan's nutrients are not applied here.
    people.fighterPlayer->weight += body.mealPerDayWeightIncrease;
    economy.cash -= body.mealPerDayTotalCost;
}

// ---- Presets ----

bool MealPresetIsUser(int preset) { return preset >= firstUserPreset; }

// The fixed presets come first: with ten of them, 0 to 9 are read from the table, and 10 is the
// first of the player's own.
static const std::array<int, 4>& MealPresetMeals(int preset) {
    return MealPresetIsUser(preset) ? body.mealPresetsCareer[preset - firstUserPreset]
                                    : fixedPresets[preset];
}

std::string MealPresetLabel(int preset) {
    // Both kinds are counted from 1, so preset 10 is shown as the player's number 1.
    return MealPresetIsUser(preset) ? LocF("UI_MealPlan_PresetUser", preset - firstUserPreset + 1)
                                    : LocF("UI_MealPlan_Preset", preset + 1);
}

bool MealPlanTutorialActive() {
    // A new player counts as being in the tutorial even before its scenes exist, as long as he has
    // made no progress and picked no meal.
    return tourSceneExists(TourScene::showMealplan) || tourSceneExists(TourScene::selectMeal) ||
           (settings.newPlayer && story.tutorial.progress == 0 && !story.tutorial.selectMeal);
}

void MealPlanShowPreset() {
    // During the tutorial the plan on the table must stay, so no preset is laid over it.
    if (!MealPlanTutorialActive()) setPlan(MealPresetMeals(body.mealPresetIndex));
}

void MealPresetStoreUser() {
    // Fixed presets are never written to, and what is picked in the tutorial doesn't end up in a
    // preset.
    if (MealPresetIsUser(body.mealPresetIndex) && !MealPlanTutorialActive())
        body.mealPresetsCareer[body.mealPresetIndex - firstUserPreset] = body.mealDay;
}

void MealPlanEnter() {
    MealPlanShowPreset();
    // The tip is given once, and not before the tutorial has reached step 3. Until then each visit
    // checks again.
    if (body.mealPresetsTipShown || story.tutorial.progress < 3) return;
    TowelBoyTip(LocF("D_CareerTip_MealPresets", body.mealPresetsCareer.size()));
    body.mealPresetsTipShown = true;
}

// ---- The fridge ----

static bool isEmpty(const FridgeSlot& slot) { return !std::holds_alternative<Meal>(slot); }

bool AddMeal(const Meal& meal) {
    const auto slot = std::ranges::find_if(body.mealInventory, isEmpty);
    // A full fridge takes nothing, and the caller learns of it from the result.
    if (slot == body.mealInventory.end()) return false;
    *slot = meal;
    return true;
}

void UseMeal(int slot) {
    const Meal* meal = std::get_if<Meal>(&body.mealInventory[slot]);
    // An empty slot is passed over without a sound.
    if (!meal) return;
    people.fighterPlayer->weight += meal->weight;
    body.nutrition.calorie += meal->calorie;
    body.nutrition.vitamin += meal->vitamin;
    body.nutrition.mineral += meal->mineral;
    body.nutrition.water += meal->water;
    body.nutrition.glucose += meal->glucose;
    playUi(aChomp);
    playUi(aGulp);
    // A number in place of a meal marks the slot as empty. This comes last, because `meal` points
    // into the slot and would be left pointing at nothing.
    body.mealInventory[slot] = -1.0;
}

int MealInventoryFreeSlots() { return int(std::ranges::count_if(body.mealInventory, isEmpty)); }
bool CheckIfMealInventoryIsEmpty() { return MealInventoryFreeSlots() == mealInventoryMax; }
// Fish that are caught but not yet stored already claim their slots: with 5 free and 2 caught,
// there is room for 3 more.
int FridgeRoomForFish() { return MealInventoryFreeSlots() - int(body.fishCaught.size()); }

void storeCaughtFish() {
    // The catch is emptied as it is taken, so a second call can't store the same fish twice.
    // AddMeal's answer isn't looked at, so the catch should have been held to FridgeRoomForFish.
    for (const Meal& fish : std::exchange(body.fishCaught, {})) AddMeal(fish);
}

// ---- The body ----

// clang-format off
static constexpr struct {
    // Points to the member of Nutrition that the row is about, so that one loop can serve all
    // five.
    double Nutrition::*amount;
    int leastUsed, mostUsed;
} nutrients[] = {
    {&Nutrition::calorie, 8, 60},
    {&Nutrition::vitamin, 2,  7},
    {&Nutrition::mineral, 2, 10},
    {&Nutrition::water,   1,  3},
    {&Nutrition::glucose, 1,  4},
};
// clang-format on

void DegradeRandomNutrition() {
    // Each nutrient gets its own draw: calories drop by 8 to 60, water by 1 to 3.
    for (const auto& [amount, leastUsed, mostUsed] : nutrients)
        body.nutrition.*amount -= chance.between(leastUsed, mostUsed);
}

void keepNutritionInRange() {
    // A fresh Nutrition holds the full amounts, which serve as the upper limits.
    constexpr Nutrition full;
    double held = 0, room = 0;
    for (const auto& nutrient : nutrients) {
        double& amount = body.nutrition.*nutrient.amount;
        // The amount itself is corrected, before it is added up. No nutrient falls below 1, so
        // none ever runs out completely.
        amount = num::clamp(amount, 1, full.*nutrient.amount);
        held += amount;
        room += full.*nutrient.amount;
    }
    // The sums are compared, not the separate shares: 300 held out of 400 makes 75. A nutrient
    // with a large full amount therefore weighs more than one with a small amount.
    body.nutritionPercent = num::clamp(held / room * 100, 1, 100);
}
