// What a round is worth, and how each judge scores it.

#include "match/officials/judges.h"

#include "data/career/record.h"
#include "data/tuning.h"
#include "fight/ring.h"
#include "match/officials/scorecard.h"

namespace {

// The values are the judge numbers given to judgesScore, from plain as 0 to power as 9, with
// amateur following as 10. Their order must not change.
enum { plain, sloppy, dyedHair, darkHair, title, jabs, counters, workrate, defence, power };
constexpr int amateur = 10;

class Judges : public testing::Test {
protected:
    // Tests change the tuning to make chances certain, so each one starts from the defaults.
    void SetUp() override { tuning = {}; }

    // Their points, and nothing else.
    static Round pointsOf(double one, double two) {
        Round round;
        round[0].pointsThisRound = one;
        round[1].pointsThisRound = two;
        return round;
    }
    // As Calculate_Points leaves it after so many knockdowns by the first boxer.
    static Round knockdowns(int count) {
        // One knockdown gives 10 to 8, three give 10 to 6.
        Round round = pointsOf(10, 9 - count);
        round[0].knockdowns = count;
        return round;
    }
};

}  // namespace

TEST_F(Judges, GoByTheBook) {
    const struct {
        double one, two;
        double dominantChance;
        Score score;
    } cases[] = {
        {40, 30, 0, {10, 9}}, {30, 40, 0, {9, 10}}, {30, 30, 0, {10, 10}},
        {0, 0, 1, {10, 10}},  {40, 10, 1, {10, 9}},  // a quarter is not yet dominance
        {40, 9, 1, {10, 8}},  {9, 40, 1, {8, 10}},  {40, 9, 0, {10, 9}},
    };
    for (const auto& one : cases) {
        // A chance of 0 or 1 leaves nothing to luck: 40 against 9 is 10 to 8 at one and 10 to 9 at
        // zero. A round without points stays even at any chance.
        tuning.dominantRoundChance = one.dominantChance;
        EXPECT_EQ(judgesScore(plain, pointsOf(one.one, one.two)), one.score)
            << one.one << " against " << one.two;
    }
}

TEST_F(Judges, NeverArgueWithAKnockdown) {
    Fighter dyed, bald;
    dyed.hairStyle = 1;
    dyed.hairCol = 3;
    for (int judge = plain; judge < 15; ++judge) {
        for (const int count : {1, 2, 3}) {
            Round round = knockdowns(count);
            round[0].boxer = &bald;
            round[1].boxer = &dyed;
            // The man who was down gets what might sway a judge: dyed hair and a hundred landed
            // punches. No judge may give him more for it.
            round[1].punchesLanded = 100;
            EXPECT_EQ(judgesScore(judge, round), (Score{10, 9 - count})) << "judge " << judge;
            EXPECT_EQ(ottosScore(1, round), (Score{10, 9 - count}));
        }
    }
}

TEST_F(Judges, SubtractWhatFoulsCost) {
    Round round = pointsOf(40, 30);
    round[0].deductions = 2;
    EXPECT_EQ(judgesScore(plain, round), (Score{8, 9}));
    // This judge goes by landed punches rather than points. None are recorded here, so the round
    // is even for him before the two points come off.
    EXPECT_EQ(judgesScore(amateur, round), (Score{8, 10}));
    EXPECT_EQ(ottosScore(-1, round), (Score{8, 9}));
}

TEST_F(Judges, HaveTheirTastes) {
    // The second boxer leads by a little; the first one has what the judge likes.
    const struct {
        int judge;
        double lead;
        void (*work)(BoxedRound& his);
        Score score;
    } cases[] = {
        {power, 105, [](BoxedRound& his) { his.hooksLanded = 4; }, {10, 9}},  // 6 percent at most
        {power, 107, [](BoxedRound& his) { his.hooksLanded = 4; }, {9, 10}},
        {counters, 105, [](BoxedRound& his) { his.counterPunchesLanded = 4; }, {10, 9}},
        {workrate, 105, [](BoxedRound& his) { his.punchesThrown = 40; }, {10, 9}},
        {defence, 105, [](BoxedRound& his) { his.punchesLanded = 10; }, {10, 9}},
        {workrate, 105, [](BoxedRound& his) { his.counterPunchesLanded = 4; }, {9, 10}},
        // Ten jabs: a point each, instead of the 0.4375 that the points hold for one.
        {jabs, 105, [](BoxedRound& his) { his.jabsLanded = 5; }, {10, 9}},
        {jabs, 106, [](BoxedRound& his) { his.jabsLanded = 5; }, {9, 10}},
        {amateur, 200, [](BoxedRound& his) { his.jabsLanded = 0.5; }, {10, 9}},
    };
    for (const auto& one : cases) {
        // The leads lie on both sides of what a taste can make up. Six percent of 100 beats 105
        // but not 107, and ten jabs add 10 * (1 - 0.4375) = 5.625, which beats 105 but not 106.
        Round round = pointsOf(100, one.lead);
        one.work(round[0]);
        EXPECT_EQ(judgesScore(one.judge, round), one.score)
            << "judge " << one.judge << ", 100 against " << one.lead;
    }
}

