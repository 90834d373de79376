// The course of a round, what interrupts it, and the minute after it.

#include "data/cast.h"
#include "match/bout.h"
#include "match/flow/corner_kits.h"

class Rounds : public WholeBout {
protected:
    void SetUp() override {
        WholeBout::SetUp();
        bout.numberOfRounds = 12;
        begin(rm_gymArena);  // no television, no cut-man
        red->controller = blue->controller = Controller::passive;
    }
    // Puts both into a clinch or takes them out of it. The timer is far longer than any test holds
    // them, and neither may punch, so the clinch can't end by itself.
    void hold(bool holding) {
        red->state = holding ? BoxerState::clinchHolder : BoxerState::free;
        blue->state = holding ? BoxerState::clinchHeld : BoxerState::free;
        red->clinchTimer = 1000;
        red->canAttackInClinch = blue->canAttackInClinch = false;
    }
    // Through the bell and the corner to the next round.
    void nextRound() {
        control->roundOver = true;
        until(MatchState::corner);
        control->cornerOver = true;
        until(MatchState::fighting);
    }
};

TEST_F(Rounds, TheBellRingsASecondAfterTheClockIsAtZero) {
    control->countdown_seconds = 3;
    int frames = 0, atZero = -1;
    while (control->state == MatchState::fighting && frames < 600) {
        // Looked at before each frame and kept from the first time only, so the difference below
        // counts the frames spent at zero.
        if (control->countdown_seconds == 0 && atZero < 0) atZero = frames;
        runFrame();
        ++frames;
    }
    EXPECT_EQ(control->state, MatchState::toCorners);
    EXPECT_EQ(frames - atZero, 60);
    // The count goes up at the bell, before anybody is in his corner.
    EXPECT_EQ(control->currentRound, 2);
}

TEST_F(Rounds, ClinchesAreBrokenUp) {
    hold(true);
    frames(50);
    hold(false);
    frames(10);
    // 100 frames are allowed, and 50 of them are used up. Letting go doesn't fill them up again.
    EXPECT_EQ(control->breakTimer, 50) << "the next one gets what this one left";
    hold(true);
    frames(25);
    hold(false);
    frames(1);
    // 50 - 25 = 25 is too little to pass on, so the next clinch has the full 100: it survives 99
    // frames and is broken in the hundredth.
    EXPECT_EQ(control->breakTimer, 100) << "unless that is hardly anything";
    hold(true);
    frames(99);
    EXPECT_EQ(control->state, MatchState::fighting);
    frames(1);
    EXPECT_EQ(control->state, MatchState::backToMarks);
    until(MatchState::fighting);
    EXPECT_NEAR(red->x, ring::startX[0], 2);
    EXPECT_NEAR(blue->x, ring::startX[1], 2);
}

TEST_F(Rounds, NothingBeginsDuringAPause) {
    press(devices::PadInput::start);
    EXPECT_TRUE(session.paused);
    blue->state = BoxerState::down;
    // Enough for a stoppage or the doctor if anybody looked; together with the fall, everything
    // that could interrupt the round is waiting.
    blue->hitCountSinceCut = red->flurryCount = 1000;
    const double clock = control->countdown_seconds;
    frames(200);
    EXPECT_EQ(control->state, MatchState::fighting);
    EXPECT_EQ(control->countdown_seconds, clock);
    press(devices::PadInput::start);
    EXPECT_FALSE(session.paused);
    // The fall is noticed as soon as the pause ends, and the count goes before the other reasons.
    EXPECT_EQ(control->state, MatchState::countTwo);
    EXPECT_EQ(control->pausedAmount, 1);
}

TEST_F(Rounds, LateRoundsBeginTired) {
    struct Case {
        BoxingStyle style;
        int round;
        double tax;
    };
    // Among these cases rounds 3, 11 and 12 cost nothing, and in round 10 the bully pays 9 where
    // the balanced boxer pays 5.
    const Case cases[] = {
        {BoxingStyle::balanced, 3, 0},  {BoxingStyle::balanced, 4, 1.8},
        {BoxingStyle::balanced, 10, 5}, {BoxingStyle::slick, 6, 4.4},
        {BoxingStyle::bully, 10, 9},    {BoxingStyle::bully, 5, 3.5},
        {BoxingStyle::balanced, 11, 0}, {BoxingStyle::slick, 12, 0},
    };
    for (const Case& one : cases) {
        people.fighterPlayer->boxingStyle = one.style;
        control->currentRound = one.round;
        // The tax is taken on the way from the corner to the fight, so each case walks that way
        // again, from a fresh 80. A bully in round 10 starts with 71.
        control->state = MatchState::toMarks;
        red->state = blue->state = BoxerState::inactive;
        red->x = ring::cornerX[0];
        blue->x = ring::cornerX[1];
        red->maxStamina = 80;
        until(MatchState::fighting);
        EXPECT_NEAR(red->maxStamina, 80 - one.tax, 1e-9) << one.round;
    }
}

