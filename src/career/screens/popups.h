#pragma once
// The cards that tell the player what has just changed. While one is open, the hub and the towel
// boy wait. They don't queue: who has several to show opens the next when the last has gone.

#include <array>
#include <optional>
#include <span>
#include <string>
#include <utility>
#include <vector>

#include "career/hub_gate.h"
#include "data/drug.h"
#include "engine/sprite.h"

class Fields;
struct Nutrition;

// ---- Bought, caught, eaten ----

// Money rains. `frame` is shown unless the picture is animated.
void NewPopup(const std::string& name, double cost, double moneyBefore, Sprite picture,
              bool animated, int frame = -1);
void NewPopupFish(const std::string& name, double weight, double calorie, Sprite picture, int kind);
void NewPopupFoodConsumed(double weightBefore, double weightAfter, const Nutrition& before,
                          const Nutrition& after);

// ---- Bars before and after ----

using WeightChange = std::optional<std::pair<double, double>>;

struct PopupStatRow {
    std::string label;
    double max = 100;
    int col = 0;
    double before = 0, after = 0;
    std::optional<double> cap = {};  // the bar is shaded beyond it

    // For a skill that has gained a level: the second bar is another one.
    std::optional<std::string> labelAfter = {};
    std::optional<double> maxAfter = {}, animFrom = {};
    std::optional<std::string> textBefore = {}, textAfter = {};  // in place of the figures

    void fields(Fields& f);
};
// Label, maximum and colour of a bar: 0 energy, then 1 and up the parts of the body.
PopupStatRow StatDef(int stat);
void PopupBeforeAfterOpen(Sprite picture, int frame, WeightChange weight,
                          std::vector<PopupStatRow> rows, const std::string& title = "");

struct StatChange {
    int stat = 0;  // as for StatDef
    double before = 0, after = 0;
};
void NewPopupConsumed(Sprite picture, int frame, WeightChange weight,
                      std::span<const StatChange> stats);

// ---- From the bag ----

void NewPopupContrabandApplied(int item);
void NewPopupPedTaken(int item, Drug drug);

// ---- After a bout. Without a belt or an injury there is no card. ----

std::string BeltShortName(int belt);
void NewPopupBelts(const std::array<bool, 4>& held, const std::array<int, 4>& defences,
                   int careerDefences);
std::vector<int> GetInjuredParts(double threshold = 50);  // at or below it
void NewPopupInjuries(std::span<const int> parts);
void NewPopupSkillPoints(int points);

// ---- The tests of the fight week ----

void NewPopupGearCheckPassed();
void NewPopupGearCheckFailed();
void NewPopupUrineTestPassed(bool usedCleanUrine);  // before the bottle has left the bag
void NewPopupUrineTestFailed();
