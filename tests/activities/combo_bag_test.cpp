// Combinations and freestyle: what is called, what scores, and what the boxer at the bag can do.

#include "at_the_gym.h"
#include "input/controls.h"

// Answers the current call without a mistake. Each answer overwrites the points of the one before,
// so the result is what the last punch brought. The 45 frames afterwards let the next call come
// up.
static double throwCall(ComboCalls& calls) {
    double points = 0;
    for (const int number : calls.combo.punches) points = calls.answerCall(punchType(number));
    for (int frame = 0; frame < 45; ++frame) calls.paceCalls(true);
    return points;
}

TEST(ComboCalls, CleanOnesClimbTheLadder) {
    ComboCalls calls;
    calls.ComboBagNextCombo();
    // Three clean calls lengthen the combination, so the fourth has three punches and jumps from
    // 24 to 39.
    for (const double points : {20, 22, 24}) EXPECT_DOUBLE_EQ(throwCall(calls), points);
    EXPECT_EQ(calls.combo.punches, (std::vector{1, 2, 3}));
    EXPECT_DOUBLE_EQ(throwCall(calls), 39);

    for (int call = 0; call < 200; ++call) {
        // A copy, because throwCall moves on to the next combination.
        const ComboEntry last = calls.combo;
        const double points = throwCall(calls);
        // By then the points have reached their ceiling, which is twice as high for a rare
        // combination.
        if (call >= 8) {
            EXPECT_DOUBLE_EQ(points, last.rare ? 240 : 120);
        }
        if (calls.cleanAtLength > 0) {
            EXPECT_NE(calls.combo.punches, last.punches);
        }
    }
}

TEST(ComboCalls, AWrongPunchOrALongWaitBreaksThem) {
    for (const bool waits : {false, true}) {
        ComboCalls calls;
        calls.ComboBagNextCombo();
        for (int call = 0; call < 3; ++call) throwCall(calls);
        // Hesitating for 100 frames before the first punch breaks nothing; the shorter limit
        // counts between punches.
        for (int frame = 0; frame < 100; ++frame) ASSERT_TRUE(calls.paceCalls(true));
        calls.answerCall(jab);
        for (int frame = 0; frame < 60; ++frame) ASSERT_TRUE(calls.paceCalls(frame < 30));
        // The call is 1, 2, 3 and has been begun, so it breaks either by one more frame of waiting
        // or by a second jab in place of the 2.
        waits ? calls.paceCalls(true) : calls.answerCall(jab);

        EXPECT_EQ(calls.callResult, ComboCalls::broken);
        // Back from three punches to two, while the best streak keeps the three clean calls.
        EXPECT_EQ(calls.comboLength, 2);
        EXPECT_EQ(calls.streak, 0);
        EXPECT_EQ(calls.bestStreak, 3);
        EXPECT_NE(calls.ladder, 0);
    }
}

TEST(FreeBag, TheSamePunchAgainScoresLess) {
    // Added to a punch to mark it as one to the body; the loop takes it apart again with % and >=.
    constexpr int toBody = 1000;
    const struct {
        std::vector<int> punches, points;
        int repeats;
    } cases[] = {
        {{jab, jab, jab, jab}, {2, 2, 2, 1}, 1},
        {{jab, jab + toBody, jab, jab + toBody}, {2, 2, 2, 2}, 0},
        {{leftHook, leftHook, rightHook}, {4, 2, 4}, 1},
        {{overhandKind, overhandKind, overhandKind, overhandKind}, {6, 3, 2, 2}, 3},
    };
    for (const auto& one : cases) {
        FreeBag bag;
        std::vector<int> points;
        for (const int punch : one.punches)
            points.push_back(bag.FreeBagScore(punch % toBody, punch >= toBody));
        EXPECT_EQ(points, one.points);
        EXPECT_EQ(bag.freeRepeats, one.repeats);
    }
}

using BagBoxer = AtTheGym;

TEST_F(BagBoxer, HasHisMovesOnlyInFreestyle) {
    using enum BoxerState;
    using enum BoxingStyle;
    constexpr struct {
        BoxingStyle style;
        Button button;
        BoxerState move;
    } cases[] = {
        {balanced, Button::r1, overhand},        {slick, Button::r1, free},
        {balanced, Button::rightUp, slip},       {bully, Button::rightDown, slip},
        {balanced, Button::rightLeft, backDash}, {balanced, Button::rightRight, dashIn},
        {balanced, Button::down, sideStep},      {bully, Button::down, free},
    };
    oHeavyBagCombo& bag = begin<oHeavyBagCombo>(heavyBagRow, 2);
    oComboBoxer& boxer = *bag.player;
    // The pass without freestyle comes first, so stamina is still full when it is checked. There,
    // every button must leave him free.
    for (const bool freestyle : {false, true}) {
        bag.freestyle = freestyle;
        for (const auto& one : cases) {
            player().boxingStyle = one.style;
            ::hold(0, one.button);
            frames(2);
            release(0, one.button);
            // On failure the index of the case is printed.
            EXPECT_EQ(boxer.state, freestyle ? one.move : free) << &one - cases;
            frames(70);
            EXPECT_EQ(boxer.state, free);
            // His front must not end up inside the bag; 0.001 allows for rounding.
            EXPECT_LE(boxer.x + boxer.bodyFront, bag.ComboBagNearX(boxer.chestLine()) + 0.001);
        }
        EXPECT_EQ(boxer.stamina < 100, freestyle);
    }
    // The single overhand among the moves.
    EXPECT_EQ(bag.freePowerShots, 1);
}

TEST_F(BagBoxer, ScoresUpToTheCapAndOnlyWithinReach) {
    oHeavyBagCombo& bag = begin<oHeavyBagCombo>(heavyBagRow, 2);
    // From 20 further back the punch misses and 499 stays; from his usual place it lands, and the
    // score stops at 500.
    for (const auto& [back, score] : {std::pair{20, 499}, {0, 500}}) {
        bag.currentScore = 499;
        bag.player->x = bag.player->homeX - back;
        bag.player->stamina = 100;
        press(Button::north);
        frames(12);
        EXPECT_EQ(bag.currentScore, score);
        // Compares two conditions, stamina < 90 and back > 0: a miss must cost more than 10
        // stamina, a hit at most 10.
        EXPECT_EQ(bag.player->stamina<90, back> 0);
        frames(40);
    }
}
