#include "career/computer/meal_plan.h"

#include "career/hub/hub.h"
#include "engine/fields.h"

void MealPlanPage::fields(Fields& f) {
    f("mealMenuState", mealMenuState);
    f("mealDayIndex", mealDayIndex);
    f("mealCraftHover", mealCraftHover);
    f("mealCraftHoverIndex", mealCraftHoverIndex);
}

void updateMealPlan(oCareer& hub) {
    if (hub.keyBack) hub.backToMenu();
}

void drawMealPlan(oCareer&) {}

Rect mealSlotPlace(int) { return {}; }

Rect mealButtonPlace(int) { return {}; }
