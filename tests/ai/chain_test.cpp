// The chain's own rules, his walk, and his sense of the ring.

#include "ai/decisions/chain.h"

#include "ai/decisions/upkeep.h"
#include "ai/decisions/walked_down.h"
#include "ai/hooks.h"
#include "ai/ring/ring_sense.h"
#include "ai/ring/walk.h"
#include "fight/ring/ring_props.h"
#include "fourth.h"

// Puts two boxers into a chosen spot and calls single rules of the AI on them, mostly without
// running the game's frames. The rules measure time on each boxer's own pug clock, so the tests
// move that clock by hand, and a forgotten step changes what a rule sees. Blue is the one tested
// unless a test says otherwise. What a rule remembers carries over to the next call, so the order
// of the steps within a test matters.
class Chain : public Fourth {
protected:
    // A frame in which only his feet are asked. Returns the px he went along the room.
    double walkOnce(double hspd, double vspd = 0) {
        const double from = blue->x;
        ++pug().clock;
        pug().sprChangeClock = longAgo;
        pug().blockWas = blue->blocking = blue->planting = blue->ducking = false;
        blue->pushForce = 0;
        blue->hspd = hspd;
        blue->vspd = vspd;
        Mind ai = mind();
        PugilistWalk(ai);
        return blue->x - from;
    }

    // Blue goes right until a solid is within 10 px, and red stands to his left. Only blue's clock
    // moves on.
    void backToRopes(double distance) {
        while (!touching<oSolid>(*blue, blue->x + 10, blue->y)) ++blue->x;
        red->x = blue->x - distance;
        ++pug().clock;
    }
};

TEST_F(Chain, HeLetsGoWhenYouAreDownButOnlyPausesWhenYouWalkThrough) {
    ASSERT_TRUE(PugilistFreeStep(*blue, 1));
    pug().leaveTimer = 20;
    pug().combo = Combo{{jab}};
    blue->crossYieldTimer = 5;
    EXPECT_FALSE(PugilistFreeStep(*blue, 1));
    EXPECT_FALSE(pug().owned);
    EXPECT_FALSE(pug().combo);
    EXPECT_EQ(pug().leaveTimer, 20);

    // The call above has let go of him, so he must be owned again before red's fall can be tested.
    pug().owned = true;
    red->state = BoxerState::down;
    EXPECT_FALSE(PugilistFreeStep(*blue, 1));
    EXPECT_EQ(pug().leaveTimer, 0);

    blue->opponent = {};
    EXPECT_FALSE(PugilistFreeStep(*blue, 1));
}

TEST_F(Chain, HurtHeDropsWhatHeMeantToDo) {
    pug().combo = Combo{{jab}, {jab}};
    pug().intent = Intent::dashIn;
    pug().shaky = 100;
    PugilistFreeStep(*blue, 1);
    EXPECT_EQ(pug().mode, PugilistMode::hurt);
    EXPECT_FALSE(pug().combo);
    EXPECT_EQ(pug().intent, Intent::none);

    pug().roundPlanDue = true;  // the minute in the corner has cleared his head
    place(120);
    PugilistFreeStep(*blue, 1);
    EXPECT_EQ(pug().shaky, 0);
    EXPECT_TRUE(pug().opening);
}

// A guard that was down goes up after 9 frames, or at once against a punch; one that was up comes
// down after 6. Until then the old state overrules what he wants.
TEST_F(Chain, HisGuardDoesNotFlicker) {
    const struct {
        bool was, wanted;
        int forFrames;
        bool youPunch, is;
    } cases[] = {
        {false, true, 8, false, false}, {false, true, 9, false, true},
        {false, true, 1, true, true},   {true, false, 5, false, true},
        {true, false, 6, false, false},
    };
    for (const auto& one : cases) {
        pug().blockWas = one.was;
        // Both clocks get the same age, so a row needn't say which of them its rule reads.
        pug().blockStartClock = pug().blockEndClock = pug().clock - one.forFrames;
        blue->blocking = one.wanted;
        red->state = one.youPunch ? BoxerState::punch : BoxerState::free;
        Mind ai = mind();
        PugilistGuardHold(ai);
        EXPECT_EQ(blue->blocking, one.is) << &one - cases;
    }
}

