// What a bout leaves behind: places, belts, bets, the mob's verdict, and a damaged opponent.

#include "career/results_gate.h"
#include "career/screens/level_up.h"
#include "career/world/fight_war.h"
#include "career/world/mob.h"
#include "data/cast.h"
#include "data/room_names.h"
#include "engine/life.h"
#include "engine/world.h"
#include "fight/match_types.h"
#include "running_career.h"
#include "text/letters.h"

static constexpr BoutResult win = BoutResult::win, loss = BoutResult::loss,
                            drawn = BoutResult::draw;

class Results : public RunningCareer {
protected:
    // Settles a bout directly, without the room that follows it. The licence picks the function
    // for a win or a loss, while a draw has one function for both.
    static void decide(BoutResult result, Terms terms = Terms::decision) {
        const bool pro = record.professionalStatus == ProfessionalStatus::professional;
        if (result == win) (pro ? WinStatusPro : WinStatusBareknuckle)(terms);
        if (result == loss) (pro ? LoseStatusPro : LoseStatusBareknuckle)(terms);
        if (result == drawn) DrawStatus(terms);
    }
    // The cash is set to nothing, so whatever is there after the bout was paid by the bet. A
    // winner gets the stake and the return, 1,000 + 5,000.
    static void bet(bool onSelf, bool toLose, Terms terms) {
        economy.betOn = true;
        economy.betOnSelf = onSelf;
        economy.winlose = toLose;
        economy.terms = int(terms);
        economy.initialBet = 1000;
        economy.betReturn = 5000;
        economy.cash = 0;
    }
    // The result must be in lastBout before the room starts, because careerRoomStart() is where
    // the bout goes into the books.
    static void wakeUpAfter(BoutResult result) {
        lastBout.didIWin = result;
        goToRoom(rm_aftermatch);
        engine::changeRoom();
        careerRoomStart();
    }
    // Each part of the score is at its full value here, so FightWarScore gives exactly 1.
    static FightWar totalWar() {
        return {.damage = 400,
                .health = 0,
                .injury = 200,
                .injuryGained = {.head = 100, .jaw = 100},
                .knockdowns = 4,
                .bleedShare = 0.5,
                .maxStamina = 40};
    }

    Ladder& pros = people.proFighter;
};

TEST_F(Results, MoveThePlayerOnEitherLadder) {
    constexpr BoutKind plain = BoutKind::professional, shot = BoutKind::titleShot,
                       defence = BoutKind::titleDefence;
    // clang-format off
    const struct {
        // The last four numbers are places before and after the bout. Beating a better man swaps
        // the two, and beating a lesser one gains a single place. An ordinary win doesn't lead
        // past 2. Losing to a lesser man swaps too in an ordinary bout, but in a title defence it
        // costs one place, which the winner takes.
        BoutKind kind;
        BoutResult result;
        int player, opponent, playerThen, opponentThen;
    } cases[] = {
        {plain,   win,  30, 25, 25, 30}, {plain,   win,  30, 40, 29, 40},
        {plain,   win,   3, 40,  2, 40}, {plain,   win,   2, 40,  2, 40},
        {plain,   loss, 30, 25, 30, 25}, {plain,   loss, 30, 40, 40, 30},
        {plain,   drawn, 30, 25, 30, 25},
        {shot,    win,   4,  0,  0,  4}, {shot,    win,   4,  9,  9,  4},
        {shot,    loss,  4,  0,  5,  0}, {shot,    loss, 60, 57, 60, 57},
        {defence, win,   4,  9,  3,  9}, {defence, loss,  4,  9,  5,  4},
        {defence, loss,  4,  1,  4,  1},
    };
    // clang-format on
    for (Ladder* ladder : {&pros, &people.bkFighter}) {
        for (const auto& one : cases) {
            SCOPED_TRACE(testing::Message() << "case " << &one - cases);
            // Each case needs a new career, since the places and the level left by the last one
            // would falsify it.
            beginAgain();
            book(*ladder, one.player, one.opponent);
            // An ordinary bout has a kind of its own on the bare-knuckle ladder. The title kinds
            // serve both ladders.
            booking.nextGame =
                one.kind == plain && ladder != &pros ? BoutKind::bareKnuckle : one.kind;
            decide(one.result);
            EXPECT_EQ(playersPlace(*ladder), one.playerThen);
            // The entry must have moved as a whole, with its name, and not only its number.
            EXPECT_EQ(playersEntry(*ladder)->nameID, "Bo");
            EXPECT_EQ((*ladder)[one.opponentThen], people.fighterOpponent);
            EXPECT_EQ(progress.level, one.result == win ? 2 : 1);
        }
    }
}

