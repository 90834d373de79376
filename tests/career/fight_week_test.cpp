// The days before a bout: their ends, the shops, the tests and the weight.

#include "career/world/fight_week.h"

#include <set>

#include "career/world/calendar.h"
#include "career/world/shop_stock.h"
#include "career/world/standing.h"
#include "career/world/weight_edge.h"
#include "fight/boxer/identity.h"
#include "running_career.h"
#include "text/labels.h"

using FightWeek = RunningCareer;
using Mods = std::array<double, 6>;

// One mayBox flag drives both kinds of permission: true lifts the ban and grants the bare-knuckle
// licence, false does the reverse. A row therefore means the same for a professional, stopped by a
// ban, and for a bare-knuckle man, stopped by a missing licence. A man who may not box on his
// weigh-in or fight day just has the day ended.
TEST_F(FightWeek, EachDayLeadsOnByTheLicence) {
    using enum DayOutcome;
    // clang-format off
    const struct {
        DayOutcome (*action)();
        int day;
        bool mayBox;
        DayOutcome outcome;
        bool getsHungry;
    } cases[] = {
        {DayActionAmateur, 4, true,  dayEnded, true}, {DayActionAmateur, 5, true,  weighIn,  true},
        {DayActionAmateur, 6, true,  arena,    false},
        {DayActionPro,     0, true,  dayEnded, true}, {DayActionPro,     5, true,  weighIn,  false},
        {DayActionPro,     6, false, dayEnded, true}, {DayActionBK,      6, true,  arena,    false},
        {DayActionBK,      5, false, dayEnded, true},
    };
    // clang-format on
    for (const auto& one : cases) {
        SCOPED_TRACE(testing::Message() << "case " << &one - cases);
        beginAgain();
        calendar.activeDay = one.day;
        record.banned = !one.mayBox;
        record.licenseOwned[bareKnuckleLicence] = one.mayBox;
        economy.energyBetweenMatch = 1;
        economy.fightEnergy = 0;
        fighterVitalsSet(player(), jawPart, 50);
        EXPECT_EQ(one.action(), one.outcome);
        // The comparison adds 1 for an ended day and 0 otherwise: the weigh-in and the arena leave
        // the date as it was, so whatever follows them has to move it on.
        EXPECT_EQ(calendar.activeDay, one.day + (one.outcome == dayEnded));
        EXPECT_EQ(body.nutrition.calorie < 4000, one.getsHungry);
        // The jaw heals one point overnight, 50 to 51, and on the way to the weigh-in too. Before
        // the arena it must stay at 50, so that nobody heals between the button and the bell.
        EXPECT_EQ(fighterVitals(player(), jawPart), one.outcome == arena ? 50 : 51);
        EXPECT_EQ(economy.fightEnergy, one.outcome == arena ? 1 : 0);
        // Going to the arena moves the 1 point of stored energy into fightEnergy and leaves 5 in
        // the store. An ended day adds 2, making 3, and a weigh-in leaves the 1 alone.
        EXPECT_EQ(economy.energyBetweenMatch, one.outcome == arena      ? 5
                                              : one.outcome == dayEnded ? 3
                                                                        : 1);
    }
}

// The day is held back only while the lesson has not reached showAdvance; newPlayer stays true
// throughout, so that flag alone must not block the button.
TEST_F(FightWeek, NewPlayerWaitsForHisLesson) {
    settings.newPlayer = true;
    EXPECT_EQ(DayActionAmateur(), DayOutcome::nothing);
    story.tutorial.showAdvance = true;
    EXPECT_EQ(DayActionAmateur(), DayOutcome::dayEnded);
}

TEST_F(FightWeek, HungerCostsAPoundFromMondayToThursday) {
    // The weight goes back to 200 before every call, so losses can't add up and each result
    // belongs to one day. The function that ends the day is a parameter because a banned day goes
    // through another one.
    const auto poundsLost = [](int day, bool ate, void (*endDay)() = AdvanceDay) {
        player().weight = 200;
        calendar.activeDay = day;
        body.ateToday = ate;
        endDay();
        return 200 - player().weight;
    };
    // The bool on the right counts as 1 or 0 pounds, so a hungry Monday to Thursday costs exactly
    // one pound, and Sunday, Friday and Saturday cost nothing.
    for (int day = sunday; day <= fightDay; ++day)
        EXPECT_EQ(poundsLost(day, false), day >= 1 && day <= 4) << day;
    EXPECT_EQ(poundsLost(2, true), 0);
    EXPECT_EQ(poundsLost(2, false, passBannedDay), 0);
    // Past the first step of the tutorial the same hungry Tuesday is free.
    story.tutorial.progress = 1;
    EXPECT_EQ(poundsLost(2, false), 0);
}

