#include "engine/devices.h"

#include <SDL.h>

bool devices::quitAsked = false;

void devices::pump() {
    for (SDL_Event event; SDL_PollEvent(&event);) {
        if (event.type == SDL_QUIT) quitAsked = true;
    }
}

std::vector<devices::PadChange> devices::padChanges() { return {}; }
void devices::readVerbs() {}
