#pragma once
// What the dark web asks of the casino.

class oCareer;

enum class CasinoGame { blackjack, slots, betting };

// The hub shows that game's waiting state already. The game ends with returnFromCasino().
void openCasinoGame(oCareer& hub, CasinoGame game);

// He gets up from the card table, if he sits there, and settles the hand that is being played.
void leaveCardTable();
