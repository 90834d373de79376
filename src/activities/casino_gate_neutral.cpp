// While the casino is closed.

#include "activities/casino_gate.h"

#include "career/computer/gambling.h"

void openCasinoGame(oCareer& hub, CasinoGame) { returnFromCasino(hub); }
