// What a decided bout does to the player's place, his belts and his level. Both ladders follow the
// same rules; only Vadaze, who has no place, moves nobody.

#include <span>
#include <utility>

#include "career/results_gate.h"
#include "career/world/bets.h"
#include "career/world/ladder/ladders.h"
#include "career/world/ladder/rankings.h"
#include "career/world/ladder/rivals.h"
#include "data/career/booking.h"
#include "data/career/progress.h"
#include "data/career/record.h"

using Belts = std::span<const int>;

static int opponentsPlace() { return people.fighterOpponent->ranking; }

// ---- A win ----

// Over a better man he takes that man's place. Over a lesser one he gains one, but the first two
// places aren't to be had that way.
static void climb(Ladder& ladder) {
    const int player = playersPlace(ladder);
    if (opponentsPlace() < player)
        RankPlayerSwap(ladder, opponentsPlace());
    else if (player >= 3)
        RankPlayerSwap(ladder, player - 1);
}

static void takeBelts(Ladder& ladder, Belts belts) {
    Fighter& loser = *ladder[opponentsPlace()];
    for (const int belt : belts) {
        if (std::exchange(loser.belt[belt], noBelt) != noBelt) record.champion[belt] = true;
    }
}

static void TitleDefenseWon(Belts belts) {
    for (const int belt : belts) record.titleDefenses[belt] += record.champion[belt];
    if (PlayerHoldsBelt(belts)) ++record.careerDefenses;
}

static void win(Ladder& ladder, Belts belts) {
    switch (booking.nextGame) {
        case BoutKind::titleShot:
            takeBelts(ladder, belts);
            RankPlayerSwap(ladder, opponentsPlace());
            break;
        case BoutKind::titleDefence:
            TitleDefenseWon(belts);
            takeBelts(ladder, belts);
            climb(ladder);
            break;
        default: climb(ladder);
    }
}

void WinStatusPro(Terms terms) {
    settleBet(BoutResult::win, terms);
    if (!opponentIsVadaze()) win(people.proFighter, proBelts);
    ++progress.level;
}

void WinStatusBareknuckle(Terms terms) {
    settleBet(BoutResult::win, terms);
    win(people.bkFighter, bareKnuckleBelts);
    ++progress.level;
}

// ---- A loss ----

static void giveUpBelts(Ladder& ladder, Belts belts) {
    Fighter& winner = *ladder[opponentsPlace()];
    for (const int belt : belts) {
        if (std::exchange(record.champion[belt], false)) winner.belt[belt] = belt;
        record.titleDefenses[belt] = 0;
    }
}

static void lose(Ladder& ladder, Belts belts) {
    const int player = playersPlace(ladder);
    const bool toLesserMan = opponentsPlace() > player;
    switch (booking.nextGame) {
        case BoutKind::titleShot:
            if (player < lastPlace) RankPlayerSwap(ladder, player + 1);
            break;
        case BoutKind::titleDefence:
            giveUpBelts(ladder, belts);
            if (toLesserMan) RankChallengerTakesPlace(ladder, opponentsPlace());
            break;
        default:
            if (toLesserMan) RankPlayerSwap(ladder, opponentsPlace());
    }
}

void LoseStatusPro(Terms terms) {
    settleBet(BoutResult::loss, terms);
    if (!opponentIsVadaze()) lose(people.proFighter, proBelts);
}

void LoseStatusBareknuckle(Terms terms) {
    settleBet(BoutResult::loss, terms);
    lose(people.bkFighter, bareKnuckleBelts);
}

void DrawStatus(Terms terms) { settleBet(BoutResult::draw, terms); }
