// The gym's drills, from the hub and back to it.

#include "activities/gym/auto_train.h"
#include "at_the_gym.h"
#include "career/screens/popup_window.h"
#include "career/towel_boy.h"
#include "career/world/skills.h"
#include "shell/music.h"
#include "shell/save_slots.h"

using Gym = AtTheGym;

// All the experience that a skill has had since level 2, at which a new boxer begins.
static double experienceIn(int skill) {
    // Adds what the current level holds to what each level passed since 2 has cost, at 100 times
    // the level. Level 4 with 50 left over gives 50 + 200 + 300 = 550. Two readings can thus be
    // subtracted even when a level was gained between them.
    double sum = progress.xpSkill[skill];
    for (int level = 2; level < people.fighterPlayer->skill[skill]; ++level) sum += level * 100;
    return sum;
}

// What a run of one drill should yield. The row is both the hub's row and the skill number passed
// to experienceIn.
struct Workout {
    const char* name;
    int row, line;
    double BestScores::*best;
    double mostIdle, leastSteady, mostSteady;  // scores
    // The experience is further scaled by how well he is fed: 400 points at the rope give 400 *
    // 0.9 = 360, times nutritionPercent / 100. The pounds are what a run takes off him.
    double experiencePerPoint, pounds;
};
// clang-format off
constexpr Workout workouts[] = {
    {"rhythm",       0, 0, &BestScores::scoreSpeedbag,      210, 540,  580, 0.525,    2},
    {"mash",         0, 1, &BestScores::scoreSpeedbagMash,    0, 395,  410, 0.70875,  2},
    {"accuracy",     1, 0, &BestScores::scoreHeavybag,        0, 250,  390, 1.3125,   1},
    {"combinations", 1, 1, &BestScores::scoreHeavybagCombo,   0, 900, 1150, 0.406875, 1},
    {"freestyle",    1, 2, &BestScores::scoreHeavybagFree,    0, 340,  400, 0.34125,  1},
    {"rope",         2, 0, &BestScores::scoreSkipping,        0, 340,  400, 0.9,      4},
    {"treadmill",    3, 0, &BestScores::scoreTreadmill,       0, 788,  788, 0.525,    3},
};
// clang-format on

class Workouts : public AtTheGym, public testing::WithParamInterface<Workout> {};

// Measures each run against readings taken just before it. The idle run has to come first, because
// the best is compared with the score just made, and a weaker second run would leave the higher
// best standing.
TEST_P(Workouts, ScoreWhatTheyShouldAndArePaidForOnce) {
    const Workout& workout = GetParam();
    for (const Effort effort : {Effort::idle, Effort::steady}) {
        const double weight = player().weight, energy = economy.energyBetweenMatch;
        const double experience = experienceIn(workout.row), fed = body.nutritionPercent / 100;
        choose(workout.row, workout.line);
        arrive();
        const double score = workOut(effort).value();
        arrive();

        EXPECT_GE(score + 0.001, effort == Effort::idle ? 0 : workout.leastSteady);
        EXPECT_LE(score - 0.001, effort == Effort::idle ? workout.mostIdle : workout.mostSteady);
        ASSERT_TRUE(inRoom(rm_career));
        for (const Sound sound : sound::playing()) EXPECT_FALSE(sound->loops) << sound->name;

        // What he comes home with is also on the disk.
        player().weight = economy.energyBetweenMatch = training.bestScores.*workout.best = 0;
        // Three values were zeroed in memory just before, so they can come back only from the
        // save.
        ASSERT_TRUE(loadGame(session.loadIndex));
        EXPECT_NEAR(training.bestScores.*workout.best, score, 0.001);
        EXPECT_NEAR(experienceIn(workout.row) - experience,
                    score * workout.experiencePerPoint * fed, 0.001);
        EXPECT_EQ(player().weight, weight - workout.pounds);
        EXPECT_EQ(economy.energyBetweenMatch, energy - 1);
    }
}
INSTANTIATE_TEST_SUITE_P(Gym, Workouts, testing::ValuesIn(workouts),
                         [](const auto& one) { return one.param.name; });

