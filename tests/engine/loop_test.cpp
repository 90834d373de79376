// The main loop before screens of all kinds.

#include "engine/loop.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <vector>

// For each picture that the screen showed in ten seconds: how many frames ran before it.
static std::vector<int> shownBy(double hertz) {
    Pace pace;
    std::vector<int> pictures;
    double time = 0, last = 0;
    while (time < 10000) {
        const int frames = pace.due(time - last);
        last = time;
        if (frames == 0) {
            time += int(pace.untilNext());
            continue;
        }
        pictures.push_back(frames);
        // The game waits for the screen's next picture, and wakes up a little late.
        const double length = 1000 / hertz;
        time = (int((time + 2) / length) + 1) * length + double(pictures.size() % 7) / 5;
    }
    return pictures;
}

TEST(Pace, ShowsEachFrameOnceOnScreensOf60Hz) {
    for (const double hertz : {59.94, 60.0, 60.1}) {
        const std::vector<int> pictures = shownBy(hertz);
        EXPECT_NEAR(double(pictures.size()), hertz * 10, 2);
        EXPECT_EQ(std::count(pictures.begin() + 1, pictures.end(), 1), long(pictures.size()) - 1)
            << hertz;
    }
}

TEST(Pace, KeepsTheGamesSpeedOnAllOthers) {
    for (const double hertz : {30.0, 50.0, 75.0, 120.0, 144.0, 240.0}) {
        int frames = 0;
        for (const int count : shownBy(hertz)) frames += count;
        EXPECT_NEAR(frames, 600, 8) << hertz;
    }
}

TEST(Pace, ForgetsALongHoldUp) {
    Pace pace;
    pace.due(1000 / 60.0);
    EXPECT_EQ(pace.due(5000), 4);
    EXPECT_LE(pace.due(1000 / 60.0), 2);
    EXPECT_EQ(pace.due(1000 / 60.0), 1);
}
