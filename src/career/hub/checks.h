#pragma once
// The commission's visits in a professional's fight week: a urine test, and a look at his gear. Who
// fails one is banned.

class Fields;
class oCareer;

struct FightWeekChecks {
    static constexpr int pissTimerInit = 120, gearTimerInit = 120;  // frames

    bool doneUrineCheck = false, doneGearCheck = false;      // the hub has asked whether they come
    bool urineCheckStatus = false, gearCheckStatus = false;  // they do
    int pissTimer = pissTimerInit, gearTimer = gearTimerInit;
    bool urineTestDone = false;        // the sample has been judged
    bool urineCleanUrineUsed = false;  // it wasn't his own
    bool checkPopup = false;           // the result has been shown

    void fields(Fields& f);
};

void planChecks(oCareer& hub);    // in each frame in which the hub takes input
bool openDueCheck(oCareer& hub);  // false: there is none today

void updateUrineTest(oCareer& hub);
void drawUrineTest(oCareer& hub);
void updateGearCheck(oCareer& hub);
void drawGearCheck(oCareer& hub);
