// Where he stands in the open ring, what he means to do there, and how he goes about it.

#include "ai/ring/footwork.h"

#include <set>

#include "ai/decisions/intents.h"
#include "ai/decisions/think.h"
#include "ai/defence/expect.h"
#include "ai/defence/notice.h"
#include "ai/hooks.h"
#include "ai/knowledge/habits.h"
#include "ai/ring/distance.h"
#include "ai/ring/line.h"
#include "ai/ring/ring_sense.h"
#include "fourth.h"

// Sets two men in an open ring and asks for one frame's decision at a time. The helpers call the
// rules directly and advance the clock by hand, so the distance stays what the test chose.
class Footwork : public Fourth {
protected:
    // In the third round, with nothing in mind.
    void openRing(BoxingStyle style, double distance) {
        meet(style, distance);
        control->currentRound = 3;
        // The plan sits inside the state that the next line wipes, so it is copied out by value
        // and put back. A reference would be wiped with it.
        const PlanRecord own = plan();
        pug() = {};
        pug().planOwn = own;
        // Both clocks start equal, so no quiet spell has built up yet; a gap between them is what
        // sends him to work.
        pug().clock = pug().lastActClock = 1000;
        pug().cnDial = 0;
        red->y = blue->y = laneMiddle();
        red->movedX = red->movedY = 0;
        blue->state = BoxerState::free;
    }

    // A frame of footwork that moves nobody. Returns 1 if he would walk in, -1 out, else 0.
    int move() {
        ++pug().clock;
        // Old speed is cleared so that the sign below can come only from this call to
        // PugilistMove.
        blue->hspd = blue->vspd = 0;
        Mind ai = mind();
        PugilistMove(ai);
        // Facing is a sign too: moving left at -2 while facing left gives -1 * -1 = 1, which is
        // inwards.
        return num::sign(blue->hspd) * blue->facing;
    }

    double yourReach() {
        Mind ai = mind();
        return PugilistOppReach(ai);
    }
    bool does(Intent intent) {
        Mind ai = mind();
        orderIntent(ai, intent, 45);
        return PugilistDoIntent(ai);
    }
};

TEST_F(Footwork, HeStandsInABandThatFollowsHisIntent) {
    // With nothing in mind he is content from 45 to 52 and moves one step outside it; for a jab
    // the band is 36 to 41. For a dash he backs away at 51, since he needs the longer run of 59.
    const struct {
        Intent intent;
        double distance;
        int way;
    } cases[] = {
        {Intent::none, 53, 1},   {Intent::none, 52, 0},   {Intent::none, 45, 0},
        {Intent::none, 44, -1},  {Intent::jab, 42, 1},    {Intent::jab, 41, 0},
        {Intent::jab, 36, 0},    {Intent::jab, 35, -1},   {Intent::dashIn, 51, -1},
        {Intent::dashIn, 59, 0}, {Intent::clinch, 30, 1},
    };
    for (const auto& [intent, distance, way] : cases) {
        openRing(BoxingStyle::balanced, distance);
        pug().intent = intent;
        EXPECT_EQ(move(), way) << int(intent) << " at " << distance;
    }
}

TEST_F(Footwork, PressureBringsASlickManInOnlyWhenHeChases) {
    openRing(BoxingStyle::slick, 60);
    Mind ai = mind();
    ai.press = 1;
    // Full pressure could take 12 off his usual 54. Unless he chases he gives up 0.15 of that and
    // stands at 52.2; chasing, he gives up the whole 12 and stands at 42.
    EXPECT_NEAR(usualDistance(ai), 54 - 12 * 0.15, 1e-9);
    pug().roundPlan = RoundPlan::takeOver;
    EXPECT_NEAR(usualDistance(ai), 54 - 12 * 0.15, 1e-9);
    pug().roundPlan = RoundPlan::chase;
    EXPECT_NEAR(usualDistance(ai), 42, 1e-9);
}

TEST_F(Footwork, WithoutRoomOnOneSideOfYourLineHeTakesTheOther) {
    openRing(BoxingStyle::balanced, 49.5);
    // His chosen side has 8 of room, less than the 9 he wants off the line, so he goes to the
    // other side and remembers it in side. With true as the last argument he takes the line
    // itself.
    red->y = PugilistLaneTop() + 8;
    blue->y = red->y - 5;
    pug().side = -1;
    pug().offLineHitTimer = 100;
    Mind ai = mind();
    EXPECT_EQ(chooseLine(ai, false), red->y + 9);
    EXPECT_EQ(pug().side, 1);
    EXPECT_EQ(chooseLine(ai, true), red->y);
}

