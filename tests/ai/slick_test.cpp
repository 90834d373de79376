// The slick boxer: why he opens up, what he reads, and what he does about a man who just stands.

#include <vector>

#include "ai/slick/character.h"
#include "ai/slick/exchange.h"
#include "ai/slick/idle_ladder.h"
#include "ai/slick/reads.h"
#include "ai/slick/turn_up.h"
#include "fourth.h"
#include "match/officials/scorecard.h"

class Slick : public Fourth {
protected:
    // Of twelve.
    void inRound(int round, int lead) {
        // The lead is blue's and may be negative. Red's total stays at 50, so a lead of -2 gives
        // blue 48.
        control->numberOfRounds = 12;
        control->currentRound = round;
        control->scoreSystem->myTotal = 50;
        control->scoreSystem->opponentTotal = 50 + lead;
    }
    // Turns the filled share of the screen into bloodAlpha: a fill of 0.6 gives 1, and 0.75 gives
    // 1.25.
    void yourScreenFills(double fill) { control->bloodAlpha = fill * 5 / 3; }
};

TEST_F(Slick, HisNameMakesHimCockyOrAPointFighter) {
    const std::pair<const char*, bool> names[] = {{"abc", true}, {"", true}, {"abd", false}};
    for (const auto& [name, cocky] : names) {
        blue->fighter->mindName = name;
        // Cleared for each name, so that the answer for the last one isn't kept.
        pug().skType = SlickType::undecided;
        Mind ai = mind();
        EXPECT_EQ(PugilistSlickCocky(ai), cocky) << name;
    }
}

TEST_F(Slick, HeOpensUpOnlyForAReason) {
    using enum TurnUp;
    const struct {
        int round, lead;
        double blood;
        TurnUp why;
    } cases[] = {
        {11, -2, 0.5, needsKnockout}, {11, -1, 0.5, youBleed}, {11, -1, 0, behindOnCards},
        {5, -4, 0, behindOnCards},    {5, -3, 0, none},        {6, -2, 0, behindLate},
        {6, -1, 0.19, none},          {2, -4, 0, none},        {2, -4, 0.2, youBleed},
        {12, 0, 0, decidingRound},    {12, 3, 1, none},
    };
    // The rows mark the limits and the order of the reasons. Blood counts from 0.2, not at 0.19,
    // and goes before being one point behind, but not before the need for a knockout. Four behind
    // is a reason in round 5 but not in round 2, and two behind is enough in round 6. A man who
    // coasts on a lead of 3 stays calm even with the screen full.
    for (const auto& [round, lead, blood, why] : cases) {
        inRound(round, lead);
        yourScreenFills(blood);
        pug().decider = round == 12 && lead == 0;
        pug().skCoastRound = lead >= 3;
        Mind ai = mind();
        EXPECT_EQ(PugilistSlickTurnUpWhy(ai), why) << "round " << round << ", lead " << lead;
    }
}

TEST_F(Slick, InTheDropHeWaitsOnlyWhenHisBreathIsGone) {
    inRound(3, 0);
    yourScreenFills(0.75);
    place(39);
    pug().skFired = true;
    blue->stamina = 0.24 * blue->maxStamina;
    Mind ai = mind();
    ASSERT_TRUE(PugilistSlickTurnUp(ai));
    EXPECT_TRUE(PugilistDropWaitOn(ai));
    EXPECT_FALSE(pug().skOut);

    // From here the clock no longer holds him back, only his breath: 79% of his stamina isn't
    // enough, 80% is.
    pug().clock = pug().dwMin;
    blue->stamina = 0.79 * blue->maxStamina;
    PugilistSlickTurnUp(ai);
    EXPECT_FALSE(pug().combo);
    blue->stamina = 0.8 * blue->maxStamina;
    PugilistSlickTurnUp(ai);
    ASSERT_TRUE(pug().combo);
    EXPECT_GE(pug().combo->size(), 4);
}

TEST_F(Slick, HeWaitsForAJabThatComesOnTheBeatAndLearnsWhenItDoesNot) {
    place(44);
    red->y = blue->y + 5;
    Mind ai = mind();
    const auto guardsAfter = [&](int frames) {
        // The guard may fail to come even at the right time, so each delay gets sixty attempts,
        // and one success is enough.
        for (int attempt = 0; attempt < 60; ++attempt) {
            pug().jbBeat = {.n = 5, .mean = 40, .dev = 5};
            pug().jbRecent = {true, false, true, false, false};
            // Moves the clock on by 200 and makes that the time of the last jab, so every attempt
            // starts from a fresh beat.
            pug().jbLast = pug().clock += 200;
            pug().jbLearn = pug().jbUntil = 0;
            pug().clock += frames;
            if (PugilistJabBeatGuard(ai)) return true;
        }
        return false;
    };
    // With a mean of 40 and a dev of 5 he guards at 28 and at 46 frames after the last jab, but
    // not at 27 or 47.
    EXPECT_FALSE(guardsAfter(27));
    EXPECT_FALSE(guardsAfter(47));

    ASSERT_TRUE(guardsAfter(28));
    // A hook where he waited for a jab ends the guard and raises jbLearn from 0 to 0.6. The jab
    // further down keeps the guard up and is marked for a parry and a counter.
    redThrows(leftHook);
    EXPECT_FALSE(PugilistJabBeatGuard(ai));
    EXPECT_DOUBLE_EQ(pug().jbLearn, 0.6);

    red->state = BoxerState::free;
    ASSERT_TRUE(guardsAfter(46));
    redThrows(jab);
    EXPECT_TRUE(PugilistJabBeatGuard(ai));
    EXPECT_EQ(pug().flParryID, red->attackID);
    EXPECT_TRUE(pug().flCounter);
}

