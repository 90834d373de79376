#pragma once
// The slick boxer, and the balanced one while he boxes.

#include "ai/knowledge/tally.h"
#include "ai/short_list.h"
#include "ai/state/core.h"

// Why he opens up.
enum class TurnUp { none, needsKnockout, youBleed, behindOnCards, behindLate, decidingRound };

// What he does about a man who just stands there, rung by rung.
enum class IdleRung { watching, walkUp, beat, probeJab, breather, bigCombo, feintedCombo, oneTwo };

enum class DropWait { off, guardUp, steppedOut };

struct PugSlick {
    double skPace = 0.3;  // 0 to 1
    TurnUp skTUWhy = TurnUp::none;
    int bloodStage = 0;     // of your bleeding: 1 he stalks, 2 steps in, 3 and 4 goes for the drop
    bool skBreath = false;  // he takes a breather
    bool skFired = false;   // a burst has just begun
    bool skOut = false;     // he steps out after it
    int skLineUntil = -1;   // he tries to get on your line for one
    bool skResetDue = false;          // he wants the centre back
    DropWait dwMode = DropWait::off;  // between his combinations,
    int dwMin = 0, dwMax = 0;         // which ends between these clock values
};

struct PugSlickReads {
    PugilistRhythm jbBeat;  // frames from jab to jab
    int jbLast = longAgo;
    ShortList<bool, 12> jbRecent;  // of your last punches: was it a jab?
    int jbUntil = 0;               // his guard waits for the next one
    int comboOpenUntil = 0;        // your combination has opened him up
};

struct PugIdleLadder {
    IdleRung skLad = IdleRung::watching;
    bool skStand = false;     // he holds his place in range
    int skStandGoUntil = -1;  // he may let his hands go
};

struct PugExchange {
    bool exOn = false, exFired = false;
    bool exPhase = false;   // he steps out between its combinations
    bool exGo = false;      // only while its combination starts
    bool skDrawOn = false;  // he gives ground to draw you on,
    double skDrawDist = 0;  // to this distance
    // He shuffles in and out at the edge of your reach; now in.
    bool skShuf = false, skShufIn = false;
};