TEST_F(Gym, ADrillRunsByTheClockAndWaitsForItsCount) {
    training.bestScores.scoreSkipping = 1000;
    body.currentDrug = Drug::growthHormone;
    const double weight = player().weight;
    choose(ropeRow, 0);
    while (!exists<pDrill>()) runFrame();
    pDrill& drill = *first<pDrill>();
    const auto framesIn = [&](std::string_view state) {
        int count = 0;
        for (; drill.state == state; ++count) runFrame();
        return count;
    };
    frames(55);
    press(Button::start);
    EXPECT_EQ(drill.state, "start");
    frames(30);
    press(Button::start);
    // The count takes 120 frames, one of which is over when framesIn begins. The Start pressed
    // after 55 frames was refused, so the opening stays up for a while before it can be dismissed.
    EXPECT_EQ(1 + framesIn("timer"), 120);
    drill.currentScore = 900;
    frames(1);
    EXPECT_TRUE(sound::isPlaying(musicTracks[music.currentTrack]));
    EXPECT_EQ(1 + framesIn("training"), 1800);
    EXPECT_FALSE(sound::isPlaying(musicTracks[music.currentTrack]));
    EXPECT_EQ(training.bestScores.scoreSkipping, 1000);

    // Start must not lead out while the results are still being counted up. Once finished is set,
    // the level and experience on show have caught up with the real ones.
    frames(10);
    press(Button::start);
    EXPECT_FALSE(exists<oTransition>());
    while (!drill.finished) runFrame();
    EXPECT_GT(player().skill[agilitySkill], 2);
    EXPECT_EQ(progress.pointShow[agilitySkill], player().skill[agilitySkill]);
    EXPECT_EQ(progress.xpSkillShow[agilitySkill], progress.xpSkill[agilitySkill]);
    press(Button::start);
    EXPECT_EQ(player().weight, weight - 5);
}

TEST_F(Gym, TheTowelBoyTellsHowFarTheNextLevelIs) {
    pDrill& drill = begin<oSpeedBag>(speedBagRow, 0);
    struct {
        int level;
        double experience;
        std::string_view says;
    } const cases[] = {
        {2, 0, "Speed goes up after 3 more like that.\nHere"},
        {2, 190, "Speed went up!\nHere"},
        {SkillCap(speedSkill), 0, "Here"},
    };
    for (const auto& one : cases) {
        player().skill[speedSkill] = one.level;
        progress.xpSkill[speedSkill] = one.experience;
        drill.state = "training";
        // Dividing by the worth of one point makes a score worth 60 experience. From level 2 with
        // nothing, 140 of the 200 are then missing, and 140 / 60 = 2.33 is told as 3 more runs.
        // From 190 the run reaches 250 and gains the level. At the cap neither sentence is said.
        drill.currentScore = 60 / drillExperience(drill.spec, 1);
        drill.timeLeft = 1;
        frames(1);
        EXPECT_TRUE(first<oTowelBoy>()->textToShow.starts_with(one.says))
            << first<oTowelBoy>()->textToShow;
    }
}

// ---- Auto-training ----

TEST_F(Gym, AutoTrainingEarnsThreeQuartersOfTheBestRun) {
    training.bestScores.scoreSpeedbag = 400;
    training.bestScores.scoreSpeedbagMash = 300;
    body.currentDrug = Drug::nandrolone;
    fighterVitalsSet(player(), leftArmPart, 50);
    const double fed = body.nutritionPercent / 100, weight = player().weight;
    // Auto-training is the line after a row's own drills: 2 here, after rhythm and mash, and 1 at
    // the treadmill.
    choose(speedBagRow, 2);
    ASSERT_TRUE(loadGame(session.loadIndex));
    EXPECT_NEAR(progress.xpSkill[speedSkill], 159.6 * fed, 0.001);
    EXPECT_NEAR(progress.xpSkill[gritSkill], 39.9 * fed, 0.001);
    EXPECT_EQ(player().weight, weight - 2);
    EXPECT_EQ(fighterVitals(player(), leftArmPart), 55);
    EXPECT_TRUE(body.trainedToday);
    EXPECT_EQ(first<oPopupInfo>()->displayValues.stats.size(), 4u);

    const double withoutBest = GymAutoTrainScore(treadmillRow);
    EXPECT_TRUE(withoutBest >= 150 && withoutBest <= 200);
}

// The refused choice leaves the drill list open. One draw on his record is enough for the same
// press to train him.
TEST_F(Gym, ANewPlayerHasToFightBeforeHeMayAutoTrain) {
    settings.newPlayer = true;
    choose(treadmillRow, 1);
    EXPECT_FALSE(body.trainedToday);
    EXPECT_TRUE(first<oCareer>()->drillPick);
    ++player().draws;
    press(Button::south);
    EXPECT_TRUE(body.trainedToday);
}

// ---- The drills' own rules ----

