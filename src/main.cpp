#include "engine/devices.h"
#include "engine/frame.h"
#include "shell/start.h"

int main() {
    startGame();
    while (!devices::quitAsked) tick();
    endGame();
}
