#pragma once
// On the ropes, on the way there, and getting out.

#include <array>

#include "ai/state/core.h"

// His answer to being walked down.
enum class PushAnswer { none = -1, turn, shell, keepOff };
// The way out that follows a feint on the ropes.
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
    int leanDir = 0;           // along the room
    bool leanCounter = false;  // he counters as he straightens up
    int leanPunchID = -1;      // the punch he leans from; -1: not looked yet; -2: none
    bool ropeADope = false;
    bool dopeTried = false;  // he has thought of it in this stay on the ropes
    int dopeTimer = 0;
    int dopeUsed = 0;                      // times in this bout
    int dopePunches = 0, dopeLastID = -1;  // your punches at it, and the last one
    int cornerShell = 0;                   // timer
    bool shellSaw = false;                 // you punched at it
    // When his clinch, shove or slip is over, he gets out.
    bool clinchThenEscape = false, pushThenSwitch = false, slipOut = false;
    bool pushRolled = false;  // he has thought of a shove since you crowded him

    // With you on the ropes.
    bool ropesWork = false;
    int ropesCool = 0;  // timer
};

// The run along the ropes, and the switch of sides past you.
struct PugEscape {
    bool evadeRunning = false;                // a run is still to be judged
    bool evadeOut = false;                    // it got him past you, or into open ring
    int evadeTimer = 0;                       // timer: the run
    int evadeCool = 0;                        // timer: no other, after one that didn't get past you
    int evadeJabCool = 0, evadeFlipCool = 0;  // timers: his next jab; change of side
    int evadeBeat = 0;                        // timer: he sets himself to jab
    int evadeStartClock = 0;                  // when the run began
    int evadeStepClock = longAgo;             // when he last side stepped to get out
    int evadePass = 1, evadeSide = 1;         // along the room; across it
    int cutWatch = 0;                         // timer: where do you cut him off,
    double cutStartY = 0;                     // from here?
    int lateralTimer = 0;                     // timer: the switch of sides
    int circleTimer = 0;                      // timer: until he may try another
    int crossCommit = 0;                      // timer: he walks on after a dash past you
    int switchJab = 0;                        // timer: once past you, he jabs
    int lateralPass = 1;                      // the way along the room in which he passes you
    int crossDashes = 0;                      // dashes in this switch
    int huntChain = 0, huntCooldown = 0;      // pivots in a row; timer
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
