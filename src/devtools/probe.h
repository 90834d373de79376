#pragma once
// The gamepad probe: asks a tester to hold each control of one pad in turn, and writes what the
// game sees of it to stick_probe.txt in the save area. From that a pad's mapping can be made or
// checked.

#include <span>
#include <string>
#include <vector>

#include "devtools/devtools_gate.h"

struct ProbeStep {
    const char* name;  // as in gamecontrollerdb.txt
    const char* prompt;
};
std::span<const ProbeStep> GamepadProbeSteps();

enum class ProbePhase { rest, ready, holding, captured };

// What is known of the step in hand. Whatever disturbs it, it begins anew.
struct PendingSample {
    ProbePhase probePhase = ProbePhase::rest;
    std::string probeCandidate, probeCandidateSummary;  // wait for Enter
    std::vector<double> probeBase, probePrev;           // the axes at rest, and in the last frame
    std::vector<int> probeHatBase;
    int probeRest = 0;              // frames in a row without a move
    double probeSampleStarted = 0;  // milliseconds
    std::string probeBaselineText;
};

struct Probe : PendingSample {
    int probeStage = 0;                   // steps accepted
    std::vector<std::string> probeLines;  // their records
    std::string probeBuildInfo, probeInfo;
    std::string probeLive = "Connect only the controller being measured.";
    std::string probeBlocked = "Waiting for one controller.";  // empty: nothing is in the way

    int probePad = -1;                        // its slot
    int connection = -1;                      // see RawPad
    std::string probeGuid, probeDescription;  // of the first pad measured: the report is about it
    double probeReadyAt = 0;                  // milliseconds; until then a new pad settles
    std::vector<double> probeNeutral;         // the axes at its first rest
};
extern Probe probe;
