// The casino: what its games pay, and that nobody gets round a result by leaving.

#include "activities/casino/betting.h"
#include "activities/casino/blackjack.h"
#include "activities/casino/slot_machine.h"
#include "activities/casino_gate.h"
#include "at_the_gym.h"
#include "career/results_gate.h"
#include "career/world/bets.h"
#include "data/career/booking.h"
#include "data/career/economy.h"
#include "data/career/record.h"
#include "data/sounds/music.h"
#include "shell/save_slots.h"

// Ranks of the first suit. Adding 13 gives the same rank in the next one, so king + 39 is the king
// of the fourth.
enum Card { ace, two, three, four, five, six, seven, eight, nine, ten, jack, queen, king };

TEST(CasinoRules, AnAceCountsElevenWhileItFits) {
    // Two aces are 11 + 1 = 12, and a nine makes 21. With ace, six and king an 11 would give 27,
    // so the ace falls to 1 and the hand is 17. The last hand has no ace to lower and stays at 22.
    const std::pair<Cards, int> hands[] = {{{ace, six}, 17},
                                           {{ace, ace + 13}, 12},
                                           {{ace, ace, nine}, 21},
                                           {{ace, six, king + 39}, 17},
                                           {{ten, jack, two}, 22}};
    for (const auto& [hand, total] : hands) EXPECT_EQ(GetHandValue(hand), total);
}

TEST(CasinoRules, TheReelsReturn1237StakesOf1728) {
    double returned = 0;
    int wins = 0;
    // Counts through 12 * 12 * 12 outcomes by reading the number in base 12: 345 is 2 * 144 + 4 *
    // 12 + 9, so the reels show 2, 4 and 9.
    for (int outcome = 0; outcome < 1728; ++outcome) {
        const double paid = slotPayout({outcome / 144, outcome / 12 % 12, outcome % 12}, 1);
        returned += paid;
        wins += paid > 0;
    }
    // At a stake of 1 each, about 72 % comes back, and one spin in 24 wins.
    EXPECT_EQ(returned, 1237);
    EXPECT_EQ(wins, 72);
    EXPECT_EQ(slotPayout({2, 6, 9}, 100), 300);
    EXPECT_EQ(slotPayout({10, 10, 10}, 1000), 200000);
}

class Casino : public AtTheGym {
protected:
    static void sitDown(CasinoGame game, double cash) {
        economy.cash = cash;
        economy.casinoTurnaround = 0;
        first<oCareer>()->show(HubState::gambling);
        first<oCareer>()->gamblingIndex = int(game);
        press(Button::south);
        // A failed ASSERT leaves this helper but not the test that called it.
        ASSERT_TRUE(exists<pCasinoGame>());
        // The hub's music must be silent at the table and play again once he is up.
        EXPECT_FALSE(sound::isPlaying(Dark_Web_Menu));
    }
    static void getUp() {
        press(Button::east);
        frames(12);
        EXPECT_FALSE(exists<pCasinoGame>());
        EXPECT_EQ(first<oCareer>()->state, HubState::gambling);
        EXPECT_TRUE(sound::isPlaying(Dark_Web_Menu));
    }
    static void pressAll(std::initializer_list<Button> buttons) {
        for (const Button button : buttons) press(button);
    }
    static void hold(Button button, int count) {
        devices::padButton(0, button, true);
        frames(count);
        devices::padButton(0, button, false);
        // One frame with the button up, so that the next press counts as a new one.
        frames(1);
    }
};

TEST_F(Casino, AHandMovesOneStakeOrNoneHoweverItIsLeft) {
    enum Play { nothing, hit, stand };
    const struct {
        const char* what;
        Cards dealt;  // player, dealer, player, dealer, and on
        Play play;
        // The change of cash in stakes. 18 beats a soft 17, because the dealer stands there and
        // leaves the four, which would have made 21. In "21 against 21" the dealer draws ten, six
        // and five, and the stake comes back.
        int stakes;
    } hands[] = {
        {"walks away", {ten, ten, ten, seven}, nothing, -1},
        {"busts from 21", {ace, ten, ten, seven, ten, ten}, hit, -1},
        {"higher than a soft 17", {ten, ace, eight, six, four}, stand, 1},
        {"lower", {ten, ten, eight, nine}, stand, -1},
        {"21 against 21", {ace, ten, king, six, five}, stand, 0},
        {"dealer busts", {two, ten, two, six, ten}, stand, 1},
    };
    // Six hands with nine waits are 54 games. Several waits lie one frame apart round 98 and 198,
    // so leaving a frame earlier or later must not change the result.
    for (const auto& hand : hands)
        for (const int wait : {0, 97, 98, 99, 150, 197, 198, 199, 330}) {
            SCOPED_TRACE(std::string(hand.what) + ", left after " + std::to_string(wait));
            sitDown(CasinoGame::blackjack, 500);
            frames(92);
            pressAll({Button::south, Button::down, Button::down, Button::south});
            // The order is reversed, so the player's first card lies last in the deck.
            first<oBlackjack>()->deck.assign(hand.dealt.rbegin(), hand.dealt.rend());
            // The hand he walks away from skips this wait, so the shorter waits leave it before
            // the other hands would even be played.
            if (hand.play != nothing) frames(241);
            // From ace and ten, the first ten makes 21 again with the ace as 1, and the second
            // makes 31.
            if (hand.play == hit) pressAll({Button::south, Button::south});
            if (hand.play == stand) pressAll({Button::down, Button::south});
            frames(wait);
            getUp();
            // The stake is 20, so cash ends at 520, 500 or 480. The turnaround grows by a win and
            // is not lowered by a loss.
            EXPECT_EQ(economy.cash, 500 + 20 * hand.stakes);
            EXPECT_EQ(economy.casinoTurnaround, hand.stakes > 0 ? 20 : 0);
        }
}

