// The two ladders through the years: who leaves, who comes, and what always holds.

#include <set>

#include "career/results_gate.h"
#include "career/world/fight_war.h"
#include "career/world/ladder/avoided.h"
#include "career/world/ladder/retirements.h"
#include "career/world/ladder/rivals.h"
#include "data/cast.h"
#include "data/ladder.h"
#include "data/tables.h"
#include "fight/match_types.h"
#include "running_career.h"

// Plays bouts and retirements on the professional and bare-knuckle ladders and checks that both
// stay consistent. A ladder is a list in which index and ranking agree and place 0 is the top; the
// player has an entry in each, but his belts are kept in record.champion. fightSomebody() books,
// decides and settles one bout, and expectOrder() then checks both ladders. The other tests
// arrange a few fighters by hand, trigger one event, and look at who has moved.
class Ladders : public RunningCareer {
protected:
    // Age 20 keeps the others from retiring, so only those whom a test makes old can go.
    static void makeAllYoung() {
        for (const Ladder* ladder : {&people.proFighter, &people.bkFighter}) {
            for (const FighterRef& fighter : *ladder) fighter->age = 20;
        }
    }
    // There must be an avoided man on the professional ladder when this is called, as the result
    // of the search is used without a check.
    static FighterRef avoided() {
        return *std::ranges::find_if(people.proFighter,
                                     [](const FighterRef& one) { return fighterIsAvoided(*one); });
    }

    static void expectOrder(const Ladder& ladder, std::span<const int> belts) {
        EXPECT_EQ(std::set(ladder.begin(), ladder.end()).size(), ladder.size());
        EXPECT_EQ(playersEntry(ladder)->nameID, "Bo");
        EXPECT_FALSE(LadderFighterHoldsBelt(*playersEntry(ladder)));
        for (int place = 0; place <= lastPlace; ++place) {
            EXPECT_EQ(ladder[place]->ranking, place);
            // Purses go down by about 150 a place: place 10 pays 90 times 150, or 13,500, give or
            // take 40.
            EXPECT_NEAR(ladder[place]->purse, (100 - place) * 150, 40);
        }
        for (const int belt : belts) {
            // A held belt is stored as its own number in its own slot; anything else there means
            // he hasn't got it.
            const auto holds = [&](const FighterRef& one) { return one->belt[belt] == belt; };
            // Every belt has exactly one owner, either one man on the ladder or the player. Two
            // owners or a vacant belt both break the sum.
            EXPECT_EQ(std::ranges::count_if(ladder, holds) + record.champion[belt], 1) << belt;
        }
    }
    static void expectOrder() {
        expectOrder(people.proFighter, proBelts);
        expectOrder(people.bkFighter, bareKnuckleBelts);
        const auto isAvoided = [](const FighterRef& one) { return fighterIsAvoided(*one); };
        EXPECT_EQ(std::ranges::count_if(people.proFighter, isAvoided), 1);
    }

    // Against anybody within reach; the player wins two in three, and every bout is a war.
    static void fightSomebody(Ladder& ladder) {
        const bool pro = &ladder == &people.proFighter;
        const int place = playersPlace(ladder);
        // A smaller number is a better place, so from 30 he may meet anybody from 25 to 32. The
        // ends are cut to the ladder.
        const int other = chance.between(std::max(place - 5, 0), std::min(place + 2, lastPlace));
        if (other == place) return;
        book(ladder, place, other);
        const bool defends = pro ? PlayerHoldsBelt(proBelts) : PlayerHoldsBelt(bareKnuckleBelts);
        // A defence comes first: if both men hold belts, the bout counts as the player's defence.
        booking.nextGame = defends                                  ? BoutKind::titleDefence
                           : LadderFighterHoldsBelt(*ladder[other]) ? BoutKind::titleShot
                           : pro                                    ? BoutKind::professional
                                                                    : BoutKind::bareKnuckle;
        // The draw gives 0, 1 or 2, and the two that aren't 0 are wins.
        if (chance.upTo(2))
            (pro ? WinStatusPro : WinStatusBareknuckle)(Terms::decision);
        else
            (pro ? LoseStatusPro : LoseStatusBareknuckle)(Terms::decision);
        lastBout.lastFightWar = {.damage = 400,
                                 .health = 0,
                                 .injury = 200,
                                 .injuryGained = {},
                                 .knockdowns = 4,
                                 .maxStamina = 40};
        FightWarApply();
        // The booking is released, so that what follows, retirements included, meets a man without
        // a bout.
        booking.hasOpponent = false;
    }

