#pragma once
// What the player has in him, in green or red, and how far a meal would fill him up, in blue.

#include "engine/sprite.h"

struct Meal;
struct Nutrition;

// Five rows that share the height of the place.
void drawNutritionBars(const Rect& place, const Meal& meal, int labelColour);

Nutrition nutritionAfter(const Meal& meal);  // more than he can hold is lost
