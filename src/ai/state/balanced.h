#pragma once
// The balanced boxer.

#include "ai/state/core.h"
#include "engine/short_list.h"

enum class BalMode { boxing, pressing };

// What you are beating him with.
enum class BeatenBy { jab, stepOneTwo, bodyStraight, countering, followUp, insideWork };
using PerBeating = PerKind<BeatenBy, 6>;

// Whether he boxes or presses.
struct PugBalanced {
    BalMode balMode = BalMode::boxing;
    int balSwitchClock = longAgo;     // since when,
    int balSwitchNeed = -1;           // and for how many frames at least; -1: not drawn yet
    double cnDial = 0.15;             // 0 box to 1 press
    double oppRun = 0;                // 0 to 1: how much of the time you run or stand off
    double cnRead = 0;                // 0 to 1: the share of your punches that he reads
    double cnNet = 0;                 // landed less taken, fading
    double cnOppHP = 0, cnOwnHP = 0;  // your health and his a frame ago,
    double cnOppL = 0, cnOwnL = 0;    // and the landed counts
    bool cnBreath = false;            // he takes a breather
    bool cnPacing = false;            // he saves himself for the late rounds

    // Pinned while he presses, he fights his way off or gets out.
    bool cnRopeDecided = false;  // for this stay on the ropes
    int cnRopeFightUntil = -1;
    int cnRopeL0 = 0, cnRopeT0 = 0;  // `roundLanded` and `roundTaken` when that fight began
    double cnRopeLearn = 0;          // -1 to 1: how such fights go
    int cnRopeOutUntil = 0;          // getting out, he doesn't press again before then
};

// His own offence, and what he learns from yours.
struct PugBalancedWork {
    double cnCtrLearn = 0;             // -1 to 1: how his counters go
    int cnCtrEval = -1;                // when the last one is judged; at its start:
    double cnCtrHP0 = 0, cnCtrL0 = 0;  // your health, his landed count,
    int cnCtrTk0 = 0;                  // and `roundTaken`
    int cnCtrLandClock = 0;            // when one was last found to have landed; 0: never

    // Combinations that he sits down on.
    bool cnSitting = false;            // only while one starts
    int cnSitNext = 0;                 // none before then
    double cnSitLearn = 0;             // -1 to 1: how they go
    int cnSitEval = -1;                // when the last one is judged; at its start:
    double cnSitHP0 = 0, cnSitL0 = 0;  // your health, his landed count,
    int cnSitTk0 = 0;                  // and `roundTaken`

    // Backing out of your reach after his work.
    bool cnResetWant = false;
    int cnResetUntil = -1, cnResetNext = 0;  // its end; no thought of another before then
    bool cnResetJab = false;                 // he may jab once on the way

    int cnStealJabNext = 0;                  // stealing a round: no jab before then,
    int cnStealGuard = 0;                    // and his guard is up until then
    int cnBeatWait = 0, cnBeatWaitMax = 25;  // frames his jab has waited for your rhythm; the most

    PerBeating cnBeatN = {}, cnBeatRound = {};  // punches taken: in the bout, fading; in this round
    PerBeating cnAdapt = {};                    // 0 to 1: how far he has adapted to each
    int cnTieUp = 0;                            // caught clean, he ties you up until then

    int cnOhRound = 0;      // overhands in this round
    int cnDropID = -1;      // for this punch of yours he has rolled
    bool cnDropYes = true;  // whether he drops his combination
};
