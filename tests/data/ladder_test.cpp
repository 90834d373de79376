// The ladders: bouts off screen, and what an opponent is like.

#include <gtest/gtest.h>

#include <numeric>

#include "career/world_gate.h"
#include "data/career/booking.h"
#include "data/career/record.h"
#include "data/cast.h"
#include "data/ladder.h"
#include "engine/random.h"
#include "shell/session.h"

class LadderTest : public testing::Test {
protected:
    void SetUp() override {
        // Fighters are shared by reference, so everything left over from an earlier test is
        // dropped before the ladders are built.
        people = {};
        people.fighterPlayer = newFighter("Ada");
        LaddersBuildNew();
        record.professionalStatus = ProfessionalStatus::professional;
        booking.nextGame = BoutKind::professional;
        session.careerMode = true;
    }
    // Returns the man on the ladder himself and not a copy; changes made through it are seen by
    // the ladder code.
    Fighter& entry(int ranking) { return *people.proFighter[ranking]; }
};

// From place 10 down the strength is ((60 - ranking) / 60) squared: place 30 gives 0.5 squared,
// 0.25. In the top ten the root is also multiplied by (10 - ranking): place 4 gives 6 * 56 / 60 =
// 5.6, squared 31.36. The last place has no strength at all.
TEST_F(LadderTest, StrengthOfEachPlace) {
    const std::pair<int, double> cases[] = {
        {0, 100},    {1, 78.3225}, {2, 59.8044}, {3, 44.2225}, {4, 31.36}, {5, 21.0069}, {6, 12.96},
        {7, 7.0225}, {8, 3.0044},  {9, 0.7225},  {10, 0.6944}, {30, 0.25}, {50, 0.0278}, {60, 0},
    };
    for (const auto& [ranking, strength] : cases)
        EXPECT_NEAR(rankGetWinChance(ranking), strength, 0.00006) << ranking;
}

TEST_F(LadderTest, WhoWinsOffScreen) {
    // The fighters come in by value, so their records pile up over 20000 bouts here without
    // touching the caller's men.
    const auto share = [](Fighter one, Fighter other, MatchResult result) {
        int count = 0;
        for (int i = 0; i < 20000; ++i) count += fightersSimulateMatch(one, other) == result;
        EXPECT_EQ(one.fightsCount, one.wins + one.losses + one.draws);
        // A win for one man is a loss for the other in the same bout, so neither difference may
        // move.
        EXPECT_EQ(one.wins - other.losses, one.losses - other.wins);
        return count / 20000.0;
    };
    const auto fighter = [](int skill, int ranking) {
        Fighter one;
        one.skill.fill(skill);
        one.ranking = ranking;
        return one;
    };
    using enum MatchResult;
    EXPECT_NEAR(share(fighter(20, 0), fighter(20, 9), firstWins), 0.991, 0.003);
    EXPECT_EQ(share(fighter(20, 0), fighter(20, 9), draw), 0);
    EXPECT_NEAR(share(fighter(12, 30), fighter(12, 31), draw), 0.035, 0.005);
    // The 3.5 percent of draws come off first, and the better man takes 51.2 percent of the rest,
    // about 0.494 of all bouts.
    EXPECT_NEAR(share(fighter(12, 30), fighter(12, 31), firstWins), 0.512 * 0.965, 0.012);

    Fighter avoided = fighter(2, 60);
    // The flag overrides strength altogether: the worst man on the ladder now beats the best in
    // each of the 20000 bouts.
    avoided.avoided = true;
    EXPECT_EQ(share(fighter(20, 0), avoided, secondWins), 1);
}

TEST_F(LadderTest, EverybodyButThePlayerFightsOnce) {
    const FighterRef own = people.proFighter[60];
    std::vector<int> before;
    for (const FighterRef& one : people.proFighter) before.push_back(one->fightsCount);
    // The man passed here sits out, which leaves 60 of the 61 places to be paired into 30 bouts.
    fightersSimulateAllMatches(people.proFighter, own);
    for (int i = 0; i < 60; ++i) EXPECT_EQ(entry(i).fightsCount, before[i] + 1) << i;
    EXPECT_EQ(own->fightsCount, before[60]);

    // With nobody excluded the count of 61 is odd, so one man is still left over. Each of the two
    // rounds therefore adds 60 fights, 120 in all.
    fightersSimulateAllMatches(people.proFighter);
    const auto fights = [](int sum, const FighterRef& one) { return sum + one->fightsCount; };
    EXPECT_EQ(std::accumulate(people.proFighter.begin(), people.proFighter.end(), 0, fights),
              std::accumulate(before.begin(), before.end(), 0) + 120);
}