TEST_F(Gym, AtTheSpeedBagAPressMayComeALittleEarly) {
    oSpeedBag& bag = begin<oSpeedBag>(speedBagRow, 1);
    bag.phase = oSpeedBag::buttonPhase;
    for (const auto& [button, early, counts] :
         {std::tuple{Button::east, 5, true}, {Button::south, 15, false}}) {
        const double score = bag.currentScore;
        bag.handSpeed = 50;
        bag.buttonChangeTimer = early;
        press(button);
        // Running off the timer brings the moment at which the button was due. A press 5 frames
        // ahead must have scored by then, one 15 ahead must not.
        frames(early);
        EXPECT_EQ(bag.currentScore > score, counts) << early;
    }
    EXPECT_DOUBLE_EQ(speedBagPoints(89, true), 8.9);
    EXPECT_EQ(speedBagPoints(90, true), 4);
}

TEST_F(Gym, TheHeavyBagJudgesAPunchByWhereItHung) {
    struct Case {
        oHeavyBag::Phase phase;
        double angle;
        Button button;
        double points;
        bool pushes;
    };
    using enum oHeavyBag::Phase;
    constexpr Button jab = Button::west, straight = Button::north;
    // In linePhase a jab at 21 earns 10; at 13 it lands for nothing, and at 28 it misses. In
    // swingPhase the side matters: at 45 the jab earns 2 and the straight nothing, at -45 the
    // straight earns 2. The last field tells a worthless hit from a miss.
    constexpr Case cases[] = {
        {linePhase, 21, jab, 10, true},       {linePhase, 14, straight, 1, true},
        {linePhase, 13, jab, 0, true},        {linePhase, 28, jab, 0, false},
        {swingPhase, 45, jab, 2, true},       {swingPhase, 45, straight, 0, true},
        {swingPhase, -45, straight, 2, true}, {swingPhase, -90, straight, 0, false},
    };
    oHeavyBag& bag = begin<oHeavyBag>(heavyBagRow, 0);
    for (const Case& one : cases) {
        bag.phase = one.phase;
        bag.angle = one.angle;
        bag.currentDir = 20;
        bag.currentScore = 0;
        bag.squash = {};
        press(one.button);
        EXPECT_EQ(bag.currentScore, one.points) << one.angle;
        EXPECT_EQ(bag.squash.xscale < 1, one.pushes) << one.angle;
    }
}

TEST_F(Gym, AtTheRopeAnEarlyPressLosesTheArrow) {
    oSkiprope& rope = begin<oSkiprope>(ropeRow, 0);
    const oFootConnector& left = *first<oFootConnector>();
    rope.currentScore = 7;
    press(Button::left);
    create<oFoot>(left.x, left.y + 8);
    press(Button::left);
    frames(10);
    // The empty press, the early one at an arrow 8 below the connector and the ten frames after
    // cost 5 points together. Further down, an arrow right on the connector earns 3 with
    // ephedrine, so 2 becomes 5.
    EXPECT_EQ(rope.currentScore, 2);

    body.currentDrug = Drug::ephedrine;
    create<oFoot>(left.x, left.y);
    press(Button::left);
    EXPECT_EQ(rope.currentScore, 5);
}

TEST_F(Gym, OnTheTreadmillOnlyALostShoeEndsTheStreak) {
    oTreadmill& treadmill = begin<oTreadmill>(treadmillRow, 0);
    treadmill.streak = 5;
    treadmill.currentScore = 10;
    while (!treadmill.nextShoe || treadmill.nextShoe->x > treadmill.x + 8) runFrame();
    press(Button::south);
    press(Button::west);
    // The wrong button costs 2 but spares the streak, and the right one brings 8.8, which makes
    // 16.8. The shoe that then goes by unanswered costs 2 more and sets the streak to 0.
    EXPECT_DOUBLE_EQ(treadmill.currentScore, 10 - 2 + 8.8);
    EXPECT_EQ(treadmill.streak, 6);
    frames(60);
    EXPECT_DOUBLE_EQ(treadmill.currentScore, 10 - 2 + 8.8 - 2);
    EXPECT_EQ(treadmill.streak, 0);

    // The pairs sit at the edges of the steps: 12 at 25 seconds, 10 from 24 to 16, 8 from 15 to 5,
    // 6 at 4.
    for (const auto& [secondsLeft, window] :
         {std::pair{25, 12}, {24, 10}, {16, 10}, {15, 8}, {5, 8}, {4, 6}})
        EXPECT_EQ(treadmillWindow(secondsLeft), window) << secondsLeft;
}
