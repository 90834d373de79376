// The player's bag, what its items do to him, and seven days on a drug.

#include "career/world/items.h"

#include "../shell/kept_files.h"
#include "career/world/drugs.h"
#include "data/career/body.h"
#include "data/career/economy.h"
#include "data/career/people.h"
#include "data/career/progress.h"
#include "data/tables.h"
#include "text/confirm.h"

// Drives the player's inventory directly, without a room: items go into the bag, are used through
// the same function as the confirmation prompt, and the tests read the effect on vitals, energy,
// weight and contraband. bag refers to the career's own inventory, so assigning to it fills the
// real one. The drug tests continue from currentDrug and dayTookDrug, which must advance together
// with the daily wear. Vitals are set afresh for each test, with maxima of 100.
class Bag : public KeptFiles {
protected:
    void SetUp() override {
        KeptFiles::SetUp();
        people.fighterPlayer->vitals = vitals_init(100, 100);
    }
    static Fighter& player() { return *people.fighterPlayer; }
    static double now(int part) { return fighterVitals(player(), part); }
    static void use(int slot) {
        // The prompt must close whether the item was used or refused; left open, it would still be
        // asking about a slot that may now hold something else.
        prompt.confirmDisplay = true;
        PreGameInventoryApplyItem(slot, prompt);
        EXPECT_FALSE(prompt.confirmDisplay);
    }
    static inline ConfirmState prompt;
    std::vector<int>& bag = economy.inventory;
};

TEST_F(Bag, HoldsEightThings) {
    // Soda lands in slots 1 and 4, so the search below, which answers 4, finds the last of two
    // equal items.
    for (int i = 0; i < 8; ++i) EXPECT_TRUE(inventoryAdd(i == 1 || i == 4 ? itemSoda : i + 4));
    EXPECT_FALSE(inventoryAdd(itemSoda));
    EXPECT_EQ(bag.size(), 8u);
    EXPECT_EQ(inventoryGetIndex(itemSoda), 4);
    EXPECT_EQ(inventoryGetIndex(itemCleanUrine), -1);
    // Removing closes the gap: the soda from slot 1 moves to slot 0, and anybody holding a slot
    // number must look it up again. Seven items remain, which makes slot 7 invalid.
    EXPECT_TRUE(inventoryRemove(0));
    EXPECT_EQ(inventoryGetItem(0), itemSoda);
    for (int slot : {-1, 7}) {
        EXPECT_EQ(inventoryGetItem(slot), -1);
        EXPECT_FALSE(inventoryRemove(slot));
    }
}

TEST_F(Bag, FoodActsAsItsTableSays) {
    struct Case {
        int item;
        double energyBefore, energy, weight, head, jaw, body;
    };
    // From a body at 50, whose head can't get above 60.
    for (const auto& [item, energyBefore, energy, weight, head, jaw, trunk] :
         {Case{itemSoda, 0, 1, 0, 55, 50, 50}, Case{itemElectrolyte, 0, 5, 2, 60, 60, 70},
          Case{itemProteinBar, 4, 5, 1, 55, 50, 55}, Case{itemProteinShake, 2, 2, 5, 60, 50, 60}}) {
        SCOPED_TRACE(item);
        for (int part = 0; part < 7; ++part) fighterVitalsSet(player(), part, 50);
        // The lower ceiling hides part of the gain: the electrolyte raises the trunk by 20, but
        // the head stops at 60.
        fighterVitalsMaxSet(player(), headPart, 60);
        economy.energyBetweenMatch = energyBefore;
        // The weight is not reset between the rows, so only the difference counts.
        const double weightBefore = player().weight;
        // The cotton buds in front show that exactly the used slot is emptied.
        bag = {itemCottonBuds, item};
        use(1);
        EXPECT_EQ(economy.energyBetweenMatch, energy);
        EXPECT_EQ(player().weight - weightBefore, weight);
        EXPECT_EQ(now(headPart), head);
        EXPECT_EQ(now(jawPart), jaw);
        EXPECT_EQ(now(bodyPart), trunk);
        EXPECT_EQ(bag, std::vector<int>{itemCottonBuds});
    }
}

TEST_F(Bag, OneDrugAtATime) {
    bag = {itemNandrolone, itemHGH, itemCottonBuds, itemCleanUrine, itemHazeOil};
    use(0);
    EXPECT_EQ(body.currentDrug, Drug::nandrolone);
    EXPECT_EQ(body.dayTookDrug, 0);
    // After the nandrolone has gone, slots 0 to 2 hold HGH, cotton buds and clean urine. The first
    // is refused because a drug is already in the body, and the others are not for use here, so
    // nothing is consumed.
    for (int slot : {0, 1, 2}) use(slot);
    EXPECT_EQ(bag, (std::vector<int>{itemHGH, itemCottonBuds, itemCleanUrine, itemHazeOil}));
    EXPECT_EQ(body.currentDrug, Drug::nandrolone);
    use(3);
    EXPECT_TRUE(player().contraband[hazeOil]);
    EXPECT_EQ(bag.size(), 3u);
}

TEST_F(Bag, ADrugWearsTheBodyOutForSevenDays) {
    body.currentDrug = Drug::nandrolone;
    body.idealRestingHeart = 31;
    for (int day = 1; day <= 7; ++day) {
        IncreaseDrugAttributesPerDay();
        // The damage is to the maximum, a quarter point a day: 99.75 after the first day and 98.25
        // after the seventh.
        EXPECT_EQ(fighterVitalsMax(player(), jawPart), 100 - 0.25 * day);
        // The resting heart falls from 31 to 30 on the first day and stops there.
        EXPECT_EQ(body.idealRestingHeart, 30);
        EXPECT_EQ(body.currentDrug, Drug::nandrolone);
        // The test moves the day count itself, since PedCycleCheck only compares it. The drug is
        // still there at 6 and gone at 7.
        body.dayTookDrug = day;
        PedCycleCheck();
    }
    EXPECT_EQ(body.currentDrug, Drug::none);

    fighterVitalsSet(player(), jawPart, 40);
    // With no drug left the same daily call mends the jaw by a point.
    IncreaseDrugAttributesPerDay();
    EXPECT_EQ(now(jawPart), 41);
    // A rise of the resting heart is swallowed here, while a fall passes unchanged.
    EXPECT_EQ(RestingHeartChange(1), 0);
    EXPECT_EQ(RestingHeartChange(-2), -2);
}

TEST_F(Bag, NandroloneTrainsHeartAndGrit) {
    NandroloneXP(40);
    EXPECT_EQ(progress.xpSkill[heartSkill], 0);
    body.currentDrug = Drug::nandrolone;
    NandroloneXP(40);
    // A quarter of the 40 points goes to each of the two skills, and only while the drug is in the
    // body.
    EXPECT_EQ(progress.xpSkill[heartSkill], 10);
    EXPECT_EQ(progress.xpSkill[gritSkill], 10);
    EXPECT_EQ(progress.xpSkill[speedSkill], 0);
}