TEST_F(LadderTest, AHundredYears) {
    std::array<int, proFighterNum> wins = {}, fights = {};
    // New ladders already come with records, so the test has to measure the gain and not the
    // totals.
    for (int i = 0; i < proFighterNum; ++i)
        wins[i] = entry(i).wins, fights[i] = entry(i).fightsCount;
    for (int year = 0; year < 100; ++year) {
        for (const Ladder* ladder : {&people.proFighter, &people.bkFighter}) {
            fightersSimulateAllMatches(*ladder, ladder->back());
            for (const FighterRef& one : *ladder) {
                ASSERT_EQ(one->fightsCount, one->wins + one->losses + one->draws);
                ASSERT_GE(std::min({one->wins, one->losses, one->draws}), 0);
            }
        }
    }
    // Mean number of wins gained by the men from place `from` up to, but not including, `to`.
    // Comparing by index relies on the simulation leaving the order of the ladder alone.
    const auto won = [&](int from, int to) {
        int sum = 0;
        for (int i = from; i < to; ++i) sum += entry(i).wins - wins[i];
        return sum / double(to - from);
    };
    for (int i = 0; i < 60; ++i) EXPECT_EQ(entry(i).fightsCount, fights[i] + 100);
    EXPECT_GT(won(0, 3), 95);
    EXPECT_GT(won(0, 10), won(10, 30));
    EXPECT_GT(won(10, 30), won(30, 60));
}

TEST_F(LadderTest, TheLadderOfTheBout) {
    EXPECT_EQ(careerLadder(), &people.proFighter);
    // The status picks the ladder here, although the booked bout is still a professional one. A
    // street bout has no ladder whatever the status.
    record.professionalStatus = ProfessionalStatus::bareKnuckle;
    EXPECT_EQ(careerLadder(), &people.bkFighter);
    booking.nextGame = BoutKind::street;
    EXPECT_EQ(careerLadder(), nullptr);
    booking.nextGame = BoutKind::amateur;
    record.professionalStatus = ProfessionalStatus::amateur;
    EXPECT_EQ(careerLadder(), nullptr);
    // Without a ladder the score is zero, whoever the man is.
    EXPECT_FALSE(ladderHotHeadedScore(entry(5)));
}

TEST_F(LadderTest, ALoadedOpponentIsFoundByName) {
    entry(7).nameID = "Bo Zan";
    // The opponent is now a separate object, as after loading, so comparing references would not
    // find him. The player's win must go down as a loss in the ladder entry with the same name,
    // and the clone keeps its count.
    people.fighterOpponent = clone(people.proFighter[7]);
    const int before = entry(7).losses;
    ladderOpponentRecord(BoutResult::win);
    EXPECT_EQ(entry(7).losses, before + 1);
    EXPECT_EQ(people.fighterOpponent->losses, before);
}

TEST_F(LadderTest, HotHeadsAndEarlyKnockouts) {
    Fighter& bully = entry(5);
    bully.boxingStyle = BoxingStyle::bully;
    bully.temper = bully.ego = 9;
    bully.composure = bully.professionalism = 1;
    bully.mobAffiliated = 8;
    EXPECT_EQ(ladderHotHeadedScore(bully), 17);
    EXPECT_TRUE(ladderEarlyKO(bully));
    // A score this high settles the matter without a roll, so nothing is marked as rolled.
    EXPECT_FALSE(bully.earlyKORolled);

    int early = 0;
    for (int i = 0; i < 4000; ++i) {
        // This assigns through the reference, so the man in place 5 is overwritten and stays on
        // the ladder, with his earlier roll gone.
        bully = *newFighter();
        bully.boxingStyle = BoxingStyle::bully;
        bully.temper = bully.ego = bully.composure = bully.professionalism = 5;
        const bool first = ladderEarlyKO(bully);
        // The roll is made once and remembered; asking again must not give him a second chance.
        EXPECT_EQ(ladderEarlyKO(bully), first);
        early += first;
    }
    EXPECT_NEAR(early / 4000.0, 0.25, 0.03);

    bully.boxingStyle = BoxingStyle::slick;
    // The style is looked at before the remembered result, so a slick boxer gets false even with
    // the flag set.
    bully.earlyKO = true;
    EXPECT_FALSE(ladderEarlyKO(bully));
}
