// The cut-man's work between two rounds.

#include "match/cutman/cutman_game.h"

#include "data/sounds/corner.h"
#include "data/sounds/music.h"
#include "engine/num.h"
#include "engine/screen.h"
#include "match/bout.h"

// Checks the work on the faces between two rounds, first the bare formula and then the whole
// corner game. For the latter, the fixture starts a real bout, and sitDown() ends the round and
// waits until the corner game exists. From then on a case works with the pad, or puts the tool on
// a part of the face, and reads the damage from the boxers. Damage and controllers are mostly set
// before sitDown(), because the game begins there.
TEST(damageFromPressure, TheRightToolWithTheRightPressureHeals) {
    constexpr int iron = CutmanTool::swell, cotton = CutmanTool::cut;
    struct Case {
        double damage;
        bool bleeding;
        int tool;
        double pressure, change;
    };
    // With the right tool, healing grows with pressure by 0.00045 a point: 40 gives 0.018, 60
    // gives 0.027, 75 gives 0.03375. At 39 nothing happens yet, and at 90 even the right tool does
    // harm. Iron still helps a bleeding 70 but hurts a bleeding 90, where cotton is needed.
    const Case cases[] = {
        {30, false, iron, 60, -0.027},   {30, false, cotton, 60, 0.039},
        {70, true, iron, 60, -0.027},    {70, true, cotton, 60, -0.027},
        {90, true, iron, 60, 0.039},     {90, true, cotton, 60, -0.027},
        {30, false, iron, 39, 0},        {30, false, iron, 40, -0.018},
        {30, false, iron, 75, -0.03375}, {30, false, iron, 90, 0.45},
        {70, true, cotton, 90, 0.45},
    };
    for (const Case& one : cases) {
        EXPECT_NEAR(damageFromPressure(one.damage, one.bleeding, 60, one.tool, one.pressure),
                    one.change, 1e-9)
            << one.damage << " with tool " << one.tool << " at " << one.pressure;
    }
}

// SetUp() brings the bout to the first bell, with a player in red and the computer in blue. A case
// for two players changes blue's controller before it calls sitDown().
class Cutman : public WholeBout {
protected:
    void SetUp() override {
        WholeBout::SetUp();
        record.professionalStatus = ProfessionalStatus::professional;
        begin(rm_match);
        red->controller = Controller::playerOne;
        blue->controller = Controller::computer;
    }
    // The bell, and the way to the corners.
    void sitDown(bool introduced = true) {
        red->state = blue->state = BoxerState::inactive;
        control->cornerGameTutorial.finished = introduced;
        control->roundOver = true;
        until(MatchState::corner);
        game = first<oCornerMiniGame>();
        // Leaves before an arm is read from a game that never came.
        ASSERT_TRUE(game);
        tool = game->cornerArm[0];
    }
    void put(Ref<oCornerArm> arm, const FacePart& part) {
        arm->x = game->player[arm->side]->x + part.x;
        arm->y = game->player[arm->side]->y + part.y;
        // Without speed the tool starts from rest. It isn't pinned, though: who wants it to stay
        // calls this before each frame.
        arm->hspd = arm->vspd = 0;
    }
    // Unlike press(), this runs no frame after letting go, so the game notices the release in the
    // next frame that the test runs.
    void hold(devices::PadInput input, int count) {
        devices::padButton(0, input, true);
        frames(count);
        devices::padButton(0, input, false);
    }

    Ref<oCornerMiniGame> game;
    Ref<oCornerArm> tool;
    static constexpr int rightEye = 0, leftEye = 1, nose = 2;
};

TEST_F(Cutman, HeIsExplainedOnceAndThenHasTwentySeconds) {
    sitDown(false);
    // More than three seconds pass and the clock still shows 20, since it waits for the
    // explanation to be closed.
    frames(200);
    EXPECT_EQ(control->cornerGameTime, 20);
    press(devices::PadInput::start);
    int count = 0;
    for (; game && count < 3000; ++count) runFrame();
    // 20 seconds at 60 frames.
    EXPECT_NEAR(count, 1200, 3);
    EXPECT_EQ(control->cornerGameIndex, 1);
    EXPECT_EQ(control->cornerTimeSeconds, 20);
    EXPECT_FALSE(exists<oDamageArea>() || exists<oCornerPlayer>() || exists<oCornerArm>());
    EXPECT_TRUE(sound::isPlaying(Round_Break_Ring_Out));
    EXPECT_FALSE(sound::isPlaying(aSizzleLoop));

    control->cornerOver = true;
    until(MatchState::fighting);
    sitDown(control->cornerGameTutorial.finished);
    frames(60);
    EXPECT_EQ(control->cornerGameTime, 19) << "nobody explains it twice";
}

