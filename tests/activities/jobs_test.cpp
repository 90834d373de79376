// The three jobs, from the board and back to the hub.

#include "at_the_gym.h"
#include "career/world/meals.h"
#include "shell/save_slots.h"
#include "steady_angler.h"

// The values go straight into the hub's jobIndex, so their order has to be that of the job board.
enum JobRow { woodRow, bottlesRow, lakeRow };

class Jobs : public AtTheGym {
protected:
    // Must be called in the hub. Energy is topped up to 5 on each call, so one test can take
    // several jobs and the energy checks start from a known figure.
    static void apply(JobRow job) {
        oCareer& hub = *first<oCareer>();
        economy.energyBetweenMatch = 5;
        hub.show(HubState::jobs);
        hub.jobIndex = job;
        press(Button::south);
        press(Button::south);
        arrive();
    }
    // A steady worker plays through the opening and stops as soon as the job counts as training;
    // from there the test drives it.
    template <class Job>
    static Job& clockIn(JobRow job) {
        apply(job);
        for (SteadyTrainee worker; !first<Job>()->isTraining();) worker.playFrame();
        return *first<Job>();
    }

    // What he comes home with is also on the disk.
    static void expectQuietHomeAndReload() {
        ASSERT_TRUE(inRoom(rm_career));
        for (const Sound sound : sound::playing()) EXPECT_FALSE(sound->loops) << sound->name;
        // Clearing both first means that the weight and cash a caller checks afterwards come from
        // the save.
        player().weight = economy.cash = 0;
        ASSERT_TRUE(loadGame(session.loadIndex));
    }

    // In the middle of the lake, with a fresh fish of that weight on the line.
    static oBoat& hook(int pounds) {
        oBoat& boat = *first<oBoat>();
        boat.fishingIntro = false;
        boat.x = 300;
        boat.state = oBoat::State::lineOut;
        boat.line = create<oFishingBobber>(500, lake::waterLine);
        // A fish already in the lake is put on the line, so the number of fish stays as it was.
        boat.line->bite = first<oFish>();
        boat.line->bite->weigh(pounds);
        boat.line->bite->hooked = true;
        return boat;
    }
};

// ---- Shifts ----

TEST_F(Jobs, AShiftScoresWhatItShouldAndIsPaidOnce) {
    struct Shift {
        JobRow job;
        Effort effort;
        double leastScore, mostScore, leastPay, mostPay, energy, pounds;
        std::array<bool, 6> trains;
    };
    using enum Effort;
    // clang-format off
    constexpr Shift shifts[] = {
        {woodRow,    idle,     0,   0,  25,  25, 3, -2, {}},
        {woodRow,    steady, 640, 700,  73,  77, 3, -2, {0, 1, 0, 0, 1, 1}},
        {bottlesRow, idle,     0,   0,  25,  25, 2,  1, {}},
        {bottlesRow, steady, 345, 380, 133, 145, 2,  1, {0, 0, 0, 1, 1, 0}},
    };
    // clang-format on
    for (const Shift& shift : shifts) {
        SCOPED_TRACE(&shift - shifts);
        // From level 5 with no experience, a shift stays short of the next level: 700 points give
        // 700 * 0.3 = 210, times fed. So xpSkill alone holds the whole gain, which the last check
        // relies on.
        player().skill.fill(5);
        progress.pointShow.fill(5);
        progress.xpSkill = progress.xpSkillShow = {};
        const double cash = economy.cash, weight = player().weight;
        const double fed = body.nutritionPercent / 100;
        apply(shift.job);
        const double score = workOut(shift.effort).value();
        arrive();
        expectQuietHomeAndReload();

        EXPECT_GE(score, shift.leastScore);
        EXPECT_LE(score, shift.mostScore);
        EXPECT_GE(economy.cash - cash, shift.leastPay);
        EXPECT_LE(economy.cash - cash, shift.mostPay);
        const BestScores& best = training.bestScores;
        // The best equals the score just made only if no higher one stands, so a job's idle shift
        // has to stay ahead of its steady one.
        EXPECT_NEAR(shift.job == woodRow ? best.scoreWood : best.scoreBottler, score, 0.001);
        EXPECT_EQ(economy.energyBetweenMatch, 5 - shift.energy);
        EXPECT_EQ(player().weight, weight + shift.pounds);
        for (int skill = speedSkill; skill <= gritSkill; ++skill)
            EXPECT_NEAR(progress.xpSkill[skill], shift.trains[skill] * score * 0.3 * fed, 0.001);
    }
}

