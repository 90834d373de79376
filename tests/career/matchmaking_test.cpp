// Whom the player may fight, what a booking sets off, and the bouts of the others.

#include "career/world/ladder/matchmaking.h"

#include "career/world/ladder/retirements.h"
#include "career/world/ladder/world_news.h"
#include "data/cast.h"
#include "running_career.h"
#include "text/terms.h"

using Matchmaking = RunningCareer;

// A smaller number is a better place, and the champion stands at 0. The rules are the same on both
// ladders.
TEST_F(Matchmaking, FivePlacesUpAndTheChampionOnlyFromTheFirst) {
    using enum Challenge;
    // Each case gives the player's place, the place he calls out, and the reply. From 30 he
    // reaches 25 but not 24, while downwards even 59 is near enough. From 2 the champion is within
    // reach but has a refusal of his own; from 6 he is too far away and the call is simply
    // ignored.
    const std::tuple<int, int, Challenge> cases[] = {
        {30, 25, accepted}, {30, 24, ignored},       {30, 30, ignored}, {30, 59, accepted},
        {1, 0, accepted},   {2, 0, notTheContender}, {6, 0, ignored},   {0, 0, ignored}};
    for (Ladder* ladder : {&people.proFighter, &people.bkFighter}) {
        for (const auto& [own, wanted, reply] : cases) {
            book(*ladder, own, 40);
            EXPECT_EQ(challenge(wanted), reply) << own << " calls out " << wanted;
        }
    }
}

TEST_F(Matchmaking, WhoeverMovesUpStepsInForAManWhoRetires) {
    booking.nextGame = BoutKind::professional;
    for (const int booked : {25, 40}) {
        book(people.proFighter, 30, booked);
        // He must be looked up before the retirement, since afterwards he stands one place higher.
        // With 25 booked, it is the man from 26 who steps in.
        const FighterRef next = people.proFighter[booked + 1];
        ProLadderRetire(booked);
        // The booking still names the retired man here. This call finds whoever now stands at his
        // place.
        setUpNextBout();
        EXPECT_EQ(people.fighterOpponent, next);
    }
}

TEST_F(Matchmaking, AtNewYearABookedManWhoRetiresIsReplacedAtOnce) {
    book(people.proFighter, 30, 40);
    const FighterRef old = people.fighterOpponent;
    // At this age the turn of the year retires him, and week 53 makes the next tick turn it.
    old->age = 35;
    calendar.activeWeek = 53;
    tick();
    EXPECT_NE(people.fighterOpponent, old);
    // The replacement is the man who now stands at 40, the place that was booked, and no call to
    // setUpNextBout was needed.
    EXPECT_EQ(people.fighterOpponent, people.proFighter[40]);

    people.fighterOpponent = cast.vadaze;  // he stands on no ladder
    calendar.activeWeek = 53;
    tick();
    EXPECT_EQ(people.fighterOpponent, cast.vadaze);
}

TEST_F(Matchmaking, ThePlayerNeverMeetsHisOwnEntry) {
    booking.nextGame = BoutKind::professional;
    // From 20 the man above steps in, at 19. The leader has nobody above him, so the man at 1
    // does.
    for (const auto& [own, stepsIn] : {std::pair{20, 19}, {0, 1}}) {
        book(people.proFighter, own, 40);
        // The retired man is given the player's own place. Simply taking whoever stands there now
        // would book the player against himself.
        people.fighterOpponent = newFighter("Retired", 7, {}, own);
        setUpNextBout();
        EXPECT_EQ(people.fighterOpponent, people.proFighter[stepsIn]);
    }
}

