#include "fight/difficulty.h"

#include "shell/settings.h"

int PlayerParryWindow() {
    constexpr int frames[] = {46, 19, 9};
    return frames[int(settings.difficulty)];
}

double PlayerPunchStaminaMult() {
    constexpr double share[] = {0.5, 0.8, 1};
    return share[int(settings.difficulty)];
}