    Ladder& pros = people.proFighter;
};

TEST_F(Ladders, KeepTheirOrderThroughWholeCareers) {
    for (int career = 0; career < 6; ++career) {
        beginAgain();
        // All four rivals count as met, as each must have entered the professional ladder by the
        // end.
        people.foughtRivera = people.foughtKHardman = true;
        people.foughtCrandle = people.foughtJHardman = true;
        bool wasChampion = false;
        // The loop stops at the first failure, since one broken ladder would fail every later camp
        // as well.
        for (int camp = 0; camp < 250 && !HasFailure(); ++camp) {
            SCOPED_TRACE(testing::Message() << "career " << career << ", camp " << camp);
            // Camps 0, 4, 8 and so on are bare-knuckle, the other three in four professional.
            fightSomebody(camp % 4 ? pros : people.bkFighter);
            wasChampion |= PlayerHoldsBelt(proBelts);
            expectOrder();
            // Ten weeks a camp make 2500 weeks a career, long enough for a whole ladder to grow
            // old. The order is checked before and after tick(), which tells a fault in the result
            // from one in the passing of time.
            calendar.activeWeek += 10;
            tick();
            expectOrder();
        }
        // Without a reign the runs would have missed the defences and the belts in the player's
        // hands.
        EXPECT_TRUE(wasChampion);
        EXPECT_EQ(people.rivalProEntered, (std::array{true, true, true, true}));
        for (const Email& mail : inbox.emailList)
            EXPECT_EQ(mail.content.find_first_of("{_"), std::string::npos) << mail.content;
    }
}

TEST_F(Ladders, NewCareerMayMeetThePlayersRoster) {
    for (const bool useRoster : {false, true}) {
        CareerLaddersNew(useRoster);
        EXPECT_EQ(pros[4]->nameID == cast.rosterFighter[4]->nameID, useRoster);
        EXPECT_EQ(player().ranking, lastPlace);
        // The avoided man starts between places 5 and 20.
        EXPECT_NEAR(avoided()->ranking, 12.5, 7.5);
        EXPECT_EQ(avoided()->losses, 0);
    }
}

TEST_F(Ladders, NewcomerJoinsAboveThePlayerOrAtTheBottom) {
    RankPlayerSwap(pros, 30);
    // The player is at 30. Whoever retires above him is replaced at 29, just above the player, and
    // whoever retires below him at 60, the bottom. Either way the player keeps his place.
    for (const auto& [retiree, newcomer] : {std::pair(25, 29), {29, 29}, {31, 60}, {60, 60}}) {
        // The man behind the retiree should move up into his place. If the newcomer lands on that
        // very place nobody moves, next is the retiree himself, and the check is skipped.
        const FighterRef leaving = pros[retiree], next = pros[std::min(retiree + 1, newcomer)];
        EXPECT_EQ(ProLadderRetire(retiree)->ranking, newcomer);
        EXPECT_EQ(std::ranges::count(pros, leaving), 0);
        if (next != leaving) {
            EXPECT_EQ(pros[retiree], next);
        }
        EXPECT_EQ(player().ranking, 30);
    }
}

TEST_F(Ladders, WornOutChampionRetiresAndHisBeltsPassOn) {
    makeAllYoung();
    RankPlayerSwap(pros, 3);
    pros[1]->belt[1] = noBelt;
    pros[0]->belt[1] = 1;
    pros[0]->nameID = "Old Tom";
    pros[0]->age = 33;
    // Lost years count as age: 33 and 3 make 36, at which the bare-knuckle champion below goes as
    // well. The man of 35 at place 40 stays, and the player is spared even at 50.
    pros[0]->careerYearsLost = 3;
    pros[40]->age = 35;
    playersEntry(pros)->age = 50;
    EXPECT_EQ(ProcessAIRetirements().size(), 1u);
    // The champion leaves belts 0 and 1 behind. The new first man takes 0; the second already has
    // belt 2, so belt 1 passes him by and goes to place 2. There the newcomer stands, just above
    // the player at 3.
    EXPECT_EQ(ProFighterBelts(0), std::vector{0});
    EXPECT_EQ(ProFighterBelts(1), std::vector{2});
    EXPECT_EQ(ProFighterBelts(2), std::vector{1});
    EXPECT_TRUE(newestMailSays("- Old Tom, aged 33\n"));

    // The last filter is off, so the retirement happens without a mail.
    inbox = {.filterEnabled = {1, 1, 1, 1, 0}};
    const FighterRef old = people.bkFighter[0];
    old->age = 36;
    ProcessAIRetirementsBK();
    EXPECT_NE(people.bkFighter[0], old);
    EXPECT_EQ(people.bkFighter[0]->belt[3], 3);
    EXPECT_TRUE(inbox.emailList.empty());
}

