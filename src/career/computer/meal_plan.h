#pragma once
// The meal shop's page: the player makes a day of four dishes, and orders it into his fridge.

#include "engine/sprite.h"

class Fields;
class oCareer;

struct MealPlanPage {
    static constexpr int choosingSlot = 0, choosingDish = 1;
    static constexpr int orderButton = 0, fridgeButton = 1;

    int mealMenuState = choosingSlot;  // or a button
    int mealDayIndex = 0;              // breakfast, lunch, dinner, snack
    bool mealCraftHover = false;       // the cursor is on the buttons
    int mealCraftHoverIndex = orderButton;

    void fields(Fields& f);
};

void updateMealPlan(oCareer& hub);
void drawMealPlan(oCareer& hub);
Rect mealSlotPlace(int slot);
Rect mealButtonPlace(int button);
