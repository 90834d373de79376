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
    bool judged = true;                 // he has learned from the last dash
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
    int side = 1;              // of your line, where he likes to stand
    int leaveTimer = 0;        // he steps out of range after his work
    int lazyTimer = 0;         // he idles after a jab
    int handsTimer = 0;        // he has his hands down, as a bait
    int edgePull = 0;          // timer: half a step back,
    bool edgePullArm = false;  // with a counter after it
    bool retreating = false;
    bool retreatAngle = false;  // he backs off at an angle
    bool angleNext = false;     // his next retreat will, for certain
    int retreatDir = 1;         // the side to which it goes

    // Lying in wait.
    int preyTimer = 0, preyPhase = 0, preyCool = 0;  // timers
    double preyLean = 0;                             // where he holds his head, along the room

    // The foot feint.
    int footTimer = 0, footHold = 0, footCooldown = 0;  // timers
    int footSteps = 0;                                  // times in and out still to go
    bool footIn = true;                                 // he is on the way in
    int footSeen = -1;                                  // your FootBite

    // Steps across the ring.
    bool footStepping = false;
    double footY = 0;                  // the line for which the step heads
    int footSettle = 0;                // timer
    int footDodge = 0, dodgeSide = 0;  // sides; 0: none
    int linedUp = 0;                   // frames in a row that you have had him on your line
    int offLineHitTimer = 0;           // until he thinks of stepping in from off it

    // The ready guard, and the punch he expects.
    int readyHold = 0;   // frames the guard has been up
    int readyRest = 0;   // timer: his arms rest
    int skRestSee = -1;  // when he sees that you stepped in, and ends the rest
    int expectTimer = 0;
    int expectRetry = 0;  // timer: he missed a cue, and reads no other
    ExpectCue expectCue = ExpectCue::none;
    bool expectDodged = false;  // he has had his one try at slipping it early

    // A slick man's drift off your line, and back.
    double skFollow = 0, skWide = 0;  // how much you follow, 0 to 1; px farther off
    int skDriftAt = 0, skOnLineUntil = -1;
    bool skRetDone = false;            // he has decided whether to punch on this return
    bool skRetFeint = false;           // the last one missed, so he leans to a feint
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
