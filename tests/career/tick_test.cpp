// What the world does by itself: the calendar, levels, the heart, the story and the mob's cut.

#include <map>

#include "career/hub/hub.h"
#include "career/world/calendar.h"
#include "career/world/fight_week.h"
#include "data/career/training.h"
#include "data/cast.h"
#include "data/room_names.h"
#include "engine/life.h"
#include "engine/world.h"
#include "running_career.h"

class WorldTick : public RunningCareer {
protected:
    // The room has to change before the hub is looked up, since the result is used unchecked. The
    // menu state matters: the kind of the next bout is left alone on Sunday.
    static void comeHome() {
        goToRoom(rm_career);
        engine::changeRoom();
        first<oCareer>()->state = HubState::menu;
    }
    // Runs one frame and takes the scene out, leaving none behind. Without that, the next call
    // couldn't tell a new scene from the old one.
    StoryScene nextScene() {
        tick();
        return std::exchange(story.cutsceneIndex, StoryScene::none);
    }
    // A reference, so it follows the ladder through beginAgain and passes the address check in
    // book().
    Ladder& pros = people.proFighter;
};

TEST_F(WorldTick, EndsWeeksAndAtMostOneYear) {
    const struct {
        // Day 7 becomes day 0 of the next week, and going past week 52 starts a new year at week
        // 0. Even 104 weeks count as one year, with no weeks carried over.
        int day, week, dayThen, weekThen, years;
    } cases[] = {{6, 52, 6, 52, 0}, {7, 3, 0, 4, 0}, {7, 52, 0, 0, 1}, {0, 104, 0, 0, 1}};
    for (const auto& one : cases) {
        beginAgain();
        calendar.activeDay = one.day;
        calendar.activeWeek = one.week;
        training.sparInjuries["Sid"] = 5;
        // A rival gains a year and a bout when the year turns. The player grows older too, but his
        // own entry in the ladder must not.
        const FighterRef other = pros[7];
        const int age = other->age, entrysAge = playersEntry(pros)->age;
        const int bouts = other->fightsCount;
        // The second frame would show a week or a year being counted twice.
        tick(2);
        EXPECT_EQ(calendar.activeDay, one.dayThen);
        EXPECT_EQ(calendar.activeWeek, one.weekThen);
        EXPECT_EQ(calendar.activeYear, one.years);
        EXPECT_EQ(calendar.displayYear, 2026 + one.years);
        EXPECT_EQ(player().age, 17 + one.years);
        EXPECT_EQ(other->age, age + one.years);
        EXPECT_EQ(other->fightsCount, bouts + one.years);
        EXPECT_EQ(playersEntry(pros)->age, entrysAge);
        EXPECT_EQ(training.sparInjuries.empty(), one.years > 0);
    }
}

TEST_F(WorldTick, AgeShowsFromTwentyNineAndGreysFromThirtyThree) {
    for (const int age : {28, 29, 32, 33}) {
        beginAgain();
        player().age = age - 1;
        // Already past the last week, so a single frame turns the year and brings him to the age
        // under test.
        calendar.activeWeek = 53;
        tick();
        EXPECT_EQ(fighterVitalsMax(player(), jawPart) < 100, age >= 29);
        EXPECT_EQ(player().pigment, age == 33 ? 0.9 : 1);
    }
}

TEST_F(WorldTick, HungerTakesHimNoLowerThan120Pounds) {
    player().weight = -62;
    tick();
    EXPECT_EQ(player().weight, 120);
}

TEST_F(WorldTick, RestsOutsideACareer) {
    session.careerMode = false;
    // In a career this day would roll over to 0 on the next frame.
    calendar.activeDay = 7;
    tick();
    EXPECT_EQ(calendar.activeDay, 7);
}

TEST_F(WorldTick, GivesOneLevelAFrameAndShowsOnlyTheFirst) {
    // Two levels cost 300 of the 350 points. They come on separate frames, and the 50 left can't
    // pay for a third, so the last frame changes nothing.
    progress.xp = 350;
    for (const int level : {2, 3, 3}) {
        tick();
        EXPECT_EQ(progress.level, level);
    }
    EXPECT_EQ(progress.xp, 50);
    EXPECT_EQ(progress.level_show, 1);
}

TEST_F(WorldTick, PutsNumbersBackInRange) {
    booking.weightToMake = 187;
    player().weight = 205;
    economy.energyBetweenMatch = 7;
    mob.mobStats.friendliness = 8;
    // Both numbers of a pair are held in range: the maximum is no lower than 5 and the current
    // value stays between 0 and that maximum. So -20 of 2 becomes 0 of 5, and 90 of 60 becomes 60
    // of 60.
    player().vitals[headPart] = {-20, 2};
    player().vitals[jawPart] = {90, 60};
    body.nutrition = {.calorie = 9000, .vitamin = -3, .mineral = 1, .water = 1, .glucose = 1};
    tick();
    EXPECT_EQ(booking.weightToMake, 200);
    EXPECT_TRUE(booking.playerIsFat);
    EXPECT_EQ(economy.energyBetweenMatch, 5);
    EXPECT_EQ(mob.mobStats.friendliness, 5);
    EXPECT_EQ(player().vitals[headPart], (std::array{0.0, 5.0}));
    EXPECT_EQ(player().vitals[jawPart], (std::array{60.0, 60.0}));
    // Unchecked, the five amounts would add up to 9000, over 200 percent. Held in range they count
    // as 4004 out of 4420, about 90.6 percent.
    EXPECT_NEAR(body.nutritionPercent, 4004 / 44.2, 1e-9);
}