TEST_F(Rounds, TheCornerGivesBreathBack) {
    for (const int round : {1, 10}) {
        control->currentRound = round;
        red->maxStamina = 50;
        red->enduranceLong = 0.5;
        control->numberOfRocks = {3, 3};
        red->jabsLanded = red->jabsThrown = 4;
        control->roundOver = true;
        until(MatchState::corner);
        // The counts of the round have to last through the break and are cleared only by the time
        // of the round card.
        EXPECT_EQ(red->jabsThrown, 4) << "the trainer speaks of them";
        control->cornerOver = true;
        until(MatchState::roundCard);
        const double before = 50;
        // After round 1 he gains a twentieth, 50 to 52.5; after round 10 just one point, 51.
        EXPECT_DOUBLE_EQ(red->maxStamina, round == 1 ? before * 1.05 : before + 1);
        EXPECT_EQ(red->stamina, red->maxStamina);
        EXPECT_EQ(control->numberOfRocks, PerSide<int>{});
        EXPECT_EQ(red->jabsThrown, 0);
        until(MatchState::fighting);
    }
    EXPECT_EQ(control->compuRoundTotals.size(), 2u);
    // Four in each of the two rounds; the clearing between them doesn't touch the totals.
    EXPECT_EQ(control->totalJabs[0], 8);
}

TEST_F(Rounds, HoldingStartEndsTheBreak) {
    control->roundOver = true;
    until(MatchState::corner);
    devices::padButton(0, devices::PadInput::start, true);
    // The button stays down all the while, since a short press is not what is tested; the break is
    // over after 35 frames.
    EXPECT_EQ(until(MatchState::roundCard), 35);
    devices::padButton(0, devices::PadInput::start, false);
}

// ---- The bucket ----

TEST_F(Rounds, AnItemHelpsOnce) {
    red->facialDamage = {80, 10, 0, 0};
    red->hitpoints = 20;
    red->injuryLowest.jaw = 30;
    red->injuryStatus = {.head = 50, .jaw = 40, .leftHand = 100};
    red->maxStamina = 60;
    for (int slot = 0; slot < 4; ++slot) {
        EXPECT_NE(QuickPlayCornerUseItem(*control, 0, slot), -1);
        // An item that is used up answers -1, and its effect below must not be there twice.
        EXPECT_EQ(QuickPlayCornerUseItem(*control, 0, slot), -1);
    }
    EXPECT_EQ(red->facialDamage.leftEye, 15);
    EXPECT_EQ(red->hitpoints, 100);
    EXPECT_EQ(red->injuryStatus.head, 20);
    // The head goes down by 30. The same for the jaw would make 10, but it stops at injuryLowest,
    // the state he came with.
    EXPECT_EQ(red->injuryStatus.jaw, 30) << "he brought that";
    EXPECT_EQ(red->injuryStatus.leftHand, 100) << "broken";
    EXPECT_EQ(red->maxStamina, 90);
    EXPECT_EQ(red->petroleumJellyAddon, 30);
}

TEST_F(Rounds, TheBestCornersHaveASecondSpray) {
    session.careerMode = true;
    record.professionalStatus = ProfessionalStatus::professional;
    for (const auto& [ranking, before, after] :
         {std::tuple(5, 40, 100), {5, 60, 90}, {20, 40, 70}}) {
        people.fighterOpponent->ranking = ranking;
        blue->maxStamina = before;
        // Filled anew for each case, because the one before has used some of it.
        control->inventoryItemsQP[1] = {itemWaterSpray, itemWaterSpray};
        CornerCPUUseItems(*control, 1);
        EXPECT_EQ(blue->maxStamina, after) << ranking;
    }
    // The record is shared by all tests, and a professional left in it would change the later
    // ones.
    record = {};
}

TEST_F(Rounds, ThePlayerTakesFromHisOwnBag) {
    session.careerMode = true;
    economy.inventory = {itemSoda, itemWaterSpray, itemCottonBuds};
    control->roundOver = true;
    until(MatchState::corner);
    control->cornerState = 2;
    red->maxStamina = 40;
    press(devices::PadInput::south);
    // The soda stays in the bag, so the index still points at it and one step right reaches the
    // spray.
    EXPECT_EQ(economy.inventory.size(), 3u) << "a soda is for the hub";
    press(devices::PadInput::right);
    press(devices::PadInput::south);
    EXPECT_EQ(economy.inventory, (std::vector<int>{itemSoda, itemCottonBuds}));
    EXPECT_EQ(red->maxStamina, 100);
    press(devices::PadInput::right);
    press(devices::PadInput::right);
    // Two items are left, so 1 is the last index there is.
    EXPECT_EQ(control->inventoryIndex, 1);
    economy.inventory = {};
    press(devices::PadInput::south);
    // With an empty bag a press uses nothing and brings the index back to 0, so it doesn't point
    // past the end.
    EXPECT_EQ(control->inventoryIndex, 0);
}
