/*
 * Settles the one bet that `economy` holds. settleBet compares the bout with the bet, goes on to
 * BetPayout or betIsLost, and wipes the bet last, because the payout still reads its amounts.
 * BetVoid hands the stake back and wipes the bet itself.
 */
#include "career/world/bets.h"

#include "career/mail_gate.h"
#include "career/results_gate.h"
#include "data/career/economy.h"
#include "data/career/mob.h"
#include "engine/num.h"
#include "engine/random.h"

static void casinoWrites(int msgid) {
    if (mailIsWanted(MailFilter::casino)) emailAdd(senderName(Sender::casino), msgid, true);
}

static void clearBet() {
    economy.betOn = economy.betOnSelf = false;
    economy.betReturn = economy.initialBet = 0;
    economy.boxerBetOn.clear();
    economy.winlose = economy.terms = 0;
}

// The casino is the mob's: when that is cross, it keeps one win in four.
void BetPayout(bool stiffed) {
    constexpr const char* excuses[] = {
        "EMAIL_Paulie_BetStiffedRobbery",       "EMAIL_Paulie_BetStiffedBankTransfer",
        "EMAIL_Paulie_BetStiffedNeverReceived", "EMAIL_Paulie_BetStiffedSafeRobbed",
        "EMAIL_Paulie_BetStiffedDetectives",    "EMAIL_Paulie_BetStiffedPoltergeist",
    };
    ++economy.betsWon;
    // A win that is kept back still counts in betsWon, but it returns before cash and
    // casinoTurnaround move, so the stake is gone too.
    if (MobActive() && (stiffed || (num::lt(mob.mobStats.friendliness, 0) && chance.upTo(3) == 0)))
        return emailAddKey(senderName(Sender::paulie), chance.oneOf(excuses));
    casinoWrites(Mail::betWin);
    // betReturn is the profit without the stake: a stake of 100 with a return of 150 adds 250 to
    // the cash.
    economy.cash += economy.betReturn + economy.initialBet;
    economy.casinoTurnaround += economy.betReturn;
}

void betIsLost() { casinoWrites(Mail::betLose); }

void settleBet(BoutResult playersResult, Terms terms) {
    if (!economy.betOn) return;
    const bool betOnWinning = economy.winlose == 0;
    // Betting on the other man to lose is betting on the player: betOnSelf false and winlose 1
    // give false == false, a win.
    const BoutResult foretold =
        economy.betOnSelf == betOnWinning ? BoutResult::win : BoutResult::loss;
    if (playersResult == foretold && int(terms) == economy.terms)
        BetPayout();
    else
        betIsLost();
    clearBet();
}

void BetVoid() {
    economy.cash += economy.initialBet;
    casinoWrites(Mail::betVoid);
    clearBet();
}
