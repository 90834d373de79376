// Which picture he shows, how fast it plays, and when it lets him go.

#include "fight/art/animation.h"

#include "data/career/body.h"
#include "data/pictures/poses.h"
#include "ring.h"

namespace {

using S = BoxerState;

class Animation : public Ring {
protected:
    // Puts red into a state at a given frame and lets the animation take a single step. Other
    // fields keep their values, so a test sets those beforehand and repeated calls let timers run
    // on.
    void show(S state, double frame) {
        red->state = state;
        red->frame = frame;
        animation_control(*red);
    }
};

TEST_F(Animation, HowFastPunchesAre) {
    struct Row {
        BoxingStyle style;
        bool inFighting, ducking;
        double arm;
        int skill;
        Drug drug;
        double stamina, speed;
    };
    const auto balanced = BoxingStyle::balanced, bully = BoxingStyle::bully;
    // The rows differ from the first in one or a few values, to show what each costs or gains. The
    // limit for stamina is 55 and belongs to the slow side: 55 gives 1.025 and 55.01 gives 1.25.
    // An arm at 50 slows him just as much, and the drug adds 0.2 to a fresh fighter's speed.
    const Row rows[] = {
        {balanced, false, false, 100, 10, Drug::none, 100, 1.25},
        {balanced, true, false, 100, 10, Drug::none, 100, 1.8775},
        {balanced, false, false, 100, 10, Drug::none, 50, 1.025},
        {balanced, false, false, 100, 10, Drug::none, 55, 1.025},
        {balanced, false, false, 100, 10, Drug::none, 55.01, 1.25},
        {bully, true, true, 100, 10, Drug::none, 100, 1.9615},
        {balanced, false, false, 60, 5, Drug::stanozolol, 80, 0.99},
        {balanced, false, false, 50, 10, Drug::none, 100, 1.025},
        {balanced, false, false, 100, 10, Drug::stanozolol, 100, 1.45},
    };
    place(60);
    for (const Row& row : rows) {
        people.fighterPlayer->boxingStyle = row.style;
        people.fighterPlayer->skill[speedSkill] = row.skill;
        fighterVitalsSet(*people.fighterPlayer, leftArmPart, row.arm);
        body.currentDrug = row.drug;
        red->inFighting = row.inFighting;
        red->ducking = row.ducking;
        red->stamina = row.stamina;
        show(S::punch, 0);
        EXPECT_NEAR(red->frameSpeed, row.speed, 1e-9);
    }
    // The body outlives this test, so the drug would otherwise speed up punches in later ones.
    body.currentDrug = Drug::none;
}

TEST_F(Animation, AHaymakerWindsUpForTenFrames) {
    place(60);
    fighterVitalsSet(*people.fighterPlayer, leftArmPart, 100);
    red->haymaker = true;
    red->throwHaymaker = false;
    red->haymakerTimer = red->haymakerTimerInit;
    // The check stands before the step, so throwHaymaker must still be false after nine steps and
    // true after the tenth. Until then the picture is held at frame 1 and the speed is 0.15 * 1.25
    // = 0.1875; the throw itself runs at 0.8 * 1.25 = 1.
    for (int i = 0; i < 10; ++i) {
        EXPECT_FALSE(red->throwHaymaker);
        show(S::punch, red->frame);
        EXPECT_EQ(red->frame, 1);
        EXPECT_NEAR(red->frameSpeed, 0.15 * 1.25, 1e-9);
    }
    EXPECT_TRUE(red->throwHaymaker);
    show(S::punch, 1);
    EXPECT_NEAR(red->frameSpeed, 0.8 * 1.25, 1e-9);
}

TEST_F(Animation, APunchWithoutBreathGassesHim) {
    place(60);
    // Both conditions are needed: stamina of 5 or less, and a punch that is far enough along. The
    // second row has a trace too much stamina, the third is still at frame 0.5, and both go on
    // punching.
    for (const auto& [stamina, frame, next] :
         {std::tuple(5.0, 2.0, S::gassed), std::tuple(5.1, 2.0, S::punch),
          std::tuple(5.0, 0.5, S::punch)}) {
        red->stamina = stamina;
        show(S::punch, frame);
        EXPECT_EQ(red->state, next);
    }
}

TEST_F(Animation, ThePunchGoesBackToItsClinch) {
    struct Row {
        bool wasClinching, master;
        S opponent, red, blue;
    };
    // An opponent who is held or hurt is taken back into the clinch, and clinchMaster decides
    // which of the two is the holder. One who is falling or down keeps his state, and red goes
    // free instead of holding a man who is no longer there.
    constexpr Row rows[] = {
        {false, false, S::free, S::free, S::free},
        {true, true, S::clinchHeld, S::clinchHolder, S::clinchHeld},
        {true, false, S::hurt, S::clinchHeld, S::clinchHolder},
        {true, true, S::falling, S::free, S::falling},
        {true, true, S::down, S::free, S::down},
    };
    place(24);
    for (const Row& row : rows) {
        red->wasClinching = row.wasClinching;
        red->clinchMaster = row.master;
        blue->state = row.opponent;
        red->state = S::punch;
        red->sprite = sBoxerJab;
        // A hundredth of a frame before the end of the jab, so that this one step finishes the
        // punch.
        show(S::punch, sBoxerJab->frames - 0.01);
        EXPECT_EQ(red->state, row.red);
        EXPECT_EQ(blue->state, row.blue);
    }
}

TEST_F(Animation, TheWearierHeIsTheFartherHeReels) {
    struct Row {
        double stamina;
        int hurtFrame;
        double holdsAt;
    };
    // A hurtFrame of -1 leaves the choice to stamina: 75 holds at frame 1, 74 down to 26 at frame
    // 3, and 25 at frame 4. Any other value here names the frame itself, but 99 is held at 5.
    constexpr Row rows[] = {{75, -1, 1}, {74, -1, 3}, {26, -1, 3},
                            {25, -1, 4}, {100, 2, 2}, {100, 99, 5}};
    for (const Row& row : rows) {
        red->stamina = row.stamina;
        red->hurtFrame = row.hurtFrame;
        red->hurtTimer = 10;
        show(S::hurt, row.holdsAt - 0.1);
        // Before the holding frame is reached the timer stands still.
        EXPECT_EQ(red->hurtTimer, 10);
        // Three steps at the holding frame keep him hurt and the fourth frees him. The timer is
        // then back at 10, ready for the next blow.
        for (int i = 0; i < 3; ++i) show(S::hurt, row.holdsAt);
        EXPECT_EQ(red->state, S::hurt);
        show(S::hurt, row.holdsAt);
        EXPECT_EQ(red->state, S::free);
        EXPECT_EQ(red->hurtTimer, 10);
    }
}

TEST_F(Animation, TheFloorShowsHowFarHeIsUp) {
    // Between two pictures lie gaps in which the old one stays, so a meter that wavers around a
    // limit does not make him flicker. Frame 0 goes up to 25, frame 1 is there at 26.5, and at
    // 25.5 the 9 that was put in is left.
    constexpr std::pair<double, double> rows[] = {{0, 0},    {25, 0},   {25.5, 9}, {26.5, 1},
                                                  {50, 1},   {50.5, 9}, {52, 2},   {66, 2},
                                                  {66.5, 9}, {67.5, 3}, {100, 3}};
    for (const auto& [meter, frame] : rows) {  // 9: as it was
        red->recoverCurrent = meter;
        show(S::down, 9);
        EXPECT_EQ(red->frame, frame) << meter;
    }
    booking.thisArena = rm_streetArena;
    red->recoverCurrent = 0;
    show(S::down, 0);
    // In this arena even an empty meter gives frame 1, where the rows above begin with 0.
    EXPECT_EQ(red->frame, 1);
}

TEST_F(Animation, TheGloveReachesOutBeforeItMeasures) {
    red->planting = red->measure = true;
    red->measureTimer = 5;
    red->measurePhase = 0;
    // With the timer at 5, four steps show the glove reaching out and the fifth brings the
    // measuring picture.
    for (int i = 0; i < 4; ++i) {
        show(S::free, 0);
        EXPECT_EQ(red->sprite->name, sBoxerPlantIdleMeasureEntry->name);
    }
    show(S::free, 0);
    EXPECT_EQ(red->sprite->name, sBoxerPlantIdleMeasure->name);
    // He is still planting, so lean now picks the picture. Exactly 0.5 to either side is still
    // upright; 0.6 ducks and -0.6 leans.
    red->measure = false;
    constexpr std::pair<double, Sprite> leans[] = {{0.5, sBoxerPlantIdle},
                                                   {0.6, sBoxerPlantDuck},
                                                   {-0.5, sBoxerPlantIdle},
                                                   {-0.6, sBoxerPlantLean}};
    for (const auto& [lean, sprite] : leans) {
        red->lean = lean;
        show(S::free, 0);
        EXPECT_EQ(red->sprite->name, sprite->name);
    }
}

TEST_F(Animation, TheRopesThrowAFallingManForwards) {
    // Twelve units beyond the right rope, and below in the second half of the fall: the step then
    // swaps the picture and starts the new one from frame 0.
    red->x = ring::sides[0].right + 12;
    red->spriteKO = head_ko;
    show(S::falling, head_ko->frames / 2.0 + 1);
    EXPECT_EQ(red->spriteKO->name, belly_ko->name);
    EXPECT_EQ(red->frame, 0);
    EXPECT_LT(red->hspd, 0);  // a falling man goes backwards by it
}

TEST_F(Animation, WipingBloodTakesHalfASecond) {
    red->state = S::wipeBlood;
    red->wipeDetectTimer = 0;
    EXPECT_EQ(framesIn(red, S::wipeBlood), 30);
    EXPECT_EQ(red->state, S::free);
    // 480 to 720 frames are 8 to 12 seconds. The test accepts the range and does not count on one
    // value.
    EXPECT_GE(red->wipeDetectTimer, 480);
    EXPECT_LE(red->wipeDetectTimer, 720);
}

}  // namespace
