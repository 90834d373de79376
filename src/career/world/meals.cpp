#include "career/world/meals.h"

void MealInit() {}

void MealPlanSetSlot(int, int) {}

void MealPlanEnter() {}

void MealPlanShowPreset() {}

void MealPresetStoreUser() {}

std::string MealPresetLabel(int) { return {}; }

bool MealPlanTutorialActive() { return {}; }

void CalculateWeightAndCostFromMeal() {}

bool AddMeal(const Meal&) { return {}; }

void UseMeal(int) {}

bool CheckIfMealInventoryIsEmpty() { return {}; }

int MealInventoryFreeSlots() { return {}; }

int FridgeRoomForFish() { return {}; }

void storeCaughtFish() {}

void DegradeRandomNutrition() {}

const std::array<Dish, dishKinds> dishes = {};
