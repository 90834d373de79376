#pragma once
// Rocked, knocked down, getting up. Belongs to pBoxer.

class Fields;

struct BoxerDown {
    bool isVulnerable = false;  // rocked
    int vulnerableTimer = 360, vulnerableTimerInit = 360;
    int vulnerableHits = 0;

    int knockoutTimer = 40, knockoutTimerInit = 40;  // frames of the fall
    int knockdownHitCount = 0;                       // taken while falling
    bool cleanKO = false;
    bool pugFlashKO = false;  // he won't get up from this one
    double damageRecieved = 0, damageTakenFight = 0;

    int numberOfOpponentKO = 0;     // knockdowns he scored in this round
    int fightKnockdownsScored = 0;  // and in the whole bout

    // The get-up meter, with four gates on the way.
    double recoverTarget = 100, recoverCurrent = 0;
    double recoverTimer = 2, recoverTimerInit = 2;
    double recoverResistance = 0.2;
    int recoverGateIndex = 0;
    bool recoverGateUnlocked = false;

    void fields(Fields& f);
};