TEST_F(Footwork, AStepAcrossEndsWhereItsGlideWillDo) {
    openRing(BoxingStyle::slick, 60);
    pug().velV = 0.75;
    Mind ai = mind();
    stepAcrossTo(ai, blue->y + 4.1, false);
    EXPECT_EQ(blue->vspd, 1);
    // The target is the same point as before, now 4 away instead of 4.1. That is near enough for
    // the glide to finish, so he stops pushing.
    blue->y += 0.1;
    stepAcrossTo(ai, blue->y + 4, false);
    EXPECT_EQ(blue->vspd, 0);
    EXPECT_GE(pug().footSettle, 40);
}

TEST_F(Footwork, HeLinesUpWithAManWhoHasHisBackToTheNearRopes) {
    openRing(BoxingStyle::balanced, 39);
    // The two lines are 3.8 apart. He must accept that and punch within the 60 frames; a new
    // attackID is the proof that he did.
    red->y = 298.9;
    blue->y = 295.1;
    Mind ai = mind();
    orderIntent(ai, Intent::jab, 90);
    const int before = blue->attackID;
    frames(60);
    EXPECT_GT(blue->attackID, before);
}

TEST_F(Footwork, AnExpectedPunchGetsOneTryAndHalfAStepBackOpensACounter) {
    openRing(BoxingStyle::slick, 44);
    plan().expectChance = 2;
    plan().expectSlip = 1;
    Mind ai = mind();
    EXPECT_FALSE(PugilistExpectsPunch(ai, false));
    ASSERT_TRUE(PugilistExpectsPunch(ai));
    ASSERT_TRUE(PugilistExpectSlip(ai));
    EXPECT_FALSE(PugilistExpectSlip(ai));
    // Clearing the timer ends the first expectation, and the cue that raised it can't raise
    // another.
    pug().expectTimer = 0;
    EXPECT_FALSE(PugilistExpectsPunch(ai)) << "the same cue twice";

    // The timer is read before each step, so it is still 0 after thirteen steps back and is set by
    // the fourteenth.
    for (int frame = 0; frame < 14; ++frame) {
        EXPECT_EQ(pug().counterTimer, 0);
        EXPECT_EQ(move(), -1);
    }
    EXPECT_GT(pug().counterTimer, 0);
}

TEST_F(Footwork, InYourReachHisGuardIsUpForThirtyFramesAndThenRests) {
    openRing(BoxingStyle::balanced, 39);
    ASSERT_GE(yourReach(), 39);
    pug().intent = Intent::jab;
    int up = 0, down = 0;
    // The move that drops his guard ends the first count and is the first frame of the second. The
    // limits of 100 keep a guard that never changes from hanging the test.
    for (move(); blue->blocking && up < 100; move()) ++up;
    for (; !blue->blocking && down < 100; move()) ++down;
    EXPECT_EQ(up, 30);
    EXPECT_GE(down, 15);
    EXPECT_LE(down, 30);
}

TEST_F(Footwork, HisHandsStayDownWhileYouStandStillAndThenHeJabs) {
    openRing(BoxingStyle::balanced, 45);
    does(Intent::handsDown);
    // This makes 89 moves, after which his hands are still down; the ninetieth, below, brings the
    // jab.
    for (int frame = 1; frame < 90; ++frame) move();
    EXPECT_TRUE(blue->planting);
    EXPECT_EQ(pug().intent, Intent::none);
    move();
    EXPECT_EQ(pug().intent, Intent::jab);
}

// He stays close for when you wipe, but not for the rest of the round.
TEST_F(Footwork, ATiredManWithBloodInHisEyesIsFinishedIfHeDoesntWipe) {
    openRing(BoxingStyle::balanced, 46);
    const int before = blue->attackID;
    const auto guardsFor = [&](int frames) {
        while (frames-- > 0) {
            // The blood, the tired legs and the guard are set again before each frame, because a
            // running frame may change them.
            control->bloodAlpha = 2;
            red->stamina = 30;
            red->blocking = true;
            runFrame();
        }
    };
    // This starts his wait at zero: nothing is thrown in the first 150 frames, and something is by
    // the three hundredth.
    pug().sbLastGo = pug().clock;
    guardsFor(150);
    EXPECT_EQ(blue->attackID, before);
    guardsFor(150);
    EXPECT_GT(blue->attackID, before);
}

