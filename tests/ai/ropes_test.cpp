// With his back to the ropes: holding, shoving, shelling up, and the ways out.

#include "ai/ring/ropes.h"

#include "ai/decisions/branches.h"
#include "ai/hooks.h"
#include "ai/ring/escape.h"
#include "ai/ring/ring_sense.h"
#include "ai/ring/rope_a_dope.h"
#include "ai/slick/fight_off.h"
#include "ai/slick/rope_escape.h"
#include "fight/ring/ring_props.h"
#include "fourth.h"

// Each test starts from pin or trap, with the ropes at his back. After that asks tries a single
// step, while runFrame lets him do all he does in a frame.
class OnTheRopes : public Fourth {
protected:
    // Halfway between two corners, with you so far in front of him.
    void pin(BoxingStyle style, double distance) {
        meet(style);
        // Level with each other in the middle, so neither corner is nearer. He is then moved right
        // until something solid is within 3, which leaves you on his left.
        red->y = blue->y = laneMiddle();
        while (!touching<oSolid>(*blue, blue->x + 3, blue->y)) ++blue->x;
        red->x = blue->x - distance;
        red->movedX = red->movedY = 0;
        pug().clock = 1000;
        pug().pinFrames = 1;
        pug().intent = Intent::none;
    }
    // And he has been there too long, cut off each time he tried to leave.
    void trap(BoxingStyle style, double distance) {
        pin(style, distance);
        pug().stuckFrames = 100;
        pug().skEscCuts = 2;
    }

    bool asks(bool (*step)(Mind&)) {
        // The clock moves first, so each question belongs to a new frame.
        ++pug().clock;
        Mind ai = mind();
        return step(ai);
    }
    // You keep coming, but never punch. True once he has got round you.
    bool getsPastYou(int within) {
        while (within-- > 0 && blue->x > red->x - 8) {
            // Set again before each frame, so that he sees you pressing the whole time.
            pug().oppPush = 1;
            runFrame();
        }
        return blue->x <= red->x - 8;
    }
};

// Studying you, or working on your broken jaw, he would step back for it. Here he can't.
TEST_F(OnTheRopes, AManWhoStopsRightBeforeHimIsHitAllTheSame) {
    for (const int round : {1, 3}) {
        pin(BoxingStyle::balanced, 28);
        control->currentRound = round;
        red->injuryStatus.jaw = 50;
        pug().skLad = IdleRung::bigCombo;
        Mind ai = mind();
        // Ordered before the step is asked, so he already has a combination waiting when you stop
        // in front of him.
        orderCombo(ai, {{jab}, {straight}}, 90, ComboExit::stay);
        asks(PugilistOpenRing);
        EXPECT_TRUE(isPunching(*blue)) << "round " << round;
    }
}

TEST_F(OnTheRopes, TrappedHeShovesWalksInToHoldOrShellsUpByTheDistance) {
    trap(BoxingStyle::balanced, 30);
    control->clinchWarnings[1] = 1;
    // At 30 he shoves, at 45 he walks in to hold, and at 53 only the balanced boxer shells up.
    EXPECT_TRUE(asks(PugilistTrapStep));
    EXPECT_EQ(blue->state, BoxerState::push);
    EXPECT_TRUE(pug().pushThenSwitch);
    EXPECT_EQ(pug().trapCycles, 1);

    trap(BoxingStyle::balanced, 45);
    // False doesn't mean that nothing was decided: the intent to clinch is set, and walking in is
    // left to the rest of the frame.
    EXPECT_FALSE(asks(PugilistTrapStep));
    EXPECT_EQ(pug().intent, Intent::clinch);
    EXPECT_EQ(pug().cornerShell, 0);

    for (const BoxingStyle style : {BoxingStyle::balanced, BoxingStyle::slick}) {
        trap(style, 53);
        EXPECT_FALSE(asks(PugilistTrapStep));
        EXPECT_EQ(pug().cornerShell >= 60, style == BoxingStyle::balanced);
    }
}

TEST_F(OnTheRopes, HeThinksOfShovingOnceEachTimeYouCrowdHim) {
    pin(BoxingStyle::slick, 30);
    plan().pushEscape = 0;
    // With no chance at all the answer is no, and that uses up his one thought. Raising the chance
    // to 1 helps only after you have stepped off and come back.
    EXPECT_FALSE(asks(PugilistPushOut));
    plan().pushEscape = 1;
    EXPECT_FALSE(asks(PugilistPushOut));
    red->x -= 5;
    EXPECT_FALSE(asks(PugilistPushOut));
    red->x += 5;
    EXPECT_TRUE(asks(PugilistPushOut));
}