TEST_F(Matchmaking, TheMobMakesEachOfferOnceAndOnlyToProfessionals) {
    economy.darkWebUsed = true;
    // The order follows the allies, because the index serves for the ally, his quest and his mail
    // alike.
    const int offers[] = {Mail::throwFightOffer, Mail::beatOpponentOffer,
                          Mail::secondThrowFightOffer, Mail::opponentPaysOffer};
    for (int ally = 0; ally < 4; ++ally) {
        // The same ally is booked bare-knuckle first, and that must neither bring the offer nor
        // spoil the one that follows.
        book(people.bkFighter, 60, 40);
        bookBout(mob.mobAlly[ally]);
        EXPECT_FALSE(emailExists(offers[ally]));

        book(people.proFighter, 60, 40);
        bookBout(mob.mobAlly[ally]);
        EXPECT_TRUE(newestMailSays(people.fighterOpponent->nameID));
        EXPECT_EQ(inbox.emailList[0].msgid, offers[ally]);
        EXPECT_EQ(mob.mobQuest[ally], MobQuest::open);

        // The inbox is emptied as well. Otherwise the old mail would still stand there, and its
        // absence could not show that a settled quest brings no new offer.
        mob.mobQuest[ally] = MobQuest::settled;
        inbox.emailList.clear();
        bookBout(mob.mobAlly[ally]);
        EXPECT_FALSE(emailExists(offers[ally]));
    }
}

TEST_F(Matchmaking, TheTrainerNamesOnlyWhatTheManCarries) {
    // With nothing on him the answer is -1, not a tip. With a single item there is one possible
    // answer, so a random choice can't upset the test.
    Fighter man;
    EXPECT_EQ(contrabandEmailPick(man), -1);
    man.contraband[ironBelt] = true;
    EXPECT_EQ(contrabandEmailPick(man), Mail::tipBelt);
}

using WorldNews = RunningCareer;

TEST_F(WorldNews, TheHeadlineGoesByThePlacesBetweenThem) {
    // The winner comes from the listed place and the loser from 30. A man 20 places below makes an
    // upset and one 20 above a demolition. Within nine places it is a surprise from below and
    // comfortable from above, and between those limits the plain headline is used.
    const std::pair<int, const char*> cases[] = {
        {50, "NEWS_World_Upset"},     {49, "NEWS_World_Beats"},       {40, "NEWS_World_Beats"},
        {39, "NEWS_World_Surprise"},  {21, "NEWS_World_Comfortable"}, {20, "NEWS_World_Beats"},
        {10, "NEWS_World_Demolition"}};
    for (const auto& [place, key] : cases) {
        const NewsBout news{.fighter = {30, place}, .winner = 1};
        // The winner's name is the first argument and the loser's the second.
        EXPECT_EQ(news.headline(),
                  LocF(key, people.proFighter[place]->nameID, people.proFighter[30]->nameID));
    }
}

TEST_F(WorldNews, TheAvoidedManWinsAndIsBookedOnce) {
    const FighterRef feared = people.proFighter[40];
    // Leaves exactly one avoided man, whoever was chosen when the career began.
    for (const FighterRef& man : people.proFighter) man->avoided = man == feared;
    const int wins = feared->wins;
    // The draw has already given the bout to the man at 30. Recording it must turn that round in
    // favour of the avoided man at 40.
    NewsBout news{.fighter = {30, 40}, .winner = 0, .loser = 1, .simPending = true};
    news.recordResult();
    // The first call uses up simPending, so the second must add no further win.
    news.recordResult();
    news.moveLadder();
    EXPECT_EQ(feared->wins, wins + 1);
    // Having beaten the man at 30, he takes that place.
    EXPECT_EQ(people.proFighter[30], feared);
}

TEST_F(WorldNews, PlayerOpponentAndChampionsStayOutOfIt) {
    book(people.proFighter, 8, 6);
    // The pairs are random, so many are drawn to give a forbidden one the chance to appear.
    for (int sunday = 0; sunday < 300; ++sunday) {
        NewsBout news;
        news.drawPair();
        // A pair may still be changed while it is rechecked, so it is judged only after the last
        // of these frames.
        for (int frame = 0; frame < 15; ++frame) news.recheckPair();
        EXPECT_NE(news.fighter[0], news.fighter[1]);
        for (const int place : news.fighter)
            EXPECT_FALSE(place == 8 || place == 6 ||
                         LadderFighterHoldsBelt(*people.proFighter[place]));
    }
}
