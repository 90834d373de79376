// What the fourth difficulty changes in the rules of a fight.

#include "ai/rules/fight_rules.h"

#include "ai/defence/cover.h"
#include "ai/hooks.h"
#include "ai/rules/perks.h"
#include "data/tables.h"
#include "fourth.h"

using FightRules = Fourth;

TEST_F(FightRules, APunchCostsLegsAboveHisPaceOrFarBelowHisLine) {
    // PugilistTiredPunchShare charges a punch once, by its attackID, so this takes a new ID before
    // asking. The bare call further down, with the ID unchanged, gets 0.
    const auto price = [this](double staminaShare) {
        red->stamina = red->maxStamina * staminaShare;
        ++red->attackID;
        return PugilistTiredPunchShare(*red, leftHook, false);
    };
    red->fightSkillMod = {};
    EXPECT_EQ(price(0.6), 0);
    EXPECT_NEAR(price(0.49), 0.5 * 1.5, 1e-9);
    EXPECT_EQ(PugilistTiredPunchShare(*red, leftHook, false), 0);

    for (int punch = 0; punch < 10; ++punch) {
        redThrows(leftHook);
        red->frame = 2;
        PugilistPunchTick(*red);
        PugilistPunchTick(*red);
    }
    // The rate comes to about 89.12, so at full stamina the pace alone costs (89.12 - 40) / 89.12
    // * 1.5, about 0.83.
    const double rate = 15 * 60000 / 10098.865286;
    EXPECT_NEAR(price(1), (rate - 40) / rate * 1.5, 1e-6);
    gameClock.frame += 14 * second;
    EXPECT_EQ(price(1), 0);

    // With the switch off the charge is a flat 1 below 0.8 of his stamina, and exactly 0.8 is
    // still free.
    pugilistSwitch.pugilist = false;
    EXPECT_EQ(price(0.8), 0);
    EXPECT_EQ(price(0.79), 1);
}

TEST_F(FightRules, BodyWorkTellsSoonestOnTheComputersSlickMan) {
    for (int id = 0; id < 35; ++id)
        for (pBoxer* boxer : {&*red, &*blue, &*blue})
            PugilistBodyLanded(*boxer, leftUppercut, false, id);
    // Blue is slick from SetUp and was told of each id twice; he comes to 2.5, red to 1.8.
    EXPECT_DOUBLE_EQ(PugilistBodyCompound(*blue), 2 + 20.0 / 40);
    EXPECT_DOUBLE_EQ(PugilistBodyCompound(*red), 1 + 40.0 / 50);
}

TEST_F(FightRules, ABullysGiftsFadeWithTheRounds) {
    // Damage and jab drop to 1 after round three, durability climbs by 0.05 a round to 1 in round
    // six, and the recovery share sinks until the last round, where it is 1 again.
    const struct {
        int round;
        double damage, durable, jab, recovery;
    } cases[] = {
        {3, 1.2, 0.85, 4.2, 1}, {4, 1, 0.9, 1, 1}, {5, 1, 0.95, 1, 1},
        {6, 1, 1, 1, 0.8},      {9, 1, 1, 1, 0.5}, {10, 1, 1, 1, 1},
    };
    meet(BoxingStyle::bully);
    plan().durable = 1;
    control->numberOfRounds = 10;
    blue->attackType = jab;
    for (const auto& one : cases) {
        SCOPED_TRACE(one.round);
        control->currentRound = one.round;
        EXPECT_EQ(PugilistPFPerk(*blue, PFPerk::damage), one.damage);
        EXPECT_NEAR(PugilistDurable(*blue), one.durable, 1e-9);
        EXPECT_EQ(PugilistBullyJab(*blue), one.jab);
        EXPECT_EQ(PugilistRecoveryShare(*blue), one.recovery);
    }
}

TEST_F(FightRules, TheBreakRewardsARestButNeverBeyondTheWearOfTheBout) {
    control->numberOfRounds = 12;
    control->currentRound = 9;
    blue->maxStamina = 50;
    blue->pugRoundWeighted = 40;
    // The same call gives 0 and then 10, so it changes what it reads: how often it is called
    // matters.
    EXPECT_EQ(PugilistRestRecovery(*blue), 0);
    EXPECT_DOUBLE_EQ(PugilistRestRecovery(*blue), 10);
    // Put at 99 after the break, a man who had 90 is held to 94, and one who had 96 goes back to
    // 96.
    for (const auto& [before, after] : {std::pair(90, 94), {96, 96}}) {
        blue->maxStamina = 99;
        PugilistFightWearApply(*blue, before);
        EXPECT_EQ(blue->maxStamina, after);
    }
}

TEST_F(FightRules, ASecondWindComesLateAndOnlyWithoutWater) {
    meet(BoxingStyle::balanced);
    control->numberOfRounds = 12;
    const auto windBefore = [this](int round, double legs) {
        control->currentRound = round;
        blue->maxStamina = legs;
        pug().lrBody = 12;
        return PugilistLateRecovery(*blue);
    };
    pug().lrAllowed = true;
    // The spray alone rules the recovery out: the same round and legs give 2.5 once the list is
    // empty.
    control->inventoryItemsQP[1] = {itemWaterSpray};
    EXPECT_EQ(windBefore(8, 40), 0);
    control->inventoryItemsQP[1] = {};
    EXPECT_EQ(windBefore(7, 40), 0);
    EXPECT_NEAR(windBefore(8, 40), 2.5, 1e-9);
    EXPECT_NEAR(windBefore(9, 58), 2, 1e-9);
}

TEST_F(FightRules, HeStaysCoveredUpUntilYouHaveStopped) {
    Mind ai = mind();
    pug().clock = 200;
    pug().cvOn = pug().lastOppBody = true;
    pug().cvUntil = 260;
    // The last punch is 24 frames old here and he stays covered. One frame later, at 25, he opens
    // up, although cvUntil is still 59 frames away.
    pug().lastOppPunchClock = 176;
    EXPECT_TRUE(PugilistCoverStep(ai));
    EXPECT_TRUE(blue->blocking && blue->ducking);
    ++pug().clock;
    EXPECT_FALSE(PugilistCoverStep(ai));
    EXPECT_FALSE(pug().cvOn);
    EXPECT_GT(pug().leaveTimer, 0);
}
