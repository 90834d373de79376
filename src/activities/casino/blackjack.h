#pragma once
// The blackjack table: one player against the dealer, a fresh deck for each hand, even money.
// No money moves before a hand is settled, and who gets up in the middle of one settles it.

#include "activities/casino/casino_game.h"

// All that begins anew with each hand.
struct BlackjackHand {
    enum class State { slideIn, stake, deal, playersTurn, dealersTurn, result };
    static constexpr int dealCardTimerInit = 60, pause = 100;  // frames

    State state = State::slideIn;
    Cards deck = shuffledDeck(), playerCards, dealerCards;
    double slideLeft = 1;  // the share of its way to the pile that each card has still to go
    bool introSound = false;
    int playerIndex = 0;
    int dealCardTimer = dealCardTimerInit;
    int AITImer = pause, bustTimer = pause, resultTimer = pause;
    bool showResult = false;  // the result has been paid
};

class oBlackjack : public pStakedGame, public BlackjackHand {
public:
    oBlackjack() : pStakedGame(blackjackStakes) {}

    void onUpdate() override;
    void onDraw() override;
    void onDrawScreen() override;
    void fields(Fields& f) override;

    void getUp();

private:
    void slideIn();
    void chooseStake();
    void deal();
    void playPlayer();
    void playDealer();
    void awaitNextHand();
    void settle(HandResult result);
    void newHand();

    int dealersPose() const;
    void drawPile() const;
    void drawHands() const;
    void drawChoices() const;
    const char* dealersWords() const;  // a key, or none
};
