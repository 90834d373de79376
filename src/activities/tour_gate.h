#pragma once
// What the career asks of the guided tour. Each lesson is a scene that comes up over the hub, lets
// the trainer talk, and waits at one of its numbered steps until the player has done as he said.

class oCareer;

// In the order in which a new player meets them.
// clang-format off
enum class TourScene {
    intro, showSkillpoints, showChar,
    showSchedule, showOpp, showWeight, showComp, showComp2, showShop, showMealplan, selectMeal,
    showGym, showInTheGym, showEnergy, buySoda, showInventory, showAdvance,
    approachFirstFight, showVitals, newSkillpoint, showChamps, showLicense,
};
// clang-format on

// The steps at which the hub has a say.
// clang-format off
namespace TourStep {
inline constexpr int none = -1;  // the scene isn't there
inline constexpr int end = 6;    // of most scenes
inline constexpr int closeTip = 2, review = 4;                        // showChar
inline constexpr int findSnack = 1, pickDish = 3, dishFound = 4,      // selectMeal
                     orderMeal = 5, mealOrdered = 6, goToFridge = 7, atFridge = 8;
inline constexpr int atDesktop = 2, buyTheSoda = 5, sodaBought = 6;   // buySoda
inline constexpr int drinkTheSoda = 5;                                // showInventory
inline constexpr int restUp = 3;                                      // showAdvance
inline constexpr int lookAtLicences = 1;                              // showLicense
}
// clang-format on

// Whoever starts a scene has set its flag in `story.tutorial`.
void startTourScene(oCareer& hub, TourScene scene);
int tourStep(TourScene scene);
void setTourStep(TourScene scene, int step);  // nothing when it isn't there
inline bool tourSceneExists(TourScene scene) { return tourStep(scene) != TourStep::none; }

// The new player has said yes to his boxer's looks: the trainer shows him the whole man once more.
void openTourReview(oCareer& hub);
bool tourReviewShows();

// The tour as it stands at `progress` 2, 3 and 4, and when it is over.
void InitTutorialFlags2();
void InitTutorialFlags3();
void InitTutorialFlags4();
void InitTutorialFlags6();

// A scene of the tour that a save had cut off plays again.
void TutorialRepairInterrupted();
