#pragma once
// The balanced boxer.

#include "ai/short_list.h"
#include "ai/state/core.h"

enum class BalMode { boxing, pressing };

// What you are beating him with.
enum class BeatenBy { jab, stepOneTwo, bodyStraight, countering, followUp, insideWork };
using PerBeating = PerKind<BeatenBy, 6>;

struct PugBalanced {
    BalMode balMode = BalMode::boxing;
    int balSwitchClock = longAgo;  // since when,
    int balSwitchNeed = -1;        // and for how many frames at least; -1: not drawn yet
    double cnDial = 0.15;          // 0 box to 1 press
    double cnRead = 0;             // 0 to 1: the share of your punches that he reads
    double cnNet = 0;              // landed less taken, fading
    // Health and landed counts a frame ago.
    double cnOppHP = 0, cnOwnHP = 0, cnOppL = 0, cnOwnL = 0;
    // He takes a breather; saves himself for the late rounds.
    bool cnBreath = false, cnPacing = false;
    int cnRopeOutUntil = 0;   // he gets off the ropes before he presses again
    PerBeating cnAdapt = {};  // 0 to 1: how far he has adapted to each
    double cnCtrLearn = 0;    // -1 to 1: how his counters go
    int cnTieUp = 0;          // caught clean, he ties you up until then
    bool cnSitting = false;   // only while a combination starts that he sits down on
    int cnOhRound = 0;        // overhands in this round
    int cnDropID = -1;        // for this punch of yours he has rolled
    bool cnDropYes = true;    // whether he drops his combination
};
