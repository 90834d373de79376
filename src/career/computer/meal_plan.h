#pragma once
// The meal shop's page: the player makes a day of four dishes, and orders it into his fridge.

#include "engine/sprite.h"

class Fields;
class oCareer;

struct MealPlanPage {
    int mealMenuState = 0;        // 0 choosing a slot or a button, 1 choosing the slot's dish
    int mealDayIndex = 0;         // breakfast, lunch, dinner, snack
    bool mealCraftHover = false;  // the cursor is on the buttons
    int mealCraftHoverIndex = 0;  // 0 order, 1 to the fridge

    void fields(Fields& f);
};

void updateMealPlan(oCareer& hub);
void drawMealPlan(oCareer& hub);
Rect mealSlotPlace(int slot);
Rect mealButtonPlace(int button);
