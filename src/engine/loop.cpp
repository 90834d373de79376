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

// Frames shown in the last second.
static void measureFrameRate(double now) {
    static double since = now;
    static int shown = 0;
    ++shown;
    if (now - since < 1000) return;
    gameClock.frameRate = shown * 1000 / (now - since);
    since = now;
    shown = 0;
}

void runGame() {
    const auto milliseconds = [] {
        return double(SDL_GetPerformanceCounter()) * 1000 / double(SDL_GetPerformanceFrequency());
    };
    Pace pace;
    for (double last = milliseconds(); !devices::quitAsked;) {
        const bool visible = screen::isVisible();
        sound::hold(!visible);
        if (!visible) {
            devices::pump();
            SDL_Delay(50);
            last = milliseconds();
            continue;
        }
        const double now = milliseconds();
        const int frames = pace.due(now - last);
        last = now;
        for (int i = 0; i < frames; ++i) tick();
        sound::update();
        if (frames == 0) {  // the screen is faster, or doesn't make us wait
            SDL_Delay(Uint32(std::max(pace.untilNext(), 1.0)));
            continue;
        }
        devices::present();  // only the last of them is seen
        measureFrameRate(now);
    }
}
