// What a boxer does in his states.

#include "fight/states.h"

#include "data/pictures/poses.h"
#include "engine/num.h"
#include "fight/hit_volume.h"
#include "fight/punch_start.h"
#include "ring.h"

namespace {

using S = BoxerState;

// Sets up single moments of a bout and lets them run, then checks how long a state lasts, where it
// leads and what it costs. A test places the two boxers a distance apart, forces a state with
// put(), fills in the speeds or sprite it needs, and then counts frames with framesIn() or calls
// the state's function once for an exact figure. The counters in control keep adding up within a
// test, even across several calls of place(), so the totals checked at the end cover the whole
// test.
class States : public Ring {
protected:
    // Writes the state directly and winds the animation back to 0. Sprite, speeds, timers and
    // lanes stay as they were, so a test that depends on them sets them itself, after this call if
    // it wants another frame.
    void put(Ref<pBoxer> boxer, S state) {
        boxer->state = state;
        boxer->frame = 0;
    }
};

// A side step slows down by itself: started at speed 2 it lasts 26 frames and covers about 15, at
// 1.5 it lasts 23 and covers about 11.
TEST_F(States, SideStepsComeToRest) {
    constexpr struct {
        double speed;
        int frames;
        double way;
    } rows[] = {{2, 26, 15}, {1.5, 23, 11}};
    for (const auto& row : rows) {
        place(60);
        red->y = 270;
        put(red, S::sideStep);
        red->sprite = red->spriteDuckDash;
        red->hspd = 0;
        red->vspd = row.speed;
        red->canSideStep = false;
        EXPECT_EQ(framesIn(red, S::sideStep), row.frames);
        EXPECT_NEAR(red->y - 270, row.way, 0.5);
        // The wait for the next side step outlasts the step. After 26 frames of stepping, 33 more
        // make 59 and he still may not; the sixtieth frame allows it again.
        frames(59 - row.frames);
        EXPECT_FALSE(red->canSideStep);
        runFrame();
        EXPECT_TRUE(red->canSideStep);
    }
    // One for each of the two rows, since place() doesn't clear the count.
    EXPECT_EQ(control->movementDrain[0], 2);
}

// The small vspd carries him off his lane during the slip, and startY is the lane he has to come
// back to, within 3.
TEST_F(States, ASlipGoesForwardsAndEndsOnItsLane) {
    place(60);
    put(red, S::slip);
    red->sprite = sBoxerSlipRight;
    red->hspd = red->facing;
    red->vspd = 0.25;
    red->startY = red->y;
    red->slipDir = 0;
    const double x = red->x;
    EXPECT_LT(framesIn(red, S::slip), 40);
    EXPECT_GT(red->x, x + 5);
    EXPECT_NEAR(red->y, ring::floorY, 3);
    EXPECT_FALSE(red->canSlip);
    // 2.7 less a tenth of his stamina skill in each frame.
    EXPECT_LT(red->stamina, 80);
}

// Calls slipState() once instead of running frames, so that nothing but the slip itself touches
// his stamina and the cost of a single frame can be read off exactly.
TEST_F(States, ABullySlipsCheaplyWhileFresh) {
    const auto cost = [&](BoxingStyle style, int round) {
        people.fighterPlayer->boxingStyle = style;
        control->currentRound = round;
        place(60);
        put(red, S::slip);
        red->sprite = sBoxerSlipRight;
        red->slipDir = 0;
        red->stamina = red->maxStamina = 100;
        slipState(*red);
        return 100 - red->stamina;
    };
    // A bully pays 0.9 * 1.75 - 1 = 0.575 in round 2. From round 3 on the factor is 3 and he pays
    // 1.7, which a slick boxer pays even in round 1.
    EXPECT_NEAR(cost(BoxingStyle::bully, 2), 0.9 * 1.75 - 1, 1e-9);
    EXPECT_NEAR(cost(BoxingStyle::bully, 3), 0.9 * 3 - 1, 1e-9);
    EXPECT_NEAR(cost(BoxingStyle::slick, 1), 0.9 * 3 - 1, 1e-9);
}

// The fall is booked on both sides: the one who stands gets the knockdown, the one who falls gets
// the visit to the canvas and about 7 off his heart rate. Going down also leaves his knockoutTimer
// at 40.
TEST_F(States, AFallTakesFortyFrames) {
    place(60);
    control->currentRound = 3;
    const double heart = red->heartrate;
    put(red, S::falling);
    EXPECT_EQ(framesIn(red, S::falling), 40);
    EXPECT_EQ(red->state, S::down);
    EXPECT_NEAR(heart - red->heartrate, 7, 0.1);
    EXPECT_EQ(blue->numberOfOpponentKO, 1);
    EXPECT_EQ(blue->fightKnockdownsScored, 1);
    EXPECT_EQ(control->numberOfTimesHitTheCanvas[0], 1);
    EXPECT_EQ(red->knockoutTimer, 40);
    // The sixth further punch ends a fall at once.
    put(blue, S::falling);
    // With nothing left on the timer the fall is over after one frame instead of forty.
    blue->knockoutTimer = 0;
    EXPECT_EQ(framesIn(blue, S::falling), 1);
}

// The border lies between a knockback of 2, which leaves him hurt, and one of 3, which turns into
// a stumble on the next frame.
TEST_F(States, OnlyHardBlowsMakeHimStumble) {
    for (const auto& [knockback, next] : {std::pair(2, S::hurt), std::pair(3, S::stumble)}) {
        place(60);
        put(red, S::hurt);
        red->hspd = knockback;
        runFrame();
        EXPECT_EQ(red->state, next);
    }
    // Looks at the last pass, the one with 3: the stumble has replaced that speed by its own.
    EXPECT_EQ(red->hspd, -2);  // away from him who struck
}

// Thirty frames at sixty a second, the same for a stunned man as for a gassed one, and both end up
// free.
TEST_F(States, DazedForHalfASecond) {
    for (const S state : {S::stunned, S::gassed}) {
        put(red, state);
        EXPECT_EQ(framesIn(red, state), 30);
        EXPECT_EQ(red->state, S::free);
    }
}

// ---- Holding ----

TEST_F(States, AClinchIsCaughtWithinReach) {
    place(50);
    put(red, S::clinchAttempt);
    red->hspd = 0;
    // From 50 away the attempt misses. It still has to end by itself, or he would be stuck
    // reaching out.
    EXPECT_LT(framesIn(red, S::clinchAttempt), 600);
    EXPECT_EQ(red->state, S::free);

    place(30);
    put(red, S::clinchAttempt);
    framesIn(red, S::clinchAttempt);
    EXPECT_EQ(red->state, S::clinchHolder);
    EXPECT_EQ(blue->state, S::clinchHeld);
    // Both are marked as having clinched, but just the one who reached out is the master.
    EXPECT_TRUE(red->clinchMaster && red->wasClinching && blue->wasClinching);
    EXPECT_FALSE(blue->clinchMaster);
    // The miss from 50 away isn't counted, only the clinch that held.
    EXPECT_EQ(control->clinchAmount[0], 1);
}

// Six pairings of a helpless man with a way of grabbing or rushing him, at a distance of 24, where
// a standing man would be in reach. Were his state overwritten, a knockdown would be cut short.
TEST_F(States, NobodyHoldsOrShovesAManWhoGoesDown) {
    for (const S helpless : {S::falling, S::down}) {
        for (const S grip : {S::clinchAttempt, S::push, S::dashIn}) {
            place(24);
            put(blue, helpless);
            // Keeps the fall going through the twelve frames below; at 0 it would be over in one.
            blue->knockoutTimer = 39;
            put(red, grip);
            red->hspd = red->facing;
            frames(12);
            EXPECT_EQ(blue->state, helpless);
            EXPECT_NE(red->state, S::clinchHolder);
        }
    }
}

// The shove lands within eight frames. Both states then run to their end, so the distance is
// measured once blue has come to rest.
TEST_F(States, APushMakesTheOtherStumble) {
    place(30);
    put(red, S::push);
    red->hspd = 1;
    const double x = blue->x;
    frames(8);
    EXPECT_EQ(blue->state, S::stumble);
    framesIn(red, S::push);
    framesIn(blue, S::stumble);
    EXPECT_GT(blue->x, x + 10);
    EXPECT_EQ(control->movementDrain[0], 1);
    EXPECT_LT(red->stamina, 100);
}

// Blue is put under a player's control here. His timer of 50 gives exactly 50 frames in the hold,
// after which he goes over to a push without any button.
TEST_F(States, AHeldManPushesOffWhenHisTimeIsUp) {
    enter(Controller::passive, Controller::playerTwo);
    place(24);
    put(red, S::clinchHolder);
    put(blue, S::clinchHeld);
    blue->clinchTimer = 50;
    blue->hitpoints = 50;
    EXPECT_EQ(framesIn(blue, S::clinchHeld), 50);
    EXPECT_EQ(blue->state, S::push);
    // Being held restores 0.153 hitpoints a frame: 50 frames bring him from 50 to 57.65.
    EXPECT_NEAR(blue->hitpoints, 50 + 50 * 0.153, 1e-6);
    frames(8);
    EXPECT_EQ(red->state, S::stumble);
    EXPECT_EQ(blue->stamina, 100);  // that one is free
}

// The held state leans on the other one holding: with no holder there, it ends on the next frame.
TEST_F(States, WhoeverIsLetGoIsFree) {
    put(red, S::free);
    put(blue, S::clinchHeld);
    runFrame();
    EXPECT_EQ(blue->state, S::free);
}

// ---- Punches ----

TEST_F(States, HowPunchesLunge) {
    // One case for BoxerPunchStart(): who punches, from where, by which rule, and the speed he
    // should get.
    struct Row {
        BoxingStyle style;
        bool inFighting;
        double distance;
        PunchStart::Lunge lunge;
        double hspd;  // -1: as before
    };
    const auto balanced = BoxingStyle::balanced, slick = BoxingStyle::slick,
               bully = BoxingStyle::bully;
    const double agility = red->agilityAdd;
    // The usual lunge. The bully's short one in the table is 2 * agility instead.
    const double far = 1.4 * agility;
    const Row rows[] = {
        {balanced, false, 40, PunchStart::byRange, far},
        {balanced, false, 32, PunchStart::byRange, -1},
        {balanced, true, 40, PunchStart::byRange, -1},
        {slick, true, 33, PunchStart::byRange, far},
        {bully, true, 16, PunchStart::byRange, 2 * agility},
        {bully, true, 15, PunchStart::byRange, -1},
        {bully, true, 40, PunchStart::longRange, far},
        {balanced, true, 10, PunchStart::always, far},
        {balanced, false, 48, PunchStart::beyond48, -1},
        {balanced, false, 49, PunchStart::beyond48, far},
        {balanced, false, 49, PunchStart::none, -1},
    };
    // The rows stand in pairs around each border: a balanced boxer lunges from 40 but not from 32,
    // a bully inside from 16 but not from 15, and beyond48 needs 49, since 48 itself is too near.
    for (const Row& row : rows) {
        people.fighterPlayer->boxingStyle = row.style;
        place(row.distance);
        red->inFighting = row.inFighting;
        // A lunge never gives -1, so finding it again afterwards proves that the speed wasn't
        // touched.
        red->hspd = -1;
        BoxerPunchStart(*red, straight, {.lunge = row.lunge});
        EXPECT_NEAR(red->hspd, row.hspd, 1e-9);
    }
}

// At a fifth of an animation frame per step, the frame that strikes is met several times in a row.
// The volume must still be made once, or one punch would hit repeatedly.
TEST_F(States, APunchMakesOneVolumeHoweverSlowItIs) {
    place(100);
    BoxerPunchStart(*red, jab);
    int made = 0;
    Ref<oHitbox> last;
    for (int i = 0; i < 120 && red->state == S::punch; ++i) {
        runFrame();
        red->frameSpeed = 0.2;
        // Counts a volume when it differs from the one seen a frame ago. As last becomes empty in
        // between, a second one made after a gap would count as well.
        if (first<oHitbox>() && !(first<oHitbox>() == last)) ++made;
        last = first<oHitbox>();
    }
    EXPECT_EQ(made, 1);
}

// Calls punchState() directly, so the step back of 1 is its own work and not that of the speeds,
// which it clears.
TEST_F(States, PunchersKeepTheirDistance) {
    place(10);
    put(red, S::punch);
    red->hspd = red->pushForce = 1;
    const double x = red->x;
    punchState(*red);
    EXPECT_NEAR(red->x, x - 1, 1e-9);
    EXPECT_EQ(red->hspd, 0);
    EXPECT_EQ(red->pushForce, 0);
    // Farther apart he isn't pushed back; he drifts a quarter towards the other's lane instead,
    // from 5 off to 4.75.
    place(40);
    red->y = blue->y - 5;
    punchState(*red);
    EXPECT_EQ(red->y, blue->y - 4.75);
}

TEST_F(States, AnOverhandStrikesOnce) {
    place(100);
    put(red, S::overhand);
    // Set after put(), which would wind it back to 0. The volume belongs to the second picture,
    // and both calls below find him past its start.
    red->frame = 2.1;
    overhandState(*red);
    overhandState(*red);
    // Asserted, because the next line takes the volume without looking whether there is one.
    ASSERT_EQ(count<oHitbox>(), 1);
    const oHitbox& volume = *first<oHitbox>();
    EXPECT_EQ(volume.damage, 6);
    EXPECT_EQ(volume.x_offset, 22);
    EXPECT_EQ(volume.attType, straight);
    EXPECT_TRUE(volume.haymaker);
}

}  // namespace