TEST_F(Chain, ASpentGuardRestsUntilItIsHalfBack) {
    // The rows are one course and not separate cases: 4.9 still rests only because 3.5 came before
    // it.
    const std::pair<double, bool> course[] = {{4, false}, {3.5, true}, {4.9, true}, {5, false}};
    for (const auto& [amount, rests] : course) {
        blue->blockAmount = amount;
        Mind ai = mind();
        PugilistTick(ai);
        EXPECT_EQ(pug().guardReset, rests) << amount;
    }
}

TEST_F(Chain, HeStandsBeforeHeTurnsBackUnlessSomebodyIsRocked) {
    pug().clock += 20;
    std::set<int> waits;
    for (int turn = 0, way = 1; turn < 100; ++turn, way = -way) {
        int stood = 0;
        while (walkOnce(way) == 0) ++stood;
        // The first walk has no turn before it, so its wait doesn't count.
        if (turn > 0) waits.insert(stood);
    }
    // The waits vary, and a hundred walks are enough for each length from 5 to 11 to turn up.
    EXPECT_EQ(waits, (std::set{5, 6, 7, 8, 9, 10, 11}));

    red->isVulnerable = true;
    // The last walk went left, so this is a turn, and he makes it without standing first.
    EXPECT_GT(walkOnce(1), 0);
    red->isVulnerable = false;
    // With the one that walkOnce adds, 20 frames have passed, and after those he turns without a
    // wait.
    pug().clock += 19;
    EXPECT_LT(walkOnce(-1), 0);
}

TEST_F(Chain, AcrossTheRingHeGathersSpeedAndStopsAtTheRopes) {
    pug().clock += 20;
    pug().velV = 0;
    blue->y = PugilistLaneBottom();
    walkOnce(0, -1);
    EXPECT_NEAR(pug().velV, -0.09, 1e-9);
    double fastest = 0;
    for (int frame = 0; frame < 200; ++frame) {
        walkOnce(0, -1);
        fastest = std::max(fastest, -pug().velV);
    }
    // Compared exactly, because his speed is cut off at the limit and doesn't just come near it.
    EXPECT_EQ(fastest, 0.75);
    EXPECT_EQ(pug().velV, 0);
    EXPECT_NEAR(blue->y, PugilistLaneTop(), 2);
}

TEST_F(Chain, OfTwoWhoMarchOnTheSpotTheOneOnTheRopesLeads) {
    meet(BoxingStyle::slick, 60, Controller::computer);
    backToRopes(60);
    // backToRopes moved only blue's clock on, so red's has to follow.
    ++red->pug->clock;
    for (int frame = 0; frame < 40; ++frame) {
        for (const Ref<pBoxer> boxer : {red, blue}) {
            // State and sprite are set anew each time, so both seem to be walking while neither
            // gets anywhere.
            boxer->state = BoxerState::free;
            boxer->sprite = boxer->spriteMove;
            PugilistWalkInPlace(*boxer);
        }
    }
    // Blue has the ropes behind him and never yields; red gives way for at least 30 frames from
    // now.
    EXPECT_EQ(pug().ldYieldUntil, 0);
    EXPECT_GE(red->pug->ldYieldUntil, red->pug->clock + 30);
}