TEST_F(Results, BeltsAreWonDefendedAndLost) {
    book(pros, 5, 2);
    booking.nextGame = BoutKind::titleShot;
    decide(win);
    // The belt passes with the place: the player takes 2 and its belt, and the beaten man is left
    // at 5 without one.
    EXPECT_EQ(ProFighterBelts(2), std::vector{2});
    EXPECT_TRUE(ProFighterBelts(5).empty());

    book(pros, 2, 1);
    booking.nextGame = BoutKind::titleDefence;
    decide(win);
    EXPECT_EQ(record.champion, (std::array{false, true, true, false}));
    // He went in with belt 2 and came out with belt 1 as well. Only the one he already held counts
    // as defended.
    EXPECT_EQ(record.titleDefenses, (std::array{0, 0, 1, 0}));

    book(pros, 1, 0);
    decide(loss);
    // The man at 0 adds the player's two belts to his own. The current defences are wiped out, but
    // the career's total keeps its 1.
    EXPECT_EQ(ProFighterBelts(0), (std::vector{0, 1, 2}));
    EXPECT_FALSE(PlayerHoldsBelt(proBelts));
    EXPECT_EQ(record.titleDefenses, (std::array{0, 0, 0, 0}));
    EXPECT_EQ(record.careerDefenses, 1);
}

TEST_F(Results, VadazeMovesNobody) {
    book(pros, 30, 31);
    people.fighterOpponent = cast.vadaze;
    booking.nextGame = BoutKind::professional;
    // The rival stands on no ladder, so there is no place to swap. The win still brings a level,
    // and neither result moves the player from 30.
    decide(win);
    decide(loss);
    EXPECT_EQ(player().ranking, 30);
    EXPECT_EQ(progress.level, 2);
}

// ---- Bets ----

TEST_F(Results, BetNeedsTheResultAndTheEnding) {
    // clang-format off
    const struct {
        // toLose refers to the man the money is on. Money on the opponent to lose therefore pays
        // when the player wins. Each bet names a knockout, so a decision or a stoppage loses it,
        // and a draw pays nobody.
        bool onSelf, toLose;
        BoutResult result;
        Terms ending;
        bool pays;
    } cases[] = {
        {true,  false, win,  Terms::knockout, true},  {true,  false, win,  Terms::decision, false},
        {false, true,  win,  Terms::knockout, true},  {true,  true,  win,  Terms::knockout, false},
        {true,  true,  loss, Terms::knockout, true},  {false, true,  loss, Terms::knockout, false},
        {false, false, loss, Terms::knockout, true},  {false, false, loss, Terms::stoppage, false},
        {true,  false, drawn, Terms::knockout, false}, {true,  true,  drawn, Terms::knockout, false},
    };
    // clang-format on
    book(pros, 30, 31);
    for (const auto& one : cases) {
        SCOPED_TRACE(testing::Message() << "case " << &one - cases);
        bet(one.onSelf, one.toLose, Terms::knockout);
        decide(one.result, one.ending);
        EXPECT_EQ(economy.cash, one.pays ? 6000 : 0);
        EXPECT_TRUE(newestMailSays(one.pays ? "won $5,000" : "stake of $1,000"));
        EXPECT_FALSE(economy.betOn);
    }
    // Four of the cases pay. The turnaround counts 5,000 for each of them, without the stakes and
    // without taking off the lost bets.
    EXPECT_EQ(economy.betsWon, 4);
    EXPECT_EQ(economy.casinoTurnaround, 20000);
}

TEST_F(Results, CrossMobKeepsOneWinInFour) {
    book(pros, 30, 31);
    // Any friendliness below zero will do to make the mob hold back some winnings.
    mob.mobStats.friendliness = -1;
    // With the casino's mails filtered out, what still arrives tells of a win that was not paid.
    // That is why the inbox can be compared with the count of unpaid bets.
    inbox.filterEnabled[int(MailFilter::casino)] = 0;
    int unpaid = 0;
    for (int i = 0; i < 400; ++i) {
        bet(true, false, Terms::decision);
        decide(win);
        unpaid += economy.cash == 0;
    }
    // A quarter of 400 is 100, with a standard deviation of about 9, so 25 leaves nearly three of
    // them for luck.
    EXPECT_NEAR(unpaid, 100, 25);
    EXPECT_EQ(inbox.emailAmount, unpaid);
    // A win that the mob keeps still counts as a bet won.
    EXPECT_EQ(economy.betsWon, 400);
}

TEST_F(Results, BetWithoutABoutComesBack) {
    book(pros, 30, 31);
    bet(true, false, Terms::decision);
    // With the bout still booked, the passing of time must leave the bet alone.
    tick();
    EXPECT_TRUE(economy.betOn);
    booking.hasOpponent = false;
    tick(2);
    // Only the stake comes back, not the 6,000 of a bet that was won.
    EXPECT_EQ(economy.cash, 1000);
    EXPECT_TRUE(newestMailSays("$1,000 has been returned"));
}

