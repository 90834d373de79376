// How bouts end, what the career's player gets for it, and where he goes.

#include <functional>

#include "data/career/body.h"
#include "match/bout.h"
#include "match/flow/flow.h"
#include "match/flow/getup.h"
#include "match/hall/fanman.h"

// Plays bouts through to an ending and checks the state, winner, method, purse, points, tallies
// and next room. The helpers only set up the cause of an ending: they write to the boxers, control
// or score system, and the game's own frames must then draw the conclusion. So a test calls begin
// first, then a helper, as a rule until with the expected state, and leave to reach the next room.
// Side 0 is red and the career's player, side 1 is blue. The record, booking, purse and bout
// settings are globals, so tests set what they rely on before begin.
class Endings : public WholeBout {
public:
    // The ways to lose, for either side.
    void countedOut(int loser) {
        pBoxer& boxer = control->boxerOf(loser);
        // The down state alone would only start a count, from which a man can rise, as
        // ComputersRiseByHeart shows. These flags turn the fall into a knockout.
        boxer.cleanKO = boxer.pugFlashKO = true;  // for the player, for the computer
        boxer.state = BoxerState::down;
    }
    void stoppedByReferee(int loser) {
        pBoxer &boxer = control->boxerOf(loser), &other = control->boxerOf(1 - loser);
        boxer.facialDamage.nose = 50;
        boxer.isVulnerable = true;
        // The case for a stoppage is spread over both men: the loser is hurt and vulnerable, while
        // the flurry and its timer belong to his opponent.
        other.flurryCount = 30;
        other.comboTimer = 80;
    }
    void stoppedByDoctor(int loser) {
        pBoxer& boxer = control->boxerOf(loser);
        boxer.facialDamage = {100, 100, 100, 100};
        boxer.cutOpen = true;
        boxer.hitCountSinceCut = 1000;
    }
    void disqualified(int loser) {
        pBoxer& boxer = control->boxerOf(loser);
        // Three are already on the books, so the headbutt set up below is the fourth, the one that
        // decides the bout in TheFourthHeadbuttDisqualifies.
        control->headbuttTotal[loser] = 3;
        boxer.state = BoxerState::headbutt;
        boxer.landedHeadbutt = true;
    }
    void quits(int loser) { quitBout(*control, loser); }
    void outpointed(int loser) {
        // A loser of 2 matches neither comparison, so both totals become 0 and the bout is level.
        // With 1 it stands 100 to 0 for the player, a lead that one ten-point round can't
        // overturn.
        control->scoreSystem->myTotal = loser == 1 ? 100 : 0;
        control->scoreSystem->opponentTotal = loser == 0 ? 100 : 0;
        // An empty clock ends the round, not the bout, so callers set bout.numberOfRounds to 1
        // first.
        control->countdown_seconds = 0;
    }
};

