#pragma once
// The player's body between bouts: food, drugs and heart.

#include <array>
#include <string>
#include <variant>
#include <vector>

#include "data/drug.h"

class Fields;

// One packed meal, or a caught fish.
struct Meal {
    double weight = 0;  // pounds added when eaten; the rest is added to Nutrition
    double calorie = 0;
    double vitamin = 0;
    double mineral = 0;
    double water = 0;
    double glucose = 0;
    std::vector<std::string> names;  // of its dishes
    std::vector<int> mealID;

    void fields(Fields& f);
};

struct Nutrition {
    double calorie = 4000;
    double vitamin = 75;
    double mineral = 300;
    double water = 15;
    double glucose = 30;

    void fields(Fields& f);
};

inline constexpr int dishKinds = 16;
inline constexpr int mealInventoryMax = 16;

// A place in the fridge: a meal, or the number -1 when it is empty.
using FridgeSlot = std::variant<double, Meal>;
using Fridge = std::array<FridgeSlot, mealInventoryMax>;
Fridge emptyFridge();

struct Body {
    Drug currentDrug = Drug::none;
    int dayTookDrug = -1;

    Nutrition nutrition;            // today's
    double nutritionPercent = 100;  // not saved
    Fridge mealInventory = emptyFridge();
    std::array<std::array<int, 4>, 5> mealPresetsCareer =
        {};                    // the player's own plans: four dishes
    int mealPresetIndex = 10;  // not saved
    bool mealPresetsTipShown = false;

    // The plan that is being made: four dishes, those under the cursor, and the sums. Not saved.
    std::array<int, 4> mealDay = {}, mealSelectIndex = {};
    double mealPerDayTotalCost = 0;
    double mealPerDayWeightIncrease = 0;
    double mealPerDayCalorieIncrease = 0;
    double mealPerDayVitaminIncrease = 0;
    double mealPerDayMineralIncrease = 0;
    double mealPerDayWaterIncrease = 0;
    double mealPerDayGlucoseIncrease = 0;

    std::vector<Meal> fishCaught;  // on their way to the fridge; not saved
    bool ateToday = false;
    bool trainedToday = false;

    double idealRestingHeart = 60;
    double heartrate = 60;
    double heartRecoverySpeed = 0.0015;
    double thisMatchRestingHeartFactor = 1;
    double heartDamage = 0;
    double heartrateTimer = 60;  // frames to the next beat; not saved, as the rest
    double heartrateTimerInit = 60;
    double pulse = 0.5;
    bool fishingHeartMessage = false;

    void fields(Fields& f);
};

extern Body body;