TEST_F(FightWeek, IdlenessIsWarnedOfWhenItCosts) {
    const auto warned = [](int day, bool ate, bool trained) {
        calendar.activeDay = day;
        body.ateToday = ate;
        body.trainedToday = trained;
        const Idleness idleness = idlenessToday();
        return std::pair(idleness.costsWeight, idleness.mayCostSkill);
    };
    // One skill stands at 2 and the others at 1, the floor. That single point is what idleness
    // could take; once all are 1, further down, the same idle Thursday no longer warns about
    // skill.
    player().skill = {1, 1, 1, 2, 1, 1};
    EXPECT_EQ(warned(1, false, true), std::pair(true, false));
    EXPECT_EQ(warned(4, true, false), std::pair(false, true));
    EXPECT_EQ(warned(sunday, false, false), std::pair(false, false));
    EXPECT_EQ(warned(weighInDay, false, false), std::pair(false, false));
    player().skill.fill(1);
    EXPECT_EQ(warned(4, false, false), std::pair(true, false));
}

TEST_F(FightWeek, ShopsAreFilledOnceADay) {
    shop_stock_ensure();
    // Emptying the shelves by hand makes a second filling visible: the sizes checked at the end
    // start at 1, so a refill would leave something here. Neither another call on the same day nor
    // day 7, past Saturday, may bring goods back.
    economy.shopStock.clear();
    shop_stock_ensure();
    calendar.activeDay = 7;
    shop_stock_ensure();
    EXPECT_TRUE(economy.shopStock.empty());

    std::set<int> legal, black, drugs, sizes;
    calendar.activeDay = sunday;
    // The day stays Sunday and only the week moves, which is enough to count as a new day. A year
    // of fillings is gathered in sets, to show both that every item turns up sometime and that
    // none lands in the wrong shop.
    for (calendar.activeWeek = 0; calendar.activeWeek <= lastWeek; ++calendar.activeWeek) {
        shop_stock_ensure();
        legal.insert(economy.shopStock.begin(), economy.shopStock.end());
        black.insert(economy.blackStock.begin(), economy.blackStock.end());
        drugs.insert(economy.pedStock.begin(), economy.pedStock.end());
        sizes.insert(int(economy.shopStock.size()));
    }
    EXPECT_EQ(legal, (std::set{0, 1, 2, 3, 4, 5, 6, 7}));
    EXPECT_EQ(black, (std::set{8, 9, 10, 11, 17}));
    EXPECT_EQ(drugs, (std::set{12, 13, 14, 15, 16}));
    // Neither an empty shop nor one with all eight legal goods ever comes up.
    EXPECT_EQ(sizes, (std::set{1, 2, 3, 4, 5, 6, 7}));
}

// ---- Tests ----

TEST_F(FightWeek, TestsComeOneTimeInSixAndNeverOnOneDay) {
    booking.urineCheckChance = booking.gearCheckChance = 2;
    booking.urineCheckDay = 3;
    for (const int gearDay : {3, 4}) {
        booking.gearCheckDay = gearDay;
        int urine = 0, gear = 0;
        for (int i = 0; i < 1200; ++i) {
            // The decision is made once per bout and remembered in checksDecided. Clearing it
            // stands for a new bout; the second call below must then refuse to draw again.
            booking.checksDecided = false;
            ASSERT_TRUE(FightWeekChecksDecide());
            ASSERT_FALSE(FightWeekChecksDecide());
            urine += booking.urineCheckScheduled;
            gear += booking.gearCheckScheduled;
        }
        // One in six of 1200 is 200. The spread of such a count is about 13, so a margin of 35
        // lets chance through but not a wrong probability.
        EXPECT_NEAR(urine, 200, 35);
        // With both tests set for day 3 the gear test gives way, and the urine test keeps its full
        // share.
        EXPECT_NEAR(gear, gearDay == 3 ? 0 : 200, 35);
    }
}

TEST_F(FightWeek, FriendlyMobNamesTheDayOfATest) {
    book(people.proFighter, 30, 31);
    booking.checksDecided = booking.gearCheckScheduled = true;
    booking.gearCheckDay = 3;
    FightWeekChecksWarn();  // he is no customer
    economy.darkWebUsed = true;
    mob.mobStats.friendliness = -1;
    // The mob writes only to a customer of the dark web whom it doesn't dislike: -1 is too little,
    // 0 is enough. The refused calls must not use up the warning, since the third one still has to
    // send it.
    FightWeekChecksWarn();
    EXPECT_TRUE(inbox.emailList.empty());
    mob.mobStats.friendliness = 0;
    FightWeekChecksWarn();
    EXPECT_EQ(inbox.emailAmount, 1);
    EXPECT_TRUE(newestMailSays("your gear on Wednesday"));
}

