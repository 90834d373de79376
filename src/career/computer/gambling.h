#pragma once
// The dark web's way into the casino, whose games are behind activities/casino_gate.h.

class Fields;
class oCareer;

struct GamblingMenu {
    static constexpr int gamblingButtonTimerInit = 10;

    int gamblingIndex = 0;
    int gamblingButtonTimer = gamblingButtonTimerInit;  // frames until Back counts

    void fields(Fields& f);
};

void updateGambling(oCareer& hub);
void drawGambling(oCareer& hub);

// While a game has the screen, the hub only plays its music.
void updateCasinoWait(oCareer& hub);
// The game is over: the dark web's music, and its menu.
void returnFromCasino(oCareer& hub);

// A stake after one frame with a direction held: the longer, the larger its steps.
double BetHoldStep(double value, int direction, int heldFrames, double small, double medium,
                   double large);
