#pragma once
// A knockdown is shown again while the referee counts: the last three seconds before the landing,
// at half speed. Meanwhile the live picture stands in a corner. This one is made of pictures: a
// small copy of each frame.

#include "shell/session.h"

constexpr int ReplayFrameCount = 3 * second;

struct ReplayState {
    int head = 0, count = 0;  // the place of the next copy; how many there are
    bool requested = false;
    bool playing = false;
    int start = 0, length = 0;  // the first copy that is shown; how many are
    double playhead = 0;
    double inset = 0;      // how far the live picture is in its corner, 0 to 1
    bool closing = false;  // it comes back

    void fields(Fields& f);
};
extern ReplayState replayState;
