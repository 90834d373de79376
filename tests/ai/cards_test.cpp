// How he reads the score, and what he makes of it.

#include "ai/knowledge/cards.h"

#include "ai/knowledge/habits.h"
#include "ai/knowledge/round_plan.h"
#include "data/career/record.h"
#include "fourth.h"
#include "match/officials/scorecard.h"

// Sets a score, a round and the state of both boxers by hand, then asks the AI's functions what
// blue makes of them. Blue is the one who thinks and red is the "you" of the test names, so a lead
// counts for blue. Some answers depend on what an earlier call left in his memory, so the steps
// within a test build on one another and can't be reordered.
class Cards : public Fourth {
protected:
    // A negative number puts him behind: -4 makes it 46 against red's 50.
    void blueLeads(int points, int round) {
        record.professionalStatus = ProfessionalStatus::professional;
        control->numberOfRounds = 12;
        control->currentRound = round;
        control->scoreSystem->myTotal = 50;
        control->scoreSystem->opponentTotal = 50 + points;
        red->pointsLong = blue->pointsLong = 1;
    }
};

TEST_F(Cards, TheFirstReasonThatHoldsSetsTheRoundsPlan) {
    using enum RoundPlan;
    constexpr BoxingStyle slick = BoxingStyle::slick, balanced = BoxingStyle::balanced,
                          bully = BoxingStyle::bully;
    // Neighbouring rows often differ in one thing, to show which reason outranks which. Two behind
    // in round 6 on 60 legs he rests, but four behind on the same legs he chases.
    const struct {
        BoxingStyle style;
        int round, lead;
        double legs;
        bool rockedAndBeaten;
        RoundPlan plan;
        // Three behind in round 11 of 12 sets it, one behind in the same round doesn't.
        bool koHunt;
        int turnUp;
    } cases[] = {
        {slick, 2, 1, 95, false, ownFight, false, 0},
        {balanced, 2, 1, 95, false, bank, false, 0},
        {slick, 2, -1, 95, true, rebuild, false, 0},
        {slick, 6, -2, 95, false, chase, false, 2},
        {slick, 6, -2, 60, false, rest, false, 0},
        {slick, 6, -4, 60, false, chase, false, 3},
        {balanced, 6, -2, 100, false, takeOver, false, 2},
        {balanced, 11, -1, 95, false, chase, false, 1},
        {balanced, 11, -3, 95, false, chase, true, 2},
        {balanced, 12, 0, 95, false, chase, false, 0},
        {slick, 12, 0, 95, false, ownFight, false, 0},
        {bully, 3, 2, 95, false, surge, false, 0},
        {bully, 4, 2, 95, false, ownFight, false, 0},
    };
    for (const auto& one : cases) {
        SCOPED_TRACE(&one - cases);
        meet(one.style);
        blueLeads(one.lead, one.round);
        red->maxStamina = 100;
        blue->maxStamina = one.legs;
        pug().lastRoundRocked = one.rockedAndBeaten;
        pug().lastRoundTaken = one.rockedAndBeaten ? 3 : 0;
        Mind ai = mind();
        PugilistRoundPlanPick(ai);
        EXPECT_EQ(pug().roundPlan, one.plan);
        EXPECT_EQ(pug().koHunt, one.koHunt);
        EXPECT_EQ(pug().tuLevel, one.turnUp);
    }
}

TEST_F(Cards, HeStealsOnlyACloseRoundWithoutAKnockdownAtItsEnd) {
    blueLeads(0, 3);
    red->straightsLanded = 1;
    Mind ai = mind();
    EXPECT_EQ(PugilistStealNeed(ai), 2);
    control->countdown_seconds = 11;
    EXPECT_FALSE(PugilistStealing(ai));
    control->countdown_seconds = 10;
    EXPECT_TRUE(PugilistStealing(ai));
    // The clock still stands at 10, so it is the rock alone that ends the steal.
    control->numberOfRocks[1] = 1;
    EXPECT_EQ(leadInThisRound(ai), -22);
    EXPECT_FALSE(PugilistStealing(ai));
    red->numberOfOpponentKO = 1;
    EXPECT_EQ(PugilistStealNeed(ai), -1);
}

TEST_F(Cards, HeCoastsThroughAWonRoundUnlessYouAreInTrouble) {
    blueLeads(0, 3);
    blue->straightsLanded = 3;
    Mind ai = mind();
    control->countdown_seconds = 16;
    EXPECT_FALSE(PugilistCagey(ai));
    control->countdown_seconds = 8;
    EXPECT_TRUE(PugilistCagey(ai));
    // Two ahead is enough to go on coasting but not to begin. Once red's trouble has broken it
    // off, the same lead doesn't bring it back.
    blue->straightsLanded = 2;
    EXPECT_TRUE(PugilistCagey(ai));
    red->isVulnerable = true;
    EXPECT_FALSE(PugilistCagey(ai));
    red->isVulnerable = false;
    EXPECT_FALSE(PugilistCagey(ai));
}

TEST_F(Cards, OnlyHisBlendTakesHimUnderTheFeintFloor) {
    pug().styleM = {.feint = 0.5};
    pug().roundPlan = RoundPlan::bank;
    pug().frustration = 1;
    Mind ai = mind();
    const Answers answers = PugilistAnswers(ai);
    // The 0.5 of his style comes on top of the floor of 0.6, which gives 0.3.
    EXPECT_NEAR(answers.feint, 0.6 * 0.5, 1e-9);
    EXPECT_NEAR(answers.combo, 0.7 * 1.6, 1e-9);
}

TEST_F(Cards, AHabitIsAnsweredOnceAndOnlyWhenHeIsSureOfIt) {
    pug().clock = 100;
    pug().afterExEvent = AfterPunch::movedOff;
    pug().afterExEventClock = 80;
    Mind ai = mind();
    PugilistAnswerHabits(ai);
    EXPECT_EQ(pug().punishTimer, 0);
    for (int seen = 0; seen < 10; ++seen)
        PugilistTallyAdd(ai, pug().afterExchange, AfterPunch::movedOff);
    // The event is still the one from clock 80, so the unsure call above must not have used it up.
    PugilistAnswerHabits(ai);
    // The timer goes back to 0 here, so that a second answer to the same event would show below.
    EXPECT_GT(std::exchange(pug().punishTimer, 0), 0);
    PugilistAnswerHabits(ai);
    EXPECT_EQ(pug().punishTimer, 0);
}
