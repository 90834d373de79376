/*
 * Starts the game, runs its loop and then ends it.
 */
#include "engine/loop.h"
#include "shell/start.h"

int main() {
    startGame();
    runGame();
    endGame();
}
