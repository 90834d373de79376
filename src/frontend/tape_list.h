#pragma once
// The main menu's library of fight tapes.

#include "engine/sound.h"

class Fields;

struct TapeScreen {
    int tapesIndex = 0, tapesTop = 0, tapesHoldTimer = 0;
    Voice tapesReelLoop;  // the machine that runs in this room

    void fields(Fields& f);
};