TEST_F(OnTheRopes, ARopeADopeEndsInAFlurryOnceYouHavePunchedYourselfOut) {
    pin(BoxingStyle::balanced, 40);
    control->currentRound = 4;
    plan().dopeChance = 100;
    red->stamina = 50;
    red->state = BoxerState::punch;
    // The first call sets the rope-a-dope up but still answers false; from the next one on the
    // step is his whole frame.
    EXPECT_FALSE(asks(PugilistDopeStep));
    ASSERT_TRUE(pug().ropeADope);
    for (int punch = 0; punch < 3; ++punch) {
        // A new number makes it a new punch, where the same one would be the old punch still on
        // its way.
        ++red->attackID;
        EXPECT_TRUE(asks(PugilistDopeStep));
    }
    red->state = BoxerState::free;
    pug().lastOppPunchClock = pug().clock;
    // The quiet is counted from your last punch. After 39 frames he is still covered up, and the
    // 40th brings the flurry.
    for (int quiet = 1; quiet < 40; ++quiet) asks(PugilistDopeStep);
    EXPECT_TRUE(pug().ropeADope && blue->blocking);
    EXPECT_TRUE(asks(PugilistDopeStep));
    EXPECT_FALSE(pug().ropeADope);
    EXPECT_EQ(pug().comboExit, ComboExit::pivot);
}

TEST_F(OnTheRopes, ASlickManWheelsRoundYou) {
    pin(BoxingStyle::slick, 44);
    pug().roundPlanDue = false;
    runFrame();
    EXPECT_TRUE(pug().skEsc);
    EXPECT_TRUE(getsPastYou(240));
}

TEST_F(OnTheRopes, ShadowedOnceABalancedBoxerFightsOffWhileASlickManGoesOn) {
    for (const BoxingStyle style : {BoxingStyle::balanced, BoxingStyle::slick}) {
        pin(style, 44);
        ASSERT_TRUE(asks(PugilistSlickEscape));
        // You go to the side he has chosen. Both are put back in the middle on each frame, so he
        // gains nothing until he takes it as a cut.
        red->movedY = pug().skEscSide;
        for (int frame = 0; frame < pug().skEscMirrorNeed; ++frame) {
            red->y = blue->y = laneMiddle();
            asks(PugilistSlickEscape);
        }
        EXPECT_EQ(pug().skEscCuts, 1);
        // One cut is enough for the balanced boxer to give up the escape and fight, while the
        // slick man keeps at it.
        EXPECT_EQ(pug().skEsc, style == BoxingStyle::slick);
        EXPECT_EQ(asks(PugilistSkFighting), style == BoxingStyle::balanced);
    }
}

TEST_F(OnTheRopes, OnlyABoxerOfNoFamilyRunsAlongThem) {
    pin(BoxingStyle::balanced, 44);
    EXPECT_FALSE(asks(PugilistEvadeStart));
    // Only the plan is exchanged and his style stays balanced, so it is the plan that decides
    // whether he runs.
    plan() = pugilistPlanSlick;
    pug().roundPlanDue = false;
    ASSERT_TRUE(asks(PugilistEvadeStart));
    EXPECT_TRUE(getsPastYou(240));
}

TEST_F(OnTheRopes, HeFeintsBeforeLeavingOnlyIfHisPlanHasFeints) {
    pin(BoxingStyle::slick, 40);
    // The chance is certain, and still he doesn't feint while the plan has no punch feints.
    plan().escapeFeint = 1;
    Mind ai = mind();
    EXPECT_FALSE(PugilistEscapeFeint(ai, EscapeFeint::ropeExit));
    // The mind was made before this change and must see it, so it has to look at the plan itself
    // and not at a copy.
    plan().punchFeints = true;
    EXPECT_FALSE(PugilistEscapeFeint(ai, EscapeFeint::switchSides)) << "a walker never gets past";
    EXPECT_TRUE(PugilistEscapeFeint(ai, EscapeFeint::ropeExit));
    EXPECT_TRUE(pug().feint);
    EXPECT_EQ(pug().escapeFeintKind, EscapeFeint::ropeExit);
}
