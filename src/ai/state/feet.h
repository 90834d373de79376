#pragma once
// His feet. A side is -1 up the ring or 1 down.

#include <array>
#include <optional>

#include "ai/plans/combo.h"
#include "ai/state/core.h"

// The way he last went along one axis, and how long he has wanted to turn back.
struct TurnDelay {
    int tdDir = 0, tdClock = -999;
    int tdPendDir = 0, tdPend = 0, tdNeed = 0;  // the way he wants; frames waited; frames to wait
};

enum class ExpectCue { none, steppingIn, liningUp, rhythm, counter };
enum class DashKind { none, back, in };
enum class DashReason { none, exit, surprise };  // exit: after his own combination

// Even a man who walks has a few dashes a round.
struct PugilistDashBudget {
    int round = -1;
    int backs = 0, ins = 0, insMax = 1;
    int gapUntil = 0, inUntil = 0, inLookAt = 0;  // no dash before; none in; no thought of one
    int lastAt = longAgo;
    DashKind lastKind = DashKind::none;
    bool judged = true;
    double learnBack = 0, learnIn = 0;  // 0 to 4: how often you punished it
};

struct PugWalk {
    double velV = 0;              // px a frame across the ring
    double vCapMul = 1;           // for one frame, a factor on its limit
    double walkH = 0, walkV = 0;  // the last speeds that were a walk
    TurnDelay turnAlong, turnAcross;
    int ldYieldUntil = 0;     // he lets the other computer boxer lead
    int wallF = 0;            // frames he has walked into the near or far ropes
    double footing = 0;       // -1 going back to 1 coming forward
    bool sprMoveWas = false;  // the walk's pictures showed,
    int sprChangeClock = 0;   // and when that last changed
};

struct PugFootwork {
    int side = 1;  // of your line, where he likes to stand
    // He steps off; idles after a jab; has his hands down.
    int leaveTimer = 0, lazyTimer = 0, handsTimer = 0;
    int edgePull = 0;          // timer: half a step back,
    bool edgePullArm = false;  // with a counter after it
    // At an angle; the next time for certain.
    bool retreating = false, retreatAngle = false, angleNext = false;
    int retreatDir = 1;

    // Lying in wait.
    int preyTimer = 0, preyPhase = 0, preyCool = 0;  // timers
    double preyLean = 0;

    // The foot feint.
    int footTimer = 0, footHold = 0, footCooldown = 0;  // timers
    int footSteps = 0;
    bool footIn = true;
    int footSeen = -1;  // your FootBite

    // Steps across the ring.
    bool footStepping = false;
    double footY = 0;
    int footSettle = 0;                // timer
    int footDodge = 0, dodgeSide = 0;  // sides; 0: none
    int linedUp = 0, offLineHitTimer = 0;

    // The ready guard, and the punch he expects.
    int readyHold = 0, readyRest = 0, skRestSee = -1;
    int expectTimer = 0, expectRetry = 0;
    ExpectCue expectCue = ExpectCue::none;
    bool expectDodged = false;

    // A slick man's drift off your line, and back.
    double skFollow = 0, skWide = 0;  // how much you follow, 0 to 1; px farther off
    int skDriftAt = 0, skOnLineUntil = -1;
    bool skRetDone = false, skRetFeint = false;
    double skRetLearn = 0;             // -1 to 1: the jab as you close in
    int skRetEval = -1;                // when it is judged; at its start:
    double skRetHP0 = 0, skRetL0 = 0;  // your health, his landed count,
    int skRetTk0 = 0;                  // and `roundTaken`
};

// Side steps and dashes.
struct PugMoves {
    int stepsRound = 0, stepsFight = 0, lastStepClock = longAgo;
    int rsTries = 0, rsWaitUntil = 0;        // side steps off the ropes
    int rsFollowUntil = 0, rsFollowDir = 1;  // he walks on after one
    PugilistDashBudget db;                   // ask PugilistDB
    DashReason dbCtx = DashReason::none;     // of the dash he is asking for
    int lastAttackDashClock = longAgo;

    // What comes at the end of a dash in.
    std::optional<Combo> dashCombo;
    bool dashPick = false, dashFeint = false, dashClinch = false, blitz = false, crossDash = false;

    // The stamina share under which he holds his punches.
    bool plArmed = true, plPush = false;  // late in the bout he may push on below it
    bool blBreath = false;                // a bully in his last stand gets his breath back
};
