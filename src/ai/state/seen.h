#pragma once
// What he has just seen you do. ai/knowledge/observe.h keeps it.

#include "ai/plans/combo.h"
#include "ai/state/core.h"
#include "fight/boxer/state.h"

struct PugSeen {
    // Your last punch.
    int seenAttackID = -1;
    AttackType lastOppType = jab;
    bool lastOppBody = false;
    int lastOppPunchClock = 0;  // 0: none in this round

    // The exchange that is going on.
    // You threw; he took; he landed.
    int exchangePunches = 0, exchangeTaken = 0, exchangeLanded = 0;
    bool exchangeAnswered = false;

    // Runs of your punches, and their lengths.
    AttackType runType = noPunch;  // the same punch to the same level
    bool runBody = false;
    int runCount = 0;
    PunchFamily famRun = PunchFamily::none;  // of one family
    int famRunCount = 0;
    AttackType famRunLast = noPunch;
    int splitRun = 0;  // head and body by turns
    int levelRun = 0;  // to one level
    bool levelRunBody = false;
    Level levelPrevKey = Level::none;  // of the punch before the last, in this exchange

    // What you do after a punch, and after one that landed.
    int afterExWatch = 0, afterLandTimer = 0;   // timers
    double afterExAway = 0, afterLandAway = 0;  // px you have backed off
    int afterLandID = -1;
    bool afterLandAnswered = false;
    int afterExEvent = -1, afterExEventClock = 0;  // the last AfterPunch, and when
    int afterLandEvent = -1, afterLandEventClock = 0;

    // What you do on the ropes.
    bool ropeWatch = false;
    int ropeTimer = 0, ropeBlock = 0;  // frames watched; of them, behind your guard
    double ropeStartY = 0;
    int ropeCooldown = 0;                    // timer
    int ropeEvent = -1, ropeEventClock = 0;  // the last OnRopes, and when

    // What you do hurt or tired: frames, and punches.
    int lowFrames = 0, lowBlock = 0, lowAway = 0, lowClinch = 0, lowPunches = 0;

    int pressFrames = 0, pressCount = 0;  // of open fighting; of them, walking forward
    int waitFrames = 0, waitBlock = 0;    // of a stand-off; of them, behind your guard
    // Timers: for your counter; for your answer to his set-up.
    int counterWatch = 0, seedWatch = 0;
    bool oppWasBlocking = false;
    BoxerState oppPrevState = BoxerState::free;
    int oppFreeClock = 0;               // when you last became free
    double oppPace = 0, myPace = 0;     // punches, fading
    int paceOppID = -1, paceMyID = -1;  // the last ones counted in them
    int sbLastGo = 0;                   // quiet spells count from this clock value
    int lastActClock = 0;               // when he last did anything
};

// His own last punch, until it is judged.
struct PugMyPunch {
    int myAttackID = -1;
    bool myPunchOpen = false;  // still to be judged
    // At its start: your health, his landed count, your guard.
    double myPunchHP = 0, myPunchL0 = 0, myPunchBlock = 0;
    int myPunchStart = 0, myPunchEndClock = longAgo, lastCancelClock = longAgo;
    int defSeen = -1;  // how you Defended against it
    bool defWatch = false;
    bool dashJudge = false, keepOffJudge = false;  // it came off a dash; it is to keep you off
    BoxerState myPrevState = BoxerState::free;
    // His, now and a frame ago.
    BoxerState curState = BoxerState::free, preState = BoxerState::free;
};

// Who has hit whom.
struct PugHits {
    double prevHitpoints = 0;
    double youLandPrev = -1;  // your landed count a frame ago; -1: no frame yet
    int lastHitClock = longAgo, pfLastLand = longAgo;  // when he last was hit; last landed
    int pfLandTot = 0, pfTakeTot = 0, pfThrown = 0;    // in the bout: landed, taken, thrown
    int roundLanded = 0, roundTaken = 0, lastRoundLanded = 0, lastRoundTaken = 0;
    bool roundRocked = false, lastRoundRocked = false;
    // Of open fighting; on the ropes; taken inside.
    int roundFightFrames = 0, roundRopeFrames = 0, roundInsideHits = 0;
    bool wasDown = false;
    int shaky = 0;                            // timer: he has just got up
    double stamLast = -1, enduLast = -1;      // his stamina and short endurance a frame ago
    double bBlkPrev = -1;                     // and his guard
    int bDowns = 0, bHurts = 0;               // how often you went down; were hurt
    bool bOppDown = false, bOppHurt = false;  // a frame ago
    int pfJabTk = 0;                          // jabs he has taken
    int pfHitRun = 0, pfLastHit = longAgo;    // heavier punches in a row, and the last one
    // When a pressure fighter was last caught, and how often.
    int pfCaughtAt = -1, pfCaughtTot = 0;
    ShortList<int, 8> pfCatches;  // the latest clock values of it
};

// How the bout feels to him.
struct PugMood {
    double frustration = 0, caution = 0;     // 0 to 1
    double hitMean = 0;                      // health that a punch of yours costs him
    double hitsRecent = 0, oppMomentum = 0;  // punches taken, fading; your run of success
    double guardEst = 10;                    // what he thinks is left of your guard
    int slowTimer = 0, centerTimer = 0;      // he slows the fight down; walks back to the centre
    int rushTimer = 0;                       // you are hitting him: no study, no rest
};