TEST_F(Endings, OfACareerBout) {
    using Way = void (Endings::*)(int);
    struct Case {
        const char* name;
        Way way;
        int loser;  // 2: a draw
        // The two pairs run in opposite directions: 11 and 12 are knockouts of side 0 and side 1,
        // but 13 is a stoppage of side 1 and 14 one of side 0. 15 is a decision, whoever wins it.
        int state;
        FightEnding method;
        double points, purse;  // at level 3, for a purse of 1000
        RoomId hall = rm_match;
    };
    // The purse depends on the result alone: all 1000 for a win, 500 for a draw, 250 for a loss.
    // The points depend on the method too: a loss brings 20 by knockout, 40 on points and 140 by
    // stoppage or disqualification.
    const Case cases[] = {
        {"knocked out", &Endings::countedOut, 0, 11, FightEnding::knockout, 20, 250},
        {"knocks him out", &Endings::countedOut, 1, 12, FightEnding::knockout, 100, 1000},
        {"stopped", &Endings::stoppedByReferee, 0, 14, FightEnding::stoppage, 140, 250},
        {"stops him", &Endings::stoppedByReferee, 1, 13, FightEnding::stoppage, 500, 1000},
        {"doctor", &Endings::stoppedByDoctor, 0, 14, FightEnding::stoppage, 140, 250},
        {"his doctor", &Endings::stoppedByDoctor, 1, 13, FightEnding::stoppage, 500, 1000},
        {"fouls", &Endings::disqualified, 0, 14, FightEnding::disqualification, 140, 250},
        {"is fouled", &Endings::disqualified, 1, 13, FightEnding::disqualification, 500, 1000},
        {"quits", &Endings::quits, 0, 14, FightEnding::stoppage, 140, 250},
        {"loses on points", &Endings::outpointed, 0, 15, FightEnding::decision, 40, 250},
        {"wins on points", &Endings::outpointed, 1, 15, FightEnding::decision, 100, 1000},
        {"draws", &Endings::outpointed, 2, 15, FightEnding::decision, 50, 500},
        {"cellar", &Endings::countedOut, 1, 12, FightEnding::knockout, 100, 1000, rm_underground},
        {"empty hall", &Endings::outpointed, 0, 15, FightEnding::decision, 40, 250, rm_matchEmpty},
    };
    for (const Case& one : cases) {
        SCOPED_TRACE(one.name);
        // Results add up from bout to bout. Without this reset and those below, the second case
        // would find two results in the tallies and two purses in the cash.
        record = {};
        record.professionalStatus = ProfessionalStatus::professional;
        booking.nextGame = BoutKind::professional;
        booking.purseThisFight = 1000;
        economy.cash = 0;
        progress.level = 3;
        bout.numberOfRounds = 1;
        people.fighterPlayer->wins = people.fighterPlayer->losses = people.fighterPlayer->draws = 0;
        // The second argument makes it a career bout. The helper has to follow, because it writes
        // to the bout that begin has just set up.
        begin(one.hall, true);
        (this->*one.way)(one.loser);
        until(one.state);
        EXPECT_EQ(leave(), rm_aftermatch);

        const BoutResult result = one.loser == 0   ? BoutResult::loss
                                  : one.loser == 1 ? BoutResult::win
                                                   : BoutResult::draw;
        EXPECT_EQ(lastBout.didIWin, result);
        EXPECT_EQ(lastBout.lastFightMethod, one.method);
        EXPECT_EQ(lastBout.lastFightRound, 1);
        // countedOut sets pugFlashKO on whichever side loses, yet only the player's own knockout,
        // state 11, may be remembered as a flash knockout.
        EXPECT_EQ(lastBout.lastFightFlashKO, one.state == 11);
        EXPECT_TRUE(lastBout.lastFightWar);
        EXPECT_DOUBLE_EQ(progress.points, one.points);
        EXPECT_DOUBLE_EQ(economy.cash, one.purse);
        const Fighter& player = *people.fighterPlayer;
        // The order follows the values of BoutResult: loss 0, win 1, draw 2. After a win the
        // tallies must therefore read 0, 1, 0, which also proves that nothing else was counted.
        const int results[] = {player.losses, player.wins, player.draws};
        for (int i = 0; i < 3; ++i) EXPECT_EQ(results[i], i == int(result));
        // Stopping the opponent, state 13, is a win but adds no knockout to the record.
        EXPECT_EQ(record.knockouts, one.state == 12);
    }
}

// The very knockdown that begins a count can be what the referee was waiting for.
TEST_F(Endings, NobodyRisesFromAStoppage) {
    begin(rm_match);
    stoppedByReferee(1);
    blue->state = BoxerState::down;
    until(MatchState::countTwo);
    // His recovery is already at its target, so the count can't be lost for lack of strength. What
    // ends the bout must be the stoppage that was pending when he fell.
    blue->recoverCurrent = blue->recoverTarget;
    until(MatchState::stoppedTwo, 200);
}

TEST_F(Endings, EachLeagueKeepsItsOwnRecord) {
    using Tally = std::array<int, 3>;  // by who lost: losses, wins, draws
    // The numeric value of the status later picks a row of tallies(), so the rows there must stay
    // in the order of ProfessionalStatus: bare knuckle, amateur, professional.
    const std::pair<ProfessionalStatus, BoutKind> leagues[] = {
        {ProfessionalStatus::bareKnuckle, BoutKind::bareKnuckle},
        {ProfessionalStatus::amateur, BoutKind::amateur},
        {ProfessionalStatus::professional, BoutKind::professional},
    };
    const auto tallies = [] {
        // Professional results are kept on the fighter himself, those of the other two leagues in
        // record. The fighter is looked up anew on each call rather than held across bouts.
        const Fighter& player = *people.fighterPlayer;
        return std::array{
            Tally{record.lossesBareknuckle, record.winsBareknuckle, record.drawsBareknuckle},
            Tally{record.lossesAmateur, record.winsAmateur, record.drawsAmateur},
            Tally{player.losses, player.wins, player.draws}};
    };
    bout.numberOfRounds = 1;
    for (const auto& [status, kind] : leagues) {
        for (const int loser : {0, 1, 2}) {
            SCOPED_TRACE(testing::Message() << "league " << int(status) << ", loser " << loser);
            record.professionalStatus = status;
            booking.nextGame = kind;
            // Nothing is reset between the nine bouts. Each is compared with a snapshot taken just
            // before it, so a result that lands in a second league's tally as well makes the test
            // fail.
            auto expected = tallies();
            // An amateur draw, for example, is row 1, column 2: drawsAmateur goes up by one and
            // the other eight numbers stay.
            ++expected[int(status)][loser];
            begin(kind == BoutKind::bareKnuckle ? rm_underground : rm_match, true);
            outpointed(loser);
            until(MatchState::decision);
            leave();
            EXPECT_EQ(tallies(), expected);
        }
    }
}