TEST_F(Chain, TwoPunchesMakeAPinATrapAndBeingRockedEndsIt) {
    backToRopes(40);
    Mind ai = mind();
    for (int punch = 1; punch <= 2; ++punch) {
        EXPECT_FALSE(PugilistTrapped(ai));
        redThrows(jab);
        PugilistPinUpdate(ai);
        // The second call sees the same jab again and must not count it twice.
        PugilistPinUpdate(ai);
        EXPECT_EQ(pug().pinPunches, punch);
    }
    EXPECT_TRUE(PugilistTrapped(ai));
    EXPECT_LT(PugilistRopeGap(ai), 15);
    EXPECT_FALSE(PugilistCornered(ai));
    // Ropes behind him alone don't make a corner; he must also be near the end of the lane.
    blue->y = PugilistLaneTop() + 4;
    EXPECT_TRUE(PugilistCornered(ai));

    blue->isVulnerable = true;
    PugilistPinUpdate(ai);
    EXPECT_FALSE(isPinned(ai));
}

TEST_F(Chain, WalkedDownWithoutAGuardHeKeepsYouOffWithTheJab) {
    place(50);
    pug().oppPush = 0.5;
    pug().intent = Intent::none;
    blue->blockAmount = 3;
    Mind ai = mind();
    // The answer is no, but the call also chooses the pushAnswer that is checked next.
    EXPECT_FALSE(PugilistTurnDue(ai));
    EXPECT_EQ(pug().pushAnswer, PushAnswer::keepOff);
    PugilistKeepOff(ai);
    EXPECT_EQ(pug().intent, Intent::combo);
    EXPECT_EQ(pug().forced.value().front().type, jab);

    pug().oppPush = 0.29;
    PugilistTurnDue(ai);
    EXPECT_EQ(pug().pushAnswer, PushAnswer::none);
}

TEST_F(Chain, PunchesWithinTwentyFramesAreOneChain) {
    EXPECT_FALSE(PugilistJabChain(*blue));
    // The first call had nothing before it, yet it noted the clock, so this one finds a punch 20
    // frames back.
    pug().clock += 20;
    EXPECT_TRUE(PugilistJabChain(*blue));
    pug().clock += 21;
    EXPECT_FALSE(PugilistJabChain(*blue));

    // The first gap is 0 and still clears the count, since no punch has gone through
    // PugilistChainBreak before. After that 20 frames keep the 2 and 21 wipe it.
    for (const auto& [gap, count] : {std::pair(0, 0), {20, 2}, {21, 0}}) {
        red->hurtJabCount = 2;
        pug().clock += gap;
        EXPECT_TRUE(PugilistChainBreak(*red, *blue));
        EXPECT_EQ(red->hurtJabCount, count) << gap;
    }
    EXPECT_FALSE(PugilistChainBreak(*blue, *red));
}

TEST_F(Chain, HeSeesYouMoveFromEitherCorner) {
    for (const bool fromTheLeft : {false, true}) {
        enter(Controller::passive, Controller::passive);
        place(80);
        const Ref<pBoxer> he = fromTheLeft ? red : blue, you = he->opponent;
        PugilistInit(*he);
        you->state = BoxerState::dashIn;
        you->hspd = 2;
        frames(1);
        // As the next frame begins, when nobody has moved in it yet.
        you->xprevious = you->x;
        // x and xprevious are level now, so the step has to come from what he remembers of the
        // last frame. It has the same sign from both corners.
        EXPECT_NEAR(yourStepIn(Mind(*he)), 1.8, 1e-9) << fromTheLeft;
    }
}

// If no weight is above zero the pick is -1, and a negative weight counts as none. Weights 1 and 3
// share 4000 picks as about 1000 and 3000; the margin of 120 is more than four standard
// deviations, so chance hardly ever fails it.
TEST(Pick, GoesByWeightAndNeverTakesWhatHasNone) {
    EXPECT_EQ(PugilistPick({0, 0, -1}), -1);
    int picked[4] = {};
    for (int i = 0; i < 4000; ++i) ++picked[PugilistPick({-1, 1, 3, 0})];
    EXPECT_EQ(picked[0] + picked[3], 0);
    EXPECT_NEAR(picked[2], 3000, 120);
}
