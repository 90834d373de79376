#pragma once
// Who made the game, to the song of those who retire. The roll shows over the options, and after a
// career has ended.

#include "engine/sound.h"

class Fields;

struct CreditsRoll {
    bool displayCredits = false;
    bool creditsReturnToMain = false;  // after a retirement
    double creditsScroll = 0, creditsScrollMax = 0;
    Voice creditsSongInst;

    void fields(Fields& f);
};