TEST_F(Ladders, RivalNeedsANewcomersLicence) {
    people.foughtKHardman = people.foughtJHardman = true;
    calendar.activeYear = 2;
    calendar.displayYear = 2028;
    book(pros, 20, 21);
    tick();
    // A rival fought before any year was noted is dated to the start of the career: 2028 less 2
    // years is 2026. The two not yet met keep -1.
    EXPECT_EQ(people.rivalMetYear, (std::array{-1, 2026, -1, 2026}));
    EXPECT_EQ(people.rivalProDueYear[0], -1);
    EXPECT_NEAR(people.rivalProDueYear[1], 2031, 2);

    people.rivalProDueYear = {-1, 2029, -1, 2029};
    pros[59]->phenom = true;
    // A rival comes in only in a newcomer's stead. Neither the champion nor the phenom will do, so
    // both rivals go on waiting.
    RivalsTryEnterPro({pros[0], pros[59]});
    EXPECT_EQ(people.rivalProEntered, (std::array{false, false, false, false}));

    // Only the man at 60 can be replaced, so one rival enters and the other waits for a later
    // batch.
    RivalsTryEnterPro({pros[59], pros[60]});
    EXPECT_EQ(people.rivalProEntered, (std::array{false, true, false, false}));
    const FighterRef rival = ladderFindFighter(pros, *cast.kHardman);
    // The ladder holds another object than the cast's, so what happens to him there doesn't touch
    // the cast.
    ASSERT_TRUE(rival && rival != cast.kHardman);
    EXPECT_NEAR(rival->ranking, 6.5, 3.5);
    EXPECT_EQ(rival->age, cast.kHardman->age + 3);
    EXPECT_EQ(rival->skill, tables.rivalProSkill[1]);
    EXPECT_TRUE(rival->onPeds && std::ranges::count(rival->contraband, true) > 0);
    // The rival enters between places 3 and 10, above the player, who slips from 20 to 21.
    EXPECT_EQ(player().ranking, 21);
    EXPECT_TRUE(newestMailSays(rival->nameID));
}

TEST_F(Ladders, AvoidedMansArrivalMovesOnlyABookedProfessional) {
    const struct {
        Ladder& ladder;
        int booked, then;
    } cases[] = {{pros, 40, 41}, {pros, 59, 59}, {people.bkFighter, 40, 40}};
    for (const auto& [ladder, booked, then] : cases) {
        beginAgain();
        book(ladder, lastPlace, booked);
        // The opponent is made a separate copy, as a change to the ladder's entry would otherwise
        // reach him by itself. His ranking has to be brought up to date expressly.
        people.fighterOpponent = clone(people.fighterOpponent);
        // A professional with the same name is set as a trap: looking the name up on the wrong
        // ladder would give the bare-knuckle man another place.
        if (&ladder != &pros) pros[30]->nameID = people.fighterOpponent->nameID;
        avoided()->avoided = false;
        AvoidedEnsure();
        EXPECT_EQ(people.fighterOpponent->ranking, then);
        expectOrder();
    }
}

TEST_F(Ladders, TrainerWarnsOnceOfTheAvoidedMan) {
    const int place = avoided()->ranking;
    RankPlayerSwap(pros, place + 5);
    AvoidedWarnCheck();  // an amateur can't meet him
    // Six places apart is out of reach and brings no warning; five is near enough. The silent
    // calls must not count as the one warning.
    book(pros, place + 6, place);
    AvoidedWarnCheck();
    EXPECT_TRUE(inbox.emailList.empty());
    book(pros, place + 5, place);
    AvoidedWarnCheck();
    AvoidedWarnCheck();
    EXPECT_EQ(mails("EMAIL_Trainer_AvoidedWarning"), 1);

    lastBout.didIWin = BoutResult::win;
    EXPECT_TRUE(AvoidedResultEmail());
    EXPECT_EQ(mails("EMAIL_Trainer_AvoidedWin"), 1);
    people.fighterOpponent = pros[0];
    EXPECT_FALSE(AvoidedResultEmail());
}
