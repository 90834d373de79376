// The standard computer opponent.

#include "fight/cpu/boxer.h"

#include <set>

#include "data/tuning.h"
#include "engine/num.h"
#include "fight/difficulty.h"
#include "fight/ring/ring_props.h"
#include "ring.h"

namespace {

using S = BoxerState;

// Blue is the computer; red does what the test says.
class Cpu : public Ring {
protected:
    void SetUp() override {
        Ring::SetUp();
        enterAgain(BoxingStyle::balanced);
    }
    void enterAgain(BoxingStyle style) {
        // The style is written to the fighter before he enters, so that he comes into the ring
        // with it.
        people.fighterOpponent->boxingStyle = style;
        enter(Controller::passive, Controller::computer);
        control->countdown_seconds = 60;
        place(38);
    }
    // The states that he enters in so many free frames, each from the same place.
    std::set<S> statesFrom(double distance, int tries) {
        std::set<S> found;
        for (int i = 0; i < tries; ++i) {
            place(distance);
            // A move such as a push leaves him with a speed, which would carry over into the next
            // try.
            blue->hspd = blue->vspd = 0;
            blue->state = S::free;
            // Both values come from the same number, so an even duckCounter goes with the switch
            // off and an odd one with it on. In 3000 tries each of the 60 counter values comes up
            // 50 times.
            blue->AISwitcher = i % 2;
            blue->duckCounter = i % 60;
            blue->aiStanceTimer = 0;
            chooseCpuMove(*blue);
            found.insert(blue->state);
        }
        return found;
    }
};

TEST_F(Cpu, HitsHarderAndMoreOftenByDifficulty) {
    // A row holds punch output, stamina drain, damage and resistance. Its index is cast to
    // Difficulty, so the rows must keep the order of that enum.
    constexpr double rows[3][4] = {{0.4, 1, 0.7, 0.8}, {0.75, 1.23, 1, 1}, {2, 1.52, 1.2, 1.5}};
    for (int i = 0; i < 3; ++i) {
        settings.difficulty = Difficulty(i);
        ApplyDifficultyTuning();
        EXPECT_EQ(tuning.cpuPunchOutput, rows[i][0]);
        EXPECT_EQ(tuning.cpuStaminaDrain, rows[i][1]);
        EXPECT_EQ(tuning.cpuPunchDamage, rows[i][2]);
        EXPECT_EQ(tuning.cpuPunchResistance, rows[i][3]);
        // The chance in a clinch scales with the punch output: 0.01, 0.01875 and 0.05 for the
        // three rows.
        EXPECT_NEAR(CPUClinchPunchChance(), 0.025 * rows[i][0], 1e-12);
    }
}

TEST_F(Cpu, ShovesAManWhoWindsUpAnOverhand) {
    place(30);
    red->state = S::overhand;
    // Neither this flag nor a stamina of 10 may hold him back when an overhand is coming.
    blue->canPush = false;
    blue->stamina = 10;
    chooseCpuMove(*blue);
    EXPECT_EQ(blue->state, S::push);
    // Red stands to the left, so a negative speed takes blue towards him.
    EXPECT_LT(blue->hspd, 0);
}

// Else he shoves the air for as long as the overhands come.
TEST_F(Cpu, DoesntShoveAManWhomHeCantReach) {
    place(28);
    // They are near enough from left to right; the 8 in depth alone put red out of reach.
    red->y += 8;
    red->state = S::overhand;
    blue->canPush = false;
    chooseCpuMove(*blue);
    EXPECT_NE(blue->state, S::push);
}

TEST_F(Cpu, WorksItsWayOffTheRopes) {
    enterAgain(BoxingStyle::slick);
    // This is the sum of both edges, twice the middle, which is why the loop halves it.
    const double middle = first<oMatt>()->box().left + first<oMatt>()->box().right;
    blue->x = ring::mat.right - 6;
    red->x = blue->x - 40;
    int began = 0, frames = 0;
    for (; frames < 1200 && std::abs(blue->x - middle / 2) > 40; ++frames) {
        runFrame();
        // Red may not fall more than 100 to the right of blue, so he stays near while blue works
        // his way to the left.
        red->x = std::min(red->x, blue->x + 100);
        if (blue->ropeEscapePhase != 0 && !began) began = frames;
    }
    // A zero in began means that the escape hasn't started, so this also fails when it never does.
    EXPECT_GE(began, 29);
    EXPECT_LT(frames, 1200);
}

// Back to back they would punch the air until the bell, and in the street there is none.
TEST_F(Cpu, ComesOutFromBehindAManWhoStandsAtTheRopes) {
    for (int seed = 1; seed <= 5; ++seed) {
        SCOPED_TRACE(seed);
        chance.seed(seed);
        enterAgain(BoxingStyle::slick);
        blue->height = 0.12;  // a tall man doesn't dash
        // Red is 7 from the edge and blue 2, so blue is between him and the ropes, and they look
        // away from each other.
        red->x = ring::mat.left + 7;
        blue->x = ring::mat.left + 2;
        red->crossSide = red->facing = 1;
        blue->crossSide = blue->facing = -1;
        int waited = 0;
        // He is out once he is 10 to the right of red. The limit of 600 just ends the loop for a
        // man who stays stuck; the test itself demands fewer than 180.
        while (blue->x < red->x + 10 && waited < 600) {
            runFrame();
            ++waited;
        }
        EXPECT_LT(waited, 180);
    }
}

TEST_F(Cpu, WhatItDoesChestToChest) {
    settings.difficulty = Difficulty::hard;
    ApplyDifficultyTuning();
    blue->clinchCPUAmount = 3;
    const std::set<S> light = statesFrom(17, 3000);
    for (const S state : {S::punch, S::backDash, S::push, S::clinchAttempt})
        EXPECT_TRUE(light.contains(state)) << int(state);

    // A tall man doesn't dash; in an even mood nobody clinches; a warned one less.
    blue->height = 0.12;
    blue->clinchCPUAmount = 4;
    const std::set<S> heavy = statesFrom(17, 3000);
    EXPECT_FALSE(heavy.contains(S::backDash));
    EXPECT_FALSE(heavy.contains(S::clinchAttempt));
    blue->clinchCPUAmount = 3;
    // Index 1 is blue's. With three clinches on his account he no longer tries one, though his
    // mood is back at the 3 that allowed it.
    control->clinchAmount[1] = 3;
    EXPECT_FALSE(statesFrom(17, 3000).contains(S::clinchAttempt));
}

TEST_F(Cpu, GuardsAfterThreePunches) {
    const auto guards = [&](int taken) {
        // Everything but the number of punches taken is set anew for each call, so that number
        // alone can explain the different answers.
        blue->AISwitcher = true;
        blue->aiStanceTimer = 99;
        blue->aiStanceOffensive = false;
        blue->attack_counter = taken;
        blue->blocking = false;
        chooseCpuMove(*blue);
        return blue->blocking;
    };
    EXPECT_FALSE(guards(2));
    EXPECT_TRUE(guards(3));
}

TEST_F(Cpu, ARacingHeartKeepsItFromAttacking) {
    const auto punches = [&](double heartrate) {
        int count = 0;
        for (int i = 0; i < 2000; ++i) {
            place(26);
            blue->state = S::free;
            blue->AISwitcher = true;
            blue->heartrate = heartrate;
            chooseCpuMove(*blue);
            count += blue->state == S::punch;
        }
        return count;
    };
    // The rate is the time between two beats, so 100 is a calm heart and 20 a racing one.
    EXPECT_GT(punches(100), 100);
    EXPECT_EQ(punches(20), 0);
}

TEST_F(Cpu, OnlyBulliesLookForTheBigPunch) {
    const auto haymakers = [&](BoxingStyle style) {
        enterAgain(style);
        int count = 0;
        for (int i = 0; i < 2000; ++i) {
            blue->state = S::free;
            chooseCpuMove(*blue);
            count += blue->haymaker;
        }
        return count;
    };
    EXPECT_EQ(haymakers(BoxingStyle::slick), 0);
    EXPECT_EQ(haymakers(BoxingStyle::balanced), 0);
    // The whole-number division gives 24, so between 4 and 44 haymakers in 2000 tries pass.
    EXPECT_NEAR(haymakers(BoxingStyle::bully), 2000 / 81, 20);
}

TEST_F(Cpu, SomeUseTheirHeads) {
    const auto headbutts = [&](double distance, int fouls) {
        int count = 0;
        for (int i = 0; i < 20000; ++i) {
            place(distance);
            blue->state = S::free;
            // The cooldown is cleared for each try, otherwise one headbutt could hold back those
            // after it and the count would say nothing about the chance.
            blue->headbuttCooldown = 0;
            control->headbuttTotal[1] = fouls;
            chooseCpuMove(*blue);
            count += blue->state == S::headbutt;
        }
        return count;
    };
    EXPECT_EQ(headbutts(30, 0), 0);
    blue->headbuttProne = true;
    blue->hotHeadedScore = 5;
    // That is about 167 in 20000 tries, with 117 to 216 allowed. At 41 he is too far away for it,
    // at 30 he is not.
    EXPECT_NEAR(headbutts(30, 0), 20000 * 0.5 / 60, 50);
    EXPECT_EQ(headbutts(41, 0), 0);
    EXPECT_EQ(headbutts(30, 2), 0);  // the next ones are dear
}

TEST_F(Cpu, WipesTheBloodFromItsEyes) {
    place(200);
    blue->facialDamage.leftEye = 60;
    // For the first 170 frames he must leave the blood alone, and after that he has fewer than 300
    // to begin wiping.
    frames(170);
    EXPECT_NE(blue->state, S::wipeBlood);
    int waited = 0;
    while (blue->state != S::wipeBlood && waited++ < 300) runFrame();
    EXPECT_LT(waited, 300);
}

// One roll decides about a whole punch of the other boxer.
TEST_F(Cpu, EvadesByDifficulty) {
    const auto evaded = [&](Difficulty difficulty) {
        settings.difficulty = difficulty;
        int punches = 0;
        for (int i = 0; i < 400; ++i) {
            place(26);
            red->state = S::punch;
            red->frame = 0;
            // A new number makes this a new punch and so brings a new roll. The 30 questions that
            // follow belong to the same one.
            ++red->attackID;
            blue->duckCounter = 20;
            bool moved = false;
            for (int frame = 0; frame < 30; ++frame) {
                blue->state = S::free;
                blue->AISwitcher = false;
                blue->attack_counter = 0;
                chooseCpuMove(*blue);
                // One dash in 30 frames counts as an evaded punch. If he rolled anew in each
                // frame, a chance of 0.4 would let him get away from practically all of them,
                // since 0.6 to the power of 30 is almost nothing.
                moved |= blue->state == S::backDash;
                // A dash would change the distance, so both are put back before the next question.
                place(26);
            }
            punches += moved;
        }
        return punches / 400.0;
    };
    EXPECT_NEAR(evaded(Difficulty::easy), 0.4, 0.08);
    EXPECT_NEAR(evaded(Difficulty::normal), 0.85, 0.06);
    EXPECT_GT(evaded(Difficulty::hard), 0.98);
}

}  // namespace
