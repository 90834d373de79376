#pragma once
// What he threw and what he landed. Belongs to pBoxer.

class Fields;

// The punches that a boxer has landed in one go.
struct BoxerFlurry {
    int comboCounter = 0;
    int flurryCount = 0, flurryJabRun = 0, flurryBlocked = 0;
    int comboTimer = 80, comboTimerInit = 80;  // quiet frames that end both

    void fields(Fields& f);
};

// In this round. The scoring resets it.
struct BoxerTally {
    int punchesThrown = 0;
    int jabsThrown = 0, straightsThrown = 0, hooksThrown = 0, uppercutsThrown = 0;
    int headThrown = 0, bodyThrown = 0;

    int punchesLanded = 0;  // without the jabs
    double jabsLanded = 0;  // a jab counts a half
    double straightsLanded = 0, hooksLanded = 0, uppercutsLanded = 0;
    int headLanded = 0, bodyLanded = 0;
    int haymakersLanded = 0, counterPunchesLanded = 0, criticalPunchesLanded = 0;

    double pointsThisRound = 0;

    void fields(Fields& f);
};
