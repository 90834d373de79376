#pragma once
// What he and his corner make of the rounds.

#include <array>
#include <set>
#include <string>

#include "ai/plans/catalogue.h"

struct PugCorner {
    std::set<std::string, std::less<>> unlocked;  // the reads that the log has told
    int cornerRound = -1;
    std::array<int, 10> cornerActs = {};  // reads he acted on in that round, by kind

    // The corner's advice for this round.
    double adjBody = 0;  // added to the chance of going downstairs
    double adjRopes = 1, adjLead = 1, adjJab = 1, adjClinch = 1;  // factors
    bool adjMove = false, dopeRoundCall = false;
};

// His blend of the named styles.
struct PugBlend {
    PerStyle style = {1. / 6, 1. / 6, 1. / 6, 1. / 6, 1. / 6, 1. / 6};
    StyleTastes styleM;                         // what the blend comes to
    PerStyle styleWork = {};                    // what each has earned, -1 to 1
    PerStyle roundStyleNet = {};                // and in this round
    PerStyle cornerStyle = {1, 1, 1, 1, 1, 1};  // the corner's factors
    int styleTimer = 0;
    bool styleSnapDue = false;  // the next blend follows the corner at once
};