TEST_F(Cutman, ThePlayerPressesInPulses) {
    red->facialDamage.rightEye = 50;
    sitDown();
    for (int i = 0; i < 600; ++i) {
        put(tool, faceParts[rightEye]);
        // Lets go whenever the pressure reaches 60, which keeps it below the range where even the
        // right tool harms.
        devices::padButton(0, devices::PadInput::west, tool->pressure < 60);
        runFrame();
    }
    EXPECT_LT(red->facialDamage.rightEye, 38);
    EXPECT_TRUE(tool->usedUp()) << "nobody took a fresh one";

    const double before = red->facialDamage.rightEye;
    hold(devices::PadInput::west, 1);
    EXPECT_EQ(red->facialDamage.rightEye, before);
    press(devices::PadInput::north);
    EXPECT_EQ(tool->state, 1);
    frames(60);
    EXPECT_EQ(tool->state, 0);
    EXPECT_LT(tool->saturation[0], 0.1);
    // A whole second without letting go, the opposite of the pulses above, drives the pressure too
    // high, and the damage grows.
    hold(devices::PadInput::west, 60);
    EXPECT_GT(red->facialDamage.rightEye, before) << "he leaned on it";
    EXPECT_NE(game->player[0]->winceOff, 0);
}

TEST_F(Cutman, BleedingStopsLaterThanItBegins) {
    red->damageThresh = 48;
    sitDown();
    // The order matters, for each row starts from the bleeding that the last one left. It begins
    // at 48, goes on at 41, stops at 40, and 47 doesn't start it again.
    for (const auto& [damage, bleeds] :
         {std::pair(47.0, false), {48, true}, {41, true}, {40, false}, {47, false}}) {
        red->facialDamage.nose = damage;
        frames(1);
        EXPECT_EQ(red->facialBleeding.nose, bleeds) << damage;
    }
}

TEST_F(Cutman, WhoHasEnoughHoldsStart) {
    blue->facialDamage = {90, 20, 0, 0};
    red->facialDamage.nose = 30;
    sitDown();
    devices::padButton(0, devices::PadInput::start, true);
    int count = 0;
    for (; game && count < 100; ++count) runFrame();
    devices::padButton(0, devices::PadInput::start, false);
    EXPECT_NEAR(count, 27, 1);
    EXPECT_EQ(red->facialDamage.nose, 30) << "the player's own corner gets nothing for it";
    // Only the computer's corner is paid for the time it loses: 16 to 23 points off the 90 + 20 it
    // began with.
    EXPECT_NEAR(blue->facialDamage.leftEye + blue->facialDamage.rightEye, 110 - 19.5, 3.5);
}

TEST_F(Cutman, TwoPlayersMustAgree) {
    blue->controller = Controller::playerTwo;
    sitDown();
    hold(devices::PadInput::start, 29);
    frames(100);
    EXPECT_TRUE(game);
    // The full 100 outlasts the release of the button. The game goes on just because the other
    // player hasn't agreed yet.
    EXPECT_EQ(game->startHeld[0], 100) << "for good";
    game->startHeld[1] = 99;
    frames(2);
    EXPECT_FALSE(game);
}

TEST_F(Cutman, TheSecondPlayerNeedntWaitForTheFirstToRead) {
    blue->controller = Controller::playerTwo;
    devices::padFound(1);
    binding::usePad(1, 1);
    sitDown(false);
    // The first pad stays untouched, so the explanation can only have been closed by the second.
    devices::padButton(1, devices::PadInput::start, true);
    frames(2);
    EXPECT_TRUE(control->cornerGameTutorial.finished);
}

TEST_F(Cutman, TheComputerWorksOnWhatBleeds) {
    blue->facialDamage = {0, 40, 64, 0};
    sitDown();
    game->aiLeanTimer[1] = 10000;  // tonight he doesn't lean on it
    frames(30);
    EXPECT_EQ(game->aiTargetKey[1], "nose");
    game->aiSkill[1] = 1;  // a clumsy one can make it worse
    // With the 30 frames before, that makes 1190 of the 1200 in a break, so the game is still
    // there to be asked.
    frames(1160);
    ASSERT_TRUE(game);
    // The two began with 40 + 64 = 104, so more than 20 points have to be healed.
    EXPECT_LT(blue->facialDamage.nose + blue->facialDamage.rightEye, 84);
    EXPECT_FALSE(game->isIdle(1));
    blue->facialDamage = {};
    EXPECT_TRUE(game->isIdle(1));
}