TEST_F(FightWeek, BanTakesLicenceAndBoutOnce) {
    book(people.proFighter, 30, 31);
    record.licenseOwned[proLicence] = true;
    ProBanApply();
    // Without a ban the call changes nothing, so the bout stays booked.
    EXPECT_TRUE(booking.hasOpponent);
    record.banned = true;
    ProBanApply();
    // The repeated call must find the licence already gone, or the trainer would write a second
    // time.
    ProBanApply();
    EXPECT_TRUE(isBareKnuckle());
    EXPECT_FALSE(booking.hasOpponent || record.licenseOwned[proLicence]);
    EXPECT_EQ(mails("EMAIL_Trainer_LicenseRevoked"), 1);
}

TEST_F(FightWeek, PromoterScoutsTheRefereeIfAsked) {
    booking.newRef = 2;
    RefNextBoutAssign();
    EXPECT_TRUE(newestMailSays(labels.refName[2]) && newestMailSays(labels.refAttributes[2]));
    booking.newRef = 3;
    // The filter silences the mail but not the appointment: the referee still changes while the
    // inbox stays at one message. Index 3 is pRef4, because the names count from 1.
    inbox.filterEnabled[int(MailFilter::referee)] = 0;
    RefNextBoutAssign();
    EXPECT_EQ(booking.thisRef, Referee::pRef4);
    EXPECT_EQ(inbox.emailAmount, 1);
}

// ---- Weight ----

TEST_F(FightWeek, EdgeIsLiveOnFridayAndLockedOnSaturday) {
    // clang-format off
    const struct {
        int day;
        double weight;
        Mods mods;
    } cases[] = {
        {4, 205, {}}, {5, 204, {}}, {5, 196, {}},
        {5, 205, {-3,  3, 0, -1, 0,  0}},
        {5, 195, { 0, -3, 3,  0, 0, -2}},
        {6, 202, {-3,  3, 0, -1, 0,  0}},
        {6, 211, {-3,  0, 0, -1, 0,  0}},
        {6, 206, {-3,  0, 0, -1, 0,  0}},  // lost for good
    };
    // clang-format on
    player().skill = {10, 12, 5, 2, 5, 3};
    booking.weightToMake = 200;
    booking.weightAtWeighIn = 206;
    booking.weightEdgeLocked = heavyZone;
    // The rows depend on their order. On Friday the edge follows the scales and begins 5 pounds
    // from the limit. On Saturday 202 still has the locked edge; 211, which is 5 above the
    // weigh-in's 206, loses the bonus and keeps the penalties; the return to 206 doesn't bring it
    // back.
    for (const auto& one : cases) {
        calendar.activeDay = one.day;
        player().weight = one.weight;
        WeightEdgeTowelBoy();
        EXPECT_EQ(WeightEdgeSkillMods(), one.mods) << one.day << ", " << one.weight;
    }

    // The two sides have different margins: one pound over 200 is enough for the stun, while the
    // chin and the speed suffer only from 5 under.
    for (const double weight : {195, 196, 200, 201}) {
        const WeightOffMod off = WeightOffMods(weight);
        EXPECT_EQ(off.stun, weight == 201);
        EXPECT_EQ(off.chinHalf + off.speed, weight == 195 ? 2 : 0);
    }
}

TEST_F(FightWeek, OpponentFollowsHisPlanInSecret) {
    Fighter& opponent = *people.fighterOpponent;
    opponent.skill.fill(10);
    booking.weightToMake = 200;
    // The plan belongs to the man it names. It stays in force while the name matches his, and
    // clearing the name, as below, makes the next update draw a new one.
    booking.oppWeightPlanName = opponent.nameID;
    booking.oppWeightPlanDay = 2;
    booking.oppWeightStartOff = -8;
    booking.oppWeightGoalOff = 5;
    calendar.activeDay = 1;
    // From 8 under on Tuesday to 5 over on Friday is 13 pounds in three days, or 4.33 a day:
    // 196.33 and 200.67 round to 196 and 201. Saturday repeats Friday's 205.
    for (const double weight : {192, 196, 201, 205, 205}) {
        const bool shown = ++calendar.activeDay == fightDay;
        OpponentWeightUpdate();
        EXPECT_EQ(opponent.weight, weight);
        EXPECT_EQ(OpponentWeightEdgeSkillMods()[powerSkill], shown ? 3 : 0);
        EXPECT_NE(OpponentWeightText().find(shown ? "205" : "???"), std::string::npos);
    }

    int inZone = 0, onLimit = 0;
    // The calendar stays on fight day, so each new plan shows its final weight at once. About 15
    // in 100 end in a zone, and half come in exactly on the limit.
    for (int i = 0; i < 2000; ++i) {
        booking.oppWeightPlanName.clear();
        OpponentWeightUpdate();
        inZone += OpponentWeightEdgeZone() != onWeight;
        onLimit += opponent.weight == 200;
    }
    EXPECT_NEAR(inZone, 300, 45);
    EXPECT_NEAR(onLimit, 1000, 60);
}