// ---- The mob ----

TEST_F(Results, MobPaysWhatItsMailSays) {
    // The title fight is no quest and has a flag of its own. This value is tested before it could
    // be used as an index.
    constexpr int title = -1;
    // clang-format off
    const struct {
        // Quest 1 pays extra: counting the man out or a bloody bout each double the 20,000 and add
        // a point of friendliness, so both make 80,000 and 3. In quest 0 the same two flags change
        // nothing. A draw fails whichever way the bout was meant to go.
        int quest;
        BoutResult result;
        bool countedOut, bloody;
        double friendliness, cash;
        int mail;
    } cases[] = {
        {title, loss, false, false, +2, 1000000, Mail::champHappy},
        {title, win,  false, false, -2,       0, Mail::familyDisappointed},
        {title, drawn, false, false, -1,       0, Mail::drawNotEnough},
        {0,     loss, true,  true,  +1,   10000, Mail::bossHappy},
        {0,     win,  true,  true,  -1,       0, Mail::notGoodLook},
        {1,     win,  false, false, +1,   20000, Mail::rememberLoyalty},
        {1,     win,  true,  false, +2,   40000, Mail::payoutCanvas},
        {1,     win,  false, true,  +2,   40000, Mail::payoutBlood},
        {1,     win,  true,  true,  +3,   80000, Mail::payoutCanvasAndBlood},
        {1,     loss, true,  true,  -1,       0, Mail::lackOfLoyalty},
        {2,     loss, false, false, +1,   15000, Mail::wiseChoice},
        {2,     drawn, false, false, -1,       0, Mail::notWisestChoice},
        {3,     loss, false, false, +1,   16000, Mail::complyAppreciated},
        {3,     win,  false, false, -1,       0, Mail::bossUnhappy},
    };
    // clang-format on
    for (const auto& one : cases) {
        SCOPED_TRACE(one.mail);
        beginAgain();
        economy.cash = 0;
        mob.mobTitleShotFight = one.quest == title;
        if (one.quest != title) mob.mobQuest[one.quest] = MobQuest::open;
        lastBout.TKOWin = one.countedOut;
        lastBout.bloodfest = one.bloody;
        mobSettlesUp(one.result);
        // The deal is closed by the first call, so this one must neither pay nor change the mob's
        // mood again.
        mobSettlesUp(one.result);  // a later bout
        EXPECT_EQ(mob.mobStats.friendliness, one.friendliness);
        EXPECT_EQ(economy.cash, one.cash);
        EXPECT_TRUE(emailExists(one.mail));
        // The sum is compared with the text of the newest mail, so the payment and the words can't
        // drift apart.
        EXPECT_TRUE(one.cash == 0 || newestMailSays("$" + LocThousands(one.cash)));
    }
}

// ---- The morning after ----

TEST_F(Results, GoIntoTheBooksOnce) {
    book(pros, 30, 31);
    booking.nextGame = BoutKind::professional;
    mob.mobQuest[1] = MobQuest::open;
    progress.level = 5;
    // A heart rate that can't be the resting one, so that the check below shows it was really
    // reset.
    body.heartrate = 9;
    const int losses = people.fighterOpponent->losses;
    wakeUpAfter(win);
    // Entering the room again without a new bout, as after loading, must not count the last one
    // twice.
    careerRoomStart();
    EXPECT_EQ(record.fightLog.size(), 1u);
    EXPECT_EQ(pros[31]->losses, losses + 1);
    EXPECT_EQ(first<oLevelUp>()->state, oLevelUp::Result::win);
    // A win brings the level times a random number around 1,000. At level 5 that is between 2,505
    // and 7,495.
    EXPECT_NEAR(record.fans, 5 * 1000, 5 * 499);
    EXPECT_EQ(body.heartrate, body.idealRestingHeart);
    EXPECT_EQ(mob.mobQuest[1], MobQuest::settled);
}

