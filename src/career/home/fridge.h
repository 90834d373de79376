#pragma once
// The fridge, from which the player eats what he has ordered or caught.

#include <string>
#include <vector>

#include "engine/sprite.h"

class Fields;
class oCareer;
struct Meal;

struct FridgeScreen {
    int nutritionIndex = 0;       // the cursor, four places to a shelf
    bool nutritionHover = false;  // it is on the button to the meal plan instead

    void fields(Fields& f);
};

// What a box holds, without the slots of its day that were left empty.
std::vector<int> dishesIn(const Meal& meal);
std::vector<std::string> dishNamesIn(const Meal& meal);

void updateFridge(oCareer& hub);
void drawFridge(oCareer& hub);
Rect fridgeSlotPlace(int slot);