TEST_F(WorldTick, RacingHeartIsHarmedButNotInAPause) {
    // With no recovery the heart rate stays where run() puts it, so only the number of frames
    // matters.
    body.heartRecoverySpeed = 0;
    const auto run = [&](double heartrate, bool paused, int frames) {
        body.heartrate = heartrate;
        session.paused = paused;
        tick(frames);
        return body.heartDamage;
    };
    // A lower number is the faster heart: 10 does harm in time and 10.5 doesn't. Harm comes on the
    // hundredth racing frame in a row. The slower spell starts the count again, while the pause
    // only holds it at 99, so one more frame brings the 0.1.
    EXPECT_EQ(run(10, false, 99), 0);
    EXPECT_EQ(run(10.5, false, 200), 0);
    EXPECT_EQ(run(10, false, 99), 0);
    EXPECT_EQ(run(10, true, 200), 0);
    EXPECT_EQ(run(10, false, 1), 0.1);

    body.heartRecoverySpeed = 0.5;
    body.thisMatchRestingHeartFactor = 0;
    run(10, false, 1);
    EXPECT_EQ(body.heartrate, 17);  // halfway to 24
}

TEST_F(WorldTick, TellsTheStoryOneSceneAtATime) {
    using enum StoryScene;
    record.winsAmateur = 9;
    record.drawsAmateur = 1;
    EXPECT_EQ(nextScene(), none);
    record.lossesAmateur = 1;
    EXPECT_EQ(nextScene(), oCutsceneDadDissappointed);
    story.cutsceneDadFirst.completed = true;

    // Conditions for several scenes are met at once here, to show the order in which they are
    // told.
    book(pros, 30, 31);
    player().wins = 10;
    mob.mobStats.friendliness = -5;
    EXPECT_EQ(nextScene(), oCutsceneDadIntro);  // the others wait until no bout is booked
    EXPECT_EQ(nextScene(), none);
    booking.hasOpponent = false;
    // The waiting scene isn't taken during these frames, and the mob's must not overwrite it.
    tick(3);
    EXPECT_EQ(nextScene(), oCutsceneLetsGoIntro);
    EXPECT_EQ(nextScene(), oCutsceneMobShootout);

    // These outcomes have to be set before the wins climb. The rows then check the win count just
    // before each scene and the one that brings it, and 99 shows that nothing is told again.
    story.cutsceneletsgo.completed = true;
    story.cutsceneletsgo.result = 1;
    story.cutsceneDadIntro.result = 0;
    const std::pair<int, StoryScene> later[] = {{14, none}, {15, oCutsceneDadHospitalPhoneCall},
                                                {19, none}, {20, oCutsceneDadPulledThrough},
                                                {29, none}, {30, oCutsceneVadazeNegativeOutcome},
                                                {99, none}};
    for (const auto& [wins, scene] : later) {
        player().wins = wins;
        EXPECT_EQ(nextScene(), scene) << wins;
    }
}

// In the underground his bout would never come, and life events don't wait for his question.
TEST_F(WorldTick, VadazeOnlyAsksAManWhoCanBoxHim) {
    using enum StoryScene;
    story.cutsceneletsgo.activated = true;
    // The question is already waiting when he turns out to be in the underground, so the frame has
    // to withdraw it. It comes back with the professional licence, and then only once.
    story.cutsceneIndex = oCutsceneLetsGoProposition;
    record.professionalStatus = ProfessionalStatus::bareKnuckle;
    EXPECT_EQ(nextScene(), none);
    record.professionalStatus = ProfessionalStatus::professional;
    EXPECT_EQ(nextScene(), oCutsceneLetsGoProposition);
    EXPECT_EQ(nextScene(), none);

    // Accepted, and then a ban calls it off.
    people.fighterOpponent = cast.vadaze;
    booking.hasOpponent = record.banned = true;
    ProBanApply();
    EXPECT_EQ(nextScene(), none);
    // The bout was called off, so the question is open again and returns as soon as he is a
    // professional.
    record.professionalStatus = ProfessionalStatus::professional;
    EXPECT_EQ(nextScene(), oCutsceneLetsGoProposition);
    EXPECT_EQ(nextScene(), none);
}