TEST_F(Results, WinnerWritesAfterAFlashKnockoutOrWhenHeCheated) {
    // A flash knockout comes before cheating, so a man with both writes only the taunt. If the
    // player threw the bout, the cheat stays silent.
    const struct {
        bool flash, dirty, thrown;
        std::string begins;
    } cases[] = {
        {true, true, false, "EMAIL_Opponent_FlashKOTaunt"},
        {false, true, false, "EMAIL_Opponent_DirtyGloat"},
        {false, true, true, ""},
        {false, false, false, ""},
    };
    for (const auto& one : cases) {
        beginAgain();
        book(pros, 30, 31);
        Fighter& winner = *people.fighterOpponent;
        // His equipment is cleared so that the drugs alone decide whether he cheated.
        winner.contraband = {};
        winner.onPeds = one.dirty;
        lastBout.lastFightFlashKO = one.flash;
        // An open quest 2 means the player had agreed to lose.
        if (one.thrown) mob.mobQuest[2] = MobQuest::open;
        wakeUpAfter(loss);
        std::string keys;
        for (const Email& mail : inbox.emailList) {
            // The keys end in the number of a variant. It is cut off, because any of the variants
            // will do. Collecting the keys in one string also shows a mail too many.
            if (mail.name == winner.nameID) keys += mail.locKey->substr(0, mail.locKey->size() - 1);
        }
        EXPECT_EQ(keys, one.begins);
        EXPECT_LT(record.fans, 0);
    }
}

// ---- Wars ----

TEST_F(Results, WarIsScoredByAllThatItCost) {
    EXPECT_EQ(FightWarScore({}), 0);
    EXPECT_NEAR(FightWarScore(totalWar()), 1, 1e-9);
    // Damage far beyond the full 400 still earns no more than its 0.25. Half the health gives
    // 0.05, a quarter of the injury and of the knockdowns 0.05 each, a fifth of the bleeding 0.02,
    // and stamina halfway from 100 to 40 gives 0.075. Being stopped adds 0.1 on top.
    EXPECT_NEAR(FightWarScore({.damage = 9999,
                               .health = 0.5,
                               .injury = 50,
                               .injuryGained = {},
                               .knockdowns = 1,
                               .bleedShare = 0.1,
                               .maxStamina = 70,
                               .stopped = true}),
                0.25 + 0.05 + 0.05 + 0.05 + 0.02 + 0.075 + 0.1, 1e-9);

    const struct {
        int age, toughness;
        double score, odds;
    } cases[] = {{25, 6, 0.8, 0.039}, {28, 28, 1, 0.105}, {33, 17, 0.9, 0.135}, {50, 1, 1, 0.5}};
    for (const auto& one : cases) {
        Fighter fighter;
        fighter.age = one.age;
        // Every skill gets the same value, so the table doesn't depend on which of them the chance
        // is worked out from.
        fighter.skill.fill(one.toughness);
        EXPECT_NEAR(FightWarRetireChance(fighter, one.score), one.odds, 1e-9) << one.age;
    }
}

TEST_F(Results, WarCostsHealthAndYearsOrTheCareer) {
    int retired = 0;
    for (int i = 0; i < 40; ++i) {
        // The champion's wounds, lost years and perhaps his retirement would carry over, so each
        // round needs a new career.
        beginAgain();
        book(pros, 4, 0);
        booking.nextGame = BoutKind::titleShot;
        Fighter& champion = *people.fighterOpponent;
        champion.age = 34;
        fighterVitalsSet(champion, headPart, 90);
        fighterVitalsSet(champion, jawPart, 25);
        lastBout.lastFightWar = totalWar();
        FightWarApply();
        // The war is taken out of lastBout when it is applied, so it can't be charged a second
        // time.
        EXPECT_FALSE(lastBout.lastFightWar);
        // The head pays for the injury with 40 points. The jaw, already down to 25, is pushed no
        // lower.
        EXPECT_NEAR(fighterVitals(champion, headPart), 50, 1e-6);
        EXPECT_EQ(fighterVitals(champion, jawPart), 25);
        EXPECT_EQ(champion.careerYearsLost, 4);
        // After a retirement somebody else stands at 0, but the booking still refers to the old
        // champion, so he can be examined here.
        EXPECT_EQ(pros[0] != people.fighterOpponent, lastBout.lastFightWarRetired);
        EXPECT_TRUE(newestMailSays(champion.nameID +
                                   (lastBout.lastFightWarRetired ? ", aged 34" : " will box on")));
        retired += lastBout.lastFightWarRetired;
    }
    // Twelve of 40 is a chance of 0.3. The standard deviation is about 2.9, so 9 allows for three
    // of them.
    EXPECT_NEAR(retired, 12, 9);
}

TEST_F(Results, EasyBoutAndStreetFightCostNoYears) {
    book(pros, 30, 31);
    // Two separate reasons to cost nothing: the first bout is a total war but fought in the
    // street, and the second is professional but hard in its damage alone.
    for (const auto& [kind, war] :
         {std::pair(BoutKind::street, totalWar()),
          {BoutKind::professional, {.damage = 400, .injuryGained = {}}}}) {
        booking.nextGame = kind;
        lastBout.lastFightWar = war;
        FightWarApply();
        EXPECT_EQ(pros[31]->careerYearsLost, 0);
        EXPECT_TRUE(inbox.emailList.empty());
    }
}
