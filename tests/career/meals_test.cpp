// A day of four dishes, the presets, and the fridge.

#include "career/world/meals.h"

#include "running_career.h"

using Meals = RunningCareer;

TEST_F(Meals, FixedPresetsRunFromLightToHeavy) {
    // The list follows the index of the ten fixed presets. The pounds never fall from one to the
    // next, but the prices do not follow them.
    const std::pair<double, double> poundsAndPrice[] = {{1, 200},  {2, 230}, {4, 155}, {4, 160},
                                                        {5, 165},  {6, 400}, {7, 280}, {8, 71},
                                                        {14, 125}, {17, 275}};
    body.mealPresetIndex = 0;
    for (const auto& [pounds, price] : poundsAndPrice) {
        MealPlanShowPreset();
        EXPECT_EQ(body.mealPerDayWeightIncrease, pounds) << body.mealPresetIndex;
        EXPECT_EQ(body.mealPerDayTotalCost, price) << body.mealPresetIndex;
        ++body.mealPresetIndex;
    }
    // The index has now passed the fixed presets and stands at 10, the first of the player's own.
    // Showing and adding up meals must not have cost anything, so the cash is still 100.
    MealInit();
    CalculateWeightAndCostFromMeal();
    EXPECT_EQ(economy.cash, 100);
}

TEST_F(Meals, OnlyThePlayersOwnPresetsRemember) {
    // Puts dish 9 into the second slot, stores the preset, clears the day and shows the preset
    // again. What it returns is therefore what was kept, not what was just planned.
    const auto planSteak = [](int preset) {
        body.mealPresetIndex = preset;
        MealPlanShowPreset();
        MealPlanSetSlot(1, 9);
        MealPresetStoreUser();
        MealInit();
        MealPlanShowPreset();
        return body.mealDay;
    };
    // A fixed preset comes back without the steak.
    EXPECT_EQ(planSteak(0), (std::array{13, 12, 5, 0}));
    EXPECT_EQ(planSteak(14), (std::array{0, 9, 0, 0}));
    // The player's own presets begin at 10, so 14 is kept in row 4.
    EXPECT_EQ(body.mealPresetsCareer[4][1], 9);

    // A new player at the very start of the tutorial can't keep a preset, so his own first one
    // stays empty.
    settings.newPlayer = true;
    story.tutorial.progress = 0;
    EXPECT_EQ(planSteak(10), (std::array{0, 0, 0, 0}));
    EXPECT_EQ(body.mealPresetsCareer[0][1], noDish);
}

TEST_F(Meals, FridgeFillsFromItsFirstGap) {
    // The weight doubles as a label, so that a meal can be recognised in its slot later.
    const auto meal = [](double pounds) {
        return Meal{.weight = pounds, .calorie = 300, .water = 2, .names = {}, .mealID = {}};
    };
    EXPECT_TRUE(CheckIfMealInventoryIsEmpty());
    for (int i = 0; i < mealInventoryMax; ++i) EXPECT_TRUE(AddMeal(meal(i)));
    EXPECT_FALSE(AddMeal(meal(99)));

    body.nutrition.calorie = 1000;
    // The second use of slot 3 finds it empty and must change nothing. Slots 7 and 3 add 10 pounds
    // and 600 calories, and counting slot 3 twice would give 213 and 1900.
    for (const int slot : {7, 3, 3}) UseMeal(slot);
    EXPECT_EQ(player().weight, 210);
    EXPECT_EQ(body.nutrition.calorie, 1600);

    // There are three fish for the two gaps just made, so the fridge reports no room for the
    // catch. Storing still fills slots 3 and 7 in that order, and the catch is emptied although
    // its last fish had no place.
    body.fishCaught = {meal(20), meal(21), meal(22)};
    EXPECT_EQ(FridgeRoomForFish(), -1);
    storeCaughtFish();
    EXPECT_EQ(std::get<Meal>(body.mealInventory[3]).weight, 20);
    EXPECT_EQ(std::get<Meal>(body.mealInventory[7]).weight, 21);
    EXPECT_TRUE(body.fishCaught.empty());
}
