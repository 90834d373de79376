#pragma once
// Guard, stance and evasion. Belongs to pBoxer.

class Fields;

struct BoxerGuard {
    bool blocking = false;
    bool ducking = false;     // his punches go to the body
    bool duckLocked = false;  // a haymaker's wind-up freezes the choice
    bool planting = false;    // feet set: leans and measures instead of walking
    double lean = 0;          // -1 to 1 along the room

    // The computer's: where it leans to, and whether it stands planted.
    double leanSet = 0;
    int leanTimer = 100, leanTimerInit = 100;
    bool AIPlant = false;

    // A planted slick boxer keeps the other one off with his glove.
    bool measure = false;
    int measureTimer = 5, measureTimerInit = 5;
    int measurePhase = 0;
    double measureDistance = 23;  // px, 6 to 23

    double blockInit = 10, blockAmount = 10;  // how much the guard takes

    bool canParry = false;
    int parryTimerInit = 9, parryTimer = 9;  // frames of a fresh guard that parry

    bool canSlip = true;  // the slip keys were let go of since the last one
    int slipDir = 0;      // 0 out, 1 back
    bool canSideStep = true;
    int sideStepTimer = 60, sideStepTimerInit = 60;
    bool dodgeStamina = false;  // this dash is paid for

    bool inFighting = false;  // close range

    // The computer ducks by turns.
    bool canChangeDuck = false;
    double duckCounter = 0, duckCounterInit = 0;

    void fields(Fields& f);
};
