#pragma once
// The game's start and end, the same for players and for the play driver.

struct StartUp {
    int windowWidth = 1600, windowHeight = 900;
    bool drawing = true;     // false: no window and no pictures, for quick simulations
    bool simulated = false;  // no pads, loudspeakers or real time: a run repeats exactly
    bool empty = false;      // no instance lives yet, for tests of single ones
};

void startGame(const StartUp& how = {});
void endGame();