TEST_F(Slick, HisQuickAnswersPeakInTheThirdRound) {
    pug().reactRead = pug().reactSure = true;
    blue->stamina = blue->maxStamina;
    Mind ai = mind();
    inRound(3, 0);
    EXPECT_NEAR(PugilistSlickFastChance(ai), 0.594, 0.001);
    // Asking changes the answer: the first call lowers the chance of the next one while the clock
    // stands still. That is why the clock moves on by 30 before round 10 is asked about, where the
    // chance is half that of round 3.
    EXPECT_NEAR(PugilistSlickFastChance(ai), 0.459, 0.001) << "hard on the heels of another";
    inRound(10, 0);
    pug().clock += 30;
    EXPECT_NEAR(PugilistSlickFastChance(ai), 0.297, 0.001);
}

TEST_F(Slick, AManWhoJustStandsThereGetsTheWholeLadder) {
    using enum IdleRung;
    const auto climbs = [&](int baitsSeen) {
        meet(BoxingStyle::slick);
        pug().skBaitSeen = baitsSeen;
        std::vector<IdleRung> rungs = {watching};
        for (int frame = 0; frame < 900 && rungs.size() < 6; ++frame) {
            red->hitpoints = red->maxHitpoints;
            runFrame();
            // Notes a rung when it changes, so a long stay counts once. One bait already seen puts
            // a probeJab where the first bigCombo would be.
            if (pug().skLad != rungs.back()) rungs.push_back(pug().skLad);
        }
        return rungs;
    };
    EXPECT_EQ(climbs(0), std::vector({watching, walkUp, beat, bigCombo, breather, bigCombo}));
    EXPECT_EQ(climbs(1), std::vector({watching, walkUp, beat, probeJab, breather, bigCombo}));
}

TEST_F(Slick, WithHisHandsDownHeStillStepsOverToPunchAManWhoStands) {
    place(plan().punchRange + 3);
    red->y = blue->y + 7;
    pug().skLad = IdleRung::bigCombo;
    pug().skLadUntil = pug().clock + 70;
    pug().handsTimer = 1;
    pug().probeQuiet = 20;
    const int before = blue->attackID;
    frames(450);
    // A higher attackID means that blue has begun at least one new punch, whether or not it lands.
    EXPECT_GT(blue->attackID, before);
}

TEST_F(Slick, ACounterToALadderPunchTeachesHimToWaitLonger) {
    for (const int framesLater : {59, 60}) {
        meet(BoxingStyle::slick);
        pug().skLad = IdleRung::breather;
        pug().skLadThrowAt = 500;
        pug().clock = 500 + framesLater;
        // A jab 59 frames after the ladder punch counts as an answer to it, one after 60 doesn't.
        // He goes back to watching either way.
        redThrows(jab);
        Mind ai = mind();
        PugilistSlickIdleLadder(ai);
        EXPECT_EQ(pug().skLad, IdleRung::watching);
        EXPECT_EQ(pug().skBaitSeen, framesLater < 60);
    }
}

TEST_F(Slick, HeTradesAndStepsOutUntilYouStopPunching) {
    meet(BoxingStyle::balanced, 39);
    inRound(3, 0);
    pug().lastOppPunchClock = 500;
    pug().clock = 560;
    Mind ai = mind();
    ASSERT_TRUE(PugilistSlickExchange(ai));
    ASSERT_TRUE(pug().combo);
    EXPECT_GE(pug().combo->size(), 4);

    // Stands for a finished combo: with blue free again and red's punch still recent, the exchange
    // goes on into its other phase.
    pug().combo.reset();
    blue->state = BoxerState::free;
    EXPECT_TRUE(PugilistSlickExchange(ai));
    EXPECT_TRUE(pug().exPhase);

    // Red's last punch is now 121 frames old, against 60 at the start, and that ends the exchange.
    pug().clock = 621;
    EXPECT_FALSE(PugilistSlickExchange(ai));
    EXPECT_FALSE(pug().exOn);
}