TEST_F(Casino, AStakeRisesToTheCashOrTheLimit) {
    // 15 and 995 are rounded down to whole tens, and 5000 is held at the limit of 1000.
    for (const auto& [cash, stake] : {std::pair{15, 10}, {995, 990}, {5000, 1000}}) {
        sitDown(CasinoGame::blackjack, cash);
        frames(92);
        hold(Button::south, 150);
        EXPECT_EQ(first<oBlackjack>()->betAmount, stake);
        getUp();
        // Getting up before the deal gives the whole stake back.
        EXPECT_EQ(economy.cash, cash);
    }
}

TEST_F(Casino, ASpinIsPaidForAtOnceAndPaysOnce) {
    sitDown(CasinoGame::slots, 100);
    oSlotmachine& machine = *first<oSlotmachine>();
    // Lets the machine spin until currentSlot is 3, then replaces what the reels show, so the
    // payout doesn't depend on chance.
    const auto spinTo = [&](const Reels& reels) {
        press(Button::south);
        frames(89);
        ASSERT_EQ(machine.currentSlot, 3);
        machine.slotFrame = reels;
        frames(20);
        press(Button::south);
    };
    // The two presses set a stake of 100. It leaves no cash, and the reels pay 20 times as much,
    // so both cash and turnaround are 2000.
    pressAll({Button::right, Button::right});
    spinTo({4, 7, 7});
    EXPECT_EQ(economy.cash, 2000);
    EXPECT_EQ(economy.casinoTurnaround, 2000);
    economy.cash = 150;
    spinTo({0, 0, 10});
    // 150 less the stake leaves 50. A further press must neither pay again nor take a second
    // stake.
    press(Button::south);
    EXPECT_EQ(machine.state, oSlotmachine::State::stake);
    EXPECT_EQ(economy.cash, 50);

    // The stake is taken when the spin starts, so leaving while the reels turn doesn't bring it
    // back.
    economy.cash = 100;
    press(Button::south);
    getUp();
    EXPECT_EQ(economy.cash, 0);
}

TEST_F(Casino, WhatHappenedAtATableIsSavedWhenHeLeavesIt) {
    saveGame(session.loadIndex);
    sitDown(CasinoGame::slots, 100);
    pressAll({Button::right, Button::right, Button::south});
    getUp();
    // Changed in memory alone: the 0 after loading must come from the save made on leaving, in
    // which the stake is gone.
    economy.cash = 100;
    ASSERT_TRUE(loadGame(session.loadIndex));  // as after a bout that he closed the game in
    EXPECT_EQ(economy.cash, 0);
}

TEST_F(Casino, ASlipIsWonLostOrVoided) {
    // The numbers serve twice, as presses down in the list of endings and as values of Terms.
    constexpr int decision = 0, knockout = 1, stoppage = 2;
    const struct {
        bool onOpponent, toLose;
        int named;
        // The result is the player's own, so a bet on the opponent to win needs a loss here, and
        // one on him to lose needs a win. A draw pays neither.
        std::optional<BoutResult> result;  // none: the bout is off
        int ending;
        // The whole payout with the stake in it. From 12345 the maximum bet is 12300, which leaves
        // 45; a void bet returns just the 12300.
        double paid;
    } slips[] = {
        {false, false, knockout, BoutResult::win, knockout, 6 * 12300},
        {false, false, knockout, BoutResult::win, decision, 0},
        {true, true, decision, BoutResult::win, decision, 3 * 12300},
        {true, false, stoppage, BoutResult::loss, stoppage, 11 * 12300},
        {false, true, decision, BoutResult::win, decision, 0},
        {false, true, decision, BoutResult::draw, decision, 0},
        {false, false, decision, {}, decision, 12300},
    };
    record.professionalStatus = ProfessionalStatus::professional;
    for (const auto& slip : slips) {
        booking.hasOpponent = true;
        sitDown(CasinoGame::betting, 12345);
        pressAll({slip.onOpponent ? Button::right : Button::left, Button::south,
                  slip.toLose ? Button::down : Button::up, Button::south});
        for (int row = 0; row < slip.named; ++row) press(Button::down);
        // The maximum; the last press must not buy a second bet.
        pressAll({Button::south, Button::down, Button::south, Button::south, Button::south});
        getUp();
        EXPECT_EQ(economy.cash, 45);
        if (slip.result)
            settleBet(*slip.result, Terms(slip.ending));
        else
            BetVoid();
        EXPECT_EQ(economy.cash, 45 + slip.paid);
        EXPECT_FALSE(economy.betOn);
    }
}
