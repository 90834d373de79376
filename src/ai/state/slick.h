#pragma once
// The slick boxer, and the balanced one while he boxes.

#include "ai/knowledge/tally.h"
#include "ai/state/core.h"
#include "engine/short_list.h"

// Why he opens up.
enum class TurnUp { none, needsKnockout, youBleed, behindOnCards, behindLate, decidingRound };

// What he does about a man who just stands there, rung by rung.
enum class IdleRung { watching, walkUp, beat, probeJab, breather, bigCombo, feintedCombo, oneTwo };

// How he gets his breath between combinations. The footwork knows `steppedOut`; no rule orders it.
enum class DropWait { off, guardUp, steppedOut };

enum class SlickType { undecided, pointFighter, cocky };

struct PugSlick {
    SlickType skType = SlickType::undecided;  // ask PugilistSlickCocky
    int skRWRound = -1;                       // in this round
    bool skRW = false;                        // he is far enough ahead to count it won
    double skPace = 0.3;                      // 0 to 1
    TurnUp skTUWhy = TurnUp::none;
    int bloodStage = 0;     // of your bleeding: 1 he stalks, 2 steps in, 3 and 4 goes for the drop
    bool skBreath = false;  // he takes a breather
    bool skFired = false;   // a burst has just begun
    bool skOut = false;     // he steps out after it
    int skOutUntil = 0, skOutSide = 1;  // until then, to this side
    int skCool = 0;                     // no burst before then
    int bsOutUntil = 0;                 // stalking your blood, he stays out until then
    int skLineUntil = -1;               // he tries to get on your line for a burst
    bool skResetDue = false;            // he wants the centre back
    DropWait dwMode = DropWait::off;    // between his combinations,
    int dwMin = 0, dwMax = 0;           // which ends between these clock values
};

struct PugSlickReads {
    PugilistRhythm jbBeat;                 // frames from jab to jab
    int jbLast = longAgo;                  // when he saw your last
    ShortList<bool, 12> jbRecent;          // of your last punches: was it a jab?
    int jbUntil = 0;                       // his guard waits for the next one
    bool jbLow = false, jbCaught = false;  // it waits low; the jab came
    double jbLearn = 0;                    // 0 to 4: how often he has waited in vain
    int jbRolledFor = -1;                  // the `jbLast` after which he has thought of it
    bool jbLinedUp = false;                // you were on his line a frame ago,
    bool jbLineRolled = false;             // and he has thought of your jab since you got there

    // His jab as you step in.
    int sjNext = 0;                   // none before then
    int sjAt = longAgo, sjTake0 = 0;  // the last one, and `pfTakeTot` then
    bool sjJudged = true;
    double sjLearn = 0;  // 0 to 4: how often it got him hit

    // Your combinations, and the gaps they tear in his guard.
    int opAtkID = -1, opAtkLast = longAgo;      // your last punch, and when it was last under way
    int opPos = 0;                              // its place in the run, from 1
    int openRound = -1, openCount = 0;          // gaps in that round
    int comboOpenUntil = 0, openCoolUntil = 0;  // this one closes then; no other before then
    int skLastSeen = longAgo;                   // when he last noticed a punch
};

struct PugIdleLadder {
    IdleRung skLad = IdleRung::watching;
    bool skStand = false;                   // he holds his place in range
    int skStandGoUntil = -1;                // he may let his hands go
    int skLadStill = 0, skLadNeed = 150;    // frames you have stood still; so many start it
    int ladKnock = 0;                       // until then it is he who moves you
    bool skLadGuard = false;                // you stood behind your guard when it started
    int skLadUntil = 0;                     // the end of this rung
    int skLadFeints = 0, skLadFeintAt = 0;  // test feints left, and when the next one goes
    int skLadJabs = 0;                      // probing jabs since it started
    int skBaitSeen = 0;  // how often in the bout you stood still to draw him onto a counter

    // The punches of a rung.
    bool skLadThrew = false;    // they have begun,
    int skLadThrowAt = 0;       // then,
    bool skLadLow = false;      // to the body
    bool skLadBlocked = false;  // the last ones met your guard,
    bool skLadOther = false;    // so these open at the other level
};

struct PugExchange {
    bool exOn = false;                    // he trades with you
    bool exFired = false;                 // a combination of it has just begun
    bool exPhase = false;                 // he steps out between its combinations
    int exUntil = 0;                      // until then
    bool exGo = false;                    // only while its combination starts
    bool skDrawOn = false;                // he gives ground to draw you on,
    double skDrawDist = 0;                // to this distance
    int skDrawUntil = 0, skDrawNext = 0;  // until then; not again before then
    // He shuffles in and out at the edge of your reach; now in.
    bool skShuf = false, skShufIn = false;
    int skShufHold = 0;  // timer: he stays at this spot
    int skResetEx = 0;   // the last exchange after which he thought of taking the centre
};
