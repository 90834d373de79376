// What the referee punishes, and how.

#include "fight/ring.h"
#include "fight/states.h"
#include "match/officials/referee.h"

// Puts both boxers into a foul by hand and checks the warnings, deductions and state that follow.
// put starts a state at its first frame; then either some frames or a direct call of headbuttState
// lets the foul be judged. The counters in control carry over from one step to the next, so the
// steps within a test depend on their order.
class FoulCalls : public Ring {
protected:
    void put(Ref<pBoxer> boxer, BoxerState state) {
        boxer->state = state;
        boxer->frame = 0;
    }
};

TEST_F(FoulCalls, TooManyClinchesAreAFoul) {
    const auto hold = [&] {
        // A punished clinch leaves the bout in backToMarks and both men inactive, so everything is
        // set up afresh for each hold.
        control->state = MatchState::fighting;
        control->clinchMaxThresh = 4;
        place(24);
        put(red, BoxerState::clinchHolder);
        put(blue, BoxerState::clinchHeld);
        red->clinchHoldTimer = 0;
        frames(30);
    };
    // Four clinches at a threshold of four are still allowed; the fifth is the foul.
    control->clinchAmount[0] = 4;
    hold();
    EXPECT_EQ(control->clinchWarnings[0], 0);
    EXPECT_EQ(red->state, BoxerState::clinchHolder);

    control->clinchAmount[0] = 5;
    control->headbuttDeductions[0] = 1;
    hold();
    EXPECT_EQ(control->clinchWarnings[0], 1);
    EXPECT_FALSE(control->foulCosts);  // his headbutt did, this doesn't
    EXPECT_EQ(control->clinchAmount[0], 0);
    EXPECT_EQ(control->state, MatchState::backToMarks);
    EXPECT_EQ(control->warningName, "Red");
    EXPECT_TRUE(control->takePoint);
    EXPECT_EQ(red->state, BoxerState::inactive);
    EXPECT_EQ(blue->state, BoxerState::inactive);

    // In the street nobody minds.
    booking.thisArena = rm_streetArena;
    control->clinchAmount[0] = 5;
    hold();
    // The count of warnings is still the one from the ring: the street clears the clinches without
    // adding another.
    EXPECT_EQ(control->clinchWarnings[0], 1);
    EXPECT_EQ(control->clinchAmount[0], 0);
    EXPECT_EQ(control->state, MatchState::fighting);
}

TEST_F(FoulCalls, TheFourthHeadbuttDisqualifies) {
    control->ref = create<pRef>();
    place(30);
    // The first headbutt is only a warning, so deductions trail the total by one: 1 and 0, 2 and
    // 1, 3 and 2. The fourth raises neither number but names side 0 the winner.
    constexpr struct {
        int total, deductions, winner;
    } rows[] = {{1, 0, -1}, {2, 1, -1}, {3, 2, -1}, {3, 2, 0}};
    for (const auto& row : rows) {
        control->state = MatchState::fighting;
        put(red, BoxerState::free);
        put(blue, BoxerState::headbutt);
        blue->landedHeadbutt = true;
        // Cleared so that each pass is judged as a new headbutt.
        blue->scoredWarning = false;
        headbuttState(*blue);
        EXPECT_EQ(control->headbuttTotal[1], row.total);
        EXPECT_EQ(control->headbuttDeductions[1], row.deductions);
        EXPECT_EQ(control->winner, row.winner);
    }
    EXPECT_EQ(control->stoppageType, StoppageType::disqualification);
    EXPECT_EQ(control->ref->state, RefState::toTwo);
    EXPECT_EQ(control->state, MatchState::fighting);  // until the referee has reached him
}
