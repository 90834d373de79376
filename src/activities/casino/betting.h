#pragma once
// The bookmaker: a professional fills in a slip on his own next bout, one question after another.
// The bet then rides in `economy`, and career/world/bets.h settles it.

#include <string>

#include "activities/casino/casino_game.h"
#include "text/labels/betting.h"

class oBetting : public pCasinoGame, public BettingLabels {
public:
    enum class State { boxer, winOrLose, terms, stake, confirm };

    State state = State::boxer;
    int boxerIndex = 0, winloseIndex = 0, termsIndex = 0, amountRow = 0, finalIndex = 0;
    double amountIndex = boutStakes.least;  // the stake
    int amountHoldFrames = 0;
    double betReturn = 0;

    void onCreate() override;
    void onUpdate() override;
    void onDraw() override;
    void onDrawScreen() override;
    void fields(Fields& f) override;

private:
    void chooseBoxer();
    void chooseStake();
    void confirm();
    void placeBet();
    void moveCursor(int& row, int rows) const;
    const std::string& chosenName() const;

    void drawBoxers() const;
    void drawQuestion() const;
};
