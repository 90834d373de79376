#pragma once
// On the ropes, on the way there, and getting out.

#include <array>

#include "ai/state/core.h"

// To being walked down.
enum class PushAnswer { none = -1, turn, shell, keepOff };
// What follows the feint.
enum class EscapeFeint { none, switchSides, ropeExit };
enum class CornerExit { none = -1, sideStep, slip, jab };

struct PugPin {
    int pinFrames = 0;                    // in a row; 0: not pinned
    int stuckFrames = 0;                  // since he last tried to leave
    int pinPunches = 0, pinLastID = -1;   // you have thrown meanwhile
    int escapeTries = 0, trapCycles = 0;  // runs that failed; clinches and shoves
    int trapCooldown = 0, ropeRetry = 0;  // timers
    int gapClock = -1;                    // when he last measured the way to the ropes:
    double gapVal = 999;                  // px
};

struct PugPushed {
    double oppPush = 0;              // 0 to 1: how much of the time you walk him down
    int oppStill = 0, studyFar = 0;  // frames you have stood still; been out of a dash's reach
    PushAnswer pushAnswer = PushAnswer::none;
    int pushShellTimer = 0, keepOffCool = 0;                 // timers
    int jabChainClock = longAgo, breakChainClock = longAgo;  // the last punch that hurt him; you
};

struct PugRopes {
    int leanTimer = 0;
    int leanDir = 0;  // along the room
    bool leanCounter = false;
    int leanPunchID = -1;  // -1: not taken yet; -2: none
    bool ropeADope = false, dopeTried = false;
    int dopeTimer = 0, dopeUsed = 0, dopePunches = 0, dopeLastID = -1;
    int cornerShell = 0;    // timer
    bool shellSaw = false;  // you punched at it
    // When that move is over, he gets out.
    bool clinchThenEscape = false, pushThenSwitch = false, slipOut = false;
    bool pushRolled = false;

    // With you on the ropes.
    bool ropesWork = false;
    int ropesCool = 0;  // timer
};

// The run along the ropes, and the switch of sides past you.
struct PugEscape {
    bool evadeRunning = false, evadeOut = false;
    // Timers.
    int evadeTimer = 0, evadeCool = 0, evadeJabCool = 0, evadeFlipCool = 0, evadeBeat = 0;
    int evadeStartClock = 0, evadeStepClock = longAgo;
    int evadePass = 1, evadeSide = 1;  // along the room; across it
    int cutWatch = 0;                  // timer: where do you cut him off,
    double cutStartY = 0;              // from here?
    // Timers: it; a pause; the walk on; the jab after.
    int lateralTimer = 0, circleTimer = 0, crossCommit = 0, switchJab = 0;
    int lateralPass = 1, crossDashes = 0;
    int huntChain = 0, huntCooldown = 0;  // pivots in a row; timer
    EscapeFeint escapeFeintKind = EscapeFeint::none;
};

// A slick or balanced boxer's way off the ropes.
struct PugSlipAway {
    bool skEsc = false;
    int skEscSide = 1, skEscCuts = 0;            // its side; how often you have cut him off
    int skEscStepsRound = 0, skCornerSteps = 0;  // side steps in this round
    bool skEscPassing = false;                   // he is off your line, and walks past you
    int skEscFrom = 0;                           // along the room: on which side of you he began
    int skEscUntil = 0, skEscCool = 0;           // he gives it up then; no other before then
    int skEscBase = 0;                           // px from the ropes at which he goes; 0: not drawn
    int skEscMirror = 0, skEscMirrorNeed = 15;  // frames you have shadowed him; so many cut him off
    bool skEscFlipped = false, skEscStep = false;  // he has changed sides; has tried a side step
    int skEscStepNext = 0, skEscJabNext = 0;       // no side step before then; no jab
    bool skExitFeint = false;                    // the combination under way is part of the escape
    bool skCornerUsed = false;                   // he has tried a way out of the corner:
    CornerExit skCornerKind = CornerExit::none;  // this one, still to be judged
    PerKind<CornerExit, 3> skCornerLearn = {};   // -1 to 1: how each has gone
    int skClinchOut = 0;                         // until then he counts as just out of a clinch
    int skCutEval = -1;                // when his jab at being cut off is judged; at its start:
    double skCutHP0 = 0, skCutL0 = 0;  // your health, his landed count,
    int skCutTk0 = 0;                  // and `roundTaken`

    // Fighting off them.
    // The spell's end; no punch before then; no shove; his last shove.
    int skFightUntil = 0, skFightNext = 0, skPushNext = 0, skPushAt = 0;
    bool skPushCombo = false;    // two one-twos follow his shove;
    bool skPushComboGo = false;  // only while they start
};
