#pragma once
// What the casino's three games share. Each has the screen and the pad while the hub waits: its
// scenery lies in the room, where it shakes and flashes, and what must be read on the canvas.

#include "activities/casino/rules.h"
#include "engine/instance.h"
#include "input/key_state.h"

class pCasinoGame : public Instance, public KeyState {
protected:
    void leave();  // back to the dark web's menu
};

// A game whose stake is raised and lowered by holding Select on a row.
class pStakedGame : public pCasinoGame {
public:
    double betAmount;
    int betIndex = 0;
    int betHoldFrames = -1;  // -1: Select isn't held

    void fields(Fields& f) override;

protected:
    explicit pStakedGame(const StakeLimits& limits) : betAmount(limits.least), limits(limits) {}

    // `direction` is that of the chosen row, 0 on any other. True when the stake has changed.
    bool stepStake(int direction);
    bool canAffordStake() const;
    void drawStake(const Rect& place, int colour) const;
    int stakeColour() const;  // red when he can't afford it

    const StakeLimits limits;
};

void collectWinnings(double amount);  // the mob keeps count
void rainNotes(int notes);
void drawCasinoBackdrop(Sprite picture, double frame = 0);
bool blinksNow();  // whoever stands behind the table or the counter
void drawCasinoHeader();