TEST_F(Judges, LikeAHeadOfHair) {
    Fighter dyed, bald;
    dyed.hairStyle = 1;
    dyed.hairCol = 3;
    bald.hairCol = 3;  // had it once
    Round round = pointsOf(30, 40);
    round[0].boxer = &dyed;
    round[1].boxer = &bald;
    // At 1 the leaning is certain, so the dyed man's 30 beats 40. The other judge finds nobody to
    // his liking and goes by the points.
    tuning.biasedJudgeLean = 1;
    EXPECT_EQ(judgesScore(dyedHair, round), (Score{10, 9}));
    EXPECT_EQ(judgesScore(darkHair, round), (Score{9, 10}));
    round[1].boxer = &dyed;
    EXPECT_EQ(judgesScore(dyedHair, round), (Score{9, 10})) << "both have it";
}

TEST_F(Judges, GiveTheChampionHisRound) {
    people.fighterPlayer = newFighter();
    people.fighterOpponent = newFighter();
    people.fighterOpponent->belt[1] = 1;
    const Round even = pointsOf(20, 20);
    EXPECT_EQ(judgesScore(title, even), (Score{10, 10})) << "outside a career nobody has a belt";
    session.careerMode = true;
    EXPECT_EQ(judgesScore(title, even), (Score{9, 10}));
    // With both men ranked alike, the player's own belt now counts, and the even round changes
    // sides.
    record.champion[0] = true;
    people.fighterPlayer->ranking = people.fighterOpponent->ranking = 3;
    EXPECT_EQ(judgesScore(title, even), (Score{10, 9}));

    int taken = 0;
    // Adds one for each round given to the champion. At 0.7 the spread over 1000 rounds is about
    // 14.5, so a margin of 60 leaves four times that.
    for (int i = 0; i < 1000; ++i) taken += judgesScore(title, pointsOf(1, 90))[0] == 10;
    EXPECT_NEAR(taken, 700, 60) << "even when he is hopelessly behind";
}

TEST_F(Judges, AreDrawnByTheirWeight) {
    std::array<int, 15> drawn = {};
    for (int i = 0; i < 9900; ++i) {
        SetJudge();
        ++drawn[bout.thisJudge];
    }
    // Of 9900 draws 60 percent go to the plain judge and one percent to the title judge. The
    // margins are about four standard deviations wide.
    EXPECT_NEAR(drawn[plain], 5940, 200);
    EXPECT_NEAR(drawn[title], 99, 40);
    EXPECT_NEAR(drawn[power], 588, 90);
    EXPECT_EQ(drawn[amateur], 0);
}

using Bell = Ring;

TEST_F(Bell, PunchesBecomePoints) {
    red->hooksLanded = 2;
    red->uppercutsLanded = 1;
    red->straightsLanded = 3;
    red->haymakersLanded = 1;
    red->pointsLong = 0.5;
    // Filed under the man who was rocked, so the points go to the other: two rocks make blue's 40.
    control->numberOfRocks = {2, 0};  // suffered by red
    Calculate_Points(*control);
    // Hooks count 2.5, uppercuts 3.5, straights 2 and the haymaker 6. That is 20.5, halved by
    // pointsLong to 10.25.
    EXPECT_DOUBLE_EQ(red->pointsThisRound, (5 + 3.5 + 6 + 6) * 0.5);
    EXPECT_DOUBLE_EQ(blue->pointsThisRound, 40);

    red->numberOfOpponentKO = 1;
    blue->numberOfOpponentKO = 2;
    Calculate_Points(*control);
    // Since both fell, the points of the round still stand, instead of the fixed 10 that a
    // one-sided knockdown gives.
    EXPECT_DOUBLE_EQ(blue->pointsThisRound, 42) << "both were down";
}

TEST_F(Bell, FillsTheCards) {
    oRoundPoints& card = *control->scoreSystem;
    bout.thisJudge = plain;
    blue->numberOfOpponentKO = 1;
    // The first warning is free and the other two cost a point each.
    control->clinchWarnings = {0, 3};
    control->currentRound = 2;
    // The points must be calculated before the cards are filled, because the cards are made from
    // them.
    Calculate_Points(*control);
    Score_Round(card);
    Score_Round_Predicted(card);
    // Round 2 goes into entry 1, and the round before it stays unscored. Blue's 10 for the
    // knockdown less two points makes 8, level with red's 8.
    EXPECT_EQ(card.myRoundPoints[0], notScored);
    EXPECT_EQ(card.myRoundPoints[1], 8);
    EXPECT_EQ(card.opponentRoundPoints[1], 8) << "two points for holding";
    EXPECT_EQ(card.opponentPredictedTotal, 8);

    Reset_Points(*control);
    EXPECT_EQ(blue->numberOfOpponentKO, 0);
    EXPECT_EQ(control->clinchWarnings, (PerSide<int>{}));
    EXPECT_GE(control->clinchMaxThresh, 4);
    EXPECT_LE(control->clinchMaxThresh, 6);
}
