/*
 * Starts the game, runs its loop and, once that returns, ends it.
 */
#include "app/start.h"
#include "engine/loop.h"

int main() {
    startGame();
    runGame();
    endGame();
}