TEST_F(Endings, OnlyACareerCanEndInDeathAndOnlyAfterTheTour) {
    body.heartDamage = 100;
    // The first two cases each lack one condition, the career or the finished tour. Only the third
    // meets both.
    const struct {
        bool career;
        int tour;
    } cases[] = {{false, Tutorial::finished}, {true, 5}, {true, Tutorial::finished}};
    for (const auto& [career, tour] : cases) {
        story.tutorial.progress = tour;
        int deaths = 0;
        // With a chance of 0.9 for each fall, ten falls without a death have a probability of 0.1
        // to the tenth power, so luck practically can't fail the third case.
        for (int fall = 0; fall < 10; ++fall) {  // nine of ten such falls are his last
            // The flag stays set once raised. Left alone, one death would be counted again at each
            // later fall.
            story.cutsceneDeathInRing.activated = false;
            begin(rm_match, career);
            fighterVitalsSet(*people.fighterPlayer, headPart, 0);
            red->state = BoxerState::down;
            until(MatchState::countOne);
            // The flag is read one frame into the count, so his fate has to be settled by then.
            runFrame();
            deaths += story.cutsceneDeathInRing.activated;
        }
        EXPECT_EQ(deaths > 0, career && tour == Tutorial::finished) << deaths << " deaths";
    }
}

TEST_F(Endings, InTheStreetADownIsOut) {
    record.professionalStatus = ProfessionalStatus::amateur;
    booking.nextGame = BoutKind::street;
    booking.purseThisFight = 1000;
    // The cash is not reset between the two bouts: the loss brings 250, and the win adds 1000 to
    // make the 1250 expected below.
    economy.cash = 0;
    for (int loser : {0, 1}) {
        begin(rm_streetArena, true);
        control->boxerOf(loser).state = BoxerState::down;
        // One frame is enough. No count is started, and neither knockout flag has to be set as
        // countedOut does.
        runFrame();
        EXPECT_EQ(control->state, loser == 0 ? 11 : 12);
        EXPECT_EQ(leave(), rm_aftermatch);
        EXPECT_EQ(economy.cash, loser == 0 ? 250 : 1250);
    }
    // His status is amateur, so these are the tallies a street result would have landed in.
    EXPECT_EQ(record.winsAmateur + record.lossesAmateur, 0) << "nobody writes it down";
}

TEST_F(Endings, OutsideTheCareerNothingIsBooked) {
    economy.cash = 0;
    for (const RoomId hall : tables.arena) {
        begin(hall);
        const FighterRef player = people.fighterPlayer;  // the next screen brings others
        const int wins = player->wins;
        // Side 1 loses, so the player wins in each hall, the very case in which a career would
        // book a win and the full purse.
        countedOut(1);
        until(MatchState::knockedOutTwo);
        EXPECT_EQ(leave(), rm_quick);
        EXPECT_EQ(player->wins, wins);
    }
    EXPECT_EQ(economy.cash, 0);
}

TEST_F(Endings, ANewBeltLeadsToTheChampions) {
    record.professionalStatus = ProfessionalStatus::professional;
    booking.nextGame = BoutKind::titleShot;
    begin(rm_match, true);
    countedOut(1);
    until(MatchState::knockedOutTwo);
    // The belt must arrive between begin and leave to count as new. In the second bout the same
    // flag is already set at begin, and the way leads to rm_aftermatch.
    record.champion[1] = true;
    EXPECT_EQ(leave(), rm_champion);

    begin(rm_match, true);  // it is an old one now
    countedOut(1);
    until(MatchState::knockedOutTwo);
    EXPECT_EQ(leave(), rm_aftermatch);
}

TEST_F(Endings, AFanFallsFromTheSky) {
    record.professionalStatus = ProfessionalStatus::professional;
    booking.nextGame = BoutKind::professional;
    begin(rm_match, true);
    // Cleared so that the check at the end can only see news made by this bout.
    story.cutsceneParachuteGuyNews = {};
    for (int i = 0; i < 1000 && !exists<oFanman>(); ++i) {
        // The fan comes by chance while the boxers go to their marks. Setting state and corners
        // again before each frame holds the bout at that moment, for up to 1000 frames.
        control->state = MatchState::toMarks;
        red->x = ring::cornerX[0];
        blue->x = ring::cornerX[1];
        red->state = blue->state = BoxerState::inactive;
        runFrame();
    }
    // An ASSERT, because the rest of the test means nothing without him.
    ASSERT_TRUE(exists<oFanman>());
    until(MatchState::fighting);
    control->roundOver = true;  // nobody hears the bell any more
    for (int i = 0; i < 3000 && !inRoom(rm_aftermatch); ++i) runFrame();
    EXPECT_TRUE(inRoom(rm_aftermatch));
    EXPECT_EQ(lastBout.didIWin, BoutResult::draw);
    EXPECT_EQ(lastBout.lastFightMethod, FightEnding::other);
    // A draw on points is worth something in OfACareerBout; a bout broken off like this one is
    // worth nothing.
    EXPECT_EQ(progress.points, 0);
    EXPECT_TRUE(story.cutsceneParachuteGuyNews.activated);
}

