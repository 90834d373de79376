#pragma once
// The slot machine: three reels that stop from left to right. The stake goes in when they start.

#include "activities/casino/casino_game.h"

class oSlotmachine : public pStakedGame {
public:
    enum class State { stake, spinning, result };
    static constexpr int slotTimerInit = 30, messTimerInit = 10;  // frames

    State state = State::stake;
    Reels slotFrame = {};
    int currentSlot = 0;  // the next reel to stop; those before it stand
    int slotTimer = slotTimerInit, messTimer = messTimerInit;
    bool payout = false;  // the win on the reels has been paid

    oSlotmachine() : pStakedGame(slotStakes) {}

    void onCreate() override;
    void onUpdate() override;
    void onDraw() override;
    void onDrawScreen() override;
    void fields(Fields& f) override;

private:
    void chooseStake();
    void spin();
    void showResult();

    void drawReel(int reel) const;
    void drawDisplay() const;

    Reels sinceStop = {slotTimerInit, slotTimerInit, slotTimerInit};  // frames, for the bounce
};
