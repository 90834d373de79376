#pragma once
// Food: the dishes, the day of four that the player plans, his fridge, and what is left of it in
// his body.

#include <array>
#include <string>

#include "data/career/body.h"

struct Dish {
    double cost, weight, calorie, vitamin, mineral, water, glucose;
};
inline constexpr int noDish = 0;  // an empty slot of the day
extern const std::array<Dish, dishKinds> dishes;

// ---- The plan ----

inline constexpr int mealPresetCount = 15;  // ten fixed ones, then the player's own

void MealInit();  // four empty slots
void MealPlanSetSlot(int slot, int dish);
void MealPlanEnter();        // its screen opens: the chosen preset, and once a tip
void MealPlanShowPreset();   // fills the slots from `body.mealPresetIndex`
void MealPresetStoreUser();  // the reverse, if that preset is the player's own
bool MealPresetIsUser(int preset);
std::string MealPresetLabel(int preset);
bool MealPlanTutorialActive();  // on the guided tour there are no presets
void CalculateWeightAndCostFromMeal();

// ---- The fridge ----

bool AddMeal(const Meal& meal);  // false: it is full
void UseMeal(int slot);          // the player eats it
bool CheckIfMealInventoryIsEmpty();
int MealInventoryFreeSlots();
int FridgeRoomForFish();  // less those that are caught already
void storeCaughtFish();   // as far as there is room; the rest is lost

// ---- The body ----

void DegradeRandomNutrition();  // a day passes, or a workout
void keepNutritionInRange();    // and works out `body.nutritionPercent`
