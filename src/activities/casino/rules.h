#pragma once
// The house's rules: what a hand of cards counts, what the reels pay, and how high a stake may go.

#include <array>
#include <vector>

// ---- Stakes ----

struct StakeLimits {
    double least, most;    // the least is also the smallest step
    double medium, large;  // the steps of a button that is held for long
};
inline constexpr StakeLimits blackjackStakes{10, 1000, 50, 100}, slotStakes{100, 1000, 200, 500},
    boutStakes{100, 50000, 1000, 5000};

double highestStake(const StakeLimits& limits, double cash);
// After one frame of raising (1) or lowering (-1). A stake above the cash stays until it is
// lowered.
double steppedStake(const StakeLimits& limits, double stake, int direction, int heldFrames,
                    double cash);

// ---- Blackjack ----

// A card is 0 to 51: suit after suit, each from the ace to the king.
using Cards = std::vector<int>;
inline constexpr int playingCardsMax = 52, bestHand = 21;

Cards shuffledDeck();
void drawCardFrom(Cards& deck, Cards& hand);
int GetHandValue(const Cards& hand);
bool isBust(const Cards& hand);
bool dealerDraws(const Cards& hand);

enum class HandResult { loss = -1, push, win };  // in stakes, for the player
HandResult resultOf(const Cards& player, const Cards& dealer);

// ---- The slot machine ----

inline constexpr int symbolCount = 12;
using Reels = std::array<int, 3>;

// Symbols with the same multiplier count as the same.
double slotPayout(const Reels& reels, double stake);

// ---- Bets on a bout ----

inline constexpr double termsMultiplier[] = {2, 5, 10};  // decision, knockout, stoppage