TEST_F(Jobs, ALateBlowOnlyChipsTheLog) {
    oWoodBlock& block = clockIn<oWoodBlock>(woodRow);
    // The blade arrives a frame after the press, and the window has run on in both.
    const auto strikeWith = [&](int framesLeft) {
        while (!block.log) runFrame();
        block.currentScore = 0;
        block.woodTimer = framesLeft + 2;
        press(Button::r1);
        frames(10);
        // The axe takes four tugs to come free, and the next call cannot strike before it is.
        for (int tugs = 0; tugs < 4; ++tugs) {
            EXPECT_EQ(first<oAxe>()->state, oAxe::State::stuck);
            press(Button::south);
        }
        return block.currentScore;
    };
    // A blow with 23 frames left earns two thirds of them, 15.33. With 22 left it is a chip worth
    // 2, and with 0 it earns nothing. The pay does not follow currentScore alone: it is 27 with
    // the score at 2 and 29 with the score at 0.
    EXPECT_DOUBLE_EQ(strikeWith(23), 23 * 2 / 3.0);
    EXPECT_EQ(strikeWith(22), 2);
    EXPECT_EQ(block.pay(), 27);
    EXPECT_EQ(strikeWith(0), 0);
    EXPECT_EQ(block.pay(), 29);
}

TEST_F(Jobs, NoLogComesUntilTheFullBarrowIsBack) {
    oWoodBlock& block = clockIn<oWoodBlock>(woodRow);
    first<oWheelbarrow>()->logAmount = 5;
    frames(200);
    devices::padStick(0, Button::l3, {1, 0});
    frames(50 + 44);
    EXPECT_FALSE(block.log);
    // No blow has been struck, so the 10 points come from the barrow's trip.
    EXPECT_EQ(block.currentScore, 10);
    frames(3);
    EXPECT_TRUE(block.log);
}

TEST_F(Jobs, OnlyABottleCappedInTimePaysAndSpillsNeverEatTheWage) {
    oTread& belt = clockIn<oTread>(bottlesRow);
    first<oSodaGun>()->xx = 260;
    frames(30);
    devices::padButton(0, Button::r2, true);
    frames(60);
    EXPECT_EQ(belt.pay(), 25);
    belt.moneyMade = 1;
    frames(50);
    // With nothing earned, the spilling above left the pay at 25. With 1 earned, 50 frames of it
    // take off about 0.5, or 0.01 a frame.
    EXPECT_NEAR(belt.moneyMade, 0.5, 0.05);
    devices::padButton(0, Button::r2, false);
    frames(60);

    for (const auto& [framesLeft, pay] : {std::pair{600, 3}, {20, 0}}) {
        oBottle& bottle = create<oBottle>(first<oCapper>()->x + 2, 252);
        bottle.z = belt.moneyMade = 0;
        bottle.capacity = 10;
        belt.timeLeft = framesLeft;
        press(Button::l2);
        // These 32 frames outlast the 20 of the second case: its bottle still gets a cap, but
        // after time, and pays 0 instead of 3.
        frames(32);
        EXPECT_TRUE(bottle.capped);
        EXPECT_DOUBLE_EQ(belt.moneyMade, pay);
    }
}

// ---- The lake ----

TEST(Lake, IsStockedByItsOdds) {
    constexpr int outings = 6000;
    double monsters = 0, tiddlers = 0, fish = 0;
    for (int outing = 0; outing < outings; ++outing) {
        const std::vector<int> weights = stockLake();
        if (std::ranges::max(weights) >= lake::monsterWeight) {
            ++monsters;
            EXPECT_EQ(weights.size(), 1u);
        }
        tiddlers += std::ranges::min(weights) == 4;
        fish += std::ssize(weights);
    }
    // A monster is alone in its lake and comes up about 200 times in 6000. In the other lakes the
    // lightest fish weighs 4 with odds of 0.85 * 0.7, which is 0.575 over all outings, and 2.76
    // fish on average make (1 + 80.04) / 30 = 2.70.
    EXPECT_NEAR(monsters / outings, 1 / 30.0, 0.008);
    EXPECT_NEAR(tiddlers / outings, 29 / 30.0 * 0.85 * 0.7, 0.02);
    EXPECT_NEAR(fish / outings, (1 + 29 * 2.76) / 30, 0.06);
}

