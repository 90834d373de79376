#pragma once
// The scorecards, and what he means to do about them.

enum class RoundPlan { ownFight, rest, bank, chase, takeOver, rebuild, surge };

struct PugCards {
    RoundPlan roundPlan = RoundPlan::ownFight;
    bool roundPlanDue = true;
    bool koHunt = false;   // only a knockout wins it now
    bool decider = false;  // level going into the last round
    bool winBack = false;  // he was outworked in the last one
    bool tuOn = false;     // behind from half-way, he turns it up:
    int tuLevel = 0;       // 0 to 3
    // A slick man coasts; a balanced one coasts; goes all in.
    bool skCoastRound = false, cnCoastRound = false, cnAllIn = false;
    int beat = 36, beatLeft = 4;  // frames between his jabs, and jabs until he breaks the beat

    // Seeing a won round out.
    bool cgOn = false;
    int cgRound = -1, cgJabNext = 0;
    double cgAt = 10;  // seconds left from which he may

    // A planned spell of work.
    bool workArmed = false, workOn = false;
    // Its start; frames near the floor; how many end it.
    int workAt = 0, workHeld = 0, workHoldFrames = 0;
    double workFloor = 0.55;  // the stamina share he works down to

    int foRound = -1;
    bool foOver = false;                   // in that round he has stopped feeling you out
    bool lnDip = false, lnRespect = true;  // he is under his punch line; eases off this time
};

// After his own punches his guard may stay down for a moment.
struct PugLapse {
    int openUntil = 0, opEnd = 0, opCount = 0;
    bool opPending = false, opWasAttack = false, opWasFar = true;
};
