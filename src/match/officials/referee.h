#pragma once
// The referee: one behaviour, four personalities. Others command him by his `state`, and set his
// frame to 0 with it.

#include "data/tables.h"
#include "engine/instance.h"
#include "engine/sound.h"

namespace RefState {
enum {
    follow = 0,
    opening = 1,
    counting = 2,
    signal = 3,      // box on
    toDowned = 4,    // walks to who is down, and counts
    announcing = 5,  // stands while the names are read
    breaking = 6,
    wavingOff = 7,
    toOne = 8,  // walks to player one to stop the bout
    toTwo = 9,
    warning = 10,
};
}

class pRef : public Instance {
public:
    int state = RefState::opening;
    double hspd = 0, vspd = 0;

    // His judgement; see officials/stop_rules.h.
    int stoppageThresh = 7;      // punches of a flurry
    int cutCallOffAmount = 100;  // hits on a cut

    int refCount = 0, refCountInit = 0, refCountMax = 10;
    int breakItIpIndex = 0, deductionIndex = 0, warningIndex = 0;  // the next line to call
    int fightIntroIndex = 0;

    void onCreate() override;
    void onUpdate() override;
    void fields(Fields& f) override;

    // Which of the four he is; right after he was made.
    void become(Referee who);

    // Each calls the next of his lines, at the fight's volume.
    void callWarning();
    void callDeduction();
    void callBreakItUp();
    void callBackToCorner();
    void callSecondsOut();
    Voice callFightIntro();  // the rules, before the first bell

private:
    void walkTo(double x);
    void count();

    int who = 0;
};