// ---- Getting up ----

TEST_F(Endings, PlayersRiseFromGateToGate) {
    begin(rm_match);
    red->state = BoxerState::down;
    until(MatchState::countOne);
    for (int i = 0; i < 60; ++i) press(devices::PadInput::south);
    EXPECT_LE(red->recoverCurrent, 25) << "pressing alone lifts him to the first gate only";
    EXPECT_EQ(red->recoverGateIndex, 0);
    press(devices::PadInput::up);
    EXPECT_EQ(red->recoverGateIndex, 1);
    // South gathers strength up to the current gate and up opens the next, so the two must
    // alternate. The loop ends early once the count is over, and 300 rounds are only a limit.
    for (int i = 0; i < 300 && control->state == MatchState::countOne; ++i) {
        press(devices::PadInput::south);
        press(devices::PadInput::up);
    }
    EXPECT_EQ(control->state, MatchState::backToMarks);
    // Knockdowns are filed under the man who scored them: red fell, so the entry is blue's.
    EXPECT_EQ(control->totalKnockdowns[1], 1);
    until(MatchState::fighting);
    EXPECT_EQ(red->state, BoxerState::free);
}

TEST_F(Endings, ComputersRiseByHeart) {
    begin(rm_match);
    // Read before the fall, since getting up multiplies it by 1.25.
    const double iq = blue->fightIQ;
    blue->state = BoxerState::down;
    until(MatchState::countTwo);
    until(MatchState::backToMarks);
    EXPECT_DOUBLE_EQ(blue->fightIQ, iq * 1.25);
    until(MatchState::fighting);
    // Six are entered by hand instead of being fought out, so the next fall is the seventh, from
    // which he may not rise.
    control->totalKnockdowns[0] = 6;
    blue->state = BoxerState::down;
    until(MatchState::countTwo);
    until(MatchState::knockedOutTwo);
    EXPECT_EQ(control->totalKnockdowns[0], 7) << "the seventh is the last";
}

TEST(Getup, Figures) {
    Random luck;
    // Each rise is random, so the largest of 2000 draws stands for the upper limit. It can fall
    // slightly short of the exact limit, hence the tolerances.
    const auto most = [&](auto rise, const Getup& man) {
        double most = 0;
        for (int i = 0; i < 2000; ++i) most = std::max(most, rise(man, luck));
        return most;
    };
    // Fresh legs: at least 11 a step, whatever the heart.
    EXPECT_NEAR(most(computerGetsUp, {.heart = 1}), 11 * 1.15 * 1.25, 0.1);
    // One earlier knockdown lowers the limit from 15.81 to 14.71, a gap far wider than the
    // tolerance.
    EXPECT_NEAR(most(computerGetsUp, {.heart = 1, .knockdowns = 1}), 11 * 1.15 * 1.25 / 1.075, 0.1);
    EXPECT_NEAR(most(computerGetsUp, {.heart = 1, .nandrolone = true}), 11 * 1.15 * 1.25 * 1.2,
                0.1);
    // That is 4.31 a step at most for a player without heart, and 3.92 after one knockdown.
    EXPECT_NEAR(most(playerGetsUp, {.heart = 0}), 6 * 1.45 * 0.99 * 0.5, 0.05);
    EXPECT_NEAR(most(playerGetsUp, {.heart = 0, .knockdowns = 1}), 6 * 1.45 * 0.99 * 0.5 / 1.1,
                0.05);
    EXPECT_DOUBLE_EQ(deathChance(0, 0, 100), 0.07);
    EXPECT_DOUBLE_EQ(deathChance(100, 0, 0), 0.9);
    // A middle argument of 100 takes the chance to zero, even with 50 and 99 beside it.
    EXPECT_DOUBLE_EQ(deathChance(50, 100, 99), 0);
}

TEST_F(Endings, ThePaperHasNoPhotoOfAnEarlierBout) {
    bout.numberOfRounds = 1;
    begin(rm_match);
    stoppedByReferee(1);
    leave();
    EXPECT_TRUE(screenshot);
    // The photo of the first bout is still there when this one begins. A decision must not leave
    // it standing.
    begin(rm_match, true);
    outpointed(1);
    EXPECT_EQ(leave(), rm_aftermatch);
    EXPECT_FALSE(screenshot);
}
