#pragma once
// The combination under way, counters, and openings.

#include <array>
#include <optional>

#include "ai/plans/catalogue.h"
#include "ai/state/core.h"

struct PugCombo {
    std::optional<Combo> combo;
    int comboStep = 0;                       // the next one; it stays after the end
    int comboPause = 0;                      // timer: the hold before it,
    bool comboPaused = false;                // which has begun
    bool comboMove = false;                  // the last step was a move
    bool afterCombo = false;                 // it has just ended
    bool comboThen = false;                  // a check hook: a side step follows
    ComboExit comboExit = ComboExit::leave;  // what he does after this combination
    ComboExit nextExit = ComboExit::none;    // and after the next one that he starts
    std::optional<Combo> lastCombo;
    bool lastWasJab = false;
    int lastAttackClock = -100;
    // When each row of the library was last thrown.
    std::array<std::optional<int>, libraryRows> cool;
    int lastEntry = -1;  // and which one last

    // Said before a start, about the next combination.
    bool levelMixNext = false, solidNext = false;  // it may mix levels; it keeps its beat
    bool pfBreakNext = false, pfBreak = false;     // it is to break your guard; this one is
    bool pfRangeNext = false, pfRangeOn = false;   // it is a bully's from range; this one is

    // Chaining.
    bool comboTight = false, chainWaiting = false;  // without gaps; he is in a gap
    int tightRound = -1;                            // he was caught in a gap in this round
    int cnTightFrom = 99;  // from this step on a balanced boxer leaves none
    int chainRollID = -1, chainAt = 0;
    bool kneelStep = false;      // he steps in to reach a man who is low,
    int kneelF = 0, lineUp = 0;  // for so many frames; frames spent getting on line
    bool foOpen = false;         // an opening while he still feels you out

    // Feints.
    bool feint = false;  // this punch is one
    int feintBlock = 0;  // timer: the guard after it
    bool feintBlockLow = false;
    int oldFeintID = -1;  // the roll of a boxer without a plan
    bool oldFeint = false;

    // When you are in trouble.
    bool rkBreath = false;  // you are rocked, but he needs his breath
    bool blBroken = false;  // in a bully's last stand: your guard is gone
    bool blYMove = false;   // in it, he is moving to your line
    int oppBleedFrom = -1;  // since when a computer boxer bleeds

    // Working to win the round.
    bool wrOn = false;
    int wrRound = -1, wrHoldUntil = 0;
};

struct PugCounter {
    CounterHow counterHow = CounterHow::slip;
    bool counterArmed = false;                 // it comes out of this slip or side step
    int counterTimer = 0;                      // or out of a pull
    int ohNext = -1;                           // an overhand is due until then;
    CounterHow ohFallback = CounterHow::slip;  // failing that, this counter
    int catchID = -1;                          // the punch he is catching
    bool catchLow = false;
};

struct PugOpenings {
    bool opening = false;  // his walk from the bell to the centre
    int openTimer = 0;
    int punishTimer = 0, whiffPunishedID = -1;
    bool punishGo = false;                   // only while a punishing combination starts
    int idleAttackCool = 0, probeTimer = 0;  // timers
    int skProbeAt = 0;                       // the last probe; 0: none to learn from
    double skProbeLearn = 0;                 // what probing has brought, -0.8 to 1.5

    // Return fire.
    bool rfArmed = false;            // a run of your punches is waiting for its answer
    bool rfWasAtk = false;           // you were punching a frame ago
    bool rfGo = false;               // only while it starts
    int rfSeenID = -1, rfCount = 0;  // the last punch of the run, and how many it has
    int rfEndAt = longAgo;           // when your last punch ended
    int rfLine = 0;                  // frames spent getting on line for the answer
    int rfRound = -1;                // the round of the run

    // The spot that your guard leaves open.
    bool osArmed = false;   // if your guard follows him, he switches level
    bool osAimLow = false;  // he went to the body
    int osNext = 0;         // no new look before this clock value
    int osUntil = 0;        // until then his combination counts as one at the spot
    int osArmUntil = 0;     // until then he watches for your guard to follow
};

struct PugBlood {
    int pfBloodRound = -1;      // in which your blood first showed
    bool pfBloodWiped = false;  // that first blood is over
    bool bWipeSeen = false;     // a bully waits for your wipe to end,
    int bWipeGapUntil = 0;      // and then a little longer
    int wipeSeen = -1;          // from then on he may punish your wipe
    bool wipeDone = false;

    // His own wipe.
    std::optional<int> wipeLead;  // frames before it that he steps out; none: not drawn yet
    int wipeWaitStart = -1;       // since when he has waited for room,
    int wipeWaitMax = 0;          // and for how many frames at most
};

struct PugClinch {
    int clinchCooldown = 0;                                                 // timer
    int clinchHoldStart = -1, clinchPunchClock = 0, clinchPunchesLeft = 0;  // holding
    // Shoves he will still resist, and when the next one shakes him.
    int clResistLeft = 0, clPushNext = 0;
    int clLongUntil = -1, clLongRound = -10;  // a long hold
    bool clWork = false;                      // he felt like a long hold this time
    // Held: when he acts, and struggles before he is free.
    int clinchHeldAt = -1, clSelfResist = 0;
    bool clinchHeldRest = false;  // he is glad of the rest
};
