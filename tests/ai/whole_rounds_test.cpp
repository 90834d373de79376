// What a player sees of him when all his rules run together.

#include <algorithm>
#include <string>
#include <utility>
#include <vector>

#include "engine/binding.h"
#include "fourth.h"

namespace {

using enum BoxingStyle;

// Runs whole frames of the game with red on a pad and blue left to his own rules. The helpers move
// red's stick or reset his condition, and the tests watch what blue does.
class WholeRounds : public Fourth {
protected:
    // The base has to set up first. Then pad 0 is reported as present and given to player 0, or
    // the stick in redWalks would steer nobody.
    void SetUp() override {
        Fourth::SetUp();
        devices::padFound(0);
        binding::usePad(0, 0);
    }
    // Takes the pad away again, so that it doesn't stay plugged in for the tests that follow.
    void TearDown() override { devices::padLost(0); }

    // Another man and other dice for each seed.
    void meetAnother(BoxingStyle style, int seed, double distance) {
        // Seeded before the meeting, so that whatever is drawn by chance there repeats with the
        // same seed.
        chance.seed(seed);
        people.fighterOpponent->nameID = "Boxer " + std::to_string(seed);
        redWalks(0);
        meet(style, distance, Controller::playerOne);
        // The ID blue starts with is no blow of this bout, so it is taken as already seen.
        lastBlow = blue->attackID;
    }

    static void redWalks(double way) { devices::padStick(0, devices::PadInput::l3, {way, 0}); }

    // Red walks to and fro. Nothing marks him, so that blue has no reason to open up.
    void redStrolls() {
        // Changes direction every 30 frames: clock 0 to 29 gives -1, 30 to 59 gives 1.
        redWalks(pug().clock / 30 % 2 ? 1 : -1);
        red->hitpoints = red->maxHitpoints;
        red->stamina = red->maxStamina = 100;
        red->facialDamage = {};
        red->isVulnerable = false;
    }

    // True once for each new attackID, because the call itself stores the ID it compares. Call it
    // once a frame: a second call in the same frame gives false.
    bool blueBeganABlow() { return std::exchange(lastBlow, blue->attackID) != blue->attackID; }

