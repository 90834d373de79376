#include "engine/loop.h"

#include <SDL.h>

#include <algorithm>
#include <cmath>

#include "engine/clock.h"
#include "engine/devices.h"
#include "engine/frame.h"
#include "engine/screen.h"
#include "engine/sound.h"

int Pace::due(double milliseconds) {
    owed += milliseconds / Clock::sixtieth;
    const int frames = int(std::clamp(std::floor(owed + 0.5), 0.0, 4.0));
    owed = std::min(owed - frames, 0.5);
    if (frames > 0) owed *= 0.98;  // the small error of a screen's clock fades before it adds up
    return frames;
}

double Pace::untilNext() const { return (1 - owed) * Clock::sixtieth; }

static double now() {
    return double(SDL_GetPerformanceCounter()) * 1000 / double(SDL_GetPerformanceFrequency());
}

// Nobody sees the window: the game stands still, and measures nothing.
static void waitUnseen() {
    sound::hold(true);
    while (!screen::isVisible() && !devices::quitAsked) {
        devices::pump();
        SDL_Delay(50);
    }
    sound::hold(false);
}

void runGame() {
    Pace pace;
    double last = now();
    double second = last;  // when the last measured one began
    int shown = 0;
    while (!devices::quitAsked) {
        if (!screen::isVisible()) {
            waitUnseen();
            last = second = now();
            shown = 0;
        }
        const double time = now();
        const int frames = pace.due(time - last);
        last = time;
        if (frames == 0) {  // the screen is faster, or doesn't make us wait
            SDL_Delay(Uint32(std::max(pace.untilNext(), 1.0)));
            continue;
        }
        for (int i = 0; i < frames; ++i) tick();
        devices::present();  // only the last of them is seen

        ++shown;
        if (time - second >= 1000) {
            gameClock.frameRate = shown * 1000 / (time - second);
            second = time;
            shown = 0;
        }
    }
}
