#pragma once
// The fridge, from which the player eats what he has ordered or caught.

class Fields;
class oCareer;

struct FridgeScreen {
    int nutritionIndex = 0;       // the cursor, four places to a shelf
    bool nutritionHover = false;  // it is on the button to the meal plan instead

    void fields(Fields& f);
};

void updateFridge(oCareer& hub);
void drawFridge(oCareer& hub);