    int lastBlow = 0;
};

TEST_F(WholeRounds, WhileHeStudiesAManWhoNeverPunchesGetsJabsAndStraightsInPairsAtMost) {
    for (const BoxingStyle style : {slick, balanced}) {
        for (int seed = 1; seed <= 4; ++seed) {
            SCOPED_TRACE(testing::Message() << "style " << int(style) << ", seed " << seed);
            meetAnother(style, seed, 80);
            int thrown = 0, inARow = 0;
            for (int frame = 0; frame < 50 * 60; ++frame) {
                redStrolls();
                runFrame();
                ASSERT_EQ(pug().balMode, BalMode::boxing);
                ASSERT_LE(pug().cnDial, 0.3);
                // The row ends when blue is free and has no combo left, so the punches of one
                // combo count together.
                if (isFree(*blue) && !pug().combo) inARow = 0;
                // The call comes first in the condition, so a blow in the clinch is still taken as
                // seen and isn't counted on a later frame.
                if (!blueBeganABlow() || blue->wasClinching) continue;  // holding, he digs
                ++thrown;
                ASSERT_TRUE(isPunching(*blue) && !blue->haymaker);
                // Relies on the order of AttackType, in which nothing but the jab and the straight
                // may come up to straight.
                ASSERT_LE(blue->attackType, straight);
                ASSERT_LE(++inARow, 2);
            }
            // Without this a blue who never punched would pass all the checks above.
            EXPECT_GT(thrown, 5);
        }
    }
}

TEST_F(WholeRounds, AgainstTheSameManTheSlickOneStandsFarthestAndTheBullyNearest) {
    const auto usualDistance = [this](BoxingStyle style) {
        std::vector<double> distances;
        for (int seed = 1; seed <= 3; ++seed) {
            meetAnother(style, seed, 80);
            for (int frame = 0; frame < 40 * 60; ++frame) {
                redStrolls();
                runFrame();
                distances.push_back(blue->distanceToOpponent());
            }
        }
        std::ranges::sort(distances);
        // The median of 3 times 2400 frames, which a few moments in the clinch or far apart hardly
        // move. The list has to be sorted first.
        return distances[distances.size() / 2];
    };
    const double ofSlick = usualDistance(slick), ofBalanced = usualDistance(balanced),
                 ofBully = usualDistance(bully);
    EXPECT_GE(ofSlick, 45);
    EXPECT_LE(ofSlick, 60);
    EXPECT_GT(ofSlick, ofBalanced);
    EXPECT_GT(ofBalanced, ofBully + 5);
}

TEST_F(WholeRounds, ASlickOrBalancedBoxerTellsOnePlanARound) {
    for (const BoxingStyle style : {slick, balanced}) {
        testing::internal::CaptureStderr();
        meetAnother(style, 1, 60);
        for (int round = 1; round <= 3; ++round) {
            control->currentRound = round;
            frames(300);
        }
        const std::string log = testing::internal::GetCapturedStderr();
        for (const char* round : {"1", "2", "3"}) {
            const std::string line = std::string("PUGILIST corner, round ") + round + " of ";
            EXPECT_NE(log.find(line), log.npos) << log;
            // The first and the last find agree only if the line is there once. The check before
            // it rules out that both found nothing.
            EXPECT_EQ(log.find(line), log.rfind(line)) << log;
        }
    }
}

// ---- Players who only ever do one thing ----

struct Habit {
    const char* name;
    // The men meet at 80, so with the default of 200 he has no reason to walk.
    int stopsAt = 200;  // px before him
    bool goesToTheRopes = false, guards = false, throwsOverhands = false;
};
constexpr Habit habits[] = {
    {.name = "stands still"},
    {.name = "stands behind his guard", .guards = true},
    {.name = "stands at the ropes", .goesToTheRopes = true},
    {.name = "walks up and stops", .stopsAt = 28},
    {.name = "throws overhands", .stopsAt = 36, .throwsOverhands = true},
};

// Back to back at the ropes, both would punch the air until the bell.
TEST_F(WholeRounds, TheBullyComesOutFromBehindAManAtTheRopes) {
    for (int seed = 1; seed <= 12; ++seed) {
        SCOPED_TRACE(seed);
        meetAnother(bully, seed, 80);
        // Blue starts 5 px nearer the ropes than red and looks at them, while red looks into the
        // ring.
        red->x = ring::mat.left + 7;
        blue->x = ring::mat.left + 2;
        red->crossSide = red->facing = 1;
        blue->crossSide = blue->facing = -1;
        int waited = 0;
        // He is out once he stands 10 px on the other side of red. The limit of 600 keeps a stuck
        // bout from running on; the test wants it done within 180 frames, or three seconds.
        for (; blue->x < red->x + 10 && waited < 600; ++waited) runFrame();
        EXPECT_LT(waited, 180);
        frames(60);
        EXPECT_LT(blue->x - red->x, 40);  // and there he stays
    }
}

// Late in a long bout he never has the breath that he waits for at the start.
TEST_F(WholeRounds, AWornOutBullyStillPunches) {
    for (int seed = 1; seed <= 3; ++seed) {
        SCOPED_TRACE(seed);
        meetAnother(bully, seed, 80);
        // The maximum is lowered too, so that he can't get his breath back above 16.
        blue->stamina = blue->maxStamina = 16;
        int thrown = 0;
        for (int frame = 0; frame < 50 * 60; ++frame) {
            runFrame();
            thrown += blueBeganABlow();
        }
        EXPECT_GT(thrown, 5);
    }
}

class WholeRoundsLong : public WholeRounds {
protected:
    // Called before each frame, as it sets the stick and buttons anew and undoes red's wear. Red
    // walks until he is within stopsAt of blue, and a man bound for the ropes also holds the stick
    // to one side for the first 90 frames.
    void redActs(const Habit& habit, int frame) {
        using devices::PadInput;
        const double towardsHim = red->x < blue->x ? 1 : -1;
        devices::padStick(0, PadInput::l3,
                          {red->distanceToOpponent() > habit.stopsAt ? towardsHim : 0,
                           habit.goesToTheRopes && frame < 90 ? 1.0 : 0.0});
        devices::padTrigger(0, PadInput::r2, habit.guards);
        // Pressed for six frames and let go for six, so that a new press comes every twelve
        // frames.
        devices::padButton(0, PadInput::r1, habit.throwsOverhands && frame / 6 % 2);
        red->hitpoints = red->maxHitpoints;
        red->stamina = red->maxStamina = 100;
        red->isVulnerable = false;
        // Held at 60, so that the bell doesn't cut the two minutes short.
        control->countdown_seconds = 60;
    }
};

TEST_F(WholeRoundsLong, NoHabitKeepsHimFromPunching) {
    for (const Habit& habit : habits) {
        // Style goes by threes and the round by fours, so 24 seeds bring each pair of them twice.
        for (int seed = 1; seed <= 24; ++seed) {
            const BoxingStyle style = BoxingStyle(seed % 3);
            if (style == slick && habit.stopsAt == 28) continue;  // inside, he doesn't trade
            SCOPED_TRACE(testing::Message()
                         << "red " << habit.name << ", style " << int(style) << ", seed " << seed);
            meetAnother(style, seed, 80);
            control->currentRound = 1 + seed % 4;
            int quiet = 0, longest = 0;
            // Until red goes down, or for two minutes.
            for (int frame = 0; frame < 7200 && control->state == MatchState::fighting; ++frame) {
                redActs(habit, frame);
                runFrame();
                quiet = blueBeganABlow() ? 0 : quiet + 1;
                // Kept up on every frame, so a quiet stretch at the very end counts as well. The
                // limit is 25 seconds.
                longest = std::max(longest, quiet);
            }
            EXPECT_LT(longest, 25 * 60);
        }
    }
}

}  // namespace