TEST_F(Footwork, WhatHeThinksOfDependsOnWhereHeStands) {
    using enum Intent;
    const auto thoughts = [&](double distance, bool punchFeints) {
        openRing(BoxingStyle::slick, distance);
        plan().punchFeints = punchFeints;
        control->currentRound = 4;
        std::set<Intent> seen;
        // Thoughts are drawn by chance, so many are taken and the whole set is compared. An intent
        // that doesn't belong at this distance fails the test, and so does one that never turns
        // up.
        for (int thought = 0; thought < 600; ++thought) {
            pug().footCooldown = pug().beatLeft = 9;
            Mind ai = mind();
            PugilistThink(ai);
            seen.insert(pug().intent);
        }
        return seen;
    };
    EXPECT_EQ(thoughts(30, true), std::set({none}));
    EXPECT_EQ(thoughts(36, false), std::set({none, jab, combo}));
    EXPECT_EQ(thoughts(36, true), std::set({none, jab, combo, feint, setup}));
    EXPECT_EQ(thoughts(46, false), std::set({none, jab, combo, probe, handsDown, prey}));
    EXPECT_EQ(thoughts(80, true), std::set({none}));
}

TEST_F(Footwork, AQuietSpellSendsHimToWorkButInARoundOffOnlyHisFeet) {
    for (const RoundPlan roundPlan : {RoundPlan::ownFight, RoundPlan::rest}) {
        openRing(BoxingStyle::balanced, 60);
        pug().roundPlan = roundPlan;
        pug().thinkTimer = pug().footCooldown = 100;
        blue->stamina = 0.7 * blue->maxStamina;
        Mind ai = mind();
        // Seventy frames after his last act are not yet a quiet spell; the next frame, the
        // seventy-first, is. In a round of rest that starts footTimer and leaves him without an
        // intent.
        pug().clock += 70;
        followIntent(ai);
        EXPECT_FALSE(pug().forceWork);
        ++pug().clock;
        followIntent(ai);
        EXPECT_TRUE(pug().forceWork);
        EXPECT_EQ(pug().intent, roundPlan == RoundPlan::rest ? Intent::none : Intent::jab);
        EXPECT_EQ(pug().footTimer > 0, roundPlan == RoundPlan::rest);
    }
}

TEST_F(Footwork, AnIntentWaitsUntilHeIsPlacedForIt) {
    // An intent that is carried out is cleared. One that must wait stays, as a jab does at 33 or
    // 43, while a dash from 40 turns into a combination and a double feint from 50 into a jab.
    const struct {
        Intent intent;
        int round;
        double distance;
        Intent left;
    } cases[] = {
        {Intent::jab, 3, 38, Intent::none},        {Intent::jab, 3, 33, Intent::jab},
        {Intent::jab, 3, 43, Intent::jab},         {Intent::combo, 3, 33, Intent::none},
        {Intent::combo, 1, 33, Intent::combo},     {Intent::dashIn, 3, 40, Intent::combo},
        {Intent::doubleFeint, 3, 50, Intent::jab},
    };
    for (const auto& [intent, round, distance, left] : cases) {
        openRing(BoxingStyle::balanced, distance);
        control->currentRound = round;
        EXPECT_EQ(does(intent), left == Intent::none) << int(intent) << " at " << distance;
        EXPECT_EQ(pug().intent, left) << int(intent) << " at " << distance;
    }
}

TEST_F(Footwork, AGuardThatHisFeintDrewGetsAOneTwoAsSoonAsHeSeesIt) {
    openRing(BoxingStyle::balanced, 40);
    Mind ai = mind();
    PugilistBaitStart(ai);
    red->blocking = true;
    int frames = 0;
    // The clock moves once for each refused step, so frames is the time from the guard going up to
    // his answer. It must equal his perception delay, no sooner and no later.
    for (; !PugilistBaitStep(ai) && frames < 100; ++frames) ++pug().clock;
    EXPECT_EQ(frames, PugilistPerceiveFrames(ai));
    EXPECT_TRUE(isPunching(*blue));
    EXPECT_GT(pug().feints.counts[Habit::yes], 0);
}