TEST_F(Jobs, AnOutingTakesTheDayAndTheCatchIsSavedInTheFridge) {
    body.idealRestingHeart = 50;
    for (const int fish : {0, 1}) {
        const double weight = player().weight, heart = body.idealRestingHeart, cash = economy.cash;
        const int room = FridgeRoomForFish();
        apply(lakeRow);
        ASSERT_TRUE(goFishing(fish));
        arrive();
        // The fridge is emptied in memory, so the room counted after loading shows whether the
        // catch was saved.
        body.mealInventory = emptyFridge();
        expectQuietHomeAndReload();
        EXPECT_EQ(FridgeRoomForFish(), room - fish);
        EXPECT_EQ(economy.energyBetweenMatch, 0);
        EXPECT_EQ(economy.cash, cash);
        EXPECT_EQ(player().weight, weight + 2);
        EXPECT_EQ(body.idealRestingHeart, heart + 1);
    }
}

TEST_F(Jobs, RowingOffEitherEndGoesHomeOnce) {
    for (const auto& [from, side] : {std::pair{30, -1.0}, {1300, 1.0}}) {
        const double weight = player().weight;
        apply(lakeRow);
        press(Button::start);
        frames(150);
        first<oBoat>()->x = from;
        devices::padStick(0, Button::l3, {side, 0});
        // The stick stays pushed after he has left, so going home twice would show as 4 pounds
        // instead of 2.
        frames(300);
        devices::padStick(0, Button::l3, {});
        ASSERT_TRUE(inRoom(rm_career));
        EXPECT_EQ(player().weight, weight + 2);
    }
}

TEST_F(Jobs, PullingWithoutAPauseSnapsTheLine) {
    apply(lakeRow);
    const int fish = count<oFish>();
    devices::padStick(0, Button::l3, {-1, 0});
    for (const auto& [pounds, lasts, added] : {std::tuple{10, 90, 0}, {24, 64, 1}, {24, 64, 1}}) {
        const oBoat& boat = hook(pounds);
        // The line has to hold until one frame before its limit and break on the next: 90 frames
        // with 10 pounds, 64 with 24.
        frames(lasts - 1);
        EXPECT_EQ(boat.state, oBoat::State::lineOut);
        frames(1);
        EXPECT_EQ(boat.state, oBoat::State::standing);
        EXPECT_FALSE(first<oFish>()->hooked);
        EXPECT_EQ(count<oFish>(), fish + added);  // a lost monster is made up for, once
    }
}

TEST_F(Jobs, TheReelTakesAPulseFromEachPartOfATurn) {
    apply(lakeRow);
    const oBoat& boat = hook(10);
    for (const devices::Stick place : {devices::Stick{1, 0}, {0, 1}, {-1, 0}}) {
        EXPECT_EQ(boat.line->reelStrain, 0);
        devices::padStick(0, Button::r3, place);
        runFrame();
    }
    // The loop checks the strain before each place, so right and down have to leave it at 0. The
    // third place, left, brings it all: 0.252 less 0.015 is 0.237.
    EXPECT_NEAR(boat.line->reelStrain, 0.252 - 0.015, 1e-9);
}

TEST_F(Jobs, AFullFridgeLeavesOnlyLettingGo) {
    apply(lakeRow);
    const oBoat& boat = hook(10);
    boat.line->x = boat.x + 40;
    press(Button::north);
    frames(80);
    while (FridgeRoomForFish() > 0) body.fishCaught.push_back(boat.thisCatch->meal);
    press(Button::west);
    // With no room in the fridge, West leaves the fish in his hand, and it takes East to get him
    // back to rowing.
    EXPECT_EQ(boat.state, oBoat::State::catchInHand);
    press(Button::east);
    EXPECT_EQ(boat.state, oBoat::State::rowing);
    EXPECT_FALSE(first<oFish>()->hooked);
}
