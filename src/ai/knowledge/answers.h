#pragma once
// How all that he has learned tilts this frame's choices. ai/knowledge/habits.h works it out.

#include "ai/plans/combo.h"

struct Answers {
    // Factors on how much he likes each thing.
    double combo = 1, dashIn = 1, feint = 1, probe = 1, jab = 1, wait = 1;
    double circle = 1, checkHook = 1, foot = 1, shell = 1, angle = 1, clinch = 1;

    double minRange = 0;  // px: the least distance he keeps
    double rangeAdd = 0;  // px more, or less
    int ropesSide = 0;    // where you get off the ropes: -1 up, 1 down
    Level guardLevel = Level::none;

    bool rest = false;         // he takes this round off
    bool readable = false;     // frustrated, he repeats himself
    bool confident = false;    // clearly winning
    bool disciplined = false;  // clearly losing
    bool ownCut = false;
    bool busy = false;    // your exchanges come in a fast, settled rhythm
    bool masher = false;  // you throw long bunches
    bool reset = false;   // he wants his breath back
    bool finish = false;  // you are ready to go
};