TEST_F(WorldTick, CasinoWritesAndThenVisits) {
    economy.casinoTurnaround = 2000;
    // This frame brings the letter. The visit waits for a later day, and neither comes twice.
    tick();
    EXPECT_EQ(nextScene(), StoryScene::none);
    calendar.activeDay = 2;
    EXPECT_EQ(nextScene(), StoryScene::oCutsceneMobMoneyVisit);
    EXPECT_EQ(nextScene(), StoryScene::none);
    EXPECT_EQ(mails("EMAIL_Paulie_CasinoThreat"), 1);
}

TEST_F(WorldTick, ACancelledBoutOwesNobodyAnything) {
    book(pros, 30, 31);
    economy.cash = 0;
    economy.initialBet = 500;
    economy.betOn = true;
    mob.mobQuest[0] = MobQuest::open;
    mob.mobChampEmail = true;
    // A frame with the bout still booked comes first, to show that nothing is settled before the
    // booking goes.
    tick();
    EXPECT_EQ(mob.mobQuest[0], MobQuest::open);
    EXPECT_FALSE(mob.mobLoseChamp);
    booking.hasOpponent = false;
    tick();
    EXPECT_EQ(mob.mobQuest[0], MobQuest::settled);
    EXPECT_TRUE(mob.mobLoseChamp);
    // He had no cash, so the 500 is his stake coming back.
    EXPECT_EQ(economy.cash, 500);
}

TEST_F(WorldTick, OnlyACrossMobTakesItsCut) {
    comeHome();
    economy.codeEntered = economy.darkWebUsed = true;
    calendar.activeDay = fightDay;
    const auto leftAfterWeeks = [&](double cash, double friendliness) {
        std::map<double, int> weeksThatLeft;
        mob.mobStats.friendliness = friendliness;
        for (int week = 0; week < 2000; ++week) {
            // Moving the year on makes each pass a new week for the mob while the day stays on
            // fight day.
            ++calendar.displayYear;
            economy.cash = cash;
            tick(2);
            ++weeksThatLeft[economy.cash];
        }
        return weeksThatLeft;
    };
    // One distinct amount after 2000 weeks means the cash came out the same each time.
    EXPECT_EQ(leftAfterWeeks(5000, 0).size(), 1u);
    // Being emptied down to 200 takes more than 1000 in cash, so exactly 1000 is spared and 1001
    // below is not.
    EXPECT_FALSE(leftAfterWeeks(1000, -1).contains(200));
    EXPECT_FALSE(mob.mobDrained);
    // Of 1001, a cut of 350 leaves 651 in about 5 percent of the weeks, and about 1 percent leave
    // only 200. The map isn't const because reading a missing amount through [] adds it as 0.
    auto left = leftAfterWeeks(1001, -1);
    EXPECT_NEAR(left[651], 99, 30);
    EXPECT_NEAR(left[200], 20, 13);
    EXPECT_TRUE(mob.mobDrained);
}

TEST_F(WorldTick, KnowsTheKindOfTheNextBout) {
    using enum BoutKind;
    Ladder& bare = people.bkFighter;
    // clang-format off
    const struct {
        Ladder& ladder;
        int player, opponent, playersBelt;
        BoutKind before, kind;
    } cases[] = {
        {pros, 5, 4, noBelt, amateur,     professional}, {pros, 5, 2, noBelt, amateur, titleShot},
        {pros, 5, 2, 1,      amateur,     titleDefence}, {pros, 5, 4, 3,      amateur, professional},
        {bare, 5, 4, noBelt, titleShot,   bareKnuckle},  {bare, 5, 4, noBelt, street,  street},
        {bare, 1, 0, noBelt, street,      titleShot},    {bare, 5, 0, noBelt, amateur, titleShot},
        {bare, 5, 4, 3,      bareKnuckle, titleDefence},
    };
    // clang-format on
    comeHome();
    for (const auto& one : cases) {
        beginAgain();
        book(one.ladder, one.player, one.opponent);
        if (one.playersBelt != noBelt) record.champion[one.playersBelt] = true;
        booking.nextGame = one.before;
        tick();
        EXPECT_EQ(booking.nextGame, one.kind) << "case " << &one - cases;
    }

    record.champion = {true, false, false, false};
    booking.hasOpponent = false;
    int streets = 0;
    // With no bout booked the kind varies from frame to frame, and about one in five is a street
    // fight.
    for (int frame = 0; frame < 1000; ++frame) {
        tick();
        streets += booking.nextGame == street;
    }
    EXPECT_NEAR(streets, 200, 40);

    book(pros, 5, 4);
    // He replaces the man from the ladder. The player still holds the first belt here, yet this
    // bout is no title defence.
    people.fighterOpponent = cast.vadaze;
    tick();
    EXPECT_EQ(booking.nextGame, professional);

    // Away from the menu the kind is left alone, so even a wrong one stays.
    first<oCareer>()->state = HubState::sunday;
    booking.nextGame = street;
    tick();
    EXPECT_EQ(booking.nextGame, street);
}
