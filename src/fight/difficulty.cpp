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

double CPUParryChance() {
    constexpr double chance[] = {0.1, 0.5, 0.6};
    return chance[int(settings.difficulty)];
}

double CPUEvadeChance() {
    constexpr double chance[] = {0.4, 0.85, 1};
    return chance[int(settings.difficulty)];
}
