// Each punch counts once, and each round stands on a page of its own.

#include "match/officials/punch_stats.h"

#include "fight/punch_count.h"
#include "fight/ring.h"
#include "match/screens/stats_report.h"

using PunchStats = Ring;

TEST_F(PunchStats, CountEachPunchOnce) {
    EXPECT_FALSE(CompuPunchLanded(*red)) << "none was thrown";
    for (int i = 0; i < 3; ++i) {
        CompuPunchStarted(*red);
        CompuPunchThrown(*red, jab, 0);
        // A second call without a new CompuPunchStarted adds nothing, which is why three rounds of
        // this loop make 3 jabs thrown and not 6.
        CompuPunchThrown(*red, jab, 0);  // its volume lives on
        EXPECT_TRUE(CompuPunchLanded(*red));
        EXPECT_FALSE(CompuPunchLanded(*red));
    }
    CompuPunchStarted(*red);
    CompuPunchThrown(*red, rightHook, 1);
    // Starting anew drops the hook that was still open, so nothing is left that could land.
    CompuPunchStarted(*red);  // the hook missed
    EXPECT_FALSE(CompuPunchLanded(*red));

    EXPECT_EQ(red->jabsThrown, 3);
    // Each landed jab adds a half here, 3 * 0.5, while headLanded below goes up by a whole one.
    EXPECT_EQ(red->jabsLanded, 1.5);
    EXPECT_EQ(red->hooksThrown, 1);
    EXPECT_EQ(red->hooksLanded, 0);
    EXPECT_EQ(red->headLanded, 3);
    EXPECT_EQ(red->bodyThrown, 1);
    CompuAddRoundTotals();
    EXPECT_EQ(control->totalJabs, (PerSide<double>{3, 0}));
    EXPECT_EQ(control->totalPunchesLanded, (PerSide<double>{3, 0}));
}

TEST_F(PunchStats, HaveAPageForEachRound) {
    for (const double hooks : {5, 7}) {  // two whole rounds
        blue->hooksLanded = hooks;
        CompuAddRoundTotals();
        // Two rounds are put away; the third, below, never is, yet it must be counted and have its
        // page.
        control->compuRoundTotals.push_back(CompuTotalsSnapshot());
    }
    blue->hooksLanded = 2;  // and it is stopped in the third one
    CompuAddRoundTotals();
    EXPECT_EQ(CompuRoundsFought(), 3);
    // Page 0 is the whole bout, 5 + 7 + 2 = 14, and pages 1 to 3 are the rounds.
    const double pages[] = {14, 5, 7, 2};
    for (int page = 0; page < 4; ++page)
        EXPECT_EQ(CompuRoundStats(page).hooks[1], pages[page]) << "page " << page;
}

TEST(Percent, IsRounded) {
    EXPECT_EQ(CompuPercent(1, 3), "33%");
    EXPECT_EQ(CompuPercent(2, 3), "67%");
    // Nothing thrown gives a dash instead of a division by zero.
    EXPECT_EQ(CompuPercent(0, 0), "-");
}
