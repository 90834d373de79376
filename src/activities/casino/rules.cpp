/*
 * Pure arithmetic on stakes, cards and reels, plus the shuffle; the games keep the state and move
 * the money.
 */
#include "activities/casino/rules.h"

#include <algorithm>
#include <cmath>
#include <numeric>

#include "career/computer/gambling.h"
#include "engine/random.h"

double highestStake(const StakeLimits& limits, double cash) {
    // Rounds down to whole steps: 1234 with a least of 100 gives 1200, then the limit applies.
    // Cash below the least gives 0.
    return std::min(limits.most, std::floor(cash / limits.least) * limits.least);
}

double steppedStake(const StakeLimits& limits, double stake, int direction, int heldFrames,
                    double cash) {
    const double wanted =
        BetHoldStep(stake, direction, heldFrames, limits.least, limits.medium, limits.large);
    // The stake itself is part of the upper bound, so 500 with 230 in cash can go down but not up.
    // It also keeps the bound from falling below the least.
    return std::clamp(wanted, limits.least, std::max(stake, highestStake(limits, cash)));
}

Cards shuffledDeck() {
    Cards deck(playingCardsMax);
    std::iota(deck.begin(), deck.end(), 0);
    for (int last = playingCardsMax - 1; last > 0; --last)
        std::swap(deck[last], deck[chance.upTo(last)]);
    return deck;
}

void drawCardFrom(Cards& deck, Cards& hand) {
    // The back of the deck is its top; the deck mustn't be empty.
    hand.push_back(deck.back());
    deck.pop_back();
}

int GetHandValue(const Cards& hand) {
    constexpr int ranks = 13, ace = 0;
    int total = 0;
    bool holdsAce = false;
    for (const int card : hand) {
        total += std::min(card % ranks + 1, 10);
        holdsAce |= card % ranks == ace;
    }
    // Two aces can never both count eleven.
    return holdsAce && total + 10 <= bestHand ? total + 10 : total;
}

bool isBust(const Cards& hand) { return GetHandValue(hand) > bestHand; }

bool dealerDraws(const Cards& hand) { return GetHandValue(hand) < 17; }

HandResult resultOf(const Cards& player, const Cards& dealer) {
    // Tested first: a bust player loses whatever the dealer holds.
    if (isBust(player)) return HandResult::loss;
    const int lead = GetHandValue(player) - GetHandValue(dealer);
    if (isBust(dealer) || lead > 0) return HandResult::win;
    return lead < 0 ? HandResult::loss : HandResult::push;
}

double slotPayout(const Reels& reels, double stake) {
    constexpr double frameMulti[symbolCount] = {77, 30, 1.5, 30, 10, 3, 1.5, 10, 3, 1.5, 100, 3};
    const double multiplier = frameMulti[reels[0]];
    const bool wins = frameMulti[reels[1]] == multiplier && frameMulti[reels[2]] == multiplier;
    return wins ? stake * 2 * multiplier : 0;
}
