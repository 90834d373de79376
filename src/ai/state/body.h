#pragma once
// What the bout takes out of him.

#include <optional>

struct PugBodyCare {
    bool lrAllowed = false;  // he may get a second wind in this bout;
    bool lrOn = false;       // he has
    int lrBody = 0;          // body punches taken since the break
    // Long-term stamina spent on punches since then; what he had a frame ago.
    double lrWaste = 0, lrPrevMax = 100;
    double armL0 = 0, armR0 = 0;               // the injuries of his arms at the first bell
    std::optional<double> armPrevL, armPrevR;  // and when he last felt them
};
