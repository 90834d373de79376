#pragma once
// The bet that rides on the next bout. Its stake has left the player's cash already.

#include "data/bout.h"

enum class Terms;

// It wins when it has named both the result and how it came about; a draw loses every bet.
void settleBet(BoutResult playersResult, Terms terms);
void BetPayout(bool stiffed = false);  // `stiffed`: the mob keeps it, whatever its mood
void betIsLost();
void BetVoid();  // the bout is off: the stake comes back
