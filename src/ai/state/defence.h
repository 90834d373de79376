#pragma once
// Your punch on its way, and his guard.

#include <array>

#include "ai/plans/combo.h"
#include "ai/state/core.h"

enum class QuickAnswer { leanBack, slip, guardLow, guardHigh };
enum class StepInAnswer { guardUp, pullBack, slideOff };

// How often a punch went to each level, fading.
struct LevelWeights {
    double head = 0, body = 0;
};

struct PugReact {
    int reactID = -1;
    int reactTimer = -1;                                             // frames he needs for it
    int reactStartClock = 0, reactDueClock = 0, reactSeenClock = 0;  // noticed; answered; seen
    bool reactRead = false, reactSure = false;  // he knew it was coming; from a sure habit
    bool reactOpener = false;                   // he counters it for certain
    Level reactLevelGuess = Level::none;
    bool reactDone = true;  // a punch gets one answer
    int lastReadClock = longAgo;
    bool skFast = false;  // a quick answer is ready:
    QuickAnswer skFastKind = QuickAnswer::leanBack;

    // The guess behind a read.
    double guessChance = 0, guessShare = 0;
    bool guessSure = false;
    Level guessLevel = Level::none;

    // He lets cheap punches through, to counter the next.
    int trapRound = -1, trapLeft = 0;
    bool trapSpring = false, trapArmed = false;
    int trapLetID = -1, trapCounterID = -1;  // the last one let through; the one that sprang it
};

struct PugGuard {
    bool guarding = false;       // against a run of your punches
    bool guardSawPunch = false;  // one of them came while he did
    bool guardSkip = false;      // tired or greedy, he leaves his guard down for this run
    bool guardReset = false;     // it is spent, and he lets it recover;
    int guardResetRoll = 0;      // then he next thinks of a clinch
    bool blockWas = false, blockLowWas = false;        // a frame ago
    int blockStartClock = 0, blockEndClock = longAgo;  // when it last went up, and down

    // Yours.
    int oppGuardFrames = 0;  // held so long at this level
    bool oppGuardLow = false;
    double ghHigh = 0, ghLow = 0;  // how often he has seen each, fading
};

// High or low.
struct PugGuardLevel {
    bool pfGLv = false, pfGLvWant = false;  // it is low; he wants it low
    int pfGLvAt = longAgo, pfGLvGap = 16;   // when it last changed; frames until it may again
    int pfGLvLast = longAgo;                // when he was last asked for it
    int pfGLvPunch = 0;                     // `lastOppPunchClock` when he last thought about it

    // Where your next punch goes, after each family of punch at each level.
    std::array<LevelWeights, 6> seq = {};
    int seqPrevKey = -1, seqPrevClock = longAgo;  // the row of your last punch, and its time
    Level seqPred = Level::none;                  // where he expects the next,
    double seqPredShare = 0;                      // how surely, 0.7 to 1,
    int seqPredAt = -1;                           // and from when
    int seqHoldUntil = -1;                        // until then that counts, and not your habits

    int pfGStep = 0;        // timer: a stretch of walking in,
    bool pfGGuard = false;  // with his hands up
};

// When you step in.
struct PugStepIn {
    int pfYouInF = 0;      // frames in a row
    bool pfYouIn = false;  // true for one frame

    // He watches what you throw.
    int pfEntryUntil = -1;
    int pfEntryP0 = 0;  // `lastOppPunchClock` when he last looked
    AttackType pfEntryFirst = noPunch, pfEntrySecond = noPunch;

    int pfMeetFrom = 0, pfMeetUntil = -1;  // between these a bully meets you with punches

    bool pfStepOn = false;  // he answers it,
    StepInAnswer pfStepAns = StepInAnswer::guardUp;
    int pfPreGuard = -1;                        // until then
    int pfPreGuardCool = 0;                     // no new answer before then
    int pfStepMove = 0, pfStepSide = 1;         // timer: he moves first; the side he slides to
    int pfStepT0 = 0, pfStepP0 = 0;             // `pfTakeTot` and `lastOppPunchClock` when it began
    PerKind<StepInAnswer, 3> pfStepLearn = {};  // -1 to 1: how each has gone
};

// Your jabs and straights in a row.
struct PugStraightRuns {
    int flRun = 0, flSame = 0, flAny = 0;      // at one level; of one type as well; at any level
    int flLand = 0;                            // how many of them landed
    bool flLow = false;                        // the last one went to the body
    AttackType flType = noPunch;               // its type,
    int flSeenID = -1, flLastStart = longAgo;  // its id, and when it began
    bool flMode = false;                       // the run is so long that he stays behind his guard
    int flRoundRuns = 0, flRoundNum = -1;      // such runs in a round, and the round
    int flShortID = -1, flID = -1;             // this one only makes him flinch; flinch, then guard
    int flParryID = -1;                        // he parries this one for certain
    bool flPending = false;                    // he flinched: the guard comes up,
    int flGuardUntil = -1;                     // until then
    bool flCounter = false;                    // he owes a counter

    struct PunchBegun {
        int clock = 0;
        bool toBody = false;
    };
    ShortList<PunchBegun, 128> huntHist;  // all your punches of the last 15 seconds, oldest first
};

// Covering up after a run of punches has landed, or firing back.
struct PugCover {
    int cvRun = 0, cvLast = -100, cvNeed = 2;  // hits in the run; the last; how many it takes
    bool cvOn = false, cvOne = false;          // he covers; after a single punch
    int cvUntil = 0;
    bool fbPending = false;
    int fbUntil = 0;

    // Out of breath.
    bool spOn = false, spGuardLow = false;
    int spSide = 1, spGuardUntil = 0;
};
