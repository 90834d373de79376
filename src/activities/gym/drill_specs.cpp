/*
 * Holds the fixed table of drills and jobs, and reckons what each gives and costs. drillSpec picks
 * an entry by its DrillId and GymDrills finds those of a row, both handing out the static entries
 * themselves, so references to them stay valid. Experience follows from score, the drill's rate
 * and nutrition. payForDrill books the costs separately, after the experience has been reckoned.
 */
#include "activities/gym/drill_specs.h"

#include <algorithm>

#include "activities/gym_gate.h"
#include "career/world/drugs.h"
#include "career/world/meals.h"
#include "data/career/body.h"
#include "data/career/economy.h"
#include "data/career/people.h"
#include "data/room_names.h"

// In the order of DrillId. The drills of one row stand together.
// clang-format off
static const DrillSpec drills[] = {
    // room                row           skills                                xp   energy  lb
    {rm_speedbagTraining,  speedBagRow,  {speedSkill},                         1,        1,  2,
     &BestScores::scoreSpeedbag,      &TowelBoyPopups::speedbag,
     "D_Gym_SpeedBagIntro",      "UI_Gym_DrillRhythm",         "UI_Train_DescSpeedBag"},
    {rm_speedbagMash,      speedBagRow,  {speedSkill},                         1.35,     1,  2,
     &BestScores::scoreSpeedbagMash,  &TowelBoyPopups::speedbagMash,
     "D_Gym_SpeedBagMashIntro",  "UI_Gym_DrillMash",           "UI_Train_DescSpeedBagMash"},
    {rm_heavybagTraining,  heavyBagRow,  {powerSkill},                         2.5,      1,  1,
     &BestScores::scoreHeavybag,      &TowelBoyPopups::heavybagAccuracy,
     "D_Gym_HeavyBagIntro",      "UI_Gym_DrillAccuracy",       "UI_Train_DescHeavyBagAccuracy"},
    {rm_heavybagCombo,     heavyBagRow,  {powerSkill},                         0.775,    1,  1,
     &BestScores::scoreHeavybagCombo, &TowelBoyPopups::heavybag,
     "D_Gym_HeavyBagComboIntro", "UI_Gym_ComboDrill",          "UI_Train_DescHeavyBag"},
    {rm_heavybagCombo,     heavyBagRow,  {powerSkill},                         0.65,     1,  1,
     &BestScores::scoreHeavybagFree,  &TowelBoyPopups::heavybagFree,
     "D_Gym_HeavyBagFreeIntro",  "UI_Gym_Freestyle",           "UI_Train_DescHeavyBagFree"},
    {rm_skipropeTraining,  ropeRow,      {agilitySkill},                       12.0 / 7, 1,  4,
     &BestScores::scoreSkipping,      &TowelBoyPopups::skipping,
     "D_Gym_SkipropeIntro",      "UI_Train_TitleSkippingRope", "UI_Train_DescSkippingRope"},
    {rm_treadmillTraining, treadmillRow, {staminaSkill},                       1,        1,  3,
     &BestScores::scoreTreadmill,     &TowelBoyPopups::treadmill,
     "D_Gym_TreadmillIntro",     "UI_Train_TitleTreadmill",    "UI_Train_DescTreadmill"},
    {rm_woodcutJob,        noGymRow,     {powerSkill, heartSkill, gritSkill},  1,
     woodcuttingCost.energy, woodcuttingCost.pounds,
     &BestScores::scoreWood,          &TowelBoyPopups::chopWood,
     "D_Gym_WoodBlockIntro",     "",                           ""},
    {rm_assemblylineJob,   noGymRow,     {staminaSkill, heartSkill},           1,
     bottlingCost.energy, bottlingCost.pounds,
     &BestScores::scoreBottler,       &TowelBoyPopups::bottler,
     "D_Gym_TreadIntro",         "",                           ""},
};
// clang-format on

const DrillSpec& drillSpec(DrillId drill) { return drills[int(drill)]; }

std::span<const DrillSpec> GymDrills(int row) {
    // A binary search, so the rows must rise from entry to entry in the table; standing together
    // is not enough. A row without entries gives an empty span.
    const auto found = std::ranges::equal_range(drills, GymRow(row), {}, &DrillSpec::row);
    return {found.begin(), found.end()};
}

// ---- What it gives ----

bool drugBoosts(SkillIndex skill) {
    return std::ranges::count(PedGymBoosts(body.currentDrug), skill) > 0;
}

// At full nutrition 100 points give 30, at 50 percent 15, and at 0 nothing, in which case gainedBy
// has no skill to announce.
double experienceOf(double points) { return points * 0.3 * body.nutritionPercent / 100; }

double drillExperience(const DrillSpec& drill, double score) {
    // The bonus of the gym is left out for jobs. A score of 40 at a rate of 2.5 makes 100 points
    // before the bonus and nutrition are applied.
    return experienceOf(score * drill.xp * (drill.isJob() ? 1 : gymBonus));
}

// Strengthens the parts of the body that the row works on. Rows from sparringRow on give nothing,
// and must return before the table is read, for it has lines only for the four rows of machines.
void GymDrillVitalsBoost(int row) {
    // clang-format off
    constexpr double gains[][7] = {
        // head jaw body arms  hands
        {0, 0,  0, 5, 5, 0, 0},  // speed bag
        {0, 0,  0, 5, 5, 5, 5},  // heavy bag
        {0, 0, 10, 5, 5, 0, 0},  // rope
        {0, 0, 15, 0, 0, 0, 0},  // treadmill
    };
    // clang-format on
    if (row >= sparringRow) return;
    Fighter& player = *people.fighterPlayer;
    // The part is also the column of the table, so the seven columns must keep the order of the
    // parts from head to right hand.
    for (int part = headPart; part <= rightHandPart; ++part)
        fighterVitalsSet(player, part, fighterVitals(player, part) + gains[row][part]);
}

// ---- What it costs ----

double DrillSpec::poundsLost() const { return pounds + (body.currentDrug == Drug::growthHormone); }

double GymWeightLoss(GymRow row) {
    // Sparring has no entry in the table, so it is answered first: front() of an empty span is
    // undefined. For the other rows the first drill can speak for all, since the drills of one row
    // have the same pounds.
    return row == sparringRow ? 1 : GymDrills(row).front().poundsLost();
}

void payForDrill(const DrillSpec& drill) {
    // Runs when Start closes the result. poundsLost is the figure that the weight panel has shown,
    // with the extra pound under growth hormone: 4 for the rope becomes 5.
    economy.energyBetweenMatch -= drill.energy;
    DegradeRandomNutrition();
    people.fighterPlayer->weight -= drill.poundsLost();
}
