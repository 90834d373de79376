/*
 * Opens and closes the casino's games and holds the stake handling, payment and scenery they
 * share. A game is created at the hub's depth and ends through leave, which hands back to the hub,
 * saves and destroys the game. Stake changes run through stepStake, which turns the Select key
 * into a count of held frames and lets steppedStake work out the new amount.
 */
#include "activities/casino/casino_game.h"

#include <cmath>

#include "activities/casino/betting.h"
#include "activities/casino/blackjack.h"
#include "activities/casino/slot_machine.h"
#include "activities/casino_gate.h"
#include "career/hub/header.h"
#include "career/hub/hub.h"
#include "career/screens/cash_particle.h"
#include "data/career/economy.h"
#include "data/sounds/interface.h"
#include "engine/clock.h"
#include "engine/fields.h"
#include "engine/random.h"
#include "engine/world.h"
#include "shell/save_slots.h"
#include "shell/session.h"
#include "shell/sfx.h"
#include "text/kit.h"
#include "text/letters.h"
#include "text/terms.h"

void openCasinoGame(oCareer& hub, CasinoGame game) {
    switch (game) {
        case CasinoGame::blackjack: create<oBlackjack>(0, 0, hub.depth); break;
        case CasinoGame::slots: create<oSlotmachine>(0, 0, hub.depth); break;
        case CasinoGame::betting: create<oBetting>(0, 0, hub.depth); break;
    }
}

// Does nothing when no blackjack table exists; otherwise getUp settles the open hand first.
void leaveCardTable() {
    if (const Ref<oBlackjack> table = first<oBlackjack>()) table->getUp();
}

// What he has won or lost is saved at once: whoever closed the game at the gym or in the ring later
// on would lose a jackpot, or have his stakes back.
void pCasinoGame::leave() {
    // Cash must be settled before this point, or the save below would miss it.
    for (oCareer& hub : all<oCareer>()) returnFromCasino(hub);
    saveGame(session.loadIndex);
    destroy();
}

bool pStakedGame::stepStake(int direction) {
    const bool holdsOn = keySelectHeld && betHoldFrames >= 0;
    // A press starts the count at 0 and holding adds one per frame; anything else gives -1. A hold
    // that began on a row without a direction therefore never starts stepping.
    betHoldFrames = direction == 0 ? -1 : keySelect ? 0 : holdsOn ? betHoldFrames + 1 : -1;
    if (betHoldFrames < 0) return false;

    const double before = betAmount;
    betAmount = steppedStake(limits, betAmount, direction, betHoldFrames, economy.cash);
    if (betAmount != before) return true;
    // Sounds on a fresh press that the cash stops, not at the table's limit and not on every frame
    // of a hold.
    if (keySelect && direction > 0 && betAmount < limits.most) playUi(aWrong2);
    return false;
}

bool pStakedGame::canAffordStake() const { return betAmount <= economy.cash; }

int pStakedGame::stakeColour() const { return canAffordStake() ? pal::lemon : pal::scarlet; }

void pStakedGame::drawStake(const Rect& place, int colour) const {
    drawFitted(place, Align::centre, Font::caps, colour,
               LocF("UI_Casino_CurrentBet", LocThousands(betAmount)));
}

void pStakedGame::fields(Fields& f) {
    f("betAmount", betAmount).in(limits.least, limits.most);
    f("betIndex", betIndex).index(3);
    f("betHoldFrames", betHoldFrames);
}

void collectWinnings(double amount) {
    // Pass what is to be added to the cash: blackjack gives the bare stake, the slots a prize that
    // includes the stake already paid.
    economy.cash += amount;
    economy.casinoTurnaround += amount;
}

void rainNotes(int notes) {
    for (int i = 0; i < notes; ++i) create_cash(fancy.upTo(800), -24, 1);
}

void drawCasinoBackdrop(Sprite picture, double frame) {
    draw::sprite(picture, frame, 0, 0, {.xscale = 2, .yscale = 2});
}

// True for the first 0.14 seconds of every 3.5; it needs no state of its own.
bool blinksNow() { return std::fmod(gameClock.microseconds() * 0.000001, 3.5) < 0.14; }

void drawCasinoHeader() {
    Draw_Years_Weeks();
    Draw_Just_Cash();
}
